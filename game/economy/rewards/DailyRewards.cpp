#include "game/economy/rewards/DailyRewards.h"

#include "game/economy/rewards/ChestItem.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/ui/badges/NotificationTarget.h"

FIELDS(UILoginRewardItem, _content, _checkmark, _claimButton, _shine, _selectionAssets, _item, _amount, _day, _name,
       _base, _highlight, _gearRender, _defaultBase, _defaultHighlight, _defaultText, _specialBase, _specialHighlight,
       _specialText)
OPERATIONS(UILoginRewardItem, Init, SetColors, Claim)
FIELDS(UILoginRewardItem::DailyDropAttachmentDroppp, item)
FIELDS(UIDailyLoginRewardCard)
OPERATIONS(UIDailyLoginRewardCard, Open, Info)
FIELDS(DailyPrizeItem, animChest, textPoints, notif, vipTT, chest_top, chest_bottom, chest_open, holderLittleChest,
       holderBigChest, bigChest, isBigChest, isNewSmallChest)
OPERATIONS(DailyPrizeItem, OnClickItem, TryClaimItem, SetAsCollected)

void UILoginRewardItem::Init(int day) { UNBUILT; }
void UILoginRewardItem::SetColors(bool special) { UNBUILT; }
void UILoginRewardItem::Claim() { UNBUILT; }
void UIDailyLoginRewardCard::Open() { UNBUILT; }
void UIDailyLoginRewardCard::Info() { UNBUILT; }
int DailyPrizeItem::PointsRequired() const { return UNBUILT; }
void DailyPrizeItem::OnInit(const Shared<ProgressRewardItem>& data, bool canCollect, bool collected, int index) {
    UNBUILT;
}
void DailyPrizeItem::OnClickItem() { UNBUILT; }
void DailyPrizeItem::TryClaimItem() { UNBUILT; }
void DailyPrizeItem::SetAsCollected() { UNBUILT; }
void DailyPrizeItem::OnSetChestAnim(bool rebind, const std::string& trigger) { UNBUILT; }

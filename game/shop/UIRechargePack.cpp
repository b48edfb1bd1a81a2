#include "game/shop/UIRechargePack.h"

#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/records/HomeDataRecords.h"

FIELDS(UIRechargePack_Building, uniqId)
FIELDS(UIRechargePack_Item, item, itemType, amount, building)
FIELDS(UIRechargePack_ClaimResponse, change, item)
FIELDS(RechargeDealSlotItem, cardBack, cardBackFilled, listOfRewards, listOfRewardGlows, collectButton, animator,
       bonusTopIcon, collectGlow, overlayGlow, miniGlow, goalText, sweep, claimedText, multiplier, multiplierTimer,
       NotCollected, GemGraphics)
OPERATIONS(RechargeDealSlotItem, ClaimItem, OnExpire)
FIELDS(UIRechargePack, BASE(ShopPackItem), _gemsToGain, _graphic, _containerNotification, TitleOffset, Icon,
       BonusParent, BonusProgress, BonusProgressCheckPoint, BonusProgressCheckPointParent, BonusCheckpointInstances,
       BonusProgressSizeParent, bonusItem, SlotsList, SlotTemplate, SlotsParent, SlotsProgressSizeParent, SlotsProgress,
       TotalProgressParent, TotalProgressReset, notif)
OPERATIONS(UIRechargePack, OnMainTimerEnded, ShowInfo)

void RechargeDealSlotItem::Initialize(int index, const Shared<RechargeDealFingerprintDataLevelCardItem>& data,
                                      Ptr<UIRechargePack> pack, bool isCollected, int multiplayer,
                                      std::optional<int64_t> timer) {
    UNBUILT;
}
void RechargeDealSlotItem::ClaimItem() { UNBUILT; }
void RechargeDealSlotItem::DoClaimAnim() { UNBUILT; }
void RechargeDealSlotItem::PerformMiniGlow(int delay) { UNBUILT; }
void RechargeDealSlotItem::OnExpire() { UNBUILT; }
void RechargeDealSlotItem::SetStandard() { UNBUILT; }
void RechargeDealSlotItem::SetClaimed() { UNBUILT; }
void RechargeDealSlotItem::SetClaimable() { UNBUILT; }

int UIRechargePack::SlotItems() const { return _cardData->items.Count(); }
int UIRechargePack::Current() const { return UserData->progress; }
int UIRechargePack::Max() const { return _cardData->items.Last()->gems; }
int UIRechargePack::SlotItemsDone() const {
    return _cardData->items.Where([&](auto& item) { return item->gems <= Current(); }).Count();
}
void UIRechargePack::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                          bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    UNBUILT;
}
void UIRechargePack::OnBuyPack() { UNBUILT; }
void UIRechargePack::OnHidden() { UNBUILT; }
void UIRechargePack::SetSlotsData() { UNBUILT; }
void UIRechargePack::SetBonusData() { UNBUILT; }
void UIRechargePack::ClaimRechargeItem(int index, std::function<void()> action, bool isBonus) { UNBUILT; }
void UIRechargePack::OnClaimRechargeDealResponse(HandledNetworkResponse& response) { UNBUILT; }
void UIRechargePack::GetNewRechargeData() { UNBUILT; }
void UIRechargePack::OnNewDataRequested(HandledNetworkResponse& response) { UNBUILT; }
void UIRechargePack::RefreshView() { UNBUILT; }
void UIRechargePack::ShowInfo() { UNBUILT; }
void UIRechargePack::DoSlotsFollowUpGlow(int claimedIndex) { UNBUILT; }

#include "game/alliance/UIPopupFamilyGifts.h"

FIELDS(FamilyGiftBar_GiftClaimData, items, giftPoints, specialGiftPoints, specialGiftItemId)
FIELDS(FamilyGiftBar, Name, Desc, giftPoints, giftSpecialPoints, giftExpired, giftTimeExpHolder, giftTimeExpValue,
       actionButton, actionText, itemVisual)
OPERATIONS(FamilyGiftBar, OnClaimGift, OnSetRewardIcon, OnSetGiftIcon)
FIELDS(UIPopupFamilyGifts, BASE(UIWindow))
OPERATIONS(UIPopupFamilyGifts, OnShowGifts)
FIELDS(UIFamilyGiftsView_GiftRemoveResponse, removed)
FIELDS(UIFamilyGiftsView, BASE(UIView), holderNothing, holderGifts, specialGiftName, specialGiftIcon,
       specialGiftIconSecond, specialGiftProgress, specialGiftReset, giftTemplate, giftParent, levelProgress, levelIcon,
       levelText)
OPERATIONS(UIFamilyGiftsView, OnRefreshProgressBars, OnShowGifts, OnClearCrap, OnShowHint_Points, OnShowHint_SpecPoints)
FIELDS(ItemFamilyReward, iconFlag, iconAvatar, FlagAvatar_Flag, FlagAvatar_Avatar, FlagAvatar_Nothing, textGold,
       FamilyGold_Value, FamilyGold_Nothing, textCash, FamilyCash_Value, FamilyCash_Nothing, textBriefcase,
       Briefcase_Desc, Briefcase_Nothing)
OPERATIONS(ItemFamilyReward, OnSetGold, OnSetCash, OnSetBriefcase, OnSetEmptyState)
FIELDS(EventRewardSlot, icon, textAmount, textDesc)

Session<bool> UIPopupFamilyGifts::ignoreGiftShow;

void FamilyGiftBar::OnInit(const Shared<GiftItemData>& dataToAssign) { UNBUILT; }
void FamilyGiftBar::OnFrame() { UNBUILT; }
void FamilyGiftBar::OnClaimGift() { UNBUILT; }
void FamilyGiftBar::OnClaimed(HandledNetworkResponse& response) { UNBUILT; }
void FamilyGiftBar::OnManageGiftState(int state, bool save) { UNBUILT; }
void FamilyGiftBar::OnSetRewardIcon(const std::string& rewardID) { UNBUILT; }
void FamilyGiftBar::OnSetGiftIcon(const std::string& type) { UNBUILT; }

void UIPopupFamilyGifts::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIPopupFamilyGifts::OnInitGiftData() { UNBUILT; }
void UIPopupFamilyGifts::OnShowGifts() { UNBUILT; }
void UIPopupFamilyGifts::OnNewGiftReceived(const Shared<GiftItemData>& data) { UNBUILT; }
void UIPopupFamilyGifts::OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel) { UNBUILT; }
void UIPopupFamilyGifts::OnRecievedReward(int points, int specialPoints, const std::string& newGiftID) { UNBUILT; }

void UIFamilyGiftsView::OnFrame() { UNBUILT; }
void UIFamilyGiftsView::OnInitGiftData() { UNBUILT; }
void UIFamilyGiftsView::SetSpecialGiftIcon(const std::string& itemID) { UNBUILT; }
void UIFamilyGiftsView::OnRefreshProgressBars() { UNBUILT; }
void UIFamilyGiftsView::OnNewGiftReceived(const Shared<GiftItemData>& data) { UNBUILT; }
void UIFamilyGiftsView::OnShowGifts() { UNBUILT; }
void UIFamilyGiftsView::OnClearCrap() { UNBUILT; }
void UIFamilyGiftsView::OnCleared(HandledNetworkResponse& answer) { UNBUILT; }
void UIFamilyGiftsView::OnShowHint_Points() { UNBUILT; }
void UIFamilyGiftsView::OnShowHint_SpecPoints() { UNBUILT; }
void UIFamilyGiftsView::OnRecievedMemberPoints(int points, int level, int specialPoints, int specialLevel) { UNBUILT; }
void UIFamilyGiftsView::OnRecievedReward(int points, int specialPoints, const std::string& newGiftID) { UNBUILT; }

void ItemFamilyReward::OnSetFlagAvatar(bool flagActive, bool avatarActive) { UNBUILT; }
void ItemFamilyReward::OnSetGold(int amount) { UNBUILT; }
void ItemFamilyReward::OnSetCash(int amount) { UNBUILT; }
void ItemFamilyReward::OnSetBriefcase(const std::string& value) { UNBUILT; }
void ItemFamilyReward::OnSetEmptyState() { UNBUILT; }

void EventRewardSlot::OnSetData(const std::string& _amount, const std::string& _desc, Ptr<Sprite> _icon) {
    icon->SetSprite(_icon);
    textAmount->SetText(_amount);
    textDesc->SetText(_desc);
}

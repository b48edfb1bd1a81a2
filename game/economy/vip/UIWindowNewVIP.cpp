#include "game/economy/vip/UIWindowNewVIP.h"

#include "game/ui/windows/UIView.h"

FIELDS(UIVipView, BASE(UIView), vipContractSection, tabs, sectionRewards, sectionPerks, holderPremiumTime, timerPremium,
       rewardSection, vipProgressBar, vipPassSection, textHeaderVipLevel, textBuilders, useThisForThatFatHint,
       purchaseData, currentActiveTabID, listOfVipCounters)
OPERATIONS(UIVipView, FullRefresh, OnManageVIP_Background, OnRefreshContracts, OnRefreshVipBar, OnRefreshVipPass,
           OnRefreshRewards, OnRefreshVIP_Timer, OnRefreshPoints, OnToggleSection, OnShowVipBuyScreen,
           OnShowHintAboutBuilders, ShowARSInfo, OnRefreshBuilders)
FIELDS(DailyQuestView, holderPremiumTime, timerPremium, backgroundPremium, vipContractSection, rewardSection,
       vipProgressBar, pointProgressBar)
OPERATIONS(DailyQuestView, OnShow, OnManageVIP_Background, OnRefreshContracts, OnRefreshRewards, OnRefreshVipBar,
           OnRefreshVIP_Timer, OnRefreshPoints, ShowARSInfo)
FIELDS(VIP_LeftSide, levelPremium, levelHobo, textVipLevel, pointProgressBar, textBuilders, listOfBuilders,
       premiumBuilder, premiumButton, holderPremiumPurchase, holderPremiumActive, textVipTime, someSideShitAtLeftSide,
       colorVipActive, colorVipNothing, priceandtime)
OPERATIONS(VIP_LeftSide, OnRefresh, OnPurchasePremium, OnPurchasedVIP)

void UIVipView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIVipView::FullRefresh() { UNBUILT; }
void UIVipView::OnManageVIP_Background() { UNBUILT; }
void UIVipView::OnRefreshContracts() { UNBUILT; }
void UIVipView::OnRefreshVipBar() { UNBUILT; }
void UIVipView::OnRefreshVipPass() { UNBUILT; }
void UIVipView::OnRefreshRewards() { UNBUILT; }
void UIVipView::OnRefreshVIP_Timer() { UNBUILT; }
void UIVipView::OnRefreshPoints(float time) { UNBUILT; }
void UIVipView::OnToggleSection(int section) { UNBUILT; }
void UIVipView::OnShowVipBuyScreen() { UNBUILT; }
void UIVipView::OnShowHintAboutBuilders() { UNBUILT; }
void UIVipView::ShowARSInfo() { UNBUILT; }
void UIVipView::OnRefreshBuilders() { UNBUILT; }
bool UIVipView::canClaimReward(const Shared<ProgressRewardItem>& _data) const { return UNBUILT; }
void UIVipView::OnFrame() { UNBUILT; }
void DailyQuestView::OnShow() { UNBUILT; }
void DailyQuestView::OnManageVIP_Background() { UNBUILT; }
void DailyQuestView::OnRefreshContracts() { UNBUILT; }
void DailyQuestView::OnRefreshRewards() { UNBUILT; }
void DailyQuestView::OnRefreshVipBar() { UNBUILT; }
void DailyQuestView::OnRefreshVIP_Timer() { UNBUILT; }
void DailyQuestView::OnRefreshPoints(float time) { UNBUILT; }
void DailyQuestView::ShowARSInfo() { UNBUILT; }
void DailyQuestView::OnFrame() { UNBUILT; }
void VIP_LeftSide::OnRefresh() { UNBUILT; }
void VIP_LeftSide::OnPurchasePremium() { UNBUILT; }
void VIP_LeftSide::OnPurchasedVIP() { UNBUILT; }

FIELDS(UIWindowNewVIP, BASE(UIWindow), purchaseData)
OPERATIONS(UIWindowNewVIP, OnRefreshVipPass, OnRefreshVIP_Timer, OnRefreshVipBar, OnRefreshContracts, OnRefreshRewards,
           OnManageVIP_Background)

void UIWindowNewVIP::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowNewVIP::FullRefresh() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVipPass() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVIP_Timer() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVipBar() { UNBUILT; }
void UIWindowNewVIP::OnRefreshContracts() { UNBUILT; }
void UIWindowNewVIP::OnRefreshPoints(int64_t time) { UNBUILT; }
void UIWindowNewVIP::OnRefreshRewards() { UNBUILT; }
void UIWindowNewVIP::OnManageVIP_Background() { UNBUILT; }
void UIWindowNewVIP::RefreshProgressBar() { UNBUILT; }

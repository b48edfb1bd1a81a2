#include "game/events/daily/UIWindowDailyBonus.h"

#include "game/economy/rewards/DailyRewards.h"
#include "game/ui/hud/UIGameBase.h"

FIELDS(DailyBonusData, data)
FIELDS(UIWindowDailyBonus, BASE(UIWindow))
FIELDS(UIDailyBonusView, BASE(UIView), animatedUI, content)
OPERATIONS(UIDailyBonusView, Open, DoShow, DoHide, RequestData)
FIELDS(UILoginRewardsView, BASE(UIView), _bigReward, _smallRewardParent, _smallReward)
OPERATIONS(UILoginRewardsView, OpenWaponInfo)

void UIWindowDailyBonus::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIDailyBonusView::Open() { UNBUILT; }
void UIDailyBonusView::DoShow() { UNBUILT; }
void UIDailyBonusView::DoHide() { UNBUILT; }
void UIDailyBonusView::RequestData() { UNBUILT; }
void UIDailyBonusView::OnDailyBonusRecieved(const HandledNetworkResponse& response) { UNBUILT; }
void UIDailyBonusView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIDailyBonusView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UILoginRewardsView::OpenWaponInfo() { UNBUILT; }
void UILoginRewardsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UILoginRewardsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

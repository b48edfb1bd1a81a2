#include "game/events/daily/UIWindowDailyBonus.h"

FIELDS(DailyBonusItemData)
FIELDS(DailyBonusData, data)
FIELDS(UIWindowDailyBonus, BASE(UIWindow))
FIELDS(UIDailyBonusView, BASE(UIView), animatedUI, content)
OPERATIONS(UIDailyBonusView, Open, DoShow, DoHide, RequestData)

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

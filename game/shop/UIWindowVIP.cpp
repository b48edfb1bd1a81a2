#include "game/shop/UIWindowVIP.h"

FIELDS(VipResponseClaimFree, nextCheckIn)
FIELDS(UIWindowVIP, BASE(UIWindow), progressBar, buttonFreePoints, holderFreeAmount, holderFreeTimer, textFreeAmount,
       textFreeTimer, vipBadge, vipRing, textStreak, perkList, bottomAlpha, textBonuses, freeChest, textSpinTime,
       holderSpinTime)
OPERATIONS(UIWindowVIP, OnFreePointsClickUI, OnWheelClickUI, OnAddPointsClickUI, OnSwitchLeftSideUI,
           OnSwitchRightSideUI, OnFreeBriefcaseInfo, OnSpecialBriefcaseInfo, OnContinueFreeVIP)

void UIWindowVIP::OnEnabled() {
    UIWindow::OnEnabled();
    UNBUILT;
}
void UIWindowVIP::Initialize() { UNBUILT; }
void UIWindowVIP::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowVIP::Refresh() { UNBUILT; }
void UIWindowVIP::RefreshOnBack() { UNBUILT; }
void UIWindowVIP::RefreshTitle() { UNBUILT; }
void UIWindowVIP::DelayedRefresh() { UNBUILT; }
void UIWindowVIP::LevelUpFinished() { UNBUILT; }
void UIWindowVIP::RefreshTimers() { UNBUILT; }
void UIWindowVIP::OnFreePointsClickUI() { UNBUILT; }
void UIWindowVIP::OnWheelClickUI() { UNBUILT; }
void UIWindowVIP::OnAddPointsClickUI() { UNBUILT; }
void UIWindowVIP::OnSwitchLeftSideUI() { UNBUILT; }
void UIWindowVIP::OnSwitchRightSideUI() { UNBUILT; }
void UIWindowVIP::OnFreeBriefcaseInfo() { UNBUILT; }
void UIWindowVIP::OnSpecialBriefcaseInfo() { UNBUILT; }
void UIWindowVIP::OnContinueFreeVIP() { UNBUILT; }
void UIWindowVIP::DebugOnFreePointsResponse() { UNBUILT; }

/*
 * Names the fields and operations of the VIP, ruby, alliance and reward windows and defines
 * methods of theirs. Where an override here passes on to its base, the base call comes first, so
 * the window or view has done its own part before anything is added.
 */
#include "game/shop/VipWindows.h"

#include "game/data/definitions/InAppPurchaseData.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/shop/ShopDeals.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"

// The names repeat members of the header, so both have to change together. UIWindowVIP leaves out
// the selected level and the last points, UIWindowNewVIP its current tab, and UIWindowCreatorCode
// its two callbacks. Windows with nothing but a base in their list add no named field of their
// own.
FIELDS(VipResponseClaimFree, nextCheckIn)
FIELDS(UIWindowVIP, BASE(UIWindow), progressBar, buttonFreePoints, holderFreeAmount, holderFreeTimer, textFreeAmount,
       textFreeTimer, vipBadge, vipRing, textStreak, perkList, bottomAlpha, textBonuses, freeChest, textSpinTime,
       holderSpinTime)
OPERATIONS(UIWindowVIP, OnFreePointsClickUI, OnWheelClickUI, OnAddPointsClickUI, OnSwitchLeftSideUI,
           OnSwitchRightSideUI, OnFreeBriefcaseInfo, OnSpecialBriefcaseInfo, OnContinueFreeVIP)
FIELDS(UIWindowNewVIP, BASE(UIWindow), purchaseData)
OPERATIONS(UIWindowNewVIP, OnRefreshVipPass, OnRefreshVIP_Timer, OnRefreshVipBar, OnRefreshContracts, OnRefreshRewards,
           OnManageVIP_Background)
FIELDS(WindowBuyAlliancePack, BASE(UIWindow))
FIELDS(UIWindowRubiesInfo_Data, amount, resetIn, showPopup)
FIELDS(UIWindowRubiesInfo, BASE(UIWindow))
FIELDS(UIRubiesInfoView, BASE(UIView), textLimit, textTime)
FIELDS(UIWindowRubiesLink, BASE(UIWindow))
FIELDS(UIRubiesLinkView, BASE(UIView), toggleReminder)
OPERATIONS(UIRubiesLinkView, Link, Dismiss)
FIELDS(UIWindowCreatorCode, BASE(UIWindow))
FIELDS(UIWindowLoginRewards, BASE(UIWindow))
FIELDS(UIWindowGamelinkDeal, BASE(UIWindow))
FIELDS(UIWindowSuperBingo, BASE(UIWindow))

void UIWindowVIP::OnEnabled() {
    // The base is called by its full name; without that, the call would come back to this override
    // and never end.
    UIWindow::OnEnabled();
    UNBUILT;
}
void UIWindowVIP::Initialize() { UNBUILT; }
void UIWindowVIP::Close() {
    // The base closes first, so code added after it works on a window that has already been told
    // to close.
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

void UIWindowNewVIP::Open() {
    // Hides the base's Open only by overriding it: opening through a UIWindow pointer also arrives
    // here.
    UIWindow::Open();
    UNBUILT;
}
void UIWindowNewVIP::FullRefresh() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVipPass() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVIP_Timer() { UNBUILT; }
void UIWindowNewVIP::OnRefreshVipBar() { UNBUILT; }
void UIWindowNewVIP::OnRefreshContracts() { UNBUILT; }
// The one refresh here that takes an argument, and it is not among the operations listed above.
void UIWindowNewVIP::OnRefreshPoints(int64_t time) { UNBUILT; }
void UIWindowNewVIP::OnRefreshRewards() { UNBUILT; }
void UIWindowNewVIP::OnManageVIP_Background() { UNBUILT; }
void UIWindowNewVIP::RefreshProgressBar() { UNBUILT; }

// Another overload beside the base's Open, chosen by its argument, not an override of it.
void WindowBuyAlliancePack::Open(const Shared<ShopPacks_Pack>& pack) { UNBUILT; }

void UIWindowRubiesInfo::Open(const Shared<UIWindowRubiesInfo_Data>& data) { UNBUILT; }

void UIRubiesInfoView::OnOpen() {
    // The view's own opening comes before anything that is specific to rubies.
    UIView::OnOpen();
    UNBUILT;
}

void UIRubiesLinkView::OnClose() {
    // Runs on closing however the view was left, so it does not tell Link from Dismiss.
    UIView::OnClose();
    UNBUILT;
}
void UIRubiesLinkView::Link() { UNBUILT; }
void UIRubiesLinkView::Dismiss() { UNBUILT; }

void UIWindowCreatorCode::Close() {
    // Close takes no argument, so what a callback needs has to be kept in the window before.
    UIWindow::Close();
    UNBUILT;
}

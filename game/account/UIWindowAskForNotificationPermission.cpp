#include "game/account/UIWindowAskForNotificationPermission.h"

ENUM(AskForNotifDisplayType, Gifts, Building, Units, Recruitment, LoginReward, BTEST)
FIELDS(UIWindowAskForNotificationPermission, BASE(UIWindow), isShownInThisSession, type)
OPERATIONS(UIWindowAskForNotificationPermission, ShowWindow)
void UIWindowAskForNotificationPermission::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowAskForNotificationPermission::ShowWindow() { UNBUILT; }
bool UIWindowAskForNotificationPermission::ShouldShow(bool didCollectJob) { return UNBUILT; }
bool UIWindowAskForNotificationPermission::OnWorldReady(bool isTriggeredByJob) { return UNBUILT; }

FIELDS(UINotificationPermissionView, BASE(UIView), headerText, descriptionText, positiveButtonText, negativeButtonText,
       rendererObject)
OPERATIONS(UINotificationPermissionView, OnButtonAccept, OnButtonDecline, OnButtonCancel)
void UINotificationPermissionView::Initialize(AskForNotifDisplayType type) { UNBUILT; }
void UINotificationPermissionView::OnButtonAccept() { UNBUILT; }
void UINotificationPermissionView::OnButtonDecline() { UNBUILT; }
void UINotificationPermissionView::OnButtonCancel() { UNBUILT; }
void UINotificationPermissionView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

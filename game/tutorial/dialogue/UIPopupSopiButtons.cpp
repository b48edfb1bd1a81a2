#include "game/tutorial/dialogue/UIPopupSopiButtons.h"

ENUM(UIPopupSopiButtons_SimpleNotifDisplayType, ChangeUserName)
FIELDS(UIPopupSopiButtons, BASE(UIWindow))
FIELDS(UIVoduveInfoView, BASE(UIView), _headerText, _descriptionText, _positiveButtonText, _negativeButtonText,
       rendererObject)
OPERATIONS(UIVoduveInfoView, OnButtonAccept, OnButtonDecline, OnButtonCancel)

void UIPopupSopiButtons::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) { UNBUILT; }
void UIPopupSopiButtons::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIPopupSopiButtons::Close() {
    UIWindow::Close();
    UNBUILT;
}

void UIVoduveInfoView::Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type) { UNBUILT; }
void UIVoduveInfoView::OnButtonAccept() { UNBUILT; }
void UIVoduveInfoView::OnButtonCancel() { UNBUILT; }
void UIVoduveInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

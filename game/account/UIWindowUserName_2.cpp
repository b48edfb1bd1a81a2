#include "game/account/UIWindowUserName_2.h"

FIELDS(UIUsername2View, BASE(UIView), nameInput, realInputField, titleTextUsername, ButtonObj, ButtonPromotion,
       codeInput, realInputFieldCode, textPromoCode, nothingEntered, nothingEnteredCode)
OPERATIONS(UIUsername2View, OnAccept, OnStartEdit, OnEndEdit, FocusCode)
FIELDS(UIWindowUserName_2, BASE(UIWindow), _requestedName)
OPERATIONS(UIWindowUserName_2, RequestChangeName, PrefillUsername)
void UIUsername2View::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUsername2View::OnAccept() { UNBUILT; }
void UIUsername2View::OnStartEdit() { UNBUILT; }
void UIUsername2View::OnEndEdit() { UNBUILT; }
void UIUsername2View::FocusCode() { UNBUILT; }
void UIWindowUserName_2::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowUserName_2::RequestChangeName(const std::string& username) { UNBUILT; }
void UIWindowUserName_2::PrefillUsername() { UNBUILT; }

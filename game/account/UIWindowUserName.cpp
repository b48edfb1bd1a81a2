#include "game/account/UIWindowUserName.h"

FIELDS(UIUsernameView, BASE(UIView), notToUseButton, nameInput, realInputField, titleTextUsername, titleTextUsername2,
       noteText, priceText, priceParent, ButtonObj, ExitBtn, errorText, availableText, firstNameFreeNoteText,
       changeNameLater, nothingEntered)
OPERATIONS(UIUsernameView, OnAccept, OnStartEdit, OnEndEdit)
FIELDS(UIWindowUserName, BASE(UIWindow), _requestedName)
OPERATIONS(UIWindowUserName, RequestChangeName)

void UIUsernameView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUsernameView::OnAccept() { UNBUILT; }
void UIUsernameView::OnStartEdit() { UNBUILT; }
void UIUsernameView::OnEndEdit() { UNBUILT; }
void UIWindowUserName::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowUserName::RequestChangeName(const std::string& username) { UNBUILT; }

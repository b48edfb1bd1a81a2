#include "game/account/UIWindowDeleteAccount.h"

FIELDS(UIDeleteAccountView, BASE(UIView), usernameInput, removeButton, deleteAccountContainer, finishedDeleteContainer,
       _isFinishedDeleted)
OPERATIONS(UIDeleteAccountView, OnDelete)
FIELDS(UIWindowDeleteAccount, BASE(UIWindow))
void UIDeleteAccountView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIDeleteAccountView::OnDelete() { UNBUILT; }
void UIWindowDeleteAccount::Delete(const std::string& username, ResponseCallback callback) { UNBUILT; }

/*
 * Opens the welcome window, slides its content into place and reports to the caller once it is
 * closed.
 */
#include "game/basescreens/layouts/UIWindowLayoutWelcomeEdit.h"

FIELDS(UIWindowLayoutWelcomeEdit, BASE(UIWindow))
FIELDS(UILayoutWelcomeEdit, BASE(UIView), _goContent)
OPERATIONS(UILayoutWelcomeEdit, Close)

void UIWindowLayoutWelcomeEdit::Init(std::function<void()> cbClose) {
    Open();
    if (auto view = ViewInstance<UILayoutWelcomeEdit>()) view->Init(std::move(cbClose));
}

void UILayoutWelcomeEdit::Init(std::function<void()> cbClose) {
    callbackClose = std::move(cbClose);
    Tweens::MoveLocalY(_goContent, 55, 0.5f).Easing(engine::Ease::BackInOut);
}
void UILayoutWelcomeEdit::Close() {
    // Copied first, so that the call after closing doesn't rely on a field of a view that has been
    // closed.
    auto tell = callbackClose;
    controller->Close();
    if (tell) tell();
}

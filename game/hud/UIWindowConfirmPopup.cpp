/*
 * Fills a popup with the caller's title, message, button texts and two callbacks. The setters
 * write straight into the view and return the window, so they can be chained in any order once the
 * view exists. The view runs the callback that belongs to the pressed button.
 */
#include "game/hud/UIWindowConfirmPopup.h"

#include "game/ui/widgets/UIGameButton.h"

namespace Velmo {
FIELDS(UIWindowConfirmPopup, BASE(UIWindow))
FIELDS(UIConfirmPopupView, BASE(UIView), textTitle, textMessage, buttonAccept, buttonDeny)
OPERATIONS(UIConfirmPopupView, OnAccept, OnDeny)

UIWindowConfirmPopup::UIWindowConfirmPopup() {
    viewAssetPath = "ui/hud/UIConfirmPopupView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

Ptr<UIWindowConfirmPopup> UIWindowConfirmPopup::SetTitle(const std::string& title) {
    ViewInstance<UIConfirmPopupView>()->textTitle->SetText(title);
    return this;
}
Ptr<UIWindowConfirmPopup> UIWindowConfirmPopup::SetContent(const std::string& message) {
    ViewInstance<UIConfirmPopupView>()->textMessage->SetText(message);
    return this;
}
Ptr<UIWindowConfirmPopup> UIWindowConfirmPopup::SetCallback(std::function<void()> onConfirm,
                                                            std::function<void()> onCancel) {
    auto shown = ViewInstance<UIConfirmPopupView>();
    // Each call replaces both callbacks; an empty one makes its button do nothing.
    shown->_onConfirmCallback = std::move(onConfirm);
    shown->_onDenyCallback = std::move(onCancel);
    return this;
}
Ptr<UIWindowConfirmPopup> UIWindowConfirmPopup::SetButtonText(const std::string& acceptText,
                                                              const std::string& denyText) {
    auto shown = ViewInstance<UIConfirmPopupView>();
    shown->buttonAccept->mainText->SetText(acceptText);
    shown->buttonDeny->mainText->SetText(denyText);
    return this;
}

void UIConfirmPopupView::OnAccept() {
    // Runs a copy: a callback that closes the popup or sets new callbacks would otherwise destroy
    // the function that is still running.
    if (auto confirm = _onConfirmCallback) confirm();
}
void UIConfirmPopupView::OnDeny() {
    if (auto deny = _onDenyCallback) deny();
}
}  // namespace Velmo

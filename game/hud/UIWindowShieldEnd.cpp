#include "game/hud/UIWindowShieldEnd.h"

#include "game/core/hub/GameUI.h"
#include "game/hud/UIShield.h"
#include "game/ui/windows/UIView.h"

FIELDS(UIShieldEndView, BASE(UIView))
OPERATIONS(UIShieldEndView, OnButtonOk)
void UIShieldEndView::OnButtonOk() { GameUI::GetWindow<UIWindowShieldEnd>()->OnButtonOk(); }

FIELDS(UIWindowShieldEnd, BASE(UIWindow))
OPERATIONS(UIWindowShieldEnd, OnButtonOk)
void UIWindowShieldEnd::AskBefore(std::function<void()> attack) {
    if (!UIShield::Instance || !UIShield::Instance->ShieldActive()) return attack();
    auto question = GameUI::GetWindow<UIWindowShieldEnd>()->SetResponseEvent(std::move(attack));
    auto front = GameUI::GetCurrentActiveWindow();
    front ? front->GoTo(question, front) : question->Open();
}
Ptr<UIWindowShieldEnd> UIWindowShieldEnd::SetResponseEvent(std::function<void()> callback) {
    responseEvent = std::move(callback);
    return this;
}
// What follows may open windows of its own: this one is gone by then.
void UIWindowShieldEnd::OnButtonOk() {
    auto next = std::exchange(responseEvent, {});
    Close();
    if (next) return next();  // the server may refuse the attack; else that ends the shield
    if (UIShield::Instance) UIShield::Instance->OnBreakShield();
}

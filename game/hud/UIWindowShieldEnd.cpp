#include "game/hud/UIWindowShieldEnd.h"

#include "game/ui/windows/UIView.h"

FIELDS(UIShieldEndView, BASE(UIView))
OPERATIONS(UIShieldEndView, OnButtonOk)
void UIShieldEndView::OnButtonOk() { UNBUILT; }

FIELDS(UIWindowShieldEnd, BASE(UIWindow))
OPERATIONS(UIWindowShieldEnd, OnButtonOk)
Ptr<UIWindowShieldEnd> UIWindowShieldEnd::SetResponseEvent(std::function<void()> callback) {
    responseEvent = std::move(callback);
    return this;
}
void UIWindowShieldEnd::OnButtonOk() { UNBUILT; }

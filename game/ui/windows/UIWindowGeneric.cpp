/*
 * Hands the view to its owner's callbacks, once while it is filled and once after the window has
 * closed.
 */
#include "game/ui/windows/UIWindowGeneric.h"

FIELDS(UIWindowGeneric, BASE(UIWindow))

void UIWindowGeneric::InitGeneric(std::function<void(Ptr<UIView>)> onOpen, std::function<void(Ptr<UIView>)> onClose) {
    OnOpen.Clear();
    OnClose.Clear();
    if (onOpen) OnOpen.Add(std::move(onOpen));
    if (onClose) OnClose.Add(std::move(onClose));
}

void UIWindowGeneric::InitView(Ptr<UIView> view) {
    UIWindow::InitView(view);
    currentView = view;
    // Emptied before the call, so a callback can set new ones through InitGeneric.
    std::exchange(OnOpen, {}).Raise(view);
}

void UIWindowGeneric::Close() {
    // Kept here because the base clears the field.
    Ref<UIView> closed = view;
    UIWindow::Close();
    std::exchange(OnClose, {}).Raise(closed);
}

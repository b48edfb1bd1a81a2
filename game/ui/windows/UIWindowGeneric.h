#pragma once
#include "game/ui/windows/UIWindow.h"

// A window whose owner fills the view through callbacks.
class UIWindowGeneric : public UIWindow {
public:
    Event<UIView*> OnOpen, OnClose;
    Ref<UIView> currentView;

    void InitGeneric(std::function<void(UIView*)> onOpen, std::function<void(UIView*)> onClose);
    void InitView(UIView* view) override;
    void Close() override;
};

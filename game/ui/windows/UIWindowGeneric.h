#pragma once
#include "game/ui/windows/UIWindow.h"

// A window whose owner fills the view through callbacks.
class UIWindowGeneric : public UIWindow {
public:
    Event<Ptr<UIView>> OnOpen, OnClose;
    Ref<UIView> currentView;

    void InitGeneric(std::function<void(Ptr<UIView>)> onOpen, std::function<void(Ptr<UIView>)> onClose);
    void InitView(Ptr<UIView> view) override;
    void Close() override;
};

#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// Tells what the game can't recover from. Its one button starts the game anew.
class UIWindowSystem : public UIWindow {
public:
    Ref<UIGameButton> _buttonGoHome;
    Ref<Label> HeaderText, InfoText;
    std::function<void()> _systemCallback;

    UIWindowSystem();
    using UIWindow::Open;
    void Open(const std::string& header, const std::string& msg);
    void InitView(Ptr<UIView> view) override;
    void OnButtonAccept();
};

// Its view holds the labels that the window fills.
class UISystemView : public UIView {
public:
    Ref<Label> HeaderText, InfoText;
    Ref<UIGameButton> _buttonGoHome;

    void OnButtonAccept();
};

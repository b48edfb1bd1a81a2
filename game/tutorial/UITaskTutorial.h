/*
 * A window of the tutorial with a single button that closes it; InitView connects the button once
 * the view exists.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

class UITaskTutorial : public UIWindow {
public:
    Ref<UIGameButton> _buttonDonate;

    UITaskTutorial() { viewAssetPath = "ui/tutorial/UITaskTutorial"; }
    Ptr<UITaskTutorial> Show() {
        Open();
        return this;
    }
    void OpenWithText(const std::string& text) { Open(); }
    void OnButtonClaim() { Close(); }

    void InitView(Ptr<UIView> view) override;
};

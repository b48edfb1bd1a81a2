#pragma once
#include "game/ui/windows/UIWindow.h"

// Warns that an attack ends the player's own shield.
class UIShieldEndView : public UIView {
public:
    void OnButtonOk();
};

// Warns that an attack ends the shield.
class UIWindowShieldEnd : public UIWindow {
public:
    std::function<void()> responseEvent;

    UIWindowShieldEnd() {
        viewAssetPath = "ui/hud/UIShieldEndView";
        _showResouceBar = false;
    }
    static void AskBefore(std::function<void()> attack);  // only who has a shield is asked
    Ptr<UIWindowShieldEnd> SetResponseEvent(std::function<void()> callback);
    void OnButtonOk();
};

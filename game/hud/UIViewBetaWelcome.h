/*
 * Declares the beta welcome window and its view, which the window finds by asset path.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIViewBetaWelcome : public UIView {
public:
    Ref<UIRect> background, character, button;

    void Continue();
    void OnOpen() override;
};

class UIWindowBetaWelcome : public UIWindow {
public:
    UIWindowBetaWelcome() { viewAssetPath = "ui/hud/UIBetaWelcomeView"; }
};

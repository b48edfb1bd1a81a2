#pragma once
#include "game/ui/windows/UIWindow.h"

// The leagues alone, from the player's profile.
class UIWindowLeagues : public UIWindow {
public:
    UIWindowLeagues() { viewAssetPath = "ui/social/UIWindowLeagues"; }
    void Open() override;
    void RefreshForChanges() override;
};

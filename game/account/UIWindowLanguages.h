/*
 * Sets up a window through its base class's settings; the view asset supplies the content.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// The languages, inside the game.
class UIWindowLanguages : public UIWindow {
public:
    UIWindowLanguages() {
        viewAssetPath = "ui/account/UILanguagesView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};

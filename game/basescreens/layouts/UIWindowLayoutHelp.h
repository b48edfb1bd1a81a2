/*
 * Declares a help window whose constructor picks the asset to show; its view adds no behaviour.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowLayoutHelp : public UIWindow {
public:
    UIWindowLayoutHelp() {
        viewAssetPath = "ui/basescreens/UILayoutHelpView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};
class UILayoutHelpView : public UIView {};

/*
 * Declares the land info window, which names its asset and hides the resource bar, and its plain
 * view.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UILandInfoWindow : public UIWindow {
public:
    UILandInfoWindow() {
        viewAssetPath = "ui/basescreens/UILandInfoView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};
class UILandInfoView : public UIView {};

/*
 * Declares the statistics window, which sets its view and refreshes on changes.
 */
#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIWindow.h"

class UIWindowStatistics : public UIWindow {
public:
    UIWindowStatistics() { viewAssetPath = "ui/hud/UIWindowStatistics"; }
    void RefreshForChanges() override;
};

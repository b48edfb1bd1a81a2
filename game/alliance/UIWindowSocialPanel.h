#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Families and players, and who is the best of them.
class UIWindowSocialPanel : public UIWindow {
public:
    UIWindowSocialPanel() {
        viewAssetPath = "ui/alliance/UISocialPanelView";
        _showResouceBar = false;
    }
};

class UISocialPanelView : public UIView {
public:
    void OnOpenClan();
    void OnOpenTopFamilies();
    void OnOpenTopPlayers();
    void OnCreateClan();
};

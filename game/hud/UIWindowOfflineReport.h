/*
 * Declares the window for the offline report and its view, whose close button has a handler of its
 * own beside the inherited Back.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// What happened while the player was away.
class UIOfflineReportView : public UIView {
public:
    Ref<Label> pointsText;
    Color powerPositiveColor = Color::White;
    Color powerNegativeColor = Color::White;

    void OnBtnCloseClicked();
    void OnOpen() override;
};

class UIWindowOfflineReport : public UIWindow {
public:
    UIWindowOfflineReport() { viewAssetPath = "ui/hud/UIOfflineReportView"; }
};

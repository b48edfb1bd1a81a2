#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIVipFreeView : public UIView {
public:
    Ref<Label> textTodayPoints, textDayStreak, textTomorrowPoints;

    void OnOpen() override;
};

// The free points of today's check-in, and what tomorrow's bring. It opens before the streak goes on.
class UIPopupVipFree : public UIWindow {
public:
    UIPopupVipFree() {
        viewAssetPath = "ui/economy/UIVipFreeView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};

#pragma once
#include "game/ui/windows/UIWindow.h"

// The free points of today's check-in.
class UIPopupVipFree : public UIWindow {
public:
    Ref<Label> textTodayPoints, textDayStreak, textTomorrowPoints;
    std::function<void()> callbackEvent;

    using UIWindow::Open;
    UIPopupVipFree() { viewAssetPath = "ui/economy/UIPopupVipFree"; }
    void Open(std::function<void()> callback);
    void Close() override;
};

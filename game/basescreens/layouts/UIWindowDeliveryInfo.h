/*
 * Declares the delivery window, whose captions are looked up by name in InitView.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// The daily delivery of the harbour.
class UIWindowDeliveryInfo : public UIWindow {
public:
    Ref<Label> _timerCaption, _tierCaption, _expireCaption;

    UIWindowDeliveryInfo() {
        viewAssetPath = "ui/basescreens/UIWindowDeliveryInfo";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    void Open(int tier);
    void OnTimeLeftChanged(float seconds);

    void InitView(Ptr<UIView> view) override;
    // Overridden to release the delivery area's callback before the window closes.
    void Close() override;
};

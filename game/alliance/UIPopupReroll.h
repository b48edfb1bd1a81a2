/*
 * Declares a prompt with a price, and its view. The view's button answers true, while closing the
 * window through Close() answers false.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// Asks before the family pays for rolling something again. Every opening is answered once.
class UIPopupReroll : public UIWindow {
public:
    int cost = 0;
    // Held from opening until Answer takes it out; may be empty, in which case nobody is told.
    std::function<void(bool)> onCallback;

    using UIWindow::Open;
    UIPopupReroll() {
        viewAssetPath = "ui/alliance/UIRerollView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void Open(int cost, std::function<void(bool)> callback);
    void Answer(bool yes);
    void Close() override;
};

class UIRerollView : public UIView {
public:
    Ref<Label> why, textCost;
    Ref<UIGameButton> buttonGame;

    void OnOpen() override;
    void OnButtonOk() { As<UIPopupReroll>(controller)->Answer(true); }
};

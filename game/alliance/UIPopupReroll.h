#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// Asks before something is rolled again.
class UIPopupReroll : public UIWindow {
public:
    Ref<Label> textCost;
    Ref<UIGameButton> buttonGame;

    std::function<void(bool)> onCallback;

    using UIWindow::Open;
    UIPopupReroll() { viewAssetPath = "ui/alliance/UIPopupReroll"; }
    void Open(int cost, std::function<void(bool)> callback);
    void OnButtonOk();
    void Close() override;
};

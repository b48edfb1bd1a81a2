#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SuperBingo;

class UISuperBingoView : public UIView {
public:
    Ref<SuperBingo> reel;

    void OnOpen() override;
};

// Shows which case was won. A touch ends it at once.
class UIWindowSuperBingo : public UIWindow {
public:
    std::function<void()> onShown;

    using UIWindow::Open;
    UIWindowSuperBingo() {
        viewAssetPath = "ui/shop/UISuperBingoView";
        _showResouceBar = false;
    }
    void Open(const std::string& chestId, std::function<void()> shown);
    void Close() override;
};

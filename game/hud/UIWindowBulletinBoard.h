#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class WebPanel;

class UIWindowBulletinBoard : public UIWindow {
public:
    UIWindowBulletinBoard() { viewAssetPath = "ui/hud/UIBulletinBoardView"; }
};

// The site's board. From pages elsewhere a button leads back to it.
class UIBulletinBoardView : public UIView {
public:
    Ref<WebPanel> webView;
    Ref<UIGameButton> backButton;
    std::string homeURL;

    void OnGoBack();
    void OnGoHome();
    void HandleToolBarButton();
    void OnOpen() override;
    void OnFrame() override { HandleToolBarButton(); }

private:
    bool IsElsewhere() const;
};

#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class NewsPanel;
class WebPanel;

class UIWindowBulletinBoard : public UIWindow {
public:
    UIWindowBulletinBoard() { viewAssetPath = "ui/hud/UIBulletinBoardView"; }
};

// What hangs on the board. Where that is a page of the site, from pages elsewhere a button leads back to it.
class UIBulletinBoardView : public UIView {
public:
    Ref<NewsPanel> posts;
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

#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
namespace engine {
class WebView;
struct WebViewMessage;
}  // namespace engine

class UIWindowBulletinBoard : public UIWindow {
public:
    UIWindowBulletinBoard() { viewAssetPath = "ui/hud/UIBulletinBoardView"; }
};

class UIBulletinBoardView : public UIView {
public:
    Ref<UIRect> viewPanel;
    Ref<UIGameButton> backButton;
    std::string url, homeURL;
    Shared<engine::WebView> webView;

    void OnGoBack();
    void OnGoHome();
    void HandleToolBarButton();
    void InitWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                     std::function<void(const engine::WebViewMessage&)> onMessage);
    void CreateWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                       std::function<void(const engine::WebViewMessage&)> onMessage);
    void CloseWebView();
    void OnOpen() override;
    void OnClose() override;
};

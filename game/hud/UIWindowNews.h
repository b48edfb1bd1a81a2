#pragma once
#include "game/ui/windows/UIWindow.h"

class UITabs;
namespace engine {
class WebView;
}  // namespace engine

class UIWindowNews : public UIWindow {
public:
    bool isFeedBack = false;

    UIWindowNews() { viewAssetPath = "ui/hud/UINewsView"; }
    bool IsFeedback() const { return isFeedBack; }
    void OpenWithType(bool feedBack);
};

// The game's news, as a web page.
class UINewsView : public UIView {
public:
    Ref<CanvasScaler> scalerSource;
    Ref<UIRect> sizeSource;
    Ref<UITabs> tabs;
    Ref<Label> title;
    Shared<engine::WebView> webView;

    void OnToggleSection(int section);
    void OnBack();
    void OnForward();
    std::string TargetUrl() const;
    void SetViewSize();
    void OnOpen() override;
    void OnClose() override;
};

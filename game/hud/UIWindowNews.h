#pragma once
#include "game/ui/windows/UIWindow.h"

class NewsPanel;
class WebPanel;

class UIWindowNews : public UIWindow {
public:
    bool isFeedBack = false;

    UIWindowNews() { viewAssetPath = "ui/hud/UINewsView"; }
    bool IsFeedback() const { return isFeedBack; }
    void OpenWithType(bool feedBack);  // true: the questions that players ask
};

// The game's news, or answers to what players often ask.
class UINewsView : public UIView {
public:
    Ref<Label> title;
    Ref<NewsPanel> posts;
    Ref<WebPanel> webView;

    void OnBack();
    void OnForward();
    void OnOpen() override;

private:
    bool IsNews() const;
    std::string TargetUrl() const;
};

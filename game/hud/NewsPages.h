/*
 * Declares the windows for news, bulletin board and languages, and the views for these and for
 * feedback. A window is a thin shell: its constructor sets the asset path of its view, and the
 * controls belong to the view. The two sides meet through the window base class, so a window needs
 * few members of its own.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Only names are needed here; the source file includes the headers for the web view and the
// widgets.
class UIGameButton;
class UILanguageItem;
class UISelectableList;
class UITabs;
struct HandledNetworkResponse;
namespace engine {
class WebView;
struct WebViewMessage;
}

class UIWindowNews : public UIWindow {
public:
    // False unless OpenWithType says otherwise, so a window opened without it starts in news mode.
    bool isFeedBack = false;

    // The path must match where the view's asset is stored, since no other link from this window
    // to its view is declared here.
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
    // Shared ownership, and empty until a web view is assigned.
    Shared<engine::WebView> webView;

    void OnToggleSection(int section);
    void OnBack();
    void OnForward();
    std::string TargetUrl() const;
    void SetViewSize();
    void OnOpen() override;
    void OnClose() override;
};

class UIWindowBulletinBoard : public UIWindow {
public:
    UIWindowBulletinBoard() { viewAssetPath = "ui/hud/UIBulletinBoardView"; }
};

class UIBulletinBoardView : public UIView {
public:
    Ref<UIRect> viewPanel;
    Ref<UIGameButton> backButton;
    // Two separate addresses: url can change without losing homeURL.
    std::string url, homeURL;
    Shared<engine::WebView> webView;

    void OnGoBack();
    void OnGoHome();
    void HandleToolBarButton();
    // Takes the same three callbacks as CreateWebView, in the same order. The first two have the
    // same type, so swapping them would still compile.
    void InitWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                     std::function<void(const engine::WebViewMessage&)> onMessage);
    void CreateWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                       std::function<void(const engine::WebViewMessage&)> onMessage);
    void CloseWebView();
    void OnOpen() override;
    void OnClose() override;
};

class UIWindowLanguages : public UIWindow {
public:
    UIWindowLanguages() { viewAssetPath = "ui/hud/UILanguagesView"; }
    void SelectCurrentLanguage();
};

class UILanguagesView : public UIView {
public:
    Ref<UISelectableList> list;
    Ref<UILanguageItem> itemTemplate;

    void SelectCurrentLanguage();
    // The item is a plain pointer and so carries no ownership.
    void OnSelectLanguage(const std::string& file, UILanguageItem* item);
    void OnOpen() override;
    void OnClose() override;
};

// What the player has to say about the game.
class UIFeedbackReviewView : public UIView {
public:
    Ref<TextInput> inputField;
    Ref<Label> charCount;

    void UpdateCharLimit();
    void OnSendMessage();
    void OnLaterPressed();
    // Takes a network response and isn't among the listed OPERATIONS, unlike the other methods of
    // this view.
    void OnSendMessageResultData(HandledNetworkResponse& response);
};
class UIFeedbackThanksView : public UIView {
public:
    Ref<Label> buttonText;
    Ref<SceneObject> AndroidTip;
    Ref<Label> description;

    void Rate();
    void OnOpen() override;
};

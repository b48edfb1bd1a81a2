/*
 * Registers the members of the news, bulletin board, language and feedback screens, and links two
 * of the windows to their state and views. UIWindowNews is opened through OpenWithType, which
 * settles the mode first. UIWindowLanguages holds no selection of its own and forwards the call to
 * the view that is showing.
 */
#include "game/hud/NewsPages.h"

#include "engine/platform/WebView.h"
#include "game/account/LanguageScreens.h"
#include "game/net/Packets.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/widgets/UITabs.h"

// These lists name members by their exact spelling, so renaming one in the header means changing
// it here as well. The webView members of the two web views are in neither list.
FIELDS(UIWindowNews, BASE(UIWindow), isFeedBack)
OPERATIONS(UIWindowNews, OpenWithType)
FIELDS(UINewsView, BASE(UIView), scalerSource, sizeSource, tabs, title)
OPERATIONS(UINewsView, OnToggleSection, OnBack, OnForward, SetViewSize)
FIELDS(UIWindowBulletinBoard, BASE(UIWindow))
FIELDS(UIBulletinBoardView, BASE(UIView), viewPanel, backButton, url, homeURL)
OPERATIONS(UIBulletinBoardView, OnGoBack, OnGoHome, HandleToolBarButton, CloseWebView)
FIELDS(UIWindowLanguages, BASE(UIWindow))
OPERATIONS(UIWindowLanguages, SelectCurrentLanguage)
FIELDS(UILanguagesView, BASE(UIView), list, itemTemplate)
OPERATIONS(UILanguagesView, SelectCurrentLanguage)
FIELDS(UIFeedbackReviewView, BASE(UIView), inputField, charCount)
OPERATIONS(UIFeedbackReviewView, UpdateCharLimit, OnSendMessage, OnLaterPressed)
FIELDS(UIFeedbackThanksView, BASE(UIView), buttonText, AndroidTip, description)
OPERATIONS(UIFeedbackThanksView, Rate)

void UIWindowNews::OpenWithType(bool feedBack) {
    // Stored before Open, so that whatever runs during opening already reads the right mode from
    // IsFeedback. The value stays in the window until the next OpenWithType; a plain Open would
    // keep the mode of the last call.
    isFeedBack = feedBack;
    Open();
}
void UINewsView::OnToggleSection(int section) { UNBUILT; }
void UINewsView::OnBack() { UNBUILT; }
void UINewsView::OnForward() { UNBUILT; }
std::string UINewsView::TargetUrl() const { return UNBUILT; }
void UINewsView::SetViewSize() { UNBUILT; }
void UINewsView::OnOpen() { UNBUILT; }
void UINewsView::OnClose() { UNBUILT; }
void UIBulletinBoardView::OnGoBack() { UNBUILT; }
void UIBulletinBoardView::OnGoHome() { UNBUILT; }
void UIBulletinBoardView::HandleToolBarButton() { UNBUILT; }
void UIBulletinBoardView::InitWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                                      std::function<void(const engine::WebViewMessage&)> onMessage) {
    UNBUILT;
}
void UIBulletinBoardView::CreateWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                                        std::function<void(const engine::WebViewMessage&)> onMessage) {
    UNBUILT;
}
void UIBulletinBoardView::CloseWebView() { UNBUILT; }
void UIBulletinBoardView::OnOpen() { UNBUILT; }
void UIBulletinBoardView::OnClose() { UNBUILT; }
void UIWindowLanguages::SelectCurrentLanguage() {
    // ViewInstance may give null when there is no such view, and the call is then dropped without
    // effect.
    if (auto shown = ViewInstance<UILanguagesView>()) shown->SelectCurrentLanguage();
}
void UILanguagesView::SelectCurrentLanguage() { UNBUILT; }
void UILanguagesView::OnSelectLanguage(const std::string& file, UILanguageItem* item) { UNBUILT; }
void UILanguagesView::OnOpen() { UNBUILT; }
void UILanguagesView::OnClose() { UNBUILT; }
void UIFeedbackReviewView::UpdateCharLimit() { UNBUILT; }
void UIFeedbackReviewView::OnSendMessage() { UNBUILT; }
void UIFeedbackReviewView::OnLaterPressed() { UNBUILT; }
void UIFeedbackReviewView::OnSendMessageResultData(HandledNetworkResponse& response) { UNBUILT; }
void UIFeedbackThanksView::Rate() { UNBUILT; }
void UIFeedbackThanksView::OnOpen() { UNBUILT; }

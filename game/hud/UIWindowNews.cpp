/*
 * Shows either the news or the help page in one window. OpenWithType sets the kind before opening,
 * because the view reads it in OnOpen to choose its title, posts and address.
 */
#include "game/hud/UIWindowNews.h"

#include "engine/files/Settings.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/hud/NewsPanel.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/WebPanel.h"

FIELDS(UIWindowNews, BASE(UIWindow), isFeedBack)
OPERATIONS(UIWindowNews, OpenWithType)
FIELDS(UINewsView, BASE(UIView), title, webView, posts)
OPERATIONS(UINewsView, OnBack, OnForward)

void UIWindowNews::OpenWithType(bool feedBack) {
    isFeedBack = feedBack;
    Open();
}

bool UINewsView::IsNews() const { return !controller->As<UIWindowNews>()->IsFeedback(); }
// A new version's own news are shown once.
std::string UINewsView::TargetUrl() const {
    std::string page = ConfigurationContainer::Link("board");
    if (!IsNews() || PendingPopups::NewPatchUpdateURL.empty()) return page;
    // Takes the address part and empties it in one step, so the next opening shows the plain page.
    // The help page returns earlier and leaves it for the news.
    std::string patch = std::exchange(PendingPopups::NewPatchUpdateURL, {});
    // Kept in the settings, so it outlasts this session.
    engine::Settings::SetText("patch_value", patch);
    return page + "#" + patch;
}
void UINewsView::OnOpen() {
    UIView::OnOpen();
    title->SetKey(IsNews() ? "w_newsNews" : "w_settings_faq");
    posts->Show(IsNews() ? "news" : "help", TargetUrl());
}
void UINewsView::OnBack() {
    // With no earlier page to return to, back closes the window.
    if (!webView->GoBack()) controller->Close();
}
void UINewsView::OnForward() { webView->GoForward(); }

/*
 * Shows news posts as cards, or a web page when there are none of the wanted kind. NewsPanel::Show
 * notes how far the player had read, marks the news as read and asks for the latest posts. The
 * answer comes later through a callback, which filters the posts and either fills the cards or
 * loads the page.
 */
#include "game/hud/NewsPanel.h"

#include "engine/files/Settings.h"
#include "engine/platform/WebView.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/hud/WebPanel.h"
#include "game/net/Network.h"
#include "game/net/Packets.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(NewsPost, id, about, title, text, picture, link, date)
FIELDS(LatestNews, date, popup, posts)
FIELDS(NewsCard, picture, title, text, date, isNew, outside)
OPERATIONS(NewsCard, OpenOutside)
FIELDS(NewsPanel, about, posts, card, page)

void LatestNews::Ask(std::function<void(Shared<LatestNews>)> callback) {
    auto answered = [callback = std::move(callback)](HandledNetworkResponse& answer) {
        // A failed request reaches the callback as null, so the caller always gets an answer to
        // act on.
        callback(answer.IsSuccessfull ? New<LatestNews>(answer.GetData<LatestNews>()) : nullptr);
    };
    Network::AskAside("GetNews", Free(answered));
}

static void Say(Ptr<Label> label, const std::string& words) {
    // Posts may carry either a localization key or finished text, and an unknown key is shown as
    // it stands.
    LocalizationManager::HasLocalizedValue(words) ? label->SetKey(words) : label->SetText(words);
}
void NewsCard::Show(const NewsPost& post, int64_t seenUntil) {
    picture->SetSprite(engine::AssetStore::Get<Sprite>(post.picture));
    Say(title, post.title);
    Say(text, post.text);
    // A date of 0 or less means undated: the text is emptied and the label hidden.
    date->SetText(post.date > 0 ? DateText(DateTime::FromUnixMilliseconds(post.date)) : "");
    GameUtility::SafeActive(date, post.date > 0);
    // Strictly later than the mark: with 1000 as the mark, a post of 1000 is old and one of 1001
    // is new.
    GameUtility::SafeActive(isNew, post.date > seenUntil);
    link_ = post.link;
    GameUtility::SafeActive(outside, !link_.empty());
}
void NewsCard::OpenOutside() { engine::Browser::Open(ConfigurationContainer::Link(link_)); }

static void MarkAsRead() {
    auto badges = NotificationRegistry::Instance;
    if (!badges) return;
    // An empty date would wipe the stored mark and make old posts look new again.
    if (!badges->lastDate.empty()) engine::Settings::SetText("news_date", badges->lastDate);
    NotificationEffect::SetNotificationState("news_read_v01", false);
    badges->RemoveNewsNotif();
}
void NewsPanel::Show(const std::string& kind, const std::string& address) {
    about = kind;
    page->Object()->SetActive(false);
    posts->SetActive(true);
    // Must be read before MarkAsRead, which overwrites the same setting; otherwise the new posts
    // would lose their sign. A missing or unreadable value counts as 0, so each dated post is new.
    int64_t seenUntil = ParseLong(engine::Settings::Text("news_date")).value_or(0);
    if (kind == "news") MarkAsRead();
    LatestNews::Ask([panel = Ref(this), address, seenUntil](const Shared<LatestNews>& latest) {
        // The panel may be gone by the time the answer arrives.
        if (!panel) return;
        // A failed request is treated like an empty list, so both lead to the web page.
        auto all = latest ? latest->posts : List<Shared<NewsPost>>();
        all.RemoveAll([&](auto& post) { return post->about != panel->about; });
        panel->Fill(all, seenUntil);
        panel->posts->SetActive(!all.Empty());
        panel->page->Object()->SetActive(all.Empty());
        if (all.Empty()) panel->page->Load(address);
    });
}
void NewsPanel::Fill(const List<Shared<NewsPost>>& all, int64_t seenUntil) {
    auto sorted = all;
    // Negating the date puts the newest first. The sort works on a copy, as the list comes in as
    // const.
    sorted.SortBy([](auto& post) { return -post->date; });
    GameUtility::ShowCachedViews(card, sorted, cards,
                                 [&](Ptr<NewsCard> view, auto& post) { view->Show(*post, seenUntil); });
}

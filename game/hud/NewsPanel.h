#pragma once
#include "game/Game.h"

class UIGameButton;
class WebPanel;

// A piece of news, a notice on the board, or an answer to a question. Its words are text keys, or the words themselves.
struct NewsPost {
    std::string id, about;  // "news", "board", "help"
    std::string title, text, picture;
    std::string link;  // a name in content/links.json: it leads outside
    int64_t date = 0;
};
struct LatestNews {
    int64_t date = 0;
    std::string popup;
    List<Shared<NewsPost>> posts;

    // None without an answer.
    static void Ask(std::function<void(Shared<LatestNews>)> callback);
};

class NewsCard : public Component {
public:
    Ref<Image> picture;
    Ref<Label> title, text, date;
    Ref<SceneObject> isNew;
    Ref<UIGameButton> outside;

    void Show(const NewsPost& post, int64_t seenUntil);
    void OpenOutside();

private:
    std::string link_;
};

// What the server has to tell, newest first. The site's page stands in for it where the server has nothing.
class NewsPanel : public Component {
public:
    std::string about = "news";
    Ref<SceneObject> posts;
    Ref<NewsCard> card;
    Ref<WebPanel> page;
    List<Ref<NewsCard>> cards;

    void Show(const std::string& kind, const std::string& address);

private:
    void Fill(const List<Shared<NewsPost>>& all, int64_t seenUntil);
};

#include "server/core/Subject.h"

// What is new in the game, what hangs on the board, and what players often ask.
static Subject news("news", [](Subject& on) {
    on.Request("GetNews", [](Request& request) {
        Json posts = request.realm.content.Read("social/news.json")["posts"];
        int64_t latest = 0;
        for (auto& post : posts.Items()) latest = std::max(latest, post["date"].Long());
        return Json::Object("date", latest, "popup", "", "posts", posts);
    });
});

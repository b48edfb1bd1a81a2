#include "server/subjects/News.h"

#include <fstream>

#include "base/Dates.h"
#include "server/core/Subject.h"
#include "server/subjects/Events.h"

// What is new in the game, what hangs on the board, and what players often ask. Banners are pictures that each player
// is shown once, on the home screen.

static constexpr const char* folder = "/banners/";
static constexpr int64_t day = 86'400'000;

static Json AllBanners(Realm& realm) { return realm.content.Read("social/banners.json")["banners"]; }

// Under which the game remembers that it was shown; empty: it isn't its time. A holiday is new each year.
static std::string ShownAs(ServerPlayer& player, const Json& banner) {
    if (banner["event"].Present()) {
        EventRun run = Events::Find(player, banner["event"].Text());
        return run.Runs(player.Now()) ? banner["id"].Text() + "@" + ToText(run.start) : "";
    }
    auto from = DateTime::ParseIso(banner["from"].Text()), until = DateTime::ParseIso(banner["until"].Text());
    bool holds = from && until && from->UnixMilliseconds() <= player.Now() && player.Now() < until->UnixMilliseconds();
    return holds ? banner["id"].Text() : "";
}
static Json Banners(ServerPlayer& player) {
    Json shown = Json::List(), all = AllBanners(player.realm);
    if (player.Now() < player.Face().createdAt + day) return shown;  // everything is new to him
    for (auto& banner : all.Items())
        if (std::string id = ShownAs(player, banner); !id.empty())
            shown.Add(Json::Object("id", id, "imageUrl", banner["picture"]));
    return shown;
}

std::string News::PictureOf(Realm& realm, const std::string& event) {
    Json all = AllBanners(realm);
    for (auto& banner : all.Items())
        if (banner["event"].Text() == event) return banner["picture"].Text();
    return "";
}
std::string News::LinkTo(Realm& realm, const std::string& picture) { return realm.address + folder + picture; }

// Only what the list names is looked for on the disk.
static std::string Picture(Realm& realm, const std::string& name) {
    Json all = AllBanners(realm);
    for (auto& banner : all.Items()) {
        if (banner["picture"].Text() != name) continue;
        std::ifstream file(realm.options.content + "/pictures/news/" + name, std::ios::binary);
        return {std::istreambuf_iterator<char>(file), {}};
    }
    return "";
}

static Subject news("news", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) { home.Set("banners", Banners(player)); });
    on.Web(folder, Picture);
    on.Request("GetNews", [](Request& request) {
        Json posts = request.realm.content.Read("social/news.json")["posts"];
        int64_t latest = 0;
        for (auto& post : posts.Items()) latest = std::max(latest, post["date"].Long());
        return Json::Object("date", latest, "popup", "", "posts", posts);
    });
});

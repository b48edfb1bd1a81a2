#include "base/Dates.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Events.h"
#include "server/subjects/Neighbours.h"

// A season of the leagues is a month. Who comes back after its end is paid for his division and place.

struct SeasonState {
    std::string season;  // the last one that the player has seen: "12_2026"
};
FIELDS(SeasonState, season)

static std::string SeasonAt(int64_t now) {
    auto date = DateTime::FromUnixMilliseconds(now);
    return Format("{0}_{1}", date.Month(), date.Year());
}
static int64_t EndOfSeason(int64_t now) {
    auto date = DateTime::FromUnixMilliseconds(now);
    bool isLast = date.Month() == 12;
    return DateTime(date.Year() + isLast, isLast ? 1 : date.Month() + 1, 1).UnixMilliseconds();
}

static void GiveForDivision(ServerPlayer& player, const Json& division, Json given) {
    Json columns = player.realm.content.Read("sessions/rewards.json");
    for (int i = 0; i < columns["league"].Count(); i++) {
        bool isOwn = Format("{0}_{1}", columns["league"][i].Text(), columns["division"][i].Int()) == division.Text();
        if (isOwn) given.Add(Purse::GrantItem(player, columns["itemid"][i].Text(), columns["amount"][i].Int()));
    }
}
static void GiveForPlace(ServerPlayer& player, const char* file, int place, Json given) {
    Json bands = player.realm.content.Read(file);
    for (auto& band : bands.Items())
        if (band["min"].Int() <= place && place <= band["max"].Int())
            for (auto& item : band["items"].Items())
                given.Add(Purse::GrantItem(player, item["itemId"].Text(), item["amount"].Int()));
}
// From 1 on; a family's by what its members have together.
static int PlaceOfFamily(ServerPlayer& player) {
    if (player.Face().family.empty()) return 0;
    int place = 0;
    for (auto& row : player.realm.database.Ask(
             "SELECT family FROM player WHERE family != '' GROUP BY family ORDER BY sum(rank) DESC, family")) {
        place++;
        if (row.Text(0) == player.Face().family) return place;
    }
    return 0;
}

static void End(ServerPlayer& player) {
    Neighbours::Settle(player.realm);
    player.realm.Flush();
    int rank = player.Face().rank;
    int place = 1 + player.realm.database.One("SELECT count(*) FROM player WHERE rank > ?", player.Face().rank).Int(0);
    Json divisions = player.realm.content.Read("leagues/leagues.json")["items"], division, given = Json::List();
    for (auto& each : divisions.Items())
        if (each["min"].Int() <= rank) division = each["key"];
    GiveForDivision(player, division, given);
    if (given.Empty()) return;  // the lowest leagues have no seasons
    GiveForPlace(player, "sessions/local_rewards.json", place, given);
    GiveForPlace(player, "sessions/alliance_rewards.json", PlaceOfFamily(player), given);
    Events::Send(player, given);
    int shown = place > 100 ? 0 : place;
    player.Push("SeasonEnd", Json::Object("specialBuildings", Json::List(), "rank", rank, "localPlace", shown,
                                          "globalPlace", shown, "league", division, "rankChanged", false));
}

static Subject seasons("seasons", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("seasonRewards", Json::Object("currentSession", SeasonAt(player.Now()), "sessionEndTime",
                                                         EndOfSeason(player.Now())));
    });
    // Now the client can show it.
    on.Request("HomeDataInitDone", [](Request& request) {
        ServerPlayer& player = request.player;
        std::string now = SeasonAt(player.Now()), before = player.Get<SeasonState>().season;
        if (before == now) return;
        player.Edit<SeasonState>().season = now;
        if (!before.empty()) End(player);
    });
});

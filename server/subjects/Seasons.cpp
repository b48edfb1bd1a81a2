#include "base/Dates.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/Leagues.h"

// A season of the leagues is a month. Who comes back after its end is paid for his division and place.

struct SeasonState {
    std::string season;  // the last one that the player has seen: "12_2026"
};
// The season that runs, for which the end of the last one is written down.
struct WorldSeasonState {
    std::string season;
};
FIELDS(SeasonState, season)
FIELDS(WorldSeasonState, season)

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

void Leagues::CloseSeason(Realm& realm) {
    std::string now = SeasonAt(realm.clock.Now());
    if (realm.World().Get<WorldSeasonState>().season == now) return;
    realm.World().Edit<WorldSeasonState>().season = now;
    realm.Flush();
    realm.database.Run("DELETE FROM score WHERE event = 'season'");
    realm.database.Run("INSERT INTO score SELECT 'season', id, rank, family FROM player");
}
// Places from 1 on. The server's own players are at home everywhere.
static int PlaceIn(ServerPlayer& player, int rank, const std::string& country) {
    auto better = player.realm.database.One(
        "SELECT count(*) FROM score JOIN player ON id = owner WHERE event = 'season' AND value > ?1 AND "
        "(?2 = '' OR country = ?2 OR is_neighbour)",
        rank, country);
    return 1 + better.Int(0);
}
// By what its members had together.
static int PlaceOfFamily(Realm& realm, const std::string& family) {
    int place = 0;
    for (auto& row : realm.database.Ask("SELECT meta FROM score WHERE event = 'season' AND meta != '' GROUP BY meta "
                                        "ORDER BY sum(value) DESC, meta")) {
        place++;
        if (row.Text(0) == family) return place;
    }
    return 0;
}

// The best players of the world get something for their base, and each member of the best families a flag.
static void GiveBuilding(ServerPlayer& player, int place) {
    Json bands = player.realm.content.Read("sessions/unlock_session_buildings.json");
    for (int i = 0; i < bands["position_start"].Count(); i++)
        if (bands["position_start"][i].Int() <= place && place <= bands["position_end"][i].Int())
            player.Edit<HomeState>().specialBuildings.Add({bands["unlocked_buildings"][i].Text()});
}
static void GiveFlag(ServerPlayer& player, const std::string& season, int place, Json given) {
    Json flags = player.realm.content.Read("sessions/flags.json")[Split(season, '_')[0]];
    if (place < 1 || place > flags.Count()) return;
    std::string flag = flags[place - 1].Text();
    if (Purse::Items(player, flag) == 0) given.Add(Purse::GrantItem(player, flag, 1));
}

// Everybody above the first rank of the top league starts from there again.
static bool ResetRank(ServerPlayer& player, const Json& divisions) {
    std::string top = divisions[divisions.Count() - 1]["league"].Text();
    for (auto& division : divisions.Items()) {
        if (division["league"].Text() != top) continue;
        int above = player.Face().rank - division["min"].Int();
        if (above > 0) Leagues::ChangeRank(player, -above);
        return above > 0;
    }
    return false;
}

static void End(ServerPlayer& player, const std::string& season) {
    FamilyNeighbours::Settle(player.realm);
    Leagues::CloseSeason(player.realm);
    auto last =
        player.realm.database.One("SELECT value, meta FROM score WHERE event = 'season' AND owner = ?", player.id);
    int rank = last.Int(0), place = PlaceIn(player, rank, ""),
        localPlace = PlaceIn(player, rank, player.Face().country);
    Json divisions = player.realm.content.Read("leagues/leagues.json")["items"], division, given = Json::List();
    for (auto& each : divisions.Items())
        if (each["min"].Int() <= rank) division = each["key"];
    GiveForDivision(player, division, given);
    if (!given.Empty()) {  // the lowest leagues have no seasons
        GiveForPlace(player, "sessions/local_rewards.json", localPlace, given);
        GiveBuilding(player, place);
    }
    // Each member shares what the family has won.
    int family = PlaceOfFamily(player.realm, last.Text(1));
    GiveForPlace(player, "sessions/alliance_rewards.json", family, given);
    GiveFlag(player, season, family, given);
    if (given.Empty()) return;
    Events::Send(player, given);
    bool isLower = ResetRank(player, divisions);
    auto shown = [](int place) { return place > 100 ? 0 : place; };
    player.Push("SeasonEnd", Json::Object("specialBuildings", Home::Decorations(player), "rank", rank, "localPlace",
                                          shown(localPlace), "globalPlace", shown(place), "league", division,
                                          "rankChanged", isLower, "newRank", player.Face().rank));
}

static Subject seasons("seasons", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("seasonRewards", Json::Object("currentSession", SeasonAt(player.Now()), "sessionEndTime",
                                                         EndOfSeason(player.Now())));
    });
    // Now the client can show it.
    on.Request("HomeDataInitDone", [](Request& request) {
        ServerPlayer& player = request.player;
        Battles::Told(player);
        player.Refresh("UpdateObstacles");  // the client leaves them out of the home document
        std::string now = SeasonAt(player.Now()), before = player.Get<SeasonState>().season;
        if (before == now) return;
        player.Edit<SeasonState>().season = now;
        if (!before.empty()) End(player, before);
    });
});

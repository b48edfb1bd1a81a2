#include "game/rules/Leagues.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/Leagues.h"

// Who comes back after the end of a season is paid for his division and place.

struct SeasonState {
    std::string season;  // the last one that the player has seen: "12_2026"
};
// The season that runs, and the one before, at whose end everybody's rank was written down.
struct WorldSeasonState {
    std::string season, closed;
};
FIELDS(SeasonState, season)
FIELDS(WorldSeasonState, season, closed)

static constexpr int64_t day = 86'400'000;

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

// How everybody stood at the end of the last season, and of those before.
static constexpr const char* lastBoard = "season";
static std::string EarlierBoard(const std::string& season) { return "season@" + season; }
static std::string BoardOf(ServerPlayer& player, const std::string& season) {
    std::string earlier = EarlierBoard(season);
    bool isKept =
        !player.realm.database.Ask("SELECT 1 FROM score WHERE event = ? AND owner = ?", earlier, player.id).Empty();
    return isKept ? earlier : lastBoard;
}

// Everybody above the first rank of the top league starts from there again.
static int StartOfTopLeague(Realm& realm) {
    Json divisions = realm.content.Read("leagues/leagues.json")["items"];
    std::string top = divisions[divisions.Count() - 1]["league"].Text();
    for (auto& division : divisions.Items())
        if (division["league"].Text() == top) return division["min"].Int();
    return INT32_MAX;
}

static void Greet(ServerPlayer& player);

void Leagues::CloseSeason(Realm& realm) {
    std::string now = Rules::SeasonAt(realm.clock.Now()), last = realm.World().Get<WorldSeasonState>().season;
    if (last == now) return;
    auto& state = realm.World().Edit<WorldSeasonState>();
    realm.Flush();
    realm.database.Run("UPDATE score SET event = ? WHERE event = ?", EarlierBoard(state.closed), lastBoard);
    // Whoever is away for a year is still paid for the last one that he played.
    realm.database.Run("DELETE FROM score WHERE event IN (?, ?)",
                       EarlierBoard(Rules::SeasonAt(realm.clock.Now() - 400 * day)), EarlierBoard(""));
    realm.database.Run("INSERT INTO score SELECT ?, id, rank, family FROM player", lastBoard);
    state = {now, last};
    if (last.empty()) return;
    // Who plays hears of it now.
    int start = StartOfTopLeague(realm);
    for (auto& row : realm.database.Ask("SELECT id FROM player WHERE rank > ?", start)) {
        ServerPlayer& player = realm.FindPlayer(row.Text(0));
        if (player.Online()) Greet(player);
        if (player.Face().rank > start) player.EditFace().rank = start;
    }
}
// Places from 1 on. The server's own players are at home everywhere.
static int PlaceIn(ServerPlayer& player, const std::string& board, int rank, const std::string& country) {
    auto better = player.realm.database.One(
        "SELECT count(*) FROM score JOIN player ON id = owner WHERE event = ?3 AND value > ?1 AND "
        "(?2 = '' OR country = ?2 OR is_neighbour)",
        rank, country, board);
    return 1 + better.Int(0);
}
// By what its members had together.
static int PlaceOfFamily(Realm& realm, const std::string& board, const std::string& family) {
    int place = 0;
    for (auto& row : realm.database.Ask("SELECT meta FROM score WHERE event = ? AND meta != '' GROUP BY meta "
                                        "ORDER BY sum(value) DESC, meta",
                                        board)) {
        place++;
        if (row.Text(0) == family) return place;
    }
    return 0;
}

// The best players of the world get something for their base, and each member of the best families a flag.
static void GiveBuilding(ServerPlayer& player, const std::string& season, int place) {
    Json bands = player.realm.content.Read("sessions/unlock_session_buildings.json");
    for (int i = 0; i < bands["position_start"].Count(); i++)
        if (bands["position_start"][i].Int() <= place && place <= bands["position_end"][i].Int())
            player.Edit<HomeState>().specialBuildings.Add(
                {bands["unlocked_buildings"][i].Text(), "", Format("#{0}, {1}", place, Replace(season, "_", "/"))});
}
static void GiveFlag(ServerPlayer& player, const std::string& season, int place, Json given) {
    Json flags = player.realm.content.Read("sessions/flags.json")[Split(season, '_')[0]];
    if (place < 1 || place > flags.Count()) return;
    std::string flag = flags[place - 1].Text();
    if (Purse::Items(player, flag) == 0) given.Add(Purse::GrantItem(player, flag, 1));
}

static void End(ServerPlayer& player, const std::string& season) {
    FamilyNeighbours::Settle(player.realm);
    Leagues::CloseSeason(player.realm);
    std::string board = BoardOf(player, season);
    auto last =
        player.realm.database.One("SELECT value, meta FROM score WHERE event = ? AND owner = ?", board, player.id);
    int rank = last.Int(0), place = PlaceIn(player, board, rank, ""),
        localPlace = PlaceIn(player, board, rank, player.Face().country);
    Json divisions = player.realm.content.Read("leagues/leagues.json")["items"], division, given = Json::List();
    for (auto& each : divisions.Items())
        if (each["min"].Int() <= rank) division = each["key"];
    GiveForDivision(player, division, given);
    if (rank > 0) {  // the lowest leagues have no prizes of their own, but places like all others
        GiveForPlace(player, "sessions/local_rewards.json", localPlace, given);
        GiveBuilding(player, season, place);
    }
    // Each member shares what the family has won.
    int family = PlaceOfFamily(player.realm, board, last.Text(1));
    GiveForPlace(player, "sessions/alliance_rewards.json", family, given);
    GiveFlag(player, season, family, given);
    if (given.Empty()) return;
    Events::Send(player, given);
    int start = StartOfTopLeague(player.realm);
    if (player.Face().rank > start) Leagues::ChangeRank(player, start - player.Face().rank);
    auto shown = [](int place) { return place > 100 ? 0 : place; };
    // What the battle that told of the end has won comes on top of it.
    player.PushFirst("SeasonEnd", Json::Object("specialBuildings", Home::Decorations(player), "rank", rank,
                                               "localPlace", shown(localPlace), "globalPlace", shown(place), "league",
                                               division, "rankChanged", rank > start, "newRank", player.Face().rank));
}

// Once a season.
static void Greet(ServerPlayer& player) {
    std::string now = Rules::SeasonAt(player.Now()), before = player.Get<SeasonState>().season;
    if (before == now) return;
    player.Edit<SeasonState>().season = now;
    if (!before.empty()) End(player, before);
}

static Subject seasons("seasons", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("seasonRewards", Json::Object("currentSession", Rules::SeasonAt(player.Now()),
                                                         "sessionEndTime", Rules::EndOfSeason(player.Now())));
    });
    // Now the client can show it.
    on.Request("HomeDataInitDone", [](Request& request) {
        ServerPlayer& player = request.player;
        Battles::Told(player);
        player.Refresh("UpdateObstacles");  // the client leaves them out of the home document
        Greet(player);
    });
});

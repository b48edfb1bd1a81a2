/*
 * Changes players' ranks, pays for divisions they reach for the first time, and ranks players for
 * the client. LeagueState keeps the best rank, which ChangeRank only raises; a division is paid
 * when its min lies above the old best and not above the new rank, so falling back and rising
 * again pays nothing. TopPlayers answers with the first hundred and the asking player's own
 * position, which a separate query counts, so that it is known beyond the hundred too.
 */
#include "server/subjects/Leagues.h"

#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"

struct LeagueState {
    int best = 0;  // the highest rank so far
};
FIELDS(LeagueState, best)

int Leagues::BestRank(ServerPlayer& player) { return player.Get<LeagueState>().best; }

void Leagues::ChangeRank(ServerPlayer& player, int change) {
    CloseSeason(player.realm);
    // The old best is read here because the prizes below are measured against it after the stored
    // one has been replaced.
    int rank = std::max(0, player.Face().rank + change), best = BestRank(player);
    if (change != 0) {
        player.EditFace().rank = rank;
        player.Refresh("ResourcesUpdate");  // which carries it
    }
    if (rank <= best) return;
    player.Edit<LeagueState>().best = rank;
    if (player.Face().isNeighbour) return;
    Json divisions = player.realm.content.Read("leagues/leagues.json")["items"];
    for (auto& division : divisions.Items()) {
        // With a best of 90 and a new rank of 210, divisions with min 100 and 200 both pay, while
        // one with min 90 doesn't.
        if (division["min"].Int() <= best || division["min"].Int() > rank) continue;
        for (auto& prize : division["items"].Items()) Purse::Reward(player, prize["id"].Text(), prize["amount"].Int());
    }
}

static Json PlaceOf(ServerPlayer& player, int position) {
    auto& face = player.Face();
    Json place = Json::Object("id", player.id, "name", face.name, "position", position, "rank", face.rank, "power",
                              face.power, "avatar", face.avatar, "avatarFrame", face.frame, "vipLevel",
                              Perks::VipLevel(player), "hasPremium", Perks::Premium(player));
    if (auto family = Families::Of(player))
        place.Set("squad",
                  Json::Object("id", face.family, "name", family->name, "flag", family->flag, "level", family->level));
    return place;
}

// The best players of the world, or of the player's country. The server's own players are at home everywhere.
static Json Places(Realm& realm, const std::string& country) {
    static constexpr int shown = 100;
    Json places = Json::List();
    for (auto& row :
         realm.database.Ask("SELECT id FROM player WHERE ?1 = '' OR country = ?1 OR is_neighbour ORDER BY rank "
                            "DESC, power DESC, id LIMIT ?2",
                            country, shown))
        places.Add(PlaceOf(realm.FindPlayer(row.Text(0)), places.Count()));
    return places;
}
static Json TopPlayers(Request& request) {
    Realm& realm = request.realm;
    realm.Flush();
    auto& own = request.player.Face();
    std::string country = request["type"].Text() == "local" ? own.country : "";
    // Counts who stands ahead, so the first position is 0, as in Places. The comparison has to
    // match the ORDER BY there: at equal rank and power the smaller id goes first, and players
    // don't count themselves.
    auto better = [&] {
        return Json(realm.database
                        .One("SELECT count(*) FROM player WHERE (?1 = '' OR country = ?1 OR is_neighbour) AND rank >= "
                             "?2 AND (rank > ?2 OR (power, ?4) > (?3, id))",
                             country, own.rank, own.power, request.player.id)
                        .Long(0));
    };
    return Json::Object("data", realm.Recent("places " + country, [&] { return Places(realm, country); }),
                        "currentPosition", realm.Recent("place " + request.player.id + " " + country, better));
}

static Subject leagues("leagues", [](Subject& on) {
    // Starts at the present rank, so divisions already reached bring no prizes later.
    on.First<LeagueState>([](ServerPlayer& player, LeagueState& state) { state.best = player.Face().rank; });
    on.Home([](ServerPlayer& player, Json& home) { home["player"]["rank"].Set("best", Leagues::BestRank(player)); });
    on.Request("TopRankGlobal", TopPlayers);
});

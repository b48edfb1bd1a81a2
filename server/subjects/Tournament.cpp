#include "server/subjects/Tournament.h"

#include "game/rules/Tournaments.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Neighbours.h"

// The solo tournament. The server's own players complete a group at once, so nobody waits for opponents.

struct TournamentOpponent {
    std::string id;
    int stars = 0, percent = 0, gold = 0, oil = 0;  // what the player won there
    bool attacked = false;
};
struct TournamentState {
    std::string id;  // empty: none
    int64_t startedAt = 0, endsAt = 0;
    int time = 0;
    List<TournamentOpponent> opponents;
};
FIELDS(TournamentOpponent, id, stars, percent, gold, oil, attacked)
FIELDS(TournamentState, id, startedAt, endsAt, time, opponents)

static Json Settings(Realm& realm) { return realm.content.Read("tournaments/solo.json"); }
static int64_t BattlesEnd(ServerPlayer& player, const TournamentState& state) {
    return state.endsAt - Settings(player.realm)["config"]["gracePeriod"].Long() * 1000;
}

// ---- The standings -------------------------------------------------------------------------------------------------

struct TournamentPlace {
    std::string id;
    Rules::TournamentScore score;
};

static Rules::TournamentScore OwnScore(const TournamentState& state) {
    Rules::TournamentScore score;
    int percent = 0, attacks = 0;
    for (auto& opponent : state.opponents) {
        score.stars += opponent.stars;
        percent += opponent.percent;
        attacks += opponent.attacked;
    }
    score.percent = attacks ? float(percent) / float(attacks) : 0;
    score.time = state.time;
    return score;
}
// The part of the battles that is over.
static float PartFought(ServerPlayer& player, const TournamentState& state) {
    int64_t all = std::max<int64_t>(1, BattlesEnd(player, state) - state.startedAt);
    return std::min(1.0f, float(player.Now() - state.startedAt) / float(all));
}
// They fight all through the tournament, each as well as it can.
static Rules::TournamentScore ScoreOf(ServerPlayer& player, const TournamentState& state, const std::string& opponent) {
    Random random(uint64_t(state.startedAt) + uint64_t(ParseInt(opponent.substr(1)).value_or(0)));
    float skill = 0.2f + 0.6f * random.Value();
    float part = PartFought(player, state);
    return {int(3 * float(state.opponents.Count()) * skill * part), part > 0.1f ? float(int(100 * skill)) : 0, 0};
}
static List<TournamentPlace> Places(ServerPlayer& player, const TournamentState& state) {
    List<TournamentPlace> places{{player.id, OwnScore(state)}};
    for (auto& opponent : state.opponents) places.Add({opponent.id, ScoreOf(player, state, opponent.id)});
    places.Sort([](auto& a, auto& b) { return a.score.Beats(b.score); });
    return places;
}

static Json Told(ServerPlayer& player, const TournamentState& state) {
    if (state.id.empty()) return Json::Object();
    Json users = Json::List(), leaderboard = Json::List();
    auto add = [&](const std::string& id, const TournamentOpponent& won, int attacks) {
        ServerPlayer& user = player.realm.FindPlayer(id);
        auto& face = user.Face();
        Json told = Json::Object("id", id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                                 "hqLevel", face.hqLevel, "attacksMade", attacks, "vipLevel", Perks::VipLevel(user),
                                 "hasPremium", Perks::Premium(user));
        told.Merge(Json::Object("stars", won.stars, "percent", won.percent, "cash", won.gold, "energy", won.oil,
                                "attacked", won.attacked));
        users.Add(told);
    };
    add(player.id, {}, state.opponents.CountOf([](auto& each) { return each.attacked; }));
    int attacks = int(std::ceil(float(state.opponents.Count()) * PartFought(player, state)));
    for (auto& opponent : state.opponents) add(opponent.id, opponent, attacks);
    for (auto& place : Places(player, state))
        leaderboard.Add(Json::Object("userId", place.id, "stars", place.score.stars, "percent", place.score.percent,
                                     "time", place.score.time));
    return Json::Object("id", state.id, "inGrace", player.Now() >= BattlesEnd(player, state), "matchmakingStartedAt",
                        state.startedAt, "endsAt", state.endsAt, "userCount", users.Count(), "users", users,
                        "leaderboard", leaderboard, "paid", false);
}

// ---- Its course ----------------------------------------------------------------------------------------------------

static void Pay(ServerPlayer& player, const TournamentState& state) {
    auto places = Places(player, state);
    int place = 1, gold = 0, oil = 0;
    while (places[place - 1].id != player.id) place++;
    for (auto& opponent : state.opponents) {
        gold += opponent.gold;
        oil += opponent.oil;
    }
    Json rewards = Settings(player.realm)["rewards"];
    for (auto& row : rewards.Items()) {
        if (row["place"].Int() != place) continue;
        int percent = row["lootPercent"].Int(), modifier = row["modifier"].Int();
        Purse::Grant(player, ResourceType::Cash, Rules::TournamentShare(gold, percent, modifier));
        Purse::Grant(player, ResourceType::Flowers, Rules::TournamentShare(oil, percent, modifier));
    }
}
std::string Tournament::IdOf(ServerPlayer& player) { return player.Get<TournamentState>().id; }

static void Settle(ServerPlayer& player) {
    TournamentState state = player.Get<TournamentState>();
    if (state.id.empty() || player.Now() < state.endsAt) return;
    player.Edit<TournamentState>() = {};
    Pay(player, state);
}

static Json Register(Request& request) {
    ServerPlayer& player = request.player;
    Json unlocks = request.realm.content.Read("settings/game_settings.json"),
         config = Settings(request.realm)["config"];
    int headquarters = Home::HeadquartersLevel(player);
    if (headquarters < unlocks["solo_tournament_hq_requirement"].Int()) throw Refusal("REQUIREMENT_MISSING");
    if (request["paid"].Bool()) throw Refusal("NOT_ALLOWED");  // there is none with a price
    if (player.Get<TournamentState>().id.empty()) {
        Neighbours::Settle(request.realm);
        TournamentState state{request.realm.NewId("cup"), player.Now(), player.Now() + config["time"].Long() * 1000};
        auto rows = request.realm.database.Ask(
            "SELECT id FROM player WHERE is_neighbour = 1 ORDER BY abs(hq_level - ?) * 100 + abs(rank - ?) LIMIT ?",
            headquarters, player.Face().rank, config["players"].Int() - 1);
        for (auto& row : rows) state.opponents.Add({row.Text(0)});
        player.Edit<TournamentState>() = state;
    }
    return Told(player, player.Get<TournamentState>());
}

// ---- Its battles ---------------------------------------------------------------------------------------------------

static TournamentOpponent& Opponent(ServerPlayer& player, const std::string& id) {
    auto opponent = player.Edit<TournamentState>().opponents.Find([&](auto& each) { return each.id == id; });
    if (!opponent) throw Refusal("NOT_FOUND");
    return *opponent;
}

static Json Attack(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("userId");
    auto& state = player.Get<TournamentState>();
    if (state.id.empty() || player.Now() >= BattlesEnd(player, state)) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    if (Opponent(player, id).attacked) throw Refusal("ALREADY_DONE");
    ServerPlayer& opponent = request.realm.FindPlayer(id);
    Json village = Battles::VillageOf(opponent, player.Face().rank), loot = Settings(request.realm)["loot"];
    Battles::SetLoot(village, loot[std::min(opponent.Face().hqLevel, loot.Count()) - 1]);
    Battles::Open(player, "tournament", id, village);
    return Battles::ForAttacker(player, village);
}

Json Tournament::Conclude(ServerPlayer& player, const BattleResult& result) {
    int gold = 0, oil = 0;
    for (auto& building : result.packet["lootData"].Items()) {
        gold += building["honey"].Int();
        oil += building["crystals"].Int();
    }
    std::string id = player.Get<BattleState>().open.opponent;
    auto& state = player.Edit<TournamentState>();
    // It may have ended while the battle went on.
    if (auto opponent = state.opponents.Find([&](auto& each) { return each.id == id; })) {
        *opponent = {id, result.stars, result.percent, gold, oil, true};
        if (result.stars > 0) state.time = int((state.endsAt - player.Now()) / 1000);
    }
    return Json::Object("stolenResources", Json::Object("money", gold, "energy", oil, "sapphire", 0));
}

static Json Replays(Request& request) {
    ServerPlayer& player = request.player;
    Json list = Json::List();
    for (auto& row : request.realm.database.Ask("SELECT id, ended, summary FROM battle WHERE attacker = ? AND kind = "
                                                "'tournament' AND started >= ? AND summary != '' ORDER BY ended DESC",
                                                player.id, player.Get<TournamentState>().startedAt)) {
        Json summary = Json::Parse(row.Text(2));
        list.Add(Json::Object("id", row.Text(0), "date", row.Long(1), "percent", summary["percent"], "stars",
                              summary["stars"], "attacker", summary["attacker"]["id"], "defender",
                              summary["defender"]["id"]));
    }
    return Json::Object("list", list);
}
static Json Results(Request& request) {
    ServerPlayer& player = request.player;
    auto& state = player.Get<TournamentState>();
    Json list = Json::List(), loot = Settings(request.realm)["loot"];
    if (state.id.empty()) return Json::Object("list", list);
    for (auto& place : Places(player, state)) {
        int gold = 0, oil = 0;
        if (place.id == player.id) {
            for (auto& opponent : state.opponents) {
                gold += opponent.gold;
                oil += opponent.oil;
            }
        } else {
            int level = std::min(request.realm.FindPlayer(place.id).Face().hqLevel, loot.Count());
            gold = loot[level - 1]["cash"].Int() * place.score.stars / 3;
            oil = loot[level - 1]["energy"].Int() * place.score.stars / 3;
        }
        list.Add(Json::Object("id", place.id, "stars", place.score.stars, "percent", place.score.percent, "cash", gold,
                              "energy", oil));
    }
    return Json::Object("list", list);
}

static Subject tournament("tournament", [](Subject& on) {
    on.Settle<TournamentState>(Settle);
    on.OnDeed([](ServerPlayer& player, const Deed&) { player.Get<TournamentState>(); });  // pays one that has ended
    on.Home([](ServerPlayer& player, Json& home) {
        Json solo = Told(player, player.Get<TournamentState>());
        home.Set("tournaments", solo.Empty() ? Json::Object() : Json::Object("solo", solo));
    });
    on.Request("SoloTournament/StartMatchmaking", Register);
    on.Request("SoloTournament/LeaveMatchmaking", [](Request&) {});  // the group is complete already
    on.Request("SoloTournament/GetState", [](Request& request) {
        auto& state = request.player.Get<TournamentState>();
        if (state.id.empty()) throw Refusal("EVENT_HAS_ALREADY_ENDED");
        return Told(request.player, state);
    });
    on.Request("SoloTournament/GetResults", Results);
    on.Request("SoloTournament/GetReplays", Replays);
    on.Request("SoloTournament/Battle", Attack);
});

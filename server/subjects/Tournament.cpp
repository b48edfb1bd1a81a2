/*
 * Puts players into groups in which each attacks every other base at most once, keeps the
 * standings, and sends prizes by letter at the end. Register finds or opens a group, Attack opens
 * a battle, and Tournament::Conclude writes its result into the attacker's TournamentState. Every
 * player holds an own list of opponents, while the world's TournamentGroups holds the groups that
 * still take newcomers. Settle closes a tournament when the player's state is next needed after
 * its end, so a group's members may be settled at different times. Results of the server's own
 * players are computed from the time passed, not stored.
 */
#include "server/subjects/Tournament.h"

#include "game/rules/Battles.h"
#include "game/rules/Tournaments.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Neighbours.h"

// The solo tournament. The server's own players complete a group at once, so nobody waits for opponents. Whoever
// registers soon after another player takes the place of one of them.

struct TournamentOpponent {
    std::string id;
    int stars = 0, percent = 0, gold = 0, oil = 0;  // what the player won there
    // Set by Conclude whatever the battle brought, even no star at all. From then on Attack
    // refuses this base, and Replace won't give its place to a newcomer.
    bool attacked = false;
};
// RecordOf adds this up from a player's opponents, or makes it up for one of the server's own
// players. The percent is the average over the attacks made, not their sum.
struct TournamentRecord {  // what somebody has reached
    std::string group;
    int stars = 0, attacks = 0, time = 0, gold = 0, oil = 0;
    float percent = 0;

    Rules::TournamentScore Score() const { return {stars, percent, time}; }
};
// A player's own side of the tournament. The group's times are copied into it, so it goes on when
// the group is no longer among the open ones.
struct TournamentState {
    std::string id;  // of the group; empty: none
    bool paid = false;
    int64_t startedAt = 0, endsAt = 0;
    // Seconds that were left until endsAt when the latest attack with a star ended. It stays 0 as
    // long as no star was won.
    int time = 0;
    // The whole group without the player himself. An entry's id can change while the tournament
    // runs, when a newcomer takes that place.
    List<TournamentOpponent> opponents;
    TournamentRecord last;  // for those of the group who ask later

    Ptr<TournamentOpponent> Find(const std::string& id) {
        return opponents.Find([&](auto& each) { return each.id == id; });
    }
};
// Needed only while newcomers can still join: the server's own players among its users are the
// places that Replace can give away.
struct TournamentGroup {
    std::string id;
    bool paid = false;
    int64_t startedAt = 0, endsAt = 0;
    // The level of the player who opened the group. It doesn't change when others join, so the
    // range of levels can't drift.
    int headquarters = 0;
    List<std::string> users;
};
struct TournamentGroups {
    List<TournamentGroup> open;  // to more players
};
FIELDS(TournamentOpponent, id, stars, percent, gold, oil, attacked)
FIELDS(TournamentRecord, group, stars, attacks, time, gold, oil, percent)
FIELDS(TournamentState, id, paid, startedAt, endsAt, time, opponents, last)
FIELDS(TournamentGroup, id, paid, startedAt, endsAt, headquarters, users)
FIELDS(TournamentGroups, open)

static constexpr const char* coin = "25";

static Json Settings(Realm& realm) { return realm.content.Read("tournaments/solo.json"); }
// The grace period is in seconds and lies before endsAt. With 600, the last battle can begin just
// before endsAt - 600,000 ms, and the rest is left for battles that are still going on.
static int64_t BattlesEnd(ServerPlayer& player, const TournamentState& state) {
    return state.endsAt - Settings(player.realm)["config"]["gracePeriod"].Long() * 1000;
}

// ---- The standings -------------------------------------------------------------------------------------------------

struct TournamentPlace {
    std::string id;
    TournamentRecord record;
};

// Adds up what the player's own attacks brought. The other form of RecordOf, below, also uses it
// for opponents that are real players.
static TournamentRecord RecordOf(const TournamentState& state) {
    TournamentRecord record{state.id};
    for (auto& opponent : state.opponents) {
        record.stars += opponent.stars;
        record.percent += float(opponent.percent);
        record.attacks += opponent.attacked;
        record.gold += opponent.gold;
        record.oil += opponent.oil;
    }
    // Averages over attacks made, not over opponents: 100 and 50 percent with seven bases
    // untouched give 150 / 2 = 75. The lower bound of 1 avoids a division by zero before the first
    // attack.
    record.percent /= float(std::max(1, record.attacks));
    record.time = state.time;
    return record;
}
// The part of the battles that is over.
static float PartFought(ServerPlayer& player, const TournamentState& state) {
    // At least 1 ms, so that a grace period as long as the tournament can't bring about a division
    // by zero. The result stops at 1 once the battles are over.
    int64_t all = std::max<int64_t>(1, BattlesEnd(player, state) - state.startedAt);
    return std::min(1.0f, float(player.Now() - state.startedAt) / float(all));
}
// What an opponent has reached in the group of the given state. A real player's record comes from
// the stored state, current or last, and that of one of the server's own players is worked out
// from the clock.
static TournamentRecord RecordOf(ServerPlayer& player, const TournamentState& state, const std::string& opponent) {
    ServerPlayer& other = player.realm.FindPlayer(opponent);
    if (!other.Face().isNeighbour) {
        // Whoever left the game in the middle of an attack has still made it. While that is counted, it is earlier.
        auto& battle = other.Get<BattleState>().open;
        // The later of the two times, so a battle that was opened but started later gets its full
        // length before it counts as left.
        int64_t begun = std::max(battle.openedAt, battle.startedAt);
        if (battle.kind == "tournament" && player.Now() - begun > Rules::LongestBattle &&
            other.DeedTime() == player.Now())
            Battles::EndOpen(other);
        // Read only after EndOpen, so that the result of a battle ended just now is in it. If the
        // opponent has been settled already, the id no longer matches and the kept last record
        // answers instead.
        auto& theirs = other.Get<TournamentState>();
        if (theirs.id == state.id) return RecordOf(theirs);
        // Whoever fought was paid together with all others; who didn't may have ended another one since.
        return theirs.last.group == state.id ? theirs.last : TournamentRecord{state.id};
    }
    // They fight all through the tournament, each as well as it can.
    Random random(uint64_t(state.startedAt) + uint64_t(ParseInt(opponent.substr(1)).value_or(0)));
    // The skill lies between 0.2 and 0.8. Its seed is made of the start time and the number in the
    // id, so each call gives the same opponent the same skill, and its stars can only grow as time
    // passes.
    float skill = 0.2f + 0.6f * random.Value(), part = PartFought(player, state);
    float opponents = float(state.opponents.Count());
    // With 9 opponents, a skill of 0.5 and half of the time gone, this is 3 * 9 * 0.5 * 0.5 =
    // 6.75, so 6 stars.
    TournamentRecord record{state.id, int(3 * opponents * skill * part)};
    // Enough attacks for the stars, at three stars each. With 9 opponents, a skill of 0.7 and a
    // tenth of the time gone there is 1 star but int(0.9) = 0 attacks, and (1 + 2) / 3 raises that
    // to 1.
    record.attacks = std::max(int(opponents * part), (record.stars + 2) / 3);  // nobody has fought in the first minutes
    if (record.attacks > 0) record.percent = float(int(100 * skill));
    // All of a group are about as strong, so equal stars bring about equal loot.
    Json loot = Settings(player.realm)["loot"], base = loot[std::min(player.Face().hqLevel, loot.Count()) - 1];
    // The row gives the loot of a base for three stars. With 900 and 4 stars this is 900 * 4 / 3 =
    // 1200; multiplying first keeps the thirds from being rounded away.
    record.gold = base["cash"].Int() * record.stars / 3;
    record.oil = base["energy"].Int() * record.stars / 3;
    return record;
}
// The standings, best first, with the player and all opponents in them. An index here plus 1 is
// the place that Pay rewards.
static List<TournamentPlace> Places(ServerPlayer& player, const TournamentState& state) {
    List<TournamentPlace> places{{player.id, RecordOf(state)}};
    for (auto& opponent : state.opponents) places.Add({opponent.id, RecordOf(player, state, opponent.id)});
    places.Sort([](auto& a, auto& b) { return a.record.Score().Beats(b.record.Score()); });
    return places;
}

// Whom the others of the group fight right now.
static Set<std::string> UnderAttack(ServerPlayer& player, const TournamentState& state) {
    // Ids of bases, not of attackers. Of the real players, only those whose current tournament is
    // still this one count; the server's own players fight no battles here that could be seen.
    Set<std::string> bases;
    for (auto& opponent : state.opponents) {
        ServerPlayer& other = player.realm.FindPlayer(opponent.id);
        if (other.Face().isNeighbour || Tournament::IdOf(other) != state.id) continue;
        auto& battle = other.Get<BattleState>().open;
        // A battle that was left stops marking its base once the longest possible time has passed,
        // even if nobody has ended it yet.
        bool isFighting = battle.kind == "tournament" && player.Now() - battle.openedAt <= Rules::LongestBattle;
        if (isFighting) bases.Add(battle.opponent);
    }
    return bases;
}

// Without a tournament the answer is an empty object, which the Home handler below relies on to
// leave out "solo".
static Json Told(ServerPlayer& player, const TournamentState& state) {
    if (state.id.empty()) return Json::Object();
    Json users = Json::List(), leaderboard = Json::List();
    auto places = Places(player, state);
    auto underAttack = UnderAttack(player, state);
    auto add = [&](const std::string& id, const TournamentOpponent& won) {
        ServerPlayer& user = player.realm.FindPlayer(id);
        auto& face = user.Face();
        // Places holds the player and the same opponents that are added below, so the id is found
        // and the result can be used without a check.
        int attacks = places.Find([&](auto& place) { return place.id == id; })->record.attacks;
        Json told = Json::Object("id", id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                                 "hqLevel", face.hqLevel, "attacksMade", attacks, "vipLevel", Perks::VipLevel(user),
                                 "hasPremium", Perks::Premium(user));
        // These values are what the viewing player won from that base. What that user has reached
        // himself stands in the leaderboard instead.
        told.Merge(Json::Object("stars", won.stars, "percent", won.percent, "cash", won.gold, "energy", won.oil,
                                "attacked", won.attacked, "isUnderAttack", underAttack.Contains(id)));
        users.Add(told);
    };
    // The player's own entry comes first, with zeros, since nobody attacks himself.
    add(player.id, {});
    for (auto& opponent : state.opponents) add(opponent.id, opponent);
    for (auto& [id, record] : places)
        leaderboard.Add(
            Json::Object("userId", id, "stars", record.stars, "percent", record.percent, "time", record.time));
    return Json::Object("id", state.id, "inGrace", player.Now() >= BattlesEnd(player, state), "matchmakingStartedAt",
                        state.startedAt, "endsAt", state.endsAt, "userCount", users.Count(), "users", users,
                        "leaderboard", leaderboard, "paid", state.paid);
}

static void Show(ServerPlayer& player) {
    if (auto& state = player.Get<TournamentState>(); player.Online() && !state.id.empty())
        player.Push("SoloTournament/JoinMatchmaking", Told(player, state));
}
static void ShowOthers(ServerPlayer& player) {
    std::string group = Tournament::IdOf(player);
    // Goes through a copy of the list: showing another player's standings reads this player's
    // record too, which may end a battle or settle the state while the loop runs. Opponents who
    // have moved on to another group are left out.
    for (auto& opponent : List(player.Get<TournamentState>().opponents))
        if (ServerPlayer& other = player.realm.FindPlayer(opponent.id); Tournament::IdOf(other) == group) Show(other);
}
void Tournament::ShowStandings(ServerPlayer& player) {
    Show(player);
    ShowOthers(player);
}

// ---- The end -------------------------------------------------------------------------------------------------------

// A share of the loot and some coins; who has paid plays for more.
static void Pay(ServerPlayer& player, const TournamentState& state) {
    Json settings = Settings(player.realm);
    // Works out the standings anew at the time of payment. Battles are over by then, and opponents
    // who were settled earlier still answer with their last record.
    int place = Places(player, state).FindIndex([&](auto& each) { return each.id == player.id; }) + 1;
    auto own = RecordOf(state);
    List<std::pair<std::string, int>> rewards;
    // Amounts of zero are dropped, so the letter lists no empty rewards.
    auto give = [&](const std::string& item, int amount) {
        if (amount > 0) rewards.Add({item, amount});
    };
    for (auto& row : settings["rewards"].Items()) {
        if (row["place"].Int() != place) continue;
        int percent = row["lootPercent"].Int(), modifier = row["modifier"].Int();
        give("90", Rules::TournamentShare(own.gold, percent, modifier));
        give("91", Rules::TournamentShare(own.oil, percent, modifier));
        give(coin, row["coins"].Int());
    }
    // Comes on top of the share above. Both ends of a prize's range count, so a range from 2 to 3
    // serves the second and the third.
    if (state.paid)
        for (auto& prize : settings["arenaSeason"].Items())
            if (prize["min"].Int() <= place && place <= prize["max"].Int())
                for (auto& item : prize["items"].Items()) give(item["itemId"].Text(), item["amount"].Int());
    std::string title = place == 1 ? "solo_won" : place <= 3 ? "solo_won_medal" : "solo_over";
    Inbox::Tell(
        player,
        {title, state.paid ? "champions_tournament" : "solo_tournament", "solo_over_text", rewards, {}, state.endsAt});
}
std::string Tournament::IdOf(ServerPlayer& player) { return player.Get<TournamentState>().id; }

static void Settle(ServerPlayer& player) {
    // A copy, because the stored state is replaced below while Pay still needs the opponents and
    // times of the old one.
    TournamentState state = player.Get<TournamentState>();
    if (state.id.empty() || player.Now() < state.endsAt) return;
    if (player.Get<BattleState>().open.kind == "tournament") return;  // left in the middle, it counts first
    TournamentState none;
    // The rest of the group may be settled later and must still find this result, or the player
    // would drop to zero in their standings.
    none.last = RecordOf(state);
    // Emptied before Pay, so that whoever reads the state during the payment finds no tournament
    // to settle and can't pay it twice. A player without a single counted attack gets no letter.
    player.Edit<TournamentState>() = none;
    if (state.opponents.Any([](auto& each) { return each.attacked; })) Pay(player, state);
}

// ---- The group -----------------------------------------------------------------------------------------------------

static void Enter(ServerPlayer& player, const TournamentGroup& group) {
    auto& state = player.Edit<TournamentState>();
    state = {group.id, group.paid, group.startedAt, group.endsAt, 0, {}, state.last};
    for (auto& id : group.users)
        if (id != player.id) state.opponents.Add({id});
}

// Takes the place of one of the server's own players whom nobody has met yet.
static bool Replace(ServerPlayer& player, TournamentGroup& group) {
    // The real players of the group. Each of them has an own list of opponents that must be
    // changed along with the group's.
    List<ServerPlayer*> members;
    for (auto& id : group.users)
        if (ServerPlayer& user = player.realm.FindPlayer(id); !user.Face().isNeighbour) members.Add(&user);
    // True also when the member no longer has this id among the opponents, for instance after
    // being settled. So a place is given away only if every member's list can be changed.
    auto hasMet = [](ServerPlayer* member, const std::string& id) {
        auto opponent = member->Edit<TournamentState>().Find(id);
        return !opponent || opponent->attacked || member->Get<BattleState>().open.opponent == id;
    };
    auto place = group.users.Find([&](auto& id) {
        return player.realm.FindPlayer(id).Face().isNeighbour &&
               !members.Any([&](auto* member) { return hasMet(member, id); });
    });
    if (!place) return false;
    // Must come before the group's own entry is overwritten, as *place still names the one who
    // leaves. Only the id changes: the entry has no result yet, as hasMet has made sure.
    for (auto* member : members) member->Edit<TournamentState>().Find(*place)->id = player.id;
    *place = player.id;
    // After the swap, so that the newcomer's opponents are the final users. ShowOthers follows
    // because it goes through that new list.
    Enter(player, group);
    ShowOthers(player);
    return true;
}

static void FindGroup(ServerPlayer& player, bool paid) {
    constexpr int64_t opensFor = 30 * 60'000;
    Realm& realm = player.realm;
    Json config = Settings(realm)["config"];
    int headquarters = Home::HeadquartersLevel(player);
    auto& open = realm.World().Edit<TournamentGroups>().open;
    // After 30 minutes a group takes nobody in. That ends neither the group nor its battles, which
    // go on from the players' states.
    open.RemoveAll([&](auto& group) { return player.Now() - group.startedAt > opensFor; });
    // A group opened at level 7 takes levels 6 to 8. Replace stands last in the condition because
    // it changes the group; if it finds no free place, the search goes on.
    for (auto& group : open)
        if (group.paid == paid && std::abs(group.headquarters - headquarters) <= 1 && Replace(player, group)) return;
    TournamentGroup group{realm.NewId("cup"), paid,       player.Now(), player.Now() + config["time"].Long() * 1000,
                          headquarters,       {player.id}};
    // Fills the group up to the configured size at once; the player himself is the one that is
    // subtracted.
    group.users.AddRange(Neighbours::Near(realm, config["players"].Int() - 1, headquarters, {}));
    Enter(player, open.Add(group));
}

static Json Register(Request& request) {
    ServerPlayer& player = request.player;
    Json unlocks = request.realm.content.Read("settings/game_settings.json");
    if (Home::HeadquartersLevel(player) < unlocks["solo_tournament_hq_requirement"].Int())
        throw Refusal("REQUIREMENT_MISSING");
    // Asking again during a tournament costs nothing and changes nothing: the answer is the
    // present state.
    if (player.Get<TournamentState>().id.empty()) {
        bool paid = request["paid"].Bool();
        if (paid) Purse::TakeItems(player, coin, Settings(request.realm)["config"]["entryTokens"].Int());
        FindGroup(player, paid);
    }
    return Told(player, player.Get<TournamentState>());
}

// ---- Its battles ---------------------------------------------------------------------------------------------------

static Json Attack(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("userId");
    // Ends a battle that is still open before anything is checked, so that its base already counts
    // as attacked below.
    Battles::EndOpen(player);
    auto& state = player.Get<TournamentState>();
    if (state.id.empty() || player.Now() >= BattlesEnd(player, state)) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    auto met = player.Edit<TournamentState>().Find(id);
    if (!met) throw Refusal("NOT_FOUND");
    if (met->attacked) throw Refusal("ALREADY_DONE");
    ServerPlayer& opponent = request.realm.FindPlayer(id);
    Json village = Battles::VillageOf(opponent, player.Face().rank), loot = Settings(request.realm)["loot"];
    // Levels beyond the table use its last row: level 12 with 10 rows gives index 9.
    Battles::SetLoot(village, loot[std::min(opponent.Face().hqLevel, loot.Count()) - 1]);
    Battles::Open(player, "tournament", id, village);
    // Only after the battle is open, so that the others see the base as under attack.
    ShowOthers(player);
    return Battles::ForAttacker(player, village);
}

// Takes over the result of the player's open battle. The loot is returned even if the tournament
// is gone by then, but in that case nothing is written to the standings.
Json Tournament::Conclude(ServerPlayer& player, const BattleResult& result) {
    int gold = 0, oil = 0;
    for (auto& building : result.packet["lootData"].Items()) {
        gold += building["honey"].Int();
        oil += building["crystals"].Int();
    }
    auto& battle = player.Get<BattleState>().open;
    // A battle ended late on the player's behalf counts as over after the longest time possible,
    // so coming back late doesn't cost time in the standings.
    int64_t ended = std::min(player.Now(), battle.openedAt + Rules::LongestBattle);  // one that was left, long ago
    auto& state = player.Edit<TournamentState>();
    // It may have ended while the battle went on.
    if (auto opponent = state.Find(battle.opponent)) {
        *opponent = {battle.opponent, result.stars, result.percent, gold, oil, true};
        // Each attack with a star overwrites the time, so the latest one counts. One that ended
        // 3,600,000 ms before endsAt gives 3600.
        if (result.stars > 0) state.time = int((state.endsAt - ended) / 1000);
    }
    return Json::Object("stolenResources", Json::Object("money", gold, "energy", oil, "sapphire", 0));
}

// Lists the player's attacks and defences since the tournament began, the latest first. Without a
// tournament startedAt is 0, so earlier ones are listed too.
static Json Replays(Request& request) {
    ServerPlayer& player = request.player;
    Json list = Json::List();
    for (auto& row : request.realm.database.Ask(
             "SELECT id, ended, summary FROM battle WHERE (attacker = ?1 OR defender = ?1) AND kind = "
             "'tournament' AND ended >= ?2 AND summary != '' ORDER BY ended DESC",
             player.id, player.Get<TournamentState>().startedAt)) {
        Json summary = Json::Parse(row.Text(2));
        list.Add(Json::Object("id", row.Text(0), "date", row.Long(1), "percent", summary["percent"], "stars",
                              summary["stars"], "attacker", summary["attacker"]["id"], "defender",
                              summary["defender"]["id"], "hasReplay", Battles::HasReplay(summary)));
    }
    return Json::Object("list", list);
}
static Json Results(Request& request) {
    auto& state = request.player.Get<TournamentState>();
    Json list = Json::List();
    if (state.id.empty()) return Json::Object("list", list);
    // In the order of the standings, and with the loot, which the leaderboard in Told leaves out.
    for (auto& [id, record] : Places(request.player, state))
        list.Add(Json::Object("id", id, "stars", record.stars, "percent", record.percent, "cash", record.gold, "energy",
                              record.oil));
    return Json::Object("list", list);
}

static Subject tournament("tournament", [](Subject& on) {
    on.Settle<TournamentState>(Settle);
    on.OnDeed([](ServerPlayer& player, const Deed&) { player.Get<TournamentState>(); });  // pays one that has ended
    on.Joining(Settle);  // the letter with the prize counts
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

/*
 * Runs wars between two families, from registration through preparation and battles to the prizes.
 * Each family stores its own half as a FamilyWar, and Against finds the other half by opponent and
 * run. Queue lets a family wait, FindOpponents pairs those who wait once registration is over, and
 * Wars::Conclude books each battle in both halves. Nothing here runs on a clock of its own: Settle
 * catches up on whatever is due when a player joins or asks for the state. Changes to one half
 * often need the other, so pairing and payment handle both together.
 */
#include "server/subjects/Wars.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Battles.h"
#include "game/rules/Tournaments.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Neighbours.h"

struct WarMember {
    std::string id;
    int stars = 0, percent = 0;     // of the best attack on this base
    // Ids of enemy members. Their number is compared with the attack limit, and no base may be in
    // it twice.
    List<std::string> attacked;     // by this member
    int gold = 0, oil = 0;          // that this member has won
    List<CharacterInfo> defenders;  // sent by others
    Map<std::string, int> senders;  // how many units each has sent
};
// One counted battle, kept with the attacker's family. The id is that of the battle's row in the
// database, where its replay is looked up.
struct WarAttack {
    std::string id, attacker, defender;
    int64_t date = 0;
    int stars = 0, percent = 0;
};
// When each phase begins; the last one is the war's end.
struct WarTimes {
    // Kept with the war from enrolment on, so later steps don't depend on the event still being
    // offered. Each phase ends where the next begins.
    int64_t registration = 0, preparation = 0, battle = 0, results = 0, end = 0;
};
// What a family has of one war. Its opponent has the other half.
struct FamilyWar {
    // The id belongs to this half alone. The key selects the war's rules, and the run names one
    // occurrence of it, the same for both sides.
    std::string id, key, run;
    WarTimes times;
    std::string match, opponent;  // a family; both are empty until the preparation
    List<WarMember> team;         // the strongest last
    List<WarAttack> attacks;      // the latest first
    // Counts attempts, also those skipped because the raider couldn't be trained, so none of them
    // is tried again.
    int raids = 0;                // made by the server's own players
    // Set by Pay even if no opponent was found. From then on battles no longer change the half.
    bool isOver = false;          // and paid

    Ptr<WarMember> Member(const std::string& id) {
        return team.Find([&](auto& member) { return member.id == id; });
    }
    Ptr<const WarMember> Member(const std::string& id) const {
        return team.Find([&](auto& member) { return member.id == id; });
    }
};
// Wars that have ended stay here until the family enrols for another, so their results and history
// can still be read.
struct FamilyWars {
    List<FamilyWar> list;
};
// Families that wait for an opponent, by run.
struct WarQueues {
    Map<std::string, List<std::string>> families;
};
// The war of a player's latest battle. He may be in another family by now, or was only lent to this one.
struct WarService {
    std::string family, run;
};
FIELDS(WarMember, id, stars, percent, attacked, gold, oil, defenders, senders)
FIELDS(WarAttack, id, attacker, defender, date, stars, percent)
FIELDS(WarTimes, registration, preparation, battle, results, end)
FIELDS(FamilyWar, id, key, run, times, match, opponent, team, attacks, raids, isOver)
FIELDS(FamilyWars, list)
FIELDS(WarQueues, families)
FIELDS(WarService, family, run)

static constexpr int mostRaids = 15;  // of a side; each takes the server some milliseconds

// ---- Look-ups ------------------------------------------------------------------------------------------------------

static Json File(Realm& realm) { return realm.content.Read("wars/data.json"); }
// Throws when the key is unknown, so callers can use the rules without a check.
static Json RulesOf(Realm& realm, const std::string& key) {
    Json wars = File(realm)["data"];
    for (auto& war : wars.Items())
        if (war["key"].Text() == key) return war;
    throw Refusal("NOT_FOUND");
}
// The rules hold the roles as one text separated by commas; the member's status must be one of
// them.
static bool MayRegister(const Json& rules, const FamilyMembership& member) {
    return Split(rules["inviteRoles"].Text(), ',').Contains(ToText(member.status));
}

// The rules give each phase's length in minutes. With 60 for registration and 120 for preparation,
// the battles begin 180 * 60,000 = 10,800,000 ms after the start.
static WarTimes TimesOf(const EventRun& run) {
    auto after = [&](int64_t begin, const char* phase) { return begin + run.rules["phases"][phase].Long() * 60'000; };
    WarTimes times;
    times.registration = run.start;
    times.preparation = after(times.registration, "registration");
    times.battle = after(times.preparation, "preparation");
    times.results = after(times.battle, "battle");
    times.end = after(times.results, "results");
    return times;
}

// Of the family; none while it hasn't registered.
static Ptr<const FamilyWar> InRun(Realm& realm, const std::string& family, const std::string& run) {
    // Players without a family and wars without an opponent both come here with an empty id, so
    // both simply get no war.
    if (family.empty()) return nullptr;
    return realm.Family(family).Get<FamilyWars>().list.Find([&](auto& war) { return war.run == run; });
}
static Ptr<FamilyWar> EditRun(Realm& realm, const std::string& family, const std::string& run) {
    // Looks first without editing, so a family that isn't in this run is left untouched.
    if (!InRun(realm, family, run)) return nullptr;
    return realm.Family(family).Edit<FamilyWars>().list.Find([&](auto& war) { return war.run == run; });
}
// Null until the war is paired, since the opponent is empty before that.
static Ptr<const FamilyWar> Against(Realm& realm, const FamilyWar& war) { return InRun(realm, war.opponent, war.run); }

static const List<FamilyWar>& WarsOf(ServerPlayer& player) {
    // Static, because the function returns a reference that must outlive the call, also for
    // players without a family.
    static const List<FamilyWar> none;
    std::string family = player.Face().family;
    return family.empty() ? none : player.realm.Family(family).Get<FamilyWars>().list;
}
// Searches the player's present family only. The reference points into that family's list, so it
// must not be kept across changes to the list.
static const FamilyWar& Named(Request& request) {  // by the request's "squadWarId"
    std::string id = request.Text("squadWarId");
    auto war = WarsOf(request.player).Find([&](auto& each) { return each.id == id; });
    if (!war) throw Refusal("NOT_FOUND");
    return *war;
}

// The better attack: more stars, then more of the base.
static Rules::TournamentScore Lost(const List<WarMember>& team) {
    // Sums up what was taken from these bases, so the result is the other side's score. Stars are
    // added, while the percent is averaged over the whole team: 100, 50 and 0 of three members
    // give 50.
    Rules::TournamentScore score;
    for (auto& member : team) {
        score.stars += member.stars;
        score.percent += float(member.percent) / float(team.Count());
    }
    return score;
}

// ---- What clients are told -----------------------------------------------------------------------------------------

static int RoomFor(ServerPlayer& player) {
    auto data = CombatTableManager::GetBuildingData(Rules::Hideout);
    // A base without a hideout is treated as if it had one of level 1.
    auto level = data ? data->GetLevel(std::max(1, Home::LevelOf(player, Rules::Hideout))) : nullptr;
    return level ? level->unitMaximumCapacity : 0;
}
// The room of the whole stack: 5 units that take 4 each need 20. Units without data count as 1
// each.
static int RoomOf(const CharacterInfo& unit) {
    auto data = CombatTableManager::GetUnitData(unit.id);
    return unit.amount * (data ? std::max(1, data->unitCapacity) : 1);
}
static int RoomTaken(const WarMember& member) {
    int room = 0;
    for (auto& unit : member.defenders) room += RoomOf(unit);
    return room;
}

static Set<std::string> UnderAttack(Realm& realm) {
    // Only battles that began within the longest possible time count, so one that was left doesn't
    // block its base for good.
    Set<std::string> bases;
    for (auto& row : realm.database.Ask("SELECT defender FROM battle WHERE kind = 'war' AND ended = 0 AND started > ?",
                                        realm.clock.Now() - Rules::LongestBattle))
        bases.Add(row.Text(0));
    return bases;
}

// The attacked list is the viewer's own and marks bases that he can't attack again. For his own
// team WarFor passes an empty one.
static Json TeamFor(ServerPlayer& viewer, const List<WarMember>& team, const List<std::string>& attacked) {
    Set<std::string> underAttack = UnderAttack(viewer.realm);
    Json told = Json::List();
    for (auto& member : team) {
        ServerPlayer& player = viewer.realm.FindPlayer(member.id);
        auto& face = player.Face();
        Json entry = Json::Object("id", member.id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                                  "hqLevel", face.hqLevel, "attacksMade", member.attacked.Count(), "stars",
                                  member.stars, "percent", member.percent);
        entry.Merge(Json::Object("donationFull", RoomTaken(member) >= RoomFor(player), "attacked",
                                 attacked.Contains(member.id), "isUnderAttack", underAttack.Contains(member.id),
                                 "hasPremium", Perks::Premium(player), "vipLevel", Perks::VipLevel(player)));
        told.Add(entry);
    }
    return told;
}

static Json WarFor(ServerPlayer& viewer, const FamilyWar& war) {
    // Null for family members who aren't in the team. They see the same war, with no loot and
    // nothing attacked.
    auto own = war.Member(viewer.id);
    List<std::string> attacked = own ? own->attacked : List<std::string>();
    // What is told until an opponent has been found: an empty id and an empty team.
    Json opponent = Json::Object("id", "", "team", Json::List());
    if (auto other = Against(viewer.realm, war)) {
        auto& family = viewer.realm.Family(war.opponent).Get<FamilyState>();
        opponent = Json::Object("id", war.opponent, "name", family.name, "tag", family.tag, "country", "", "flag",
                                family.flag, "team", TeamFor(viewer, other->team, attacked));
    }
    Json loot = Json::Object("cash", own ? own->gold : 0, "energy", own ? own->oil : 0, "chest",
                             RulesOf(viewer.realm, war.key)["chest"], "amount", 1);
    return Json::Object("key", war.key, "warId", war.run, "squadWarId", war.id, "matchId", war.match, "bonusLoot", loot,
                        "team", TeamFor(viewer, war.team, {}), "opponent", opponent);
}
static Json StateFor(ServerPlayer& viewer) {
    Json list = Json::List();
    for (auto& war : WarsOf(viewer))
        if (viewer.Now() < war.times.end) list.Add(WarFor(viewer, war));
    return Json::Object("list", list);
}

// Describes the war to a player for the event's entry, including the times of all phases, even if
// his family hasn't registered.
Json Wars::Meta(ServerPlayer& player, const EventRun& run) {
    WarTimes times = TimesOf(run);
    auto phase = [](int64_t start, int64_t end) { return Json::Object("start", start, "end", end); };
    auto war = InRun(player.realm, player.Face().family, run.Board());
    auto own = war ? war->Member(player.id) : nullptr;
    int attacks = RulesOf(player.realm, run.key)["attacksLimit"].Int();
    Json meta = Json::Object("warId", run.Board(), "registration", phase(times.registration, times.preparation),
                             "preparation", phase(times.preparation, times.battle), "battle",
                             phase(times.battle, times.results), "results", phase(times.results, times.end));
    // canAttack only compares the attacks made with the limit. It doesn't look at the phase, which
    // the client gets separately and Attack checks by itself.
    meta.Merge(Json::Object("nextRegistration", run.next, "allianceIsReg", bool(war), "playerIsReg", bool(own),
                            "canAttack", own && own->attacked.Count() < attacks, "tournament",
                            StartsWith(run.key, "ot_"), "tournamentType", run.rules["season"].Text()));
    return meta;
}

static Json TellEvents(ServerPlayer& player) {
    // The events go out before the state is returned, so what the client knows of phases and
    // attacks left belongs to the same moment.
    for (auto& run : Events::OfGroup(player, "war")) Events::Tell(player, run.key, Wars::Meta(player, run), true);
    return StateFor(player);
}
static void TellState(Realm& realm, const std::string& family) {
    // Goes to the family's present members who are online, in the team or not.
    for (auto& member : realm.Family(family).Get<FamilyState>().members)
        if (ServerPlayer& player = realm.FindPlayer(member.id); player.Online())
            player.Push("AllianceWar/State", TellEvents(player));
}

// Both sides see each battle begin and end.
static void TellBattle(Realm& realm, const FamilyWar& war, const std::string& family, const std::string& type,
                       const Json& data) {
    if (realm.clock.Now() >= war.times.end) return;  // nobody sees that one any more
    Json update = Json::Object("warId", war.run, "type", type, "data", data);
    // Sends to the members of both families. Borrowed fighters from other families aren't among
    // them.
    for (auto& side : {family, war.opponent})
        for (auto& member : realm.Family(side).Get<FamilyState>().members)
            if (realm.IsOnline(member.id)) realm.Send(member.id, "AllianceWar/Update", update);
}
static void TellEnd(ServerPlayer& attacker, const FamilyWar& war, const WarMember& defender) {
    // Taken from the half that the attacker fought for, which the caller has found through
    // WarService; that also gives the right family if he has changed it since.
    auto own = war.Member(attacker.id);
    TellBattle(
        attacker.realm, war, attacker.Get<WarService>().family, "end_battle",
        Json::Object("opponent", Json::Object("id", defender.id, "stars", defender.stars, "percent", defender.percent),
                     "user",
                     Json::Object("id", attacker.id, "attacksMade", own->attacked.Count(), "bonusLoot",
                                  Json::Object("cash", own->gold, "energy", own->oil))));
}

static void SortByPower(Realm& realm, FamilyWar& war) {
    // Ascending, so the strongest end up last as FamilyWar promises. It has to run again whenever
    // members are added.
    war.team.SortBy([&](auto& member) { return realm.FindPlayer(member.id).Face().power; });
}

// ---- Registration --------------------------------------------------------------------------------------------------

static FamilyWar& Enrol(Realm& realm, const std::string& family, const EventRun& run, const List<std::string>& team) {
    // Creates the family's half without an opponent. The callers must have checked that the family
    // isn't in this run yet, as nothing here prevents a second one.
    FamilyWar war;
    war.id = realm.NewId("war");
    war.key = run.key;
    war.run = run.Board();
    war.times = TimesOf(run);
    for (auto& id : team) war.team.Add({id});
    SortByPower(realm, war);
    auto& wars = realm.Family(family).Edit<FamilyWars>().list;
    // Old wars are dropped here, but only when they are both paid and past their end, so no prize
    // is lost.
    wars.RemoveAll([&](auto& each) { return each.isOver && each.times.end <= realm.clock.Now(); });
    return wars.Add(war);
}
static void Queue(Realm& realm, const std::string& family, const EventRun& run, const List<std::string>& team) {
    // The war must exist before the family is in the queue, because FightingElsewhere expects one
    // for each family that waits.
    Enrol(realm, family, run, team);
    realm.World().Edit<WarQueues>().families.Need(run.Board()).Add(family);
    TellState(realm, family);
}

// Members who have changed families since they were registered with another one.
static List<std::string> FightingElsewhere(Realm& realm, const std::string& family, const std::string& run) {
    // Compares the teams of the other waiting families with the members' present family. A player
    // registered with one family who then joins this one is found here and can't fight for both.
    List<std::string> busy;
    auto queue = realm.World().Get<WarQueues>().families.Find(run);
    for (auto& other : queue ? *queue : List<std::string>())
        if (other != family)
            for (auto& member : InRun(realm, other, run)->team)
                if (realm.FindPlayer(member.id).Face().family == family) busy.Add(member.id);
    return busy;
}

static EventRun FindRun(ServerPlayer& player, const std::string& war) {
    for (auto& run : Events::OfGroup(player, "war"))
        if (run.Board() == war) return run;
    throw Refusal("REGISTRATION_CLOSED");  // of an earlier one
}

static void Register(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = FindRun(player, request.Text("warId"));
    // Uses the run's own times, so registration closes at the moment when opponents are sought.
    if (player.Now() >= TimesOf(run).preparation) throw Refusal("REGISTRATION_CLOSED");
    FamilyState& family = Families::Edit(player);
    Json rules = RulesOf(request.realm, run.key);
    if (!MayRegister(rules, *family.Member(player.id))) throw Refusal("NOT_ALLOWED");
    if (InRun(request.realm, player.Face().family, run.Board())) throw Refusal("ALREADY_DONE");
    // Found once before the loop, as it goes through every waiting team.
    auto busy = FightingElsewhere(request.realm, player.Face().family, run.Board());
    List<std::string> team;
    for (auto& entry : request["team"].Items()) {
        std::string id = entry.Text();
        // Refuses a member named twice, and anyone who isn't in the family now.
        if (team.Contains(id) || !family.Member(id)) throw Refusal("INVALID_REQUEST");
        if (busy.Contains(id)) throw Refusal("FIGHTS_FOR_OTHERS");
        team.Add(id);
    }
    // The team must have exactly the size that the rules set, neither fewer nor more.
    if (team.Count() != rules["teamSize"].Int()) throw Refusal("INVALID_REQUEST");
    Queue(request.realm, player.Face().family, run, team);
}

// The server's own players lead their families into each war, and take along who plays.
static void RegisterByThemselves(ServerPlayer& player, const EventRun& run) {
    Realm& realm = player.realm;
    std::string family = player.Face().family, id = run.Board();
    // Does nothing once the family has this war, so it can be called each time a player is
    // settled.
    if (player.Now() >= TimesOf(run).preparation || InRun(realm, family, id)) return;
    Json rules = RulesOf(realm, run.key);
    int size = rules["teamSize"].Int();
    List<std::string> players, neighbours;
    bool isLed = false;
    for (auto& member : realm.Family(family).Get<FamilyState>().members) {
        bool isNeighbour = realm.FindPlayer(member.id).Face().isNeighbour;
        (isNeighbour ? neighbours : players).Add(member.id);
        if (!MayRegister(rules, member)) continue;
        // As soon as one real player may register the family, the decision is left to him, even if
        // he hasn't made it.
        if (!isNeighbour) return;
        isLed = true;
    }
    // Real players come first because the team is cut from its end. With a size of 10, 4 players
    // and 8 of the server's own, all 4 stay and 6 of the others join them.
    auto team = players;
    team.AddRange(neighbours);
    if (!isLed || team.Count() < size) return;
    while (team.Count() > size) team.RemoveAt(team.Count() - 1);
    // One member who is still registered elsewhere stops the whole registration. It is tried again
    // at a later call while registration lasts.
    for (auto& busy : FightingElsewhere(realm, family, id))
        if (team.Contains(busy)) return;
    Queue(realm, family, run, team);
}

// ---- Opponents -----------------------------------------------------------------------------------------------------

static int Strength(Realm& realm, const FamilyWar& war) {
    // The sum of the headquarters' levels, used to match families and to scale raids. It depends
    // on the players' present levels, so it can change during a war.
    int levels = 0;
    for (auto& member : war.team) levels += realm.FindPlayer(member.id).Face().hqLevel;
    return levels;
}

// Large wars need more than a family has: the server's own players complete both sides, one here, one there.
static void Complete(Realm& realm, FamilyWar& one, FamilyWar& other) {
    int fighters = RulesOf(realm, one.key)["fighters"].Int(), own = one.team.Count();
    // With 15 fighters a side and teams of 10 and 10, this is 30 - 20 = 10. Without any missing,
    // both teams stay as they are.
    int missing = 2 * fighters - own - other.team.Count();
    if (missing < 1) return;
    Set<std::string> busy;
    for (auto* war : {&one, &other})
        for (auto& member : war->team) busy.Add(member.id);
    // The two opponent fields together name both families, so Pair must have set them before it
    // calls this.
    auto relatives = realm.database.Ask("SELECT id FROM player WHERE family IN (?, ?)", one.opponent, other.opponent);
    for (auto& relative : relatives) busy.Add(relative.Text(0));  // nobody fights against the own family
    // Looks for players near the average level of the first team. Each one goes to the smaller
    // side, and on a tie to the second, so both grow evenly.
    for (auto& id : Neighbours::Near(realm, missing, Strength(realm, one) / own, busy))
        (one.team.Count() < other.team.Count() ? one : other).team.Add({id});
    // The new ones were added at the end, which is the place of the strongest.
    SortByPower(realm, one);
    SortByPower(realm, other);
}
static void Pair(Realm& realm, const std::string& run, const std::string& one, const std::string& other) {
    std::string match = realm.NewId("match");
    // Writes both directions, as each half has to name the other. The shared match id is what
    // Attack and the battle history compare.
    for (auto& [family, opponent] : {std::pair(one, other), std::pair(other, one)}) {
        auto war = EditRun(realm, family, run);
        war->match = match;
        war->opponent = opponent;
    }
    Complete(realm, *EditRun(realm, one, run), *EditRun(realm, other, run));
}

// A family of the server's own players that has nothing else to do sends those who are about as strong.
static void PairWithNeighbours(ServerPlayer& player, const EventRun& run, const std::string& family) {
    Realm& realm = player.realm;
    FamilyNeighbours::Settle(realm);
    // The queries below read the database, so what has changed just now is written there first.
    realm.Flush();
    auto own = InRun(realm, family, run.Board());
    // The average level of the team; the opponents are chosen by their distance to it.
    int size = own->team.Count(), level = Strength(realm, *own) / std::max(1, size);
    // Only families with enough of the server's own players for a whole team come into question.
    // Those already in this run are left out below.
    auto rows = realm.database.Ask(
        "SELECT family FROM player WHERE is_neighbour = 1 AND family NOT IN ('', ?) GROUP BY family "
        "HAVING count(*) >= ?",
        family, size);
    List<std::string> free;
    for (auto& row : rows)
        if (!InRun(realm, row.Text(0), run.Board())) free.Add(row.Text(0));
    // With nobody free the family stays without an opponent, and Pay later closes its war without
    // prizes.
    if (free.Empty()) return;
    std::string other = free[realm.dice.Range(0, free.Count())];
    List<std::string> team;
    for (auto& row : realm.database.Ask("SELECT id FROM player WHERE is_neighbour = 1 AND family = ? "
                                        "ORDER BY abs(hq_level - ?), id LIMIT ?",
                                        other, level, size))
        team.Add(row.Text(0));
    // Enrolled directly instead of queued, as the opponent is known. Pair needs both halves, so it
    // comes after.
    Enrol(realm, other, run, team);
    Pair(realm, run.Board(), family, other);
}

// For this run, and for earlier ones that nobody has come back to.
static void FindOpponents(ServerPlayer& player, EventRun run) {
    Realm& realm = player.realm;
    // Goes through a copy, because runs are removed from the queues inside the loop.
    for (auto& queue : Map(realm.World().Get<WarQueues>().families)) {
        const std::string& id = queue.key;
        if (!StartsWith(id, run.key + "@")) continue;
        // Leaves out families whose war is no longer stored, so the look-ups below always find
        // one.
        auto waiting = queue.value.Where([&](auto& family) { return InRun(realm, family, id) != nullptr; });
        // The queue may belong to an earlier run, so its start is taken from a war enrolled for
        // it. The run was passed by value, so the caller's isn't changed.
        if (!waiting.Empty()) run.start = InRun(realm, waiting.First(), id)->times.registration;
        if (!waiting.Empty() && player.Now() < TimesOf(run).preparation) continue;
        // Removed before the pairing, so a run is paired once and a second call finds nothing to
        // do.
        realm.World().Edit<WarQueues>().families.Remove(id);
        // Neighbours in this order are about equally strong. Strengths of 20, 35, 38, 60 and 90
        // make the pairs 20 and 35, 38 and 60; the 90 is left and meets a family of the server's
        // own players.
        waiting.SortBy([&](auto& family) { return Strength(realm, *InRun(realm, family, id)); });
        for (int i = 0; i + 1 < waiting.Count(); i += 2) Pair(realm, id, waiting[i], waiting[i + 1]);
        if (waiting.Count() % 2 == 1) PairWithNeighbours(player, run, waiting.Last());
        for (auto& family : waiting) TellState(realm, family);
    }
}

// ---- Battles -------------------------------------------------------------------------------------------------------

// Its storages hold what the war sets for the headquarters' level, and its hideout whom the family has sent.
// It bears the name of the family that it fights for, which may have borrowed it.
static Json BaseOf(ServerPlayer& player, const WarMember& member, const std::string& side, int rank) {
    // The base as it is shown or attacked in a war. The given side decides whose name it bears,
    // not the player's present family.
    Json village = Battles::VillageOf(player, rank), loot = File(player.realm)["loot"];
    auto& family = player.realm.Family(side).Get<FamilyState>();
    Json(village["user"])
        .Set("squad", Json::Object("id", side, "name", family.name, "flag", family.flag, "flat", family.flag));
    // Keeps the level within the table: 0 uses the first row, and a level beyond the last row uses
    // the last.
    Battles::SetLoot(village, loot[Clamp(player.Face().hqLevel, 1, loot.Count()) - 1]);
    for (auto& building : village["buildings"].Items())
        if (building["id"].Int() == Rules::Hideout) Json(building).Set("units", ToJson(member.defenders));
    return village;
}

static Json Attack(Request& request) {
    ServerPlayer& player = request.player;
    // Must come first: an open battle is counted under the WarService it was begun with, and that
    // is overwritten below. It also uses up one of the attacks checked further down.
    Battles::EndOpen(player);
    const FamilyWar& war = Named(request);
    int64_t now = player.Now();
    // New attacks are accepted from the start of the battle phase until just before the results
    // begin.
    if (now < war.times.battle || now >= war.times.results) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    auto own = war.Member(player.id);
    if (!own) throw Refusal("NOT_ALLOWED");
    auto other = Against(request.realm, war);
    auto target = other ? other->Member(request.Text("userId")) : nullptr;
    // The match must fit too, so a request made for another pairing doesn't reach this one.
    if (!target || war.match != request.Text("matchId")) throw Refusal("NOT_FOUND");
    if (own->attacked.Count() >= RulesOf(request.realm, war.key)["attacksLimit"].Int()) throw Refusal("LIMIT_REACHED");
    if (own->attacked.Contains(target->id)) throw Refusal("ALREADY_DONE");
    // One attack at a time on each base. A battle that was left no longer counts here after the
    // longest time.
    if (UnderAttack(request.realm).Contains(target->id)) throw Refusal("B_TRY_AGAIN_LATER");
    Json village = BaseOf(request.realm.FindPlayer(target->id), *target, war.opponent, player.Face().rank);
    Battles::Open(player, "war", target->id, village);
    // Remembers which war the battle counts for. Conclude relies on this, since the player may
    // change families before it ends.
    player.Edit<WarService>() = {player.Face().family, war.run};
    // Sent after the battle is open, to both families, so that they can show the base as under
    // attack.
    TellBattle(request.realm, war, player.Face().family, "start_battle", Json::Object("userId", target->id));
    return Battles::ForAttacker(player, village);
}

static Json Scout(Request& request) {
    const FamilyWar& war = Named(request);
    std::string id = request.Text("userId");
    auto own = war.Member(id);
    auto other = Against(request.realm, war);
    // The id may be of either team; the own one is looked at first. Without an opponent only the
    // own team can be scouted.
    auto member = own || !other ? own : other->Member(id);
    if (!member) throw Refusal("NOT_FOUND");
    // Decides the name that the base bears, which for a borrowed player isn't that of his own
    // family.
    auto& side = own ? request.player.Face().family : war.opponent;
    return Battles::ForGuest(BaseOf(request.realm.FindPlayer(id), *member, side, request.player.Face().rank),
                             bool(own));
}

// The war that the open battle belongs to; none when it was over before.
static Ptr<FamilyWar> OfBattle(ServerPlayer& player, Ptr<WarMember>& defender) {
    // Finds the war through WarService and not through the present family. The defender is only
    // set if a war is returned.
    WarService service = player.Get<WarService>();
    auto war = EditRun(player.realm, service.family, service.run);
    if (!war || war->isOver) return nullptr;
    // The other half exists here, since an attack can only be opened against a paired war. The
    // result points into that half, so changes to it are kept.
    defender = EditRun(player.realm, war->opponent, war->run)->Member(player.Get<BattleState>().open.opponent);
    return war;
}

// Books a battle that has ended: attack and loot with the attacker, the best result with the
// defender. If the war has been paid meanwhile, the loot is still reported but nothing is booked.
Json Wars::Conclude(ServerPlayer& player, const BattleResult& result) {
    int gold = 0, oil = 0;
    for (auto& building : result.packet["lootData"].Items()) {
        gold += building["honey"].Int();
        oil += building["crystals"].Int();
    }
    Json taken = Json::Object("stolenResources", Json::Object("money", gold, "energy", oil, "sapphire", 0));
    Ptr<WarMember> defender;
    if (auto war = OfBattle(player, defender)) {
        auto own = war->Member(player.id);
        // Counts the attack even if it won no star, so it uses up one of the limit.
        own->attacked.Add(defender->id);
        own->gold += gold;
        own->oil += oil;
        // Pairs compare the stars first and the percent only on a tie: 2 stars with 55 percent
        // beat 1 star with 90. An equal result changes nothing.
        if (std::pair(result.stars, result.percent) > std::pair(defender->stars, defender->percent)) {
            defender->stars = result.stars;
            defender->percent = result.percent;
        }
        // Inserted in front, as the list has the latest first.
        war->attacks.Insert(0, {player.Get<BattleState>().open.id, player.id, defender->id, player.DeedTime(),
                                result.stars, result.percent});
        TellEnd(player, *war, *defender);
        player.Refresh("AllianceWar/State");  // whether there is another attack to make
        // Whoever has left the family, or was lent to it, gets no reward for a family task here.
        if (player.Face().family == player.Get<WarService>().family)
            Families::Reward(player, "familyWarBattles", "familyWarBattles");
    }
    return taken;
}
// Only tells both sides that the battle is over. No attack is added, so the player keeps it.
void Wars::Withdraw(ServerPlayer& player) {
    Ptr<WarMember> defender;
    if (auto war = OfBattle(player, defender)) TellEnd(player, *war, *defender);
}

// The server's own players attack once each, fewer of them against a weaker family, evenly over the whole phase. These
// are real battles, so that there are replays.
static void Raid(Realm& realm, const std::string& family, const std::string& run) {
    // Catches up on the raids that have fallen due for one side. It can be called at any time
    // during or after the battle phase, and does nothing when none is due.
    auto war = EditRun(realm, family, run);
    List<std::string> raiders;
    for (auto& member : war->team)
        if (realm.FindPlayer(member.id).Face().isNeighbour) raiders.Add(member.id);
    // Stops at the end of the phase, so a late call makes up for the missing raids without adding
    // more.
    int64_t passed = std::min(realm.clock.Now(), war->times.results) - war->times.battle;
    // Below 1 when the opponent is weaker. With strengths of 100 against 60, 10 raiders make
    // int(10 * 0.6) = 6 raids; a stronger opponent doesn't bring more than one for each raider.
    float fairness = float(Strength(realm, *Against(realm, *war))) / float(std::max(1, Strength(realm, *war)));
    int raids = std::min(mostRaids, int(float(raiders.Count()) * std::min(1.f, fairness)));
    // Grows evenly with the time: of 6 raids, 3 are due at half of the phase. With 0 raids nothing
    // is due, so the divisions by raids below aren't reached.
    int due = passed < 0 ? 0 : int(raids * passed / (war->times.results - war->times.battle));
    while (war->raids < due) {
        // Spreads the raids over the whole team instead of taking its weakest first. With 10
        // raiders and 6 raids, the indices are 0, 1, 3, 5, 6 and 8.
        ServerPlayer& raider = realm.FindPlayer(raiders[war->raids++ * raiders.Count() / raids]);
        // A copy, read anew for every raid, so the stars of the raid before are already in it.
        WarMember target = Against(realm, *war)->team.First();
        for (auto& member : Against(realm, *war)->team) {
            // Bases with the fewest stars come first, and among those the one nearest to the
            // raider's level. So raids spread over the enemy team instead of repeating one base.
            auto distance = [&](const WarMember& each) {
                return std::pair(each.stars,
                                 std::abs(realm.FindPlayer(each.id).Face().hqLevel - raider.Face().hqLevel));
            };
            if (distance(member) < distance(target)) target = member;
        }
        if (!Neighbours::Train(raider)) continue;
        // Set before the battle, because its result finds the war through this.
        raider.Edit<WarService>() = {family, run};
        ServerPlayer& defender = realm.FindPlayer(target.id);
        Battles::Raid(raider, defender, "war", BaseOf(defender, target, war->opponent, raider.Face().rank));
        // It is only computed now, but was fought when it was due.
        std::string battle = raider.Get<BattleState>().lastId;
        // The counter has been raised already, so the third of 6 raids in a phase of 24 hours is
        // dated 12 hours after its start.
        int64_t then = war->times.battle + (war->times.results - war->times.battle) * war->raids / raids;
        if (auto attack = war->attacks.Find([&](auto& each) { return each.id == battle; })) attack->date = then;
        // The row in the database gets the same time as the war's own list. Start and end are
        // equal, so it doesn't look like a battle that is still going on.
        realm.database.Run("UPDATE battle SET started = ?, ended = ? WHERE id = ?", then, then, battle);
    }
}

// ---- The end -------------------------------------------------------------------------------------------------------

static bool IsFighting(Realm& realm, const FamilyWar& war) {
    // True while somebody of this team has a battle that can still end in time. FightAndPay puts
    // off the payment until then.
    return realm.database
        .Ask("SELECT attacker FROM battle WHERE kind = 'war' AND ended = 0 AND started > ?",
             realm.clock.Now() - Rules::LongestBattle)
        .Any([&](auto& row) { return bool(war.Member(row.Text(0))); });
}

// Who fought keeps what was won, and each member of the better team gets a chest.
static void Pay(Realm& realm, const std::string& family, FamilyWar& war) {
    // Pays one side. It needs the other half's team for the score, so that half must still be
    // stored.
    auto other = Against(realm, war);
    // Marks the war as over and finds out in one step whether it was before, so a second call pays
    // nothing. A war without an opponent is closed the same way, without letters.
    if (std::exchange(war.isOver, true) || !other) return;
    // What the opponent took from the own bases is lost; what the own team took from the other's
    // is won.
    auto lost = Lost(war.team), won = Lost(other->team);
    bool isVictory = won.Beats(lost);
    std::string result = isVictory ? "won" : lost.Beats(won) ? "lost" : "drawn";
    auto name = [&](const std::string& id) { return realm.Family(id).Get<FamilyState>().name; };
    auto told = [&](const Rules::TournamentScore& side) {
        // The percent is only shown when the stars are equal, as only then can it have decided the
        // war.
        return won.stars == lost.stars ? Format("{0} ({1:0.##}%)", side.stars, side.percent) : ToText(side.stars);
    };
    std::string score = name(family) + " " + told(won) + " : " + told(lost) + " " + name(war.opponent);
    Ptr<ServerPlayer> someone;
    for (auto& member : war.team) {
        ServerPlayer& player = realm.FindPlayer(member.id);
        // The server's own players get neither prizes nor letters.
        if (player.Face().isNeighbour) continue;
        List<std::pair<std::string, int>> rewards;
        if (member.gold > 0) rewards.Add({"90", member.gold});
        if (member.oil > 0) rewards.Add({"91", member.oil});
        if (isVictory) rewards.Add({RulesOf(realm, war.key)["chest"].Text(), 1});
        // The chest goes to borrowed fighters and former members too, but this reward only to
        // those who are in the family now.
        if (isVictory && player.Face().family == family)
            rewards.Add({"4", Families::ChipsFor(realm, "familyWarPayouts")});
        std::string text = rewards.Empty() ? "no_items_won" : "war_" + result + "_text";
        Inbox::Tell(player, {"war_" + result + "_title", score, text, rewards, {}, war.times.results});
        // Any member who is still in the family will do, since the earnings below are booked once
        // for the family through one player. With none left, nothing is earned.
        if (player.Face().family == family) someone = &player;
    }
    if (isVictory && someone) Families::Earn(*someone, 5, Families::CashFor(realm, "familyWarPayouts"));
}

// Whoever left the game in the middle of an attack has still made it.
static void EndAbandoned(Realm& realm, const List<WarMember>& team) {
    // Goes through a copy, because ending a battle changes the war that the team belongs to.
    for (auto& member : List(team))
        if (!realm.database
                 .Ask("SELECT 1 FROM battle WHERE attacker = ? AND ended = 0 AND kind = 'war' AND started <= ?",
                      member.id, realm.clock.Now() - Rules::LongestBattle)
                 .Empty())
            Battles::EndOpen(realm.FindPlayer(member.id));
}
// Does what has become due in the family's wars. Battles left open are ended first, then raids are
// caught up on, and only then is the war paid, so that all of them count in the score.
static void FightAndPay(Realm& realm, const std::string& family) {
    int64_t now = realm.clock.Now();
    // A copy, as the steps below edit the stored wars. They fetch the current half again by its
    // run.
    for (auto& war : List(realm.Family(family).Get<FamilyWars>().list)) {
        if (war.isOver || now < war.times.battle) continue;
        List<std::string> sides{family};
        // Without an opponent only the own side is handled, and no raids are made.
        if (Against(realm, war)) sides.Add(war.opponent);
        for (auto& side : sides) EndAbandoned(realm, InRun(realm, side, war.run)->team);
        if (sides.Count() == 2)
            for (auto& side : sides) Raid(realm, side, war.run);
        // Waits for the running battles of both sides, then pays both in one go. So neither side
        // can be paid for a score that still changes for the other.
        if (now >= war.times.results &&
            !sides.Any([&](auto& side) { return IsFighting(realm, *InRun(realm, side, war.run)); }))
            for (auto& side : sides) Pay(realm, side, *EditRun(realm, side, war.run));
    }
}
// Brings the player's wars up to the present, also those of a family that he has fought for and left.
static void Settle(ServerPlayer& player) {
    std::string family = player.Face().family, served = player.Get<WarService>().family;
    // The server's own players don't move wars along by themselves; that happens when a real
    // player of either family is settled.
    if (player.Face().isNeighbour) return;
    if (!family.empty()) {
        for (auto& run : Events::OfGroup(player, "war")) {
            RegisterByThemselves(player, run);
            FindOpponents(player, run);
        }
        FightAndPay(player.realm, family);
    }
    // Lets a player who has changed families get the prize of the war he fought in. If the family
    // is still the same, that was done above.
    if (!served.empty() && served != family) FightAndPay(player.realm, served);
}

// ---- Requests ------------------------------------------------------------------------------------------------------

static Json Attacks(Request& request) {
    std::string match = request.Text("matchId");
    List<WarAttack> attacks;
    for (auto& war : WarsOf(request.player)) {
        // Wars without an opponent have an empty match, so an empty request must not select them.
        if (match.empty() || war.match != match) continue;
        attacks.AddRange(war.attacks);
        if (auto other = Against(request.realm, war)) attacks.AddRange(other->attacks);
    }
    // Each half is in order by itself, but the two have just been put together.
    attacks.SortByDescending([](auto& attack) { return attack.date; });
    Json list = ToJson(attacks);
    for (auto& attack : list.Items()) {
        // The replay is looked up for each attack, because the war keeps only the battle's id. A
        // summary that can't be read counts as no replay.
        auto battle = request.realm.database.One("SELECT summary FROM battle WHERE id = ?", attack["id"].Text());
        Json(attack).Set("hasReplay", Battles::HasReplay(Json::TryParse(battle.Text(0))));
    }
    return Json::Object("data", list);
}

// A member of the own team whose base is being prepared.
static WarMember& Prepared(Request& request) {
    // Finds the war by the request and hands out the member for editing, so callers change the
    // stored team directly.
    const FamilyWar& war = Named(request);
    int64_t now = request.player.Now();
    // Defenders can be shown and sent only between the end of registration and the first battles.
    if (now < war.times.preparation || now >= war.times.battle) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    auto member = EditRun(request.realm, request.player.Face().family, war.run)->Member(request.Text("userId"));
    // The player who asks must be in the team himself, not just in the family.
    if (!member || !war.Member(request.player.id)) throw Refusal("NOT_ALLOWED");
    return *member;
}
static int MostSent(Request& request) { return RulesOf(request.realm, Named(request).key)["donationsLimit"].Int(); }
static Json ShowDefenders(Request& request) {
    WarMember& member = Prepared(request);
    int room = RoomFor(request.realm.FindPlayer(member.id)), taken = RoomTaken(member);
    Json units = Json::List();
    for (auto& unit : member.defenders)
        units.Add(Json::Object("_id", unit.id, "_unitCapacity", RoomOf(unit) / std::max(1, unit.amount), "_units",
                               unit.amount, "_level", unit.level));
    return Json::Object("user_id", member.id, "maxDonations", MostSent(request), "donationsMade",
                        member.senders.Get(request.player.id, 0), "usedCapacity", taken, "freeCapacity",
                        std::max(0, room - taken), "donatedUnits", units);
}
// Moves units from the sender's army into the member's hideout for this war. The limit for each
// sender and the room of the hideout are checked against the totals with the new units in them.
static void SendDefenders(Request& request) {
    ServerPlayer& player = request.player;
    WarMember& member = Prepared(request);
    if (member.id == player.id) throw Refusal("NOT_ALLOWED");
    int sent = 0;
    for (auto& entry : request["units"].Items()) {
        // The level is the sender's own, not that of the player who gets the unit.
        CharacterInfo unit{entry["id"].Int(), Army::LevelOf(player, entry["id"].Int()), entry["amount"].Int(), true};
        Army::Use(player, unit.id, unit.amount);
        // Units that can stack raise the amount of an existing entry, so the list doesn't grow
        // with each gift.
        auto same = member.defenders.Find([&](auto& each) { return each.CanStack(unit); });
        same ? void(same->amount += unit.amount) : void(member.defenders.Add(unit));
        sent += unit.amount;
    }
    // An empty list, or amounts that add up to nothing, is refused.
    if (sent < 1) throw Refusal("INVALID_REQUEST");
    // Adds to what this player has sent before. The limit holds for one sender and one receiver,
    // so he can send to others as well.
    member.senders.Set(player.id, member.senders.Get(player.id, 0) + sent);
    if (member.senders[player.id] > MostSent(request)) throw Refusal("donation_limit_reached");
    // The new units are in it already: room for 30 with 28 taken before and 2 sent leaves 0, which
    // is allowed and means full.
    int room = RoomFor(request.realm.FindPlayer(member.id)) - RoomTaken(member);
    if (room < 0) throw Refusal("donation_capacity_reached");
    if (room == 0) TellState(request.realm, player.Face().family);  // the board shows who needs no more
}

static Subject wars("wars", [](Subject& on) {
    on.Joining(Settle);
    on.Request("AllianceWar/State", [](Request& request) {
        // Settles first, so that the answer already shows new opponents, raids and payments.
        Settle(request.player);
        return TellEvents(request.player);
    });
    on.Refresh("AllianceWar/State", [](ServerPlayer& player) {  // another family has other wars and tasks
        for (auto& run : Events::OfGroup(player, "family"))
            if (run.Runs(player.Now())) Events::Tell(player, run.key, FamilyTasks::Meta(player, run), true);
        Settle(player);
        return TellEvents(player);
    });
    on.Request("AllianceWar/Register", Register);
    on.Request("AllianceWar/GetInaptUsers", [](Request& request) {
        Families::Edit(request.player);
        return Json::Object(
            "list", ToJson(FightingElsewhere(request.realm, request.player.Face().family, request.Text("warId"))));
    });
    on.Request("AllianceWar/Battle", Attack);
    on.Request("AllianceWar/Scout", Scout);
    on.Request("AllianceWar/BattleHistory", Attacks);
    on.Request("AllianceWar/DonateState", ShowDefenders);
    on.Request("AllianceWar/DonateUnit", SendDefenders);
});

/*
 * Runs bounties, timed tasks that a player takes from a pack and that also move a chest shared by
 * the family. Start draws a task and counts it against the family's stock for the day, Count
 * advances it with the player's deeds, and Fulfil pays out and moves the chest on. The running
 * task is the player's own; stock, chest and records belong to the family. No timer ends the day
 * or week: FamilyOf does so when it is next called, so code that needs current counts goes through
 * it.
 */
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/Goals.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Items.h"

struct RunningBounty {
    std::string pack, id, rarity;  // "easy", "medium", "hard"; an empty id: none
    int current = 0, goal = 0;
    int64_t expire = 0;
};
struct BountyHunterState {  // a player's
    RunningBounty running;
    // When each pack can be taken again. It is set when a bounty starts, so finishing early
    // doesn't shorten the wait.
    Map<std::string, int64_t> ready;  // by pack
    int64_t chestOf = 0;              // the week whose chest was opened
};
struct BountyRecord {
    std::string id;
    List<int> started = {0, 0, 0}, finished = {0, 0, 0};
};
struct FamilyBountyState {
    int64_t dayEnds = 0, weekEnds = 0;
    Map<std::string, int> taken;  // today, by pack and difficulty: "b1/easy"
    int chestProgress = 0;
    // The list for the week is emptied when a new one begins; nothing here takes entries out of
    // the other.
    List<BountyRecord> week, ever;
};
FIELDS(RunningBounty, pack, id, rarity, current, goal, expire)
FIELDS(BountyHunterState, running, ready, chestOf)
FIELDS(BountyRecord, id, started, finished)
FIELDS(FamilyBountyState, dayEnds, weekEnds, taken, chestProgress, week, ever)

static constexpr int64_t day = 24 * 3600 * 1000LL;
// The position in this list is the index into started and finished, so another order would assign
// stored counts to the wrong difficulty.
static const List<std::string> rarities{"easy", "medium", "hard"};

static Json Plan(Realm& realm) { return realm.content.Read("bounties/data.json"); }
static Json PackOf(Realm& realm, const std::string& id) {
    Json pack = realm.content.Row("bounties/data.json", "packs", id);
    if (pack.IsNone()) throw Refusal("NOT_FOUND");
    return pack;
}
static Json Find(const Json& list, const char* key, const std::string& value) {
    for (auto& row : list.Items())
        if (row[key].Text() == value) return row;
    throw Refusal("NOT_FOUND");
}
static Json SettingOf(const Json& pack, const std::string& rarity) {
    return Find(pack["data"]["settings"], "rarity", rarity);
}

// Whoever hasn't opened the chest of a week that is over gets it with a letter.
static void SendChests(ServerPlayer& player, int64_t week) {
    // The week is named by the time it ended. Passed over are neighbours, those who joined at or
    // after that time, and those whose chestOf shows they opened the chest themselves.
    for (auto& member : List(Families::Edit(player).members)) {
        ServerPlayer& other = player.realm.FindPlayer(member.id);
        if (other.Face().isNeighbour || member.joinDate >= week || other.Get<BountyHunterState>().chestOf == week)
            continue;
        std::string chest = Plan(player.realm)["chest"].Text();
        Inbox::Tell(other, {"bounty_chest", "daily_unclaimed", "event_left_rewards", {{chest, 1}}, {}, week});
    }
}
static FamilyBountyState& FamilyOf(ServerPlayer& player) {
    Families::Edit(player);
    auto& family = player.realm.Family(player.Face().family).Edit<FamilyBountyState>();
    if (family.dayEnds <= player.Now()) family.taken.Clear();
    // The next multiple of a day: at 1.5 days this gives 1.5 - 0.5 + 1 = 2, and at exactly 2 it
    // gives 3.
    family.dayEnds = player.Now() - player.Now() % day + day;
    if (family.weekEnds > player.Now()) return family;
    // Sets the new end and keeps the old one, which names the finished week for SendChests. As the
    // end has moved and the progress is back at 0, later calls in the new week don't send the
    // chests again.
    int64_t week = std::exchange(family.weekEnds, FamilyTrade::WeekEnds(player.Now()));
    family.week.Clear();
    if (std::exchange(family.chestProgress, 0) >= Plan(player.realm)["chestGoal"].Int()) SendChests(player, week);
    return family;
}
static void Record(ServerPlayer& player, List<int> BountyRecord::*kind, const std::string& rarity) {
    for (auto* records : {&FamilyOf(player).week, &FamilyOf(player).ever}) {
        auto known = records->Find([&](auto& each) { return each.id == player.id; });
        if (!known) known = &records->Add({player.id});
        int place = rarities.IndexOf(rarity);
        (known->*kind)[place]++;
        // For example, a bounty taken in one week and finished in the next leaves the new record
        // with finished 1 and started 0, which is lifted to 1.
        known->started[place] = std::max(known->started[place], known->finished[place]);  // some begin the week before
    }
}

// ---- What clients are told ----------------------------------------------------------------------------------------

static bool Runs(ServerPlayer& player) {
    auto& running = player.Get<BountyHunterState>().running;
    // An expired bounty stays stored but no longer counts as running; the next Start overwrites
    // it.
    return !running.id.empty() && running.expire > player.DeedTime();
}
// The benefit that opens a pack names it as what it is worth. Without one it's open to everybody.
static bool IsLocked(ServerPlayer& player, const std::string& pack) {
    for (auto& benefit : player.realm.content.Read("families/benefits.json")["benefits"].Items())
        if (benefit["levels"][0]["value"].Text() == pack)
            return player.realm.Family(player.Face().family)
                       .Get<FamilyBenefitState>()
                       .levels.Get(benefit["id"].Text(), 0) < 1;
    return false;
}
static int Left(ServerPlayer& player, const Json& pack, const std::string& rarity) {
    // The stock is shared: with an amount of 5 and two taken today by members, 3 are left. It
    // stops at 0 even if the amount in the content drops below what was taken.
    return std::max(
        0, SettingOf(pack, rarity)["amount"].Int() - FamilyOf(player).taken.Get(pack["id"].Text() + "/" + rarity, 0));
}
static Json PackForClient(ServerPlayer& player, const Json& pack) {
    std::string id = pack["id"].Text();
    auto& hunter = player.Get<BountyHunterState>();
    Json told = Json::Object("id", id, "locked", IsLocked(player, id), "cooldown", hunter.ready.Get(id, 0));
    for (auto& rarity : rarities) {
        told.Set(rarity + "Current", Left(player, pack, rarity));
        told.Set(rarity + "Max", SettingOf(pack, rarity)["amount"]);
    }
    bool isHere = Runs(player) && hunter.running.pack == id;
    // An empty id says that nothing runs in this pack, also when the player is hunting in another.
    told.Set("activeBounty", isHere ? ToJson(hunter.running) : Json::Object("id", ""));
    return told;
}
Json FamilyBounties::ForClient(ServerPlayer& player) {
    Json list = Json::List(), rules = Plan(player.realm);
    for (auto& pack : rules["packs"].Items()) list.Add(PackForClient(player, pack));
    auto& family = FamilyOf(player);
    return Json::Object("list", list, "resetTime", family.dayEnds, "chestProgress", family.chestProgress, "chestGoal",
                        rules["chestGoal"], "chestClaimed", player.Get<BountyHunterState>().chestOf == family.weekEnds);
}
static void Tell(ServerPlayer& player, const std::string& packId) {
    Json pack = PackForClient(player, PackOf(player.realm, packId));
    player.Push("SquadUpdated", Json::Object("type", "UpdateBountyPack", "packId", packId, "data", pack));
}

// ---- Taking one, and fulfilling it --------------------------------------------------------------------------------

// Some have built everything, and cleared land grows back too slowly for a whole day's work.
static bool CanBeDone(ServerPlayer& player, const Json& task, const std::string& rarity) {
    constexpr int growInTime = 2;
    std::string hook = task["hook"].Text();
    if (hook == "UPGRADE_BUILDING") return task[rarity].Int() <= Home::UpgradesLeft(player);
    // With 3 obstacles a task for 5 passes and one for 6 doesn't, since two are expected to grow
    // in time. Tasks with hooks other than these two pass without a check.
    return hook != "REMOVE_BUILDING" || task[rarity].Int() <= player.Get<HomeState>().obstacles.Count() + growInTime;
}

static Json Start(Request& request) {
    ServerPlayer& player = request.player;
    Families::Edit(player);
    std::string id = request.Text("packId"), rarity = request.Text("difficulty");
    Json pack = PackOf(request.realm, id), setting = SettingOf(pack, rarity);
    auto& hunter = player.Edit<BountyHunterState>();
    if (IsLocked(player, id)) throw Refusal("REQUIREMENT_MISSING");
    // One bounty at a time across all packs, whereas the cooldown below is kept for each pack.
    if (Runs(player)) throw Refusal("ALREADY_DONE");
    if (!Processes::IsOver(player, hunter.ready.Get(id, 0))) throw Refusal("TIMEOUT_IS_ACTIVE");
    if (Left(player, pack, rarity) < 1) throw Refusal("error_limitReached");
    List<Json> tasks;
    for (auto& task : pack["data"]["list"].Items())
        if (CanBeDone(player, task, rarity)) tasks.Add(task);
    if (tasks.Empty()) throw Refusal("nothing_to_clear");
    Json task = tasks[request.realm.dice.Range(0, tasks.Count())];
    // Filled by field order. The goal is the task's number for this difficulty, stored so that a
    // later change of content doesn't move it.
    hunter.running = {id, task["id"].Text(),  rarity,
                      0,  task[rarity].Int(), player.Now() + setting["expire"].Long() * 1000};
    hunter.ready.Set(id, player.Now() + setting["cooldown"].Long() * 1000);
    auto& taken = FamilyOf(player).taken;
    // Counted on taking, not on finishing, so a bounty that expires or is cancelled still uses up
    // the family's stock.
    taken.Set(id + "/" + rarity, taken.Get(id + "/" + rarity, 0) + 1);
    Record(player, &BountyRecord::started, rarity);
    Families::Tell(request.realm, player.Face().family,
                   Json::Object("type", "UpdateBountiesPack", "packId", id, "rarity", rarity, "amount",
                                Left(player, pack, rarity), "squad_id", player.Face().family),
                   player.id);
    return Json::Object("cooldown", hunter.ready.Get(id, 0), "bounty", ToJson(hunter.running));
}

static Json Cancel(Request& request) {
    ServerPlayer& player = request.player;
    if (!Runs(player) || player.Get<BountyHunterState>().running.id != request.Text("bountyId"))
        throw Refusal("NOT_FOUND");
    Families::Edit(player);
    // Only the running bounty goes; the pack's cooldown and today's count stay as Start set them.
    // The old value is needed to know which pack to answer with.
    std::string pack = std::exchange(player.Edit<BountyHunterState>().running, {}).pack;
    return PackForClient(player, PackOf(request.realm, pack));
}

static void Fulfil(ServerPlayer& player, const RunningBounty& bounty) {
    Json setting = SettingOf(PackOf(player.realm, bounty.pack), bounty.rarity);
    // Emptied before Did reports a deed, so that Count finds nothing running should that deed
    // reach it.
    player.Edit<BountyHunterState>().running = {};
    Events::Give(player, "4", setting["creditReward"].Int());
    Families::Earn(player, 1, setting["goldCoinReward"].Int());
    Record(player, &BountyRecord::finished, bounty.rarity);
    FamilyOf(player).chestProgress++;
    player.Did("BOUNTY", 1, Json::Object("difficulty", bounty.rarity));
    // Each online member gets a list of their own, because cooldowns and the active bounty differ
    // by player.
    for (auto& member : List(Families::Edit(player).members))
        if (player.realm.IsOnline(member.id))
            player.realm.Send(member.id, "UpdateBountiesList",
                              FamilyBounties::ForClient(player.realm.FindPlayer(member.id)));
}
static void Count(ServerPlayer& player, const Deed& deed) {
    if (!Runs(player) || player.Face().family.empty()) return;
    // A copy, since Fulfil empties the stored bounty and goes on reading this one.
    RunningBounty bounty = player.Get<BountyHunterState>().running;
    Json tasks = player.realm.content.Row("bounties/data.json", "packs", bounty.pack)["data"]["list"];
    int after = bounty.current;
    for (auto& task : tasks.Items())
        if (task["id"].Text() == bounty.id) after = Goals::After(deed, task, after, bounty.goal);
    if (after == bounty.current) return;
    // Stored before Tell, which builds its message from the player's state.
    player.Edit<BountyHunterState>().running.current = after;
    after < bounty.goal ? Tell(player, bounty.pack) : Fulfil(player, bounty);
}

static Json OpenChest(Request& request) {
    ServerPlayer& player = request.player;
    // Closes a week that is over first, so its progress can't open a chest here any more; unopened
    // chests of that week go out by letter.
    auto& family = FamilyOf(player);
    if (player.Get<BountyHunterState>().chestOf == family.weekEnds) throw Refusal("ALREADY_DONE");
    Json rules = Plan(request.realm);
    if (family.chestProgress < rules["chestGoal"].Int()) throw Refusal("REQUIREMENT_MISSING");
    // This mark blocks both a second opening and, once the week is over, the letter from
    // SendChests.
    player.Edit<BountyHunterState>().chestOf = family.weekEnds;
    return Json::Object("items", Items::OpenChest(player, rules["chest"].Text()));
}

// ---- Leaderboard --------------------------------------------------------------------------------------------------

static Json Counts(const BountyRecord& record) {
    Json told = Json::Object("userId", record.id);
    for (int i = 0; i < rarities.Count(); i++) {
        told.Set("s" + rarities[i], record.started[i]);
        told.Set("f" + rarities[i], record.finished[i]);
    }
    return told;
}
// A medium bounty counts as two easy ones and a hard one as four: 3 easy, 2 medium and 1 hard give
// 3 + 4 + 4 = 11. Bounties merely started add nothing.
static int Worth(const BountyRecord& record) {
    return record.finished[0] + 2 * record.finished[1] + 4 * record.finished[2];
}
// Takes the records by value, so sorting leaves the family's stored order alone.
static Json Board(const char* type, List<BountyRecord> records) {
    records.Sort([](auto& a, auto& b) { return Worth(a) > Worth(b); });
    Json members = Json::List();
    for (auto& record : records) members.Add(Counts(record));
    return Json::Object("type", type, "members", members);
}
// Families that hunt are few among those of the server's own players: they are found by their documents.
static Json BestFamilies(Realm& realm) {
    // The query below reads the database, so changes are flushed to it first.
    realm.Flush();
    List<BountyRecord> sums;
    // Only the first 1000 families by rank are summed up, so one further down is missing however
    // many bounties it has finished.
    for (auto& row : realm.database.Ask("SELECT id FROM family ORDER BY rank DESC LIMIT 1000")) {
        // A record serves as the sum here, with the family's id in place of a player's.
        BountyRecord sum{row.Text(0)};
        for (auto& record : realm.Family(sum.id).Get<FamilyBountyState>().ever)
            for (int i = 0; i < rarities.Count(); i++) {
                sum.started[i] += record.started[i];
                sum.finished[i] += record.finished[i];
            }
        if (Worth(sum) > 0) sums.Add(sum);
    }
    sums.Sort([](auto& a, auto& b) { return Worth(a) > Worth(b); });
    Json squads = Json::List();
    for (int i = 0; i < std::min(sums.Count(), 100); i++) {
        auto& family = realm.Family(sums[i].id).Get<FamilyState>();
        Json told = Counts(sums[i]);
        told.Merge(Json::Object("squadId", sums[i].id, "name", family.name, "flag", family.flag));
        squads.Add(told);
    }
    return Json::Object("type", "all_time", "squads", squads);
}
static Json Leaders(Request& request) {
    Json members = Json::List(), families = Json::List();
    members.Add(Board("weekly", FamilyOf(request.player).week));
    members.Add(Board("all_time", FamilyOf(request.player).ever));
    families.Add(BestFamilies(request.realm));
    return Json::Object("data", members, "data_global", families);
}

static Subject familyBounties("familyBounties", [](Subject& on) {
    on.OnDeed(Count);
    on.Request("GetRandomBounty", Start);
    on.Request("CancelBounty", Cancel);
    on.Request("OpenBountyChest", OpenChest);
    on.Request("GetBountyLeaderboard", Leaders);
});

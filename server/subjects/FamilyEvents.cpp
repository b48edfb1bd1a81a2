/*
 * Counts what players do toward three live events and answers the requests that go with them. A
 * deed reaches three handlers, which look up their own event, drop deeds outside its run, store
 * the progress and send it out. Showdown points belong to single players and are summed by family
 * on demand, family tasks are one state shared by the family, and clues are kept for each player.
 * Stored task progress carries the start of its run, so progress from an earlier run counts as
 * empty without being cleared. Family tasks pay at once, while clues and pictures wait for a claim
 * or for GiveLeftRewards.
 */
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"

// Live events of families: showdowns, lists of tasks, and the hunt for clues before Christmas.

static constexpr int64_t day = 86'400'000;

// Goes over a copy of the member list, so the loop doesn't depend on that list staying as it is
// while messages go out.
static void TellFamily(ServerPlayer& player, const std::string& key, const Json& meta) {
    for (auto& member : List(Families::Edit(player).members))
        if (player.realm.IsOnline(member.id)) Events::Tell(player.realm.FindPlayer(member.id), key, meta);
}
// Whole days since the start, cut off: 36 hours in gives 1. A time shortly before the start would
// also give 0, so callers check Runs first.
static int DayOf(const EventRun& run, int64_t now) { return int((now - run.start) / day); }  // from 0 on

// ---- Showdowns -----------------------------------------------------------------------------------------------------

static constexpr const char* showdown = "alliance_event";

// What the members have, in all families.
static List<std::pair<std::string, int64_t>> FamilyStandings(ServerPlayer& player, const EventRun& run) {
    // Has to come before the query below, which reads the families from what this has stored.
    auto standings = Events::Standings(player, run);  // also stores who lives where
    Map<std::string, std::string> families;
    for (auto& row : player.realm.database.Ask("SELECT id, family FROM player WHERE family != ''"))
        families.Set(row.Text(0), row.Text(1));
    // Players without a family drop out here, and a family none of whose members has a standing
    // doesn't appear at all.
    Map<std::string, int64_t> sums;
    for (auto& standing : standings)
        if (std::string family = families.Get(standing.player, ""); !family.empty())
            sums.Set(family, sums.Get(family, 0) + standing.value);
    List<std::pair<std::string, int64_t>> all;
    for (auto& [family, value] : sums) all.Add({family, value});
    all.Sort([](auto& a, auto& b) { return a.second > b.second; });
    return all;
}
// Found once: members may leave after the end. Who joined since then has no part in it.
struct FamilyShowdownState {
    int64_t run = 0;
    int place = 0;
};
FIELDS(FamilyShowdownState, run, place)
int Showdowns::Place(ServerPlayer& player, const EventRun& run) {
    // Gives the place from 1 on, or 0 for a player without a family, for one who joined at the end
    // or later, and for a family without standings. The join date is tested before the stored
    // place is used, because that place is shared by the whole family.
    std::string id = player.Face().family;
    if (id.empty() || ::Families::Edit(player).Member(player.id)->joinDate >= run.end) return 0;
    auto& family = player.realm.Family(id);
    // The first call for a run fixes the place for good, so it belongs after the last points are
    // in; an earlier call would freeze an interim place.
    if (family.Get<FamilyShowdownState>().run != run.start) {
        FamilyNeighbours::Settle(player.realm);
        int place = 0;
        auto all = FamilyStandings(player, run);
        for (int i = 0; i < all.Count(); i++)
            if (all[i].first == id) place = i + 1;
        family.Edit<FamilyShowdownState>() = {run.start, place};
    }
    return family.Get<FamilyShowdownState>().place;
}
Json Showdowns::Meta(ServerPlayer& player, const EventRun& run) {
    // Nothing is stored for the family: the sum is made anew from the present members, so it
    // changes when somebody joins or leaves.
    int64_t points = 0;
    if (auto family = ::Families::Of(player))
        for (auto& member : family->members) points += Events::Points(player.realm.FindPlayer(member.id), run);
    return Json::Object("points", points, "inGracePeriod", run.InGrace(player.Now()), "startedAt", run.start);
}
void Showdowns::TellPoints(Realm& realm, const std::string& family) {
    for (auto& member : List(realm.Family(family).Get<FamilyState>().members))
        if (ServerPlayer& player = realm.FindPlayer(member.id); player.Online())
            if (EventRun run = Events::Find(player, showdown); run.Runs(player.Now()))
                Events::Tell(player, showdown, Meta(player, run));
}

// Counts how often the league's name changes on the way up to the player's rank. With divisions A
// from 0, A from 100 and B from 200, rank 150 gives 0 and rank 250 gives 1. This needs divisions
// in rising order of "min", with those of one league side by side. A rank below the first division
// also gives 0.
static int LeagueOf(ServerPlayer& player) {
    int league = -1;
    std::string name;
    Json divisions = player.realm.content.Read("leagues/leagues.json")["items"];
    for (auto& division : divisions.Items()) {
        if (division["min"].Int() > player.Face().rank) break;
        league += std::exchange(name, division["league"].Text()) != division["league"].Text();
    }
    return std::max(0, league);
}
// The two lowest leagues count full victories only; all others have a number for each star.
static int PlaceInPoints(ServerPlayer& player, const Deed& deed) {
    // The result is an index into the rule's "points"; a negative one means that the deed earns
    // nothing.
    if (deed.name != "MULTIPLAYER_BATTLE")
        return List<std::string>{"easy", "medium", "hard"}.IndexOf(deed.about["difficulty"].Text());
    int league = LeagueOf(player), stars = deed.about["stars"].Int();
    // Two stars in league 1 give -1, three stars there give 1 * 3 - 3 + 3 = 3, and two stars in
    // league 2 give 2 * 3 - 3 + 2 = 5. League 0 has the single index 0.
    return league < 2 && stars < 3 ? -1 : league == 0 ? 0 : league * 3 - 3 + stars;
}
static void CountForShowdown(ServerPlayer& player, const Deed& deed) {
    // Deeds that aren't named here end at the empty name below, before any event is looked up.
    static const Map<std::string, std::string> ruleOf{
        {"MULTIPLAYER_BATTLE", "battle"}, {"BOUNTY", "bounty"}, {"DAILY_JOB", "dailyQuest"}};
    std::string name = ruleOf.Get(deed.name, "");
    if (name.empty() || player.Face().family.empty()) return;
    EventRun run = Events::Find(player, showdown);
    if (!run.Runs(deed.at)) return;
    Json rule = run.rules[name];
    int today = DayOf(run, deed.at) + 1, place = PlaceInPoints(player, deed);
    auto days = FromJson<List<int>>(rule["bonus"]);
    // The rule names its days from 1 on, hence the + 1 above. On other days, or with an index
    // outside the list of points, the deed counts for nothing.
    if (!days.Contains(today) || place < 0 || place >= rule["points"].Count()) return;
    int gained = rule["points"][place].Int() * deed.amount;
    // Must come before the messages, since Meta adds up the stored points and would otherwise send
    // the old sum.
    Events::Add(player, run, gained);
    TellFamily(player, showdown, Showdowns::Meta(player, run));
    Events::Tell(player, showdown, Json::Object("gained", gained, "show", gained > 0));
}

Json Showdowns::Families(Request& request, const EventRun& run) {
    ServerPlayer& player = request.player;
    FamilyNeighbours::Settle(player.realm);
    auto all = FamilyStandings(player, run);
    Json items = Json::List(), answer = Json::Object("currentPosition", 0, "currentScore", 0, "items", items);
    int limit = Clamp(request["limit"].Int(100), 1, 100);
    // Runs through all families even past the limit, so that the player's own is found wherever it
    // stands. With limit 10 and the own family in place 37, the answer has ten items and a
    // currentPosition of 37.
    for (int i = 0; i < all.Count(); i++) {
        auto& [id, value] = all[i];
        if (id == player.Face().family) answer.Merge(Json::Object("currentPosition", i + 1, "currentScore", value));
        if (i >= limit) continue;
        auto& family = request.realm.Family(id).Get<FamilyState>();
        items.Add(Json::Object("foreignId", id, "value", value, "meta",
                               Json::Object("name", family.name, "flag", family.flag)));
    }
    return answer;
}
static Json TopMembers(Request& request) {
    auto& members = Families::Edit(request.player).members;
    // The last argument keeps those players who are in the asking player's family now.
    return Events::Leaders(request, Events::Find(request.player, showdown), {}, [&](const std::string& player) {
        return members.Any([&](auto& member) { return member.id == player; });
    });
}

// ---- Lists of tasks ------------------------------------------------------------------------------------------------

// Progress by day and place in its list: "3.0".
struct TaskProgress {
    int64_t run = 0;  // when it began
    // Both numbers count from 0, so "3.0" is the first task of the fourth day. A missing key means
    // 0.
    Map<std::string, int> values;
};
struct FamilyTaskState {
    TaskProgress progress;
    // Bonuses are paid from the front of the list, so this count is also the index of the next one
    // due.
    int finished = 0, bonuses = 0;  // that are paid
};
struct ClueState {
    TaskProgress progress;
    // Tasks and pictures share this list, so no picture may have the key of a task: claiming one
    // would mark the other as claimed too.
    List<std::string> claimed;  // tasks and pictures
};
FIELDS(TaskProgress, run, values)
FIELDS(FamilyTaskState, progress, finished, bonuses)
FIELDS(ClueState, progress, claimed)

// A list opens with its day. Returns the tasks that this has finished.
static List<Json> Advance(TaskProgress& progress, const EventRun& run, const Deed& deed, bool& changed) {
    List<Json> finished;
    Json days = run.rules["tasks"];
    // Lists of earlier days stay open beside today's. The upper bound matters when the run goes on
    // longer than there are lists.
    for (int i = 0; i <= std::min(DayOf(run, deed.at), days.Count() - 1); i++)
        for (int k = 0; k < days[i].Count(); k++) {
            Json task = days[i][k];
            std::string place = Format("{0}.{1}", i, k);
            int goal = task["requirement"].Int(), before = progress.values.Get(place, 0);
            int after = Goals::After(deed, task, before, goal);
            // A task is reported on any change that leaves it at its goal or above. That it's paid
            // once therefore rests on Goals::After leaving a reached value alone.
            if (after == before) continue;
            // Kept apart from the finished tasks, because progress that finishes nothing must be
            // stored as well.
            changed = true;
            progress.values.Set(place, after);
            if (after >= goal) finished.Add(task);
        }
    return finished;
}
static Json ListsForClient(const TaskProgress& progress, const EventRun& run, int64_t now,
                           const List<std::string>& claimed = {}) {
    Json lists = Json::List(), days = run.rules["tasks"];
    for (int i = 0; i < days.Count(); i++) {
        Json tasks = Json::List();
        for (int k = 0; k < days[i].Count(); k++) {
            // The copy keeps this player's value and claimed mark out of the event's own rules.
            Json task = days[i][k].Copy();
            task.Set("value", progress.values.Get(Format("{0}.{1}", i, k), 0));
            task.Set("claimed", claimed.Contains(task["key"].Text()));
            tasks.Add(task);
        }
        // Lists not yet open are sent too, with their opening time: the third one, i = 2, opens
        // two days after the start. An open list has 0 instead.
        int64_t opens = run.start + i * day;
        lists.Add(Json::Object("day", i + 1, "unlocksAt", opens > now ? opens : 0, "tasks", tasks));
    }
    return lists;
}

static constexpr const char* challenge = "alliance_challenge_event";

// Returns a copy, so changes last only when the caller stores them. Without a family, or with
// progress from another run, it starts empty.
static FamilyTaskState TasksIn(ServerPlayer& player, const EventRun& run) {
    if (player.Face().family.empty()) return {{run.start, {}}};
    auto& state = player.realm.Family(player.Face().family).Get<FamilyTaskState>();
    return state.progress.run == run.start ? state : FamilyTaskState{{run.start, {}}};
}
Json FamilyTasks::Meta(ServerPlayer& player, const EventRun& run) {
    FamilyTaskState state = TasksIn(player, run);
    Json bonuses = Json::List(), rules = run.rules["bonuses"];
    for (int i = 0; i < rules.Count(); i++)
        bonuses.Add(Json::Object("tasks", rules[i]["tasks"], "claimed", i < state.bonuses));
    return Json::Object("days", run.rules["duration"], "finished", state.finished, "bonuses", bonuses, "tasks",
                        ListsForClient(state.progress, run, player.Now()));
}

// The money goes to the family and not to the player. Any currency other than TECH_POINTS is added
// to the credits.
static void Pay(ServerPlayer& player, const Json& reward) {
    auto& family = Families::Edit(player);
    (reward["currency"].Text() == "TECH_POINTS" ? family.techPoints : family.credits) += reward["amount"].Int();
}
static void CountForFamily(ServerPlayer& player, const Deed& deed) {
    if (player.Face().family.empty()) return;
    EventRun run = Events::Find(player, challenge);
    auto& latest = player.realm.Family(player.Face().family).Get<FamilyTaskState>().progress;
    // Without this test, a deed for an older run would make TasksIn start empty, and storing that
    // would wipe out the family's progress in the newer run.
    if (!run.Runs(deed.at) || latest.run > run.start) return;  // the others have begun the next one
    FamilyTaskState state = TasksIn(player, run);
    bool changed = false;
    auto finished = Advance(state.progress, run, deed, changed);
    if (!changed) return;
    for (auto& task : finished) {
        Pay(player, task);
        Families::Reward(player, "familyEvent", "familyEvents");
    }
    state.finished += finished.Count();
    Json bonuses = run.rules["bonuses"];
    // One deed can reach several bonuses, so this is a loop. With bonuses at 5 and 10 tasks, going
    // from 4 to 5 pays the first and stops at the second. The numbers of tasks must rise along the
    // list, as the loop ends at the first one not reached.
    for (; state.bonuses < bonuses.Count() && bonuses[state.bonuses]["tasks"].Int() <= state.finished; state.bonuses++)
        Pay(player, bonuses[state.bonuses]);
    // Stored before the message, because Meta reads the family's state again.
    player.realm.Family(player.Face().family).Edit<FamilyTaskState>() = state;
    if (!finished.Empty()) FamilyTrade::TellMoney(player, 0, "");
    TellFamily(player, challenge, FamilyTasks::Meta(player, run));
}

// ---- Clues ---------------------------------------------------------------------------------------------------------

static constexpr const char* clueHunt = "xmas_challenge_event";

// Like TasksIn, but for the player's own progress: a copy, empty if the stored one is from another
// run.
static ClueState CluesIn(ServerPlayer& player, const EventRun& run) {
    auto& state = player.Get<ClueState>();
    return state.progress.run == run.start ? state : ClueState{{run.start, {}}};
}
// One for each claimed task.
static int Clues(const ClueState& state, const EventRun& run) {
    int clues = 0;
    Json days = run.rules["tasks"];
    // Only the first task of a day can bring a clue; claims, too, look at index 0 alone.
    for (auto& list : days.Items()) clues += state.claimed.Contains(list[0]["key"].Text());
    return clues;
}
Json ClueHunts::Meta(ServerPlayer& player, const EventRun& run) {
    ClueState state = CluesIn(player, run);
    Json pictures = Json::List(), rules = run.rules["images"];
    // Clues aren't used up: the same count is held against each picture. With pictures at 2 and 4
    // clues, a player with 3 can claim the first but not yet the second.
    for (auto& picture : rules.Items())
        pictures.Add(Json::Object("key", picture["key"], "claimed", state.claimed.Contains(picture["key"].Text()),
                                  "claimable", Clues(state, run) >= picture["clues"].Int()));
    return Json::Object("days", run.rules["duration"], "inGracePeriod", run.InGrace(player.Now()), "images", pictures,
                        "tasks", ListsForClient(state.progress, run, player.Now(), state.claimed));
}
static void CountForClues(ServerPlayer& player, const Deed& deed) {
    EventRun run = Events::Find(player, clueHunt);
    if (player.Face().family.empty() || !run.Runs(deed.at)) return;
    ClueState state = CluesIn(player, run);
    bool changed = false;
    // The finished tasks are ignored here, since their rewards are given on a claim and not at
    // once.
    Advance(state.progress, run, deed, changed);
    if (!changed) return;
    player.Edit<ClueState>() = state;
    Events::Join(player, run);
    Events::Tell(player, clueHunt, ClueHunts::Meta(player, run));
}
// The parameter hides the constant of the same name: it's an index from 0 and no length of time.
static bool IsFinished(const ClueState& state, const Json& days, int day) {
    return state.progress.values.Get(Format("{0}.0", day), 0) >= days[day][0]["requirement"].Int();
}
// The last clues may finish pictures.
Json ClueHunts::GiveLeftRewards(ServerPlayer& player, const EventRun& run) {
    ClueState state = CluesIn(player, run);
    Json given = Json::List(), days = run.rules["tasks"], pictures = run.rules["images"];
    // A task holds its own item and amount, so it's passed as both arguments. A picture with
    // several rewards puts its key in the list once for each, which does no harm as the list is
    // only searched.
    auto claim = [&](const Json& from, const Json& item) {
        given.Add(Purse::GrantItem(player, item["itemId"].Text(), item["amount"].Int()));
        state.claimed.Add(from["key"].Text());
    };
    auto waits = [&](const Json& from) { return !state.claimed.Contains(from["key"].Text()); };
    // Tasks go first, since each one claimed here adds a clue that the pictures below are measured
    // by.
    for (int i = 0; i < days.Count(); i++)
        if (IsFinished(state, days, i) && waits(days[i][0])) claim(days[i][0], days[i][0]);
    // Whether the picture waits is asked once, before its rewards. Asked for each item, it would
    // stop after the first, which already marks the picture as claimed.
    for (auto& picture : pictures.Items())
        if (Clues(state, run) >= picture["clues"].Int() && waits(picture))
            for (auto& item : picture["rewards"].Items()) claim(picture, item);
    // With the marks stored, a second call for the same run finds nothing waiting and gives an
    // empty list.
    player.Edit<ClueState>() = state;
    return given;
}

static Json ClaimClue(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Paying(player, clueHunt);
    ClueState state = CluesIn(player, run);
    std::string key = request.Text("key");
    Json days = run.rules["tasks"];
    // Finds the day by the key of its first task. Other tasks of the day aren't looked at, so
    // their keys end in NOT_FOUND.
    for (int i = 0; i < days.Count(); i++) {
        Json task = days[i][0];
        if (task["key"].Text() != key) continue;
        if (!IsFinished(state, days, i)) throw Refusal("REQUIREMENT_MISSING");
        if (state.claimed.Contains(key)) throw Refusal("ALREADY_DONE");
        state.claimed.Add(key);
        player.Edit<ClueState>() = state;
        return Json::Object("rewards", Purse::GrantItem(player, task["itemId"].Text(), task["amount"].Int()));
    }
    throw Refusal("NOT_FOUND");
}
// One picture after the other.
static Json ClaimPicture(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Paying(player, clueHunt);
    ClueState state = CluesIn(player, run);
    Json pictures = run.rules["images"], rewards = Json::List();
    for (auto& picture : pictures.Items()) {
        std::string key = picture["key"].Text();
        bool isClaimed = state.claimed.Contains(key);
        // All pictures before the wanted one must be claimed: asking for the third while the
        // second is open is refused at the second. An unknown key therefore gives NOT_FOUND only
        // when all pictures are claimed, otherwise REQUIREMENT_MISSING.
        if (key != request.Text("key")) {
            if (!isClaimed) throw Refusal("REQUIREMENT_MISSING");
            continue;
        }
        if (isClaimed) throw Refusal("ALREADY_DONE");
        if (Clues(state, run) < picture["clues"].Int()) throw Refusal("REQUIREMENT_MISSING");
        state.claimed.Add(key);
        player.Edit<ClueState>() = state;
        for (auto& item : picture["rewards"].Items())
            rewards.Add(Purse::GrantItem(player, item["itemId"].Text(), item["amount"].Int()));
        return Json::Object("rewards", rewards, "flagId", 0);
    }
    throw Refusal("NOT_FOUND");
}

// All three handlers see the same deed, so one battle can count for a showdown, a family task and
// a clue at once.
static Subject familyEvents("familyEvents", [](Subject& on) {
    on.OnDeed(CountForShowdown);
    on.OnDeed(CountForFamily);
    on.OnDeed(CountForClues);
    on.Request("AllianceEvent/GetTopSquads",
               [](Request& request) { return Showdowns::Families(request, Events::Find(request.player, showdown)); });
    on.Request("AllianceEvent/GetTopMembers", TopMembers);
    on.Request("XmasChallengeEvent/ClaimReward", ClaimClue);
    on.Request("XmasChallengeEvent/ClaimDelivery", ClaimPicture);
});

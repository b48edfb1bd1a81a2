/*
 * Works out which live events run for a player, turns deeds into points, and ends and pays each
 * run. Runs aren't stored: RunOf builds them from the calendar and the clock, while a player's
 * part is an EventProgress, found by key and start, with scores for the boards in the database.
 * Deeds pass from Count through Advance to the progress, the board and the client. Settle then
 * closes a run in two steps, first EndRun with the prize for the place, later PayRun with the
 * unclaimed rewards, which also removes the progress. Deeds have to be counted before Settle sees
 * the end of their run.
 */
#include "server/subjects/Events.h"

#include "base/Dates.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subjects.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Neighbours.h"
#include "server/subjects/News.h"
#include "server/subjects/Shop.h"
#include "server/subjects/Wars.h"

// The calendar of live events, and those with a track of rewards: races, holidays, and the first weeks of new players.

// What a player did in one run. It stays until everything is paid.
struct EventProgress {
    // The group is kept beside the key so that a run can still be settled when the calendar no
    // longer lists it.
    std::string key, group;
    // Part of the identity: the same key with another start is another run, with points and claims
    // of its own.
    int64_t start = 0;
    int points = 0;
    List<int> claimed;  // levels
    bool hasPremium = false;
    bool isOver = false;  // and the prize for the place was given
};
struct EventState {
    List<EventProgress> runs;
    List<std::string> announced;  // that run, as the client knows
};
FIELDS(EventProgress, key, group, start, points, claimed, hasPremium, isOver)
FIELDS(EventState, runs, announced)

static constexpr int64_t day = 86'400'000;

// ---- The calendar --------------------------------------------------------------------------------------------------

static int64_t DateIn(int year, const std::string& monthAndDay) {
    // Takes month and day, like 12-24. A part that is no number becomes 1, but both parts have to
    // be there.
    auto parts = Split(monthAndDay, '-');
    return DateTime(year, ParseInt(parts[0]).value_or(1), ParseInt(parts[1]).value_or(1)).UnixMilliseconds();
}

// The days or minutes of its calendar entry.
static int64_t LengthOf(const Json& entry) {
    int64_t minutes = 0;
    // Phases are in minutes and add up: 1440 and 2880 make three days. The days of the entry count
    // only if that sum is zero.
    Json phases = entry["phases"];
    for (auto& phase : phases.Members()) minutes += phase.value.Long();
    return minutes ? minutes * 60'000 : entry["days"].Long() * day;
}
static EventRun RunOf(ServerPlayer& player, const Json& entry, int64_t grace) {
    EventRun run{entry["key"].Text(), entry["group"].Text()};
    // For what was done earlier, the run of that time.
    int64_t now = player.DeedTime(), first = entry["from"].Long() * day, length = LengthOf(entry);
    // Personal events count from the day the player was made, so two players may be in different
    // stretches of the same event.
    if (entry["player"].Bool()) {
        run.start = player.Face().createdAt + first;
    } else if (int64_t period = entry["every"].Long() * day) {
        int64_t monday = 4 * day;  // 5 January 1970
        // Steps back to the latest start. In days since 1970, with a period of 14, 2 days after
        // Monday and now at 25: (25 - 4 - 2) % 14 is 5, so the run began on day 20, which is 4 + 2
        // + 14. Periods of whole weeks keep the weekday.
        run.start = now - (now - monday - first) % period;
        run.next = run.start + period;
    } else if (!entry["date"].Present()) {  // one follows the other without a pause
        // The length divides, so such an entry needs phases or days.
        run.start = now - now % length;
        run.next = run.start + length;
    } else {
        std::string date = entry["date"].Text();
        int year = DateTime::FromUnixMilliseconds(now).Year();
        // A date still to come this year means the run of last year. One that starts on 12-20 and
        // lasts 20 days is thus still found on 3 January.
        if (DateIn(year, date) > now) year--;
        run.start = DateIn(year, date);
        run.next = DateIn(year + 1, date);
    }
    run.end = run.start + length;
    // These two groups have no time of grace: what is left is paid as soon as they end.
    run.graceEnd = run.group == "rise" || run.group == "war" ? run.end : run.end + grace;
    // A war has its rules in the calendar entry itself; the others have a file named by their key.
    run.rules = run.group == "war" ? entry : player.realm.content.Read("events/types/" + run.key + ".json");
    return run;
}
// Gives one run for each entry, built anew at every call. It may be over already, or for a
// personal event not begun, so callers have to test the time themselves.
static List<EventRun> Calendar(ServerPlayer& player) {
    Json calendar = player.realm.content.Read("events/calendar.json"), entries = calendar["items"];
    List<EventRun> runs;
    for (auto& entry : entries.Items()) runs.Add(RunOf(player, entry, calendar["graceHours"].Long() * 3'600'000));
    return runs;
}

EventRun Events::Find(ServerPlayer& player, const std::string& key) {
    for (auto& run : Calendar(player))
        if (run.key == key) return run;
    throw Refusal("NOT_FOUND");
}
List<EventRun> Events::OfGroup(ServerPlayer& player, const std::string& group) {
    return Calendar(player).Where([&](auto& run) { return run.group == group; });
}
// The calendar picks the run by the time of the deed, but here it must run at the present time.
EventRun Events::Running(ServerPlayer& player, const std::string& key) {
    EventRun run = Find(player, key);
    if (!run.Runs(player.Now())) throw Refusal("EVENT_HAS_ALREADY_ENDED");
    return run;
}

// For claims: a run in its time of grace will do, and for anything else Running decides or
// refuses.
EventRun Events::Paying(ServerPlayer& player, const std::string& key) {
    EventRun run = Find(player, key);
    return run.InGrace(player.Now()) ? run : Running(player, key);
}

// ---- A player's track ----------------------------------------------------------------------------------------------

static bool HasTrack(const EventRun& run) { return run.rules["levels"].Present(); }

// Returns a copy, or an empty progress for a run the player has no part in yet. Looking at an
// event therefore adds nothing to the state.
static EventProgress ProgressIn(ServerPlayer& player, const EventRun& run) {
    auto progress =
        player.Get<EventState>().runs.Find([&](auto& each) { return each.key == run.key && each.start == run.start; });
    return progress ? *progress : EventProgress{run.key, run.group, run.start};
}
// Adds the progress if there is none. The reference points into the list, so don't hold it while
// runs are added or removed. The clean-up of old boards happens just when a progress is added; it
// compares names as text, which follows time as long as the start times have equally many digits.
static EventProgress& EditProgress(ServerPlayer& player, const EventRun& run) {
    auto& runs = player.Edit<EventState>().runs;
    auto progress = runs.Find([&](auto& each) { return each.key == run.key && each.start == run.start; });
    if (progress) return *progress;
    // Whoever was away for a year still gets the prize for his place.
    player.realm.database.Run("DELETE FROM score WHERE event > ? AND event < ?", run.key + "@",
                              run.key + "@" + ToText(run.start - 400 * day));
    return runs.Add({run.key, run.group, run.start});
}

// Each level needs its points by itself; the next one begins when it is full.
struct FilledLevel {
    int level = 1, value = 0;
};
// With levels of 100, 200 and 300, 250 points fill the first and leave 150 in the second, so the
// result is level 2 with 150. Points beyond the last level are cut: 700 gives level 3 with 300.
// Exactly 100 is level 2 with 0. Without levels it is level 1 with 0.
static FilledLevel LastLevel(const Json& levels, int points) {
    for (int i = 0; i < levels.Count(); i++) {
        int needed = levels[i]["requirement"].Int();
        if (points < needed || i + 1 == levels.Count()) return {i + 1, std::min(points, needed)};
        points -= needed;
    }
    return {};
}
// Levels before the last one are full, those after it empty. This needs the levels numbered from 1
// in the order of the table, as LastLevel counts by index.
static int ValueOf(const Json& level, const FilledLevel& last) {
    int number = level["level"].Int();
    return number < last.level ? level["requirement"].Int() : number == last.level ? last.value : 0;
}
// The level that LastLevel names is itself full only at the end of the track; otherwise a full
// level has already moved on to the next.
static bool IsFull(const Json& level, const FilledLevel& last) {
    return ValueOf(level, last) >= level["requirement"].Int();
}

static Json PlaceOnTrack(const EventProgress& progress, const Json& levels) {
    FilledLevel last = LastLevel(levels, progress.points);
    return Json::Object("totalValue", progress.points, "lastLevel", last.level, "value", last.value);
}
static Json TrackMeta(ServerPlayer& player, const EventRun& run) {
    EventProgress progress = ProgressIn(player, run);
    Json levels = run.rules["levels"], rewards = Json::List(), meta = PlaceOnTrack(progress, levels);
    FilledLevel last = LastLevel(levels, progress.points);
    for (auto& level : levels.Items()) {
        // A copy, as value and claimed belong to this player and must not get into the rules.
        Json reward = level.Copy();
        reward.Set("value", ValueOf(level, last));
        reward.Set("claimed", progress.claimed.Contains(level["level"].Int()));
        rewards.Add(reward);
    }
    meta.Merge(Json::Object("hasPremium", progress.hasPremium, "show", true, "inGracePeriod", run.InGrace(player.Now()),
                            "rewards", rewards));
    return meta;
}

// The free prize of a level, and the one for holders of the pass.
static Json GrantLevel(ServerPlayer& player, const Json& level, bool free, bool premium) {
    // The two flags let a level be paid in parts: Claim gives the free part, and the premium one
    // to holders; GivePass adds only the premium part later. Nothing is checked or marked as
    // claimed here, so that is up to the caller.
    Json items = Json::List();
    for (auto& item : level["items"].Items())
        if (item["isPremium"].Bool() ? premium : free)
            items.Add(Purse::GrantItem(player, item["itemId"].Text(), item["amount"].Int()));
    return items;
}

// The points are the new total, not a gain. Progress, board and client are brought up to it
// together; changing the progress alone would leave the board behind.
static void Advance(ServerPlayer& player, const EventRun& run, int points) {
    auto& progress = EditProgress(player, run);
    progress.points = points;
    Events::Score(player, run, points);
    Json place = PlaceOnTrack(progress, run.rules["levels"]);
    Events::Tell(player, run.key, place, true);
    if (run.group != "rise") return;
    place.Set("key", run.key);
    player.Push("UPDATE_BIG_EVENT", place);
}

// Deeds are points, or bring what the event is played with.
static void Count(ServerPlayer& player, const Deed& deed) {
    for (auto& run : Calendar(player)) {
        // Tested with the time of the deed, so one that is counted late still belongs to the run
        // in which it was done.
        if (!run.Runs(deed.at)) continue;
        // Comes before the test for a track, as events without levels also hand out what they are
        // played with.
        if (int found = run.rules["found"][deed.name].Int()) Events::Give(player, run.rules["token"].Text(), found);
        if (!HasTrack(run)) continue;
        int before = ProgressIn(player, run).points, after = Goals::After(deed, run.rules, before, INT32_MAX);
        if (after != before) Advance(player, run, after);
    }
}

static Json Claim(Request& request, const std::string& key) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Paying(player, key);
    Json levels = run.rules["levels"];
    int number = request.Amount("level", levels.Count());
    auto& progress = EditProgress(player, run);
    // Levels count from 1, their rows from 0. During the time of grace the points stand still, but
    // full levels can be claimed.
    if (!IsFull(levels[number - 1], LastLevel(levels, progress.points))) throw Refusal("REQUIREMENT_MISSING");
    if (progress.claimed.Contains(number)) throw Refusal("ALREADY_DONE");
    // Marked before the items are granted, so that the level is taken from here on.
    progress.claimed.Add(number);
    bool premium = progress.hasPremium;
    return Json::Object("items", GrantLevel(player, levels[number - 1], true, premium));
}

// The pass also brings the prizes of the levels that were claimed without it.
static void GivePass(ServerPlayer& player, const EventRun& run) {
    auto& progress = EditProgress(player, run);
    // Sets the pass and tells whether it was there before, so a second one is refused before
    // anything is granted.
    if (std::exchange(progress.hasPremium, true)) throw Refusal("ALREADY_DONE");
    // Only the premium part, since the free one came with the claim. Levels not claimed yet need
    // nothing here: Claim and GiveLeftRewards look at hasPremium.
    for (int level : List<int>(progress.claimed))
        Events::Send(player, GrantLevel(player, run.rules["levels"][level - 1], false, true));
    Events::Tell(player, run.key, Json::Object("hasPremium", true), true);
}

// ---- Leaderboards --------------------------------------------------------------------------------------------------

void Events::Score(ServerPlayer& player, const EventRun& run, int64_t value) {
    auto& database = player.realm.database;
    // Replaces the value instead of adding to it, so callers give the total.
    database.Run("INSERT INTO score VALUES (?, ?, ?, '') ON CONFLICT DO UPDATE SET value = excluded.value", run.Board(),
                 player.id, value);
}

// Makes sure there is a progress, as Settle ends and pays only runs that have one.
void Events::Join(ServerPlayer& player, const EventRun& run) { EditProgress(player, run); }
// Takes a gain, unlike Advance, and doesn't tell the client.
void Events::Add(ServerPlayer& player, const EventRun& run, int points) {
    auto& progress = EditProgress(player, run);
    progress.points += points;
    Score(player, run, progress.points);
}

// Neighbours gather at a steady pace, each as well as it can; in the end the best of them fills the track.
static int64_t PointsOfNeighbour(ServerPlayer& player, const std::string& id, const EventRun& run) {
    // The seed is made from the day of the start and the number in the id, after its first letter.
    // So a neighbour has the same skill at each look during one run and another in the next, with
    // nothing stored.
    Random random(uint64_t(run.start / day) * 1000 + uint64_t(ParseInt(id.substr(1)).value_or(0)));
    float skill = random.Value(), length = float(std::max<int64_t>(1, run.end - run.start));
    // The share of the run that has passed; it stops at the end, so final places don't move any
    // more.
    float passed = float(std::min(player.Now(), run.end) - run.start) / length;
    // With a best of 5000, a skill of 0.5 and half the time gone, this gives 1250.
    if (int best = run.rules["neighbourBest"].Int()) return int64_t(float(best) * skill * passed);
    // Written as WaveEvents::End packs its score: 10 whole waves give 1,000,220, which is wave 10
    // and 220 seconds.
    if (!HasTrack(run)) return int64_t(20 * skill * passed) * 100'022;  // a wave lands every 20 seconds
    int64_t all = 0;
    for (auto& level : run.rules["levels"].Items()) all += level["requirement"].Long();
    // The skill is squared here, so few neighbours come near the whole track.
    return int64_t(float(all) * skill * skill * passed);
}
int64_t Events::Points(ServerPlayer& player, const EventRun& run) {
    if (player.Face().isNeighbour) return PointsOfNeighbour(player, player.id, run);
    return player.realm.database.One("SELECT value FROM score WHERE event = ? AND owner = ?", run.Board(), player.id)
        .Long(0);
}
List<EventStanding> Events::Standings(ServerPlayer& player, const EventRun& run) {
    Neighbours::Settle(player.realm);
    player.realm.Flush();
    List<EventStanding> all;
    for (auto& row : player.realm.database.Ask("SELECT owner, value FROM score WHERE event = ?", run.Board()))
        all.Add({row.Text(0), row.Long(1)});
    for (auto& row : player.realm.database.Ask("SELECT id FROM player WHERE is_neighbour = 1"))
        all.Add({row.Text(0), PointsOfNeighbour(player, row.Text(0), run)});
    // Whoever has no points has no place either, and so gets no prize for one.
    all.RemoveAll([](auto& each) { return each.value < 1; });
    all.Sort([](auto& a, auto& b) { return a.value > b.value; });
    return all;
}
// Places count from 1 in the sorted list; 0 means not on it.
static int PlaceOf(const List<EventStanding>& standings, const std::string& player) {
    for (int i = 0; i < standings.Count(); i++)
        if (standings[i].player == player) return i + 1;
    return 0;
}

Json Events::Leaders(Request& request, const EventRun& run, const std::function<Json(int64_t)>& asBoard,
                     const std::function<bool(const std::string&)>& isShown) {
    auto standings = Standings(request.player, run);
    // Filtered before places are counted, so a place is the one among those shown.
    if (isShown) standings.RemoveAll([&](auto& each) { return !isShown(each.player); });
    // The own place is found in the whole list, so a player beyond the limit still learns it.
    int limit = Clamp(request["limit"].Int(100), 1, 100), own = PlaceOf(standings, request.player.id);
    auto told = [&](int64_t value) { return asBoard ? asBoard(value) : Json(value); };
    Json items = Json::List();
    for (int i = 0; i < std::min(limit, standings.Count()); i++) {
        ServerPlayer& player = request.realm.FindPlayer(standings[i].player);
        auto& face = player.Face();
        Json meta = Json::Object("name", face.name, "avatar", face.avatar, "avatarId", face.avatar, "avatarFrame",
                                 face.frame, "vipLevel", Perks::VipLevel(player), "hasPremium", Perks::Premium(player));
        items.Add(
            Json::Object("foreignId", player.id, "userId", player.id, "value", told(standings[i].value), "meta", meta));
    }
    return Json::Object("currentPosition", own, "currentScore", told(own ? standings[own - 1].value : 0), "items",
                        items);
}

// ---- Begin and end -------------------------------------------------------------------------------------------------

void Events::Tell(ServerPlayer& player, const std::string& key, const Json& meta, bool beforeAnswer) {
    Json body = Json::Object("key", key, "data", meta);
    beforeAnswer ? player.PushFirst("UPDATE_EVENT", body) : player.Push("UPDATE_EVENT", body);
}
// Grants and tells in one go, for items that come beside the answer to a request.
void Events::Give(ServerPlayer& player, const std::string& item, int amount) {
    Json granted = Json::List();
    granted.Add(Purse::GrantItem(player, item, amount));
    Send(player, granted);
}
// Only tells the client: the items must have been granted before, and a player who is away gets no
// message.
void Events::Send(ServerPlayer& player, const Json& granted) {
    if (granted.Empty() || !player.Online()) return;
    for (auto& item : granted.Items()) Json(item).Set("itemId", item["item"]);
    player.Push("ReceiveItems", Json::Object("data", granted));
}

// Groups with games of their own describe themselves; all others are taken to have a track of
// levels, so a new group without one needs an entry here.
static Json MetaOf(ServerPlayer& player, const EventRun& run) {
    static const Map<std::string, Json (*)(ServerPlayer&, const EventRun&)> games{
        {"gems", GemRolls::Meta},  {"roll", DiceRolls::Meta},     {"defense", WaveEvents::Meta},
        {"war", Wars::Meta},       {"showdown", Showdowns::Meta}, {"family", FamilyTasks::Meta},
        {"clues", ClueHunts::Meta}};
    return games.Get(run.group, TrackMeta)(player, run);
}
static Json Told(ServerPlayer& player, const EventRun& run) {
    int64_t now = player.Now();
    bool active = run.Runs(now);
    Json event = Json::Object("key", run.key, "name", run.key + "_name", "description", run.key + "_description",
                              "group", run.group, "active", active, "nextAt", run.next, "endsAt", run.end,
                              "lastEndedAt", active ? 0 : run.end);
    if (active || run.InGrace(now)) event.Set("meta", MetaOf(player, run));
    return event;
}
// Those of this week: what comes later isn't news yet. Only for wars families prepare earlier.
static Json Current(ServerPlayer& player) {
    int64_t now = player.Now(), week = 7 * day;
    Json events = Json::List();
    // A personal event is listed just while it runs, unless it is a war; the others also from a
    // week before their next start until a week after their end.
    for (auto& run : Calendar(player))
        if (run.Runs(now) || run.group == "war" ||
            (!run.IsPersonal() && (run.next < now + week || now < run.end + week)))
            events.Add(Told(player, run));
    return events;
}

static void WriteOfEnd(ServerPlayer& player, const EventRun& run, InboxMessage message) {
    message.title = run.key + "_name";
    message.subtitle = "big_event_has_ended";
    message.picture = News::PictureOf(player.realm, run.key);
    Inbox::Tell(player, message);
}
static void GivePrize(ServerPlayer& player, const EventRun& run) {
    // A showdown has its own way of finding places. Both ends of a prize range count, and where
    // ranges overlap the items add up.
    int place =
        run.group == "showdown" ? Showdowns::Place(player, run) : PlaceOf(Events::Standings(player, run), player.id);
    List<std::pair<std::string, int>> items;
    for (auto& prize : run.rules["prizes"].Items())
        if (prize["min"].Int() <= place && place <= prize["max"].Int())
            for (auto& item : prize["items"].Items()) items.Add({item["itemId"].Text(), item["amount"].Int()});
    if (!items.Empty())  // a letter tells him of it, also while he plays
        WriteOfEnd(player, run, {.text = "event_prize_won", .rewards = items, .time = run.end});
}
// What was reached but not claimed comes by itself. Returns it by level.
static Json GiveLeftRewards(ServerPlayer& player, const EventRun& run, const EventProgress& progress) {
    Json levels = run.rules["levels"], given = Json::List();
    FilledLevel last = LastLevel(levels, progress.points);
    for (auto& level : levels.Items())
        if (IsFull(level, last) && !progress.claimed.Contains(level["level"].Int()))
            given.Add(
                Json::Object("level", level["level"], "items", GrantLevel(player, level, true, progress.hasPremium)));
    return given;
}

static void EndRun(ServerPlayer& player, const EventRun& run) {
    // Set before the prize is given, so that a later Settle doesn't give it again.
    EditProgress(player, run).isOver = true;
    GivePrize(player, run);
    if (run.group == "holiday" && player.Online())
        player.Push("REMOVE_EVENT", Json::Object("key", run.key, "data", Json::Object()));
}
static void PayRun(ServerPlayer& player, const EventRun& run) {
    // A copy, as the stored progress is removed next while its points and claims are still needed.
    // It goes before anything is granted, so the run can't be paid twice.
    EventProgress progress = ProgressIn(player, run);
    player.Edit<EventState>().runs.RemoveAll(
        [&](auto& each) { return each.key == run.key && each.start == run.start; });
    Json left = GiveLeftRewards(player, run, progress);
    Json others = run.group == "defense" ? WaveEvents::GiveLeftRewards(player, run)
                  : run.group == "clues" ? ClueHunts::GiveLeftRewards(player, run)
                                         : Json::List();
    Events::Send(player, others);
    List<std::pair<std::string, int>> all;
    auto list = [&](const Json& items) {
        for (auto& item : items.Items()) all.Add({item["item"].Text(), item["amount"].Int()});
    };
    for (auto& level : left.Items()) list(level["items"]);
    list(others);
    // The letter lists track levels and the rest together. It is left out for a personal event
    // while the player is online, as the message below carries those rewards.
    if (!all.Empty() && !(run.IsPersonal() && player.Online()))
        WriteOfEnd(player, run, {.text = "event_left_rewards", .rewards = all, .time = run.graceEnd, .isPaid = true});
    if (!run.IsPersonal()) {
        for (auto& level : left.Items()) Events::Send(player, level["items"]);
    } else if (player.Online()) {  // the client adds these itself
        player.Push("REMOVE_EVENT", Json::Object("key", run.key, "data", Json::Object("rewards", left)));
    }
}

// The run that a progress belongs to; the calendar may have gone on since.
static EventRun RunOf(const List<EventRun>& calendar, const EventProgress& progress) {
    // Moves the calendar's run back to the start of the progress. If it began on day 28 and the
    // progress on day 14, start, end and grace all go back 14 days, so the old run keeps its
    // length.
    for (EventRun run : calendar) {
        if (run.key != progress.key) continue;
        int64_t earlier = run.start - progress.start;
        run.start -= earlier;
        run.end -= earlier;
        run.graceEnd -= earlier;
        return run;
    }
    // The key is gone from the calendar. All times are the old start and there are no rules, so
    // Settle ends and pays the run at once, with nothing to give, and the progress disappears.
    return {progress.key, progress.group, progress.start, progress.start, progress.start};
}

static void Settle(ServerPlayer& player) {
    if (player.Face().isNeighbour) return;
    int64_t now = player.DeedTime();  // what was done before an event's end counts before it is paid
    // So does a battle that its player left in the middle, though it is counted only when he comes back.
    int64_t left = player.Online() ? 0 : player.Get<BattleState>().open.startedAt;
    auto calendar = Calendar(player);
    // Goes over a copy, as EndRun and PayRun change the list.
    for (auto& progress : List<EventProgress>(player.Get<EventState>().runs)) {
        EventRun run = RunOf(calendar, progress);
        // Zero means that no battle is open. Otherwise a battle begun before the end may still
        // bring points, so the run waits.
        if (left && left < run.end) continue;
        if (run.group == "defense" && WaveEvents::IsFighting(player, run)) continue;  // that still counts
        // Both may happen in one pass when a player was away beyond the grace. The order matters:
        // PayRun removes the progress, and EndRun after it would add it again.
        if (now >= run.end && !progress.isOver) EndRun(player, run);
        if (now >= run.graceEnd) PayRun(player, run);
    }
    if (now < player.Now()) return;  // what ran then is no news
    List<std::string> running;
    for (auto& run : calendar)
        if (run.Runs(now)) running.Add(run.Board());
    // A copy of the old list, because the loop below needs it after the state has the new one.
    auto announced = player.Get<EventState>().announced;
    if (running == announced) return;
    player.Edit<EventState>().announced = running;
    // Pushed only to a player who is online, yet the list is updated for one who is away too; he
    // finds the running events in his home data.
    for (auto& run : calendar)
        if (run.Runs(now) && !announced.Contains(run.Board()) && player.Online())
            player.Push("ADD_EVENT", Json::Object("key", run.key, "data", Told(player, run)));
}

void Events::PayEnded(ServerPlayer& player) {
    // For a player who is away, an open battle is ended first, so its points are in before the
    // runs are settled.
    if (!player.Online()) Battles::EndOpen(player);
    Settle(player);
}

// ---- Requests ------------------------------------------------------------------------------------------------------

static void AddRace(Subject& on, const std::string& name, const std::string& key) {
    on.Request(name + "/ClaimReward", [key](Request& request) { return Claim(request, key); });
    on.Request(name + "/GetLeaderboard",
               [key](Request& request) { return Events::Leaders(request, Events::Find(request.player, key)); });
}

// The holidays share their requests, and there is never more than one.
static EventRun Holiday(ServerPlayer& player) {
    // The one that began last, even if it is over, so that claims in the time of grace and the
    // final board still work.
    EventRun latest;
    for (auto& run : Calendar(player))
        if (run.group == "holiday" && run.start > latest.start) latest = run;
    if (!latest.start) throw Refusal("NOT_FOUND");
    return latest;
}
static Json Redeem(Request& request) {
    ServerPlayer& player = request.player;
    EventRun run = Events::Running(player, Holiday(player).key);
    Purse::TakeItems(player, run.rules["token"].Text(), 1);
    float drawn = request.realm.dice.Value();
    int modifier = 1;
    // Each chance is taken off the drawn value until it falls below zero. With chances of 0.7, 0.2
    // and 0.1, a draw of 0.85 leaves 0.15, then -0.05, and the second row counts. If the chances
    // don't add up to 1, the last row takes the rest; without rows it is 1.
    for (auto& each : run.rules["chances"].Items()) {
        modifier = each["modifier"].Int();
        drawn -= each["chance"].Float();
        if (drawn < 0) break;
    }
    Advance(player, run, ProgressIn(player, run).points + modifier);
    return Json::Object("modifier", modifier);
}

// The product tells whose pass it is. Nobody pays for nothing: one that comes too late is paid out in sapphires.
static Json UnlockPass(Request& request, const std::string& product) {
    ServerPlayer& player = request.player;
    for (auto& run : Events::OfGroup(player, "rise")) {
        if (run.rules["product"].Text() != product) continue;
        Json answer = Json::Object("productId", product);
        // Testing for the pass here keeps GivePass from refusing; an order for a second pass goes
        // to the sapphires instead.
        if (run.Runs(player.Now()) && !ProgressIn(player, run).hasPremium) {
            GivePass(player, run);
        } else {
            answer.Set("sapphires", run.rules["premiumPassPrice"]);
            Events::Give(player, "92", run.rules["premiumPassPrice"].Int());
        }
        return answer;
    }
    throw Refusal("NOT_FOUND");
}
// Ranks players, or with "type": "squad" their families.
static void AddBigEvent(Subject& on, const std::string& name, const std::string& key) {
    on.Request(name + "/ClaimReward", [key](Request& request) { return Claim(request, key); });
    on.Request(name + "/GetLeaderboard", [key](Request& request) {
        EventRun run = Events::Find(request.player, key);
        bool families = request["type"].Text() == "squad";
        Json answer = families ? Showdowns::Families(request, run) : Events::Leaders(request, run);
        answer.Set("type", families ? "squad" : "user");
        return answer;
    });
    // Needs no key: UnlockPass finds the event by the product, so both big events share this
    // handler.
    on.Request(name + "/BuyPremium", [](Request& request) {
        return StoreOrders::Redeem(request, "GOOGLE_PAYMENT_ALREADY_EXISTS", UnlockPass);
    });
}

static Subject events("events", [](Subject& on) {
    on.Settle<EventState>(Settle);
    on.OnDeed(Count);
    on.Joining([](ServerPlayer& player) {
        // Taken before Settle and only if it is still 0, so a later visit doesn't move the
        // starting point.
        if (player.Face().power == 0) player.EditFace().power = Subjects::Power(player);  // gains count from here
        Settle(player);  // now that everything is counted
    });
    on.Home([](ServerPlayer& player, Json& home) {
        Json all = Current(player), known = Json::List();
        // The config gets just the names and texts, without times or the player's progress.
        for (auto& event : all.Items())
            known.Add(Json::Object("key", event["key"], "name", event["name"], "description", event["description"],
                                   "group", event["group"]));
        home.Set("events", all);
        home["config"].Set("events", known);
    });
    on.Request("GetAllEvents", [](Request& request) {
        request.player.Get<EventState>();
        return Json::Object("items", Current(request.player));
    });

    // The first name is the prefix of the requests, the second the key in the calendar and of the
    // rules file.
    for (auto& [name, key] : std::initializer_list<std::pair<const char*, const char*>>{
             {"StealCashEvent", "steal_cash_event"},
             {"StealEnergyEvent", "steal_energy_event"},
             {"SpendGemsEvent", "spend_gems_event"},
             {"SpeedUpEvent", "speed_up_event"},
             {"PowerEvent", "power_event"},
             {"BuildingSpeedUpEvent", "building_speed_up_event"},
             {"ResearchSpeedUpEvent", "research_speed_up_event"}})
        AddRace(on, name, key);
    AddBigEvent(on, "NewPlayerEvent", "new_player_event");
    AddBigEvent(on, "TogetherWeRise", "together_we_rise");

    // Both names lead to the holiday that Holiday finds, whichever of them the client uses.
    for (const char* name : {"XmasTree/ClaimReward", "HalloweenHolo/ClaimReward"})
        on.Request(name, [](Request& request) { return Claim(request, Holiday(request.player).key); });
    on.Request("XmasTree/GetLeaderboard",
               [](Request& request) { return Events::Leaders(request, Holiday(request.player)); });
    on.Request("XmasTree/Redeem", Redeem);
    on.Request("XmasTree/BuyPremium", [](Request& request) {
        // Refuses a holiday that has ended before any gold is taken; unlike claims, the pass can't
        // be bought in the time of grace.
        EventRun run = Events::Running(request.player, Holiday(request.player).key);
        Purse::Take(request.player, ResourceType::Gold, run.rules["premiumPrice"].Int());
        GivePass(request.player, run);
    });
});

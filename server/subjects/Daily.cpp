/*
 * Gives players new jobs, challenges and gifts each day and pays for what they reach. Nothing runs
 * at midnight: each of the two states keeps the number of its day, and when it is settled or a
 * deed comes in, a day that is over is closed and a new one begun. Closing a day first saves what
 * was earned in it, by letter for the jobs and in lists of unclaimed items for the rest. Deeds
 * then move the progress on, and claims check it, mark the entry and grant the rewards.
 */
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/subjects/Army.h"
#include "server/subjects/Goals.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Items.h"

// What comes anew every day: the VIP's daily jobs with their track of prizes, and the challenges and gifts. A day ends
// at midnight UTC.

static constexpr int64_t day = 86'400'000;
// Days are whole numbers, the clock's milliseconds divided by a day's: 172,800,000 gives day 2,
// and Midnight then gives 259,200,000, where day 3 begins.
static int64_t Today(ServerPlayer& player) { return player.Now() / day; }
static int64_t Midnight(ServerPlayer& player) { return (Today(player) + 1) * day; }
// What was done before midnight counts for that day, also when nobody looked until later.
static bool IsOver(ServerPlayer& player, int64_t today) {
    // A day lasts while either the clock or the deed being counted is still in it. With day 100
    // stored, a deed from day 100 that is counted on day 101 still finds the old jobs. A new
    // player's state has day 0 and so is over at once.
    return today != Today(player) && today != player.DeedTime() / day;
}

static std::string Drawn(ServerPlayer& player, List<std::string>& from) {
    // The list must not be empty. What is drawn is also taken out, so one list never yields the
    // same entry twice.
    int place = player.realm.dice.Range(0, from.Count());
    std::string drawn = from[place];
    from.RemoveAt(place);
    return drawn;
}

// ---- Daily jobs ----------------------------------------------------------------------------------------------------

struct DrawnJob {
    std::string id;  // new ones every day
    std::string key, difficulty;
    // The level at the time of the draw. Goal and rewards are looked up by it, so they don't shift
    // when the headquarters rises during the day.
    int hqLevel = 1;
    int progress = 0, goal = 1;
    bool claimed = false;
};
struct DailyJobState {
    // The day the jobs belong to, not necessarily the clock's.
    int64_t today = 0;
    List<DrawnJob> jobs;
    // Only from jobs claimed in this day; a job that is merely reached adds nothing until ClaimJob
    // or PayLate.
    int points = 0;
    // Places in the content's list of milestones, not ids, so reordering that list would change
    // which steps count as claimed.
    List<int> claimedSteps;
};
FIELDS(DrawnJob, id, key, difficulty, hqLevel, progress, goal, claimed)
FIELDS(DailyJobState, today, jobs, points, claimedSteps)

static Json JobFile(ServerPlayer& player) { return player.realm.content.Read("achievements/daily_jobs.json"); }

static Json RewardRow(ServerPlayer& player, const std::string& key, const std::string& difficulty, int hqLevel) {
    Json rewards = JobFile(player)["rewards"];
    for (auto& row : rewards.Items())
        if (row["id"].Text() == key && row["difficulty"].Text() == difficulty &&
            row["hqLevel"].Text() == ToText(hqLevel))
            return row;
    // Without a fitting row the value is empty; goalOf still keeps a goal of at least 1.
    return {};
}

// What was reached but not claimed in its day comes with a letter.
static void PayLate(ServerPlayer& player, const DailyJobState& over) {
    // Amounts are added up by item, so the letter names each item once even when several jobs and
    // steps give it.
    Map<std::string, int> late;
    // Whether premium items are included depends on the player's standing now, when the letter is
    // written, not on the day that is over.
    auto add = [&](const Json& items) {
        for (auto& item : items.Items())
            if (!item["isPremium"].Bool() || Perks::Premium(player))
                late.Need(item["id"].Text()) += item["amount"].Int();
    };
    int points = 0;
    for (auto& job : over.jobs) {
        if (job.claimed || job.progress < job.goal) continue;
        points += JobFile(player)["points"][job.difficulty].Int();
        add(RewardRow(player, job.key, job.difficulty, job.hqLevel)["rewards"]);
    }
    Json steps = JobFile(player)["milestones"];
    // Late jobs lift the track as if they had been claimed in time: with 30 points claimed and 20
    // late, an unclaimed step at 50 is paid as well.
    for (int i = 0; i < steps.Count(); i++)
        if (!over.claimedSteps.Contains(i) && steps[i]["points"].Int() <= over.points + points) add(steps[i]["items"]);
    if (late.Empty() || player.Face().isNeighbour) return;
    List<std::pair<std::string, int>> rewards;
    for (auto& [id, amount] : late) rewards.Add({id, amount});
    // The time given is the midnight that ended the old day, even if the player comes back a week
    // later.
    Inbox::Tell(player, {"jobs", "daily_unclaimed", "event_left_rewards", rewards, {}, (over.today + 1) * day});
    if (points < 1) return;
    Perks::AddVipPoints(player, points);
    player.Refresh("UPDATE_VIP");  // who plays on past midnight
}

// Two jobs of each difficulty that can be done at this headquarters.
static void DrawJobs(ServerPlayer& player) {
    auto& state = player.Edit<DailyJobState>();
    // Takes the old day out and leaves a state with only the new day's number, so points and
    // claimed steps start empty. From here on the day no longer counts as over, and PayLate works
    // on the copy.
    DailyJobState over = std::exchange(state, {Today(player)});
    int hqLevel = Home::HeadquartersLevel(player);
    Json unlocks = player.realm.content.Read("settings/game_settings.json"), all = JobFile(player)["jobs"];
    int upgrades = Home::UpgradesLeft(player);
    auto goalOf = [&](const std::string& key, const char* difficulty) {
        return std::max(1, RewardRow(player, key, difficulty, hqLevel)["goal"].Int());
    };
    auto canBeDone = [&](const Json& job, const char* difficulty) {
        std::string hook = job["hook"].Text();
        // With two upgrades left, a job that asks for three is not drawn. The goal depends on the
        // difficulty, so the same job may still be possible at an easier one.
        if (hook == "UPGRADE_BUILDING") return upgrades >= goalOf(job["id"].Text(), difficulty);
        // The headquarters must be above the unlock level, not just at it: with 3 in the settings,
        // battle jobs come from level 4.
        return hook != "MULTIPLAYER_BATTLE" || hqLevel > unlocks["multiplayer_unlock_level"].Int();
    };
    for (const char* difficulty : {"easy", "medium", "hard"}) {
        // A fresh list for each difficulty: a job can't come twice within one, but may come again
        // in another.
        List<std::string> keys;
        for (auto& job : all.Items())
            if (canBeDone(job, difficulty)) keys.Add(job["id"].Text());
        // Where fewer than two jobs can be done, fewer are drawn.
        for (int i = 0; i < 2 && !keys.Empty(); i++) {
            // The number after the dot is the count before this job is added, so it runs on
            // through all difficulties, from daily100.0 to daily100.5 on day 100 when all six are
            // drawn. An id from yesterday is therefore not found among today's.
            DrawnJob job{Format("daily{0}.{1}", state.today, state.jobs.Count()), Drawn(player, keys), difficulty,
                         hqLevel};
            job.goal = goalOf(job.key, difficulty);
            state.jobs.Add(job);
        }
    }
    PayLate(player, over);
}

static void BeginJobs(ServerPlayer& player) {
    if (IsOver(player, player.Get<DailyJobState>().today)) DrawJobs(player);
}

static void CountForJobs(ServerPlayer& player, const Deed& deed) {
    // Comes first, so that a deed after midnight counts for new jobs and not for those of the day
    // before.
    BeginJobs(player);
    for (int i = 0; i < player.Get<DailyJobState>().jobs.Count(); i++) {
        // A copy, so nothing points into the state when Edit is called below. The state is edited
        // only if the deed has moved this job.
        DrawnJob job = player.Get<DailyJobState>().jobs[i];
        Json definition = player.realm.content.Row("achievements/daily_jobs.json", "jobs", job.key);
        int after = Goals::After(deed, definition, job.progress, job.goal);
        if (after == job.progress) continue;
        player.Edit<DailyJobState>().jobs[i].progress = after;
        player.Push("JobUpdated", Json::Object("id", job.id, "progress", after));
    }
}

static Json GetDailyJobs(Request& request) {
    ServerPlayer& player = request.player;
    auto& state = player.Get<DailyJobState>();
    Json jobs = Json::List(), steps = Json::List();
    for (auto& job : state.jobs) {
        Json row = RewardRow(player, job.key, job.difficulty, job.hqLevel);
        Json told = ToJson(job);
        // The level goes out as text in place of the number that ToJson has written. Title and
        // description are not stored but come from the row the job was drawn with.
        told.Merge(Json::Object("hqLevel", ToText(job.hqLevel), "title", row["title"], "description",
                                row["description"], "expires", Midnight(player)));
        jobs.Add(told);
    }
    Json milestones = JobFile(player)["milestones"];
    for (int i = 0; i < milestones.Count(); i++) {
        // Copied first, so that one player's mark stays out of the rows read from the content.
        Json step = milestones[i].Copy();
        step.Set("claimed", state.claimedSteps.Contains(i));
        steps.Add(step);
    }
    return Json::Object("dailyJobs", jobs, "milestone",
                        Json::Object("rewardId", ToText(state.today), "points", state.points, "rewards", steps),
                        "expireDate", Midnight(player), "serverTime", player.Now());
}

static Json ClaimJob(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("jobId");
    auto& state = player.Edit<DailyJobState>();
    auto job = state.jobs.Find([&](auto& each) { return each.id == id; });
    if (!job) throw Refusal("NOT_FOUND");
    if (job->progress < job->goal) throw Refusal("REQUIREMENT_MISSING");
    // Tests and marks in one step. It stands after the check of the goal, so a job that isn't
    // finished is never marked.
    if (std::exchange(job->claimed, true)) throw Refusal("ALREADY_DONE");
    int points = JobFile(player)["points"][job->difficulty].Int();
    // The same points count twice over: here towards the day's milestones, and below as VIP
    // points.
    state.points += points;
    Perks::AddVipPoints(player, points);
    Json rewards = RewardRow(player, job->key, job->difficulty, job->hqLevel)["rewards"];
    for (auto& reward : rewards.Items()) Purse::GrantItem(player, reward["id"].Text(), reward["amount"].Int());
    // Claiming is a deed too and can move other goals on. It comes last, when the job's entry is
    // no longer needed.
    player.Did("DAILY_JOB", 1, Json::Object("difficulty", std::string(job->difficulty)));
    return Json::Object("milestonePointsToAdd", points);
}

// VIP points count at once, and cases are opened: what was in them stands in the answer apart.
static void GrantOpened(ServerPlayer& player, const std::string& id, int amount, Json& answer) {
    // The answer must already hold a list called "items", as ClaimStep makes it. Types other than
    // these two go into the purse.
    std::string type = Purse::Item(player.realm, id)["type"].Text();
    if (type == "chest") {
        answer.Set("opened", Items::Use(player, id, amount, ""));
    } else if (type == "vip_items") {
        Items::Use(player, id, amount, "");
        answer["items"].Add(Json::Object("item", id, "itemType", type, "amount", amount));
    } else {
        answer["items"].Add(Purse::GrantItem(player, id, amount));
    }
}

static Json ClaimStep(Request& request) {
    ServerPlayer& player = request.player;
    auto& state = player.Edit<DailyJobState>();
    Json steps = JobFile(player)["milestones"];
    // A missing index becomes -1 and is refused, where 0 would have claimed the first step.
    int step = request["claimIndex"].Int(-1);
    if (step < 0 || step >= steps.Count()) throw Refusal("NOT_FOUND");
    if (state.claimedSteps.Contains(step)) throw Refusal("ALREADY_DONE");
    if (steps[step]["points"].Int() > state.points) throw Refusal("REQUIREMENT_MISSING");
    // The step is claimed as a whole. Premium items that are passed over below can't be fetched
    // later, even if the player becomes premium the same day.
    state.claimedSteps.Add(step);
    Json answer = Json::Object("items", Json::List());
    for (auto& item : steps[step]["items"].Items())
        if (!item["isPremium"].Bool() || Perks::Premium(player))
            GrantOpened(player, item["id"].Text(), item["amount"].Int(), answer);
    return answer;
}

// ---- Challenges and gifts ------------------------------------------------------------------------------------------

struct DailyItem {  // as clients know it
    std::string id;
    // The level picks the row in the content, so an item claimed days later still pays what its
    // own level gives.
    int progress = 0, goal = 1, hqLevel = 1;
    std::string key;
    // Goes one way, from "inactive" or "inProgress" to "completed" to "claimed", and only
    // "completed" can be claimed.
    std::string status = "inProgress";  // or "completed", "claimed"; "inactive" for the gifts of later days
    int64_t finishedTime = 0;
};
struct ChallengeState {
    int64_t today = 0;
    // The jobs are replaced each day, while the row of gifts stays until its last one has been
    // given.
    List<DailyItem> jobs, gifts;                    // today's, and the row of gifts
    List<DailyItem> unclaimedJobs, unclaimedGifts;  // of the days before
    // Set when something new is there and kept until the client asks for the reset.
    bool hasNewJob = false, hasNewGift = false, hasCompletedItems = false;
};
FIELDS(DailyItem, id, progress, goal, hqLevel, key, status, finishedTime)
FIELDS(ChallengeState, today, jobs, gifts, unclaimedJobs, unclaimedGifts, hasNewJob, hasNewGift, hasCompletedItems)

static Json Definition(ServerPlayer& player, const DailyItem& item, bool isGift) {
    Json rows = isGift ? player.realm.content.Read("achievements/daily_gifts.json")["dailyGifts"]
                       : player.realm.content.Read("achievements/daily_challenges.json")["dailyJobs"];
    // The level is compared as a number here, while RewardRow compares it as text, since each
    // follows its own file.
    for (auto& row : rows.Items())
        if (row["key"].Text() == item.key && row["hqLevel"].Int() == item.hqLevel) return row;
    return {};
}

static bool IsCompleted(const DailyItem& item) { return item.status == "completed"; }

// What nobody claimed in its day waits among the unclaimed ones, a month of it at most.
static void Put(ChallengeState& state, const List<DailyItem>& from, List<DailyItem>& unclaimed) {
    for (auto& item : from)
        if (IsCompleted(item)) {
            // New ones go to the end, so the oldest stand in front and are the first to be dropped
            // beyond 90. What was claimed or left unfinished is not taken over.
            unclaimed.Add(item);
            state.hasCompletedItems = true;
        }
    while (unclaimed.Count() > 90) unclaimed.RemoveAt(0);
}

static List<DailyItem> Row(ServerPlayer& player, const Json& rows, const char* status) {
    int hqLevel = Home::HeadquartersLevel(player);
    List<DailyItem> items;
    for (auto& row : rows.Items()) {
        if (row["hqLevel"].Int() != hqLevel) continue;
        // For a challenge the day in the id is its own. For a gift it is the day its row began, so
        // the id stays the same until the row is used up.
        DailyItem item{Format("{0}.{1}", Today(player), row["key"].Text()),
                       0,
                       row["goal"].Int(1),
                       hqLevel,
                       row["key"].Text(),
                       status};
        items.Add(item);
    }
    return items;
}

// The next gift of the row; after the last one a new row begins. What is still to come grows with the headquarters.
static void GiveGift(ServerPlayer& player, ChallengeState& state) {
    auto isLater = [](auto& gift) { return gift.status == "inactive"; };
    // Only gifts still to come count here, so the row is replaced when the last has been given,
    // claimed or not. BeginDay has saved an unclaimed one by then.
    if (!state.gifts.Any(isLater))
        state.gifts = Row(player, player.realm.content.Read("achievements/daily_gifts.json")["dailyGifts"], "inactive");
    // The key stays and only the level changes, so Definition finds the same gift with the rewards
    // of the new level.
    for (auto& gift : state.gifts)
        if (isLater(gift)) gift.hqLevel = Home::HeadquartersLevel(player);
    auto gift = state.gifts.Find(isLater);
    // Happens when the content has no gifts for this level.
    if (!gift) return;
    // Nothing needs to be done for a gift: it is complete as soon as its day comes and only has to
    // be claimed.
    gift->status = "completed";
    gift->progress = gift->goal;
    gift->finishedTime = player.Now();
    state.hasNewGift = true;
}

static void BeginDay(ServerPlayer& player) {
    if (!IsOver(player, player.Get<ChallengeState>().today)) return;
    auto& state = player.Edit<ChallengeState>();
    // Must come before the jobs are replaced below, or finished ones would be lost with their
    // rewards.
    Put(state, state.jobs, state.unclaimedJobs);
    Put(state, state.gifts, state.unclaimedGifts);
    // These gifts now wait in the unclaimed list. In the row they become claimed, so that they
    // can't be fetched from both places.
    for (auto& gift : state.gifts)
        if (IsCompleted(gift)) gift.status = "claimed";
    state.today = Today(player);
    state.jobs =
        Row(player, player.realm.content.Read("achievements/daily_challenges.json")["dailyJobs"], "inProgress");
    state.hasNewJob = !state.jobs.Empty();
    // One gift for each day begun, not for each day gone by: after five days away the player gets
    // one, and the row goes on where it stopped.
    GiveGift(player, state);
}

static void CountForChallenges(ServerPlayer& player, const Deed& deed) {
    BeginDay(player);
    for (int i = 0; i < player.Get<ChallengeState>().jobs.Count(); i++) {
        // A copy, as in CountForJobs, so the comparison below still has the old progress after the
        // state is edited.
        DailyItem before = player.Get<ChallengeState>().jobs[i];
        int after = Goals::After(deed, Definition(player, before, false), before.progress, before.goal);
        if (after == before.progress) continue;
        auto& job = player.Edit<ChallengeState>().jobs[i];
        job.progress = after;
        // The status has to change along with the progress, because claims and Put look at the
        // status alone.
        if (after >= job.goal) {
            job.status = "completed";
            job.finishedTime = player.Now();
        }
        player.Push("DailyJobUpdated", Json::Object("id", job.id, "progress", after));
    }
}

static Json Told(ServerPlayer& player) {
    auto& state = player.Get<ChallengeState>();
    auto part = [&](const char* name, const List<DailyItem>& items) {
        // The first time is a moment, the second a span in milliseconds: at 23:00 UTC it is
        // 3,600,000. Both are the same for jobs and gifts, as both change at midnight.
        return Json::Object("expiredDate", Midnight(player), "nextUnlockedTime", Midnight(player) - player.Now(), name,
                            ToJson(items));
    };
    return Json::Object("dailyJobs", part("dailyJobs", state.jobs), "dailyGifts", part("dailyGifts", state.gifts),
                        "unclaimedDailyJobs", ToJson(state.unclaimedJobs), "unclaimedDailyGifts",
                        ToJson(state.unclaimedGifts), "hasNewJob", state.hasNewJob, "hasNewGift", state.hasNewGift,
                        "hasCompletedItems", state.hasCompletedItems);
}

// The client grants nothing of these by itself.
static void Give(ServerPlayer& player, const List<DailyItem>& items, bool areGifts) {
    Json given = Json::List();
    for (auto& item : items) {
        Json rewards = Definition(player, item, areGifts)["rewards"];
        for (auto& reward : rewards.Items()) {
            Json granted = Purse::GrantItem(player, reward["itemId"].Text(), reward["amount"].Int());
            // GrantItem names the item under "item"; it is repeated under "itemId" for this
            // message.
            granted.Set("itemId", granted["item"]);
            given.Add(granted);
        }
    }
    // All items go out in one message, and none is sent when nothing was granted.
    if (!given.Empty()) player.Push("ReceiveItems", Json::Object("data", given));
}

using ItemList = List<DailyItem> ChallengeState::*;

static void ClaimToday(Request& request, ItemList list, bool areGifts) {
    std::string id = request.Text("jobId");
    auto item = (request.player.Edit<ChallengeState>().*list).Find([&](auto& each) { return each.id == id; });
    if (!item) throw Refusal("NOT_FOUND");
    // Asked before the check for completion, since a claimed item is no longer "completed" and
    // would otherwise be told that a requirement is missing.
    if (item->status == "claimed") throw Refusal("ALREADY_DONE");
    if (!IsCompleted(*item)) throw Refusal("REQUIREMENT_MISSING");
    // Marked before anything is granted, so the same item can't be claimed again.
    item->status = "claimed";
    Give(request.player, {*item}, areGifts);
}
static void ClaimLater(Request& request, ItemList list, bool areGifts) {
    std::string id = request.Text("jobId");
    auto& items = request.player.Edit<ChallengeState>().*list;
    auto item = items.Find([&](auto& each) { return each.id == id; });
    if (!item) throw Refusal("NOT_FOUND");
    // Copied before the removal, after which the pointer no longer leads to this item. The status
    // needs no check, as Put lets only completed ones into these lists.
    DailyItem claimed = *item;
    // Find gives a pointer into the list, and its distance from the start is the place to remove.
    items.RemoveAt(int(item - items.Data()));
    Give(request.player, {claimed}, areGifts);
}

static void Complete(Request& request, ItemList list) {
    // Only on a development server, because this finishes items without any deed.
    if (!request.realm.options.development) throw Refusal("NOT_ALLOWED");
    // Takes the first unfinished item and stops, so each request completes one.
    for (auto& item : request.player.Edit<ChallengeState>().*list)
        if (item.status == "inProgress" || item.status == "inactive") {
            item.status = "completed";
            item.progress = item.goal;
            break;
        }
    request.player.Push("GetAllDailyData", Told(request.player));
}

static Subject daily("daily", [](Subject& on) {
    on.Settle<DailyJobState>([](ServerPlayer& player) {
        Army::SettleTraining(player);  // who was ready before midnight counts
        BeginJobs(player);
    });
    on.Settle<ChallengeState>([](ServerPlayer& player) {
        // Before BeginDay here as well, so that finished training still meets the old day's
        // challenges.
        Army::SettleTraining(player);
        BeginDay(player);
    });
    on.OnDeed(CountForJobs);
    on.OnDeed(CountForChallenges);

    on.Request("GetDailyJobs", GetDailyJobs);
    on.Request("ClaimDailyJobReward", ClaimJob);
    on.Request("ClaimDailyJobMilestoneReward", ClaimStep);

    on.Request("GetAllDailyData", [](Request& request) { return Told(request.player); });
    on.Request("GetCompletedJobReward", [](Request& request) { ClaimToday(request, &ChallengeState::jobs, false); });
    on.Request("GetCompletedGiftReward", [](Request& request) { ClaimToday(request, &ChallengeState::gifts, true); });
    on.Request("GetAllGiftsRewards", [](Request& request) {
        // Collected first and granted together, so the client gets one message for all of them.
        List<DailyItem> claimed;
        for (auto& gift : request.player.Edit<ChallengeState>().gifts)
            if (IsCompleted(gift)) {
                // Set before the copy is taken; Give looks only at key and level, so the status
                // doesn't matter to it.
                gift.status = "claimed";
                claimed.Add(gift);
            }
        if (claimed.Empty()) throw Refusal("ALREADY_DONE");
        Give(request.player, claimed, true);
    });
    on.Request("GetUnclaimedJobReward",
               [](Request& request) { ClaimLater(request, &ChallengeState::unclaimedJobs, false); });
    on.Request("GetUnclaimedGiftReward",
               [](Request& request) { ClaimLater(request, &ChallengeState::unclaimedGifts, true); });
    on.Request("GetAllUnclaimedRewards", [](Request& request) {
        auto& state = request.player.Edit<ChallengeState>();
        if (state.unclaimedJobs.Empty() && state.unclaimedGifts.Empty()) throw Refusal("ALREADY_DONE");
        // The exchange empties each list before its rewards are granted, so a second request finds
        // nothing to pay. Jobs and gifts go separately because their rewards stand in different
        // files.
        Give(request.player, std::exchange(state.unclaimedJobs, {}), false);
        Give(request.player, std::exchange(state.unclaimedGifts, {}), true);
    });
    // The three resets only clear the marks for what is new; the items themselves stay as they
    // are.
    on.Silent("ResetHasNewJobs", [](Request& request) { request.player.Edit<ChallengeState>().hasNewJob = false; });
    on.Silent("ResetHasNewGifts", [](Request& request) { request.player.Edit<ChallengeState>().hasNewGift = false; });
    on.Silent("ResetHasNewItems",
              [](Request& request) { request.player.Edit<ChallengeState>().hasCompletedItems = false; });
    on.Silent("CompleteNextJob", [](Request& request) { Complete(request, &ChallengeState::jobs); });
    on.Silent("CompleteNextGift", [](Request& request) { Complete(request, &ChallengeState::gifts); });
});

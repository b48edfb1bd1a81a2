/*
 * Tests achievements, main jobs, daily jobs and daily challenges through the requests that a
 * client sends. Progress is mostly made by reporting deeds with `Did` instead of playing them out,
 * and days pass by advancing the realm's clock. The steps within a test build on each other:
 * claims, midnights and leftovers of one step are the starting point of the next, so their order
 * matters.
 */
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Army.h"

static constexpr int day = 86'400;

// Gives an empty Json when no entry matches, which the tests use to show that a job isn't offered.
static Json With(const Json& list, const char* key, const std::string& value) {
    for (auto& entry : list.Items())
        if (entry[key].Text() == value) return entry;
    return {};
}
// Only reports the deed; no soldiers are added to the army.
static void Train(TestPlayer& player, int amount) {
    player.Change([&](ServerPlayer& one) { one.Did("RECRUIT", amount, Json::Object("id", 9000, "kind", "soldier")); });
}

TEST(Achievements, CountWhatStandsAndEachDeedAndPayOnce) {
    TestRealm realm;
    TestPlayer anna(realm);
    auto progress = [&](const char* id) { return With(anna.Ask("GetAchievements")["achievements"], "id", id); };
    // The headquarters that already stands counts as 1 before any deed was reported.
    EXPECT_EQ(progress("a_hq3")["progress"].Int(), 1);
    // Level 7 of building 5200 must not count for a goal about the headquarters; only the second
    // deed moves it, to 2.
    anna.Change([](ServerPlayer& player) {
        player.Did("UPGRADE_BUILDING", 1, Json::Object("id", 5200, "level", 7));
        player.Did("UPGRADE_BUILDING", 1, Json::Object("id", 5000, "level", 2));
    });
    EXPECT_EQ(progress("a_hq3")["progress"].Int(), 2);
    Json body = Json::Object("id", "a_trained1000");
    Train(anna, 600);
    EXPECT_EQ(anna.Pushed("AchievementUpdated")["progress"].Int(), 600);
    EXPECT_EQ(anna.Refused("ClaimAchievementReward", body), "REQUIREMENT_MISSING");
    // 1200 were trained by now, but progress stops at the goal of 1000.
    Train(anna, 600);
    EXPECT_EQ(progress("a_trained1000")["progress"].Int(), 1000);

    auto sapphires = [&] { return anna.Get<PurseState>().sapphires; };
    int64_t before = sapphires();
    anna.Ask("ClaimAchievementReward", body);
    EXPECT_EQ(anna.Refused("ClaimAchievementReward", body), "ALREADY_DONE");
    EXPECT_EQ(sapphires(), before + 100);
    EXPECT_TRUE(progress("a_trained1000")["claimed"].Bool());
}

// Whoever upgrades and studies before the jobs ask for it isn't held up by them until the next headquarters.
TEST(MainJobs, AskForNothingThatTheHeadquartersForbids) {
    TestRealm realm;
    TestPlayer anna(realm);
    // Buildings and units get their level 2 without any deed, so the jobs that ask for it can only
    // be met by what stands.
    anna.Change([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings) building.level = 2;
        for (int unit = 9000; unit < 9100; unit++) player.Edit<ArmyState>().levels.Set(unit, 2);
    });
    auto jobs = [&] { return anna.Ask("HomeDataPartJobs")["jobs"]["mainJobs"]; };
    // Claims the first job until none is left, asking for the list again each time because a claim
    // changes it.
    for (Json list = jobs(); !list.Empty(); list = jobs()) {
        std::string id = list[0]["id"].Text();
        // The content knows the job by the part of its id before '#'; an id without one is used
        // whole.
        Json job = realm.content.Row("achievements/jobs.json", "mainJobs/list", id.substr(0, id.find('#')));
        std::string hook = job["hook"].Text();
        // Upgrade and research jobs get no help here. If one asked for more than the player has,
        // its claim would be refused and the test would stop at that job.
        if (hook != "UPGRADE_BUILDING" && hook != "RESEARCH")
            anna.Change([&](ServerPlayer& player) {
                // The names "about" and "and" are arbitrary, as filters are compared with the
                // values only.
                player.Did(hook, 10'000, Json::Object("about", job["filterValue"], "and", job["filter2Value"]));
            });
        // An empty text means that the claim was not refused.
        ASSERT_EQ(anna.Refused("ClaimMainJobReward", Json::Object("jobId", id)), "") << id;
    }
}

// The day's jobs give points, points give prizes; at midnight all of it begins anew.
TEST(DailyJobs, PayOnceAndLeadToPrizes) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json day1 = anna.Ask("GetDailyJobs");
    ASSERT_EQ(day1["dailyJobs"].Count(), 6);
    EXPECT_TRUE(With(day1["dailyJobs"], "key", "d_battle").IsNone());  // nobody to fight yet
    // The claim is kept for later: the same one is refused for three different reasons as the test
    // goes on.
    Json job = With(day1["dailyJobs"], "key", "d_recruit"), claim = Json::Object("jobId", job["id"]);
    ASSERT_TRUE(job.Present());
    EXPECT_EQ(anna.Refused("ClaimDailyJobReward", claim), "REQUIREMENT_MISSING");
    Json jobs = day1["dailyJobs"];
    for (auto& each : jobs.Items()) {
        Json deed = realm.content.Row("achievements/daily_jobs.json", "jobs", each["key"].Text());
        anna.Change([&](ServerPlayer& player) {
            // The amount is meant to exceed what any of the jobs asks for, so that one deed
            // completes each.
            player.Did(deed["hook"].Text(), 50'000, Json::Object("about", deed["filterValue"]));
        });
    }
    for (auto& each : jobs.Items()) anna.Ask("ClaimDailyJobReward", Json::Object("jobId", each["id"]));
    EXPECT_EQ(anna.Refused("ClaimDailyJobReward", claim), "ALREADY_DONE");
    Json track = anna.Ask("GetDailyJobs")["milestone"];
    EXPECT_EQ(track["points"].Int(), 140);

    for (int i = 0; i < track["rewards"].Count(); i++) {
        Json chest = Json::Object("claimIndex", i);
        anna.Ask("ClaimDailyJobMilestoneReward", chest);
        EXPECT_EQ(anna.Refused("ClaimDailyJobMilestoneReward", chest), "ALREADY_DONE");
    }

    realm.clock.Advance(day);
    EXPECT_EQ(anna.Ask("GetDailyJobs")["milestone"]["points"].Int(), 0);
    // Yesterday's job is gone, so its id is no longer known, where before midnight it was
    // ALREADY_DONE.
    EXPECT_EQ(anna.Refused("ClaimDailyJobReward", claim), "NOT_FOUND");

    // Whoever forgets to claim gets a letter: for two jobs, and the first prize that their points reach.
    Train(anna, 5000);
    realm.clock.Advance(day);
    anna.Ask("GetDailyJobs");
    Json letter = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"][0];
    EXPECT_EQ(letter["message"].Text(), "event_left_rewards");
    // The first two rewards are those of the two jobs, so the prize is the third.
    EXPECT_EQ(letter["rewards"][2]["item"].Text(), "200");

    // What was ready before midnight belongs to that day, though nobody looked until the next one.
    anna.Change([](ServerPlayer& player) { Processes::Start(player, "UPGRADE", "s2", 60); });
    realm.clock.Advance(day);
    Json jobs4 = anna.Ask("GetDailyJobs")["dailyJobs"];
    for (auto& each : jobs4.Items()) EXPECT_EQ(each["progress"].Int(), 0);

    // Nobody is asked for upgrades that don't exist.
    anna.Change([](ServerPlayer& player) {
        // Only a headquarters of level 10 is left, so there is nothing to upgrade.
        auto& buildings = player.Edit<HomeState>().buildings;
        buildings.RemoveAll([](auto& each) { return each.id != Rules::Headquarters; });
        buildings[0].level = 10;
    });
    // Several days are tried, since a single list without the job would prove little if the choice
    // changes daily. The list must still be filled up to six.
    for (int i = 0; i < 5; i++) {
        realm.clock.Advance(day);
        Json jobs = anna.Ask("GetDailyJobs")["dailyJobs"];
        EXPECT_EQ(jobs.Count(), 6);
        EXPECT_TRUE(With(jobs, "key", "d_upgrade").IsNone());
    }
}

TEST(DailyChallenges, WaitUnclaimedWhenTheirDayIsOver) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json first = anna.Ask("GetAllDailyData");
    EXPECT_TRUE(first["hasNewGift"].Bool());
    // The second day's gift can't be taken yet; after midnight the same entry is "completed".
    EXPECT_EQ(first["dailyGifts"]["dailyGifts"][1]["status"].Text(), "inactive");
    anna.Ask("GetAllGiftsRewards");
    EXPECT_EQ(anna.Refused("GetAllGiftsRewards"), "ALREADY_DONE");
    Train(anna, 30);
    Json job = With(anna.Ask("GetAllDailyData")["dailyJobs"]["dailyJobs"], "key", "recruit_1");
    EXPECT_EQ(job["status"].Text(), "completed");

    // The headquarters grows before the second day begins, and that day's gift must show the new
    // level 3.
    anna.Change([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 3; });
    realm.clock.Advance(day);
    Json second = anna.Ask("GetAllDailyData");
    EXPECT_EQ(second["dailyGifts"]["dailyGifts"][1]["status"].Text(), "completed");
    EXPECT_EQ(second["dailyGifts"]["dailyGifts"][1]["hqLevel"].Int(), 3) << "gifts grow with the base";
    EXPECT_EQ(second["unclaimedDailyJobs"].Count(), 1);
    EXPECT_TRUE(second["hasCompletedItems"].Bool());
    Json claim = Json::Object("jobId", job["id"]);
    // After midnight the finished job has moved to the unclaimed ones: the usual request no longer
    // finds it, and the other one pays it exactly once.
    EXPECT_EQ(anna.Refused("GetCompletedJobReward", claim), "NOT_FOUND");
    anna.Ask("GetUnclaimedJobReward", claim);
    // The reward itself reaches the client as a push, so it is looked for there and not in the
    // answer.
    EXPECT_EQ(anna.Pushed("ReceiveItems")["data"][0]["itemId"].Text(), "5");
    EXPECT_EQ(anna.Refused("GetUnclaimedJobReward", claim), "NOT_FOUND");
}

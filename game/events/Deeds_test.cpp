#include "game/core/hub/Game.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "server/core/Realm.h"

namespace {

// The whole game with the game's own server, and what the player does there.
struct DeedsTest : testing::Test {
    InterfaceScene scene;

    void Did(const std::string& deed, int amount, const Json& about) {
        scene.Server().Run([&] { scene.Server().FindPlayer(scene.hub->playerInfo->id).Did(deed, amount, about); });
        scene.Wait(0.1f);
    }
    static int Badge(const std::string& id) { return NotificationRegistry::Instance->NotificationLibrary.Get(id, 0); }
};

}  // namespace

TEST_F(DeedsTest, MoveJobsAchievementsAndChallengesWithTheirBadges) {
    // What stands already is done. Claimed once, it makes room for the next job.
    auto jobs = scene.hub->JobManager;
    auto done = jobs->GetJobForMain();
    int before = Badge("Jobs/Main"), refused = 0;
    ASSERT_TRUE(done->IsCompleted());
    for (int i = 0; i < 2; i++) {
        auto take = [&](HandledNetworkResponse& answer) {
            answer.IsSuccessfull ? jobs->jobContainer->RemoveJob(done) : void(refused++);
        };
        Network::HandledRequest()->RequestClaimJobReward(true, done->id, Free(take));
        scene.Wait(0.1f);
    }
    EXPECT_EQ(refused, 1);
    EXPECT_EQ(Badge("Jobs/Main"), before - 1);
    auto next = jobs->jobContainer->mainJobs.Last();
    Did(next->DataItem()->hook, next->goal, Json::Object("kind", next->DataItem()->filterValue));
    EXPECT_TRUE(next->IsCompleted());
    EXPECT_EQ(Badge("Jobs/Main"), before);
    // A connection that comes back brings the same jobs.
    int listed = jobs->jobContainer->mainJobs.Count();
    jobs->LoadServerData(New<JobContainer>(*jobs->jobContainer));
    EXPECT_EQ(jobs->jobContainer->mainJobs.Count(), listed);
    EXPECT_EQ(Badge("Jobs/Main"), before);

    auto achievements = Velmo::Game::Achievements;
    EXPECT_EQ((*achievements->userData)["a_hq3"]->progress, 1);
    Did("RECRUIT", 1000, Json::Object("id", 9000, "kind", "soldier"));
    EXPECT_EQ(Badge("Profile/Achievement/rare"), 1);
    (*achievements->userData)["a_trained1000"]->claimed = true;
    achievements->OnUserDataUpdated(AchievementCategory::rare);
    EXPECT_EQ(Badge("Profile/Achievement/rare"), 0);

    auto daily = scene.hub->DailyChallengeManager;
    auto challenge =
        daily->dailyChallengeData->dailyJobs->dailyJobs.Find([](auto& item) { return item->key == "recruit_1"; });
    EXPECT_EQ((*challenge)->status, "completed");
    EXPECT_TRUE(daily->GetNotification(DailyChallengeManager::DAILYCHALLENGE_NOTIFICATION));
    EXPECT_GT(daily->GetTimeCoolDown(), 0);
}

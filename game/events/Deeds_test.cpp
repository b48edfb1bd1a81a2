/*
 * Runs the game together with its own server and checks that what a player does there moves jobs,
 * achievements, daily challenges, events and the tournament on the client, badges included.
 * Changes are made on the server through the fixture, which then waits a moment so that the client
 * has heard of them before a test reads its managers. Other steps call the managers directly or
 * tap buttons. Badges are often compared with a count read earlier in the same test, so the order
 * of the steps matters.
 */
#include "engine/platform/SignIn.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/jobs/JobRunner.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/tournament/TournamentController.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/ShopSections.h"
#include "game/shop/UIArmoryBuildings.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/selection/UIBattleRanked.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

namespace {

// The whole game with the game's own server, and what the player does there.
struct DeedsTest : testing::Test {
    InterfaceScene scene;

    // Looks the player up by the client's own id and applies the change inside the server's Run.
    // The short wait lets the news reach the client, so a caller can check the client's state
    // right after this returns.
    void OnServer(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.hub->playerInfo->id)); });
        scene.Wait(0.1f);
    }
    // The details in about are what a job's filter is matched against, such as the kind of unit
    // recruited. Left out, the deed carries none.
    void Did(const std::string& deed, int amount, const Json& about = {}) {
        OnServer([&](ServerPlayer& player) { player.Did(deed, amount, about); });
    }
    // An id that has no entry reads as 0, so a test needn't ask first whether the badge exists.
    static int Badge(const std::string& id) { return NotificationRegistry::Instance->NotificationLibrary.Get(id, 0); }
};

}  // namespace

TEST_F(DeedsTest, MoveJobsAchievementsAndChallengesWithTheirBadges) {
    // What stands already is done. Claimed once, it makes room for the next job.
    auto jobs = Managers::Jobs();
    auto done = jobs->GetJobForMain();
    // This count is the yardstick for the badge checks on main jobs below: one less after the
    // claim, the same again once the next job is done, and one less when that job goes.
    int before = Badge("Jobs/Main"), refused = 0;
    ASSERT_TRUE(done->IsCompleted());
    // Claims the same job twice. The wait inside the loop lets the first answer arrive before the
    // second request leaves, so the first removes the job and the second is refused, which leaves
    // refused at 1.
    for (int i = 0; i < 2; i++) {
        auto take = [&](HandledNetworkResponse& answer) {
            // Both branches of the conditional must have the same type, hence the cast of the
            // increment to void.
            answer.IsSuccessfull ? jobs->jobContainer->RemoveJob(done) : void(refused++);
        };
        Network::HandledRequest()->RequestClaimJobReward(true, done->id, Free(take));
        scene.Wait(0.1f);
    }
    EXPECT_EQ(refused, 1);
    EXPECT_EQ(Badge("Jobs/Main"), before - 1);
    auto next = jobs->jobContainer->mainJobs.Last();
    // The deed is built from the job's own hook, goal and filter value, so it completes whichever
    // job came next and the test needn't know which one that is.
    Did(next->DataItem()->hook, next->goal, Json::Object("kind", next->DataItem()->filterValue));
    EXPECT_TRUE(next->IsCompleted());
    EXPECT_EQ(Badge("Jobs/Main"), before);
    // A connection that comes back brings the same jobs.
    int listed = jobs->jobContainer->mainJobs.Count();
    // Loads a copy of the container that is already there. If loading added jobs instead of
    // matching them, both the list and the badge would grow.
    jobs->LoadServerData(New<JobContainer>(*jobs->jobContainer));
    EXPECT_EQ(jobs->jobContainer->mainJobs.Count(), listed);
    EXPECT_EQ(Badge("Jobs/Main"), before);
    // Holds all main jobs but the completed one. KeepOnly then drops what is not in it, and since
    // a completed job counted for the badge, the badge falls with the list.
    JobContainer others{jobs->jobContainer->mainJobs.Where([&](auto& job) { return job != next; })};
    jobs->jobContainer->KeepOnly(others);  // it was claimed on the way
    EXPECT_EQ(jobs->jobContainer->mainJobs.Count(), listed - 1);
    EXPECT_EQ(Badge("Jobs/Main"), before - 1);
    // Keeps the completed jobs and so drops the open ones. Those had no share in the badge, which
    // must stay where it is.
    jobs->jobContainer->KeepOnly({jobs->jobContainer->mainJobs.Where([](auto& job) { return job->IsCompleted(); })});
    EXPECT_EQ(Badge("Jobs/Main"), before - 1) << "one that was still open here counted for nothing";

    auto achievements = Managers::Achievements();
    EXPECT_EQ((*achievements->userData)["a_hq3"]->progress, 1);
    Did("RECRUIT", 1000, Json::Object("id", 9000, "kind", "soldier"));
    // The deed alone is not relied on here: the achievements are asked to catch up, and the wait
    // gives the answer time to arrive before the badge is read.
    achievements->CatchUp();
    scene.Wait(0.1f);
    EXPECT_EQ(Badge("Profile/Achievement/rare"), 1);
    (*achievements->userData)["a_trained1000"]->claimed = true;
    // The claim was set on the client's data by hand, so the badge only learns of it through this
    // update, which brings it from 1 to 0.
    achievements->OnUserDataUpdated(AchievementCategory::rare);
    EXPECT_EQ(Badge("Profile/Achievement/rare"), 0);

    auto daily = Managers::DailyChallengeManager();
    // No new deed is needed for the challenge, as the 1000 recruits reported for the achievement
    // counted here too.
    auto challenge =
        daily->dailyChallengeData->dailyJobs->dailyJobs.Find([](auto& item) { return item->key == "recruit_1"; });
    EXPECT_EQ((*challenge)->status, "completed");
    EXPECT_TRUE(daily->GetNotification(DailyChallengeManager::DAILYCHALLENGE_NOTIFICATION));
    EXPECT_GT(daily->GetTimeCoolDown(), 0);
}

TEST_F(DeedsTest, EventsBeginCountAndEndWhileTheGameRuns) {
    // Dereferences the result unchecked, so the event has to be in the client's list already.
    auto find = [](const std::string& key) {
        return *GameEvents::Events.Find([&](auto& event) { return event->key == key; });
    };
    auto firstSteps = find("new_player_event");
    EXPECT_EQ(firstSteps->CurrentState(), EventDataModels::EventState::Active);
    std::string card = "Home/EventCenter/new_player_event", waits = card + "/1";
    // The card may carry news from before, so its badge is compared with this count, while the
    // badge of the waiting prize is expected to be exactly 1.
    int news = Badge(card);
    OnServer([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 60); });
    EXPECT_EQ(firstSteps->GetMeta<EventDataModels::HolidayEventMeta>()->totalValue, 60);
    EXPECT_EQ(Badge(waits), 1);
    EXPECT_EQ(Badge(card), news + 1);

    // The next race begins, and the first steps are over.
    auto isRace = [](auto& event) { return event->group == "gather" && event->active; };
    std::string running = (*GameEvents::Events.Find(isRace))->key;
    // Takes the running race out of the client's list, so that the active race found further down
    // must be one that the server has sent since.
    GameEvents::Events.RemoveAll([&](auto& event) { return event->key == running; });
    scene.Server().clock.Advance(15 * 86'400);
    // The clock only moves the server's time. Some deed, whatever its name, makes the server deal
    // with the player again, and the wait in OnServer brings the client up to date.
    Did("ANYTHING", 1);
    auto race = *GameEvents::Events.Find(isRace);
    EXPECT_NE(race->key, running);
    EXPECT_EQ(Badge(waits), 0);
}

TEST_F(DeedsTest, EventsThatBeginLaterAnnounceThemselvesOnce) {
    Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters)->_level = 2;
    // Timestamps are in milliseconds, so this event begins in 1.5 seconds and the other in 0.5.
    // The wait of 2.5 seconds below passes both.
    Json soon = Json::Object("key", "easter_event", "nextAt", TimeHelper::GameTimestamp() + 1500), list = Json::List();
    Json now = Json::Object("key", "anniversary", "nextAt", TimeHelper::GameTimestamp() + 500);
    list.Add(soon);
    list.Add(now);
    GameEvents::InitEvents(list);
    // The same list comes twice on purpose. One delayed event is expected afterwards, not two: the
    // repeat adds nothing, and of the two coming events only the easter one is announced.
    GameEvents::InitEvents(list);
    EXPECT_EQ(GameEvents::delayedEventIds.Count(), 1);
    int all = Badge("Home/EventCenter"), easter = Badge("Home/EventCenter/easter_event");
    scene.Wait(2.5f);
    EXPECT_EQ(Badge("Home/EventCenter"), all + 1);
    EXPECT_EQ(Badge("Home/EventCenter/easter_event"), easter + 1);
}

TEST_F(DeedsTest, AnEventThatTheServerEndsLateIsAskedForAgain) {
    Json list = Json::List();
    // Still marked as active although its end lies half a second back, which is what the client
    // sees when the server is late to end an event.
    list.Add(Json::Object("key", "easter_event", "active", true, "endsAt", TimeHelper::GameTimestamp() - 500));
    GameEvents::InitEvents(list);
    scene.Wait(20);
    // After 20 seconds the list is still the single event given above. By 35 seconds the client
    // has asked again, and the server's answer has filled the list.
    EXPECT_EQ(GameEvents::Events.Count(), 1);
    scene.Wait(15);
    EXPECT_GT(GameEvents::Events.Count(), 1);

    // What waited there can't be claimed any more after a day.
    list[0].Set("active", false);
    // Puts the end 1.5 seconds short of a full day ago, so the day is complete during the 5
    // seconds of waiting and the client has to ask for the events again.
    list[0].Set("lastEndedAt", TimeHelper::GameTimestamp() - 86'400'000 + 1500);
    GameEvents::InitEvents(list);
    scene.Wait(5);
    EXPECT_GT(GameEvents::Events.Count(), 1);
}

TEST_F(DeedsTest, ATournamentGoesFromBattlesToResultsToItsEnd) {
    using SoloTournament::State;
    using Controller = SoloTournament::TournamentController;
    OnServer([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 4; });
    // The controller keeps its data in static state, so once the answer is stored there the rest
    // of the test can drive it without the server.
    auto take = [](HandledNetworkResponse& answer) {
        Controller::SetData(New<SoloTournament::TournamentModel>(answer.GetData<SoloTournament::TournamentModel>()));
    };
    Network::Ask("SoloTournament/StartMatchmaking", {}, Free(take));
    scene.Wait(0.1f);
    EXPECT_EQ(Controller::CurrentState(), State::Battle);
    // A battle lasts a day, 86,400 seconds. The tolerance covers the time that has already run
    // since the answer.
    EXPECT_NEAR(Controller::EndsIn, 86'400, 2);
    auto opponent = Controller::Data()->users[1];
    // The result is booked against the opponent with this id, so it has to be set before the
    // result arrives.
    Controller::CachedOpponentId = opponent->id;
    Controller::SetBattleResultData(2, 57, 300, 100);
    EXPECT_EQ(Controller::AttacksMade(), 1);
    EXPECT_EQ(Controller::GetCurrentLoot()->cash, 300);
    // No user has this id, so the second result must not be booked: the cash stays at 300 and
    // doesn't become 305.
    Controller::CachedOpponentId = "nobody";
    Controller::SetBattleResultData(1, 20, 5, 5);  // the selection was cleared meanwhile
    EXPECT_EQ(Controller::GetCurrentLoot()->cash, 300);

    // The last hour belongs to the results. Starting from 3601 seconds, the state is still Battle
    // after 1.1 seconds and has changed a second later, so the switch lies at about 3600.
    Controller::EndsIn = 3601;
    scene.Wait(1.1f);
    EXPECT_EQ(Controller::CurrentState(), State::Battle);
    scene.Wait(1);
    EXPECT_EQ(Controller::CurrentState(), State::Results);
    // When the last second has run out, the controller drops its data altogether, which also
    // leaves nothing behind in the static state.
    Controller::EndsIn = 1;
    scene.Wait(1.1f);
    EXPECT_FALSE(Controller::Data());
}

TEST_F(DeedsTest, TrainingCountsAsSoonAsSomebodyIsReady) {
    auto jobs = Managers::Jobs();
    // Claiming the first main job brings the soldier job that this test is about. The answer
    // itself isn't needed, so its handler is empty.
    Network::HandledRequest()->RequestClaimJobReward(true, jobs->GetJobForMain()->id, Free([](auto&) {}));
    scene.Wait(0.1f);
    auto soldiers = jobs->jobContainer->mainJobs.Last();
    ASSERT_EQ(soldiers->DataItem()->hook, "RECRUIT");
    auto army = Managers::Recruitment();
    // The request changes the server and the call after it the client's army. Both are needed,
    // because the two sides must agree before training begins.
    Network::Connector()->RequestRemoveReadyUnits(9002, 8);
    army->OnRemoveReadyUnit(9002, 8);
    Network::Connector()->RequestRecruitUnits(9002, 2, 0);
    float seconds = Database::Characters()->GetCharacterData(9002)->GetTrainingTime();
    // The time is in milliseconds for both units together: at 30 seconds each it would be 2000 *
    // 30 = 60,000.
    army->OnTrainUnit(9002, 2, int64_t(2000 * seconds));
    // One training time and a margin have passed, so one of the two units is ready and the job
    // stands at 1. Another training time completes the second.
    scene.Wait(seconds + 1.5f);  // the game asks a second after
    EXPECT_EQ(soldiers->progress, 1);
    scene.Wait(seconds);
    EXPECT_EQ(soldiers->progress, 2);
}

// A finger claims a job and an achievement, and a job leads to where it can be done.
TEST_F(DeedsTest, TheJobsScreenPaysAndLeadsToTheWork) {
    scene.Tap(scene.Find<UIGameButton>("jobs"));
    scene.Wait(0.5f);
    EXPECT_TRUE(Managers::Jobs()->dailyJobs.Empty()) << "a badge would count jobs that are still locked";
    auto jobs = Managers::Jobs()->jobContainer;
    auto claimed = jobs->mainJobs.Last();  // that row is in front
    scene.Tap(scene.Find<UIGameButton>("buttonCollect"));
    scene.Wait(0.5f);
    EXPECT_EQ(jobs->mainJobs.Count(), 3);  // the next one came
    EXPECT_FALSE(jobs->mainJobs.Contains(claimed));

    Did("RECRUIT", 1000, Json::Object("id", 9000, "kind", "soldier"));
    scene.Tap(scene.Find<UIGameButton>("done"));
    scene.Wait(0.5f);
    // Looks for the category by its data, as its place in the list isn't fixed here. Categories
    // without data are passed over before their field is read.
    for (auto* category : scene.root->GetAllBelow<UIAchievementCategory>())
        if (category->_data && category->_data->category == AchievementCategory::rare) scene.Tap(category->btnSelect);
    scene.Wait(0.1f);
    scene.Tap(scene.Find<UIGameButton>("btnCollect"));
    scene.Wait(0.5f);
    EXPECT_TRUE((*Managers::Achievements()->userData)["a_trained1000"]->claimed);
    EXPECT_EQ(Badge("Profile/Achievement/rare"), 0);

    auto mill = Player::PrimaryWorld()->GetBuildingById(5201)->GetProducer();
    // Fills the mill halfway, so that there is gold to collect when the job leads to it. The mill
    // should merely be selected, with no window in the way.
    mill->SetCapacity(mill->maxCapacity() / 2);
    // A job is given as a list of words: the deed comes second, then the name of a detail and its
    // value. The last two may be missing, as in the BATTLE job at the end.
    JobRunner::RunNormalizedJob({"", "UPGRADE_BUILDING", "id", "5201"});
    EXPECT_FALSE(GameUI::IsAnyWindowOpen());
    EXPECT_TRUE(mill->isSelected()) << "its gold can wait";
    JobRunner::RunNormalizedJob({"", "BUILD_BUILDING", "id", "5301"});
    EXPECT_TRUE(scene.Window<UIWindowBuild>()->isOpen());
    JobRunner::RunNormalizedJob({"", "BUILD_BUILDING", "id", "5405"});
    scene.Wait(0.5f);
    EXPECT_EQ(scene.Find<UIArmoryBuildings>("buildings")->buildingDetails.Data->id(), 5405) << "not just any trap";
    // This flag is static and would outlast the test, so it is set back as soon as the job has
    // run.
    engine::SignIn::testUser = true;  // who could link the account isn't asked to on the way
    JobRunner::RunNormalizedJob({"", "MULTIPLAYER_BATTLE", "", "win"});
    engine::SignIn::testUser = false;
    scene.Wait(0.5f);
    EXPECT_TRUE(scene.Find<UIBattleRanked>("opponents")) << "missions don't count";
    JobRunner::RunNormalizedJob({"", "BATTLE"});
    scene.Wait(0.5f);
    EXPECT_FALSE(scene.Find<UIBattleRanked>("opponents")) << "they are still locked";
}

TEST_F(DeedsTest, TheGiftOfTheDayIsClaimedOnceAndItsNewsAreSeen) {
    auto daily = Managers::DailyChallengeManager();
    scene.Tap(scene.Find<UIGameButton>("daily"));
    scene.Wait(0.5f);
    // Opening the window is enough to count the new jobs as seen. The gift's own news goes only
    // when its tab is opened, which clears the notification.
    EXPECT_FALSE(daily->dailyChallengeData->hasNewJob);
    scene.Tap(scene.Find<UIGameButton>("giftTab"));
    scene.Wait(0.3f);
    EXPECT_FALSE(daily->GetNotification(DailyChallengeManager::DAILYCHALLENGE_NOTIFICATION));
    scene.Tap(scene.Find<UIGameButton>("buttonClaim"));
    scene.Wait(0.3f);
    EXPECT_EQ(daily->dailyChallengeData->dailyGifts->dailyGifts[0]->status, "claimed");
    // With the button gone, the gift can't be claimed a second time from here.
    EXPECT_FALSE(scene.Find<UIGameButton>("buttonClaim"));
    EXPECT_NE(scene.Find<Label>("countDown")->Text(), "");  // until the next one
    // Fetches everything again, so that the status checked next is the server's and not just what
    // the client noted when the button was tapped.
    daily->GetAllData();                                    // as the server sees it
    scene.Wait(0.3f);
    EXPECT_EQ(daily->dailyChallengeData->dailyGifts->dailyGifts[0]->status, "claimed");
    EXPECT_FALSE(daily->dailyChallengeData->hasNewGift);
}

/*
 * Tests the current player against a full interface scene: identity, features opened by the
 * headquarters, builders, badges, leagues and family. The fixture takes the player's info from the
 * scene's hub and puts its own unlock requirements and the league table into the database. Each
 * test then changes these shared objects directly and asks the static Player functions or the info
 * itself for the result. Because the database, the badges and the clock are global, tests that
 * count badges compare with a number taken beforehand.
 */
#include "game/data/player/Player.h"

#include <gtest/gtest.h>

#include "engine/content/Content.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/HomeDataJson.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/jobs/JobManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"

// The player as the home document leaves them, with buildings to answer for.
struct CurrentPlayer : testing::Test {
    // Has to stay the first member: members are initialized in the order of their declaration, and
    // info below is read from this scene's hub.
    InterfaceScene scene;
    Shared<PlayerInfo> info = scene.hub->playerInfo;
    // The database gets this same object in the constructor, so a test can change a requirement at
    // any time and the next question to the player sees it.
    Shared<ContentUnlockRequirements> unlocks = New<ContentUnlockRequirements>();

    CurrentPlayer() {
        Database::PlayerDatabase()->contentUnlockRequirements = unlocks;
        Database::LeagueDatabase()->CreateLeagues(
            New<Divisions>(FromJson<Divisions>(engine::Content::ReadJson("config/leagues/leagues.json"))));
        // The family test lists a member with this id; the first test replaces it with the id of
        // the home document.
        info->id = "p1";
    }
    // Makes a finished building without going through construction: type data and level are set
    // directly, and the building is put into the primary world's cache by hand. T is the plain
    // building unless a test needs a special class, as for the headquarters.
    template <class T = Velmo::Building>
    Ptr<T> Build(BuildingType type, int level = 1) {
        auto building = SceneObject::Make(ToText(type), scene.hub->PrimaryWorld()->Object())->Add<T>();
        building->buildingData = Database::Buildings()->GetBuildingDataByType(type);
        building->_level = level;
        scene.hub->PrimaryWorld()->buildingsCache.Add(building);
        return building;
    }
};

TEST_F(CurrentPlayer, IsWhomTheServerSays) {
    // The expected values are read from the downloader's own document, so the test doesn't depend
    // on particular names or numbers in it.
    Json document = Network::Connector()->HomeDownloader->homeData;
    HomeDataJson home = FromJson<HomeDataJson>(document);
    // The fixture has set another id, and HasThisId could not match the document without this.
    info->id = home.player->id;

    EXPECT_FALSE(home.jobs->mainJobs.Empty());
    EXPECT_TRUE(Player::IsInitialized() && Player::HasThisId(document["player"]["id"].Text()));
    EXPECT_TRUE(Player::HasThisTag(home.player->tag));
    EXPECT_TRUE(Player::IsFirstSessionEver());
    EXPECT_EQ(Player::Rank(), home.player->rank->current);
    EXPECT_FALSE(Player::hasFamily() || Player::hasOfflineVisitors());
    EXPECT_GT(TimeHelper::GameTimestamp(), home.timestamp);
}

TEST_F(CurrentPlayer, OpensFeaturesWithTheHeadquarters) {
    // Starts with no headquarters at all. The level is then 0, but the visual level is still 1.
    Player::PrimaryWorld()->ClearBuildings();
    EXPECT_EQ(Player::HeadquarterLevel(), 0);
    EXPECT_EQ(Player::HeadquarterVisualLevel(), 1);
    Build<Velmo::Headquarters>(BuildingType::VelmoHeadquarters, 5);
    // All three requirements equal the headquarters' level of 5. VIP opens on reaching its level,
    // while multiplayer stays shut at 5 and opens once its requirement drops to 4, so it needs a
    // level above the requirement.
    unlocks->vip_unlock_level = unlocks->multiplayer_unlock_level = unlocks->events_unlock_level = 5;
    EXPECT_TRUE(Player::VIPUnlocked() && Player::MaxCoreLevelReached());
    EXPECT_FALSE(Player::GearDismantleUnlocked() || Player::MultiplayerUnlocked() || Player::EventCenterUnlocked());
    unlocks->multiplayer_unlock_level = 4;
    EXPECT_TRUE(Player::MultiplayerUnlocked());
    EXPECT_FALSE(Player::HasBlackMarket());
}

TEST_F(CurrentPlayer, EmploysBuilders) {
    auto vip = Database::PlayerDatabase()->vipData = New<ServerVipDataClass>();
    // The position in the list is the VIP level, so levels 0 to 4 bring 1, 1, 2, 2 and 3 builders.
    // Only levels where the number rises are expected back: 0, 2 and 4. The most that can be had
    // is the last value, 3.
    for (int builders : {1, 1, 2, 2, 3}) vip->levels.Add({.builders = builders});
    EXPECT_EQ(info->getWorkerVipLevels(), (List<int>{0, 2, 4}));
    EXPECT_EQ(info->MaxPossibleWorkers(), 3);

    scene.hub->vipInfo->vipLevel = 2;
    scene.hub->vipInfo->hasPremium = true;
    auto engineers = New<BoughtShopPacks>(BoughtShopPacks{"engineer", {New<ShopPackInfos>(ShopPackInfos{80001, 1})}});
    info->SetTotalWorkerBoughByShopPack({engineers});
    // An empty list follows the one with the engineer, so the total below is what remains after
    // both calls.
    info->SetTotalWorkerBoughByShopPack({});
    EXPECT_EQ(info->TotalWorkers(), 4);
    EXPECT_EQ(PlayerInfo::CheckBuildingLevelOverrides(BuildingType::VelmoEngineerHut, 1), 6);
    EXPECT_EQ(PlayerInfo::CheckBuildingLevelOverrides(BuildingType::VelmoEngineerHut, 1, false, 4, false), 3);

    // The seconds left also serve as the building's level, which makes each building recognizable
    // later. Their order is mixed on purpose, so that sorting shows.
    for (int seconds : {90, 30, 60, 10, 20}) {
        auto building = Build(BuildingType::VelmoRallyPoint, seconds);
        building->upgradeProcess = building->Object()->Add<ConstructionProcess>();
        building->upgradeProcess->UpgradeProcessState = BuildingState::Upgrading;
        building->upgradeProcess->_time = seconds;
    }
    // Five buildings are being upgraded and there are 4 workers: the number available stops at 0
    // and doesn't become -1.
    EXPECT_EQ(info->WorkersAvailable(), 0);
    EXPECT_FALSE(info->HasWorkersAvailable());
    // The building with the least time left comes first, here the one with 10 seconds, although it
    // was the fourth to be added.
    EXPECT_EQ(info->GetWorkingBuildings().First()->level(), 10);
}

TEST_F(CurrentPlayer, IsToldOfAFreeChestOnceTheShopIsOpenToThem) {
    // Looks the badge up anew at each call; a badge without an entry counts as 0.
    auto count = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Shop/Lootboxes", 0); };
    unlocks->lootbox_hq_requirement = 3;
    // One level below what the shop requires, so the chest will be ready before the player may see
    // it.
    auto headquarters = Build<Velmo::Headquarters>(BuildingType::VelmoHeadquarters, 2);
    TimeHelper::Game = New<TimeHelper::Timestamp>(1000);
    auto chest = New<PlayerInfo::FreeChest>();
    // One hour ahead in milliseconds, the same span as the 3600 seconds stepped below.
    chest->nextPremiumBox = TimeHelper::GameTimestamp() + 3'600'000;
    info->freeChests = {chest};
    int before = count();
    chest->UpdateNotif();
    App::Step(3600);  // in another app
    // Goes past the hour by a margin, so the chest is due by the time the badge is checked.
    scene.Wait(11);
    // The chest is due but the shop is still closed at level 2: no badge is added, and the chest
    // notes that it was held back.
    EXPECT_TRUE(chest->didNotAddNotif);
    EXPECT_EQ(count(), before);
    headquarters->_level = 3;
    // Checked twice in a row for one badge: the first call adds it now that level 3 is reached,
    // and the second must not add another.
    info->OnCheckForFreeChezz();
    info->OnCheckForFreeChezz();
    EXPECT_EQ(count(), before + 1);
}

TEST_F(CurrentPlayer, IsToldOfWhatASeasonBroughtForTheBase) {
    // Makes a new object at each call with the same id, so owned and won buildings can only be
    // matched by their contents and not by pointer.
    auto won = [] { return New<SpecialBuildingData>(SpecialBuildingData{"6006"}); };
    auto count = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Build/Decor", 0); };
    int before = count();
    info->specialBuildings = {won()};
    // One building is owned and the new list has two of the same id, so the badge rises by the
    // difference of 1 and not by 2.
    info->OnCheckForNewBuildings({won(), won()});
    EXPECT_EQ(count(), before + 1);
}

TEST_F(CurrentPlayer, RisesAndFallsThroughTheLeagues) {
    // Sets a known start, whatever the scene has loaded. The best rank is reset as well, because
    // it is checked at the end.
    info->rank->current = info->rank->best = 0;
    Player::UpdateRank(0);
    EXPECT_EQ(Player::LeagueChanged, 0);
    Player::UpdateRank(3000);
    EXPECT_EQ(Player::LeagueChanged, 1);
    // UpdateRank takes a change and not a new rank: 3000 up and 3000 down lead back to 0, while
    // the best rank keeps 3000.
    Player::UpdateRank(-3000);
    EXPECT_EQ(Player::LeagueChanged, -1);
    EXPECT_EQ(Player::BestRank(), 3000);
    // The second number counts down from 3 to 1 within a league, and then the next league starts
    // at 3 again. League 1 is the exception here: from (1, 3) the way leads straight to (2, 3).
    EXPECT_EQ(League(1, 3).GetNextLeague(), League(2, 3));
    EXPECT_EQ(League(2, 3).GetNextLeague(), League(2, 2));
    EXPECT_EQ(League(2, 1).GetNextLeague(), League(3, 3));
    // Leagues count from 0, so this is the highest one. There is no league above it, and the step
    // after its division 1 stays within it.
    int last = Database::LeagueDatabase()->LeagueCount - 1;
    EXPECT_EQ(League(last, 1).GetNextLeague(), League(last, 3));
}

TEST_F(CurrentPlayer, JoinsAndLeavesAFamily) {
    // The member and the help request both carry the fixture's id, so status 2 and the active
    // request are the player's own.
    Json family = Json::Parse(R"({"id": "s1", "name": "Otters", "members": [{"id": "p1", "status": 2}],
        "helpRequests": [{"id": "h1", "userId": "p1"}]})");
    Player::SetFamily(family, Json::Parse("[100, 200]"));
    EXPECT_TRUE(Player::hasFamily() && Player::HasThisSquad("s1") && Player::ThisMemberIsParOfMySquad("p1"));
    EXPECT_TRUE(Player::hasActiveHelpRequest());
    EXPECT_EQ(Player::getMyStatusInFamily(), 2);
    EXPECT_EQ(info->familyContributionTimeout, (List<int64_t>{100, 200}));
    // Membership alone doesn't allow asking for troops; the benefit "ACA1" must be there with a
    // level.
    EXPECT_FALSE(Player::CanRequestTroops());
    Managers::Benefits()->benefits.Set("ACA1", New<BenefitUserItemDataNew>("ACA1"));
    Managers::Benefits()->benefits["ACA1"]->level = 1;
    EXPECT_TRUE(Player::CanRequestTroops());
    // An empty document stands for leaving: the family, its name and the right to ask for troops
    // are all gone afterwards.
    Player::SetFamily({});
    EXPECT_FALSE(Player::hasFamily() || Player::CanRequestTroops());
    EXPECT_EQ(Player::GetFamilyName(), "");
}

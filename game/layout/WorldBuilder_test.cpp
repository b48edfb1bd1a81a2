/*
 * Checks, each time on a fresh test home, how records become objects, how processes and damage
 * from an absence are taken up, and how a visited army is thinned out. The tests drive the builder
 * through its public methods and then read the world, the buildings and the request that was sent.
 */
#include "game/layout/WorldBuilder.h"

#include "game/army/ProcessesManager.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/Producer.h"
#include "game/world/objects/ConstructionProcess.h"

static BuildingDataJson Record(int id, const std::string& uniqueId, int position) {
    BuildingDataJson record;
    record.id = id;
    record.uniqueId = uniqueId;
    record.position = position;
    return record;
}

TEST(WorldBuilder, MakesWhatTheRecordsSay) {
    TestHome home;
    auto builder = Managers::WorldBuilder();
    int before = home.world->environments().Count();
    // The first is placed as 5201, the second is skipped as withdrawn and the third yields
    // nothing. All three are counted, but just one environment is added.
    List<BuildingDataJson> records{Record(5205, "old", 300), Record(5101, "withdrawn", 600), Record(1, "unknown", 900)};
    builder->CreateBuildingsAsync(home.world, records);
    EXPECT_EQ(builder->initializedBuildings(), 3) << "the start waits for all of them";
    EXPECT_EQ(home.world->environments().Count(), before + 1);
    EXPECT_EQ(home.world->GetEnvironment("old")->data()->id(), 5201);

    // Obstacles that grew: one is known, one has no place.
    int taken = home.Find(5000)->rootChunk()->id();
    builder->ReSpawnHomeObstacles(
        home.world, {Record(6100, "old", 300), Record(6100, "new", 400), Record(6100, "homeless", taken)});
    EXPECT_EQ(home.world->environments().Count(), before + 2);
    EXPECT_TRUE(home.world->GetEnvironment("new")->IsObstacle());
}

TEST(WorldBuilder, TakesUpWhatTimeDidMeanwhile) {
    TestHome home;
    auto laboratory = home.Find(5500), collector = home.Find(5201);
    As<Velmo::Producer>(collector)->SetCapacity(7);
    // The end is set relative to now, so a negative number makes a process that is already over.
    auto process = [](const std::string& type, const std::string& target, int64_t milliseconds) {
        auto made = New<EnvironmentProcessJson>();
        made->type = type;
        made->target = target;
        made->process_id = type + target;
        made->totalTime = 60;
        made->endDate = TimeHelper::GameTimestamp() + milliseconds;
        return made;
    };
    // The false comes from "nobody" alone, which still runs but has no building. The two that
    // ended are completed, and completing doesn't touch the answer.
    EXPECT_FALSE(Managers::WorldBuilder()->CreateProcesses(
        home.world,
        {process("UPGRADE", laboratory->hashId(), 9000000000), process("UPGRADE", collector->hashId(), -60000),
         process("RESEARCH", "", -60000), process("UPGRADE", "nobody", 5000)}));
    EXPECT_TRUE(laboratory->builderProcessActive());
    // 9000000000 milliseconds are 9000000 seconds, more than the level takes, so the total is
    // raised to the time left and progress starts near zero.
    EXPECT_LE(laboratory->upgradeProcess->percentage(), 1) << "though it would be quicker today";
    EXPECT_FALSE(collector->builderProcessActive());
    EXPECT_TRUE(collector->ClaimableUpgradePending);
    EXPECT_EQ(home.Asked("MarkProcessAsSeen")["process_id"].Text(), "RESEARCH");
    collector->Select(true);
    EXPECT_FALSE(collector->ClaimableUpgradePending);
    EXPECT_EQ(As<Velmo::Producer>(collector)->capacity(), 7) << "only new ones begin full";

    auto calm = New<DefenseLogData>(), attack = New<DefenseLogData>();
    // Two ids survive: a with 99, and b with 100 from its first entry. The other three lack a
    // number, an id or a readable number.
    attack->damagedBuildings = {"a:99", "b:100", "b:1", "c", ":100", "d:much"};
    Player::Current()->attacksSinceLastLogin = {calm, attack};
    auto village = New<VillageBaseJson>();
    village->buildings = {Record(5000, "a", 0), Record(5000, "b", 0), Record(5000, "c", 0)};
    WorldBuilder::AddOfflineDamage(village);
    EXPECT_EQ(WorldBuilder::GetOfflineDamage().Count(), 2);
    EXPECT_EQ(village->buildings[0].offlineDamage, 0);
    EXPECT_EQ(village->buildings[1].offlineDamage, 1);
}

TEST(WorldBuilder, ShowsSomeOfAVisitedArmy) {
    TestHome home;
    auto builder = Managers::WorldBuilder();
    List<CharacterInfo> army{{9000, 1, 30, false}, {9001, 1, 15, false}, {9002, 1, 5, false}};
    auto counts = [&](int setting) {
        builder->OnInitVisitUnits(home.world, army, setting);
        std::string placed;
        for (auto& [kind, units] : builder->ArmyCampUnits) placed += Format("{0} ", units.Count());
        return placed;
    };
    // Five full rounds place 15 units and use up the third kind. The first two share the other 15
    // in turn, 8 and 7, which makes 13 and 12.
    EXPECT_EQ(counts(1), "13 12 5 ");
    EXPECT_EQ(counts(-1), "30 15 5 ");
    EXPECT_EQ(counts(0), "");
}

/*
 * Tests the base by sending requests as a player would and checking the answers, the refusals and
 * the stored state. Time passes only when a test advances the realm's clock, so building,
 * producing and growing can be checked without waiting. Where a test needs a state that would take
 * long to reach, it sets it directly through Change.
 */
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

namespace {
// Each test gets a new realm and a new player. The realm has to be declared before anna, who is
// constructed with it.
struct BaseTest : ::testing::Test {
    TestRealm realm;
    TestPlayer anna{realm};

    int64_t Has(ResourceType resource) {
        int64_t amount = 0;
        // Purse needs a ServerPlayer, which is at hand only inside the callback, so the amount is
        // carried out through a local.
        anna.Change([&](ServerPlayer& player) { amount = Purse::Amount(player, resource); });
        return amount;
    }
    std::string IdOf(int kind) {
        // Gives the first building of the kind. The result of Find is used unchecked, so the kind
        // has to stand in the base.
        return anna.Get<HomeState>().buildings.Find([&](auto& each) { return each.id == kind; })->uniqueId;
    }
    int LevelOf(int kind) {
        int level = 0;
        anna.Change([&](ServerPlayer& player) { level = Home::LevelOf(player, kind); });
        return level;
    }
    static const CombatTables::BuildingLevelInfo& Level(int kind, int level) {
        // Levels count from 1 here, so level 2 reads levels[1]. A level of 0 would reach before
        // the array.
        return CombatTableManager::GetBuildingData(kind)->levels[level - 1];
    }
    static Json Purchase(int kind, int h, int v) {
        return Json::Object("hash", "x", "building_id", kind, "position", Rules::Grid::Cell(h, v));
    }
};
}  // namespace

TEST_F(BaseTest, StartsWithABaseThatStands) {
    auto home = anna.Get<HomeState>();
    EXPECT_EQ(home.buildings.Count(), 14);
    Rules::Grid cells;
    // Buildings and obstacles are laid one by one on an empty grid, so an overlap between any two
    // shows up as a place that no longer fits.
    for (auto list : {&home.buildings, &home.obstacles}) {
        for (auto& building : *list) {
            EXPECT_TRUE(cells.Fits(building.position, Home::Size(building.id))) << building.id;
            cells.Take(building.position, Home::Size(building.id));
        }
    }
    Json update = anna.Ask("GetResourceState");
    EXPECT_EQ(update["totalHoney"].Int(), 2500);
    EXPECT_EQ(update["gold"].Int(), 100);
}

TEST_F(BaseTest, BuildsUpgradesAndProducesWhileNobodyLooks) {
    int64_t oil = Has(ResourceType::Flowers);
    auto& first = Level(5201, 1);
    Json answer = anna.Ask("EnvironmentPurchase", Purchase(5310, 30, 8));  // a wall takes no time
    EXPECT_FALSE(answer["process_id"].Text().empty());
    // The same purchase succeeds further down, once the headquarters has reached level 2.
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", Purchase(5201, 31, 8)), "REQUIREMENT_MISSING");
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", Purchase(5301, 34, 8)), "REQUIREMENT_MISSING");
    // The wall built above stands on this cell now.
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", Purchase(5310, 30, 8)), "PLACE_TAKEN");
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", Purchase(5310, 2, 8)), "PLACE_TAKEN");

    Json work = anna.Ask("UpgradeBuilding", Json::Object("object_id", IdOf(5000)));
    EXPECT_EQ(anna.Refused("UpgradeBuilding", Json::Object("object_id", IdOf(5000))), "warning_notAvailable");
    // One second more than the work needs, so that it is surely over.
    realm.clock.Advance(Level(5000, 2).buildTime + 1);
    EXPECT_EQ(LevelOf(5000), 2);
    EXPECT_EQ(anna.Get<ProcessState>().list.Count(), 1);  // until the player has seen it
    anna.Ask("MarkProcessAsSeen", Json::Object("process_id", work["process_id"]));
    EXPECT_EQ(anna.Get<ProcessState>().list.Count(), 0);

    // An hour of one collector; the second is full as soon as it stands.
    realm.clock.Advance(3600);
    // Taken before the second collector is bought, while the kind still has just one building.
    std::string collector = IdOf(5201);
    anna.Ask("EnvironmentPurchase", Purchase(5201, 31, 8));
    // Only the collector's price is missing, so neither the wall nor the headquarters was paid for
    // in Flowers.
    EXPECT_EQ(Has(ResourceType::Flowers), oil - first.buildCost);
    // The amount asked for is far too high on purpose: the server has to ignore it and move only
    // what was produced.
    Json asked = Json::Parse(R"({"producers":[{"objectId":")" + collector + R"(","amount":999999}]})");
    int collected = anna.Ask("CollectResources", asked)["producers"][0]["amount"].Int();
    // The collector also produced while the headquarters was being built. With a rate of 200 an
    // hour and a building time of 300 seconds, 3900 seconds give about 216. The tolerance of 2
    // covers the extra second and the rounding.
    EXPECT_NEAR(collected, first.rate * (3600 + Level(5000, 2).buildTime) / 3600, 2);
    // No time has passed since the first collection, so the producer is skipped and the list is
    // empty.
    EXPECT_EQ(anna.Ask("CollectResources", asked)["producers"].Count(), 0);
    realm.clock.Advance(first.buildTime);
    // Build adds at the end of the list, so the last building is the new collector.
    auto second = anna.Get<HomeState>().buildings.Last();
    EXPECT_EQ(second.capacity, first.capacity);
}

TEST_F(BaseTest, KeepsBuildersAndPricesHonest) {
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 100000); });
    Json storage = Json::Object("object_id", IdOf(5200)), farm = Json::Object("object_id", IdOf(5210));
    EXPECT_EQ(anna.Refused("UpgradeBuilding", storage), "REQUIREMENT_MISSING");  // needs the next headquarters
    anna.Change([](ServerPlayer& player) {
        // Raising this level directly lifts the requirement that refused the storage above.
        Home::EditBuilding(player, "s1").level = 3;
        Purse::Grant(player, ResourceType::Flowers, 5000);
        Purse::Grant(player, ResourceType::Cash, 5000);
    });
    int64_t oil = Has(ResourceType::Flowers), sapphires = Has(ResourceType::Gold);
    std::string work = anna.Ask("UpgradeBuilding", storage)["process_id"].Text();
    std::string other = anna.Ask("UpgradeBuilding", farm)["process_id"].Text();
    // The two upgrades in progress occupy both builders, so a third finds none free.
    EXPECT_EQ(anna.Refused("UpgradeBuilding", Json::Object("object_id", IdOf(5300))), "need_builders");
    anna.Ask("CancelProcess", Json::Object("process_id", work));
    // Half the price comes back: of 300 paid, 150 return. The farm's upgrade does not show in this
    // sum, so it was paid for in another resource.
    EXPECT_EQ(Has(ResourceType::Flowers), oil - Level(5200, 2).buildCost + Level(5200, 2).buildCost / 2);
    EXPECT_EQ(anna.Refused("CancelProcess", Json::Object("process_id", work)), "PROCESS_NOT_EXIST");

    // The cancelled upgrade can be started again, as its builder is free and the storage kept its
    // level.
    work = anna.Ask("UpgradeBuilding", storage)["process_id"].Text();
    Json finished = anna.Ask("FinishProcess", Json::Object("process_id", work));
    EXPECT_GT(finished["rubies"].Int(), 0);
    EXPECT_EQ(finished["rubiesLeft"].Long(), sapphires - finished["rubies"].Long());
    EXPECT_EQ(LevelOf(5200), 2);
    // The push has to carry the balance after payment, which is why FinishNow pays before it
    // finishes the process.
    EXPECT_EQ(anna.Pushed("ResourcesUpdate")["gold"].Long(), finished["rubiesLeft"].Long());

    anna.Change([](ServerPlayer& player) {
        player.Edit<PerkState>().vipPoints = 100;
        // With 61.5 seconds to go, the rounded time is 61 or 62. FinishNow takes 2 off, which
        // leaves 59 or 60, both within the free minute. The headquarters is above level 1 by now,
        // so only the perk can make this free.
        for (auto& process : player.Edit<ProcessState>().list) process.endDate = player.Now() + 61'500;
    });
    finished = anna.Ask("FinishProcess", Json::Object("process_id", other));
    EXPECT_EQ(finished["rubies"].Int(), 0) << "the player saw that the last minute is free";
}

TEST_F(BaseTest, MovesOnlyToFreePlacesAndAllAtOnce) {
    auto position = [&](int kind) {
        return anna.Get<HomeState>().buildings.Find([&](auto& each) { return each.id == kind; })->position;
    };
    int storage = position(5200), collector = position(5201);
    auto moves = [&](int first, int second) {
        Json list = Json::List();
        list.Add(Json::Object("object_id", IdOf(5200), "position", first));
        list.Add(Json::Object("object_id", IdOf(5201), "position", second));
        return Json::Object("objects", list);
    };
    anna.Ask("MoveBuildings", moves(collector, storage));  // they change places
    EXPECT_EQ(position(5200), collector);
    EXPECT_EQ(position(5201), storage);
    // The storage's move would fit, but the collector's goes to the place of the headquarters and
    // is refused.
    anna.Ask("MoveBuildings", moves(storage, position(5000)));
    // The storage has not moved either, so a refused request leaves none of its moves behind.
    EXPECT_EQ(position(5200), collector);
}

TEST_F(BaseTest, LayoutsThatWereInUseCanBeUsedAgain) {
    std::string headquarters = IdOf(5000);
    anna.Change([&](ServerPlayer& player) { Home::EditBuilding(player, headquarters).level = 5; });
    Json first = anna.Ask("GetLayouts")["main"][0];
    Json saved = anna.Ask("SaveLayout", Json::Object("id", first["id"], "positions", first["positions"]));
    EXPECT_EQ(saved["layout"]["hq_level"].Int(), 5);
    Json other = anna.Ask("CloneLayout", Json::Object("id", first["id"], "slot", 1))["layout"];
    // With the other layout in use, the first is idle while the headquarters rises, and it still
    // has to report the new level and not the saved one.
    anna.Ask("SetLayoutActive", Json::Object("id", other["id"]));
    anna.Change([&](ServerPlayer& player) { Home::EditBuilding(player, headquarters).level = 6; });
    EXPECT_EQ(anna.Ask("GetLayouts")["main"][0]["hq_level"].Int(), 6);  // lower ones are refused
}

TEST_F(BaseTest, ClearsObstaclesAndLetsNewOnesGrow) {
    std::string obstacle = anna.Get<HomeState>().obstacles[0].uniqueId;
    anna.Ask("RemoveBuilding", Json::Object("object_id", obstacle));
    // The obstacle is still in the list while the work runs, so the refusal is about the work and
    // not a missing obstacle.
    EXPECT_EQ(anna.Refused("RemoveBuilding", Json::Object("object_id", obstacle)), "warning_notAvailable");
    // Long enough for the clearing to end, but short of the eight hours after which a new obstacle
    // is due.
    realm.clock.Advance(3600);
    EXPECT_EQ(anna.Get<HomeState>().obstacles.Count(), 4);
    EXPECT_GT(anna.Pushed("RemoveObstacle")["reward"].Int(), 0);
    // Thirty days hold 90 growth steps, far more than the four places left, so the count has to
    // stop at the limit. Joining again is what makes the growth happen.
    realm.clock.Advance(30 * 86400);
    realm.Join(anna.id);
    EXPECT_EQ(anna.Get<HomeState>().obstacles.Count(), 8);
}

/*
 * Checks how a battle spreads its loot over the storages of a base and pays it out as one of them
 * is damaged. The test splits two amounts first, then hits building 0 again and again and reads
 * the running total.
 */
#include <gtest/gtest.h>

#include "game/combat/flow/deploy/Combat.h"
#include "game/world/TestBase.h"
#include "game/world/buildings/ResourceBuilding.h"

// Every unit of the loot lies somewhere, and leaves with the building's hit points: the last hit takes the rest.
TEST(CombatLoot, IsSplitAndTakenToTheLastUnit) {
    TestBase base;
    auto battle = SceneObject::MakeWith<Combat>("Battle");
    for (int i = 0; i < 3; i++) {
        auto storage =
            base.Place<Velmo::Storage>(10, 10 + 4 * i, 1, ResourceBuilding::GetWarehouseType(ResourceType::Cash));
        storage->buildingData->_levels[0]->capacity = 1000;
        storage->Stats.MaxHitpoints = 1000;
    }
    // 1000 over three storages leaves a remainder of 1, which the first one gets: 334, 333, 333.
    battle->OnSplitResourcesByBuildings(base.world, 1000, ResourceType::Cash);
    battle->OnSplitResourcesByBuildings(base.world, 70, ResourceType::Flowers);  // nothing here holds them
    ASSERT_EQ(battle->honeyBuildings.Count(), 3);
    EXPECT_EQ(battle->honeyBuildings[0]->maxAmount, 334);
    EXPECT_EQ(battle->honeyBuildings[2]->maxAmount, 333);
    EXPECT_EQ(battle->mainBaseFlowers, 70);

    battle->OnAttackBuilding(0, 1, 1, nullptr);
    EXPECT_EQ(battle->honeyStole, 0);
    // Now 10 of 1000 hit points are gone: 334 * 10 / 1000 = 3.34, of which whole units count, so
    // 3.
    battle->OnAttackBuilding(0, 9, 10, nullptr);
    EXPECT_EQ(battle->honeyStole, 3);
    for (int i = 0; i < 2; i++) battle->OnAttackBuilding(0, 5000, 5010, nullptr);
    EXPECT_EQ(battle->honeyStole, 334);
}

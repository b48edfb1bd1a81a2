/*
 * Checks which target the field picks for ground units, flying units, defences and healers on
 * small staged maps. Each test places buildings as an id with a cell and units at points of a
 * hundred to the cell, then compares the answer with the expected object by address. The searches
 * are called directly and the battle is not run in between, so a search sees just the state that
 * the test has set.
 */
#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

static CsObject* GroundTarget(StagedBattle& battle, CsUnit& unit) {
    return battle.Field().FindTargetAndPathForRequest(unit.GetPathRequest(nullptr)).target;
}

TEST(TargetSelection, FollowsPreferencesBeforeDistance) {
    StagedBattle battle({{5200, {10, 20}}, {5305, {10, 25}}, {5300, {10, 5}}, {5104, {10, 15}}});
    CsUnit& unit = battle.AddIdle(9002, {1150, 2700});
    CsUnit& flying = battle.AddIdle(7004, {1150, 2700});
    // Without a preference the storage at (10, 20) wins although the wall at (10, 25) is nearer;
    // with Defense the farthest building, at (10, 5), wins.
    for (auto [preferred, expected] : {std::pair(CsObjectType::None, 0), std::pair(CsObjectType::Defense, 2),
                                       std::pair(CsObjectType::Wall, 1), std::pair(CsObjectType::Army, 3)}) {
        unit.baseStats.attackPriority = flying.baseStats.attackPriority = preferred;
        EXPECT_EQ(GroundTarget(battle, unit), &battle[expected]);
        EXPECT_EQ(battle.Field().FindFlyingTarget(flying), &battle[expected]);
        EXPECT_EQ(GroundTarget(battle, flying), &battle[expected]);
    }
    unit.baseStats.attackPriority = CsObjectType::Defense;
    battle[2].hp = 0;
    EXPECT_EQ(GroundTarget(battle, unit), &battle[0]);  // Without the preferred kind the nearest other one.
}

TEST(TargetSelection, DefendersComeBeforeBuildingsAndOlderBuildingsFirst) {
    StagedBattle battle({{5200, {10, 20}}, {5200, {20, 20}}});
    CsUnit& unit = battle.AddIdle(9002, {1650, 2150});  // Four cells from both.
    // The near edges, x = 1300 and x = 2000, are both 350 away, so the order of placing decides.
    EXPECT_EQ(GroundTarget(battle, unit), &battle[0]);
    CsUnit& drone = battle.AddIdle(7008, {1650, 2250}, TeamType::Enemy);
    EXPECT_EQ(GroundTarget(battle, unit), &battle[0]);  // Out of its reach.
    CsUnit& guard = battle.AddIdle(9002, {1650, 2450}, TeamType::Enemy);
    EXPECT_EQ(GroundTarget(battle, unit), &guard);
    (void)drone;
}

TEST(TargetSelection, ADefenceTakesTheNearestInItsBand) {
    StagedBattle battle({{5302, {20, 20}}});
    CsBuilding& mortar = battle[0];
    mortar.baseStats.minAttackRange = 3;
    mortar.stats.attackRange = 8;
    int2 middle = mortar.MidPoint();
    // The band runs from 300 to 800: 299 is too near, 801 too far, and the 7004 at 400 is inside
    // but no target for this building.
    battle.AddIdle(9002, middle + int2(299, 0));
    battle.AddIdle(7004, middle + int2(400, 0));
    battle.AddIdle(9002, middle + int2(801, 0));
    EXPECT_EQ(battle.Field().FindBuildingTarget(mortar), nullptr);
    // Both ends belong to the band, 800 here and 300 below.
    CsUnit& far = battle.AddIdle(9002, middle + int2(0, 800));
    EXPECT_EQ(battle.Field().FindBuildingTarget(mortar), &far);
    CsUnit& near = battle.AddIdle(9002, middle - int2(300, 0));
    // As far away as `near`, which wins because it was added earlier.
    battle.AddIdle(9002, middle + int2(0, 300));
    EXPECT_EQ(battle.Field().FindBuildingTarget(mortar), &near);
}

TEST(TargetSelection, ThreeHealersShareAWoundedUnit) {
    StagedBattle battle;
    CsUnit& healthy = battle.AddIdle(9002, {2050, 2050});
    CsUnit& wounded = battle.AddIdle(9002, {2050, 2550});
    wounded.hp = 1;
    CsUnit* healers[4];
    for (int i = 0; i < 4; ++i) healers[i] = &battle.AddIdle(7006, {2050, 1650 - 100 * i});
    // The fourth gets nothing even before SetTarget is called. Distance is not the reason, since
    // from the same place it gets the unit once another healer lets go.
    for (int i = 0; i < 4; ++i)
        EXPECT_EQ(battle.Field().FindHealerTarget(*healers[i]), i < 3 ? &wounded : nullptr) << i;
    for (int i = 0; i < 3; ++i) {
        healers[i]->SetTarget(&wounded);
        wounded.SetHealer(healers[i]);
    }
    EXPECT_EQ(battle.Field().FindHealerTarget(*healers[3]), nullptr);
    healers[0]->DropTarget();
    EXPECT_EQ(battle.Field().FindHealerTarget(*healers[3]), &wounded);

    // Following has its own limit of three and needs no wound: the nearer healthy unit fills up
    // first, then the fourth healer turns to the other.
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(battle.Field().FindHealerFollowTarget(*healers[i]), &healthy);
        healers[i]->followTarget = &healthy;
    }
    EXPECT_EQ(battle.Field().FindHealerFollowTarget(*healers[3]), &wounded);
}

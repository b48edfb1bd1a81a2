/*
 * Runs small staged battles step by step and checks positions, targets, buffs and the time of
 * health changes. Tests set exact stats before the first step, so that the expected numbers can be
 * worked out by hand. Run and NextChange both move the same battle on, so a call added or moved
 * shifts the numbers expected after it. NextChange gives the quiet steps before a change and its
 * amount: 29 quiet steps mean blows 30 steps apart.
 */
#include "game/combat/sim/StagedBattle.h"

TEST(BehaviourSteps, AWarriorWalksToABuildingAndStrikes) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& unit = battle.Add(9002, {1150, 2050});
    // Speed counts in tenths of a distance unit a step: 40 takes the unit from 2050 to 2046.
    unit.stats.movementSpeed = 40;
    unit.stats.attackRate = 30;
    unit.stats.damagePerHit = 10;
    // This delay and the travel time below make the 4 + 1 = 5 quiet steps before the first damage.
    unit.baseStats.attackAnimationDelay = 4;
    unit.baseStats.projectileTravelTime = 1;
    unit.nextAttack = 0;
    unit.baseStats.splashRadius = 0;

    battle.Run(1);  // It asks for a path and gets it in the same step.
    EXPECT_EQ(unit.target, &battle[0]);
    // Paths are searched after the units' turn, so the first step ends with a path but no
    // movement.
    EXPECT_EQ(unit.Position(), int2(1150, 2050));
    // Waypoints are cells: 1150, 2050 lies in cell 11, 20, and the walk ends at 1350, the middle
    // of cell 13.
    ASSERT_EQ(unit.waypoints, List<int2>({{11, 20}, {11, 13}}));
    battle.Run(1);
    EXPECT_EQ(unit.Position(), int2(1150, 2046));
    battle.Run(173);  // 700 hundredths, four a step.
    EXPECT_EQ(unit.Position(), int2(1150, 1354));
    EXPECT_TRUE(unit.IsWalking());
    battle.Run(1);
    EXPECT_EQ(unit.Position(), int2(1150, 1350));
    EXPECT_FALSE(unit.IsWalking());
    EXPECT_EQ(battle.NextChange(battle[0]), std::pair(5, -10));
    EXPECT_EQ(unit.nextAttack, 176 + 30);
    EXPECT_EQ(battle.NextChange(battle[0]), std::pair(29, -10));

    unit.Stun();
    battle.Run(10);
    unit.stunned.Remove();
    // Without the stun 29 - 10 = 19 quiet steps would be left.
    EXPECT_EQ(battle.NextChange(battle[0]), std::pair(29, -10));  // The stun put the next blow off.
}

TEST(BehaviourSteps, DefendersInReachTakeOverTheLastOfThemLongest) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& unit = battle.Add(9002, {1150, 2050});
    battle.Run(2);
    EXPECT_EQ(unit.target, &battle[0]);
    battle.AddIdle(9002, unit.Position() + int2(40, 0), TeamType::Enemy);
    CsUnit& second = battle.AddIdle(9002, unit.Position() + int2(80, 0), TeamType::Enemy);
    // Three cells away is out of reach, so this last one must not be chosen.
    battle.AddIdle(9002, unit.Position() + int2(300, 0), TeamType::Enemy);
    battle.Run(1);
    EXPECT_EQ(unit.target, &second);
    EXPECT_FALSE(unit.IsWalking());
}

TEST(BehaviourSteps, AWaitingDefenderInTheNextCellIsStruck) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& guard = battle.AddIdle(9002, {2090, 2050}, TeamType::Enemy);
    CsUnit& unit = battle.Add(9002, {1910, 2050});  // 1.8 cells away, and yet as near as a path would lead it.
    unit.nextAttack = 0;
    EXPECT_LT(battle.NextChange(guard).second, 0);
}

// Each walks beside its target's middle, but never so far beside it that it can't strike.
TEST(BehaviourSteps, ADefenderWithShortArmsComesNearEnough) {
    StagedBattle battle;
    CsUnit& unit = battle.AddIdle(9002, {1150, 2050});
    CsUnit& guard = battle.Add(9002, {1650, 2550}, TeamType::Enemy);
    // Taken whole, this offset would leave the guard about 106 units from the target's middle,
    // more than a cell.
    guard.randomOffset = {80, 70};
    EXPECT_LT(battle.NextChange(unit).second, 0);
}

TEST(BehaviourSteps, DefencesDecideFiveTimesASecond) {
    StagedBattle battle({{5300, {10, 10}}});
    CsBuilding& turret = battle[0];
    // A rate of 7 is faster than the turret may decide. Five decisions in 50 steps fall 10 steps
    // apart, hence 9 quiet steps between hits.
    turret.stats.attackRate = 7;
    turret.stats.damagePerHit = 1;
    turret.nextAttack = 0;
    turret.baseStats.attackAnimationDelay = turret.baseStats.projectileTravelTime = 0;
    CsUnit& unit = battle.AddIdle(9002, {1150, 1500});
    EXPECT_EQ(battle.NextChange(unit), std::pair(0, -1));
    EXPECT_EQ(battle.NextChange(unit), std::pair(9, -1));
    EXPECT_EQ(battle.NextChange(unit), std::pair(9, -1));
}

TEST(BehaviourSteps, AHealerFollowsAndHeals) {
    StagedBattle battle;
    CsUnit& unit = battle.AddIdle(9002, {2050, 2050});
    CsUnit& healer = battle.Add(7006, {2050, 3050});
    StagedBattle::SetHealth(unit, 1000);
    battle.Run(400);
    EXPECT_EQ(healer.followTarget, &unit);
    EXPECT_TRUE(healer.InGridRange(unit));
    unit.hp = 900;
    EXPECT_GT(battle.NextChange(unit).second, 0);
    while (unit.hp < 1000 && battle.Field().Step() < 3000) battle.Run(1);
    // The loop ends once health is full; the healer needs another step to let its target go.
    battle.Run(1);
    EXPECT_EQ(healer.target, nullptr);
}

TEST(CombatGroups, ThreeOfAPackProtectEachOther) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit* pack[3];
    for (int i = 0; i < 3; ++i) {
        pack[i] = &battle.Add(7012, {1150 + 20 * i, 2550});
        pack[i]->stats.attackRange = 2;
        pack[i]->stats.movementSpeed = 0;
        battle.Run(1);
        // One or two don't make a group; the third does, in the step it arrives.
        EXPECT_EQ(pack[0]->IsInCombatGroup(), i == 2);
    }
    battle.Run(1);
    for (CsUnit* unit : pack) {
        EXPECT_EQ(unit->combatGroupId, pack[0]->combatGroupId);
        EXPECT_TRUE(unit->HasBuff(CsBuffId::PhageGroup));
        EXPECT_EQ(unit->target, pack[0]->target);
    }
    pack[0]->hp = 0;
    battle.Run(1);
    EXPECT_FALSE(pack[1]->HasBuff(CsBuffId::PhageGroup));
    // Two survivors lose the buff but stay a group, which ends only when one is left.
    EXPECT_TRUE(pack[1]->IsInCombatGroup());
    pack[1]->hp = 0;
    battle.Run(1);
    EXPECT_FALSE(pack[2]->IsInCombatGroup());
}

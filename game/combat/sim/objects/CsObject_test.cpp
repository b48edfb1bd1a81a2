/*
 * Checks the combat objects, their damage arithmetic and the tables they are built from, mostly by
 * comparing worked numbers. Tests that need a field place buildings through TestBattle, take the
 * simulation from Start and advance it with Run, one step at a time where the exact step matters.
 * The table and tutorial tests call static managers instead, whose state outlives a call, so there
 * the order of the statements is part of the test.
 */
#include "game/combat/sim/objects/CsObject.h"

#include <gtest/gtest.h>

#include "game/combat/sim/TestBattle.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/combat/sim/objects/PassiveSkill.h"

// Copies a range into a list, because the tests need to count, index and compare the cells and the
// range is only walked here.
static List<int2> Cells(CellRange range) {
    List<int2> cells;
    for (int2 cell : range) cells.Add(cell);
    return cells;
}

TEST(CsObject, FootprintOfABuilding) {
    TestBattle battle;
    battle.Place(5300, {10, 10}).Place(5305, {20, 20});
    CSimulationLogic& field = battle.Start();
    CsBuilding &turret = *field.Buildings()[0], &wall = *field.Buildings()[1];
    EXPECT_EQ(Cells(turret.Chunks()).Count(), 9);
    // The second cell is {10, 11}, not {11, 10}: y runs fastest within a footprint.
    EXPECT_EQ(Cells(turret.Chunks())[1], int2(10, 11));
    EXPECT_EQ(Cells(turret.BlockingChunks()), (List<int2>{{11, 11}}));
    EXPECT_EQ(Cells(turret.OutlineChunks()).Count(), 25);
    // The outline covers 5 × 5 = 25 cells, footprint included; the ring of radius 1 leaves the 9
    // footprint cells out, hence 16.
    EXPECT_EQ(turret.GetOulineInRadius(1).Count(), 16);
    EXPECT_EQ(turret.GetSideChunks({8, 11}), (List<int2>{{10, 10}, {10, 11}, {10, 12}}));
    EXPECT_EQ(Cells(wall.BlockingChunks()), (List<int2>{{20, 20}}));
    EXPECT_EQ(wall.GetSideChunks({0, 0}).Count(), 2);
    // A footprint of three cells from 10 has its middle at 1000 + 150 = 1150. The combat midpoint
    // lies half a cell lower on both axes.
    EXPECT_EQ(turret.MidPoint(), int2(1150, 1150));
    EXPECT_EQ(turret.MidPointCombat(), int2(1100, 1100));
}

TEST(CsObject, Reach) {
    TestBattle battle;
    battle.Place(5300, {10, 10});
    CSimulationLogic& field = battle.Start();
    CsBuilding& turret = *field.Buildings()[0];
    auto unit = CSimulationDatabase::GetUnit(7004, 1);  // Reaches 4 cells.
    // RangeSqr turns 0.5 into 0.25, cut to 0, plus 1, so a range below one cell still reaches
    // exactly one cell, or 100 hundredths.
    unit->stats.attackRange = 0.5f;
    EXPECT_TRUE(unit->InRange({0, 0}, {100, 0}));
    EXPECT_FALSE(unit->InRange({0, 0}, {101, 0}));

    // Half the building counts as nearer, and 200 are added to the square: 400² + 150² + 200 = 427.4².
    unit->stats.attackRange = 4;
    // The limit is 160000 + 22500 + 200 = 182700. 427² = 182329 stays below it and 428² = 183184
    // does not.
    for (auto [distance, isInReach] : {std::pair(427, true), {428, false}, {100, true}, {0, true}}) {
        unit->SetPosition(turret.MidPointCombat() + int2(distance, 0));
        EXPECT_EQ(unit->InGridRange(turret), isInReach) << distance;
    }
    // The loop ended with the unit at distance 0 from the turret, so a minimum range of one cell
    // now rules the attack out.
    unit->baseStats.minAttackRange = 1;
    EXPECT_FALSE(unit->InGridRange(turret));
}

TEST(CsObject, StunsStackAndPutOffTheNextAttack) {
    CsUnit unit;
    unit.hp = 1;
    unit.nextAttack = 5;
    unit.stunned.Add();
    unit.stunned.Add();
    // Two Add and one Remove leave one stun in force, so the unit still can't act. Change(false,
    // true) below clears what is left.
    unit.stunned.Remove();
    EXPECT_FALSE(unit.CanExecuteStepCheck());
    unit.stunned.Change(false, true);
    EXPECT_TRUE(unit.CanExecuteStepCheck());
    // One check failed during the stun, and the next attack stands one step later, at 6 instead of
    // 5.
    EXPECT_EQ(unit.nextAttack, 6);
}

TEST(CsStats, DamageAgainstPreferredTargets) {
    CsStats stats;
    CsUnit colossus;
    // ModifyDamage compares the id with the number of the CharacterType, so the id must be that of
    // Colossus for the unit bonus to apply.
    colossus.baseStats.id = 9103;
    colossus.baseStats.objectType = CsObjectType::Unit;
    stats.AddDamageModifier(CsObjectType::Unit, 50);
    EXPECT_EQ(stats.ModifyDamage(3, colossus), 5);  // 3 + 1.5
    stats.AddDamageModifier(CharacterType::Colossus, 0.5f);
    stats.AddDamageModifier(CharacterType::Colossus, 0.5f);
    // The two bonuses of 0.5 add up to 1.0. With the 50 percent for units that makes 10 + 5 + 10 =
    // 25, each part taken from the original 10.
    EXPECT_EQ(stats.ModifyDamage(10, colossus), 25);
    EXPECT_EQ((DamageInfo{.isCritical = true}.MakeRecord(7, 25)), "%7|25");
}

TEST(CombatTableManager, StatsFromTheConfiguration) {
    CombatTableManager::Clear();
    CombatTableManager::AddBuilding(
        R"({"id":5300,"size":3,"range":5,"attackSpeed":"0.5","levels":[{"hitpoints":0,"damage":2.5},{"hitpoints":70}]})");
    auto turret = CombatTableManager::GetBuildingStats(5300, 1);
    // Zero hitpoints come out as 1, damage 2.5 is rounded to 3, and half a second between attacks
    // is 25 steps at 50 a second.
    EXPECT_EQ(turret->maximumHealth, 1);
    EXPECT_EQ(turret->damagePerHit, 3);
    EXPECT_EQ(turret->attackRate, 25);
    EXPECT_EQ(turret->attackRange, 5);
    EXPECT_EQ(turret->projectileTravelTime, 10);
    EXPECT_EQ(turret->combatPointsReward, 4);
    // A level past the last one gives the last, here the second with 70. Level 0 still yields
    // stats for a building, while an id that was not added yields null.
    EXPECT_EQ(CombatTableManager::GetBuildingStats(5300, 9)->maximumHealth, 70);
    EXPECT_EQ(CombatTableManager::GetBuildingStats(5300, 0)->buildingType, BuildingType::Decor);
    EXPECT_FALSE(CombatTableManager::GetBuildingStats(5301, 1));
    EXPECT_THROW(CombatTableManager::AddBuilding(R"({"id":1,"range":{}})"), Error);

    CombatTableManager::AddUnit(
        R"({"id":7007,"priorities":"Walls","wallMultiplier":2.5,"levels":[{"hitpoints":9,"damagePerHit":4,"movementSpeed":2}]})");
    auto kart = CSimulationDatabase::GetUnit(7007, 3);
    EXPECT_EQ(kart->baseStats.pathSearchType, CsPathSearchType::WallSmasher);
    EXPECT_EQ(kart->baseStats.attackAnimationDelay, 20);
    EXPECT_EQ(kart->stats.movementSpeed, 4);
    // Modifiers hold what is added to the base damage, so a multiplier of 2.5 becomes (2.5 - 1) ×
    // 100 = 150 percent.
    EXPECT_EQ(kart->stats.typeDamageModifiers[static_cast<int>(CsObjectType::Wall)], 150);
    EXPECT_FALSE(CSimulationDatabase::GetUnit(7007, 0));
    CombatTableManager::AddUnit(R"({"id":7001,"levels":[{"hitpoints":9}]})");
    EXPECT_FALSE(CSimulationDatabase::GetUnit(7001, 1));  // No unit that can fight has this id.

    EXPECT_TRUE(CSimulationDatabase::VipStats(3)["free"].Empty());
    CombatTableManager::OnVipUpdate(R"({"levels":[{"capo_hp":0.1},{"capo_hp":0.2}],"premium":[{"capo_hp":0.3}]})");
    // Level 20 lies past both lists, so each gives its last entry: 0.2 from the two free levels
    // and 0.3 from the single premium one.
    EXPECT_FLOAT_EQ(CSimulationDatabase::VipStats(20)["free"]["capo_hp"].Float(), 0.2f);
    EXPECT_FLOAT_EQ(CSimulationDatabase::VipStats(20)["premium"]["capo_hp"].Float(), 0.3f);
}

TEST(CSimulationHacks, ScriptedBattlesChangeStats) {
    struct Case {
        TutorialCombatType mode;
        BuildingType type;
        int health, base, current;
    };
    using enum TutorialCombatType;
    // The current value is cut twice, the base once, with fractions dropped: 1000 becomes 666 and
    // then 444 at two thirds, 7 becomes 3 and then 1 at one half. The case with TutorialAttack1
    // must stay last, since the unit check after the loop relies on that mode.
    for (auto& test : {Case{None, BuildingType::VelmoHeadquarters, 1000, 1000, 1000},
                       {TutorialAttack2, BuildingType::VelmoHeadquarters, 1000, 666, 444},
                       {TutorialAttack3, BuildingType::VelmoTurret, 7, 3, 1},
                       {TutorialAttack2, BuildingType::Decor, 7, 7, 7},
                       {TutorialAttack1, BuildingType::VelmoTurret, 7, 300, 300}}) {
        CsBaseStats base;
        CsStats stats;
        base.buildingType = test.type;
        base.maximumHealth = stats.maximumHealth = test.health;
        CSimulationHacks::SetutorialOverride(test.mode);
        CSimulationHacks::HackBuildingStats(base, stats);
        EXPECT_EQ(base.maximumHealth, test.base);
        EXPECT_EQ(stats.maximumHealth, test.current);
    }
    CsBaseStats whale;
    CsStats stats;
    whale.id = 7005;
    whale.damagePerHit = stats.damagePerHit = 10;
    CSimulationHacks::HackUnitStats(whale, stats);  // Still the first attack.
    EXPECT_EQ(whale.damagePerHit, 2);
    EXPECT_EQ(stats.damagePerHit, 5);
    // The override is static and would otherwise carry over into tests that run later in the same
    // process.
    CSimulationHacks::RemoveTutorialOverrides();
}

TEST(PassiveSkill, CooldownsCountInSinglePrecision) {
    TestBattle battle;
    CombatTableManager::AddAbility(
        R"({"abilityId":"ab_1","newCharacterAbilityData":{"nameSkill":"Invisible","coolDown":1,"abilityTime":2.5}})");
    TestBattle::Unit(8000, 500, 40, 1, R"("passiveAbilities":["ab_1","ab_none"])");
    battle.Place(5000, {20, 20}).Hero(8000);
    CSimulationLogic& field = battle.Start();
    battle.DeployHero(8000, {500, 500});
    // Steps 4 to 53 make 50 updates. 50 × 0.02 would be the full second, but the rounding of float
    // leaves a small rest above 0.
    battle.Run(4 + 49);  // It lands in the fourth step and has its first update there.
    CsHero* hero = field.Units()[0]->AsHero();
    auto& skill = *hero->PassiveSkills()[0];
    EXPECT_FALSE(hero->PassiveSkills()[1]);
    EXPECT_GT(skill.remainingCooldown, 0);  // The 51st update ends it, the next one may act.
    battle.Run(1);
    EXPECT_LE(skill.remainingCooldown, 0);
    hero->lastDamageStep = field.Step();
    battle.Run(1);
    EXPECT_TRUE(hero->IsInvisible());
    // 2.5 seconds are 125 steps, so the hero is still invisible after 124 and visible after one
    // more.
    battle.Run(124);
    EXPECT_TRUE(hero->IsInvisible());
    battle.Run(1);
    EXPECT_FALSE(hero->IsInvisible());
    // The update that ends the skill only resets the cooldown; counting down starts with the next
    // one, so the full second is still there.
    EXPECT_EQ(skill.remainingCooldown, 1);
}

// The group by id and the one that the fighting table gives are the same.
TEST(CombatTables, UnitsHaveOneGroup) {
    for (CharacterType type : EnumValues<CharacterType>()) {
        // Not every CharacterType has an entry in the fighting table, and those without one are
        // passed over.
        auto* unit = ExtraUnitData::Of(int(type));
        EXPECT_TRUE(!unit || unit->group == GroupOf(int(type))) << ToText(type);
    }
}

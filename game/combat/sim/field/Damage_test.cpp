/*
 * Checks, with exact numbers, what a battle makes of damage and of bonuses. The first tests hit
 * objects directly through the field, without a source, and so leave out an attacker's own
 * modifiers. The later ones set up an army or a defending hero and read the resulting stats.
 * Buildings are addressed by the order in which they were placed, from 100000 on.
 */
#include <gtest/gtest.h>

#include "game/combat/sim/TestBattle.h"
#include "game/combat/sim/behaviour/Modifiers.h"

TEST(Damage, PercentageAndStars) {
    TestBattle battle;
    battle.Place(5000, {40, 40}).Place(5305, {1, 1}).Army(9002, 1);
    // Spreads the 19 buildings four cells apart, from {0, 4} to {12, 16}, clear of the wall at {1,
    // 1}.
    for (int i = 0; i < 19; ++i) battle.Place(5200, {i / 5 * 4, 4 + i % 5 * 4});
    CSimulationLogic& field = battle.Start();
    field.EnsureCombatStarted();
    auto& results = *battle.combat->Results;
    auto destroy = [&](int idx) { field.FieldDamageSingle(nullptr, field.GetObject(idx), 99999999); };
    destroy(100001);  // A wall.
    EXPECT_EQ(results.totalDamage, 0);
    for (int i = 0; i < 6; ++i) destroy(100002 + i);
    // The wall doesn't count, so 20 buildings share the 100 percent: six of them make 30.
    EXPECT_EQ(results.totalDamage, 30);
    EXPECT_EQ(results.percent25Time, 0);
    // 9999 stands as long as half hasn't been reached.
    EXPECT_EQ(results.percent50Time, 9999);
    // Ten of 20 make 50 percent and the first star. The 5000 brings the second, and the rest the
    // third.
    for (int i = 6; i < 10; ++i) destroy(100002 + i);
    EXPECT_EQ(results.Stars(), 1);
    destroy(100000);
    EXPECT_EQ(results.Stars(), 2);
    for (int i = 10; i < 19; ++i) destroy(100002 + i);
    EXPECT_EQ(results.Stars(), 3);
    EXPECT_EQ(battle.combat->CombatPoints(), 25 + 19 * 4);
    // With everything destroyed the battle is over, and Run says so.
    EXPECT_FALSE(battle.Run(1));
}

TEST(Damage, GoesThroughHooksThenModifiers) {
    TestBattle battle;
    battle.Place(5200, {20, 20}, Json::Object("capacity", 1000)).Place(5307, {30, 30}).Army(9002, 1);
    CSimulationLogic& field = battle.Start();
    CsBuilding &storage = *field.Buildings()[0], &hidden = *field.Buildings()[1];
    storage.AddModifier(New<CSModifier::DamageReduction>(storage, 0.5f));
    field.FieldDamageSingle(nullptr, &storage, 100);
    EXPECT_EQ(storage.hp, 450);
    EXPECT_EQ(battle.combat->Results->cashStolen, 201);  // A fifth of the store and one, of the whole hit.
    storage.immortal.Add();
    // The immortal storage refuses the hit, yet the heal below works: half of 60 brings 450 to
    // 480.
    field.FieldDamageSingle(nullptr, &storage, 100);
    EXPECT_EQ(storage.hp, 450);
    field.FieldDamageSingle(nullptr, &storage, -60);  // Heals are halved too.
    EXPECT_EQ(storage.hp, 480);
    // A hidden building can't be hurt, however great the damage.
    field.FieldDamageSingle(nullptr, &hidden, 99999999);
    EXPECT_TRUE(hidden.IsAlive());
}

TEST(ArmySetup, GearAndVipServeTheWholeSide) {
    TestBattle battle;
    // The lists are indexed by level, so the default level 1 takes the second entry.
    CombatTableManager::OnVipUpdate(
        R"({"levels":[{},{"soldier_hp":0.5,"wall_hp":0.1,"defense_damage":0.1}],"premium":[{},{"soldier_hp":0.5}]})");
    battle.Place(5305, {20, 20}).Place(5300, {30, 30}).Army(9002, 1).Hero(8000).Hero(8001);
    battle.attacker->hasPremium = true;
    for (auto& hero : battle.attacker->heroes) {
        hero->weapon = New<HeroInstanceInfo::AttachmentContainer>();
        // Both heroes carry the same piece, so its bonuses are there twice, though only 8000 is
        // deployed.
        hero->weapon->id = 1;
        hero->weapon->subStats = {{"tank_hero_hp", 0.1f},
                                  {"ground_troop_dps", 0.25f},
                                  {"assault_hero_dps", 0.1f},
                                  {"support_hero_dps", 0.3f}};
    }
    CombatTableManager::AddAttachment(R"({"id":1,"type":51000})");
    CSimulationLogic& field = battle.Start();
    // A tenth more on 300, and below a tenth more on 20.
    EXPECT_EQ(field.Buildings()[0]->hp, 330);
    EXPECT_EQ(field.Buildings()[1]->stats.damagePerHit, 22);
    battle.Deploy(9002, {500, 500});
    battle.DeployHero(8000, {500, 500});
    battle.Run(4);
    ASSERT_EQ(field.Units().Count(), 2);
    EXPECT_EQ(field.Units()[0]->stats.damagePerHit, 15);
    EXPECT_EQ(field.Units()[0]->hp, 200);
    EXPECT_EQ(field.Units()[1]->hp, 600);
    EXPECT_EQ(field.Units()[1]->stats.damagePerHit, 48);
    EXPECT_TRUE(field.Units()[1]->stunned);
}

TEST(ArmySetup, AHeroGuardsItsAltar) {
    // While its altar is processing, the hero doesn't appear at all.
    for (bool isBusy : {false, true}) {
        TestBattle battle;
        battle.Place(5000, {5, 5}).Place(5110, {20, 20}, Json::Object("uniqueId", "a", "isProcessing", isBusy));
        battle.village["capos"].Add(Json::Object("id", 8000, "level", 1, "altar", "a"));
        CSimulationLogic& field = battle.Army(9002, 1).Start();
        ASSERT_EQ(field.Defenders().size(), isBusy ? 0u : 1u);
        if (isBusy) continue;
        CsUnit* hero = field.Defenders()[0];
        EXPECT_EQ(hero->combatIdx, 200000);
        EXPECT_TRUE(hero->stunned);
        // Buildings()[1] is the altar. The hero stands stunned until it falls.
        field.FieldDamageSingle(nullptr, field.Buildings()[1], 99999999);
        EXPECT_FALSE(hero->stunned);
    }
}

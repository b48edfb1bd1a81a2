/*
 * Plays small staged battles, each with one building and a few idle units, and compares health,
 * position or state after an exact number of steps. Some tests let the building act by itself
 * through the normal step loop, others execute an action by hand to leave its trigger out. The
 * expected numbers depend on step timing, so a change to when buildings decide or how long a delay
 * lasts shows up here.
 */
#include "game/combat/sim/behaviour/Traps.h"

#include "game/combat/sim/StagedBattle.h"

TEST(Traps, AMineHurtsWhoeverStandsThereAfterItsFuse) {
    StagedBattle battle({{5400, {10, 10}}});
    CsBuilding& mine = battle[0];
    mine.stats.damagePerHit = 40;
    mine.baseStats.attackAnimationDelay = 7;
    mine.baseStats.dieRange = 200;
    CsUnit& unit = battle.AddIdle(9002, {1050, 1050});
    StagedBattle::SetHealth(unit, 100);
    // Buildings decide only on steps divisible by ten. A mine whose `nextAttack` is above 0
    // therefore goes off at step 10 and hurts at 17, otherwise at step 7.
    EXPECT_EQ(battle.NextChange(unit), std::pair(mine.nextAttack > 0 ? 10 + 7 : 7, -40));
    EXPECT_FALSE(mine.IsAlive());
}

TEST(Traps, ABombTowerFallsAsABomb) {
    StagedBattle battle({{5316, {10, 10}}});
    CsUnit& near = battle.AddIdle(9002, {1300, 1150});
    CsUnit& far = battle.AddIdle(9002, {1400, 1150});
    // The units stand one cell apart along x, so the edge of the blast has to fall between them.
    battle.Field().FieldDamageSingle(nullptr, &battle[0], 500);
    EXPECT_EQ(near.hp, near.stats.maximumHealth - 20);
    EXPECT_EQ(far.hp, far.stats.maximumHealth);
}

TEST(Traps, AShockTrapKillsTheSmallestUnitsThatFitItsBudget) {
    StagedBattle battle({{5404, {10, 10}}});
    CsUnit* units[] = {&battle.AddIdle(9002, {1050, 1050}), &battle.AddIdle(9002, {1060, 1050}),
                       &battle.AddIdle(9002, {1070, 1050}), &battle.AddIdleHero({1050, 1060})};
    int capacities[] = {5, 4, 4, 1};
    for (int i = 0; i < 4; ++i) units[i]->baseStats.capacity = capacities[i];
    // With a budget of 10 the two units of 4 are taken and the 5 no longer fits. The hero would
    // fit with its 1, yet has to be spared.
    CSAction::AreaShock(&battle[0], 10, {1050, 1050}, 100).Execute(battle.Field());
    battle.Run(45);
    EXPECT_TRUE(units[1]->IsAlive());
    battle.Run(1);
    EXPECT_TRUE(units[0]->IsAlive());
    EXPECT_FALSE(units[1]->IsAlive());
    EXPECT_FALSE(units[2]->IsAlive());
    EXPECT_TRUE(units[3]->IsAlive());
}

TEST(Traps, AHiddenCannonShowsItselfWithItsFirstAttack) {
    StagedBattle battle({{5307, {10, 10}}});
    CsBuilding& cannon = battle[0];
    CsUnit& unit = battle.AddIdle(9002, {1300, 1100});
    EXPECT_TRUE(cannon.stats.isHidden);
    battle.Field().FieldDamageSingle(&unit, &cannon, 50);
    // While hidden, the cannon takes no damage.
    EXPECT_EQ(cannon.hp, cannon.stats.maximumHealth);
    int hp = unit.hp;
    while (cannon.stats.isHidden && battle.Field().Step() < 200) battle.Run(1);
    // One step after the reveal the unit is still unhurt, since the first attack only uncovers the
    // cannon. The next change must be a hit.
    battle.Run(1);
    EXPECT_EQ(unit.hp, hp);
    EXPECT_LT(battle.NextChange(unit).second, 0);
}

TEST(Traps, AnAirSweeperPushesWhatFliesInItsSector) {
    StagedBattle battle({{5317, {10, 10}}});  // Faces along x.
    CsBuilding& sweeper = battle[0];
    sweeper.stats.attackRange = 12;
    sweeper.baseStats.pushDistance = 160;
    // Keeps the sweeper from firing on its own, so the only blast is the one executed below.
    sweeper.stunned.Add();
    int2 ahead = sweeper.MidPoint() + int2(500, 0), behind = sweeper.MidPoint() - int2(500, 0);
    CsUnit* units[] = {&battle.AddIdle(7004, ahead), &battle.AddIdle(7004, behind), &battle.AddIdle(9002, ahead)};
    CSAction::SpawnAirSweep(&sweeper, units[0]).Execute(battle.Field());
    battle.Run(31);  // The front needs 0.6 s for five cells. Then eight steps of a fifth of a cell follow.
    EXPECT_EQ(units[0]->Position(), ahead);
    battle.Run(3);
    // Three steps of 20 each. All eight make up the push distance of 160.
    EXPECT_EQ(units[0]->Position(), ahead + int2(60, 0));
    battle.Run(100);
    EXPECT_EQ(units[0]->Position(), ahead + int2(160, 0));
    EXPECT_EQ(units[1]->Position(), behind);
    EXPECT_EQ(units[2]->Position(), ahead);

    float angle = 0;
    sweeper.baseStats.state = 4;  // The other way, as any number of whole turns more.
    EXPECT_EQ(CSAction::SpawnAirSweep::GetTarget(sweeper, battle.Field(), angle), units[1]);
    sweeper.baseStats.state = 4 - 8 * 1000000;
    EXPECT_EQ(CSAction::SpawnAirSweep::GetTarget(sweeper, battle.Field(), angle), units[1]);
}

TEST(Traps, CrittersWaitBeforeTheyAct) {
    StagedBattle battle({{5403, {10, 10}}});
    CSAction::CritterTrapSpawn(2, &battle[0]).Execute(battle.Field());
    ASSERT_EQ(battle.Field().Defenders().size(), 2u);
    battle.Run(38);
    EXPECT_TRUE(battle.Field().Defenders()[1]->stunned);
    battle.Run(1);
    EXPECT_FALSE(battle.Field().Defenders()[1]->stunned);
}

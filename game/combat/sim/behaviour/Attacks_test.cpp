/*
 * Checks the special attacks in small staged battles: a test sets an attacker's numbers by hand,
 * starts the attack and compares hit points after a known count of steps. Attacks begin either
 * through the field's OnAttack or by executing an action directly. SetAttack comes first, because
 * it also resets the splash radius; Run or NextChange then moves time forward. Positions count 100
 * to a cell, so distances can be read straight from the coordinates.
 */
#include "game/combat/sim/behaviour/Attacks.h"

#include "game/combat/sim/StagedBattle.h"

using Change = std::pair<int, int>;

// Damage goes into the live stats, the two delays into the base stats. A negative damage makes a
// heal.
static void SetAttack(CsObject& object, int damage, int swing, int flight) {
    object.stats.damagePerHit = damage;
    object.baseStats.attackAnimationDelay = swing;
    object.baseStats.projectileTravelTime = flight;
    object.baseStats.splashRadius = 0;
}

TEST(Attacks, LandAfterSwingAndFlightWhileTheAttackerLives) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& unit = battle.AddIdle(9000, {1150, 1500});
    SetAttack(unit, 20, 3, 2);
    unit.target = &battle[0];
    battle.Field().OnAttack(unit);
    EXPECT_TRUE(unit.rooted);
    // A swing of 3 and a flight of 2 make the hit land on step 5; the pair holds the steps waited
    // and the change of hp.
    EXPECT_EQ(battle.NextChange(battle[0]), Change(5, -20));
    EXPECT_FALSE(unit.rooted);

    battle.Field().OnAttack(unit);
    // Four steps are past the swing but short of the landing on step 5, so the attacker dies with
    // its shot under way and nothing arrives.
    battle.Run(4);
    unit.hp = 0;
    EXPECT_EQ(battle.NextChange(battle[0], 10).second, 0);

    unit.hp = 1;
    SetAttack(unit, 20, 0, 0);
    int before = battle[0].hp;
    battle.Field().OnAttack(unit);
    EXPECT_EQ(battle[0].hp, before - 20);  // At once, before the next object acts.
}

TEST(Attacks, AShellLandsWhereTheTargetStoodAndHitsWhatItCanReach) {
    StagedBattle battle({{5302, {10, 10}}});
    SetAttack(battle[0], 30, 1, 1);
    // Must follow SetAttack, which sets the radius to 0.
    battle[0].baseStats.splashRadius = 100;
    CsUnit& target = battle.AddIdle(9002, {1500, 1100});
    CsUnit& near = battle.AddIdle(9002, {1560, 1100});
    CsUnit& flying = battle.AddIdle(7004, {1500, 1100});
    for (CsUnit* unit : {&target, &near, &flying}) StagedBattle::SetHealth(*unit, 100);
    CSAction::AreaAttack(&battle[0], &target).Execute(battle.Field());
    // Moved before the shell lands, the target is 200 from the impact, outside the radius of 100,
    // while `near` is 60 from it. The flyer stays at the very centre and still loses nothing.
    target.SetPosition({1700, 1100});
    battle.Run(3);
    EXPECT_EQ(target.hp, 100);
    EXPECT_EQ(near.hp, 70);
    EXPECT_EQ(flying.hp, 100);
}

TEST(Attacks, AnInfernalTowerGrowsWhileItKeepsItsTarget) {
    StagedBattle battle({{5318, {10, 10}}});
    CsUnit& first = battle.AddIdle(9002, {1500, 1100});
    CsUnit& second = battle.AddIdle(9002, {1500, 1200});
    battle[0].stats.damagePerHit = 7;  // 7 * 3.3 = 23.1
    // Two actions of one tower with different targets. The growth is not kept in the action
    // objects: asking through `other` also sets `attack` back to the base damage, as the last two
    // checks show.
    CSAction::IncrementalAttack attack(&battle[0], &first), other(&battle[0], &second);
    EXPECT_EQ(attack.GetIncrementalAttackDamage(battle.Field()), 7);
    battle[0].stunned.Add();
    battle.Run(74);
    EXPECT_EQ(attack.GetIncrementalAttackDamage(battle.Field()), 7);
    // Step 75 is the first with the raised damage; step 74 still gives 7.
    battle.Run(1);
    EXPECT_EQ(attack.GetIncrementalAttackDamage(battle.Field()), 23);
    battle.Run(188);
    // Ten times the already rounded 23; ten times 23.1 would have given 231.
    EXPECT_EQ(attack.GetIncrementalAttackDamage(battle.Field()), 230);
    EXPECT_EQ(other.GetIncrementalAttackDamage(battle.Field()), 7);
    EXPECT_EQ(attack.GetIncrementalAttackDamage(battle.Field()), 7);
}

TEST(Attacks, ARogueHitsHarderAlone) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& rogue = battle.AddIdle(7009, {1150, 1500});
    SetAttack(rogue, 11, 0, 0);
    rogue.baseStats.effectRange = 3;
    rogue.baseStats.effectDamageMultiplier = 0.5f;
    CSAction::RogueSoloAttack attack(&rogue, &battle[0]);
    int before = battle[0].hp;
    attack.Execute(battle.Field());
    // 11 raised by half is 16.5, which comes out as 16.
    EXPECT_EQ(battle[0].hp, before - 16);
    EXPECT_TRUE(rogue.stats.isSolo);
    // This unit stands 300 from the rogue, which still counts as company at a range of 3. The
    // second hit is the plain 11, and 16 + 11 = 27.
    battle.AddIdle(9000, {1150, 1800});
    attack.Execute(battle.Field());
    EXPECT_EQ(battle[0].hp, before - 27);
    EXPECT_FALSE(rogue.stats.isSolo);
}

TEST(Attacks, ASwingReachesOneCellAndItsTarget) {
    StagedBattle battle({{5200, {10, 10}}});
    CsUnit& brute = battle.AddIdle(9002, {1150, 1450});  // One and a half cells from the storage.
    // `guard` and `other` both stand 150 from the brute, outside the blow's radius of 100, and
    // `near` stands 50 away. Only being the target gets `guard` hit.
    CsUnit& guard = battle.AddIdle(9002, {1150, 1600}, TeamType::Enemy);
    CsUnit& other = battle.AddIdle(9002, {1000, 1450}, TeamType::Enemy);
    CsUnit& near = battle.AddIdle(9002, {1150, 1400}, TeamType::Enemy);
    SetAttack(brute, 10, 0, 5);
    auto swing = [&] {
        // Health is refilled before a swing, so both rounds are measured from 1000.
        for (CsObject* object : std::initializer_list<CsObject*>{&guard, &other, &near, &battle[0]})
            StagedBattle::SetHealth(*object, 1000);
        CSAction::SwingAttack(&brute, &guard).Execute(battle.Field());
    };
    swing();
    battle.Run(6);
    EXPECT_EQ(guard.hp, 990);
    EXPECT_EQ(near.hp, 990);
    EXPECT_EQ(other.hp, 1000);
    EXPECT_EQ(battle[0].hp, 1000);
    swing();
    guard.SetPosition({1150, 1500});  // It comes nearer while the blow falls, and is still struck once.
    battle.Run(6);
    // Now 50 away, it is inside the circle and also the named target; 980 would mean it was struck
    // for both reasons.
    EXPECT_EQ(guard.hp, 990);

    // Beyond those cells there can be a wall that is in its reach, and above them somebody who flies.
    StagedBattle walled({{5305, {17, 21}}});
    CsUnit& breaker = walled.AddIdle(9002, {1595, 2132});
    CsUnit& pilot = walled.AddIdle(7004, {1595, 2132}, TeamType::Enemy);
    SetAttack(breaker, 10, 0, 5);
    for (CsObject* object : std::initializer_list<CsObject*>{&walled[0], &pilot}) {
        // Read anew in each round, so exactly one hit of 10 is expected per target.
        int before = object->hp;
        CSAction::SwingAttack(&breaker, object).Execute(walled.Field());
        walled.Run(6);
        EXPECT_EQ(object->hp, before - 10) << object->baseStats.id;
    }
}

TEST(Attacks, FurtherHealersOfOneTargetHealLess) {
    StagedBattle battle;
    CsUnit& wounded = battle.AddIdle(9002, {1500, 1100});
    // Far above the health reached in this test, so no heal is cut short by the maximum.
    wounded.stats.maximumHealth = 1000;
    wounded.hp = 100;
    CsUnit* healers[] = {&battle.AddIdle(7006, {1500, 1200}), &battle.AddIdle(7006, {1500, 1300})};
    for (CsUnit* healer : healers) {
        SetAttack(*healer, -30, 0, 0);
        healer->stats.attackRate = 10;
        // Percentages by order of the heals: the first gives 100, the second 75.
        healer->baseStats.efficiency = {100, 75};
    }
    auto heal = [&](int index) {
        int before = wounded.hp;
        CSAction::HealerAttack(healers[index], &wounded).Execute(battle.Field());
        return wounded.hp - before;
    };
    EXPECT_EQ(heal(0), 30);
    // 30 * 0.75 = 22.5, which comes out as 22.
    EXPECT_EQ(heal(1), 22);
    EXPECT_EQ(heal(1), 22);  // The last entry serves all further ones.
    battle.Run(9);
    // Step 9 is still inside the interval of 10, so even the first healer gets the reduced share.
    // This heal does not put off the new start on step 10.
    EXPECT_EQ(heal(0), 22);
    battle.Run(1);  // One step before the first healer's next heal the count starts anew.
    EXPECT_EQ(heal(0), 30);
    // Without a table the heal is full, although one was already counted on this step.
    healers[0]->baseStats.efficiency.Clear();
    EXPECT_EQ(heal(0), 30);
}

TEST(Attacks, ASplitterLeavesTwoUnits) {
    StagedBattle battle;
    CsUnit& splitter = battle.AddIdle(7010, {1500, 1100});
    CSAction::Damage(&battle[0], &splitter, 100000, 0).Execute(battle.Field());
    // The dead splitter keeps index 0, so the new units are 1 and 2. ASSERT ends the test before
    // the loop could index past the list.
    ASSERT_EQ(battle.Field().Units().Count(), 3);
    for (int i : {1, 2}) {
        int2 way = battle.Field().Units()[i]->Position() - splitter.Position();
        EXPECT_EQ(battle.Field().Units()[i]->baseStats.id, 7011);
        EXPECT_LE(std::max(std::abs(way.x), std::abs(way.y)), 150);
    }
}

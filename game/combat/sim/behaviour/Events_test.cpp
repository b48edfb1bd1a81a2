/*
 * Plays small staged battles to pin the numbers of the stealing, dome, garrison and hideout hooks.
 * The first two act through the field's damage path, while the spawning hooks are fired by hand.
 */
#include "game/combat/sim/behaviour/Events.h"

#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/objects/CsObjShield.h"

TEST(Events, EachHitStealsItsShareAndOneMore) {
    StagedBattle battle({{5300, {10, 10}}});
    CsBuilding& store = battle[0];
    StagedBattle::SetHealth(store, 500);
    auto cash = New<CSEvent::OnDamageStealResource>(1000, ResourceType::Cash);
    store.stats.AddOnDamage(cash);
    CsUnit& thief = battle.AddIdle(9002, {1500, 1100});
    // 100 of 500 health is a fifth, so 200 of the 1000 go, plus one.
    battle.Field().FieldDamageSingle(&thief, &store, 100);
    EXPECT_EQ(cash->ResourceStolen(), 201);
    // A value below zero must neither steal more nor give anything back.
    battle.Field().FieldDamageSingle(&thief, &store, -100);
    EXPECT_EQ(cash->ResourceStolen(), 201);
    // By its share this hit would take far more than the 799 left, so the theft stops there.
    battle.Field().FieldDamageSingle(&thief, &store, 5000);
    EXPECT_EQ(cash->left, 0);
    EXPECT_EQ(battle.combat->Results->cashStolen, 1000);
}

TEST(Events, ADomeTakesAWholeHitWithItsLastPoints) {
    StagedBattle battle;
    CsHero& hero = battle.AddIdleHero({1500, 1100});
    hero.abilityData = New<AbilityServerData>();
    hero.abilityData->levels.Add({.hp = 30});
    auto dome = std::make_shared<CsObjShield>(hero, hero.Position());
    StagedBattle::SetHealth(hero, 500);
    hero.stats.AddOnDamage(New<CSEvent::OnDamageShield>(Shared<CsObjShield>(dome)));
    for (int left : {500, 400}) {
        battle.Field().FieldDamageSingle(&battle[0], &hero, 100);
        EXPECT_EQ(hero.hp, left);
    }
}

TEST(Events, AGarrisonSendsNoMoreThanItsCap) {
    StagedBattle battle({{5309, {10, 10}}});
    CsBuilding& barracks = battle[0];
    CSEvent::BarracksSpawn hook(3, 2);
    for (size_t count : {2, 3, 3}) {
        hook.Execute(battle.Field(), barracks);
        EXPECT_EQ(battle.Field().Defenders().size(), count);
    }
    // The dead unit frees a place under the cap but stays in the list, which makes three old
    // entries and one replacement.
    battle.Field().Defenders()[0]->hp = 0;
    hook.Execute(battle.Field(), barracks);
    EXPECT_EQ(battle.Field().Defenders().size(), 4u);
}

TEST(Events, AHideoutSendsItsLastTroopFirst) {
    StagedBattle battle({{5113, {10, 10}}});
    CSEvent::HideoutUnitSpawn hook({{9000, 1, 1, true}, {9002, 1, 2, true}});
    // One firing more than there are troops, to show that an empty hideout sends nobody.
    for (int i = 0; i < 4; ++i) hook.Execute(battle.Field(), battle[0]);
    std::vector<int> ids;
    for (CsUnit* unit : battle.Field().Defenders()) ids.push_back(unit->baseStats.id);
    EXPECT_EQ(ids, std::vector({9002, 9002, 9000}));
    EXPECT_TRUE(battle[0].isTriggered);
}

/*
 * Casts hero abilities in a small staged battle and checks at which step health and flags change.
 * The fixture holds two buildings, an idle hero and a blank ability record. A test fills in the
 * fields that matter to it first, because `Cast` executes the ability at once; later effects
 * appear as the battle is run on. `NextChange` gives the steps passed before a change and its
 * amount, so a change in the very next step has 0. The expected times rest on 50 steps to a
 * second.
 */
#include "game/combat/sim/behaviour/Abilities.h"

#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/objects/CsObjShield.h"

using Change = std::pair<int, int>;

class Abilities : public testing::Test {
protected:
    StagedBattle battle{{{5200, {10, 10}}, {5305, {14, 11}}}};
    CsBuilding& store = battle[0];
    CsBuilding& wall = battle[1];
    CsHero& hero = battle.AddIdleHero({1350, 1150});
    // The hero needs its record before `data` can refer to it, and `level` refers into `data`, so
    // these members have to stay in this order.
    AbilityServerData& data = *(hero.abilityData = New<AbilityServerData>());
    AbilityServerData::Level& level = data.levels.Add({});

    void SetUp() override {
        for (CsObject* object : {static_cast<CsObject*>(&store), static_cast<CsObject*>(&wall)})
            StagedBattle::SetHealth(*object, 10000);
    }
    template <class Ability>
    void Cast(int2 point) {
        // The ability is gone when this returns, so whatever it does later must be in the field's
        // queue by then.
        Ability ability;
        ability.SetSource(&hero);
        ability.SetTargetPoint(point);
        ability.Execute(battle.Field());
    }
};

TEST_F(Abilities, ANukeLandsOneBigAndFourSmallBlasts) {
    data.hitRadius = 2;
    data.pulseInterval = 0.5f;
    level.damage = 60;
    Cast<CSAction::NukeAbility>(store.MidPoint());
    int last = -1;
    // One blast of 20 and four of 10 make up the 60. The small ones lie 25 steps apart, which is
    // the interval of 0.5 seconds.
    for (auto [at, damage] : {Change(5, -20), Change(42, -10), Change(67, -10), Change(92, -10), Change(117, -10)}) {
        // The step of the last change is used up already: between 5 and 42 lie 42 - 5 - 1 = 36
        // steps.
        EXPECT_EQ(battle.NextChange(store), Change(at - last - 1, damage));
        last = at;
    }
    EXPECT_EQ(battle.NextChange(store).second, 0);
}

TEST_F(Abilities, AGroundSmashCentresOnTheHeroAndBreaksWalls) {
    data.radius = 2;
    level.damage = 15;
    level.multiplier = 2.5f;
    int lit = 0, out = 0;
    // The handler refers to locals of this test, so it has to be cleared before they go.
    CSimulationLogic::OnDrawActionAdded.Add([&](int step, const CSDraw::Base& command) {
        if (auto* fire = std::get_if<CSDraw::SetSpecialEffectState>(&command)) (fire->state ? lit : out) = step;
    });
    Cast<CSAction::GroundSmashAbility>({3000, 3000});
    CSimulationLogic::OnDrawActionAdded.Clear();
    EXPECT_EQ(store.hp, 10000 - 15);
    // 2.5 * 15 = 37.5, rounded to 38.
    EXPECT_EQ(wall.hp, 10000 - 38);
    EXPECT_GT(out, lit) << "else the hero burns for ever";
}

TEST_F(Abilities, AHealFieldPulsesWithoutEndOnlyInItsTime) {
    data.radius = 5;
    data.duration = 5;
    level.heal = 1000;
    StagedBattle::SetHealth(hero, 10000);
    // At one pulse a second, 1000 over 5 seconds is 200 each, and both ends count, which makes 6.
    // An interval of zero pulses in every step, 250 and one more, with 1000 / 250 = 4 each.
    for (auto [interval, healed] : {std::pair(1.0f, 6 * 200), std::pair(0.0f, 251 * 4)}) {
        data.pulseInterval = interval;
        hero.hp = 1;
        Cast<CSAction::HealFieldAbility>(hero.Position());
        battle.Run(400);
        EXPECT_EQ(hero.hp, 1 + healed) << interval;
    }
}

TEST_F(Abilities, ABlinkCarriesAnImmortalHeroAndStunsAroundIt) {
    data.radius = 4;
    level.duration = 0.5f;
    StagedBattle::SetHealth(hero, 100);
    Cast<CSAction::BlinkAbility>({1650, 1150});
    EXPECT_EQ(hero.Position(), int2(1650, 1150));
    battle.Field().FieldDamageSingle(&store, &hero, 10);
    // Half a second is 25 steps: the stun still holds after them and ends in the next one.
    battle.Run(25);
    EXPECT_TRUE(wall.stunned);
    battle.Run(1);
    EXPECT_FALSE(wall.stunned);
    EXPECT_EQ(hero.hp, 100);
    battle.Field().FieldDamageSingle(&store, &hero, 10);
    EXPECT_EQ(hero.hp, 90);
}

TEST_F(Abilities, AQuickDashHitsFiveTimesAndFreesTheHero) {
    data.radius = 1;
    data.newCharacterAbilityData.dmgMultiply = 1.5f;
    hero.baseStats.damagePerHit = 10;
    Cast<CSAction::QuickDashFieldAbility>(store.MidPoint());
    EXPECT_TRUE(hero.rooted && hero.isUseAbility);
    // 10 * 1.5 = 15 a hit. The later hits have 24 steps between them, so they come every 25.
    EXPECT_EQ(battle.NextChange(store), Change(50, -15));
    for (int i = 0; i < 4; ++i) EXPECT_EQ(battle.NextChange(store), Change(24, -15));
    EXPECT_EQ(battle.NextChange(store).second, 0);
    EXPECT_FALSE(hero.rooted || hero.isUseAbility);
    EXPECT_EQ(hero.Position(), int2(1350, 1150));
}

TEST_F(Abilities, AJumpFieldOpensWallsForItsTime) {
    data.radius = 2;
    level.duration = 1;
    Cast<CSAction::JumpFieldAbility>(wall.MidPoint());
    EXPECT_TRUE(wall.ghosted);
    battle.Run(50);
    EXPECT_TRUE(wall.ghosted);
    battle.Run(1);
    EXPECT_FALSE(wall.ghosted);
}

TEST_F(Abilities, AMultiSlashLandsAsOneBlowOrFreesTheHeroSoon) {
    hero.target = &store;
    CSAction::MultiSlashAttack(&hero, &store, 7, 0, 5, 160, {}).Execute(battle.Field());
    hero.rooted.Add();
    EXPECT_EQ(battle.NextChange(store), Change(120, -35));
    // 121 steps have run by now, 0 to 120. These 39 end with step 159, and the root goes in step
    // 160, the duration given above.
    battle.Run(39);
    EXPECT_TRUE(hero.rooted);
    battle.Run(1);
    EXPECT_FALSE(hero.rooted);

    hero.target = nullptr;
    hero.rooted.Add();
    CSAction::MultiSlashAttack(&hero, &store, 7, 0, 5, 160, {}).Execute(battle.Field());
    battle.Run(14);
    EXPECT_FALSE(hero.rooted);
}

TEST(CloneField, ACopiedHealerKeepsNoBattleGoing) {
    TestBattle battle;
    battle.Place(5000, {20, 20}).Army(9002, 1).Army(7006, 1);
    CSimulationLogic& field = battle.Start();
    battle.Deploy(9002, {500, 500});
    battle.Deploy(7006, {500, 500});
    battle.Run(5);
    CsHero hero;
    hero.abilityData = New<AbilityServerData>();
    New<CsObjCloneField>(hero, int2(500, 500))->CopyUnit(*field.GetAll(CsGroupType::AllyHealer)[0], field);
    EXPECT_EQ(field.GetAll(CsGroupType::AllyHealer).Count(), 2);
    // Both healers are still in the group here, yet the next `Run` has to report the end.
    field.FieldDamageSingle(nullptr, field.GetObject(0), 1000);
    EXPECT_FALSE(battle.Run(1));
}

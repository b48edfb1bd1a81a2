/*
 * Checks in staged battles, step by step, when a shield absorbs and refills and how buffs of the
 * same kind combine and end. The hits go through the field's damage path, so the health lost is
 * what the modifiers let pass.
 */
#include "game/combat/sim/behaviour/Modifiers.h"

#include "game/combat/sim/StagedBattle.h"
#include "game/combat/sim/behaviour/Buffs.h"

TEST(Modifiers, AGearShieldTakesHitsFirstAndRegeneratesAfterARest) {
    EXPECT_EQ(CSModifier::Shield::GetRegen(2), int2(1, 25));
    EXPECT_EQ(CSModifier::Shield::GetRegen(1.5f), int2(3, 100));

    StagedBattle battle;
    CsHero& hero = battle.AddIdleHero({1500, 1100});
    StagedBattle::SetHealth(hero, 500);
    hero.AddModifier(New<CSModifier::Shield>(hero, 100, 2.0f, 1.0f));
    battle.Run(20);
    battle.Field().FieldDamageSingle(&battle[0], &hero, 80);
    EXPECT_EQ(hero.hp, 500);
    battle.Run(55);  // Steps 20 to 74: it may regenerate from 70 on, and does so in steps that 25 divides.
    // Steps 25 and 50 fall within the wait, so nothing has come back yet.
    EXPECT_EQ(hero.energy->Value(), 20);
    battle.Run(1);
    EXPECT_EQ(hero.energy->Value(), 21);
    // The 21 points left absorb their part, and 129 of the 150 go through.
    battle.Field().FieldDamageSingle(&battle[0], &hero, 150);
    EXPECT_EQ(hero.hp, 500 - 129);
}

TEST(Buffs, StackAndEndByTheirOwnRules) {
    StagedBattle battle;
    CsUnit& unit = battle.AddIdle(9002, {1500, 1100});
    StagedBattle::SetHealth(unit, 1000);
    auto timed = [](int duration) {
        return BuffFactory(
            [duration]() -> Shared<CSBuff::BuffBase> { return New<CSBuff::TimedBuff>(CsBuffId::Debug, duration); });
    };
    unit.ApplyBuff(timed(100));
    battle.Run(20);
    unit.ApplyBuff(timed(50));  // Never shortens.
    // 101 steps in all: the second buff alone would have ended around step 70, so the end set by
    // the first still counts.
    battle.Run(81);
    EXPECT_TRUE(unit.HasBuff(CsBuffId::Debug));
    battle.Run(1);
    EXPECT_FALSE(unit.HasBuff(CsBuffId::Debug));

    auto hit = [&] {
        int before = unit.hp;
        battle.Field().FieldDamageSingle(&battle[0], &unit, 15);
        return before - unit.hp;
    };
    unit.ApplyBuff(CSBuff::Factories::PhageGroupBuff);
    unit.ApplyBuff(CSBuff::Factories::PhageGroupBuff);
    // 15 halved once is 7 after rounding down; if the two buffs added up, a second halving would
    // leave 3.
    EXPECT_EQ(hit(), 7);
    unit.RemoveBuff(CsBuffId::PhageGroup);  // Takes effect with the next step, unless it is applied again before.
    unit.ApplyBuff(CSBuff::Factories::PhageGroupBuff);
    battle.Run(1);
    EXPECT_EQ(hit(), 7);
    unit.RemoveBuff(CsBuffId::PhageGroup);
    EXPECT_EQ(hit(), 7);
    battle.Run(1);
    EXPECT_EQ(hit(), 15);
}

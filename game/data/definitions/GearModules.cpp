/*
 * Implements the module hooks that need the full hero, building or stat types. Some effects depend
 * on a roll from the generator that all modules share, so the order of tests before a roll
 * matters. Others simply compute a value from `amount`.
 */
#include "game/data/definitions/GearModules.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/characters/scene/Hero.h"
#include "game/world/objects/Building.h"

FIELDS(BaseModuleData, Id, Name, type, amount, Chance, isPercent, weapon, description)
FIELDS(AbilityCostWModueData, BASE(BaseModuleData))
FIELDS(AbilityDurationWModueData, BASE(BaseModuleData))
FIELDS(AmplifyDamageWModueData, BASE(BaseModuleData), Group)
FIELDS(DebuffWModueData, BASE(BaseModuleData), Debuff, Duration)
FIELDS(MoneyWModueData, BASE(BaseModuleData))
FIELDS(RageWModueData, BASE(BaseModuleData))
FIELDS(ReduceDamageWModueData, BASE(BaseModuleData))
FIELDS(StatsWModueData, BASE(BaseModuleData), statType)
FIELDS(VampireWModueData, BASE(BaseModuleData))

Random BaseModuleData::MyRandom(Random::Shared().Range(0, INT32_MAX));

float AmplifyDamageWModueData::ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage,
                                           std::string& reason) {
    reason.clear();
    auto building = As<Velmo::Building>(target);
    // The roll comes last, so the shared generator advances only for a building of the right
    // group. Rolling earlier would shift every later consistent roll.
    if (!building || !building->BelongsToGroup(Group) || !CheckRoll(true)) return 0;
    // Named a crit only when the bonus depended on chance; a module that always applies leaves the
    // reason empty.
    if (Chance <= 99) reason = "crit";
    return AmplifiedDamage(damage);
}
void DebuffWModueData::ApplyDebuff(Ptr<Hero> source, Ptr<WorldObject> target) {
    // A module without a debuff returns before it uses up a roll.
    if (Debuff == DebuffEnum::None || !CheckRoll(true)) return;
    // The second value is the moment of expiry, not the length.
    target->Debuffs.Add({Debuff, Time::Now() + Duration, source, amount, isPercent});
}
float RageWModueData::ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage, std::string& reason) {
    reason.clear();
    // With 1000 points at most, 400 left and an amount of 5, the extra damage is 600 * 5 * 0.01 =
    // 30. At full health it is 0.
    return (source->Stats.MaxHitpoints - source->Stats.Hitpoints) * float(amount) * 0.01f;
}
void StatsWModueData::ModifyStats(ActiveCombatStats& stats) {
    float value = float(amount);
    // A percentage of 15 on a base of 200 adds 30; a flat 15 adds 15.
    auto bonus = [&](float base, float by) { return isPercent ? base * by / 100 : by; };
    switch (statType) {
        case DisplayStatType::Damage:
            // Taken from the base damage, so several modules add up without compounding. Range and
            // speed below use the present value and do compound.
            stats.Damage += bonus(stats.BaseDamage, value);
            break;
        case DisplayStatType::Range:
        case DisplayStatType::WeaponRange:
            stats.RangeMax += bonus(stats.RangeMax, value);
            break;
        case DisplayStatType::MovementSpeed:
            // The amount counts in tenths: 20 means 2 percent, or a flat 2.
            stats.MovementSpeed += bonus(stats.MovementSpeed, value * 0.1f);
            break;
        case DisplayStatType::Health:
            stats.MaxHitpoints += bonus(stats.BaseMaxHitPoints, value);
            // Fills the hero up to the new maximum, so apply this before any damage is taken.
            stats.Hitpoints = stats.MaxHitpoints;
            break;
        case DisplayStatType::WeaponFireRate:
            // The bonus lowers AttackSpeed: 20 percent turns 1.5 into 1.2. The flat form stops at
            // 0.05 so that it can't reach zero.
            stats.AttackSpeed =
                isPercent ? stats.AttackSpeed * (100 - value) * 0.01f : std::max(stats.AttackSpeed - value, 0.05f);
            break;
        default:
            break;
    }
}
void VampireWModueData::EffectOnAttack(Ptr<Hero> hero, Ptr<WorldObject> target, float damage) {
    hero->AddHitpoints(damage * 0.01f * float(amount), hero, false);
}

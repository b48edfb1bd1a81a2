/*
 * Defines the base of all gear modules and its variants. The base gives every hook a neutral
 * answer, such as the unchanged cost or no extra damage, and a variant overrides just the hook it
 * affects, so a caller can run all hooks on any module. Chances are tested by CheckRoll, which
 * draws either from a seeded generator common to all modules or from the general one.
 */
#pragma once
#include "game/Game.h"
#include "game/data/definitions/DefinitionKinds.h"

class Hero;
class WorldObject;
struct ActiveCombatStats;
enum class DisplayStatType;

// The small effects that a hero's gear carries: each is one object for each hero in battle, and the hero calls its
// hooks.
struct BaseModuleData {
    int Id = 0;
    std::string Name;
    std::string type;
    int amount = 0;  // a percentage where `isPercent` is set
    int Chance = 0;  // percent; above 99 always
    bool isPercent = false;
    int weapon = 0;
    std::string description;
    static Random MyRandom;  // shared by all modules

    virtual ~BaseModuleData() = default;
    virtual void ModifyStats(ActiveCombatStats& stats) {}
    virtual int ModifyAbilityCost(int cost) { return cost; }
    virtual float ModifyAbilityDuration(float duration) { return duration; }
    virtual float ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage, std::string& reason) {
        // Cleared even without extra damage, so the caller never sees the reason left by another
        // module.
        reason.clear();
        return 0;
    }
    virtual int GetExtraMoneyDamage(Ptr<WorldObject> target, float damage) { return 0; }
    virtual float ModifyIncomingDamage(float damage) { return damage; }
    virtual void ApplyDebuff(Ptr<Hero> source, Ptr<WorldObject> target) {}
    virtual void EffectOnAttack(Ptr<Hero> hero, Ptr<WorldObject> target, float damage) {}

    // The same seed followed by the same sequence of consistent rolls gives the same results.
    // Reseeding affects all modules at once.
    static void InitRandom(int seed) { MyRandom = Random(seed); }
    static int ConsistentRoll() { return MyRandom.Range(0, 100); }
    static int Roll() { return Random::Shared().Range(0, 100); }
    bool CheckRoll(bool consistent, const std::string& reason = "") const {
        // With a chance of 30, a roll of 29 passes and 30 fails. Above 99 nothing is drawn, so
        // such a module doesn't advance the generator.
        return Chance > 99 || (consistent ? ConsistentRoll() : Roll()) < Chance;
    }
    // With amount 10, multi 2 and stat 50, a percentage gives 10 * 2 / 100 * 50 = 10, and a flat
    // amount gives 20 whatever the stat.
    float Calculate(float stat, float multi) const { return isPercent ? amount * multi / 100 * stat : amount * multi; }
};

struct AbilityCostWModueData : BaseModuleData {
    // A discount larger than the cost makes the ability free, not negative.
    int ModifyAbilityCost(int cost) override { return std::max(cost - amount, 0); }
};
struct AbilityDurationWModueData : BaseModuleData {
    // A negative amount shortens the ability, down to 0 at the least.
    float ModifyAbilityDuration(float duration) override { return std::max(duration + amount, 0.0f); }
};
struct AmplifyDamageWModueData : BaseModuleData {  // against buildings of a group
    BuildingGroup Group = BuildingGroup::Resource;

    float ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage, std::string& reason) override;
    // Only the part to add, not the total: 25 percent of 80 damage is 20.
    float AmplifiedDamage(float damage) const { return isPercent ? amount / 100.0f * damage : float(amount); }
};
struct DebuffWModueData : BaseModuleData {
    DebuffEnum Debuff = DebuffEnum::None;
    float Duration = 0;  // seconds

    void ApplyDebuff(Ptr<Hero> source, Ptr<WorldObject> target) override;
};
struct MoneyWModueData : BaseModuleData {
    int GetExtraMoneyDamage(Ptr<WorldObject> target, float damage) override {
        // The amount is the whole multiplier in percent, and the normal share is taken off again:
        // 150 with 80 damage gives 120 - 80 = 40. At 100 nothing is added. Fractions are rounded
        // up.
        return ToInt(std::ceil(amount / 100.0f * damage - damage));
    }
};
struct RageWModueData : BaseModuleData {  // the more, the more hurt the hero is
    float ExtraDamage(Ptr<Hero> source, Ptr<WorldObject> target, float damage, std::string& reason) override;
};
struct ReduceDamageWModueData : BaseModuleData {
    // The amount is the share that still gets through: 75 turns 200 damage into 150. Rolls on the
    // general generator, so it doesn't disturb the consistent sequence.
    float ModifyIncomingDamage(float damage) override { return CheckRoll(false) ? amount / 100.0f * damage : damage; }
};
struct StatsWModueData : BaseModuleData {
    // The enum is only declared here, so its values can't be named; the braces set it to value 0.
    DisplayStatType statType{};

    void ModifyStats(ActiveCombatStats& stats) override;
};
struct VampireWModueData : BaseModuleData {
    void EffectOnAttack(Ptr<Hero> hero, Ptr<WorldObject> target, float damage) override;
};

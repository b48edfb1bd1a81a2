#pragma once
#include "game/combat/sim/behaviour/Actions.h"

// Hero abilities. An `Ability<X>` hook builds a fresh X with the hero as its source and the chosen point as
// `position`, and executes it; X lays out its effects over later steps.
namespace CSAction {

class HeroAbilityBase : public SourceAction {
public:
    int activationTimes = 0;  // How often the hook fired before.
    int2 position;

    CsHero* Hero() const { return source ? source->AsHero() : nullptr; }
    Shared<AbilityServerData> GetData() const;
    const AbilityServerData::Level& GetLevelData() const;
    AbilityInfo GetInfo() const;
    int RequiredAbilityPoints() const;
    static constexpr DamageInfo smallInfo{.showOld = true, .isAbility = true};
    static constexpr DamageInfo bigInfo{.showOld = true, .isAbility = true, .isCritical = true};
    void SetActivationTimes(int value) { activationTimes = value; }
    void SetTargetPoint(int2 value) { position = value; }
    int ModifyDelayOverrides(int delay) const { return delay; }

    void Execute(ICombatField& field) override;  // Casts with the hero's own record; nothing without one.
    virtual void Cast(ICombatField& field, int delay, const AbilityServerData& data,
                      const AbilityServerData::Level& levelData, const AbilityInfo& info) {}
};

#define HERO_ABILITY(Name)                                                                      \
    class Name : public HeroAbilityBase {                                                       \
    public:                                                                                     \
        void Cast(ICombatField& field, int delay, const AbilityServerData& data,                \
                  const AbilityServerData::Level& levelData, const AbilityInfo& info) override; \
    }
HERO_ABILITY(QuickDashFieldAbility);
HERO_ABILITY(HealFieldAbility);
HERO_ABILITY(NukeAbility);
HERO_ABILITY(GroundSmashAbility);
HERO_ABILITY(JumpFieldAbility);
HERO_ABILITY(BlinkAbility);
HERO_ABILITY(ShieldFieldAbility);
HERO_ABILITY(DublicateAbility);
HERO_ABILITY(RageFieldAbility);
#undef HERO_ABILITY

// The two passive abilities read their own record, not the hero's active one.
class MultiSlashPassiveAbility : public HeroAbilityBase {
public:
    MultiSlashPassiveAbility();
    void Execute(ICombatField& field) override;

private:
    Shared<AbilityServerData> _abilityServerData;
};

class VisiblePassiveAbility : public HeroAbilityBase {
public:
    VisiblePassiveAbility();
    void Execute(ICombatField& field) override;

private:
    Shared<AbilityServerData> _abilityServerData;
};

class MultiSlashAttack : public SourceAction {
public:
    CsObject* target = nullptr;
    int damage = 0;
    int radius = 0;
    int numSlash = 0;
    int dur = 0;
    DamageInfo info;

    MultiSlashAttack() = default;
    MultiSlashAttack(CsObject* source, CsObject* target, int damage, int radius, int nSlash, int duration,
                     DamageInfo info)
        : SourceAction(source),
          target(target),
          damage(damage),
          radius(radius),
          numSlash(nSlash),
          dur(duration),
          info(info) {}
    void ResetMultiSlash(ICombatField& field, int delay);
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction

#pragma once
#include "game/combat/presentation/effects/HeroEffect.h"

class ActiveCircle;
class CharacterAbilityData;
class Resting;

struct EffectToAbilityMap {
    Ref<HeroEffect> effect;
    Ref<CharacterAbilityData> config;
};
// An ability that acts on a character for some time.
struct AbilityEffectContainer {
    Ref<CharacterAbilityData> ability;
    float timeLeft = 0;  // seconds
    int abilityLevel = 0;
};

// The effects around one character.
class CharacterEffects : public Component {
public:
    Ref<Resting> effectRest;
    Ref<ActiveCircle> effectActiveCircle;
    Ref<ParticleSystem> abilityUsed, teleport, heal;
    List<EffectToAbilityMap> Effects;

    void PlayHeal();
    void PlayAbilityUsed();
    void StopAbilityUsed();
    void PlayTeleport();
    void AddEffect(Ptr<CharacterAbilityData> config);
    void StopEffect(Ptr<CharacterAbilityData> config);

    void OnCreated() override;
};

// An ability's effect that plays a start and a stop.
class EffectRage : public HeroEffect {
public:
    Ref<Animator> animator;

    void RunBattle() override;
    void Run() override;
    void RunHome() override;
    void Stop() override;
};
class EffectShield : public EffectRage {};

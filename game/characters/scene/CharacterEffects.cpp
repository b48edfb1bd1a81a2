#include "game/characters/scene/CharacterEffects.h"

#include "game/data/definitions/CharacterDatabase.h"

FIELDS(EffectToAbilityMap, effect, config)
FIELDS(AbilityEffectContainer, ability, timeLeft, abilityLevel)
FIELDS(CharacterEffects, effectRest, effectActiveCircle, abilityUsed, teleport, heal)
FIELDS(EffectRage, BASE(HeroEffect), animator)
FIELDS(EffectShield, BASE(EffectRage))

void CharacterEffects::PlayHeal() { UNBUILT; }
void CharacterEffects::PlayAbilityUsed() { UNBUILT; }
void CharacterEffects::StopAbilityUsed() { UNBUILT; }
void CharacterEffects::PlayTeleport() { UNBUILT; }
void CharacterEffects::AddEffect(Ptr<CharacterAbilityData> config) { UNBUILT; }
void CharacterEffects::StopEffect(Ptr<CharacterAbilityData> config) { UNBUILT; }
void CharacterEffects::OnCreated() { UNBUILT; }
void EffectRage::RunBattle() { UNBUILT; }
void EffectRage::Run() { UNBUILT; }
void EffectRage::RunHome() { UNBUILT; }
void EffectRage::Stop() { UNBUILT; }

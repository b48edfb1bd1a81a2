/*
 * Shows and hides the particle bursts and ability effects around one character. Bursts belong to
 * the component and are simply replayed, while an ability's effect is copied from its definition
 * on first use and kept in Effects for later runs. EffectRage adds a start and a stop to
 * HeroEffect, calling the base method first in each override.
 */
#include "game/characters/scene/CharacterEffects.h"

#include "game/account/Audio.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(EffectToAbilityMap, effect, config)
FIELDS(AbilityEffectContainer, ability, timeLeft, abilityLevel)
FIELDS(CharacterEffects, effectRest, effectActiveCircle, abilityUsed, teleport, heal)
FIELDS(EffectRage, BASE(HeroEffect), animator)
FIELDS(EffectShield, BASE(EffectRage))

void CharacterEffects::OnCreated() {
    if (heal) heal->Object()->SetActive(false);
}
// Activates before playing, because the object may be hidden, as OnCreated does with heal. A
// missing effect is skipped.
static void Burst(Ptr<ParticleSystem> effect) {
    if (!effect) return;
    effect->Object()->SetActive(true);
    effect->Play();
}
void CharacterEffects::PlayHeal() { Burst(heal); }
void CharacterEffects::PlayAbilityUsed() { Burst(abilityUsed); }
void CharacterEffects::StopAbilityUsed() {
    if (abilityUsed) abilityUsed->Stop();
}
void CharacterEffects::PlayTeleport() {
    // Burst has its own null check; this one also keeps the sound from playing without the effect.
    if (!teleport) return;
    Burst(teleport);
    if (auto sound = Database::Audio()->SpectreSpecialStart) sound->Play(Object());
}

// ---- One effect for each ability, made when it is first needed

static Ptr<HeroEffect> EffectOf(CharacterEffects& all, Ptr<CharacterAbilityData> ability) {
    // Compares ids, not pointers, so two config objects with the same abilityId share one effect.
    auto made = all.Effects.Find([&](auto& entry) { return entry.config->abilityId == ability->abilityId; });
    return made ? made->effect.Get() : nullptr;
}
void CharacterEffects::AddEffect(Ptr<CharacterAbilityData> config) {
    auto effect = EffectOf(*this, config);
    // Adding the same ability twice makes one copy and runs it twice. An ability without
    // OnCharacterEffect shows nothing.
    if (!effect && config->OnCharacterEffect) {
        auto object = config->OnCharacterEffect->Copy(Object());
        object->SetLocalPosition({});
        object->SetLocalScale(1);
        effect = object->Get<HeroEffect>();
        Effects.Add({effect, config});
    }
    if (!effect) return;
    effect->Object()->SetActive(true);
    effect->Run();
}
void CharacterEffects::StopEffect(Ptr<CharacterAbilityData> config) {
    // The entry stays in Effects, so the next AddEffect reuses the stopped copy.
    if (auto effect = EffectOf(*this, config)) effect->Stop();
}

static void Restart(EffectRage& effect) {
    // Off and then on, since activating an object that is already shown would not start it again.
    effect.MainParent()->SetActive(false);
    effect.MainParent()->SetActive(true);
    effect.MainParent()->SetLocalScale(1);
    if (effect.animator) effect.animator->Rebind();
}
void EffectRage::RunBattle() {
    HeroEffect::RunBattle();
    Restart(*this);
}
void EffectRage::RunHome() {
    HeroEffect::RunHome();
    Restart(*this);
}
void EffectRage::Run() {
    HeroEffect::Run();
    MainParent()->SetActive(true);
    MainParent()->SetLocalScale(1);
    if (animator) animator->Play("rage_start");
}
void EffectRage::Stop() {
    HeroEffect::Stop();
    // Held in a local so that the callback, which runs after this method has returned, captures
    // the object itself and not this effect.
    Ref<SceneObject> shown = MainParent();
    if (animator) {
        animator->Play("rage_stop");
        shown->SetActive(false);
        return;
    }
    Tweens::Scale(shown, 1, 1).OnComplete([shown] { shown->SetActive(false); });
}

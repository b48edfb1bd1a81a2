/*
 * Plays the staged effects of the tutorial battle: a growing glow, a laser and two spectres that
 * blink in and out. A blink scales a spectre between full size and a thin needle, and the second
 * spectre follows 0.15 s after the first. Placing them near the target also schedules their
 * disappearance, while bringing them back takes a separate call.
 */
#include "game/worldentry/worlds/NewTutorialWorldIdentity.h"

#include "game/account/Audio.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(NewTutorialWorldIdentity, BASE(WorldIdentity), ShieldVisibility, GlowExpand, spectre1Pos, spectre2Pos,
       spectre1PosAttack, spectre2PosAttack, particle1, particle2, villanAbilityParticle, spectre1, spectre2)

static constexpr Vector3 Needle{0.01f, 2, 0.01f};  // what a spectre shrinks to before it is gone
static constexpr float BlinkTime = 0.15f, BlinkDelay = 0.1f, TimeNearTarget = 0.9f;

// The sound is chosen by a pointer to a member of the audio database; an entry without audio is
// skipped.
static void Play(Ref<AudioData> AudioDatabase::*sound, Ptr<SceneObject> source) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(source);
}
static void Play(Ptr<ParticleSystem> effect) {
    if (!effect) return;
    effect->Object()->SetActive(true);
    effect->Play();
}

void NewTutorialWorldIdentity::RunGlowScale(float time) {
    Tweens::Scale(GlowExpand, 100, time).Easing(engine::Ease::CubicIn);
}
void NewTutorialWorldIdentity::PlayVillanAbility() {
    if (!villanAbilityParticle) return;
    Play(villanAbilityParticle);
    Play(&AudioDatabase::VillainLaserShoot, nullptr);
}

// ---- The spectres --------------------------------------------------------------------------------------------------

static void PutAt(Ptr<SceneObject> object, Ptr<SceneObject> place) {
    // The parent comes first, because the zero position is local to the new place.
    object->SetParent(place);
    object->SetLocalPosition({});
}
void NewTutorialWorldIdentity::PlaceSpectresNearTarget() {
    for (auto& [spectre, place] : {std::pair(spectre1, spectre1PosAttack), {spectre2, spectre2PosAttack}}) {
        PutAt(spectre, place);
        spectre->SetLocalScale(1);
        spectre->GetBelow<CapoLevelRenderer>()->TestPlayAppear();
    }
    // The first spectre starts to shrink at 0.9 + 0.1 = 1.0 s and the second at 0.9 + 0.15 + 0.1 =
    // 1.15 s, so both are gone at 1.3 s.
    Tweens::After(TimeNearTarget, this, [this] { DissapearSpectres(); });
}
void NewTutorialWorldIdentity::DissapearSpectres() {
    PlayPreBlinkAnimation(spectre1, false, particle1);
    Play(&AudioDatabase::ReaperTeleportTutorialDissapear, Object());
    Tweens::After(BlinkTime, this, [this] { PlayPreBlinkAnimation(spectre2, false, particle2); });
}
void NewTutorialWorldIdentity::ReappearSpectres() {
    PlayPreBlinkAnimation(spectre1, true, particle1, spectre1Pos);
    Tweens::After(BlinkTime, this, [this] { PlayPreBlinkAnimation(spectre2, true, particle2, spectre2Pos); });
}
void NewTutorialWorldIdentity::PlayPreBlinkAnimation(Ptr<SceneObject> obj, bool isReverse, Ptr<ParticleSystem> system,
                                                     Ptr<SceneObject> parent) {
    // Only a reappearing spectre is moved, and it is made a needle at once so that it does not
    // show at full size during the delay.
    if (isReverse && parent) PutAt(obj, parent);
    if (isReverse) obj->SetLocalScale(Needle);
    // An earlier blink that still runs would pull at the same scale.
    Tweens::Cancel(obj);
    Tweens::Scale(obj, isReverse ? Vector3::One : Needle, BlinkTime).Delay(BlinkDelay).OnComplete([obj, isReverse] {
        // A needle would still be visible, so a vanishing spectre ends at scale 0.
        obj->SetLocalScale(isReverse ? 1 : 0);
    });
    Play(system);
}

Ptr<SceneObject> NewTutorialWorldIdentity::CreateSpectre(Ptr<SceneObject> parent) {
    auto hero = Database::Characters()->GetCharacterData(CharacterGroup::Hero, CharacterType::Spectre);
    auto model = hero->GetLevelPrefab(1)->Copy(parent);
    model->SetLocalPosition({});
    model->SetLocalRotation(Quaternion::Identity);
    model->SetLocalScale(1);
    if (auto moves = model->GetBelow<Animator>(true)) {
        moves->SetInt("State", 3);
        moves->SetTrigger("Idle");
        moves->speed = 1;
        moves->SetFloat("IsHomeWorld", 1);
        moves->SetFloat("AttackBlend", 0.5f);
    }
    // Colours are set only if the model has the low-poly renderer.
    if (auto look = model->GetBelow<CapoLevelRendererLowPoly>(true))
        look->SetArmorMaterialsCustom(hero->defaultLegsColor, hero->defaultTorsoColor);
    return model;
}

/*
 * Plays the death of a unit: sparks follow its body, a shader mask sweeps over it, it fades out
 * and a burst goes off. PlayDeathVFX gathers effects and renderers, switches the shader on and
 * then schedules the four steps, each with its own delay from the data. The steps read shared
 * fields when they run, so OnDisabled cancels them before it clears the data, restores the
 * materials and gives the effects back.
 */
#include "game/combat/presentation/visuals/CharacterDeathVFX.h"

#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"

FIELDS(Characters::CharacterDeathVFX)

static constexpr const char* Sweep = "_Death_Mask";
static constexpr const char* FadeOut = "_Death_OpacityMask";

namespace Characters {
void CharacterDeathVFX::PlayDeathVFX(Ptr<CharacterDeathVFXData> vfxData, Ptr<CharacterLevelRenderer> levelRenderer) {
    if (!vfxData || !ProjectileBase::VFXEnabled()) return;
    // The same data again keeps the effects and renderers already gathered. OnDisabled clears
    // _vfxData, so the next use after it always sets up anew.
    if (_vfxData != vfxData) {
        _vfxData = vfxData;
        SetupVFXData();
    }
    _levelRenderer = levelRenderer;
    // The list has to be filled before the shader is switched on, because the switch walks over
    // it.
    GetSkinMeshRenderers();
    ToggleShaderPropDeathEffect(true);
    // Set before the routine starts, or its loop would end on the first check.
    _isUpdatePosition = true;
    StartRoutine(UpdateEffectPosition());
    // These tweens belong to this component, so Tweens::Cancel(this) drops whichever have not run
    // yet. PlayShaderAnim and PlayShaderAnimDisappear rely on that, since they read _vfxData
    // without a check.
    Tweens::After(vfxData->shaderMaskDelay, this, [this] { PlayShaderAnim(); });
    Tweens::After(vfxData->sparkVFXDelay, this, [this] { PlaySparkParticle(); });
    Tweens::After(vfxData->shaderDisappearDelay, this, [this] { PlayShaderAnimDisappear(); });
    Tweens::After(vfxData->mainVFXDelay, this, [this] { PlayMainParticle(); });
}

// ---- Sparks and burst

static Ptr<ParticleSystem> TakeEffect(CharacterDeathVFX& owner, const Ref<SceneObject>& sample) {
    // Gives null when there is no sample, no pool or no pooled object; the users of the three
    // particle fields therefore check them.
    auto pool = GameElemetPool::Instance;
    auto effect = sample && pool ? pool->GetDeathVFX(sample->name, sample) : nullptr;
    if (!effect) return nullptr;
    effect->SetParent(owner.Object(), false);
    effect->SetPosition(owner.Object()->Position());
    effect->SetRotation({});
    // Reads the owner's data, so _vfxData must be set before the effects are taken.
    effect->SetLocalScale(owner._vfxData->scaleFromOrigin);
    return effect->GetBelow<ParticleSystem>(true);
}
void CharacterDeathVFX::SetupVFXData() {
    // Emptying the list makes GetSkinMeshRenderers search again instead of keeping the old
    // renderers.
    _skinnedMeshRenderers.Clear();
    ClearVFXObjects();
    InstantiateVFXObjects();
}
void CharacterDeathVFX::ClearVFXObjects() {
    // Pointers to the fields, so that the loop sets the fields themselves to null and not copies
    // of them.
    for (auto effect : {&_mainParticle, &_bodySparkParticle, &_weaponSparkParticle}) {
        if (*effect) (*effect)->Object()->Destroy();
        *effect = nullptr;
    }
}
void CharacterDeathVFX::InstantiateVFXObjects() {
    if (!_vfxData) return;
    _mainParticle = TakeEffect(*this, _vfxData->mainVFXPrefab);
    _bodySparkParticle = TakeEffect(*this, _vfxData->sparkBodyVFXPrefab);
    _weaponSparkParticle = TakeEffect(*this, _vfxData->sparkWeaponVFXPrefab);
}
void CharacterDeathVFX::PlayMainParticle() {
    // Ends UpdateEffectPosition, so the burst stays where the body was last seen.
    _isUpdatePosition = false;
    if (_mainParticle) _mainParticle->Play();
}
void CharacterDeathVFX::PlaySparkParticle() {
    for (auto& sparks : {_bodySparkParticle, _weaponSparkParticle})
        if (sparks) sparks->Play();
}
// They stay with the body until the burst.
Routine CharacterDeathVFX::UpdateEffectPosition() {
    // A missing point falls back to the position of this object.
    auto moveTo = [this](const Ref<ParticleSystem>& effect, const Ref<SceneObject>& point) {
        if (effect) effect->Object()->SetPosition((point ? point.Get() : Object())->Position());
    };
    while (_isUpdatePosition && _levelRenderer) {
        moveTo(_mainParticle, _levelRenderer->bodyPoint);
        moveTo(_bodySparkParticle, _levelRenderer->bodyPoint);
        moveTo(_weaponSparkParticle, _levelRenderer->weaponPoint);
        co_await NextFrame();
    }
}

// ---- The body dissolves

void CharacterDeathVFX::GetSkinMeshRenderers() {
    if (!_skinnedMeshRenderers.Empty()) return;
    // The search starts at the parent, if there is one, so it also finds renderers that are
    // siblings of this object.
    auto unit = Object()->Parent() ? Object()->Parent() : Object();
    for (auto* renderer : unit->GetAllBelow<engine::SkinnedRenderer>()) _skinnedMeshRenderers.Add(renderer);
    // Both masks go back to 0, in case an earlier death left them raised.
    ResetMaterialProperties();
}
void CharacterDeathVFX::ToggleShaderPropDeathEffect(bool value) {
    for (auto& renderer : _skinnedMeshRenderers) {
        if (!renderer) continue;
        int id = renderer->Object()->Number();
        if (value) {
            // Only the first switch-on stores the material; a repeated one must not replace it
            // with the changed one.
            if (!_cachedMaterials.Contains(id))
                _cachedMaterials.Add(id, renderer->materials.Empty() ? Ref<Material>() : renderer->materials.First());
            renderer->Own()->EnableKeyword("_DEATHEFFECT_ON");
        } else if (auto before = _cachedMaterials.Find(id)) {
            renderer->Own()->DisableKeyword("_DEATHEFFECT_ON");
            renderer->SetMaterial(*before);
            // Comes last, because before points into the map entry that is removed here.
            _cachedMaterials.Remove(id);
        }
    }
}
void CharacterDeathVFX::SetShaderPropFloat(const std::string& name, float value) {
    for (auto& renderer : _skinnedMeshRenderers)
        if (renderer) renderer->Own()->SetFloat(name, value);
}
static void Run(CharacterDeathVFX& effect, const char* mask, float seconds) {
    // Starts from 0 each time, so playing again does not go on from a half-raised mask.
    effect.SetShaderPropFloat(mask, 0);
    for (auto& renderer : effect._skinnedMeshRenderers)
        if (renderer) Tweens::MaterialFloat(renderer->Own(), mask, 1, seconds).Owner(&effect);
}
void CharacterDeathVFX::PlayShaderAnim() { Run(*this, Sweep, _vfxData->shaderMaskDuration); }
void CharacterDeathVFX::PlayShaderAnimDisappear() { Run(*this, FadeOut, _vfxData->shaderDisappearDuration); }
void CharacterDeathVFX::ResetMaterialProperties() {
    SetShaderPropFloat(Sweep, 0);
    SetShaderPropFloat(FadeOut, 0);
}
// The material and name are taken by value because the routine outlives the call that started it.
Routine CharacterDeathVFX::AnimateMaterialProperty(Ref<Material> material, std::string propertyName, float startValue,
                                                   float endValue, float duration) {
    for (float t = 0; t < duration; t += Time::Delta()) {
        if (!material || !GameUtility::SafeCoroutineContext(this)) co_return;
        // A straight line between the values: from 0 to 1 over 2 seconds, t = 0.5 gives 0.25.
        material->SetFloat(propertyName, startValue + t / duration * (endValue - startValue));
        co_await NextFrame();
    }
    // The loop stops short of the end value, so it is set exactly here. A duration of zero comes
    // straight to this line.
    if (material) material->SetFloat(propertyName, endValue);
}

void CharacterDeathVFX::OnDisabled() {
    // Cancelling comes first, so no delayed step can run on the cleared fields. The masks and
    // materials are restored next, while the renderer list is still filled.
    Tweens::Cancel(this);
    _isUpdatePosition = false;
    ResetMaterialProperties();
    ToggleShaderPropDeathEffect(false);
    _skinnedMeshRenderers.Clear();  // the model goes back to its pool
    _vfxData = nullptr;
    // Here the effects go back to the pool, while ClearVFXObjects destroys them.
    for (auto effect : {&_mainParticle, &_bodySparkParticle, &_weaponSparkParticle}) {
        if (*effect) Pooling::ReturnObject((*effect)->Object(), 1);
        *effect = nullptr;
    }
}
void CharacterDeathVFX::OnDestroyed() { _cachedMaterials.Clear(); }
}  // namespace Characters

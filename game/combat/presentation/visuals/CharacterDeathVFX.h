/*
 * Declares the component that runs a unit's death effect from start to cleanup. PlayDeathVFX is
 * the way in; it fills the shared fields that the delayed steps and the follow routine read, and
 * OnDisabled empties them again.
 */
#pragma once
#include "game/Game.h"

class CharacterDeathVFXData;
class CharacterLevelRenderer;

namespace Characters {
// Dissolves a dying unit and plays its sparks and its burst.
class CharacterDeathVFX : public Component {
public:
    Ref<ParticleSystem> _mainParticle, _bodySparkParticle, _weaponSparkParticle;
    // Filled once and kept until new data arrives or the component is disabled; entries can become
    // null in between.
    List<Ref<engine::SkinnedRenderer>> _skinnedMeshRenderers;
    Ref<CharacterDeathVFXData> _vfxData;
    Ref<CharacterLevelRenderer> _levelRenderer;
    Map<int, Ref<Material>> _cachedMaterials;  // from before, by renderer
    // Keeps the follow routine alive; the burst and OnDisabled clear it.
    bool _isUpdatePosition = false;

    void PlayDeathVFX(Ptr<CharacterDeathVFXData> vfxData, Ptr<CharacterLevelRenderer> levelRenderer);
    void SetShaderPropFloat(const std::string& name, float value);
    Routine AnimateMaterialProperty(Ref<Material> material, std::string propertyName, float startValue, float endValue,
                                    float duration);
    void SetupVFXData();
    void ClearVFXObjects();
    void InstantiateVFXObjects();
    void GetSkinMeshRenderers();
    void ToggleShaderPropDeathEffect(bool value);
    void ResetMaterialProperties();
    Routine UpdateEffectPosition();
    void PlayMainParticle();
    void PlaySparkParticle();
    void PlayShaderAnim();
    void PlayShaderAnimDisappear();

    void OnDisabled() override;
    void OnDestroyed() override;
};
}  // namespace Characters

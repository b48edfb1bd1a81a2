#include "game/combat/presentation/visuals/CharacterDeathVFX.h"

FIELDS(Characters::CharacterDeathVFX)

void Characters::CharacterDeathVFX::PlayDeathVFX(Ptr<CharacterDeathVFXData> vfxData,
                                                 Ptr<CharacterLevelRenderer> levelRenderer) {
    UNBUILT;
}
void Characters::CharacterDeathVFX::SetShaderPropFloat(const std::string& name, float value) { UNBUILT; }
Routine Characters::CharacterDeathVFX::AnimateMaterialProperty(Ref<Material> material, std::string propertyName,
                                                               float startValue, float endValue, float duration) {
    return UNBUILT;
}
void Characters::CharacterDeathVFX::SetupVFXData() { UNBUILT; }
void Characters::CharacterDeathVFX::ClearVFXObjects() { UNBUILT; }
void Characters::CharacterDeathVFX::InstantiateVFXObjects() { UNBUILT; }
void Characters::CharacterDeathVFX::GetSkinMeshRenderers() { UNBUILT; }
void Characters::CharacterDeathVFX::ToggleShaderPropDeathEffect(bool value) { UNBUILT; }
void Characters::CharacterDeathVFX::ResetMaterialProperties() { UNBUILT; }
Routine Characters::CharacterDeathVFX::UpdateEffectPosition() { return UNBUILT; }
void Characters::CharacterDeathVFX::PlayMainParticle() { UNBUILT; }
void Characters::CharacterDeathVFX::PlaySparkParticle() { UNBUILT; }
void Characters::CharacterDeathVFX::PlayShaderAnim() { UNBUILT; }
void Characters::CharacterDeathVFX::PlayShaderAnimDisappear() { UNBUILT; }
void Characters::CharacterDeathVFX::OnDisabled() { UNBUILT; }
void Characters::CharacterDeathVFX::OnDestroyed() { UNBUILT; }

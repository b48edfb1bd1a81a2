#include "game/characters/models/CapoLevelRenderer.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(CapoLevelRenderer, BASE(CharacterLevelRenderer), handHolder_Left, handHolder_Right, charIK, type)
FIELDS(CapoLevelRendererLowPoly, BASE(CapoLevelRenderer), bodyMaterialIndex, legMaterialIndex, torsoMaterialIndex,
       specialEffect)
FIELDS(CapoLevelRendererHighPoly, BASE(CapoLevelRenderer), armorHolderTroso, armorHolderLeg)
OPERATIONS(CapoLevelRendererHighPoly, DoCapoVoice, DoCapoCollectFootsteps, DoIgorCollectFootsteps, DoWeaponHandleSound)
FIELDS(HeroIK, rightHandObj, leftHandObj, ikActive)
FIELDS(IKPoint)

void CapoLevelRenderer::SetArmorObjects(const Shared<HeroInstanceInfo>& info) { UNBUILT; }
void CapoLevelRenderer::CalculateCustomArmorVisual(const Shared<HeroInstanceInfo>& info,
                                                   const List<Shared<AttachmentServerData>>& customAttachments) {
    UNBUILT;
}
void CapoLevelRenderer::SetArmorObject(Ptr<AttachmentData> data, CapoAttachmentType type) { UNBUILT; }
void CapoLevelRenderer::ClearArmorObjects() { UNBUILT; }
void CapoLevelRenderer::SetLayerOnAllRecursive(Ptr<SceneObject> object, int layer) { UNBUILT; }
void CapoLevelRenderer::TestPlayAppear() { UNBUILT; }
Routine CapoLevelRenderer::RefreshAnimator() { return UNBUILT; }
bool CapoLevelRenderer::ShouldRebindAnimator() const { return UNBUILT; }
void CapoLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                   const Shared<HeroInstanceInfo>& info) {
    UNBUILT;
}
void CapoLevelRenderer::InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                                         Ptr<CsUnit> unit) {
    UNBUILT;
}
void CapoLevelRendererLowPoly::SetArmorMaterialsCustom(const Color& legColor, const Color& torsoColor) { UNBUILT; }
void CapoLevelRendererLowPoly::OnDayColorChanged(const Color& color) { UNBUILT; }
void CapoLevelRendererLowPoly::OnDayTextureChanged() { UNBUILT; }
void CapoLevelRendererLowPoly::SetWeaponPrefab(Ptr<AttachmentData> data, bool forUI) { UNBUILT; }
void CapoLevelRendererLowPoly::SetArmorMaterials(const Shared<HeroInstanceInfo>& info, bool isOtherPlayer) { UNBUILT; }
void CapoLevelRendererLowPoly::SetSpecialEffect(bool state) { UNBUILT; }
void CapoLevelRendererLowPoly::ReleaseDependecies() { UNBUILT; }
void CapoLevelRendererLowPoly::OnEnabled() { UNBUILT; }
void CapoLevelRendererLowPoly::OnDisabled() {
    CapoLevelRenderer::OnDisabled();
    UNBUILT;
}
void CapoLevelRendererHighPoly::SetArmorBody(Ptr<AttachmentData> data) { UNBUILT; }
void CapoLevelRendererHighPoly::SetArmorLegs(Ptr<AttachmentData> data) { UNBUILT; }
void CapoLevelRendererHighPoly::OnChangeArmor(CapoAttachmentType attachmentType) { UNBUILT; }
void CapoLevelRendererHighPoly::OnWeaponChanged() { UNBUILT; }
void CapoLevelRendererHighPoly::SetCollectionIdleBlend(bool hasWeapon) { UNBUILT; }
void CapoLevelRendererHighPoly::SetAnim_UI_Weapon(bool hasWeapon) { UNBUILT; }
void CapoLevelRendererHighPoly::SetAnim_UI_SpecialWeapon(SpecialWeaponType type) { UNBUILT; }
void CapoLevelRendererHighPoly::SetAnim_UI_SpecialWeapon(bool flag) { UNBUILT; }
void CapoLevelRendererHighPoly::SetAnim_UI_Walk(float doSpecial) { UNBUILT; }
void CapoLevelRendererHighPoly::PlayFoley() { UNBUILT; }
void CapoLevelRendererHighPoly::StopFoley() { UNBUILT; }
void CapoLevelRendererHighPoly::DoCapoVoice() { UNBUILT; }
void CapoLevelRendererHighPoly::DoCapoCollectFootsteps() { UNBUILT; }
void CapoLevelRendererHighPoly::DoIgorCollectFootsteps() { UNBUILT; }
void CapoLevelRendererHighPoly::DoWeaponHandleSound() { UNBUILT; }
void CapoLevelRendererHighPoly::SetArmorChip(Ptr<AttachmentData> data, CapoAttachmentType type) { UNBUILT; }
void CapoLevelRendererHighPoly::ReleaseDependecies() { UNBUILT; }
void HeroIK::OnAnimatorIK() { UNBUILT; }
void HeroIK::OnFirstFrame() { UNBUILT; }

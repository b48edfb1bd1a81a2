#include "game/gear/ui/RodoVadavezuriManager.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/render/ui/AttachmentRenderer.h"

FIELDS(CapoTypeSettings, type, main, glow, positionOffset)
FIELDS(RodoVadavezuriManager, BASE(BaseBehaviour), _cameraHolder, _camera, _cameraUI, _capoHolder, backgroundBase,
       backgroundGlow, airParticles, _focusTime, _rotationSpeed, _cameraPositionForCapo, _cameraPositionForWeapon,
       _cameraRotationForWeapon, _cameraPositionForTorsoArmor, _cameraRotationForTorsoArmor,
       _cameraPositionForLegsArmor, _cameraRotationForLegsArmor, initialRotation, CapoSettings,
       _platformPrefabUnknownHero, _platformPrefabBjorn, _platformPrefabSupport, _platformPrefabAssault,
       _platformPrefabSpectre, _platformPrefabKasumi, _platformPrefabTheProphet, _platformPrefabCopyCat)
OPERATIONS(RodoVadavezuriManager, FocusOnCapo, SetAssignedGear, ResetCapoRotation)
FIELDS(GearRenderer, prefab)
FIELDS(UIGearRender, id, type, _rawImage)
OPERATIONS(UIGearRender, Clear, ApplyTexture, OnInputBegan, OnInput, OnInputEnded)
FIELDS(RodoVadavezuriShadow, _target)
OPERATIONS(RodoVadavezuriShadow, Remove)
FIELDS(RodoVadavezuriShadowTarget)
FIELDS(CapoWindowCommands)
FIELDS(CardInfoManager)
FIELDS(DressingRoom, _background, _foreground, _hero, _torso, _legs, _weapons)

void RodoVadavezuriManager::SetCurrentCapo(Ptr<CapoLevelRendererHighPoly> capo) { UNBUILT; }
float RodoVadavezuriManager::NormalizedInputPosition() const { return UNBUILT; }
Vector3 RodoVadavezuriManager::CamPosition() const { return UNBUILT; }
Vector3 RodoVadavezuriManager::CamAttachmentPosition() const { return UNBUILT; }
Vector3 RodoVadavezuriManager::CamAttachmentRotation() const { return UNBUILT; }
void RodoVadavezuriManager::InitCapo(const Shared<HeroInstanceInfo>& info, bool playFoley, bool showForUI) { UNBUILT; }
void RodoVadavezuriManager::FocusOnCapo() { UNBUILT; }
void RodoVadavezuriManager::ChangeCameraFocus(CapoAttachmentType attachmentType) { UNBUILT; }
void RodoVadavezuriManager::SetAssignedGear() { UNBUILT; }
void RodoVadavezuriManager::ResetCapoRotation(float angle) { UNBUILT; }
void RodoVadavezuriManager::OnUpdateRotationManual(Vector3 delta) { UNBUILT; }
Shared<CapoTypeSettings> RodoVadavezuriManager::GetSettigsByCapo(int type) const { return UNBUILT; }
Ptr<SceneObject> RodoVadavezuriManager::GetPlatformPrefab(Ptr<CharacterData> data) const { return UNBUILT; }
void RodoVadavezuriManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
Ptr<AttachmentRenderer> GearRenderer::GetRenderer(const std::string& id, CapoAttachmentType type) { return UNBUILT; }
void UIGearRender::SetId(const std::string& id, CapoAttachmentType type) { UNBUILT; }
void UIGearRender::Clear() { UNBUILT; }
void UIGearRender::ApplyTexture() { UNBUILT; }
void UIGearRender::OnInputBegan() { UNBUILT; }
void UIGearRender::OnInput() { UNBUILT; }
void UIGearRender::OnInputEnded() { UNBUILT; }
void RodoVadavezuriShadow::Init(Ptr<SceneObject> target) { UNBUILT; }
void RodoVadavezuriShadow::Remove() { UNBUILT; }

#include "game/render/renderers/BuildingRenderer.h"

#include "game/render/renderers/RBDController.h"

FIELDS(VatMeshInfo, mesh, autoPlay)
FIELDS(BuildingRenderer, BASE(EnvironmentRenderer), useSecondMat, visualLevel, rbdController, _vfxContainer,
       visualEffects, materialSwitch, vatMeshes)
FIELDS(DecorationRenderer, BASE(BuildingRenderer))
FIELDS(DecorRenderer, BASE(BuildingRenderer))
FIELDS(BlackMarketRenderer, BASE(BuildingRenderer))
FIELDS(BuilderBotRenderer, BASE(BuildingRenderer))

Ptr<::BuildingData> BuildingRenderer::BuildingData() { return UNBUILT; }
void BuildingRenderer::InitializeBuildingData(Ptr<::BuildingData> buildingData) { UNBUILT; }
List<Ref<SceneObject>> BuildingRenderer::AllTransforms() const { return UNBUILT; }
void BuildingRenderer::OnBuildingStartMove() { UNBUILT; }
void BuildingRenderer::OnBuildingMoved() { UNBUILT; }
void BuildingRenderer::OnUpgradeBegin() { UNBUILT; }
void BuildingRenderer::OnUpgradeEnd() { UNBUILT; }
void BuildingRenderer::OnBuildingMoveBackToOriginalPosition() { UNBUILT; }
Vector3 BuildingRenderer::AnimateAttack() { return UNBUILT; }
Routine BuildingRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                       float projectileTime) {
    return UNBUILT;
}
Routine BuildingRenderer::AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> targets, float attackDelay,
                                       float projectileTime) {
    return UNBUILT;
}
void BuildingRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
void BuildingRenderer::OnRemoveBuilding() { UNBUILT; }
void BuildingRenderer::PlayRbdDestruction() { UNBUILT; }
void BuildingRenderer::ActivateBuildingContainer() { UNBUILT; }
void BuildingRenderer::DeactivateBuildingContainer() { UNBUILT; }
void BuildingRenderer::DeactivateVfxContainer() { UNBUILT; }
void BuildingRenderer::ActivateVfxContainer() { UNBUILT; }
void BuildingRenderer::PlayDestructionSound() { UNBUILT; }
Ptr<SceneObject> BuildingRenderer::Assign(const std::string& name, Ptr<SceneObject> optionalRoot) const {
    return UNBUILT;
}
void BuildingRenderer::SetColorScheme(int colorSchemeId) { UNBUILT; }
void BuildingRenderer::RefreshColorScheme() { UNBUILT; }
void BuildingRenderer::StartBlink(const Color& color, float time) { UNBUILT; }
void BuildingRenderer::StartBounce(Vector2 direction, float time, float intensity) { UNBUILT; }
void BuildingRenderer::SetBlinkColors(const Color& color) { UNBUILT; }
void BuildingRenderer::SetBlinkIntensity(float intensity) { UNBUILT; }
void BuildingRenderer::SetBounceProgress(float progress) { UNBUILT; }
void BuildingRenderer::SetCustomMaterials(Ptr<Material> mat) { UNBUILT; }
void BuildingRenderer::SetDefaultMaterials() { UNBUILT; }
void BuildingRenderer::ToggleVatAnim(bool shouldPlay) { UNBUILT; }
void BuildingRenderer::ToggleAllVfx(bool shouldActive) { UNBUILT; }
void BuildingRenderer::CreateResourceParticles(ResourceType resource) { UNBUILT; }
void BuildingRenderer::PlayVFXExplosion(RBDAnimationType type) { UNBUILT; }
void BuildingRenderer::InitMaterialTypeSelection() { UNBUILT; }
void BuildingRenderer::SpawnDecorations(bool checkPlaced) { UNBUILT; }
void BuildingRenderer::DestroyDecorations() { UNBUILT; }
void BuildingRenderer::AssignDecorationSpawner() { UNBUILT; }
List<Vector3> BuildingRenderer::GetAllDecorationPosition() { return UNBUILT; }
void BuildingRenderer::SetOtherBuildingRenderersList(bool updateOther, bool updateOld) { UNBUILT; }
void BuildingRenderer::GetChildRecursive(Ptr<SceneObject> rootTransform, List<Ref<SceneObject>>& listResult,
                                         std::function<bool(Ptr<SceneObject>)> filterF) {
    UNBUILT;
}
void BuildingRenderer::RotateVelmoBuilding() { UNBUILT; }
void BuildingRenderer::OnFirstFrame() {
    EnvironmentRenderer::OnFirstFrame();
    UNBUILT;
}
void BuildingRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void BuildingRenderer::OnVFXSettingChanged(bool val) { UNBUILT; }

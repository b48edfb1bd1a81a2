#include "game/render/renderers/EnvironmentRenderer.h"

#include "game/world/objects/BuildingGenerator.h"

FIELDS(EnvironmentRenderer, BASE(QualityListener), objectsToDisableWrenRendering, _rubble, debugName, baseVisual)

Ptr<Velmo::Building> EnvironmentRenderer::building() const { return UNBUILT; }
List<Ref<engine::MeshRenderer>> EnvironmentRenderer::meshRenderers() { return UNBUILT; }
List<Ref<engine::MeshRenderer>> EnvironmentRenderer::hackedMeshRenderers() { return UNBUILT; }
void EnvironmentRenderer::DisableForRenderer() { UNBUILT; }
void EnvironmentRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void EnvironmentRenderer::SetHandler(Ptr<Velmo::Environment> environment) { UNBUILT; }
void EnvironmentRenderer::Subscribe() { UNBUILT; }
void EnvironmentRenderer::Unsubscribe() { UNBUILT; }
void EnvironmentRenderer::RefreshBaseMesh(Ptr<World> world, int size) { UNBUILT; }
void EnvironmentRenderer::RefreshBaseMesh(WorldId worldId, int size) { UNBUILT; }
void EnvironmentRenderer::RefreshBaseMesh(int size) { UNBUILT; }
void EnvironmentRenderer::ForceSetBaseMesh(WorldId id, int size) { UNBUILT; }
void EnvironmentRenderer::SetAlive(bool isAlive) { UNBUILT; }
void EnvironmentRenderer::ToggleContent(bool flag) { UNBUILT; }
void EnvironmentRenderer::ToggleRubble(bool flag) { UNBUILT; }
void EnvironmentRenderer::OnCheckUpgradeArrow() { UNBUILT; }
bool EnvironmentRenderer::OnSpecialUpgradeArrowManage(bool visible) { return UNBUILT; }
void EnvironmentRenderer::OnCreated() {
    QualityListener::OnCreated();
    UNBUILT;
}
void EnvironmentRenderer::OnFirstFrame() {
    QualityListener::OnFirstFrame();
    UNBUILT;
}
void EnvironmentRenderer::OnDestroyed() {
    UNBUILT;
    QualityListener::OnDestroyed();
}

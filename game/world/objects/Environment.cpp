#include "game/world/objects/Environment.h"

#include "game/world/grid/Chunk.h"
#include "game/world/objects/Building.h"

ENUM(EnvironmentType, Building, Resource, Obstacle, Decoration)
FIELDS(Velmo::Environment, BASE(WorldObject), _buildIndex, IsBuilt)
FIELDS(Velmo::EnvironmentOut, BASE(WorldObject))

namespace Velmo {
Ref<Environment> Environment::_selected;
Events::EventDispatcherEnvironment Environment::onSelected;
Events::EventDispatcherEnvironment Environment::onDeselecting;
Session<bool> Environment::IsMoving = false;
Ref<Building> Environment::waitForSelectBuilding;
Session<bool> Environment::waitForSelect = false;
Ref<EnvironmentOut> EnvironmentOut::_selected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onSelected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onDeselecting;

bool Environment::isPlaced() const { return _world && rootChunk(); }
}  // namespace Velmo

void Velmo::Environment::Destroy() {
    ClearChunks();
    WorldObject::Destroy();
}
void Velmo::Environment::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    WorldObject::OnEvent(eventType, eventData);
    UNBUILT;
}

namespace Velmo {
void Environment::OnMoved() { UNBUILT; }
void Environment::Select(bool fromInput) { UNBUILT; }
void Environment::RemoveInstantly() { UNBUILT; }
void Environment::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    UNBUILT;
}
void Environment::InitializeImportData() { UNBUILT; }
Vector3 Environment::GetScreenSpacePosition() const { return UNBUILT; }
void Environment::LogHashId() const { UNBUILT; }
void Environment::Deselect(Ptr<Environment> environment, bool forced) { UNBUILT; }
void Environment::PlaySelectAudio(Ptr<Building> building) { UNBUILT; }
void Environment::SetChunks(const List<Ref<Chunk>>& chunks, bool regenerateChunkZoning) { UNBUILT; }
void Environment::ClearChunks() { UNBUILT; }
bool Environment::ContainsChunk(Ptr<const Chunk> chunk) const { return UNBUILT; }
bool Environment::ContainsWorldChunk(Ptr<const Chunk> chunk) const { return UNBUILT; }
Vector3 Environment::OffsetLocalPosition() const { return UNBUILT; }
Zone Environment::zone() const { return UNBUILT; }
void Environment::SetIsMoving(bool moving) { UNBUILT; }
void Environment::RevertBuilding() { UNBUILT; }
void Environment::OnShowMoveButtons(bool fromShop, bool notFinalPosition) { UNBUILT; }
void Environment::OnShowMoveButtonsFromDrag() { UNBUILT; }
void Environment::SetProcessingFlag(bool processing) { UNBUILT; }
Ptr<SceneObject> Environment::EffectsContainer() { return UNBUILT; }
Ptr<EnvironmentRenderer> Environment::GetEnvironmentRenderer() const { return UNBUILT; }
Ptr<SceneObject> Environment::GetRenderer() const { return UNBUILT; }
void Environment::AddLinkedParent(Ptr<ElectricityTower> tower) { UNBUILT; }
void Environment::RemoveLinkedParent(Ptr<ElectricityTower> tower) { UNBUILT; }
void Environment::OnInitEnvironment(const std::string& replayId) { UNBUILT; }
}  // namespace Velmo

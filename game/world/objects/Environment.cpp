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
bool Environment::IsMoving = false;
Ref<Building> Environment::waitForSelectBuilding;
bool Environment::waitForSelect = false;
Ref<EnvironmentOut> EnvironmentOut::_selected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onSelected;
Events::EventDispatcherEnvironmentOut EnvironmentOut::onDeselecting;

bool Environment::isPlaced() const { return _world && rootChunk(); }
ConstructionProcess* Environment::builderProcess() const {
    auto* building = dynamic_cast<const Building*>(this);
    return building ? building->upgradeProcess.Get() : nullptr;
}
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
std::string Environment::Caption() const { return UNBUILT; }
void Environment::OnMoved() { UNBUILT; }
void Environment::Select(bool fromInput) { UNBUILT; }
void Environment::RemoveInstantly() { UNBUILT; }
void Environment::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    UNBUILT;
}
void Environment::InitializeImportData() { UNBUILT; }
Vector3 Environment::GetScreenSpacePosition() const { return UNBUILT; }
EnvironmentData* Environment::data() const { return UNBUILT; }
EnvironmentType Environment::environmentType() const { return UNBUILT; }
bool Environment::isSynchronized() const { return UNBUILT; }
void Environment::LogHashId() const { UNBUILT; }
void Environment::Deselect(Environment* environment, bool forced) { UNBUILT; }
void Environment::PlaySelectAudio(Building* building) { UNBUILT; }
void Environment::SetChunks(const List<Ref<Chunk>>& chunks, bool regenerateChunkZoning) { UNBUILT; }
void Environment::ClearChunks() { UNBUILT; }
bool Environment::ContainsChunk(const Chunk* chunk) const { return UNBUILT; }
bool Environment::ContainsWorldChunk(const Chunk* chunk) const { return UNBUILT; }
Vector3 Environment::OffsetLocalPosition() const { return UNBUILT; }
Zone Environment::zone() const { return UNBUILT; }
bool Environment::IsVerticalWall() const { return UNBUILT; }
bool Environment::Is1x1() const { return UNBUILT; }
void Environment::SetIsMoving(bool moving) { UNBUILT; }
void Environment::RevertBuilding() { UNBUILT; }
void Environment::OnShowMoveButtons(bool fromShop, bool notFinalPosition) { UNBUILT; }
void Environment::OnShowMoveButtonsFromDrag() { UNBUILT; }
void Environment::SetProcessingFlag(bool processing) { UNBUILT; }
bool Environment::builderProcessActive() const { return UNBUILT; }
bool Environment::isBuildingConstructionProcessActive() const { return UNBUILT; }
ConstructionProcess* Environment::removeProcess() const { return UNBUILT; }
bool Environment::removeProcessActive() const { return UNBUILT; }
bool Environment::EnvironmentIsBroken() const { return UNBUILT; }
SceneObject* Environment::EffectsContainer() { return UNBUILT; }
EnvironmentRenderer* Environment::GetEnvironmentRenderer() const { return UNBUILT; }
SceneObject* Environment::GetRenderer() const { return UNBUILT; }
void Environment::AddLinkedParent(ElectricityTower* tower) { UNBUILT; }
void Environment::RemoveLinkedParent(ElectricityTower* tower) { UNBUILT; }
void Environment::OnInitEnvironment(const std::string& replayId) { UNBUILT; }
bool Environment::isBuilding() const { return UNBUILT; }
bool Environment::isHQ() const { return UNBUILT; }
bool Environment::isHeroAltar() const { return UNBUILT; }
bool Environment::isLaboratory() const { return UNBUILT; }
bool Environment::isTrap() const { return UNBUILT; }
bool Environment::isStealthy() const { return UNBUILT; }
bool Environment::isFlag() const { return UNBUILT; }
bool Environment::isDock() const { return UNBUILT; }
bool Environment::isAllianceWar() const { return UNBUILT; }
bool Environment::isDecor() const { return UNBUILT; }
bool Environment::isDefensiveBuilding() const { return UNBUILT; }
bool Environment::isResourceBuilding() const { return UNBUILT; }
bool Environment::isProducer() const { return UNBUILT; }
bool Environment::isStorage() const { return UNBUILT; }
bool Environment::isHoneyStorage() const { return UNBUILT; }
bool Environment::isBusiness() const { return UNBUILT; }
bool Environment::isAirDefense() const { return UNBUILT; }
bool Environment::isTurret() const { return UNBUILT; }
bool Environment::isMortar() const { return UNBUILT; }
bool Environment::isAircraftFactory() const { return UNBUILT; }
bool Environment::isInfantryFactory() const { return UNBUILT; }
bool Environment::isVehicleFactory() const { return UNBUILT; }
bool Environment::isArtillery() const { return UNBUILT; }
bool Environment::isArtilleryBase() const { return UNBUILT; }
bool Environment::isHiddenCannon() const { return UNBUILT; }
bool Environment::isRangerTower() const { return UNBUILT; }
bool Environment::isFlameTower() const { return UNBUILT; }
bool Environment::isWall() const { return UNBUILT; }
bool Environment::IsObstacle() const { return UNBUILT; }
bool Environment::isMine() const { return UNBUILT; }
bool Environment::isEnergyTrap() const { return UNBUILT; }
bool Environment::isMiniNuke() const { return UNBUILT; }
Producer* Environment::GetProducer() { return UNBUILT; }
Storage* Environment::GetStorage() { return UNBUILT; }
GoldStorage* Environment::GetHoneyStorage() { return UNBUILT; }
HeroPedestal* Environment::GetHeroAltar() { return UNBUILT; }
ResourceBuilding* Environment::GetResourceBuilding() { return UNBUILT; }
FlagBase* Environment::GetFlagBuilding() { return UNBUILT; }
Trap* Environment::GetTrap() { return UNBUILT; }
VehicleFactory* Environment::GetArtilleryResearch() { return UNBUILT; }
Turret* Environment::GetTurret() { return UNBUILT; }
DefenseBuilding* Environment::GetDefensiveBuilding() { return UNBUILT; }
Building* Environment::GetBuilding() { return UNBUILT; }
Building* Environment::GetWall() { return UNBUILT; }
}  // namespace Velmo

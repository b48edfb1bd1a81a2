#include "game/world/defence/DefenseBuilding.h"

#include "game/combat/presentation/defences/DefenceBuildings.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/sim/records/VillageRecords.h"

FIELDS(DefenseBuilding, BASE(Velmo::Building), defendersHolder, possiblePossitionParent, possiblePositions,
       defenderContainerOffset, RangeRenderer)
FIELDS(RotatableDefenseBuilding, BASE(DefenseBuilding))
FIELDS(Velmo::Turret, BASE(DefenseBuilding), _turretData)
FIELDS(Velmo::ShiftTower, BASE(DefenseBuilding))

void DefenseBuilding::OnAttackTargetSet(Ptr<WorldObject> troop) {
    lastKnownTargetPosition = troop->Object()->Position();
}
void DefenseBuilding::OnAttackTargetRemoved(Ptr<WorldObject> troop) {
    lastKnownTargetPosition = troop->Object()->Position();
    _attackTarget = nullptr;
}
void DefenseBuilding::ResetIdleTimer() { _idleTimer = Random::Shared().Range(3.0f, 7.0f); }
float DefenseBuilding::GroundDistance(const Vector3& from, const Vector3& to) {
    return std::hypot(from.x - to.x, from.z - to.z);
}
void DefenseBuilding::OnCreated() {
    Building::OnCreated();
    UNBUILT;
}
void DefenseBuilding::OnFirstFrame() {
    Building::OnFirstFrame();
    UNBUILT;
}
void DefenseBuilding::OnDestroyed() {
    UNBUILT;
    Building::OnDestroyed();
}
void DefenseBuilding::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    Building::OnEvent(eventType, eventData);
    UNBUILT;
}
void Velmo::ShiftTower::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state == 0);
}

void DefenseBuilding::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
void DefenseBuilding::OnIdle() { UNBUILT; }
void DefenseBuilding::OnChunkEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
float DefenseBuilding::UpdateWatchTarget(Ptr<Character> troop) { return UNBUILT; }
void DefenseBuilding::UpdateRangeRenderer(bool animated) { UNBUILT; }
void DefenseBuilding::ToggleRangeRenderer(bool flag) { UNBUILT; }
void DefenseBuilding::OnUpdateTargetChunks() { UNBUILT; }
void DefenseBuilding::OnUpdateCombatExternal() { UNBUILT; }
bool DefenseBuilding::AddWatchList(Ptr<Character> troop) { return UNBUILT; }
bool DefenseBuilding::RemoveWatchList(Ptr<Character> troop) { return UNBUILT; }
bool DefenseBuilding::RemoveAttackTarget(Ptr<WorldObject> troop) { return UNBUILT; }
void DefenseBuilding::Remove(Ptr<Character> troop) { UNBUILT; }
Ptr<Character> DefenseBuilding::FindClosestCharacter(const Set<Ref<WorldObject>>& troops,
                                                     const Vector3& localPosition) {
    return UNBUILT;
}
void DefenseBuilding::OnFrame() { UNBUILT; }
void DefenseBuilding::InitLocally() { UNBUILT; }
void DefenseBuilding::CalculateCombatStats() { UNBUILT; }
void DefenseBuilding::RefreshLevelRenderer() { UNBUILT; }
void DefenseBuilding::MoveRenderer(const Vector3& pos) { UNBUILT; }
void DefenseBuilding::UpdateWatchList() { UNBUILT; }
void DefenseBuilding::UpdateAttackList() { UNBUILT; }
void DefenseBuilding::RefreshAttackTarget() { UNBUILT; }
void DefenseBuilding::RefreshTargetChunks() { UNBUILT; }

namespace Velmo {
void Turret::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Turret::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
void ShiftTower::SetState(bool value) { UNBUILT; }
int ShiftTower::SwitchState() { return UNBUILT; }
void ShiftTower::OnStateChanged(HandledNetworkResponse& response) { UNBUILT; }
}  // namespace Velmo

#include "game/world/defence/SpecialDefences.h"

#include "game/combat/sim/records/VillageRecords.h"

FIELDS(AirSweeper, BASE(DefenseBuilding))
FIELDS(InfernalTower, BASE(DefenseBuilding))
FIELDS(PowerLinePath, controlLength, live, dead)
FIELDS(ElectricityTower, BASE(DefenseBuilding), creator)
FIELDS(HiddenLaser, BASE(DefenseBuilding))

void AirSweeper::ActivateState(int newState, bool useAnimation) {
    DefenseBuilding::ActivateState(newState, useAnimation);
    SetState(newState, false, !useAnimation);
}
void AirSweeper::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state, false, false);
}
void InfernalTower::ActivateState(int newState, bool useAnimation) {
    DefenseBuilding::ActivateState(newState, useAnimation);
    SetState(newState == 0);
}
void InfernalTower::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    SetState(json.state == 0);
}
void ElectricityTower::OnMoved() {
    DefenseBuilding::OnMoved();
    RefreshConnection();
}
void HiddenLaser::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    UNBUILT;
}

void AirSweeper::SetState(int value, bool updateRange, bool instant) { UNBUILT; }
void AirSweeper::UpdateRendererRotation() { UNBUILT; }
int AirSweeper::SwitchState() { return UNBUILT; }
void InfernalTower::SetState(bool value) { UNBUILT; }
void InfernalTower::UpdateRendererState() { UNBUILT; }
int InfernalTower::SwitchState() { return UNBUILT; }
void PowerLinePath::SetPoints(const List<Vector3>& points) { UNBUILT; }
void PowerLinePath::SetLive(bool isLive) { UNBUILT; }
void ElectricityTower::SetLinkTarget(const std::string& linkedBuilding) { UNBUILT; }
void ElectricityTower::RefreshConnection() { UNBUILT; }
void ElectricityTower::UpdateLineToHeadquarters() { UNBUILT; }
void ElectricityTower::EnableLine(Ptr<Chunk> endPoint, const Vector3& originPosition) { UNBUILT; }
void ElectricityTower::DisableLine() { UNBUILT; }
void ElectricityTower::OnDie(ObjectDeathReason reason) { UNBUILT; }
void HiddenLaser::OnForceShow() { UNBUILT; }
void HiddenLaser::OnShowAtHome() { UNBUILT; }
void HiddenLaser::PlayLaserAudioLoop() { UNBUILT; }
void HiddenLaser::OnDie(ObjectDeathReason reason) { UNBUILT; }
void HiddenLaser::OnAttackTargetExit(Ptr<WorldObject> troop) { UNBUILT; }
void HiddenLaser::OnAttackTargetRemoved(Ptr<WorldObject> troop) { UNBUILT; }
void HiddenLaser::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }

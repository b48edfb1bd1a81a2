/*
 * Names the fields of defence buildings, traps and their data for FIELDS, and holds the hooks of
 * the scene classes. An entry gives its base, so a class lists just what it adds: ExplosiveMine
 * and FlyingBomb build on Trap, the towers on DefenseBuilding. SomeDefenseBuilding lets its base
 * handle creation and each frame before anything of its own.
 */
#include "game/combat/presentation/defences/DefenceBuildings.h"

#include "game/data/definitions/BuildingData.h"
#include "game/world/objects/WorldObject.h"

// _attackOffset is listed separately for the sniper tower, the mortar and the flame tower, not in
// a shared base. RocketTowerData and IceTowerData stand directly on BuildingData, so what belongs
// to DefenseBuildingData cannot be expected of them, although their buildings are
// DefenseBuildings.
FIELDS(TurretData, BASE(DefenseBuildingData), _idleRotationSpeed, _attackRotationSpeed)
FIELDS(SniperTowerData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(MortarData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(FlameTowerData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(AntiAirMissilesData, BASE(DefenseBuildingData))
FIELDS(RocketTowerData, BASE(BuildingData))
FIELDS(IceTowerData, BASE(BuildingData))
FIELDS(ExplosiveMineData, BASE(TrapData))
FIELDS(FlyingBombData, BASE(TrapData))
FIELDS(SniperTower, BASE(DefenseBuilding))
FIELDS(Mortar, BASE(DefenseBuilding))
FIELDS(FlameTower, BASE(DefenseBuilding))
FIELDS(AntiAirMissiles, BASE(DefenseBuilding))
FIELDS(RocketTower, BASE(DefenseBuilding))
FIELDS(IceTower, BASE(DefenseBuilding))
FIELDS(ExplosiveMine, BASE(Trap), _mineData)
FIELDS(FlyingBomb, BASE(Trap), _flyingBombData, _flyingBombProjectile)
FIELDS(SomeDefenseBuilding, BASE(DefenseBuilding))

void SniperTower::OnDie(ObjectDeathReason reason) { UNBUILT; }
void SniperTower::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
void SniperTower::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void Mortar::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Mortar::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
void FlameTower::OnDie(ObjectDeathReason reason) { UNBUILT; }
void FlameTower::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
void AntiAirMissiles::OnDie(ObjectDeathReason reason) { UNBUILT; }
void AntiAirMissiles::OnAttack(Ptr<WorldObject> troop) { UNBUILT; }
Routine ExplosiveMine::Explode(float delay) { return UNBUILT; }
Routine ExplosiveMine::PushTarget(Ref<Character> troop) { return UNBUILT; }
void ExplosiveMine::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void FlyingBomb::SpawnProjectile(Ptr<Character> troop) { UNBUILT; }
void FlyingBomb::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void SomeDefenseBuilding::ShowRecruitBar() { UNBUILT; }
void SomeDefenseBuilding::HideRecruitBar() { UNBUILT; }
void SomeDefenseBuilding::OnCreated() {
    DefenseBuilding::OnCreated();
    UNBUILT;
}
void SomeDefenseBuilding::OnFirstTimeAppear() { UNBUILT; }
void SomeDefenseBuilding::OnDie(ObjectDeathReason reason) { UNBUILT; }
void SomeDefenseBuilding::OnSpawnDefender() { UNBUILT; }
void SomeDefenseBuilding::OnFrame() {
    DefenseBuilding::OnFrame();
    UNBUILT;
}

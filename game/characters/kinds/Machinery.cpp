/*
 * Registers the machine kinds and defines their event methods. Machinery extends Unit; BoomKart,
 * Colossus and Phage extend it directly, while Helicopter, FlyingWhale, Healcopter and Skyfire go
 * through FlyingMachinery. Where a method belongs in this tree decides which kinds share it.
 */
#include "game/characters/kinds/Machinery.h"

#include "game/combat/sim/objects/CombatTables.h"
#include "game/world/objects/WorldObject.h"

// holderContent is listed at the root, so the other kinds reach it through their bases. Skyfire
// adds projectileId for itself alone.
FIELDS(Machinery, BASE(Unit), holderContent)
FIELDS(FlyingMachinery, BASE(Machinery))
FIELDS(Helicopter, BASE(FlyingMachinery))
FIELDS(FlyingWhale, BASE(FlyingMachinery))
FIELDS(Healcopter, BASE(FlyingMachinery))
FIELDS(Skyfire, BASE(FlyingMachinery), projectileId)
FIELDS(BoomKart, BASE(Machinery))
FIELDS(Colossus, BASE(Machinery))
FIELDS(Phage, BASE(Machinery))

void Machinery::DamageOnDeath() { UNBUILT; }
void Machinery::CreateByLevel(int level) { UNBUILT; }
void Machinery::StopAudioLoops() { UNBUILT; }
void Machinery::OnFirstTimeAppear() { UNBUILT; }
void Machinery::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Machinery::RefreshLevelRenderer() { UNBUILT; }
void Machinery::CreateLevelRenderer() { UNBUILT; }
void Machinery::OnSpawnCompleted() { UNBUILT; }
void Machinery::OnStoppedBattle() { UNBUILT; }
void Machinery::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void FlyingMachinery::SetAngleState(int state) { UNBUILT; }
float FlyingMachinery::DistanceToTarget() const { return UNBUILT; }
Routine FlyingMachinery::PushTarget(Ref<Character> troop) { return UNBUILT; }
// This version does not reach BoomKart or Colossus, which extend Machinery directly and define
// their own. FlyingWhale, though it flies, has its own as well.
void FlyingMachinery::OnExplode() { UNBUILT; }
void Helicopter::OnSpawnCompleted() { UNBUILT; }
void Helicopter::OnDie(ObjectDeathReason reason) { UNBUILT; }
// Helicopter, Skyfire and BoomKart define this method with the same three parameters, so a change
// to the signature touches all three.
void Helicopter::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                                 const Vector3& overrideVec) {
    UNBUILT;
}
void Helicopter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Helicopter::OnUpdateAngle() { UNBUILT; }
void Helicopter::OnSetFly() { UNBUILT; }
void FlyingWhale::OnSpawnCompleted() { UNBUILT; }
void FlyingWhale::OnDie(ObjectDeathReason reason) { UNBUILT; }
void FlyingWhale::OnUpdateAngle() { UNBUILT; }
void FlyingWhale::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void FlyingWhale::OnSetFly() { UNBUILT; }
void FlyingWhale::OnExplode() { UNBUILT; }
// Healcopter and Medic have several method names in common, such as OnHandleHeal and
// CalculateCombatStats, but the two kinds meet only at Unit. A change to one does not carry over
// to the other.
void Healcopter::OnManageWalking(bool shouldWalk) { UNBUILT; }
void Healcopter::OnHandleHeal() { UNBUILT; }
void Healcopter::OnFindHealTarget() { UNBUILT; }
void Healcopter::OnFindHealTargetEnemy() { UNBUILT; }
void Healcopter::OnSpawnCompleted() { UNBUILT; }
void Healcopter::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Healcopter::OnUpdateAngle() { UNBUILT; }
void Healcopter::OnSetFly() { UNBUILT; }
void Healcopter::CalculateCombatStats() { UNBUILT; }
void Healcopter::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Skyfire::OnSpawnCompleted() { UNBUILT; }
void Skyfire::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Skyfire::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions, const Vector3& overrideVec) {
    UNBUILT;
}
void Skyfire::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Skyfire::OnSetFly() { UNBUILT; }
void Skyfire::OnUpdateAngle() { UNBUILT; }
void BoomKart::OnExplode() { UNBUILT; }
void BoomKart::OnSpawnGangMembers() { UNBUILT; }
void BoomKart::OnDie(ObjectDeathReason reason) { UNBUILT; }
void BoomKart::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void BoomKart::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions, const Vector3& overrideVec) {
    UNBUILT;
}
void BoomKart::OnTargetReached() { UNBUILT; }
void Colossus::OnExplode() { UNBUILT; }
void Colossus::OnSpawnCompleted() { UNBUILT; }
void Colossus::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Colossus::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Colossus::OnTargetReached() { UNBUILT; }

#include "game/characters/scene/Character.h"

#include "game/combat/sim/records/Visuals.h"
#include "game/data/definitions/CharacterData.h"

FIELDS(PathAgent, BASE(WorldObject), charData)
FIELDS(Character, BASE(PathAgent), isAttacker, shadowToManage)
FIELDS(Unit, BASE(Character))
FIELDS(AttackTargetProperties, worldObject, pathTo, DistanceFromAttacker, ChunksOnLine)

void PathAgent::OnResetFlags() { UNBUILT; }
void PathAgent::OnSpawnCompleted() { UNBUILT; }
Ptr<VisualizationLogic> PathAgent::visualLogic() { return UNBUILT; }
void PathAgent::OnStunTroop(float time) { UNBUILT; }
void PathAgent::OnExitStun() { UNBUILT; }
bool PathAgent::IsDefenderHero() const { return UNBUILT; }
void Character::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void Character::Initialize(const Shared<UnitRecruitmentCombatContainer>& originItem, bool spawnFromCombatDeploy) {
    UNBUILT;
}
void Character::ReplayAddSpawn(const Vector3& position, int level) { UNBUILT; }
void Character::OnPrepareForCombat() { UNBUILT; }
void Character::OnStoppedBattle() { UNBUILT; }
void Character::OnCheer() { UNBUILT; }
void Character::UpdatePosition() { UNBUILT; }
Ptr<CharacterEffects> Character::characterEffects() { return UNBUILT; }
void Character::ReturnLevelRendererToPool() { UNBUILT; }
void Character::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) { UNBUILT; }
void Character::RefillHealthBar() { UNBUILT; }
void Character::OnShootSound() { UNBUILT; }
void Character::OnReloadSound() { UNBUILT; }
void Character::RemoveEffect(const Shared<AbilityEffectContainer>& container) { UNBUILT; }
void Character::SetAttackTargetObject(Ptr<WorldObject> target) { UNBUILT; }
void Character::OnTargetReached() { UNBUILT; }
void Character::SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                                const Vector3& overrideVec) {
    UNBUILT;
}
void Character::UnregisterCurrentTarget() { UNBUILT; }
void Character::RegeneratePath() { UNBUILT; }
void Character::OnTargetLocationChanged() { UNBUILT; }
void Character::OnAttackTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
float Character::GetAttackRangeToTarget(Ptr<WorldObject> target) const { return UNBUILT; }
float Character::AttackDelay() const { return UNBUILT; }
float Character::pathSafeOffest() const { return UNBUILT; }
bool Character::CanBeTaunted() const { return UNBUILT; }
void Character::Taunt() { UNBUILT; }
bool Character::MatchesSpecialBuildingPriority(Ptr<WorldObject> target) const { return UNBUILT; }
void Character::RefreshAttackTimer(bool newBuilding) { UNBUILT; }
Vector3 Character::_nextWaypoint() const { return UNBUILT; }
void Character::OnManageFlying(bool value) { UNBUILT; }
Ptr<ProjectileBase> Character::MakeProjectile(ProjectileType type) { return UNBUILT; }
Ptr<ProjectileBase> Character::MakeProjectile(const std::string& id) { return UNBUILT; }
void Character::FindPrimaryWorldPathAndGo(const Vector3& target, std::function<void(Ptr<Character>)> callbackOnFinish) {
    UNBUILT;
}
void Character::FinishWalk() { UNBUILT; }
void Character::PrimaryWorldWalkFinished() { UNBUILT; }
void Character::WorldChanged(const WorldSettingsData& newWorld) { UNBUILT; }
void Character::ForcePlaceUnitOnCamp() { UNBUILT; }
void Character::OnCancelMoveBecauseOfCampMove(bool forceValue) { UNBUILT; }
void Character::OnRestorePositionInCamp() { UNBUILT; }
Vector3 Character::healthPosition() const { return UNBUILT; }
Vector3 Character::healthRotation() const { return UNBUILT; }
void Character::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void Character::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Character::CreateLevelRenderer() { UNBUILT; }
void Character::OnSpawnCompleted() { UNBUILT; }
void Character::Destroy() { UNBUILT; }
void Character::OnEnabled() {
    PathAgent::OnEnabled();
    UNBUILT;
}
void Character::OnDisabled() {
    PathAgent::OnDisabled();
    UNBUILT;
}
void Character::OnFirstFrame() {
    PathAgent::OnFirstFrame();
    UNBUILT;
}
void Character::OnFrame() { UNBUILT; }
void Character::OnLateFrame() { UNBUILT; }
void Character::OnDestroyed() {
    PathAgent::OnDestroyed();
    UNBUILT;
}
int Unit::UnitLevel() const { return UNBUILT; }
void Unit::CalculateCombatStats() { UNBUILT; }
void Unit::ModifyCombatStats() { UNBUILT; }
AttackTargetProperties::AttackTargetProperties(Ptr<WorldObject> worldObject, const Vector3& attackerPosition) {
    UNBUILT;
}
int AttackTargetProperties::ChunksOnPath() const { return UNBUILT; }

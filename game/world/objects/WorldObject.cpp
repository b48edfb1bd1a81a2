#include "game/world/objects/WorldObject.h"

#include "game/world/grid/World.h"

ENUM(TeamType, Friendly, Enemy)
ENUM(ObjectDeathReason, DiedInCombat, DuringInitialization, DuringAnimation)
FIELDS(WorldObject, BASE(BaseBehaviour), active, isTargettable, isTransforming, _teamType, _projectileTarget,
       disableIconY, showHealthBar, redTeamIndicator)

void WorldObject::SetWorld(Ptr<World> world) { _world = world; }
void WorldObject::SetTeam(TeamType team) {
    _teamType = team;
    ToggleRedIndicator(team);
}
void WorldObject::ToggleRedIndicator(TeamType team) {
    if (redTeamIndicator && team != TeamType::Enemy) redTeamIndicator->SetActive(false);
}

void WorldObject::OnFirstTimeAppear() { UNBUILT; }
void WorldObject::OnDie(ObjectDeathReason reason) { UNBUILT; }
void WorldObject::EnableMarker() { UNBUILT; }
void WorldObject::DisableMarker() { UNBUILT; }
bool WorldObject::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                  bool dealDamageToShield, bool rolledCrit) {
    return UNBUILT;
}
void WorldObject::SetTeamType(TeamType team) { UNBUILT; }
float WorldObject::ActualHitpoints() const { return UNBUILT; }
float WorldObject::ActualMaxHitpoints() const { return UNBUILT; }
void WorldObject::SetHitpoints(float hitpoints, bool refreshHealth, ObjectDeathReason reason, bool isFromActualDamage) {
    UNBUILT;
}
void WorldObject::AddHitpoints(float amount, Ptr<WorldObject> source, bool isAbility) { UNBUILT; }
void WorldObject::RefreshHealthbar() { UNBUILT; }
void WorldObject::ForceUpdateHealthPostiion() { UNBUILT; }
float WorldObject::GetRangeMin() const { return UNBUILT; }
float WorldObject::GetRangeMax() const { return UNBUILT; }
float WorldObject::GetDamage() const { return UNBUILT; }
Ptr<Chunk> WorldObject::rootChunk() const { return UNBUILT; }
Ptr<Chunk> WorldObject::midChunk() const { return UNBUILT; }
Ptr<Chunk> WorldObject::randomChunk() const { return UNBUILT; }
List<Ref<Chunk>> WorldObject::OutlineChunks() const { return UNBUILT; }
List<Ref<Chunk>> WorldObject::FrontOutlineChunks() const { return UNBUILT; }
List<Ref<Chunk>> WorldObject::UpSideChunks() const { return UNBUILT; }
List<Ref<Chunk>> WorldObject::RightSideChunks() const { return UNBUILT; }
List<Ref<Chunk>> WorldObject::PathfindingChunks() const { return UNBUILT; }
Ptr<Chunk> WorldObject::randomOutlineChunk() const { return UNBUILT; }
Ptr<Chunk> WorldObject::RandomFrontChunk() const { return UNBUILT; }
Ptr<Chunk> WorldObject::GetClosestChunk(const Vector3& worldPos, float& distanceSqr) const { return UNBUILT; }
Vector3 WorldObject::ProjectileTarget() const { return UNBUILT; }
Vector3 WorldObject::GetProjectileTarget(const Vector3& source) const { return UNBUILT; }
Ptr<DescriptionMarker> WorldObject::dMarker() { return UNBUILT; }
Ptr<WarningMarker> WorldObject::wMarker() { return UNBUILT; }
void WorldObject::EnableMarker(const std::string& title, Ptr<SceneObject> template_) { UNBUILT; }
void WorldObject::ToggleWarningMarker(bool state) { UNBUILT; }
void WorldObject::SetActiveState(bool state, bool isProcessing) { UNBUILT; }
void WorldObject::OnFixedTick() { UNBUILT; }

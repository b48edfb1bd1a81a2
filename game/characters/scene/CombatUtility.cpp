#include "game/characters/scene/CombatUtility.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/DefinitionKinds.h"

bool CombatUtility::IsValidUnit(Ptr<WorldObject> attacker, Ptr<WorldObject> defender) { return UNBUILT; }
bool CombatUtility::IsValidBuilding(const List<BuildingRace>& prioraties, Ptr<WorldObject> target) { return UNBUILT; }
List<Ref<WorldObject>> CombatUtility::GetWorldObjectsToAttack(Ptr<World> world, TeamType originTeam,
                                                              const List<BuildingRace>& prioraties) {
    return UNBUILT;
}
List<Shared<AttackTargetProperties>> CombatUtility::GetAttackableObjects(const Vector3& localPosition,
                                                                         const List<BuildingRace>& prioraties,
                                                                         Ptr<World> world, Ptr<Unit> unit) {
    return UNBUILT;
}
List<Shared<AttackTargetProperties>> CombatUtility::GetTargetsInRange(const Vector3& localPosition,
                                                                      const List<BuildingRace>& prioraties,
                                                                      Ptr<World> w, Ptr<Unit> unit) {
    return UNBUILT;
}
Ptr<WorldObject> CombatUtility::GetAttackableBuilding(const Vector3& localPosition,
                                                      const List<BuildingRace>& prioraties, Ptr<World> w,
                                                      TeamType originTeam) {
    return UNBUILT;
}
Ptr<WorldObject> CombatUtility::GetAttackableBuilding(const Vector3& localPosition, BuildingRace prioraty, Ptr<World> w,
                                                      TeamType originTeam) {
    return UNBUILT;
}
void CombatUtility::HealAll(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                            float radius) {
    UNBUILT;
}
void CombatUtility::HealWeakest(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                                float radius) {
    UNBUILT;
}
void CombatUtility::OnCreateSpecialDamage(Ptr<WorldObject> currentTarget) { UNBUILT; }
Ptr<WorldObject> CombatUtility::OnGetNextHitObject(Ptr<WorldObject> cTarget, Ptr<WorldObject> cTarget2,
                                                   TeamType teamType) {
    return UNBUILT;
}

#include "game/characters/scene/CombatUtility.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/DefinitionKinds.h"

bool CombatUtility::IsValidUnit(WorldObject* attacker, WorldObject* defender) { return UNBUILT; }
bool CombatUtility::IsValidBuilding(const List<BuildingRace>& prioraties, WorldObject* target) { return UNBUILT; }
List<Ref<WorldObject>> CombatUtility::GetWorldObjectsToAttack(World* world, TeamType originTeam,
                                                              const List<BuildingRace>& prioraties) {
    return UNBUILT;
}
List<Shared<AttackTargetProperties>> CombatUtility::GetAttackableObjects(const Vector3& localPosition,
                                                                         const List<BuildingRace>& prioraties,
                                                                         World* world, Unit* unit) {
    return UNBUILT;
}
List<Shared<AttackTargetProperties>> CombatUtility::GetTargetsInRange(const Vector3& localPosition,
                                                                      const List<BuildingRace>& prioraties, World* w,
                                                                      Unit* unit) {
    return UNBUILT;
}
WorldObject* CombatUtility::GetAttackableBuilding(const Vector3& localPosition, const List<BuildingRace>& prioraties,
                                                  World* w, TeamType originTeam) {
    return UNBUILT;
}
WorldObject* CombatUtility::GetAttackableBuilding(const Vector3& localPosition, BuildingRace prioraty, World* w,
                                                  TeamType originTeam) {
    return UNBUILT;
}
void CombatUtility::HealAll(World* world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                            float radius) {
    UNBUILT;
}
void CombatUtility::HealWeakest(World* world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                                float radius) {
    UNBUILT;
}
void CombatUtility::OnCreateSpecialDamage(WorldObject* currentTarget) { UNBUILT; }
WorldObject* CombatUtility::OnGetNextHitObject(WorldObject* cTarget, WorldObject* cTarget2, TeamType teamType) {
    return UNBUILT;
}

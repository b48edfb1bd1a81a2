#pragma once
#include "game/Game.h"
#include "game/combat/sim/objects/CsEnums.h"

class Unit;
class World;
class WorldObject;
struct AttackTargetProperties;
enum class BuildingRace;

// Who may attack whom on a world.
struct CombatUtility {
    static TeamType OppositeTeam(TeamType teamType) {
        return teamType == TeamType::Friendly ? TeamType::Enemy : TeamType::Friendly;
    }
    static bool Acceptable(AttackType defenseType, MovementType movemenType) {
        return MovementTypeExtensions::CanAttack(defenseType, movemenType);
    }
    static bool IsValidUnit(WorldObject* attacker, WorldObject* defender);
    static bool IsValidBuilding(const List<BuildingRace>& prioraties, WorldObject* target);
    static List<Ref<WorldObject>> GetWorldObjectsToAttack(World* world, TeamType originTeam,
                                                          const List<BuildingRace>& prioraties = {});
    static List<Shared<AttackTargetProperties>> GetAttackableObjects(const Vector3& localPosition,
                                                                     const List<BuildingRace>& prioraties, World* world,
                                                                     Unit* unit);
    static List<Shared<AttackTargetProperties>> GetTargetsInRange(const Vector3& localPosition,
                                                                  const List<BuildingRace>& prioraties, World* w,
                                                                  Unit* unit);
    // The nearest one, null for none; the first kind that has any counts.
    static WorldObject* GetAttackableBuilding(const Vector3& localPosition, const List<BuildingRace>& prioraties,
                                              World* w, TeamType originTeam);
    static WorldObject* GetAttackableBuilding(const Vector3& localPosition, BuildingRace prioraty, World* w,
                                              TeamType originTeam);
    static void HealAll(World* world, TeamType teamType, float hitpoints, const Vector3& localPosition, float radius);
    static void HealWeakest(World* world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                            float radius);
    static void OnCreateSpecialDamage(WorldObject* currentTarget);
    static WorldObject* OnGetNextHitObject(WorldObject* cTarget, WorldObject* cTarget2, TeamType teamType);
};

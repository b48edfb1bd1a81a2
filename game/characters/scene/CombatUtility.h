/*
 * Declares the rules for choosing targets, as static functions without any state. The side passed
 * in is that of the attacker for the searches and of those to be healed for the healing functions.
 * The lists hold candidates at the moment of the call; the Ref and Ptr results point to objects
 * that belong to the world.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/Teams.h"

class Unit;
class World;
class WorldObject;
struct AttackTargetProperties;
// Declaring the enum is enough here, as its underlying type is int by default. Code that names its
// values needs the full definition.
enum class BuildingRace;

// Who may attack whom on a world.
struct CombatUtility {
    static TeamType OppositeTeam(TeamType teamType) {
        // Any side other than Friendly has Friendly as its opposite, so a third value wouldn't
        // lead back to itself.
        return teamType == TeamType::Friendly ? TeamType::Enemy : TeamType::Friendly;
    }
    static bool Acceptable(AttackType defenseType, MovementType movemenType) {
        return MovementTypeExtensions::CanAttack(defenseType, movemenType);
    }
    static bool IsValidUnit(Ptr<WorldObject> attacker, Ptr<WorldObject> defender);
    static bool IsValidBuilding(const List<BuildingRace>& prioraties, Ptr<WorldObject> target);
    // Leaving out the list also leaves out walls, because these are included only if the list
    // begins with them.
    static List<Ref<WorldObject>> GetWorldObjectsToAttack(Ptr<World> world, TeamType originTeam,
                                                          const List<BuildingRace>& prioraties = {});
    // At most three targets, the nearest first. The unit must not be null, since its side is read
    // at once.
    static List<Shared<AttackTargetProperties>> GetAttackableObjects(const Vector3& localPosition,
                                                                     const List<BuildingRace>& prioraties,
                                                                     Ptr<World> world, Ptr<Unit> unit);
    static List<Shared<AttackTargetProperties>> GetTargetsInRange(const Vector3& localPosition,
                                                                  const List<BuildingRace>& prioraties, Ptr<World> w,
                                                                  Ptr<Unit> unit);
    // The nearest one, null for none; the first kind that has any counts.
    static Ptr<WorldObject> GetAttackableBuilding(const Vector3& localPosition, const List<BuildingRace>& prioraties,
                                                  Ptr<World> w, TeamType originTeam);
    // Looks for one kind only and doesn't fall back to others, unlike the overload with a list.
    static Ptr<WorldObject> GetAttackableBuilding(const Vector3& localPosition, BuildingRace prioraty, Ptr<World> w,
                                                  TeamType originTeam);
    static void HealAll(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                        float radius);
    static void HealWeakest(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                            float radius);
    static void OnCreateSpecialDamage(Ptr<WorldObject> currentTarget);
    // `teamType` is the side that attacks; the search runs among its opponents. Both targets are
    // left out of it, and the second may be null.
    static Ptr<WorldObject> OnGetNextHitObject(Ptr<WorldObject> cTarget, Ptr<WorldObject> cTarget2, TeamType teamType);
};

/*
 * Decides who may be attacked on a world and picks targets from those. GetWorldObjectsToAttack
 * makes the first cut by side, walls and whether something can be attacked at all; the pickers
 * then narrow it by IsValidUnit for attack types or by Matches for kinds of building.
 * GetAttackableObjects gives a short list sorted by distance, GetAttackableBuilding the single
 * nearest object, and OnGetNextHitObject the next one beside a target already hit. The healing
 * functions work on the side that they are given, and nothing is kept between calls.
 */
#include "game/characters/scene/CombatUtility.h"

#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/world/defence/Traps.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

using Targets = List<Shared<AttackTargetProperties>>;

// ---- Who may be attacked

bool CombatUtility::IsValidUnit(Ptr<WorldObject> attacker, Ptr<WorldObject> defender) {
    // Without a defender the answer is no, while an attacker that is neither a character nor a
    // building counts as able to hit both ground and air.
    if (!defender) return false;
    if (As<Velmo::Building>(defender)) return true;
    auto target = As<Character>(defender);
    if (!target) return false;
    auto attack = AttackType::GroundAndAir;
    if (auto unit = As<Character>(attacker)) {
        // A hero with a range above 2 reaches every character, whatever its attack type says; at
        // exactly 2 the type still decides.
        if (As<Hero>(unit) && unit->Stats.RangeMax > 2) return true;
        attack = unit->charData->attackType();
    } else if (auto building = As<Velmo::Building>(attacker)) {
        attack = building->buildingData->defenseType();
    }
    auto movement = target->charData->movementType();
    // An air attack needs a flying target and a ground attack one on the ground. The remaining
    // types hit both.
    if (attack == AttackType::Air) return movement == MovementType::Air;
    return attack != AttackType::Ground || movement == MovementType::Ground;
}
static bool Matches(BuildingRace wanted, Velmo::Building& building) {
    switch (wanted) {
        // None means no preference, yet it still leaves out walls.
        case BuildingRace::None:
            return !building.isWall();
        case BuildingRace::Defense:
            return building.isDefensiveBuilding();
        case BuildingRace::Resource:
            return building.isResourceBuilding();
        case BuildingRace::Wall:
            return building.isWall();
    }
    return true;
}
bool CombatUtility::IsValidBuilding(const List<BuildingRace>& prioraties, Ptr<WorldObject> target) {
    auto building = As<Velmo::Building>(target);
    // One fitting kind is enough, and an empty list fits no building.
    return building && prioraties.Any([&](BuildingRace wanted) { return Matches(wanted, *building); });
}
List<Ref<WorldObject>> CombatUtility::GetWorldObjectsToAttack(Ptr<World> world, TeamType originTeam,
                                                              const List<BuildingRace>& prioraties) {
    // Walls are offered only if they are the first wish. Further down the list they don't count
    // here.
    bool wantsWalls = !prioraties.Empty() && prioraties.First() == BuildingRace::Wall;
    List<Ref<WorldObject>> found;
    for (auto& object : world->objects()) {
        if (!object || object->teamType() == originTeam) continue;
        auto building = As<Velmo::Building>(object);
        // Buildings answer for themselves through CanBeAttacked; characters only have to be alive.
        // Objects that are neither are dropped.
        bool fits = building ? building->CanBeAttacked() && (wantsWalls || !building->isWall())
                             : As<Character>(object) && object->isAlive();
        if (fits) found.Add(object);
    }
    return found;
}

// ---- The best of them

Targets CombatUtility::GetAttackableObjects(const Vector3& localPosition, const List<BuildingRace>& prioraties,
                                            Ptr<World> world, Ptr<Unit> unit) {
    // The height is dropped so that an aircraft measures its distance over the ground.
    Vector3 from{localPosition.x, 0, localPosition.z};
    Targets wanted, buildings, units;
    for (auto& object : GetWorldObjectsToAttack(world, unit->teamType(), prioraties)) {
        auto target = New<AttackTargetProperties>(object, from);
        if (!As<Velmo::Building>(object)) {
            if (IsValidUnit(unit, object)) units.Add(target);
            continue;
        }
        buildings.Add(target);
        if (IsValidBuilding(prioraties, object)) wanted.Add(target);
    }
    // First() can be read because a building gets into `wanted` only through a list that isn't
    // empty. If a wished kind was found, units are left out; without a find, or with None in first
    // place, they compete with the buildings.
    bool isPicky = !wanted.Empty() && prioraties.First() != BuildingRace::None;
    Targets best = wanted.Empty() ? buildings : wanted;
    if (!isPicky)
        for (auto& target : units) best.Add(target);
    // Sorting has to come before the cut, or the three that remain wouldn't be the nearest:
    // distances 9, 2, 5, 7 become 2, 5, 7.
    best.SortBy([](auto& target) { return target->DistanceFromAttacker; });
    if (best.Count() > 3) best.Resize(3);
    return best;
}
Targets CombatUtility::GetTargetsInRange(const Vector3& localPosition, const List<BuildingRace>& prioraties,
                                         Ptr<World> w, Ptr<Unit> unit) {
    // Distances are measured from the chunk under the attacker and not from its exact position.
    Vector3 from = w->GetChunk(localPosition, true)->worldPosition();
    Targets found;
    for (auto& object : GetWorldObjectsToAttack(w, unit->teamType())) {
        auto building = As<Velmo::Building>(object);
        bool fits = building ? building->isVisible() && !building->isFlag() : IsValidUnit(unit, object);
        if (object->isAlive() && fits) found.Add(New<AttackTargetProperties>(object, from));
    }
    return found;
}
Ptr<WorldObject> CombatUtility::GetAttackableBuilding(const Vector3& localPosition,
                                                      const List<BuildingRace>& prioraties, Ptr<World> w,
                                                      TeamType originTeam) {
    // The kinds are tried in their order, so a near building of the second kind loses to a far one
    // of the first. None comes last, as the fallback for an empty list too.
    for (auto wanted : prioraties)
        if (auto found = GetAttackableBuilding(localPosition, wanted, w, originTeam)) return found;
    return GetAttackableBuilding(localPosition, BuildingRace::None, w, originTeam);
}
static bool IsWorthAHit(BuildingRace wanted, Velmo::Building& building) {
    return building.buildingData->buildingType != BuildingType::RedBlock && !building.IsObstacle() &&
           !building.isDecor() && building.isVisible() && !building.isTrap() && !building.isFlag() &&
           Matches(wanted, building);
}
Ptr<WorldObject> CombatUtility::GetAttackableBuilding(const Vector3& localPosition, BuildingRace prioraty, Ptr<World> w,
                                                      TeamType originTeam) {
    Vector3 from{localPosition.x, 0, localPosition.z};
    Ptr<WorldObject> nearest;
    float distance = INFINITY;
    for (auto& object : GetWorldObjectsToAttack(w, originTeam)) {
        auto building = As<Velmo::Building>(object);
        float way = Distance(from, object->Object()->LocalPosition());
        // Characters skip the test for kinds and compete by distance alone. Of two objects equally
        // far away the first one found stays, since only a shorter way replaces it.
        if (!object->isAlive() || (building && !IsWorthAHit(prioraty, *building)) || way >= distance) continue;
        nearest = object;
        distance = way;
    }
    return nearest;
}
Ptr<WorldObject> CombatUtility::OnGetNextHitObject(Ptr<WorldObject> cTarget, Ptr<WorldObject> cTarget2,
                                                   TeamType teamType) {
    auto building = As<Velmo::Building>(cTarget);
    // The search reaches as far as the building is large; anything else is taken as size 1. The
    // first target must exist, as its position is the centre.
    float radius = building ? building->data()->size() : 1;
    Ptr<WorldObject> wall;
    auto world = Velmo::Game::Instance->ActiveWorld();
    for (auto* object : world->GetKillables(OppositeTeam(teamType), cTarget->Object()->Position(), radius)) {
        auto found = As<Velmo::Environment>(object);
        if (object == cTarget || object == cTarget2 || (found && found->isTrap())) continue;
        if (!found || !found->isWall()) return object;
        // A wall is only remembered and the search goes on. It is returned if nothing else stands
        // within the radius, and null if there isn't a wall either.
        if (!wall) wall = object;
    }
    return wall;
}

// ---- Healing and looks

void CombatUtility::HealAll(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                            float radius) {
    if (!world) return;
    for (auto* object : world->GetKillables(teamType, localPosition, radius))
        if (object->isAlive()) object->AddHitpoints(hitpoints, nullptr, false);
}
void CombatUtility::HealWeakest(Ptr<World> world, TeamType teamType, float hitpoints, const Vector3& localPosition,
                                float radius) {
    if (!world) return;
    Ptr<WorldObject> weakest;
    // What counts is the hitpoints left, not the share of the maximum: 50 of 1000 is healed before
    // 60 of 60.
    for (auto* object : world->GetKillables(teamType, localPosition, radius))
        if (object->isAlive() && (!weakest || object->Stats.Hitpoints < weakest->Stats.Hitpoints)) weakest = object;
    if (weakest) weakest->AddHitpoints(hitpoints, nullptr, false);
}
void CombatUtility::OnCreateSpecialDamage(Ptr<WorldObject> currentTarget) {
    auto sample = Database::PrefabsS()->specialWeaponParticle;
    if (!sample) return;
    auto effect = SceneObject::CopyOf(sample, nullptr);
    effect->Object()->SetPosition(currentTarget->Object()->Position());
    auto building = As<Velmo::Building>(currentTarget);
    // The effect is scaled to the building's size, while a character gets size 1.
    effect->OnSetSize(building ? building->data()->size() : 1);
}

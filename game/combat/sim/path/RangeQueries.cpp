/*
 * Answers which objects exist, and which of them are near a point, by team or by group. Buildings
 * near a point come from the grid of cells, while units are found by going through their lists and
 * comparing distances. The results are lists of pointers in a fixed order, group after group, and
 * nothing is sorted by distance.
 */
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

template <class Group>
static void AddAll(CsObjectList& list, const Group& group) {
    // Appends behind what is already there and looks at no health, so callers that want only the
    // living have to filter.
    list.Items().insert(list.Items().end(), group.begin(), group.end());
}

static void AddAliveInRange(CsObjectList& list, const std::vector<CsUnit*>& group, int2 pos, int range, int minRange) {
    // Both bounds are squared to spare the roots, and both are inclusive: with 200 and 500 the
    // limits are 40000 and 250000, and a unit exactly 200 away counts. A minimum below 1 becomes
    // 0, since squaring a negative one would shut out near units. The squares must fit an int, so
    // a range may not exceed 46340.
    int low = minRange >= 1 ? Sqr(minRange) : 0, high = Sqr(range);
    for (CsUnit* unit : group) {
        if (unit->hp <= 0) continue;
        int distance = MagnitudeSqr(pos - unit->MidPoint());
        if (distance <= high && distance >= low) list.Add(unit);
    }
}

CsObjectList CSimulationLogic::GetAll(CsGroupType type) {
    CsObjectList all;
    switch (type) {
        case CsGroupType::AllyUnit:
            AddAll(all, _units);
            break;
        case CsGroupType::EnemyBuilding:
            AddAll(all, _buildings);
            break;
        case CsGroupType::EnemyUnit:
            AddAll(all, _defenders);
            break;
        case CsGroupType::AllyHealer:
            AddAll(all, _healers);
            break;
    }
    return all;
}

CsObjectList CSimulationLogic::GetAllUnits(TeamType team) {
    CsObjectList all;
    if (team == TeamType::Enemy) AddAll(all, _defenders);
    // Defenders collected above leave here as well; a team that is neither of the two gets an
    // empty list.
    if (team != TeamType::Friendly) return all;
    AddAll(all, _units);
    AddAll(all, _healers);
    return all;
}

CsObjectList CSimulationLogic::GetObjects(TeamType team) {
    // The friendly side has no buildings here, so its units and healers are all there is.
    if (team == TeamType::Friendly) return GetAllUnits(team);
    CsObjectList all;
    if (team != TeamType::Enemy) return all;
    AddAll(all, _buildings);
    AddAll(all, _defenders);
    return all;
}

ReachabilityIdx CSimulationLogic::GetReachIdx(const CsObject& object) const {
    return _pathfinding->GetReachIdx(object.CombatTargetPoint());
}

bool CSimulationLogic::CanReach(const CsObject& object, int2 cell) {
    return _pathfinding->CanReach(object.CombatTargetPoint(), cell);
}

CsObjectList CSimulationLogic::GetAliveObjectsInRange(int2 pos, int range, TeamType team, bool includeUntargetable,
                                                      int minRange) {
    if (team == TeamType::Enemy) {
        // `minRange` holds for the defenders only; buildings inside it are still returned.
        // `includeUntargetable` in turn matters only to the buildings.
        CsObjectList found = _pathfinding->GetBuildingsInRadius(pos, range, includeUntargetable);
        AddAliveInRange(found, _defenders, pos, range, minRange);
        return found;
    }
    // Whatever team is not the enemy ends up here, with units listed before healers.
    CsObjectList found;
    AddAliveInRange(found, _units, pos, range, minRange);
    AddAliveInRange(found, _healers, pos, range, minRange);
    return found;
}

CsObjectList CSimulationLogic::GetAliveObjectsInRange(int2 pos, int range, CsGroupType filter, bool includeUntargetable,
                                                      int minRange) {
    if (filter == CsGroupType::EnemyBuilding)
        return _pathfinding->GetBuildingsInRadius(pos, range, includeUntargetable);
    CsObjectList found;
    // A filter that names none of the other groups falls to the healers.
    AddAliveInRange(found,
                    filter == CsGroupType::AllyUnit    ? _units
                    : filter == CsGroupType::EnemyUnit ? _defenders
                                                       : _healers,
                    pos, range, minRange);
    return found;
}

CsObjectList CSimulationLogic::GetObjectsInSquare(CsObject& target, int radius) {
    // `radius` is in cells. Around a building it follows the outline; around anything else it
    // becomes a circle about the middle, for which it is converted to hundredths of a cell.
    if (const CsBuilding* building = target.AsBuilding()) return _pathfinding->GetBuildingsOnOutline(*building, radius);
    return _pathfinding->GetBuildingsInRadius(target.MidPointCombat(),
                                              CSConverter::Distance(static_cast<float>(radius)), false);
}

/*
 * Decides whom attackers, defending buildings and healers go for. Candidates pass through a filter
 * that knows the preferred kind, and the nearest of those left are kept; one flag, shared by all
 * candidates of a choice, records that a preferred one was met. Ground attackers then weigh real
 * paths against breaking a wall, while flyers get a straight line and buildings just a unit in
 * range. Healers choose among the wounded with an eye on what other healers do. The last part
 * lists targets around a point, nearest first.
 */
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

// ---- What may be chosen

// Once a preferred target was met, others are refused. Walls are chosen only by those that prefer them.
static bool FitsPreference(CsObjectType kind, CsObjectType preferred, bool& foundPriority) {
    // An attacker that prefers walls may thus accept a tower first, then a wall, and from then on
    // refuses further towers.
    if (kind != preferred) return !foundPriority && kind != CsObjectType::Wall;
    // Without a preference the flag stays down, because a match with `None` must not shut out the
    // other kinds.
    if (preferred != CsObjectType::None) foundPriority = true;
    return true;
}

bool CSimulationLogic::GoodTarget(const CsPathRequest& request, CsObject& target, bool& foundPriority) {
    if (!target.CanBeTargeted() || target.team == request.sourceTeam) return false;
    CsObjectType kind = target.PriorityType();
    // The preference comes last because it may raise `foundPriority`: a target refused for another
    // reason must not shut out the rest.
    return kind != CsObjectType::Untargetable && FitsPreference(kind, request.priority, foundPriority);
}

// Unlike the overload for requests, this one doesn't compare teams, as a healer's targets are on
// its own side. The caller has to pass candidates of the right team.
bool CSimulationLogic::GoodTarget(CsObject& source, CsObject& target, bool& foundPriority) {
    if (!target.CanBeTargeted()) return false;
    CsObjectType kind = target.PriorityType();
    if (kind == CsObjectType::Untargetable) return false;
    if (!MovementTypeExtensions::CanAttack(source.baseStats.attackTargetingType, target.baseStats.movementType))
        return false;
    // Has to stand before the preference, or a healthy unit of the preferred kind could raise the
    // flag and leave the healer with nobody.
    if (source.IsHealer() && target.hp >= target.stats.maximumHealth) return false;
    return FitsPreference(kind, source.baseStats.attackPriority, foundPriority);
}

// The first few objects by a key; those with equal keys keep the order in which they came.
namespace {
template <int Limit>
class Closest {
public:
    void Add(float key, CsObject* object) {
        // When full, the place starts one past the end, and the newcomer has to beat the last one
        // kept. With three places holding 4, 9, 16, a 5 passes 16, moves 9 to the end and lands
        // second: 4, 5, 9.
        int place = count < Limit ? count++ : Limit;
        while (place > 0 && key < keys[place - 1]) {
            // The object that drops out has no slot to move to; writing it would run over the
            // arrays.
            if (place < Limit) {
                keys[place] = keys[place - 1];
                objects[place] = objects[place - 1];
            }
            --place;
        }
        // Still past the end means that the list is full and nothing in it is farther away.
        if (place == Limit) return;
        keys[place] = key;
        objects[place] = object;
    }
    void Clear() { count = 0; }
    int Count() const { return count; }
    // Valid only below `Count()`: the arrays start unset, and `Clear` leaves old pointers behind.
    CsObject* operator[](int index) const { return objects[index]; }

private:
    float keys[Limit];
    CsObject* objects[Limit];
    int count = 0;
};

// Takes the fitting candidates one by one. With the first preferred one, those accepted before it are out.
template <class Source, class Result>
void Choose(Source& source, CsObject& candidate, int2 cell, bool& foundPriority, Result& result) {
    bool hadPriority = foundPriority;
    if (!CSimulationLogic::GoodTarget(source, candidate, foundPriority)) return;
    // Happens once per choice, when the flag goes up. A plain target 2 cells away is dropped for a
    // preferred one 10 cells away.
    if (foundPriority && !hadPriority) result.Clear();
    result.Add(DistanceSqrToObjectBox(cell, candidate), &candidate);
}
}  // namespace

// The buildings that one of this preference may choose. Most are walls, and few prefer them.
template <class Action>
void CSimulationLogic::ForEachGoal(CsObjectType preferred, Action action) {
    // For other preferences walls would be refused one by one anyway, so the shorter list saves
    // that work.
    if (preferred == CsObjectType::Wall)
        for (CsBuilding* building : _buildings) action(*building);
    else
        for (CsBuilding* building : _targetableBuildings) action(*building);
}

// ---- Attackers with a path

CsTargetAndPath CSimulationLogic::FindTargetAndPathForRequest(const CsPathRequest& request) {
    switch (request.searchType) {
        case CsPathSearchType::Air:
            return FindFlyingTargetAndPath(request);
        case CsPathSearchType::WallSmasher:
            return FindWallSmasherTargetAndPath(request, 3);
        case CsPathSearchType::Ground:
        case CsPathSearchType::NoWallGround:
        case CsPathSearchType::Wreck:
        case CsPathSearchType::JumpOverWall:
            return FindGroundTargetAndPath(request, 3);
    }
    return {};
}

template <class Result>
void CSimulationLogic::ChooseForRequest(const CsPathRequest& request, bool& foundPriority, Result& result) {
    // Defenders come before buildings and so win at equal distance. Both share the flag, so a
    // preferred building also throws out defenders accepted earlier. Whether the attacker can hit
    // the movement type is asked here, as `GoodTarget` for requests doesn't check it.
    for (CsUnit* unit : _defenders)
        if (unit->DefenderIsStanding() &&
            MovementTypeExtensions::CanAttack(request.attackType, unit->baseStats.movementType))
            Choose(request, *unit, request.gridPosition, foundPriority, result);
    ForEachGoal(request.priority,
                [&](CsBuilding& building) { Choose(request, building, request.gridPosition, foundPriority, result); });
}

// Candidates are picked by straight distance, but a path around walls may make the nearest one the
// longest to walk. If a wall is in the way to the nearest, the candidates compete by path length,
// and the winner must then justify its detour against breaking through.
CsTargetAndPath CSimulationLogic::FindGroundTargetAndPath(const CsPathRequest& request, int targetCount) {
    bool foundPriority = false;
    // Holds three, so a larger `targetCount` would change nothing.
    Closest<3> candidates;
    ChooseForRequest(request, foundPriority, candidates);
    if (candidates.Count() == 0) return {};
    CsObject* closest = candidates[0];
    auto pathTo = [&](CsObject* target) {
        return CsTargetAndPath{target, _pathfinding->Find(request, *target), target, foundPriority};
    };
    // Walls don't stop these two, so the nearest target needs no comparison.
    if (request.searchType == CsPathSearchType::JumpOverWall || request.searchType == CsPathSearchType::NoWallGround)
        return pathTo(closest);

    CsTargetAndPath wall = FindLastWallInPath(request, *closest, true);
    if (!wall.Found()) return FinalizePath(request, pathTo(closest));

    CsTargetAndPath best;
    int bestLength = 0;
    for (int i = 0; i < std::min(candidates.Count(), targetCount); ++i) {
        CsTargetAndPath found = pathTo(candidates[i]);
        int length = PathUtils::GetTotalDistanceOfPath(found.path);
        // Only a strictly shorter path replaces the best, so at lengths 12, 9, 9 the second stays.
        // Candidates without a path drop out, and `best` may remain empty.
        if (found.path.Empty() || (best.Found() && length >= bestLength)) continue;
        best = std::move(found);
        bestLength = length;
    }
    // The measure is the straight line to the nearest candidate, even if another one won. For a
    // line of 10 and a bonus of 5, a path of 15 is still walked, while one of 16 sends the unit to
    // the wall.
    int line = PathUtils::GetTotalDistanceOfLine(request.gridPosition, closest->CombatTargetPoint());
    if (best.Found() && bestLength <= line + WallInPathBonus) return FinalizePath(request, std::move(best));
    return FindPathRecursively(request, std::move(wall), foundPriority);
}

CsTargetAndPath CSimulationLogic::FindFlyingTargetAndPath(const CsPathRequest& request) {
    bool foundPriority = false;
    Closest<1> closest;
    ChooseForRequest(request, foundPriority, closest);
    if (closest.Count() == 0) return {};
    CsObject* target = closest[0];
    // Measured from the target back toward the attacker, so the path ends at the attack range and
    // not on top of the target. The two points need no search, since walls don't matter in the
    // air.
    int2 end = MoveTowards(target->MidGridPosition(), request.gridPosition, ToInt(request.range));
    return {target, {request.gridPosition, end}, target, foundPriority};
}

// ---- Attackers without a path

CsObject* CSimulationLogic::FindFlyingTarget(CsObject& source) {
    bool isHealer = source.IsHealer(), foundPriority = false;
    Closest<1> closest;
    int2 cell = source.GridPosition();
    auto choose = [&](CsObject& object) { Choose(source, object, cell, foundPriority, closest); };
    // Healers search their own team and the others the opposite one. This is what makes up for the
    // missing team check in `GoodTarget`.
    if ((isHealer ? source.team : EnumExtensions::Oposite(source.team)) == TeamType::Enemy) {
        for (CsUnit* unit : _defenders) choose(*unit);
        if (!isHealer) ForEachGoal(source.baseStats.attackPriority, choose);
    } else {
        for (CsUnit* unit : _units) choose(*unit);
        for (CsUnit* unit : _healers) choose(*unit);
    }
    return closest.Count() ? closest[0] : nullptr;
}

CsObject* CSimulationLogic::FindBuildingTarget(CsBuilding& building) {
    int nearest = Sqr(CSConverter::Distance(building.baseStats.minAttackRange));
    int farthest = Sqr(CSConverter::Distance(building.stats.attackRange));
    int2 middle = building.MidPoint();
    AttackType reach = building.baseStats.attackTargetingType;
    CsObject* best = nullptr;
    for (auto* group : {&_units, &_healers}) {
        for (CsUnit* unit : *group) {
            if (!unit->CanBeTargeted()) continue;
            int distance = MagnitudeSqr(unit->Position() - middle);
            // `farthest` shrinks to the distance of the best unit so far, so a later one must be
            // strictly nearer. Without a best, a unit exactly at the edge still counts. At a range
            // of 1000 the limit starts at 1000000; a unit 600 away lowers it to 360000, and a
            // second one at 600 is passed over.
            if (distance < nearest || distance > farthest || (best && distance == farthest)) continue;
            // Checked before the limit shrinks, or a unit the building can't hit would hide others
            // behind it.
            if (!MovementTypeExtensions::CanAttack(reach, unit->baseStats.movementType)) continue;
            best = unit;
            farthest = distance;
        }
    }
    return best;
}

CsObject* CSimulationLogic::FindAirSweeperTargets(CsBuilding& building) {
    // The call demands it, but only the target is of use here.
    float angle;
    return CSAction::SpawnAirSweep::GetTarget(building, *this, angle);
}

// ---- Healers

static int CellDistance(const CsObject& a, const CsObject& b) {
    return MagnitudeSqr(a.CombatTargetPoint() - b.CombatTargetPoint());
}

static bool CanReachKind(const CsObject& source, const CsObject& target) {
    return MovementTypeExtensions::CanAttack(source.baseStats.attackTargetingType, target.baseStats.movementType);
}

CsObject* CSimulationLogic::FindHealerTarget(CsUnit& healer) {
    // A wounded unit is taken by the idle healers that stand closest to it.
    auto isAmongClosest = [&](const CsObject& unit, int distance) {
        // Counts the idle healers that go before this one. At equal distance the order in
        // `_healers` decides, so that they don't all step back or all come. With a limit of 2 and
        // three equally far, the first two pass, and the third counts both and is refused.
        int closer = 0;
        bool isLater = false;
        for (CsUnit* other : _healers) {
            if (other == &healer) {
                isLater = true;
                continue;
            }
            if (!other->IsAlive() || other->HasTarget()) continue;
            int otherDistance = CellDistance(*other, unit);
            if (otherDistance > distance || (otherDistance == distance && isLater)) continue;
            if (++closer == MAX_HEALER_PER_TARGET) return false;
        }
        return true;
    };

    CsObject* best = nullptr;
    int bestDistance = INT32_MAX;
    for (CsUnit* unit : _units) {
        if (unit->hp < 1 || unit->hp >= unit->stats.maximumHealth) continue;
        // Comes before the healers are counted, so that the limit is held against the list as this
        // call leaves it.
        unit->CheckHealerStillTarget();
        if (unit->healers.Count() >= MAX_HEALER_PER_TARGET || !CanReachKind(healer, *unit)) continue;
        int distance = CellDistance(healer, *unit);
        // The distance is compared first, as the other test goes through all healers. Equally near
        // units leave the earlier one in place.
        if (distance >= bestDistance || !isAmongClosest(*unit, distance)) continue;
        best = unit;
        bestDistance = distance;
    }
    return best;
}

CsObject* CSimulationLogic::FindHealerFollowTarget(CsUnit& healer) {
    // `nearest` takes every living unit the healer can treat, `free` only those with room for
    // another follower. A unit with room wins even if it is farther away; if all are full, the
    // healer joins the nearest anyway.
    Closest<1> nearest, free;
    for (CsUnit* unit : _units) {
        if (!unit->IsAlive() || !CanReachKind(healer, *unit)) continue;
        float distance = static_cast<float>(CellDistance(healer, *unit));
        nearest.Add(distance, unit);
        int followers = 0;
        // The healer doesn't count itself, or it could crowd itself out from the unit it already
        // follows.
        for (CsUnit* other : _healers)
            if (other != &healer && other->IsAlive() && other->followTarget == unit &&
                ++followers == MAX_HEALER_PER_TARGET)
                break;
        if (followers < MAX_HEALER_PER_TARGET) free.Add(distance, unit);
    }
    return free.Count() ? free[0] : nearest.Count() ? nearest[0] : nullptr;
}

// ---- Around a point

// Leaves the objects that `fits` and that lie within the radius, nearest first.
template <class Test>
static void KeepClosest(CsObjectList& objects, int2 origin, int radius, Test fits) {
    auto distance = [origin](CsObject* object) { return MagnitudeSqr(object->MidPoint() - origin); };
    auto& items = objects.Items();
    std::erase_if(items, [&](CsObject* object) {
        // The square must fit an int; a radius of 30000 gives 900000000 and does.
        return !object->IsAlive() || distance(object) > radius * radius || !fits(object->PriorityType());
    });
    // Stable, so equally distant objects keep the order of their list and the choice stays
    // repeatable.
    std::stable_sort(items.begin(), items.end(), [&](CsObject* a, CsObject* b) { return distance(a) < distance(b); });
}

CsObjectList CSimulationLogic::GetClosestTargets(int2 origin, CsGroupType filter, bool includeWalls, int radius,
                                                 int limit) {
    CsObjectList objects = GetAll(filter);
    // Untargetable kinds stay in, unlike in the variant below, so callers that want to attack have
    // to check for them.
    KeepClosest(objects, origin, radius, [=](CsObjectType kind) { return includeWalls || kind != CsObjectType::Wall; });
    // Must follow the sorting, or it would keep the first of the list instead of the nearest.
    objects.Limit(limit);
    return objects;
}

CsObjectList CSimulationLogic::GetClosestTargetsAvoidingWalls(int2 origin, CsGroupType filter, int radius, int limit,
                                                              int wallDepth) {
    CsObjectList objects = GetAll(filter), found;
    KeepClosest(objects, origin, radius, [](CsObjectType kind) { return kind != CsObjectType::Untargetable; });
    int2 cell = CSConverter::GridPosition(origin);
    for (CsObject* object : objects) {
        // Asked before the walls are examined, so no object is tested in vain once enough are
        // found. A limit of 0 gives an empty list.
        if (found.Count() >= limit) break;
        if (object->baseStats.id != 5310 && !HasContinuousWalls(cell, *object, wallDepth)) found.Add(object);
    }
    return found;
}

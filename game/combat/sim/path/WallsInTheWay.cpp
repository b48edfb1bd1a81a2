/*
 * Decides when a unit breaks a wall instead of walking around it, and where wreckers and wall
 * breakers strike. The length of a found path is compared with the straight line to the target; if
 * it is too long, a live wall on that line becomes the target, and the object behind it is kept as
 * the end target. Wall breakers skip this comparison and look for long walls first. Lines are
 * walked cell by cell, and a wall is chosen as a target only when the path search reaches it.
 */
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/path/ContinueWallCounter.h"

// Null also stands for a cell blocked by a fallen wall or by another kind of building, so callers
// need just one test.
static CsBuilding* LiveWallAt(const PathFinding& pathfinding, int2 cell) {
    CsBuilding* building = pathfinding.GetBlockingBuildingAt(cell);
    return building && building->IsAlive() && building->baseStats.objectType == CsObjectType::Wall ? building : nullptr;
}

// A way around is accepted up to this much longer than the straight line.
static bool IsDetour(const CsPathRequest& request, const CsTargetAndPath& found) {
    // `found.target` must be set. A path exactly as long as the line plus the bonus still passes.
    int line = PathUtils::GetTotalDistanceOfLine(request.gridPosition, found.target->CombatTargetPoint());
    return PathUtils::GetTotalDistanceOfPath(found.path) > line + CSimulationLogic::WallInPathBonus;
}

// ---- Walls before a target

CsTargetAndPath CSimulationLogic::FindLastWallInPath(const CsPathRequest& request, CsObject& to,
                                                     bool willHaveToGoThere) {
    // The line starts at the target, so the first wall met is the one nearest to it, the last that
    // the unit would come to.
    for (int2 cell : PathUtils::GetLine(to.MidGridPosition(), request.gridPosition)) {
        CsBuilding* wall = LiveWallAt(*_pathfinding, cell);
        // `to` can itself be a wall, chosen in the round before by FindPathRecursively; without
        // this test it could be its own answer.
        if (!wall || wall == &to) continue;
        // Walls enclosed by other walls drop out here before the path search, and the loop goes on
        // to walls closer to the unit.
        if (willHaveToGoThere && !_pathfinding->CanReach(request.gridPosition, wall->GridPosition())) continue;
        List<int2> path = _pathfinding->Find(request, *wall);
        if (!path.Empty()) return {wall, std::move(path), &to, false};
    }
    return {};
}

CsTargetAndPath CSimulationLogic::FindFirstWallInPath(const CsPathRequest& request, CsObject& to) {
    // Here the line starts at the unit, so the outermost wall with a path wins.
    for (int2 cell : PathUtils::GetLine(request.gridPosition, to.MidGridPosition())) {
        CsBuilding* wall = LiveWallAt(*_pathfinding, cell);
        if (!wall) continue;
        List<int2> path = _pathfinding->Find(request, *wall);
        if (!path.Empty()) return {wall, std::move(path), &to, false};
    }
    return {};
}

CsTargetAndPath CSimulationLogic::FindPathRecursively(const CsPathRequest& request, CsTargetAndPath current,
                                                      bool foundPriority) {
    // Each round moves the target to a wall before it and measures the detour again, now to that
    // wall. It ends when the way is short enough or no further wall qualifies; after ten
    // replacements the answer is empty.
    for (int i = 0; i < 10; ++i) {
        if (!current.Found()) return {};
        if (!IsDetour(request, current)) return current;
        CsTargetAndPath wall = FindLastWallInPath(request, *current.target, true);
        if (!wall.Found()) return current;
        current = std::move(wall);
    }
    return {};
}

CsTargetAndPath CSimulationLogic::FindPathToSpecifficTarget(const CsPathRequest& request) {
    CsObject* target = request.target;
    if (request.searchType == CsPathSearchType::Air) {
        // Starts at the target and steps back towards the unit by its range, so the unit stops
        // where it can fire. The path is these two points, and walls play no part.
        int2 end = MoveTowards(target->CombatTargetPoint(), request.gridPosition, ToInt(request.range));
        return {target, {request.gridPosition, end}, target, true};
    }
    CsTargetAndPath direct{target, _pathfinding->Find(request, *target), target, true};
    if (!IsDetour(request, direct)) return direct;
    CsTargetAndPath wall = FindFirstWallInPath(request, *target);
    if (!wall.Found()) return direct;
    // The wall stands in for a target that was asked for by name, so it keeps the mark that
    // `direct` carries.
    wall.hadPriority = true;
    return wall;
}

// ---- Wreckers: from the side where one blow touches most buildings

CsTargetAndPath CSimulationLogic::FinalizePath(const CsPathRequest& request, CsTargetAndPath found) {
    if (!found.Found() || found.path.Empty() || request.searchType != CsPathSearchType::Wreck) return found;
    CsBuilding* building = found.target->AsBuilding();
    if (!building) return found;
    int2 last = found.path.Last();
    int2 position = GetWreckerAttackPosition(*building, last);
    if (position == last) return found;
    // The target stays the same and just the place to stand changes. If that place cannot be
    // reached, the path already found is kept.
    List<int2> path = _pathfinding->Find(request.gridPosition, position);
    if (!path.Empty()) found.path = std::move(path);
    return found;
}

int2 CSimulationLogic::GetWreckerAttackPosition(CsBuilding& target, int2 originalPos) {
    int2 best = originalPos;
    int bestScore = 0, bestDistance = INT32_MAX;
    for (int2 cell : target.GetSideChunks(originalPos)) {
        int score = 0;
        // Measured from the middle of the cell, one cell wide: (20, 22) gives the point (2050,
        // 2250). One building weighs as much as ten walls.
        for (CsObject* building : _pathfinding->GetBuildingsInRadius(cell * 100 + 50, 100, false))
            score += building->baseStats.objectType == CsObjectType::Wall ? 1 : 10;
        int distance = MagnitudeSqr(cell - originalPos);
        // The higher score wins, then the cell nearer to `originalPos`, then the earlier one.
        // Without side cells `originalPos` itself is returned.
        if (score < bestScore || (score == bestScore && distance >= bestDistance)) continue;
        best = cell;
        bestScore = score;
        bestDistance = distance;
    }
    return best;
}

// ---- Wall breakers

static bool IsLongWall(const CsBuilding& wall, const PathFinding& pathfinding) {
    return ContinueWallCounter(wall, pathfinding).Count(3) >= 3;
}

CsTargetAndPath CSimulationLogic::FindWallToSmash(const CsPathRequest& request, CsObject& to) {
    for (int2 cell : PathUtils::GetLine(request.gridPosition, to.CombatTargetPoint())) {
        CsBuilding* wall = _pathfinding->GetBlockingBuildingAt(cell);
        if (!wall || !wall->IsAlive()) continue;
        ReachabilityIdx reach = GetReachIdx(*wall);
        if (!reach.isReachable || !reach.isWall || !IsLongWall(*wall, *_pathfinding)) continue;
        List<int2> path = _pathfinding->Find(request, *wall);
        // The wall is its own end target here, unlike in the searches above, which name the object
        // behind it.
        if (!path.Empty()) return {wall, std::move(path), wall, false};
    }
    return {};
}

CsTargetAndPath CSimulationLogic::FindWallSmasherTargetAndPath(const CsPathRequest& request, int targetCount) {
    auto byDistance = [&](bool walls) {
        std::vector<std::pair<float, CsBuilding*>> sorted;
        for (CsBuilding* building : _buildings) {
            CsObjectType kind = building->baseStats.objectType;
            if (building->IsAlive() && kind != CsObjectType::Untargetable && (kind == CsObjectType::Wall) == walls)
                sorted.push_back({DistanceSqrToObjectBox(request.gridPosition, *building), building});
        }
        // A stable sort keeps equally distant buildings in the order of `_buildings`, so the
        // choice is the same on each run.
        std::stable_sort(sorted.begin(), sorted.end(), [](auto& a, auto& b) { return a.first < b.first; });
        return sorted;
    };
    // Buildings only give the direction: the answer is a long wall on the way to one, for the
    // nearest building that has such a wall.
    for (auto& [distance, building] : byDistance(false))
        if (CsTargetAndPath found = FindWallToSmash(request, *building); found.Found()) return found;
    // No building is shielded by a long wall, so the nearest long wall anywhere will do; failing
    // that, the unit searches like other ground units.
    for (auto& [distance, wall] : byDistance(true)) {
        if (!IsLongWall(*wall, *_pathfinding)) continue;
        List<int2> path = _pathfinding->Find(request, *wall);
        if (!path.Empty()) return {wall, std::move(path), wall, false};
    }
    return FindGroundTargetAndPath(request, 1);
}

// ---- Lines

bool CSimulationLogic::HasContinuousWalls(int2 origin, CsObject& to, int wallDepth) {
    int depth = 0;
    CsBuilding* previous = nullptr;
    for (int2 cell : PathUtils::GetLine(origin, to.MidGridPosition())) {
        CsBuilding* wall = LiveWallAt(*_pathfinding, cell);
        if (!wall) {
            depth = 0;
            continue;
        }
        // A gap has set `depth` to 0, so the next wall counts as 1. Walls at y = 28, 26 and 25
        // give 1, 0, 1, 2: more than a depth of 1, but not more than 2.
        depth = previous && IsAdjacent(*previous, *wall) ? depth + 1 : 1;
        previous = wall;
        if (depth > wallDepth) return true;
    }
    return false;
}

bool CSimulationLogic::IsAdjacent(const CsObject& a, const CsObject& b) {
    // Diagonal neighbours count. Middles are compared, so this suits objects of one cell; two
    // storages side by side are three apart.
    int2 way = a.MidGridPosition() - b.MidGridPosition();
    return std::abs(way.x) <= 1 && std::abs(way.y) <= 1;
}

bool CSimulationLogic::SendToPoint(CsUnit& unit, int2 point) {
    // `point` has a hundred units to the cell: (2150, 3050) becomes cell (21, 30). Without a path
    // the unit is left as it was.
    List<int2> path = _pathfinding->Find(unit.GetPathRequest(nullptr), point / 100);
    if (path.Empty()) return false;
    unit.SetPathOnly(std::move(path), point);
    return true;
}

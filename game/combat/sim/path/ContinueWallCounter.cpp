/*
 * Walks from wall to wall in the four straight directions and counts those that are alive and
 * touched by the flood of PathFinding. The enclosed areas must have been calculated before, or no
 * neighbour qualifies and the count stays 1.
 */
#include "game/combat/sim/path/ContinueWallCounter.h"

int ContinueWallCounter::Count(int stopLength) {
    Reset();
    int length = 1;
    CountFrom(_wall, stopLength, length);
    return length;
}

void ContinueWallCounter::Reset() {
    _checkedGridPositions.clear();
    _depthCount = 0;
}

void ContinueWallCounter::CountFrom(const CsBuilding& wall, int stopLength, int& length) {
    // The counter is not lowered on return, so it limits the calls of one Count as a whole, not
    // just the nesting.
    if (_depthCount >= DepthMax) {
        Log::Warning("Depth max reach: " + std::to_string(_depthCount));
        return;
    }
    ++_depthCount;
    auto wasChecked = [this](int2 cell) {
        return std::find(_checkedGridPositions.begin(), _checkedGridPositions.end(), cell) !=
               _checkedGridPositions.end();
    };
    if (wasChecked(wall.GridPosition())) return;
    _checkedGridPositions.push_back(wall.GridPosition());

    for (int2 direction : {int2::left, int2::right, int2::down, int2::up}) {
        int2 cell = wall.GridPosition() + direction;
        if (wasChecked(cell)) continue;
        CsBuilding* next = _pathFinding.GetBlockingBuildingAt(cell);
        if (!next || !next->IsAlive()) continue;
        ReachabilityIdx reach = _pathFinding.GetReachIdx(next->GridPosition());
        if (!reach.isReachable || !reach.isWall) continue;
        ++length;
        if (stopLength >= 1 && length >= stopLength) return;
        CountFrom(*next, stopLength, length);
        // Needed again after the recursion, or the remaining directions would count past the
        // limit: with stopLength 3, a row of five walls gives 3.
        if (stopLength >= 1 && length >= stopLength) return;
    }
}

#pragma once
#include "game/combat/sim/path/PathFinding.h"

// Counts the living walls connected to one, as far as they stand next to reachable ground.
class ContinueWallCounter {
public:
    static constexpr int DepthMax = 100;  // Walls visited at most.

    ContinueWallCounter(const CsBuilding& wall, const PathFinding& pathFinding)
        : _wall(wall), _pathFinding(pathFinding) {}
    int Count(int stopLength);  // The first wall counts; below 1 it never stops early.
    void Reset();

private:
    void CountFrom(const CsBuilding& wall, int stopLength, int& length);

    const CsBuilding& _wall;
    const PathFinding& _pathFinding;
    std::vector<int2> _checkedGridPositions;
    int _depthCount = 0;
};

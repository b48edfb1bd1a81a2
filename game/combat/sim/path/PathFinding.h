#pragma once
#include "base/Base.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/path/CsPathRequest.h"

// How a cell was reached when the enclosed areas were last computed.
struct ReachabilityIdx {
    bool isReachable = false;
    bool isWall = false;
    bool isOther = false;

    bool IsOcupied() const { return isWall || isOther; }
};

// Where everything stands: which building covers a cell, which cells block, where nothing may be deployed, what lies
// inside walls; and the path search over these cells. Positions are cells unless their name says otherwise.
class PathFinding {
public:
    static const std::array<int2, 8> Directions;

    explicit PathFinding(int2 size);
    ~PathFinding();

    void OnChangeBuilding(CsBuilding& building, bool added);
    void OnChangeUntargetable(CsBuilding& building, bool added);
    void SetWalkable(int2 cell, bool value, const CsBuilding& building);
    void SetUnWalkable(const CsBuilding& building, bool state);

    CsBuilding* GetBuildingAt(int2 cell) const;
    CsBuilding* GetBlockingBuildingAt(int2 cell) const;
    CsBuilding* GetUntargetableAt(int2 cell) const;
    bool IsRedZone(int2 cell) const;
    ReachabilityIdx GetReachIdx(int2 cell) const;

    void CalculateEnclosed(int2 origin);
    void RemoveAndRecalculateEnclosed(const CsBuilding& building);

    // `position` and `radius` in hundredths of a cell; each building once, in the order its cells are met.
    List<CsBuilding*> GetBuildingsInRadius(int2 position, int radius, bool includeUntargetable, int limit = -1) const;
    List<CsBuilding*> GetBuildingsOnOutline(const CsBuilding& building, int radius) const;
    List<int2> GetFreeChunksInRadius(int2 position, int radius) const;

    // Paths of cells: the start, the turning points, the finish. Empty when there is none.
    List<int2> Find(const CsPathRequest& request, const CsObject& target);
    List<int2> Find(int2 start, int2 finish);
    List<int2> Find(const CsPathRequest& request, int2 finish);
    bool CanReach(int2 start, int2 finish);

    Map<int2, CsBuilding*> OccupiedChunks() const;  // For whoever draws the base.
    Set<int2> RedChunks() const;

private:
    struct Grid;
    std::unique_ptr<Grid> grid;
};

#pragma once
#include "base/Base.h"
#include "game/combat/sim/field/CsObjectList.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/path/CsPathRequest.h"

// How a cell was met when the enclosed areas were last computed.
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
    void Clear();
    int2 Size() const { return size; }

    void OnChangeBuilding(CsBuilding& building, bool added);
    void OnChangeUntargetable(CsBuilding& building, bool added);
    void SetWalkable(int2 cell, bool value, const CsBuilding& building);
    void SetUnWalkable(const CsBuilding& building, bool state);

    CsBuilding* GetBuildingAt(int2 cell) const { return buildings[IndexOf(cell)].occupied; }
    CsBuilding* GetBlockingBuildingAt(int2 cell) const { return buildings[IndexOf(cell)].blocking; }
    bool IsRedZone(int2 cell) const { return redChunks.Contains(cell); }
    ReachabilityIdx GetReachIdx(int2 cell) const;

    void CalculateEnclosed(int2 origin);
    void RemoveAndRecalculateEnclosed(const CsBuilding& building);

    // `position` and `radius` in hundredths of a cell; each building once, in the order its cells are met. The limit
    // counts cells, not buildings.
    CsObjectList GetBuildingsInRadius(int2 position, int radius, bool includeUntargetable, int limit = -1) const;
    CsObjectList GetBuildingsOnOutline(const CsBuilding& building, int radius) const;
    List<int2> GetFreeChunksInRadius(int2 position, int radius) const;

    // Paths of cells: the start, the turning points, the finish. Empty when there is none.
    List<int2> Find(const CsPathRequest& request, const CsObject& target);
    List<int2> Find(int2 start, int2 finish);
    List<int2> Find(const CsPathRequest& request, int2 finish);
    bool CanReach(int2 start, int2 finish);

    Map<int2, CsBuilding*> OccupiedChunks() const;  // For whoever draws the base.
    const Set<int2>& RedChunks() const { return redChunks; }

private:
    // Cells stand in one row, x outer, with a margin around the map: nothing there is walkable, so a search needs no
    // bounds, and a building may stick out. Whatever lies beyond the margin is the first cell, which is never used.
    static constexpr int Margin = 8;
    struct Buildings {
        CsBuilding* blocking = nullptr;
        CsBuilding* occupied = nullptr;
        CsBuilding* untargetable = nullptr;
    };
    enum Walls : uint8_t { Solid, Ignored, Jumped };  // What they are to the running search.
    struct Goal {
        int2 end;  // The search heads here,
        int2 min;  // and ends within `limit` (squared) of this box.
        int2 max;
        int limit;
        bool canBeWall = false;
    };
    struct SearchCell {
        unsigned search = 0;  // The search in which the rest was written.
        unsigned goal = 0;    // The search that may end here.
        bool isClosed = false;
        float length = 0;
        float estimate = 0;
        int from = 0;
    };
    struct Open {
        float cost;
        int order;
        int cell;
        bool operator<(const Open& other) const {  // The heap's top is the cheapest, then the oldest.
            return cost > other.cost || (cost == other.cost && order > other.order);
        }
    };

    int IndexOf(int2 cell) const {
        int x = cell.x + Margin, y = cell.y + Margin;
        return static_cast<unsigned>(x) < static_cast<unsigned>(size.x + 2 * Margin) &&
                       static_cast<unsigned>(y) < static_cast<unsigned>(stride)
                   ? x * stride + y
                   : 0;
    }
    int2 CellOf(int index) const { return {index / stride - Margin, index % stride - Margin}; }
    bool IsInside(int2 cell) const {
        return static_cast<unsigned>(cell.x) < static_cast<unsigned>(size.x) &&
               static_cast<unsigned>(cell.y) < static_cast<unsigned>(size.y);
    }

    void SetType(int2 cell, CsObjectType type);
    void Flood(int2 origin);
    template <class Walkable>
    bool Search(int start, const Goal& goal, Walkable walkable);
    bool MarkGoal(int2 start, const Goal& goal, Walls walls);
    List<int2> FindPath(int2 start, const Goal& goal, Walls walls);
    static Goal GoalAt(int2 finish, int limit) { return {finish, finish, finish, limit, true}; }

    int AreaOf(int cell, Walls walls);
    void JoinAreas(int cell, Walls walls);
    void RebuildAreas(Walls walls);

    int2 size;
    int stride;
    std::vector<Buildings> buildings;
    std::vector<uint8_t> walkable[2];  // By `Walls`: solid, ignored.
    std::vector<CsObjectType> types;   // What blocks a cell; `Empty` is free.
    std::vector<uint8_t> reachable;    // Bits: reachable 1, wall 2, other building 4.
    Set<int2> redChunks;
    std::vector<int> areas[2];  // Walkable cells that are connected form trees with one root.
    bool areAreasKnown[2] = {};
    mutable std::vector<unsigned> seen;  // By building, for the queries.
    mutable unsigned query = 0;

    std::vector<SearchCell> search;
    std::vector<Open> open;
    unsigned searchCount = 0;
    int finish = 0;
};

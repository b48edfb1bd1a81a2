/*
 * Declares the home walking grid, the conversions between chunks, nodes and positions, and two
 * more grids chosen by GridType. Sizes are kept both in cells and in nodes, and
 * useRefinedPathResolution sets the ratio between them.
 */
#pragma once
#include "engine/physics/GridPath.h"
#include "game/Game.h"
#include "game/combat/sim/math/int2.h"

class Chunk;
class WorldObject;

enum class GridType { Default = 0, WallFree = 1 };

// Where characters can walk at home, and the ways they take.
class PathfindingJPS : public Component {
public:
    static Ref<PathfindingJPS> instance;

    // Grid nodes, all four included.
    struct GridRect {
        // Starts inverted so that the first chunk sets all four sides; minX above maxX therefore
        // means an empty rectangle.
        int minX = INT32_MAX, minY = INT32_MAX;
        int maxX = INT32_MIN, maxY = INT32_MIN;
    };

    GridType _drawGizmosForGrid = GridType::Default;
    bool _showGridWireframe = false;
    bool drawPathfindingPoints = false;
    bool _validateAttackPositions = false;
    // Read at each conversion, while an existing home grid keeps the size it was built with. After
    // a change the grid has to be built again, or nodes and grid no longer match.
    bool useRefinedPathResolution = true;  // two nodes for a cell's side
    engine::GridPath _defaultGrid, _wallFreeGrid;
    int _horizontal = 0;
    int _vertical = 0;
    int2 _jumpPointsSize;  // cells
    int2 _pathPointsSize;  // nodes
    // Null until the first build; CreateHomeGrid replaces it with a new grid.
    Shared<engine::GridPath> _homeGrid;

    // Answers false while no component exists, whereas the two getters below need one.
    static bool ValidateAttackPositions() { return instance && instance->_validateAttackPositions; }
    static engine::GridPath& DefaultGrid() { return instance->_defaultGrid; }
    static engine::GridPath& WallFreeGrid() { return instance->_wallFreeGrid; }
    engine::GridPath& GetGridByType(GridType type);

    void CreateHomeGrid();
    engine::GridPath& HomeGrid();  // made when it is missing
    void SetHomeBuildingState(Ptr<WorldObject> building, bool isWalkable);
    // With a target the result is never empty, since a failed search gives the start and the
    // target.
    List<Vector3> FindHomePath(Ptr<Chunk> fromChunk, Ptr<Chunk> toChunk, const std::optional<Vector3>& target = {});
    static Vector3 GetRelativePosition(int horizontal, int vertical);

    int2 IndexToInt2(int index) const;
    int2 ChunkToInt2(Ptr<Chunk> chunk) const;
    Vector3 GridToWorld(int2 node) const;
    GridRect GetWorldObjectGridRect(Ptr<WorldObject> worldObject) const;

    void CrateGrid(GridType type) {}
    void SetAllUnwalkableNodes(engine::GridPath& grid) {}
    void UpdateNodesInAllBoards(const List<Ref<Chunk>>& chunks, bool walkable) {}
    void SetNodeState(GridType type, const List<Ref<Chunk>>& chunks, bool walkable) {}
    List<Vector3> GetPath(Ptr<Chunk> fromChunk, Ptr<Chunk> toChunk, GridType type, Ptr<WorldObject> targetObject,
                          bool retry) {
        return {};
    }

    void OnCreated() override;
};

/*
 * Finds walking routes around buildings at home. A chunk's id becomes a cell, the cell becomes a
 * grid node, and the nodes of a found route become positions again. The grid is built from the
 * active world on first use, and building changes after that are written into it. Index
 * conversions rely on the sizes that CreateHomeGrid stores, so the grid has to be built before
 * them.
 */
#include "game/characters/home/PathfindingJPS.h"

#include "game/core/hub/Game.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

ENUM(GridType, Default, WallFree)
FIELDS(PathfindingJPS::GridRect, minX, minY, maxX, maxY)
FIELDS(PathfindingJPS, _drawGizmosForGrid, _showGridWireframe, drawPathfindingPoints, _validateAttackPositions,
       useRefinedPathResolution)

Ref<PathfindingJPS> PathfindingJPS::instance;

// The static getters go through this reference, so they need the component to be created first. A
// later component takes the place of an earlier one.
void PathfindingJPS::OnCreated() { instance = this; }

engine::GridPath& PathfindingJPS::GetGridByType(GridType type) {
    if (type == GridType::Default) return _defaultGrid;
    if (type == GridType::WallFree) return _wallFreeGrid;
    throw Error(Format("Undefined grid type: {0}", int(type)));
}

// ---- Cells, nodes and places

static int NodesPerCell(const PathfindingJPS& grid) { return grid.useRefinedPathResolution ? 2 : 1; }

// Cells are numbered along y first. With 40 cells in y and two nodes per cell, index 85 is cell
// {2, 5} and so node {4, 10}.
int2 PathfindingJPS::IndexToInt2(int index) const {
    int nodes = NodesPerCell(*this);
    return {index / _jumpPointsSize.y * nodes, index % _jumpPointsSize.y * nodes};
}
int2 PathfindingJPS::ChunkToInt2(Ptr<Chunk> chunk) const { return IndexToInt2(chunk->id()); }
// The axes swap: node.y runs along world x, and node.x runs against world z. On an 80 by 80 grid
// with two nodes per cell, node {4, 10} lands at (-15, 0, 18).
Vector3 PathfindingJPS::GridToWorld(int2 node) const {
    float size = 1.0f / NodesPerCell(*this);
    return {(node.y - _pathPointsSize.y / 2) * size, 0, (_pathPointsSize.x / 2 - node.x) * size};
}
// The half puts the point in the middle of a cell: with 10 cells across, column 0 gives -4.5 and
// column 9 gives 4.5. The object's rotation is applied, but not its position.
Vector3 PathfindingJPS::GetRelativePosition(int horizontal, int vertical) {
    float x = horizontal - instance->_horizontal / 2 + 0.5f, z = vertical - instance->_vertical / 2 + 0.5f;
    return instance->Object()->Rotation() * Vector3{x, 0, z};
}
PathfindingJPS::GridRect PathfindingJPS::GetWorldObjectGridRect(Ptr<WorldObject> worldObject) const {
    GridRect rect;
    // A chunk at node {4, 10} covers x 4 to 6 and y 9 to 11; a second one at {6, 10} stretches the
    // rectangle to x 8.
    for (auto& chunk : worldObject->PathfindingChunks()) {
        int2 node = ChunkToInt2(chunk);
        rect.minX = std::min(rect.minX, node.x);
        rect.minY = std::min(rect.minY, node.y - 1);
        rect.maxX = std::max(rect.maxX, node.x + 2);
        rect.maxY = std::max(rect.maxY, node.y + 1);
    }
    return rect;
}

// ---- What stands in the way

static void SetWalkable(engine::GridPath& grid, const PathfindingJPS::GridRect& rect, bool isWalkable) {
    // An object without chunks leaves the rectangle inverted, and then nothing is marked.
    if (rect.minX <= rect.maxX) grid.SetWalkable({rect.minX, rect.minY}, {rect.maxX, rect.maxY}, isWalkable);
}
void PathfindingJPS::CreateHomeGrid() {
    auto world = Velmo::Game::Instance->ActiveWorld();
    if (!world) return;
    // Set before the buildings are marked, because IndexToInt2 divides by the cell count in y.
    _jumpPointsSize = {world->maxSizeWidth(), world->maxSizeHeight()};
    _pathPointsSize = _jumpPointsSize * NodesPerCell(*this);
    _homeGrid = New<engine::GridPath>(_pathPointsSize.x, _pathPointsSize.y);
    // Walls, traps and obstacles are passed over, so this loop does not block their nodes.
    for (auto* building : world->GetBuildings())
        if (!building->isWall() && !building->isTrap() && !building->IsObstacle())
            SetWalkable(*_homeGrid, GetWorldObjectGridRect(building), false);
}
engine::GridPath& PathfindingJPS::HomeGrid() {
    if (!_homeGrid) CreateHomeGrid();
    return *_homeGrid;
}
void PathfindingJPS::SetHomeBuildingState(Ptr<WorldObject> building, bool isWalkable) {
    // Without a grid there is nothing to update; CreateHomeGrid will read the world's buildings
    // itself.
    if (_homeGrid) SetWalkable(*_homeGrid, GetWorldObjectGridRect(building), isWalkable);
}

// ---- Ways

List<Vector3> PathfindingJPS::FindHomePath(Ptr<Chunk> fromChunk, Ptr<Chunk> toChunk,
                                           const std::optional<Vector3>& target) {
    auto& grid = HomeGrid();
    auto nodeOf = [&](Ptr<Chunk> chunk) {
        int2 node = ChunkToInt2(chunk);
        // Chunks at the rim are pulled inside the grid, so the search starts and ends on existing
        // nodes.
        return Vector2Int{Clamp(node.x, 0, grid.Width() - 1), Clamp(node.y, 0, grid.Height() - 1)};
    };
    List<Vector3> path;
    for (auto& node : grid.Find(nodeOf(fromChunk), nodeOf(toChunk))) path.Add(GridToWorld({node.x, node.y}));
    if (!target) return path;
    // When the search finds nothing, a given target still yields a straight line; without a target
    // the caller gets an empty list.
    if (path.Empty()) return {fromChunk->localPosition(), *target};
    // The last node is replaced, not followed by another point, so the route ends exactly at the
    // target.
    path.Last() = *target;
    return path;
}

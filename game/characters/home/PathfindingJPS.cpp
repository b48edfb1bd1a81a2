#include "game/characters/home/PathfindingJPS.h"

ENUM(GridType, Default, WallFree)
FIELDS(PathfindingJPS::GridRect, minX, minY, maxX, maxY)
FIELDS(PathfindingJPS, _drawGizmosForGrid, _showGridWireframe, drawPathfindingPoints, _validateAttackPositions,
       useRefinedPathResolution)

Ref<PathfindingJPS> PathfindingJPS::instance;

engine::GridPath& PathfindingJPS::GetGridByType(GridType type) {
    static engine::GridPath none;
    UNBUILT;
    return none;
}
void PathfindingJPS::CreateHomeGrid() { UNBUILT; }
engine::GridPath& PathfindingJPS::HomeGrid() {
    static engine::GridPath none;
    UNBUILT;
    return none;
}
void PathfindingJPS::SetHomeBuildingState(Ptr<WorldObject> building, bool isWalkable) { UNBUILT; }
List<Vector3> PathfindingJPS::FindHomePath(Ptr<Chunk> fromChunk, Ptr<Chunk> toChunk,
                                           const std::optional<Vector3>& target) {
    return UNBUILT;
}
Vector3 PathfindingJPS::GetRelativePosition(int horizontal, int vertical) { return UNBUILT; }
int2 PathfindingJPS::IndexToInt2(int index) const { return UNBUILT; }
int2 PathfindingJPS::ChunkToInt2(Ptr<Chunk> chunk) const { return UNBUILT; }
Vector3 PathfindingJPS::GridToWorld(int2 node) const { return UNBUILT; }
PathfindingJPS::GridRect PathfindingJPS::GetWorldObjectGridRect(Ptr<WorldObject> worldObject) const { return UNBUILT; }
void PathfindingJPS::OnCreated() { UNBUILT; }

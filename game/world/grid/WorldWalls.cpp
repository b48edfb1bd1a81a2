#include "game/world/grid/World.h"

void World::AddBarrierConnection(const Shared<ChunkConnection>& connection) { UNBUILT; }
void World::RemoveBarierConnection(const Shared<ChunkConnection>& connection) { UNBUILT; }
void World::RemoveBarierConnections(const List<Shared<ChunkConnection>>& toRemove) { UNBUILT; }
void World::ClearBarierConnections() { UNBUILT; }
void World::AddPillar(Ptr<Chunk> chunk) { UNBUILT; }
void World::RemovePillar(Ptr<Chunk> chunk) { UNBUILT; }
void World::OnCheckSidePillars(Ptr<Chunk> chunk) { UNBUILT; }
void World::RefreshBarrierConnection(const Shared<ChunkConnection>& connection) { UNBUILT; }
void World::OnAddWallConnection(Ptr<Barrier> buildingA, Ptr<Barrier> buildingB, const Vector3& pos, int nodeIndex,
                                const std::string& extraPosition) {
    UNBUILT;
}
void World::OnClearAllWalls() { UNBUILT; }
void World::OnRemoveWallConnection(Ptr<Barrier> building) { UNBUILT; }
void World::OnCheckForcedCenter(const Shared<WallConnection>& wallC) { UNBUILT; }
List<Shared<ChunkConnection>> World::GetConnectableChunks(Ptr<Barrier> wall, Ptr<Chunk> chunk) { return UNBUILT; }

#include "game/world/defence/Barrier.h"

#include "game/world/grid/World.h"

FIELDS(Barrier, BASE(Velmo::Building))
FIELDS(BarrierCustom, BASE(Velmo::Building))

Session<int> Barrier::lastBarrierNodeID = -1;

void Barrier::OnLevelChanged() {
    Building::OnLevelChanged();
    SetBarrierRenderer();
}

void Barrier::SetBarrierRenderer() { UNBUILT; }
void Barrier::ApplyBarrierRenderer(int sideIdx) { UNBUILT; }
Ptr<Chunk> Barrier::RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot) { return UNBUILT; }
void Barrier::ChangeBuilding(Ptr<BuildingData> newData) { UNBUILT; }
Ptr<Chunk> Barrier::GetNextBarrierChunk() { return UNBUILT; }
List<Barrier::SideChunk> Barrier::SideChunks(Ptr<Chunk> chunk) const { return UNBUILT; }
int Barrier::GetSideIdx(Ptr<Chunk> chunk) const { return UNBUILT; }
float Barrier::DistanceToClosestChunk(const Vector3& startVec) const { return UNBUILT; }
void Barrier::RefreshCharacterPathsInRange() { UNBUILT; }
List<Shared<ChunkConnection>> Barrier::GetChunkSides(Ptr<Chunk> chunk) { return UNBUILT; }
void Barrier::CalculateChunkConnections(Ptr<Chunk> chunk) { UNBUILT; }
void Barrier::GetPossibleConnections() { UNBUILT; }
bool Barrier::CalculateChunkPillar(Ptr<Chunk> chunk, bool editPillars) { return UNBUILT; }
bool Barrier::IsEndChunk(Ptr<Chunk> chunk) const { return UNBUILT; }
List<Ref<Chunk>> Barrier::Ends() const { return UNBUILT; }
bool Barrier::IsOldBarrier() const { return UNBUILT; }
void Barrier::RemoveSections() { UNBUILT; }
List<Barrier*> Barrier::BarriersThatNeedUpdate(Ptr<Barrier> origin) { return UNBUILT; }
Vector3 Barrier::GetConnectionPosition(Ptr<Barrier> origin, int dx, int dy) { return UNBUILT; }
void Barrier::OnMoved() { UNBUILT; }
void Barrier::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Barrier::OnPurchaseSuccess(const Json& json) { UNBUILT; }
Ptr<Chunk> BarrierCustom::RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot) { return UNBUILT; }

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
Chunk* Barrier::RotateBuilding(BuildingData* newData, Chunk* currentRoot) { return UNBUILT; }
void Barrier::ChangeBuilding(BuildingData* newData) { UNBUILT; }
Chunk* Barrier::GetNextBarrierChunk() { return UNBUILT; }
List<Barrier::SideChunk> Barrier::SideChunks(Chunk* chunk) const { return UNBUILT; }
int Barrier::GetSideIdx(Chunk* chunk) const { return UNBUILT; }
float Barrier::DistanceToClosestChunk(const Vector3& startVec) const { return UNBUILT; }
void Barrier::RefreshCharacterPathsInRange() { UNBUILT; }
List<Shared<ChunkConnection>> Barrier::GetChunkSides(Chunk* chunk) { return UNBUILT; }
void Barrier::CalculateChunkConnections(Chunk* chunk) { UNBUILT; }
void Barrier::GetPossibleConnections() { UNBUILT; }
bool Barrier::CalculateChunkPillar(Chunk* chunk, bool editPillars) { return UNBUILT; }
bool Barrier::IsEndChunk(Chunk* chunk) const { return UNBUILT; }
List<Ref<Chunk>> Barrier::Ends() const { return UNBUILT; }
bool Barrier::IsOldBarrier() const { return UNBUILT; }
void Barrier::RemoveSections() { UNBUILT; }
List<Barrier*> Barrier::BarriersThatNeedUpdate(Barrier* origin) { return UNBUILT; }
Vector3 Barrier::GetConnectionPosition(Barrier* origin, int dx, int dy) { return UNBUILT; }
void Barrier::OnMoved() { UNBUILT; }
void Barrier::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Barrier::OnPurchaseSuccess(const Json& json) { UNBUILT; }
Chunk* BarrierCustom::RotateBuilding(BuildingData* newData, Chunk* currentRoot) { return UNBUILT; }

#pragma once
#include "game/world/objects/Building.h"

struct ChunkConnection;

// A piece of wall. It joins the pieces on the four cells beside it: the sum of their bits (1: v + 1, 2: h + 1, 4: v -
// 1, 8: h - 1) tells which model it shows.
class Barrier : public Velmo::Building {
public:
    struct SideChunk {
        Ref<Chunk> chunk;
        int bit = 0;
    };

    int _prevSideIdx = -1;                  // -1: made anew at the next refresh
    static Session<int> lastBarrierNodeID;  // the cell of the wall bought last
    Set<Shared<ChunkConnection>> connections;
    List<Ref<Chunk>> prevChunks;

    void SetBarrierRenderer();
    void RefreshSections() { SetBarrierRenderer(); }
    void ApplyBarrierRenderer(int sideIdx);
    void ClearSideIndex() { _prevSideIdx = -1; }
    int CurrentSideIndex() const { return _prevSideIdx; }
    Ptr<Chunk> RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot = nullptr);  // gives the new root
    void ChangeBuilding(Ptr<BuildingData> newData);
    Ptr<Chunk> GetNextBarrierChunk();  // where a line of walls goes on
    List<SideChunk> SideChunks(Ptr<Chunk> chunk) const;
    int GetSideIdx(Ptr<Chunk> chunk) const;
    float DistanceToClosestChunk(const Vector3& startVec) const;
    void RefreshCharacterPathsInRange();

    // ---- For the world's tables of extra models
    List<Shared<ChunkConnection>> GetChunkSides(Ptr<Chunk> chunk);
    void CalculateChunkConnections(Ptr<Chunk> chunk);
    void GetPossibleConnections();
    bool CalculateChunkPillar(Ptr<Chunk> chunk, bool editPillars);
    bool IsEndChunk(Ptr<Chunk> chunk) const;
    List<Ref<Chunk>> Ends() const;
    bool IsOldBarrier() const;  // of several cells
    void RemoveSections();
    List<Barrier*> BarriersThatNeedUpdate(Ptr<Barrier> origin);
    Vector3 GetConnectionPosition(Ptr<Barrier> origin, int dx, int dy);

    void OnMoved() override;
    void OnLevelChanged() override;
    void OnDie(ObjectDeathReason reason) override;
    void OnPurchaseSuccess(const Json& json) override;
};

// Walls that join nothing.
class BarrierCustom : public Velmo::Building {
public:
    Ptr<Chunk> RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot = nullptr);
};

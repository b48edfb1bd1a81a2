/*
 * Picks the model of each wall piece from the walls around it, and works out links and pillars for
 * the world's extra models. A single-cell piece sums up its neighbours as bits and gets a new
 * model only when that sum differs from _prevSideIdx. Moves and deaths ask the world builder for a
 * check of the walls, since the neighbours' sums change too. Links and pillars go into the world's
 * tables, and RemoveSections takes them out again by way of connections and prevChunks.
 */
#include "game/world/defence/Barrier.h"

#include "game/characters/scene/Character.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/layout/WorldBuilder.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/world/grid/World.h"
#include "game/world/objects/BuildingModel.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(Barrier, BASE(Velmo::Building))
FIELDS(BarrierCustom, BASE(Velmo::Building))

Session<int> Barrier::lastBarrierNodeID = -1;

// ---- Its neighbours

static Ptr<Barrier> WallOn(Ptr<Chunk> chunk) { return chunk ? As<Barrier>(chunk->environment()) : nullptr; }
static Ptr<Chunk> CellBeside(Ptr<Chunk> chunk, int h, int v) {
    return chunk->world()->GetChunk(chunk->index.horizotal + h, chunk->index.vertical + v);
}
List<Barrier::SideChunk> Barrier::SideChunks(Ptr<Chunk> chunk) const {
    return {{CellBeside(chunk, 0, 1), 1},
            {CellBeside(chunk, 1, 0), 2},
            {CellBeside(chunk, 0, -1), 4},
            {CellBeside(chunk, -1, 0), 8}};
}
// Walls at v + 1 and h - 1 give 1 + 8 = 9. No neighbours give 0, a real index, unlike the -1 of a
// cleared one.
int Barrier::GetSideIdx(Ptr<Chunk> chunk) const {
    int sides = 0;
    for (auto& side : SideChunks(chunk))
        if (WallOn(side.chunk)) sides += side.bit;
    return sides;
}
List<Barrier*> Barrier::BarriersThatNeedUpdate(Ptr<Barrier> origin) {
    List<Barrier*> walls{origin};
    for (auto& side : SideChunks(origin->rootChunk()))
        if (auto wall = WallOn(side.chunk)) walls.Add(wall);
    return walls;
}
static void RefreshAllWalls(Ptr<World> world) {
    if (auto builder = Managers::WorldBuilder()) builder->CheckBarriersSoon(world);
}

// ---- Its model

void Barrier::SetBarrierRenderer() {
    auto root = rootChunk();
    if (!root) return;
    if (IsOldBarrier()) {  // one block, which joins nothing
        // The model leaves a little room on its cell; in a long row that would be a gap.
        auto filled = [](int cells) { return cells > 1 ? float(cells) / 0.94f : 1; };
        // Two cells scale to 2 / 0.94, about 2.13; a side of one cell stays at 1.
        if (_renderer)
            _renderer->Object()->SetLocalScale(
                Vector3(filled(buildingData->length()), 1, filled(buildingData->size())));
        return;
    }
    // While several pieces are selected, their recorded index goes first; a negative one falls
    // back to counting the neighbours on the grid.
    int recorded = WorldMoveHolder::IsMultipleSelection() ? WorldMoveHolder::OnGetSideIdx(_hashId) : -1;
    ApplyBarrierRenderer(recorded < 0 ? GetSideIdx(root) : recorded);
}
void Barrier::ApplyBarrierRenderer(int sideIdx) {
    if (sideIdx == _prevSideIdx) {
        if (_renderer) _renderer->SetColorScheme(_currentColorSchemeId);
        return;
    }
    // Looked up before anything changes: without a fitting piece the old model and index stay, and
    // the next refresh tries again.
    auto piece = WallRenderer::GetProperWallPiece(levelData()->visualLevel, sideIdx);
    if (!piece) return;
    _prevSideIdx = sideIdx;
    Vector3 position;
    Quaternion rotation;
    // Has to be read before Destroy takes the old model away, so that the new one appears in the
    // same place during a multiple selection.
    if (_renderer && WorldMoveHolder::IsMultipleSelection()) {
        position = _renderer->Object()->LocalPosition();
        rotation = _renderer->Object()->LocalRotation();
    }
    bool wasFollowed = Velmo::BuildingModel::Destroy(*this);
    auto wall = piece->Copy()->Get<WallRenderer>();
    _renderer = wall;
    wall->InitializeBuildingData(buildingData);
    wall->SetHandler(this);
    wall->RefreshBaseMesh(WorldId::primary, buildingData->size());
    if (wasFollowed) Velmo::BuildingModel::FollowWithCamera(wall->Object());
    Velmo::BuildingModel::Attach(*this, position, rotation);
    wall->SetProperConnections(sideIdx, levelData()->visualLevel);
    wall->SetColorScheme(_currentColorSchemeId);
}

// ---- Turning and swapping pieces of several cells

// Puts another piece in its place, about the same middle; gives its root.
static Ptr<Chunk> TurnAbout(Velmo::Building& wall, Ptr<BuildingData> piece, Ptr<Chunk> root) {
    if (!root) root = wall.rootChunk();
    auto before = std::exchange(wall.buildingData, piece);
    wall.RefreshLevelRenderer();
    // Halves are whole numbers: size 1 and length 5 turned into size 5 and length 1 moves the root
    // by 0 - 2 = -2 in h and 2 - 0 = 2 in v. The wall isn't placed there yet; the caller gets the
    // cell.
    return CellBeside(root, before->size() / 2 - piece->size() / 2, before->length() / 2 - piece->length() / 2);
}
Ptr<Chunk> Barrier::RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot) {
    return TurnAbout(*this, newData, currentRoot);
}
Ptr<Chunk> BarrierCustom::RotateBuilding(Ptr<BuildingData> newData, Ptr<Chunk> currentRoot) {
    return TurnAbout(*this, newData, currentRoot);
}
void Barrier::ChangeBuilding(Ptr<BuildingData> newData) {
    buildingData = newData;
    RefreshLevelRenderer();
    OnRefreshPosition();
    Velmo::Game::Instance->ActiveWorld()->OnUpdateChunks(this, rootChunk()->id());
}
bool Barrier::IsOldBarrier() const { return buildingData->size() != 1 || buildingData->length() != 1; }

// ---- What happens to it

void Barrier::OnMoved() {
    Building::OnMoved();
    RefreshAllWalls(_world);
}
void Barrier::OnLevelChanged() {
    Building::OnLevelChanged();
    SetBarrierRenderer();
}
void Barrier::OnDie(ObjectDeathReason reason) {
    Building::OnDie(reason);
    RefreshCharacterPathsInRange();
    RefreshAllWalls(_world);
}
// Whoever attacks a wall may have a better way now.
void Barrier::RefreshCharacterPathsInRange() {
    if (!_world) return;
    // Goes over a copy, so the world's own list may change while paths are made anew.
    for (auto& object : List<Ref<WorldObject>>(_world->objects()))
        if (auto character = As<Character>(object); character && As<Barrier>(character->AttackTarget()))
            character->RegeneratePath();
}
void Barrier::OnPurchaseSuccess(const Json& json) {
    Building::OnPurchaseSuccess(json);
    if (!IsSelected()) Select(false);
}
Ptr<Chunk> Barrier::GetNextBarrierChunk() {
    if (_chunks.Count() > 1) {
        auto way = (_chunks.Last()->index - _chunks.First()->index).Direction();
        return CellBeside(_chunks.Last(), way.horizotal, way.vertical);
    }
    // The step from the cell asked about before gives the direction: 1 or Col() either way goes on
    // alike, anything else means the next id. With 46 columns, 547 after 501 is a step of 46 and
    // leads to 593. Asking twice for the same wall makes the step 0 and so loses the line.
    int cell = rootChunk()->id(), step = cell - lastBarrierNodeID;
    lastBarrierNodeID = cell;
    bool isLine = std::abs(step) == 1 || std::abs(step) == _world->Col();
    return _world->GetChunk(cell + (isLine ? step : 1));
}
float Barrier::DistanceToClosestChunk(const Vector3& startVec) const {
    float closest = 99999;
    for (auto& chunk : _chunks) closest = std::min(closest, Distance(startVec, chunk->worldPosition()));
    return closest;
}

// ---- For the world's tables of extra models

List<Shared<ChunkConnection>> Barrier::GetChunkSides(Ptr<Chunk> chunk) {
    List<Shared<ChunkConnection>> links;
    for (auto [h, v] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
        auto neighbour = CellBeside(chunk, h, v);
        auto wall = WallOn(neighbour);
        // Other cells of this same wall are no links; a long piece doesn't join itself.
        if (wall && wall != this) links.Add(New<ChunkConnection>(ChunkConnection{chunk, neighbour, v != 0}));
    }
    return links;
}
void Barrier::CalculateChunkConnections(Ptr<Chunk> chunk) {
    for (auto& link : GetChunkSides(chunk)) {
        // Two walls find their link from opposite sides; putting the lower id first gives both the
        // same order.
        if (link->chunkB->id() < link->chunkA->id()) std::swap(link->chunkA, link->chunkB);
        connections.Add(link);
        _world->AddBarrierConnection(link);
    }
}
void Barrier::GetPossibleConnections() {
    connections.Clear();
    for (auto& end : Ends()) CalculateChunkConnections(end);
}
List<Ref<Chunk>> Barrier::Ends() const {
    // A single cell is one end, not two, or its links would be worked out twice.
    if (_chunks.Count() < 2) return _chunks;
    return {_chunks.First(), _chunks.Last()};
}
bool Barrier::IsEndChunk(Ptr<Chunk> chunk) const { return Ends().Contains(chunk); }
bool Barrier::CalculateChunkPillar(Ptr<Chunk> chunk, bool editPillars) {
    if (Is1x1()) return false;
    auto links = GetChunkSides(chunk);
    bool isCrossed = links.Any([&](auto& link) { return link->isVerical != IsVerticalWall(); });
    // A pillar stands where walls cross or a run stops. A middle cell without links goes on and
    // needs none; an end cell with one link straight ahead has a count of 1 and still gets its
    // pillar.
    bool goesOn = !isCrossed && (links.Count() > 1 || !IsEndChunk(chunk));
    // Without editPillars this only answers whether a pillar belongs here.
    if (editPillars) goesOn ? _world->RemovePillar(chunk) : _world->AddPillar(chunk);
    return !goesOn;
}
void Barrier::RemoveSections() {
    if (!_world) return;
    for (auto& link : connections) _world->RemoveBarierConnection(link);
    for (auto& chunk : prevChunks) _world->RemovePillar(chunk);
}
Vector3 Barrier::GetConnectionPosition(Ptr<Barrier> origin, int dx, int dy) {
    auto root = origin->rootChunk();
    return (root->localPosition() + CellBeside(root, dx, dy)->localPosition()) * 0.5f;
}

/*
 * Tests a footprint of cells against the map border and the current occupants, then binds an
 * object to the cells that passed. Place is the central step: the random and nearest searches call
 * it with one index after another and stop at the first success. The functions that add a new
 * building create the object, place it in the active world through Place or one of those searches,
 * and hand the outcome to Settle, which finishes or destroys it.
 */
#include "base/Digest.h"
#include "game/characters/home/PathfindingJPS.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/ui/localization/Words.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/TilemapTexture.h"
#include "game/world/grid/World.h"

// Where something may stand on the grid, and how it gets there.

bool World::CanPlace(Ptr<Velmo::Environment> environment, int index) const {
    List<Ref<Chunk>> chunks;
    return CanPlace(environment, index, chunks);
}
// The cells found are handed back through chunks, so Place can bind the object to the very cells
// that were checked.
bool World::CanPlace(Ptr<Velmo::Environment> environment, int index, List<Ref<Chunk>>& chunks) const {
    if (!environment) return false;
    chunks = GetEnvironmentChunks(index, environment->data());
    return CanPlace(environment, chunks);
}
bool World::CanPlace(Ptr<Velmo::Environment> environment, const List<Ref<Chunk>>& chunks) const {
    if (!environment || chunks.Empty()) return false;
    bool isWall = environment->isWall();
    for (auto& chunk : chunks) {
        if (!chunk) return false;
        auto occupant = chunk->environment();
        // An object's own cells count as free, so a building can shift by one cell and overlap the
        // place it already holds.
        if (occupant && occupant != environment) return false;
        if (isWall && !DidPlaceInsideMap(chunk->id(), 1)) return false;
    }
    // Walls were checked in the loop, cell by cell with size 1. Anything else is checked once from
    // its first cell with its full size, so that cell has to be the one with the lowest
    // coordinates.
    return isWall || DidPlaceInsideMap(chunks.First()->id(), environment->data()->size());
}
bool World::DidPlaceInsideMap(int position_index, int element_size) const {
    int h = GetWidth(position_index), v = GetLength(position_index);
    // Keeps three cells free along each edge. With 50 rows and a size of 3, h may run from 3 to
    // 44: 44 + 3 = 47, which leaves 47, 48 and 49 empty.
    return h > 2 && h + element_size <= Row() - 3 && v > 2 && v + element_size <= Col() - 3;
}
bool World::ContainsTouchChunk(int index, Ptr<const EnvironmentData> bData, int clickID) const {
    return GetEnvironmentChunks(index, bData).Any([&](auto& chunk) { return chunk->id() == clickID; });
}

// Whether villagers may walk where it stands.
static void SetWalkable(Ptr<Velmo::Environment> environment, bool isWalkable) {
    // An object without a root chunk or pathfinding cells is skipped, as it has no place on the
    // grid to open or close.
    if (PathfindingJPS::instance && environment->rootChunk() && !environment->PathfindingChunks().Empty())
        PathfindingJPS::instance->SetHomeBuildingState(environment, isWalkable);
}
bool World::Place(Ptr<Velmo::Environment> environment, int index, bool regenerateChunkZoning) {
    if (!IsAlive() || !environment || !environment->IsAlive()) return false;
    hasLocalChangesUnsaved = true;
    List<Ref<Chunk>> chunks;
    if (!CanPlace(environment, index, chunks)) return false;
    AddObject(environment);
    if (TilemapTexture::Instance) TilemapTexture::Instance->StartTileMapAnimate(0);
    // The order matters: the old cells are opened while the object still refers to them, SetChunks
    // then moves it, and the new cells are closed last. Opening after the move would leave the old
    // cells blocked.
    if (regenerateChunkZoning) SetWalkable(environment, true);
    environment->SetIsMoving(false);
    environment->SetChunks(chunks, regenerateChunkZoning);
    if (regenerateChunkZoning) SetWalkable(environment, false);
    return true;
}
// Runs the same check as Place, but doesn't itself touch pathfinding, the tile map animation or
// the unsaved flag.
bool World::OnUpdateChunks(Ptr<Velmo::Environment> environment, int index) {
    List<Ref<Chunk>> chunks;
    if (!CanPlace(environment, index, chunks)) return false;
    AddObject(environment);
    environment->SetIsMoving(false);
    environment->SetChunks(chunks, true);
    return true;
}
void World::OnForcePlace(Ptr<Velmo::Environment> environment, const Vector3& pos) { AddObject(environment, pos); }

bool World::PlaceRandomly(Ptr<Velmo::Environment> environment) {
    return PlaceRandomly(environment, Random::Shared().Range(0, totalChunks));
}
bool World::PlaceRandomly(Ptr<Velmo::Environment> environment, int preferClosest) {
    if (!environment) return false;
    // The search climbs by index and wraps round, so later tries follow the numbering and not the
    // distance. With 2500 cells and a start of 2499 it tries 2499, 0, 1 and so on, each index at
    // most once.
    int start = Clamp(preferClosest, 0, totalChunks - 1);
    for (int i = 0; i < totalChunks; i++)
        if (Place(environment, (start + i) % totalChunks, true)) return true;
    return false;
}
bool World::PlaceRandomly(Ptr<Velmo::Environment> environment, const Vector3& preferClosest) {
    // The position only picks the starting cell, and GetChunk has to yield one because its id is
    // read at once.
    return PlaceRandomly(environment, GetChunk(preferClosest, true)->id());
}
bool World::PlaceNearPosition(Ptr<Velmo::Environment> environment, Vector2Int position) {
    List<Vector2Int> places;
    places.Reserve(totalChunks);
    for (int x = 0; x < Row(); x++)
        for (int y = 0; y < Col(); y++) places.Add({x, y});
    // Squared distance sorts the same way as real distance and stays in whole numbers. Any stops
    // at the first success, so this order decides which cell wins.
    places.SortBy([&](Vector2Int place) {
        Vector2Int away{place.x - position.x, place.y - position.y};
        return away.x * away.x + away.y * away.y;
    });
    return places.Any([&](Vector2Int place) { return Place(environment, GetIndex(place), true); });
}

// ---- New buildings that the server doesn't know

static Ptr<Velmo::Environment> MakeLocally(Ptr<EnvironmentData> data, int level) {
    auto object = data->GetPrefabInstance();
    if (!object) return nullptr;
    object->InitLocally();
    if (auto building = As<Velmo::Building>(object)) building->SetLevel(level, true);
    return object;
}
// Callers must go on with the returned pointer and not the object they passed in: after a refusal
// that object has been destroyed and the result is null.
static Ptr<Velmo::Environment> Settle(Ptr<Velmo::Environment> object, int level, bool placed,
                                      const std::string& refusal) {
    if (!placed) {
        SystemMessages::AddWarningMessage(refusal);
        object->Destroy();
        return nullptr;
    }
    object->SetImportData(New<EnvironmentImportData>(0, 0.0f, level, 0, false, "", "", 0, 0, true, false, 0), NewGuid(),
                          TeamType::Friendly);
    object->InitializeImportData();
    if (auto defence = As<DefenseBuilding>(object)) defence->ToggleRangeRenderer(false);  // it was shown for placing
    object->world()->hasLocalChangesUnsaved = true;
    return object;
}
Ptr<Velmo::Environment> World::AddBuildingLocally(Ptr<EnvironmentData> _data, int level, Ptr<Chunk> placingChunk) {
    // Without a cell no object is made, so this path returns null with no warning and nothing to
    // destroy.
    auto object = placingChunk ? MakeLocally(_data, level) : nullptr;
    if (!object) return nullptr;
    bool placed = Velmo::Game::Instance->ActiveWorld()->Place(object, placingChunk->id(), true);
    return Settle(object, level, placed, Words("warning_placementNope"));
}

// Gives a point 2 to 7 away from (-3, 0, 0), so x lies between -10 and 4 and z between -7 and 7.
// Angle 0 with distance 5 gives (-3, 0, 5).
static Vector3 SomewhereInTheMiddle() {
    float distance = Random::Shared().Range(2.0f, 7.0f);
    float angle = Random::Shared().Range(0.0f, 2 * Pi);
    return {std::sin(angle) * distance - 3, 0, std::cos(angle) * distance};
}
Ptr<Velmo::Environment> World::AddBuildingLocallyNear(Ptr<EnvironmentData> _data, int level,
                                                      Ptr<Velmo::Environment> whereToPlace) {
    auto object = MakeLocally(_data, level);
    if (!object) return nullptr;
    // The state is carried over only between these matching kinds, and before placing, so the
    // object already has it when it reaches the grid.
    bool sameKind = (As<AirSweeper>(whereToPlace) && As<AirSweeper>(object)) ||
                    (As<IBuildingSwitchable>(whereToPlace) && As<Velmo::ShiftTower>(object));
    if (sameKind) object->ActivateState(whereToPlace->State(), false);
    Vector3 start = whereToPlace ? whereToPlace->rootChunk()->localPosition() : SomewhereInTheMiddle();
    bool placed = Velmo::Game::Instance->ActiveWorld()->PlaceRandomly(object, start);
    return Settle(object, level, placed, Words("warning_noFreeSpots"));
}

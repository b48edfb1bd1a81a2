#include "game/world/grid/ChunkZoning.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(ChunkColoringSettings, worldType, minColor, maxColor)
FIELDS(ChunkZoning, BASE(Percentage), _side, _empty, _cornerIn, _cornerOut, _doubleCorner, _world, _outline,
       _includeTraps, homeColoring, multiplayerColoring, missionColoring)

Lasting<bool> ChunkZoning::RefreshOnInsert = true;

void ChunkZoneData::SetRenderer(Ptr<SceneObject> renderer) {
    DestroyRenderer();
    gameObject = renderer;
}
void ChunkZoneData::DestroyRenderer() {
    if (gameObject) gameObject->Destroy();
    gameObject = nullptr;
}
bool ChunkZoning::Contains(Ptr<Chunk> chunk) const { return chunk && _zoneDictionary.Contains(chunk); }
bool ChunkZoning::WorldSupported() const { return !WorldSettingsData::Current().isVisit; }

// ---- Which cells belong to it

bool ChunkZoning::MakesZone(const Velmo::Building& building) const {
    return !building.IsObstacle() && !building.isMoving() && (_includeTraps || !building.isStealthy());
}
List<Ref<Chunk>> ChunkZoning::Collect() const {
    List<Ref<Chunk>> cells;
    Set<Ref<Chunk>> known;
    for (auto& building : _world->Buildings()) {
        if (building->IsLocalObject || building->isFlag() || building->isDecor() || !MakesZone(*building)) continue;
        auto root = building->rootChunk();
        if (!root) return {};
        int rows = building->buildingData->size() + 2 * _outline,
            length = building->buildingData->length() + 2 * _outline;
        for (int h = 0; h < rows; h++)
            for (int v = 0; v < length; v++) {
                auto cell = _world->GetChunk(root->index.horizotal - _outline + h, root->index.vertical - _outline + v);
                if (cell && known.Add(cell)) cells.Add(cell);
            }
    }
    return cells;
}
void ChunkZoning::Refresh(bool showCz) {
    if (!WorldSupported()) return;
    isRefreshedAtLeastOnce = true;
    for (auto& [chunk, cell] : _zoneDictionary) cell->DestroyRenderer();
    _zoneDictionary.Clear();
    if (!_world) return;
    for (auto& chunk : Collect()) _zoneDictionary.Add(chunk, New<ChunkZoneData>(ChunkZoneData{chunk, nullptr}));
    for (auto& [chunk, cell] : _zoneDictionary) Draw(*cell);
    if (showCz) Show();
}
void ChunkZoning::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "BUILDING_MOVE_STARTED" || eventType == "ENVIRONMENT_DESELECTED" ||
        eventType == "BUILDING_MOVE_SUCCESSFUL")
        isRefreshDue = true;
    if (eventType != "ENVIRONMENT_INSERTED" || !eventData->Get<bool>("regenerateChunks")) return;
    auto building = As<Velmo::Building>(eventData->Get<Velmo::Environment*>("environment"));
    if (building && MakesZone(*building)) isRefreshDue = true;
}

// ---- Its outline

// The outline runs where a neighbour is missing; cells beyond the grid count as there.
ChunkZoning::Piece ChunkZoning::PieceFor(Ptr<Chunk> chunk) const {
    using enum Shape;
    auto has = [&](int h, int v) {
        auto neighbour = _world->GetChunk(chunk->index.horizotal + h, chunk->index.vertical + v);
        return !neighbour || Contains(neighbour);
    };
    bool north = has(-1, 0), west = has(0, -1), east = has(0, 1), south = has(1, 0);
    bool northWest = has(-1, -1), northEast = has(-1, 1), southWest = has(1, -1), southEast = has(1, 1);
    if (!north) {
        if (!west) return {CornerOut, 0};
        if (!east) return {CornerOut, 90};
        if (!south) return {Side, 0};
        if (southEast) return {southWest ? Side : CornerOut, 0};
        return northEast && southWest ? Piece{CornerOut, 90} : Piece{CornerIn, 0};
    }
    if (!west) {
        if (!east) return south ? Piece{Side, 90} : Piece{CornerOut, 180};
        if (!south || !southEast) return {CornerOut, 270};
        return northEast ? Piece{Side, 270} : northWest ? Piece{CornerOut, 0} : Piece{CornerIn, 270};
    }
    if (!east) {
        if (!south) return {CornerOut, 180};
        if (southWest) return {northWest ? Side : CornerOut, 90};
        return northWest && southEast ? Piece{CornerOut, 180} : Piece{CornerIn, 90};
    }
    if (!south) {
        if (northWest) return {northEast ? Side : CornerOut, 180};
        return northEast && southWest ? Piece{CornerOut, 270} : Piece{CornerIn, 180};
    }
    if (!southEast) return {!northWest && northEast && southWest ? DoubleCorner : CornerIn, 0};
    if (!southWest) return {northWest && !northEast ? DoubleCorner : CornerIn, 90};
    if (!northWest) return {CornerIn, 180};
    return northEast ? Piece{Empty, 0} : Piece{CornerIn, 270};
}
void ChunkZoning::Draw(ChunkZoneData& cell) {
    auto piece = PieceFor(cell.chunk);
    const Ref<SceneObject>* samples[] = {&_empty, &_side, &_cornerOut, &_cornerIn, &_doubleCorner};
    auto& sample = *samples[int(piece.shape)];
    if (!sample) return;
    auto model = sample->Copy(Object());
    model->SetLocalPosition(cell.chunk->localPosition() + Vector3{0, 0.03f, 0});
    model->SetLocalEuler({0, float(piece.angle), 0});
    cell.SetRenderer(model);
}

// ---- It comes and goes

const ChunkColoringSettings& ChunkZoning::Coloring() const {
    auto& settings = _world->settings();
    return settings.isHomeWorld                         ? homeColoring
           : settings.combatType == CombatType::Mission ? missionColoring
                                                        : multiplayerColoring;
}
void ChunkZoning::SetAlpha(float alpha) {
    auto material = _world && Database::Instance ? Database::Materials()->chunkzoneHome() : nullptr;
    if (!material) return;
    Color color = Coloring().maxColor;
    material->SetColor("_BaseColor", {color.r, color.g, color.b, alpha});
}
void ChunkZoning::Show() {
    if (!_world) return;
    if (_world->settings().isHomeWorld || !waitForBattle) _timer = MaxTime;
    if (std::exchange(zoneVisible, true)) return;
    Tweens::Value(0, Coloring().maxColor.a, 1, [this](float alpha) { SetAlpha(alpha); })
        .Easing(engine::Ease::SineIn)
        .Owner(this)
        .OnComplete([this] { Pulse(); });
}
void ChunkZoning::Pulse() {
    auto write = [this](float alpha) { SetAlpha(alpha); };
    float high = Coloring().maxColor.a, low = Coloring().minColor.a;
    if (std::exchange(fadeOutZone, false))
        Tweens::Value(high, 0, 1, write).Easing(engine::Ease::SineIn).Owner(this).OnComplete([this] {
            zoneVisible = false;
        });
    else if (!_world->settings().isHomeWorld)
        Tweens::Value(high, low, 1.2f, write)
            .Easing(engine::Ease::SineInOut)
            .ThereAndBack()
            .Owner(this)
            .OnComplete([this] { Pulse(); });
}
void ChunkZoning::RequestFadeOut() {
    if (!zoneVisible) return;
    fadeOutZone = true;
    if (_world && _world->settings().isHomeWorld) Pulse();
}
void ChunkZoning::Hide() { RequestFadeOut(); }
void ChunkZoning::OnUnitSpawned() {
    waitForBattle = false;
    RequestFadeOut();
}
void ChunkZoning::WorldChanged(const WorldSettingsData& newWorld) {
    if (!_world || !_world->settings().isHomeWorld) return;
    fadeOutZone = zoneVisible = false;
    Tweens::Cancel(this);
    newWorld.isHomeWorld ? Show() : SetAlpha(0);
}
void ChunkZoning::OnFrame() {
    if (std::exchange(isRefreshDue, false)) Refresh(true);
    if (_timer <= 0) return;
    _timer -= Time::Delta();
    if (_timer <= 0) RequestFadeOut();
}

// ---- Whom it hears

void ChunkZoning::OnCreated() {
    Percentage::OnCreated();
    if (_world) _world->onEvent.AddListener(this, &ChunkZoning::OnWorldEvent);
}
void ChunkZoning::OnEnabled() {
    Percentage::OnEnabled();
    if (auto hub = Velmo::Game::Instance) hub->OnWorldChanged.AddOnce(this, &ChunkZoning::WorldChanged);
}
void ChunkZoning::OnDisabled() {
    if (auto hub = Velmo::Game::Instance) hub->OnWorldChanged.Remove(this, &ChunkZoning::WorldChanged);
    Percentage::OnDisabled();
}
void ChunkZoning::OnDestroyed() {
    if (_world) _world->onEvent.RemoveListener(this, &ChunkZoning::OnWorldEvent);
    _world = nullptr;
    Percentage::OnDestroyed();
}

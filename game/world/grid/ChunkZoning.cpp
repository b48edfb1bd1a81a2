#include "game/world/grid/ChunkZoning.h"

#include "game/world/grid/World.h"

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
void ChunkZoning::Hide() { UNBUILT; }

void ChunkZoning::Refresh(bool showCz) { UNBUILT; }
void ChunkZoning::Show() { UNBUILT; }
void ChunkZoning::OnUnitSpawned() { UNBUILT; }
void ChunkZoning::WorldChanged(const WorldSettingsData& newWorld) { UNBUILT; }
void ChunkZoning::OnCreated() {
    Percentage::OnCreated();
    UNBUILT;
}
void ChunkZoning::OnEnabled() {
    Percentage::OnEnabled();
    UNBUILT;
}
void ChunkZoning::OnFirstFrame() {
    Percentage::OnFirstFrame();
    UNBUILT;
}
void ChunkZoning::OnDisabled() {
    Percentage::OnDisabled();
    UNBUILT;
}
void ChunkZoning::OnDestroyed() {
    Percentage::OnDestroyed();
    UNBUILT;
}
void ChunkZoning::SetAlpha(float alpha) { UNBUILT; }

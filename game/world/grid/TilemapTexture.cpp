#include "game/world/grid/TilemapTexture.h"

FIELDS(TilemapTexture, useJobSystem, useBlur, timeStep, isIgnore)

Ref<TilemapTexture> TilemapTexture::Instance;

void TilemapTexture::StartTileMapAnimate(float additionalTime) {
    if (!isIgnore) targetTime = Time::RealNow() + timeStep + additionalTime;
}

bool TilemapTexture::IsOccupied(int width, int length) { return UNBUILT; }
bool TilemapTexture::ChunkIsOccupied(int width, int lenght) { return UNBUILT; }
void TilemapTexture::OnCreated() { UNBUILT; }
void TilemapTexture::OnFirstFrame() { UNBUILT; }
void TilemapTexture::OnFrame() { UNBUILT; }

#pragma once
#include "game/Game.h"

// The texture below a base that shows cell by cell where something stands. It follows the grid for a short while after
// each change.
class TilemapTexture : public Component {
public:
    static constexpr int TEXTURE_SIZE = 256;
    static constexpr int MAP_SIZE = 46;
    static Ref<TilemapTexture> Instance;  // of the world that is shown

    bool useJobSystem = true;
    bool useBlur = true;
    Ref<Texture> texture;
    // Of each texel: the shade of its cell, and how far it is free ground, occupied, and beyond the map.
    std::vector<uint8_t> pixelBytes;
    int _frameCount = 0;
    double targetTime = 0;  // until which it moves
    float timeStep = 1;
    Ref<engine::Renderer> tileRenderer;
    bool isIgnore = false;

    void StartTileMapAnimate(float additionalTime);
    void ForceIgnoreUpdate(bool shouldIgnore) { isIgnore = shouldIgnore; }
    bool IsOccupied(int width, int length);  // h, v
    bool ChunkIsOccupied(int width, int lenght);

    void ComputeTexels();
    void Blur();

    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Paint();
};

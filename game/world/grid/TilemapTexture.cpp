#include "game/world/grid/TilemapTexture.h"

#include "engine/draw/Graphics.h"
#include "engine/draw/Renderers.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/core/hub/Game.h"
#include "game/world/grid/World.h"

FIELDS(TilemapTexture, useJobSystem, useBlur, timeStep, isIgnore)

Ref<TilemapTexture> TilemapTexture::Instance;

// ---- What stands where

void TilemapTexture::StartTileMapAnimate(float additionalTime) {
    if (!isIgnore) targetTime = std::max(targetTime, Time::PreciseUnscaledNow() + timeStep + additionalTime);
}
static bool HoldsSomething(int width, int length, bool isLogged) {
    auto hub = Velmo::Game::Instance;
    auto world = hub ? hub->ActiveWorld() : nullptr;
    if (!world) return CSimulationWorld::Instance && CSimulationWorld::Instance->IsChunkOccupied(width, length);
    auto cell = world->GetChunk(width, length);
    if (!cell && isLogged) Log::Info(Format("IsOccupied width = {0}, length= {1}", width, length));
    return cell && cell->containsEnvironment();
}
bool TilemapTexture::IsOccupied(int width, int length) { return HoldsSomething(width, length, true); }
bool TilemapTexture::ChunkIsOccupied(int width, int lenght) { return HoldsSomething(width, 43 - lenght, false); }

// ---- Its texels: 5 by 5 for a cell, from the 13th on

// What never changes about one of them.
struct Texel {
    int cell = -1;  // the place of its cell inside the building area
    int speed = 0;
    uint8_t shades[2]{};  // free, occupied
    bool isOffMap = false;
};

// Cells alternate like a chessboard, each lighter or darker toward its middle.
static uint8_t Shade(int dx, int dy, int noise, bool isEven, int one, int other) {
    if (!isEven) std::swap(one, other);
    int px = 105 - ((dx * 256 / 5) & 0xFF), py = 105 - ((dy * 256 / 5) & 0xFF);
    int distance = px * px + py * py;
    int light = (distance < 16384 ? distance / 64 - 65 : 190) + noise % 130;
    int middle = one + ((other - one) * light >> 8);
    return uint8_t(int16_t(3 * middle + 4 * other) / 7);
}
static Texel MakeTexel(int x, int y) {
    constexpr int offset = 13, border = 3, size = TilemapTexture::MAP_SIZE;
    int dx = x - offset, dy = y - offset, column = dx / 5, row = dy / 5;
    int seed = int(((23808u + uint32_t(row)) * uint32_t(column) + 151u * uint32_t(row)) * 1103515245u + 12345u);
    bool isInner = dx >= border * 5 && dy >= border * 5 && column < size - border && row < size - border;
    bool isOffMap = dx < 0 || dy < 0 || column >= size || row >= size;
    auto shade = [&](int one, int other) {
        return Shade(dx, dy, seed & INT32_MAX, (column + row) % 2 == 0, one, other);
    };
    return {isInner ? row * size + size - 1 - column : -1,
            (seed & 7) + 6,
            {isInner    ? shade(187, 67)
             : isOffMap ? shade(127, 127)
                        : shade(147, 107),
             shade(127, 127)},
            isOffMap};
}
static const std::vector<Texel>& Texels() {
    static const std::vector<Texel> texels = [] {
        std::vector<Texel> made;
        for (int y = 0; y < TilemapTexture::TEXTURE_SIZE; y++)
            for (int x = 0; x < TilemapTexture::TEXTURE_SIZE; x++) made.push_back(MakeTexel(x, y));
        return made;
    }();
    return texels;
}
static uint8_t Step(int value, int target, int speed) { return uint8_t(value + ((target - value) * speed >> 8)); }

void TilemapTexture::ComputeTexels() {
    std::array<bool, MAP_SIZE * MAP_SIZE> occupied;
    for (int h = 0; h < MAP_SIZE; h++)
        for (int v = 0; v < MAP_SIZE; v++) occupied[h * MAP_SIZE + v] = IsOccupied(h, v);
    bool isSettled = !useJobSystem && _frameCount == 4;
    auto& texels = Texels();
    auto row = [&](int y) {
        for (int i = TEXTURE_SIZE * y; i < TEXTURE_SIZE * (y + 1); i++) {
            const Texel& texel = texels[i];
            bool isTaken = texel.cell >= 0 && occupied[texel.cell];
            int speed = isSettled ? 256 : texel.speed * (isTaken ? 2 : 1);
            uint8_t* bytes = &pixelBytes[4 * i];
            bytes[0] = texel.shades[isTaken];
            bytes[1] = Step(bytes[1], isTaken ? 0 : 255, speed);
            bytes[2] = Step(bytes[2], isTaken ? 255 : 0, speed);
            bytes[3] = Step(bytes[3], texel.isOffMap ? 255 : 0, speed);
        }
    };
    if (useJobSystem) return ParallelFor(TEXTURE_SIZE, row);
    for (int y = 0; y < TEXTURE_SIZE; y++) row(y);
}
// In place, so each texel sees what became of those before it.
void TilemapTexture::Blur() {
    constexpr int right = 4, up = 4 * TEXTURE_SIZE;
    for (int x = 1; x < TEXTURE_SIZE - 1; x++)
        for (int y = 1; y < TEXTURE_SIZE - 1; y++)
            for (int i = 0; i < 4; i++) {
                uint8_t* byte = &pixelBytes[right * x + up * y + i];
                *byte = (byte[up] + 2 * *byte + byte[-up] + byte[-right] + byte[right]) / 6;
            }
}

// ---- Its look: a faint chessboard on free ground, trodden earth around what stands there

void TilemapTexture::Paint() {
    constexpr int earth[] = {110, 84, 48};
    engine::Bitmap picture(TEXTURE_SIZE, TEXTURE_SIZE);
    for (size_t i = 0; i < pixelBytes.size(); i += 4) {
        int shade = pixelBytes[i] - 127, taken = pixelBytes[i + 2], onMap = 255 - pixelBytes[i + 3];
        int checks = std::abs(shade) * (255 - taken) / 255, soil = taken / 4;
        int all = std::max(1, checks + soil);
        for (int c = 0; c < 3; c++)
            picture.pixels[i + c] = uint8_t(((shade > 0 ? 255 : 0) * checks + earth[c] * soil) / all);
        picture.pixels[i + 3] = uint8_t(std::min(255, checks / 2 + soil) * onMap / 255);
    }
    texture->Write(std::move(picture));
}

void TilemapTexture::OnCreated() {
    if (!Instance) Instance = this;
}
void TilemapTexture::OnFirstFrame() {
    texture = Texture::Make(TEXTURE_SIZE, TEXTURE_SIZE, "occupancy");
    pixelBytes.assign(4 * TEXTURE_SIZE * TEXTURE_SIZE, 0);
    tileRenderer = Object()->Get<engine::Renderer>();
    if (tileRenderer) tileRenderer->Own()->SetTexture("_MainTex", texture);
    StartTileMapAnimate(0);
}
void TilemapTexture::OnFrame() {
    _frameCount++;
    if (!engine::Graphics::Draws() || Time::PreciseUnscaledNow() > targetTime) return;
    ComputeTexels();
    if (useBlur) Blur();
    Paint();
}

#include "game/world/grid/TilemapTexture.h"

#include <cstring>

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
    int patch = 0;  // lighter or darker grass
    Color32 flower{0, 0, 0, 0};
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

// ---- What grows there

static uint32_t Roll(int x, int y, uint32_t seed) {
    uint32_t value = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + seed * 2246822519u;
    value = (value ^ (value >> 13)) * 1274126177u;
    return value ^ (value >> 16);
}
// From 0 to 1, in soft hills that are `size` texels apart.
static float Hills(int x, int y, int size, uint32_t seed) {
    auto corner = [&](int dx, int dy) { return float(Roll(x / size + dx, y / size + dy, seed) & 255) / 255; };
    auto soft = [&](int place) {
        float part = float(place % size) / float(size);
        return part * part * (3 - 2 * part);
    };
    float h = soft(x), v = soft(y);
    return Lerp(Lerp(corner(0, 0), corner(1, 0), h), Lerp(corner(0, 1), corner(1, 1), h), v);
}
static Color32 FlowerAt(int x, int y) {
    static constexpr Color32 kinds[] = {
        {255, 255, 255, 255}, {255, 221, 87, 255}, {255, 150, 178, 255}, {188, 160, 255, 255}};
    constexpr int bed = 17;
    uint32_t roll = Roll(x / bed, y / bed, 5);
    int dx = x % bed - 4 - int(roll >> 8) % 9, dy = y % bed - 4 - int(roll >> 12) % 9;
    if (roll % 7 > 1 || dx * dx + dy * dy > 10 || Roll(x, y, 6) % 3 > 0) return {0, 0, 0, 0};
    return kinds[(roll >> 16) % 4];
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
            isOffMap,
            int(90 * (Hills(x, y, 34, 1) * 0.65f + Hills(x, y, 13, 2) * 0.35f - 0.5f)),
            FlowerAt(x, y)};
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

// Whoever walks between two things that stand near each other treads a path.
static void TreadPaths(std::array<bool, TilemapTexture::MAP_SIZE * TilemapTexture::MAP_SIZE>& occupied) {
    constexpr int size = TilemapTexture::MAP_SIZE, reach = 3;
    auto stands = occupied;
    auto isNear = [&](int h, int v, int dh, int dv) {
        for (int i = 1; i <= reach; i++) {
            int x = h + dh * i, y = v + dv * i;
            if (x >= 0 && y >= 0 && x < size && y < size && stands[x * size + y]) return i;
        }
        return reach * 2;
    };
    for (int h = 0; h < size; h++)
        for (int v = 0; v < size; v++)
            if (isNear(h, v, 1, 0) + isNear(h, v, -1, 0) <= reach || isNear(h, v, 0, 1) + isNear(h, v, 0, -1) <= reach)
                occupied[h * size + v] = true;
}

void TilemapTexture::ComputeTexels() {
    std::array<bool, MAP_SIZE * MAP_SIZE> occupied;
    for (int h = 0; h < MAP_SIZE; h++)
        for (int v = 0; v < MAP_SIZE; v++) occupied[h * MAP_SIZE + v] = IsOccupied(h, v);
    TreadPaths(occupied);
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

// ---- Its look: a meadow with flowers, whose cells are only just told apart, and sandy paths with an edge around and
// between what stands there

static Color32 Grass(const Texel& texel, int shade, int onMap) {
    int light = shade / 4 + texel.patch;
    Color32 color = light > 0 ? Color32{240, 255, 170} : Color32{84, 138, 40};
    color.a = uint8_t(std::min(2 * std::abs(light), 110) * onMap / 255);
    return color;
}
void TilemapTexture::Paint() {
    constexpr Color32 sand{226, 200, 142, 200}, edge{150, 132, 66, 130};
    engine::Bitmap picture(TEXTURE_SIZE, TEXTURE_SIZE);
    auto& texels = Texels();
    for (size_t i = 0; i < texels.size(); i++) {
        const uint8_t* bytes = &pixelBytes[4 * i];
        int taken = bytes[2] + texels[i].patch / 3;  // so that no edge is quite straight
        Color32 color = Grass(texels[i], bytes[0] - 127, 255 - bytes[3]);
        if (taken > 72)
            color = sand;
        else if (taken > 44)
            color = edge;
        else if (texels[i].flower.a > 0 && bytes[3] < 20)
            color = texels[i].flower;
        std::memcpy(&picture.pixels[4 * i], &color, 4);
    }
    texture->Write(std::move(picture));
}

void TilemapTexture::OnEnabled() {
    Instance = this;
    StartTileMapAnimate(0);
}
void TilemapTexture::OnFirstFrame() {
    texture = Texture::Make(TEXTURE_SIZE, TEXTURE_SIZE, "occupancy");
    pixelBytes.assign(4 * TEXTURE_SIZE * TEXTURE_SIZE, 0);
    tileRenderer = Object()->Get<engine::Renderer>();
    if (tileRenderer) tileRenderer->Own()->SetTexture("_MainTex", texture);
}
void TilemapTexture::OnFrame() {
    _frameCount++;
    if (!engine::Graphics::Draws() || Time::PreciseUnscaledNow() > targetTime) return;
    ComputeTexels();
    if (useBlur) Blur();
    Paint();
}

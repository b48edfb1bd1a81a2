#pragma once
#include "game/combat/sim/math/int2.h"

// The only way between the simulation's units and the outside: 50 steps a second, 100 distance units a cell, and one
// rounding, which client and server must share to the last bit.
struct CSConverter {
    static constexpr int StepsInSecond = 50;
    static constexpr int ChunkSize = 100;

    // Positive halves go up and negative ones toward zero: 2.5 gives 3 and -2.5 gives -2.
    static constexpr int Round(float v) {
        float half = v > 0 ? 0.5f : v < 0 ? -0.5f : 0.0f;
        return ToInt((v + half) + 0.001f);
    }
    static constexpr int RoundHigher(float v) { return ToInt(v + (v > 0 ? 0.6f : v < 0 ? -0.6f : 0.0f)); }
    static constexpr int Seconds(float seconds) { return Round(seconds * StepsInSecond); }
    static constexpr float WorldSeconds(int steps) { return static_cast<float>(steps) / StepsInSecond; }
    static constexpr int Distance(float cells) { return Round(cells * ChunkSize); }
    static constexpr float WorldDistance(int distance) { return static_cast<float>(distance) / ChunkSize; }
    static constexpr int Percent(float fraction) { return Round(fraction * 100); }
    static constexpr int AttackDistance(float distance) { return Round(distance); }
    static constexpr int2 GridPosition(int2 pos) { return pos / ChunkSize; }
    static constexpr int ChunksPerSecond(float speed) {
        int stored = Round(speed * ChunkSize / StepsInSecond);
        return speed == 0 ? 0 : stored < 1 ? 1 : stored;
    }
    static constexpr float MoveSpeedFromChunkPerSecond(int speed) {
        return static_cast<float>(speed * StepsInSecond) / 100 / 10;
    }
};

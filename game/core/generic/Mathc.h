/*
 * Constexpr arithmetic on plain numbers that keeps no state and calls nothing outside the struct,
 * so results can be used at compile time.
 */
#pragma once
#include "game/Game.h"

namespace Constant {
// Small numbers' work. `Lerp` goes on past its ends here.
struct Mathc {
    static constexpr float Clamp(float value, float min, float max) {
        return value < min ? min : value > max ? max : value;
    }
    static constexpr int Clamp(int value, int min, int max) { return value < min ? min : value > max ? max : value; }
    static constexpr float Clamp01(float value) { return Clamp(value, 0.0f, 1.0f); }
    // Whole numbers are cut to 0 or 1 before the conversion: 7 gives 1.0f, -3 gives 0.0f.
    static constexpr float Clamp01(int value) { return float(Clamp(value, 0, 1)); }
    static constexpr float Lerp(float a, float b, float t) { return a + (b - a) * t; }
    static constexpr float Max(float a, float b) { return a > b ? a : b; }
    static constexpr float Min(float a, float b) { return a < b ? a : b; }
    static constexpr float Half(float value) { return value * 0.5f; }
    // `max` itself lies outside: for 0 and 5, 4 passes and 5 does not.
    static constexpr bool InRange(int value, int min, int max) { return min <= value && value < max; }
};
}  // namespace Constant

#pragma once
#include "game/combat/sim/math/int2.h"

namespace GameMathematics {

// The only square roots, arc tangents, sines and cosines of a battle: tables and bit patterns instead of the
// platform's functions, whose last digit differs between devices.
struct math {
    static constexpr float PI = 3.1415927f;
    static constexpr float RAD2DEG = 57.2958f;

    static constexpr int min(int a, int b) { return a < b ? a : b; }
    static constexpr int max(int a, int b) { return a > b ? a : b; }
    static constexpr int sign(int value) { return (value > 0) - (value < 0); }
    // The bounds may come in either order.
    static constexpr int clamp(int value, int first, int second) {
        int low = min(first, second), high = max(first, second);
        return value > high ? high : value < low ? low : value;
    }
    static constexpr int2 clamp(int2 value, int2 first, int2 second) {
        return {clamp(value.x, first.x, second.x), clamp(value.y, first.y, second.y)};
    }

    static int round(float x) { return ToInt(x + (x > 0 ? 0.5f : -0.5f)); }
    static int roundUp(float x) { return ToInt(x + (x > 0 ? 1.0f : -1.0f)); }
    static float Sqrt(float z);
    static float InverseSqrt(float z);
    static int gcd(int a, int b);

    static float clampAngle(float value);
    static bool AngleIsBetweenAngles(float angle, float start, float end);
    // The whole-degree angle, or the nearer bound when it lies outside the sector.
    static float clampAngleInRange(int value, int minRange, int maxRange);
    static float Atan(float value);
    static float Atan2(float y, float x);
    static int2 GetNormalizedDirection(int2 direction);  // Scaled to a length of about 100.
};

struct TrigonometricPresets {
    static const float atan2SmallArray[201];  // Of -1 to 1 in steps of 0.01.
    static const float atan2BigArray[201];    // Of -100 to 100 in steps of 1.

    static float Cos(int angle);
    static float Sin(int angle);
};

}  // namespace GameMathematics

using GameMathematics::math;
using GameMathematics::TrigonometricPresets;

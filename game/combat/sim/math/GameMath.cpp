/*
 * Derives roots, angles and directions from float bit patterns and two arc tangent tables. Atan2
 * settles the quadrant and leaves the ratio to Atan, while the sector functions work in degrees
 * and fold differences into one turn. Zero vectors give zero instead of failing.
 */
#include "game/combat/sim/math/GameMath.h"

#include <bit>
#include <cmath>
#include <stdexcept>

#include "base/Error.h"

namespace GameMathematics {

static int CheckIndex(int index) {
    if (index != 0 && index != 1)
        throw Error("Expected an index of 0 or 1. " + std::to_string(index) + " is out of range");
    return index;
}
int& int2::operator[](int index) { return CheckIndex(index) == 0 ? x : y; }
int int2::operator[](int index) const { return CheckIndex(index) == 0 ? x : y; }

int2 int2::Normalized(int multiple) const {
    // InverseSqrt gives 0 for 0, so a zero vector stays zero.
    float k = math::InverseSqrt(static_cast<float>(x * x + y * y)) * static_cast<float>(multiple);
    return {math::round(k * static_cast<float>(x)), math::round(k * static_cast<float>(y))};
}

int2 int2::Closest4Direction() const {
    // Unsigned, because the size of INT32_MIN doesn't fit an int.
    auto size = [](int value) { return value < 0 ? 0u - static_cast<unsigned>(value) : static_cast<unsigned>(value); };
    // A tie goes to the vertical: (5, 5) is up, and (0, 0) is down.
    if (size(x) > size(y)) return x < 1 ? left : right;
    return y < 1 ? down : up;
}

int int2::Lerp(int first, int second, float step) {
    return ToInt(static_cast<float>(first) + static_cast<float>(second - first) * step);
}
int2 int2::Lerp(int2 first, int2 second, float step) {
    return {Lerp(first.x, second.x, step), Lerp(first.y, second.y, step)};
}
std::string int2::ToString() const { return "[ " + std::to_string(x) + " , " + std::to_string(y) + " ]"; }

float math::Sqrt(float z) { return z == 0 ? 0 : int2::HalfExponent(z); }

float math::InverseSqrt(float z) {
    if (z == 0) return 0;
    // A first guess from the halved bits, refined below by one Newton step, y * (1.5 - z * y * y /
    // 2). Regrouping the products can change the last digit.
    float y = std::bit_cast<float>(0x5F375A86 - (std::bit_cast<int>(z) >> 1));
    float t = z * -0.5f;
    t = t * y;
    t = t * y;
    t = t + 1.5f;
    return t * y;
}

int math::gcd(int a, int b) {
    while (b != 0) {
        int rest = a % b;
        a = b;
        b = rest;
    }
    return a;
}

float math::clampAngle(float value) {
    float angle = std::fmod(value, 360.0f);
    if (angle < 0) angle += 360;
    // A tiny negative angle plus 360 rounds to exactly 360, which must read as 0.
    return angle >= 360 ? 0 : std::trunc(angle);
}

static float PositiveAngle(float angle) { return angle < 0 ? angle + 360 : angle; }

bool math::AngleIsBetweenAngles(float angle, float start, float end) {
    // Counting from the start lets a sector cross 0: for 10 in 350 to 30, 20 is less than 40. The
    // end itself is outside. Only one turn is added, so differences below -360 stay negative.
    return PositiveAngle(angle - start) < PositiveAngle(end - start);
}

float math::clampAngleInRange(int value, int minRange, int maxRange) {
    if (AngleIsBetweenAngles(static_cast<float>(value), static_cast<float>(minRange), static_cast<float>(maxRange)))
        return static_cast<float>(value);
    auto distance = [value](int bound) { return min(std::abs(value - bound), std::abs(value - 360 - bound)); };
    return static_cast<float>(distance(maxRange) < distance(minRange) ? maxRange : minRange);
}

float math::Atan(float value) {
    bool isSmall = value >= -1 && value <= 1;
    // Entry 100 stands for 0. A value of 0.5 reads entry 150 of the small table, 2.7 entry 102 of
    // the big one, and -250 is clamped to entry 0.
    int index = ToInt(isSmall ? value * 100 : value) + 100;
    return (isSmall ? TrigonometricPresets::atan2SmallArray
                    : TrigonometricPresets::atan2BigArray)[clamp(index, 0, 200)];
}

float math::Atan2(float y, float x) {
    if (x > 0) return Atan(y / x);
    // Atan covers only the right half, so the left half is turned by PI: (1, -1) gives -0.785 +
    // 3.142 = 2.356.
    if (x < 0 && y >= 0) return Atan(y / x) + PI;
    if (x < 0 && y < 0) return Atan(y / x) - PI;
    if (x == 0 && y != 0) return y > 0 ? 1.5707964f : y < 0 ? -1.5707964f : 0;
    return 0;
}

int2 math::GetNormalizedDirection(int2 direction) {
    int length = direction.Magnitude();
    if (length == 0) return int2::zero;
    // The length is approximate, so (100, 0) with length 103 becomes (97, 0).
    auto scaled = [length](int part) { return ToInt(static_cast<float>(part) / static_cast<float>(length) * 100); };
    return {scaled(direction.x), scaled(direction.y)};
}

}  // namespace GameMathematics

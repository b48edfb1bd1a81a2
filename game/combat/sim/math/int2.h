#pragma once
#include <bit>
#include <functional>
#include <string>

#include "base/Numbers.h"

namespace GameMathematics {

// A position in hundredths of a cell, a cell of the grid or a direction. Everything wraps on overflow, and a division
// by zero gives zero: a battle must compute alike on every device and never fail.
struct int2 {
    int x = 0;
    int y = 0;

    constexpr int2() = default;
    constexpr int2(int x, int y) : x(x), y(y) {}
    explicit constexpr int2(int size) : x(size), y(size) {}

    static const int2 zero, one, right, left, up, down;

    constexpr bool operator==(const int2&) const = default;
    int& operator[](int index);
    int operator[](int index) const;

    // The approximate length: (100, 0) gives 103. Every stored and compared length relies on exactly this.
    static int Magnitude(int dx, int dy) {
        int sum = dx * dx + dy * dy;
        if (sum == 0) return 0;
        float length = HalfExponent(static_cast<float>(sum)) + 0.5f;
        return sum > 0 ? static_cast<int>(length) : ToInt(length);
    }
    // The rough square root: exponent and mantissa halved together, and no refinement.
    static float HalfExponent(float z) {
        return std::bit_cast<float>(((std::bit_cast<int>(z) - 0x800000) >> 1) + 0x20000000);
    }
    int Magnitude() const { return Magnitude(x, y); }
    int2 Normalized(int multiple) const;
    int2 Closest4Direction() const;
    constexpr int2 Side() const { return {(x > 0) - (x < 0), (y > 0) - (y < 0)}; }
    static int Lerp(int first, int second, float step);
    static int2 Lerp(int2 first, int2 second, float step);
    std::string ToString() const;
};

constexpr int2 operator+(int2 a, int2 b) { return {a.x + b.x, a.y + b.y}; }
constexpr int2 operator-(int2 a, int2 b) { return {a.x - b.x, a.y - b.y}; }
constexpr int2 operator*(int2 a, int2 b) { return {a.x * b.x, a.y * b.y}; }
constexpr int2 operator/(int2 a, int2 b) { return {DivideInt(a.x, b.x), DivideInt(a.y, b.y)}; }
constexpr int2 operator+(int2 v, int a) { return v + int2(a); }
constexpr int2 operator-(int2 v, int a) { return v - int2(a); }
constexpr int2 operator*(int2 v, int a) { return v * int2(a); }
constexpr int2 operator/(int2 v, int a) { return v / int2(a); }
constexpr int2 operator+(int a, int2 v) { return int2(a) + v; }
constexpr int2 operator-(int a, int2 v) { return int2(a) - v; }
constexpr int2 operator*(int a, int2 v) { return int2(a) * v; }
constexpr int2 operator/(int a, int2 v) { return int2(a) / v; }
constexpr int2& operator+=(int2& a, int2 b) { return a = a + b; }

inline constexpr int2 int2::zero{0, 0}, int2::one{1, 1}, int2::right{1, 0}, int2::left{-1, 0}, int2::up{0, 1},
    int2::down{0, -1};

struct int2x2 {
    int2 c0;
    int2 c1;

    constexpr int2x2() = default;
    constexpr int2x2(int2 c0, int2 c1) : c0(c0), c1(c1) {}
    constexpr bool operator==(const int2x2&) const = default;
};

}  // namespace GameMathematics

using GameMathematics::int2;
using GameMathematics::int2x2;

template <>
struct std::hash<int2> {
    size_t operator()(int2 v) const {
        return static_cast<unsigned>(v.x) * 73856093u ^ static_cast<unsigned>(v.y) * 19349663u;
    }
};
template <>
struct std::hash<int2x2> {
    size_t operator()(const int2x2& v) const { return std::hash<int2>()(v.c0) * 31 + std::hash<int2>()(v.c1); }
};

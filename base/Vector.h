/*
 * Defines the small value types for space and colour, with short arithmetic inline and the longer
 * functions implemented in base/Vector.cpp. They are plain values without ownership or hidden
 * state, so copies are independent. Vectors are turned by a Quaternion and placed or projected by
 * a Matrix4, and in both the right factor of a product acts first. Color holds fractions for
 * reckoning, and Color32 rounds them to bytes. Normalized answers zero for lengths too small to
 * give a direction, and code that builds on a direction tests for that.
 */
#pragma once
#include <cmath>
#include <compare>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "base/Numbers.h"

// The game's space is left-handed: x right, y up, z forward; a positive yaw turns z toward x.
// Vectors and colours count as equal below a squared distance of 1e-10.

struct Vector2 {
    float x = 0, y = 0;

    constexpr Vector2() = default;
    constexpr Vector2(float x, float y) : x(x), y(y) {}

    // Only declared here, since the type is incomplete within its own body; the values follow
    // below as inline constexpr.
    static const Vector2 Zero, One, Up, Down, Left, Right;

    float SquaredLength() const { return x * x + y * y; }
    float Length() const { return std::sqrt(SquaredLength()); }
    Vector2 Normalized() const;

    Vector2 operator-() const { return {-x, -y}; }
    Vector2 operator+(Vector2 b) const { return {x + b.x, y + b.y}; }
    Vector2 operator-(Vector2 b) const { return {x - b.x, y - b.y}; }
    Vector2 operator*(Vector2 b) const { return {x * b.x, y * b.y}; }
    Vector2 operator*(float f) const { return {x * f, y * f}; }
    Vector2 operator/(float f) const { return {x / f, y / f}; }
    Vector2& operator+=(Vector2 b) { return *this = *this + b; }
    Vector2& operator-=(Vector2 b) { return *this = *this - b; }
    Vector2& operator*=(float f) { return *this = *this * f; }
    Vector2& operator/=(float f) { return *this = *this / f; }
    // Points 0.000005 apart are equal (2.5e-11), points 0.00002 apart aren't (4e-10). As a can
    // equal b and b equal c while a and c differ, this is unfit for hashing or sorting.
    bool operator==(Vector2 b) const { return (*this - b).SquaredLength() < 1e-10f; }
};
inline Vector2 operator*(float f, Vector2 v) { return v * f; }

struct Vector3 {
    float x = 0, y = 0, z = 0;

    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}

    static const Vector3 Zero, One, Up, Down, Left, Right, Forward, Back;

    float SquaredLength() const { return x * x + y * y + z * z; }
    float Length() const { return std::sqrt(SquaredLength()); }
    Vector3 Normalized() const;
    Vector2 XY() const { return {x, y}; }

    Vector3 operator-() const { return {-x, -y, -z}; }
    Vector3 operator+(const Vector3& b) const { return {x + b.x, y + b.y, z + b.z}; }
    Vector3 operator-(const Vector3& b) const { return {x - b.x, y - b.y, z - b.z}; }
    Vector3 operator*(const Vector3& b) const { return {x * b.x, y * b.y, z * b.z}; }
    Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
    Vector3 operator/(float f) const { return {x / f, y / f, z / f}; }
    Vector3& operator+=(const Vector3& b) { return *this = *this + b; }
    Vector3& operator-=(const Vector3& b) { return *this = *this - b; }
    Vector3& operator*=(float f) { return *this = *this * f; }
    Vector3& operator/=(float f) { return *this = *this / f; }
    bool operator==(const Vector3& b) const { return (*this - b).SquaredLength() < 1e-10f; }
};
inline Vector3 operator*(float f, const Vector3& v) { return v * f; }

struct Vector4 {
    float x = 0, y = 0, z = 0, w = 0;

    constexpr Vector4() = default;
    constexpr Vector4(float x, float y, float z, float w) : x(x), y(y), z(z), w(w) {}

    Vector3 XYZ() const { return {x, y, z}; }
    Vector4 operator+(const Vector4& b) const { return {x + b.x, y + b.y, z + b.z, w + b.w}; }
    Vector4 operator-(const Vector4& b) const { return {x - b.x, y - b.y, z - b.z, w - b.w}; }
    Vector4 operator*(float f) const { return {x * f, y * f, z * f, w * f}; }
    bool operator==(const Vector4& b) const {
        Vector4 d = *this - b;
        return d.x * d.x + d.y * d.y + d.z * d.z + d.w * d.w < 1e-10f;
    }
};

struct Vector2Int {
    int x = 0, y = 0;

    constexpr Vector2Int() = default;
    constexpr Vector2Int(int x, int y) : x(x), y(y) {}

    Vector2Int operator-() const { return {-x, -y}; }
    Vector2Int operator+(Vector2Int b) const { return {x + b.x, y + b.y}; }
    Vector2Int operator-(Vector2Int b) const { return {x - b.x, y - b.y}; }
    Vector2Int operator*(int f) const { return {x * f, y * f}; }
    Vector2Int& operator+=(Vector2Int b) { return *this = *this + b; }
    Vector2Int& operator-=(Vector2Int b) { return *this = *this - b; }
    explicit operator Vector2() const { return {float(x), float(y)}; }
    // Exact, unlike the float vectors, and ordered by x, then y. That lets these serve as keys in
    // sorted and hashed containers.
    auto operator<=>(const Vector2Int&) const = default;
};

struct Vector3Int {
    int x = 0, y = 0, z = 0;

    constexpr Vector3Int() = default;
    constexpr Vector3Int(int x, int y, int z = 0) : x(x), y(y), z(z) {}

    Vector3Int operator-() const { return {-x, -y, -z}; }
    Vector3Int operator+(Vector3Int b) const { return {x + b.x, y + b.y, z + b.z}; }
    Vector3Int operator-(Vector3Int b) const { return {x - b.x, y - b.y, z - b.z}; }
    Vector3Int operator*(int f) const { return {x * f, y * f, z * f}; }
    Vector3Int& operator+=(Vector3Int b) { return *this = *this + b; }
    Vector3Int& operator-=(Vector3Int b) { return *this = *this - b; }
    explicit operator Vector3() const { return {float(x), float(y), float(z)}; }
    auto operator<=>(const Vector3Int&) const = default;
};

template <>
struct std::hash<Vector2Int> {
    // The step through uint32_t makes negative parts large positive ones: -1 becomes 4294967295.
    // Different factors keep (1, 2) and (2, 1) apart. Changing == means changing this too, as
    // equal keys must hash alike.
    size_t operator()(Vector2Int v) const { return uint32_t(v.x) * 73856093ull ^ uint32_t(v.y) * 19349663ull; }
};
template <>
struct std::hash<Vector3Int> {
    size_t operator()(Vector3Int v) const {
        return uint32_t(v.x) * 73856093ull ^ uint32_t(v.y) * 19349663ull ^ uint32_t(v.z) * 83492791ull;
    }
};

inline constexpr Vector2 Vector2::Zero{0, 0}, Vector2::One{1, 1}, Vector2::Up{0, 1}, Vector2::Down{0, -1},
    Vector2::Left{-1, 0}, Vector2::Right{1, 0};
inline constexpr Vector3 Vector3::Zero{0, 0, 0}, Vector3::One{1, 1, 1}, Vector3::Up{0, 1, 0}, Vector3::Down{0, -1, 0},
    Vector3::Left{-1, 0, 0}, Vector3::Right{1, 0, 0}, Vector3::Forward{0, 0, 1}, Vector3::Back{0, 0, -1};

// (3, 4) becomes (0.6, 0.8). Lengths up to 0.00001 give zero, because dividing by them would blow
// rounding noise up to a direction. Callers must reckon with that zero.
inline Vector2 Vector2::Normalized() const {
    float length = Length();
    return length > 0.00001f ? *this / length : Vector2{};
}
inline Vector3 Vector3::Normalized() const {
    float length = Length();
    return length > 0.00001f ? *this / length : Vector3{};
}

inline float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
inline float Dot(const Vector3& a, const Vector3& b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// At a right angle to both and as long as |a| |b| sin of the angle, so zero for parallel ones.
// Swapping a and b flips it. Cross(Up, Forward) is Right and Cross(Forward, Right) is Up, on which
// Quaternion::Look relies.
inline Vector3 Cross(const Vector3& a, const Vector3& b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
inline float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
inline float Distance(const Vector3& a, const Vector3& b) { return (a - b).Length(); }
inline Vector2 Min(Vector2 a, Vector2 b) { return {std::fmin(a.x, b.x), std::fmin(a.y, b.y)}; }
inline Vector2 Max(Vector2 a, Vector2 b) { return {std::fmax(a.x, b.x), std::fmax(a.y, b.y)}; }
inline Vector3 Min(const Vector3& a, const Vector3& b) {
    return {std::fmin(a.x, b.x), std::fmin(a.y, b.y), std::fmin(a.z, b.z)};
}
inline Vector3 Max(const Vector3& a, const Vector3& b) {
    return {std::fmax(a.x, b.x), std::fmax(a.y, b.y), std::fmax(a.z, b.z)};
}

// Degrees between two directions, 0 to 180; 0 when one of them has no length.
float Angle(const Vector3& a, const Vector3& b);
// The same with a sign: positive is the turn from a to b as seen along the axis.
float SignedAngle(const Vector3& a, const Vector3& b, const Vector3& axis);

// t isn't held to 0 to 1 here: from 0 to 10 with t = 1.5 a part becomes 15.
inline Vector2 LerpFree(Vector2 a, Vector2 b, float t) { return a + (b - a) * t; }
inline Vector3 LerpFree(const Vector3& a, const Vector3& b, float t) { return a + (b - a) * t; }
inline Vector2 Lerp(Vector2 a, Vector2 b, float t) { return LerpFree(a, b, Clamp01(t)); }
inline Vector3 Lerp(const Vector3& a, const Vector3& b, float t) { return LerpFree(a, b, Clamp01(t)); }
inline Vector4 Lerp(const Vector4& a, const Vector4& b, float t) { return a + (b - a) * Clamp01(t); }
// Blends direction and length apart, so that the way is an arc.
Vector3 Slerp(const Vector3& a, const Vector3& b, float t);
Vector2 MoveToward(Vector2 from, Vector2 to, float step);
Vector3 MoveToward(const Vector3& from, const Vector3& to, float step);
// Turns a direction by at most that many degrees and changes its length by at most `stretch`.
Vector3 RotateToward(const Vector3& from, const Vector3& to, float degrees, float stretch = 0);
// Dividing by the squared length lets `onto` have other lengths than one: (3, 4, 0) onto (2, 0, 0)
// is 6 / 4 times (2, 0, 0), so (3, 0, 0). A zero `onto` gives zero.
inline Vector3 Project(const Vector3& v, const Vector3& onto) {
    float squared = onto.SquaredLength();
    return squared > 0 ? onto * (Dot(v, onto) / squared) : Vector3{};
}
// Right only for a normal of length one: (1, -1, 0) on Up has the dot product -1 and comes out as
// (1, 1, 0).
inline Vector3 Reflect(const Vector3& v, const Vector3& normal) { return v - normal * (2 * Dot(v, normal)); }

// A turn. Euler degrees are applied z first, then x, then y.
struct Quaternion {
    // No turn by default. The methods that turn or invert expect length one.
    float x = 0, y = 0, z = 0, w = 1;

    constexpr Quaternion() = default;
    constexpr Quaternion(float x, float y, float z, float w) : x(x), y(y), z(z), w(w) {}

    static const Quaternion Identity;
    static Quaternion Euler(float x, float y, float z);
    static Quaternion Euler(const Vector3& degrees) { return Euler(degrees.x, degrees.y, degrees.z); }
    static Quaternion AngleAxis(float degrees, const Vector3& axis);
    // Turns forward to that direction; looking along zero gives no turn.
    static Quaternion Look(const Vector3& forward, const Vector3& up = Vector3::Up);
    static Quaternion FromTo(const Vector3& from, const Vector3& to);

    Vector3 EulerDegrees() const;  // each 0 to 360
    // Flipping the axis undoes the turn, but only at length one; otherwise the result is off by
    // the squared length.
    Quaternion Inverse() const { return {-x, -y, -z, w}; }
    Quaternion Normalized() const;

    // The turn b first, then this one.
    Quaternion operator*(const Quaternion& b) const {
        // Nothing normalizes the product, so rounding adds up over long chains of turns;
        // Normalized brings them back to length one.
        return {w * b.x + x * b.w + y * b.z - z * b.y, w * b.y + y * b.w + z * b.x - x * b.z,
                w * b.z + z * b.w + x * b.y - y * b.x, w * b.w - x * b.x - y * b.y - z * b.z};
    }
    Vector3 operator*(const Vector3& v) const {
        Vector3 axis{x, y, z};
        // Equals q * v * q.Inverse() with two cross products. A quarter turn around Up has axis
        // (0, 0.707, 0) and w 0.707; for Forward t is (1.414, 0, 0), and the sum (0, 0, 1) + (1,
        // 0, 0) + (0, 0, -1) is Right.
        Vector3 t = Cross(axis, v) * 2;
        return v + t * w + Cross(axis, t);
    }
    // b lands on the right and thus acts before the turn so far, as a turn about the object's own
    // axes.
    Quaternion& operator*=(const Quaternion& b) { return *this = *this * b; }
    // Whether both are the same turn, whatever the sign.
    bool operator==(const Quaternion& b) const { return std::fabs(x * b.x + y * b.y + z * b.z + w * b.w) > 0.999999f; }
};
inline constexpr Quaternion Quaternion::Identity{0, 0, 0, 1};

float Angle(const Quaternion& a, const Quaternion& b);
// Both blends clamp t and take the shorter way. Lerp mixes the parts in a straight line, so it
// turns unevenly when the two are far apart; Slerp keeps an even pace.
Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t);
Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);
Quaternion RotateToward(const Quaternion& from, const Quaternion& to, float degrees);

// Column by column, as the graphics card reads it; m[column * 4 + row].
struct Matrix4 {
    float m[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    // Scales first, then turns, then shifts: the first three columns are the turned and scaled
    // axes, the fourth is the position.
    static Matrix4 Placement(const Vector3& position, const Quaternion& rotation, const Vector3& scale = Vector3::One);
    // Projections look along +z; depth runs from -1 (near) to 1 (far).
    static Matrix4 Perspective(float verticalDegrees, float aspect, float near, float far);
    // Maps the box to -1 to 1 on each axis; left 0 and right 10 give x * 0.2 - 1. Opposite sides
    // must differ, or it divides by 0.
    static Matrix4 Orthographic(float left, float right, float bottom, float top, float near, float far);

    Matrix4 operator*(const Matrix4& b) const;
    Vector4 operator*(const Vector4& v) const;
    Vector3 Point(const Vector3& v) const;      // with the shift, divided by w where it isn't 1
    Vector3 Direction(const Vector3& v) const;  // without the shift
    Matrix4 Inverse() const;                    // all zero when there is none
    Matrix4 Transposed() const;
    Vector3 Position() const { return {m[12], m[13], m[14]}; }
};

struct Color32;

struct Color {
    float r = 0, g = 0, b = 0, a = 1;

    constexpr Color() = default;
    constexpr Color(float r, float g, float b, float a = 1) : r(r), g(g), b(b), a(a) {}

    static const Color White, Black, Clear, Red, Green, Blue, Yellow, Cyan, Magenta, Gray;
    // "#RRGGBB" or "#RRGGBBAA", the "#" may be missing.
    static bool TryParse(std::string_view text, Color& color);
    static Color Parse(std::string_view text);                                    // fails on anything else
    static Color Hsv(float hue, float saturation, float value, float alpha = 1);  // all 0 to 1

    std::string Hex() const;  // "#RRGGBB", with alpha only when it isn't full
    void ToHsv(float& hue, float& saturation, float& value) const;
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }

    Color operator+(const Color& o) const { return {r + o.r, g + o.g, b + o.b, a + o.a}; }
    Color operator-(const Color& o) const { return {r - o.r, g - o.g, b - o.b, a - o.a}; }
    Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    // Scales alpha too: White * 0.5 is a half transparent grey.
    Color operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
    bool operator==(const Color& o) const {
        Color d = *this - o;
        return d.r * d.r + d.g * d.g + d.b * d.b + d.a * d.a < 1e-10f;
    }
};
// Yellow isn't (1, 1, 0): Hex gives "#FFEB04" for it. Gray reads "#808080", as 127.5 goes to the
// even 128.
inline constexpr Color Color::White{1, 1, 1, 1}, Color::Black{0, 0, 0, 1}, Color::Clear{0, 0, 0, 0},
    Color::Red{1, 0, 0, 1}, Color::Green{0, 1, 0, 1}, Color::Blue{0, 0, 1, 1},
    Color::Yellow{1, 0.92156863f, 0.01568628f, 1}, Color::Cyan{0, 1, 1, 1}, Color::Magenta{1, 0, 1, 1},
    Color::Gray{0.5f, 0.5f, 0.5f, 1};
inline Color LerpFree(const Color& from, const Color& to, float t) { return from + (to - from) * t; }
inline Color Lerp(const Color& from, const Color& to, float t) { return LerpFree(from, to, Clamp01(t)); }

struct Color32 {
    uint8_t r = 0, g = 0, b = 0, a = 255;

    Color32() = default;
    constexpr Color32(uint8_t r, uint8_t g, uint8_t b, uint8_t a = 255) : r(r), g(g), b(b), a(a) {}
    // Must be asked for, as it loses precision, while the way back below happens by itself. Bytes
    // turned to Color and back are unchanged, since k / 255 * 255 rounds to k.
    explicit Color32(const Color& color);  // each channel clamped, halves to even
    operator Color() const { return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f}; }
    bool operator==(const Color32&) const = default;
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    constexpr Rect() = default;
    constexpr Rect(float x, float y, float width, float height) : x(x), y(y), width(width), height(height) {}

    static Rect MinMax(Vector2 min, Vector2 max) { return {min.x, min.y, max.x - min.x, max.y - min.y}; }
    Vector2 Min() const { return {x, y}; }
    Vector2 Max() const { return {x + width, y + height}; }
    Vector2 Size() const { return {width, height}; }
    Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // The near edges belong to it, the far ones don't: of the spans 0 to 10 and 10 to 20 only the
    // second has 10.
    bool Contains(Vector2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
    // Strict, so rectangles that share only an edge don't overlap.
    bool Overlaps(const Rect& o) const {
        return o.x < x + width && x < o.x + o.width && o.y < y + height && y < o.y + o.height;
    }
    bool operator==(const Rect&) const = default;
};

struct Ray {
    // The direction needn't have length one, but distances are counted in its length: with length
    // 2, a wall 8 away is at distance 4.
    Vector3 origin, direction = Vector3::Forward;

    Vector3 At(float distance) const { return origin + direction * distance; }
};

struct Bounds {
    // A default box is the point at the origin, so Include on it takes in the origin as well;
    // begin with a box around the first point to avoid that.
    Vector3 center, extents;  // extents are half the size

    static Bounds MinMax(const Vector3& min, const Vector3& max) { return {(min + max) / 2, (max - min) / 2}; }
    Vector3 Min() const { return center - extents; }
    Vector3 Max() const { return center + extents; }
    Vector3 Size() const { return extents * 2; }
    // Faces count as inside, and touching boxes overlap, unlike with Rect.
    bool Contains(const Vector3& p) const;
    bool Overlaps(const Bounds& o) const;
    // The :: reaches the free functions, which the members Min and Max hide. A box from 0 to 2
    // including 5 gets center 2.5 and extents 2.5.
    void Include(const Vector3& p) { *this = MinMax(::Min(Min(), p), ::Max(Max(), p)); }
    void Include(const Bounds& o) { *this = MinMax(::Min(Min(), o.Min()), ::Max(Max(), o.Max())); }
    bool Hit(const Ray& ray, float& distance) const;  // 0 when the ray starts inside
    bool operator==(const Bounds&) const = default;
};

// All points p with Dot(normal, p) + distance = 0.
struct Plane {
    // Should have length one, as DistanceTo and `distance` are true lengths only then.
    Vector3 normal = Vector3::Up;
    float distance = 0;

    static Plane Through(const Vector3& point, const Vector3& normal) {
        Vector3 n = normal.Normalized();
        // Through (0, 3, 0) with normal Up the distance is -3, so that the point itself reckons to
        // 0 and (0, 5, 0) to 2.
        return {n, -Dot(n, point)};
    }
    float DistanceTo(const Vector3& p) const { return Dot(normal, p) + distance; }
    // False when the ray runs away from it or beside it; `along` is the way to it even so, below 0 or 0.
    bool Hit(const Ray& ray, float& along) const;
};

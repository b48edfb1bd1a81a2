#pragma once
#include <cmath>
#include <cstdint>
#include <type_traits>

// Where a half goes is said by the name; nothing in the game calls the platform's roundings directly.
inline float RoundHalfEven(float value) { return std::nearbyint(value); }
inline double RoundHalfEven(double value) { return std::nearbyint(value); }
inline float RoundHalfAway(float value) { return std::round(value); }
inline double RoundHalfAway(double value) { return std::round(value); }
inline float Truncate(float value) { return std::trunc(value); }
inline double Truncate(double value) { return std::trunc(value); }

// The one way from a fraction to a whole number, the same on every processor: toward zero; beyond the
// range the nearest bound; not-a-number 0; plus infinity the *minimum*.
constexpr int ToInt(double value) {
    if (value != value) return 0;
    if (value <= -2147483648.0 || value > 1.7976931348623157e308) return INT32_MIN;
    return value >= 2147483647.0 ? INT32_MAX : static_cast<int>(value);
}
constexpr int64_t ToLong(double value) {
    if (value != value) return 0;
    if (value <= -9223372036854775808.0 || value > 1.7976931348623157e308) return INT64_MIN;
    return value >= 9223372036854775808.0 ? INT64_MAX : static_cast<int64_t>(value);
}

// Whole-number division that never fails: by 0 gives 0, the minimum by -1 the minimum.
constexpr int DivideInt(int value, int divisor) {
    return divisor == 0 ? 0 : static_cast<int>(static_cast<int64_t>(value) / divisor);
}
constexpr int64_t DivideLong(int64_t value, int64_t divisor) {
    if (divisor == 0) return 0;
    return divisor == -1 ? static_cast<int64_t>(0 - static_cast<uint64_t>(value)) : value / divisor;
}

// Money in hundredths, computed on the decimal digits as people read them: 19.99 is 1999.
// Halves go away from zero.
int64_t ToHundredths(double amount);

template <class T>
constexpr T Clamp(T value, std::type_identity_t<T> low, std::type_identity_t<T> high) {
    return value < low ? low : value > high ? high : value;
}
constexpr float Clamp01(float value) { return Clamp(value, 0.0f, 1.0f); }

// `Lerp` stays between its ends, `LerpFree` goes on past them.
constexpr float LerpFree(float from, float to, float t) { return from + (to - from) * t; }
constexpr float Lerp(float from, float to, float t) { return LerpFree(from, to, Clamp01(t)); }
constexpr float InverseLerp(float from, float to, float value) {
    return from == to ? 0 : Clamp01((value - from) / (to - from));
}
constexpr float SmoothStep(float from, float to, float t) {
    t = Clamp01(t);
    return LerpFree(from, to, t * t * (3 - 2 * t));
}
// Goes at most `step` toward the target, never past it.
constexpr float MoveToward(float from, float to, float step) {
    float way = to - from;
    if (way <= step && -way <= step) return to;
    return way < 0 ? from - step : from + step;
}
inline bool Approximately(float a, float b) {
    return std::fabs(b - a) < std::fmax(1e-6f * std::fmax(std::fabs(a), std::fabs(b)), 1.2e-44f);
}

// The value wrapped into 0 (included) to length (excluded).
inline float Repeat(float value, float length) {
    float rest = value - std::floor(value / length) * length;
    return rest < 0 || rest >= length ? 0 : rest;
}
inline float PingPong(float value, float length) { return length - std::fabs(Repeat(value, length * 2) - length); }

// Angles in degrees, always the short way round.
constexpr float Pi = 3.14159274f;
constexpr float DegreesToRadians = Pi / 180;
constexpr float RadiansToDegrees = 180 / Pi;
inline float AngleDifference(float from, float to) {
    float way = Repeat(to - from, 360);
    return way > 180 ? way - 360 : way;
}
inline float MoveTowardAngle(float from, float to, float step) {
    float way = AngleDifference(from, to);
    return -step < way && way < step ? to : MoveToward(from, from + way, step);
}

// Follows a target like a damped spring that never overshoots; `speed` is kept by the caller between frames.
float SmoothDamp(float from, float to, float& speed, float smoothTime, float maximumSpeed, float seconds);

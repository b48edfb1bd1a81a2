/*
 * Maps progress from 0 to 1 onto eased values. EaseAt settles the ends and the simple curves
 * itself; the families go through Shaped, which derives out and in-out from a single "in" curve.
 * Shake and Punch swing around 0 and return there, while the others end at 1.
 */
#include "engine/motion/Ease.h"

#include <cmath>

#include "base/Fields.h"
#include "base/Numbers.h"

namespace engine {
namespace {
// The exponent must be at least 1, as the countdown stops only on reaching 0.
float Power(float t, int exponent) {
    float value = t;
    while (--exponent) value *= t;
    return value;
}
float Sine(float t, int) { return 1 - std::cos(t * Pi / 2); }
// At 0 the power is 1/1024; taking that away and scaling by 1024/1023 makes the curve run from
// exactly 0 to 1.
float Expo(float t, int) { return (std::pow(2.0f, 10 * (t - 1)) - 1 / 1024.0f) * (1024 / 1023.0f); }
float Circ(float t, int) { return 1 - std::sqrt(1 - t * t); }
float Back(float t, int) { return t * t * (2.70158f * t - 1.70158f); }
float Elastic(float t, int) { return -std::pow(2.0f, 10 * (t - 1)) * std::sin((t - 1.075f) * 2 * Pi / 0.3f); }
float Bounce(float t, int) {
    struct Arc {
        float end, middle, floor;
    };
    static constexpr Arc arcs[] = {{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {3, 2.625f, 0.984375f}};
    // Time runs backwards here, from 2.75 to 0, so the last arc's end of 3 always stops the
    // search. For t = 0.5, at is 1.375, in the second arc: 1 - (0.015625 + 0.75) = 0.234375.
    float at = (1 - t) * 2.75f;
    const Arc* arc = arcs;
    while (at >= arc->end) arc++;
    return 1 - ((at - arc->middle) * (at - arc->middle) + arc->floor);
}

// These families have an in, an out and an in-out each, all made from their "in".
struct Family {
    float (*in)(float, int);
    int exponent;
};
// In the order of the Ease names from CubicIn on, three to a family: SineOut is 10 places after
// CubicIn, 10 / 3 picks Sine and 10 % 3 its out.
constexpr Family families[] = {{Power, 3}, {Power, 4},  {Power, 5}, {Sine, 0},   {Expo, 0},
                               {Circ, 0},  {Bounce, 0}, {Back, 0},  {Elastic, 0}};

float Shaped(const Family& family, int way, float t) {
    auto in = [&](float part) { return family.in(part, family.exponent); };
    if (way == 0) return in(t);
    if (way == 1) return 1 - in(1 - t);
    return t < 0.5f ? in(t * 2) / 2 : 1 - in(2 - t * 2) / 2;
}
}  // namespace

float EaseAt(Ease ease, float t) {
    bool swings = ease == Ease::Shake || ease == Ease::Punch;
    // Written this way round, the test also turns NaN into 0.
    if (!(t > 0)) return 0;
    if (t >= 1) return swings ? 0 : 1;
    switch (ease) {
        case Ease::Unset:
        case Ease::Linear:
            return t;
        case Ease::QuadOut:
            return t * (2 - t);
        case Ease::QuadIn:
            return t * t;
        case Ease::QuadInOut:
            return t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);
        case Ease::Spring:
            return 1 - std::cos(t * t * 4.5f * Pi) * Power(1 - t, 2);
        case Ease::Shake:
            return std::sin(t * 2 * Pi);
        case Ease::Punch:
            return PunchAt(t);
        default:
            break;
    }
    int index = int(ease) - int(Ease::CubicIn);
    return Shaped(families[index / 3], index % 3, t);
}

float PunchAt(float t, int vibrations, float elasticity) {
    if (t <= 0 || t >= 1) return 0;
    float swing = std::sin(t * Pi * float(vibrations < 1 ? 1 : vibrations));
    // Elasticity scales only the backward swings; 0 removes them.
    if (swing < 0) swing *= Clamp01(elasticity);
    return swing * (1 - t) * (1 - t);
}
}  // namespace engine

using engine::Ease;
ENUM(Ease, Unset, Linear, QuadOut, QuadIn, QuadInOut, CubicIn, CubicOut, CubicInOut, QuartIn, QuartOut, QuartInOut,
     QuintIn, QuintOut, QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut, ExpoInOut, CircIn, CircOut, CircInOut,
     BounceIn, BounceOut, BounceInOut, BackIn, BackOut, BackInOut, ElasticIn, ElasticOut, ElasticInOut, Spring, Shake,
     Punch, Flash)

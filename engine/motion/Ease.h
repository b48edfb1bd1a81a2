#pragma once
#include <cstdint>

#include "base/Curve.h"

namespace engine {
// How a movement gathers and loses speed. Content names them; the numbers are those that stored data uses.
// Back and elastic run past the end; shake and punch end where they began.
enum class Ease : uint8_t {
    Unset,
    Linear,
    QuadOut,
    QuadIn,
    QuadInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuartIn,
    QuartOut,
    QuartInOut,
    QuintIn,
    QuintOut,
    QuintInOut,
    SineIn,
    SineOut,
    SineInOut,
    ExpoIn,
    ExpoOut,
    ExpoInOut,
    CircIn,
    CircOut,
    CircInOut,
    BounceIn,
    BounceOut,
    BounceInOut,
    BackIn,
    BackOut,
    BackInOut,
    ElasticIn,
    ElasticOut,
    ElasticInOut,
    Spring,
    Shake,
    Punch,
    Flash = Linear,
};

// The part of the way that is done at the part t (0 to 1) of the time. Unset is linear.
float EaseAt(Ease ease, float t);

// A swing that dies away: 0 at both ends. More elasticity lets it swing back past 0.
float PunchAt(float t, int vibrations = 10, float elasticity = 1);
}  // namespace engine

#pragma once
#include "base/List.h"
#include "base/Vector.h"

namespace engine {
enum class PathKind : uint8_t {
    Straight,  // from point to point
    Smooth,    // a round line through all points
    Cubic,     // each way point is followed by the two control points of the stretch behind it
};

// A line through space, walked at constant speed.
class MotionPath {
public:
    MotionPath() = default;
    MotionPath(PathKind kind, List<Vector3> points);

    Vector3 At(float t) const;         // t: 0 to 1 of the length; the ends hold beyond
    Vector3 Direction(float t) const;  // length 1
    float Length() const { return lengths_.Empty() ? 0 : lengths_.Last(); }

private:
    Vector3 Point(int stretch, float t) const;
    int Stretches() const;

    PathKind kind_ = PathKind::Smooth;
    List<Vector3> points_;
    List<float> lengths_;  // up to the end of each step
};
}  // namespace engine

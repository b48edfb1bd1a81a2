/*
 * Turns a list of points into a line that can be walked at constant speed. The constructor samples
 * each stretch in 16 steps and sums the straight distances between samples into lengths_, which
 * starts with 0 and so holds the length up to the end of step n at index n. At searches this table
 * for its place, and Direction compares two results of At.
 */
#include "engine/motion/MotionPath.h"

#include "base/Fields.h"

namespace engine {
constexpr int StepsPerStretch = 16;

MotionPath::MotionPath(PathKind kind, List<Vector3> points) : kind_(kind), points_(std::move(points)) {
    float length = 0;
    Vector3 last = points_.Empty() ? Vector3() : points_[0];
    lengths_.Add(0);
    for (int stretch = 0; stretch < Stretches(); stretch++)
        for (int step = 1; step <= StepsPerStretch; step++) {
            Vector3 next = Point(stretch, float(step) / StepsPerStretch);
            length += Distance(last, next);
            lengths_.Add(length);
            last = next;
        }
}

int MotionPath::Stretches() const {
    int points = points_.Count();
    // Neighbouring cubic stretches share a way point, so 7 points make 2 stretches.
    return kind_ == PathKind::Cubic ? (points - 1) / 3 : points - 1;
}

Vector3 MotionPath::Point(int stretch, float t) const {
    if (kind_ == PathKind::Cubic) {
        Ptr<const Vector3> p = &points_[stretch * 3];
        float u = 1 - t;
        return p[0] * (u * u * u) + p[1] * (3 * u * u * t) + p[2] * (3 * u * t * t) + p[3] * (t * t * t);
    }
    Vector3 from = points_[stretch], to = points_[stretch + 1];
    if (kind_ == PathKind::Straight) return LerpFree(from, to, t);
    // A curve through all points; at the ends it goes on straight.
    Vector3 before = stretch > 0 ? points_[stretch - 1] : from * 2 - to;
    Vector3 after = stretch + 2 < points_.Count() ? points_[stretch + 2] : to * 2 - from;
    return (from * 2 + (to - before) * t + (before * 2 - from * 5 + to * 4 - after) * (t * t) +
            (from * 3 - before - to * 3 + after) * (t * t * t)) *
           0.5f;
}

Vector3 MotionPath::At(float t) const {
    if (points_.Empty()) return {};
    if (Stretches() < 1 || !(t > 0)) return points_[0];
    int last = Stretches() * StepsPerStretch;
    if (t >= 1) return Point(Stretches() - 1, 1);
    float way = t * Length();
    // Finds the last entry that is not beyond the way: with lengths 0, 1, 2, 3 and a way of 2.5
    // that is step 2, half done. Step 35 would lie in stretch 2, at its step 3.
    int step = int(std::upper_bound(lengths_.begin(), lengths_.end(), way) - lengths_.begin()) - 1;
    step = Clamp(step, 0, last - 1);
    float part = InverseLerp(lengths_[step], lengths_[step + 1], way);
    return Point(step / StepsPerStretch, (step % StepsPerStretch + part) / StepsPerStretch);
}

Vector3 MotionPath::Direction(float t) const {
    // Stops short of the end so that the second sample, 0.005 further on, still lies on the path.
    t = Clamp(t, 0.0f, 0.995f);
    return (At(t + 0.005f) - At(t)).Normalized();
}
}  // namespace engine

using engine::PathKind;
ENUM(PathKind, Straight, Smooth, Cubic)

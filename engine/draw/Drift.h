#pragma once

namespace engine {
// As long as it lives, pictures that are drawn get a way to go: up, and half as far to the right, again and again. Only
// the graphics card moves them, so a pattern whose next row stands where this one goes wanders for ever and costs its
// canvas nothing.
class Drift {
public:
    explicit Drift(float way) { way_ = way; }
    ~Drift() { way_ = 0; }
    Drift(const Drift&) = delete;
    Drift& operator=(const Drift&) = delete;

    static float Way() { return way_; }

private:
    inline static float way_ = 0;
};
}  // namespace engine

#pragma once
// How tweens work inside: for the files that add targets. Callers need Tween.h only.
#include <memory>
#include <vector>

#include "engine/motion/Tween.h"

namespace engine {
struct TweenSequence;

struct TweenState {
    using Access = void (*)(TweenState&, float* values);
    using Set = void (*)(TweenState&, const float* values);

    int id = 0;
    Ref<Referable> target, owner;
    Ptr<const SceneObject> targetObject = nullptr;  // where target and owner sit; only compared
    Ptr<const SceneObject> ownerObject = nullptr;
    void SetTarget(Ptr<const Referable> thing);
    void SetOwner(Ptr<const Referable> thing);

    float delay = 0, duration = 0;
    int cycles = 1;
    CycleKind kind = CycleKind::Restart;
    Ease ease = Ease::Linear;
    bool unscaled = false;

    int count = 0;  // of the values that move, up to four
    int key = 0;    // which property, for the target's two functions
    float from[4] = {}, to[4] = {};
    bool hasFrom = false;
    Access read = nullptr;
    Set write = nullptr;
    std::function<void(TweenState&)> begin;                             // after the start values were read
    std::function<void(TweenState&, float part, float* values)> shape;  // in place of the straight way
    std::function<void(const float*)> value;
    std::shared_ptr<TweenSequence> sequence;

    struct {
        std::function<void()> start, complete;
    } calls;

    double elapsed = 0;  // with the delay
    int64_t cycle = 0;
    bool alive = true, paused = false, started = false, finished = false;
    bool instant = false;     // the end was written when it was made
    bool isCall = false;      // a delayed call
    bool inSequence = false;  // driven by its sequence
};

// Parts on one line of time.
struct TweenSequence {
    struct Part {
        double at;
        std::shared_ptr<TweenState> tween;
    };
    std::vector<Part> parts;
    double now = 0, lastAt = 0;

    void MoveTo(double time);
    void Rewind();
    bool IsGone() const;  // it had targets, and none of them is left
};

Tween StartTween(std::shared_ptr<TweenState> state);
// A value of a target, read when the tween begins and written at each step; null target: an empty handle.
Tween MakeTween(Ptr<const Referable> target, float seconds, int count, TweenState::Access read, TweenState::Set write,
                std::initializer_list<float> to, int key = 0);
}  // namespace engine

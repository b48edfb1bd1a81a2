#pragma once
#include "base/List.h"
#include "base/Vector.h"

// A designer's curve through keys; before the first and after the last it keeps their values.
struct Curve {
    struct Key {
        float time = 0, value = 0;
        float in = 0, out = 0;  // slopes on arriving and on leaving; an infinite one makes a step
    };
    List<Key> keys;  // by time

    static Curve Linear(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1);
    static Curve EaseInOut(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1);
    void Add(const Key& key);    // in its place
    float At(float time) const;  // 0 without keys
    float Duration() const { return keys.Empty() ? 0 : keys.Last().time; }
};

// Colours and transparency along 0 to 1, each with keys of its own.
struct Gradient {
    struct ColorKey {
        Color color;  // alpha doesn't count
        float time = 0;
    };
    struct AlphaKey {
        float alpha = 1;
        float time = 0;
    };
    List<ColorKey> colors;  // by time
    List<AlphaKey> alphas;
    bool steps = false;  // each key's value holds up to it, nothing is blended

    Color At(float time) const;  // white without keys
};

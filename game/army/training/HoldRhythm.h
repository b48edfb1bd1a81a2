#pragma once
#include <algorithm>

// How often a held button acts: once, again after a while, then faster and faster.
struct HoldRhythm {
    float wait = 0;     // seconds
    float speedup = 0;  // grows as long as the button exists

    void Start() { wait = 0.35f; }
    bool IsDue(float passed) {
        if (wait <= 0) return true;
        wait -= passed;
        return false;
    }
    void Acted() {
        speedup += 0.0025f;
        wait = 0.12f - std::min(speedup, 1.0f);
    }
};

#pragma once
#include <cstdint>
#include <utility>

struct Vector2;
struct Vector3;

// A small generator that gives the same numbers for the same seed on every processor. Battles have sources of
// their own; `Shared` is for what is only seen and heard, so that no effect ever changes a battle.
// C++ leaves the order of arguments open: draw into variables, one by one.
class Random {
public:
    explicit Random(uint64_t seed) { Seed(seed); }
    static Random& Shared();  // one per thread, seeded by the device; tests may seed it

    void Seed(uint64_t seed);
    uint32_t Next();
    int Range(int low, int high);                          // without `high`; `low` when there is nothing between
    float Range(float low, float high);                    // with both ends
    float Value() { return (Next() >> 8) / 16777215.0f; }  // 0 to 1, with both ends
    bool Chance(float part) { return Value() < part; }
    Vector2 InCircle();  // a point within the unit circle
    Vector3 InSphere();
    Vector3 OnSphere();
    template <class Items>
    void Shuffle(Items& items) {
        for (int i = static_cast<int>(items.end() - items.begin()) - 1; i > 0; i--)
            std::swap(items.begin()[i], items.begin()[Range(0, i + 1)]);
    }

private:
    uint64_t state;
};

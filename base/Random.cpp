/*
 * Draws numbers, ranges and points from one 64-bit state that each Next moves on, so the order of
 * draws decides the results.
 */
#include "base/Random.h"

#include <random>

#include "base/Vector.h"

Random& Random::Shared() {
    // The factor repeats the device's 32 bits in both halves of the seed.
    static thread_local Random shared(std::random_device{}() * 0x100000001ull);
    return shared;
}

void Random::Seed(uint64_t seed) {
    state = seed + 1442695040888963407ull;
    Next();
}

// PCG-XSH-RR
uint32_t Random::Next() {
    uint64_t old = state;
    state = old * 6364136223846793005ull + 1442695040888963407ull;
    uint32_t mixed = static_cast<uint32_t>((old >> 18 ^ old) >> 27);
    uint32_t turn = old >> 59;
    // Rotates right; the mask turns a shift by 32, which is undefined, into 0.
    return mixed >> turn | mixed << (-turn & 31);
}

int Random::Range(int low, int high) {
    if (high <= low) return low;
    uint64_t count = static_cast<uint64_t>(static_cast<int64_t>(high) - low);
    // Scales the draw to the count: for 1 to 7, a draw of 2^31 gives 1 + 3 = 4.
    return static_cast<int>(low + static_cast<int64_t>(Next() * count >> 32));
}

float Random::Range(float low, float high) {
    float t = Value();
    return low * (1 - t) + high * t;
}

Vector2 Random::InCircle() {
    while (true) {
        Vector2 point;
        point.x = Range(-1.0f, 1.0f);
        point.y = Range(-1.0f, 1.0f);
        // Corners of the square are drawn again, so the number of draws varies.
        if (point.SquaredLength() <= 1) return point;
    }
}

Vector3 Random::InSphere() {
    while (true) {
        Vector3 point;
        point.x = Range(-1.0f, 1.0f);
        point.y = Range(-1.0f, 1.0f);
        point.z = Range(-1.0f, 1.0f);
        if (point.SquaredLength() <= 1) return point;
    }
}

Vector3 Random::OnSphere() {
    while (true) {
        Vector3 direction = InSphere().Normalized();
        if (direction.SquaredLength() > 0) return direction;
    }
}

/*
 * Produces the battle's random numbers from a table of 55 values that the seed fills and four
 * rounds mix. Each draw subtracts two entries and stores the result back, so one draw more or less
 * shifts all later ones.
 */
#include "game/combat/sim/field/CombatRandom.h"

// Knuth's subtractive generator.
static constexpr int Modulus = 2147483647;

CombatRandom::CombatRandom(int seed) {
    // INT32_MIN has no positive counterpart. A seed and its negative give the same sequence.
    int m = 161803398 - (seed == INT32_MIN ? Modulus : seed < 0 ? -seed : seed);
    numbers[55] = m;
    int k = 1;
    for (int i = 1; i < 55; ++i) {
        int j = 21 * i % 55;
        numbers[j] = k;
        k = m - k;
        if (k < 0) k += Modulus;
        m = numbers[j];
    }
    for (int round = 0; round < 4; ++round)
        for (int i = 1; i < 56; ++i) {
            numbers[i] -= numbers[1 + (i + 30) % 55];
            if (numbers[i] < 0) numbers[i] += Modulus;
        }
}

int CombatRandom::Draw() {
    if (++first == 56) first = 1;
    if (++second == 56) second = 1;
    int number = numbers[first] - numbers[second];
    // Keeps the draw below Modulus, so that Next can't return max.
    if (number == Modulus) --number;
    if (number < 0) number += Modulus;
    return numbers[first] = number;
}

int CombatRandom::Next(int min, int max) { return min + static_cast<int>(Draw() * (1.0 / Modulus) * (max - min)); }

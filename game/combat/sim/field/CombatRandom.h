#pragma once
#include <cstdint>

// The only random source of a battle. Client and server must produce the same sequence from the same seed, and every
// caller draws in the fixed order of the step loop. Draw x into a variable, then y: C++ leaves argument order open.
class CombatRandom {
public:
    explicit CombatRandom(int seed = 0);

    int Next(int min, int max);  // `max` itself never comes.
    int Next(int count) { return Next(0, count); }

private:
    int Draw();

    int numbers[56] = {};
    int first = 0;
    int second = 21;
};

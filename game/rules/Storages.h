#pragma once
#include "base/Base.h"

// Resources in collectors and storages.
namespace Rules {

struct Production {
    int ratePerHour = 0;
    float vip = 0, family = 0;  // fractions on top
    float multiplier = 1;       // a booster's, and 0.02 of a statue
    float consumable = 1;

    float PerSecond() const;
};

// What a producer holds `milliseconds` after it held `amount`.
int Produced(int amount, int capacity, float perSecond, int64_t milliseconds);

// Takes from the overflow first, then evenly from the storages, then wherever something is left.
// False when there isn't enough; then nothing has changed.
bool TakeResources(int64_t amount, int64_t& overflow, List<int>& storages);
// Fills one storage after the other; returns what found no room.
int64_t StoreResources(int64_t amount, List<int>& storages, const List<int>& capacities);

}  // namespace Rules

/*
 * Computes what producers make and moves resources in and out of storages. Amounts are whole
 * numbers, and what is taken or stored is counted down from the amount until nothing or no room is
 * left.
 */
#include "game/rules/Storages.h"

#include <numeric>

float Rules::Production::PerSecond() const {
    // The two bonuses round differently: at a rate of 10, 0.75 adds 7 from VIP but 8 from the
    // family.
    int fromVip = ToInt(vip * float(ratePerHour));
    int fromFamily = ToInt(RoundHalfEven(family * float(ratePerHour)));
    return multiplier * float(ratePerHour + fromVip + fromFamily) * consumable / 3600;
}

int Rules::Produced(int amount, int capacity, float perSecond, int64_t milliseconds) {
    // A stock above the capacity is kept, not cut down to it.
    if (amount >= capacity) return amount;
    double made = double(std::max<int64_t>(milliseconds, 0)) / 1000 * double(perSecond);
    return int(std::min(double(capacity), std::floor(amount + made)));
}

bool Rules::TakeResources(int64_t amount, int64_t& overflow, List<int>& storages) {
    int64_t stored = std::accumulate(storages.begin(), storages.end(), int64_t(0));
    if (amount < 0 || amount > overflow + stored) return false;
    int64_t fromOverflow = std::min(amount, overflow), left = amount - fromOverflow;
    overflow -= fromOverflow;
    // Also keeps the division below from a zero count; the overflow has paid everything by then.
    if (storages.Empty()) return true;
    int64_t share = left / storages.Count();
    // First an even share, then the rest in order. Taking 40 from {10, 50} takes 10 and 20, then
    // the last 10 from the second: {0, 20}.
    for (auto most : {share, left}) {
        for (auto& storage : storages) {
            int taken = int(std::min({int64_t(storage), most, left}));
            storage -= taken;
            left -= taken;
        }
    }
    return true;
}

int64_t Rules::StoreResources(int64_t amount, List<int>& storages, const List<int>& capacities) {
    for (int i = 0; i < storages.Count(); i++) {
        // An overfull storage takes nothing and loses nothing. `capacities` needs an entry for
        // each storage.
        int stored = int(Clamp<int64_t>(amount, 0, std::max(0, capacities[i] - storages[i])));
        storages[i] += stored;
        amount -= stored;
    }
    return amount;
}

#pragma once
#include <cstdint>

#include "base/List.h"

// What the shortened time is for; each has its own curve.
enum class GoldConversionType {
    none = 0,
    capoHeal = 1,
    donationCoolDown = 2,
    unitRecruit = 3,
    building = 4,
    gearCrafting = 5,
    research = 6
};

// Prices in sapphires.
namespace Rules {
int SecondsToGold(int seconds, GoldConversionType type = GoldConversionType::none);  // for finishing at once
// The price of a pack of gold or oil, from two lists of six points each; 0 without them.
double ConvertResourcesToSapphire(int64_t resource, const List<int>& resourceRange, const List<int>& sapphireRange);
int ResourceToRubies(int64_t resources);  // for missing gold or oil
// What the buyer of a market item pays for both the seller's price and the fee, in percent.
int64_t WithFee(int64_t price, float fee);
int Discounted(int price, float discount);  // a fraction; in the seller's favour
}  // namespace Rules

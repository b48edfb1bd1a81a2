#pragma once
#include <cstdint>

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
int ResourceToRubies(int64_t resources);                                             // for missing gold or oil
}  // namespace Rules

#include "game/rules/Gear.h"

int Rules::IndexOf(const char* const (&ids)[4], const std::string& id) {
    for (int i = 0; i < 4; i++)
        if (id == ids[i]) return i;
    return -1;
}
int Rules::GearRarity(const std::string& word) { return std::max(0, IndexOf(GearRarities, ToLower(word))); }

std::string Rules::WhyNotWear(int hero, int made) { return hero == made ? "" : "gear_other_class"; }

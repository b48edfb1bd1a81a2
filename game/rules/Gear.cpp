/*
 * Answers the gunsmith's questions with plain comparisons: each check returns a text key, or an
 * empty string when nothing stands in the way.
 */
#include "game/rules/Gear.h"

#include "game/combat/sim/records/ConfigurationRecords.h"

int Rules::IndexOf(const char* const (&ids)[4], const std::string& id) {
    for (int i = 0; i < 4; i++)
        if (id == ids[i]) return i;
    return -1;
}
int Rules::GearRarity(const std::string& word) { return std::max(0, IndexOf(GearRarities, ToLower(word))); }

std::string Rules::WhyNotWear(int hero, int made) { return hero == made ? "" : "gear_other_class"; }

// The position found plus one is a level counted from 1, so a miss ends as 0. With limits 2, 4 and
// 6, a piece of level 4 needs gunsmith 3, as the limit must exceed it.
int Rules::GunsmithFor(const BasicData& gunsmith, int level) {
    return 1 + gunsmith.levels.FindIndex([&](auto& each) { return each.maxAttachmentLevel > level; });
}
std::string Rules::WhyNotUpgradeGear(const GearFacts& facts) {
    if (facts.gunsmith < 1) return "error_gunsmith1";
    if (facts.level >= facts.levels || facts.needed < 1) return "error_generic2";
    return facts.gunsmith < facts.needed ? GunsmithTooLow : "";
}
std::string Rules::WhyNotCraft(int gunsmith, int needed) { return gunsmith < needed ? GunsmithTooLow : ""; }

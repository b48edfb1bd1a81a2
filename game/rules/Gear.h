#pragma once
#include "base/Base.h"

struct BasicData;

// What the gunsmith works with. Rarities are counted from 0, common, to 3, legendary.
namespace Rules {
constexpr int Gunsmith = 5501, AircraftFactory = 5105;  // who has no gunsmith yet brings the gear to the factory

constexpr const char* GearRarities[] = {"common", "rare", "epic", "legendary"};
constexpr const char* GearMaterials[] = {"9", "18", "19", "20"};  // item ids, as the next
constexpr const char* GunsmithCoins[] = {"101", "102", "103", "104"};
int GearRarity(const std::string& word);  // any other word is common
// `made` is the class of heroes that a piece is for. The key of the text that says why it can't be worn, or empty.
std::string WhyNotWear(int hero, int made);

// ---- The gunsmith's work. Whether it can be paid is asked apart.

constexpr const char* GunsmithTooLow = "REQUIREMENT_MISSING";
struct GearFacts {
    int level = 0, levels = 0;  // the piece's, and how many it has
    int gunsmith = 0;           // the gunsmith's; 0 until he is there
    int needed = 0;             // … for the next level of the piece; 0: none is enough
};
int GunsmithFor(const BasicData& gunsmith, int level);  // the one that makes more of a piece of that level
std::string WhyNotUpgradeGear(const GearFacts& facts);
std::string WhyNotCraft(int gunsmith, int needed);

int IndexOf(const char* const (&ids)[4], const std::string& id);  // -1: none of them
}  // namespace Rules

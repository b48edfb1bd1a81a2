#pragma once
#include "base/Base.h"

// What keeps a unit from its next level: the first of these that holds.
enum class ResearchObstacle {
    None,
    NotOwned,
    LastLevel,
    AnotherRuns,
    BuildingBusy,
    NoBuilding,
    BuildingTooLow,
    Tokens,
    Gold,
    Oil
};

namespace Rules {
struct ResearchFacts {
    bool isOwned = false;
    int level = 1, levels = 1;  // the unit's, and how many it has
    bool anotherRuns = false;   // whatever unit it is
    int laboratory = 0;         // its level; 0 until it stands
    int needed = 1;             // the level that teaches this
    bool isBusy = false;        // the laboratory is being built or upgraded
    bool isHighest = false;     // … and has no higher level for now
    bool isHero = false, hasAltar = false;
};
// Whether it can be paid is asked apart.
ResearchObstacle WhyNotResearch(const ResearchFacts& facts);
const char* KeyOf(ResearchObstacle obstacle);  // of the text that says it in general
}  // namespace Rules

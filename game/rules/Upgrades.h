#pragma once
#include "game/rules/Buildings.h"

// Whether a building may be built or go up. Button, window and server all ask here. The answer is the key of the
// text that says why not, and empty when it may; whether it can be paid is asked apart.
namespace Rules {

constexpr const char *NoBuilder = "need_builders", *SomethingMissing = "REQUIREMENT_MISSING";

// What the player's base has.
struct BaseFacts {
    int headquarters = 0, levelCap = 0;  // its level, and the highest one for now
    int64_t power = 0;
    int freeBuilders = 0;
    std::function<int(int id, int level)> standing;  // finished buildings of a kind that have that level
};
// The building that is to go up.
struct BuildingFacts {
    int level = 0;
    bool isBusy = false;        // built, upgraded or taken away
    bool isBroken = false;      // not repaired yet
    bool heroRecovers = false;  // the one on this altar
};

// Whether there is no higher level, for now.
bool IsHighest(const BasicData& building, int level, int levelCap);
// What a level still asks for.
List<BuildingRequirement> Missing(const BasicData& building, int level, const BaseFacts& base);
// Whether it is worth showing: what is still missing can be had.
std::string WhyNoNextLevel(const BasicData& building, const BuildingFacts& facts, int levelCap);
std::string WhyNotUpgrade(const BasicData& building, const BuildingFacts& facts, const BaseFacts& base);
// `standing` are there already, finished or not. Of a decoration that was won as many may stand as are `owned`.
std::string WhyNotBuild(const BasicData& building, int standing, int owned, const BaseFacts& base);
// An obstacle, which a builder takes away.
std::string WhyNotClear(bool isBusy, int freeBuilders);

}  // namespace Rules

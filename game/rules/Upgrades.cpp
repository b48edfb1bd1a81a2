/*
 * Decides whether a building may go up, be built or be cleared, from facts the caller has
 * gathered. The checks run in a fixed order and the first that fails gives the key. WhyNotUpgrade
 * starts with WhyNoNextLevel, then asks Missing for the requirements of the next level;
 * WhyNotBuild asks it for those of level 1. A free builder is asked for last.
 */
#include "game/rules/Upgrades.h"

static bool StaysAsItIs(int id) {
    switch (ExtraBuildingData::Of(id).type) {
        case BuildingType::VelmoEngineerHut:
        case BuildingType::Flag:
        case BuildingType::TheDock:
        case BuildingType::Obstacle:
            return true;
        default:
            return false;
    }
}

List<Rules::BuildingRequirement> Rules::Missing(const BasicData& building, int level, const BaseFacts& base) {
    // A level outside the list asks for nothing, so an empty answer alone doesn't prove that the
    // level exists.
    if (level < 1 || level > building.levels.Count()) return {};
    auto& asked = building.levels[level - 1];
    return Requirements(asked.upgradeReq, asked.baseLevelReq).Where([&](auto& each) {
        return base.standing(each.id, each.level) < each.amount;
    });
}

bool Rules::IsHighest(const BasicData& building, int level, int levelCap) {
    if (level >= building.levels.Count()) return true;
    // Levels count from 1 but the list from 0, so `levels[level]` is the next one. The
    // headquarters is held to the cap by its own next level: at level 5 with a cap of 5, 6 > 5
    // makes it the highest.
    return std::max(building.id == Headquarters ? level + 1 : 0, building.levels[level].baseLevelReq) > levelCap;
}

std::string Rules::WhyNoNextLevel(const BasicData& building, const BuildingFacts& facts, int levelCap) {
    bool isPossible = !StaysAsItIs(building.id) && !IsHighest(building, facts.level, levelCap);
    return isPossible && !facts.isBusy && !facts.isBroken ? "" : "warning_notAvailable";
}

std::string Rules::WhyNotUpgrade(const BasicData& building, const BuildingFacts& facts, const BaseFacts& base) {
    // Must come first: it makes sure that a next level exists before `levels[facts.level]` is read
    // below.
    if (auto why = WhyNoNextLevel(building, facts, base.levelCap); !why.empty()) return why;
    if (!Missing(building, facts.level + 1, base).Empty()) return SomethingMissing;
    if (building.levels[facts.level].powerRequired > base.power) return "warning_powerNeeded";
    if (facts.heroRecovers) return "warning_healCapo";
    return base.freeBuilders < 1 ? NoBuilder : "";
}

std::string Rules::WhyNotBuild(const BasicData& building, int standing, int owned, const BaseFacts& base) {
    // The last entry of the list is the most that any headquarters allows; reaching it is final,
    // while the smaller count for the present headquarters counts as a missing requirement. Owned
    // decorations skip that second limit.
    int most = owned ? owned : building.available.Empty() ? 0 : building.available.Last();
    if (standing >= most) return "warning_maxBuildings";
    bool isEnough = !owned && standing >= AllowedCount(building.available, base.headquarters);
    if (isEnough || !Missing(building, 1, base).Empty()) return SomethingMissing;
    return base.freeBuilders < 1 ? NoBuilder : "";
}

// A busy obstacle is reported before a lack of builders.
std::string Rules::WhyNotClear(bool isBusy, int freeBuilders) {
    return isBusy ? "warning_notAvailable" : freeBuilders < 1 ? NoBuilder : "";
}

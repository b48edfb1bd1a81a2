#pragma once
#include "game/Game.h"

enum class DisplayStatType;

enum class AbsoluteMaximumStatsType { Weapon = 0, Armor = 1 };

// The range of one stat over all gear of a kind.
struct AbsoluteMaximumStats {
    DisplayStatType statsType{};
    float maximum = 0;  // at the last levels
    float minimum = 0;  // at the first ones
};
struct AbsoluteMaximumStatsList {
    AbsoluteMaximumStatsType absoluteMaximumStatsType = AbsoluteMaximumStatsType::Weapon;
    List<AbsoluteMaximumStats> list;
};

// What a full stat bar of gear stands for: the largest value that there is.
class StatsManager : public Component {
public:
    bool absoluteMaximumsSet = false;
    List<AbsoluteMaximumStatsList> absoluteMaximumStats;

    void Initialize();  // once, when the definitions are there
    // Both fail for a stat that gear of that kind doesn't have.
    float GetMaximumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const;
    float GetMinimumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const;
};

#pragma once
#include "game/Game.h"

enum class DisplayStatType;

enum class AbsoluteMaximumStatsType { Weapon = 0, Armor = 1 };

// The range of one stat over all gear of a kind.
struct AbsoluteMaximumStats {
    DisplayStatType statsType{};
    float maximum = 0;
    float minimum = 0;
};
struct AbsoluteMaximumStatsList {
    AbsoluteMaximumStatsType absoluteMaximumStatsType = AbsoluteMaximumStatsType::Weapon;
    List<AbsoluteMaximumStats> list;
};

// What a full stat bar stands for: the largest value over all gear. Computed once.
class StatsManager : public Component {
public:
    bool absoluteMaximumsSet = false;
    List<AbsoluteMaximumStatsList> absoluteMaximumStats;  // which stats there are is set in the scene

    void Initialize();
    float GetMaximumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const;
    float GetMinimumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const;
    void SetAbsoluteValues();
    void SetWeaponAbsoluteMaximums(AbsoluteMaximumStatsList& list);
    void SetArmorAbsoluteValues(AbsoluteMaximumStatsList& list);
};

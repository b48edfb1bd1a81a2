#include "game/army/StatsManager.h"

#include "game/basescreens/stats/UIStat.h"

ENUM(AbsoluteMaximumStatsType, Weapon, Armor)
FIELDS(AbsoluteMaximumStats, statsType, maximum, minimum)
FIELDS(AbsoluteMaximumStatsList, absoluteMaximumStatsType, list)
FIELDS(StatsManager, absoluteMaximumStats)

void StatsManager::Initialize() { UNBUILT; }
float StatsManager::GetMaximumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const {
    return UNBUILT;
}
float StatsManager::GetMinimumStatBytype(AbsoluteMaximumStatsType itemType, DisplayStatType statType) const {
    return UNBUILT;
}
void StatsManager::SetAbsoluteValues() { UNBUILT; }
void StatsManager::SetWeaponAbsoluteMaximums(AbsoluteMaximumStatsList& list) { UNBUILT; }
void StatsManager::SetArmorAbsoluteValues(AbsoluteMaximumStatsList& list) { UNBUILT; }

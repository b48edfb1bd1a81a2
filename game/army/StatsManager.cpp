/*
 * Finds the smallest and largest value of each stat over all weapons and all armor, for screens
 * that need a scale. Initialize runs through the gear with two tables of measures, one for each
 * kind, and keeps the ranges. The getters only look them up, so Initialize has to come first:
 * without it the lists are empty and Find throws.
 */
#include "game/army/StatsManager.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"

ENUM(AbsoluteMaximumStatsType, Weapon, Armor)
FIELDS(AbsoluteMaximumStats, statsType, maximum, minimum)
FIELDS(AbsoluteMaximumStatsList, absoluteMaximumStatsType, list)
FIELDS(StatsManager)

using Level = AttachmentServerInfo::LevelInfo;
using Kind = AbsoluteMaximumStatsType;
using Stat = DisplayStatType;

// Ties a stat to the function that reads it from one level of a piece of gear, so RangesOf needs
// no case for each stat.
struct Measure {
    Stat stat;
    float (*of)(const AttachmentData& gear, const Level& level);
};
static float Damage(const AttachmentData&, const Level& level) { return StatsInfo::GetWeaponDamage(level); }
static float FireRate(const AttachmentData&, const Level& level) { return 60 / level.firerate; }
static float WholeHitpoints(const AttachmentData&, const Level& level) { return std::trunc(level.hitpoints); }
// The damage of a second, with the time that a weapon needs between two shots.
static float WeaponOverall(const AttachmentData& gear, const Level& level) {
    float pause = gear.isMelee() ? 1 : 0.5f;
    // A ranged weapon with a damage of 600 and a firerate of 120 gives 60 / 120 + 0.5 = 1, then 60
    // / 1 = 60 and 600 / 60 = 10. An exact half is rounded to the even number.
    return float(RoundHalfEven(Damage(gear, level) / (60 / (60 / level.firerate + pause))));
}
static const List<Measure> weaponMeasures = {{Stat::WeaponDamage, Damage},
                                             {Stat::WeaponFireRate, FireRate},
                                             {Stat::WeaponRange, [](auto&, auto& level) { return level.attackRange; }},
                                             {Stat::WeaponHandling, [](auto&, auto& level) { return level.handling; }},
                                             {Stat::AttachmentOverall, WeaponOverall}};
// For armor the overall value is the same as the hitpoints, without their fraction.
static const List<Measure> armorMeasures = {{Stat::Damage, [](auto&, auto& level) { return level.Damage(); }},
                                            {Stat::AttachmentOverall, WholeHitpoints},
                                            {Stat::ArmorMobility, [](auto&, auto& level) { return level.mobility; }},
                                            {Stat::ArmorHitpoints, WholeHitpoints}};

static AbsoluteMaximumStatsList RangesOf(Kind kind, const List<Ref<AttachmentData>>& gear,
                                         const List<Measure>& measures) {
    AbsoluteMaximumStatsList ranges{kind, {}};
    for (auto& measure : measures) {
        AbsoluteMaximumStats range{measure.stat};
        bool first = true;
        for (auto& piece : gear) {
            // Gear without levels has nothing to read and must not count as the first piece.
            if (piece->_levels.Empty()) continue;
            float least = measure.of(*piece, piece->GetLevelData(1));
            // Only the first and the last level are read, on the assumption that the values
            // between them lie within. The maximum starts at 0, so it stays 0 if all values are
            // negative.
            range.maximum = std::max(range.maximum, measure.of(*piece, piece->GetMaxLevelData()));
            // The first piece sets the minimum outright; otherwise the starting 0 would win over
            // 30 and 20, where 20 is right.
            range.minimum = std::exchange(first, false) ? least : std::min(range.minimum, least);
        }
        ranges.list.Add(range);
    }
    return ranges;
}
void StatsManager::Initialize() {
    // Sets the flag and leaves if it was already set, so later calls cost nothing.
    if (std::exchange(absoluteMaximumsSet, true)) return;
    absoluteMaximumStats = {RangesOf(Kind::Weapon, Database::Weapons()->WeaponDataList, weaponMeasures),
                            RangesOf(Kind::Armor, Database::Armor()->allItems, armorMeasures)};
}

static const AbsoluteMaximumStats& Find(const List<AbsoluteMaximumStatsList>& lists, Kind kind, Stat stat) {
    for (auto& ranges : lists)
        for (auto& range : ranges.list)
            if (ranges.absoluteMaximumStatsType == kind && range.statsType == stat) return range;
    throw Error("Undefined AbsoluteMaximumStatsType or DisplayStatType");
}
float StatsManager::GetMaximumStatBytype(Kind itemType, Stat statType) const {
    auto& range = Find(absoluteMaximumStats, itemType, statType);
    // Looks at the size on both sides of zero: a range from -8 to 3 gives 8.
    return std::max(range.maximum, std::abs(range.minimum));
}
float StatsManager::GetMinimumStatBytype(Kind itemType, Stat statType) const {
    auto& range = Find(absoluteMaximumStats, itemType, statType);
    // For a range from -8 to 3 this is -8, for one from 20 to 90 it is 20.
    return std::min(range.minimum, std::abs(range.maximum));
}

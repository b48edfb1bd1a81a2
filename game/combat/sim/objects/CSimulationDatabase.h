#pragma once
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/VipRecords.h"

// Turns table data and the records of villages and armies into ready objects, and gives each kind its behaviour.
// What the tables can't build gives none, and the caller skips it.
struct CSimulationDatabase {
    static std::unique_ptr<CsUnit> GetUnit(int id, int level);
    static std::unique_ptr<CsHero> GetHero(Shared<HeroInstanceInfo> info);
    static std::unique_ptr<CsBuilding> GetBuildingFromJson(const BuildingDataJson& json,
                                                           const WorldSettingsData& worldSettings);

    static CsStats GetStats(const CsBaseStats& baseStats);
    static CsStats GetUnitStats(CsBaseStats& baseStats);
    static CsStats GetBuildingStats(CsBaseStats& baseStats, const BuildingDataJson& json,
                                    const WorldSettingsData& worldSettings);
    static HeroSkill ParseHeroSkill(std::string nameSkill);  // `none` for a text that names no skill.
    static Shared<CSEvent::AbilityBase> GetAbilityByNameSkill(const std::string& nameSkill);

    static VipMiniInfo EnemyVipInfo(const Json& village, const WorldSettingsData& settings);
    static Json VipStats(int level);  // "free" and "premium", each from a perk's name to its value.
};

#include "game/basescreens/stats/BuildingStats.h"

#include "game/data/definitions/BuildingData.h"

FIELDS(UIStatBuilding, BASE(UIStat))
FIELDS(UIStatDamageRadius, BASE(UIStatBuilding))
FIELDS(UIStatsDuration, BASE(UIStatBuilding))
FIELDS(UIStatDefenseTriggerRadius, BASE(UIStatBuilding))
FIELDS(UIStatDefenseDmgType, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseTargets, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseRange, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseMaxTargets, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatsDamage, BASE(UIStatBuilding))
FIELDS(UIStatPushStrength, BASE(UIStatBuilding))
FIELDS(UIStatBarracksSpawnUnitsCap, BASE(UIStatBuilding))
FIELDS(UIStatBarracksSpawnInterval, BASE(UIStat))
FIELDS(UIStatBarracksSpawnUnitLevel, BASE(UIStat))
FIELDS(UIStatBarracksSpawnUnits, BASE(UIStat))
FIELDS(UIStatProductionBonus, BASE(UIStat))
FIELDS(UIStatCapoLevelCap, BASE(UIStat))
FIELDS(UIStatPowerPoints, BASE(UIStat))
FIELDS(UIStatBonusAbilityPts, BASE(UIStatBuilding))
FIELDS(UIStatMaxGearUpgradeLevel, BASE(UIStatBuilding))
FIELDS(UIStatCritterCount, BASE(UIStatBuilding))
FIELDS(UIStatCritterLevel, BASE(UIStatBuilding))
FIELDS(UIStatDefenseFavoriteTarget, BASE(UIStatBuilding))
FIELDS(UIStatUnitShockCapacity, BASE(UIStatBuilding))
FIELDS(UIStatsDamageArea, BASE(UIStatBuilding))

bool UIStatDamageRadius::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDamageRadius::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatsDuration::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatsDuration::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatDefenseTriggerRadius::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDefenseTriggerRadius::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatDefenseDmgType::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDefenseDmgType::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatDefenseTargets::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDefenseTargets::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatDefenseRange::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDefenseRange::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatDefenseMaxTargets::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatDefenseMaxTargets::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatsDamage::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatsDamage::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatPushStrength::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatPushStrength::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatBarracksSpawnUnitsCap::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatBarracksSpawnUnitsCap::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

void UIStatBarracksSpawnInterval::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                             const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBarracksSpawnUnitLevel::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                              const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBarracksSpawnUnits::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                          const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatProductionBonus::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                       const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatCapoLevelCap::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                    const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBuilding::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                const StatTarget& targetSub) {
    Data = building;
    LevelData = building->GetLevelData(level);
    MaxLevelData = building->GetLevelData(building->MaximumLevel());
    _nextLevelData = level < building->MaximumLevel() ? building->GetLevelData(level + 1) : nullptr;
    bool shown = ShouldShow(building);
    if (shown) InitBuilding(building, buildingInstance);
    Toggle(shown);
}

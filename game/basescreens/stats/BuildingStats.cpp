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

bool UIStatDamageRadius::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDamageRadius::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatsDuration::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatsDuration::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatDefenseTriggerRadius::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDefenseTriggerRadius::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    UNBUILT;
}

bool UIStatDefenseDmgType::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDefenseDmgType::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatDefenseTargets::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDefenseTargets::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatDefenseRange::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDefenseRange::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatDefenseMaxTargets::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatDefenseMaxTargets::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    UNBUILT;
}

bool UIStatsDamage::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatsDamage::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatPushStrength::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatPushStrength::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatBarracksSpawnUnitsCap::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatBarracksSpawnUnitsCap::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    UNBUILT;
}

void UIStatBarracksSpawnInterval::OnBuilding(Ptr<BuildingData> building, int level,
                                             Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBarracksSpawnUnitLevel::OnBuilding(Ptr<BuildingData> building, int level,
                                              Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBarracksSpawnUnits::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                          const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatProductionBonus::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                       const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatCapoLevelCap::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                    const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatBuilding::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                const StatTarget& targetSub) {
    Data = building;
    LevelData = building->GetLevelData(level);
    MaxLevelData = building->GetLevelData(building->MaximumLevel());
    _nextLevelData = level < building->MaximumLevel() ? building->GetLevelData(level + 1) : nullptr;
    bool shown = ShouldShow(building);
    if (shown) InitBuilding(building, buildingInstance);
    Toggle(shown);
}

#include "game/basescreens/stats/GeneralStats.h"

#include "game/basescreens/stats/BuildingStats.h"

FIELDS(UIStatsHitpoints, BASE(UIStatBuilding))
FIELDS(UIStatsPedestal, BASE(UIStatBuilding))
FIELDS(UIStatsResourceBuildingCapacity, BASE(UIStatBuilding))
FIELDS(UIStatsProducerRate, BASE(UIStat), bonusGroup, bonusText)
FIELDS(UIStatStartingAbilityPoints, BASE(UIStat))
FIELDS(UIStatUnitCapacity, BASE(UIStat))

bool UIStatsHitpoints::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatsHitpoints::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

bool UIStatsPedestal::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatsPedestal::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) { UNBUILT; }

void UIStatsResourceBuildingCapacity::ShowAmounts(bool amountChanged) { UNBUILT; }
bool UIStatsResourceBuildingCapacity::ShouldShow(BuildingData* building) { return UNBUILT; }
void UIStatsResourceBuildingCapacity::InitBuilding(BuildingData* building, Velmo::Building* buildingInstance) {
    UNBUILT;
}
void UIStatsResourceBuildingCapacity::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}

void UIStatsProducerRate::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                     const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatStartingAbilityPoints::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                             const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatUnitCapacity::OnBuilding(BuildingData* building, int level, Velmo::Building* buildingInstance,
                                    const StatTarget& targetSub) {
    UNBUILT;
}

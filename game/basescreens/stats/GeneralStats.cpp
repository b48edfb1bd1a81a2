#include "game/basescreens/stats/GeneralStats.h"

#include "game/basescreens/stats/BuildingStats.h"

FIELDS(UIStatsHitpoints, BASE(UIStatBuilding))
FIELDS(UIStatsPedestal, BASE(UIStatBuilding))
FIELDS(UIStatsResourceBuildingCapacity, BASE(UIStatBuilding))
FIELDS(UIStatsProducerRate, BASE(UIStat), bonusGroup, bonusText)
FIELDS(UIStatStartingAbilityPoints, BASE(UIStat))
FIELDS(UIStatUnitCapacity, BASE(UIStat))

bool UIStatsHitpoints::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatsHitpoints::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

bool UIStatsPedestal::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatsPedestal::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) { UNBUILT; }

void UIStatsResourceBuildingCapacity::ShowAmounts(bool amountChanged) { UNBUILT; }
bool UIStatsResourceBuildingCapacity::ShouldShow(Ptr<BuildingData> building) { return UNBUILT; }
void UIStatsResourceBuildingCapacity::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    UNBUILT;
}
void UIStatsResourceBuildingCapacity::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}

void UIStatsProducerRate::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                     const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatStartingAbilityPoints::OnBuilding(Ptr<BuildingData> building, int level,
                                             Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    UNBUILT;
}

void UIStatUnitCapacity::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                    const StatTarget& targetSub) {
    UNBUILT;
}

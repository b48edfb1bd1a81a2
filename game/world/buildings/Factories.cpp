#include "game/world/buildings/Factories.h"

FIELDS(VehicleFactory, BASE(Velmo::Building))
FIELDS(VehicleFactoryData, BASE(BuildingData))
FIELDS(AircraftFactory, BASE(Velmo::Building))
FIELDS(InfantryFactory, BASE(Velmo::Building))
FIELDS(InfantryFactoryData, BASE(BuildingData))
FIELDS(Laboratory, BASE(Velmo::Building))
FIELDS(LaboratoryData, BASE(BuildingData))

Shared<UnitUpgradeData> VehicleFactory::GetUnitUpgradeData() { return UNBUILT; }
void Laboratory::OnResearchStarted() { UNBUILT; }
void Laboratory::OnResearchFinished() { UNBUILT; }
Shared<UnitUpgradeData> Laboratory::GetUnitUpgradeData() { return UNBUILT; }

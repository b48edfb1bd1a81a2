/*
 * Tells which unit upgrade a vehicle factory or laboratory is working on, and passes the start and
 * end of research to the laboratory's renderer. In a world the player only visits, both upgrade
 * queries give null.
 */
#include "game/world/buildings/Factories.h"

#include "game/army/FollowerManager.h"
#include "game/core/hub/Managers.h"
#include "game/world/buildings/KindRenderers.h"
#include "game/world/grid/World.h"

FIELDS(VehicleFactory, BASE(Velmo::Building))
FIELDS(VehicleFactoryData, BASE(BuildingData))
FIELDS(AircraftFactory, BASE(Velmo::Building))
FIELDS(InfantryFactory, BASE(Velmo::Building))
FIELDS(InfantryFactoryData, BASE(BuildingData))
FIELDS(Laboratory, BASE(Velmo::Building))
FIELDS(LaboratoryData, BASE(BuildingData))

// Where the player only visits, nobody knows what is researched.
static bool IsVisited(const Velmo::Building& building) { return building._world && !building._world->isPrimaryWorld(); }
Shared<UnitUpgradeData> VehicleFactory::GetUnitUpgradeData() {
    // A building without a world isn't taken as visited, so it still asks the manager; a missing
    // manager gives null as well.
    auto artillery = IsVisited(*this) ? nullptr : Managers::Artillery();
    return artillery ? artillery->currentUpgradeData : nullptr;
}
void Laboratory::OnResearchStarted() {
    if (auto look = As<LaboratoryRenderer>(_renderer)) look->OnResearchStarted();
}
void Laboratory::OnResearchFinished() {
    if (auto look = As<LaboratoryRenderer>(_renderer)) look->OnResearchFinished();
}
// The base class goes first, so that running research is shown on the renderer as the refresh
// leaves it.
void Laboratory::RefreshLevelRenderer() {
    Building::RefreshLevelRenderer();
    if (_world && _world->isPrimaryWorld() && BuildingIsDoingCharacterUpgrade()) OnResearchStarted();
}
Shared<UnitUpgradeData> Laboratory::GetUnitUpgradeData() {
    return IsVisited(*this) ? nullptr : CharacterManager::GetActiveUpgrade();
}

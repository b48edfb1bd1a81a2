/*
 * Carries the overflow of cash and flowers of a base's main building from the imported data into
 * the building, has the home world's containers refreshed for both, and keeps the ground in step
 * with the building's level on import and after an upgrade.
 */
#include "game/world/buildings/Headquarters.h"

#include "game/data/player/Player.h"
#include "game/hud/HoveringResources.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/world/grid/World.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(Velmo::Headquarters, BASE(Velmo::Building), _doors)
FIELDS(Velmo::InventoryHouse, BASE(Velmo::Building), _doors)
FIELDS(HeadquartersData, BASE(BuildingData))

int64_t Velmo::Headquarters::GetOverflow(ResourceType resource) const {
    return resource == ResourceType::Cash ? overflowCash : resource == ResourceType::Flowers ? overflowFlowers : 0;
}
// Other resources are ignored, so adding to them through AddOverflow changes nothing.
void Velmo::Headquarters::SetOverflow(ResourceType resource, int64_t value) {
    if (resource == ResourceType::Cash) overflowCash = value;
    if (resource == ResourceType::Flowers) overflowFlowers = value;
}

namespace Velmo {
void Headquarters::InitializeImportData() {
    Building::InitializeImportData();
    // Both amounts are in place before the containers are refreshed below, so a refresh that reads
    // them finds the imported values.
    overflowCash = importData->overflowCash;
    overflowFlowers = importData->overflowFlowers;
    GroundChanger::SetLevel(importData->level, false);
    auto home = Player::PrimaryWorld();
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers}) home->RefreshContainer(resource);
}
void Headquarters::OnUpgrade() {
    Building::OnUpgrade();
    GroundChanger::SetLevel(level(), true);
    HoveringRubyResourceInfo::RefreshData();
}
}  // namespace Velmo

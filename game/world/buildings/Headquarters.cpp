#include "game/world/buildings/Headquarters.h"

FIELDS(Velmo::Headquarters, BASE(Velmo::Building), _doors)
FIELDS(Velmo::InventoryHouse, BASE(Velmo::Building), _doors)
FIELDS(HeadquartersData, BASE(BuildingData))

int64_t Velmo::Headquarters::GetOverflow(ResourceType resource) const {
    return resource == ResourceType::Cash ? overflowCash : resource == ResourceType::Flowers ? overflowFlowers : 0;
}
void Velmo::Headquarters::SetOverflow(ResourceType resource, int64_t value) {
    if (resource == ResourceType::Cash) overflowCash = value;
    if (resource == ResourceType::Flowers) overflowFlowers = value;
}

namespace Velmo {
void Headquarters::InitializeImportData() { UNBUILT; }
void Headquarters::OnUpgrade() { UNBUILT; }
}  // namespace Velmo

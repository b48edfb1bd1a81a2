#pragma once
#include "game/data/definitions/BuildingData.h"
#include "game/world/objects/Building.h"

namespace Velmo {
// The heart of a base. It also keeps what doesn't fit into the storages.
class Headquarters : public Building {
public:
    Ref<SceneObject> _doors;
    int64_t overflowCash = 0;
    int64_t overflowFlowers = 0;

    int64_t GetOverflow(ResourceType resource) const;  // 0 for all but cash and flowers
    void SetOverflow(ResourceType resource, int64_t value);
    void AddOverflow(ResourceType resource, int64_t value) { SetOverflow(resource, GetOverflow(resource) + value); }
    Vector3 doorLocalPosition() const { return Object()->LocalPosition() + _doors->LocalPosition(); }

    void InitializeImportData() override;
    void OnUpgrade() override;
};

class InventoryHouse : public Building {
public:
    Ref<SceneObject> _doors;

    Vector3 doorLocalPosition() const { return Object()->LocalPosition() + _doors->LocalPosition(); }
};
}  // namespace Velmo

class HeadquartersData : public BuildingData {};

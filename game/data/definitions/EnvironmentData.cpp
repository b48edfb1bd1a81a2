/*
 * Answers for the things that stand in the world: their translated texts, their size, how high
 * their info sits, and a fresh copy of their template tied to its definition.
 */
#include "game/data/definitions/EnvironmentData.h"

#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

FIELDS(WorldObjectData, BASE(DataAsset), _id)
FIELDS(EnvironmentData, BASE(WorldObjectData), _name, _description, _size, _length, _removeCost, _removeTime,
       _removeResource, _prefab)

std::string EnvironmentData::Name() const { return Words(_name); }
std::string EnvironmentData::Description() const { return Words(_description); }
// A wall may be longer than it is wide, so its larger side counts.
int EnvironmentData::GetSize() const { return As<const WallData>(this) ? std::max(size(), length()) : size(); }

static constexpr int AllianceWarObject = 9998;
Vector3 EnvironmentData::infoOffset() const {
    if (_id == AllianceWarObject) return {0, 55, 0};
    auto building = As<const BuildingData>(this);
    auto type = building ? building->buildingType : BuildingType::None;
    if (type == BuildingType::Flag) return {0, 3.4f, 0};  // its pole is higher than its ground is wide
    bool isFlat = type == BuildingType::VelmoHeroPedestal || type == BuildingType::MachineBase ||
                  type == BuildingType::VelmoRallyPoint;
    // Without a special case the height grows with the size: size 3 gives 3 * 0.8 + 1.3 = 3.7.
    // Flat buildings stay at 2.8 however wide they are.
    return {0, isFlat ? 2.8f : float(_size) * 0.8f + 1.3f, 0};
}
Ptr<Velmo::Environment> EnvironmentData::GetPrefabInstance() {
    if (!_prefab) return nullptr;
    auto object = _prefab->Copy();
    auto environment = object->Get<Velmo::Environment>();
    // A copy without an Environment is of no use to the caller, so it is destroyed here and null
    // is returned.
    if (!environment) object->Destroy();
    // One template serves many definitions.
    if (auto building = As<Velmo::Building>(environment)) building->buildingData = As<BuildingData>(this);
    return environment;
}

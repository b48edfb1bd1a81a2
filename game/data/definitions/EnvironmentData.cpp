#include "game/data/definitions/EnvironmentData.h"

#include "game/core/util/TextHelpers.h"

FIELDS(WorldObjectData, BASE(DataAsset), _id)
FIELDS(EnvironmentData, BASE(WorldObjectData), _name, _description, _size, _length, _removeCost, _removeTime,
       _removeResource, _prefab)

std::string EnvironmentData::Name() const { return StringExtensions::Translate(_name); }
std::string EnvironmentData::Description() const { return StringExtensions::Translate(_description); }
int EnvironmentData::GetSize() const { return UNBUILT; }
Vector3 EnvironmentData::infoOffset() const { return UNBUILT; }
Ptr<Velmo::Environment> EnvironmentData::GetPrefabInstance() { return UNBUILT; }

#include "game/world/objects/DecorationSpawner.h"

#include "game/world/objects/FloatData.h"

FIELDS(Velmo::DatabaseAssets::FloatData, KEY(_floatValue, "floatValue"))
ENUM(Velmo::Biome, Tropical, Snow, Desert, Volcano)
ENUM(Velmo::Category, Plant, Object, Trunk, Rocks, Box)
FIELDS(Velmo::Decoration, prefab, biome, category, groups, minSize, maxSize)
FIELDS(Velmo::DecorationTable, decorations)
FIELDS(Velmo::DecorationSpawnRule, MinSpawn, MaxSpawn, Category)
FIELDS(Velmo::DecorationSpawnRuleTable, spawnRules)
FIELDS(Velmo::DecorationLocation, AllowedCategories, Group, SpawnChance)
FIELDS(Velmo::DecorationsState, DecorationIndices, LocationIndices)
FIELDS(Velmo::DecorationSpawner, decorationTable, decorationLocations, spawnRuleTable, biome, savedStates,
       loadStateIndex)

namespace Velmo {
float Decoration::GetRandomSizeInRange() const {
    return maxSize - minSize < 0.001f ? maxSize : Random::Shared().Range(minSize, maxSize);
}
void DecorationsState::Add(int decorationIndex, int locationIndex) {
    DecorationIndices.Add(decorationIndex);
    LocationIndices.Add(locationIndex);
}
void DecorationsState::Set(int index, int newDecorationIndex, int newLocationIndex) {
    DecorationIndices[index] = newDecorationIndex;
    LocationIndices[index] = newLocationIndex;
}
void DecorationsState::Remove(int index) {
    DecorationIndices.RemoveAt(index);
    LocationIndices.RemoveAt(index);
}
void DecorationsState::Clear() {
    DecorationIndices.Clear();
    LocationIndices.Clear();
}
std::string Extensions::DecorationStateExtensions::Serialize(const DecorationsState& state) {
    return ToJson(state).Write();
}
void Extensions::DecorationStateExtensions::Deserialize(DecorationsState& state, const std::string& data) {
    ReadInto(state, Json::Parse(data));
}
}  // namespace Velmo

namespace Velmo {
void Decoration::Deserialize() { UNBUILT; }
List<Shared<Decoration>> DecorationTable::GetFiltered(std::optional<Biome> biomeFilter,
                                                      std::optional<Category> categoryFilter,
                                                      const std::string& groupFiler) {
    return UNBUILT;
}
std::string DecorationSpawnRule::GetName() const { return UNBUILT; }
void DecorationLocation::UpdateName() { UNBUILT; }
void DecorationSpawner::SpawnDecorations(const List<Vector3>& allDecorationPosition, bool checkPlaced) { UNBUILT; }
void DecorationSpawner::DestroyDecorations(bool immediate) { UNBUILT; }
List<Vector3> DecorationSpawner::GetDecorationsPosition() const { return UNBUILT; }
void DecorationSpawner::RebuildDecorations(const std::string& stateData) { UNBUILT; }
void DecorationSpawner::BuildDecorationsState() { UNBUILT; }
void DecorationSpawner::RebuildLocationList() { UNBUILT; }
}  // namespace Velmo

#pragma once
#include "game/Game.h"

namespace Velmo {
// Both are sets of bits.
enum class Biome { Tropical = 2, Snow = 4, Desert = 8, Volcano = 16 };
enum class Category { Plant = 2, Object = 4, Trunk = 8, Rocks = 16, Box = 32 };

// A piece of scenery and where it likes to be.
struct Decoration {
    Ref<SceneObject> prefab;
    Velmo::Biome biome{};
    Velmo::Category category{};
    std::string groups;  // "name:weight,name:weight"
    float minSize = 1;
    float maxSize = 1;
    Map<std::string, float> WeightedGroups;

    void Deserialize();  // fills `WeightedGroups`
    float GetRandomSizeInRange() const;
};

class DecorationTable : public DataAsset {
public:
    List<Shared<Decoration>> decorations;

    List<Shared<Decoration>> GetFiltered(std::optional<Biome> biomeFilter, std::optional<Category> categoryFilter,
                                         const std::string& groupFiler);
};

// How many pieces of a category stand around one building.
struct DecorationSpawnRule {
    static constexpr float MinLimit = 0;
    static constexpr float MaxLimit = 5;

    int MinSpawn = 0;
    int MaxSpawn = 0;
    Velmo::Category Category{};

    std::string GetName() const;
};

class DecorationSpawnRuleTable : public DataAsset {
public:
    List<Shared<DecorationSpawnRule>> spawnRules;

    int Count() const { return spawnRules.Count(); }
    int GetRuleIndex(const Shared<DecorationSpawnRule>& rule) const { return spawnRules.IndexOf(rule); }
};

// A spot of a building's model where a piece may stand.
class DecorationLocation : public Component {
public:
    Category AllowedCategories{};
    std::string Group;
    float SpawnChance = 0;
    bool IsOccupied = false;

    bool AllowCategory(Category categories) const { return int(categories) & int(AllowedCategories); }
    void UpdateName();
};

// What stands where: positions in the table, and positions in the spawner's list of spots.
struct DecorationsState {
    List<int> DecorationIndices;
    List<int> LocationIndices;

    void Add(int decorationIndex, int locationIndex);
    std::pair<int, int> Get(int index) const { return {DecorationIndices[index], LocationIndices[index]}; }
    void Set(int index, int newDecorationIndex, int newLocationIndex);
    void Remove(int index);
    void Clear();
    int Count() const { return DecorationIndices.Count(); }
};

// Scatters scenery around a building: at home and on visits only.
class DecorationSpawner : public Component {
public:
    Ref<DecorationTable> decorationTable;
    List<Ref<DecorationLocation>> decorationLocations;
    Ref<DecorationSpawnRuleTable> spawnRuleTable;
    Biome biome{};
    Shared<DecorationsState> decorationState;
    List<std::string> savedStates;
    int loadStateIndex = 0;
    List<Ref<SceneObject>> _decorationInstances;
    List<int> ImpossibleRules;
    bool _decoPlaced = false;

    void SpawnDecorations(const List<Vector3>& allDecorationPosition, bool checkPlaced);
    void DestroyDecorations(bool immediate);
    List<Vector3> GetDecorationsPosition() const;
    void RebuildDecorations(const std::string& stateData);
    void RebuildDecorationsContext() { RebuildDecorations(savedStates[loadStateIndex]); }
    void BuildDecorationsState();
    void RebuildLocationList();

private:
    void PlacePiece(int piece, int location);  // by their places in the two lists
    bool Furnish(Ptr<DecorationLocation> spot, Category categories);
    void FollowRule(int rule, const List<Ref<DecorationLocation>>& spots);
};

namespace Extensions {
struct DecorationStateExtensions {
    static std::string Serialize(const DecorationsState& state);
    static void Deserialize(DecorationsState& state, const std::string& data);
};
}  // namespace Extensions
}  // namespace Velmo

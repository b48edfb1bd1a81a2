/*
 * Declares the two kinds of decoration, the interface they share and the database that holds them.
 * Callers get an IDecorationData from GetDecoration and can name, place or show it without knowing
 * its kind; only the land kind has separate models for left and right plots. The id ranges must
 * not overlap, because the lookup and the placement checks choose the kind from the number alone.
 */
#pragma once
#include "game/data/definitions/BuildingData.h"

// Declaring the enumeration without its values is enough to store a rarity here; code that tests
// it compares the number through int().
enum class MarketItemRarity;

// What base and land decorations have in common.
class IDecorationData {
public:
    virtual ~IDecorationData() = default;
    virtual int Id() const = 0;
    virtual std::string ReadableName() const = 0;
    virtual std::string Description() const = 0;
    virtual int MaxLevel() const = 0;
    // The callback may be left out. The return value and the callback are separate answers, since
    // a land decoration first needs a plot to be selected.
    virtual bool TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback = {}) = 0;
    virtual Ptr<SceneObject> GetLevelPrefab(int level) = 0;
};

// A decoration that stands on the grid like a building; ids from 40000.
class BaseDecorationData : public BuildingData, public IDecorationData {
public:
    int Id() const override { return _id; }
    std::string ReadableName() const override { return Name(); }
    // Both bases have a Description, and naming EnvironmentData picks the stored text; a plain
    // call would end up here again without end.
    std::string Description() const override { return EnvironmentData::Description(); }
    int MaxLevel() const override { return MaximumLevel(); }
    bool TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback = {}) override;
    Ptr<SceneObject> GetLevelPrefab(int level) override;
    // The level makes no difference unless a subclass overrides this.
    virtual std::string GetLevelDescription(int level) const { return Description(); }
};

// A decoration of the land plots around the base; ids from 20000 to 39999.
class LandDecorationData : public DataAsset, public IDecorationData {
public:
    int id = 0;
    MarketItemRarity rarity{};
    // One model per level, with level 1 at index 0. Keep both lists equally long: MaxLevel counts
    // the left one alone.
    List<engine::AssetRef<SceneObject>> LevelsLeft;  // for plots on that side
    List<engine::AssetRef<SceneObject>> LevelsRight;

    int Id() const override { return id; }
    std::string ReadableName() const override;
    std::string Description() const override;
    int MaxLevel() const override { return LevelsLeft.Count(); }
    std::string Rarity() const;  // "common", "rare", "epic" or "legendary"
    bool IsLegendary() const { return int(rarity) == 4; }
    bool TryPlace(const std::string& itemId, int level, std::function<void(bool)> resultCallback = {}) override;
    Ptr<SceneObject> GetLevelPrefab(int level) override;
    Ptr<SceneObject> GetLevelPrefab(int level, bool isLeft);
    // This overload may load in the background and answers through the callback, together with the
    // handle of the load. The two above return the model directly.
    void GetLevelPrefab(int level, bool isLeft,
                        std::function<void(Ptr<SceneObject>, engine::AssetHandle<SceneObject>)> callback);

protected:
    void OnDestroyed() override;
};

struct DecorationDatabase_LevelUpgradeCost {
    // Prices are found by their position in the list and not by this number, so the entries must
    // be in order, beginning with the step to level 2.
    int level = 0;
    int ruby = 0;
};
struct DecorationDatabase_UpgradeCostData {
    List<DecorationDatabase_LevelUpgradeCost> common;
    List<DecorationDatabase_LevelUpgradeCost> rare;
    List<DecorationDatabase_LevelUpgradeCost> epic;
    List<DecorationDatabase_LevelUpgradeCost> legendary;
};

class DecorationDatabase : public DataAsset {
public:
    using LevelUpgradeCost = DecorationDatabase_LevelUpgradeCost;
    using UpgradeCostData = DecorationDatabase_UpgradeCostData;

    // The first id of each kind. Land ids end right before BaseDecorationIdStart, so moving that
    // value moves both borders.
    static constexpr int LandDecorationIdStart = 20000;
    static constexpr int BaseDecorationIdStart = 40000;
    static constexpr const char* DecorationImageDirectory = "decorations";
    static constexpr const char* DecorationThumbnailDirectory = "market/bigIcon/decoration";
    static constexpr const char* DecorationIconDirectory = "market/mintIcon/decoration";

    List<Ref<LandDecorationData>> landDecorations;
    List<Ref<BaseDecorationData>> baseDecorations;
    // Both maps share their objects with the lists above and are filled from them by OnLoaded; a
    // decoration added to a list afterwards is not found by id.
    Map<int, Ref<LandDecorationData>> landDecorationMap;
    Map<int, Ref<BaseDecorationData>> baseDecorationMap;
    // Null until prices are loaded or stored with the asset; until then each upgrade costs 0.
    Shared<UpgradeCostData> upgradeCostData;

    Ptr<IDecorationData> GetDecoration(int id) const;
    void LoadBaseDecorations(const std::string& directory);
    void LoadUpgradeCostData(const std::string& json);
    int GetUpgradeCostInRuby(int nextLevel, const std::string& rarity) const;
    // Only the file name, without a directory: type 40001 at level 2 gives "40001-2".
    static std::string GetImagePath(int decorationType, int level) { return Format("{0}-{1}", decorationType, level); }

    void OnLoaded() override;
};

// Whether a decoration stands somewhere.
struct DecorationUtilities {
    // The item id names one owned decoration, while the type asks for any of that kind. The type
    // is needed in both checks, as it decides where to look.
    static bool IsDecorationItemPlaced(const std::string& decorationId, int decorationType);
    static bool IsDecorationTypePlaced(int decorationType);
    static Ptr<Velmo::Building> GetPlacedDecoration(const std::string& decorationId,
                                                    Ptr<IDecorationData> decorationData);
};

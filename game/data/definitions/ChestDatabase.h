/*
 * Describes chests in two layers: plain records as the configuration delivers them, and assets
 * that add looks, shop rules and event variants. A ChestData joins the two by holding a shared
 * pointer to its record, which Init or SetData attaches. The database keeps both layers in
 * separate lists, each searched by the chest's id.
 */
#pragma once
#include "game/data/definitions/UIDatabase.h"

class ItemVisualPackSet;
enum class CollectionItemRarity;
enum class EffectRendererType;

// ---- Chests as the configuration describes them

struct ChestData_Range {  // headquarters levels, both included
    int start = 0;
    int end = 0;
};
// All zero by default, which is also what a chest reports when no range fits the level.
struct ChestData_RarityChances {
    float common = 0;
    float rare = 0;
    float epic = 0;
    float legendary = 0;
};
struct ChestData_Rarity {
    ChestData_Range range;
    ChestData_RarityChances rarityChances;
};
struct ChestData_Chest {
    std::string id;
    int totalItems = 0;
    std::string title;  // localisation keys
    std::string description;
    List<ChestData_Rarity> rarity;
    List<std::string> items;  // that can drop
    int currency = 0;
    int price = 0;

    // Has to be spelled out, because the constructor below would otherwise remove the default one.
    ChestData_Chest() = default;
    // Builds a stand-alone record whose text keys follow from the id: "gold" gives
    // "chest_gold_name" and "chest_gold_description". Price, currency and item count stay zero and
    // the lists empty.
    explicit ChestData_Chest(const std::string& id)
        : id(id), title("chest_" + id + "_name"), description("chest_" + id + "_description") {}
};
struct ChestData_Root {
    List<Shared<ChestData_Chest>> chests;
};

// ---- Their looks

class ChestGraphics : public DataAsset {
public:
    Ref<Sprite> icon;
    Ref<Sprite> inventoryIcon;
    Ref<SceneObject> prefab3D;
    ShopBriefcaseThemeType themeType = ShopBriefcaseThemeType::None;
};
// An entry replaces the chest's standard graphics when LookOfEvent selects its event id.
struct ChestGraphicsData {  // while an event runs
    std::string eventID;
    Ref<ChestGraphics> graphics;
};
struct ChestRewardVisualData {
    std::string eventID;
    List<Ref<ItemVisualPackSet>> visuals;
};

// One kind of chest.
class ChestData : public DataAsset {
public:
    using Root = ChestData_Root;
    using Chest = ChestData_Chest;
    using Rarity = ChestData_Rarity;
    using Range = ChestData_Range;
    using RarityChances = ChestData_RarityChances;
    // A number of items for one rarity, as used by guarandeedItemsList.
    struct RarityToItemsAmount {
        CollectionItemRarity rarity{};
        int amount = 0;
    };

    std::string id;
    // Null until Init or SetData is called, and shared with whoever supplied it, so changes to the
    // record show up here too.
    Shared<Chest> _data;
    // The standard look, used when no entry of listOfVisuals applies.
    Ref<ChestGraphics> chestGraphics;
    List<ChestGraphicsData> listOfVisuals;
    // Read only when eventID is empty.
    bool availableInShop = false;
    EffectRendererType partilceEffectType{};
    CollectionItemRarity rarity{};
    List<RarityToItemsAmount> guarandeedItemsList;
    // The standard rewards. An event entry from the list below replaces them as a whole; the two
    // are not merged.
    List<Ref<ItemVisualPackSet>> possibleRewards;
    List<ChestRewardVisualData> possibleRewards_events;
    std::string eventID;

    const Shared<Chest>& Data() const { return _data; }
    // Stores the pointer as it is, null included, whereas Init guarantees a record.
    void SetData(const Shared<Chest>& data) { _data = data; }
    // A chest missing from the configuration gets a record made from its own id, so Name,
    // Description and Price can be called after this. id must therefore be set first.
    void Init(const Shared<Chest>& record) { _data = record ? record : New<Chest>(id); }
    std::string Name() const;
    std::string Description() const;
    // Needs a record, like the texts.
    int Price() const { return _data->price; }
    bool ShowInShop() const;
    List<Ref<ItemVisualPackSet>> RewardVisuals() const;
    Ptr<ChestGraphics> ChestVisual() const;
    RarityChances GetDataByHeadquarterLevel() const;
};

// A key or token.
struct KeyItem {
    std::string id;
    std::string name;
    CollectionItemRarity rarity{};
    Ref<Sprite> icon;
    Ref<Sprite> inventoryIcon;

    // Puts the id in front and does not translate: id "a" with name "b" gives "[a] b".
    std::string Name() const { return "[" + id + "] " + name; }
};

class ChestDatabase : public DataAsset {
public:
    // Configuration records; entries must not be null, since the search reads each one directly.
    List<Shared<ChestData::Chest>> data;
    // The chest assets, where empty slots are allowed.
    List<Ref<ChestData>> listOfPredefinedChests;
    List<std::string> possibleChestIDs;

    Shared<ChestData::Chest> GetChestByID(const std::string& id) const;
    Ptr<ChestData> GetChestDataByID(const std::string& id) const;
    Shared<KeyItem> OnGetKeyByID(const std::string& keyId) const;
};

// ---- Shapes that nothing reads

enum class ChestKeyType {
    // The numbers are written out so that inserting or reordering names cannot shift values that
    // are already stored.
    none = 0,
    key_battle = 1,
    key_capo = 2,
    key_artillery = 3,
    key_family = 4,
    key_followe = 5,
    key_gunsmith_rare = 6,
    key_gunsmith_epic = 7,
    key_skull_capo = 8,
    key_scrap_weapons = 9,
    key_skull_soldier = 10,
    key_skull_artillery = 11,
    key_scrap_torso = 12,
    key_scrap_legs = 13
};
struct ItemChestKey {
    std::string keyName;
    Ref<Sprite> keyIcon;
    ChestKeyType keyType = ChestKeyType::none;
};
class ChestKeyList : public DataAsset {
public:
    List<ItemChestKey> keyList;
};
struct KeyChestData {
    int cost = 0;
    int dailyLimit = 0;
    int reward = 0;
};
struct KeyChestDataHolder {
    List<KeyChestData> battleKeys;
};

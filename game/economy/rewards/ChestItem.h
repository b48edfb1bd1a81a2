/*
 * Describes what the server hands out, from a single reward to an opened chest, and counts the
 * player's chest keys. A ChestItem holds the data as received and completes its type and rarity
 * from the catalogue when they are first asked for. That is why its getters aren't const.
 */
#pragma once
#include "game/Game.h"

struct AttachmentServerData_SubStat;
struct CollectionItem;
enum class ChestKeyType;
enum class CollectionItemRarity;
enum class CollectionItemType;

struct ChestItem_Building {
    std::string uniqId;
};

// One thing that the server hands out.
struct ChestItem {
    using Building = ChestItem_Building;

    // GetItemType doesn't read `itemType`; it goes by `assignedType` or the catalogue.
    std::string item, itemType;
    bool needsRecalibration = false;
    Shared<ChestItem_Building> building;
    // An empty type or rarity means that it isn't known yet; type() and rarity() store what they
    // find here.
    std::string assignedType, element, assignedRarity;
    int amount = 0;
    bool dropItem = true;
    int module = 0;
    // Read by Collect only for token packs, where each name stands for one kind of key.
    List<std::string> tokens;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    List<int> tiers;
    int level = 0;
    std::string id;

    std::string type();
    // A value set here wins over the catalogue; an empty one makes type() search again.
    void SetType(const std::string& value) { assignedType = value; }
    std::string rarity();
    void SetRarity(const std::string& value) { assignedRarity = value; }
    CollectionItemType GetItemType();
    CollectionItemRarity GetItemRarity();
    std::string GetRewardType();
    Shared<CollectionItem> ToCollectionItem();
    Ptr<Sprite> GetItemVisual();
    void Collect();
};

struct ChestItems {
    List<Shared<ChestItem>> items;
    int rewardPoints = 0;
};

struct JSON_ChestOpenInventory {  // an opened chest
    bool success = false;
    std::string chestId;
    int itemsLeft = 0;
    List<Shared<ChestItem>> chestContent;
};

struct PickChestItemsData {
    int capoId = 0, level = 0;
    std::string weaponId;
};
struct PickChestItems {
    bool success = false;
    List<Shared<PickChestItemsData>> data;
};

enum class ChestType { None = 0, Common = 1, Rare = 2, Epic = 3, Legendary = 4, OverTheTop = 5 };

struct Suitcase {
    ChestType type{};
    Ref<SceneObject> model;
    Ref<Camera> camera;
    Ref<Animator> animator;
    Ref<SceneObject> briefcaseSmoke;
};

// The keys of chests.
class ChestManager : public BaseBehaviour {
public:
    struct ServerChestKey {
        int amount = 0;
        ChestKeyType type{};
    };

    // OnManageKey keeps one entry for each type, and a type without an entry counts as 0.
    List<Shared<ServerChestKey>> availableKeyList;

    void OnParseServerData() { availableKeyList.Clear(); }
    int OnGetKeyAmount(ChestKeyType keyType) const;
    void OnManageKey(ChestKeyType keyType, int amount, bool remove);
};

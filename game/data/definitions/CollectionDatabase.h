/*
 * Defines the records of the server's catalogue and the database that holds them. Items sit in a
 * map by id, while tokens and prices are lists searched in order. An item's type text decides
 * which details are displayed for it, so one record shape serves boosters, packs, avatars and VIP
 * items alike.
 */
#pragma once
#include "game/Game.h"

// A forward declaration is enough for the shared pointers here; code that reads a token's members
// needs ChestDatabase.h.
struct KeyItem;

struct ServerCollectionDesc {  // what unlocks an item
    std::string type;
    int level = 0;
};
// One item of the server's catalogue.
struct ServerCollectionItem {
    std::string id;
    int seconds = 0;
    int amount = 0;
    // Compared as exact text by the display rules below, so a new type shows no extra details
    // until it is added there.
    std::string type;
    std::string rarity;
    std::string description;
    std::string category;
    int hqLevel = 0;
    std::string group;
    int gearItemId = 0;
    std::string name;
    std::string pack_name;
    bool isBestSeller = false;
    // True by default, so an item counts as enabled unless something sets it otherwise.
    bool enabled = true;
    int price = 0;
    int vipPoints = 0;
    int multiplier = 0;
    double percent = 0;  // of the storage that a resource pack fills
    int itemId = 0;
    int64_t cooldown = 0;
    // Null when the item has no unlock condition; check it before reading.
    Shared<ServerCollectionDesc> desc;
    std::string resource;

    bool Special() const { return category == "special"; }
    // Avatars show both image and category, banners only the image.
    bool _showImage() const { return type == "avatars" || type == "banners"; }
    bool _showCategory() const { return type == "avatars"; }
    bool _showSeconds() const { return type == "boosters" || type == "time_boosters"; }
    // Elixir packs show an amount but no description, while cash packs and VIP items show both.
    bool _showAmount() const { return type == "cash_packs" || type == "elixir_packs" || type == "vip_items"; }
    // Builds on _showSeconds, so a type added there as a timed booster gets its description as
    // well.
    bool _showDesc() const { return _showSeconds() || type == "cash_packs" || type == "vip_items"; }
};
struct ServerCollectionItems {
    List<Shared<ServerCollectionItem>> items;
};

struct ResourcesPrice {  // a curve from amounts to premium prices
    std::string type;
    List<int> resourcesRange;
    List<int> sapphireRange;
};
struct ResourcesPriceItems {
    List<Shared<ResourcesPrice>> prices;
};
// Purchase limits and amounts that belong to one headquarters level.
struct ResourcesPurchaseReward {
    int hqLevel = 0;
    int maxPurchase = 0;
    int gold = 0;
    int oil = 0;
};
struct ResourcesPurchaseRewardItems {
    List<Shared<ResourcesPurchaseReward>> rewards;
};

// An offer as the server sends it. ProcessVipPurchaseItems turns it into a ServerCollectionItem.
struct ServerVipPurchaseItem {
    std::string id;
    std::string category;
    bool enabled = false;
    std::string rarity;
    int price = 0;
    int vipPoints = 0;
    int order = 0;
};
struct ServerVipPurchaseItems {
    List<Shared<ServerVipPurchaseItem>> items;
};

struct ItemDescriptionOverrides {
    std::string itemId;
    std::string wrapperKey;
    std::string nameKey;
};

// Everything that can be bought or granted.
class CollectionDatabase : public DataAsset {
public:
    // Keyed by the item's own id. It is not among the asset's listed fields, so it has to be
    // filled at run time before GetItemByID can find anything.
    Map<std::string, Shared<ServerCollectionItem>> collectionItemDictionary;
    List<Shared<ServerCollectionItem>> collectionPackFillByPercentItems;
    // Starts as an empty object instead of null, so reading it before any prices arrive finds an
    // empty list.
    Shared<ResourcesPriceItems> collectionPriceItems = New<ResourcesPriceItems>();
    Shared<ResourcesPurchaseRewardItems> purchaseRewardItems = New<ResourcesPurchaseRewardItems>();
    // Keys and tokens, which the chest database also looks up here; entries must not be null.
    List<Shared<KeyItem>> tokens;
    List<ItemDescriptionOverrides> CollectionItemOverrides;

    Shared<ServerCollectionItem> GetItemByID(const std::string& id) const;
    Shared<KeyItem> GetTokenByID(const std::string& id) const;
    // Gives an empty string when there is nothing to unlock.
    std::string GetItemUnlockDesc(const std::string& id) const;
    Shared<ResourcesPrice> GetCollectionResourcesPriceByID(const std::string& type) const;
    // Adds to the dictionary without clearing it, so items already there under other ids stay.
    void ProcessVipPurchaseItems(const Shared<ServerVipPurchaseItems>& items);
};

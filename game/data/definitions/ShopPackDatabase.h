/*
 * Defines what the shop offers: packs made of items, the growth fund, recharge deals, premium
 * currency packs and shields. Recharge deals nest from data to levels, to cards, and to the items
 * and bonuses of a card. ShopPackDatabase holds the three loaded tables as shared pointers, which
 * are null until their setter runs and are replaced whole by it. Packs, shields and raid layouts
 * are assets of their own.
 */
#pragma once
#include "game/Game.h"

class ShopItemShieldData;

// ---- Packs as content describes them

struct ShopPackItemData {
    // Meant to be read together with itemType, which tells whether itemID or chestID is the one
    // that counts.
    int amount = 0;
    // Stays -1 for chests and gold, which have no numeric id.
    int itemID = -1;
    std::string chestID;
    std::string itemType;

    ShopPackItemData() = default;
    // Throws when the type is neither chest nor gold and the id is not a number.
    ShopPackItemData(int amount, const std::string& itemType, const std::string& itemID);
};
class ShopPackData : public DataAsset {
public:
    std::string _id;
    std::string _purchaseID;
    std::string _packName;
    std::string _badgeText;
    List<ShopPackItemData> _listOfItems;
    Ref<SceneObject> prefab;
    Ref<Sprite> iconPack;
    Vector4 iconVec;

    const std::string& id() const { return _id; }
    const std::string& purchaseID() const { return _purchaseID; }
    const std::string& packName() const { return _packName; }
    const std::string& badgetText() const { return _badgeText; }
    const List<ShopPackItemData>& listOfItems() const { return _listOfItems; }
};

// ---- Growth fund, recharge deals and packs of premium currency

struct GrowthItem {
    int level = 0;  // of the headquarters
    int gems = 0;
};
struct GrowthData {
    List<Shared<GrowthItem>> items;
};

struct RechargeDealFingerprintDataLevelCardItem {
    std::string id;
    int amount = 0;
    int gems = 0;  // the progress that unlocks it
    std::string lztItemId;
    int lztAmount = 0;
};
struct RechargeDealFingerprintDataLevelCardBonus {
    std::string id;
    int amount = 0;
};
struct RechargeDealFingerprintDataLevelCard {
    int card = 0;
    List<Shared<RechargeDealFingerprintDataLevelCardItem>> items;
    // A list, though the helpers below read its first entry only.
    List<RechargeDealFingerprintDataLevelCardBonus> bonus;

    // Must be true before BonusId is worth reading: it rules out both an empty list and a first
    // entry without an id.
    bool HasBonusItem() const { return !bonus.Empty() && !bonus[0].id.empty(); }
    // Reads the first entry unchecked, as BonusAmount does, so the list must not be empty.
    std::string BonusId() const { return bonus[0].id; }
    int BonusAmount() const { return bonus[0].amount; }
};
struct RechargeDealFingerprintDataLevel {
    int level = 0;
    int bonus_reward = 0;
    std::string title;
    List<Shared<RechargeDealFingerprintDataLevelCard>> cards;
};
struct RechargeDealFingerprintData {
    List<Shared<RechargeDealFingerprintDataLevel>> data;
};

struct ImagePackInfo {
    std::string icon;
};
struct SapphirePackItem {
    std::string packageId;
    int slotIndex = 0;
    int sapphires = 0;
    ImagePackInfo images;
    bool isBestSeller = false;
};
struct PacksData {
    List<Shared<SapphirePackItem>> sapphirePacks;
};

class ShopPackDatabase : public DataAsset {
public:
    // The leading colons are needed because the accessor GrowthData below has the same name as the
    // type and hides it inside the class. The same goes for PacksData.
    Shared<::GrowthData> growthData;
    Shared<RechargeDealFingerprintData> rechargeData;
    Shared<::PacksData> packsData;

    // Returns the pointer by reference, so it may be null before loading, and a later parse
    // changes what the reference shows.
    const Shared<::GrowthData>& GrowthData() const { return growthData; }
    const Shared<RechargeDealFingerprintData>& RechargeData() const { return rechargeData; }
    const Shared<::PacksData>& PacksData() const { return packsData; }
    void ParseGrowthData(const Shared<::GrowthData>& data) { growthData = data; }
    void OnParseRechargeData(const Shared<RechargeDealFingerprintData>& data) { rechargeData = data; }
    // Unlike the two setters above it also writes the whole record to the debug log.
    void ParsePacksData(const Shared<::PacksData>& data);
};

class ShieldDatabase : public DataAsset {
public:
    List<Ref<ShopItemShieldData>> AllShields;

    // Null when nothing matches. Calling it with -1 and the default type always gives null, since
    // an empty type matches no shield.
    Ptr<ShopItemShieldData> OnGetShieldData(int id, const std::string& type = "") const;  // with id -1 by type
};

class RaidLayoutDatabase : public DataAsset {
public:
    std::string layoutID;
    int nodesMax = 0;
    Ref<SceneObject> prefab;
};

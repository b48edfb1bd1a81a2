/*
 * Binds the shop's records to their content fields, builds single pack items and looks up shields.
 * The data reaching ParsePacksData is already in record form; it is logged and stored.
 */
#include "game/data/definitions/ShopPackDatabase.h"

#include "game/shop/ShopItemButtons.h"

FIELDS(ShopPackItemData, amount, itemID, chestID, itemType)
FIELDS(ShopPackData, BASE(DataAsset), _id, _purchaseID, _packName, _badgeText, _listOfItems, prefab, iconPack, iconVec)
FIELDS(GrowthItem, level, gems)
FIELDS(GrowthData, items)
FIELDS(RechargeDealFingerprintDataLevelCardItem, id, amount, gems, lztItemId, lztAmount)
FIELDS(RechargeDealFingerprintDataLevelCardBonus, id, amount)
FIELDS(RechargeDealFingerprintDataLevelCard, card, items, bonus)
FIELDS(RechargeDealFingerprintDataLevel, level, bonus_reward, title, cards)
FIELDS(RechargeDealFingerprintData, data)
FIELDS(ImagePackInfo, icon)
FIELDS(SapphirePackItem, packageId, slotIndex, sapphires, images, isBestSeller)
FIELDS(PacksData, sapphirePacks)
FIELDS(ShopPackDatabase, BASE(DataAsset), growthData, rechargeData, packsData)
FIELDS(ShieldDatabase, BASE(DataAsset), AllShields)
FIELDS(RaidLayoutDatabase, BASE(DataAsset), layoutID, nodesMax, prefab)

ShopPackItemData::ShopPackItemData(int amount, const std::string& itemType, const std::string& id)
    : amount(amount), itemType(itemType) {
    // The type decides what the id means: a chest keeps it as text, gold ignores it, and any other
    // type needs a number. A chest or gold therefore leaves itemID at -1.
    if (itemType == "chest") {
        chestID = id;
    } else if (itemType != "gold") {
        auto number = ParseInt(id);
        // A text that is no number stops the construction, so no item exists with an unusable id.
        if (!number) throw Error("not an item id: " + id);
        itemID = *number;
    }
}

void ShopPackDatabase::ParsePacksData(const Shared<::PacksData>& data) {
    Log::Debug("ParsePacksData : " + ToJson(data).Write());
    packsData = data;
}

Ptr<ShopItemShieldData> ShieldDatabase::OnGetShieldData(int id, const std::string& type) const {
    for (auto& shield : AllShields) {
        // An empty type matches nothing, so id -1 without a type finds no shield.
        bool sameType = !type.empty() && shield->type == ShopItemShieldData::ShieldNameToType(type);
        // With -1 the type alone decides and the first shield of that type is returned; with any
        // other id the type is ignored.
        if (id == -1 ? sameType : shield->_id == id) return shield;
    }
    return nullptr;
}

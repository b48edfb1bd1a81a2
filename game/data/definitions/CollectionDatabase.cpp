#include "game/data/definitions/CollectionDatabase.h"

#include "game/data/definitions/ChestDatabase.h"

FIELDS(ServerCollectionDesc, type, level)
FIELDS(ServerCollectionItem, id, seconds, amount, type, rarity, description, category, hqLevel, group, gearItemId, name,
       pack_name, isBestSeller, enabled, price, vipPoints, multiplier, percent, itemId, cooldown, desc, resource)
FIELDS(ServerCollectionItems, items)
FIELDS(ResourcesPrice, type, resourcesRange, sapphireRange)
FIELDS(ResourcesPriceItems, prices)
FIELDS(ResourcesPurchaseReward, hqLevel, maxPurchase, gold, oil)
FIELDS(ResourcesPurchaseRewardItems, rewards)
FIELDS(ServerVipPurchaseItem, id, category, enabled, rarity, price, vipPoints, order)
FIELDS(ServerVipPurchaseItems, items)
FIELDS(ItemDescriptionOverrides, itemId, wrapperKey, nameKey)
FIELDS(CollectionDatabase, BASE(DataAsset), collectionPackFillByPercentItems, collectionPriceItems, purchaseRewardItems,
       tokens, CollectionItemOverrides)

Shared<ServerCollectionItem> CollectionDatabase::GetItemByID(const std::string& id) const {
    return collectionItemDictionary.Get(id, nullptr);
}
Shared<KeyItem> CollectionDatabase::GetTokenByID(const std::string& id) const {
    for (auto& token : tokens)
        if (token->id == id) return token;
    return nullptr;
}
std::string CollectionDatabase::GetItemUnlockDesc(const std::string& id) const { return UNBUILT; }
Shared<ResourcesPrice> CollectionDatabase::GetCollectionResourcesPriceByID(const std::string& type) const {
    if (!collectionPriceItems) return nullptr;
    for (auto& price : collectionPriceItems->prices)
        if (price->type == type) return price;
    return nullptr;
}
void CollectionDatabase::ProcessVipPurchaseItems(const Shared<ServerVipPurchaseItems>& items) { UNBUILT; }

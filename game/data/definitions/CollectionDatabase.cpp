/*
 * Answers lookups in the catalogue of items, tokens and resource prices, giving null for what is
 * unknown. It also turns an item's unlock condition into translated text and converts VIP offers
 * into ordinary catalogue items, so that GetItemByID finds them like the rest.
 */
#include "game/data/definitions/CollectionDatabase.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/ui/localization/Words.h"

// The names match the members one for one, so renaming a member means changing this list as well.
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
    // The second argument is the result for an unknown id.
    return collectionItemDictionary.Get(id, nullptr);
}
Shared<KeyItem> CollectionDatabase::GetTokenByID(const std::string& id) const {
    for (auto& token : tokens)
        if (token->id == id) return token;
    return nullptr;
}
std::string CollectionDatabase::GetItemUnlockDesc(const std::string& id) const {
    // Maps condition types to text keys. It is static, so it is built once, on the first call.
    static const Map<std::string, std::string> names = {{"league_wildcard", "league_1_name"},
                                                        {"league_bronze", "league_2_name"},
                                                        {"league_silver", "league_3_name"},
                                                        {"league_gold", "league_4_name"},
                                                        {"league_diamond", "league_5_name"},
                                                        {"league_masters", "league_6_name"},
                                                        {"hq", "hint_hq_deal"}};
    auto item = GetItemByID(id);
    // An unknown item, or one without a condition, has no unlock text, and the empty result lets a
    // caller tell that apart.
    if (!item || !item->desc || item->desc->type.empty()) return "";
    // A type that is not in the map is used as its own text key. For type "hq" and level 5, the
    // text of "hint_hq_deal" and "5" are passed to "unlock_string".
    auto name = Words(names.Get(item->desc->type, item->desc->type));
    return Words("unlock_string", name, ToText(item->desc->level));
}
Shared<ResourcesPrice> CollectionDatabase::GetCollectionResourcesPriceByID(const std::string& type) const {
    // The price table begins as an empty object but can be replaced, so null is handled like a
    // table without the type.
    if (!collectionPriceItems) return nullptr;
    for (auto& price : collectionPriceItems->prices)
        if (price->type == type) return price;
    return nullptr;
}
// Makes a new item for each offer and leaves the offers unchanged. The list itself must not be
// null.
void CollectionDatabase::ProcessVipPurchaseItems(const Shared<ServerVipPurchaseItems>& items) {
    for (auto& offer : items->items) {
        auto item = New<ServerCollectionItem>();
        item->id = offer->id;
        // The points granted are the item's amount, the field that amounts are shown from; the
        // item's own vipPoints stays zero.
        item->amount = offer->vipPoints;
        // The offer's category becomes the item's type, because the display rules such as
        // _showAmount test the type. The item's category stays empty, so Special() is false for
        // it.
        item->type = offer->category;
        item->rarity = offer->rarity;
        item->price = offer->price;
        item->description = "Stores VIP points!";
        collectionItemDictionary.Add(item->id, item);
    }
}

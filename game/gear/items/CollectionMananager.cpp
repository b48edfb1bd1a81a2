/*
 * Builds one list of all items from several databases and answers questions about it.
 * HomeDataReady starts the work: Init merges the sources item by item through Entry, then
 * InitOverrides files the special descriptions by id. The order of the sources matters, because
 * the first to name a type or rarity wins. The queries filter the finished list and return the
 * same shared items, so a change to one is seen by everybody who holds it.
 */
#include "game/gear/items/CollectionMananager.h"

#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/items/CollectionItem.h"

FIELDS(CollectionMananager, BASE(BaseBehaviour), allCollectionItems)
OPERATIONS(CollectionMananager, HomeDataReady, Init, InitOverrides)
FIELDS(CreatedRewardsItem, rewardId, TransformPlace, icon, rewardValue)

using Items = List<Shared<CollectionItem>>;

// ---- Making the catalogue

// The sources know the same items by the same ids: what an earlier one said of its kind stays.
static CollectionItem& Entry(Items& items, const std::string& id, const std::string& type, const std::string& rarity) {
    // Also finds items of an earlier run. A second Init therefore refills the same objects instead
    // of adding doubles, and those who hold one keep a valid item.
    auto found = items.Find([&](auto& item) { return item->itemId == id; });
    CollectionItem& item = found ? **found : *items.Add(New<CollectionItem>());
    item.itemId = id;
    // If a server record has already called an item "keys" and rare, the token with the same id
    // changes neither and only brings its picture.
    if (item.itemType.empty()) item.itemType = type;
    if (item.itemRarity.empty()) item.itemRarity = rarity;
    return item;
}

static void AddServerItem(Items& items, const Shared<ServerCollectionItem>& record) {
    CollectionItem& item = Entry(items, record->id, record->type, record->rarity);
    if (item.avatarGroup.empty()) item.avatarGroup = record->category;
    // Must be set before FinishCollectionItemInit, which chooses a gear pack's picture by it.
    item.gearItemId = record->gearItemId;
    // Price and amount are filled in only while they are 0. FinishCollectionItemInit may still
    // replace them for the types it handles.
    if (item.price == 0) item.price = record->price;
    if (item.amount == 0) item.amount = record->amount;
    item.FinishCollectionItemInit(record);
}

static void AddGear(Items& items, const AttachmentData& gear) {
    CollectionItem& item =
        Entry(items, ToText(gear.ID()), ToLower(ToText(gear.AttachmentType())), ToText(gear.Rarity()));
    // Unlike type and rarity, these are overwritten even if the item was known before, since the
    // definition knows the gear best.
    item.visual = gear.Icon();
    item.attachmentType = gear.AttachmentType();
    item.modelType = gear.CompatibleCapoClass();
}

void CollectionMananager::Init() {
    Items& items = allCollectionItems;
    // The server records come first so that their types and rarities take precedence over those of
    // the tokens, weapons, chests and armor.
    for (auto& [id, record] : Database::CollectionDatabase()->collectionItemDictionary) AddServerItem(items, record);
    for (auto& token : Database::CollectionDatabase()->tokens)
        Entry(items, token->id, "keys", ToText(token->rarity)).visual = token->inventoryIcon;
    for (auto& [id, weapon] : Database::Weapons()->Data()) AddGear(items, *weapon);
    for (auto& chest : Database::Chests()->listOfPredefinedChests) {
        auto look = chest->ChestVisual();
        // A chest without a look gets no picture, even if its record had supplied one.
        Entry(items, chest->id, "chest", ToText(chest->rarity)).visual = look ? look->inventoryIcon : nullptr;
    }
    for (auto& [id, armor] : Database::Armor()->Data()) AddGear(items, *armor);
    allDataParsed = true;
    // Sorted after the last source, so that the lists filtered from it come out by id and not in
    // the order of the sources.
    items.Sort([](auto& a, auto& b) { return TextLess(a->itemId, b->itemId); });
}
void CollectionMananager::InitOverrides() {
    for (auto& one : Database::CollectionDatabase()->CollectionItemOverrides) descriptionOverrides.Set(one.itemId, one);
}
void CollectionMananager::HomeDataReady() {
    // Stays false while the sources are merged. Init sets it to true at its end, before the
    // overrides have been read.
    allDataParsed = false;
    Init();
    InitOverrides();
}

// ---- Asking it

Shared<CollectionItem> CollectionMananager::GetItemDataById(const std::string& id) const {
    auto found = allCollectionItems.Find([&](auto& item) { return item->itemId == id; });
    // An empty id never finds anything, even if an item without an id is in the list.
    return found && !id.empty() ? *found : nullptr;
}
Items CollectionMananager::GetAllItemsByType(CollectionItemType category) const {
    return allCollectionItems.Where([&](auto& item) { return item->category() == category; });
}
Items CollectionMananager::GetAllItemsByCategory(CollectionItemType category, bool includeUnowned) const {
    return allCollectionItems.Where([&](auto& item) {
        auto kind = item->category();
        // Keys have no place of their own here and are listed under other as well: asking for
        // other gives both kinds, asking for keys gives only keys.
        bool wanted = kind == category || (kind == CollectionItemType::keys && category == CollectionItemType::other);
        bool worn = kind == CollectionItemType::avatars || kind == CollectionItemType::avatar_frames ||
                    kind == CollectionItemType::flags;
        // includeUnowned counts only for avatars, frames and flags, which can be shown before they
        // are owned. Everything else needs an amount above 0, so a used-up pack disappears from
        // the list.
        return wanted && (worn ? includeUnowned || item->isOwned() : item->hasAny());
    });
}
Items CollectionMananager::GetAllItems(bool includeUnowned) const {
    // Goes by isOwned(), so an item whose entry has dropped to 0 is still included, unlike in
    // GetAllItemsByCategory.
    return allCollectionItems.Where([&](auto& item) { return includeUnowned || item->isOwned(); });
}
Items CollectionMananager::GetBoostersByType(SpeedUpTypeEnum type, CollectionItem_BoosterType onlyType) const {
    using Group = CollectionItem_BoosterType;
    // Every speedup type other than Building uses the Research group.
    Group own = type == SpeedUpTypeEnum::Building ? Group::Building : Group::Research;
    return GetAllItemsByType(CollectionItemType::boosters).Where([&](auto& item) {
        // Without a chosen group, Building gives the Building and General boosters. With onlyType
        // set to Hero just Hero is returned, and General ones are left out. time_boosters are
        // never among them, as they are a kind of their own.
        return onlyType == Group::None ? item->boostGroup == own || item->boostGroup == Group::General
                                       : item->boostGroup == onlyType;
    });
}
// Gives the ids of the whole kind, whether the player owns the items or not.
List<std::string> CollectionMananager::GetCollectionItemsForCraf(CollectionItemType collectionItemType) const {
    List<std::string> ids;
    for (auto& item : GetAllItemsByType(collectionItemType)) ids.Add(item->itemId);
    return ids;
}
bool CollectionMananager::HasDescriptionOverride(const std::string& id, ItemDescriptionOverrides& data) const {
    auto found = descriptionOverrides.Find(id);
    // Written in both cases: without an override the caller's data is reset to an empty one, so
    // nothing is left over from an earlier call.
    data = found ? *found : ItemDescriptionOverrides();
    return bool(found);
}

/*
 * Works out what a reward from the server is, gives it to the player and announces it, and keeps
 * the counts of chest keys. Type and rarity come from the server's words or else from the
 * catalogue, and the other methods build on these two. Collect uses the resulting kind to choose
 * between currency, inventory, tokens and a mere message. The key counts live apart from this, in
 * ChestManager's own list.
 */
#include "game/economy/rewards/ChestItem.h"

#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/shop/RewardItemUtility.h"

ENUM(ChestType, None, Common, Rare, Epic, Legendary, OverTheTop)
FIELDS(ChestItem_Building, uniqId)
FIELDS(ChestItem, item, itemType, needsRecalibration, building, assignedType, element, assignedRarity, amount, dropItem,
       module, tokens, subStats, tiers, level, id)
FIELDS(ChestItems, items, rewardPoints)
FIELDS(JSON_ChestOpenInventory, success, chestId, itemsLeft, chestContent)
FIELDS(PickChestItemsData, capoId, level, weaponId)
FIELDS(PickChestItems, success, data)
FIELDS(Suitcase, type, model, camera, animator, briefcaseSmoke)
FIELDS(ChestManager, BASE(BaseBehaviour), availableKeyList)
FIELDS(ChestManager::ServerChestKey, amount, type)

// What the server didn't say stands in its catalogue.
static std::string Said(std::string& assigned, const std::string& item, std::string ServerCollectionItem::*field) {
    // The catalogue's answer is written into the field itself, so later calls skip the search. If
    // the catalogue has no such item the field stays empty, and the next call searches again.
    if (assigned.empty())
        if (auto record = Database::CollectionDatabase()->GetItemByID(item)) assigned = (*record).*field;
    return assigned;
}
std::string ChestItem::type() { return Said(assignedType, item, &ServerCollectionItem::type); }
std::string ChestItem::rarity() { return Said(assignedRarity, item, &ServerCollectionItem::rarity); }

// An empty type gives `other`, while a name that isn't in the enum gives `none`. `kind` has no
// value until TryParse succeeds, so it is read only in that case.
CollectionItemType ChestItem::GetItemType() {
    CollectionItemType kind;
    std::string name = type();
    return name.empty() ? CollectionItemType::other : TryParse(name, kind) ? kind : CollectionItemType::none;
}
CollectionItemRarity ChestItem::GetItemRarity() {
    CollectionItemRarity value;
    return TryParse(rarity(), value) ? value : CollectionItemRarity::common;
}
// Only the four listed types are renamed, so "cash_packs" becomes "cashPack" while "keys" stays
// "keys".
std::string ChestItem::GetRewardType() {
    static const Map<std::string, std::string> names = {
        {"weapons", "weapon"}, {"cash_packs", "cashPack"}, {"vip_items", "vipPoints"}, {"boosters", "booster"}};
    return names.Get(type(), type());
}
Ptr<Sprite> ChestItem::GetItemVisual() { return RewardItemUtility::GetItemVisual(type(), item); }
Shared<CollectionItem> ChestItem::ToCollectionItem() {
    auto shown = New<CollectionItem>();
    shown->itemId = item;
    shown->itemType = type();
    shown->itemRarity = rarity();
    shown->amount = amount;
    shown->attachmentLevel = level;
    shown->attachmentModule = module;
    shown->visual = GetItemVisual();
    // Comes last, once the fields above are filled in.
    shown->FinishCollectionItemInit({});
    return shown;
}

// ---- Into the player's hands

static void CollectTokens(const List<std::string>& tokens, int amount) {
    static const Map<std::string, std::string> keys = {{"capo", "2"}, {"artillery", "3"}, {"soldier", "5"}};
    // Each token brings the full amount: "capo" and "soldier" with an amount of 3 add three of
    // item "2" and three of item "5". Unknown names are skipped.
    for (auto& token : tokens)
        if (auto key = keys.Find(token)) Player::Inventory()->AddItem(*key, amount, CollectionItemType::keys);
}
void ChestItem::Collect() {
    using Kind = CollectionItemType;
    static const Set<Kind> kept = {Kind::avatars,       Kind::banners,     Kind::heroes,     Kind::boosters,
                                   Kind::artillery,     Kind::keys,        Kind::cash_packs, Kind::vip_items,
                                   Kind::elixir_packs,  Kind::power_packs, Kind::gold_packs, Kind::gold_coin_packs,
                                   Kind::avatar_frames, Kind::flags};
    // These ids count as sapphires whatever the item's type says, so they are handled before the
    // kinds below.
    bool sapphires = item == "92" || item == "rubies" || item == "gold";
    auto kind = GetItemType();
    // "gems" counts only as a resource; the same id under another type takes the path of that
    // type.
    if (sapphires || (kind == Kind::resources && item == "gems"))
        CashManager::OnAddResourcesToStorages(amount, ResourceType::Gold);
    // The message says "gold" for all three ids, while other resources are announced under their
    // own id.
    if (sapphires) return SystemMessages::AddRewardMessage("gold", "", amount, "");
    if (kind == Kind::resources) return SystemMessages::AddRewardMessage(item, "", amount, "");

    // A kind that is neither kept, a token pack nor a weapon ends here without a message. A weapon
    // isn't added to the inventory here, only announced.
    if (kept.Contains(kind))
        Player::Inventory()->AddItem(item, amount, kind);
    else if (kind == Kind::token_packs)
        CollectTokens(tokens, amount);
    else if (kind != Kind::weapon)
        return;
    // The number shown for a weapon is its level: level 4 with an amount of 1 shows 4.
    SystemMessages::AddRewardMessage(GetRewardType(), item, kind == Kind::weapon ? level : amount, "");
}

// ---- Keys

int ChestManager::OnGetKeyAmount(ChestKeyType keyType) const {
    auto key = availableKeyList.Find([keyType](auto& entry) { return entry->type == keyType; });
    return key ? (*key)->amount : 0;
}
// `amount` is given as a positive number and `remove` sets the direction: 5 keys with an amount of
// 2 removed leaves 3. Adding a type that has no entry creates one, while removing it changes
// nothing.
void ChestManager::OnManageKey(ChestKeyType keyType, int amount, bool remove) {
    if (auto key = availableKeyList.Find([keyType](auto& entry) { return entry->type == keyType; }))
        (*key)->amount += remove ? -amount : amount;
    else if (!remove)
        availableKeyList.Add(New<ServerChestKey>(ServerChestKey{amount, keyType}));
}

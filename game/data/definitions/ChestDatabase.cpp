/*
 * Picks what a chest shows and offers: its texts, its look, its rewards and the drop chances for
 * the player's headquarters level. Looks and rewards share one search for a running event and fall
 * back to the chest's standard set. Texts and chances come from the configuration record attached
 * to the chest, so that record has to be set before a name or description is asked for.
 */
#include "game/data/definitions/ChestDatabase.h"

#include "game/characters/models/ItemVisualPack.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/events/live/GameEvents.h"
#include "game/ui/localization/Words.h"

// The names must match the enumerators in the header exactly, including the spelling key_followe.
ENUM(ChestKeyType, none, key_battle, key_capo, key_artillery, key_family, key_followe, key_gunsmith_rare,
     key_gunsmith_epic, key_skull_capo, key_scrap_weapons, key_skull_soldier, key_skull_artillery, key_scrap_torso,
     key_scrap_legs)
FIELDS(ChestData::Range, start, end)
FIELDS(ChestData::RarityChances, common, rare, epic, legendary)
FIELDS(ChestData::Rarity, range, rarityChances)
FIELDS(ChestData::Chest, id, totalItems, title, description, rarity, items, currency, price)
FIELDS(ChestData::Root, chests)
FIELDS(ChestGraphics, BASE(DataAsset), icon, inventoryIcon, prefab3D, themeType)
FIELDS(ChestGraphicsData, eventID, graphics)
FIELDS(ChestRewardVisualData, eventID, visuals)
FIELDS(ChestData, BASE(DataAsset), id, chestGraphics, listOfVisuals, availableInShop, partilceEffectType, rarity,
       guarandeedItemsList, possibleRewards, possibleRewards_events, eventID)
FIELDS(ChestData::RarityToItemsAmount, rarity, amount)
FIELDS(KeyItem, id, name, rarity, icon, inventoryIcon)
FIELDS(ChestDatabase, BASE(DataAsset), data, listOfPredefinedChests, possibleChestIDs)
FIELDS(ItemChestKey, keyName, keyIcon, keyType)
FIELDS(ChestKeyList, BASE(DataAsset), keyList)
FIELDS(KeyChestData, cost, dailyLimit, reward)
FIELDS(KeyChestDataHolder, battleKeys)

std::string ChestData::Name() const { return Words(_data->title); }
// Reads the record without a check, so Init or a non-null SetData must come first.
std::string ChestData::Description() const { return Words(_data->description); }
bool ChestData::ShowInShop() const {
    // availableInShop counts only for chests without an event. With one, "xmas" is shown at any
    // time, "halloween" is not shown, and other events decide by whether they are active.
    if (eventID.empty()) return availableInShop;
    return eventID == "xmas" || (eventID != "halloween" && GameEvents::EventIsActive(eventID));
}
template <class Look>
static Ptr<const Look> LookOfEvent(const List<Look>& looks) {
    // The first match wins, so list order is priority. An "xmas" entry matches whether or not the
    // event runs and hides those after it; an entry without an event id never matches. The result
    // points into the list, so it is valid only while the list is unchanged.
    for (auto& look : looks)
        if (look.eventID == "xmas" || (!look.eventID.empty() && GameEvents::EventIsActive(look.eventID))) return &look;
    return nullptr;
}
List<Ref<ItemVisualPackSet>> ChestData::RewardVisuals() const {
    auto look = LookOfEvent(possibleRewards_events);
    return look ? look->visuals : possibleRewards;
}
Ptr<ChestGraphics> ChestData::ChestVisual() const {
    auto look = LookOfEvent(listOfVisuals);
    return look ? look->graphics : chestGraphics;
}
ChestData::RarityChances ChestData::GetDataByHeadquarterLevel() const {
    int level = Player::HeadquarterLevel();
    // Both ends of a range count and the first fitting one wins: with ranges 1 to 3 and 3 to 5,
    // level 3 takes the first. Without a record or a fitting range, all chances are zero.
    if (_data)
        for (auto& entry : _data->rarity)
            if (entry.range.start <= level && level <= entry.range.end) return entry.rarityChances;
    return {};
}

Shared<ChestData::Chest> ChestDatabase::GetChestByID(const std::string& id) const {
    for (auto& chest : data)
        if (chest->id == id) return chest;
    return nullptr;
}
Ptr<ChestData> ChestDatabase::GetChestDataByID(const std::string& id) const {
    // Empty slots in the predefined list are skipped. This finds the asset, while GetChestByID
    // finds the configuration record.
    for (auto& chest : listOfPredefinedChests)
        if (chest && chest->id == id) return chest;
    return nullptr;
}
Shared<KeyItem> ChestDatabase::OnGetKeyByID(const std::string& keyId) const {
    // Keys are stored as tokens in the collection database; an unknown id gives null.
    return Database::CollectionDatabase()->GetTokenByID(keyId);
}

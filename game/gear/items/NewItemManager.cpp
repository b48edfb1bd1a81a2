/*
 * Counts newly received items by kind and remembers their ids until they are cleared.
 * InventoryInfo::AddItem reports an arrival through OnAddNewItemsByType, which raises the counter
 * of that kind, marks the inventory and saves the ids in Settings. Mark asks the inventory to
 * refresh its badge, and that reads isMarked back. isNewItem answers from the two id strings, and
 * OnClearNewItems empties them in memory and in Settings.
 */
#include "game/gear/items/NewItemManager.h"

#include "engine/files/Settings.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"

FIELDS(NewItemCount, type, count)
FIELDS(NewItemManager, BASE(BaseBehaviour), newItemCounters)
OPERATIONS(NewItemManager, OnClearAllCounters, OnClearNewItems)

using Kind = CollectionItemType;
static const char* WeaponsKey = "WeaponsToSee";
static const char* ItemsKey = "ItemsToSee";

void NewItemManager::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // The saved ids are read before HasNewItems is asked, since that looks at weaponStr. It
    // doesn't look at itemStr, hence the extra test in the call to Mark.
    weaponStr = engine::Settings::Text(WeaponsKey);
    itemStr = engine::Settings::Text(ItemsKey);
    Mark(HasNewItems() || !itemStr.empty());
}
void NewItemManager::Mark(bool shown) {
    isMarked = shown;
    if (auto inventory = Player::Inventory()) inventory->RefreshBadge();  // it comes with the home data
}

bool NewItemManager::HasNewItems() const {
    static const Set<Kind> counted = {
        Kind::boosters,    Kind::resources,  Kind::keys,         Kind::cash_packs,      Kind::scrap,
        Kind::chest,       Kind::vip_items,  Kind::elixir_packs, Kind::weapon,          Kind::legs,
        Kind::power_packs, Kind::gear_packs, Kind::gold_packs,   Kind::gold_coin_packs, Kind::time_boosters};
    return !weaponStr.empty() ||
           newItemCounters.Any([](auto& counter) { return counter->count > 0 && counted.Contains(counter->type); });
}

static void Remember(std::string& ids, const std::string& id, const char* key) {
    if (id.empty()) return;
    // Each id brings its own colon, so "3:" becomes "3:60000:". An id received twice is listed
    // twice.
    ids += id + ":";
    engine::Settings::SetText(key, ids);
}
static void SetCount(NewItemCount& counter, int count) {
    counter.count = count;
    engine::Settings::SetInt(ToText(counter.type), count);
}

void NewItemManager::OnAddNewItemsByType(int count, CollectionItemType targetType, const std::string& uniqID,
                                         const std::string& itemID) {
    // A kind without a counter gets neither mark nor count here, but its ids are remembered all
    // the same.
    for (auto& counter : newItemCounters) {
        if (counter->type != targetType) continue;
        Mark(true);
        SetCount(*counter, counter->count + count);
        OnItemChanged(targetType);
    }
    Remember(weaponStr, uniqID, WeaponsKey);
    Remember(itemStr, itemID, ItemsKey);
}
void NewItemManager::OnItemChanged(CollectionItemType type) {
    static const Set<Kind> watched = {Kind::boosters,        Kind::keys,         Kind::cash_packs,
                                      Kind::scrap,           Kind::vip_items,    Kind::elixir_packs,
                                      Kind::power_packs,     Kind::gear_packs,   Kind::gold_packs,
                                      Kind::gold_coin_packs, Kind::time_boosters};
    // These kinds raise both flags, the watched ones inventoryUpdated alone. With |= a flag that
    // is already up stays up.
    bool stored = type == Kind::chest || type == Kind::weapon || type == Kind::legs;
    weaponStorageUpdated |= stored;
    inventoryUpdated |= stored || watched.Contains(type);
}
int NewItemManager::GetItemCountByType(CollectionItemType targetType) const {
    auto counter = newItemCounters.Find([&](auto& counter) { return counter->type == targetType; });
    return counter ? (*counter)->count : 0;
}

void NewItemManager::OnClearCountByType(CollectionItemType targetType) {
    for (auto& counter : newItemCounters) {
        if (counter->type != targetType) continue;
        Mark(false);
        SetCount(*counter, 0);
    }
}
// Zeroes the saved counts too, but the ids stay remembered until OnClearNewItems.
void NewItemManager::OnClearAllCounters() {
    for (auto& counter : newItemCounters) OnClearCountByType(counter->type);
}
void NewItemManager::OnClearNewItems() {
    weaponStr = itemStr = "";
    engine::Settings::SetText(WeaponsKey, "");
    engine::Settings::SetText(ItemsKey, "");
    Mark(false);
}

// Where an id begins among ids that each end with a colon.
static size_t PlaceOf(const std::string& ids, const std::string& id) { return (":" + ids).find(":" + id + ":"); }

// An item is new once, a piece of gear until the inventory closes.
bool NewItemManager::isNewItem(const std::string& id) {
    if (id.empty()) return false;
    if (PlaceOf(weaponStr, id) != std::string::npos) return true;
    size_t place = PlaceOf(itemStr, id);
    if (place == std::string::npos) return false;
    // PlaceOf searches with one colon put before ids, and the match starts at the colon before the
    // id, so place fits ids itself: in "3:60000:" the id 60000 is found at 2, and erasing 6
    // characters leaves "3:". Settings keeps the old text until the next write.
    itemStr.erase(place, id.size() + 1);
    return true;
}

/*
 * Keeps the player's items as one list of records and tells the rest of the game when an amount
 * changes. AddItem raises the amount of a known id or makes a new record, then informs the
 * new-item manager, the inventory window if it is open, and the listeners of InventoryUpdateEvent.
 * Later changes go through Change, which stores the amount before anyone is told. The badge has
 * two sources, the inventory's own flag and the manager's mark, so RefreshBadge must run after
 * either changes.
 */
#include "game/gear/items/InventoryInfo.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/NewItemManager.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/hud/UIGameTopBar.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(PlayerInventoryItem, itemId, itemType, uniqID, unlocksAt, _amount)
FIELDS(InventoryInfo, inventory)
FIELDS(PlayerInventoryItemJSON, itemId, amount, itemType, unlocksAt, id)
FIELDS(PlayerInventoryJSON, items)

using Kind = CollectionItemType;

void PlayerInventoryItem::SetAmount(int value) {
    bool shownOnTop = itemType == Kind::keys || itemType == Kind::revengeCoin;
    // The bar is given the value as an argument, since _amount still holds the old one here.
    if (shownOnTop && UIGameTopBar::instance) UIGameTopBar::instance->OnUpdateKeyAmount(itemId, value);
    _amount = value;
}
void InventoryInfo::SetHasNewItems(bool value) {
    _hasNewItems = value;
    RefreshBadge();
}
void InventoryInfo::RefreshBadge() {
    auto badges = NotificationRegistry::Instance;
    auto news = Managers::NewItems();
    bool isNew = _hasNewItems || (news && news->isMarked);
    // std::exchange stores the new state and returns the old one, so the registry is told only
    // when the state flips: with hasBadge false and isNew true it adds 1, and a second call
    // returns here. Without a registry hasBadge stays untouched, so a later call can still add the
    // badge.
    if (!badges || std::exchange(hasBadge, isNew) == isNew) return;
    isNew ? badges->AddToSequence("inventory_new_item", 1) : badges->RemoveFromSequence("inventory_new_item", 1);
}
std::string InventoryInfo::CurrentFlagID() {
    if (!activeFlagID.empty()) return activeFlagID;
    auto flag = inventory.Find([](auto& item) { return item->itemType == Kind::flags; });
    // The choice is stored in activeFlagID, so a flag that arrives later doesn't replace it by
    // itself.
    return activeFlagID = flag ? (*flag)->itemId : "70076";
}

// Avatars, flags and the like have windows of their own.
static bool IsVisible(Kind kind) {
    static const Set<Kind> hidden = {Kind::none,          Kind::avatars,      Kind::banners, Kind::heroes,
                                     Kind::artillery,     Kind::notSpecified, Kind::cash,    Kind::flag,
                                     Kind::avatar_frames, Kind::flags};
    return !hidden.Contains(kind);
}

// ---- Changes

static void TellChange(const Shared<PlayerInventoryItem>& item) {
    if (auto news = Managers::NewItems()) news->OnItemChanged(item->itemType);
    InventoryInfo::InventoryUpdateEvent.Raise(item);
}
static void Change(const Shared<PlayerInventoryItem>& item, int amount) {
    item->SetAmount(amount);
    TellChange(item);
}

void InventoryInfo::AddItem(const std::string& id, int amount, CollectionItemType category, bool addToNewItems,
                            const std::string& uniqID, bool needRecalib, int64_t unlockAt) {
    auto news = addToNewItems && IsVisible(category) ? Managers::NewItems() : nullptr;
    // A known id is matched whatever its category, and its record keeps the old uniqID and
    // unlocksAt. The window gets the amount added, not the new total: 3 held and 2 more give a
    // record of 5 and a call with 2.
    if (auto found = inventory.Find([&](auto& item) { return item->itemId == id; })) {
        UpdateItemAmountByID(id, amount);
        if (news) news->OnAddNewItemsByType(amount, category, uniqID, id);
        return CheckForInventoryWindowUpdate(id, amount, uniqID);
    }
    auto item = New<PlayerInventoryItem>();
    item->itemId = id;
    item->itemType = category;
    item->uniqID = uniqID;
    item->unlocksAt = unlockAt;
    // Comes after itemId and itemType, which SetAmount reads to decide whether the top bar shows
    // this item.
    item->SetAmount(amount);
    if (news) news->OnAddNewItemsByType(amount, category, uniqID, id);
    // The inventory's own flag is raised even when addToNewItems is false; that parameter governs
    // only the manager and the avatar check.
    if (IsVisible(category)) SetHasNewItems(true);
    inventory.Add(item);
    CheckForInventoryWindowUpdate(id, amount, uniqID);
    if (addToNewItems && category == Kind::avatars && NotificationRegistry::Instance)
        NotificationRegistry::Instance->CheckAvatarNotifications(false);
    // Comes last, so that a listener can already find the record in inventory.
    TellChange(item);
}
// Adds to what is there, in every record with this id. A negative amount takes away and nothing
// stops at zero, so 5 and -6 leave -1.
void InventoryInfo::UpdateItemAmountByID(const std::string& id, int amount) {
    for (auto& item : inventory.Where([&](auto& item) { return item->itemId == id; }))
        Change(item, item->amount() + amount);
}
void InventoryInfo::UpdateItemAmountByID(const std::string& id, CollectionItemType type, int amount) {
    for (auto& item : inventory.Where([&](auto& item) { return item->itemId == id && item->itemType == type; }))
        Change(item, item->amount() + amount);
}
// Replaces the amount in the first match alone; an unknown id makes no record.
void InventoryInfo::SetItemAmountByID(const std::string& id, int amount) {
    if (auto found = inventory.Find([&](auto& item) { return item->itemId == id; })) Change(*found, amount);
}
void InventoryInfo::CheckForInventoryWindowUpdate(const std::string& id, int amount, const std::string& uniqID) {
    auto window = GameUI::GetWindow<UIWindowInventory>();
    if (window && window->isOpen()) window->AddItem(id, amount, uniqID);
}

// ---- What there is

int InventoryInfo::GetItemCount(const std::string& id) const {
    auto found = inventory.Find([&](auto& item) { return item->itemId == id; });
    // A weapon's record counts as one piece whatever its amount; the overload with a type returns
    // the stored amount instead.
    return !found ? 0 : (*found)->itemType == Kind::weapon ? 1 : (*found)->amount();
}
int InventoryInfo::GetItemCount(const std::string& id, CollectionItemType type) const {
    auto found = inventory.Find([&](auto& item) { return item->itemId == id && item->itemType == type; });
    return found ? (*found)->amount() : 0;
}
int InventoryInfo::GetItemCountByUniqID(const std::string& uniqID) const {
    auto found = inventory.Find([&](auto& item) { return item->uniqID == uniqID; });
    return found ? (*found)->amount() : 0;
}
bool InventoryInfo::HasAnyItemOfType(CollectionItemType type) const { return !GetOwnedItemsByCategory(type).Empty(); }
List<Shared<PlayerInventoryItem>> InventoryInfo::GetOwnedItemsByCategory(CollectionItemType category) const {
    return inventory.Where([&](auto& item) { return item->itemType == category && item->amount() > 0; });
}
bool InventoryInfo::DoesOwnItem(CollectionItemType cat, const std::string& id) const {
    return GetItemCount(id, cat) > 0;
}
bool InventoryInfo::HasAnyVisibleItem() const {
    return inventory.Any([](auto& item) { return item->amount() > 0 && IsVisible(item->itemType); });
}
bool InventoryInfo::IsFlagPurchased(const std::string& collectableID) const {
    return !collectableID.empty() && inventory.Any([&](auto& item) { return item->itemId == collectableID; });
}
std::string InventoryInfo::GetPlayerItemsForNotif() const {
    std::string ids;
    for (auto& item : inventory) ids += item->itemId + ":";
    return ids;
}

#include "game/gear/items/InventoryInfo.h"

#include "game/gear/items/CollectionItem.h"

FIELDS(PlayerInventoryItem, itemId, itemType, uniqID, unlocksAt, _amount)
FIELDS(InventoryInfo, inventory)
FIELDS(PlayerInventoryItemJSON, itemId, amount, itemType, unlocksAt, id)
FIELDS(PlayerInventoryJSON, items)

void PlayerInventoryItem::SetAmount(int value) { UNBUILT; }
void InventoryInfo::SetHasNewItems(bool value) { UNBUILT; }
std::string InventoryInfo::CurrentFlagID() { return UNBUILT; }
void InventoryInfo::AddItem(const std::string& id, int amount, CollectionItemType category, bool addToNewItems,
                            const std::string& uniqID, bool needRecalib, int64_t unlockAt) {
    UNBUILT;
}
void InventoryInfo::UpdateItemAmountByID(const std::string& id, int amount) { UNBUILT; }
void InventoryInfo::UpdateItemAmountByID(const std::string& id, CollectionItemType type, int amount) { UNBUILT; }
void InventoryInfo::SetItemAmountByID(const std::string& id, int amount) { UNBUILT; }
int InventoryInfo::GetItemCount(const std::string& id) const {
    for (auto& item : inventory)
        if (item->itemId == id) return item->itemType == CollectionItemType::weapon ? 1 : item->amount();
    return 0;
}
int InventoryInfo::GetItemCount(const std::string& id, CollectionItemType type) const {
    for (auto& item : inventory)
        if (item->itemId == id && item->itemType == type) return item->amount();
    return 0;
}
int InventoryInfo::GetItemCountByUniqID(const std::string& uniqID) const {
    for (auto& item : inventory)
        if (item->uniqID == uniqID) return item->amount();
    return 0;
}
bool InventoryInfo::HasAnyItemOfType(CollectionItemType type) const { return UNBUILT; }
List<Shared<PlayerInventoryItem>> InventoryInfo::GetOwnedItemsByCategory(CollectionItemType category) const {
    return UNBUILT;
}
bool InventoryInfo::DoesOwnItem(CollectionItemType cat, const std::string& id) const { return UNBUILT; }
bool InventoryInfo::HasAnyVisibleItem() const { return UNBUILT; }
bool InventoryInfo::IsFlagPurchased(const std::string& collectableID) const { return UNBUILT; }
std::string InventoryInfo::GetPlayerItemsForNotif() const { return UNBUILT; }
void InventoryInfo::CheckForInventoryWindowUpdate(const std::string& id, int amount, const std::string& uniqID) {
    UNBUILT;
}

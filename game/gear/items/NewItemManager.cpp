#include "game/gear/items/NewItemManager.h"

#include "game/gear/items/CollectionItem.h"

FIELDS(NewItemCount, type, count)
FIELDS(NewItemManager, BASE(BaseBehaviour), newItemCounters, inventoryNotification)
OPERATIONS(NewItemManager, OnClearAllCounters, OnClearNewItems)

bool NewItemManager::HasNewItems() const { return UNBUILT; }
void NewItemManager::OnAddNewItemsByType(int count, CollectionItemType targetType, const std::string& uniqID,
                                         const std::string& itemID) {
    UNBUILT;
}
void NewItemManager::OnItemChanged(CollectionItemType type) { UNBUILT; }
int NewItemManager::GetItemCountByType(CollectionItemType targetType) const { return UNBUILT; }
void NewItemManager::OnClearCountByType(CollectionItemType targetType) { UNBUILT; }
void NewItemManager::OnClearAllCounters() { UNBUILT; }
void NewItemManager::OnClearNewItems() { UNBUILT; }
bool NewItemManager::isNewItem(const std::string& id) { return UNBUILT; }
void NewItemManager::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}

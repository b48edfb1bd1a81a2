#pragma once
#include "game/Game.h"

enum class CollectionItemType;

struct NewItemCount {
    CollectionItemType type{};
    int count = 0;
};

// Remembers what the player received and hasn't looked at yet.
class NewItemManager : public BaseBehaviour {
public:
    bool inventoryUpdated = false, weaponStorageUpdated = false;
    List<Shared<NewItemCount>> newItemCounters;
    bool isMarked = false;           // the badge on the way to the inventory says so
    std::string weaponStr, itemStr;  // ids, each followed by ":"

    bool HasNewItems() const;
    void OnAddNewItemsByType(int count, CollectionItemType targetType, const std::string& uniqID,
                             const std::string& itemID);
    void OnItemChanged(CollectionItemType type);
    int GetItemCountByType(CollectionItemType targetType) const;
    void OnClearCountByType(CollectionItemType targetType);
    void OnClearAllCounters();
    void OnClearNewItems();
    bool isNewItem(const std::string& id);

    void OnFirstFrame() override;

private:
    void Mark(bool shown);
};

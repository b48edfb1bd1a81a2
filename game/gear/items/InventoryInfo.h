/*
 * Holds the player's items as shared records, with the calls that change and count them. Amounts
 * should change through InventoryInfo, because SetAmount alone raises no InventoryUpdateEvent. The
 * two JSON types carry much the same data in a plainer form, with the kind as text instead of an
 * enum.
 */
#pragma once
#include "game/Game.h"

enum class CollectionItemType;

struct PlayerInventoryItem {
    std::string itemId;
    CollectionItemType itemType{};
    std::string uniqID;
    int64_t unlocksAt = 0;
    int _amount = 0;

    int amount() const { return _amount; }
    void SetAmount(int value);
};

// What the player holds of every item.
struct InventoryInfo {
    using InventoryEventHandler = std::function<void(Shared<PlayerInventoryItem>)>;

    // One event serves all inventories. It hands over the record itself, so a listener reads
    // amount() as it is after the change.
    inline static Lasting<Event<Shared<PlayerInventoryItem>>> InventoryUpdateEvent;
    List<Shared<PlayerInventoryItem>> inventory;
    bool _hasNewItems = false;
    // What the registry was last told; RefreshBadge compares against it so that the badge isn't
    // added twice.
    bool hasBadge = false;
    // Empty until a flag is set or CurrentFlagID picks one.
    std::string activeFlagID;

    bool HasNewItems() const { return _hasNewItems; }
    void SetHasNewItems(bool value);
    void RefreshBadge();  // of new kinds of items, and of all that wasn't looked at yet
    std::string CurrentFlagID();

    void AddItem(const std::string& id, int amount, CollectionItemType category, bool addToNewItems = true,
                 const std::string& uniqID = "", bool needRecalib = false, int64_t unlockAt = 0);
    void UpdateItemAmountByID(const std::string& id, int amount);
    void UpdateItemAmountByID(const std::string& id, CollectionItemType type, int amount);
    void SetItemAmountByID(const std::string& id, int amount);
    int GetItemCount(const std::string& id) const;
    int GetItemCount(const std::string& id, CollectionItemType type) const;
    int GetItemCountByUniqID(const std::string& uniqID) const;
    // Looks only at records with an amount above zero, since an item that is used up keeps its
    // record.
    bool HasAnyItemOfType(CollectionItemType type) const;
    List<Shared<PlayerInventoryItem>> GetOwnedItemsByCategory(CollectionItemType category) const;
    bool DoesOwnItem(CollectionItemType cat, const std::string& id) const;
    bool HasAnyVisibleItem() const;
    bool IsFlagPurchased(const std::string& collectableID) const;
    void OnSetActiveFlag(const std::string& id) { activeFlagID = id; }
    std::string GetPlayerItemsForNotif() const;
    void CheckForInventoryWindowUpdate(const std::string& id, int amount, const std::string& uniqID);
};

struct PlayerInventoryItemJSON {
    std::string itemId;
    int amount = 0;
    std::string itemType;
    int64_t unlocksAt = 0;
    std::string id;
};
struct PlayerInventoryJSON {
    List<Shared<PlayerInventoryItemJSON>> items;
};

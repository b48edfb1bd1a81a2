#pragma once
#include "game/market/MarketPlaceItemData.h"
#include "game/net/Packets.h"

namespace Velmo {
class Building;
}

struct EquippedItemData {
    std::string itemId;
    int type = 0;   // the id of what the skin dresses; 9696: the citizens
    int color = 0;  // the colour scheme
    Json theme;     // may be missing
};
struct EquippedItemsResponse {
    std::string userId;
    List<Shared<EquippedItemData>> items;
};
struct UpdateEquippedItemResponse {
    bool equip = false;
    Shared<EquippedItemData> item;
};

// The skins that the player, the defender and the attacker have on.
class SkinLogic : public Referable {
public:
    Map<std::string, Shared<EquippedItemData>> _equippedItems, otherEquippedItems, attackerEquippedItems;
    bool IsSkinEquippedLoaded = true;
    Map<int, Event<Shared<EquippedItemData>, bool>> _onSkinEquippedStatusChanged;  // by type

    List<Shared<EquippedItemData>> GetMyEquippedItems();
    Shared<EquippedItemData> GetMyEquippedItemByType(int type);
    Shared<EquippedItemData> GetOtherEquippedItemByType(int type);
    Shared<EquippedItemData> GetAttackerEquippedItemByType(int type);
    bool IsSkinEquipped(const std::string& itemCollectionId) const { return _equippedItems.Contains(itemCollectionId); }
    // From now on `operation` gets each skin that is put on or taken off something of that type; it ends with its
    // owner.
    template <class Owner, class Operation>
    void RegisterSkinEquippedChanged(int type, const Owner& owner, Operation operation) {
        _onSkinEquippedStatusChanged.Need(type).AddOnce(owner, operation);
    }
    template <class Owner, class Operation>
    void UnregisterSkinEquippedChanged(int type, Owner* owner, Operation operation) {
        _onSkinEquippedStatusChanged.Need(type).Remove(owner, operation);
    }
    void Dress(Velmo::Building& building);  // in what the player wears on its kind, now and later
    void ClearSkinEquipChangeCallback() { _onSkinEquippedStatusChanged.Clear(); }
    void LoadMyEquippedItems();
    void LoadOtherEquippedItems(const std::string& userId, std::function<void()> callback);
    void SetDefenderEquippedItems(const List<Shared<EquippedItemData>>& items);
    void SetAttackEquippedItems(const List<Shared<EquippedItemData>>& items);
    void EquipSkin(const Shared<MarketPlaceItemData>& itemData, std::function<void()> callback);
    void EquipSkin(const std::string& itemCollectionId, int itemType, ResponseCallback callback);
    void UnEquipSkin(const std::string& itemCollectionId, ResponseCallback callback);

private:
    Routine Exchange(std::string itemId, int itemType, ResponseCallback callback);
    void Update(const std::string& itemId, bool equip, ResponseCallback callback);
};

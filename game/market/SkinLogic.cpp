#include "game/market/SkinLogic.h"

FIELDS(EquippedItemData, itemId, type, color, theme)
FIELDS(EquippedItemsResponse, userId, items)
FIELDS(UpdateEquippedItemResponse, equip, item)
FIELDS(SkinLogic, BASE(Referable), _equippedItems, otherEquippedItems, attackerEquippedItems, IsSkinEquippedLoaded,
       _onSkinEquippedStatusChanged)
OPERATIONS(SkinLogic, LoadMyEquippedItems)

List<Shared<EquippedItemData>> SkinLogic::GetMyEquippedItems() { return UNBUILT; }
Shared<EquippedItemData> SkinLogic::GetMyEquippedItemByType(int type) { return UNBUILT; }
Shared<EquippedItemData> SkinLogic::GetOtherEquippedItemByType(int type) { return UNBUILT; }
Shared<EquippedItemData> SkinLogic::GetAttackerEquippedItemByType(int type) { return UNBUILT; }
int SkinLogic::RegisterSkinEquippedChanged(int type, Changed callback) { return UNBUILT; }
void SkinLogic::UnregisterSkinEquippedChanged(int type, int number) { UNBUILT; }
void SkinLogic::LoadMyEquippedItems() { UNBUILT; }
void SkinLogic::LoadOtherEquippedItems(const std::string& userId, std::function<void()> callback) { UNBUILT; }
void SkinLogic::SetDefenderEquippedItems(const List<Shared<EquippedItemData>>& items) { UNBUILT; }
void SkinLogic::SetAttackEquippedItems(const List<Shared<EquippedItemData>>& items) { UNBUILT; }
void SkinLogic::EquipSkin(const Shared<MarketPlaceItemData>& itemData, std::function<void()> callback) { UNBUILT; }
void SkinLogic::EquipSkin(const std::string& itemCollectionId, int itemType, ResponseCallback callback) { UNBUILT; }
void SkinLogic::UnEquipSkin(const std::string& itemCollectionId, ResponseCallback callback) { UNBUILT; }

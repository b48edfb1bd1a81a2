#include "game/gear/ui/GenericInventory.h"

FIELDS(UIInventoryRow, BASE(Component), itemSlots)
OPERATIONS(UIInventoryRow, AssignSlots)
FIELDS(UIInventoryCategoryContainer, BASE(Component), itemParent, imgIcon, txtLabel)
FIELDS(GenericInventory, BASE(Component), _rowDataLabel, _rowDataItems, _rowDataCategory, spacing)
OPERATIONS(GenericInventory, Init, RemoveCategoryLabel, RemoveItems, Refresh, ScrollTo)
FIELDS(GenericInventory::RowData, KEY(template_, "template"))
FIELDS(InventoryItemVisual, BASE(Component), MainSprite, GroupIcon, BottomContainer, BottomLevelContainer,
       BottomLevelText, TopContainer, topText, bottomtext, topIcon1, topIcon2, rarityEffect, useNewLogic)

void UIInventoryRow::AssignSlots() { UNBUILT; }
void GenericInventory::Init() { UNBUILT; }
void GenericInventory::AddCategoryLabel(const std::string& label, Sprite* icon) { UNBUILT; }
void GenericInventory::AddItems(const std::string& label, Sprite* icon,
                                const List<std::pair<Shared<CollectionItem>, int>>& items) {
    UNBUILT;
}
void GenericInventory::RemoveCategoryLabel(const std::string& label) { UNBUILT; }
void GenericInventory::RemoveItems(const std::string& label) { UNBUILT; }
void GenericInventory::Refresh(bool clearPosition) { UNBUILT; }
void GenericInventory::ScrollTo(int idx) { UNBUILT; }
UIRect* GenericInventory::InitRow(int idx) { return UNBUILT; }
void GenericInventory::ReturnRow(int idx, UIRect* obj) { UNBUILT; }
List<ButtonInventoryItem*> GenericInventory::GetVisibleSlotItems() const { return UNBUILT; }
int GenericInventory::RememberPosition(ButtonInventoryItem* item) const { return UNBUILT; }
ButtonInventoryItem* GenericInventory::GetAtPositionOrFirst(int idx) const { return UNBUILT; }
void GenericInventory::RowInfoLabel::Init(UIRect* obj) { UNBUILT; }
void GenericInventory::RowInfoItems::Init(UIRect* obj) { UNBUILT; }
void InventoryItemVisual::CommonSetup(const Shared<CollectionItem>& data) { UNBUILT; }
void InventoryItemVisual::SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic) {
    UNBUILT;
}
InventoryItemVisual* InventoryItemVisual::SetRarity(CollectionItemRarity rarity) { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::EnableBottom(const std::string& text) { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::EnableBottom(int amount, bool doCountAnim) { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::EnableBottomLevel(const std::string& level) { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::DisableBottom() { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::EnableTop(const std::string& text) { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::EnableTop(bool useDoubleIcon, Sprite* first, Sprite* second) {
    return UNBUILT;
}
InventoryItemVisual* InventoryItemVisual::DisableTop() { return UNBUILT; }
InventoryItemVisual* InventoryItemVisual::ToggleTopSize(int neededSize) { return UNBUILT; }

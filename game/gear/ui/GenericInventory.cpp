#include "game/gear/ui/GenericInventory.h"

FIELDS(UIInventoryRow, itemSlots)
OPERATIONS(UIInventoryRow, AssignSlots)
FIELDS(UIInventoryCategoryContainer, itemParent, imgIcon, txtLabel)
FIELDS(GenericInventory, _rowDataLabel, _rowDataItems, _rowDataCategory, spacing)
OPERATIONS(GenericInventory, Init, RemoveCategoryLabel, RemoveItems, Refresh, ScrollTo)
FIELDS(GenericInventory::RowData, KEY(template_, "template"))
FIELDS(InventoryItemVisual, MainSprite, GroupIcon, BottomContainer, BottomLevelContainer, BottomLevelText, TopContainer,
       topText, bottomtext, topIcon1, topIcon2, rarityEffect, useNewLogic)

void UIInventoryRow::AssignSlots() { UNBUILT; }
void GenericInventory::Init() { UNBUILT; }
void GenericInventory::AddCategoryLabel(const std::string& label, Ptr<Sprite> icon) { UNBUILT; }
void GenericInventory::AddItems(const std::string& label, Ptr<Sprite> icon,
                                const List<std::pair<Shared<CollectionItem>, int>>& items) {
    UNBUILT;
}
void GenericInventory::RemoveCategoryLabel(const std::string& label) { UNBUILT; }
void GenericInventory::RemoveItems(const std::string& label) { UNBUILT; }
void GenericInventory::Refresh(bool clearPosition) { UNBUILT; }
void GenericInventory::ScrollTo(int idx) { UNBUILT; }
Ptr<UIRect> GenericInventory::InitRow(int idx) { return UNBUILT; }
void GenericInventory::ReturnRow(int idx, Ptr<UIRect> obj) { UNBUILT; }
List<ButtonInventoryItem*> GenericInventory::GetVisibleSlotItems() const { return UNBUILT; }
int GenericInventory::RememberPosition(Ptr<ButtonInventoryItem> item) const { return UNBUILT; }
Ptr<ButtonInventoryItem> GenericInventory::GetAtPositionOrFirst(int idx) const { return UNBUILT; }
void GenericInventory::RowInfoLabel::Init(Ptr<UIRect> obj) { UNBUILT; }
void GenericInventory::RowInfoItems::Init(Ptr<UIRect> obj) { UNBUILT; }
void InventoryItemVisual::CommonSetup(const Shared<CollectionItem>& data) { UNBUILT; }
void InventoryItemVisual::SetVisuals(const std::string& id, const std::string& amount, int level, bool newLogic) {
    UNBUILT;
}
Ptr<InventoryItemVisual> InventoryItemVisual::SetRarity(CollectionItemRarity rarity) { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(const std::string& text) { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottom(int amount, bool doCountAnim) { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::EnableBottomLevel(const std::string& level) { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::DisableBottom() { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::EnableTop(const std::string& text) { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::EnableTop(bool useDoubleIcon, Ptr<Sprite> first, Ptr<Sprite> second) {
    return UNBUILT;
}
Ptr<InventoryItemVisual> InventoryItemVisual::DisableTop() { return UNBUILT; }
Ptr<InventoryItemVisual> InventoryItemVisual::ToggleTopSize(int neededSize) { return UNBUILT; }

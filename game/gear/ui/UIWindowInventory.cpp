#include "game/gear/ui/UIWindowInventory.h"

#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIInventoryView, BASE(UIView), _basicInfoPanel, _attachmentInfoPanel, _gInventory, _tabs)
OPERATIONS(UIInventoryView, OnTabClick, HighlightConentTab, OnButtonOpenGunsmith, OnUpgradeAttachment,
           OnEquipAttachment, OnDismantleAttachment)
Shared<CollectionItem> UIInventoryView::assignedData() const { return UNBUILT; }
void UIInventoryView::ShowInfo(Ptr<ButtonInventoryItem> itemToShow, bool buttonClick) { UNBUILT; }
void UIInventoryView::OnTabClick(int type) { UNBUILT; }
void UIInventoryView::OnManageTab(const std::string& label, bool visible, bool forceVisible) { UNBUILT; }
void UIInventoryView::HighlightConentTab() { UNBUILT; }
void UIInventoryView::OnButtonOpenGunsmith() { UNBUILT; }
void UIInventoryView::OnUpgradeAttachment() { UNBUILT; }
void UIInventoryView::OnEquipAttachment() { UNBUILT; }
void UIInventoryView::OnDismantleAttachment() { UNBUILT; }

FIELDS(InventoryContentContainer, label, icon, capoClass, itemCategorties, container)
FIELDS(UIWindowInventory, BASE(UIWindow), itemContainers)
OPERATIONS(UIWindowInventory, Initialize, InitializeOther, InitializeAttachments, OnActiveRemoved,
           OnInventoryNeedsRefresh, SetContainersAndInfo, HighlightConentTab, OnTabClick, UseChest, OnOpenChest,
           OnUpgrade, OnCheckVipFromInventory, OnButtonOpenGunsmith, OnUpgradeAttachment, OnEquipAttachment,
           OnDismantleAttachment)

Ptr<GenericInventory> UIWindowInventory::_gInventory() { return UNBUILT; }
void UIWindowInventory::Init(CollectionItemType type) { UNBUILT; }
void UIWindowInventory::Initialize(bool resetScroll) { UNBUILT; }
void UIWindowInventory::InitializeOther() { UNBUILT; }
void UIWindowInventory::InitializeAttachments() { UNBUILT; }
void UIWindowInventory::InitContainer(const Shared<InventoryContentContainer>& container,
                                      const List<Shared<CollectionItem>>& items) {
    UNBUILT;
}
void UIWindowInventory::ShowInfo(Ptr<ButtonInventoryItem> itemToShow, bool buttonClick) { UNBUILT; }
void UIWindowInventory::ExtraItemAction(Ptr<ButtonInventoryItem> item) { UNBUILT; }
void UIWindowInventory::AddItem(const std::string& itemId, int count, const std::string& uniqID) { UNBUILT; }
void UIWindowInventory::OnActiveRemoved() { UNBUILT; }
void UIWindowInventory::OnInventoryNeedsRefresh() { UNBUILT; }
bool UIWindowInventory::AnyItemAvailable() const { return UNBUILT; }
void UIWindowInventory::SetContainersAndInfo() { UNBUILT; }
void UIWindowInventory::HighlightConentTab() { UNBUILT; }
void UIWindowInventory::OnTabClick(int type) { UNBUILT; }
void UIWindowInventory::OnManageTab(const std::string& label, bool visible, bool forceVisible) { UNBUILT; }
void UIWindowInventory::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowInventory::OnAcceptUseCashPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseElixirPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUsePowerPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseVipPoints(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseGearPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseGoldPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseGoldCoinPack(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::OnAcceptUseTimeBoosters(bool confirmed, bool accepted, int amount) { UNBUILT; }
void UIWindowInventory::CraftGearMaterials(CollectionItemRarity rarity) { UNBUILT; }
void UIWindowInventory::UseChest() { UNBUILT; }
void UIWindowInventory::OnOpenChest() { UNBUILT; }
void UIWindowInventory::OnUpgrade() { UNBUILT; }
void UIWindowInventory::OnCheckVipFromInventory() { UNBUILT; }
void UIWindowInventory::OnUseTimeBoosterSuccessGlobal(HandledNetworkResponse& response, const std::string& customId) {
    UNBUILT;
}
bool UIWindowInventory::CanOpenGunsmith() const { return UNBUILT; }
void UIWindowInventory::OnButtonOpenGunsmith() { UNBUILT; }
void UIWindowInventory::OnUpgradeAttachment() { UNBUILT; }
void UIWindowInventory::OnEquipAttachment() { UNBUILT; }
void UIWindowInventory::OnDismantleAttachment() { UNBUILT; }

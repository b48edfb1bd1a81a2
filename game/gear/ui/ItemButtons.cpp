#include "game/gear/ui/ItemButtons.h"

#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/GenericInventory.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ButtonItemBase, notifTarget, gameButton, _itemVisual)
OPERATIONS(ButtonItemBase, Refresh, OnButtonPress, OnRefreshAmount, AnimateSelection, DisableButton)
FIELDS(ButtonInventoryItem, BASE(ButtonItemBase), disableClick)
OPERATIONS(ButtonInventoryItem, UseAvatar, UseKeys, UseScrap, UseChest)
FIELDS(UIItemInfo, BASE(ButtonItemBase), _origin)
FIELDS(UIItemCounter, materialRarity, _imgIcon, _txtAmount)
OPERATIONS(UIItemCounter, Refresh)
FIELDS(ButtonAttachment, sideHolder, iconAssignedToCapo, weaponDataContainer, rarityEffect, inventoryVisual)

Ptr<ButtonItemBase> ButtonItemBase::Initialize(const Shared<CollectionItem>& data, int amountOfItems, int levelToShow,
                                               bool forceInventoryIcon, bool hide1Amount) {
    return UNBUILT;
}
void ButtonItemBase::Refresh() { UNBUILT; }
void ButtonItemBase::OnButtonPress() { UNBUILT; }
void ButtonItemBase::OnParseItem(int amountOfItems, bool forceInventoryIcon, bool hide1Amount) { UNBUILT; }
void ButtonItemBase::OnRefreshAmount() { UNBUILT; }
void ButtonItemBase::AnimateSelection(bool state) { UNBUILT; }
void ButtonItemBase::DisableButton() { UNBUILT; }
bool ButtonInventoryItem::_isSelected() const { return UNBUILT; }
void ButtonInventoryItem::Refresh() { UNBUILT; }
void ButtonInventoryItem::OnButtonPress() { UNBUILT; }
void ButtonInventoryItem::UseAvatar() { UNBUILT; }
void ButtonInventoryItem::UseKeys() { UNBUILT; }
void ButtonInventoryItem::UseScrap() { UNBUILT; }
void ButtonInventoryItem::UseChest() { UNBUILT; }
void ButtonInventoryItem::OnServerOpenChest(HandledNetworkResponse& response) { UNBUILT; }
void ButtonInventoryItem::OnAvatarChangeResult(HandledNetworkResponse& response) { UNBUILT; }
void UIItemInfo::OnButtonPress() { UNBUILT; }
void UIItemCounter::Refresh() { UNBUILT; }
void ButtonAttachment::Initialize(const Shared<AttachmentServerData>& data) { UNBUILT; }

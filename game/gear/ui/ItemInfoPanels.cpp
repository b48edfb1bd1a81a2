#include "game/gear/ui/ItemInfoPanels.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBasicItemInfo, _icon, _categoryIcon, _name, _category, _rarity, _description, _buttonUse, _buttonUseText,
       _amountPicker, _buttonMaxAmount, _buttonOpenChest, _buttonVisual, _gearMaterialCraftInfo, _gearMaterialCraftIcon,
       _holderTimeLocked, _textTimeLocked)
OPERATIONS(UIBasicItemInfo, SetAdditionalBasicInfo, SetAvailableActions, SetDetails, SetUseButtonState,
           SetCraftingInfoForItemWithId, OnMaxAmount, Use)
FIELDS(UIBasicItem, _icon, _name, _amount, _global)
OPERATIONS(UIBasicItem, SetName)
FIELDS(UICollectionItemInfo, itemName, itemLevel, itemType, itemRarity, infoDescription, itemIcon, itemTypeIcon,
       itemNameBanner, levelContainer, weaponStats, weaponVisual, weaponBackground, _gearRender, weaponParent,
       defaultParent, WeaponSmallIconImage, ModNameText, WeaponTypeText, WeaponRarityText, WeaponTypeIcon,
       WeaponModImage, weaponModuleParent, _attachmentInfo)
OPERATIONS(UICollectionItemInfo, OnShowModInfo)

void UIBasicItemInfo::Init(const std::string& id, bool buttonClick) { UNBUILT; }
void UIBasicItemInfo::Init(const Shared<CollectionItem>& item, bool buttonClick) { UNBUILT; }
void UIBasicItemInfo::SetAdditionalBasicInfo() { UNBUILT; }
void UIBasicItemInfo::SetAvailableActions() { UNBUILT; }
void UIBasicItemInfo::SetDetails() { UNBUILT; }
void UIBasicItemInfo::SetUseButtonState() { UNBUILT; }
void UIBasicItemInfo::SetCraftingInfoForItemWithId(const std::string& id) { UNBUILT; }
void UIBasicItemInfo::OnMaxAmount() { UNBUILT; }
void UIBasicItemInfo::Use() { UNBUILT; }
void UIBasicItemInfo::OnFrame() { UNBUILT; }
Ptr<UIBasicItem> UIBasicItem::Init(const std::string& id, int levelValue) { return UNBUILT; }
Ptr<UIBasicItem> UIBasicItem::SetValue(const std::string& value) { return UNBUILT; }
Ptr<UIBasicItem> UIBasicItem::SetNewType() { return UNBUILT; }
void UIBasicItem::SetName(const std::string& customName) { UNBUILT; }
void UIBasicItem::OnButtonPress(Ptr<SceneObject> origin) { UNBUILT; }
void UICollectionItemInfo::SetInfo(const Shared<CollectionItem>& data) { UNBUILT; }
void UICollectionItemInfo::SetWeaponInfo(const Shared<CollectionItem>& data, int weaponLevel,
                                         const std::string& weaponModelId) {
    UNBUILT;
}
void UICollectionItemInfo::OnShowModInfo() { UNBUILT; }

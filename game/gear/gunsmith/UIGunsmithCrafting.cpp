#include "game/gear/gunsmith/UIGunsmithCrafting.h"

#include "game/gear/items/CollectionItem.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UICraftingItem::State, CanCraft, Crafting, CanClaim)
FIELDS(CraftingItemData, disabled, colorEdge, colorBase, colorGradient, rarity)
FIELDS(UICraftingItem, shadow, _imgIcon, _txtTitle, _txtCount, _imgRequirementsIcon, _txtRequirementsAmount,
       _buildingRequirement, _btnCraft, _txtCraftTime, _imgBackgroundEdge, _imgBackgroundBase, _imgBackgroundGradient,
       _txtProgressValue, _imgProgressFill, _txtFinishNowCost, _containerCraftable, _containerInProgress,
       _containerClaim)
OPERATIONS(UICraftingItem, Refresh, OnButtonCraft)
FIELDS(UICraftingItem::RewardData, itemId, amount)
FIELDS(UIGunsmithCrafting, items, _templateItem)
OPERATIONS(UIGunsmithCrafting, Open, Close, Refresh)

Shared<CraftingData> CraftingItemData::ServerData() const { return UNBUILT; }
int64_t CraftingItemData::CraftingEndTime() const { return UNBUILT; }
std::string CraftingItemData::GetItemId(CollectionItemRarity itemRarity) { return UNBUILT; }
std::string CraftingItemData::GetGearMaterialName(CollectionItemRarity itemRarity) { return UNBUILT; }
Ptr<UIWindowGunsmith> UICraftingItem::GunsmithWindow() const { return UNBUILT; }
void UICraftingItem::Init(const Shared<CraftingItemData>& data) { UNBUILT; }
void UICraftingItem::Refresh() { UNBUILT; }
void UICraftingItem::SetState(State value) { UNBUILT; }
void UICraftingItem::OnButtonCraft() { UNBUILT; }
Ptr<UIWindowGunsmith> UIGunsmithCrafting::GunsmithWindow() const { return UNBUILT; }
void UIGunsmithCrafting::Open() { UNBUILT; }
void UIGunsmithCrafting::Close() { UNBUILT; }
void UIGunsmithCrafting::Refresh() { UNBUILT; }

#include "game/shop/ShopItems.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(ItemShopGoldNew, data, outline, textPrice, textValue, holderBonus, textBonus, textBonusHeader, imageRef,
       extraValue)
OPERATIONS(ItemShopGoldNew, OnRefresh, Buy)
FIELDS(ItemShopGoldRefillNew, data, outline, textPrice, textValue, resource, imageRef)
OPERATIONS(ItemShopGoldRefillNew, OnRefresh, OnManageSelect)
FIELDS(ShopGoldRefillItem, BASE(ShopMainSectionItem), _data)
ENUM(ShieldType, _none, _shield, _guard, _break)
FIELDS(ShopItemShieldData, BASE(DataAsset), _id, _priceResource, _name, _time, _cooldown, _rubies, type)
FIELDS(ServerShieldContainer, data)
FIELDS(ShopShieldItem, BASE(ShopMainSectionItem), _itemData, cooldownActive, ShieldIcon, HolderShieldPrice,
       HolderCooldown, TextCooldown)
OPERATIONS(ShopShieldItem, OnTryToActivate, OnFakePurchase)
FIELDS(ShopShieldV2Item, BASE(ShopMainSectionItem), outline, selectionDecors, amountBackground, imageLoader,
       notifTarget, defautlColor, selectedColor, maxBuiltColor)
OPERATIONS(ShopShieldV2Item, ToggleState)
FIELDS(ShopTreasureItem, BASE(ShopMainSectionItem), _data)
FIELDS(UIButtonShopItem, BASE(UIButton), _selection)
FIELDS(UIButtonShopBuilding, BASE(UIButtonShopItem), _buildingData, _textTitle, _textPrice, _textTime, _textAvailable,
       _textInformation, _constructionInformation, _iconResource, _iconItem)
FIELDS(UIButtonShopResource, BASE(UIButtonShopItem), _data, _textTitle, _textHoney, _textPrice, _updateValue)
FIELDS(UIButtonShopShield, BASE(UIButtonShopItem), _itemData, _textTitle, _textPrice, _iconResource)
OPERATIONS(UIButtonShopShield, OnPurchaseShield)
FIELDS(ShopItemBuilding)
FIELDS(ShopRenderer, bRenderer)
FIELDS(ShopBuildingRenderer, _prefab)
ENUM(ShopGridLayout_LayoutType, Single, Double)
FIELDS(ShopGridLayout_Settings, widthRatio, constraintCount)
FIELDS(ShopGridLayout, _singleSettings, _doubleSettings, _treasureLayout, _resourcesLayout, _decorationsLayout,
       _armyLayout, _defensesLayout, _shieldLayout, _treasuryLayout)
FIELDS(ShopItemOrder, parentPanel, singleRow, doubleRow)
FIELDS(ShopItemSize_ScaledItem, item, singleScale, doubleScale)
FIELDS(ShopItemSize, itemsToResize)

Ref<ShopRenderer> ShopRenderer::instance;
Ref<ShopBuildingRenderer> ShopBuildingRenderer::instance;

void ItemShopGoldNew::OnEnabled() { UNBUILT; }
void ItemShopGoldNew::OnFrame() { UNBUILT; }
void ItemShopGoldNew::OnRefresh(int index) { UNBUILT; }
void ItemShopGoldNew::Buy() { UNBUILT; }
void ItemShopGoldNew::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) { UNBUILT; }
void ItemShopGoldNew::OnResponse(const Json& answer) { UNBUILT; }

void ItemShopGoldRefillNew::OnRefresh() { UNBUILT; }
void ItemShopGoldRefillNew::OnManageSelect(bool visible) { UNBUILT; }

void ShopGoldRefillItem::Initialize() {
    ShopMainSectionItem::Initialize();
    UNBUILT;
}
void ShopGoldRefillItem::OnClick() { UNBUILT; }
void ShopGoldRefillItem::Refresh() { UNBUILT; }
void ShopGoldRefillItem::TryPurchaseRecource(int refillPrice) { UNBUILT; }
int ShopGoldRefillItem::GetFillAmount(float percent, ResourceType resource) { return UNBUILT; }

Sprite* ShopItemShieldData::resourceIcon() const { return UNBUILT; }
void ShopItemShieldData::ParseServerData(const ServerShieldData& data) {
    _name = data.name;
    _time = data.time;
    _cooldown = data.cooldown;
    _rubies = data.rubies;
    type = ShieldNameToType(data.type);
}
ShieldType ShopItemShieldData::ShieldNameToType(const std::string& name) {
    return name == "shield"  ? ShieldType::_shield
           : name == "guard" ? ShieldType::_guard
           : name == "break" ? ShieldType::_break
                             : ShieldType::_none;
}

void ShopShieldItem::Initialize() {
    ShopMainSectionItem::Initialize();
    UNBUILT;
}
void ShopShieldItem::OnClick() { UNBUILT; }
void ShopShieldItem::Refresh() { UNBUILT; }
void ShopShieldItem::OnTryToActivate() { UNBUILT; }
void ShopShieldItem::OnPurchaseCompleted(HandledNetworkResponse& response) { UNBUILT; }
void ShopShieldItem::OnFakePurchase() { UNBUILT; }

void ShopShieldV2Item::Initialize(const Shared<ServerCollectionItem>& data, ShopSectionType section) { UNBUILT; }
void ShopShieldV2Item::Initialize() {
    ShopMainSectionItem::Initialize();
    UNBUILT;
}
void ShopShieldV2Item::Refresh() { UNBUILT; }
void ShopShieldV2Item::ToggleState(bool selected) { UNBUILT; }

void ShopTreasureItem::Initialize() {
    ShopMainSectionItem::Initialize();
    UNBUILT;
}
void ShopTreasureItem::OnClick() { UNBUILT; }
void ShopTreasureItem::Refresh() { UNBUILT; }
void ShopTreasureItem::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) { UNBUILT; }

void UIButtonShopItem::FadeSelection(float target) { UNBUILT; }

bool UIButtonShopBuilding::enoughCash() const { return UNBUILT; }
void UIButtonShopBuilding::RefreshConstructionInformation() { UNBUILT; }
int UIButtonShopBuilding::GetBuildingID() const { return _buildingData ? _buildingData->id() : -1; }

void UIButtonShopResource::OnFrame() { UNBUILT; }
void UIButtonShopResource::Refresh() { UNBUILT; }
void UIButtonShopResource::RefreshAmount() { UNBUILT; }
void UIButtonShopResource::RefreshTitle() { UNBUILT; }
void UIButtonShopResource::RefreshPrice() { UNBUILT; }
void UIButtonShopResource::RefreshAvailability() { UNBUILT; }

void UIButtonShopShield::Refresh() { UNBUILT; }
void UIButtonShopShield::OnPurchaseShield() { UNBUILT; }
void UIButtonShopShield::OnPurchaseCompleted(HandledNetworkResponse& response) { UNBUILT; }

void ShopRenderer::OnCreated() { UNBUILT; }

void ShopBuildingRenderer::OnCreated() { UNBUILT; }
UIBuildingRendererUtil* ShopBuildingRenderer::GetRendererByType(BuildingType type, const std::string& buildingID,
                                                                int level, bool showOnLoad) {
    return UNBUILT;
}
void ShopBuildingRenderer::RemoveRendererDependecy(BuildingType type, const std::string& buildingID) { UNBUILT; }
void ShopBuildingRenderer::DisableAll() { UNBUILT; }

void ShopGridLayout::RefreshLayouts() { UNBUILT; }
void ShopGridLayout::SetLayoutType(ShopGridLayout_LayoutType type) { UNBUILT; }
void ShopGridLayout::RefreshContentDimension() { UNBUILT; }
void ShopGridLayout::HELPER_refresh_content(GridLayout* grid) { UNBUILT; }

void ShopItemOrder::Initialize(ShopGridLayout_LayoutType type) { UNBUILT; }

void ShopItemSize::Initialize(ShopGridLayout_LayoutType type) { UNBUILT; }

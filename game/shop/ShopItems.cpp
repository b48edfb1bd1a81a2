#include "game/shop/ShopItems.h"

FIELDS(ItemShopGoldNew, data, outline, textPrice, textValue, holderBonus, textBonus, textBonusHeader, imageRef,
       extraValue)
OPERATIONS(ItemShopGoldNew, OnRefresh, Buy)
FIELDS(ItemShopGoldRefillNew, data, outline, textPrice, textValue, resource, imageRef)
OPERATIONS(ItemShopGoldRefillNew, OnRefresh, OnManageSelect)
FIELDS(ShopGoldRefillItem, BASE(ShopMainSectionItem), _data)
FIELDS(ShopShieldItem, BASE(ShopMainSectionItem), _itemData, cooldownActive, ShieldIcon, HolderShieldPrice,
       HolderCooldown, TextCooldown)
OPERATIONS(ShopShieldItem, OnTryToActivate, OnFakePurchase)
FIELDS(ShopShieldV2Item, BASE(ShopMainSectionItem), outline, selectionDecors, amountBackground, imageLoader,
       notifTarget, defautlColor, selectedColor, maxBuiltColor)
OPERATIONS(ShopShieldV2Item, ToggleState)
FIELDS(ShopTreasureItem, BASE(ShopMainSectionItem), _data)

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

#include "game/shop/ValueBundles.h"

FIELDS(UIValueBundleItem, textTitle, textGold, textSubtitle, textBonus, holderBonus, textTimeLeft, textAmountLeft,
       textPrice, itemParent, itemTemplate, buttonBuy, holderSoldOut, holderLocked, textLockedLevel, customColors,
       banner, bannerShadow, holderAlliance, holderCasual, notification, scroll)
OPERATIONS(UIValueBundleItem, OnRefresh, Buy)
FIELDS(UIValueBundles, itemTemplate, itemParent, textTimer)
OPERATIONS(UIValueBundles, OnDestroyPack)
FIELDS(UIValueBundles_Extra, itemParent, itemParentRecharge)

void UIValueBundleItem::OnEnabled() { UNBUILT; }
void UIValueBundleItem::OnDisabled() { UNBUILT; }
void UIValueBundleItem::OnFrame() { UNBUILT; }
void UIValueBundleItem::Init(const Shared<ShopPacks_Pack>& data, bool extraShopPack) { UNBUILT; }
void UIValueBundleItem::OnRefresh() { UNBUILT; }
void UIValueBundleItem::RefreshAvailability() { UNBUILT; }
void UIValueBundleItem::ManageNotifications() { UNBUILT; }
void UIValueBundleItem::Buy() { UNBUILT; }
void UIValueBundleItem::DebugInit() { UNBUILT; }

void UIValueBundles::OnEnabled() { UNBUILT; }
void UIValueBundles::OnFrame() { UNBUILT; }
void UIValueBundles::Refresh() { UNBUILT; }
void UIValueBundles::OnDestroyPack(const std::string& packID) { UNBUILT; }

void UIValueBundles_Extra::OnDisabled() { UNBUILT; }
void UIValueBundles_Extra::Init(const std::string& offerId, bool logToAnalytics) { UNBUILT; }

#include "game/shop/ValueBundles.h"

#include "game/core/util/ScrollEventCallbacks.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/PlayerRecords.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIValueBundleItem, textTitle, textGold, textSubtitle, textBonus, holderBonus, textTimeLeft, textAmountLeft,
       textPrice, itemParent, itemTemplate, buttonBuy, holderSoldOut, holderLocked, textLockedLevel, customColors,
       banner, bannerShadow, holderAlliance, holderCasual, notification, scroll)
OPERATIONS(UIValueBundleItem, OnRefresh, Buy)
FIELDS(UIValueBundles, itemTemplate, itemParent, textTimer)
OPERATIONS(UIValueBundles, OnDestroyPack)
FIELDS(UIValueBundles_Extra, itemParent, itemParentRecharge)
FIELDS(UIPackIcon, icon, iconCoreItems, iconCoreGear, textTime, timeHolder, textSale, rawImage, rawContent, packImages)
OPERATIONS(UIPackIcon, OnRefresh, ToggleVisibility, ShowPack)
FIELDS(UIWindowPackPopup, BASE(UIWindow))
OPERATIONS(UIWindowPackPopup, OnOpenWithPackID)
FIELDS(BannerLoader, _banner, _isDone, texture, _spriteBanner)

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

bool UIPackIcon::IsHammerPack() const { return UNBUILT; }
bool UIPackIcon::IsVipPack() const { return UNBUILT; }
bool UIPackIcon::IsLeaguePack() const { return UNBUILT; }
void UIPackIcon::OnFrame() { UNBUILT; }
void UIPackIcon::Init(const std::string& packId, int64_t expireTime) { UNBUILT; }
void UIPackIcon::OnRefresh() { UNBUILT; }
void UIPackIcon::ToggleVisibility(bool state) { UNBUILT; }
void UIPackIcon::ShowPack() { UNBUILT; }
bool UIPackIcon::IsGearPack(const std::string& id) { return UNBUILT; }
bool UIPackIcon::HasGearSet(const std::string& id) { return UNBUILT; }

void UIWindowPackPopup::OnOpenWithPackID(const std::string& offerID) { UNBUILT; }

void BannerLoader::StartDownloadProcess(Component* host) { UNBUILT; }
void BannerLoader::Dispose() { UNBUILT; }

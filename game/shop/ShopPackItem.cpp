#include "game/shop/ShopPackItem.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/PopupFrame.h"
#include "game/worldentry/selection/UILeague.h"

ENUM(ShopPackBase_PackTypeVisual, HammerPack, CoreUpgradePack, GrowthPack, RechargePack, LeaguePack, VipPack,
     WelcomeBack, LifeTimeLimitPack)
FIELDS(ShopPackBase_ShopPackPopupSettings, height, verticalPosition)
FIELDS(ShopPackBase, packVisual, SettingsForPopup)
FIELDS(ShopPackItem, BASE(ShopPackBase), PurchaseIsNotIAP, title, textRealPrice, _buttonBuy, listOfButtons,
       _containerPurchased, transformItemHolder, _scrollRect, itemToRenderID, backgroundGear, backgroundNoGear,
       textPackDesc, holderHeroSet, _timer, _lifeTimeLimit, _ValueBadge, _packValuePercent_Front,
       _packValuePercent_Back, _packValuePercent_img, _yesTimeLimit, _noTimeLimit, _itemLayoutGroup, _textHeader_A,
       _textHeader_B, _textTag_A, _textTag_B, _imageBackground, _gearRender, _listOfItems, FirstPackBanner)
OPERATIONS(ShopPackItem, OnCloseDeal)
FIELDS(ShopPackItemLeague, BASE(ShopPackItem), LimitedTimeOverlay, LimitedTimeOverlayTimer, LimitedTimeOverlayText,
       badge, promotedTo)
FIELDS(ShopPackItemVIP, BASE(ShopPackItem), background, textHeaderLevel, textDescLevel, buttonPack, buttonVIP,
       holderVIP, holderLooser, levelItemHolder, packRewardHolder, textPackValue, dealTimer, perkTemplate)
OPERATIONS(ShopPackItemVIP, OnInit, OnPurchasePack, OnPurchasePremium, OnRefreshVIP, OnRefreshPrices)
FIELDS(ShopPackSubItem, itemVisual, avatar, avatarHolder, frame, shadow, bg, itemIcon, caption, _building,
       AlternativeIconParent, ALternativeIconImage)
FIELDS(ShopScrollData, shopScrollType)

std::string ShopPackBase::packID() const { return UNBUILT; }
void ShopPackBase::OnEnabled() { UNBUILT; }
void ShopPackBase::OnFrame() { UNBUILT; }
void ShopPackBase::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    UNBUILT;
}
void ShopPackBase::OnBuyPack() { UNBUILT; }

bool ShopPackItem::hasGearSet() const { return UNBUILT; }
bool ShopPackItem::containsGear() const { return UNBUILT; }
void ShopPackItem::OnDisabled() {
    ShopPackBase::OnDisabled();
    UNBUILT;
}
void ShopPackItem::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    ShopPackBase::Init(inAppData, data, logToAnalytics);
    UNBUILT;
}
void ShopPackItem::OnBuyPack() { UNBUILT; }
void ShopPackItem::OnProcessInappResponse(const Json& answer) { UNBUILT; }
void ShopPackItem::CreateItems() { UNBUILT; }
void ShopPackItem::CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items) { UNBUILT; }
void ShopPackItem::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) { UNBUILT; }
void ShopPackItem::OnInitServerPack(Ptr<InAppPurchaseOfferData> offer) { UNBUILT; }
void ShopPackItem::LoadBackgroundGraphic(const std::string& id, Ptr<InAppPurchaseOfferData> offer) { UNBUILT; }
void ShopPackItem::OnCloseDeal() { UNBUILT; }

void ShopPackItemLeague::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                              bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    UNBUILT;
}
void ShopPackItemLeague::TogggleLimitedTimeOverlay(bool state, int64_t expire) { UNBUILT; }

void ShopPackItemVIP::OnFrame() {
    ShopPackItem::OnFrame();
    UNBUILT;
}
void ShopPackItemVIP::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                           bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    UNBUILT;
}
void ShopPackItemVIP::OnInit(int level) { UNBUILT; }
void ShopPackItemVIP::OnPurchasePack() { UNBUILT; }
void ShopPackItemVIP::OnPurchasePremium() { UNBUILT; }
void ShopPackItemVIP::OnRefreshVIP() { UNBUILT; }
void ShopPackItemVIP::OnRefreshPrices() { UNBUILT; }

Ptr<Image> ShopPackSubItem::itemSprite() const { return UNBUILT; }
void ShopPackSubItem::OnInit(const Shared<CollectionItem>& data, const std::string& amount, const std::string& value,
                             int levelValue, bool showGroupIcon) {
    UNBUILT;
}
void ShopPackSubItem::OnInit(const Shared<CollectionItem>& data, int amount, const std::string& value, int levelValue,
                             bool showGroupIcon) {
    UNBUILT;
}
void ShopPackSubItem::InitBuilding(int id) { UNBUILT; }
void ShopPackSubItem::OnButtonPress(Ptr<SceneObject> origin) { UNBUILT; }

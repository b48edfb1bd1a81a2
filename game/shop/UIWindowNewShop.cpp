#include "game/shop/UIWindowNewShop.h"

FIELDS(NewShopDealItem, itemId, currency, itemName, itemType, rarity, price, unlock_price, family_level, order,
       isBought, items, weaponLevel, module, itemsAmount)
FIELDS(NewShopDeal, dealId, startDate, endDate, items)
FIELDS(NewShopItemList, dailyDeals, weeklyDeals)
FIELDS(UIWindowNewShop_ServerWeaponData, id, weaponId)
FIELDS(UIWindowNewShop_ServerResponseForItem, success, weapons)
FIELDS(UIWindowNewShop_NewFamilyShopItem, cashPrice, chipPrice, id, itemId, itemName, itemType, purchaseCooldown,
       purchaseQuantity, stockQuantity, quantity, price, cost, isReserved, stockedAt, remainingStockQuantity, benefitId,
       minHQ, maxHQ)
FIELDS(UIWindowNewShop_NewShopChestInside, icon, text)
FIELDS(UIWindowNewShop_SideTabButton, imageSelected, imageDeSelected)
ENUM(ShopScrollType, None, Chests, Refill, Gold, Special)
FIELDS(NewShopItem, imageItem, imageTypeIcon, textCost, textItemName, textItemAmount, textItemDesc, bottomVisual,
       topVisual, imageBriefcaseTopBanner, effect, NotificationIcon, NotificationText, OutlineLeft, OutlineRight,
       OutlineTop, OutlineBottom, timerText, holderBackground, holderFree, holderCost, shopBackground, currencyImage,
       cData)
OPERATIONS(NewShopItem, OnClickItem, OnRefreshNotif, OnSetUsed, OnGiveItemToUser, OnRestTimer, OnRefreshCost)
FIELDS(NewShopSection, textTimeLeft)
OPERATIONS(NewShopSection, OnRemoveSection)
FIELDS(UIWindowNewShop, BASE(UIWindow), weeklySection, dailySection, weeklyHolder, dailyHolder, tallChestHolder,
       goldHolder, goldRefillHolder, dealItemTemplate, chestShopScene, listOfSideButtons, listOfScrollButtons,
       cooldownForAutoPackRotate, updateTimer, chestFatX, chestSlimX, scrollButtonSelected, scrollButtonDeselected,
       verticalSnap, horizontalSnap, packPage, scrollButtonHolder, buttonBuyHolder, boughtHolder, itemPreviewTab,
       background)
OPERATIONS(UIWindowNewShop, OnRefreshGold, OnRefreshGoldView, OnDisableParticles, OnTryToGetItem, OnGoldBuy, OnGoldFill,
           OnSelectionChanged, OnClickScrollButton, OnManagePackView)

CollectionItemType NewShopDealItem::collectionItemType() const { return UNBUILT; }

std::string NewShopItem::itemID() const { return UNBUILT; }
std::string NewShopItem::chestID() const { return UNBUILT; }
Ptr<Sprite> NewShopItem::itemSprite() const { return UNBUILT; }
Ptr<Sprite> NewShopItem::itemCatSprite() const { return UNBUILT; }
std::string NewShopItem::itemName() const { return UNBUILT; }
CollectionItemType NewShopItem::itemType() const { return UNBUILT; }
CollectionItemRarity NewShopItem::itemRarity() const { return UNBUILT; }
std::string NewShopItem::itemSpecialID() const { return UNBUILT; }
std::string NewShopItem::itemTypeName() const { return UNBUILT; }
std::string NewShopItem::timerValue() const { return UNBUILT; }
void NewShopItem::OnAssignData(const Shared<NewShopDealItem>& data, int index) { UNBUILT; }
void NewShopItem::OnShowFrame() { UNBUILT; }
void NewShopItem::OnHideFrame() { UNBUILT; }
void NewShopItem::OnSetUsed() { UNBUILT; }
void NewShopItem::OnGiveItemToUser(const std::string& uniqID) { UNBUILT; }
void NewShopItem::OnRestTimer() { UNBUILT; }
void NewShopItem::OnRefreshCost(bool isBought) { UNBUILT; }

void NewShopSection::OnFrame() { UNBUILT; }
void NewShopSection::OnInit(double start, double end) { UNBUILT; }
void NewShopSection::OnRemoveSection() { UNBUILT; }

void UIWindowNewShop::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowNewShop::OnFrame() { UNBUILT; }
void UIWindowNewShop::Open(int scrollToSection, bool ignoreScroll) { UNBUILT; }
void UIWindowNewShop::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowNewShop::OnGetServerData(bool outsideCall) { UNBUILT; }
void UIWindowNewShop::OnParseServerData(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowNewShop::OnInitData() { UNBUILT; }
void UIWindowNewShop::OnShowItemPopup(Ptr<NewShopItem> item, bool dailyItem) { UNBUILT; }
void UIWindowNewShop::OnTryToGetItem(bool value) { UNBUILT; }
void UIWindowNewShop::OnBuyItem(Ptr<NewShopItem> item) { UNBUILT; }
void UIWindowNewShop::RepeatSamePurchase() { UNBUILT; }
bool UIWindowNewShop::CanPurchaseItem(Ptr<NewShopItem> item) { return UNBUILT; }
void UIWindowNewShop::OnItemBought(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowNewShop::OnGoldBuy(int index) { UNBUILT; }
void UIWindowNewShop::ProcessInapp(bool success, const Shared<engine::StoreProduct>& product) { UNBUILT; }
void UIWindowNewShop::OnGoldFill(int index) { UNBUILT; }
int UIWindowNewShop::GetFillAmount(float percent, ResourceType resource) { return UNBUILT; }
void UIWindowNewShop::OnSelectionChanged(int index) { UNBUILT; }
void UIWindowNewShop::OnClickScrollButton(int index) { UNBUILT; }
void UIWindowNewShop::OnManagePackView(bool visible) { UNBUILT; }
void UIWindowNewShop::OnFocusToPage(ShopScrollType page) { UNBUILT; }
void UIWindowNewShop::OnSetPurchaseButton(const std::string& header, const std::string& icon, const std::string& cost,
                                          bool locked, bool realCashShow) {
    UNBUILT;
}
std::string UIWindowNewShop::HardstyleServerStringToNum(const std::string& name) {
    static const Map<std::string, std::string> ids = {{"capo_upgrade_tokens", "2"},   {"artillery_upgrade_tokens", "3"},
                                                      {"family_tokens", "4"},         {"follower_upgrade_tokens", "5"},
                                                      {"capo_skull_token", "8"},      {"weapon_scraps", "9"},
                                                      {"follower_skull_token", "10"}, {"artillery_skull_token", "11"}};
    return ids.Get(name, "0");
}

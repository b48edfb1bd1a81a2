#pragma once
#include "engine/platform/Store.h"
#include "game/ui/windows/UIWindow.h"

class ChestData;
class ChestShopScene;
class ItemShopGoldNew;
class ItemShopGoldRefillNew;
enum class CollectionItemRarity;
enum class CollectionItemType;
enum class ResourceType;
struct CollectionItem;
struct HandledNetworkResponse;

// ---- The deals of the item store

struct NewShopDealItem {
    std::string itemId, currency, itemName, itemType, rarity;
    int price = 0, unlock_price = 0, family_level = 0, order = 0;
    bool isBought = false;
    List<std::string> items;  // what it grants; the first is the item
    int weaponLevel = 0, module = 0, itemsAmount = 0;

    std::string collectionItemId() const { return items[0]; }
    CollectionItemType collectionItemType() const;
};
struct NewShopDeal {
    std::string dealId;
    double startDate = 0, endDate = 0;  // Unix milliseconds
    List<Shared<NewShopDealItem>> items;
};
struct NewShopItemList {
    List<Shared<NewShopDeal>> dailyDeals, weeklyDeals;
};
struct UIWindowNewShop_ServerWeaponData {
    std::string id, weaponId;
};
struct UIWindowNewShop_ServerResponseForItem {
    bool success = false;
    List<Shared<UIWindowNewShop_ServerWeaponData>> weapons;
};
struct UIWindowNewShop_NewFamilyShopItem {  // something that families sell
    int cashPrice = 0, chipPrice = 0, id = 0;
    std::string itemId, itemName, itemType;
    int purchaseCooldown = 0, purchaseQuantity = 0, stockQuantity = 0, quantity = 0, price = 0, cost = 0;
    bool isReserved = false;
    double stockedAt = 0;
    int remainingStockQuantity = 0;
    std::string benefitId;
    int minHQ = 0, maxHQ = 0;
};
struct UIWindowNewShop_NewShopChestInside {
    Ref<Image> icon;
    Ref<Label> text;
};
struct UIWindowNewShop_SideTabButton {
    Ref<Image> imageSelected, imageDeSelected;
};
enum class ShopScrollType { None = -1, Chests = 0, Refill = 1, Gold = 2, Special = 3 };

class NewShopItem : public Component {
public:
    Ref<Image> imageItem, imageTypeIcon;
    Ref<Label> textCost, textItemName, textItemAmount, textItemDesc;
    Ref<SceneObject> bottomVisual, topVisual;
    Ref<Image> imageBriefcaseTopBanner;
    Ref<SceneObject> effect, NotificationIcon;
    Ref<Label> NotificationText;
    Ref<UIRect> OutlineLeft, OutlineRight, OutlineTop, OutlineBottom;
    Ref<Label> timerText;
    Ref<SceneObject> holderBackground, holderFree, holderCost;
    Ref<Image> shopBackground, currencyImage;
    Ref<ChestData> cData;  // of a chest's button

    Shared<NewShopDealItem> _assignedData;
    Shared<CollectionItem> _assignedCollectionItem;
    int prevTimeToOpen = -1;  // seconds until the free chest
    int setChildIndex = 0;
    bool isLocked = false;  // bought

    bool isChest() const { return bool(cData); }
    bool isRegularChest() const { return cData && (!_assignedData || _assignedData->itemId.empty()); }
    bool IsAnyChest() const { return _assignedData && _assignedData->itemType == "chest"; }
    std::string itemID() const;
    std::string chestID() const;
    std::string itemPrice() const { return ToText(_assignedData->price); }
    int itemPriceInt() const { return _assignedData->price; }
    std::string itemCurrency() const { return _assignedData->currency; }
    int weaponLevel() const { return _assignedData ? _assignedData->weaponLevel : 0; }
    Ptr<Sprite> itemSprite() const;
    Ptr<Sprite> itemCatSprite() const;
    std::string itemName() const;
    CollectionItemType itemType() const;
    CollectionItemRarity itemRarity() const;
    std::string itemSpecialID() const;
    std::string itemTypeName() const;
    bool hasTimer() const { return prevTimeToOpen > 0; }
    std::string timerValue() const;
    int childIndex() const { return setChildIndex; }
    Ptr<ChestData> chestItemData() const { return cData; }
    Shared<NewShopDealItem> assignedData() const { return _assignedData; }
    Shared<CollectionItem> assignedCollectionItem() const { return _assignedCollectionItem; }
    virtual void OnAssignData(const Shared<NewShopDealItem>& data, int index);
    virtual void OnShowFrame();
    virtual void OnHideFrame();
    void OnClickItem() { OnShowFrame(); }
    void OnSetUsed();
    void OnGiveItemToUser(const std::string& uniqID);
    void OnRestTimer();
    void OnRefreshCost(bool isBought = false);
    void OnRefreshNotif() {}
};

class NewShopSection : public Component {
public:
    Ref<Label> textTimeLeft;

    double timeStart = 0, timeEnd = 0;  // Unix milliseconds
    int secondsLeft = -1, lastSecondsLeft = -1;

    void OnFrame() override;
    void OnInit(double start, double end);
    void OnRemoveSection();
};

// The item store: deals of the day and the week, refills, sapphires and packs, page below page.
class UIWindowNewShop : public UIWindow {
public:
    using ServerWeaponData = UIWindowNewShop_ServerWeaponData;
    using ServerResponseForItem = UIWindowNewShop_ServerResponseForItem;
    using NewFamilyShopItem = UIWindowNewShop_NewFamilyShopItem;
    using NewShopChestInside = UIWindowNewShop_NewShopChestInside;
    using SideTabButton = UIWindowNewShop_SideTabButton;

    Ref<NewShopSection> weeklySection, dailySection;
    Ref<SceneObject> weeklyHolder, dailyHolder, tallChestHolder, goldHolder, goldRefillHolder;
    Ref<NewShopItem> dealItemTemplate;
    Ref<ChestShopScene> chestShopScene;
    List<UIWindowNewShop_SideTabButton> listOfSideButtons;
    List<Ref<SceneObject>> listOfScrollButtons;
    float cooldownForAutoPackRotate = 7;
    bool updateTimer = false;
    int chestFatX = 538, chestSlimX = 354;
    Color scrollButtonSelected = Color::White, scrollButtonDeselected = Color::White;
    Ref<Pager> verticalSnap, horizontalSnap;
    Ref<SceneObject> packPage, scrollButtonHolder, buttonBuyHolder, boughtHolder;
    Ref<CanvasGroup> itemPreviewTab;
    Ref<Image> background;

    UIWindowNewShop() { viewAssetPath = "ui/shop/UIWindowNewShop"; }
    Shared<NewShopItemList> currentServerData = New<NewShopItemList>();
    bool didGetServerData = false;
    std::string lastCapoLevelStr;
    Ref<NewShopItem> currentSelectedItem;
    Ref<ItemShopGoldNew> currentSelectedItemGold;
    Ref<ItemShopGoldRefillNew> currentSelectedItemGoldRefill;
    Ref<NewShopItem> lastPurchase;
    bool isChestBuy = false;
    int chestIndexBefore = 0;
    bool shopingForDailyItem = false;
    List<Ref<NewShopItem>> briefcaseButtons;
    List<Ref<ItemShopGoldNew>> listOfGoldItems;
    List<Ref<ItemShopGoldRefillNew>> listOfGoldRefillItems;
    float timeBeforeScrollToOtherPack = 0;
    bool stopAutoDrag = false, packAutoDirectionRight = true;
    int actualPackCount = 0, buttonScrollIndex = 0;
    ShopScrollType lastPageBeforeClose = ShopScrollType::None;
    int lastSelection = -1;
    bool ignoreFirstGoTo = true, itemCanvasVisible = true;

    void OnCreated() override;
    void OnFrame() override;
    using UIWindow::Open;
    void Open(int scrollToSection, bool ignoreScroll);
    void Close() override;
    void OnGetServerData(bool outsideCall);
    void OnParseServerData(HandledNetworkResponse& response);
    void OnInitData();
    void OnShowItemPopup(Ptr<NewShopItem> item, bool dailyItem);
    void OnTryToGetItem(bool value);
    void OnBuyItem(Ptr<NewShopItem> item);
    void OnBuyItem() {}
    void RepeatSamePurchase();
    bool CanPurchaseItem(Ptr<NewShopItem> item);
    void OnItemBought(HandledNetworkResponse& response);
    void OnGoldBuy(int index);
    void ProcessInapp(bool success, const Shared<engine::StoreProduct>& product);
    void OnGoldFill(int index);
    int GetFillAmount(float percent, ResourceType resource);
    void OnSelectionChanged(int index);
    void OnClickScrollButton(int index);
    void OnManagePackView(bool visible);
    void OnFocusToPage(ShopScrollType page);
    void OnSetPurchaseButton(const std::string& header, const std::string& icon, const std::string& cost, bool locked,
                             bool realCashShow);
    void OnRefreshGold() {}
    void OnRefreshGoldView() {}
    void OnDisableParticles() {}
    static std::string HardstyleServerStringToNum(const std::string& name);
};

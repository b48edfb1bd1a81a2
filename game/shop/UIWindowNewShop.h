#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ChestShopScene;
class MarketItem;
class SimpleUITimer;
class UIButtonShopResource;
class UIButtonShopShield;
class UIGameButton;
class UIItemInfo;
enum class ResourceType;
struct ChestItem;
struct HandledNetworkResponse;
struct MarketItemData;

// ---- The deals of the item store

struct NewShopDealItem {
    std::string itemId, itemName, currency;  // the name is for items that the game doesn't know yet
    int price = 0;                           // 0: free
    bool isBought = false;
    List<std::string> items;  // what it grants; the first is the item
    int itemsAmount = 0;

    ResourceType Resource() const;
};
struct NewShopDeal {
    std::string dealId;
    int64_t startDate = 0, endDate = 0;  // Unix milliseconds
    List<Shared<NewShopDealItem>> items;
};
struct NewShopItemList {
    List<Shared<NewShopDeal>> dailyDeals, weeklyDeals;
};
struct UIWindowNewShop_ServerResponseForItem {
    Shared<ChestItem> item;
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

class NewShopItem : public Component {
public:
    Ref<UIItemInfo> item;
    Ref<Label> textItemName, textCost;
    Ref<Image> currencyImage;
    Ref<SceneObject> holderFree, holderCost, holderBought;
    Ref<UIGameButton> buttonBuy;

    Shared<NewShopDealItem> _assignedData;

    void OnAssignData(const Shared<NewShopDealItem>& data);
    void OnBuyItem();  // asks first

private:
    void Buy(const Shared<NewShopDealItem>& deal);
};

// The deals of a day, or of a week.
class NewShopSection : public Component {
public:
    Ref<SimpleUITimer> timeLeft;
    Ref<NewShopItem> dealItemTemplate;

    List<Ref<NewShopItem>> items;

    void OnInit(const List<Shared<NewShopDeal>>& deals);
};

// What the black market has now.
struct MarketStock {
    List<Shared<MarketItemData>> items;
    float discount = 0;
    int64_t refreshAt = 0;
    int refreshPrice = 0;
};

class UINewShopView : public UIView {
public:
    Ref<NewShopSection> dailySection, weeklySection;
    Ref<ChestShopScene> offers;  // slide by; a press leads to the one in the middle
    Ref<UIButtonShopResource> refillTemplate;
    Ref<UIButtonShopShield> shieldTemplate;
    Ref<SceneObject> market, marketClosed;
    Ref<MarketItem> marketTemplate;
    Ref<SimpleUITimer> marketTimer;
    Ref<Label> textRefreshPrice;

    List<Ref<MarketItem>> marketItems;
    List<Ref<UIButtonShopResource>> refills;
    List<Ref<UIButtonShopShield>> shields;
    List<std::string> offerIds;
    int refreshPrice = 0;

    void OnOpen() override;
    void ShowOffers();
    void AskForDeals();
    void AskForMarket();
    void RefreshMarket();
    void OpenOffer();

private:
    void ShowSupplies();
    void OnDeals(HandledNetworkResponse& response);
    void OnMarket(HandledNetworkResponse& response);
};

// The item store: deals for what is won in the game, and the black market.
class UIWindowNewShop : public UIWindow {
public:
    using NewFamilyShopItem = UIWindowNewShop_NewFamilyShopItem;

    UIWindowNewShop() { viewAssetPath = "ui/shop/UINewShopView"; }
};

#include "game/shop/UIWindowNewShop.h"

#include "engine/content/AssetStore.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/MarketItem.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/ShopItemButtons.h"
#include "game/shop/UIPackIcon.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"

FIELDS(NewShopDealItem, itemId, currency, price, isBought, items, itemsAmount)
FIELDS(NewShopDeal, dealId, startDate, endDate, items)
FIELDS(NewShopItemList, dailyDeals, weeklyDeals)
FIELDS(UIWindowNewShop_ServerResponseForItem, item)
FIELDS(UIWindowNewShop_NewFamilyShopItem, cashPrice, chipPrice, id, itemId, itemName, itemType, purchaseCooldown,
       purchaseQuantity, stockQuantity, quantity, price, cost, isReserved, stockedAt, remainingStockQuantity, benefitId,
       minHQ, maxHQ)
FIELDS(NewShopItem, item, textItemName, textCost, currencyImage, holderFree, holderCost, holderBought, buttonBuy)
OPERATIONS(NewShopItem, OnBuyItem)
FIELDS(NewShopSection, timeLeft, dealItemTemplate)
FIELDS(MarketStock, items, discount, refreshAt, refreshPrice)
FIELDS(UINewShopView, BASE(UIView), dailySection, weeklySection, offers, refillTemplate, shieldTemplate, market,
       marketClosed, marketTemplate, marketTimer, textRefreshPrice)
OPERATIONS(UINewShopView, AskForDeals, AskForMarket, RefreshMarket, OpenOffer)
FIELDS(UIWindowNewShop, BASE(UIWindow))

// ---- Deals ---------------------------------------------------------------------------------------------------------

ResourceType NewShopDealItem::Resource() const {
    return currency == "honey"     ? ResourceType::Cash
           : currency == "flowers" ? ResourceType::Flowers
                                   : ResourceType::Gold;
}

void NewShopItem::OnAssignData(const Shared<NewShopDealItem>& data) {
    _assignedData = data;
    auto known = Velmo::Game::Instance->CollectionManager->GetItemDataById(data->items[0]);
    item->Initialize(known, data->itemsAmount);
    textItemName->SetText(known->GetName());
    textCost->SetText(GameUtility::NumberToString(data->price));
    currencyImage->SetSprite(Database::Sprites()->GetCurrencySprite(data->Resource()));
    holderFree->SetActive(data->price == 0);
    holderCost->SetActive(data->price > 0);
    buttonBuy->Object()->SetActive(!data->isBought);
    holderBought->SetActive(data->isBought);
}
void NewShopItem::OnBuyItem() {
    std::function<void()> buy = Bound(this, &NewShopItem::OnBuyItem);
    if (_assignedData->isBought || !CashManager::PurchasePrecheck(_assignedData->price, buy, _assignedData->Resource()))
        return;
    auto bought = [card = Ref(this), deal = _assignedData](HandledNetworkResponse& response) {
        if (!response.IsSuccessfull) return response.ShowErrorMessage();
        CashManager::PayWithCash(deal->price, deal->Resource());
        RewardItemUtility::Receive(response.GetData<UIWindowNewShop_ServerResponseForItem>().item, true);
        deal->isBought = true;
        if (card) card->OnAssignData(card->_assignedData);
    };
    Network::HandledRequest()->RequestShopItemBuy(_assignedData->itemId, Free(bought));
}

void NewShopSection::OnInit(const List<Shared<NewShopDeal>>& deals) {
    Object()->SetActive(!deals.Empty());
    if (deals.Empty()) return;
    timeLeft->Initialize(deals[0]->endDate);
    GameUtility::ShowCachedViews(
        dealItemTemplate, deals[0]->items, items,
        [](Ptr<NewShopItem> card, const Shared<NewShopDealItem>& deal) { card->OnAssignData(deal); });
}

// ---- The store -----------------------------------------------------------------------------------------------------

static bool HasMarket() { return Player::PrimaryWorld()->GetBuildingByType(BuildingType::BlackMarket) != nullptr; }
void UINewShopView::OnOpen() {
    UIView::OnOpen();
    market->SetActive(false);
    marketClosed->SetActive(!HasMarket());
    ShowOffers();
    ShowSupplies();
    AskForDeals();
}
void UINewShopView::ShowOffers() {
    List<ChestShopCell> cells;
    offerIds.Clear();
    for (auto& pack : Player::ShopPacksData->offerPacks) {
        auto picture = UIPackIcon::PictureOf(pack->PackageId());
        if (!pack->isAvailable || !picture) continue;
        offerIds.Add(pack->PackageId());
        cells.Add({picture, pack->Title()});
    }
    offers->Object()->SetActive(!cells.Empty());
    if (!cells.Empty()) offers->OnInitChestPreviewItems(cells);
}
void UINewShopView::OpenOffer() {
    auto shop = GameUI::GetWindow<UIWindowShop>();
    std::string id = offerIds[offers->scrollView->scrollPositionController->Index()];
    controller->GoTo(shop, controller, [shop, id] { shop->Open(id); });
}
void UINewShopView::ShowSupplies() {
    GameUtility::ShowCachedViews(refillTemplate, engine::AssetStore::GetAll<PurchaseStorageRefillData>("data/refills"),
                                 refills, [](Ptr<UIButtonShopResource> card, auto& refill) { card->OnInit(refill); });
    GameUtility::ShowCachedViews(shieldTemplate, Database::Shields()->AllShields, shields,
                                 [](Ptr<UIButtonShopShield> card, auto& shield) { card->OnInit(shield); });
}
void UINewShopView::AskForDeals() {
    Network::HandledRequest()->Request("GetShopDeals", New<DataPacket>(), Bound(this, &UINewShopView::OnDeals));
}
void UINewShopView::OnDeals(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto deals = response.GetData<NewShopItemList>();
    dailySection->OnInit(deals.dailyDeals);
    weeklySection->OnInit(deals.weeklyDeals);
    if (HasMarket()) AskForMarket();
}

void UINewShopView::AskForMarket() {
    Network::HandledRequest()->RequestBlackMarketVipData(Bound(this, &UINewShopView::OnMarket));
}
void UINewShopView::OnMarket(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto stock = response.GetData<MarketStock>();
    refreshPrice = stock.refreshPrice;
    market->SetActive(true);
    textRefreshPrice->SetText(ToText(refreshPrice));
    marketTimer->Initialize(stock.refreshAt);
    GameUtility::ShowCachedViews(marketTemplate, stock.items, marketItems,
                                 [&](Ptr<MarketItem> card, const Shared<MarketItemData>& item) {
                                     card->OnInitData(item, stock.discount);
                                     if (item->vipLevel > Player::Vip()->vipLevel) card->OnSetLocked(item->vipLevel);
                                 });
}
void UINewShopView::RefreshMarket() {
    std::function<void()> again = Bound(this, &UINewShopView::RefreshMarket);
    if (!CashManager::PurchasePrecheck(refreshPrice, again, ResourceType::Gold)) return;
    Network::HandledRequest()->RequestBlackMarketRefresh(Bound(this, &UINewShopView::OnMarket));
}

/*
 * Fills the item store's view and carries out what is bought there. Opening it shows the offers
 * and supplies that the game already has, then asks the server for the deals; the answer fills the
 * daily and weekly sections and, if a market stands, leads to the request for its stock. HasToWait
 * holds these two requests back while another one runs. A purchase goes from the card through
 * CanPay and the question to the server, and price and reward are booked only after a successful
 * answer. offerIds ties the sliding pictures to their packs by position.
 */
#include "game/shop/UIWindowNewShop.h"

#include "engine/content/AssetStore.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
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
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/shop/MarketItem.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/ShopItemButtons.h"
#include "game/shop/UIPackIcon.h"
#include "game/shop/UIWindowPackPopup.h"
#include "game/shop/UIWindowShop.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(NewShopDealItem, itemId, itemName, currency, price, isBought, items, itemsAmount)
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

struct DealCurrency {
    // With a token, the balance is that item's count in the inventory, and the resource only gives
    // the name, the picture and the type.
    ResourceType resource = ResourceType::None;
    std::string token;  // the item that it is, if it isn't a resource of the base
};
// Turns the currency's name into a balance to pay from: "gold" and "rubies" both give
// ResourceType::Gold, and "battle_key" gives Star with token "1". A name that isn't in the map
// gives None and no token.
static DealCurrency CurrencyOf(const NewShopDealItem& deal) {
    static const Map<std::string, DealCurrency> currencies{
        {"honey", {ResourceType::Cash, ""}},
        {"flowers", {ResourceType::Flowers, ""}},
        {"gold", {ResourceType::Gold, ""}},
        {"rubies", {ResourceType::Gold, ""}},
        {"battle_key", {ResourceType::Star, "1"}},
        {"capo_upgrade_tokens", {ResourceType::CapoTags, "2"}},
        {"artillery_upgrade_tokens", {ResourceType::ArtileryTags, "3"}},
        {"family_tokens", {ResourceType::FamilyToken, "4"}}};
    return currencies.Get(deal.currency, {});
}
ResourceType NewShopDealItem::Resource() const { return CurrencyOf(*this).resource; }

static bool CanPay(const NewShopDealItem& deal) {
    auto [resource, token] = CurrencyOf(deal);
    // A free deal passes before its currency is looked at, so an unknown currency name doesn't
    // stop it.
    if (deal.price == 0) return true;
    if (resource == ResourceType::None) {
        SystemMessages::AddWarningMessage(Words("currency_not_supported"));
        return false;
    }
    // The token picks the balance: for a price of 5 with token "2", five of item "2" in the
    // inventory are enough and four are not.
    bool isEnough = token.empty() ? CashManager::EnoughResources(deal.price, resource)
                                  : Player::Inventory()->GetItemCount(token) >= deal.price;
    if (!isEnough)
        SystemMessages::AddWarningMessage(Words("warning_resourcesNotEnough", CashManager::GetResourceName(resource)));
    // Gold needs the tutorial's consent on top, which is asked for only when there is enough of
    // it.
    return isEnough && (resource != ResourceType::Gold || Tutorial::LetsSpendSapphires());
}
// Takes the price from the same balance that CanPay looked at. Buy calls it after the server's
// consent, so a refused request costs nothing here.
static void Pay(const NewShopDealItem& deal) {
    auto [resource, token] = CurrencyOf(deal);
    if (token.empty())
        CashManager::PayWithCash(deal.price, resource);
    else
        Player::Inventory()->UpdateItemAmountByID(token, -deal.price);
}

// Can be called again on a card in use, as Buy does after a purchase, so it sets each part of the
// card anew.
void NewShopItem::OnAssignData(const Shared<NewShopDealItem>& data) {
    _assignedData = data;
    // A deal without items, or a first item for which the lookup gives nothing, leaves known null;
    // the name then comes from the deal itself.
    auto known = data->items.Empty() ? nullptr : Managers::Collection()->GetItemDataById(data->items[0]);
    // The card may still hold another deal's item, so it is cleared before Initialize gets the new
    // one.
    item->assignedData = nullptr;
    item->itemVisual()->SetAsUnknown();
    item->itemVisual()->OnSetBottomText(Format("x{0}", data->itemsAmount));
    item->Initialize(known, data->itemsAmount);
    textItemName->SetText(known ? known->GetNameWithValue() : data->itemName);
    textCost->SetText(GameUtility::NumberToString(data->price));
    currencyImage->SetSprite(Database::Sprites()->GetCurrencySprite(data->Resource()));
    // From 0 up, exactly one of the two holders shows: the free one at 0, the cost from 1 on. The
    // buy button and the bought mark exclude each other in the same way.
    holderFree->SetActive(data->price == 0);
    holderCost->SetActive(data->price > 0);
    buttonBuy->Object()->SetActive(!data->isBought);
    holderBought->SetActive(data->isBought);
}
void NewShopItem::OnBuyItem() {
    auto& deal = *_assignedData;
    if (deal.isBought || !CanPay(deal)) return;
    // A free deal is bought without a question, as nothing is spent.
    if (deal.price == 0) return Buy(_assignedData);
    // At midnight this card may show another one under the question.
    auto answered = [this, asked = _assignedData](bool yes) { yes ? Buy(asked) : void(); };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("buy", "cancel", textItemName->Text(),
                                                   Words("confirm_purchase_desc"), Bound(this, answered),
                                                   ValidationType::ValidationYellowButton, deal.price, true,
                                                   ValidationFontStyle::RajdhaniBold, true, {}, {}, deal.Resource());
}
// The deal comes as an argument and not from _assignedData, because the card may hold another one
// by the time the player or the server answers.
void NewShopItem::Buy(const Shared<NewShopDealItem>& deal) {
    // The Shared keeps the deal alive, while the card is a Ref that is tested before use. Payment
    // and reward are thus booked even if the card is gone when the answer comes.
    auto bought = [card = Ref(this), deal](HandledNetworkResponse& response) {
        if (!response.IsSuccessfull) return response.ShowErrorMessage();
        Pay(*deal);
        RewardItemUtility::Receive(response.GetData<UIWindowNewShop_ServerResponseForItem>().item, true);
        deal->isBought = true;
        // The card is redrawn with what it holds now. If that is still this deal, the isBought
        // just set shows it as bought; if it is another, that one keeps its own state.
        if (card) card->OnAssignData(card->_assignedData);
    };
    Network::HandledRequest()->RequestShopItemBuy(deal->itemId, Free(bought));
}

// Shows the items of the first deal and the time until its end; further deals in the list aren't
// shown. An empty list hides the section and leaves before deals[0] is read.
void NewShopSection::OnInit(const List<Shared<NewShopDeal>>& deals) {
    Object()->SetActive(!deals.Empty());
    if (deals.Empty()) return;
    timeLeft->Initialize(deals[0]->endDate);
    GameUtility::ShowCachedViews(
        dealItemTemplate, deals[0]->items, items,
        [](Ptr<NewShopItem> card, const Shared<NewShopDealItem>& deal) { card->OnAssignData(deal); });
}

// ---- The store -----------------------------------------------------------------------------------------------------

// One that is still being built sells nothing.
static bool HasMarket() {
    // A market that isn't there gives false before its id is read.
    auto market = Player::PrimaryWorld()->GetBuildingByType(BuildingType::BlackMarket);
    return market && HomeFacts::Base().standing(market->id(), 1) > 0;
}
void UINewShopView::OnOpen() {
    UIView::OnOpen();
    // The stock stays hidden until OnMarket has filled it. The sign for a closed market depends
    // only on the building and is set at once.
    market->SetActive(false);
    marketClosed->SetActive(!HasMarket());
    for (auto& section : {dailySection, weeklySection}) section->OnInit({});  // until the server tells them
    ShowOffers();
    ShowSupplies();
    AskForDeals();
}
void UINewShopView::ShowOffers() {
    List<ChestShopCell> cells;
    offerIds.Clear();
    for (auto& pack : Player::ShopPacksData->offerPacks) {
        auto picture = UIPackIcon::PictureOf(pack->PackageId());
        // A skipped pack gets neither an id nor a cell, so a position means the same pack in both
        // lists. With packs A, B and C and no picture for B, offerIds is A, C, and position 1
        // leads to C.
        if (!pack->isAvailable || !picture) continue;
        offerIds.Add(pack->PackageId());
        cells.Add({picture, pack->Title()});
    }
    offers->Object()->SetActive(!cells.Empty());
    if (!cells.Empty()) offers->OnInitChestPreviewItems(cells);
}
void UINewShopView::OpenOffer() {
    // The position of the sliding pictures is the place in offerIds. The list dates from the last
    // ShowOffers, so the pack is looked up again before anything opens.
    std::string id = offerIds[offers->scrollView->scrollPositionController->Index()];
    if (!Player::ShopPacksData->GetOfferPackByID(id)) return ShowOffers();  // it ended meanwhile
    // A pack without a place in the shop gets its own popup; the others open the shop at their
    // tab.
    if (!UIPackIcon::IsInShop(id)) return GameUI::GetWindow<UIWindowPackPopup>()->OnOpenWithPackID(id);
    auto shop = GameUI::GetWindow<UIWindowShop>();
    controller->GoTo(shop, controller, [shop, id] { shop->Open(id); });
}
void UINewShopView::ShowSupplies() {
    GameUtility::ShowCachedViews(refillTemplate, engine::AssetStore::GetAll<PurchaseStorageRefillData>("data/refills"),
                                 refills, [](Ptr<UIButtonShopResource> card, auto& refill) { card->OnInit(refill); });
    GameUtility::ShowCachedViews(shieldTemplate, Database::Shields()->AllShields, shields,
                                 [](Ptr<UIButtonShopShield> card, auto& shield) { card->OnInit(shield); });
}
// At midnight others ask, too: each waits for its turn.
static bool HasToWait(UINewShopView& view, void (UINewShopView::*ask)()) {
    // No handler counts as a free line. On a busy one the same method is called again after 0.5
    // seconds: if the line is taken for 1.2 seconds, the tries at 0.5 and 1.0 wait once more and
    // the one at 1.5 asks. The result true tells the caller to leave the asking to that later try.
    auto line = Network::Handler();
    if (!line || !line->isRequesting) return false;
    Tweens::After(0.5f, &view, [&view, ask] { (view.*ask)(); });
    return true;
}
void UINewShopView::AskForDeals() {
    if (!HasToWait(*this, &UINewShopView::AskForDeals))
        Network::Ask("GetShopDeals", {}, Bound(this, &UINewShopView::OnDeals));
}
void UINewShopView::OnDeals(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) {
        // After a failure the sections keep what they had, and the deals are asked for again in 30
        // seconds. The market waits as well, since it is asked for only after an answer with
        // deals.
        Tweens::After(30, this, [this] { AskForDeals(); });
        return response.ShowErrorMessage();
    }
    auto deals = response.GetData<NewShopItemList>();
    dailySection->OnInit(deals.dailyDeals);
    weeklySection->OnInit(deals.weeklyDeals);
    if (HasMarket()) AskForMarket();
}

void UINewShopView::AskForMarket() {
    if (!HasToWait(*this, &UINewShopView::AskForMarket))
        Network::HandledRequest()->RequestBlackMarketVipData(Bound(this, &UINewShopView::OnMarket));
}
// Takes the answers to both AskForMarket and RefreshMarket. A failure leaves the stock and
// refreshPrice as they were.
void UINewShopView::OnMarket(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto stock = response.GetData<MarketStock>();
    refreshPrice = stock.refreshPrice;
    market->SetActive(true);
    textRefreshPrice->SetText(GameUtility::NumberToString(refreshPrice));
    marketTimer->Initialize(stock.refreshAt);
    GameUtility::ShowCachedViews(marketTemplate, stock.items, marketItems,
                                 [&](Ptr<MarketItem> card, const Shared<MarketItemData>& item) {
                                     card->OnInitData(item, stock.discount);
                                     // Only an item above the player's level is locked: level 3
                                     // against the player's 2 is, level 2 against 2 isn't.
                                     if (item->vipLevel > Player::Vip()->vipLevel) card->OnSetLocked(item->vipLevel);
                                 });
}
void UINewShopView::RefreshMarket() {
    // Each run reads refreshPrice anew, so a repeated one goes by the price that came with the
    // latest stock. Unless Agrees returns true, no request goes out.
    std::function<void()> again = Bound(this, &UINewShopView::RefreshMarket);
    if (!CashManager::Agrees({.price = refreshPrice}, again)) return;
    Network::HandledRequest()->RequestBlackMarketRefresh(Bound(this, &UINewShopView::OnMarket));
}

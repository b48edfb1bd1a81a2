/*
 * Shows one market item and lets the player buy, sell, equip, place or use it. The window hands
 * the item to the view, where selectedUnitData is what the labels, buttons and requests read. Show
 * selects an item and the price tab, Fill draws it and asks the server again, and answers return
 * through bound callbacks. Each tab requests its own data when shown; paged lists start over at
 * offset 0 and append at other offsets. A best price answer or a change in the player's items can
 * replace selectedUnitData, so callbacks that concern one offer hold their own copy.
 */
#include "game/market/UIWindowViewItemDetail.h"

#include "base/Dates.h"
#include "engine/platform/Clipboard.h"
#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/MarketCharts.h"
#include "game/market/MarketFilters.h"
#include "game/market/MarketRowList.h"
#include "game/market/SkinLogic.h"
#include "game/market/UIWindowBuyNFTItem.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/market/UIWindowListForSale.h"
#include "game/market/UIWindowSelectDecoration.h"
#include "game/market/UIWindowSkin3DView.h"
#include "game/market/UIWindownDetailConsumable.h"
#include "game/market/UIWindownTrainingCapsule.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/market/ViewAll_ColorSchemeWindow.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/MarketLists.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/buildings/LandPlot.h"

FIELDS(UIWindowViewItemDetail, BASE(UIWindow), NeedGetBestPrice)
FIELDS(UIViewItemDetail, BASE(UIView), txtTitle, txtTitleBestOffer, txtBestOffer, txtQuantity, info, rarity, priceBlock,
       btnBuyNow, btnListForSale, btnCancelListForSale, btnEquip, btnUnEquip, btnView3D, btnUseConsumable,
       btnDetailConsumable, btnEquipDecor, btnUnequipDecor, btnDetailDecor, btnAllMine, durationConsumable,
       cooldownConsumable, txtTradingFee, txtCraftPrice, txtTotalVolume, txtAmountListed, txtTotalOwners, txtTotalItems,
       txtItemReleaseDate, txtContractAddress, uiTabs, chartRange, priceHistoryChart, scrollListing, scrollTopHolder,
       scrollActivity, maybeYouLike, noListing, noTopholder, noAcitivty, noItemMaybeYouLike)
OPERATIONS(UIViewItemDetail, OnClickBuyNow, OnClickForSale, OnCancelListForSale, OnBtnEquip, OnBtnUnEquip,
           OnCLickView3D, OnBtnUseConsumable, OnBtnDetailConsumable, OnBtnEquipDecor, OnBtnUnequipDecor,
           OnBtnDetailDecor, OnBtnAllMine, OnClickBtnName, OnCopyContractAddress, SortListing)

using Item = Shared<MarketPlaceItemData>;
// Takes a key for Words, not finished text.
static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }
static Ptr<UserMarketPlaceManager> Market() { return GameLogic::Instance()->UserMarketPlaceManager; }
static Ptr<SkinLogic> Skins() { return GameLogic::Instance()->SkinLogic; }

// The item must not be null, as its owner is asked for here. An item of the player's own is shown
// as it is, without a search for the best price, even if the caller wants one.
void UIWindowViewItemDetail::TryOpenWithData(const Item& itemData, bool needGetBestPrice) {
    ItemData = itemData;
    NeedGetBestPrice = needGetBestPrice && !itemData->IsOwner();
    auto from = GameUI::GetCurrentActiveWindow();
    if (from && from->fallbackWindow == this) return from->Back();  // or its own way back would be lost
    // With no active window, or with this one already active, there is nothing to come back to, so
    // it opens directly.
    from&& from != this ? from->GoTo(this, from) : Open();
}

// Does nothing while there is no view instance; otherwise the view redraws and requests its data
// anew.
void UIWindowViewItemDetail::RefreshForChanges() {
    if (auto shown = ViewInstance<UIViewItemDetail>()) shown->Fill();
}

void UIViewItemDetail::OnOpen() {
    UIView::OnOpen();
    Market()->OnChanged.AddOnce(this, &UIViewItemDetail::FollowMine);
    auto window = controller->As<UIWindowViewItemDetail>();
    Show(window->ItemData, window->NeedGetBestPrice);
}
// Also called from a card in the list of similar items, which swaps the item inside the open view.
// The order matters: the handler is removed before the price tab is set, so that a handler left
// from the item before does not send a request, and it is put back before Fill, which sets the tab
// again and so loads it.
void UIViewItemDetail::Show(const Item& item, bool getBestPrice) {
    selectedUnitData = item;
    needGetBestPrice = getBestPrice;
    uiTabs->OnTabChange = {};  // what it shows is asked for below
    uiTabs->SetActiveTabByIndex(int(Tab::Prices));
    uiTabs->OnTabChange = [this](int tab) { ShowTab(Tab(tab)); };
    Fill();
}
// Draws what is already known first, so the view is filled while the requests are on their way.
// Then it asks for the best offer, or for fresh figures if the player holds the item unsold.
void UIViewItemDetail::Fill() {
    Refresh();
    auto& item = *selectedUnitData;
    if (needGetBestPrice)
        Network::HandledRequest()->GetMarketCollectionBestPrice(item.collectionId,
                                                                Bound(this, &UIViewItemDetail::OnBestPrice));
    else if (item.IsOwner() && !item.IsSelling)
        Market()->RequestUpdateCollection(item.collectionId, Bound(this, &UIViewItemDetail::Refresh));
    // Setting the tab to its own index is meant: it runs OnTabChange, and through ShowTab the data
    // of the open tab is requested again.
    uiTabs->SetActiveTabByIndex(uiTabs->CurrTabIndex());
}
void UIViewItemDetail::OnBestPrice(HandledNetworkResponse& answer) {
    // On failure the item stays on screen as it was. needGetBestPrice is not cleared on any path
    // here, so the next Fill asks again.
    if (!answer.IsSuccessfull || answer.responseObject["error"].Present()) return;
    selectedUnitData = MarketPlaceItemData::From(answer.GetData<Shared<ListingItemGame>>());
    // The buy button depends on this flag, so the offer would have no way to be bought without it.
    selectedUnitData->IsSelling = true;
    Refresh();
}

// An offer of the player's that is over leads back to what was offered.
void UIViewItemDetail::FollowMine() {
    // Gives null when no entry has the id, which both uses below rely on.
    auto find = [](const Shared<MarketPlaceViewData>& held, const std::string& id) {
        auto found = held->results.Find([&](auto& item) { return item->id == id; });
        return found ? *found : nullptr;
    };
    if (Tab(uiTabs->CurrTabIndex()) == Tab::Offers) RequestListings(0);  // without what was sold
    // A copy of the pointer, which keeps the item alive when selectedUnitData is replaced further
    // down.
    Item shown = selectedUnitData;
    // Nothing to follow if the item belongs to someone else, or if it is the player's offer and
    // still among the listings. What goes on is an offer that has ended or an item held unsold,
    // whose quantity may have changed.
    if (!shown->IsOwner() || (shown->IsSelling && find(Market()->MyListingItems(), shown->id))) return;
    if (Item held = find(Market()->MyItems(), shown->collectionItemId)) {
        selectedUnitData = held;
    } else {
        // The player has none left. A zero price hides the price block, and a zero quantity with
        // IsSelling off takes away the cancel, equip and use buttons. The shared object itself is
        // changed, so other holders of the same pointer see this too.
        shown->availableQuantity = shown->price = 0;
        shown->IsSelling = false;
    }
    Refresh();
}

// ---- The item ------------------------------------------------------------------------------------------------------

void UIViewItemDetail::Refresh() {
    // Draws from selectedUnitData without sending a request, which is why it can serve as the
    // callback of one without starting a loop.
    auto& item = *selectedUnitData;
    txtTitle->SetKey("title_view_" + ToLower(ToText(item.category)) + "_detail");
    info->Show(item);
    GameUtility::SafeActive(info->decorationsTypeComp, false);  // its rarity tells the same
    // The level counts for decorations; other categories pass 0.
    rarity->Init(item.rarity, item.category == MarketItemCategory::DECORATION ? item.level : 0);
    priceBlock->SetActive(item.price > 0);
    txtTitleBestOffer->SetKey(needGetBestPrice ? "best_price" : "listing_price");
    txtBestOffer->SetText(GameUtility::NumberToString(item.price));
    // The owned quantity is shown for a stack the player holds, not for one of the player's
    // offers.
    bool holds = item.IsOwner() && !item.IsSelling;
    GameUtility::SafeActive(txtQuantity, holds);
    txtQuantity->SetText(Words("market_owned_quantity", GameUtility::NumberToString(item.availableQuantity)));
    RefreshFigures();
    RefreshButtons();
}
void UIViewItemDetail::RefreshFigures() {
    auto& item = *selectedUnitData;
    txtTradingFee->SetText(MarketFee::Words(item.fee));
    txtCraftPrice->SetText(GameUtility::NumberToString(item.craftPrice));
    txtTotalVolume->SetText(GameUtility::ShortNumber(item.totalVolume));
    // The value is already a percentage and is not multiplied here: 12.5 gives "12.5%".
    txtAmountListed->SetText(Format("{0:0.##}%", item.amountListed));
    txtTotalOwners->SetText(GameUtility::NumberToString(item.totalOwners));
    txtTotalItems->SetText(GameUtility::NumberToString(item.totalItems));
    // A date that cannot be parsed falls back to a default DateTime, so the label is still
    // written.
    txtItemReleaseDate->SetText(DateText(DateTime::ParseIso(item.collectionCreateAt).value_or(DateTime())));
    GameUtility::SafeTextContract(txtContractAddress, item.contractAddress);
}
// The result can be null, and the callers here check it before use.
static Shared<MarketPlaceDatabase::ConsumableItemConfig> ConfigOf(const MarketPlaceItemData& item) {
    return Database::MarketPlaceDatabase()->GetConsumableConfig(item.IdItemConfig());
}
// Finds the first plot whose land decoration is of this type, or null. Plots without a decoration
// are skipped. If two plots carry the type, removing one leaves the other to be found, so the
// unequip button stays after the first press.
static Ptr<LandPlot> PlotWith(int decorationType) {
    for (auto& plot : LandPlotManager::Instance->landPlots)
        if (auto decoration = plot->LandDecoration(); decoration && decoration->Id() == decorationType) return plot;
    return nullptr;
}
void UIViewItemDetail::RefreshButtons() {
    using enum MarketItemCategory;
    auto& item = *selectedUnitData;
    // Three steps of ownership: mine covers offers and held items, holds leaves out offers, and
    // some also needs a quantity above zero. For the player's own offer mine is true and holds is
    // false, so it can be cancelled but not listed, equipped or used.
    bool mine = item.IsOwner(), holds = mine && !item.IsSelling, some = holds && item.availableQuantity > 0;
    bool worn = Skins()->IsSkinEquipped(item.id);
    GameUtility::SafeActive(btnBuyNow, item.IsSelling && !mine);
    GameUtility::SafeActive(btnListForSale, holds);
    GameUtility::SafeActive(btnCancelListForSale, mine && item.IsSelling);
    GameUtility::SafeActive(btnEquip, some && item.category == SKIN && !worn);
    // Tests holds rather than some, so a worn skin can be taken off even when the available
    // quantity is 0.
    GameUtility::SafeActive(btnUnEquip, holds && item.category == SKIN && worn);
    GameUtility::SafeActive(btnView3D, item.category == SKIN && Database::Characters()->GetCharacterData(item.type));
    GameUtility::SafeActive(btnUseConsumable, some && item.category == CONSUMABLE);
    GameUtility::SafeActive(btnDetailConsumable, item.category == CONSUMABLE);
    GameUtility::SafeActive(btnEquipDecor, some && item.category == DECORATION);
    GameUtility::SafeActive(btnUnequipDecor, holds && item.category == DECORATION && PlotWith(item.numberId));
    GameUtility::SafeActive(btnDetailDecor, item.category == DECORATION);
    GameUtility::SafeActive(btnAllMine, mine);
    // Faded but still shown. A worn skin with quantity 1 gives 0.5, while the same skin with
    // quantity 2 gives 1, because a copy can be spared.
    btnListForSale->SetAlpha(some && !(worn && item.availableQuantity == 1) ? 1 : 0.5f);  // a press says why not
    // Fades the button when Obstruction returns a reason; an empty text means nothing stands in
    // the way.
    if (auto config = some && item.category == CONSUMABLE ? ConfigOf(item) : nullptr)
        btnUseConsumable->SetAlpha(UserMarketPlaceManager::Obstruction(*config).empty() ? 1 : 0.5f);
    ShowCooldown();
}
// Part of RefreshButtons, which also runs when the cooldown ends, so the buttons and both timers
// are brought up to date together.
void UIViewItemDetail::ShowCooldown() {
    auto& item = *selectedUnitData;
    bool mine = item.IsOwner() && item.category == MarketItemCategory::CONSUMABLE;
    // The thousands of the type give the kind of consumable: 3002 / 1000 is 3 by integer division.
    auto kind = MarketPlaceDatabase::ConsumableType(item.type / 1000);
    auto running = mine ? Managers::Consumables()->GetConsumableByType(kind) : nullptr;
    cooldownConsumable->OnEndCooldown = Bound(this, &UIViewItemDetail::RefreshButtons);
    // With nothing running the time is 0, the start of the Unix epoch, which lies in the past and
    // so leaves no time to count down. The same holds for the duration below.
    cooldownConsumable->SetCooldown(DateTime::FromUnixMilliseconds(running ? running->cooldownEndAt : 0));
    durationConsumable->SetCooldown(DateTime::FromUnixMilliseconds(running ? running->durationEndAt : 0));
}

// ---- What can be done with it --------------------------------------------------------------------------------------

void UIViewItemDetail::OnClickBuyNow() { AskToBuy(selectedUnitData); }
// Serves the main buy button and the rows of the offers tab, so the offer bought need not be the
// item on display. A price of 0 means there is no offer to buy.
void UIViewItemDetail::AskToBuy(const Item& offer) {
    if (offer->price == 0) return Warn("message_no_item_listing");
    auto answered = Bound(this, [this, offer] {
        // The ids are compared when the answer comes, as the view may show another item by then.
        // Buying a different row leaves the displayed item and its price mode alone.
        if (offer->id == selectedUnitData->id) needGetBestPrice = true;  // it is gone: the next one takes its place
        Fill();
    });
    // Takes the answer of the caution window; a no ends the purchase without opening the buy
    // window.
    auto buy = Bound(this, [offer, answered](bool yes) {
        if (yes) GameUI::GetWindow<UIWindowBuyNFTItem>()->TryOpenWithData(offer, answered);
    });
    auto config = offer->category == MarketItemCategory::CONSUMABLE ? ConfigOf(*offer) : nullptr;
    // Items without a consumable config, and those the headquarter level does not obstruct, skip
    // the question and go straight on as if yes had been chosen. Otherwise the player is warned
    // but can still buy.
    if (!config || config->LevelObstruction(Player::HeadquarterLevel()).empty()) return buy(true);
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(
        ConfirmMarketplaceType::CautionConsumable, Words("title_caution"),
        {Words("desc_popup_caution_consumable_1"), Words("desc_popup_caution_consumable")}, Words("yes"), Words("no"),
        nullptr, buy, true);
}
// The checks repeat what the faded button hints at, since it can still be pressed.
void UIViewItemDetail::OnClickForSale() {
    auto& item = *selectedUnitData;
    if (item.availableQuantity < 1) return Warn("not_enough_item_for_sale");
    // Skins are looked up by item id, decorations by their numeric type.
    bool inUse = Skins()->IsSkinEquipped(item.id) || DecorationUtilities::IsDecorationTypePlaced(item.numberId);
    // Only the last copy is held back: of two copies with one in use, the other can be sold, but
    // with one copy in use there is none to spare.
    if (item.availableQuantity == 1 && inUse) return Warn("item_is_equipped");
    GameUI::GetWindow<UIWindowListForSale>()->TryOpenWithData(selectedUnitData, Bound(this, &UIViewItemDetail::Fill));
}
void UIViewItemDetail::OnCancelListForSale() {
    // The flag is read when the cancelling is done, not when it is asked for. In best price mode
    // the view stays and looks for the next offer; otherwise the cancelled offer was its subject,
    // so it goes back.
    UIWindowListForSale::AskToCancel(selectedUnitData, Bound(this, [this] { needGetBestPrice ? Fill() : Back(); }));
}
void UIViewItemDetail::OnBtnEquip() {
    Skins()->EquipSkin(selectedUnitData, Bound(this, &UIViewItemDetail::RefreshButtons));
}
void UIViewItemDetail::OnBtnUnEquip() {
    // The answer is not looked at: the buttons are drawn from what SkinLogic says is equipped,
    // whether the request succeeded or not.
    Skins()->UnEquipSkin(selectedUnitData->id, Bound(this, [this](HandledNetworkResponse&) { RefreshButtons(); }));
}
void UIViewItemDetail::OnCLickView3D() { GameUI::GetWindow<UIWindowSkin3DView>()->TryOpenWithData(selectedUnitData); }
void UIViewItemDetail::OnBtnUseConsumable() {
    auto used = Bound(this, &UIViewItemDetail::Fill);
    auto config = ConfigOf(*selectedUnitData);
    // Recruiting goes through its own window, which gets the same callback. Other kinds, and an
    // item without a config, are used directly.
    if (config && config->ItemType == MarketPlaceDatabase::ConsumableType::RecruitUnits)
        GameUI::GetWindow<UIWindownTrainingCapsule>()->TryOpen(selectedUnitData, used);
    else
        Market()->UsingConsumable(selectedUnitData, "", used);
}
void UIViewItemDetail::OnBtnDetailConsumable() {
    GameUI::GetWindow<UIWindownDetailConsumable>()->TryOpenWithData(selectedUnitData);
}
void UIViewItemDetail::OnBtnEquipDecor() {
    // The market item stands for a type, while placing needs one particular piece with its id and
    // level, so the player picks it first. The window closes only if TryPlace accepts it; with an
    // unknown type or a refusal it stays open.
    auto place = Bound(this, [this](const Shared<DecorationItem>& piece) {
        auto kind = Database::Decorations()->GetDecoration(piece->decorationType);
        if (kind && kind->TryPlace(piece->id, piece->level, {})) controller->Close();
    });
    GameUI::GetWindow<UIWindowSelectDecoration>()->OpenFor(selectedUnitData->numberId, place);
}
void UIViewItemDetail::OnBtnUnequipDecor() {
    // The plot is looked up again at the press, since the decoration may have been removed after
    // the button was drawn.
    if (auto plot = PlotWith(selectedUnitData->numberId))
        LandPlotManager::Instance->RemoveLandDecoration(plot, Bound(this, [this](bool) { RefreshButtons(); }));
}
void UIViewItemDetail::OnBtnDetailDecor() { GameUI::GetWindow<UILandDecorationInfoWindow>()->Open(selectedUnitData); }
// The small signs below its name, in words.
void UIViewItemDetail::OnClickBtnName() {
    auto& item = *selectedUnitData;
    auto config = item.category == MarketItemCategory::CONSUMABLE ? ConfigOf(item) : nullptr;
    // Stays empty for anything but a consumable with a config.
    std::string signs =
        config ? Beside(Words("level_model", item.level), Words("hq_required", config->HQLevelRequire()), "\n") : "";
    // With signs, the name is the first text and the signs the second. Without them the first is
    // empty and the name takes the second place.
    HoveringPopups::BasicInfo()
        ->Init(signs.empty() ? "" : ToUpper(item.name), signs.empty() ? ToUpper(item.name) : signs)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottom);
}
void UIViewItemDetail::OnCopyContractAddress() {
    // Leaves the clipboard as it is and claims no copy when there is no address.
    if (selectedUnitData->contractAddress.empty()) return;
    engine::Clipboard::SetText(selectedUnitData->contractAddress);
    SystemMessages::AddMessage(Words("copied"));
}
void UIViewItemDetail::OnBtnAllMine() {
    GameUI::GetWindow<ViewAll_ColorSchemeWindow>()->TryOpenWithData(selectedUnitData->collectionId);
}

// ---- What is known of it -------------------------------------------------------------------------------------------

void UIViewItemDetail::ShowTab(Tab tab) {
    // Indexed by the tab of chartRange, so that control must have no more than these three tabs:
    // index 1 asks for 30 days. Being static, the array can be used in the handler below without a
    // capture.
    static constexpr int Days[] = {7, 30, 150};
    switch (tab) {
        case Tab::Prices:
            // Set when the price tab is shown, so a change of range requests the chart alone and
            // not the rest of the view.
            chartRange->OnTabChange = [this](int range) { RequestChart(Days[range]); };
            return RequestChart(Days[chartRange->CurrTabIndex()]);
        case Tab::Offers:
            return RequestListings(0);
        case Tab::Holders:
            return RequestHolders(0);
        case Tab::Activity:
            return RequestActivity(0);
        case Tab::Similar:
            // Asks with a fixed 0 and 50, and OnRelated sets up no further page, so this list does
            // not grow while scrolling.
            Network::HandledRequest()->GetCollectionRelation(selectedUnitData->collectionId, 0, 50,
                                                             Bound(this, &UIViewItemDetail::OnRelated));
    }
}

// The server tells the newest first.
void UIViewItemDetail::RequestChart(int days) {
    auto take = [this, days](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) answer.ShowRawErrorMessage();
        List<Shared<ChartPointResponse>> points;
        auto history = answer.GetData<ViewItemDetailChartResponse>();
        // Turned round so that the points run from the oldest to the newest: days 3, 2, 1 become
        // 1, 2, 3.
        history.results.Reverse();
        for (auto& day : history.results)
            points.Add(
                New<ChartPointResponse>(ChartPointResponse{day->createdAt, day->price, day->percentPriceChange}));
        // The same number of days that was requested sets the range of the chart.
        priceHistoryChart->InitChart(points, UIMarketChart::RangeOf(days));
    };
    Network::HandledRequest()->GetMarketCollectionHistory(selectedUnitData->collectionId, "DAY", days, 0,
                                                          Bound(this, take));
}

// Offset 0 starts the list over and shows it from the top; a higher offset adds a page and keeps
// the place. If the request fails, the offers already held are drawn again.
void UIViewItemDetail::RequestListings(int offset) {
    auto take = [this, offset](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return ShowListings(false);
        auto page = answer.GetData<Shared<ListingItemGameResponse>>();
        totalListings = page->total;
        // Cleared only once the answer is here, so the old rows stay readable while waiting.
        if (offset == 0) listingDatas.Clear();
        listingDatas.AddRange(MarketPlaceViewData::From(page)->results);
        for (auto& offer : listingDatas)
            if (offer->IsOwner()) Market()->UpdateMyListingItem(offer);
        ShowListings(offset == 0);
    };
    Network::HandledRequest()->GetAllListingByCollection(selectedUnitData->collectionId, offset, Bound(this, take));
}
void UIViewItemDetail::SortListing() {
    // Sorts the offers already loaded, without a request; pages that come later are sorted the
    // same way.
    dearestFirst = !dearestFirst;
    ShowListings(true);
}
void UIViewItemDetail::ShowListings(bool toStart) {
    using enum UIMarketPlaceView_MarketFilter;
    SortMarketItemComparer order{dearestFirst ? HIGHEST_PRICE : LOWEST_PRICE};
    // The whole list is sorted after each page, because new offers can belong between old ones: 5
    // and 9 followed by 7 become 5, 7, 9.
    listingDatas.Sort([&](auto& a, auto& b) { return order.Compare(*a, *b) < 0; });
    noListing->SetActive(listingDatas.Empty());
    auto show = [this](ScrollRectOffers_Cell& cell, int i) {
        auto& offer = listingDatas[i];
        ScrollRectOffers::ItemData row{offer->userName, offer->quantity, offer->price, offer->IsOwner(),
                                       offer->ExpireTime()};
        // The handlers capture a copy of the shared pointer, not the index, so a row still means
        // the same offer after the list is sorted or cleared.
        row.OnBuy = [this, offer] { AskToBuy(offer); };
        row.OnCancel = [this, offer] { UIWindowListForSale::AskToCancel(offer, Bound(this, &UIViewItemDetail::Fill)); };
        // An offer that runs out shifts the ones after it, so the list is loaded again from the
        // first page.
        row.OnItemExpire = Bound(this, [this] { RequestListings(0); });
        cell.UpdateContent(row);
    };
    MarketRowList::Show<ScrollRectOffers_Cell>(scrollListing, listingDatas.Count(), toStart, show);
    // Gets the count held and the server's total, along with the way to request more from a given
    // offset.
    MarketRowList::Expect(scrollListing, listingDatas.Count(), totalListings,
                          [this](int offset) { RequestListings(offset); });
}

void UIViewItemDetail::RequestHolders(int offset) {
    auto take = [this, offset](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
        auto page = answer.GetData<TopHolderResponse>();
        if (offset == 0) topHolderDatas.Clear();
        // Appends to what earlier pages brought; the list was emptied just before if this is the
        // first page.
        topHolderDatas.AddRange(page.results);
        noTopholder->SetActive(topHolderDatas.Empty());
        MarketRowList::Show<ScrollRectTopHolder_Cell>(
            scrollTopHolder, topHolderDatas.Count(), offset == 0, [this](ScrollRectTopHolder_Cell& cell, int i) {
                cell.UpdateContent(ScrollRectTopHolder::ItemData::From(*topHolderDatas[i]));
                // The picture is that of the item on display, the same for every holder.
                MarketItemInfo::Load(*cell.imageItem, selectedUnitData->GetIconItem());
            });
        MarketRowList::Expect(scrollTopHolder, topHolderDatas.Count(), page.total,
                              [this](int next) { RequestHolders(next); });
    };
    Network::HandledRequest()->GetMarketTopHolder(selectedUnitData->collectionId, offset, Bound(this, take));
}

// Pages as the holders do: the first page replaces the rows and scrolls to the top, a later one is
// appended.
void UIViewItemDetail::RequestActivity(int offset) {
    auto take = [this, offset](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
        auto page = answer.GetData<ItemActivityGameResponse>();
        if (offset == 0) activityDatas.Clear();
        activityDatas.AddRange(page.results);
        noAcitivty->SetActive(activityDatas.Empty());
        MarketRowList::Show<ScrollRectActivity_Cell>(
            scrollActivity, activityDatas.Count(), offset == 0, [this](ScrollRectActivity_Cell& cell, int i) {
                // Cells are filled by index from activityDatas, so the pages have to stay in this
                // member after the answer itself is gone.
                cell.UpdateContent(ScrollRectActivity::ItemData(*activityDatas[i]));
            });
        MarketRowList::Expect(scrollActivity, activityDatas.Count(), page.total,
                              [this](int next) { RequestActivity(next); });
    };
    Network::HandledRequest()->GetMarketItemActivity(selectedUnitData->collectionId, offset, Bound(this, take));
}

void UIViewItemDetail::OnRelated(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    // Reached only on success, so a failed request leaves the earlier suggestions in place.
    maybeYouLikeData.Clear();
    auto page = answer.GetData<MarketCollectionGameResponses>();
    for (auto& collection : page.results) maybeYouLikeData.Add(MarketPlaceItemData::From(collection));
    noItemMaybeYouLike->SetActive(maybeYouLikeData.Empty());
    // Stores the new collection id and compares the old one in a single step. Going from item A to
    // B gives true and scrolls to the start; a refill after a trade on B gives false and keeps the
    // place.
    bool isOther = std::exchange(relatedTo_, selectedUnitData->collectionId) != selectedUnitData->collectionId;
    MarketRowList::Show<UIMarketItem>(maybeYouLike, maybeYouLikeData.Count(), isOther,
                                      [this](UIMarketItem& card, int i) {
                                          // Shows the clicked item in this same view and asks for
                                          // its best price, as the card stands for a collection
                                          // and not for one offer. The window's ItemData is not
                                          // changed by this.
                                          card.OnReplaceEventClick = [this](const Item& item) { Show(item, true); };
                                          card.SetItemData(maybeYouLikeData[i]);
                                      });
}

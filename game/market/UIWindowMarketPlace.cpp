/*
 * Runs the market screen: its tabs, the shelves of the first tab, the card grid they share and the
 * base for categories split by rarity. Choosing a tab starts the matching Init, which leads to a
 * server request, and the answer becomes a MarketPlaceViewData that a grid filters and draws. The
 * window remembers tab, shelf and search while the view is closed. Tab handlers must be set before
 * a tab is chosen, because that choice is what triggers the loading.
 */
#include "game/market/UIWindowMarketPlace.h"

#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketConsumables.h"
#include "game/market/MarketFilters.h"
#include "game/market/MarketMyItems.h"
#include "game/market/MarketRowList.h"
#include "game/market/MarketStatistics.h"
#include "game/market/UIMarketSkins.h"
#include "game/market/UIWindowSelectDecoration.h"
#include "game/market/UIWindowViewItemDetail.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"

ENUM(UIMarketPlaceView_TabType, Explore, MyItems, Skins, Decor, Consumable, Statistics)
ENUM(UIMarketPlaceView_RarityFilter, All, Common, Rare, Epic, Legendary)
ENUM(UIMarketPlaceView_MarketFilter, NONE, LASTEST, LOWEST_PRICE, HIGHEST_PRICE)
ENUM(UIMarketPlaceView_ListedFilter, NONE, LASTEST, OLDEST, NAME)
ENUM(UIMarketPlaceView::ConsumableTypeFilter, All, GoldStorage, RallyPoint, Shield, OilStorage, Building, GoldCollector,
     OilRig, RecruitUnits, Airdrop)
ENUM(UIMarketPlaceView::ActivityEventType, DISTRIBUTE, TRANSFER, RECEIVE, BURN, BUY, LISTING, CANCEL_LISTING,
     EXPIRED_LISTING, SPEND)
FIELDS(UIWindowMarketPlace, BASE(UIWindow), requestTabType, ChildTabType)
FIELDS(UIMarketPlaceView, BASE(UIView), uiTabs, marketExplore, marketMyItems, marketSkins, marketDecor,
       marketConsumables, marketStatistics)
FIELDS(UIMarketEplore, tabs, contentNews, contentTrendings, contentTopPerformings)
FIELDS(UIMarketListItemView, isFilterInClient, loopGridView, txtTotalItems, filterMarketPlace, noItem, waiting,
       emptyTitle, defaultKey, listKeyLocalizeNoItems)
FIELDS(UIMarketItem, info, price, txtAvailableQuantity)
OPERATIONS(UIMarketItem, OnClick)
FIELDS(MarketRarities, tabs, items)

Ptr<UIWindowMarketPlace> UIWindowMarketPlace::TryOpenWithData(UIMarketPlaceView_TabType tabType, int childTabType) {
    requestTabType = tabType;
    ChildTabType = childTabType;
    // Whoever opens the market through here starts with a clean filter. A return that does not
    // pass through this method still finds the old wish.
    wish = {};
    Open();
    return this;
}

void UIMarketPlaceView::OnOpen() {
    UIView::OnOpen();
    uiTabs->OnTabChange = [this](int tab) { ShowTab(TabType(tab)); };
    uiTabs->SetActiveTabByIndex(int(controller->As<UIWindowMarketPlace>()->requestTabType));
}
void UIMarketPlaceView::OnClose() {
    auto window = controller->As<UIWindowMarketPlace>();
    // Only the first tab has a wish to keep. Filter() reads the open shelf, so this covers the
    // shelf the player is looking at.
    if (window->requestTabType == TabType::Explore) window->wish = marketExplore->Filter().Wish();
    UIView::OnClose();
}
// Else what the player has found, filtered and scrolled to stays before his eyes.
void UIMarketPlaceView::AskAgain() {
    // Choosing the current tab again runs its Init and so repeats the request. One pass is enough,
    // and returning at once also means the walk does not go on over timeStamps after new requests
    // were sent.
    for (auto& [request, time] : Network::Handler()->timeStamps)  // that nobody has answered
        if (Contains(request, "Market")) return uiTabs->SetActiveTabByIndex(uiTabs->CurrTabIndex());
}
void UIMarketPlaceView::ShowTab(TabType tab) {
    auto window = controller->As<UIWindowMarketPlace>();
    window->requestTabType = tab;
    // The shelf number belongs to the first tab, so leaving that tab makes it start at the first
    // shelf next time.
    if (tab != TabType::Explore) window->ChildTabType = 0;
    switch (tab) {
        case TabType::Explore:
            // Must be set before Init, which already chooses a shelf and calls it.
            marketExplore->onTab = [this, window](int shelf) {
                window->ChildTabType = shelf;
                // The wish is used up by the first shelf shown; a later change of shelf restores
                // an empty one. UIMarketEplore::ShowTab calls this before its request, so the
                // request already carries the restored filter.
                marketExplore->Filter().Restore(std::exchange(window->wish, {}));
            };
            return marketExplore->Init(window->ChildTabType);
        case TabType::MyItems:
            return marketMyItems->Init();
        case TabType::Skins:
            return marketSkins->Init();
        case TabType::Decor:
            return marketDecor->Init();
        case TabType::Consumable:
            return marketConsumables->Init();
        case TabType::Statistics:
            return marketStatistics->Init();
    }
}

// ---- What is sold --------------------------------------------------------------------------------------------------

static List<Shared<MarketPlaceItemData>> ItemsOf(const MarketCollectionGameResponses& answer) {
    List<Shared<MarketPlaceItemData>> items;
    for (auto& collection : answer.results) items.Add(MarketPlaceItemData::From(collection));
    return items;
}

void UIMarketEplore::OnCreated() {
    // The order must match the tabs, since a tab's index picks its shelf. The text is sent to the
    // server as the kind of list wanted.
    shelves = {{"NEW", contentNews}, {"TRENDING", contentTrendings}, {"TOP_PERFORMING", contentTopPerformings}};
    for (int i = 0; i < shelves.Count(); i++) {
        shelves[i].grid->OnRequestLoadMoreItem = [this, i](int offset) { Request(i, offset); };
        // A changed filter makes the loaded pages useless, so loading starts again at offset 0.
        shelves[i].grid->OnRequestFilter = [this, i] { Request(i, 0); };
    }
}
void UIMarketEplore::Init(int defaultTab) {
    for (auto& shelf : shelves) {
        shelf.data = New<MarketPlaceViewData>();
        // Makes the shelf count as stale, so its first visit after Init asks the server.
        shelf.askedAt = 0;
        shelf.grid->ClearAll();
    }
    tabs->OnTabChange = [this](int tab) { ShowTab(tab); };
    // Clamped because the number comes from outside: with three shelves, 7 becomes 2 and -1
    // becomes 0.
    tabs->SetActiveTabByIndex(Clamp(defaultTab, 0, shelves.Count() - 1));
}
FilterMarketPlace& UIMarketEplore::Filter() const { return *shelves[tabs->CurrTabIndex()].grid->filterMarketPlace; }
void UIMarketEplore::OnDisabled() { tabs->OnTabChange = {}; }  // Init chooses the tab
void UIMarketEplore::ShowTab(int tab) {
    // Three minutes in milliseconds. Coming back to a shelf after two minutes shows the held list,
    // after four it asks anew.
    constexpr int64_t Fresh = 180'000;
    if (onTab) onTab(tab);
    if (TimeHelper::GameTimestamp() - shelves[tab].askedAt > Fresh)
        Request(tab, 0);
    else
        shelves[tab].grid->Init(shelves[tab].data);
}
void UIMarketEplore::Request(int tab, int offset) {
    auto& shelf = shelves[tab];
    auto& wanted = shelf.grid->filterMarketPlace->currentFilter;
    if (offset == 0) {
        shelf.askedAt = TimeHelper::GameTimestamp();
        MarketRowList::Expect(shelf.grid->loopGridView, 0, 0, {});  // the old list has no further page now
    }
    // Tab and offset travel with the request, so the answer reaches its own shelf even if the
    // player has moved to another meanwhile.
    auto take = [this, tab, offset](HandledNetworkResponse& answer) { OnPage(tab, offset, answer); };
    Network::HandledRequest()->RequestMarketExplore(offset, shelf.type, wanted.category, wanted.rarity,
                                                    wanted.marketFilter, wanted.search, Bound(this, take));
}
void UIMarketEplore::OnPage(int tab, int offset, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) {
        shelves[tab].askedAt = 0;  // whoever comes back asks again
        // Shows the list held so far again, which ends the waiting sign and sets up the loading of
        // further pages that Request had switched off.
        if (offset == 0) shelves[tab].grid->Init(shelves[tab].data);
        return answer.ShowRawErrorMessage();
    }
    auto page = answer.GetData<MarketCollectionGameResponses>();
    for (auto& collection : page.results) GameLogic::Instance()->UserMarketPlaceManager->UpdateCollection(collection);
    auto& data = *shelves[tab].data;
    // The grid reads the offset to decide about scrolling: 0 goes to the start, a later page keeps
    // the place.
    data.offset = offset;
    data.total = page.total;
    // A first page replaces the list and later ones are added to it: 20 items and a page of 20 at
    // offset 20 make 40.
    if (offset == 0) data.results.Clear();
    data.results.AddRange(ItemsOf(page));
    shelves[tab].grid->Init(shelves[tab].data);
}

// ---- A list of cards -----------------------------------------------------------------------------------------------

void UIMarketListItemView::OnCreated() {
    // Without a filter bar there is nothing to listen to, and Refresh shows the list as it is.
    if (!filterMarketPlace) return;
    filterMarketPlace->OnValueChange = [this] {
        if (isFilterInClient)
            Refresh(true);
        else if (OnRequestFilter)
            OnRequestFilter();
    };
}
void UIMarketListItemView::Init(const Shared<MarketPlaceViewData>& datas) {
    listData = datas->results;
    totalItem = datas->total;
    Refresh(datas->offset == 0);
}
void UIMarketListItemView::Follow(const Shared<MarketPlaceViewData>& datas) {
    listData = datas->results;
    // The total stays as the last Init set it, since only the entries are taken over.
    Refresh(false);
}
void UIMarketListItemView::ClearAll() {
    Init(New<MarketPlaceViewData>());
    // Has to come after Init, whose Refresh has just reported an empty list and hidden the waiting
    // sign.
    noItem->SetActive(false);  // nobody knows yet
    GameUtility::SafeActive(waiting, true);
    GameUtility::SafeText(txtTotalItems, "");
}
void UIMarketListItemView::Refresh(bool toStart) {
    bool filters = isFilterInClient && filterMarketPlace;
    listFilterData = filters ? filterMarketPlace->FilterMarketplace(listData) : listData;
    // A list filtered here counts what is left, while one filtered by the server shows the
    // server's total: with 20 of 57 items loaded it says 57.
    int count = isFilterInClient ? listFilterData.Count() : totalItem;
    GameUtility::SafeText(txtTotalItems, Words(count == 1 ? "item_marketplace" : "item_marketplaces",
                                               GameUtility::NumberToString(count)));
    noItem->SetActive(listFilterData.Empty());
    GameUtility::SafeActive(waiting, false);
    auto wanted = filterMarketPlace ? filterMarketPlace->currentFilter : FilterMarketPlace::Data();
    int category = int(wanted.category);
    // Category 0 has no text of its own, so category 1 uses entry 0 of the list. Numbers beyond
    // the list fall back to defaultKey.
    bool hasWords = category > 0 && category <= listKeyLocalizeNoItems.Count();
    // The narrowest reason wins: a search comes before a rarity, and a rarity before a category.
    emptyTitle->SetKey(!wanted.search.empty()                                  ? "no_search_results"
                       : wanted.rarity != UIMarketPlaceView::RarityFilter::All ? "no_items"  // but maybe others
                       : hasWords                                              ? listKeyLocalizeNoItems[category - 1]
                                                                               : defaultKey);
    ShowRows(toStart);
    // Counts the loaded items and not the filtered ones, as the next page follows on from what the
    // server has sent. A total of 0 means that no further page is expected.
    MarketRowList::Expect(loopGridView, listData.Count(), isFilterInClient ? 0 : totalItem, OnRequestLoadMoreItem);
}
void UIMarketListItemView::ShowRows(bool toStart) {
    MarketRowList::Show<UIMarketItem>(loopGridView, listFilterData.Count(), toStart,
                                      [this](UIMarketItem& card, int i) { card.SetItemData(listFilterData[i]); });
}

void UIMarketItem::SetItemData(const Shared<MarketPlaceItemData>& item) {
    itemData = item;
    info->Show(*item);
    Theme::Dress(Object(), ToLower(ToText(item->rarity)));
    // A price of at least 1 is the item's own price. Without one, the floor price stands in on
    // items of others, and on the player's own the price is hidden.
    bool mine = item->IsOwner(), hasPrice = item->price >= 1;
    GameUtility::SafeActive(price, hasPrice || !mine);
    price->Init(hasPrice ? item->price : item->floorPrice, item->defaultPercentPriceChange);
    // The player's own items show their quantity even at 0, others only from 1 up. An item being
    // sold shows none.
    GameUtility::SafeActive(txtAvailableQuantity, (mine || item->availableQuantity > 0) && !item->IsSelling);
    GameUtility::SafeText(txtAvailableQuantity, "x" + GameUtility::NumberToString(item->availableQuantity));
}
void UIMarketItem::OnClick() {
    // A set replacement takes over the whole click, so the detail window stays closed.
    if (OnReplaceEventClick) return OnReplaceEventClick(itemData);
    GameUI::GetWindow<UIWindowViewItemDetail>()->TryOpenWithData(itemData, itemData->price == 0);
}

// ---- A category ----------------------------------------------------------------------------------------------------

void MarketRarities::Init() {
    datas.Clear();
    items->ClearAll();
    tabs->OnTabChange = [this](int tab) { ShowTab(tab); };
    // No tab is chosen yet; OnItems does that once there is something to sort by rarity.
    Request();
}
void MarketRarities::OnDisabled() { tabs->OnTabChange = {}; }  // Init chooses the tab
void MarketRarities::OnItems(HandledNetworkResponse& answer) {
    if (answer.IsSuccessfull)
        datas = ItemsOf(answer.GetData<MarketCollectionGameResponses>());
    else
        answer.ShowRawErrorMessage();
    // Also done after a failure: datas is empty since Init, so the grid leaves its waiting state
    // and shows an empty list. currentTab survives Init, so the player returns to the same rarity.
    tabs->SetActiveTabByIndex(currentTab);
}
void MarketRarities::ShowTab(int tab) {
    currentTab = tab;
    auto shown = New<MarketPlaceViewData>();
    // Tabs start at 0 but have no entry for rarity 0, so tab 0 shows rarity 1 and tab 3 shows
    // rarity 4.
    shown->results = datas.Where([tab](auto& item) { return int(item->rarity) == tab + 1; });
    items->Init(shown);
}

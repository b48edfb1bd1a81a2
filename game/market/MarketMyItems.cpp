/*
 * Runs the part of the market that shows what the player owns, has listed and has done. Items and
 * listings come from UserMarketPlaceManager, whose changes are followed while the component is
 * enabled, whereas the activity is loaded here page by page. Two timestamps limit how often the
 * server is asked, and setting one to 0 makes the next visit to its tab ask again. Init has to run
 * each time the component is shown, because OnDisabled takes the handlers away.
 */
#include "game/market/MarketMyItems.h"

#include "game/boot/GameLogic.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketFilters.h"
#include "game/market/MarketRowList.h"
#include "game/market/UIWindowListForSale.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIActivityItem, BASE(ScrollRectActivity_Cell), info)
FIELDS(UIMyListedItem, BASE(ScrollRectOffers_Cell), info, txtTime)
FIELDS(UIMarketListedItem, BASE(UIMarketListItemView))
FIELDS(UIMarketMyItems, tabs, contentMyItem, contentListedItem, loopListViewActivity, noItemActivity)

static Ptr<UserMarketPlaceManager> Market() { return GameLogic::Instance()->UserMarketPlaceManager; }

// ---- Listings ------------------------------------------------------------------------------------------------------

void UIMyListedItem::Init(const Shared<MarketPlaceItemData>& item, std::function<void()> onChanged) {
    info->Show(*item);
    // A time that can't be read falls back to a default DateTime.
    ShowAge(txtTime, DateTime::ParseIso(item->updatedAt).value_or(DateTime()));
    ScrollRectOffers::ItemData row;
    row.UserName = item->name;
    row.Quantity = item->quantity;
    row.Price = item->price;
    row.IsSelfBuy = true;
    row.ExpireTime = item->ExpireTime();
    row.OnCancel = [item, onChanged] { UIWindowListForSale::AskToCancel(item, onChanged); };
    row.OnItemExpire = [id = item->id, onChanged] {
        // The manager must hear of it first, since onChanged redraws the rows from its list.
        Market()->OnListedItemExpire(id);
        onChanged();
    };
    UpdateContent(row);
}
void UIMarketListedItem::ShowRows(bool toStart) {
    MarketRowList::Show<UIMyListedItem>(loopGridView, listFilterData.Count(), toStart,
                                        [this](UIMyListedItem& row, int i) {
                                            // The hook is looked up when the row calls it, so one
                                            // that is set later still counts.
                                            row.Init(listFilterData[i], Bound(this, [this] { OnRequestRefresh(); }));
                                        });
}

// ---- The tab -------------------------------------------------------------------------------------------------------

void UIMarketMyItems::Init() {
    prevTimeRequestActivity = 0;
    // A cancelled or expired listing is also news for the activity, which is therefore asked for
    // again.
    contentListedItem->OnRequestRefresh = [this] {
        prevTimeRequestActivity = 0;
        ShowListings();
    };
    Market()->OnChanged.AddOnce(this, &UIMarketMyItems::FollowMine);
    // Set before a tab is chosen below, so that the choice finds its handler.
    tabs->OnTabChange = [this](int tab) { ShowTab(TabType(tab)); };
    tabs->SetActiveTabByIndex(0);
}
void UIMarketMyItems::OnDisabled() {
    Market()->OnChanged.Remove(this, &UIMarketMyItems::FollowMine);
    tabs->OnTabChange = {};  // Init chooses the tab
}

static bool IsOld(int64_t& time) {  // then it is new from now on
    constexpr int64_t Fresh = 180'000;
    int64_t now = TimeHelper::GameTimestamp();
    // A time of 1'000'000 is still fresh at 1'180'000 and old at 1'180'001.
    if (now - time <= Fresh) return false;
    // Noted when the request goes out, not when it is answered, so switching tabs meanwhile
    // doesn't send a second one.
    time = now;
    return true;
}
void UIMarketMyItems::ShowTab(TabType tab) {
    switch (tab) {
        case TabType::MyItems:
            return contentMyItem->Init(Market()->MyItems());
        case TabType::ListedItems:
            // Shows the known listings at once; the answer to the request draws them again.
            ShowListings();
            if (IsOld(prevTimeRequestListed))
                Market()->RequestMyListingItems(0, 100, Bound(this, &UIMarketMyItems::ShowListings)).Start();
            return;
        case TabType::Activity:
            // While fresh, the rows at hand are shown and the list isn't sent back to its start.
            return IsOld(prevTimeRequestActivity) ? RequestActivity(0) : ShowActivity(false);
    }
}
void UIMarketMyItems::FollowMine() {
    contentMyItem->Follow(Market()->MyItems());
    contentListedItem->Follow(Market()->MyListingItems());
    // What changed may have left an event. A visible activity tab asks right away, a hidden one
    // when it is next opened.
    prevTimeRequestActivity = 0;
    if (TabType(tabs->CurrTabIndex()) == TabType::Activity) ShowTab(TabType::Activity);
}
void UIMarketMyItems::ShowListings() { contentListedItem->Init(Market()->MyListingItems()); }

// ---- Activity ------------------------------------------------------------------------------------------------------

void UIActivityItem::SetViewData(const ItemActivityGame& event) {
    info->Show(*MarketPlaceItemData::From(event.collectionItem));
    UpdateContent(ScrollRectActivity::ItemData(event));
}
void UIMarketMyItems::RequestActivity(int offset) {
    auto take = [this, offset](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) {
            answer.ShowRawErrorMessage();
            prevTimeRequestActivity = 0;  // whoever comes back asks again
            // Claims that nothing is missing, so the list doesn't ask for the failed page over and
            // over. With 50 of 120 rows loaded the total becomes 50 until a later answer corrects
            // it.
            totalActivityData = activityItemDatas.Count();
            return ShowActivity(false);
        }
        auto page = answer.GetData<ItemActivityGameResponse>();
        totalActivityData = page.total;
        // Old rows go only once new ones have arrived, so a failed reload leaves them on screen.
        if (offset == 0) activityItemDatas.Clear();
        activityItemDatas.AddRange(page.results);
        ShowActivity(offset == 0);
    };
    Network::HandledRequest()->RequestMarketMyItems_Activity(offset, 50, Bound(this, take));
}
void UIMarketMyItems::ShowActivity(bool toStart) {
    noItemActivity->SetActive(activityItemDatas.Empty());
    MarketRowList::Show<UIActivityItem>(loopListViewActivity, activityItemDatas.Count(), toStart,
                                        [this](UIActivityItem& row, int i) { row.SetViewData(*activityItemDatas[i]); });
    // Compares the rows at hand with the total and asks for a further page through
    // RequestActivity, which appends it.
    MarketRowList::Expect(loopListViewActivity, activityItemDatas.Count(), totalActivityData,
                          [this](int offset) { RequestActivity(offset); });
}

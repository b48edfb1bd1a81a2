/*
 * Fills the profile of one market owner: name, wallet address, totals, the market's seven-day
 * volume chart and three tabs of data asked from the server. The window holds the owner, and the
 * view reaches it through its controller. Opening wires the tab change to Refresh, which sends the
 * request for the chosen tab and hands the answer to the method for that tab. A failed answer
 * shows its error and leaves the screen as it was.
 */
#include "game/market/UIWindowViewProfile.h"

#include "engine/platform/Clipboard.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketCharts.h"
#include "game/market/MarketMyItems.h"
#include "game/market/MarketRowList.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowViewProfile, BASE(UIWindow))
FIELDS(UIViewProfile, BASE(UIView), imgIcon, txtUsername, txtAddress, txtTotalItemOwned, txtTotalCombinedIemsValue,
       txtPercent, chart, tabs, contentMyItem, contentListedItem, activity, noItemActivity)
OPERATIONS(UIViewProfile, OnCopyAddress)

void UIViewProfile::OnOpen() {
    UIView::OnOpen();
    ShowChart();
    // Set before SetActiveTabByIndex below, so that the choice of the first tab can already reach
    // Refresh.
    tabs->OnTabChange = [this](int index) { Refresh(Tab(index)); };
    auto owner = controller->As<UIWindowViewProfile>()->owner;
    // Without an owner the chart is still asked for, but names and totals stay as they are and no
    // tab is chosen here.
    if (!owner) return;
    AvatarManager::OnSetAvatar(imgIcon, owner->avatar);
    txtUsername->SetText(owner->username);
    txtAddress->SetText(owner->walletAddress);
    txtTotalItemOwned->SetText(GameUtility::NumberToString(owner->count.Long()));
    // At most two decimals: 12.5 shows as 12.5% and 7.0 as 7%.
    txtPercent->SetText(Format("{0:0.##}%", owner->pc.Double()));
    tabs->SetActiveTabByIndex(int(Tab::MyItems));
}
void UIViewProfile::ShowChart() {
    constexpr int Days = 7;
    Network::HandledRequest()->GetMarketStatistics("CHART_VOLUME", Days, Bound(this, &UIViewProfile::OnVolume));
}
void UIViewProfile::OnVolume(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    chart->ShowData(answer.GetData<ChartResponse>().results);
}

// ---- What the owner has and does -----------------------------------------------------------------------------------

void UIViewProfile::Refresh(Tab tabIndex) {
    // The tabs differ just in the list they ask for and the method that takes the answer, passed
    // here as a member pointer. The owner must be set.
    auto ask = [&](const char* list, void (UIViewProfile::*show)(HandledNetworkResponse&)) {
        std::string id = controller->As<UIWindowViewProfile>()->owner->gameAccountId;
        Network::HandledRequest()->GetMarketOwner(list, id, Bound(this, show));
    };
    switch (tabIndex) {
        case Tab::MyItems:
            return ask("Items", &UIViewProfile::OnItems);
        case Tab::ListedItems:
            return ask("ListedItems", &UIViewProfile::OnListings);
        case Tab::Activity:
            return ask("ItemActivity", &UIViewProfile::OnActivity);
    }
}
void UIViewProfile::OnItems(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto items = New<MarketCollectionItemGameResponse>(answer.GetData<MarketCollectionItemGameResponse>());
    auto shown = MarketPlaceViewData::From(items);
    int64_t value = 0;
    // The quantity comes from the answer and the floor price from the converted entry, paired by
    // index, so From must keep count and order. Three pieces at 200 and one at 50 give 650.
    for (int i = 0; i < shown->results.Count(); i++)
        value += items->results[i]->quantity.Long() * shown->results[i]->floorPrice;
    txtTotalCombinedIemsValue->SetText(GameUtility::NumberToString(value));
    contentMyItem->Init(shown);
}
void UIViewProfile::OnListings(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto listings = New<ListingItemGameResponse>(answer.GetData<ListingItemGameResponse>());
    contentListedItem->Init(MarketPlaceViewData::From(listings));
}
void UIViewProfile::OnActivity(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto events = answer.GetData<ItemActivityGameResponse>().results;
    noItemActivity->SetActive(events.Empty());
    // Captures the list by value, as rows may be filled after this method has returned.
    auto fill = [events](UIActivityItem& row, int i) { row.SetViewData(*events[i]); };
    MarketRowList::Show<UIActivityItem>(activity, events.Count(), true, fill);
}
void UIViewProfile::OnCopyAddress() {
    engine::Clipboard::SetText(txtAddress->Text());
    SystemMessages::AddMessage(Words("copied"));
}

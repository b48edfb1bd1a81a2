/*
 * Lists the largest owners of market items and opens the profile of the one that is clicked. The
 * view asks the server once per opening for the top 100 and keeps the answer; the tabs then merely
 * choose how many of those rows are drawn, without another request.
 */
#include "game/market/UIWindowTopOwner.h"

#include "game/core/hub/GameUI.h"
#include "game/market/MarketRecords.h"
#include "game/market/MarketRowList.h"
#include "game/market/UIWindowViewProfile.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/MarketLists.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowTopOwner, BASE(UIWindow))
Ptr<UIWindowTopOwner> UIWindowTopOwner::TryOpenWithData() {
    Open();
    return this;
}

FIELDS(UITopOwnerView, BASE(UIView), owners, noOwner, tabs)
OPERATIONS(UITopOwnerView, LoadTab)

static int OwnersOn(int tab) { return tab == 0 ? 10 : tab == 1 ? 50 : 100; }
void UITopOwnerView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int tab) { LoadTab(OwnersOn(tab)); };
    Network::HandledRequest()->GetMarketStatisticsTopOwner(100, Bound(this, &UITopOwnerView::OnOwners));
}
void UITopOwnerView::OnOwners(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    // Stored before LoadTab runs, since the rows and their click handlers look owners up here by
    // index.
    listTop100 = answer.GetData<StatisticsTopOwnerResponse>().results;
    noOwner->SetActive(listTop100.Empty());
    LoadTab(OwnersOn(tabs->CurrTabIndex()));
}
void UITopOwnerView::LoadTab(int top) {
    // The answer may be shorter than the tab: with 37 owners the second tab draws min(50, 37) = 37
    // rows.
    MarketRowList::Show<ScrollRectStatistics_Cell>(
        owners, std::min(top, listTop100.Count()), true, [this](ScrollRectStatistics_Cell& cell, int i) {
            auto row = ScrollRectStatistics::ItemData::From(*listTop100[i], i + 1);
            row.OnClick = [this, i] { ShowOwner(i); };
            cell.UpdateContent(row);
        });
}
void UITopOwnerView::ShowOwner(int index) {
    auto profile = GameUI::GetWindow<UIWindowViewProfile>();
    // The profile window needs its owner before GoTo opens it.
    profile->owner = listTop100[index];
    controller->GoTo(profile, controller);
}

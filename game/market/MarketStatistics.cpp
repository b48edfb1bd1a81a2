/*
 * Fills the market statistics panel from several independent server requests. OnCreated sets up
 * the period drop-down; Init then asks for the owner distribution, the top owners and the figures
 * of the chosen period, and a later change of period repeats only the last of these. Each answer
 * comes back to its own handler and touches its own widgets, so the order in which answers arrive
 * between handlers does not matter. The top owners are kept in a member, because the list draws
 * its rows from there.
 */
#include "game/market/MarketStatistics.h"

#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketCharts.h"
#include "game/market/MarketRecords.h"
#include "game/market/MarketRowList.h"
#include "game/market/UIWindowTopOwner.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/MarketLists.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"

// ownerRows and owners are left out of the list: they are filled from answers while the panel
// runs.
FIELDS(UIItemOwnerDistribution, txtRange, bar)
FIELDS(UIMarketStatistics, txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction, dropOverall, chartSkinSold,
       chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold, ownerRow, topOwners, noOwner)
OPERATIONS(UIMarketStatistics, OnBtnChoseDropOverall, OnBtnViewMoreTopOwner)

void UIMarketStatistics::OnCreated() {
    List<std::string> periods;
    // The order has to match Periods in OnBtnChoseDropOverall, which turns the chosen position
    // back into days: position 1 reads as last_30_days here and as Day30 there.
    for (auto key : {"last_7_days", "last_30_days", "last_365_days"}) periods.Add(Words(key));
    dropOverall->SetOptions(periods);
    // The index handed to the callback is ignored; the handler reads it from the drop-down itself,
    // so Init can call the same handler without a change having happened.
    dropOverall->changed.Add(this, [this](int) { OnBtnChoseDropOverall(); });
}
void UIMarketStatistics::Init() {
    auto request = Network::HandledRequest();
    request->GetMarketStatisticsOwnerDistribution(Bound(this, &UIMarketStatistics::OnDistribution));
    request->GetMarketStatisticsTopOwner(4, Bound(this, &UIMarketStatistics::OnTopOwners));
    // Placeholders until the figures arrive. They also stay when the answer fails or brings no
    // results, since OnOverall then returns before it sets a label.
    for (auto& text : {txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction}) text->SetText("N/A");
    // Loads whatever period is chosen now, so a repeated Init keeps the player's choice.
    OnBtnChoseDropOverall();
}
void UIMarketStatistics::OnBtnChoseDropOverall() {
    constexpr int Periods[] = {Day7, Day30, Day365};
    // Clamping keeps the lookup inside the three entries: an index of -1 gives 7 days, and an
    // index of 3 would give 365.
    Load(Periods[Clamp(dropOverall->Index(), 0, 2)]);
}

void UIMarketStatistics::Load(int days) {
    Network::HandledRequest()->GetMarketStatisticsOverall(days, Bound(this, &UIMarketStatistics::OnOverall));
    LoadChart("CHART_SALE", chartTotalSales, days);
    LoadChart("CHART_VOLUME", chartTotalVolume, days);
    LoadChart("CHART_TOTAL_SKIN_SOLD", chartSkinSold, days);
    LoadChart("CHART_TOTAL_CONSUMABLE_SOLD", charConsumSold, days);
    LoadChart("CHART_TOTAL_DECORATION_SOLD", chartDecorSold, days);
}
void UIMarketStatistics::LoadChart(const char* type, Ptr<UIMarketChart> chart, int days) {
    // Chart and days are captured by value because the answer can come after this method has
    // returned. An answer for 7 days is therefore drawn with the range for 7 days, even if the
    // drop-down stands at 30 by then.
    auto take = [chart = Ref<UIMarketChart>(chart), days](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) answer.ShowRawErrorMessage();
        // A failed request still goes on to InitChart with an empty list, after its message is
        // shown, so the chart is set up for the new range and does not keep the points of the last
        // one.
        auto points =
            answer.IsSuccessfull ? answer.GetData<ChartResponse>().results : List<Shared<ChartPointResponse>>();
        chart->InitChart(points, UIMarketChart::RangeOf(days));
    };
    Network::HandledRequest()->GetMarketStatistics(type, days, Bound(this, take));
}

void UIMarketStatistics::OnOverall(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto figures = answer.GetData<MarketplaceOverralResponse>().results;
    // A successful answer can still carry no figures; the labels then keep their text.
    if (!figures) return;
    txtTotalList->SetText(GameUtility::FormatNumber(figures->listingcount));
    txtItemsTraded->SetText(GameUtility::FormatNumber(figures->tradecount));
    txtTotalVolume->SetText(GameUtility::FormatNumber(figures->transactionvolume));
    txtTransaction->SetText(GameUtility::FormatNumber(figures->transactioncount));
}
void UIMarketStatistics::OnDistribution(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto shares = answer.GetData<StatisticsDistributionResponse>().results;
    // Shares are worked out against the sum of the values received. Values of 30 and 10 give a sum
    // of 40, so the rows show 75.00% and 25.00%.
    double all = 0;
    for (auto& share : shares) all += share->value.Double();
    GameUtility::ShowCachedViews(
        ownerRow, shares, ownerRows,
        [all](Ptr<UIItemOwnerDistribution> row, const Shared<StatisticsItemDistributionResponse>& share) {
            // Without this test a sum of zero would divide zero by zero and put NaN into the bar
            // and its text.
            double part = all > 0 ? share->value.Double() / all : 0;
            // The key "1" has a wording of its own; other keys are put into the general text.
            row->txtRange->SetText(Words(share->key == "1" ? "item_marketplace" : "owners_of_items", share->key));
            row->bar->Set(part, 1, Format("{0:0.00}%", part * 100));
        });
}
void UIMarketStatistics::OnTopOwners(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    // Stored before the list is shown, because the row callback reads owners by index whenever a
    // row is drawn, also long after this answer is gone.
    owners = answer.GetData<StatisticsTopOwnerResponse>().results;
    noOwner->SetActive(owners.Empty());
    // MarketRowList::Show passes the callback on only when the list is first set up, so later
    // answers are drawn by the first one. It must reach the owners through this; a captured copy
    // of the list would go on showing the first answer.
    MarketRowList::Show<ScrollRectStatistics_Cell>(
        topOwners, owners.Count(), true, [this](ScrollRectStatistics_Cell& row, int i) {
            // Places count from 1, so index 0 becomes place 1.
            auto shown = ScrollRectStatistics::ItemData::From(*owners[i], i + 1);
            shown.OnClick = [this] { OnBtnViewMoreTopOwner(); };
            row.UpdateContent(shown);
        });
}
void UIMarketStatistics::OnBtnViewMoreTopOwner() {
    // The active window is looked up at the click and serves twice: GoTo is called on it, and it
    // is passed along as the second argument.
    auto window = GameUI::GetCurrentActiveWindow();
    window->GoTo(GameUI::GetWindow<UIWindowTopOwner>(), window);
}

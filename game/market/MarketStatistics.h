/*
 * Declares the statistics panel of the market and the row it repeats for the owner distribution.
 * The panel holds its widgets, the data behind its list of top owners and one handler for each
 * kind of answer.
 */
#pragma once
#include "game/Game.h"

// Names are enough here, since these types appear only behind Ref, Shared, Ptr or a reference; the
// source file includes the full definitions.
class UIMarketChart;
class UIProgress;
struct HandledNetworkResponse;
struct StatisticsTopOwnerItem;

// How many owners have so many items.
class UIItemOwnerDistribution : public Component {
public:
    Ref<Label> txtRange;
    Ref<UIProgress> bar;
};

// What the market as a whole does.
class UIMarketStatistics : public Component {
public:
    static constexpr int Day7 = 7, Day30 = 30, Day365 = 365;

    Ref<Label> txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction;
    Ref<DropDown> dropOverall;
    Ref<UIMarketChart> chartSkinSold, chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold;
    Ref<UIItemOwnerDistribution> ownerRow;
    // Handed to ShowCachedViews together with ownerRow on each answer, so it has to outlive a
    // single call.
    List<Ref<UIItemOwnerDistribution>> ownerRows;
    Ref<RecyclingList> topOwners;
    Ref<SceneObject> noOwner;
    // Backs topOwners: the rows index into this list, so it must not become shorter than the count
    // the list was given.
    List<Shared<StatisticsTopOwnerItem>> owners;

    // Reads the position of dropOverall, whose options OnCreated sets.
    void Init();
    void OnBtnChoseDropOverall();
    void OnBtnViewMoreTopOwner();

    void OnCreated() override;

private:
    // Sends six requests: one for the overall figures and five for the charts.
    void Load(int days);
    void LoadChart(const char* type, Ptr<UIMarketChart> chart, int days);
    void OnOverall(HandledNetworkResponse& answer);
    void OnDistribution(HandledNetworkResponse& answer);
    void OnTopOwners(HandledNetworkResponse& answer);
};

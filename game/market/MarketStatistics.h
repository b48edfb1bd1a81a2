#pragma once
#include "game/Game.h"

class UIMarketChart;
struct StatisticsItemDistributionResponse;
struct StatisticsTopOwnerItem;

class UIPanelOwnerDistribution : public Component {
public:
    List<Ref<Label>> txtPercentList;
    List<Ref<Slider>> sliderList;

    void Init(const List<Shared<StatisticsItemDistributionResponse>>& results);
};

class UIPanelTopStatistics : public Component {
public:
    Ref<Component> scrollView;

    void Init(const List<Shared<StatisticsTopOwnerItem>>& results);
};

class UIItemOwnerDistribution : public Component {};

class UIMarketStatistics : public Component {
public:
    static constexpr int Day7 = 7, Day30 = 30, Day365 = 365;

    Ref<Label> txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction;
    Ref<DropDown> dropOverall;
    Ref<UIMarketChart> chartSkinSold, chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold;
    Ref<UIPanelOwnerDistribution> panelOwnerDistribution;
    Ref<UIPanelTopStatistics> panelTopStatistics;
    List<Routine> routines;

    void Init();
    void OnBtnChoseDropOverall();
    void OnBtnViewMoreTopOwner();
};

#include "game/market/MarketStatistics.h"

#include "game/market/MarketRecords.h"

FIELDS(UIPanelOwnerDistribution, txtPercentList, sliderList)
FIELDS(UIPanelTopStatistics, scrollView)
FIELDS(UIMarketStatistics, txtTotalList, txtItemsTraded, txtTotalVolume, txtTransaction, dropOverall, chartSkinSold,
       chartTotalSales, chartTotalVolume, chartDecorSold, charConsumSold, panelOwnerDistribution, panelTopStatistics)
FIELDS(UIItemOwnerDistribution)
OPERATIONS(UIMarketStatistics, Init, OnBtnChoseDropOverall, OnBtnViewMoreTopOwner)
void UIPanelOwnerDistribution::Init(const List<Shared<StatisticsItemDistributionResponse>>& results) { UNBUILT; }
void UIPanelTopStatistics::Init(const List<Shared<StatisticsTopOwnerItem>>& results) { UNBUILT; }
void UIMarketStatistics::Init() { UNBUILT; }
void UIMarketStatistics::OnBtnChoseDropOverall() { UNBUILT; }
void UIMarketStatistics::OnBtnViewMoreTopOwner() { UNBUILT; }

#include "game/market/MarketCharts.h"

#include "game/market/MarketRecords.h"

ENUM(ChartType, Week, Month, Year, All)
FIELDS(UIMarketChart, unitsPerDivisionWeek, unitsPerDivisionMonth, unitsPerDivisionYear, chart, noDataChart,
       txtQuantity, txtPercent, iconPercent, sprtUp, sprtDown, type, chartData)
OPERATIONS(UIMarketChart, Refresh)
FIELDS(DataPointChart, time, point, x, y)
FIELDS(DataChart, times, points, prices)
FIELDS(UIViewChart, segmentTemplate, rectChart, txtTimes, txtPricesBound, txtRuby, txtPrice, iconPrice, sprPriceUp,
       sprPriceDown, haveDataObj, noDataObj, chartType, pricePriceFirst, dataChart)
OPERATIONS(UIViewChart, ResetView)

void UIMarketChart::InitChart(const Shared<ChartResponse>& data, int chartType) { UNBUILT; }
void UIMarketChart::Refresh() { UNBUILT; }
void UIMarketChart::OnCreated() { UNBUILT; }
void UIMarketChart::OnFirstFrame() { UNBUILT; }
void UIViewChart::ShowData(const List<float>& points) { UNBUILT; }
void UIViewChart::ResetView() { UNBUILT; }

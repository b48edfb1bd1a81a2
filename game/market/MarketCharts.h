#pragma once
#include "game/Game.h"

struct ChartPointResponse;

enum class ChartType { Week = 0, Month = 1, Year = 2, All = 3 };

// A graph of values over time, one a day, with the latest value and its change above it.
class UIMarketChart : public Component {
public:
    int unitsPerDivisionWeek = 1, unitsPerDivisionMonth = 7, unitsPerDivisionYear = 60;  // days between two lines
    Ref<Chart> chart;
    Ref<SceneObject> noDataChart;
    Ref<Label> txtQuantity, txtPercent;
    Ref<Image> iconPercent;

    void InitChart(const List<Shared<ChartPointResponse>>& points, ChartType range);
    static ChartType RangeOf(int days) {
        return days > 30 ? ChartType::Year : days == 30 ? ChartType::Month : ChartType::Week;
    }

    void OnCreated() override;

private:
    void ShowPart(double first, int days, int64_t lowest, int64_t highest);
};

// The same from nothing up to the highest value, with what has changed since the first one.
class UIViewChart : public Component {
public:
    ChartType chartType = ChartType::Week;
    Ref<Chart> chart;
    Ref<SceneObject> noDataObj;
    Ref<Label> txtRuby, txtPrice;
    Ref<Image> iconPrice;

    void ShowData(const List<Shared<ChartPointResponse>>& points);
};

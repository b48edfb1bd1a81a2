#pragma once
#include "game/Game.h"

struct ChartResponse;

enum class ChartType { Week = 0, Month = 1, Year = 2, All = 3 };

// A graph of values over time.
class UIMarketChart : public Component {
public:
    int unitsPerDivisionWeek = 1, unitsPerDivisionMonth = 5, unitsPerDivisionYear = 60;
    Ref<Chart> chart;
    Ref<SceneObject> noDataChart;
    Ref<Label> txtQuantity, txtPercent;
    Ref<Image> iconPercent;
    Ref<Sprite> sprtUp, sprtDown;
    int type = 0;
    Shared<ChartResponse> chartData;

    void InitChart(const Shared<ChartResponse>& data, int chartType);
    void Refresh();
    void OnCreated() override;
    void OnFirstFrame() override;
};

struct DataPointChart {
    double time = 0;  // seconds since the start of year 1
    float point = 0;
    float x = 0, y = 0;
};
struct DataChart {
    List<double> times;
    List<DataPointChart> points;
    List<float> prices;
};

class UIViewChart : public Component {
public:
    static constexpr int TOTAL_TIME = 7;
    static constexpr int DISTANCE_WEEK_TIME = 1, DISTANCE_MONTH_TIME = 5, DISTANCE_YEAR_TIME = 57;
    static constexpr int DISTANCE_WEEK_POINT = 30, DISTANCE_MONTH_POINT = 120, DISTANCE_YEAR_POINT = 1440;

    Ref<SceneObject> segmentTemplate;
    Ref<UIRect> rectChart;
    List<Ref<Label>> txtTimes, txtPricesBound;
    Ref<Label> txtRuby, txtPrice;
    Ref<Image> iconPrice;
    Ref<Sprite> sprPriceUp, sprPriceDown;
    Ref<SceneObject> haveDataObj, noDataObj;
    int chartType = 0;
    float pricePriceFirst = 0;
    Shared<DataChart> dataChart;

    void ShowData(const List<float>& points);
    void ResetView();
};

/*
 * Turns lists of dated values into two kinds of chart, with the latest value and its change as
 * text beside them. One places the points by their own dates and fits the height around the lowest
 * and highest value; the other spreads them evenly over a fixed span of days and starts at zero.
 * Both expect the oldest point first, and an empty list swaps the chart for a no-data object.
 */
#include "game/market/MarketCharts.h"

#include "base/Dates.h"
#include "engine/ui/Chart.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketBadges.h"

ENUM(ChartType, Week, Month, Year, All)
FIELDS(UIMarketChart, unitsPerDivisionWeek, unitsPerDivisionMonth, unitsPerDivisionYear, chart, noDataChart,
       txtQuantity, txtPercent, iconPercent)
FIELDS(UIViewChart, chartType, chart, noDataObj, txtRuby, txtPrice, iconPrice)

static constexpr double day = 86'400;
static std::string DayAt(double time) { return ShortDateText(DateTime::FromUnixSeconds(ToLong(time))); }
static double TimeOf(const ChartPointResponse& point) {
    return double(DateTime::ParseIso(point.key).value_or(DateTime()).UnixSeconds());
}

void UIMarketChart::OnCreated() {
    chart->SetFormat(Axis::X, DayAt);
    chart->SetFormat(Axis::Y, [](double value) { return GameUtility::ShortNumber(ToLong(value)); });
    // Starts in the no-data state, which stays until somebody hands in points.
    InitChart({}, ChartType::Week);
}
void UIMarketChart::InitChart(const List<Shared<ChartPointResponse>>& points, ChartType range) {
    bool any = !points.Empty();
    GameUtility::SafeActive(noDataChart, !any);
    GameUtility::SafeActive(chart, any);
    GameUtility::SafeActive(txtPercent, any);
    GameUtility::SafeActive(iconPercent, any);
    txtQuantity->SetText(any ? GameUtility::NumberToString(points.Last()->value) : "N/A");
    // The hidden chart keeps its former points until the next call that has some clears them.
    if (!any) return;
    MarketChange::Show(txtPercent, iconPercent, points.Last()->changePtc);

    int64_t lowest = points[0]->value, highest = lowest;
    chart->BeginChanges();
    chart->ClearCategory("Chart");
    for (auto& point : points) {
        lowest = std::min(lowest, point->value);
        highest = std::max(highest, point->value);
        chart->AddPoint("Chart", TimeOf(*point), double(point->value));
    }
    // Indexed by ChartType, so the order has to follow that enum; All takes the last entry, one
    // day.
    const int lines[] = {unitsPerDivisionWeek, unitsPerDivisionMonth, unitsPerDivisionYear, 1};
    chart->SetDivision(Axis::X, day * (points.Count() > 1 ? lines[int(range)] : 1));
    ShowPart(TimeOf(*points[0]), points.Count(), lowest, highest);
    chart->EndChanges();
}
// Five steps high: a small change doesn't fill it.
void UIMarketChart::ShowPart(double first, int days, int64_t lowest, int64_t highest) {
    constexpr double Minute = 60;  // the last point isn't cut
    bool isFlat = highest == lowest;
    // Values from 100 to 199 give a step of 100 * 0.25 = 25, so the view runs from 75 to 75 + 5 *
    // 25 = 200. A flat line at 10 takes step 4 and runs from 6 to 26.
    int64_t step = isFlat ? 4 : ToLong(double(highest - lowest + 1) * 0.25);
    int64_t bottom = isFlat ? std::max<int64_t>(highest - step, 0) : lowest > step ? lowest - step : lowest;
    double division = double(std::max<int64_t>(step, 4));
    chart->SetDivision(Axis::Y, division);
    bool alone = days == 1;  // it stands in the middle
    // The width comes from the number of points at one a day: seven points span six days. A lone
    // point gets a day on either side.
    chart->SetView(alone ? first - day : first, double(bottom), (alone ? 2 : days - 1) * day + Minute, 5 * division);
}

void UIViewChart::ShowData(const List<Shared<ChartPointResponse>>& points) {
    bool any = !points.Empty();
    GameUtility::SafeActive(noDataObj, !any);
    GameUtility::SafeActive(chart, any);
    GameUtility::SafeActive(txtPrice, any);
    GameUtility::SafeActive(iconPrice, any);
    txtRuby->SetText(any ? GameUtility::NumberToString(points.Last()->value) : "N/A");
    if (!any) return;
    auto first = double(points[0]->value), last = double(points.Last()->value);
    // From 40 to 50 is 25%. A first value of 0 can't be a divisor, so a last value of 3 then
    // counts as 300%.
    MarketChange::Show(txtPrice, iconPrice, float(100 * (first == 0 ? last : (last - first) / first)));

    constexpr int Labels = 7, Prices = 5, DaysBetween[] = {1, 5, 57, 57};
    // Seven labels enclose six steps: Month covers 6 * 5 = 30 days, ending at the date of the last
    // point.
    double step = day * DaysBetween[int(chartType)], width = step * (Labels - 1),
           begin = TimeOf(*points.Last()) - width;
    // Starting at 1 gives the view a height even when the values are all 0.
    double highest = 1;
    chart->BeginChanges();
    chart->ClearCategory("Chart");
    for (int i = 0; i < points.Count(); i++) {
        auto value = double(points[i]->value);
        highest = std::max(highest, value);
        // Placed by index, not by date: three points in a Week land 0, 3 and 6 days after begin. A
        // lone one goes to the right edge, which also avoids a division by zero.
        chart->AddPoint("Chart", begin + (points.Count() > 1 ? width * i / (points.Count() - 1) : width), value);
    }
    chart->SetFormat(Axis::X, DayAt);
    chart->SetFormat(Axis::Y, [](double price) { return GameUtility::ShortNumber(price); });
    chart->SetDivision(Axis::X, step);
    chart->SetDivision(Axis::Y, std::max(1.0, highest / Prices));
    chart->SetView(begin, 0, width, highest);
    chart->EndChanges();
}

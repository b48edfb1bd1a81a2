#include "base/Dates.h"
#include "server/core/Subject.h"
#include "server/subjects/Market.h"

// What the market as a whole did on a day.
struct TradeDay {
    int64_t day = 0, volume = 0;
    int sales = 0;
    Map<std::string, int> sold;  // by category
};
struct TradeState {  // of the world
    List<TradeDay> days;
};
FIELDS(TradeDay, day, volume, sales, sold)
FIELDS(TradeState, days)

static constexpr int64_t day = 86'400'000;
static constexpr int daysKept = 365;

void Market::Count(Realm& realm, const std::string& category, int64_t price) {
    auto& days = realm.World().Edit<TradeState>().days;
    int64_t today = realm.clock.Now() / day;
    if (days.Empty() || days.Last().day != today) days.Add({today});
    if (days.Count() > daysKept) days.RemoveAt(0);
    days.Last().volume += price;
    days.Last().sales++;
    days.Last().sold.Set(category, days.Last().sold.Get(category, 0) + 1);
}

// One point for each day, also for those without a trade.
static Json Graph(Request& request) {
    static const Map<std::string, std::string> categories{{"CHART_TOTAL_SKIN_SOLD", "SKIN"},
                                                          {"CHART_TOTAL_CONSUMABLE_SOLD", "CONSUMABLE"},
                                                          {"CHART_TOTAL_DECORATION_SOLD", "DECORATION"}};
    std::string type = request.Text("type"), category = categories.Get(type, "");
    auto value = [&](const TradeDay& each) -> int64_t {
        return type == "CHART_VOLUME" ? each.volume : category.empty() ? each.sales : each.sold.Get(category, 0);
    };
    auto& days = request.realm.World().Get<TradeState>().days;
    int64_t today = request.realm.clock.Now() / day, before = 0;
    Json points = Json::List();
    for (int64_t at = today - request.Amount("limit", daysKept) + 1; at <= today; at++) {
        auto known = days.Find([&](auto& each) { return each.day == at; });
        int64_t now = known ? value(*known) : 0;
        double change = before > 0 ? 100.0 * double(now - before) / double(before) : 0;
        points.Add(Json::Object("key", DateTime::FromUnixMilliseconds(at * day).Format("yyyy-MM-dd"), "value", now,
                                "changePtc", change));
        before = now;
    }
    return Json::Object("serverTime", request.realm.clock.Now(), "results", points);
}

static Json TopOwners(Request& request) {
    request.realm.Flush();
    Json owners = Json::List();
    for (auto& row : request.realm.database.Ask(
             "SELECT owner, items, sum(items) OVER () FROM (SELECT owner, (SELECT sum(json_extract(value, "
             "'$.quantity')) FROM json_each(body, '$.holdings')) AS items FROM document WHERE subject = 'MarketState') "
             "WHERE items > 0 ORDER BY items DESC, owner LIMIT ?",
             request.Amount("top", 100))) {
        double share = double(row.Long(1)) / double(row.Long(2));
        auto& face = request.realm.FindPlayer(row.Text(0)).Face();
        owners.Add(Json::Object("gameAccountId", row.Text(0), "walletAddress", Market::Wallet(row.Text(0)), "username",
                                face.name, "avatar", face.avatar, "count", row.Long(1), "pc",
                                std::round(share * 10000) / 100));
    }
    return Json::Object("serverTime", request.realm.clock.Now(), "results", owners);
}

static Subject marketStatistics("marketStatistics", [](Subject& on) {
    on.Request("GetMarketStatistics", Graph);
    on.Request("GetMarketStatisticsTopOwner", TopOwners);
});

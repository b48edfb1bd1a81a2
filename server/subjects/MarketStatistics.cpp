/*
 * Keeps the market's daily figures and its log of trades, and answers the client's questions about
 * them. Market::Tell writes an event to the trade table and hands purchases on to CountSale, which
 * books them in TradeState, a state of the world; Market::Count moves the numbers of items and
 * owners there. Price history, graph and volume are worked out from TradeState, while holders,
 * activity and the shares of owners are read from the tables holding and trade. Days are whole
 * numbers counted from 1970, so a clock time in milliseconds must be divided by `day` before it is
 * compared with one.
 */
#include "base/Dates.h"
#include "server/core/Subject.h"
#include "server/subjects/Market.h"

// What the market as a whole did on a day.
struct TradeDay {
    int64_t day = 0, volume = 0;
    int sales = 0;
    Map<std::string, int> sold;  // by category
};
struct PriceDay {  // only days on which it was sold
    int64_t day = 0, price = 0;
    int sales = 0;
};
// Market::Count moves items and owners, a sale moves volume and prices. Days without a sale have
// no entry in prices, so read it through PriceOn when a price for a given day is needed.
struct KindFigures {
    int items = 0, owners = 0;
    int64_t volume = 0;
    List<PriceDay> prices;
};
struct TradeState {  // of the world
    List<TradeDay> days;
    Map<std::string, KindFigures> kinds;
};
FIELDS(TradeDay, day, volume, sales, sold)
FIELDS(PriceDay, day, price, sales)
FIELDS(KindFigures, items, owners, volume, prices)
FIELDS(TradeState, days, kinds)

static constexpr int64_t day = 86'400'000;
// This limits entries, not time: a day without a sale takes none, so the list of a kind that is
// seldom sold can reach back further than a year.
static constexpr int daysKept = 365;

static std::string DateOf(int64_t time) {
    return DateTime::FromUnixMilliseconds(time).Format("yyyy-MM-dd'T'HH:mm:ss.fff'Z'");
}

// ---- Counting ------------------------------------------------------------------------------------------------------

template <class T>
static T& Today(List<T>& days, int64_t today) {
    // Only the last entry is compared, which relies on days being added in order of time. A new
    // entry has its day set and zeros elsewhere.
    if (days.Empty() || days.Last().day != today) days.Add({today});
    // One removal is enough, as a call adds at most one entry.
    if (days.Count() > daysKept) days.RemoveAt(0);
    return days.Last();
}
// Books a sale under the day of the whole market and under that of its kind. It counts calls, not
// pieces: each adds one to sales and the price as given to volume.
static void CountSale(Realm& realm, const std::string& collection, int64_t price) {
    auto& state = realm.World().Edit<TradeState>();
    auto& all = Today(state.days, realm.clock.Now() / day);
    all.volume += price;
    all.sales++;
    all.sold.Need(Market::Kind(realm, collection)["category"].Text())++;
    auto& kind = state.kinds.Need(collection);
    kind.volume += price;
    auto& its = Today(kind.prices, realm.clock.Now() / day);
    // The last sale of a day sets its price: after one at 40 and one at 50 the day has price 50
    // and sales 2.
    its.price = price;
    its.sales++;
}
void Market::Tell(Realm& realm, const char* event, const std::string& collection, const std::string& giver,
                  const std::string& taker, int64_t price, int64_t time) {
    // A time that is passed in goes into the row only; CountSale books under the current day
    // regardless.
    realm.database.Run("INSERT INTO trade (time, kind, collection, giver, taker, price) VALUES (?, ?, ?, ?, ?, ?)",
                       time ? time : realm.clock.Now(), event, collection, giver, taker, price);
    // Without the conversion to std::string this would compare two pointers, not the text.
    if (std::string(event) == "BUY") CountSale(realm, collection, price);
}
// Both numbers are changes, not totals, and may be negative. The result stops at zero: 2 items and
// a change of -3 leave 0.
void Market::Count(Realm& realm, const std::string& collection, int items, int owners) {
    auto& kind = realm.World().Edit<TradeState>().kinds.Need(collection);
    kind.items = std::max(0, kind.items + items);
    kind.owners = std::max(0, kind.owners + owners);
}

// ---- One kind ------------------------------------------------------------------------------------------------------

// What was paid last up to that day; before anybody bought it, what the workshop asks.
static int64_t PriceOn(const KindFigures& figures, int64_t at, int64_t first) {
    int64_t price = first;
    // The days ascend, so the last match is the latest. With 40 paid on day 10 and 55 on day 13,
    // day 12 gives 40, day 20 gives 55 and day 9 gives `first`.
    for (auto& each : figures.prices)
        if (each.day <= at) price = each.price;
    return price;
}
// In percent with two decimals: from 30 to 40 is 3333.3, rounded to 3333, thus 33.33. A price of
// zero before gives 0, as nothing can be divided by it.
static double Change(int64_t before, int64_t now) {
    return before > 0 ? std::round(10000.0 * double(now - before) / double(before)) / 100 : 0;
}
// Expects `kind` to have its id, craftPrice and listed already, and adds the rest to it.
void Market::AddFigures(Realm& realm, Json& kind) {
    // Held by value, since the fallback for a kind that was never traded is a temporary.
    auto figures = realm.World().Get<TradeState>().kinds.Get(kind["id"].Text(), KindFigures());
    int64_t today = realm.clock.Now() / day, first = kind["craftPrice"].Long();
    int lately = 0;
    // Seven days with today among them: on day 100 these are 94 to 100.
    for (auto& each : figures.prices)
        if (each.day > today - 7) lately += each.sales;
    kind.Set("soldLately", lately);
    kind.Set("totalItems", figures.items);
    kind.Set("totalOwners", figures.owners);
    kind.Set("totalVolume", figures.volume);
    // A percentage of all items, so 3 listed of 12 give 25.
    kind.Set("amountListed", figures.items > 0 ? 100.0 * kind["listed"].Double() / figures.items : 0);
    kind.Set("defaultPercentPriceChange", Change(PriceOn(figures, today - 7, first), PriceOn(figures, today, first)));
}
static Json Prices(Request& request) {
    std::string id = request.Text("id");
    int64_t today = request.realm.clock.Now() / day, first = Market::Kind(request.realm, id)["craftPrice"].Long();
    auto figures = request.realm.World().Get<TradeState>().kinds.Get(id, KindFigures());
    Json days = Json::List();
    // Newest day first. With a first price of 30 and one sale at 40 yesterday, today shows 40 and
    // no change, yesterday 40 and 33.33, and the days before that 30 and no change.
    for (int64_t at = today; at > today - request.Amount("limit", daysKept); at--) {
        int64_t price = PriceOn(figures, at, first);
        days.Add(Json::Object("createdAt", DateOf(at * day), "price", price, "percentPriceChange",
                              Change(PriceOn(figures, at - 1, first), price)));
    }
    return Json::Object("serverTime", request.realm.clock.Now(), "results", days);
}
// What has the same use or colour. There is but one of each decoration, so all others go with it.
static Json Related(Request& request) {
    Json kind = Market::Kind(request.realm, request.Text("id"));
    Json all = request.realm.content.Read(Market::kindsFile)["collections"];
    List<std::string> related;
    // A kind is never related to itself. The check for a colour keeps two kinds that both have
    // none from matching by that.
    for (auto& other : all.Items())
        if (other["category"] == kind["category"] && other["id"] != kind["id"] &&
            (kind["category"] == "DECORATION" || other["type"] == kind["type"] ||
             (kind.Has("color") && other["color"] == kind["color"])))
            related.Add(other["id"].Text());
    // Only ids are collected above, so that ToClient runs just for the rows of the requested page.
    return Page(request, related, [&](auto& id) { return Market::ToClient(request.realm, id); });
}
static Json Holders(Request& request) {
    std::string collection = request.Text("gameCollectionId");
    // Sorting by owner as well gives equal holders a fixed order, which paging by offset needs.
    auto rows = request.realm.database.Ask(
        "SELECT owner, items FROM holding WHERE collection = ? ORDER BY items DESC, owner LIMIT 100", collection);
    return Page(request, rows, [&](auto& row) {
        ServerPlayer& owner = request.realm.FindPlayer(row.Text(0));
        int legendary = 0;
        int64_t since = 0;
        // The walk covers everything the owner has, because legendary pieces are counted across
        // all kinds, while the date comes from the holding of this one.
        for (auto& holding : owner.Get<MarketState>().holdings) {
            if (holding.collection == collection) since = holding.createdAt;
            if (Market::Kind(request.realm, holding.collection)["rarity"].Text() == "LEGENDARY")
                legendary += holding.quantity;
        }
        return Json::Object("id", owner.id, "gameAccountId", owner.id, "walletAddress", Market::Wallet(owner.id),
                            "username", owner.Face().name, "avatar", owner.Face().avatar, "quantity", row.Long(1),
                            "legendaryCount", legendary, "createdAt", DateOf(since));
    });
}

// ---- What happened -------------------------------------------------------------------------------------------------

static std::string NameOf(Realm& realm, const std::string& player) {
    // Neither an empty name nor the workshop is a player, so both are settled before FindPlayer is
    // asked.
    return player.empty() ? "" : player == Market::workshop ? "Workshop" : realm.FindPlayer(player).Face().name;
}
// Columns are read by position: id, time, kind, collection, giver, taker, price. Queries that feed
// this must select all of trade, and a change to the table's columns has to be followed here.
static Json Events(Request& request, List<SqlDatabase::Row> rows) {
    rows.SortByDescending([](auto& row) { return row.Long(1); });  // that an offer has run out is noticed later
    return Page(request, rows, [&](auto& row) {
        std::string date = DateOf(row.Long(1)), collection = row.Text(3);
        return Json::Object("id", row.Text(0), "transType", row.Text(2), "status", "CONFIRMED", "price", row.Long(6),
                            "fromAccountId", row.Text(4), "fromUsername", NameOf(request.realm, row.Text(4)),
                            "toAccountId", row.Text(5), "toUsername", NameOf(request.realm, row.Text(5)), "createdAt",
                            date, "updatedAt", date, "collectionItem",
                            Json::Object("id", collection, "collection", Market::ToClient(request.realm, collection)));
    });
}
static Json EventsOf(Request& request, const ServerPlayer& owner) {
    return Events(request, request.realm.database.Ask(
                               "SELECT * FROM trade WHERE giver = ? OR taker = ? ORDER BY id DESC LIMIT 200", owner.id,
                               owner.id));
}

// ---- The market as a whole -----------------------------------------------------------------------------------------

static Json Overall(Request& request) {
    // `since` itself is left out: on day 100 with a limit of 7 it is 93, and days 94 to 100 are
    // added up.
    int64_t volume = 0, sales = 0, since = request.realm.clock.Now() / day - request.Amount("limit", daysKept);
    for (auto& each : request.realm.World().Get<TradeState>().days) {
        if (each.day <= since) continue;
        volume += each.volume;
        sales += each.sales;
    }
    // An offer with 0 days doesn't run out. The others are judged by the clock, so those whose
    // time is over don't count even while their rows are still there.
    int64_t offers = request.realm.database
                         .One("SELECT count(*) FROM listing WHERE days = 0 OR created + days * 86400000 > ?",
                              request.realm.clock.Now())
                         .Long(0);
    return Json::Object("results", Json::Object("listingcount", offers, "tradecount", sales, "transactionvolume",
                                                volume, "transactioncount", sales));
}
// How many owners have few items, and how many have many.
static Json Distribution(Realm& realm) {
    // The inner query adds up all kinds of an owner first; otherwise someone with one piece each
    // of three kinds would count three times under "1".
    auto row = realm.database.One(
        "SELECT count(*) FILTER (WHERE items = 1), count(*) FILTER (WHERE items BETWEEN 2 AND 5), count(*) FILTER "
        "(WHERE items BETWEEN 6 AND 20), count(*) FILTER (WHERE items > 20) FROM (SELECT sum(items) AS items FROM "
        "holding GROUP BY owner)");
    Json shares = Json::List();
    // The number of shares so far is also the column to read, so these keys must stay in the order
    // of the counts in the query.
    for (auto key : {"1", "2-5", "6-20", "21+"})
        shares.Add(Json::Object("key", key, "value", row.Long(shares.Count())));
    return Json::Object("results", shares);
}

// One point for each day, also for those without a trade.
static Json Graph(Request& request) {
    static const Map<std::string, std::string> categories{{"CHART_TOTAL_SKIN_SOLD", "SKIN"},
                                                          {"CHART_TOTAL_CONSUMABLE_SOLD", "CONSUMABLE"},
                                                          {"CHART_TOTAL_DECORATION_SOLD", "DECORATION"}};
    std::string type = request.Text("type"), category = categories.Get(type, "");
    // A type that is neither the volume nor in the map above gets the number of all sales.
    auto value = [&](const TradeDay& each) -> int64_t {
        return type == "CHART_VOLUME" ? each.volume : category.empty() ? each.sales : each.sold.Get(category, 0);
    };
    auto& days = request.realm.World().Get<TradeState>().days;
    int64_t today = request.realm.clock.Now() / day, before = 0;
    Json points = Json::List();
    // Oldest day first, and exactly as many points as the limit says, the last being today.
    for (int64_t at = today - request.Amount("limit", daysKept) + 1; at <= today; at++) {
        auto known = days.Find([&](auto& each) { return each.day == at; });
        int64_t now = known ? value(*known) : 0;
        // The first point and any that follows a day of zero show no change. Values of 0, 40 and
        // 120 give 0, 0 and 200.
        double change = before > 0 ? 100.0 * double(now - before) / double(before) : 0;
        points.Add(Json::Object("key", DateTime::FromUnixMilliseconds(at * day).Format("yyyy-MM-dd"), "value", now,
                                "changePtc", change));
        before = now;
    }
    return Json::Object("serverTime", request.realm.clock.Now(), "results", points);
}

static Json TopOwners(Realm& realm, int top) {
    Json owners = Json::List();
    // The sum over the sums is taken before LIMIT cuts the rows, so a share refers to the items of
    // all owners, not just of those listed.
    for (auto& row : realm.database.Ask(
             "SELECT owner, sum(items) AS sum, sum(sum(items)) OVER () FROM holding GROUP BY owner ORDER BY sum DESC, "
             "owner LIMIT ?",
             top)) {
        double share = double(row.Long(1)) / double(row.Long(2));
        auto& face = realm.FindPlayer(row.Text(0)).Face();
        owners.Add(Json::Object("gameAccountId", row.Text(0), "walletAddress", Market::Wallet(row.Text(0)), "username",
                                face.name, "avatar", face.avatar, "count", row.Long(1), "pc",
                                std::round(share * 10000) / 100));
    }
    return Json::Object("serverTime", realm.clock.Now(), "results", owners);
}

static Subject marketStatistics("marketStatistics", [](Subject& on) {
    on.Request("GetMarketStatistics", Graph);
    on.Request("GetMarketStatisticsTopOwner", [](Request& request) {
        int top = request.Amount("top", 100);
        // The answer depends on `top`, so the key has to contain it.
        return request.realm.Recent("owners " + ToText(top), [&] { return TopOwners(request.realm, top); });
    });
    on.Request("GetMarketStatisticsOverall", Overall);
    on.Request("GetMarketStatisticsOwnerDistribution", [](Request& request) {
        return request.realm.Recent("distribution", [&] { return Distribution(request.realm); });
    });
    on.Request("GetMarketCollectionHistoryV2", Prices);
    on.Request("GetCollectionRelation", Related);
    on.Request("GetMarketTopHolder", Holders);
    on.Request("GetMarketItemActivity", [](Request& request) {
        return Events(request,
                      request.realm.database.Ask("SELECT * FROM trade WHERE collection = ? ORDER BY id DESC LIMIT 200",
                                                 request.Text("id")));
    });
    on.Request("GetMarketMyItemActivity", [](Request& request) { return EventsOf(request, request.player); });
    on.Request("GetMarketOwnerItemActivity",
               [](Request& request) { return EventsOf(request, Market::Owner(request)); });
});

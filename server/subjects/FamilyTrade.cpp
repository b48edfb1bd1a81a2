/*
 * Runs a family's shared economy: cash exchanged for points and credits, shields and boosters in
 * stock, a daily spin and a stall of goods. What the family shares is in FamilyTradeState, what
 * counts for one member in FamilyTraderState. TradeOf and TraderOf hand these out and first clear
 * the counters whose week or day is over, so limits have to be read through them. A trade looks up
 * its terms in the content files, takes the price, changes the counters, records the deal and
 * calls TellMoney.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/Items.h"

struct ExchangeDeal {
    std::string user;
    int64_t timestamp = 0;
    std::string type, key;
    bool claimed = false;
};
// One record serves both directions: Buy fills the purchased half, Refill the stocked half, and
// the other half stays empty.
struct StallDeal {
    std::string itemId;
    int quantity = 0;
    std::string purchasedBy;
    int64_t purchasedAt = 0;
    std::string stockedBy;
    int64_t stockedAt = 0;
};
// What a family has and has done.
struct FamilyTradeState {
    // Zero at first, so the first call of TradeOf starts a week and fills the stall.
    int64_t weekEnds = 0;
    Map<std::string, int> deals;  // how often this week: "techPoints", a bundle's key, "order 40001"
    Map<std::string, int> stock;  // shields and boosters that wait for members
    Map<std::string, int> stall;  // goods, by item
    List<ExchangeDeal> exchanges;
    List<StallDeal> stallDeals;
};
// And one of its members.
struct FamilyTraderState {
    int64_t weekEnds = 0, dayEnds = 0;
    int donations = 0;                // this week
    Map<std::string, int> bought;     // at the stall, today
    Map<std::string, int64_t> ready;  // when the next shield or booster may be taken
    int64_t nextSpin = 0;
    std::string lastItem;
    int lastAmount = 0;
};
FIELDS(ExchangeDeal, user, timestamp, type, key, claimed)
FIELDS(StallDeal, itemId, quantity, purchasedBy, purchasedAt, stockedBy, stockedAt)
FIELDS(FamilyTradeState, weekEnds, deals, stock, stall, exchanges, stallDeals)
FIELDS(FamilyTraderState, weekEnds, dayEnds, donations, bought, ready, nextSpin, lastItem, lastAmount)

static constexpr int64_t day = 24 * 3600 * 1000LL;
static constexpr int dealsRemembered = 50;
static constexpr const char* shields = "shields";

// Day 4 of the Unix epoch, 5 January 1970, was a Monday. For day 12 the remainder is (12 - 4) % 7
// = 1, so the result is 12 - 1 + 7 = day 18, the next Monday. At the very start of a Monday it
// gives the Monday after, so the end lies later than now.
int64_t FamilyTrade::WeekEnds(int64_t now) {
    constexpr int64_t firstMonday = 4 * day;
    return now - (now - firstMonday) % (7 * day) + 7 * day;
}

// A missing key counts as 0. The sum has no lower bound here, so callers that pass a negative
// amount compare it with the stock before.
static void Add(Map<std::string, int>& amounts, const std::string& key, int more) {
    amounts.Set(key, amounts.Get(key, 0) + more);
}
// Throws when no row matches, so callers can use the result at once.
static Json Find(const Json& list, const char* key, const std::string& value) {
    for (auto& row : list.Items())
        if (row[key].Text() == value) return row;
    throw Refusal("NOT_FOUND");
}
static Json Terms(Realm& realm) { return realm.content.Read("families/exchange.json"); }
static Json Goods(Realm& realm) { return realm.content.Read("families/shop.json")["items"]; }

// Both begin anew when their time has come.
static FamilyTradeState& TradeOf(ServerPlayer& player) {
    Families::Edit(player);
    auto& trade = player.realm.Family(player.Face().family).Edit<FamilyTradeState>();
    // What follows runs once a week for a family, at the first call after the old week's end.
    if (trade.weekEnds > player.Now()) return trade;
    trade.weekEnds = FamilyTrade::WeekEnds(player.Now());
    // Only the weekly counts go; the stock and both histories carry over.
    trade.deals.Clear();
    for (auto& goods : Goods(player.realm).Items()) {
        std::string id = goods["itemId"].Text();
        // Fills each item up to its weekly quantity but takes nothing away: with a quantity of 10,
        // 3 left become 10 and 25 left stay 25.
        trade.stall.Set(id, std::max(trade.stall.Get(id, 0), goods["quantity"].Int()));
    }
    return trade;
}
// The stored ends are compared before they are overwritten; the other way round nothing would ever
// be cleared. Setting them on each call does no harm, as they come out the same until the week or
// day is over. Cool-downs and the next spin are not touched.
static FamilyTraderState& TraderOf(ServerPlayer& player) {
    auto& trader = player.Edit<FamilyTraderState>();
    if (trader.weekEnds <= player.Now()) trader.donations = 0;
    if (trader.dayEnds <= player.Now()) trader.bought.Clear();
    trader.weekEnds = FamilyTrade::WeekEnds(player.Now());
    // The next midnight: at day 2.5 this is 2.5 - 0.5 + 1 = day 3.
    trader.dayEnds = player.Now() - player.Now() % day + day;
    return trader;
}

// `cash` is the change, not the balance, while points and credits go out as totals, so call this
// after they have changed. The player must have a family, because the result of Families::Of is
// followed without a check.
void FamilyTrade::TellMoney(ServerPlayer& member, int cash, const std::string& except) {
    auto& family = *Families::Of(member);
    Families::Tell(member.realm, member.Face().family, "SquadDataUpdated",
                   Json::Object("familyCash", cash, "techPoints", family.techPoints, "blackCredits", family.credits,
                                "trade", true),
                   except);
}
// Deal is deduced from the list, so callers can write the record in bare braces. The oldest record
// stands first and goes when a 51st comes in.
template <class Deal>
static void Remember(List<Deal>& deals, const Deal& deal) {
    deals.Add(deal);
    if (deals.Count() > dealsRemembered) deals.RemoveAt(0);
}
// Order and Take both write the type "items"; `claimed` is true only for Take and tells the two
// apart.
static void Remember(ServerPlayer& player, const std::string& type, const std::string& key = "", bool claimed = false) {
    Remember(TradeOf(player).exchanges, {player.id, player.Now(), type, key, claimed});
}

// A deal that names no benefit is open to everybody; otherwise the family needs at least level 1
// of it.
static bool Unlocked(ServerPlayer& player, const std::string& benefit) {
    return benefit.empty() ||
           player.realm.Family(player.Face().family).Get<FamilyBenefitState>().levels.Get(benefit, 0) > 0;
}

// ---- Cash for points and credits ----------------------------------------------------------------------------------

static int Left(ServerPlayer& player, const std::string& deal, int limit) {
    // Never below zero, even if the limit is smaller than what has been used: a limit of 3 after 5
    // deals gives 0, not -2.
    return std::max(0, limit - TradeOf(player).deals.Get(deal, 0));
}
// The refusals all come before the first change, so a refused deal neither costs cash nor uses up
// the limit. `deal` is the key of the weekly counter and must be the one that Exchange uses to
// show what is left.
static void PayDeal(ServerPlayer& player, const std::string& deal, const Json& terms) {
    Families::Use(player, "exchange_default");
    if (!Unlocked(player, terms["benefitId"].Text())) throw Refusal("REQUIREMENT_MISSING");
    if (Left(player, deal, terms["limit"].Int()) < 1) throw Refusal("error_limitReached");
    FamilyState& family = Families::Edit(player);
    if (family.cash < terms["cost"].Int()) throw Refusal("NOT_ENOUGH_RESOURCES");
    family.cash -= terms["cost"].Int();
    Add(TradeOf(player).deals, deal, 1);
}

// `into` points to the field of FamilyState that grows, so one function serves both currencies.
// `deal` names the terms and the counter, `type` only the entry in the history.
static Json Convert(Request& request, const std::string& deal, int FamilyState::*into, const char* type) {
    Json terms = Terms(request.realm)[deal];
    PayDeal(request.player, deal, terms);
    Families::Edit(request.player).*into += terms["value"].Int();
    Remember(request.player, type);
    FamilyTrade::TellMoney(request.player, -terms["cost"].Int(), request.player.id);
    return Json::Object("received", terms["value"], "cost", terms["cost"]);
}

// Credits the family and builds the answer for bundles and donations alike. It takes no payment:
// PayDeal or Donate has done so before.
static Json Received(ServerPlayer& player, const Json& terms) {
    FamilyState& family = Families::Edit(player);
    family.techPoints += terms["techPoints"].Int();
    family.credits += terms["blackCredits"].Int();
    return Json::Object("received",
                        Json::Object("techPoints", terms["techPoints"], "blackCredits", terms["blackCredits"]), "cost",
                        terms["cost"]);
}
static Json BuyBundle(Request& request) {
    std::string key = request.Text("key");
    // The client names only the key; cost, limit and benefit come from the content.
    Json terms = Find(Terms(request.realm)["bundles"], "key", key);
    PayDeal(request.player, key, terms);
    Json answer = Received(request.player, terms);
    Remember(request.player, "bundle", key);
    FamilyTrade::TellMoney(request.player, -terms["cost"].Int(), request.player.id);
    return answer;
}

// A member's sapphires for the family, and something for the member.
static Json Donate(Request& request) {
    ServerPlayer& player = request.player;
    Json terms = Terms(request.realm)["donation"];
    Families::Edit(player);
    // Counted per member and week, unlike the deals of PayDeal, whose limits the whole family
    // shares.
    if (TraderOf(player).donations >= terms["userLimit"].Int()) throw Refusal("LIMIT_REACHED");
    TraderOf(player).donations++;
    Purse::Take(player, ResourceType::Gold, terms["cost"].Int());
    Json answer = Received(player, terms);
    Events::Give(player, terms["itemId"].Text(), terms["itemQty"].Int());
    Remember(player, "family_donation");
    // Zero, because a donation brings points and credits but no family cash.
    FamilyTrade::TellMoney(player, 0, player.id);
    return answer;
}

// ---- Shields and boosters -----------------------------------------------------------------------------------------

static Json StockRow(Request& request) {
    Families::Edit(request.player);
    Json row = Find(Terms(request.realm)["items"], "itemId", request.Text("itemId"));
    if (!Unlocked(request.player, row["benefitId"].Text())) throw Refusal("REQUIREMENT_MISSING");
    return row;
}
// The row's own limit plus what the family's perk adds: a limit of 3 and a perk of 2 allow 5. A
// row that names no perk keeps its limit.
static int Raised(ServerPlayer& player, const Json& row, const char* limit, const char* benefit) {
    std::string id = row[benefit].Text();
    return row[limit].Int() + (id.empty() ? 0 : ToInt(Perks::Family(player, id)));
}
static Json StockForClient(ServerPlayer& player, const Json& row) {
    std::string id = row["itemId"].Text();
    // The merge below goes into a copy because "limit" changes its meaning from the weekly
    // allowance to what is left of it. Order calls this twice with the same row and needs the
    // allowance both times.
    Json told = row.Copy(), item = Purse::Item(player.realm, id);
    // Take stores the end of the effect plus the cool-down, so taking the cool-down off again
    // gives the end of the effect. With `ready` at 13,600,000 and a cool-down of 3,600 seconds,
    // activeTime is 10,000,000. For an item never taken the difference is negative or zero and is
    // told as 0.
    int64_t ready = TraderOf(player).ready.Get(id, 0), rest = row["coolDown"].Long() * 1000;
    told.Merge(Json::Object("limit", Left(player, "order " + id, Raised(player, row, "limit", "benefitLimitKey")),
                            "stockLimit", Raised(player, row, "stockLimit", "benefitStockLimitKey"), "inStock",
                            TradeOf(player).stock.Get(id, 0), "locked", !Unlocked(player, row["benefitId"].Text()),
                            "activeTime", std::max<int64_t>(0, ready - rest), "coolDownTime", ready));
    return told;
}

static Json Order(Request& request) {
    ServerPlayer& player = request.player;
    Json row = StockRow(request), before = StockForClient(player, row);
    std::string id = row["itemId"].Text();
    Families::Use(player, "exchange_shield_stock");
    // This limit is already what is left for the week, perks included.
    if (before["limit"].Int() < 1) throw Refusal("error_limitReached");
    if (before["inStock"].Int() >= before["stockLimit"].Int()) throw Refusal("stock_is_full");
    FamilyState& family = Families::Edit(player);
    if (family.credits < row["stockPrice"].Int()) throw Refusal("NOT_ENOUGH_RESOURCES");
    family.credits -= row["stockPrice"].Int();
    // The prefix keeps these counts apart from the exchange deals in the same map.
    Add(TradeOf(player).deals, "order " + id, 1);
    Add(TradeOf(player).stock, id, 1);
    Remember(player, "items", id);
    FamilyTrade::TellMoney(player, 0, player.id);
    return StockForClient(player, row);
}

// Refuses while another shield is active, so shields cannot be added up. The result is the end of
// the shield in milliseconds; the content gives its length in seconds.
static int64_t Raise(ServerPlayer& player, const Json& shield) {
    if (player.Face().shieldUntil > player.Now()) throw Refusal("shield_is_already_active");
    return player.EditFace().shieldUntil = player.Now() + shield["seconds"].Long() * 1000;
}
static Json Take(Request& request) {
    ServerPlayer& player = request.player;
    Json row = StockRow(request), item = Purse::Item(request.realm, row["itemId"].Text());
    std::string id = row["itemId"].Text();
    // The cool-down belongs to this member and this item, whereas the stock checked next is the
    // family's.
    if (!Processes::IsOver(player, TraderOf(player).ready.Get(id, 0))) throw Refusal("TIMEOUT_IS_ACTIVE");
    if (TradeOf(player).stock.Get(id, 0) < 1) throw Refusal("error_limitReached");
    Purse::TakeItems(player, "4", row["buyPrice"].Int());
    Add(TradeOf(player).stock, id, -1);
    bool isShield = item["type"].Text() == shields;
    // A shield is set on the player's face directly; anything else goes through Items::Use, whose
    // answer tells when it expires.
    int64_t until = isShield ? Raise(player, item) : Items::Use(player, id, 1, "")["expire"].Long();
    // The cool-down starts when the effect ends, not when the item is taken.
    int64_t ready = until + row["coolDown"].Long() * 1000;
    TraderOf(player).ready.Set(id, ready);
    Remember(player, "items", id, true);
    FamilyTrade::TellMoney(player, 0, player.id);
    return Json::Object("expire", until, "itemId", row["itemId"], "amount", 1, "itemsLeft",
                        TradeOf(player).stock.Get(id, 0), "activeTime", until, "coolDownTime", ready, "type",
                        isShield ? "shield" : "");
}

// ---- A spin a day -------------------------------------------------------------------------------------------------

static Json Spin(Request& request) {
    ServerPlayer& player = request.player;
    Families::Edit(player);
    auto& trader = TraderOf(player);
    if (!Processes::IsOver(player, trader.nextSpin)) throw Refusal("TIMEOUT_IS_ACTIVE");
    Json prizes = Terms(request.realm)["dailySpin"], prize = prizes[request.realm.dice.Range(0, prizes.Count())];
    // A full 24 hours from this spin, not the midnight at which the stall's daily quota begins
    // anew.
    trader.nextSpin = player.Now() + day;
    // Kept for the home data, which shows the last prize.
    trader.lastItem = prize["itemId"].Text();
    trader.lastAmount = prize["amount"].Int();
    Json granted = Purse::GrantItem(player, prize["itemId"].Text(), prize["amount"].Int());
    granted.Set("level", prize["level"]);
    return Json::Object("item", granted, "nextClaim", player.Now() + day);
}

// ---- The stall ----------------------------------------------------------------------------------------------------

static int MayBuy(ServerPlayer& player, const Json& goods) {
    std::string id = goods["itemId"].Text();
    // The smaller of what the member may still buy today and what the stall holds: with 5 allowed,
    // 2 bought and 1 in the stall it is 1.
    return std::max(0, std::min(goods["purchaseQuantity"].Int() - TraderOf(player).bought.Get(id, 0),
                                TradeOf(player).stall.Get(id, 0)));
}
static Json GoodsForClient(ServerPlayer& player, const Json& goods) {
    std::string id = goods["itemId"].Text();
    Json told = goods.Copy();
    // "quantity" becomes what this member may buy now, and "remainingStockQuantity" the room left
    // for Refill: 20 places with 15 filled leave 5.
    told.Merge(Json::Object("price", goods["chipPrice"], "quantity", MayBuy(player, goods), "remainingStockQuantity",
                            std::max(0, goods["stockQuantity"].Int() - TradeOf(player).stall.Get(id, 0)), "isReserved",
                            !Unlocked(player, goods["benefitId"].Text())));
    return told;
}
// `key` is the field in the content and `field` the one in the request: Buy searches by itemId,
// Refill by the row's own id.
static Json FindGoods(Request& request, const char* key, const char* field) {
    Families::Edit(request.player);
    Json goods = Find(Goods(request.realm), key, request.Text(field));
    if (!Unlocked(request.player, goods["benefitId"].Text())) throw Refusal("REQUIREMENT_MISSING");
    return goods;
}

static Json Buy(Request& request) {
    ServerPlayer& player = request.player;
    Json goods = FindGoods(request, "itemId", "itemId");
    std::string id = goods["itemId"].Text();
    int amount = request.Amount("quantity", 1000);
    // MayBuy covers the quota and the stall together, so the subtraction below cannot bring the
    // stall under zero.
    if (amount > MayBuy(player, goods)) throw Refusal("error_limitReached");
    Purse::TakeItems(player, "4", goods["chipPrice"].Int() * amount);
    // The goods are the family's, the quota in the next line is the member's own.
    Add(TradeOf(player).stall, id, -amount);
    Add(TraderOf(player).bought, id, amount);
    Remember(TradeOf(player).stallDeals, {id, amount, player.id, player.Now(), "", 0});
    Events::Give(player, id, amount);
    FamilyTrade::TellMoney(player, 0, player.id);
    return GoodsForClient(player, goods);
}
static Json Refill(Request& request) {
    ServerPlayer& player = request.player;
    Json goods = FindGoods(request, "id", "stockId");
    std::string id = goods["itemId"].Text();
    int amount = request.Amount("quantity", 1000), price = goods["cashPrice"].Int() * amount;
    Families::Use(player, "select_shop_items");
    // The same room that the client is shown, so a refill cannot go beyond stockQuantity.
    if (amount > GoodsForClient(player, goods)["remainingStockQuantity"].Int()) throw Refusal("stock_is_full");
    FamilyState& family = Families::Edit(player);
    if (family.cash < price) throw Refusal("NOT_ENOUGH_RESOURCES");
    family.cash -= price;
    Add(TradeOf(player).stall, id, amount);
    Remember(TradeOf(player).stallDeals, {id, amount, "", 0, player.id, player.Now()});
    // The empty id names nobody to leave out, while the other trades pass the player's own.
    FamilyTrade::TellMoney(player, -price, "");
    return GoodsForClient(player, goods);
}

// ---- What members see ---------------------------------------------------------------------------------------------

static Json Exchange(Request& request) {
    ServerPlayer& player = request.player;
    Families::Edit(player);
    // Copied because the limits are overwritten below with what is left of them.
    Json offer = Terms(request.realm).Copy(), items = Json::List();
    for (const char* deal : {"techPoints", "blackCredits"})
        offer[deal].Set("limit", Left(player, deal, offer[deal]["limit"].Int()));
    for (auto& bundle : offer["bundles"].Items()) {
        // The loop's handle is constant, but a copy of it shares the same content, so Set reaches
        // the offer.
        Json(bundle).Set("limit", Left(player, bundle["key"].Text(), bundle["limit"].Int()));
        Json(bundle).Set("locked", !Unlocked(player, bundle["benefitId"].Text()));
    }
    for (auto& row : offer["items"].Items()) items.Add(StockForClient(player, row));
    offer.Set("items", items);
    offer["donation"].Set("userLimit", offer["donation"]["userLimit"].Int() - TraderOf(player).donations);
    offer.Set("serverTime", player.Now());
    return offer;
}

static Subject familyTrade("familyTrade", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        // Read directly, without TraderOf, because nextSpin does not depend on the weekly or daily
        // reset. Somebody who has never spun has 0 there and can claim.
        auto& trader = player.Get<FamilyTraderState>();
        home["player"].Set("familyDailyReward",
                           Json::Object("canClaim", trader.nextSpin <= player.Now(), "nextClaimAt", trader.nextSpin,
                                        "lastItemId", trader.lastItem, "lastAmount", trader.lastAmount));
    });
    on.Request("GetExchangePacks", Exchange);
    on.Request("ExchangeTechPoints", [](Request& request) {
        return Convert(request, "techPoints", &FamilyState::techPoints, "tech_points");
    });
    on.Request("ExchangeBlackCredits", [](Request& request) {
        return Convert(request, "blackCredits", &FamilyState::credits, "black_credits");
    });
    on.Request("ExchangeBundle", BuyBundle);
    on.Request("StockExchangeItem", Order);
    on.Request("TakeExchangeItem", Take);
    on.Request("DonateToFamily", Donate);
    on.Request("ClaimFamilyDailyReward", Spin);
    on.Request("GetExchangeHistory",
               [](Request& request) { return Json::Object("exchanges", ToJson(TradeOf(request.player).exchanges)); });

    on.Request("GetShopItems", [](Request& request) {
        Json items = Json::List();
        for (auto& goods : Goods(request.realm).Items()) items.Add(GoodsForClient(request.player, goods));
        return Json::Object("items", items);
    });
    on.Request("BuyItem", Buy);
    on.Request("StockItem", Refill);
    on.Request("GetStockHistory", [](Request& request) {
        // A copy, since Remember drops the first record as the oldest and relies on the stored
        // order.
        auto deals = TradeOf(request.player).stallDeals;
        deals.Reverse();  // the latest first
        return Json::Object("items", ToJson(deals));
    });
});

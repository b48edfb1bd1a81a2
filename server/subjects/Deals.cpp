/*
 * Sells three kinds of offers and keeps what a player did with them in one DealState. Deals of the
 * day and week aren't stored: DealsOf works them out from the clock and the offers table, so the
 * state needs only the ids that were bought. The black market is drawn by chance, so its rows are
 * stored, and its requests go through Market, which checks the building and brings new stock once
 * the old has run out. Free chests store just the time at which each opens again. Prices are read
 * from the tables here, not from the request.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Items.h"

// What is sold for what is won in the game: the item store's deals, the black market, and cases that are free at times.

struct MarketSlot {
    std::string id;
    // An index, not a copy: price and amount are looked up at each showing and purchase, so moving
    // rows in the table changes what slots already drawn will sell.
    int row = 0;  // in shop/offers.json
    bool bought = false;
};
struct DealState {
    List<std::string> bought;              // ids of deals that still run
    Map<std::string, int64_t> freeChests;  // when each is free again
    List<MarketSlot> market;
    int64_t marketUntil = 0;
    int refreshes = 0;  // paid ones since the market changed by itself
};
FIELDS(MarketSlot, id, row, bought)
FIELDS(DealState, bought, freeChests, market, marketUntil, refreshes)

static constexpr int64_t hour = 3'600'000, day = 24 * hour;

static Json Rows(Realm& realm, const char* list) { return realm.content.Read("shop/offers.json")[list]; }

// A price of zero or less takes nothing, and then the currency isn't even looked up. Otherwise it
// has to be one of the three names below.
static void Pay(ServerPlayer& player, const std::string& currency, int price) {
    static const Map<std::string, ResourceType> resources{
        {"honey", ResourceType::Cash}, {"flowers", ResourceType::Flowers}, {"gold", ResourceType::Gold}};
    if (price > 0) Purse::Take(player, resources[currency], price);
}

// ---- Deals of the day and the week ----------------------------------------------------------------------------------

struct Period {
    // Also the key of the list in the offers table and the first part of the deal ids, so a new
    // name would orphan what is in DealState.bought.
    const char* name;
    int64_t length;
    int shown;  // deals at a time; they take turns
};
static constexpr Period daily{"daily", day, 4}, weekly{"weekly", 7 * day, 4};

// A second one of these would be worth nothing.
static bool IsOwned(ServerPlayer& player, const std::string& id, const std::string& type) {
    return (type == "avatars" || type == "avatar_frames" || type == "flags") && Purse::Items(player, id) > 0;
}
// Periods are counted from 1970, and each moves the window on by as many rows as are shown. With 4
// shown of 10 rows, day 3 begins at 12 % 10 and shows rows 2 to 5, day 4 shows rows 6 to 9. The
// list needs at least one row, as its count divides; with fewer rows than places some appear
// twice, under different ids.
static Json DealsOf(ServerPlayer& player, const Period& period) {
    Json rows = Rows(player.realm, "deals")[period.name], items = Json::List();
    int64_t number = player.Now() / period.length;
    for (int i = 0; i < period.shown; i++) {
        Json row = rows[int((number * period.shown + i) % rows.Count())];
        // The id holds period, number and place, like daily-20000-2, so a purchase doesn't block
        // the same row when it comes round again. The client gets this id as itemId; the real item
        // stands in the list of items, where BuyDeal reads it.
        std::string id = Format("{0}-{1}-{2}", period.name, number, i), itemId = row["itemId"].Text();
        Json item = Purse::Item(player.realm, itemId), granted = Json::List();
        granted.Add(itemId);
        std::string type = item["type"].Text("keys");
        items.Add(Json::Object("itemId", id, "itemType", type == "weapon" ? "weapons" : type, "rarity", item["rarity"],
                               "price", row["price"], "currency", row["currency"], "items", granted, "itemsAmount",
                               row["amount"], "weaponLevel", 1, "isBought",
                               player.Get<DealState>().bought.Contains(id) || IsOwned(player, itemId, type)));
    }
    Json deals = Json::List();
    deals.Add(Json::Object("dealId", Format("{0}-{1}", period.name, number), "startDate", number * period.length,
                           "endDate", (number + 1) * period.length, "items", items));
    return deals;
}
static Json AllDeals(Request& request) {
    return Json::Object("dailyDeals", DealsOf(request.player, daily), "weeklyDeals", DealsOf(request.player, weekly));
}
static Json BuyDeal(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("itemId");
    Json running = Json::List();
    for (auto& period : {daily, weekly}) {
        Json items = DealsOf(player, period)[0]["items"];
        for (auto& deal : items.Items()) running.Add(deal);
    }
    auto& bought = player.Edit<DealState>().bought;
    // Ids of ended deals are dropped at a purchase and at no other time. What remains is part of
    // the eight running ones, so the list can't grow without end.
    bought.RemoveAll([&](auto& old) {
        for (auto& deal : running.Items())
            if (deal["itemId"].Text() == old) return false;
        return true;
    });
    for (auto& deal : running.Items()) {
        if (deal["itemId"].Text() != id) continue;
        // This is also set for an avatar, frame or flag that the player owns from elsewhere, see
        // IsOwned.
        if (deal["isBought"].Bool()) throw Refusal("ALREADY_DONE");
        bought.Add(id);
        Pay(player, deal["currency"].Text(), deal["price"].Int());
        return Json::Object("item", Purse::GrantItem(player, deal["items"][0].Text(), deal["itemsAmount"].Int()));
    }
    throw Refusal("NOT_FOUND");
}

// ---- Cases that are free at times -----------------------------------------------------------------------------------

static Json OpenFreeChest(Request& request) {
    std::string id = request.Text("chestId");
    Json rows = Rows(request.realm, "freeChests");
    int needed = request.realm.content.Read("settings/game_settings.json")["lootbox_hq_requirement"].Int();
    if (Home::HeadquartersLevel(request.player) < needed) throw Refusal("NOT_ALLOWED");
    for (auto& row : rows.Items()) {
        if (row["id"].Text() != id) continue;
        auto& free = request.player.Edit<DealState>().freeChests;
        int64_t now = request.player.Now();
        // The wait counts from the opening, not from a fixed hour: with 24 hours, a chest opened
        // at noon is free from noon the next day. One that was never opened has 0 and passes.
        if (free.Get(id, 0) > now) throw Refusal("ALREADY_DONE");
        free.Set(id, now + row["hours"].Long() * hour);
        return Json::Object("items", Items::OpenChest(request.player, id), "rewardPoints", 0, "timeout", free[id]);
    }
    throw Refusal("NOT_FOUND");
}
static Json FreeChests(ServerPlayer& player) {
    Json chests = Json::List(), rows = Rows(player.realm, "freeChests");
    for (auto& row : rows.Items()) {
        std::string id = row["id"].Text();
        chests.Add(Json::Object("id", id, "nextPremiumBox", player.Get<DealState>().freeChests.Get(id, 0)));
    }
    return chests;
}

// ---- The black market: VIP opens more places, makes things cheaper, and brings new ones sooner ----------------------

static void FillMarket(ServerPlayer& player) {
    constexpr int Slots = 6;
    auto& market = player.Edit<DealState>().market;
    float luck = Perks::Of(player, VipPerkEnum::BlackMarketItems) / 100;
    Json goods = Rows(player.realm, "blackMarket");
    List<int> rows;
    // Draws go over row numbers that are taken out once used, so no row comes twice. With fewer
    // than six rows in the table, the market just stays smaller.
    for (int i = 0; i < goods.Count(); i++) rows.Add(i);
    market.Clear();
    while (market.Count() < Slots && !rows.Empty()) {
        int place = player.realm.dice.Range(0, rows.Count());
        // Luck replaces the row drawn by the dearest one left. Only a higher price moves the
        // place, so among equals the first one found stays.
        if (luck > 0 && player.realm.dice.Value() < luck)  // the best that is left
            for (int i = 0; i < rows.Count(); i++)
                if (goods[rows[i]]["price"].Int() > goods[rows[place]]["price"].Int()) place = i;
        market.Add({player.realm.NewId("slot"), rows[place]});
        rows.RemoveAt(place);
    }
}
// No timer fills the market; the first request after marketUntil does. That request may therefore
// change the slots and their ids before its caller looks at them.
static DealState& Market(ServerPlayer& player) {
    if (Home::LevelOf(player, 5502) == 0) throw Refusal("NOT_ALLOWED");  // it needs its building
    auto& state = player.Edit<DealState>();
    if (state.marketUntil > player.Now()) return state;
    FillMarket(player);
    state.refreshes = 0;
    // The perk is in seconds: 7200 makes this stock last 22 hours instead of 24.
    state.marketUntil = player.Now() + day - int64_t(Perks::Of(player, VipPerkEnum::BlackMarketRefresh)) * 1000;
    return state;
}
// Places 0 to 2 are open to everyone; 3, 4 and 5 need levels 2, 4 and 6.
static int LevelForSlot(int slot) { return std::max(0, slot - 2) * 2; }  // of VIP
// After the last price in the list it stays at that one: with three prices, the fifth refresh
// costs as much as the third. The list can't be empty.
static int RefreshPrice(ServerPlayer& player, int refreshes) {
    Json prices = player.realm.content.Read("market/blackMarket.json")["refreshPrices"];
    return prices[std::min(refreshes, prices.Count() - 1)].Int();
}
static Json MarketForClient(ServerPlayer& player) {
    auto& state = Market(player);
    Json items = Json::List(), rows = Rows(player.realm, "blackMarket");
    for (int i = 0; i < state.market.Count(); i++) {
        auto& slot = state.market[i];
        Json row = rows[slot.row];
        // The cost is told without the discount, which goes beside it; BuyFromMarket takes it off
        // when paying.
        items.Add(Json::Object("id", slot.id, "itemId", row["itemId"], "itemLevel", 0, "quantity", row["amount"],
                               "purchaseQuantity", 1, "currency", "Gold", "cost", row["price"], "bought", slot.bought,
                               "vipLevel", LevelForSlot(i)));
    }
    return Json::Object("items", items, "discount", Perks::Of(player, VipPerkEnum::BlackMarketDiscount), "refreshAt",
                        state.marketUntil, "refreshPrice", RefreshPrice(player, state.refreshes));
}
static Json BuyFromMarket(Request& request) {
    ServerPlayer& player = request.player;
    auto& market = Market(player).market;
    std::string id = request.Text("slotId");
    // The place is needed besides the slot, as the VIP level depends on it. An id from a stock
    // that Market has just replaced isn't found.
    int place = market.FindIndex([&](auto& each) { return each.id == id; });
    if (place < 0) throw Refusal("NOT_FOUND");
    if (std::exchange(market[place].bought, true)) throw Refusal("ALREADY_DONE");
    if (Perks::VipLevel(player) < LevelForSlot(place)) throw Refusal("NOT_ALLOWED");
    Json row = Rows(request.realm, "blackMarket")[market[place].row];
    Purse::Take(player, ResourceType::Gold,
                Rules::Discounted(row["price"].Int(), Perks::Of(player, VipPerkEnum::BlackMarketDiscount)));
    Json item = Purse::GrantItem(player, row["itemId"].Text(), row["amount"].Int());
    return Json::Object("item", item, "id", item["id"]);
}

static Subject deals("deals", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) { home["player"].Set("freeChests", FreeChests(player)); });
    on.Request("GetShopDeals", AllDeals);
    on.Request("BuyShopItem", BuyDeal);
    on.Request("OpenDailyPremiumBox", OpenFreeChest);
    on.Request("GetBlackMarketItems", [](Request& request) { return MarketForClient(request.player); });
    on.Request("BuyBlackMarketItem", BuyFromMarket);
    on.Request("RefreshBlackMarketStock", [](Request& request) {
        // Has to be read before Market, which may move it on.
        int64_t before = request.player.Get<DealState>().marketUntil;
        auto& state = Market(request.player);
        if (state.marketUntil == before) {  // else others have come by themselves, for nothing
            // The count rises after the price was taken from it, so the first refresh costs the
            // first price. FillMarket leaves marketUntil alone: paid stock doesn't last longer
            // than the old would have.
            Purse::Take(request.player, ResourceType::Gold, RefreshPrice(request.player, state.refreshes++));
            FillMarket(request.player);
        }
        return MarketForClient(request.player);
    });
});

/*
 * Keeps track of what each player may buy, hands out what was paid for and runs the two deals that
 * pay out over time. Registered settlers end and begin offers and open the recharge deal, which is
 * why some code below calls Get without using the result. A purchase enters at GrantPack, which
 * finds the kind of product and lets the matching Sell function decide whether it is still offered
 * and write down the sale. Give then pays out and reports sapphires to the recharge deal. Claims
 * for the growth fund and the recharge cards come as separate requests.
 */
#include "server/subjects/Offers.h"

#include "base/Dates.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/subjects/Items.h"

// What shop/offers.json sells: offers for one player, value bundles and the weekly deal for all; the growth fund and
// the recharge deal.

struct RunningOffer {
    std::string id;
    // In milliseconds; the offer is over as soon as this moment is reached.
    int64_t until = 0;
    int left = 1;  // purchases
};
// Serves two ends: it keeps an offer from coming twice for the same occasion, and it lets a late
// payment through.
struct PastOffer {
    std::string id;
    int64_t endedAt = 0;
    bool bought = false;
};
struct OfferState {
    List<RunningOffer> running;
    List<PastOffer> past;         // the last time of each
    Map<std::string, int> steps;  // of the value bundles: how many of each kind were bought
    // When `steps` is next emptied. The 0 lies in the past, so the first use sets a real time.
    int64_t stepsUntil = 0;
    // The earliest time for the next purchase; 0 lets a new player buy at once.
    int64_t nextWeekly = 0;
};
struct GrowthFundState {
    bool active = false;
    // Keeps a level from being paid twice.
    List<int> used;  // claimed levels
};
struct RechargeState {
    int level = 0;  // 0: not offered yet
    // Counted from 1 like `level`, so both are lowered by one to look up the content.
    int card = 1;
    int progress = 0;          // sapphires bought for this card
    int64_t doubledUntil = 0;  // the card's last prize
    List<int> claimed;         // 1 for each claimed place; the card's bonus comes last
};
FIELDS(RunningOffer, id, until, left)
FIELDS(PastOffer, id, endedAt, bought)
FIELDS(OfferState, running, past, steps, stepsUntil, nextWeekly)
FIELDS(GrowthFundState, active, used)
FIELDS(RechargeState, level, card, progress, doubledUntil, claimed)

static constexpr int64_t hour = 3'600'000, day = 24 * hour;
static constexpr const char* growthPack = "d_growth_pack";

static Json Rows(Realm& realm) { return realm.content.Read("shop/offers.json"); }
// Gives an empty value when no row has the id; callers test it with Present().
static Json Find(Realm& realm, const char* list, const std::string& id) {
    Json rows = Rows(realm)[list];
    for (auto& row : rows.Items())
        if (row["packageId"].Text() == id) return row;
    return {};
}
static Json ForClient(const Json& pack, int left, int64_t until) {
    Json shown =
        Json::Object("isAvailable", left > 0, "available", left, "quantity", left, "expire", until, "resetAt", until);
    // Only these keys go to the client. Others, such as the sapphires paid instead, stay on the
    // server.
    for (const char* key : {"packageId", "title", "bonusValue", "items", "category", "unlockValue"})
        if (pack[key].Present()) shown.Set(key, pack[key]);
    return shown;
}

// ---- Offers for one player -----------------------------------------------------------------------------------------

// Whether the time for an offer is now. `since`: an earlier time of it doesn't count.
static bool IsDue(ServerPlayer& player, const Json& begins, int64_t& since) {
    // Must be equal, not just reached: whoever is already past the level doesn't get the offer any
    // more.
    if (Json level = begins["headquarters"]; level.Present()) return Home::HeadquartersLevel(player) == level.Int();
    if (Json level = begins["vip"]; level.Present()) return Perks::VipLevel(player) == level.Int();
    int rank = player.Face().rank;
    if (Json ranks = begins["rank"]; ranks.Present()) return rank >= ranks[0].Int() && rank <= ranks[1].Int();
    int64_t now = player.Now();
    if (Json days = begins["away"]; days.Present()) {
        // With 7 days, an offer that ended within the last 14 stands in the way of a new one.
        since = now - 2 * days.Long() * day;
        return !player.Online() && now - player.Face().lastSeen > days.Long() * day;
    }
    // Without any condition an offer doesn't begin by itself, but it can still follow another one
    // as its `next`.
    if (begins["date"].IsNone()) return false;
    auto parts = Split(begins["date"].Text(), '-');
    auto inYear = [&](int year) {
        return DateTime(year, ParseInt(parts[0]).value_or(1), ParseInt(parts[1]).value_or(1)).UnixMilliseconds();
    };
    int year = DateTime::FromUnixMilliseconds(now).Year();
    // The latest start that isn't in the future. On 3 January an offer for 12-24 belongs to last
    // year's date, so one that runs over New Year isn't cut off.
    since = inYear(year) > now ? inYear(year - 1) : inYear(year);
    return true;
}

// Writes the offer down as running and returns what the client is to see, for a push or an answer.
static Json Begin(ServerPlayer& player, const Json& offer, int64_t from) {
    RunningOffer running{offer["packageId"].Text(), from + offer["hours"].Long() * hour, offer["available"].Int(1)};
    player.Edit<OfferState>().running.Add(running);
    return ForClient(offer, running.left, running.until);
}
// Moves an offer from running to past and replaces its older entry there, so each id is in `past`
// once. `id` must not refer into the running list, since the entry is removed before the id is
// used again.
static void End(ServerPlayer& player, const std::string& id, int64_t at, bool bought) {
    auto& state = player.Edit<OfferState>();
    state.running.RemoveAll([&](auto& each) { return each.id == id; });
    state.past.RemoveAll([&](auto& each) { return each.id == id; });
    state.past.Add({id, at, bought});
}

static void Settle(ServerPlayer& player) {
    int64_t now = player.Now();
    // Takes the offer's own end and not the present time, because the day of grace for late
    // payments is counted from it.
    for (auto& offer : player.Get<OfferState>().running.Where([&](auto& each) { return each.until <= now; }))
        End(player, offer.id, offer.until, false);
    Json offers = Rows(player.realm)["offers"];
    for (auto& offer : offers.Items()) {
        int64_t since = 0;
        if (!IsDue(player, offer["begins"], since)) continue;
        auto& state = player.Get<OfferState>();
        std::string id = offer["packageId"].Text();
        // An offer with a date runs from that date for everybody: with 72 hours from the 24th,
        // whoever comes at the start of the 26th has 24 hours left. The others run from now.
        int64_t begin = offer["begins"]["date"].Present() ? since : now;
        // Left out are those whose time is already over, those still running, and those that ended
        // since this occasion began.
        if (begin + offer["hours"].Long() * hour <= now ||
            state.running.Any([&](auto& each) { return each.id == id; }) ||
            state.past.Any([&](auto& each) { return each.id == id && each.endedAt >= since; }))
            continue;
        player.Push("OFFER_PACK", Begin(player, offer, begin));
    }
}

// Who paid while the offer ended gets it all the same.
static bool SellOffer(ServerPlayer& player, const Json& pack, Json& answer) {
    std::string id = pack["packageId"].Text();
    auto& state = player.Edit<OfferState>();
    auto running = state.running.Find([&](auto& each) { return each.id == id; });
    if (!running) {
        auto past = state.past.Find([&](auto& each) { return each.id == id; });
        // Good for one day after the end, and for a single purchase.
        if (!past || past->bought || past->endedAt < player.Now() - day) return false;
        // Marks it as bought and returns true in one step, so a second late payment is refused.
        return past->bought = true;
    }
    answer.Set("left", --running->left);
    if (running->left > 0) return true;
    // Copied before End removes the entry that `running` points to.
    int64_t until = running->until;
    End(player, id, player.Now(), true);
    if (Json next = Find(player.realm, "offers", pack["next"].Text()); next.Present()) {
        Json triggered = Json::List();
        // Begin adds the hours again, so taking them off here makes the new offer end exactly at
        // `until`.
        triggered.Add(Begin(player, next, until - next["hours"].Long() * hour));  // both end with the season
        answer.Set("triggeredPacks", triggered);
    }
    return true;
}

// ---- Value bundles: a better one follows each that is bought, until they begin anew every two days ------------------

static OfferState& Bundles(ServerPlayer& player) {
    auto& state = player.Edit<OfferState>();
    int64_t now = player.Now();
    if (state.stepsUntil <= now) {
        state.steps.Clear();
        // The end of the present block of two days, counted from the epoch and thus the same for
        // all players: in the middle of day 5 it is the start of day 6.
        state.stepsUntil = (now / (2 * day) + 1) * 2 * day;
    }
    return state;
}
// The order of the rows in the content is the order in which the bundles of a category follow each
// other. When all are bought, the last one is shown with none left.
static Json BundleOf(ServerPlayer& player, const std::string& category) {
    auto& state = Bundles(player);
    int step = state.steps.Get(category, 0);
    Json rows = Rows(player.realm)["bundles"], last;
    for (auto& row : rows.Items()) {
        if (row["category"].Text() != category) continue;
        last = row;
        // Counts down over the category's rows: after one purchase the first row lowers 1 to 0 and
        // the second is returned.
        if (step-- == 0) return ForClient(row, 1, state.stepsUntil);
    }
    return ForClient(last, 0, state.stepsUntil);
}
static Json AllBundles(ServerPlayer& player) {
    Json packs = Json::List(), rows = Rows(player.realm)["bundles"];
    // A set, so that a category with many rows gives one pack.
    Set<std::string> categories;
    for (auto& row : rows.Items()) categories.Add(row["category"].Text());
    for (auto& category : categories) packs.Add(BundleOf(player, category));
    return Json::Object("packs", packs, "expireAt", Bundles(player).stepsUntil);
}
static bool SellBundle(ServerPlayer& player, const Json& pack, Json& answer) {
    std::string category = pack["category"].Text();
    Json offered = BundleOf(player, category);
    // Only the bundle whose turn it is can be bought. The quantity has to be checked too, because
    // a finished category still shows its last bundle under the same id.
    if (offered["quantity"].Int() < 1 || offered["packageId"].Text() != pack["packageId"].Text()) return false;
    auto& steps = Bundles(player).steps;
    steps.Set(category, steps.Get(category, 0) + 1);
    if (Json next = BundleOf(player, category); next["quantity"].Int() > 0) answer.Set("nextPack", next);
    return true;
}

// ---- The weekly deal -----------------------------------------------------------------------------------------------

static Json WeeklyDeals(ServerPlayer& player) {
    Json deal = ForClient(Rows(player.realm)["weekly"], 1, 0), packs = Json::List();
    // The pack itself is shown as available even after a purchase; this time tells when it can be
    // bought again.
    deal.Set("availableAt", player.Get<OfferState>().nextWeekly);
    packs.Add(deal);
    return Json::Object("packs", packs);
}
static bool SellWeekly(ServerPlayer& player, Json& answer) {
    auto& next = player.Edit<OfferState>().nextWeekly;
    bool isOffered = next <= player.Now();
    // Seven days from this purchase, not from a fixed weekday. If it came too early, the time
    // stays as it was and goes into the answer unchanged.
    if (isOffered) next = player.Now() + 7 * day;
    answer.Set("availableAt", next);
    return isOffered;
}

// ---- What was paid for ---------------------------------------------------------------------------------------------

static Json Give(ServerPlayer& player, const Json& items) {
    Json given = Json::List();
    int sapphires = 0;
    for (auto& item : items.Items()) {
        given.Add(Purse::GrantItem(player, item["itemId"].Text(), item["amount"].Int()));
        // The same id that Sapphires() hands out, so sapphires paid instead of a pack count for
        // the recharge deal as well.
        if (item["itemId"].Text() == "92") sapphires += item["amount"].Int();
    }
    Offers::CountBoughtSapphires(player, sapphires);
    return given;
}
static Json Sapphires(int amount) {
    Json items = Json::List();
    items.Add(Json::Object("itemId", "92", "amount", amount));
    return items;
}
// True only for the first purchase, which also switches the fund on. For a second one the old
// value was already true, and GrantPack pays sapphires.
static bool SellGrowthFund(ServerPlayer& player) { return !std::exchange(player.Edit<GrowthFundState>().active, true); }

// Nobody pays for nothing: a pack that isn't offered any more is paid out in sapphires.
Json Offers::GrantPack(Request& request, const std::string& product) {
    ServerPlayer& player = request.player;
    Json answer = Json::Object("packId", product), rows = Rows(request.realm), pack;
    bool isOffered = false;
    if (product == growthPack) {
        // The fund has no row with items, so one is made up here to fit the common payout below.
        pack = Json::Object("items", Json::List(), "sapphires", rows["growthSapphires"]);
        isOffered = SellGrowthFund(player);
    } else if (product == rows["weekly"]["packageId"].Text()) {
        pack = rows["weekly"];
        isOffered = SellWeekly(player, answer);
    } else if (pack = Find(request.realm, "bundles", product); pack.Present()) {
        isOffered = SellBundle(player, pack, answer);
    } else if (pack = Find(request.realm, "offers", product); pack.Present()) {
        isOffered = SellOffer(player, pack, answer);
    } else {
        // Thrown before anything has been sold or granted, so an unknown product leaves no trace.
        throw Refusal("NOT_FOUND");
    }
    // By now the Sell functions have written the sale down and added their own keys to the answer.
    answer.Set("items", Give(player, isOffered ? pack["items"] : Sapphires(pack["sapphires"].Int())));
    return answer;
}

// ---- The growth fund: sapphires for headquarters levels ------------------------------------------------------------

static void ClaimGrowth(Request& request) {
    auto& fund = request.player.Edit<GrowthFundState>();
    int level = request.Amount("level");
    // Levels below the present one are allowed, so whoever buys the fund late can still claim the
    // earlier ones.
    if (!fund.active || Home::HeadquartersLevel(request.player) < level) throw Refusal("NOT_ALLOWED");
    if (fund.used.Contains(level)) throw Refusal("ALREADY_DONE");
    Json rows = request.realm.content.Read("shop/hq_level_up.json")["items"];
    for (auto& row : rows.Items())
        if (row["level"].Int() == level) {
            // Only once a row is found; a level without a prize is refused and not noted as
            // claimed.
            fund.used.Add(level);
            return Purse::Grant(request.player, ResourceType::Gold, row["gems"].Int());
        }
    throw Refusal("NOT_FOUND");
}

// ---- The recharge deal: prizes for buying sapphires, card after card ------------------------------------------------

static void BeginCard(ServerPlayer& player, RechargeState& deal) {
    deal.claimed.Clear();
    deal.doubledUntil = player.Now() + 3 * day;
}
// Needs a level of at least 1, so callers first make sure that the deal has begun.
static Json CardOf(ServerPlayer& player, const RechargeState& deal, Json* levelRow = nullptr) {
    Json level = player.realm.content.Read("shop/recharge_deals.json")["data"][deal.level - 1];
    if (levelRow) *levelRow = level;
    return level["cards"][deal.card - 1];
}
static void SettleRecharge(ServerPlayer& player) {
    constexpr int FirstLevel = 3;  // of the headquarters
    // Begins once for each player; from then on only NextCard changes the level.
    if (player.Get<RechargeState>().level > 0 || Home::HeadquartersLevel(player) < FirstLevel) return;
    auto& deal = player.Edit<RechargeState>();
    deal.level = 1;
    BeginCard(player, deal);
    if (player.Online()) player.Refresh("UPDATE_RECHARGE_DEAL");
}
static Json RechargeForClient(ServerPlayer& player) {
    auto& deal = player.Get<RechargeState>();
    if (deal.level == 0) return nullptr;
    return Json::Object("reset", false, "level", deal.level, "card", deal.card, "progress", deal.progress, "bonus",
                        deal.doubledUntil, "claimed", ToJson(deal.claimed));
}
void Offers::CountBoughtSapphires(ServerPlayer& player, int amount) {
    // What was bought before the deal began doesn't count for it.
    if (amount < 1 || player.Get<RechargeState>().level == 0) return;
    player.Edit<RechargeState>().progress += amount;
    player.Refresh("UPDATE_RECHARGE_DEAL");
}

// What was bought beyond the last prize counts for the next card. The last level comes again and again.
static bool NextCard(ServerPlayer& player, RechargeState& deal, int places, int lastGoal) {
    // The list is empty until the first claim on a card and then holds one number for each place,
    // so a 0 means that a prize is still open.
    if (deal.claimed.Count() < places || deal.claimed.Contains(0)) return false;
    int levels = player.realm.content.Read("shop/recharge_deals.json")["data"].Count();
    int cards = player.realm.content.Read("shop/recharge_deals.json")["data"][deal.level - 1]["cards"].Count();
    // With 1300 bought and a last goal of 1000, the next card begins at 300.
    deal.progress -= lastGoal;
    // `cards` was read for the old level, so it has to be compared before the level goes up.
    if (++deal.card > cards) {
        deal.card = 1;
        deal.level = std::min(deal.level + 1, levels);
    }
    BeginCard(player, deal);
    player.Refresh("UPDATE_RECHARGE_DEAL");
    return true;
}
static Json ClaimRecharge(Request& request) {
    ServerPlayer& player = request.player;
    auto& deal = player.Edit<RechargeState>();
    if (deal.level == 0) throw Refusal("NOT_FOUND");
    Json level, card = CardOf(player, deal, &level), items = card["items"], bonus = card["bonus"][0];
    // The bonus takes the place after the last item: with four items `last` is 3, and index 4 is
    // the bonus, if the card has one.
    int index = request["index"].Int(-1), last = items.Count() - 1, places = items.Count() + (bonus.Present() ? 1 : 0);
    if (index < 0 || index >= places) throw Refusal("NOT_FOUND");
    // The bonus has no goal of its own; it is open as soon as the last item is.
    int lastGoal = items[last]["gems"].Int();
    if (deal.progress < (index > last ? lastGoal : items[index]["gems"].Int())) throw Refusal("NOT_ALLOWED");
    while (deal.claimed.Count() < places) deal.claimed.Add(0);
    // Marks the place and looks at its old value in one step. This comes after the other checks,
    // so a claim refused by them marks nothing.
    if (std::exchange(deal.claimed[index], 1) == 1) throw Refusal("ALREADY_DONE");

    Json prize = index > last ? bonus : items[index];
    // Only the last item can be multiplied, not the bonus, and only within three days of the
    // card's beginning.
    bool isDoubled = index == last && deal.doubledUntil > player.Now();
    // The factor comes from the level's content and is at least 1, so a missing one can't reduce
    // the prize to nothing.
    int amount = prize["amount"].Int() * (isDoubled ? std::max(1, level["bonus_reward"].Int()) : 1);
    Json item = Purse::GrantItem(player, prize["id"].Text(), amount);
    // `change` tells the client that this claim finished the card and a new one has begun.
    return Json::Object("item", item, "change", NextCard(player, deal, places, lastGoal));
}

static Subject offers("offers", [](Subject& on) {
    on.Settle<OfferState>(Settle);
    on.Settle<RechargeState>(SettleRecharge);
    on.Joining([](ServerPlayer& player) { player.Get<OfferState>(); });  // who was away long is welcomed
    on.OnDeed([](ServerPlayer& player, const Deed& deed) {
        // Both results are dropped; the calls are there for the settlers registered above.
        player.Get<OfferState>();
        player.Get<RechargeState>();
        bool reaches = deed.name == "UPGRADE_BUILDING" || deed.name == "VIP_LEVEL";
        if (reaches) Settle(player);  // paying for it had looked at the offers before
    });
    on.Refresh("UPDATE_RECHARGE_DEAL", RechargeForClient);
    on.Home([](ServerPlayer& player, Json& home) {
        auto& state = player.Get<OfferState>();
        Json packs = Json::List(), bought = Json::List(), expired = Json::List();
        // Only id, end and count are stored, so the rest is read from the content each time.
        for (auto& running : state.running)
            packs.Add(ForClient(Find(player.realm, "offers", running.id), running.left, running.until));
        for (auto& past : state.past) (past.bought ? bought : expired).Add(past.id);
        home.Set("offerPacks", packs);
        home.Set("boughtOfferPacks", bought);
        home.Set("expiredOfferPacks", expired);
        home["player"].Set("growthFund", ToJson(player.Get<GrowthFundState>()));
        // Left out until the deal has begun.
        if (Json deal = RechargeForClient(player); !deal.IsNull()) home["player"].Set("rechargeDeal", deal);
    });

    on.Request("GetShopPacks", [](Request& request) { return AllBundles(request.player); });
    on.Request("GetRotationPacks", [](Request& request) { return WeeklyDeals(request.player); });
    on.Request("ClaimGrowthFund", ClaimGrowth);
    on.Request("GetRechargeData", [](Request& request) { return RechargeForClient(request.player); });
    on.Request("ClaimRechargeItem", ClaimRecharge);
});

/*
 * Sells for sapphires and redeems orders paid with money. In the armory, BuyResource picks the
 * seller by the item's type in the content, and the seller checks its limits before it takes the
 * price and hands over the goods. In the store, the paid requests go through StoreOrders::Redeem,
 * which checks the signed receipt and then calls the grant that belongs to the request. ShopState
 * holds what the armory's limits are measured by, and the home document shows it; premium,
 * builders and wheel times lie in PerkState.
 */
#include "server/subjects/Shop.h"

#include "base/net/PurchaseToken.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "game/rules/Shop.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Families.h"
#include "server/subjects/Items.h"
#include "server/subjects/Offers.h"

// What is bought: with sapphires in the armory, and with money in the store.

struct PackCooldown {
    std::string id;
    int64_t until = 0;
};
struct ShopState {
    int goldPurchases = 0, oilPurchases = 0, purchasesLevel = 1;  // counted anew with each headquarters level
    List<std::string> engineers;                                  // packs that were bought
    List<PackCooldown> shields;
    std::string shieldType;  // of the bought one
    int64_t shieldUntil = 0;
};
FIELDS(PackCooldown, id, until)
FIELDS(ShopState, goldPurchases, oilPurchases, purchasesLevel, engineers, shields, shieldType, shieldUntil)

// ---- The armory ---------------------------------------------------------------------------------------------------

static ShopState& Purchases(ServerPlayer& player) {
    // The counters belong to one headquarters level, so both start again at 0 as soon as the level
    // differs from the noted one. Buying packs and the home document both come through here;
    // reading ShopState directly could show the counts of the level before.
    auto& shop = player.Edit<ShopState>();
    int level = Home::HeadquartersLevel(player);
    if (shop.purchasesLevel != level) shop.goldPurchases = shop.oilPurchases = 0;
    shop.purchasesLevel = level;
    return shop;
}

static Json BuyPack(ServerPlayer& player, const Json& item) {
    bool isGold = item["type"].Text() == "cash_packs";
    ResourceType resource = isGold ? ResourceType::Cash : ResourceType::Flowers;
    auto& shop = Purchases(player);
    if (item["hqLevel"].Int() != shop.purchasesLevel) throw Refusal("NOT_FOUND");
    Json limit;
    for (auto& row : player.realm.content.Read("items/purchase_rewards.json")["rewards"].Items())
        if (row["hqLevel"].Int() == shop.purchasesLevel) limit = row;
    int& count = isGold ? shop.goldPurchases : shop.oilPurchases;

    int64_t amount = item["amount"].Long(), price = item["price"].Long();
    // A pack with a percentage has no fixed amount: 10 percent of a room of 3000 gives 300. From
    // 100 percent on it fills up what is missing instead, so a room of 3000 with 1200 stored gives
    // 1800. The price then follows from the amount, by the row of the same type.
    if (double percent = item["percent"].Double(); percent > 0) {
        int64_t room = Home::Room(player, resource);
        // What the headquarters holds beside the storages counts, too: nobody pays for more than the card shows.
        amount = percent >= 100 ? std::max<int64_t>(0, room - Home::Stored(player, resource))
                                : int64_t(double(room) / 100 * percent);
        for (auto& row : player.realm.content.Read("items/resources_price.json")["prices"].Items())
            if (row["type"].Text() == item["type"].Text())
                price = int64_t(Rules::ConvertResourcesToSapphire(amount, FromJson<List<int>>(row["resourcesRange"]),
                                                                  FromJson<List<int>>(row["sapphireRange"])));
    }
    // An amount that would cost less than one sapphire is passed on as 0, so the rule decides
    // about it as about an empty pack. This has to pass before anything is taken or counted.
    Allow(Rules::WhyNoPack(count, limit["maxPurchase"].Int(), price < 1 ? 0 : amount));
    Purse::Take(player, ResourceType::Gold, price);
    Purse::Grant(player, resource, amount);
    // The reward comes with just the purchase that reaches maxPurchase: with a limit of 5, the
    // fifth brings it and the four before bring 0. It is paid in the resource that was bought. As
    // count is a reference, this also changes the stored counter.
    int reward = ++count == limit["maxPurchase"].Int() ? limit[isGold ? "gold" : "oil"].Int() : 0;
    Purse::Grant(player, resource, reward);
    return Json::Object("amount", count, "reward",
                        Json::Object("gold", isGold ? reward : 0, "oil", isGold ? 0 : reward));
}

static Json BuyEngineer(ServerPlayer& player, const Json& item) {
    auto& shop = player.Edit<ShopState>();
    // Such a pack is sold once per player, so its id is noted below. How many builders it brings
    // is read from the item, 1 if it doesn't say; the amount in the request has no part in it.
    if (shop.engineers.Contains(item["id"].Text())) throw Refusal("ALREADY_DONE");
    Purse::Take(player, ResourceType::Gold, item["price"].Int());
    shop.engineers.Add(item["id"].Text());
    player.Edit<PerkState>().boughtBuilders += item["amount"].Int(1);
    return Json::Object("itemId", item["id"].Int(), "amount", item["amount"].Int(1));
}

static Json BuyShield(ServerPlayer& player, const Json& shield, const std::string& id, int64_t seconds, int price) {
    auto& shop = player.Edit<ShopState>();
    // A new shield is added to the end of a running one: with 2 hours left, 24 more end in 26. The
    // rule is asked with the time left before the purchase, in seconds.
    int64_t now = player.Now(), until = std::max(now, player.Face().shieldUntil);
    int64_t limit = player.realm.content.Read("settings/game_settings.json")["shield_time_limit"].Long(86400);
    // Cooldowns that are over go first, so an entry left with this id means that the pack still
    // waits.
    shop.shields.RemoveAll([&](auto& each) { return Processes::IsOver(player, each.until); });
    bool waits = shop.shields.Any([&](auto& each) { return each.id == id; });
    Allow(Rules::WhyNoShield(waits, double(until - now) / 1000, limit));
    Purse::Take(player, ResourceType::Gold, price);
    // Both get the same end, by which the home document later recognises the shield as the bought
    // one.
    player.EditFace().shieldUntil = shop.shieldUntil = until + seconds * 1000;
    shop.shieldType = Format("bundle-shield-{0}h", seconds / 3600);
    int64_t again = now + shield["cooldown"].Long() * 1000;
    shop.shields.Add({id, again});
    return Json::Object("shieldExpired", shop.shieldUntil, "packageCooldown", again, "type", shop.shieldType);
}

static Json BuyResource(Request& request) {
    std::string id = request.Text("itemId");
    Json item = Purse::Item(request.realm, id);
    std::string type = item["type"].Text();
    if (!item["enabled"].Bool(true)) throw Refusal("NOT_FOUND");
    if (type == "cash_packs" || type == "elixir_packs") return BuyPack(request.player, item);
    if (type == "engineer") return BuyEngineer(request.player, item);
    if (type == "shields") return BuyShield(request.player, item, id, item["seconds"].Long(), item["price"].Int());
    throw Refusal("NOT_FOUND");
}

// ---- The store ----------------------------------------------------------------------------------------------------

Json StoreOrders::Redeem(Request& request, const char* again, Grant grant) {
    Json receipt = request["receipt"];
    std::string order = receipt["orderId"].Text(), product = receipt["productId"].Text();
    // The token is computed again from the receipt's own fields and the store key, so a changed
    // order, product or time no longer matches the one sent. Without a store key no receipt is
    // accepted.
    std::string token = PurchaseToken(request.realm.options.storeKey, order, product, receipt["purchaseTime"].Text());
    if (request.realm.options.storeKey.empty() || order.empty() ||
        !EqualSecrets(token, receipt["purchaseToken"].Text()))
        throw Refusal("INVALID_REQUEST");
    auto& database = request.realm.database;
    auto known = database.Ask("SELECT player, time, answer FROM purchase WHERE order_id = ?", order);
    int64_t now = request.player.Now();
    if (!known.Empty()) {
        // Only the same player gets the stored answer, and only within 3,600,000 milliseconds, one
        // hour: after 59 minutes it is repeated, after 61 refused.
        if (known[0].Text(0) != request.player.id || now - known[0].Long(1) > 3'600'000) throw Refusal(again);
        Json before = Json::Parse(known[0].Text(2));
        before.Set("repeated", true);  // the client has it from the first answer, or with its home
        return before;
    }
    // A grant that refuses throws past the INSERT, so the order isn't noted and can still be
    // redeemed by the request it belongs to.
    Json answer = grant(request, product);
    request.realm.KeepForSure();  // the client doesn't ask again for what was answered
    database.Run("INSERT INTO purchase VALUES (?, ?, ?, ?, ?)", order, request.player.id, product, now, answer.Write());
    return answer;
}

static Json SapphirePack(Realm& realm, const std::string& product) {
    // The receipt may name a pack by its own id or by the one it has in the store. If neither
    // fits, the empty Json tells the callers that the product is something else.
    for (auto& pack : realm.content.Read("shop/packs.json")["goldPacks"].Items())
        if (pack["packageId"].Text() == product || pack["iap"]["google"].Text() == product) return pack;
    return {};
}
// Everybody gets what was paid for, whatever the request is called.
static void Require(const std::string& paid, const char* product) {
    // The request's name picks the grant, but the receipt names the product: an order for
    // sapphires_1 sent as BuyVipPremium ends here.
    if (paid != product) throw Refusal("NOT_FOUND");
}

static Json GrantSapphires(Request& request, const std::string& product) {
    Json pack = SapphirePack(request.realm, product);
    if (pack.IsNone()) throw Refusal("NOT_FOUND");
    Purse::Grant(request.player, ResourceType::Gold, pack["gold"].Int());
    FamilyGifts::Send(request.player, pack["gold"].Int());
    Offers::CountBoughtSapphires(request.player, pack["gold"].Int());
    return Json::Object("productId", product, "gold", pack["gold"].Int(), "totalGold",
                        Purse::Amount(request.player, ResourceType::Gold));
}

// Sapphires, too: the store's promotions ask like packs.
static Json GrantPack(Request& request, const std::string& product) {
    if (SapphirePack(request.realm, product).IsNone()) return Offers::GrantPack(request, product);
    // This request is answered with a list of items, so the sapphires are granted as usual and the
    // answer is then extended to that form.
    Json answer = GrantSapphires(request, product), items = Json::List();
    items.Add(Json::Object("item", "92", "itemType", "keys", "amount", answer["gold"]));
    answer.Set("packId", product);
    answer.Set("items", items);
    return answer;
}

static Json GrantPremium(Request& request, const std::string& product) {
    Require(product, "vip_premium");
    auto& perks = request.player.Edit<PerkState>();
    // Premium is added to what is left: with 2 days to go, 7 more end in 9 days. If it ran out
    // before, it counts from now.
    perks.premiumUntil = std::max(perks.premiumUntil, request.player.Now()) + 7 * 86'400'000;
    perks.hadFreeTrial = true;
    return Json::Object("active", true, "expiresAt", perks.premiumUntil);
}

static std::string DrawWheel(ServerPlayer& player, const char* file) {
    Json rows = player.realm.content.Read(file)["items"];
    Json chests = rows[std::min(Perks::VipLevel(player), rows.Count() - 1)]["chests"];
    float drawn = player.realm.dice.Value();
    std::string chest;
    // Each chance is taken from the drawn number until that falls below 0. With chances of 0.5,
    // 0.3 and 0.2, a 0.6 becomes 0.1 and then -0.2, so the second chest wins. If rounding leaves a
    // rest at the end, the last chest stays chosen; a row without chests is refused below.
    for (auto& each : chests.Items()) {
        chest = each["chestId"].Text();
        drawn -= each["chance"].Float();
        if (drawn < 0) break;
    }
    if (chest.empty()) throw Refusal("NOT_FOUND");
    return chest;
}

static Json GrantWheel(Request& request, const std::string& product) {
    Require(product, "vip_wheel");
    std::string chest = DrawWheel(request.player, "chests/wheel/paid_vip.json");
    Purse::GrantItem(request.player, chest, 1);
    int64_t next = request.player.Now() + 86'400'000;
    request.player.Edit<PerkState>().nextPaidWheel = next;
    return Json::Object("type", "inventory", "chestId", chest, "nextSpinAvailable", next);
}

static Subject shop("shop", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& shop = Purchases(player);
        auto count = [&](int amount) { return Json::Object("amount", amount, "hqLevel", shop.purchasesLevel); };
        home.Set("purchaseRewards", Json::Object("goldPurchaseRewards", count(shop.goldPurchases), "oilPurchaseRewards",
                                                 count(shop.oilPurchases)));
        int64_t shield = player.Face().shieldUntil;
        home.Set("shield", shield > player.Now() ? shield : -1);
        // The type is named only if the running shield ends exactly when the bought one does. A
        // shield with any other end is shown without it.
        home.Set("shield_type", shield > player.Now() && shield == shop.shieldUntil ? shop.shieldType : "");
        Json engineers = Json::List(), shields = Json::List(), cooldowns = Json::List(), bought = Json::List();
        for (auto& id : shop.engineers)
            engineers.Add(Json::Object("itemId", ParseInt(id).value_or(0), "amount", 1, "time", "", "packageCooldown",
                                       0, "shieldExpired", 0));
        for (auto& each : shop.shields) {
            // The list is cleaned only when a shield is bought, so entries that ran out since then
            // are left out here.
            if (each.until <= player.Now()) continue;
            shields.Add(Json::Object("itemId", ParseInt(each.id).value_or(0), "amount", 1, "time", "",
                                     "packageCooldown", each.until, "shieldExpired", shield));
            cooldowns.Add(Json::Object("id", ParseInt(each.id).value_or(0), "value", each.until));
        }
        if (!engineers.Empty()) bought.Add(Json::Object("key", "engineer", "value", engineers));
        if (!shields.Empty()) bought.Add(Json::Object("key", "shields", "value", shields));
        home.Set("boughtShopPacks", bought);
        home.Set("shield_cooldowns", cooldowns);
    });

    on.Request("BuyResource", BuyResource);
    on.Request("ShieldBuy", [](Request& request) {
        std::string id = ToText(request["id"].Int());  // one way to write it, or it wouldn't be known again
        Json shield = request.realm.content.Read("shields/" + id + ".json");
        if (shield.IsNone()) throw Refusal("NOT_FOUND");
        Json bought = BuyShield(request.player, shield, id, shield["time"].Long(), shield["rubies"].Int());
        return Json::Object("expires", bought["shieldExpired"], "type", bought["type"]);
    });
    on.Request("OpenChest", [](Request& request) {
        std::string id = request.Text("chestId");
        Json chest = request.realm.content.Row("chests/data.json", "chests", id);
        if (chest.IsNone() || chest["price"].Int() < 1) throw Refusal("NOT_FOUND");
        Purse::Take(request.player, ResourceType::Gold, chest["price"].Int());
        return Json::Object("items", Items::OpenChest(request.player, id), "rewardPoints", 0);
    });

    on.Request("BuyGemPack", [](Request& request) {
        return StoreOrders::Redeem(request, "GOOGLE_PAYMENT_ALREADY_EXISTS", GrantSapphires);
    });
    on.Request("BuyVipPremium", [](Request& request) {
        return StoreOrders::Redeem(request, "GOOGLE_PAYMENT_ALREADY_EXISTS", GrantPremium);
    });
    on.Request("PaidVipWheelSpin", [](Request& request) {
        return StoreOrders::Redeem(request, "GOOGLE_PAYMENT_ALREADY_EXISTS", GrantWheel);
    });
    on.Request("BuyPack",
               [](Request& request) { return StoreOrders::Redeem(request, "TIMEOUT_IS_ACTIVE", GrantPack); });
    on.Silent("DeferredPurchase", [](Request&) {});

    // Once a day.
    on.Request("ClaimFreePoints", [](Request& request) {
        auto& perks = request.player.Edit<PerkState>();
        int64_t now = request.player.Now(), day = 86'400'000;
        if (perks.nextCheckIn > now) throw Refusal("ALREADY_DONE");
        // Read before the two fields below change. The streak so far picks the bonus: 0 days take
        // the first entry, and whoever is past the last entry goes on getting the last.
        int streak = Perks::StreakDays(request.player);
        Json bonus = request.realm.content.Read("vip_system/vip_system.json")["streak_bonus"];
        perks.streakDays = streak + 1;
        // The start of the next day in UTC, not 24 hours from now: a claim at 23:50 can be
        // followed by one at 0:00.
        perks.nextCheckIn = (now / day + 1) * day;
        Perks::AddVipPoints(request.player, bonus[std::min(streak, bonus.Count() - 1)]["amount"].Int());
        return Json::Object("nextCheckIn", (now / day + 1) * day);
    });
    on.Request("FreeVipWheelSpin", [](Request& request) {
        auto& perks = request.player.Edit<PerkState>();
        if (perks.nextFreeWheel > request.player.Now()) throw Refusal("ALREADY_DONE");
        std::string chest = DrawWheel(request.player, "chests/wheel/free_vip.json");
        Purse::GrantItem(request.player, chest, 1);
        // Here a full 24 hours count from the spin. It is set after the draw, which may refuse.
        perks.nextFreeWheel = request.player.Now() + 86'400'000;
        return Json::Object("nextSpinAvailable", perks.nextFreeWheel, "chestId", chest);
    });
});

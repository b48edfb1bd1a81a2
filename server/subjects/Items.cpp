/*
 * Turns items into their effects. The requests take the item or its price first; using one then
 * goes through Items::Use, which chooses by the item's type: speeding up a process, starting a
 * booster, granting resources or gear, adding VIP points or opening chests. A chance draw from a
 * chest has two steps, first a rarity and then one thing of that rarity. Each thing is granted as
 * it is drawn, so the lists returned just tell what the player already has.
 */
#include "server/subjects/Items.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Heroes.h"

// Producers and training are settled before the boosters change, so that the time gone by is
// reckoned with the old ones.
static Json StartBooster(ServerPlayer& player, const Json& item, int amount) {
    std::string id = item["id"].Text(), group = item["group"].Text();
    Home::SettleProducers(player);
    Army::SettleTraining(player);  // an earlier one may have ended since anybody looked
    int64_t expire = player.Now();
    Heroes::ChangeBoosters(player, [&] {
        auto& boosters = player.Edit<PerkState>().boosters;
        boosters.RemoveAll([&](auto& each) { return each.expire <= player.Now(); });
        // It begins when those of its kind have ended, so that no hour of it is lost.
        for (auto& each : boosters)
            if (Purse::Item(player.realm, each.id)["group"].Text() == group) expire = std::max(expire, each.expire);
        // Two items of 3600 seconds, while one of the same group runs for another 30 minutes, give
        // 1,800,000 + 2 × 3,600,000 ms: the end is 2.5 hours from now.
        expire += item["seconds"].Long() * 1000 * amount;
        // An id has one entry, which gets the later end if it is there already; another id of the
        // same group gets its own.
        auto running = boosters.Find([&](auto& each) { return each.id == id; });
        if (!running) running = &boosters.Add({id});
        running->expire = expire;
    });
    if (group == "Army") Army::SettleTraining(player);
    // The push tells of the booster alone: whoever used an item takes it away with the answer.
    player.Push("BoosterActivated", Json::Object("amount", 0, "expire", expire, "itemId", id));
    return Json::Object("amount", amount, "expire", expire, "itemId", id);
}

static void SpeedUp(ServerPlayer& player, const Json& item, int amount, const std::string& processId) {
    auto& process = Processes::Find(player, processId);
    std::string group = item["group"].Text("General");
    // An item without a group counts as General and fits every process. Research items need a
    // RESEARCH process, and items of other groups need one that isn't.
    if (group != "General" && (group == "Research") != (process.type == "RESEARCH")) throw Refusal("NOT_ALLOWED");
    // Capped at what is left, so that the deed counts no wasted seconds. With 700 seconds left,
    // two items of 300 save 600 and go to SpeedUp; three save 700, which is all, and go to Finish.
    int left = Processes::SecondsLeft(player, process),
        saved = int(std::min<int64_t>(item["seconds"].Long() * amount, left));
    bool isResearch = process.type == "RESEARCH";
    saved < left ? Processes::SpeedUp(player, processId, saved) : Processes::Finish(player, processId);
    player.Did("SPEED_UP", saved, Json::Object("work", isResearch ? "research" : "building"));
}

Json Items::Use(ServerPlayer& player, const std::string& id, int amount, const std::string& processId) {
    Json item = Purse::Item(player.realm, id);
    std::string type = item["type"].Text();
    int64_t all = item["amount"].Long(1) * amount;
    if (type == "boosters") {
        SpeedUp(player, item, amount, processId);
    } else if (type == "time_boosters") {
        return StartBooster(player, item, amount);
    } else if (type == "cash_packs" || type == "elixir_packs") {
        ResourceType resource = type == "cash_packs" ? ResourceType::Cash : ResourceType::Flowers;
        // A pack with a percentage ignores its fixed amount. If Room gives 12,345, one pack of 10
        // percent is worth 1234 after the fraction is cut off, and three are worth 3702, as the
        // cut comes before the multiplying.
        if (double percent = item["percent"].Double(); percent > 0)
            all = int64_t(double(Home::Room(player, resource)) / 100 * percent) * amount;
        Purse::Grant(player, resource, all);
    } else if (type == "gold_packs") {
        Purse::Grant(player, ResourceType::Gold, all);
    } else if (type == "power_packs") {
        Purse::Grant(player, ResourceType::Power, all);
    } else if (type == "gear_packs") {
        // Capped while still 64 bits wide, so that the cast to int can't overflow.
        Purse::GrantItem(player, item["gearItemId"].Text(), int(std::min<int64_t>(all, 1'000'000)));
    } else if (type == "vip_items") {
        Perks::AddVipPoints(player, item["vipPoints"].Int() * amount);
    } else if (type == "chest") {
        Json contents = Json::List();
        for (int i = 0; i < amount; i++) {
            Json opened = OpenChest(player, id);
            for (auto& each : opened.Items()) contents.Add(each);
        }
        return Json::Object("amount", amount, "chestId", id, "itemsLeft", Purse::Items(player, id), "chestContent",
                            contents);
    } else {
        throw Refusal("NOT_ALLOWED");
    }
    return Json::Object("amount", amount);
}

static Json Chest(ServerPlayer& player, const std::string& id) {
    Json chest = player.realm.content.Row("chests/data.json", "chests", id);
    if (chest.IsNone()) throw Refusal("NOT_FOUND");
    return chest;
}
// One thing of that rarity, granted. Tokens come in handfuls that grow with the headquarters.
static Json DrawOf(ServerPlayer& player, const Json& chest, const std::string& rarity) {
    // Things without a rarity count as common. If the chest has none of the wanted rarity, its
    // first item is given, so the dice have something to pick from.
    List<std::string> fitting;
    for (auto& id : chest["items"].Items())
        if (Purse::Item(player.realm, id.Text())["rarity"].Text("common") == rarity) fitting.Add(id.Text());
    if (fitting.Empty()) fitting.Add(chest["items"][0].Text());
    std::string id = fitting[player.realm.dice.Range(0, fitting.Count())];
    bool isToken = Purse::Item(player.realm, id)["type"].Text() == "keys";
    // At headquarters level 5 a handful is 4 + 2 × 5 = 14 tokens.
    return Purse::GrantItem(player, id, isToken ? 4 + 2 * Home::HeadquartersLevel(player) : 1);
}
Json Items::DrawFrom(ServerPlayer& player, const std::string& chestId) {
    Json chest = Chest(player, chestId), chances;
    int headquarters = Home::HeadquartersLevel(player);
    // A row without an end reaches to level 99; where rows overlap, the last one wins.
    for (auto& row : chest["rarity"].Items())
        if (headquarters >= row["range"]["start"].Int() && headquarters <= row["range"]["end"].Int(99))
            chances = row["rarityChances"];
    // The chances are taken off the drawn number one by one until it falls below 0. With common
    // 70, rare 25 and epic 5, a draw of 82 leaves 12 after common and -13 after rare, so it is
    // rare. If the chances add up to less than the draw, the last rarity stays; without a fitting
    // row it is common.
    float drawn = player.realm.dice.Value() * 100;
    std::string rarity = "common";
    for (auto& [name, chance] : chances.Members()) {
        rarity = name;
        drawn -= chance.Float();
        if (drawn < 0) break;
    }
    return DrawOf(player, chest, rarity);
}
// First what is always inside.
Json Items::OpenChest(ServerPlayer& player, const std::string& chestId) {
    Json chest = Chest(player, chestId), contents = Json::List();
    // Guaranteed things count towards totalItems: with 2 guaranteed of 5, three more are drawn. If
    // more are guaranteed than the total, all of them are still given.
    for (auto& [rarity, amount] : chest["guaranteed"].Members())
        for (int i = 0; i < amount.Int(); i++) contents.Add(DrawOf(player, chest, rarity));
    while (contents.Count() < chest["totalItems"].Int(1)) contents.Add(DrawFrom(player, chestId));
    return contents;
}

static Subject items("items", [](Subject& on) {
    on.Request("UseInventoryItem", [](Request& request) {
        std::string id = request.Text("itemId");
        bool isChest = Purse::Item(request.realm, id)["type"].Text() == "chest";  // each is drawn by itself
        int amount = request.Amount("amount", isChest ? 1000 : 100'000);
        // Taken before the use, so itemsLeft in a chest's answer is the count without the opened
        // ones.
        Purse::TakeItems(request.player, id, amount);
        return Items::Use(request.player, id, amount, request.Text("processId"));
    });
    on.Request("BuyAndUseItem", [](Request& request) {
        std::string id = request.Text("itemId");
        Json item = Purse::Item(request.realm, id);
        int price = item["price"].Int();
        // Sapphires for sapphires cost nothing, but would count as spent.
        if (price < 1 || !item["enabled"].Bool(true) || item["type"].Text() == "gold_packs") throw Refusal("NOT_FOUND");
        // The bought item never enters the inventory: its price is taken and its effect follows at
        // once.
        Purse::Take(request.player, ResourceType::Gold, price);
        return Items::Use(request.player, id, 1, request.Text("processId"));
    });
    on.Request("BuyVipPoints", [](Request& request) {
        std::string id = request.Text("itemId");
        Json item = Purse::Item(request.realm, id);
        if (item["type"].Text() != "vip_items" || !item["enabled"].Bool(true)) throw Refusal("NOT_FOUND");
        Purse::Take(request.player, ResourceType::Gold, item["price"].Int());
        Purse::GrantItem(request.player, id, 1);
    });
});

/*
 * Checks buying from the client's side: the fixture opens a test realm with a known store key and
 * one player, and the tests send requests by name and compare answers, refusals and the purse.
 * Covered are paid orders, the limits of packs, builders and shields, a pack that fills the
 * storages, and the use of items and chests. Within a test the steps build on each other, since
 * purchases, cooldowns and the clock carry over.
 */
#include "base/net/PurchaseToken.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Gear.h"

namespace {
struct ShopTest : ::testing::Test {
    // The store key has to be set, because Redeem refuses every receipt without one.
    TestRealm realm{{.storeKey = "key of the store"}};
    TestPlayer anna{realm};

    int64_t Has(ResourceType resource) {
        int64_t amount = 0;
        anna.Change([&](ServerPlayer& player) { amount = Purse::Amount(player, resource); });
        return amount;
    }
    // Signs the receipt with the given key, so another key than the realm's makes an invalid one.
    // packageId names sapphires_6 whatever the product is, so a grant that went by the request
    // would show a wrong amount.
    static Json Receipt(const std::string& order, const std::string& product, const std::string& key) {
        std::string token = PurchaseToken(key, order, product, "1700000000000");
        return Json::Object("packageId", "sapphires_6", "receipt",
                            Json::Object("orderId", order, "productId", product, "purchaseTime", "1700000000000",
                                         "purchaseToken", token));
    }
};
}  // namespace

TEST_F(ShopTest, GrantsAPaidOrderOnce) {
    int64_t before = Has(ResourceType::Gold);
    Json paid = Receipt("order 1", "sapphires_1", "key of the store");
    EXPECT_EQ(anna.Refused("BuyGemPack", Receipt("order 1", "sapphires_1", "another key")), "INVALID_REQUEST");
    EXPECT_EQ(anna.Ask("BuyGemPack", paid)["gold"].Int(), 100);  // what was paid, not what the request names
    EXPECT_EQ(anna.Ask("BuyGemPack", paid)["gold"].Int(), 100);  // the same answer again
    EXPECT_EQ(Has(ResourceType::Gold), before + 100);
    // A new order with a valid receipt, refused because its product doesn't fit the request.
    EXPECT_EQ(anna.Refused("BuyVipPremium", Receipt("order 2", "sapphires_1", "key of the store")), "NOT_FOUND");
    TestPlayer ben(realm);
    EXPECT_EQ(ben.Refused("BuyGemPack", paid), "GOOGLE_PAYMENT_ALREADY_EXISTS");
    // Two hours, in seconds, which is past the hour in which the answer is repeated.
    realm.clock.Advance(7200);
    EXPECT_EQ(anna.Refused("BuyGemPack", paid), "GOOGLE_PAYMENT_ALREADY_EXISTS");
    EXPECT_EQ(Has(ResourceType::Gold), before + 100);
}

TEST_F(ShopTest, SellsPacksBuildersAndShieldsWithinTheirLimits) {
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 10000); });
    int64_t gold = Has(ResourceType::Cash), sapphires = Has(ResourceType::Gold);
    Json fill = Json::Object("itemId", 2010, "amount", 1'000'000);  // a tenth of the storages, at headquarters 1
    // The requested amount of 1,000,000 has no effect: BuyPack goes by the item alone, which gives
    // 300 here.
    Json answer = anna.Ask("BuyResource", fill);
    EXPECT_EQ(Has(ResourceType::Cash), gold + 300);
    EXPECT_LT(Has(ResourceType::Gold), sapphires);
    // Together with the first that makes five, the limit at this level, so the last answer carries
    // the reward and a sixth purchase is refused.
    for (int i = 0; i < 4; i++) answer = anna.Ask("BuyResource", fill);
    EXPECT_GT(answer["reward"]["gold"].Int(), 0);
    EXPECT_EQ(anna.Refused("BuyResource", fill), "need_to_upgrade_hq");

    anna.Ask("BuyResource", Json::Object("itemId", 80001, "amount", 5));
    EXPECT_EQ(anna.Refused("BuyResource", Json::Object("itemId", 80001, "amount", 1)), "ALREADY_DONE");
    anna.Change([](ServerPlayer& player) { EXPECT_EQ(Perks::Builders(player), 3); });

    Json shield = anna.Ask("BuyResource", Json::Object("itemId", 40002, "amount", 1));
    EXPECT_EQ(shield["shieldExpired"].Long(), realm.clock.Now() + 86'400'000);
    EXPECT_EQ(shield["type"].Text(), "bundle-shield-24h");
    // Another pack than before, so no cooldown stands in its way; it is the running shield that
    // leaves no time to add.
    EXPECT_EQ(anna.Refused("BuyResource", Json::Object("itemId", 40003, "amount", 1)), "reached_max_shield_time");
    EXPECT_EQ(anna.Refused("BuyResource", Json::Object("itemId", 5, "amount", 1)), "NOT_FOUND");
}

TEST_F(ShopTest, FillsStoragesWithWhatTheCardShows) {
    int64_t room = 0;
    anna.Change([&](ServerPlayer& player) {
        player.Edit<HomeState>().buildings[0].honey = 100;  // kept when there was less room
        room = Home::Room(player, ResourceType::Cash);
    });
    anna.Ask("BuyResource", Json::Object("itemId", 2012, "amount", 1));
    // The purse ends at exactly the room, so what the headquarters already held was taken off the
    // pack's amount.
    EXPECT_EQ(Has(ResourceType::Cash), room);
}

TEST_F(ShopTest, UsesItems) {
    EXPECT_EQ(anna.Refused("BuyAndUseItem", Json::Object("itemId", 2500)), "NOT_FOUND")
        << "sapphires for sapphires: spending them counts, and costs nothing";
    anna.Change([](ServerPlayer& player) {
        for (const char* id : {"1010", "1000", "1140", "2010", "4g2gjvs7i4cx"}) Purse::GrantItem(player, id, 2);
    });
    auto use = [](const char* id, int amount, const std::string& process = "") {
        return Json::Object("itemId", id, "amount", amount, "processId", process);
    };
    std::string headquarters = anna.Get<HomeState>().buildings[0].uniqueId;
    std::string work = anna.Ask("UpgradeBuilding", Json::Object("object_id", headquarters))["process_id"].Text();
    EXPECT_EQ(anna.Refused("UseInventoryItem", use("1000", 1, work)), "NOT_ALLOWED");  // for research
    // Two were granted, so three are too many.
    EXPECT_EQ(anna.Refused("UseInventoryItem", use("1010", 3, work)), "NOT_ENOUGH_RESOURCES");
    anna.Ask("UseInventoryItem", use("1010", 1, work));  // a minute, which is all it takes
    EXPECT_EQ(anna.Get<HomeState>().buildings[0].level, 2);

    anna.Ask("UseInventoryItem", use("1140", 2));
    EXPECT_EQ(anna.Pushed("BoosterActivated")["expire"].Long(), realm.clock.Now() + 2 * 3'600'000);
    anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "1141", 1); });
    // The clock stood still since the first booster, so its 2 hours are all left and the new one
    // adds 8.
    Json longer = anna.Ask("UseInventoryItem", use("1141", 1));
    EXPECT_EQ(longer["expire"].Long(), realm.clock.Now() + 10 * 3'600'000) << "one after the other";
    realm.clock.Advance(3600);  // the collector makes 1000 an hour, and twice as much now
    anna.Change([](ServerPlayer& player) {
        auto collector = player.Get<HomeState>().buildings.Find(
            [](auto& each) { return Home::Holds(each.id, ResourceType::Cash, true); });
        EXPECT_NEAR(Home::Held(player, *collector), 2000, 1);
        EXPECT_TRUE(Home::ForClient(player, *collector).boosted);
    });

    Json opened = anna.Ask("UseInventoryItem", use("4g2gjvs7i4cx", 1));
    std::string sure = opened["chestContent"][0]["item"].Text();
    realm.Run([&] { EXPECT_EQ(Purse::Item(realm, sure)["rarity"].Text(), "epic") << "always inside"; });
    EXPECT_EQ(opened["itemsLeft"].Int(), 1);
    EXPECT_EQ(opened["chestContent"].Count(), 5);
    for (auto& item : opened["chestContent"].Items())
        anna.Change([&](ServerPlayer& player) {
            // A piece of gear is found by its own id, other content by its item in the purse; each
            // thing from the chest has to be in one of the two.
            bool isGear =
                player.Get<GearState>().pieces.Any([&](auto& piece) { return piece.id == item["id"].Text(); });
            EXPECT_TRUE(isGear || Purse::Items(player, item["item"].Text()) > 0) << item.Write();
        });
}

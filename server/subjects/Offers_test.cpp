/*
 * Drives the shops for money and for sapphires through a test realm as a client would: a player
 * sends requests, the clock is moved by hand, and the answers, pushes and purse are compared. The
 * paid packs share a fixture whose receipts are made with the key that the realm is given. The
 * deals at the end need no receipt; what they require is put straight into the player's state. The
 * steps of a test build on each other, so their order matters.
 */
#include "base/Dates.h"
#include "base/net/PurchaseToken.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Prices.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

namespace {
// In seconds, as the clock's Advance takes them. Times in answers are in milliseconds, hence the
// factor 1000 where the two meet.
constexpr int64_t Hour = 3600;

struct OffersTest : ::testing::Test {
    // Buy makes its tokens with this same text, so both have to change together.
    TestRealm realm{{.storeKey = "key of the store"}};
    TestPlayer anna{realm};
    // Counted up by each purchase, so that buying a product twice makes two orders and not one
    // receipt sent again.
    int orders = 0;

    Json Buy(const std::string& product) {
        std::string order = "order " + ToText(++orders);
        return anna.Ask(
            "BuyPack", Json::Object("receipt", Json::Object("orderId", order, "productId", product, "purchaseTime", "1",
                                                            "purchaseToken",
                                                            PurchaseToken("key of the store", order, product, "1"))));
    }
    // Sapphires are ResourceType::Gold in the purse. Purse::Amount needs the ServerPlayer, which
    // is why a mere reading goes through Change.
    int64_t Sapphires() {
        int64_t amount = 0;
        anna.Change([&](ServerPlayer& player) { amount = Purse::Amount(player, ResourceType::Gold); });
        return amount;
    }
    // Puts the first building at the level without cost or waiting. The level is written before it
    // is reported, so that whoever reacts to the report finds it in the home.
    void SetHeadquarters(int level) {
        anna.Change([&](ServerPlayer& player) {
            player.Did("SPEND_SAPPHIRES", 1);  // finished with sapphires
            player.Edit<HomeState>().buildings[0].level = level;
            player.Did("UPGRADE_BUILDING", 1, Json::Object("id", 5000, "level", level));
        });
    }
    // Joins each time, because the packs are read from the home document that is pushed then.
    List<std::string> Offered() {
        realm.Join(anna.id);
        Json home = anna.Pushed("GetHomeData"), packs = home["offerPacks"];
        List<std::string> ids;
        for (auto& pack : packs.Items()) ids.Add(pack["packageId"].Text());
        return ids;
    }
};
using Ids = List<std::string>;
}  // namespace

TEST_F(OffersTest, BeginWithWhatThePlayerReachesAndComeOnce) {
    EXPECT_EQ(Offered(), Ids());
    SetHeadquarters(2);
    EXPECT_EQ(anna.Pushed("OFFER_PACK")["packageId"].Text(), "d_starter_spec_offer");
    // Both purchases below are measured from here: the offer brings 300, the second payment 210,
    // together 510.
    int64_t before = Sapphires();
    Json bought = Buy("d_starter_spec_offer");
    EXPECT_EQ(bought["items"].Count(), 4);
    EXPECT_EQ(Sapphires(), before + 300);
    EXPECT_EQ(Offered(), Ids());
    Buy("d_starter_spec_offer");  // from another device: what its price buys
    EXPECT_EQ(Sapphires(), before + 300 + 210);

    SetHeadquarters(3);
    EXPECT_EQ(Offered(), Ids{"d_hq_3"});
    // After 49 hours the offer has run out.
    realm.clock.Advance(49 * Hour);
    EXPECT_EQ(Offered(), Ids());
    before = Sapphires();
    // A pack that is no longer offered still brings its full 500 to the one who paid, and does not
    // come back to the list.
    Buy("d_hq_3");  // paid just before the end
    EXPECT_EQ(Sapphires(), before + 500);
    EXPECT_EQ(Offered(), Ids());

    // She leaves before the clock moves, so that the 15 days count as absence.
    realm.Leave(anna.id);
    realm.clock.Advance(15 * 24 * Hour);
    EXPECT_EQ(Offered(), Ids{"d_welcome_back"});
}

TEST_F(OffersTest, ASeasonSellsOnePackAfterTheOther) {
    realm.clock.Stop(DateTime(2024, 12, 20).UnixMilliseconds());
    EXPECT_EQ(Offered(), Ids{"d_xmas_1"});
    // The first two purchases open nothing; the third, below, brings d_xmas_2, which then takes
    // the place of d_xmas_1.
    for (int i = 0; i < 2; i++) EXPECT_TRUE(Buy("d_xmas_1")["triggeredPacks"].IsNone());
    EXPECT_EQ(Buy("d_xmas_1")["triggeredPacks"][0]["packageId"].Text(), "d_xmas_2");
    EXPECT_EQ(Offered(), Ids{"d_xmas_2"});
    // The season runs across the new year: on 4 January its pack is still there, on 6 January it
    // is gone.
    realm.clock.Stop(DateTime(2025, 1, 4).UnixMilliseconds());
    EXPECT_EQ(Offered(), Ids{"d_xmas_2"});
    realm.clock.Stop(DateTime(2025, 1, 6).UnixMilliseconds());
    EXPECT_EQ(Offered(), Ids());
    realm.clock.Stop(DateTime(2025, 12, 16).UnixMilliseconds());
    // The next season starts from the first pack again, though it was sold out in the last one.
    // Other offers may stand beside it by now, so only its presence is asked for.
    EXPECT_TRUE(Offered().Contains("d_xmas_1"));
}

TEST_F(OffersTest, BundlesGrowUntilTheyBeginAnew) {
    // Asks the shop anew at each call, since the first entry changes with purchases and time.
    auto building = [&] { return anna.Ask("GetShopPacks")["packs"][0]; };
    EXPECT_EQ(Buy("d_building_pack_1")["nextPack"]["packageId"].Text(), "d_building_pack_2");
    Buy("d_building_pack_2");
    // The third is the last of the row, so no next pack is named. The entry stays closed until 48
    // hours have passed and then shows the first pack again.
    EXPECT_TRUE(Buy("d_building_pack_3")["nextPack"].IsNone());
    EXPECT_FALSE(building()["isAvailable"].Bool());
    realm.clock.Advance(48 * Hour);
    EXPECT_EQ(building()["packageId"].Text(), "d_building_pack_1");

    // A weekly offer is closed for seven days from its purchase: 7 * 24 * 3600 * 1000 =
    // 604,800,000 milliseconds. The list of rotating packs must name the same moment as the
    // purchase did.
    int64_t again = Buy("d_weekly_offer")["availableAt"].Long();
    EXPECT_EQ(again, realm.clock.Now() + 7 * 24 * Hour * 1000);
    EXPECT_EQ(anna.Ask("GetRotationPacks")["packs"][0]["availableAt"].Long(), again);
}

TEST_F(OffersTest, TheGrowthFundPaysForEachLevelOnce) {
    Json second = Json::Object("level", 2);
    SetHeadquarters(2);
    // The level is reached, but the fund is not bought yet.
    EXPECT_EQ(anna.Refused("ClaimGrowthFund", second), "NOT_ALLOWED");
    Buy("d_growth_pack");
    // Read after the purchase, so that the difference is the claim's 50 alone.
    int64_t before = Sapphires();
    anna.Ask("ClaimGrowthFund", second);
    EXPECT_EQ(Sapphires(), before + 50);
    EXPECT_EQ(anna.Refused("ClaimGrowthFund", second), "ALREADY_DONE");
    // The fund is bought, but the headquarters stands at level 2.
    EXPECT_EQ(anna.Refused("ClaimGrowthFund", Json::Object("level", 3)), "NOT_ALLOWED");
}

TEST_F(OffersTest, TheRechargeDealCountsBoughtSapphires) {
    auto claim = [](int index) { return Json::Object("index", index); };
    EXPECT_EQ(anna.Refused("ClaimRechargeItem", claim(0)), "NOT_FOUND");
    // Before this there is no deal to claim from, hence NOT_FOUND above and not NOT_ALLOWED.
    SetHeadquarters(3);
    Buy("d_building_pack_1");  // 180
    EXPECT_EQ(anna.Pushed("UPDATE_RECHARGE_DEAL")["progress"].Int(), 180);
    EXPECT_EQ(anna.Ask("ClaimRechargeItem", claim(0))["item"]["amount"].Int(), 20);
    EXPECT_EQ(anna.Refused("ClaimRechargeItem", claim(0)), "ALREADY_DONE");
    // 180 are too few for the second item; the next pack lifts the sum to 650, which is enough for
    // all that follow.
    EXPECT_EQ(anna.Refused("ClaimRechargeItem", claim(1)), "NOT_ALLOWED");
    Buy("d_building_pack_2");  // 470
    anna.Ask("ClaimRechargeItem", claim(1));
    EXPECT_EQ(anna.Ask("ClaimRechargeItem", claim(2))["item"]["amount"].Int(), 20) << "ten, doubled";
    EXPECT_TRUE(anna.Ask("ClaimRechargeItem", claim(3))["change"].Bool()) << "the card's bonus";
    // The fourth claim completed the card. It takes 300 off and the rest counts for card 2: 180 +
    // 470 - 300 = 350.
    Json next = anna.Ask("GetRechargeData");
    EXPECT_EQ(next["card"].Int(), 2);
    EXPECT_EQ(next["progress"].Int(), 180 + 470 - 300);
    EXPECT_EQ(anna.Refused("ClaimRechargeItem", claim(-1)), "NOT_FOUND");
}

TEST(Deals, AreBoughtOncePerPeriod) {
    TestRealm realm;
    TestPlayer anna(realm);
    auto today = [&] { return anna.Ask("GetShopDeals")["dailyDeals"][0]["items"]; };
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 1000); });
    Json items = today();
    for (auto& deal : items.Items()) anna.Ask("BuyShopItem", Json::Object("itemId", deal["itemId"]));
    // Kept from the first day: the same id is ALREADY_DONE today and NOT_FOUND tomorrow, when the
    // deals have new ones.
    Json first = Json::Object("itemId", items[0]["itemId"]);
    EXPECT_TRUE(today()[0]["isBought"].Bool());
    EXPECT_EQ(anna.Refused("BuyShopItem", first), "ALREADY_DONE");
    realm.clock.Advance(24 * Hour);
    EXPECT_EQ(anna.Refused("BuyShopItem", first), "NOT_FOUND");
    EXPECT_FALSE(today()[0]["isBought"].Bool());

    Json chest = Json::Object("chestId", "4g2gjvs6vz21");
    EXPECT_EQ(anna.Refused("OpenDailyPremiumBox", chest), "NOT_ALLOWED");
    // The chest was refused for the headquarters' level, not for its id; level 2 opens it once in
    // 24 hours.
    anna.Change([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 2; });
    EXPECT_EQ(anna.Ask("OpenDailyPremiumBox", chest)["timeout"].Long(), realm.clock.Now() + 24 * Hour * 1000);
    EXPECT_EQ(anna.Refused("OpenDailyPremiumBox", chest), "ALREADY_DONE");
}
TEST(Deals, SellNoSecondFrame) {
    TestRealm realm;
    TestPlayer anna(realm);
    anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "31005", 1); });
    // Counts how often the frame was met in two weeks. Without the check at the end, the test
    // would pass even if the frame never came up.
    int met = 0;
    // The clock moves in the loop's step, so the second round sees the deals of the next week.
    for (int week = 0; week < 2; week++, realm.clock.Advance(7 * 24 * Hour)) {
        Json deals = anna.Ask("GetShopDeals")["weeklyDeals"][0]["items"];
        for (auto& deal : deals.Items())
            if (deal["items"][0].Text() == "31005" && ++met) {
                EXPECT_TRUE(deal["isBought"].Bool());
                EXPECT_EQ(anna.Refused("BuyShopItem", Json::Object("itemId", deal["itemId"])), "ALREADY_DONE");
            }
    }
    EXPECT_EQ(met, 1);
}

TEST(Deals, TheBlackMarketNeedsItsBuildingAndVip) {
    TestRealm realm;
    TestPlayer anna(realm);
    EXPECT_EQ(anna.Refused("GetBlackMarketItems"), "NOT_ALLOWED");
    anna.Change([](ServerPlayer& player) {
        player.Edit<HomeState>().buildings.Add({5502, "market", 900});
        player.Edit<PerkState>().vipPoints = 200;  // level 2
        Purse::Grant(player, ResourceType::Gold, 1000);
    });
    Json market = anna.Ask("GetBlackMarketItems");
    auto buy = [&](int slot) { return Json::Object("slotId", market["items"][slot]["id"]); };
    // Taken before the purchase. The price is worked out with the server's own rule, so rounding
    // cannot differ.
    int64_t before = anna.Get<PurseState>().sapphires;
    anna.Ask("BuyBlackMarketItem", buy(0));
    EXPECT_EQ(before - anna.Get<PurseState>().sapphires,
              Rules::Discounted(market["items"][0]["cost"].Int(), market["discount"].Float()));
    EXPECT_EQ(anna.Refused("BuyBlackMarketItem", buy(0)), "ALREADY_DONE");
    // At VIP level 2 the slot with index 3 is open and the one with index 4 is not.
    anna.Ask("BuyBlackMarketItem", buy(3));
    EXPECT_EQ(anna.Refused("BuyBlackMarketItem", buy(4)), "NOT_ALLOWED");
    Json fresh = anna.Ask("RefreshBlackMarketStock");
    EXPECT_GT(fresh["refreshPrice"].Int(), market["refreshPrice"].Int());
    // buy still takes its ids from the old list, and the refresh has replaced that stock.
    EXPECT_EQ(anna.Refused("BuyBlackMarketItem", buy(1)), "NOT_FOUND");
    // Read again after the refresh that was paid for, so that only the one on the next day is
    // measured.
    before = anna.Get<PurseState>().sapphires;
    realm.clock.Advance(86'400);
    anna.Ask("RefreshBlackMarketStock");
    EXPECT_EQ(anna.Get<PurseState>().sapphires, before) << "others had come by themselves";
}

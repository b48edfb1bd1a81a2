/*
 * Plays the market through the requests of a client, from buying at the workshop and trading
 * between players to using what was bought. Each test has a TestRealm of its own whose clock it
 * moves by hand, in seconds, though Now() counts milliseconds. Trader adds a purse of rubies and
 * short ways to buy, offer and list items; what the tests check is mostly answers, refusals and
 * pushed messages. Many steps build on the ones before them, so their order within a test matters.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

namespace {
struct Trader : TestPlayer {
    explicit Trader(TestRealm& realm, int rubies = 1000) : TestPlayer(realm) {
        Change([&](ServerPlayer& player) { Purse::Grant(player, ResourceType::MarketRuby, rubies); });
    }
    int64_t Rubies() {
        int64_t amount = 0;
        Change([&](ServerPlayer& player) { amount = Purse::Amount(player, ResourceType::MarketRuby); });
        return amount;
    }
    // The id of the item that came of it.
    std::string Buy(const std::string& offer) {
        // The id is taken from the pushed message, not from the answer to the request. It names
        // the buyer's holding, which differs from the id of the offer.
        Ask("BuyMarketItem", Json::Object("listingId", offer, "quantity", 1));
        return Pushed("MarketplacePurchaseUpdate")["buyerCollectionItem"]["id"].Text();
    }
    // Returns the id of the first offer in the seller's own list, so it suits tests in which the
    // new offer comes first there.
    std::string Offer(const std::string& item, int price, int days) {
        Ask("ListingMarketItem",
            Json::Object("gameCollectionItemId", item, "quantity", 1, "price", price, "duration", days));
        return Ask("GetMarketMyListedItems", Json::Object("limit", 100))["results"][0]["id"].Text();
    }
    Json Items() { return Ask("GetMarketMyItems", Json::Object("limit", 200))["results"]; }
};
}  // namespace

TEST(Market, BringsSellersAndBuyersTogether) {
    TestRealm realm;
    Trader anna(realm), ben(realm, 50);
    std::string item = anna.Buy("workshop:s5300-candy");
    // The skin costs 40 at the workshop.
    EXPECT_EQ(anna.Rubies(), 960);
    std::string offer = anna.Offer(item, 40, 7);
    EXPECT_EQ(anna.Items()[0]["availableQuantity"].Int(), 0);
    // Her only piece is already on offer, so none is left to list again. The next two refusals
    // cover buying one's own offer and cancelling somebody else's.
    EXPECT_EQ(anna.Refused("ListingMarketItem", Json::Object("gameCollectionItemId", item, "price", 1)), "NOT_ALLOWED");
    EXPECT_EQ(anna.Refused("BuyMarketItem", Json::Object("listingId", offer, "quantity", 1)), "NOT_ALLOWED");
    EXPECT_EQ(ben.Refused("CancelListingMarketItem", Json::Object("listingId", offer)), "NOT_ALLOWED");

    ben.Buy(offer);
    // He pays 40 and 2 on top, which leaves 8 of 50. The seller gets the full 40 and is back at
    // 1000.
    EXPECT_EQ(ben.Rubies(), 8) << "with five percent for the market";
    EXPECT_EQ(anna.Rubies(), 1000);
    // The fallback of -1 tells a missing field from a real 0.
    EXPECT_EQ(anna.Pushed("MarketplaceItemSold")["ownerCollectionItem"]["availableQuantity"].Int(-1), 0);
    EXPECT_TRUE(anna.Items().Empty());
    EXPECT_EQ(ben.Items()[0]["collection"]["color"].Text(), "CANDY");
    // He has 8 rubies left and the workshop asks 40.
    EXPECT_EQ(ben.Refused("BuyMarketItem", Json::Object("listingId", "workshop:s5300-candy", "quantity", 1)),
              "NOT_ENOUGH_RESOURCES");

    offer = ben.Offer(ben.Items()[0]["id"].Text(), 500, 7);
    // One day more than the offer runs.
    realm.clock.Advance(8 * 86400);
    EXPECT_EQ(anna.Refused("BuyMarketItem", Json::Object("listingId", offer, "quantity", 1)), "NOT_FOUND");
    // The piece isn't lost with the offer: it is available to its owner again.
    EXPECT_EQ(ben.Items()[0]["availableQuantity"].Int(), 1);
    EXPECT_EQ(ben.Pushed("MarketplaceItemListingExpired")["item"]["id"].Text(), offer);
}

TEST(Market, TheNextPageBeginsAfterTheLastRow) {
    TestRealm realm;
    TestPlayer anna(realm);
    auto page = [&](int offset, int limit) {
        return anna.Ask("GetMarketExploreV2", Json::Object("offset", offset, "limit", limit))["results"];
    };
    // The first page holds rows 0 to 2. The next one passes 2, the place of the last row it has,
    // and so starts at row 3; together they make up the five rows of `all`.
    Json all = page(0, 5), first = page(0, 3), next = page(2, 2);
    ASSERT_EQ(first.Count() + next.Count(), all.Count());
    EXPECT_EQ(next[0]["id"].Text(), all[3]["id"].Text());
}

TEST(Market, OffersThatEndedHideNoOther) {
    TestRealm realm;
    Trader anna(realm), ben(realm);
    // These were created at time 0 for 7 days and ended long ago. There are 201 of them, one more
    // than the largest page, so they would fill it if they were dropped only after reading.
    for (int i = 0; i < 201; i++)
        realm.database.Run("INSERT INTO listing VALUES (?, 'somebody', '', 'c3001', 1, 1, 0, 7)", ToText(i));
    anna.Offer(anna.Buy("workshop:c3001"), 10, 7);
    Json offers = ben.Ask("GetAllListingByCollection", Json::Object("gameCollectionId", "c3001"))["results"];
    // Buyers see the price with the market's share: 10 and five percent, in whole rubies 11.
    EXPECT_EQ(offers[0]["price"].Int(), 11);
}

TEST(Market, FindsWhatPlayersReadInTheirLanguage) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json texts = realm.content.Read("localization/JA.json")["items"];
    auto turret = std::find_if(texts.Items().begin(), texts.Items().end(),
                               [](auto& text) { return text["key"].Text() == "building_5300name"; });
    // With the language set to Japanese, both the English word and the Japanese name must find the
    // same five kinds.
    for (auto& name : {Json("turret"), (*turret)["value"]})
        EXPECT_EQ(anna.Ask("GetMarketExploreV2", Json::Object("search", name, "language", "JA"))["total"].Int(), 5)
            << name.Text();
    // And not for what a Leuchtturm is elsewhere.
    EXPECT_EQ(anna.Ask("GetMarketExploreV2", Json::Object("search", "tur", "language", "EN"))["total"].Int(), 5);
}

TEST(Market, SellsDecorationsThatStandNowhere) {
    TestRealm realm;
    Trader anna(realm), ben(realm);
    std::string item = anna.Buy("workshop:d20001");
    EXPECT_GT(anna.Ask("GetCollectionRelation", Json::Object("id", "d20001", "limit", 50))["total"].Int(), 0);
    auto pieces = [](Trader& of) { return of.Ask("GetDecorationList")["decorationItems"]; };
    // One object serves to unlock the plot, to set the decoration and to remove it. The id in it
    // is that of the piece in the decoration list, not that of the market item.
    Json place = Json::Object("landPlotId", 0, "type", "common", "decorationId", pieces(anna)[0]["id"]);
    anna.Ask("UnlockLand", place);
    anna.Ask("SetLandDecoration", place);
    Json offer = Json::Object("gameCollectionItemId", item, "price", 40);
    // A decoration that stands somewhere can't be offered until it has been removed.
    EXPECT_EQ(anna.Refused("ListingMarketItem", offer), "DECORATION_IN_USE");
    anna.Ask("RemoveLandDecoration", place);
    std::string listing = anna.Offer(item, 40, 7);
    // It works the other way round too: while the piece is on offer, it can't be set up.
    // Cancelling the offer makes that possible again, as the next steps show.
    EXPECT_EQ(anna.Refused("SetLandDecoration", place), "NOT_FOUND");
    anna.Ask("CancelListingMarketItem", Json::Object("listingId", listing));
    anna.Ask("SetLandDecoration", place);
    anna.Ask("RemoveLandDecoration", place);
    ben.Buy(anna.Offer(item, 40, 7));
    // The piece moves with the sale, so she has none left and he can see it in his own list.
    EXPECT_EQ(pieces(anna).Count(), 0);
    EXPECT_EQ(pieces(ben)[0]["maxLevel"].Int(), 3);

    // The same rules for a decoration that is placed like a building. Removing it takes the id
    // that the placing returned.
    item = anna.Buy("workshop:d40011");
    Json fountain = Json::Object("building_id", 40011, "position", 30 * 46 + 8, "decorationId", pieces(anna)[0]["id"]);
    std::string placed = anna.Ask("EnvironmentPurchase", fountain)["uniqueId"].Text();
    offer.Set("gameCollectionItemId", item);
    EXPECT_EQ(anna.Refused("ListingMarketItem", offer), "DECORATION_IN_USE");
    anna.Ask("RemoveDecoration", Json::Object("object_id", placed));
    ben.Buy(anna.Offer(item, 40, 7));
    // With the piece sold, she may not place another fountain.
    EXPECT_EQ(anna.Refused("EnvironmentPurchase", fountain), "warning_maxBuildings");
    EXPECT_EQ(pieces(ben).Count(), 2);
}

TEST(Market, AStatueMakesGoldCollectorsWorkFaster) {
    TestRealm realm;
    Trader anna(realm);
    auto collector = anna.Get<HomeState>().buildings.Find([](auto& each) { return each.id == 5201; })->uniqueId;
    // Empties the collector and starts it anew before the hour passes, so that the second
    // measurement holds nothing from the first.
    auto inAnHour = [&] {
        int held = 0;
        anna.Change([&](ServerPlayer& player) {
            auto& building = Home::EditBuilding(player, collector);
            building.capacity = 0;
            building.since = player.Now();
            realm.clock.Advance(3600);
            held = Home::Held(player, building);
        });
        return held;
    };
    int before = inAnHour();
    anna.Buy("workshop:d40014");
    anna.Ask("EnvironmentPurchase", Json::Object("building_id", 40014, "position", 30 * 46 + 8));
    // Ten percent more, give or take 2 for rounding.
    EXPECT_NEAR(inAnHour(), before * 1.1f, 2);
}

TEST(Market, DressesPlayersInOneSkinOfAKind) {
    TestRealm realm;
    Trader anna(realm), ben(realm);
    std::string candy = anna.Buy("workshop:s5300-candy"), bronze = anna.Buy("workshop:s5300-bronze");
    // Both skins are for the same building, so the second takes the place of the first.
    for (auto& skin : {candy, bronze}) anna.Ask("UpdateCostume", Json::Object("itemId", skin, "equip", true));
    Json seen = ben.Ask("GetCostumeByUserId", Json::Object("userId", anna.id))["data"]["items"];
    EXPECT_EQ(seen.Count(), 1);
    EXPECT_EQ(seen[0]["color"].Int(), 5);
    // The bronze skin is being worn and can't be offered. The candy one was taken off by the
    // change, which is why it can be listed below, and once listed it can't be put on.
    EXPECT_EQ(anna.Refused("ListingMarketItem", Json::Object("gameCollectionItemId", bronze, "price", 1)),
              "NOT_ALLOWED");
    EXPECT_EQ(ben.Refused("UpdateCostume", Json::Object("itemId", bronze, "equip", true)), "NOT_FOUND");
    anna.Offer(candy, 1, 7);
    EXPECT_EQ(anna.Refused("UpdateCostume", Json::Object("itemId", candy, "equip", true)), "NOT_ALLOWED");
}

TEST(Market, LetsConsumablesWorkAndCoolDown) {
    TestRealm realm;
    Trader anna(realm);
    Json shield = Json::Object("itemId", anna.Buy("workshop:c3001"), "amount", 1);
    // The second piece joins the first holding, so the id in `shield` stands for both.
    anna.Buy("workshop:c3001");
    Json answer = anna.Ask("UsingConsumable", shield);
    // Two hours in milliseconds.
    EXPECT_EQ(answer["shieldExpired"].Long(), realm.clock.Now() + 7200'000);
    EXPECT_EQ(answer["data"]["configId"].Int(), 3001);
    // One piece is left, but it can't be used right after the first. A day later it can.
    EXPECT_EQ(anna.Refused("UsingConsumable", shield), "LIMIT_REACHED");
    realm.clock.Advance(86400);
    anna.Ask("UsingConsumable", shield);
    // The holding goes away with its last piece.
    EXPECT_TRUE(anna.Items().Empty());
    Json strong = Json::Object("itemId", anna.Buy("workshop:c3003"), "amount", 1);
    EXPECT_EQ(anna.Refused("UsingConsumable", strong), "REQUIREMENT_MISSING");
    Json whistle = Json::Object("itemId", anna.Buy("workshop:c2001"), "amount", 1);
    EXPECT_EQ(anna.Refused("UsingConsumable", whistle), "NOT_ALLOWED") << "nobody is training";
}

TEST(Market, KnowsItsLargestOwnersAndWhatIsTraded) {
    TestRealm realm;
    Trader anna(realm), ben(realm);
    ben.Buy("workshop:s5300-candy");
    // Puts the purchases on two different days, which the graph below needs.
    realm.clock.Advance(86400);
    for (int i = 0; i < 3; i++) anna.Buy("workshop:s5300-candy");
    Json owners = ben.Ask("GetMarketStatisticsTopOwner", Json::Object("top", 100))["results"];
    ASSERT_EQ(owners.Count(), 2);
    EXPECT_EQ(owners[0]["gameAccountId"].Text(), anna.id);
    // Three of the four items there are.
    EXPECT_EQ(owners[0]["pc"].Int(), 75);
    Json week = ben.Ask("GetMarketStatistics", Json::Object("type", "CHART_VOLUME", "limit", 7))["results"];
    ASSERT_EQ(week.Count(), 7);
    // Seven points end with today at 6, so 5 is yesterday with one sale at 40. Today has three,
    // 120 in all, which is 200 percent more.
    EXPECT_EQ(week[5]["value"].Int(), 40);
    EXPECT_EQ(week[6]["changePtc"].Int(), 200);
}

TEST(Market, BattlesBringRubiesUpToALimit) {
    TestRealm realm;
    Trader anna(realm);
    int before = anna.Rubies();
    auto win = [&] {
        anna.Change([](ServerPlayer& player) { player.Did("MULTIPLAYER_BATTLE", 1, Json::Object("stars", 3)); });
    };
    win();
    EXPECT_EQ(anna.Rubies(), before) << "the market isn't open yet";
    EXPECT_EQ(anna.Ask("GetBattleRubyMeta")["dailyLimit"].Int(), 0);
    // This level opens the market, and from here on wins bring rubies.
    anna.Change([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 5; });
    for (int i = 0; i < 6; i++) win();
    // A win brings 15, as the last check shows, so six would make 90; the limit stops them at 60,
    // which four wins reach.
    EXPECT_EQ(anna.Rubies(), before + 60);
    EXPECT_TRUE(anna.Ask("GetBattleRubyMeta")["showPopup"].Bool());
    // A new day starts the limit afresh, so the next win pays its full 15 again.
    realm.clock.Advance(86400);
    win();
    EXPECT_EQ(anna.Rubies(), before + 75);
}

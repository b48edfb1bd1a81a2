/*
 * Plays live events from the client's side: a test player sends requests to a realm of her own,
 * deeds are reported straight to the server, and answers, pushes and balances are compared. Time
 * moves when a test advances the clock, in seconds, while the times in answers are milliseconds.
 * Tests usually wait until the calendar brings an event, score in it, then step past its end. Ends
 * are noticed when the player asks for something, so a question whose answer is dropped is there
 * for what it sets off. Balances are read just before the step that pays, so that the difference
 * is that payment alone.
 */
#include "server/subjects/Events.h"

#include "base/net/PurchaseToken.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"

namespace {
// The framework builds a new fixture for each test, so no clock, purse or event state passes from
// one to the next.
struct EventsTest : ::testing::Test {
    // Purchase tokens in the tests are made with the same store key. A change here has to be made
    // there too.
    TestRealm realm{{.storeKey = "key"}};
    // Stands after the realm because members are built in this order and she needs a finished one.
    TestPlayer anna{realm};

    // Asks again at each call, so the result is a snapshot that later requests don't update. An
    // event that isn't listed gives an empty value, which tests use to see that it is gone.
    Json Event(const std::string& key) {
        Json all = anna.Ask("GetAllEvents")["items"];
        for (auto& event : all.Items())
            if (event["key"].Text() == key) return event;
        return {};
    }
    void WaitFor(const std::string& key) {  // not longer than one round of the calendar
        // Goes in whole days, so an event that wasn't active before is found somewhere in its
        // first day, not at its exact start. One that is active already leaves the clock alone. If
        // none comes in 400 days the loop just ends, and the test fails at its next check.
        for (int i = 0; i < 400 && !Event(key)["active"].Bool(); i++) realm.clock.Advance(86'400);
    }
    void Did(const std::string& deed, int amount, const Json& about = {}) {
        anna.Change([&](ServerPlayer& player) { player.Did(deed, amount, about); });
    }
    // Claims each such letter in the list. Without one it does nothing, so the caller has to check
    // the balance afterwards.
    void ClaimPrize() {  // which a letter brings
        Json letters = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"];
        for (auto& letter : letters.Items())
            if (letter["message"].Text() == "event_prize_won") {
                EXPECT_LT(letter["time"].Long(), realm.clock.Now()) << "it is as old as the event's end";
                anna.Ask("ClaimMessageReward", Json::Object("messageId", letter["id"]));
            }
    }
    int Items(const std::string& id) { return anna.Get<PurseState>().items.Get(id, 0); }
};
}  // namespace

TEST_F(EventsTest, RacesCountDeedsPayEachLevelOnceAndThePlaceAtTheEnd) {
    WaitFor("steal_cash_event");
    anna.Ask("GetAllEvents");
    Json gold = Json::Object("type", "cash");
    Did("STEAL", 500, Json::Object("type", "elixir"));
    // Cash counts in this race and elixir doesn't: the total becomes 2500, not 3000. The first
    // level takes 2000 of it, and the other 500 go towards the second, which is therefore still
    // refused below.
    Did("STEAL", 2500, gold);
    EXPECT_EQ(anna.Pushed("UPDATE_EVENT")["data"].Write(), R"({"totalValue":2500,"lastLevel":2,"value":500})");
    Json meta = Event("steal_cash_event")["meta"];
    EXPECT_EQ(meta["rewards"][0]["value"].Int(), 2000);
    EXPECT_EQ(meta["rewards"][1]["value"].Int(), 500);

    Json first = Json::Object("level", 1);
    EXPECT_EQ(anna.Refused("StealCashEvent/ClaimReward", Json::Object("level", 2)), "REQUIREMENT_MISSING");
    EXPECT_EQ(anna.Ask("StealCashEvent/ClaimReward", first)["items"].Count(), 1);
    EXPECT_EQ(anna.Refused("StealCashEvent/ClaimReward", first), "ALREADY_DONE");

    // The whole track, and first on the board.
    Did("STEAL", 100'000'000, gold);
    // Anna is the one player who joined this realm, so the other two rows are the server's own
    // players.
    Json board = anna.Ask("StealCashEvent/GetLeaderboard", Json::Object("limit", 3));
    EXPECT_EQ(board["currentPosition"].Int(), 1);
    EXPECT_EQ(board["items"].Count(), 3);
    EXPECT_EQ(board["items"][0]["foreignId"].Text(), anna.id);

    int64_t sapphires = anna.Get<PurseState>().sapphires;
    // Four days lead past the end but not past the grace period, in which a level that was reached
    // can still be claimed.
    realm.clock.Advance(4 * 86'400);
    EXPECT_TRUE(Event("steal_cash_event")["meta"]["inGracePeriod"].Bool());
    ClaimPrize();
    EXPECT_EQ(anna.Get<PurseState>().sapphires, sapphires + 300);  // the first place
    anna.Ask("StealCashEvent/ClaimReward", Json::Object("level", 2));
    // Counted after levels 1 and 2 were claimed by hand, so the one more below comes from the
    // levels that were left.
    int chests = Items("4g2gjvs6pmpw");
    realm.clock.Advance(86'400);
    EXPECT_FALSE(Event("steal_cash_event")["active"].Bool());
    EXPECT_EQ(Items("4g2gjvs6pmpw"), chests + 1);  // what wasn't claimed came by itself
    // Another day and another question must not pay the same levels twice.
    realm.clock.Advance(86'400);
    Event("steal_cash_event");
    EXPECT_EQ(Items("4g2gjvs6pmpw"), chests + 1);
    EXPECT_EQ(anna.Refused("StealCashEvent/ClaimReward", Json::Object("level", 3)), "EVENT_HAS_ALREADY_ENDED");
}

TEST_F(EventsTest, WhatWasDoneInTimeCountsWheneverThePlayerReturns) {
    // The upgrade starts 6 hours before the end and takes one, so it is done in time in both
    // rounds. The player returns 6 hours after the end in the first round and 74 in the second.
    for (int hours : {12, 80}) {
        WaitFor("power_event");
        realm.clock.Advance(double(Event("power_event")["endsAt"].Long() - realm.clock.Now()) / 1000 - 6 * 3600);
        anna.Change([](ServerPlayer& player) { Processes::Start(player, "UPGRADE", "s1", 3600); });
        realm.Leave(anna.id);
        realm.clock.Advance(hours * 3600);
        realm.Join(anna.id);
        EXPECT_GT(anna.Ask("PowerEvent/GetLeaderboard")["currentScore"].Int(), 0) << hours;
        // Leaves this run behind, so that the next WaitFor finds a later one, whose score starts
        // anew.
        realm.clock.Advance(10 * 86'400);
    }
    WaitFor("power_event");
    // The reverse case: the upgrade is done an hour before the next run begins, and the player
    // returns 10 hours into it. Counting by the time of return would wrongly give points here.
    realm.clock.Advance(double(Event("power_event")["nextAt"].Long() - realm.clock.Now()) / 1000 - 2 * 3600);
    anna.Change([](ServerPlayer& player) { Processes::Start(player, "UPGRADE", "s1", 3600); });
    realm.Leave(anna.id);
    realm.clock.Advance(12 * 3600);
    realm.Join(anna.id);
    EXPECT_EQ(anna.Ask("PowerEvent/GetLeaderboard")["currentScore"].Int(), 0) << "it hadn't begun by then";
}

TEST_F(EventsTest, HolidayTokensBecomePointsAndThePassBringsWhatWasMissed) {
    WaitFor("xmas_tree_event");
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 1000); });
    Did("MULTIPLAYER_BATTLE", 1);
    EXPECT_EQ(Items("110"), 3);
    for (int i = 0; i < 6; i++) Did("CAMPAIGN_MISSION", 1);
    EXPECT_EQ(anna.Pushed("ReceiveItems")["data"][0]["itemId"].Text(), "110");
    int points = 0;
    // Adds up what each answer reports and compares the sum with the event's total, so the test
    // doesn't depend on how much a single one brings.
    for (int i = 0; i < 15; i++) points += anna.Ask("XmasTree/Redeem")["modifier"].Int();
    EXPECT_EQ(anna.Refused("XmasTree/Redeem"), "NOT_ENOUGH_RESOURCES");
    EXPECT_EQ(Event("xmas_tree_event")["meta"]["totalValue"].Int(), points);

    Json first = Json::Object("key", "xmas_tree_event", "level", 1);
    EXPECT_EQ(anna.Ask("XmasTree/ClaimReward", first)["items"].Count(), 1);
    // Level 1 was claimed without the pass, so its second item is pushed at the purchase. Level 2
    // is claimed afterwards and brings both items in one answer.
    anna.Ask("XmasTree/BuyPremium");
    EXPECT_EQ(anna.Pushed("ReceiveItems")["data"][0]["itemId"].Text(), "92");
    EXPECT_EQ(anna.Refused("XmasTree/BuyPremium"), "ALREADY_DONE");
    first.Set("level", 2);
    EXPECT_EQ(anna.Ask("XmasTree/ClaimReward", first)["items"].Count(), 2);
}

TEST_F(EventsTest, NewPlayersGrowAndGetTheRestWhenTheirTimeIsOver) {
    // Power that reaches the purse counts by itself, with no deed reported: 60 power are 60
    // points.
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 60); });
    EXPECT_EQ(Event("new_player_event")["meta"]["totalValue"].Int(), 60);
    EXPECT_EQ(anna.Pushed("UPDATE_BIG_EVENT")["lastLevel"].Int(), 2);
    // Made from the same order, product and purchase time as the receipt below. The late order has
    // another id and so needs a token of its own.
    std::string token = PurchaseToken("key", "order", "new_player_premium", "1");
    Json order = Json::Object("receipt", Json::Object("orderId", "order", "productId", "new_player_premium",
                                                      "purchaseTime", "1", "purchaseToken", token));
    anna.Ask("NewPlayerEvent/BuyPremium", order);
    EXPECT_TRUE(Event("new_player_event")["meta"]["hasPremium"].Bool());
    realm.clock.Advance(15 * 86'400);
    // This question comes before the push is read, as it lets the server notice that her time is
    // over. The reward that is left has two items because she has premium.
    EXPECT_TRUE(Event("new_player_event").IsNone());
    Json left = anna.Pushed("REMOVE_EVENT")["data"]["rewards"];
    EXPECT_EQ(left.Count(), 1);
    EXPECT_EQ(left[0]["items"].Count(), 2);

    // Who was still in the store then has paid for sapphires.
    int64_t sapphires = anna.Get<PurseState>().sapphires;
    Json late = order["receipt"];
    late.Set("orderId", "late");
    late.Set("purchaseToken", PurchaseToken("key", "late", "new_player_premium", "1"));
    anna.Ask("NewPlayerEvent/BuyPremium", Json::Object("receipt", late));
    EXPECT_EQ(anna.Get<PurseState>().sapphires, sapphires + 500);
}

TEST_F(EventsTest, TheDiceMoveRoundTheBoardAndTheCardsEndWithOnePrize) {
    anna.Change([](ServerPlayer& player) {
        Purse::Grant(player, ResourceType::Gold, 100'000);
        player.Edit<HomeState>().buildings[0].level = 3;
    });
    int bonusGames = 0, weapons = 0;
    for (int i = 0; i < 50; i++) {
        // The two values are set from left to right, so the position is read before the roll
        // changes it.
        Json before = Event("gem_dice_roll_event")["meta"], roll = anna.Ask("GemDiceRollEvent/Roll");
        int value = roll["value"].Int();
        // Fields are numbered from 1 to 10. From field 9 a roll of 4 gives (9 - 1 + 4) % 10 + 1 =
        // 3.
        EXPECT_EQ(roll["meta"]["currentPosition"].Int(), (before["currentPosition"].Int() - 1 + value) % 10 + 1);
        if (!roll["meta"]["bonus"]["active"].Bool()) continue;
        bonusGames++;
        EXPECT_EQ(anna.Refused("GemDiceRollEvent/Roll"), "NOT_ALLOWED");
        Json drawn;
        // Turns over one card after the other until one brings the prize, with nine slots at most.
        for (int slot = 0; slot < 9 && drawn["rewardItem"].IsNone(); slot++) {
            drawn = anna.Ask("GemDiceRollEvent/Draw", Json::Object("index", slot));
            // The same card again tells whether the game goes on: while it does, the card is
            // already done; after the prize no card may be drawn at all.
            EXPECT_EQ(anna.Refused("GemDiceRollEvent/Draw", Json::Object("index", slot)),
                      drawn["rewardItem"].IsNone() ? "ALREADY_DONE" : "NOT_ALLOWED");
        }
        EXPECT_EQ(drawn["rewardItem"]["item"].Text(), drawn["item"]["itemId"].Text());
        if (drawn["rewardItem"]["itemType"].Text() != "weapon") continue;
        weapons++;
        EXPECT_EQ(drawn["rewardItem"]["level"].Int(), 5) << "as the cards show it";
    }
    // Both kinds of prize must have come up in the 50 rolls, or the check of the weapon's level
    // would have proved nothing.
    EXPECT_GT(bonusGames, weapons);
    EXPECT_GT(weapons, 0);
    EXPECT_EQ(anna.Refused("GemDiceRollEvent/Roll"), "LIMIT_REACHED");

    realm.clock.Advance(7 * 86'400);
    // The rolling is done in the condition, where an empty text means that the roll was accepted.
    // It stops at the first refusal, which has to be an open card game for the last check to hold.
    for (int i = 0; i < 50 && anna.Refused("GemDiceRollEvent/Roll").empty(); i++) {
    }
    realm.clock.Advance(7 * 86'400);
    EXPECT_TRUE(Event("gem_dice_roll_event")["meta"]["bonus"]["active"].Bool()) << "a game that was won stays";
}

TEST_F(EventsTest, WavesCostCoinsThatComeBack) {
    anna.Change([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 3; });
    WaitFor("defense_event");
    Json mission = Json::Object("defenseId", "7");
    // Asks the server at each call, so coins that came back in the meantime are counted.
    auto coins = [&] { return Event("defense_event")["meta"]["coins"]["current"].Int(); };
    EXPECT_EQ(coins(), 3);
    anna.Ask("StartDefenseMission", mission);
    EXPECT_EQ(coins(), 2);
    realm.clock.Advance(100);
    Json answer = anna.Ask("DefenseMissionProgress", Json::Object("wavesCleared", 4, "seconds", 60));
    EXPECT_EQ(answer["event"]["meta"]["bestWave"].Int(), 4);
    EXPECT_EQ(answer["event"]["meta"]["bestTime"].Int(), 60);
    EXPECT_EQ(anna.Ask("DefenseEvent/GetLeaderboard", Json::Object("limit", 100))["currentScore"]["wave"].Int(), 4);
    EXPECT_EQ(anna.Ask("DefenseEvent/ClaimReward", Json::Object("wave", 3))["item"]["amount"].Int(), 20);
    EXPECT_EQ(anna.Refused("DefenseEvent/ClaimReward", Json::Object("wave", 3)), "ALREADY_DONE");
    EXPECT_EQ(anna.Refused("DefenseEvent/ClaimReward", Json::Object("wave", 6)), "REQUIREMENT_MISSING");
    // Four hours bring back the one coin that was spent, from 2 to 3.
    realm.clock.Advance(14'400);
    EXPECT_EQ(coins(), 3);
    anna.Ask("StartDefenseMission", mission);
    anna.Ask("StartDefenseBattle");
    // Her line breaks 70 seconds into the battle, and the hour she is away must not count as time
    // she held out. The tries last 60, 70, 75 and 80 seconds, each longer than the one before,
    // since a best time wouldn't show a shorter one.
    realm.clock.Advance(70);
    realm.Leave(anna.id);
    realm.clock.Advance(3600);
    realm.Join(anna.id);
    EXPECT_EQ(Event("defense_event")["meta"]["bestTime"].Int(), 70) << "until the line broke";
    EXPECT_EQ(coins(), 2);
    // No battle is started after this, so joining again gives the coin back.
    anna.Ask("StartDefenseMission", mission);
    realm.Join(anna.id);
    EXPECT_EQ(coins(), 2) << "nobody had come yet";
    // The inner request runs first and takes a coin. Leaving with the openedAt of that same start
    // returns it.
    anna.Ask("LeaveMatchmaking", Json::Object("openedAt", anna.Ask("StartDefenseMission", mission)["openedAt"]));
    EXPECT_EQ(coins(), 2) << "the answer came too late";
    anna.Ask("StartDefenseMission", mission);
    anna.Ask("StartDefenseBattle");
    realm.clock.Advance(75);
    anna.Ask("StartDefenseMission", mission);  // the first one's report never arrived
    EXPECT_EQ(Event("defense_event")["meta"]["bestTime"].Int(), 75);
    anna.Ask("StartDefenseBattle");
    realm.clock.Advance(80);
    realm.Join(anna.id);  // over another line, before anybody missed her
    EXPECT_EQ(Event("defense_event")["meta"]["bestTime"].Int(), 80);

    // The end pays the place among the server's own players, who had more time, and a day later what was left.
    anna.Change([&](ServerPlayer& player) { WaveEvents::End(player, "7", 999, 100); });
    int64_t sapphires = anna.Get<PurseState>().sapphires;
    int boosters = Items("1022");
    realm.clock.Advance(4 * 86'400);
    Event("defense_event");
    ClaimPrize();
    // 300 are for the first place, as in the other races, and 50 come from wave rewards that
    // weren't claimed.
    EXPECT_EQ(anna.Get<PurseState>().sapphires, sapphires + 300 + 50);
    EXPECT_EQ(Items("1022"), boosters + 10 + 2);
}

TEST_F(EventsTest, ADefenceThatOutlastsItsEventCountsForThePrize) {
    anna.Change([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 3; });
    WaitFor("defense_event");
    Json mission = Json::Object("defenseId", "7");
    anna.Ask("StartDefenseMission", mission);
    realm.clock.Advance(100);
    anna.Ask("DefenseMissionProgress", Json::Object("wavesCleared", 1, "seconds", 20));
    // Stops 30 seconds before the end. The defence starts there, and 60 seconds later the event
    // has been over for 30.
    realm.clock.Advance(double(Event("defense_event")["endsAt"].Long() - realm.clock.Now()) / 1000 - 30);
    anna.Ask("StartDefenseMission", mission);
    realm.clock.Advance(60);
    // Asked while the defence is still open. If the place were settled now, it would rest on the
    // single wave from before and the 999 would come too late.
    Event("defense_event");  // which the game asks for at the end
    anna.Change([&](ServerPlayer& player) { WaveEvents::End(player, "7", 999, 100); });
    int64_t sapphires = anna.Get<PurseState>().sapphires;
    ClaimPrize();
    EXPECT_EQ(anna.Get<PurseState>().sapphires, sapphires + 300);
}

TEST_F(EventsTest, AllIslandsRiseTogetherAndTheirFamiliesAreRanked) {
    realm.clock.Advance(15 * 86'400);  // the first steps are over
    WaitFor("together_we_rise");
    anna.Change([](ServerPlayer& player) {
        // The family is founded first, so that she is a member when the power comes and it counts
        // for both boards.
        Families::Found(player, {.name = "Night Owls", .tag = "owl", .flag = "round#blue#owl#gold"});
        Purse::Grant(player, ResourceType::Power, 1'000'000);
    });
    Json families = Json::Object("type", "squad");
    EXPECT_EQ(anna.Ask("TogetherWeRise/GetLeaderboard")["items"][0]["foreignId"].Text(), anna.id);
    EXPECT_EQ(anna.Ask("TogetherWeRise/GetLeaderboard", families)["items"][0]["meta"]["name"].Text(), "Night Owls");
    anna.Ask("TogetherWeRise/ClaimReward", Json::Object("level", 1));
    int cases = Items("4g2gjvs6pmpw");
    realm.clock.Advance(15 * 86'400);
    Event("together_we_rise");
    EXPECT_EQ(Items("4g2gjvs6pmpw"), cases + 1);
}

TEST_F(EventsTest, WhoJoinsAFamilySeesWhatItHasInTheShowdown) {
    anna.Change([](ServerPlayer& player) { Families::Found(player, {.name = "Night Owls", .tag = "owl"}); });
    WaitFor("alliance_event");
    // Which deed counts changes with the day, so all three are done, with details that serve each
    // of them.
    for (auto deed : {"MULTIPLAYER_BATTLE", "BOUNTY", "DAILY_JOB"})  // one of them counts today
        Did(deed, 1, Json::Object("stars", 3, "difficulty", "easy"));
    TestPlayer ben(realm);
    ben.Ask("JoinSquad", Json::Object("id", anna.Ask("HomeDataPartSquad")["squad"]["id"]));
    // Ben has done nothing yet, so points above 0 can only be the family's. All pushes are
    // searched, as joining may send him others too.
    EXPECT_TRUE(realm.sent.Any([&](auto& push) {
        return push.player == ben.id && push.body["key"].Text() == "alliance_event" &&
               push.body["data"]["points"].Int() > 0;
    }));

    ben.Change([](ServerPlayer& player) {
        for (auto deed : {"MULTIPLAYER_BATTLE", "BOUNTY", "DAILY_JOB"})
            player.Did(deed, 100, Json::Object("stars", 3, "difficulty", "easy"));
    });
    realm.Leave(ben.id);
    realm.clock.Advance(7 * 86'400);
    // The event ended while he was away and nothing has been paid to him yet. Removing him must
    // first settle it as a member, or his share of the family's place would be lost.
    anna.Ask("KickSquadMember", Json::Object("user_id", ben.id));
    EXPECT_TRUE(Contains(ben.Ask("GetMessages", Json::Object("isSystem", true)).Write(), "event_prize_won"))
        << "he was with them until the end";
}

TEST_F(EventsTest, CluesThatNobodyClaimedComeWithTheirPicture) {
    anna.Change([](ServerPlayer& player) {
        Families::Found(player, {.name = "Night Owls", .tag = "owl", .flag = "round#blue#owl#gold"});
    });
    WaitFor("xmas_challenge_event");
    realm.clock.Advance(4 * 86'400);
    Did("MULTIPLAYER_BATTLE", 2);
    Did("STEAL", 2000, Json::Object("type", "cash"));
    Did("RECRUIT", 20, Json::Object("kind", "soldier"));
    Did("DAILY_JOB", 2);
    Did("SPEED_UP", 3600);
    // One of the five clues is claimed by hand. The letter has to bring the four others and two
    // more rewards.
    anna.Ask("XmasChallengeEvent/ClaimReward", Json::Object("key", "win_battles"));
    realm.clock.Advance(14 * 86'400);
    Event("xmas_challenge_event");
    Json letters = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"], rewards;
    for (auto& letter : letters.Items())
        if (letter["title"].Text() == "xmas_challenge_event_name") rewards = letter["rewards"];
    EXPECT_EQ(rewards.Count(), 4 + 2) << rewards.Write();
}

TEST_F(EventsTest, HolidaysComeWithAPicture) {
    // Banners come with the home data that is pushed on joining, so each call joins again to get
    // the present ones.
    auto banners = [&](TestPlayer& player) {
        realm.Join(player.id);
        return player.Pushed("GetHomeData")["banners"];
    };
    WaitFor("easter_event");
    Json first = banners(anna);
    ASSERT_EQ(first.Count(), 1);
    TestPlayer ben(realm);
    EXPECT_TRUE(banners(ben).Empty()) << "everything is new to him";
    std::string picture = "/banners/" + first[0]["imageUrl"].Text();
    EXPECT_TRUE(Subjects::Web(realm, picture).starts_with("\xFF\xD8\xFF"));
    // A path that climbs out of the banner folder gets an empty answer.
    EXPECT_EQ(Subjects::Web(realm, "/banners/../attack.jpg"), "");

    // Gives her points without any deed, so that there are rewards left for the letter at the end.
    anna.Change([](ServerPlayer& player) { Events::Add(player, Events::Find(player, "easter_event"), 10'000); });
    realm.clock.Advance(16 * 86'400);
    EXPECT_TRUE(banners(anna).Empty());
    Json letter = anna.Ask("GetMessages", Json::Object("isSystem", true))["data"][0];
    EXPECT_EQ(letter["images"][0].Text(), realm.address + picture);

    // With the 16 days before, this makes 366, which leads to the holiday of the following year.
    realm.clock.Advance(350 * 86'400);
    EXPECT_NE(banners(anna)[0]["id"].Text(), first[0]["id"].Text()) << "a holiday is new each year";
}

/*
 * Takes three players through the tutorial and compares their cash: anna claims the reward and
 * fights, skips finishes at once, and usual never begins. It also checks that a reported victory
 * is accepted just once, for mission 55, while the steps are running.
 */
#include "server/subjects/FirstSteps.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

TEST(FirstSteps, GiveEverybodyTheSameStartOnce) {
    TestRealm realm;
    TestPlayer anna(realm), skips(realm), usual(realm);
    auto gold = [](TestPlayer& player) {
        int64_t amount = 0;
        player.Change([&](ServerPlayer& state) { amount = Purse::Amount(state, ResourceType::Cash); });
        return amount;
    };
    for (auto* player : {&anna, &skips}) player->Change(FirstSteps::Begin);
    EXPECT_EQ(gold(anna), gold(usual) - 1500);
    anna.Ask("TutorialReward");
    EXPECT_EQ(anna.Refused("TutorialReward"), "ALREADY_DONE");
    EXPECT_EQ(gold(anna), gold(usual));

    // The first mission's battle follows a script that nobody can compute; every other has to be fought.
    auto win = [&](TestPlayer& player, const char* mission) {
        Json attack = Json::Object("attackId", mission, "districtId", "District 0", "stars", 3, "total_progress", 100);
        realm.Handle(player.id, "StartAttackMission", attack);
        // The request claims three stars each time; it counts as won only if the server's answer
        // has them too.
        return realm.Handle(player.id, "AttackMissionProgress", attack)["stars"].Int() == 3;
    };
    anna.Change([](ServerPlayer& player) { Purse::Take(player, ResourceType::Cash, 1000); });
    EXPECT_TRUE(win(anna, "55"));
    EXPECT_EQ(anna.Pushed("GetHomeData")["player"]["battle_stars"].Int(), 0);
    int64_t treasure = realm.content.Read("missions/attack/55.json")["honey"].Long();
    EXPECT_EQ(gold(anna), gold(usual) - 1000 + treasure);
    // The steps still run for anna, so here it is the repetition that is turned down.
    EXPECT_FALSE(win(anna, "55"));
    EXPECT_FALSE(win(anna, "56"));
    // usual has never begun, so even the first mission is not accepted.
    EXPECT_FALSE(win(usual, "55"));

    // The second finish must not pay again.
    for (int again = 0; again < 2; again++) skips.Ask("TutorialFinished");
    EXPECT_EQ(gold(skips), gold(usual));
    EXPECT_FALSE(win(skips, "55"));
}

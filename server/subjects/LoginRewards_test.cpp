/*
 * Claims the login reward on thirty days running, with a second claim refused each day.
 */
#include "server/core/TestRealm.h"

TEST(LoginRewards, ComeOnceADayAndBeginAnewAfterTheLast) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json first;
    for (int day = 1; day <= 30; day++) {
        Json item = anna.Ask("ClaimDailyReward")["item"];
        if (day == 1) first = item;
        // Day 30 gets day 1's item again, so the round has 29 rewards.
        EXPECT_EQ(item["item"].Text() == first["item"].Text() && item["amount"].Int() == first["amount"].Int(),
                  day == 1 || day == 30);
        EXPECT_EQ(anna.Refused("ClaimDailyReward"), "ALREADY_DONE");
        realm.clock.Advance(86'400);
    }
}

/*
 * Checks that a creator's code is accepted and still known after joining again, and that a
 * channel's reward is paid a single time.
 */
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

TEST(Community, ACreatorIsSupportedForATime) {
    TestRealm realm;
    TestPlayer anna(realm);
    EXPECT_EQ(anna.Refused("AddCreatorCode", Json::Object("code", "NOBODY")), "invite_code_wrong");
    // Small letters and blanks around the code are forgiven.
    Json creator = anna.Ask("AddCreatorCode", Json::Object("code", " mira "));
    EXPECT_EQ(creator["code"].Text(), "MIRA");
    EXPECT_GT(creator["expiredTime"].Long(), realm.clock.Now());
    // Joining again brings fresh home data, so the check reads the stored state.
    realm.Join(anna.id);
    EXPECT_EQ(anna.Pushed("GetHomeData")["player"]["creatorCode"]["code"].Text(), "MIRA");
}

TEST(Community, AChannelPaysOnce) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json channel = anna.Pushed("GetHomeData")["subEvent"]["list"][0], claim = Json::Object("id", channel["id"]);
    EXPECT_FALSE(channel["isClaimed"].Bool());
    // The Gold that a channel grants is counted in sapphires.
    int64_t before = anna.Get<PurseState>().sapphires;
    anna.Ask("ClaimSubscriptionItem", claim);
    EXPECT_GT(anna.Get<PurseState>().sapphires, before);
    EXPECT_EQ(anna.Refused("ClaimSubscriptionItem", claim), "ALREADY_DONE");
    EXPECT_EQ(anna.Refused("ClaimSubscriptionItem", Json::Object("id", 99)), "NOT_FOUND");
}

/*
 * Checks the family model from outside: a fixture gives the player a family, server pushes or
 * canned answers change it, and the tests read back members, badges, benefits and rewards.
 * TestHome stands in for the running game, and its Wait lets time pass so that pushes and answers
 * take effect before the checks. The steps within a test build on each other, since gold, requests
 * and invitations carry over from one push to the next. Moving or removing a push therefore
 * changes the numbers expected after it.
 */
#include <gtest/gtest.h>

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyInvite.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/world/TestHome.h"

namespace {
// Sets up a family of three, in which the player has role 4, "boss" role 0 and "eve" role 5. The
// roles, the three help requests and the benefit levels are the starting point for the numbers in
// the tests below.
class FamilyModels : public testing::Test {
protected:
    FamilyModels() {
        // The JSON is written with the placeholder ME, which is replaced by the current player's
        // real id before parsing. New text in it must not contain a capital ME by chance, or that
        // would be replaced too.
        Player::SetFamily(Json::Parse(Replace(R"({"id": "f1", "name": "Owls", "completionScore": 4, "giftCount": 2,
            "members": [{"id": "ME", "status": 4}, {"id": "boss", "status": 0, "name": "Mo"}, {"id": "eve", "status": 5}],
            "helpRequests": [{"id": "h1", "userId": "boss", "helpersLimit": 2}, {"id": "h2", "userId": "eve", "helpersLimit": 2},
                             {"id": "mine", "userId": "ME", "helpersLimit": 2}],
            "benefits": [{"id": "ADA1", "level": 1}, {"id": "ALA1", "level": 2}, {"id": "BTA1", "level": 3}]})",
                                              "ME", Player::Current()->id)));
    }
    // Sends one family push and lets a tenth of a second pass, so that the caller can check the
    // result on the next line.
    void Tell(const char* push) {
        home.Push("SquadUpdated", Json::Parse(push));
        home.Wait(0.1f);
    }
    static FamilyInfo& Family() { return *Player::Family(); }
    static int Badge(const char* id) { return NotificationRegistry::Instance->NotificationLibrary.Get(id, 0); }
    FamilyBenefits& Benefits() { return *Managers::Benefits(); }

    TestHome home;
};
}  // namespace

TEST_F(FamilyModels, FollowThePushes) {
    Tell(
        R"({"type": "SquadDataUpdated", "data": {"name": "Night Owls", "familyCash": 50, "image_icon": "a", "emblem": "b"}})");
    // Joining name and emblem checks both fields at once: "Night Owls" and "b".
    EXPECT_EQ(Family().name + Family().emblem, "Night Owlsb");
    EXPECT_EQ(Family().goldCoins, 50);
    Tell(
        R"({"type": "SquadDataUpdated", "data": {"familyCash": 10, "type": 2, "min_power": 0, "power": {"current": 9}}})");
    // familyCash is added to the gold and does not replace it: 50 + 10 = 60. The power of 9 brings
    // the sum to 69.
    EXPECT_EQ(Family().goldCoins + Family().power, 69);
    EXPECT_FALSE(Family().IsOpen());
    Tell(R"({"type": "PerkBoost", "perkId": "nobody's", "data": {"boostPrice": 30}})");
    // The boost price is taken from the gold, 60 - 30 = 30, even though the family has no perk
    // with this id.
    EXPECT_EQ(Family().goldCoins, 30);
    Tell(R"({"type": "updatemember", "data": {"id": "new"}})");  // no such kind
    Tell(R"({"type": "UpdateMember", "data": {"id": "eve", "status": 3}})");
    Tell(R"({"type": "AddMember", "data": {"id": "zoe"}})");
    // The three members of the fixture and zoe; the push for eve changed an existing member and
    // added nobody.
    EXPECT_EQ(Family().members.Count(), 4);
    EXPECT_EQ(Family().OfficerCount(), 1);
    // The push gave zoe no VIP level, so the record keeps its initial 57.
    EXPECT_EQ(Family().GetMemberById("zoe")->vipLevel, 57);

    // A push that kicks the player's own id takes away the whole family, and the bonus and both
    // badges have to fall to zero with it.
    Tell(Replace(R"({"type": "kick-member", "data": {"id": "ME"}})", "ME", Player::Current()->id).c_str());
    EXPECT_FALSE(Player::hasFamily());
    EXPECT_EQ(Benefits().GetResourceProductionBonus(), 0);
    EXPECT_EQ(Badge("Family/Help") + Badge("Family/Gifts"), 0);
}

TEST_F(FamilyModels, CountWhomThePlayerCanHelp) {
    // h1 and h2 count, as others asked and still have room for helpers. The player's own request
    // does not count.
    EXPECT_EQ(Badge("Family/Help"), 2);
    EXPECT_EQ(Badge("Family/Gifts"), 2);
    Tell(R"({"type": "HelpRequestCreated", "data": {"id": "h3", "userId": "eve", "helpersLimit": 1}})");
    // The same request arrives twice on purpose: a known id must not be counted again, so the
    // badge goes from 2 to 3 and not to 4.
    Tell(R"({"type": "HelpRequestCreated", "data": {"id": "h3", "userId": "eve", "helpersLimit": 1}})");
    EXPECT_EQ(Badge("Family/Help"), 3);
    // With a limit of 1, the help of boss leaves no room, as 1 < 1 is false.
    Tell(R"({"type": "HelpRequestUpdated", "data": {"requestId": "h3", "userId": "boss"}})");  // now it's full
    EXPECT_EQ(Badge("Family/Help"), 2);
    Tell(R"({"type": "HelpRequestModified", "data": {"requestId": "h3", "processFinished": true}})");
    // h1 is finished as well, which leaves h2 as the one request that the player can help with.
    Tell(R"({"type": "HelpRequestModified", "data": {"requestId": "h1", "processFinished": true}})");
    EXPECT_EQ(Badge("Family/Help"), 1);

    int tokens = Player::Inventory()->GetItemCount("4");
    // The answer rewards h2 with 3 and also names an id the family does not have, which must do no
    // harm.
    home.Answers("DonateHelpRequest",
                 Json::Parse(R"({"success": true, "requests": [{"id": "h2", "creditReward": 3}, {"id": "gone"}]})"));
    Family().RespondToAllHelpRequests();
    home.Wait();
    // The ids go out as a list, without the player's own request and without the finished ones.
    EXPECT_EQ(home.Asked("DonateHelpRequest")["requestId"].Write(), R"(["h2"])");
    EXPECT_EQ(Player::Inventory()->GetItemCount("4"), tokens + 3);
    EXPECT_EQ(Badge("Family/Help"), 0);
    EXPECT_EQ(Family().helpRequests.Count(), 1);
}

TEST_F(FamilyModels, KnowRolesAndWhoMayLead) {
    EXPECT_FALSE(AllianceRoles::canKickMember(5));
    EXPECT_TRUE(AllianceRoles::RoleAIsMoreImportantThanRoleB(0, 1));
    // Equal roles are not more important than each other; the comparison is strict.
    EXPECT_FALSE(AllianceRoles::RoleAIsMoreImportantThanRoleB(4, 4));
    EXPECT_EQ(AllianceRoles::MemberStatusToString(6), "");

    // The day is in milliseconds, like last_login, while the remaining time that CanTakeOver
    // reports through left is in seconds.
    int64_t now = TimeHelper::GameTimestamp(), day = 24 * 3600 * 1000, left;
    bool online;
    auto boss = Family().GetBoss();
    Family().GetCurrentPlayerMemberInfo()->status = 1;  // who has take-over settings
    int timeout = Player::Current()->familyOvertakeSettings()->inactiveGodfatherTimeout;
    boss->last_login = now - 4 * day;
    EXPECT_FALSE(Family().CanTakeOver(left, online));
    // After 4 days away the result is a fixed number: 5 days are 432000 seconds, and one more is
    // added. At 6 days, below, the real remaining time is reported instead.
    EXPECT_EQ(left, 432001);
    boss->last_login = now - 6 * day;
    EXPECT_FALSE(Family().CanTakeOver(left, online));
    // 6 * day / 1000 turns milliseconds into 518400 seconds. The tolerance of 2 allows for the
    // clock running on during the test.
    EXPECT_NEAR(left, timeout - 6 * day / 1000, 2);
    // 1000LL makes the product 64 bits wide; as an int it would overflow for a timeout of more
    // than about 24 days. The extra day puts the login clearly past the limit.
    boss->last_login = now - timeout * 1000LL - day;
    EXPECT_TRUE(Family().CanTakeOver(left, online));
    boss->isOnline = true;
    // A boss who is online cannot be replaced, however old the last login is.
    EXPECT_FALSE(Family().CanTakeOver(left, online));
    EXPECT_TRUE(online);
    Family().SetNewBoss();
    EXPECT_EQ(Family().GetBoss()->id, Player::Current()->id);
    // The former boss stays in the family and drops to role 5.
    EXPECT_EQ(boss->status, 5);
}

TEST_F(FamilyModels, AddUpWhatBenefitsAreWorth) {
    EXPECT_FLOAT_EQ(Benefits().GetResourceProductionBonus(), 0.05f);  // 0.02 and 0.03
    EXPECT_FLOAT_EQ(Benefits().GetBuildingTimeDiscount(), 0.12f);
    // The discount applied to a time: 1000 * 0.12 = 120, which is the part saved and not the time
    // left.
    EXPECT_FLOAT_EQ(Benefits().GetBenefitValueReducedTime(BenefitActionType::BUILD_TIME, 1000), 120);
    float last;
    Benefits().GetTotalBenefitValue(BenefitActionType::BUILD_TIME, last);
    // The total is the return value; the out parameter gets the share of the last step alone, 0.06
    // of the 0.12.
    EXPECT_FLOAT_EQ(last, 0.06f);
    EXPECT_TRUE(Benefits().CanRequestHelp(Velmo::Building::HRProcessType::Building));
    EXPECT_FALSE(Benefits().CanRequestHelp(Velmo::Building::HRProcessType::Troops));
    // INT_MAX is the answer when no tier offers the action, so that a comparison with a real tier
    // fails.
    EXPECT_EQ(Benefits().GetMinimumTier("TARGET_LINK"), INT_MAX);

    int points, required, tier, next;
    Family().completionScore = 12;  // beyond the last tier
    Benefits().GetBenefitTierInfo(points, required, tier, next);
    // Of the 12 points, 2 count towards the current tier, so the earlier tiers have used up 10.
    EXPECT_EQ(Format("{0}/{1} {2} {3}", points, required, tier, next), "2/100 3 4");
    Tell(
        R"({"type": "ContributeFamilyBenefit", "id": "ALA1", "level": 3, "completionScore": 1, "benefitCooldown": 77})");
    // Raising ALA1 from level 2 to 3 brings the bonus from 0.05 to 0.1.
    EXPECT_FLOAT_EQ(Benefits().GetResourceProductionBonus(), 0.1f);
    EXPECT_EQ(Benefits().GetBranch("economy")->unlockTime, 77);
    Benefits().GetBenefitTierInfo(points, required, tier, next);
    EXPECT_EQ(Format("{0}/{1} {2} {3}", points, required, tier, next), "1/3 1 2");
}

TEST_F(FamilyModels, ShowEachInvitationOnce) {
    home.Answers("SquadData", Json::Parse(R"({"success": true, "id": "f9", "name": "Otters"})"));
    // Pushes one invitation for each id and returns the family id last asked for, which tells
    // whose invitation is being handled. For "1 2" the families are f1 and f2.
    auto invite = [&](const char* ids) {
        Json list = Json::List();
        for (auto& id : Split(ids, ' '))
            list.Add(Json::Object("invitation_id", id, "type", "invite", "squad", Json::Object("id", "f" + id)));
        home.Push("GetSquadInvites", Json::Object("invites", list));
        home.Wait();
        return home.Asked("SquadData")["id"].Text();
    };
    EXPECT_EQ(invite("1 2"), "");  // has a family
    Player::SetFamily({});
    Network::Ask("GetPlayerProfile", {},
                 Free([](HandledNetworkResponse&) {}));  // unanswered, it holds up no invitation
    EXPECT_EQ(invite("1 2 3"), "f2");
    // Pushing the same list again must not move on to f3 while the window for f2 still waits.
    EXPECT_EQ(invite("1 2 3"), "f2");  // the next one waits for the answer
    home.Window<UIWindowFamilyInvite>()->Close();
    MessageHelper::CheckForNewInvites();
    home.Wait();
    home.Window<UIWindowFamilyInvite>()->Close();
    EXPECT_EQ(home.Asked("SquadData")["id"].Text(), "f3");
    // 1 to 3 are known by now, so the new invitation is the one that gets asked about.
    EXPECT_EQ(invite("1 2 3 4"), "f4");
}

TEST_F(FamilyModels, TakeRewards) {
    int before = Player::Inventory()->GetItemCount("1021");
    home.Push("ReceiveItems", Json::Parse(R"({"data": [{"amount": 3}, {"itemId": 1021, "amount": 3}, {"itemId": "1021"},
        {"itemType": "building", "itemId": "40011", "building": {"uniqId": "u7"}}]})"));
    home.Wait(0.1f);
    // 3 from the entry with a numeric id and 1 from the entry with a text id and no amount. The
    // entry without an id adds nothing here.
    EXPECT_EQ(Player::Inventory()->GetItemCount("1021"), before + 4);
    EXPECT_EQ(Player::Current()->specialBuildings.Last()->uniqueId, "u7");

    int weapons = Player::Inventory()->GetItemCount("50000", CollectionItemType::weapon);
    RewardItemUtility::AddAttachment("", 1, "common", 50000, "weapon", true, {}, "");
    EXPECT_EQ(Player::Inventory()->GetItemCount("50000", CollectionItemType::weapon), weapons + 1);
    // Each row names two ids that must share a picture: VIP item 206 looks like 201, 9 like 200,
    // and for gems the id makes no difference.
    for (auto& [type, id, same] : std::initializer_list<std::tuple<const char*, const char*, const char*>>{
             {"vip_items", "206", "201"}, {"vip_items", "9", "200"}, {"gems", "1", "2"}})
        EXPECT_EQ(RewardItemUtility::GetItemVisual(type, id), RewardItemUtility::GetItemVisual(type, same));
    EXPECT_TRUE(RewardItemUtility::GetItemVisual("resources", "gold"));
    EXPECT_FALSE(RewardItemUtility::GetItemVisual("resources", "gems"));
}

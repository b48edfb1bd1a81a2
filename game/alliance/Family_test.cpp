/*
 * Plays one run through family life against the test server: joining, being helped and helping,
 * receiving units, rising in rank, inviting and leaving. Client describes the family as the game
 * holds it and Truth as the server holds it, in the same format, so one string comparison checks
 * all the figures at once. Answers arrive later than the requests, so the steps wait with Await
 * for an effect before building on it. The order matters: the help request needs the family joined
 * before it, and inviting needs the rank gained before it.
 */
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/ProcessesManager.h"
#include "game/boot/StartRoad.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/subjects/Families.h"

namespace {
class FamilyRoad : public StartRoad {
protected:
    FamilyRoad() : StartRoad("family") {}

    static Shared<FamilyInfo> Family() { return Player::Family(); }
    static HandledNetworkAsyncRequests& Ask() { return *Network::HandledRequest(); }
    static Ptr<FamilyHideout> Hideout() { return As<FamilyHideout>(FamilyInfo::Hideout()); }
    // Counts the item with id "4", the same one that UIFamilyBenefitsInfo::OnButtonDonate adds its
    // chips to.
    static int Tokens() { return Player::Inventory()->GetItemCount("4"); }

    // Waits first until home is gone, since the old scene would still satisfy IsHome and the
    // second wait would end at once. The id must stay the same, or the later checks would look at
    // another player. A failed assertion leaves this method, not the whole test.
    void Restart() {
        std::string before = Player::Current()->id;
        MainSceneHandler::RestartGameStatic();
        ASSERT_TRUE(Await([] { return !IsHome(); }));
        ASSERT_TRUE(Await(IsHome));
        ASSERT_EQ(Player::Current()->id, before);
    }
    // What both sides say about the player's family.
    std::string Client() {
        int units = 0;
        for (auto& troop : Hideout()->troops) units += troop.amount;
        return Format("{0}: {1} members, role {2}, {3} tokens, {4} units, {5} benefits", Family()->name,
                      Family()->members.Count(), Player::getMyStatusInFamily(), Tokens(), units,
                      Managers::Benefits()->benefits.Count());
    }
    // Change has to run the lambda before it returns, as truth is read straight after. The 3 is
    // fixed here while Client counts its benefits, so equal strings also prove that the client
    // holds exactly three.
    std::string Truth() {
        std::string truth;
        Change([&](ServerPlayer& player) {
            auto& family = *Families::Of(player);
            int units = 0;
            for (auto& troop : FamilyHelp::Troops(player)) units += troop.amount;
            truth = Format("{0}: {1} members, role {2}, {3} tokens, {4} units, 3 benefits", family.name,
                           family.members.Count(), Families::Edit(player).Member(player.id)->status,
                           Purse::Items(player, "4"), units);
        });
        return truth;
    }
};
}  // namespace

TEST_F(FamilyRoad, LeadsThroughANeighboursFamily) {
    Serve();
    Begin();
    Enter();
    Change([](ServerPlayer& player) {  // work that is worth helping with, and a hideout with a roof
        Processes::Start(player, "UPGRADE", "s1", 7200);
        for (auto& building : player.Edit<HomeState>().buildings) building.isRepaired = true;
    });
    Restart();
    EXPECT_FALSE(Player::hasFamily());

    std::string open;
    // The answer fills open by reference, so the test waits below until an id is there; the first
    // family found is the one to join.
    Ask().RequestSquadSearch(
        10, 0, "", Free([&](HandledNetworkResponse& answer) { open = answer.responseObject["data"][0]["id"].Text(); }));
    ASSERT_TRUE(Await([&] { return !open.empty(); }));
    Ask().RequestSquadJoin(open);
    ASSERT_TRUE(Await(Player::hasFamily));
    EXPECT_EQ(Client(), Truth());

    // Is helped, and helps.
    auto headquarters = Player::PrimaryWorld()->GetBuildingById(Rules::Headquarters);
    EXPECT_TRUE(headquarters->isUpgradeHelpReqPossible());
    headquarters->OnAskForHelpRequest();
    auto secondsLeft = [&] { return headquarters->upgradeProcess->secondsLeft(); };
    // 7200 - 3 * 120 is 6840, so the upgrade has to lose more than six minutes, far more than the
    // wait itself should take off.
    ASSERT_TRUE(Await([&] { return secondsLeft() < 7200 - 3 * 120; }));
    Change([&](ServerPlayer& player) {
        // Both sides count down and are read at slightly different moments, so a difference of up
        // to 60 seconds passes.
        EXPECT_NEAR(Processes::SecondsLeft(player, *Processes::On(player, "s1")), secondsLeft(), 60);
    });
    EXPECT_FALSE(headquarters->isUpgradeHelpReqPossible());
    EXPECT_GT(FamilyInfo::_helpRequestCount, 0);
    Family()->RespondToAllHelpRequests();
    ASSERT_TRUE(Await([] { return Tokens() > 0; }));
    EXPECT_EQ(FamilyInfo::_helpRequestCount, 0);

    // Gets units.
    Ask().RequestUnitDonation("Anybody?", false);
    ASSERT_TRUE(Await([] { return !Hideout()->troops.Empty(); }));
    EXPECT_EQ(GameUI::rewardNotificationManager()->lastMessage, "Your family has sent you reinforcements.");

    // Rises until inviting is allowed, and invites.
    EXPECT_FALSE(AllianceRoles::canRespondToFamilyJoinRequests());
    std::string me = Player::Current()->id, boss = Family()->GetBoss()->id;
    // The promotions are handed to the server in the boss's name, as the player has no right to
    // them; the client learns of the new rank later, hence the wait.
    server->With([&](Realm& realm) {
        for (int i = 0; i < 3; i++) realm.Handle(boss, "PromoteSquadMember", Json::Object("user_id", me));
    });
    ASSERT_TRUE(Await([] { return AllianceRoles::canRespondToFamilyJoinRequests(); }));
    std::string lonely;
    Ask().Request("GetRecommendedUsers", New<DataPacket>(), Free([&](HandledNetworkResponse& answer) {
                      lonely = answer.responseObject["users"][0]["id"].Text();
                  }));
    ASSERT_TRUE(Await([&] { return !lonely.empty(); }));
    Ask().RequestInviteToSquad(lonely, "Soup at six");
    ASSERT_TRUE(Await([&] { return Player::ThisMemberIsParOfMySquad(lonely); }));

    // Kept as text, so that the state loaded after the restart can be compared with the state
    // built up step by step.
    std::string before = Client();
    EXPECT_EQ(before, Truth());
    Restart();
    EXPECT_EQ(Client(), before);
    // Help was already asked for this upgrade, and a restart must not make it possible again.
    EXPECT_FALSE(Player::PrimaryWorld()->GetBuildingById(Rules::Headquarters)->isUpgradeHelpReqPossible());

    // The client drops its family when the answer arrives; the restart further down then shows
    // that the server has dropped it too.
    Ask().RequestLeaveSquad(Free([](HandledNetworkResponse&) { Family()->LeaveSquad(false); }));
    ASSERT_TRUE(Await([] { return !Player::hasFamily(); }));
    EXPECT_FALSE(Player::CanRequestTroops());
    Restart();
    EXPECT_FALSE(Player::hasFamily());
}

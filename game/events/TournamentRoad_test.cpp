/*
 * Plays a solo tournament from the outside, tapping through the game's own screens against a test
 * server that can be told to refuse requests. The fixture prepares a player with coins, and its
 * helpers find an entry card, pick a node on the board and bring the tournament to its end. The
 * first test takes the paid card through fight, replay, scouting and the final message. The second
 * uses the free card and lets the end come during a visit to an opponent.
 */
#include "game/alliance/war/AllianceWar.h"
#include "game/alliance/war/PopupAllianceWarVideo.h"
#include "game/data/player/Player.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UIRegisterWindow.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/world/Road.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"

namespace {
using Tournament = SoloTournament::TournamentController;

// A tournament as a player has it.
struct TournamentRoad : Road {
    TournamentRoad() : Road("tournament") {}

    void SetUp() override {
        home.Server().Run([&] {
            ServerPlayer& player = home.Server().FindPlayer(home.PlayerId());
            player.Edit<HomeState>().buildings[0].level = 4;
            // Seven coins pay for one entry: the first test expects 2 to be left after
            // registering, so the entry takes 5.
            Purse::GrantItem(player, Tournament::Coin, 7);
        });
        // The restart comes after the edits, so the game begins with the changed home and purse.
        home.Restart(1);
    }
    // So that twenty beginners win something there.
    void DisarmOpponents() {
        home.Server().Run([&] {
            for (auto& user : Tournament::Data()->users)
                home.Server().FindPlayer(user->id).Edit<HomeState>().buildings.RemoveAll(
                    [](auto& building) { return 5300 <= building.id && building.id < 5400; });
        });
    }
    // Opens the war window anew on each call and returns the first card whose useEntryCost
    // matches, or null if there is none. True picks the paid card, false the free one.
    Ptr<SoloTournament::UICard> FindCard(bool hasEntryCost) {
        AllianceWar::OpenWar(nullptr);
        home.Wait(10);
        Picture("cards");
        for (auto* card : home.root->GetAllBelow<SoloTournament::UICard>())
            if (card->useEntryCost == hasEntryCost) return card;
        return nullptr;
    }
    // Dereferences the current board, so it may be called only while Tournament::Board() is not
    // null.
    static SoloTournament::Board& Board() { return *Tournament::Board(); }
    // Lets most of the time pass at once, then sets EndsIn to 2 and waits just as long, so that
    // the end itself comes while the game is running.
    void End() {
        Pass(24 * 60);
        Tournament::EndsIn = 2;
        home.Wait(2);
        Picture("end");
    }
    void Choose(int node) {
        // The focus comes first and gets half a moment to settle, because the touch is aimed
        // through the board's camera at where the node then stands.
        Board().FocusOnNode(Board()._nodes[node]);
        home.Wait(0.5f);
        Touch(Board()._camera, Board()._nodes[node]->Object());
    }
};
}  // namespace

TEST_F(TournamentRoad, LeadsFromTheCardToTheShareOfThePlace) {
    auto card = FindCard(true);
    Tap(card->button);
    Tap("prizes");
    Tap("close");
    Tap("registerPaidButton", 2);
    EXPECT_EQ(Player::Inventory()->GetItemCount(Tournament::Coin), 2);
    DisarmOpponents();
    ASSERT_EQ(Tournament::CurrentState(), SoloTournament::State::Battle);
    home.Window<PopupAllianceWarVideo>()->AskForDataUpdate();  // as when a war begins
    home.Wait(1);
    for (auto* button : card->Object()->GetAllBelow<UIGameButton>())
        if (button->Object()->name == "info") home.Tap(button);
    home.Wait(1);
    Tap("rewards", 3);
    Tap("close");
    home.Tap(card->button);
    home.Wait(3);
    Picture("begins");
    ASSERT_TRUE(Tournament::Board());
    home.Wait(7);
    Picture("board");
    ASSERT_EQ(Board()._nodes.Count(), 10);

    Pass(60);  // another family war has begun
    Tap("close", 3);
    for (auto* war : home.root->GetAllBelow<AllianceWarVideoCard>())
        EXPECT_FALSE(war->IsActive() && war->timer->IsCompleted());
    // The card is looked up again because FindCard opens the war window anew; the earlier pointer
    // is not relied on.
    home.Tap(FindCard(true)->button);
    home.Wait(10);

    Choose(1);
    for (auto* button : SoloTournament::BoardScene::Instance->Object()->GetAllBelow<UIGameButton>())
        if (button->IsActive()) home.Tap(button);
    ASSERT_TRUE(IsInBattle());
    Picture("fight");
    Fight();
    Tap("returnButton", 7);
    ASSERT_TRUE(Tournament::Board());
    EXPECT_EQ(Tournament::AttacksMade(), 1);
    EXPECT_GT(Tournament::GetUserData(Board().SelectedNode->Data->id)->stars, 0);

    Tap("replays");
    // The position is noted while the board is showing. A refused replay must leave the home world
    // exactly there, not bring it back behind the board.
    Vector3 hidden = Player::PrimaryWorld()->Object()->Position();
    home.Refuses("GetCombatReplayByReportId", "NOT_FOUND");
    Tap("replay", 8);
    ASSERT_TRUE(Tournament::Board());
    EXPECT_EQ(Player::PrimaryWorld()->Object()->Position(), hidden);
    // With the refusal replaced, the same button has to lead into the replay, which shows that the
    // failed try left nothing blocked.
    home.Answers("GetCombatReplayByReportId", {});
    Tap("replay");
    ASSERT_TRUE(IsInBattle());
    Tap("home", 7);
    ASSERT_TRUE(Tournament::Board());
    Tap("results");
    Tap("close");

    // Moves the selection from node 1 to node 2. The check after the visit expects node 2 still to
    // be selected when the board returns.
    Tap("rightButton");
    home.Refuses("SoloTournament/Scout", "NOT_FOUND");
    Tap("scout", 8);
    ASSERT_TRUE(Tournament::Board());  // the player is still there
    home.Answers("SoloTournament/Scout", {});
    Tap("scout", 8);
    ASSERT_TRUE(WorldSettingsData::Current().isVisit);
    Tap("home", 7);
    ASSERT_TRUE(Tournament::Board());
    EXPECT_EQ(Board().SelectedNode, Board()._nodes[2]);

    int share = Tournament::LootShare()->cash;
    EXPECT_GT(share, 0);
    Tap("close", 3);
    EXPECT_FALSE(Tournament::Board());
    SimpleCamera::Instance->TargetCommandCenter();
    home.Wait(3);
    Picture("banner");

    SoloTournament::BoardScene::Load(false);
    home.Wait(4);
    Choose(3);
    auto attack = Board()._nodes[3]->_attackButton;
    EXPECT_TRUE(attack->IsSelfActive());
    // The board stays open here: the change of EndsIn alone must hide the attack button, without a
    // reload.
    Tournament::EndsIn = 3600;  // the battles are over
    home.Wait(1.1f);
    EXPECT_FALSE(attack->IsSelfActive());
    End();
    EXPECT_FALSE(Tournament::Board());
    home.Wait(5);
    // Asks the server directly for the newest system message, so the check doesn't depend on how
    // the reports screen shows it.
    Json message = home.Server().Handle(home.PlayerId(), "GetMessages", Json::Object("isSystem", true))["data"][0];
    EXPECT_EQ(message["subtitle"].Text(), "champions_tournament");
    Tap("reports");
    Tap("systemTab");
}

TEST_F(TournamentRoad, LeadsHomeWhenItEndsAtAnOpponentsBase) {
    auto card = FindCard(false);
    Tap(card->button);
    Tap("registerButton", 2);
    Tap(card->button, 10);
    Choose(1);
    Tap("scout", 8);
    ASSERT_TRUE(WorldSettingsData::Current().isVisit);
    // Nobody taps "home" here. The end of the tournament must by itself close the visit and lead
    // to the player's own world, not to the board.
    End();
    home.Wait(5);
    EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
    EXPECT_FALSE(Tournament::Board());
    Picture("home");
}

#include "game/alliance/war/AllianceWar.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UIRegisterWindow.h"
#include "game/world/Road.h"
#include "server/core/Home.h"

namespace {
using Tournament = SoloTournament::TournamentController;

// A tournament as a player has it.
struct TournamentRoad : Road {
    TournamentRoad() : Road("tournament") {}

    void SetUp() override {
        home.Server().Run([&] { home.Server().FindPlayer(home.PlayerId()).Edit<HomeState>().buildings[0].level = 4; });
        home.Restart(1);
    }
    static SoloTournament::Board& Board() { return *Tournament::Board(); }
    void Choose(int node) {
        Board().FocusOnNode(Board()._nodes[node]);
        home.Wait(0.5f);
        Touch(Board()._camera, Board()._nodes[node]->Object());
    }
};
}  // namespace

TEST_F(TournamentRoad, LeadsFromTheCardToTheShareOfThePlace) {
    AllianceWar::OpenWar(nullptr);
    home.Wait(10);
    Picture("card");
    auto card = home.root->GetAllBelow<SoloTournament::UICard>().Last();
    home.Tap(card->button);
    home.Wait(1);
    Picture("register");
    Tap("registerButton", 2);
    ASSERT_EQ(Tournament::CurrentState(), SoloTournament::State::Battle);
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
    Tap("replay");
    ASSERT_TRUE(IsInBattle());
    Tap("home", 7);
    ASSERT_TRUE(Tournament::Board());
    Tap("results");
    Tap("close");

    Tap("rightButton");
    Tap("scout", 8);
    Tap("home", 7);
    ASSERT_TRUE(Tournament::Board());
    EXPECT_EQ(Board().SelectedNode, Board()._nodes[2]);

    EXPECT_GT(Tournament::LootShare()->cash, 0);
    Tap("close", 3);
    EXPECT_FALSE(Tournament::Board());
    Picture("home");
}

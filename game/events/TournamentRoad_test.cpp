#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/time/TimeHelper.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UIRegisterWindow.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Realm.h"

namespace {
using Tournament = SoloTournament::TournamentController;

// A tournament as a player has it, with a finger, against the game's own server.
struct TournamentRoad : testing::Test {
    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    TestHome home{1600, 900};

    void SetUp() override {
        home.Server().Run([&] { home.Server().FindPlayer(home.PlayerId()).Edit<HomeState>().buildings[0].level = 4; });
        home.Restart(1);
    }
    void Picture(const std::string& step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/tournament-{0}-{1}.png", ++steps, step));
    }
    void Tap(const std::string& button, float wait = 1) {
        auto found = home.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        home.Tap(found);
        home.Wait(wait);
        Picture(button);
    }
    static SoloTournament::Board& Board() { return *Tournament::Board(); }
    void Choose(int node) {
        Board().FocusOnNode(Board()._nodes[node]);
        home.Wait(0.5f);
        auto place = Board()._camera->WorldToScreen(Board()._nodes[node]->Object()->Position() + Vector3{0, 1, 0});
        engine::Finger().Tap({place.x, place.y});
        home.Wait(1);
        Picture("base");
    }
    static WorldLoader& Loader() { return *Velmo::Game::Instance->WorldLoader; }
    bool IsThere() {
        for (int i = 0; i < 100 && !(Loader().LoadingFinishedForReal && CSimulationWorld::CurrentCombat()); i++)
            home.Wait(0.2f);
        return Loader().LoadingFinishedForReal && CSimulationWorld::CurrentCombat();
    }
    void Fight() {
        CSimulationWorld& battle = *CSimulationWorld::Instance;
        AutoPlayer hand(*battle.combat()->Logic, 3);
        home.Server().clock.Advance(180);  // no battle runs ahead of the server's clock
        while (battle.combat()->Logic->IsActive()) {
            hand.Play();
            battle.OnFixedTick();
        }
        home.Wait(5);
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
    ASSERT_TRUE(IsThere());
    Picture("fight");
    Fight();
    Picture("result");
    Tap("returnButton", 7);
    ASSERT_TRUE(Tournament::Board());
    EXPECT_EQ(Tournament::AttacksMade(), 1);
    EXPECT_GT(Tournament::GetUserData(Board().SelectedNode->Data->id)->stars, 0);

    Tap("replays");
    Tap("replay");
    ASSERT_TRUE(IsThere());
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

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/alliance/war/UIWindowAllianceWar.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/rules/Families.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Families.h"

namespace {
// A war between families as a player has it, with a finger, against the game's own server.
struct MainRoadWar : ::testing::Test {
    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    TestHome home{1600, 900};

    void SetUp() override {
        std::string player = home.PlayerId();
        home.Server().Run([&] {
            for (auto& building : home.Server().FindPlayer(player).Edit<HomeState>().buildings) {
                building.isRepaired = true;
                if (building.id == Rules::Headquarters) building.honey = Rules::FamilyPrice;
            }
        });
        home.Server().Handle(player, "CreateSquad",
                             Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "description", "", "type", 1,
                                          "flag", "round#blue#owl#gold"));
        constexpr int64_t hour = 3'600'000;  // a war begins with each
        int64_t now = home.Server().clock.Now();
        home.Restart(float((now / hour + 1) * hour + 60'000 - now) / 60'000);
        Player::SetFamily(home.Server().Handle(player, "HomeDataPartSquad", Json::Object())["squad"]);
    }

    void Picture(const std::string& step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/war-{0}-{1}.png", ++steps, step));
    }
    void Tap(const std::string& button, float wait = 1) {
        auto found = home.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        home.Tap(found);
        home.Wait(wait);
        Picture(button);
    }
    // A button that stands on the board itself.
    void TapThere(const std::string& button, float wait = 1) {
        for (auto* found : AllianceWarScene::Instance->Object()->GetAllBelow<UIGameButton>())
            if (found->Object()->name == button) home.Tap(found);
        home.Wait(wait);
        Picture(button);
    }
    static WorldLoader& Loader() { return *Velmo::Game::Instance->WorldLoader; }
    bool IsThere() {
        for (int i = 0; i < 100 && !(Loader().LoadingFinishedForReal && CSimulationWorld::CurrentCombat()); i++)
            home.Wait(0.2f);
        return Loader().LoadingFinishedForReal && CSimulationWorld::CurrentCombat();
    }
    // Three minutes in no time.
    void Fight() {
        home.Server().clock.Advance(180);
        CSimulationWorld& battle = *CSimulationWorld::Instance;
        AutoPlayer hand(*battle.combat()->Logic, 3);
        while (battle.combat()->Logic->IsActive()) {
            hand.Play();
            battle.OnFixedTick();
        }
        home.Wait(5);
    }
    void Pass(float minutes) {
        home.Server().clock.Advance(minutes * 60);
        TimeHelper::Game->serverTimestamp += int64_t(minutes * 60'000);
        home.Wait(5);
    }
    // On a base of the board.
    void Choose(const Ref<SceneObject>& node) {
        auto place = AllianceWar::Board()->_camera->WorldToScreen(node->Position() + Vector3{0, 1, 0});
        engine::Finger().Tap({place.x, place.y});
        home.Wait(1);
        Picture("base");
    }
};
}  // namespace

TEST_F(MainRoadWar, LeadsFromTheRegistrationToThePrize) {
    SimpleCamera::Instance->TargetCommandCenter();
    home.Wait(3);
    Picture("centre");
    engine::Finger().Tap(engine::Graphics::Size() / 2);
    home.Wait(2);
    Picture("film");
    home.Wait(8);
    Picture("wars");
    Tap("actionButton");
    for (auto* row : home.root->GetAllBelow<AllianceWarRegistrationListItem>())
        if (row->IsActive()) home.Tap(row->Get<UIGameButton>());
    Picture("team");
    Tap("RegisterBtn", 2);
    auto war = [] { return AllianceWar::WarData(); };

    Pass(20);
    Tap("actionButton", 4);
    ASSERT_TRUE(AllianceWar::Board());
    ASSERT_EQ(war()->opponent->team.Count(), 5);
    Choose(AllianceWar::Board()->_nodes.Last());
    TapThere("donate");
    Pass(5);
    Picture("battle");
    Choose(AllianceWar::Board()->_nodesOpponent.First());
    TapThere("attack");
    ASSERT_TRUE(IsThere());
    Picture("fight");
    Fight();
    Picture("result");
    home.Tap(home.Find<UIGameButton>("returnButton"));
    home.Wait(7);
    Picture("back");
    ASSERT_TRUE(AllianceWar::Board());
    EXPECT_GT(war()->TotalOpponentScore().percent, 0);
    EXPECT_EQ(war()->AttacksMade(), 1);
    int gold = war()->bonusLoot->cash;
    EXPECT_GT(gold, 0);

    Tap("_watchReplay");
    Tap("replay");
    ASSERT_TRUE(IsThere());
    Picture("replayed");
    Tap("home", 7);
    ASSERT_TRUE(AllianceWar::Board());
    Tap("close");  // the list of battles has come back, too

    Choose(AllianceWar::Board()->_nodesOpponent[1]);
    Tap("scout", 8);
    Tap("home", 7);
    ASSERT_TRUE(AllianceWar::Board());
    EXPECT_EQ(AllianceWar::Board()->SelectedNode->index, 1);

    Pass(25);
    Picture("results");
    Tap("close", 3);
    Tap("attack");
    Tap("later");
    Tap("events");
    Tap("wars", 3);  // the other way there
    EXPECT_TRUE(home.Find<UIGameButton>("actionButton"));
    Json message = home.Server().Handle(home.PlayerId(), "GetMessages", Json::Object("isSystem", true))["data"][0];
    EXPECT_EQ(message["rewards"][0]["amount"].Int(), gold);
}

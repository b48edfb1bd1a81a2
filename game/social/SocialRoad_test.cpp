#include "game/boot/StartTest.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/rules/Start.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/subjects/Army.h"

// What others did and said meanwhile, with a finger, beside the real server.
namespace {
class SocialRoad : public StartTest {
protected:
    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1920,
                                                                             1080) != engine::GraphicsMode::Headless;
    void Picture(const char* step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/social-{0}.png", step));
    }
    void Arrive() {
        Serve();
        Begin();
        Enter();
    }
    // On the server, as the player of this game.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        std::string id = Player::Current()->id;
        server->With([&](Realm& realm) { realm.Run([&] { change(realm.FindPlayer(id)); }); });
    }
    // The game is closed for a while.
    void StayAway(double hours) {
        MainSceneHandler::RestartGameStatic();
        ASSERT_TRUE(Await([] { return !IsHome(); }));
        server->With([&](Realm& realm) { realm.clock.Advance(hours * 3600); });
        ASSERT_TRUE(Await(IsHome));
        App::StepFor(3);
    }
    static bool IsThere() {
        return Await([] {
            return Velmo::Game::Instance->WorldLoader->LoadingFinishedForReal && CSimulationWorld::CurrentCombat();
        });
    }
    static Ptr<UIBattleLogsView> OpenLog() {
        if (!Press("battles")) throw Error("no way to the battle log");
        auto window = GameUI::GetWindow<UIWindowBattleLog>();
        Await([&] { return window->view && !window->ViewInstance<UIBattleLogsView>()->waiting->IsActive(); });
        App::StepFor(0.5f);
        return window->ViewInstance<UIBattleLogsView>();
    }
};
}  // namespace

TEST_F(SocialRoad, ADefenceStandsInTheLogWithItsReplayAndItsRevenge) {
    Arrive();
    Change([](ServerPlayer& player) {
        Home::EditBuilding(player, "s1").level = 3;
        player.EditFace().hqLevel = 3;
    });
    StayAway(9);
    auto log = OpenLog()->Logs();
    ASSERT_EQ(log.Count(), 1);
    auto defence = log[0];
    Picture("log");

    ASSERT_TRUE(Press("watch"));
    App::StepFor(0.4f);
    Picture("choice");
    ASSERT_TRUE(Press("watchNow"));
    ASSERT_TRUE(IsThere());
    CombatInstance& replay = *CSimulationWorld::CurrentCombat();
    std::string hash = replay.Scenario->other.expectedHash;
    App::StepFor(3);
    int step = replay.Logic->Step();
    App::StepFor(1);
    EXPECT_EQ(replay.Logic->Step(), step) << "it waits";
    Picture("opening");
    ASSERT_TRUE(Press("play"));
    for (int i = 0; i < 3; i++) ASSERT_TRUE(Press("faster"));
    App::StepFor(1);
    Picture("replay");
    for (int i = 0; i < 60 && replay.Logic->IsActive(); i++) App::StepFor(1);
    EXPECT_EQ(replay.Results->GetCombatHash(), hash);
    EXPECT_EQ(replay.Results->totalDamage, defence->percent);
    EXPECT_EQ(replay.Results->Stars(), defence->stars);
    ASSERT_TRUE(Press("home"));
    ASSERT_TRUE(Await([] { return WorldSettingsData::Current().isHomeWorld; }));
    App::StepFor(3);

    OpenLog();
    ASSERT_TRUE(Press("revengeButton"));
    ASSERT_TRUE(IsThere());
    CSimulationWorld& battle = *CSimulationWorld::Instance;
    AutoPlayer hand(*battle.combat()->Logic, 3);
    while (battle.combat()->Logic->IsActive()) {
        hand.Play();
        battle.OnFixedTick();
    }
    ASSERT_TRUE(Press("returnButton"));
    ASSERT_TRUE(Await([] { return WorldSettingsData::Current().isHomeWorld; }));
    App::StepFor(3);
    EXPECT_FALSE(OpenLog()->Logs()[0]->can_revenge);
    ASSERT_TRUE(Press("attackTab"));
    App::StepFor(1);
    log = GameUI::GetWindow<UIWindowBattleLog>()->ViewInstance<UIBattleLogsView>()->Logs();
    ASSERT_EQ(log.Count(), 1);
    EXPECT_EQ(log[0]->UserId(), defence->UserId());
}

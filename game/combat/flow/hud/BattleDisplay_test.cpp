/*
 * Taps through the display of a battle and of its replay, and checks the texts, the windows, the
 * requests sent and the state of the simulation behind them. The fixture starts an attack in its
 * warmup; sending one unit begins the battle, and that decides what leaving means. The replay
 * tests fight a battle to its end first and then watch its record.
 */
#include <gtest/gtest.h>

#include "engine/input/Input.h"
#include "engine/sound/AudioSource.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/PlayedBattle.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/social/BattleLogManager.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"

namespace {
struct BattleDisplay : ::testing::Test {
    PlayedBattle battle{"outpost", "raiders"};
    Vector3 field{0, 0, 21};

    std::string Text(const std::string& label) { return battle.Find<Label>(label)->Text(); }
    void Press(const std::string& button) { battle.Tap(battle.Find<UIGameButton>(button)); }
    // Begins the battle, as the first unit ends the warmup.
    void SendOne() {
        battle.Tap(battle.Card(9000)->Object()->GetBelow<UIGameButton>());
        battle.TapField(field);
        battle.Wait(0.5f);
    }
};
}  // namespace

TEST_F(BattleDisplay, FollowsTheBattle) {
    // Before the first unit the clock counts down to the start, another opponent can be looked
    // for, and there is no rating yet.
    EXPECT_EQ(Text("_textHeader"), "Starts in");
    EXPECT_TRUE(battle.Find<UIGameButton>("Next"));
    EXPECT_FALSE(battle.Find<CombatRating>("combatRating"));
    SendOne();
    battle.Wait(1);
    EXPECT_EQ(Text("_textHeader"), "Ends in");
    // About 1.5 s after the first unit, the clock has just gone below three minutes.
    EXPECT_EQ(Text("_textTime"), "2:59");
    EXPECT_TRUE(battle.Find<CombatRating>("combatRating"));
    // The button for another opponent may still fade out, but it must not take a tap any more.
    EXPECT_FALSE(battle.display->Next->Object()->Need<CanvasGroup>()->IsInteractable());
    battle.Fight();
    EXPECT_EQ(Text("textTotalDamage"), Format("{0}%", battle.Field().combat->Results->totalDamage));
}

TEST_F(BattleDisplay, LooksForAnotherOpponent) {
    Press("Next");
    battle.Wait(2);
    EXPECT_TRUE(battle.Asked("Matchmaking").Present());
}

TEST_F(BattleDisplay, LeavingAfterTheFirstUnitEndsTheBattle) {
    SendOne();
    Press("leave");
    battle.Wait(0.5f);
    // Cancel closes the question and the battle goes on; only the green button ends it.
    Press("buttonCancel");
    battle.Wait(0.5f);
    EXPECT_TRUE(battle.Field().IsActive());
    Press("leave");
    battle.Wait(0.5f);
    Press("buttonGreen");
    battle.Wait(0.5f);
    EXPECT_FALSE(battle.Field().IsActive());
    Press("leave");
    EXPECT_FALSE(battle.Window<UIWindowValidate>()->isOpen()) << "nothing is left to end";
}

TEST_F(BattleDisplay, LeavingBeforeThatLeadsHomeWithoutAResult) {
    Press("leave");
    battle.Wait(0.5f);
    Press("buttonGreen");
    // Presses and releases the back key while the way home is already under way. It must not ask a
    // second time.
    for (bool down : {true, false}) {
        engine::Input::SetKey(engine::Key::Back, down);
        battle.Wait(0.1f);
    }
    EXPECT_FALSE(battle.Window<UIWindowValidate>()->isOpen()) << "the player is on the way";
    // Gives the journey home up to 10 s, 20 times half a second, and stops as soon as the home
    // world is there.
    for (int i = 0; i < 20 && !WorldSettingsData::Current().isHomeWorld; i++) battle.Wait(0.5f);
    EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
    EXPECT_FALSE(CSimulationWorld::CurrentCombat());
    // No unit was sent, so no result goes to the server, and the bar is cleared.
    EXPECT_TRUE(battle.Asked("BattleReply").IsNone());
    EXPECT_TRUE(battle.bar->Items.Empty());
}

TEST_F(BattleDisplay, AReplayShowsTheSameBattleAtAnySpeed) {
    auto king = As<CombatInventoryHero>(battle.Card(8002));
    auto tapCard = [&] { battle.Tap(king->Object()->GetBelow<UIGameButton>()); };
    tapCard();
    battle.TapField(field);
    while (!king->IsReady()) battle.Wait(1);
    tapCard();
    battle.Watch(battle.Fight());
    Ptr<ReplayUI> display = HudManager::Instance->Replay;
    EXPECT_EQ(display->_textPlayerName->Text(), "Old Bertha");
    // Makes a report due at once, so that its request can be seen within half a second.
    display->replayData->canTriggerReport = true;
    display->canReportAt = 0;
    battle.Wait(0.5f);
    EXPECT_TRUE(battle.Asked("ReplayReportTrigger").Present());
    EXPECT_FALSE(Network::Handler()->isRequesting) << "nobody waits for the answer";

    auto stepsInASecond = [&] {
        const int before = battle.Field().Step();
        battle.Wait(1);
        return battle.Field().Step() - before;
    };
    // Normal speed is 50 steps a second. The presses below give double, triple and half of it,
    // each with some room for the frames.
    EXPECT_NEAR(stepsInASecond(), 50, 3);
    for (int steps : {100, 150, 25}) {
        Press("speed");
        EXPECT_NEAR(stepsInASecond(), steps, 5);
    }
    Press("pause");
    // A pause stops the steps and the sound; the second press lets both go on.
    EXPECT_EQ(stepsInASecond(), 0);
    EXPECT_EQ(engine::AudioListener::Volume(), 0);
    Press("pause");
    Press("speed");
    Press("speed");
    Press("speed");
    // The first round ends with a press on "again", so the second one watches the same record from
    // its start. Both have to come out like the recorded battle.
    for (int round = 0; round < 2; round++) {
        for (int i = 0; i < 100 && battle.Field().IsActive(); i++) battle.Wait(1);
        EXPECT_TRUE(battle.Field().combat->replayFine);
        battle.Wait(1.5f);
        if (round == 0) Press("again");
        battle.Wait(0.5f);
    }
}

TEST_F(BattleDisplay, ASharedBattleIsOnlyWatched) {
    CombatHelper& helper = *battle.hub->Combat()->Helper;
    // Wraps the record as an answer of the server, the form in which OnReplay reads a shared
    // battle.
    const std::string file = Json::Object("success", true, "data", battle.Fight()).Write();
    // The battle just fought must not go on to its own result, which would disturb the checks on
    // the window and the stars.
    helper.Manager()->StopFinishing();
    const int stars = Player::Current()->battle_stars;
    Managers::BattleLog()->OnReplay(file, New<MultiplayerUserJson>(), 3, New<MultiplayerUserResources>());
    helper.CreateCombatSimulationWorld();
    battle.Wait(3);
    battle.Tap(battle.Find<UIGameButton>("play"));
    for (int i = 0; i < 200 && battle.Field().IsActive(); i++) battle.Wait(1);
    battle.Wait(4);
    EXPECT_TRUE(battle.Field().combat->replayFine);
    // A battle that is only watched opens no result and leaves the player's stars as they were.
    EXPECT_FALSE(battle.Window<UIWindowCombatResult>()->isOpen());
    EXPECT_EQ(Player::Current()->battle_stars, stars);
}

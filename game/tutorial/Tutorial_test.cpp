/*
 * Plays the tutorial from outside, as a player would: it waits for a line of the conversation,
 * then taps whatever that line asks for. The fixture joins a client scene and a server; Change
 * edits the player there, and a restart of the scene makes the client take up the result. Expect
 * polls until a line is reached, and Listen, Press and Touch move the script on, so the calls in a
 * test have to follow the script's own order. Tests that begin in the middle set the last
 * completed step first. The final test goes through the real start of the game and polls with
 * Await instead.
 */
#include "game/tutorial/Tutorial.h"

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/account/UIWindowUserName.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/training/UIElementRecruitItem.h"
#include "game/boot/Loading.h"
#include "game/boot/StartTest.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/FirstSteps.h"
#include "server/subjects/Session.h"

namespace {
// Somebody who is here for the first time, with nothing but a finger.
struct TutorialTest : ::testing::Test {
    // VELMO_PICTURES=1 takes one of each step, VELMO_PICTURES=JA in Japanese, with VELMO_UPRIGHT=1 upright.
    std::string asked = std::getenv("VELMO_PICTURES") ? std::getenv("VELMO_PICTURES") : "";
    // "1" is a single character, so it asks for pictures in English, while a longer value such as
    // "JA" is itself the language.
    std::string language = asked.size() > 1 ? asked : "EN";
    // Both sides add up to 2500: 1600 wide gives 900 high, and 900 wide gives 1600 high.
    int width = std::getenv("VELMO_UPRIGHT") ? 900 : 1600, height = 2500 - width;
    // Graphics start only if pictures were asked for, since an empty request ends the condition
    // early. A start that falls back to Headless turns the pictures off again.
    bool pictures = !asked.empty() && engine::Graphics::Start(engine::GraphicsMode::Offscreen, width, height) !=
                                          engine::GraphicsMode::Headless;
    // Numbers the pictures in the order of the script; it is raised before use, so the first one
    // gets 01.
    int steps = 0;
    // Stays the last member: members are initialised in the order of their declaration, and the
    // scene needs the size, the language and the started graphics.
    InterfaceScene scene{width, height, language};

    // The server's player is put at the beginning first, and only the restart after it lets the
    // client load that state.
    TutorialTest() {
        Change(FirstSteps::Begin);
        scene.Restart();
        scene.Wait(3);
    }
    // The overrides are reached through a static call and not through the scene, so a test that
    // stops in mid-battle has to clear them for the next one.
    ~TutorialTest() override { CSimulationHacks::RemoveTutorialOverrides(); }

    Ptr<World> Base() { return scene.hub->PrimaryWorld(); }
    // Empty when no step is running, which the tests use to see that the tutorial is over.
    std::string Step() {
        auto step = Tutorial::Dialogue()->currentTutorial();
        return step ? step->Id : "";
    }
    std::string Line() {
        auto line = Tutorial::Dialogue()->lastDialogue;
        return line ? line->GetName() : "";
    }
    // What is waited for now.
    void Expect(const std::string& line, const std::string& step = "") {
        // Looks every half second, 80 times at most, so a line has 40 seconds to appear.
        for (int i = 0; i < 80 && Line() != line; i++) scene.Wait(0.5f);
        // The line must still stand a second later; one that merely flashes by fails the check
        // below.
        scene.Wait(1);
        if (pictures) {
            // A slash would be read as a folder, so "tutorial_build, Home/Builders" becomes
            // "tutorial_build-Home-Builders".
            std::string name = Replace(Replace(line, "/", "-"), ", ", "-");
            engine::Graphics::SavePicture(
                Format("out/tutorial-{0}-{1}-{2:00}-{3}.png", language, width, ++steps, name));
        }
        // A failed ASSERT leaves Expect but not the test that called it, so the message names the
        // step to show where it went astray.
        ASSERT_EQ(Line(), line) << "in " << Step();
        EXPECT_TRUE(step.empty() || Step() == step) << Step();
    }
    Rect Area(const char* name) {  // on the screen
        // Both corners are converted from the element's own space, so that the result can be
        // compared with other areas and tapped by a finger.
        auto rect = GameUI::Conversation()->Object()->FindBelow(name)->Rect();
        return Rect::MinMax(rect->LocalToScreen(rect->Area().Min()), rect->LocalToScreen(rect->Area().Max()));
    }
    // For lines that go on after a tap anywhere; the ones that wait for a certain button or event
    // use Expect and then Press or Touch.
    void Listen(const std::string& line) {
        Expect(line);
        scene.Tap(GameUI::Conversation()->ClickBlocker);
        scene.Wait(0.2f);
    }
    // Tries ten times, half a second apart, because a button may appear a little after the line
    // that asks for it. Inactive buttons with the same id are passed over, and the first active
    // one is tapped.
    void Press(const std::string& elementId) {
        for (int i = 0; i < 10; i++, scene.Wait(0.5f))
            for (auto* button : scene.root->GetAllBelow<UIGameButton>())
                if (button->elementId == elementId && button->IsActive()) {
                    scene.Tap(button);
                    return scene.Wait(0.5f);
                }
        FAIL() << "there is no " << elementId;
    }
    // The change runs inside the server's Run, on the server's own player. A client that is
    // already running takes it up with the next restart.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        Realm& server = scene.Server();
        server.Run([&] { change(server.FindPlayer(scene.PlayerId())); });
    }
    // Adds up the amounts and not the entries: 3 of one unit and 5 of another make 8.
    static int Count(const List<UnitData>& army) {
        int amount = 0;
        for (auto& units : army) amount += units.amount;
        return amount;
    }
    // Compares what the client believes with what the server holds. Resources and items have to be
    // equal, while the client's army may be larger than the server's but not smaller.
    void AgreesWithTheServer() {
        Change([](ServerPlayer& player) {
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold})
                EXPECT_EQ(CashManager::ResorceAmount(resource), Purse::Amount(player, resource)) << int(resource);
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << id;
            EXPECT_EQ(Campaign::Won(player, "55"), Tutorial::Instance()->IsDumboCompleted());
            EXPECT_GE(Count(Managers::Recruitment()->currentArmyData.units), Count(player.Get<ArmyState>().army.units));
        });
    }
    // Takes a place in the world and asks the camera where it is on the screen, so the camera
    // should have come to rest before. With seconds above zero the finger stays down that long
    // before it lifts.
    void Touch(const Vector3& place, float seconds = 0) {
        engine::Finger finger;
        finger.Press(scene.hub->MainCamera()->WorldToScreen(place).XY());
        if (seconds > 0) scene.Wait(seconds);
        finger.Lift();
        scene.Wait(0.5f);
    }
};
}  // namespace

TEST_F(TutorialTest, LeadsThroughTheFirstMinutes) {
    Listen("tutorial_intro_1");
    Listen("tutorial_intro_2");
    Expect("TutorialRewardClaimed", "get_resources");
    Press("AllowToPress");
    Expect("tutorial_collect, ResourcesCollected");
    Touch(Base()->GetBuildingById(5210)->Object()->Position());

    Expect("tutorial_build, Home/Builders");
    Press("Home/Builders");
    Expect("Build/Defenses");
    Press("Build/Defenses");
    Expect("Shop/Buy/5300");
    Press("Shop/Buy/5300");
    Expect("tutorial_place, WorldPlace/Accept");
    // The accept button is found by its position in the world, so it is touched through the camera
    // and not looked up by an elementId.
    Touch(WorldMoveHolder::Instance->ButtonAccept->Position());
    Expect("tutorial_building, Building/Turret/Upgrade/Finished");
    Expect("tutorial_turret, FakeCombat/Done");

    Expect("tutorial_recruit, Home/Recruit");
    Press("Home/Recruit");
    Expect("RecuritmentHalf");
    for (int i = 0; i < 10; i++) Press("UiWindowTrainUnits/Unit/9002");

    Expect("tutorial_attack, Home/Attack");
    Press("Home/Attack");
    Listen("tutorial_battle_1");
    Expect("tutorial_battle_2, Combat/Deploy/Soldier/9000");
    engine::Finger().Tap(Area("Container").Center());
    Expect("tutorial_battle_2, Combat/Deploy/Soldier/9000");  // nobody landed below the words
    // This is the place that StartSpawnGhostGunners marks; the touches for the whales and
    // helicopters use the marked places too.
    Touch({13.2f, 0, -2.2f}, 1.5f);  // held, as the field suggests: the whales wait for a finger of their own
    Expect("tutorial_battle_whales, Combat/Deploy/Soldier/7005");
    Touch({16, 0, -1.9f});
    for (auto* line : {"3", "4", "king", "colossi"}) Listen(Format("tutorial_battle_{0}", line));
    Expect("tutorial_battle_helicopters, Combat/Deploy/Soldier/7004");
    // AddCustomDestroyerCard gives two helicopters, so the third tap has nothing left to send.
    for (int i = 0; i < 3; i++) Touch({36, 0, -1.9f});
    // AddCustomGunnerCard puts five marines at index 5. Three left means that two went out before,
    // and that the spare tap did not fall back on this card.
    auto marines = As<CombatInventorySquad>(CombatInventory::Current()->Items[5]);
    EXPECT_EQ(marines->availableUnits, 3) << "a tap after both helicopters sends nobody";
    // The first three cards are the heroes, so index 0 is one of them.
    auto hero = As<CombatInventoryHero>(CombatInventory::Current()->Items[0]);
    scene.Tap(hero);
    EXPECT_FALSE(hero->IsReady()) << "his ability is offered, but can't be used";
    for (auto* line : {"laser", "hit", "spectres", "last"}) Listen(Format("tutorial_battle_{0}", line));
    Listen("tutorial_won");
    Expect("Combat/Return");
    EXPECT_EQ(scene.Window<UIWindowCombatResult>()->ViewInstance<UICombatResultView>()->_cash, 750);
    Press("Combat/Return");

    Expect("tutorial_upgrade, Environment/Select/5000", "upgrade_headquarters");
    EXPECT_TRUE(Tutorial::Instance()->IsDumboCompleted());
    // The first battle is over and home is loaded again, so both sides must have come to the same
    // result by now.
    AgreesWithTheServer();
    Touch(Base()->GetBuildingById(5000)->Object()->Position());
    Expect("Environment/Action/upgrade");
    Press("Environment/Action/upgrade");
    Expect("BuildingUpgradeStarted");
    Press("UIWindowUpgrade/Upgrade");

    Listen("tutorial_defence_1");
    Expect("tutorial_defence_2, SHOW_RESULTS_COMBAT");
    EXPECT_FALSE(Area("skip").Overlaps(Area("Container"))) << "it lies over who speaks";
    Expect("Combat/Return");
    scene.Wait(30);  // the headquarters are finished meanwhile
    Press("Combat/Return");
    Listen("tutorial_name");
    Expect("UsernameChangeDone");
    engine::Finger().Tap({20, 450});
    scene.Wait(1);
    EXPECT_TRUE(GameUI::GetWindow<UIWindowUserName>()->isOpen()) << "a press beside it skips the name";
    scene.Find<TextInput>("nameInput")->SetText("Columbus");
    scene.Tap(scene.Find<UIGameButton>("ButtonObj"));
    Listen("tutorial_end");
    scene.Wait(2);
    EXPECT_TRUE(Tutorial::IsDone());
    EXPECT_EQ(Player::Current()->name, "Columbus");
    // RequestNewTutorialCombat raises this flag, and by the end of the tutorial it has to be down
    // again.
    EXPECT_FALSE(Tutorial::Instance()->DesyncCombat);
    EXPECT_EQ(scene.Find<CanvasGroup>("counters")->Alpha(), 1) << "nobody sees what he has";
    EXPECT_TRUE(scene.Find<NotificationTarget>("buildBadge")->IsNotifActive()) << "its silence ends with the tutorial";
    scene.Tap(scene.Find<UIGameButton>("vip"));
    EXPECT_TRUE(GameUI::GetWindow<UIWindowNewVIP>()->isOpen());
    AgreesWithTheServer();
    // A fresh start must find the tutorial finished and must not begin a step again.
    scene.Restart();
    scene.Wait(3);
    EXPECT_EQ(Step(), "");
    EXPECT_TRUE(Tutorial::IsDone());
}

// Sets the last completed step by hand, restarts, and checks that steps whose goal is already
// reached are passed over.
TEST_F(TutorialTest, GoesOnWithWhatIsStillToDo) {
    auto comeBack = [&](const char* lastStep) {
        Change(
            [&](ServerPlayer& player) { player.Edit<SessionState>().variables.Set("last_completed_step", lastStep); });
        scene.Restart();
        scene.Wait(3);
    };
    // The game ended in the moment of victory.
    Json attack = Json::Object("attackId", "55", "districtId", "District 0");
    // Both requests go straight to the server, so the mission is won there while the client has
    // not recorded its attack step.
    for (auto* request : {"StartAttackMission", "AttackMissionProgress"})
        scene.Server().Handle(scene.PlayerId(), request, attack);
    // After recruit_infantry the attack would be next, but it is won already, so the upgrade
    // follows.
    comeBack("recruit_infantry");
    Expect("tutorial_upgrade, Environment/Select/5000");
    // The building has level 2 now, so coming back after "attack" leads past the upgrade to the
    // defence.
    Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 2; });
    comeBack("attack");
    Expect("tutorial_defence_1");
    // A name that matches no step counts as a finished tutorial and does not send the player back
    // to the beginning.
    comeBack("a step that isn't there any more");
    EXPECT_EQ(Step(), "");
    EXPECT_TRUE(Tutorial::IsDone());
}

TEST_F(TutorialTest, ASkippedBattleLeadsHomeToTheName) {
    Change([](ServerPlayer& player) {
        player.Edit<SessionState>().variables.Set("last_completed_step", "recruit_infantry");
    });
    for (int again = 0; again < 2; again++) {  // a battle that was left begins anew
        scene.Restart();
        Expect("tutorial_attack, Home/Attack");
        Press("Home/Attack");
        Listen("tutorial_battle_1");
    }
    // The skip button is held for three seconds and not just tapped, which is why the finger is
    // moved by hand here.
    auto skip = scene.Find<UIGameButton>("skip")->Object()->Rect();
    engine::Finger finger;
    finger.Press(skip->LocalToScreen(skip->Area().Center()));
    scene.Wait(3);
    finger.Lift();
    Expect("tutorial_name");
    // Skipping must also leave the battle: the home world is loaded and no combat remains.
    EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
    EXPECT_FALSE(CSimulationWorld::CurrentCombat());
}

// Ends the combat right after the first words. The remaining battle lines must drop out, and the
// conversation goes straight to the victory.
TEST_F(TutorialTest, ABattleThatIsWonTooEarlyLeavesOutTheRestOfItsScript) {
    Change([](ServerPlayer& player) {
        player.Edit<SessionState>().variables.Set("last_completed_step", "recruit_infantry");
    });
    scene.Restart();
    Expect("tutorial_attack, Home/Attack");
    Press("Home/Attack");
    Listen("tutorial_battle_1");
    CSimulationWorld::Instance->FinishCombat();
    Listen("tutorial_won");
    Expect("Combat/Return");
}

// The real way in, over the network, and out at any moment.
struct Stranger : StartTest {
    // The option is set in the constructor, before the test calls Serve and Begin.
    Stranger() { options.firstSteps = true; }
    // The dialogue and its line may both be missing while the game loads, so each poll checks them
    // before it reads the name.
    static bool Hears(const char* line) {
        return Await([&] {
            auto story = Tutorial::Dialogue();
            return story && story->lastDialogue && story->lastDialogue->GetName() == line;
        });
    }
    static void Continue() {
        App::StepFor(1);
        GameUI::Conversation()->OnClickedOnBack();
    }
    // Waits until the loading screen is there. Otherwise a following Hears could still be answered
    // by the line from before the restart.
    static void Restart() {
        App::StepFor(1);
        MainSceneHandler::RestartGameStatic();
        ASSERT_TRUE(Await([] { return Loading::instance; }));
    }
};
TEST_F(Stranger, BeginsWithTheTutorialAndGoesOnWhereItWasLeft) {
    Serve();
    Begin();
    Enter();
    EXPECT_FALSE(Tutorial::IsDone());
    ASSERT_TRUE(Hears("tutorial_intro_1"));
    Continue();
    ASSERT_TRUE(Hears("tutorial_intro_2"));
    Continue();
    ASSERT_TRUE(Hears("TutorialRewardClaimed"));
    SystemController::Instance->_maxIdleTime = 0.1f;  // who was away for long has missed nothing
    App::StepFor(1);
    SystemController::Instance->_maxIdleTime = 0;
    // The step is not finished yet, so the restart has to begin it anew with the same line.
    Restart();
    ASSERT_TRUE(Hears("TutorialRewardClaimed"));
    App::StepFor(2);
    auto progress = Velmo::Game::Instance->CanvasTop->tutorialProgress->Get<TutorialProgressBar>();
    EXPECT_EQ(progress->mainCanvasGroup->Alpha(), 1) << "how far it is";
    Tutorial::Instance()->SkipTutorial();
    ASSERT_TRUE(Hears("tutorial_name"));
    // The skip must outlast a restart too: the name is asked for again, and not the steps that
    // were skipped.
    Restart();
    ASSERT_TRUE(Hears("tutorial_name"));
}

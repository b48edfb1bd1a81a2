/*
 * Fights whole battles through buttons and taps on the field, and checks that client and server
 * agree on money, soldiers, percent and stars. The usual path is a few taps to a battle, Arrive
 * until it is loaded, SendEverybody, Result to watch it to its end, then the return button and
 * ExpectHome. Change reaches the server's player directly, and Cash and Ready read from there, so
 * a comparison with the client's figures means something. The last test runs on another fixture,
 * with a server that can be stopped and started again on the same database.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/account/Audio.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/GameLogic.h"
#include "game/boot/Loading.h"
#include "game/boot/StartTest.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/MissionTrial.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/market/SkinLogic.h"
#include "game/rules/Start.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/DistrictsWorld.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/districts/MissionNode.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"

namespace {
// Battles as the player fights them with a finger, from the home screen and back. The server computes each of them
// again, without a screen.
struct MainRoadBattles : ::testing::Test {
    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    // Counts only when pictures are taken, so the files of one test are numbered from 1 without
    // gaps.
    int steps = 0;
    // Members are made in the order of their declaration, so the graphics that pictures may start
    // are there before the scene.
    InterfaceScene scene{1600, 900};
    Log::Capture log;

    // Doesn't wait afterwards: what it reads is current on the server, but the client may not have
    // heard of a change until the scene has run on.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
    }
    int64_t Cash() {
        int64_t amount = 0;
        Change([&](ServerPlayer& player) { amount = Purse::Amount(player, ResourceType::Cash); });
        return amount;
    }
    int Ready() {
        int amount = 0;
        Change([&](ServerPlayer& player) {
            for (auto& unit : player.Get<ArmyState>().army.units) amount += unit.amount;
        });
        return amount;
    }
    Json LastReport(const char* list) {
        // Asks the server past the client's own windows. The list is "attack" or "defense", and
        // its first entry is taken as the last battle.
        return scene.Server().Handle(scene.PlayerId(), "BattleReports", Json::Object("time", "1"))[list][0];
    }
    // Old enough for rivals, with room for loot.
    void GrowUp() {
        // The level stands in the building and the face on the server, and in the client's own
        // world. All three are set, so that neither side goes on with the old one.
        Change([](ServerPlayer& player) {
            Home::EditBuilding(player, "s1").level = 3;
            player.EditFace().hqLevel = 3;
            Purse::Take(player, ResourceType::Cash, 2000);
        });
        Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoHeadquarters)->SetLevel(3, false);
    }

    void Picture(const char* step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/battle-{0}-{1}.png", ++steps, step));
    }
    void Tap(const char* button, float wait = 0.6f) {
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    void Tap(std::initializer_list<const char*> buttons) {
        // Each button gets the usual wait of 0.6 seconds, in which the next one can appear. A
        // missing button fails the test but doesn't keep the others from being tried.
        for (auto* button : buttons) Tap(button);
    }
    // Until the battle is seen.
    void Arrive() {
        // LoadingFinishedForReal is true at home as well, so the old world gets a second to begin
        // leaving before the flag is asked. After that the loading has up to 100 times 0.2, or 20
        // seconds.
        scene.Wait(1);
        for (int i = 0; i < 100 && !Managers::WorldLoader()->LoadingFinishedForReal; i++) scene.Wait(0.2f);
        scene.Wait(3);
        // An exception ends the whole test, where an ASSERT would only leave this method and the
        // next call to Battle would have nothing to refer to.
        if (!CSimulationWorld::CurrentCombat()) throw Error("there is no battle");
        auto story = scene.Window<UIWindowDialogueMsg>();
        if (!story->isOpen()) return;
        scene.Tap(story->view);
        scene.Wait(1);
    }
    // May be called only while there is a battle, which Arrive makes sure of.
    static CombatInstance& Battle() { return *CSimulationWorld::CurrentCombat(); }

    // All around the base, wherever the field is free.
    void SendEverybody() {
        for (auto& card : CombatInventory::Current()->Items) {
            if (!card->AnyLeft()) continue;  // the family sent nobody
            scene.Tap(card->Object()->GetBelow<UIGameButton>());
            for (int i = 1; i < 300 && card->AnyLeft(); i++) {
                // Each tap turns 2.4 radians, about 137 degrees, further, so that neighbouring
                // taps land on different sides, on four rings from 0.7 to 1. For i = 1 the reach
                // is 0.8 and the place about (0.30, 0.64), as shares of the screen's width and
                // height. Places that take no soldier cost only a try, and a card has 299 of them.
                float angle = float(i) * 2.4f, reach = 0.7f + 0.3f * float(i % 4) / 3;
                Vector2 place{0.5f + 0.34f * reach * std::cos(angle), 0.5f + 0.25f * reach * std::sin(angle)};
                engine::Finger().Tap(place * engine::Graphics::Size());
                scene.Wait(0.05f);
            }
            EXPECT_FALSE(card->AnyLeft());
        }
    }
    // At four times the speed: the server's clock goes along.
    void Watch(const std::function<bool()>& end) {
        for (int i = 0; i < 2000 && !end(); i++) {
            // Set in each round, so a scale that something else sets during a wait lasts no longer
            // than that round. At scale 4 a wait of 0.1 seconds plays 0.4 seconds of battle, and
            // the 0.3 below make up the difference on the server's clock.
            Time::SetScale(4);
            scene.Wait(0.1f);
            scene.Server().clock.Advance(0.3);
        }
        // Put back before the check, so the steps that follow run at normal speed even when the
        // end wasn't reached in 2000 rounds.
        Time::SetScale(1);
        EXPECT_TRUE(end());
    }
    // The server ends the battle, and tells what was won with the home data already.
    void BreakLine() {
        Watch([] { return Battle().Results->Stars() == 3; });
        std::thread([&] { Change(Battles::EndOpen); }).join();  // the simulation's events are each thread's own
        // Joining comes after the server has ended the battle, so the home data already holds the
        // winnings while the client still shows the fight. The result must then not count them
        // twice.
        scene.Server().Join(scene.PlayerId());
        scene.Wait();
    }
    Ptr<UICombatResultView> Result() {
        auto window = scene.Window<UIWindowCombatResult>();
        Watch([&] { return window->CanGoHome(); });
        scene.Wait(1.5f);  // the loot is counted
        Picture("result");
        // Stands here because each battle that is finished through Result then also checks that
        // the server's computation came to the same end.
        EXPECT_FALSE(log.Has("otherwise")) << "the server computed another battle";
        return window->ViewInstance<UICombatResultView>();
    }
    void ExpectHome() {
        scene.Wait(5);
        EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
        EXPECT_TRUE(Managers::WorldLoader()->LoadingFinishedForReal);
        EXPECT_FALSE(CSimulationWorld::CurrentCombat());
        // From here the client's figures are held against the server's. The soldiers are added up
        // over the kinds of units on both sides, so it is the totals that must agree.
        EXPECT_EQ(scene.hub->PrimaryWorld()->GetResourceContainer(ResourceType::Cash)->current(), Cash());
        int ready = 0;
        for (auto& unit : Managers::Recruitment()->currentArmyData.units) ready += unit.amount;
        EXPECT_EQ(ready, Ready());
    }
    // To its last step, and home again.
    void WatchReplay(const Json& report) {
        // No wait of its own, as Arrive begins with one.
        Tap("watch", 0);
        Arrive();
        // Refers to the battle that is running, so it must not be used once the back key has led
        // home.
        CombatInstance& replay = Battle();
        EXPECT_TRUE(replay.Settings().isReplay);
        Tap({"speed", "speed"});
        for (int i = 0; i < 90 && replay.Logic->IsActive(); i++) scene.Wait(1);
        Picture("replay");
        // The replay has to match the recorded hash, and also come to the percent and stars that
        // the server's report names.
        EXPECT_TRUE(replay.replayFine) << "another hash";
        EXPECT_EQ(replay.Results->totalDamage, report["percent"].Int());
        EXPECT_EQ(replay.Results->Stars(), report["stars"].Int());
        for (bool down : {true, false}) {  // the back key leads out of it, too
            engine::Input::SetKey(engine::Key::Back, down);
            scene.Wait(0.1f);
        }
        ExpectHome();
    }
    void FindRival() {
        Tap({"attack", "opponents", "findButton"});
        Arrive();
    }
};
}  // namespace

TEST_F(MainRoadBattles, LeadsThroughTheFirstMissions) {
    Tap({"attack", "missions"});
    for (std::string mission : MissionTrial::All()) {
        // Missions are played in the order of the list, up to this one, which is left out.
        if (mission == "6") break;
        SCOPED_TRACE(mission);
        Change([](ServerPlayer& player) {
            Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 80);
            player.Edit<ArmyState>().levels.Set(Rules::StartUnit, 6);  // they land all around, without a plan
            // Tells the client about the added units and their level; they were changed on the
            // server only, and the cards of the battle come from the client's army.
            player.Refresh("SyncArmy");
            Purse::Take(player, ResourceType::Cash, 500);
        });
        // Here the first tap opens the selection window and no battle. The headquarters are then
        // raised on both sides, to level 2 for mission 1 and level 3 for mission 4, and the tap
        // that follows starts the mission.
        if (mission == "1" || mission == "4") {  // the headquarters are too small for it
            int level = mission == "1" ? 2 : 3;
            Tap("objBtnAttack", 3.5f);
            ASSERT_TRUE(scene.Window<UIWindowBattleSelection>()->isOpen());
            Change([&](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = level; });
            scene.hub->PrimaryWorld()->GetBuildingById(HeadquartersId)->SetLevel(level, true);
        }
        Tap("objBtnAttack", 3.5f);
        Arrive();
        ASSERT_EQ(WorldSettingsData::Current().missionId, mission);
        Picture("warmup");
        // Read after the 500 were taken, or the winnings would come out too small. With 700 now
        // and 1000 at the end, the result has to show the text for 300.
        int64_t before = Cash();
        SendEverybody();
        Picture("attack");
        // One mission loses its line in the middle; its result and its prizes have to pass the
        // same checks as the others.
        if (mission == "57") BreakLine();
        auto result = Result();
        EXPECT_TRUE(result->stars[0]->IsActive());
        EXPECT_EQ(result->cashCounter->Text->Text(), GameUtility::NumberToString(Cash() - before));
        Change([&](ServerPlayer& player) {
            for (std::string prize : {"2", "3", "5"})
                EXPECT_EQ(Player::Inventory()->GetItemCount(prize), Purse::Items(player, prize)) << prize;
        });
        Tap("returnButton", 1);
        EXPECT_FALSE(scene.Window<UIWindowCombatResult>()->isOpen());
        EXPECT_TRUE(MusicManager::lastMusic == MusicType::District) << "it is silent between the missions";
    }
    GameUI::CloseAllWindows();  // as a way into the shop does
    ExpectHome();
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);

    // What found no room waits at the headquarters; the server remembers it as the game does.
    auto oil = [&] { return scene.hub->PrimaryWorld()->GetResourceContainer(ResourceType::Flowers); };
    // The amount must lie above the maximum, or the restart would prove nothing about what found
    // no room. Afterwards the container is looked up again and has to hold the same.
    int64_t before = oil()->current();
    EXPECT_GT(before, oil()->maximum());
    scene.Restart();
    EXPECT_EQ(oil()->current(), before);
}

TEST_F(MainRoadBattles, ARivalIsBeatenAndTheReplayShowsHow) {
    GrowUp();
    FindRival();
    Picture("rival");
    Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 5; });  // the market is open
    int64_t before = Cash();
    SendEverybody();
    // The first card is the hero's. SendEverybody has used it to send the hero, so the next tap on
    // it, once it is ready, uses the ability instead.
    auto hero = CombatInventory::Current()->Items[0];
    Watch([&] { return As<CombatInventoryHero>(hero)->IsReady(); });
    Picture("skill");
    scene.Tap(hero->Object()->GetBelow<UIGameButton>());
    scene.Wait(0.5f);
    auto& actions = Battle().Scenario->actionList;
    // The action must stand last in the scenario's list, which shows that the tap became part of
    // the recorded battle.
    EXPECT_TRUE(As<CSAction::UseHeroAbility>(actions.Last().second));

    auto result = Result();
    int64_t won = Cash() - before;
    EXPECT_GT(won, 0);
    EXPECT_EQ(result->_cash, won);
    EXPECT_EQ(result->_rankChange, Player::Rank());
    // Five rubies for each star, so a full victory brings 15.
    EXPECT_EQ(result->_rubies, 5 * Battle().Results->Stars());
    EXPECT_EQ(CashManager::RubiesContainer()->current(), result->_rubies);
    // The reply that the client has already sent is handed to the server again. The cash is
    // compared with before + won further down, so a second payment would show.
    scene.Server().Handle(scene.PlayerId(), "BattleReply", scene.Asked("BattleReply"));  // told twice
    Tap("returnButton");
    ExpectHome();
    EXPECT_EQ(Cash(), before + won);

    GameUI::CloseAllWindows();  // one tells about the rubies
    scene.Wait(1);
    Tap({"reports", "attackTab"});
    Json report = LastReport("attack");
    WatchReplay(report);
    auto skins = GameLogic::Instance()->SkinLogic;
    // Puts somebody else's items in place before the replay is asked for. Loading the rival must
    // replace them, and this rival wears none.
    skins->SetDefenderEquippedItems({New<EquippedItemData>()});  // of somebody who was visited since
    Managers::WorldLoader()->RequestRepeat(report["id"].Text(), false, false, false);
    Arrive();
    EXPECT_TRUE(skins->otherEquippedItems.Empty()) << "the rival wears somebody else's skins";
}

TEST_F(MainRoadBattles, ADefenceWhileThePlayerWasAwayIsSeenAndAvenged) {
    GrowUp();
    // Nine minutes go by, in which the player is attacked; the report must show that honey was
    // lost.
    scene.Restart(9 * 60);
    Json report = LastReport("defense");
    EXPECT_GT(report["honey"].Int(), 0);
    EXPECT_TRUE(scene.Window<UIWindowBattleLog>()->isOpen()) << "the log tells by itself";
    Tap({"close", "reports", "defenceTab"});
    Picture("report");
    WatchReplay(report);

    Tap({"defenceTab", "buttonRevenge", "confirm"});  // the shield goes
    Arrive();
    EXPECT_FALSE(HudManager::Instance->Combat->_defeatInfo->IsActive()) << "trophies aren't at stake";
    SendEverybody();
    Result();
    // Three things tie this battle to the defence: the reply is marked as revenge, its defender is
    // the former attacker, and the defence offers no second revenge.
    EXPECT_TRUE(scene.Asked("BattleReply")["isRevenge"].Bool());
    EXPECT_EQ(LastReport("attack")["defender"]["id"].Text(), report["attacker"]["id"].Text());
    EXPECT_FALSE(LastReport("defense")["canRevenge"].Bool());
}

TEST_F(MainRoadBattles, WhoGivesUpKeepsWhatWasWon) {
    GrowUp();
    FindRival();
    int64_t before = Cash();
    SendEverybody();
    Watch([] { return Battle().Results->totalDamage > 20; });
    Tap({"leave", "buttonGreen"});
    // Read once the player has given up. The server's report must name the same percent, so it has
    // to end its own computation at the same moment.
    int percent = Battle().Results->totalDamage;
    Result();
    EXPECT_EQ(LastReport("attack")["percent"].Int(), percent);
    EXPECT_GT(Cash(), before);
    GameUI::CloseAllWindows();  // as the end of a tournament does, wherever the player is
    ExpectHome();
}

// The phone lies in a pocket, and the line holds.
TEST_F(MainRoadBattles, WhoComesBackTooLateFindsTheResult) {
    auto beAway = [&] {
        // While the game is paused only the server's clock moves, by six minutes. The client then
        // gets the same 360 seconds in a single step, as after a long sleep.
        App::SetPaused(true);
        scene.Server().clock.Advance(6 * 60);
        App::SetPaused(false);
        App::Step(6 * 60);
        scene.Wait(0.5f);
    };
    GrowUp();
    Tap({"attack", "opponents"});
    Tap("findButton", 0.7f);
    beAway();  // before the base is seen
    // Six minutes are longer than the battle, so the player must find the way home without having
    // seen the base.
    scene.Wait(10);
    ExpectHome();

    FindRival();
    SendEverybody();
    Watch([] { return Battle().Results->totalDamage > 20; });
    int before = Battle().Results->totalDamage;
    beAway();
    EXPECT_FALSE(Battle().Logic->IsActive());
    // Read after the absence: it must have grown past the value from before, and the server's
    // report has to agree with it.
    int percent = Battle().Results->totalDamage;
    EXPECT_GT(percent, before) << "the soldiers have fought on";
    Result();
    EXPECT_EQ(LastReport("attack")["percent"].Int(), percent);
}

TEST_F(MainRoadBattles, TheMapLeadsHomeAfterAVictory) {
    Tap({"attack", "missions"});
    Tap("objBtnAttack", 3.5f);
    Arrive();
    SendEverybody();
    Result();
    Tap("returnButton", 1);
    Change([](ServerPlayer& player) {  // with nobody left the player is asked whether to recruit
        Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 5);
        player.Refresh("SyncArmy");
    });
    Tap("openMap", 8);
    // Without the map there is no back button to press, so the test stops here.
    ASSERT_TRUE(DistrictsWorld::Instance);
    Tap("BackButton", 1);
    ExpectHome();
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
}

TEST_F(MainRoadBattles, ARefusedMissionBringsNothing) {
    Tap({"attack", "missions"});
    Tap("objBtnAttack", 3.5f);
    Arrive();
    SendEverybody();
    // Arranged while the battle still runs, so that the report of this mission is the one refused.
    // However the fight went, the result must not be a victory, and the client's cash must fall
    // back to the server's.
    scene.Refuses("AttackMissionProgress", "NOT_FOUND");
    EXPECT_FALSE(Result()->isWon);
    EXPECT_EQ(scene.hub->PrimaryWorld()->GetResourceContainer(ResourceType::Cash)->current(), Cash());
}

// Whatever ends the game in the middle of a battle: the soldiers fight on, and nobody loses what they win.
TEST_F(MainRoadBattles, ABattleGoesOnWithoutThePlayer) {
    GrowUp();
    for (bool isMission : {false, true}) {
        Tap({"attack", isMission ? "missions" : "opponents"});
        Tap(isMission ? "objBtnAttack" : "findButton", isMission ? 3.5f : 0.6f);
        Arrive();
        int64_t before = Cash();
        SendEverybody();
        scene.Wait(1.5f);
        // The client is gone 1.5 seconds after the soldiers landed, so the rest of the battle is
        // the server's alone. All were sent, hence no soldier is ready afterwards, and the cash
        // must have grown all the same.
        scene.Restart(5);
        EXPECT_EQ(Ready(), 0);
        EXPECT_GT(Cash(), before) << isMission;
        ExpectHome();
        // The first round used up the army, so the second gets 40 new units, and 500 less cash
        // leaves room for its loot.
        Change([](ServerPlayer& player) {
            Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 40);
            player.Refresh("SyncArmy");
            Purse::Take(player, ResourceType::Cash, 500);
        });
        scene.Wait();
    }
    EXPECT_GT(Player::DistrictData()->OnGetDistrictAttackNode("District 0", "55")->stars, 0);
}

TEST_F(MainRoadBattles, ADefenceIsFoughtAtHome) {
    Change([](ServerPlayer& player) { Purse::Take(player, ResourceType::Cash, 1000); });
    Tap({"attack", "openMap"});
    scene.Wait(7);
    auto nodes = DistrictsWorld::Instance->nodesHelper;
    // The node is a thing on the map and not a named button, so it is tapped at its place on the
    // screen.
    engine::Finger().Tap(nodes->GetDefenseNodeObjectByTotalIndex(0)->Object()->Rect()->ScreenPosition());
    scene.Wait(0.5f);
    Picture("map");
    scene.Tap(DistrictsWorld::Instance->selectorObj->btn);
    Arrive();
    EXPECT_TRUE(WorldSettingsData::Current().isDefense);
    int64_t before = Cash();
    // Nobody is sent out here: the defence runs by itself, and Result waits for its end.
    scene.Wait(15);
    Picture("defence");
    auto result = Result();
    EXPECT_TRUE(result->isWon);
    EXPECT_GT(Cash(), before);
    EXPECT_EQ(Player::DistrictData()->OnGetDistrictDefenseData("District 0")[0]->stars, 3);
    Tap("returnButton", 1);
    // A restarted client knows only what the server tells it, so the three stars must have been
    // stored there too.
    scene.Restart();
    EXPECT_EQ(Player::DistrictData()->OnGetDistrictDefenseData("District 0")[0]->stars, 3);
}

namespace {
struct MainRoadConnection : StartTest {
    // The client's own figure, unlike Cash in the fixture above, which asks the server.
    static int64_t Cash() { return Velmo::Game::Instance->GetResource(ResourceType::Cash); }
};
}  // namespace

TEST_F(MainRoadConnection, ALineThatBreaksInABattleLeavesWhatWasWon) {
    std::filesystem::create_directories(ground.Folder());
    // The database is a file, so that the second Serve below finds the player and the battle that
    // the first one left.
    options.database = ground.Folder() + "/world.db";
    Serve();
    Begin();
    Enter();
    ASSERT_TRUE(Await([] { return !Loading::instance; }));
    App::StepFor(3);
    int64_t before = Cash();
    ASSERT_TRUE(Press("attack") && Press("missions") && Press("objBtnAttack"));
    ASSERT_TRUE(
        Await([] { return Managers::WorldLoader()->LoadingFinishedForReal && CSimulationWorld::CurrentCombat(); }));
    AutoPlayer hand(*CSimulationWorld::CurrentCombat()->Logic, 3);
    // 300 steps of a fiftieth of a second are six seconds of battle, with the automatic player
    // getting a turn before each step.
    for (int i = 0; i < 300; i++) {
        hand.Play();
        App::Step(1 / 50.0f);
    }
    server.reset();
    ASSERT_TRUE(Await([] { return Shows("holderDisconnect"); }));
    Serve();
    // The new server may have another address, so it is set before the dialog is closed and the
    // client connects again.
    SystemController::Instance->configuration->CustomServerIP = server->Address();
    ASSERT_TRUE(Press("closeDialog"));
    // Awaits being away from home first and being there second, so that an earlier state can't
    // pass for the arrival.
    ASSERT_TRUE(Await([] { return !IsHome(); }) && Await(IsHome));
    EXPECT_GT(Cash(), before);
    EXPECT_GT(Player::DistrictData()->OnGetDistrictAttackNode("District 0", "55")->stars, 0);
}

/*
 * Plays whole battles through the client's loader, windows and input, and then compares what
 * client and server hold. A test prepares the player on the server, enters a battle through the
 * loader or by taps, and waits with IsThere before it touches the combat. Fight then drives the
 * simulation directly, while SendEverybody plays with taps on the screen. Cash, Ready and
 * LastReport read the server's side, home.hub and the windows show the client's, and most checks
 * set one against the other.
 */
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/rules/Start.h"
#include "game/tutorial/dialogue/UIWindowDialogueMsg.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"

// Battles as the player fights them, from the base and back, against the game's own server.
namespace {
// Members are built in the order written: graphics, if asked for, start before the game does, and
// loader can bind to home.hub because home exists by then. Only the presence of VELMO_PICTURES is
// tested, so 0 switches the pictures on as well.
struct BattleRoad : ::testing::Test {
    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    TestHome home;
    WorldLoader& loader = *home.hub->WorldLoader;
    Log::Capture log;

    // Serves for reading as well as for changing. The player is looked up afresh on each call, so
    // no reference to it is kept across a Leave and Join.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        home.Server().Run([&] { change(home.Server().FindPlayer(home.hub->playerInfo->id)); });
    }
    // The server's amount, which the tests hold against home.hub->GetResource to see that the
    // client agrees.
    int64_t Cash() {
        int64_t amount = 0;
        Change([&](ServerPlayer& player) { amount = Purse::Amount(player, ResourceType::Cash); });
        return amount;
    }
    // Adds up all kinds of units in the server's army: 10 of one and 5 of another give 15.
    int Ready() {
        int amount = 0;
        Change([&](ServerPlayer& player) {
            for (auto& unit : player.Get<ArmyState>().army.units) amount += unit.amount;
        });
        return amount;
    }
    // Asks the server directly, past the client, and takes the first entry of the list, which the
    // tests rely on to be the newest battle.
    Json LastReport(const char* list = "attack") {
        return home.Server().Handle(home.hub->playerInfo->id, "BattleReports", Json::Object("time", "1"))[list][0];
    }

    // Without the first second, a flag still true from the world before could end the loop at
    // once. After that it waits at most 100 times 0.2, so 20 seconds. A finished load isn't
    // enough, because the home world finishes loading too, without a combat.
    bool IsThere() {
        home.Wait(1);
        for (int i = 0; i < 100 && !loader.LoadingFinishedForReal; i++) home.Wait(0.2f);
        return loader.LoadingFinishedForReal && CSimulationWorld::CurrentCombat();
    }

    // The counter moves only when a picture is taken, so the files sort in the order of the steps,
    // as in battle-1-warmup.png.
    void Picture(const char* step) {
        if (pictures) engine::Graphics::SavePicture(Format("out/battle-{0}-{1}.png", ++steps, step));
    }
    // A failed ASSERT leaves only this helper: the failure is recorded, but the test that called
    // goes on with its next line.
    void Tap(const char* button, float wait = 0.6f) {
        auto found = home.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        home.Tap(found);
        home.Wait(wait);
    }
    // All over the middle of the screen, wherever the field is free.
    void SendEverybody() {
        // Keeping only the fraction scatters the taps without a random number, so each run taps
        // the same places. For i = 1 the place is 0.3 + 0.4 * 0.618 = 0.547 across and 0.35 + 0.35
        // * 0.755 = 0.614 down; for i = 2 the fractions are 0.236 and 0.51, which gives 0.394 and
        // 0.529.
        auto part = [](float number) { return number - std::floor(number); };
        for (auto& card : CombatInventory::Current()->Items) {
            if (!card->AnyLeft()) continue;  // the family sent nobody
            // The card has to be chosen before the field is tapped. Not every tap needs to place a
            // unit, so the loop goes by AnyLeft and gives up after 199 taps.
            home.Tap(card->Object()->GetBelow<UIGameButton>());
            for (int i = 1; i < 200 && card->AnyLeft(); i++) {
                Vector2 place{0.3f + 0.4f * part(float(i) * 0.618f), 0.35f + 0.35f * part(float(i) * 0.755f)};
                engine::Finger().Tap(place * engine::Graphics::Size());
                home.Wait(0.05f);
            }
            EXPECT_FALSE(card->AnyLeft());
        }
    }

    // By the button of the result, once the loot was counted.
    void GoHome() {
        home.Wait(2);
        home.Tap(home.Find<UIGameButton>("returnButton"));
        home.Wait(5);
        EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
        EXPECT_TRUE(loader.LoadingFinishedForReal);
        EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
        EXPECT_FALSE(CSimulationWorld::CurrentCombat());
    }

    // At three times the speed.
    void Watch(const Json& report, bool isDefence) {
        // Without a recorded replay there is nothing to load, so the helper stops here before it
        // asks the loader.
        ASSERT_TRUE(report["hasReplay"].Bool());
        loader.RequestRepeat(report["id"].Text(), isDefence, false, false);
        ASSERT_TRUE(IsThere());
        CombatInstance& replay = *CSimulationWorld::CurrentCombat();
        ASSERT_TRUE(replay.Settings().isReplay);
        Time::SetScale(3);
        for (int i = 0; i < 90 && replay.Logic->IsActive(); i++) home.Wait(1);
        EXPECT_TRUE(replay.replayFine);
        // The replay computes the battle anew, so the same damage as in the report shows that it
        // took the same course.
        EXPECT_EQ(replay.Results->totalDamage, report["percent"].Int());
    }

    void FindOpponent() {
        // The headquarters' level is kept both in the building and in the player's face, so the
        // two are raised together.
        Change([](ServerPlayer& player) {
            Home::EditBuilding(player, "s1").level = 3;
            player.EditFace().hqLevel = 3;
            Purse::Take(player, ResourceType::Cash, 2000);  // room for loot
        });
        loader.OnMultiplayerAccept(true, false);
        // An exception and not an ASSERT, because it ends the whole test; an ASSERT would leave
        // only this helper and the test would go on without a battle.
        if (!IsThere()) throw Error("there is no opponent");
    }

    // So many steps in no time; without a number to the end and until the result is there.
    void Fight(int steps = 100'000) {
        CSimulationWorld& battle = *CSimulationWorld::Instance;
        AutoPlayer hand(*battle.combat()->Logic, 3);
        // The steps here are the parameter, which hides the fixture's counter of pictures. With
        // 1500 the battle may still be running afterwards, and tests that need a result then call
        // FinishCombat themselves.
        for (int i = 0; i < steps && battle.combat()->Logic->IsActive(); i++) {
            // The hand moves before the tick, so that the step computed next already has its
            // orders.
            hand.Play();
            battle.OnFixedTick();
        }
        home.Wait(3);
        EXPECT_EQ(log.Text().find("otherwise"), std::string::npos);  // the server computed the same battle
    }
};
}  // namespace

TEST_F(BattleRoad, ARankedAttackIsCheckedAndPaysOnce) {
    FindOpponent();
    // Taken after FindOpponent, which removes 2000 of the cash; taken earlier, it would make the
    // gain look too small.
    int64_t before = Cash();
    Fight();
    EXPECT_FALSE(home.Asked("StartBattle")["id"].Text().empty());
    int64_t won = Cash() - before;
    EXPECT_GT(won, 0);
    EXPECT_EQ(home.Window<UIWindowCombatResult>()->ViewInstance<UICombatResultView>()->_cash, won);
    GoHome();
    // Going home must not pay the loot a second time, so the amount is the same as before GoHome.
    EXPECT_EQ(Cash(), before + won);
    EXPECT_EQ(home.hub->GetResource(ResourceType::Cash), Cash());
}

TEST_F(BattleRoad, AReplayEndsAsTheBattleDid) {
    FindOpponent();
    Fight(1500);
    // Ends the battle cut off after 1500 steps, so that there is a finished report to replay.
    CSimulationWorld::CurrentCombat()->FinishCombat();
    home.Wait(3);
    Watch(LastReport(), false);
}

TEST_F(BattleRoad, TheDefenderSeesWhatHappenedMeanwhileAndTakesRevenge) {
    Change([](ServerPlayer& player) {
        Home::EditBuilding(player, "s1").level = 3;
        player.EditFace().hqLevel = 3;
    });
    // The order matters: the player leaves, nine hours (9 * 3600 seconds) pass on the server's
    // clock, and only then does the player return to find the attack in the defense list.
    home.Server().Leave(home.hub->playerInfo->id);
    home.Server().clock.Advance(9 * 3600);
    home.Server().Join(home.hub->playerInfo->id);
    Json report = LastReport("defense");
    Watch(report, true);

    // The report was fetched before the revenge, so its attacker can be compared with the defender
    // of the new battle below.
    loader.OnRevengePlayer(report["id"].Text(), report["attacker"]["id"].Text());
    ASSERT_TRUE(IsThere());
    Fight();
    EXPECT_TRUE(home.Asked("BattleReply")["isRevenge"].Bool());
    EXPECT_EQ(LastReport()["defender"]["id"].Text(), report["attacker"]["id"].Text());
}

TEST_F(BattleRoad, WhoGivesUpKeepsWhatWasWon) {
    FindOpponent();
    int64_t before = Cash();
    Fight(1500);
    // Read before the battle is finished, to be held against the percent the server stored.
    int percent = CSimulationWorld::CurrentCombat()->Results->totalDamage;
    CSimulationWorld::CurrentCombat()->FinishCombat();
    home.Wait(3);
    EXPECT_GT(percent, 0);
    EXPECT_EQ(LastReport()["percent"].Int(), percent);
    EXPECT_GT(Cash(), before);
}

TEST_F(BattleRoad, ALostConnectionCostsNothingThatWasSent) {
    FindOpponent();
    int64_t before = Cash();
    Fight(1500);
    // The player leaves without FinishCombat, so the report, the loot and the spent army can rest
    // only on the actions already sent.
    home.Server().Leave(home.hub->playerInfo->id);
    home.Server().Join(home.hub->playerInfo->id);
    EXPECT_GT(LastReport()["percent"].Int(), 0);
    EXPECT_GT(Cash(), before);
    EXPECT_EQ(Ready(), 0);
}

// From the home screen through the first five missions and home again, with nothing but a finger.
TEST_F(BattleRoad, AFingerWinsTheFirstMissions) {
    Tap("attack");
    Tap("later");
    Tap("missions");
    // The order is that in which the game offers them: the finger can't pick a mission, and the
    // check of missionId below fails if another one comes up.
    for (std::string mission : {"55", "56", "57", "1", "2"}) {
        SCOPED_TRACE(mission);
        Change([](ServerPlayer& player) {
            Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 40);
            // The army was changed on the server alone; this passes the new units on to the
            // client, whose cards would otherwise not show them.
            player.Refresh("SyncArmy");
            Purse::Take(player, ResourceType::Cash, 500);
        });
        if (mission == "1") {  // the headquarters are too small for the next district
            // This tap must not start the battle: the selection stays open until the headquarters
            // have level 2.
            Tap("objBtnAttack", 3.5f);
            ASSERT_TRUE(home.Window<UIWindowBattleSelection>()->isOpen());
            Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 2; });
            // The building was raised on the server only, so the one in the client's home is set
            // to the same level.
            home.Find(HeadquartersId)->SetLevel(2, true);
        }
        Tap("objBtnAttack", 3.5f);
        ASSERT_TRUE(IsThere());
        ASSERT_EQ(WorldSettingsData::Current().missionId, mission);
        home.Wait(3);  // until the display is there
        // Not every mission opens with a story, so its window is tapped away only if it is there.
        if (auto story = home.Window<UIWindowDialogueMsg>(); story->isOpen()) {
            home.Tap(story->view);
            home.Wait(1);
        }
        Picture("warmup");
        // Taken inside the battle, after the 500 were removed, so the difference later is the loot
        // alone.
        int64_t before = Cash();
        SendEverybody();
        Picture("attack");
        auto result = home.Window<UIWindowCombatResult>();
        for (int i = 0; i < 200 && !result->CanGoHome(); i++) home.Wait(1);
        home.Wait(1);
        Picture("result");
        auto view = result->ViewInstance<UICombatResultView>();
        // Stars count from 0, so index 2 is the third one.
        EXPECT_TRUE(view->stars[2]->IsActive());
        EXPECT_EQ(view->cashCounter->Text->Text(), GameUtility::NumberToString(Cash() - before));
        // Prizes must have arrived on both sides: the client's inventory is compared with the
        // server's purse for each of the three items.
        Change([&](ServerPlayer& player) {
            for (std::string prize : {"2", "3", "5"})
                EXPECT_EQ(Player::Inventory()->GetItemCount(prize), Purse::Items(player, prize)) << prize;
        });
        Tap("returnButton", 1);
        EXPECT_FALSE(result->isOpen());
    }
    Tap("close", 6);
    EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
    EXPECT_EQ(home.hub->GetResource(ResourceType::Cash), Cash());
}

TEST_F(BattleRoad, TheFirstMissionsAreWonWithThreeStars) {
    for (std::string mission : {"55", "56", "57", "1", "2"}) {
        SCOPED_TRACE(mission);
        // The length of the id tells the district: "55" has two characters and belongs to District
        // 0, "1" to District 1.
        std::string district = mission.size() > 1 ? "District 0" : "District 1";
        Change([](ServerPlayer& player) {
            Home::EditBuilding(player, "s1").level = 3;
            Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 40);
            player.Refresh("SyncArmy");
            Purse::Take(player, ResourceType::Cash, 500);
        });
        // Gives the refreshed army a moment to reach the client before the attack is prepared.
        home.Wait(0.1f);
        ASSERT_TRUE(loader.OnDoDistrictAttack(district, 0, mission));
        ASSERT_TRUE(IsThere());
        int64_t before = Cash();
        Fight();
        EXPECT_EQ(Player::DistrictData()->OnGetDistrictAttackNode(district, mission)->stars, 3);
        EXPECT_GT(Cash(), before);
        EXPECT_EQ(home.hub->GetResource(ResourceType::Cash), Cash());
        // The next mission starts from home, so the world is changed back before the loop goes on;
        // the return button has its own test.
        loader.ReturnToHomeNow();
        home.Wait(5);
    }
}

TEST_F(BattleRoad, ADefenceIsFoughtAtHome) {
    ASSERT_TRUE(loader.OnDoDistrictDefend("District 0", 0, 0));
    ASSERT_TRUE(IsThere());
    // Nobody plays here: the base defends itself, tick after tick, until the logic reports the
    // end.
    CSimulationWorld& battle = *CSimulationWorld::Instance;
    while (battle.combat()->Logic->IsActive()) battle.OnFixedTick();
    // The ticks above took no time on the server's clock, so it is moved on by 180 seconds before
    // the result goes in.
    home.Server().clock.Advance(180);
    // Must be read before the wait below, during which the result is sent and paid.
    int64_t before = Cash();
    int waves = battle.combat()->Results->WavesCompleted();
    home.Wait(8);  // a lost base falls, building by building
    EXPECT_TRUE(home.Asked("StartDefenseBattle").Present());
    EXPECT_EQ(home.Asked("DefenseMissionProgress")["wavesCleared"].Int(), waves);
    EXPECT_EQ(Player::DistrictData()->OnGetDistrictDefenseData("District 0")[0]->wavesCleared, waves);
    EXPECT_EQ(home.hub->GetResource(ResourceType::Cash), Cash());
    EXPECT_GT(Cash(), before);
}

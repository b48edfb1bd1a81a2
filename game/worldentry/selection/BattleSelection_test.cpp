/*
 * Plays the attack window by tapping its buttons by name, from the home screen into a mission or a
 * battle against a rival, on a real client and server. Open brings up a tab, Tap presses and lets
 * time pass, and IsThere waits for the battle. Many waits are chosen against the three seconds for
 * which a mission is searched: shorter ones act during the search, longer ones outlast it.
 * Progress is faked by writing stars into the client's district data, which the strip takes over
 * only when it is filled again.
 */
#include <gtest/gtest.h>

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "game/army/RecruitmentManager.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/resources/CashManager.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIBattleMission.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

// From the home screen's attack button into a battle, with a finger and against the game's own server.
namespace {
struct BattleSelection : ::testing::Test {
    TestHome home;
    WorldLoader& loader = *Managers::WorldLoader();

    // The default wait is longer than the panel's quarter-second slides and its half-second check
    // for what is lacking. A button that isn't found ends only this helper, not the test.
    void Tap(const char* button, float wait = 0.6f) {
        auto found = home.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        home.Tap(found);
        home.Wait(wait);
    }
    void Open(const char* tab) {
        Tap("attack");
        Tap(tab);
    }
    // LoadingFinishedForReal is also true while the player sits at home, so the first second lets
    // the loading begin. After that it waits up to 150 times 0.2, so 30 seconds.
    bool IsThere() {
        home.Wait(1);
        for (int i = 0; i < 150 && !loader.LoadingFinishedForReal; i++) home.Wait(0.2f);
        return loader.LoadingFinishedForReal;
    }
    Ptr<UIBattleMission> Strip() { return home.root->GetBelow<UIBattleMission>(); }
    // Changes only the client's records, in whichever district holds the mission. A strip that is
    // already open shows it after FillMissionData.
    void Win(const char* mission, int stars) {
        for (auto& district : Player::DistrictData()->allDistrictData)
            for (auto& node : district->attackData)
                if (node->id == mission) node->stars = stars;
    }
    // One letter for each node, in the order of the enum: A for Available, L for Locked, C for
    // Complete. Three won missions followed by the next one and a locked one give "CCCAL". There
    // must be at least count nodes.
    std::string States(int count) {
        std::string states;
        for (int i = 0; i < count; i++) states += "ALC"[int(Strip()->nodeLevelOfMissions[i]->currState)];
        return states;
    }
};
}  // namespace

TEST_F(BattleSelection, LeadsIntoTheFirstMission) {
    Open("missions");
    EXPECT_EQ(States(3), "ALL");
    Tap("objBtnAttack", 1);
    // Cancelled one second into the search; the four seconds after it go past the moment at which
    // the battle would have started.
    Tap("objCancel", 4);  // thinks better of it
    EXPECT_TRUE(home.Window<UIWindowBattleSelection>()->isOpen());
    // Marks 700 as already stolen, so that the honey handed to the battle shows whether earlier
    // loot is taken off.
    Player::DistrictData()->allDistrictData[0]->attackData[0]->honeyStolen = 700;
    Tap("objBtnAttack", 3.5f);
    ASSERT_TRUE(IsThere());
    EXPECT_EQ(home.hub->Combat()->Helper->missionData()->honey, 50);  // what earlier battles left of it
    EXPECT_EQ(WorldSettingsData::Current().missionId, "55");
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
}

TEST_F(BattleSelection, WhoClosesItWhileAMissionIsSearchedStaysAtHome) {
    Open("missions");
    // Closes the window 0.2 seconds before the search is over, so the timer can run out while the
    // window is still closing. StartMission must then do nothing.
    Tap("objBtnAttack", 2.8f);
    Tap("close", 3);
    EXPECT_TRUE(home.hub->isHomeWorld);
}

TEST_F(BattleSelection, TellsOfASmallArmyUntilEnoughAreTrained) {
    auto army = Managers::Recruitment();
    // With no units and some housing, the army is below half and the notice shows. Filling all the
    // housing takes that reason away, and 0.6 seconds cover the next half-second check.
    army->currentArmyData.units.Clear();
    Open("missions");
    EXPECT_TRUE(Strip()->isShowingNotif);
    army->OnAddReadyUnit(9000, army->TotalHousing(), false);
    home.Wait(0.6f);
    EXPECT_FALSE(Strip()->isShowingNotif);
}

TEST_F(BattleSelection, WhatStandsBehindTheChosenMissionFades) {
    // Six wins put the chosen mission further along the way, where scenery stands around it. Some
    // of that must fade, but less than a tenth of all the scenery on the strip.
    for (auto* won : {"55", "56", "57", "1", "2", "3"}) Win(won, 2);
    Open("missions");
    home.Wait(1);
    int faded = 0, all = 0;
    for (auto* scenery : home.root->GetAllBelow<UIBattleMissionFadeTrigger>()) {
        all++;
        faded += scenery->fadeGroup->Alpha() < 0.5f;
    }
    EXPECT_GT(faded, 0);
    EXPECT_LT(faded, all / 10);
}

TEST_F(BattleSelection, FindsARival) {
    Open("opponents");
    EXPECT_FALSE(home.Find<UIGameButton>("findButton"));  // the headquarters are too small
    // Raises the level on the client only. The button appears, but the server still holds the old
    // level and turns the search down, so the window has to come back with its button.
    Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoHeadquarters)->SetLevel(3, false);
    home.Wait();
    float zoom = SimpleCamera::Instance->ZoomValue();
    Tap("findButton", 2);
    EXPECT_TRUE(home.Find<UIGameButton>("findButton"));  // the server knows better
    EXPECT_EQ(SimpleCamera::Instance->ZoomValue(), zoom) << "the base is seen as before";

    home.Server().Run([&] {
        ServerPlayer& me = home.Server().FindPlayer(home.hub->playerInfo->id);
        Home::EditBuilding(me, "s1").level = 3;
        me.EditFace().hqLevel = 3;
    });
    // Leaves during the search, first with the close button and then with the Back key. The twelve
    // seconds give a late opponent time to arrive, and he must not pull the player into a battle.
    // Reopening the tab readies the next turn and the search after the loop.
    for (bool byKey : {false, true}) {  // the player doesn't wait
        Tap("findButton", 0.2f);
        if (byKey) engine::Input::SetKey(engine::Key::Back, true);
        byKey ? home.Wait(12) : Tap("close", 12);
        engine::Input::SetKey(engine::Key::Back, false);
        EXPECT_TRUE(home.hub->isHomeWorld);
        EXPECT_TRUE(loader.LoadingFinishedForReal);
        Open("opponents");
    }
    Tap("findButton", 0.1f);
    // Goes on frame by frame, for at most ten seconds, to stop as soon as the opponent's data is
    // ready. A cancel from then on no longer counts, and the battle opens.
    for (int i = 0; i < 600 && !loader.asyncDataReady; i++) home.Wait(1 / 60.0f);
    Tap("cancelButton", 2);  // too late
    ASSERT_TRUE(IsThere());
    EXPECT_FALSE(home.Window<UIWindowBattleSelection>()->isOpen());
    EXPECT_EQ(WorldSettingsData::Current().combatType, CombatType::Multiplayer);
}

// Where the window opens after a mission.
TEST_F(BattleSelection, ASearchFromABattlefieldCanBeCancelled) {
    auto base = Player::PrimaryWorld();
    base->GetBuildingByType(BuildingType::VelmoHeadquarters)->SetLevel(3, false);
    loader.RequestBattleCheck(Json::Object("settings", ToJson(WorldSettingsData::DefaultMultiplayer()), "buildings",
                                           ToJson(base->ConvertCurrentBuildingsToData()))
                                  .Write());
    ASSERT_TRUE(IsThere());
    GameUI::OpenWindow<UIWindowBattleSelection>();
    home.Wait(0.6f);
    Tap("opponents");
    // The empty answer keeps the search open, so that there is something to cancel. Afterwards the
    // battlefield must still count as loaded.
    home.Answers("Matchmaking", Json::Object());
    Tap("findButton", 2);
    Tap("cancelButton");
    EXPECT_TRUE(home.Find<UIGameButton>("findButton"));
    EXPECT_TRUE(loader.LoadingFinishedForReal);
}

TEST_F(BattleSelection, TheWayGoesOnWhereThePlayerIs) {
    Open("missions");
    for (auto* mission : {"55", "56", "57"}) Win(mission, 3);  // the beach
    Strip()->FillMissionData();
    EXPECT_EQ(States(5), "CCCAL");
    EXPECT_EQ(Strip()->txtType->Text(), "Mission 4");
    EXPECT_EQ(Strip()->txtTitle->Text(), "Salt and Rope");
    // Node 4 is locked. Its description is hidden, and no graphic may be left below the group, or
    // a bare plate would show.
    Strip()->nodeLevelOfMissions[4]->OnBtnMissionClicked();
    EXPECT_FALSE(Strip()->rectDescriptionGroups->Object()->GetBelow<Graphic>()) << "an empty plate";
    Win("1", 2);
    Strip()->FillMissionData();
    EXPECT_EQ(Strip()->txtTitle->Text(), "Fish Market");

    // A mission set for replay is selected ahead of the next open one, although mission "1" is
    // already won here.
    UIBattleMission::replayMission = MissionHelper::GetMissionDataByID("1");
    Strip()->FillMissionData();
    EXPECT_EQ(Strip()->txtTitle->Text(), "Salt and Rope");
    EXPECT_EQ(Strip()->txtSapphireLoot->Text(), "0");  // only the first win brings some

    for (int i = 1; i <= 57; i++) Win(ToText(i).c_str(), 3);
    Strip()->FillMissionData();
    // All 57 missions are won, so the last of them, at index 56, is shown as Available instead of
    // Complete. Index 57 is a node without a mission and stays locked.
    EXPECT_EQ(States(58).substr(54), "CCAL");
}

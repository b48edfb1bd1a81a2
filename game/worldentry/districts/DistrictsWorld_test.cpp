/*
 * Drives the campaign map with simulated taps, drags, pinches and screen sizes, then checks the
 * labels, the camera and the requests that result. The fixture builds a fresh home for each test;
 * Win writes progress into the player's campaign and Open shows the map. Where a test changes
 * progress, it does so before the map opens, because the nodes take their look from the campaign
 * when they are set up. Waits stand between an action and its check, since windows, reveals and
 * camera moves take time.
 */
#include "game/worldentry/districts/DistrictsWorld.h"

#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/TestHome.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionNode.h"
#include "game/worldentry/loader/WorldLoader.h"

using engine::Finger;

// The campaign's map under a finger.
namespace {
struct CampaignMap : ::testing::Test {
    TestHome home;
    DistrictCanvas& display = *home.hub->districtCanvas;
    // Read afresh at each use, because closing the map or entering a battle clears the instance,
    // which tests check as false.
    Ptr<DistrictsWorld> Map() { return DistrictsWorld::Instance; }

    // The first missions of the campaign, in the order of the map.
    void Win(int missions) {
        // The count runs on from one district into the next. A number larger than the campaign
        // simply wins everything; missions past the count keep the stars they had.
        auto campaign = Player::DistrictData();
        for (auto& district : campaign->allDistrictData) {
            for (auto& node : district->attackData)
                if (missions-- > 0) node->stars = 2;
            // District states come after the stars they depend on, and the campaign's states after
            // those of its districts.
            district->RefreshAttackState();
        }
        campaign->RefreshAllDistrictStates();
    }
    void Open() {
        // Six seconds let a reveal play out; one second after opening it can still be running.
        home.hub->UISingleton->OpenDistricts(true);
        home.Wait(6);
    }
    void Close() {
        home.Tap(home.Find<UIGameButton>("BackButton"));
        home.Wait(1);
    }
    // Missions count from 1 here and from 0 in the helper, so Node(4) asks for index 3. The result
    // is null if the map has no such attack node.
    Ptr<MissionNode> Node(int number) { return Map()->nodesHelper->GetAttackNodeObjectByTotalIndex(number - 1); }
    std::string Shown(const Ref<Label>& text) { return text->Text(); }
    void Touch(Ptr<MissionNode> node) {
        Finger().Tap(node->Object()->Rect()->ScreenPosition());
        home.Wait(0.5f);
    }
    // One letter for each overlay, then one for each cloud; a dash stands for a hidden one in
    // either list.
    std::string Veils() {
        std::string shown;
        for (auto& veil : Map()->_districtHiddenOverlays) shown += veil->IsSelfActive() ? 'V' : '-';
        for (auto& cloud : Map()->_districtClouds) shown += cloud->IsSelfActive() ? 'C' : '-';
        return shown;
    }
};
}  // namespace

TEST_F(CampaignMap, AFingerChoosesAMissionAndFightsIt) {
    Win(4);
    home.Find(HeadquartersId)->SetLevel(2, true);
    for (auto* button : {"attack", "openMap"}) {
        home.Tap(home.Find<UIGameButton>(button));
        home.Wait(0.6f);
    }
    home.Wait(7);
    EXPECT_EQ(Shown(display.missionName), "Fish Market");  // the next one
    // The fourth mission is already won, so this moves the choice back from the fifth.
    Touch(Node(4));
    EXPECT_EQ(Shown(display.missionName), "Salt and Rope");
    EXPECT_EQ(Shown(display.BoatProgressNumbers), "1/5");
    home.Tap(Map()->selectorObj->btn);
    home.Wait(2);
    // Gives loading at most 100 x 0.2 = 20 seconds, so a load that hangs fails the checks below
    // instead of blocking the run.
    for (int i = 0; i < 100 && !Managers::WorldLoader()->LoadingFinishedForReal; i++) home.Wait(0.2f);
    // The fourth node carries mission id 1: ids and the numbers counted by Node() differ.
    EXPECT_EQ(WorldSettingsData::Current().missionId, "1");
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
    EXPECT_FALSE(Map());
    EXPECT_FALSE(home.hub->IsDistrictsOpen);
}

// The server would count nothing of it.
TEST_F(CampaignMap, AMissionWaitsUntilTheHeadquartersIsLargeEnough) {
    EXPECT_FALSE(Managers::WorldLoader()->OnDoDistrictAttack("District 3", 0, "20"));
    EXPECT_EQ(GameUI::rewardNotificationManager()->lastMessage, "Headquarters level 4 needed");
    EXPECT_TRUE(home.Asked("StartAttackMission").IsNone());
    Win(8);
    // This call returns true although the mission doesn't start; the message and the absent
    // request show the refusal.
    EXPECT_TRUE(Managers::WorldLoader()->OnDoDistrictDefend("District 1", 0, 1));
    EXPECT_EQ(GameUI::rewardNotificationManager()->lastMessage, "Headquarters level 3 needed");
    EXPECT_TRUE(home.Asked("StartDefenseMission").IsNone());
    Open();
    // Eight wins make the ninth mission the chosen one, and it needs a higher level too.
    EXPECT_EQ(Shown(display.missionName), "Green Door");
    EXPECT_EQ(Shown(display.levelNeeded), "Headquarters level 3 needed");
}

TEST_F(CampaignMap, ShowsAsMuchAsIsWon) {
    Win(3);
    Open();  // the harbour is revealed
    // A node is active when its district is unlocked, so the fourth shows and the ninth, in a
    // district still locked, doesn't.
    EXPECT_TRUE(Node(4)->Object()->IsActive());
    EXPECT_FALSE(Node(9)->Object()->IsActive());
    EXPECT_TRUE(Node(4)->ActiveTemplate()->Star1Parent()->IsActive());
    Close();
    EXPECT_FALSE(Map());
    EXPECT_TRUE(home.Find<UIGameButton>("attack"));

    home.hub->UISingleton->OpenDistricts(true);
    // Half a second is short enough that a repeated reveal would still be playing.
    home.Wait(0.5f);
    EXPECT_FALSE(Map()->moviePlaying);  // once only
    EXPECT_EQ(Veils(), "--V------CCC");
    EXPECT_EQ(Map()->lastSelectedNode, Node(4));
}

// The campaign is downloaded, the map isn't.
TEST_F(CampaignMap, LeavesOutWhatItHasNoPlaceFor) {
    // No node is left for this mission, so the setup has to skip it and still reach a map that can
    // be clicked.
    auto added = New<DistrictAttackData>();
    added->id = "99";
    Player::DistrictData()->allDistrictData.Last()->attackData.Add(added);
    Open();
    EXPECT_TRUE(display.IsClickable());
    Close();
}

TEST_F(CampaignMap, AFingerMovesIt) {
    Win(3);
    home.Find(HeadquartersId)->SetLevel(2, true);
    Open();
    float before = Map()->mainFocus->Position().x;
    EXPECT_EQ(Shown(display.specialBannerText), "Old Harbour");
    auto chosen = Map()->lastSelectedNode;
    Vector2 other = Node(3)->Object()->Rect()->ScreenPosition();
    // The drag starts right on another node, where a plain tap would choose it.
    Finger().Drag(other, other + Vector2{100, 100});
    EXPECT_EQ(Map()->lastSelectedNode, chosen) << "the mission under the finger goes along, but isn't pressed";
    Vector2 fight = Map()->selectorObj->btn->Object()->Rect()->ScreenPosition();
    // The thumb rests on the attack button while the second finger moves by 10 pixels. Lifting the
    // thumb afterwards must not count as a press.
    Finger thumb, second(1);
    thumb.Press(fight);
    second.Press(fight + Vector2{0, 150});
    second.MoveTo(fight + Vector2{0, 160});
    second.Lift();
    thumb.Lift();
    home.Wait(0.5f);
    EXPECT_TRUE(home.Asked("StartAttackMission").IsNone()) << "it only rested while the other one zoomed";
    // Dragging to the right pulls the map along, so the point in focus moves left and x falls.
    for (int i = 0; i < 3; i++) Finger().Drag({400, 700}, {1500, 700});
    home.Wait(1);
    EXPECT_LT(Map()->mainFocus->Position().x, before - 10);
    EXPECT_EQ(Shown(display.specialBannerText), "Landing Beach");
    // Far more dragging than the map is wide: the focus must stop exactly at the collider's left
    // edge.
    for (int i = 0; i < 30; i++) Finger().Drag({400, 700}, {1500, 700});
    home.Wait(1);
    EXPECT_EQ(Map()->mainFocus->Position().x, Map()->backgroundCollider->WorldBounds().Min().x);

    float size = Map()->mainCam->size;
    Input::Press({600, 500});
    second.Press({1300, 500});
    // The fingers go from 700 to 400 pixels apart, and the camera's size grows.
    second.MoveTo({900, 500});
    EXPECT_GT(Map()->mainCam->size, size) << "closer fingers see more";
}

TEST_F(CampaignMap, IsAsNearAsBeforeOnceThePhoneIsTurnedBack) {
    Open();
    float size = Map()->mainCam->size;
    engine::Graphics::Resize(1080, 1920);
    home.Wait(0.1f);
    EXPECT_GT(Map()->mainCam->size, size);
    engine::Graphics::Resize(1920, 1080);
    home.Wait(0.1f);
    // Compared exactly, so that turning the phone back and forth can't let the zoom drift.
    EXPECT_EQ(Map()->mainCam->size, size);
}

TEST_F(CampaignMap, MovesWhenAMissionsButtonWouldBeHidden) {
    engine::Graphics::Resize(720, 1560);
    // Opens the later districts, without which node 57 would be inactive.
    Win(100);
    Open();
    Map()->mainFocus->SetPosition(Node(57)->Object()->Position());
    home.Wait(2);
    Map()->OnClickedNode(Node(47));
    home.Wait(1);
    // Computed again on each call, because the button moves on screen with the map.
    auto button = [&] { return Map()->selectorObj->btn->Object()->Rect()->ScreenPosition(); };
    EXPECT_FALSE(display.DataPanel->Object()->Rect()->ContainsScreenPoint(button())) << "under the panel";

    // With the focus left of the node, the node and its button stand towards the right edge.
    Map()->mainFocus->SetPosition(Node(57)->Object()->Position() - Vector3{0.35f * Map()->mainCam->size, 0, 0});
    home.Wait(0.1f);
    Map()->OnClickedNode(Node(57));
    home.Wait(0.1f);
    EXPECT_LT(Map()->mainCam->ScreenToViewport(button()).x, 0.8f) << "half of it beyond the right edge";

    engine::Graphics::Resize(1920, 1080);
    // The map's upward direction on screen is z, so a focus below the node puts the button near
    // the top.
    Map()->mainFocus->SetPosition(Node(57)->Object()->Position() - Vector3{0, 0, 0.9f * Map()->mainCam->size});
    home.Wait(0.1f);
    Map()->OnClickedNode(Node(57));
    home.Wait(0.1f);
    EXPECT_LT(Map()->mainCam->ScreenToViewport(button()).y, 0.95f) << "beyond the upper edge";
}

TEST_F(CampaignMap, ClosesInTheMiddleOfAReveal) {
    Win(3);
    home.hub->UISingleton->OpenDistricts(true);
    home.Wait(1);
    EXPECT_TRUE(Map()->moviePlaying);
    display.OnButtonExitDistricts();  // not now
    EXPECT_TRUE(Map());
    // Unlike the exit button, this closes the map even during a reveal. The wait then outlasts the
    // reveal, to show that nothing of it brings the map back or leaves the fade over the screen.
    home.hub->UISingleton->ExitDistrict();
    home.Wait(6);
    EXPECT_FALSE(Map());
    EXPECT_EQ(display.mainFadeGroup->Alpha(), 0);
}

/*
 * Drives the heads-up display inside a complete interface scene and checks what a player would
 * see. Each test changes something through the public calls of the managers and panels, lets
 * frames or seconds pass with here.Wait, and then reads alphas, texts, positions or the camera's
 * mask. The waiting times are chosen around the lengths of the animations, so changing a duration
 * in the panels can break a test here.
 */
#include "game/ui/hud/HudManager.h"

#include <gtest/gtest.h>

#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIWindowInfoFullscreen.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/VisitUI.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/social/BattleReplayUI.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"

namespace {
class HudTest : public testing::Test {
protected:
    // Has to stay above hud: members are initialised in the order of declaration, and Instance is
    // read only once the scene has been built.
    InterfaceScene here;
    Ptr<HudManager> hud = HudManager::Instance;
};
}  // namespace

TEST_F(HudTest, EachWorldHasItsDisplay) {
    WorldSettingsData home, visit, replay, battle;
    // Flags are set in pairs to pin down which one wins: a home world that is also a visit shows
    // Home, and a visit that is also a replay shows Visit. The battle sets none of them and gets
    // the combat display.
    home.isHomeWorld = home.isVisit = visit.isVisit = visit.isReplay = replay.isBattleReplay = true;
    for (auto& [settings, shown] : std::initializer_list<std::pair<WorldSettingsData, Component*>>{
             {visit, hud->Visit}, {replay, hud->BattleReplay}, {battle, hud->Combat}, {home, hud->Home}}) {
        hud->SetTempalte(settings);
        for (Ptr<Component> each : List<Component*>{hud->Home, hud->Visit, hud->BattleReplay, hud->Combat})
            EXPECT_EQ(each->Object()->IsActive(), each == shown);
    }
}

TEST_F(HudTest, WindowsHideTheWorldAndTheHomeDisplay) {
    auto camera = SimpleCamera::Instance->GameCamera.Get();
    uint32_t usual = camera->layerMask;
    GameUI::SetTotalOpenWindows(0);  // in the frame in which the camera appears
    // lastCullingMask starts at 0, so putting it back before it was read from the camera would
    // leave an empty view.
    EXPECT_EQ(camera->layerMask, usual);
    auto screen = here.Window<UIWindowInfoFullscreen>();
    auto popup = here.Window<UIWindowInfoPopup>();
    auto homeAlpha = [&] { return hud->Home->_mainContent->Get<CanvasGroup>()->Alpha(); };
    popup->Open();
    here.Wait();
    EXPECT_EQ(homeAlpha(), 1) << "a popup leaves the display";
    EXPECT_EQ(camera->layerMask, 0u);
    EXPECT_EQ(hud->tint->Alpha(), 1);
    // Opened before the popup closes, so that one window is open throughout. The qualified call
    // runs UIWindow's own Open and skips an override.
    screen->UIWindow::Open();
    popup->Close();
    here.Wait();
    EXPECT_EQ(homeAlpha(), 0);
    screen->Close();
    here.Wait(0.5f);
    EXPECT_EQ(homeAlpha(), 1);
    EXPECT_EQ(camera->layerMask, usual);
    EXPECT_EQ(hud->tint->Alpha(), 0);
}

TEST_F(HudTest, PanelsSlideInFromTheirSide) {
    auto panel = here.Find<UIGameBase>("Player");
    int told = 0;
    panel->FadeOut([&] { told++; });
    panel->FadeOut([&] { told++; });  // it is hidden already
    here.Wait();
    EXPECT_EQ(told, 1);
    panel->FadeIn();
    // Read before the appearing delay is over, so the panel still stands at its starting point:
    // the left side with an offset of 100 gives (-100, 0).
    EXPECT_EQ(panel->ContentPivot()->AnchoredPosition(), Vector2(-100, 0));
    // With the default delay of 0.1 and speed of 0.25 the panel arrives after 0.35 seconds.
    here.Wait(0.4f);
    EXPECT_EQ(panel->ContentPivot()->AnchoredPosition(), Vector2());
    EXPECT_EQ(panel->Object()->Get<CanvasGroup>()->Alpha(), 1);
    panel->disableOnHide = true;
    // The callback shows the panel again before FadeOut decides about disableOnHide, so the object
    // has to stay active.
    panel->FadeOut([&] { panel->FadeIn(); });
    here.Wait();
    EXPECT_TRUE(panel->Object()->IsActive());
}

TEST_F(HudTest, LootCountsDownToWhatIsLeft) {
    WorldSettingsData battle;
    hud->SetTempalte(battle);
    Ptr<Label> cash = hud->Combat->cashLootText = SceneObject::MakeWith<Label>("cash", hud->Combat->Object());
    hud->Combat->flowersLootText = SceneObject::MakeWith<Label>("flowers", hud->Combat->Object());
    hud->SetBattleResources(12000, 0);
    EXPECT_EQ(cash->Text(), "12,000");
    hud->OnGatherBattleResource(2000, ResourceType::Cash);
    here.Wait(0.5f);
    EXPECT_NE(cash->Text(), "12,000");
    // Only 10,000 are left by now. Taking 20,000 has to end at 0 and not below it, and the wait
    // outlasts the one second of counting.
    hud->OnGatherBattleResource(20000, ResourceType::Cash);
    here.Wait(1.2f);
    EXPECT_EQ(cash->Text(), "0");
}

TEST_F(HudTest, AMissionGivesWhatItsResultWillSay) {
    hud->SetBattleResources(600, 0);
    hud->SetMissionTreasure(ResourceType::Cash, 1000, 600);
    // What is left is the smaller of the 600 at the start and the undestroyed share of 1000. At 30
    // percent that share is 700, so 600 stay; at 73 percent it is 270.
    for (auto [destroyed, left] : {std::pair{30, 600}, {50, 500}, {73, 270}, {100, 0}}) {
        hud->OnGatherBattleResource(600, ResourceType::Cash);  // whoever holds the gold
        hud->OnMissionDestroyed(destroyed);
        EXPECT_EQ(hud->battleHoneyNow, left) << destroyed;
    }
}

TEST_F(HudTest, NoticesShowOneAfterTheOther) {
    auto notify = hud->Notify.Get();
    for (int count : {1, 2}) hud->ShowNotification(E_NotificationSystem::Notify_EarnCoin, "Found", count);
    here.Wait(0.5f);
    EXPECT_EQ(notify->txtCount->Text(), "+1");
    here.Wait(1);
    EXPECT_EQ(notify->txtCount->Text(), "+2");
    while (!notify->innerNotify.Empty()) here.Wait(0.02f);
    // The queue is empty but the panel is still sliding out, so this notice has to wait for the
    // slide to end. The reward of 3.7 is shown as +3.
    here.Push("RemoveObstacle", Json::Object("reward", 3.7, "rewardType", "Rubies"));  // while the panel leaves
    here.Wait(0.5f);
    EXPECT_EQ(notify->txtCount->Text(), "+3");
    EXPECT_EQ(notify->imgType->GetSprite(), Database::Sprites()->GetResourceSprite(ResourceType::Gold));
    here.Wait(1.5f);
    EXPECT_FALSE(notify->NotifyPanel->Object()->IsActive());
    EXPECT_EQ(notify->typePanel, E_StatusPanel::hide);
}

TEST_F(HudTest, BadgesCountTogetherWithTheButtonsAboveThem) {
    auto badges = NotificationRegistry::Instance.Get();
    badges->RemoveNewsNotif();
    badges->NotificationLibrary.Clear();  // what waits for a new player
    // A missing badge gives -1, which keeps it apart from one that has counted down to 0.
    auto count = [&](const char* id) { return badges->NotificationLibrary.Get(id, -1); };
    badges->AddToSequence("build_army", 2, 2, "5100");
    badges->AddToSequence("build_army", -1, 2, "5200");
    EXPECT_EQ(count("BuildItem/5100"), 2);
    // The button above sums its items: 2 for the first, and 1 for the second, which was added with
    // -1.
    EXPECT_EQ(count("Home/Builders"), 3);
    // Taking 5 from a badge of 2 stops at 0, and only those 2 leave the sum above: 3 - 2 = 1.
    badges->RemoveFromSequence("build_army", 5, 2, "5100");
    EXPECT_EQ(count("BuildItem/5100"), 0);
    EXPECT_EQ(count("Home/Builders"), 1) << "the other one still waits";
    badges->AddToSequence("build_army", 1, 2, "5100", true);
    EXPECT_EQ(count("BuildItem/5100"), 0) << "announced before";
    badges->AddToSequence("unknown", 1);

    auto news = here.Find<NotificationTarget>("moreBadge");
    EXPECT_FALSE(news->IsNotifActive());
    badges->AddToSequence("news", 150);
    EXPECT_TRUE(news->IsNotifActive());
    EXPECT_EQ(news->notificationText->Text(), "150");
    badges->RemoveFromSequence("news", 150);
    EXPECT_FALSE(news->IsNotifActive());
}

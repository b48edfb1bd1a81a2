/*
 * Runs the land plots in a test home with its own server, partly through the manager's methods and
 * partly through taps on the screen. The fixture waits until the home has settled before a test
 * starts. Some tests hand records straight to LoadLandPlotsData, which changes only the client,
 * while others change the server first and check that the client follows. Home.Answers and
 * home.Refuses settle how a request ends before it is sent.
 */
#include "game/layout/LandPlotManager.h"

#include <future>

#include "engine/draw/Camera.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/HomeControls.h"
#include "game/hud/UIWindowValidate.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/LandPlot.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

namespace {
struct LandPlots : testing::Test {
    TestHome home;
    Ref<LandPlotManager> land = LandPlotManager::Instance;
    Ref<LandDecorationData> palms = As<LandDecorationData>(Database::Decorations()->GetDecoration(20001));

    LandPlots() { home.Wait(3); }
    std::string answers;
    // Collects the callback's answers in order, so a test can compare the whole history as one
    // string. The lambda keeps this fixture's address, which is fine as long as the fixture
    // outlives the choice.
    void Choose(const std::string& item) {
        land->StartLandPlotSelection(item, palms, 1, [this](bool yes) { answers += yes ? "yes " : "no "; });
        home.Wait(0.5f);
    }
};
}  // namespace

TEST_F(LandPlots, AreUnlockedOneAfterTheOther) {
    ASSERT_EQ(land->commonLandPlots.Count(), 6);
    auto first = land->commonLandPlots[0], second = land->commonLandPlots[1];
    // Selecting a plot moves the one name label, so its place is measured after each selection and
    // a short wait. The distance is the same whichever of the two calls runs first, which C++
    // leaves open.
    auto named = [&](Ptr<LandPlot> plot) {
        plot->Select(true);
        home.Wait(0.5f);
        auto name = home.Find<Label>("textName")->Rect();
        return name->LocalToScreen(name->Area().Center());
    };
    EXPECT_GT(Distance(named(first), named(second)), 30) << "each has its name over it";
    EXPECT_EQ(land->GetUnlockCost(first)->gold, 0);
    land->UnlockLandPlot(first);
    home.Wait(1);
    EXPECT_TRUE(first->IsAvailable() && first->isSelected());
    EXPECT_EQ(land->GetUnlockCost(second)->gold, 1000);
    // The refusal has to be set before the request goes out. The plot must then stay locked,
    // because unlocking waits for the server's consent.
    home.Refuses("UnlockLand", "NOT_ENOUGH_RESOURCES");
    land->UnlockLandPlot(second);
    home.Wait(1);
    EXPECT_FALSE(second->IsUnlocked());

    // Records of unknown legendary plots mean common ones.
    land->LoadLandPlotsData({{2, "", 0, 0, "legendary"}, {99, "", 0, 0, "common"}, {0, "palms", 20001, 1, "common"}});
    EXPECT_TRUE(land->commonLandPlots[2]->IsAvailable());
    EXPECT_TRUE(land->IsDecorationItemPlaced("palms") && land->IsDecorationTypePlaced(20001));
    EXPECT_TRUE(first->IsOccupied());
}

TEST_F(LandPlots, AreSoldWithWhatTheyHold) {
    // The rubies are granted on the server, and the wait after it gives the client time to hear of
    // them before the purchase is tried.
    home.Server().Run([&] { Purse::Grant(home.Server().FindPlayer(home.PlayerId()), ResourceType::MarketRuby, 100); });
    home.Wait();
    land->legendaryLandPlots[0]->Select(true);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("unlockPlot"));
    EXPECT_EQ(home.Window<UIWindowValidate>()->_descriptionText, Words("land_for_legendary"));
}

TEST_F(LandPlots, TakeADecorationWhereThePlayerWantsIt) {
    EXPECT_FALSE(land->StartLandPlotSelection("palms", palms, 1)) << "no land yet";
    // These plots are unlocked on the client only, since no request is sent. That matters at the
    // end of the test, where they can come back only from what the client has kept.
    land->LoadLandPlotsData({{0, "", 0, 0, "common"}, {1, "", 0, 0, "common"}});
    auto first = land->commonLandPlots[0], second = land->commonLandPlots[1];

    Choose("palms");
    EXPECT_TRUE(first->IsOccupied());
    engine::Finger().Tap(home.hub->MainCamera()->WorldToScreen(second->Object()->Position()).XY());
    EXPECT_TRUE(first->IsAvailable() && second->IsOccupied()) << "the preview follows the finger";
    home.Answers("SetLandDecoration", Json::Object());
    home.Tap(home.Find<UIGameButton>("confirm"));
    home.Wait(1);
    EXPECT_EQ(home.Asked("SetLandDecoration")["landPlotId"].Int(), 1);
    EXPECT_EQ(land->GetLandPlotByDecorationItemId("palms"), second);

    // Plot 1 holds the palms by now, so the new preview lands on plot 0, and selecting a building
    // has to clear it again.
    Choose("more palms");
    home.Find(5500)->Select(true);
    EXPECT_TRUE(first->IsAvailable() && home.Find(5500)->isSelected()) << "the player turned to something else";
    EXPECT_FALSE(UIHomePlacementConfirm::isShown || land->IsSelecting());
    // Two answers of yes and not one no, although the second choice was dropped. A caller can't
    // take every yes as a decoration that was kept.
    EXPECT_EQ(answers, "yes yes ");

    // Another base and back.
    auto visited = New<MultiplayerVillageDataJson>();
    // The visited base has a user but no land records, so plots that were open at home must show
    // as locked here.
    visited->user = New<MultiplayerUserJson>();
    home.hub->isHomeWorld = false;
    land->StartRoutine(land->LoadLandDecorations(home.world, visited));
    home.Wait(1);
    EXPECT_FALSE(second->IsUnlocked());
    home.hub->isHomeWorld = true;
    home.hub->OnWorldChanged.Raise(home.world->settings());
    home.Wait(1);
    EXPECT_EQ(land->GetLandPlotByDecorationItemId("palms"), second);
}

TEST_F(LandPlots, AreTheServersAfterALostAnswer) {
    auto first = land->commonLandPlots[0];
    // Sent past the manager, so the server unlocks plot 0 while nothing on the client handles the
    // answer. Only joining again can bring the two together.
    Network::Connector()->Send("UnlockLand", New<DataPacket>(Json::Object("landPlotId", 0, "type", "common")));
    home.Wait(1);
    ASSERT_FALSE(first->IsUnlocked());
    home.Server().clock.Advance(1);
    std::async(std::launch::async, [&] { home.Server().Join(home.PlayerId()); }).get();
    home.Wait(4);
    EXPECT_TRUE(first->IsAvailable());
}

TEST_F(LandPlots, LieNearTheWayBack) {
    auto camera = SimpleCamera::Instance;
    auto button = SceneObject::FindAll<UIReturnToBase>(true).First();
    camera->ApplyZoom(40);
    // The camera goes 52 units to the right of the base, so the arrow has to point left, a turn of
    // about 90 degrees.
    camera->GameCameraPivot->SetLocalPosition({52, 0, 0});
    button->CheckPositionCamera();
    home.Wait(0.1f);
    EXPECT_TRUE(button->btnReturnToBase->IsActive());
    EXPECT_NEAR(button->direction->LocalRotation().EulerDegrees().z, 90, 25) << "it lies to the left";
    home.Tap(button->btnReturnToBase);
    home.Wait(1);
    EXPECT_LT(Distance(camera->GameCameraPivot->Position(), button->originPosition), 0.1f);
}

/*
 * Tests the upgrade window as a player would use it: windows are opened in an interface scene with
 * a server behind it, buttons are tapped by name, and then the headquarters and the widgets are
 * checked. The tests cover the reminder that comes before the headquarters goes up, the grey look
 * of an upgrade that can't be paid, and the list of requirements that follows the builders. The
 * waits give the interface frames to react between a step and its check.
 */
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

TEST(PrepareUpgrade, RemindsOfTheRestBeforeTheHeadquartersGoesUp) {
    InterfaceScene scene;
    scene.Server().Run([&] {
        auto& player = scene.Server().FindPlayer(scene.PlayerId());
        // With the others at level 2, the reminder is expected to list 5300 alone. The cash below
        // keeps the price from stopping the upgrade.
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.id != 5300 && building.id != 5100) building.level = 2;
        Purse::Grant(player, ResourceType::Cash, 100'000);
    });
    // The levels were changed on the server, so the scene starts again before the world is read
    // from the client.
    scene.Restart();
    auto headquarters = scene.hub->PrimaryWorld()->GetBuildingById(5000);
    auto window = scene.Window<UIWindowBuilding>();
    auto press = [&](const char* button) {
        scene.Tap(scene.Find<UIGameButton>(button));
        scene.Wait(0.5f);
    };
    // For the headquarters this press goes through the reminder first and doesn't start the
    // upgrade by itself.
    auto begin = [&] {
        window->Open(headquarters->buildingData, headquarters->level(), headquarters, false);
        scene.Wait(0.5f);
        press("UpgradeButton");
    };
    begin();
    auto& items = scene.Window<UIWindowPrepareUpgrade>()->_beforeUpgradeItems;
    ASSERT_EQ(items.Count(), 1);
    EXPECT_EQ(items[0]->building->buildingData->id(), 5300);
    // Choosing a listed building turns the window to that one and leaves the headquarters alone.
    press("itemTemplate");
    EXPECT_EQ(window->ViewInstance<UIBuildingUpgradeView>()->Building(), items[0]->building);
    EXPECT_FALSE(headquarters->builderProcessActive());

    window->Close();
    begin();
    // Passing over the reminder runs the upgrade that was held back.
    press("continue");
    EXPECT_TRUE(headquarters->builderProcessActive());
}

TEST(UIWindowBuilding, GreysTheUpgradeThatNobodyCanPay) {
    InterfaceScene scene;
    auto headquarters = scene.hub->PrimaryWorld()->GetBuildingById(5000);
    scene.Window<UIWindowBuilding>()->Open(headquarters->buildingData, headquarters->level(), headquarters, false);
    auto isGrey = [&] {
        scene.Wait(0.5f);
        auto look = scene.Find<UIGameButton>("UpgradeButton")->Object()->GetBelow<Graphic>(true);
        return look && look->GetMaterial() == Database::Materials()->UIGrayscale;
    };
    EXPECT_FALSE(isGrey());
    int64_t gold = CashManager::ResorceAmount(ResourceType::Cash);
    // All the gold goes while the window is open, and nothing here tells the window. It has to
    // notice by itself in its frame update, and again when the gold returns.
    CashManager::PayWithCash(gold, ResourceType::Cash);
    EXPECT_TRUE(isGrey());
    CashManager::OnAddResourcesToStorages(gold, ResourceType::Cash);
    EXPECT_FALSE(isGrey());
}

TEST(UIWindowBuilding, FollowsWhatTheBuildersFinish) {
    InterfaceScene scene;
    auto world = scene.hub->PrimaryWorld();
    auto headquarters = world->GetBuildingById(5000);
    // At level 2 the headquarters asks for more than the lower buildings offer, so the list shows
    // before the builders start.
    headquarters->SetLevel(2, false);
    auto window = scene.Window<UIWindowBuilding>();
    window->Open(headquarters->buildingData, 2, headquarters, false);
    auto missing = window->ViewInstance<UIBuildingUpgradeView>()->buildingRequirements;
    EXPECT_TRUE(missing->Object()->IsActive());
    for (auto* building : world->GetBuildings())
        if (building->level() < 2) building->StartProcess(2, 2, building, "of " + building->hashId(), "UPGRADE");
    // The processes finish during this wait; the list has to vanish without the window being
    // opened again.
    scene.Wait(3);
    EXPECT_FALSE(missing->Object()->IsActive());
}

#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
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
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.id != 5300 && building.id != 5100) building.level = 2;
        Purse::Grant(player, ResourceType::Cash, 100'000);
    });
    scene.Restart();
    auto headquarters = scene.hub->PrimaryWorld()->GetBuildingById(5000);
    auto window = scene.Window<UIWindowBuilding>();
    auto press = [&](const char* button) {
        scene.Tap(scene.Find<UIGameButton>(button));
        scene.Wait(0.5f);
    };
    auto begin = [&] {
        window->Open(headquarters->buildingData, headquarters->level(), headquarters, false);
        scene.Wait(0.5f);
        press("UpgradeButton");
    };
    begin();
    auto& items = scene.Window<UIWindowPrepareUpgrade>()->_beforeUpgradeItems;
    ASSERT_EQ(items.Count(), 1);
    EXPECT_EQ(items[0]->building->buildingData->id(), 5300);
    press("itemTemplate");
    EXPECT_EQ(window->ViewInstance<UIBuildingUpgradeView>()->Building(), items[0]->building);
    EXPECT_FALSE(headquarters->builderProcessActive());

    window->Close();
    begin();
    press("continue");
    EXPECT_TRUE(headquarters->builderProcessActive());
}

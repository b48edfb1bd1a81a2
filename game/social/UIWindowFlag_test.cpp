#include "game/social/UIWindowFlag.h"

#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

TEST(Flag, KeepsThePatternThatThePlayerChose) {
    InterfaceScene scene;
    EXPECT_EQ(Player::Inventory()->CurrentFlagID(), "70076");
    scene.Window<UIWindowFlag>()->OnOpenWithBuilding(scene.hub->PrimaryWorld()->GetBuildingById(6000));
    scene.Wait(0.5f);
    auto view = scene.Window<UIWindowFlag>()->ViewInstance<UIFlagView>();
    ASSERT_EQ(view->listFlags.Count(), 3);
    scene.Tap(view->listFlags[1]);
    scene.Wait();
    EXPECT_EQ(view->textFlagName->Text(), "Red Anchor");
    scene.Tap(view->buttonUse);
    scene.Wait();
    scene.Restart();
    EXPECT_EQ(Player::Inventory()->CurrentFlagID(), "70077");
}

/*
 * Plays through the choice of a flag pattern: a special one that can't be bought, one that is
 * bought and put on, and one that is already owned, whose choice has to survive a restart.
 */
#include "game/social/UIWindowFlag.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/CollectionDatabase.h"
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
    auto pattern = [&](const char* name) {
        // The result of Find is dereferenced at once, so the name must be in the list.
        return *view->listFlags.Find([&](auto& each) { return each->data->name == name; });
    };
    scene.Tap(pattern("Laurels"));
    EXPECT_EQ(view->textUnlockDesc->Text(), "Gold League, level 2");
    EXPECT_FALSE(view->buttonBuy->IsActive() || view->buttonUse->IsActive());
    scene.Tap(pattern("Wild Rose"));
    scene.Tap(view->buttonBuy);
    scene.Wait();
    // The first tap on buy waits for the player's consent; this tap gives it and the purchase goes
    // on.
    scene.Tap(scene.Find<UIGameButton>("buttonYellow"));
    scene.Wait();
    EXPECT_EQ(Player::Inventory()->CurrentFlagID(), "70081") << "what is bought is put on";
    scene.Tap(pattern("Anchor"));
    scene.Wait();
    EXPECT_EQ(view->textFlagName->Text(), "Anchor");
    // "70077" is among the patterns given on opening, so it can be used without buying.
    scene.Tap(view->buttonUse);
    scene.Wait();
    scene.Restart();
    EXPECT_EQ(Player::Inventory()->CurrentFlagID(), "70077");
}

/*
 * Drives the shop's previews in a simulated interface: the strip of prizes of a chest, the list of
 * what a chest can hold, the rows of a shelf and the carousel of won items. Time passes only
 * through Wait, so each check rests on the seconds waited before it. The carousel's callback
 * writes to the scene with Tell, and Told reads back which prizes were announced and in what
 * order.
 */
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/ShopGrids.h"
#include "game/shop/UICarousell.h"
#include "game/shop/UIPopupShopChestBuy.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"

TEST(ShopPreviews, TheBestPrizesOfAChestSlideByUntilAFingerHoldsThem) {
    InterfaceScene scene;
    scene.Window<UIPopupShopChestBuy>()->Open(Database::Chests()->GetChestDataByID("4g2gjvs7i4cx"));
    scene.Wait();
    auto strip = scene.Find<ChestShopScrollView>("scrollView")->scrollPositionController;
    // The strip has to be longer than the steps below, so that index 2 can't come from starting
    // over.
    ASSERT_GT(strip->Count(), 3);
    EXPECT_EQ(strip->Index(), 0);
    scene.Wait(2);
    EXPECT_EQ(strip->Index(), 1);
    scene.Wait(1.6f);
    EXPECT_EQ(strip->Index(), 2);

    engine::Finger finger;
    Vector2 middle = strip->Rect()->LocalToScreen(strip->Rect()->Area().Center());
    finger.Press(middle);
    // Earlier 1.6 seconds were enough for a step, so an unchanged index after 4 seconds shows that
    // the finger holds the strip.
    scene.Wait(4);
    EXPECT_EQ(strip->Index(), 2);
    finger.Lift();
}

TEST(ShopPreviews, ACaseShowsOnlyWhatCanBeInIt) {
    InterfaceScene scene;
    auto bestOf = [](const char* chest) {
        auto best = CollectionItemRarity::common;
        for (auto& id : UIPopupShopChestBuy::PossiblePrizes(*Database::Chests()->GetChestDataByID(chest)))
            best = std::max(best, Managers::Collection()->GetItemDataById(id)->rarity());
        return best;
    };
    // The rarest prize is compared, so one item too good for the cheaper chest would fail this.
    EXPECT_EQ(bestOf("4g2gjvs6vz21"), CollectionItemRarity::rare);
    EXPECT_EQ(bestOf("4g2gjvs7i4cx"), CollectionItemRarity::legendary);
}

TEST(ShopPreviews, ShelvesHaveMoreRowsOnHigherScreens) {
    const std::tuple<int, int, int, float> screens[] = {
        {2340, 1080, 1, 1240}, {2048, 1536, 2, 610}, {1080, 2340, 3, 400}};
    for (auto& [width, height, rows, cell] : screens) {
        InterfaceScene scene(width, height);
        auto shelf = SceneObject::MakeWith<ShopGridLayout>("shelf", scene.root);
        shelf->grid = SceneObject::MakeWith<GridLayout>("grid", shelf->Object());
        shelf->grid->SetSpacing({10, 20});
        // The shelf is 1240 high with 20 between rows. One row gets 1240, two get (1240 - 20) / 2
        // = 610, three get (1240 - 40) / 3 = 400.
        shelf->Rect()->SetSize({900, 1240});
        EXPECT_EQ(shelf->grid->Rows(), rows);
        EXPECT_NEAR(shelf->grid->CellSize().y, cell, 0.1f);
    }
}

TEST(ShopPreviews, TheCarouselShowsWhatWasWonOneByOneOrAllAtOnce) {
    InterfaceScene scene;
    auto carousel = Templates::Make<UICarousell>("ui/shop/Carousell", scene.hub->PopupParent->Object());
    carousel->Object()->Rect()->SetSize({900, 180});
    List<Shared<ChestItem>> won;
    for (auto* id : {"1", "2", "4g2gjvs7i4cx"}) {
        won.Add(New<ChestItem>());
        won.Last()->item = id;
        won.Last()->amount = 1;
    }
    carousel->Init(won, [](const Shared<ChestItem>& prize) { InterfaceScene::Tell(prize->item); });
    // By now the carousel has stopped at the lit slot, but the prize is announced only during the
    // next half second.
    scene.Wait(2.2f);
    EXPECT_EQ(scene.Told(), "");
    EXPECT_EQ(carousel->_slots[carousel->_finalSlot]->_backLight->Alpha(), 1) << "it stopped below the light";
    EXPECT_NE(carousel->_slots[0]->item->assignedData->itemId, "1")
        << "others run around it, in the lowest league, too";
    scene.Wait(0.5f);
    EXPECT_EQ(scene.Told(), "1");
    scene.Tap(scene.Find<UIGameButton>("skip"));
    // Skipping announces the two prizes that were still to come, in their order, and doesn't
    // repeat the first.
    EXPECT_EQ(scene.Told(), "2, 4g2gjvs7i4cx");
    EXPECT_FALSE(carousel->Object()->IsSelfActive());
}

#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/ShopGrids.h"
#include "game/shop/UIPopupShopChestBuy.h"
#include "game/ui/InterfaceScene.h"

TEST(ShopPreviews, TheBestPrizesOfAChestSlideByUntilAFingerHoldsThem) {
    InterfaceScene scene;
    scene.Window<UIPopupShopChestBuy>()->Open(Database::Chests()->GetChestDataByID("4g2gjvs7i4cx"));
    scene.Wait();
    auto strip = scene.Find<ChestShopScrollView>("scrollView")->scrollPositionController;
    ASSERT_GT(strip->Count(), 3);
    EXPECT_EQ(strip->Index(), 0);
    scene.Wait(2);
    EXPECT_EQ(strip->Index(), 1);
    scene.Wait(1.6f);
    EXPECT_EQ(strip->Index(), 2);

    engine::Finger finger;
    Vector2 middle = strip->Rect()->LocalToScreen(strip->Rect()->Area().Center());
    finger.Press(middle);
    scene.Wait(4);
    EXPECT_EQ(strip->Index(), 2);
    finger.Lift();
}

TEST(ShopPreviews, ShelvesHaveOneRowOnPhonesAndTwoOnTablets) {
    InterfaceScene scene;
    auto shelves = SceneObject::MakeWith<ShopGridLayout>("shelves", scene.root);
    auto grid = SceneObject::MakeWith<GridLayout>("grid", shelves->Object());
    shelves->Object()->Need<UIRect>()->SetSize({900, 600});
    grid->SetSpacing({10, 0});
    shelves->_armyLayout = grid;
    for (auto* name : {"a", "b", "c", "hidden"}) SceneObject::MakeWith<UIRect>(name, grid->Object());
    grid->Object()->FindChild("hidden")->SetActive(false);
    auto width = [&](ShopGridLayout::LayoutType type) {
        shelves->SetLayoutType(type);
        shelves->RefreshContentDimension();
        return grid->Rect()->Width();
    };
    EXPECT_NEAR(width(ShopGridLayout::LayoutType::Single), 3 * 404.04f + 20, 0.1f);
    EXPECT_NEAR(width(ShopGridLayout::LayoutType::Double), 2 * 408 + 10, 0.1f);
}

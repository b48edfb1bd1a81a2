/*
 * Tests the percentage widgets and screen helpers by stepping the app in frames of 0.1 seconds and
 * looking at what the objects then show. PercentageTest sets up the scene events and a Share,
 * which reports each reached target to TestGround, where the test reads it back. The other two
 * tests need no scene events and make their own TestGround.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/motion/TransformScripts.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/events/SceneEvents.h"
#include "game/world/objects/FloatData.h"

using Constant::Scene::Events::SceneEvents;

namespace {
class Share : public BasePercentage {
public:
    void OnPercentageReached(float percentage) override { TestGround::Tell("reached " + ToText(percentage)); }
};
class PercentageTest : public testing::Test {
protected:
    PercentageTest() {
        SceneObject::MakeWith<SceneEvents>("events");
        share = SceneObject::MakeWith<Share>("share");
        share->_speed = engine::Asset::Create<Velmo::DatabaseAssets::FloatData>();
    }
    // The update event is static and outlives the test, so its listeners are cleared here;
    // otherwise the next test would still call objects of this one.
    ~PercentageTest() override { SceneEvents::onUpdate.Clear(); }
    void Frames(int count) {
        for (int i = 0; i < count; i++) App::Step(0.1f);
    }

    TestGround ground;
    Ptr<Share> share = nullptr;
};
}  // namespace

TEST_F(PercentageTest, FadesReachTheirTargetOnceAndThenRest) {
    struct Case {
        BasePercentage::FillType type;
        float speed;
        int frames;
    };
    // Both cases take half a second from 0 to 1: at a speed of 2 per second, or in a set time of
    // 0.5 seconds. Two frames therefore end near 0.4, and six more go well past the end, where the
    // target must still be reported just once.
    for (auto& [type, speed, frames] :
         {Case{BasePercentage::FillType::Speed, 2, 6}, Case{BasePercentage::FillType::Time, 0.5f, 6}}) {
        share->_fillType = type;
        share->_speed->SetFloatValue(speed);
        share->FadePercentage(0, 1);
        Frames(2);
        EXPECT_GT(share->percentage(), 0.1f);
        EXPECT_LT(share->percentage(), 0.9f);
        Frames(frames);
        EXPECT_EQ(TestGround::Told(), "reached 1");
    }
    share->_onZero = BasePercentage::FinishType::Disable;
    // With one argument the fade starts from the present value, here 1. Eight frames outlast the
    // half second, and reaching zero then switches the object off.
    share->FadePercentage(0);
    Frames(8);
    EXPECT_FALSE(share->Object()->IsActive());
    // Too large a value is cut to 1, and a value above zero switches the object on again.
    share->SetPercentage(1.5f);
    EXPECT_EQ(share->percentage(), 1);
    EXPECT_TRUE(share->Object()->IsActive());
}

TEST_F(PercentageTest, HealthBarsShowThemselvesForFiveSeconds) {
    auto bar = SceneObject::MakeWith<HealthBar>("bar");
    bar->SetPercentage(0.4f);
    // This ends at 4.9 seconds, just before the bar may fade. Six more frames reach 5.5 seconds,
    // in the middle of the fade, and the last ten reach 6.5, when the object is off.
    Frames(49);
    EXPECT_EQ(bar->_alpha, 1);
    Frames(6);
    EXPECT_LT(bar->_alpha, 1);
    Frames(10);
    EXPECT_FALSE(bar->Object()->IsActive());
}

TEST_F(PercentageTest, NewCharactersShootUpToTheirSize) {
    auto scaler = SceneObject::MakeWith<TransformSpawnScaler>("scaler");
    auto unit = SceneObject::Make("unit");
    scaler->Add(unit);
    // Within 0.2 seconds the unit must have its full size and have left the list of the scaler.
    Frames(2);
    EXPECT_EQ(unit->LocalScale(), Vector3::One);
    EXPECT_TRUE(scaler->_list.Empty());
}

TEST(ScreenHelpers, PlaySpriteSheetsInTheOrderOfTheirNumbers) {
    TestGround ground;
    auto runner = SceneObject::MakeWith<SpriteSheetRunner>("avatar");
    auto image = runner->Object()->Need<Image>();
    List<Ref<Sprite>> frames;
    // The names are out of order on purpose. One has no number, and dance_9 comes after a gap;
    // neither may show up in the result.
    for (auto name : {"dance_2", "dance_0", "dance", "dance_9", "dance_1"}) {
        frames.Add(engine::Asset::Create<Sprite>());
        frames.Last()->name = name;
    }
    runner->SetItemID("dance");
    runner->OnSetParams(10, 1);
    runner->Init(frames);
    std::string seen;
    for (int i = 0; i < 14; i++) {
        App::Step(0.1f);
        seen += image->GetSprite()->name.back();
    }
    // At 10 frames a second each step moves one picture on, so the first one seen is 1. Picture 2
    // stays for its own step and ten more of rest, eleven in all, and then 0 and 1 follow.
    EXPECT_EQ(seen, "12222222222201") << "the last one rests for a second";
}

TEST(ScreenHelpers, LayOutAFixedGrid) {
    TestGround ground;
    auto grid = SceneObject::MakeWith<UIGridLayout>("grid");
    grid->Object()->Need<UIRect>()->SetSize({300, 200});
    List<UIRect*> cells;
    for (int i = 0; i < 7; i++) {
        cells.Add(SceneObject::Make("cell", grid->Object())->Need<UIRect>());
        // No place of the grid has this position, so a cell that still has it was not touched.
        cells.Last()->SetAnchoredPosition({-1, -1});
    }
    grid->Repack();
    // A cell is 300 / 3 by 200 / 2, so 100 by 100. Index 4 is column 1 of row 1, and rows go down
    // into negative y.
    EXPECT_EQ(cells[4]->AnchoredPosition(), Vector2(100, -100));
    EXPECT_EQ(cells[4]->Size(), Vector2(100, 100));
    EXPECT_EQ(cells[6]->AnchoredPosition(), Vector2(-1, -1)) << "there is no place left";
    // A width of 0 counts as one column, which puts index 1 into the second row.
    grid->SetWidth(0, true);
    EXPECT_EQ(cells[1]->AnchoredPosition(), Vector2(0, -100));
}

/*
 * Steps the clock and compares bars with the values they should have reached, both on the way and
 * at the end.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/events/SceneEvents.h"
#include "game/ui/widgets/FillBars.h"
#include "game/ui/widgets/Percentage.h"
#include "game/ui/widgets/UIRectTransformFill.h"

namespace {
class BarsTest : public testing::Test {
protected:
    Ptr<SceneObject> Part(const char* name, Ptr<SceneObject> parent = nullptr) {
        auto part = SceneObject::MakeWith<Image>(name, parent ? parent : canvas)->Object();
        part->Rect()->SetSizeDelta({200, 20});
        return part;
    }
    TestGround here;
    Ptr<SceneObject> canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
};
}  // namespace

TEST_F(BarsTest, AShareMovesAtOneSpeedOrInOneTime) {
    canvas->Add<Constant::Scene::Events::SceneEvents>();
    auto value = canvas->Add<Percentage>();
    // As a speed, 2 means two whole shares a second: 0.5 after a quarter of a second, and held at
    // 1 after 0.55 seconds.
    value->_multiplier = 2;
    value->FadeMax();
    App::StepFor(0.25f);
    EXPECT_NEAR(value->_percentage, 0.5f, 0.05f);
    App::StepFor(0.3f);
    EXPECT_EQ(value->_percentage, 1);
    value->_updateType = Percentage::UpdateType::Time;
    value->_min = 10;
    value->_max = 20;
    // Now the 2 is a duration in seconds. Half of 10 to 20 is 15, and after one second the value
    // is midway from 10 to 15, at 12.5. The old value 1 lies below the new minimum and doesn't
    // count as the start.
    value->FadeRelative(0.5f);
    App::StepFor(1);
    EXPECT_NEAR(value->_percentage, 12.5f, 0.2f);
    App::StepFor(1.1f);
    EXPECT_EQ(value->_percentage, 15);
}

TEST_F(BarsTest, SegmentsFillOneAfterTheOther) {
    auto bar = canvas->Add<MegaFillbarCreditsToPelleran>();
    for (int i = 0; i < 3; i++) bar->Fillers.Add(Part("segment")->Get<Image>());
    auto fills = [&](float amount) {
        bar->SetFillbarPercentage(amount);
        App::StepFor(2.2f);
        return Format("{0:0.00} {1:0.00} {2:0.00}", bar->Fillers[0]->Fill(), bar->Fillers[1]->Fill(),
                      bar->Fillers[2]->Fill());
    };
    // Each segment covers 0.33 and not an exact third: (0.5 - 0.33) / 0.33 is 0.52, and below (0.8
    // - 0.66) / 0.33 is 0.42.
    EXPECT_EQ(fills(0.5f), "1.00 0.52 0.00");
    EXPECT_EQ(fills(0.8f), "1.00 1.00 0.42");
    bar->useCustomValues = true;
    // The values are the ends of the segments: 0.25 of 60 is 15, which is a quarter of the way
    // from 10 to 30.
    bar->SetValues(10, 30, 60);
    EXPECT_EQ(fills(0.25f), "1.00 0.25 0.00");
}

TEST_F(BarsTest, ABarShrinksToItsShare) {
    auto holder = Part("holder"), bar = Part("bar", holder);
    bar->Rect()->Stretch();
    auto fill = bar->Add<UIRectTransformFill>();
    fill->OnPercentageChanged(0.25f);
    App::StepFor(1.1f);
    EXPECT_NEAR(bar->Rect()->Width(), 50, 0.01f);
    fill->OnPercentageChanged(1);
    App::StepFor(1.1f);
    EXPECT_NEAR(bar->Rect()->Width(), 200, 0.01f);
}

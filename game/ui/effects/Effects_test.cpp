/*
 * Tests the interface effects by stepping the app's time and reading scale, alpha and colour at
 * chosen moments. Each test builds its widgets on a shared canvas, and callbacks tell their names
 * to the test ground, so the order of events can be compared as text.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/events/SceneEvents.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/TweenTools.h"
#include "game/ui/effects/WidgetEffects.h"

using namespace Tweens::Plugins;

namespace {
class EffectsTest : public testing::Test {
protected:
    Ptr<SceneObject> Widget(const char* name) {
        auto object = SceneObject::MakeWith<Image>(name, canvas)->Object();
        object->Rect()->SetSizeDelta({100, 300});
        return object;
    }
    // Declared before the canvas because members are built in this order, and the canvas needs the
    // ground to stand.
    TestGround here;
    Ptr<SceneObject> canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
};
}  // namespace

TEST_F(EffectsTest, AMovementOfContentGoesForwardAndBack) {
    auto object = Widget("slot");
    // Switched off while the target is set, so that the component wakes up with its final values.
    object->SetActive(false);
    auto scale = object->Add<TweenScale>();
    scale->scaleTarget = {2, 2, 2};
    object->SetActive(true);
    scale->OnComplete.Add([&] { here.Tell("complete"); });
    App::Step();
    scale->OnPlay();
    App::StepFor(0.5f);
    scale->OnStop();
    float half = object->LocalScale().x;
    scale->OnPlay();
    App::StepFor(0.1f);
    // Playing after a stop takes the rest of the way over a full second again: from 1.5, a tenth
    // of a second leads to about 1.55.
    EXPECT_NEAR(object->LocalScale().x, half + (2 - half) * 0.1f, 0.03f);
    App::StepFor(1);
    EXPECT_EQ(here.Told(), "complete");
    EXPECT_EQ(object->LocalScale().x, 2);
    scale->OnBack();
    App::StepFor(1.1f);
    EXPECT_EQ(object->LocalScale().x, 1);
}

TEST_F(EffectsTest, AGroupPlaysOneAfterTheOtherAndAgainAfterAStop) {
    auto group = canvas->Add<TweenGroup>();
    GroupTweenItem item;
    for (auto name : {"first", "second"}) {
        auto scale = Widget(name)->Add<TweenScale>();
        scale->OnComplete.Add([&, name] { here.Tell(name); });
        item.groupObj.Add({scale});
    }
    group->listItem.Add(item);
    group->OnComplete.Add([&] { here.Tell("all"); });
    App::Step();
    group->OnPlay();
    // Long enough for the first one-second tween, too short for the second. After the stop the
    // group begins again with the first, so 2.2 seconds cover both.
    App::StepFor(1.2f);
    EXPECT_EQ(here.Told(), "first");
    group->OnStop();
    group->OnPlay();
    App::StepFor(2.2f);
    EXPECT_EQ(here.Told(), "first, second, all");
}

TEST_F(EffectsTest, WhatFadesAwayIsSwitchedOff) {
    canvas->Add<Constant::Scene::Events::SceneEvents>();
    auto object = Widget("[image]background");
    auto fader = object->Add<GraphicFader>();
    fader->_graphics.Add(object->Get<Image>());
    fader->_speed = 2;
    fader->_fadeBackgroundDifferent = true;
    // The background stops at 0.8 though the target is higher.
    fader->FadeAlpha(0.5f, 2);
    App::StepFor(0.6f);
    EXPECT_EQ(object->Get<Image>()->Alpha(), 0.8f);
    fader->FadeAlpha(0);
    App::StepFor(0.6f);
    EXPECT_FALSE(object->IsActive());
    // A forced alpha of 0 leaves the object on, unlike a fade that ends there.
    fader->SetAlpha(0, true);
    EXPECT_TRUE(object->IsActive());
}

TEST_F(EffectsTest, SparklesComeAgainAndRestWhileTheyAreOff) {
    auto object = Widget("shine");
    auto spark = SceneObject::MakeWith<Image>("spark", object)->Object();
    object->SetActive(false);
    auto shine = object->Add<UIShineFx>();
    shine->_lifeTime = {0.5f, 0.5f};
    shine->_size = {20, 20};
    object->SetActive(true);
    // The spark is large at 0.5 seconds, small at 1 and large again at 1.5, which shows that it
    // repeats.
    App::StepFor(0.5f);
    EXPECT_GT(spark->LocalScale().x, 0.9f);
    App::StepFor(0.5f);
    EXPECT_LT(spark->LocalScale().x, 0.3f);
    App::StepFor(0.5f);
    EXPECT_GT(spark->LocalScale().x, 0.7f);
    object->SetActive(false);
    EXPECT_FALSE(Tweens::IsTweening(spark));
}

TEST_F(EffectsTest, ABlinkEndsWithTheUsualColour) {
    auto object = Widget("blink");
    auto blinking = object->Add<BlinkingImage>();
    blinking->image = object->Get<Image>();
    blinking->image->SetColor(Color::Black);
    App::Step();
    blinking->StartBlink();
    App::StepFor(0.7f);
    // Started again in the middle of a blink: the red of that moment must not be taken for the
    // usual colour, so black has to return at the end.
    blinking->StartBlink();
    EXPECT_EQ(blinking->image->GetColor(), Color(1, 0, 0, 1));
    App::StepFor(2.1f);
    EXPECT_EQ(blinking->image->GetColor(), Color::Black);
}

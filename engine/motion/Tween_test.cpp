/*
 * Runs tweens through the app's own frame steps and checks the moved values, the order of the
 * callbacks and what is still alive. Most tests start a tween, step the app for part of its
 * duration, compare with a value worked out by hand, then step past the end. Steps come in whole
 * frames, so checks in mid-movement mostly allow a tolerance, while end values are mostly compared
 * exactly. Tweens and delayed calls are shared by the whole process, so the fixture clears them
 * after each test.
 */
#include "engine/motion/Tween.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/draw/Material.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UIRect.h"

using namespace engine;

// Cancelling is a step of its own because free delayed calls survive App::Reset. Without it, a
// call left by one test could run in the next, with references to locals that are gone.
struct TweenTest : testing::Test {
    Ptr<SceneObject> object = SceneObject::Make("moved");
    float X() const { return object->LocalPosition().x; }
    ~TweenTest() override {
        Tweens::CancelAll();
        App::Reset();
    }
};

// The known values follow from the formulas: QuadOut at a quarter is 1 - 0.75 * 0.75 = 0.4375,
// CubicIn is 0.25 cubed = 0.015625. BackIn below 0 and ElasticOut above 1 are right, as these
// curves overshoot.
TEST(Ease, StartsEndsAndPassesTheMiddle) {
    struct Case {
        Ease ease;
        float quarter, half;
    };
    const Case cases[] = {
        {Ease::Unset, 0.25f, 0.5f},         {Ease::Flash, 0.25f, 0.5f},           {Ease::QuadOut, 0.4375f, 0.75f},
        {Ease::QuadIn, 0.0625f, 0.25f},     {Ease::QuadInOut, 0.125f, 0.5f},      {Ease::CubicIn, 0.015625f, 0.125f},
        {Ease::QuartOut, 0.6836f, 0.9375f}, {Ease::QuintInOut, 0.015625f, 0.5f},  {Ease::SineIn, 0.0761f, 0.2929f},
        {Ease::ExpoOut, 0.824f, 0.9697f},   {Ease::CircIn, 0.0318f, 0.134f},      {Ease::BounceOut, 0.4727f, 0.7656f},
        {Ease::BackIn, -0.0641f, -0.0877f}, {Ease::ElasticOut, 0.9116f, 1.0156f},
    };
    for (auto& known : cases) {
        EXPECT_NEAR(EaseAt(known.ease, 0.25f), known.quarter, 0.001f) << ToText(known.ease);
        EXPECT_NEAR(EaseAt(known.ease, 0.5f), known.half, 0.001f) << ToText(known.ease);
    }
    // Shake and Punch swing around the start value and come back to it, so they end on 0 where the
    // others end on 1.
    for (Ease ease : EnumValues<Ease>()) {
        EXPECT_EQ(EaseAt(ease, 0), 0);
        EXPECT_EQ(EaseAt(ease, 1), ease == Ease::Shake || ease == Ease::Punch ? 0 : 1) << ToText(ease);
        for (float t = 0; t < 1; t += 0.01f)  // no jumps
            EXPECT_LT(std::fabs(EaseAt(ease, t + 0.01f) - EaseAt(ease, t)), 0.35f) << ToText(ease) << " at " << t;
    }
    // Pins the numbers of the enum: an ease inserted before these two shifts them and fails here.
    EXPECT_EQ(int(Ease::BackOut), 27);
    EXPECT_EQ(int(Ease::Punch), 34);
}

TEST_F(TweenTest, ReadsItsStartAfterTheDelayAndEndsExactly) {
    List<std::string> told;
    Tweens::MoveLocalX(object, 10, 0.3f).Delay(0.1f).OnStart([&] { told.Add("start"); }).OnComplete([&] {
        told.Add("end " + ToText(X()));
    });
    // Moved after the tween was made but before its delay is over, so the start must be 4 and not
    // 0. After 0.25 s the movement has run 0.15 of its 0.3 s: 4 + (10 - 4) / 2 = 7.
    object->SetLocalPosition({4, 1, 0});
    App::StepFor(0.1f);
    EXPECT_EQ(X(), 4);
    App::StepFor(0.15f);
    EXPECT_NEAR(X(), 7, 0.001f);
    App::StepFor(0.15f);
    EXPECT_EQ(object->LocalPosition(), Vector3(10, 1, 0));
    EXPECT_EQ(Join("|", told), "start|end 10");
    EXPECT_EQ(Tweens::Count(), 0);
}

TEST_F(TweenTest, MovesInTheFrameThatStartsItButNotWhenStartedInsideThePass) {
    // Each tween lives for one frame only, so it must move in the frame that made it or x would
    // stay 0. With frames of 0.02 s, each would cover 0.02 / 0.5 = 4% of the remaining way, which
    // leaves under 2% after 2 s.
    struct Starter : Component {
        void OnFrame() override { Tweens::Cancel(Object()), Tweens::MoveLocalX(Object(), 1, 0.5f); }
    };
    object->Add<Starter>();
    App::StepFor(2);
    EXPECT_GT(X(), 0.9f);  // restarted every frame, and still it arrives

    auto other = SceneObject::Make();
    // The call runs inside the tween pass of the first step. A tween made there has to wait for
    // the next pass, hence 0 first and movement one step later.
    Tweens::After(0, [=] { Tweens::MoveLocalX(other, 1, 0.1f); });
    App::Step();
    EXPECT_EQ(other->LocalPosition().x, 0);
    App::Step();
    EXPECT_GT(other->LocalPosition().x, 0);
}

TEST_F(TweenTest, WritesTheEndAtOnceWithoutDuration) {
    int completions = 0;
    Tweens::Scale(object, 3, 0).OnComplete([&] { completions++; });
    EXPECT_EQ(object->LocalScale().x, 3);
    EXPECT_EQ(completions, 0);
    App::Step();
    EXPECT_EQ(completions, 1);

    // Delay is called on a tween that already exists, so the end must not stay written early: the
    // scale is still 3 until the delay has passed.
    Tweens::Scale(object, 5, 0).Delay(0.1f);  // unless it has to wait
    EXPECT_EQ(object->LocalScale().x, 3);
    App::StepFor(0.15f);
    EXPECT_EQ(object->LocalScale().x, 5);
}

TEST_F(TweenTest, CountsRoundTripsAndCycles) {
    struct Case {
        std::function<void(Tween)> set;
        float lasts, ends;
    };
    // Three round trips are six ways of 0.15 s, so 0.9 s, and end at the start. Three cycles back
    // and forth go there, back and there, so they end on 1; incremental ones add 1 each time and
    // end on 3.
    const Case cases[] = {
        {[](Tween t) { t.ThereAndBack(3); }, 0.9f, 0},
        {[](Tween t) { t.Cycles(0); }, 0.15f, 1},
        {[](Tween t) { t.Cycles(3); }, 0.45f, 1},
        {[](Tween t) { t.Cycles(3, CycleKind::BackAndForth); }, 0.45f, 1},
        {[](Tween t) { t.Cycles(3, CycleKind::Incremental); }, 0.45f, 3},
    };
    for (auto& known : cases) {
        // The start is read from the object, so what the previous case left must be cleared.
        object->SetLocalPosition({});
        Tween tween = Tweens::MoveLocalX(object, 1, 0.15f);
        known.set(tween);
        // Looks 0.03 s before the expected end and 0.02 s after it, which catches a cycle too many
        // or too few.
        App::StepFor(known.lasts - 0.03f);
        EXPECT_TRUE(tween.IsAlive());
        App::StepFor(0.05f);
        EXPECT_FALSE(tween.IsAlive());
        EXPECT_FLOAT_EQ(X(), known.ends) << known.lasts;
    }
    Tween endless = Tweens::MoveLocalX(object, 1, 0.15f).Cycles(-1);
    App::StepFor(5);
    EXPECT_TRUE(endless.IsAlive());
}

TEST_F(TweenTest, EndsWithTargetAndOwnerAndByCancelling) {
    int completions = 0;
    auto count = [&] { completions++; };
    auto owner = SceneObject::Make("owner");
    auto material = Material::Make("Lit");
    // The object itself lives on: this tween may end only because its owner is destroyed.
    Tweens::MoveLocalX(object, 1, 0.1f).Owner(owner).OnComplete(count);
    Tweens::Value(0, 1, 0.1f, [](float) {}).Owner(owner).OnComplete(count);
    Tweens::After(0.1f, owner, count);
    Tweens::MaterialFloat(material, "_RimPower", 2, 0.1f).OnComplete(count);
    EXPECT_TRUE(Tweens::IsTweening(owner));
    EXPECT_TRUE(Tweens::IsTweening(object));
    owner->SetActive(false);  // being switched off stops nothing
    App::Step();
    EXPECT_GT(X(), 0);
    owner->Destroy();
    Tweens::Cancel(material);
    App::StepFor(0.3f);
    EXPECT_EQ(completions, 0);
    EXPECT_EQ(Tweens::Count(), 0);

    // Complete needs no step: the end is written and the completion has run when it returns,
    // though 5 s were asked for.
    Tweens::Scale(object, 7, 5).OnComplete(count);
    Tweens::Complete(object);
    EXPECT_EQ(object->LocalScale().x, 7);
    EXPECT_EQ(completions, 1);
}

TEST_F(TweenTest, FreeCallsOutliveTheirMakerAndScaledTimeCanStop) {
    int calls = 0;
    auto count = [&] { calls++; };
    int id = Tweens::After(0.2f, count);
    EXPECT_GT(id, 0);
    EXPECT_TRUE(Tweens::IsWaiting(id));
    EXPECT_FALSE(Tweens::IsWaiting(0));
    // The free call must survive this. It then stands still while the time scale is 0, and a null
    // owner doesn't keep the unscaled call from running.
    App::Reset();
    Time::SetScale(0);
    Tweens::After(0.2f, nullptr, count, true);
    App::StepFor(1);
    EXPECT_EQ(calls, 1);  // the unscaled one
    Time::SetScale(1);
    App::StepFor(0.25f);
    EXPECT_EQ(calls, 2);
    int cancelled = Tweens::After(0.1f, count);
    Tweens::Cancel(cancelled);
    App::StepFor(0.25f);
    EXPECT_EQ(calls, 2);
}

TEST_F(TweenTest, SequencesAppendJoinNestAndRewind) {
    List<std::string> told;
    auto other = SceneObject::Make();
    Tween inner = Tweens::Sequence()
                      .Append(Tweens::MoveLocalX(object, 2, 0.1f).OnComplete([&] { told.Add("there"); }))
                      .Append(Tweens::MoveLocalX(object, 0, 0.1f));
    // One cycle lasts 0.4 s: scale from 0 to 0.2 with the joined move from 0 to 0.1, the call at
    // 0.2, then the inner sequence from 0.2 to 0.4. At 0.3 the inner one is half done, so x is at
    // its peak of 2.
    Tween all = Tweens::Sequence()
                    .Append(Tweens::Scale(object, 2, 0.2f))
                    .Join(Tweens::MoveLocalX(other, 1, 0.1f))
                    .AppendCall([&] { told.Add("call"); })
                    .Append(inner)
                    .Pause()
                    .Cycles(2)
                    .OnComplete([&] { told.Add("end"); });
    App::StepFor(0.3f);
    EXPECT_EQ(object->LocalScale().x, 1);
    all.Play();
    App::StepFor(0.1f);
    EXPECT_NEAR(object->LocalScale().x, 1.5f, 0.01f);
    EXPECT_EQ(other->LocalPosition().x, 1);
    App::StepFor(0.2f);
    EXPECT_NEAR(X(), 2, 0.01f);
    all.Rewind();
    EXPECT_EQ(object->LocalScale().x, 1);
    EXPECT_EQ(other->LocalPosition().x, 0);
    EXPECT_EQ(X(), 0);
    // The first run has already told some of its calls. After the restart, the parts' calls come
    // in both cycles, the sequence's own completion only once.
    told.Clear();
    all.Restart();
    App::StepFor(0.85f);
    EXPECT_EQ(Join("|", told), "call|there|call|there|end");
    EXPECT_FALSE(all.IsAlive());
}

TEST_F(TweenTest, TurnsShakesAndFollowsPaths) {
    // From 0 to 350 the short way is -10 degrees, so half way is -5, which reads as 355.
    Tweens::RotateLocal(object, {0, 350, 0}, 0.2f);
    App::StepFor(0.1f);
    EXPECT_NEAR(object->LocalEuler().y, 355, 0.1f);  // the short way
    Tweens::CancelAll();
    object->SetLocalEuler({0, 0, 0});
    // Two full turns must not shrink to nothing: 720 degrees in 0.4 s are 90 after 0.05 s.
    Tweens::Turn(object, Vector3::Up, 720, 0.4f);
    App::StepFor(0.05f);
    EXPECT_NEAR(object->LocalEuler().y, 90, 0.5f);
    App::StepFor(0.4f);
    EXPECT_EQ(object->LocalRotation(), Quaternion::Identity);

    Tweens::ShakePosition(object, Vector3::One, 0.3f);
    Tweens::PunchScale(object, Vector3::One, 0.3f);
    App::StepFor(0.1f);
    EXPECT_NE(object->LocalPosition(), Vector3());
    App::StepFor(0.25f);
    EXPECT_EQ(object->LocalPosition(), Vector3());
    EXPECT_EQ(object->LocalScale(), Vector3::One);

    for (PathKind kind : {PathKind::Straight, PathKind::Smooth}) {
        // The straight path is 1 + 3 = 4 long. Half the time is a length of 2, so 1 into the
        // second leg and z = 1; counted by points it would still be at the corner with z = 0.
        MotionPath path(kind, {{0, 0, 0}, {1, 0, 0}, {1, 0, 3}});
        Tweens::MoveAlong(object, path, 0.4f, true, PathFacing::Forward);
        App::StepFor(0.2f);
        EXPECT_NEAR(object->LocalPosition().z, 1, 0.25f);  // by length, not by points
        App::StepFor(0.25f);
        EXPECT_EQ(object->LocalPosition(), Vector3(1, 0, 3));
        EXPECT_GT(object->Forward().z, 0.9f);
    }
}

TEST_F(TweenTest, MovesTheInterface) {
    auto canvas = SceneObject::MakeWith<Canvas>("canvas");
    auto image = SceneObject::MakeWith<Image>("image", canvas->Object());
    auto group = image->Object()->Add<CanvasGroup>();
    Ptr<UIRect> rect = image->Object()->Rect();
    rect->SetAnchoredPosition({10, 20});
    // Four tweens run on one object, two of them on the same rect, and none may end another. The
    // group's alpha and the image's own are separate values.
    Tweens::MoveAnchoredX(rect, 30, 0.1f);
    Tweens::Size(rect, {50, 60}, 0.1f);
    Tweens::Alpha(group, 0, 0.1f);
    Tweens::Alpha(image, 0.5f, 0.1f);
    App::StepFor(0.05f);
    EXPECT_TRUE(Tweens::IsTweening(image->Object()));  // whatever moves on it
    EXPECT_NEAR(group->Alpha(), 0.5f, 0.01f);
    App::StepFor(0.1f);
    EXPECT_EQ(rect->AnchoredPosition(), Vector2(30, 20));
    EXPECT_EQ(rect->SizeDelta(), Vector2(50, 60));
    EXPECT_EQ(image->GetColor(), Color::White.WithAlpha(0.5f));
}

/*
 * Plays small clips on a figure and checks what they moved, which operations they called and which
 * state the animator is left in. All but the last test share a fixture whose controller is parsed
 * from text; its clips write to the Arm and to the listener. Tests set parameters or play states,
 * let App run for a while and read the results back. The expected numbers follow from the keys and
 * event times in that text, so a change there changes them too. The last test runs the stored
 * character controller on a villager instead.
 */
#include "engine/motion/Animator.h"

#include <gtest/gtest.h>

#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/content/AssetStore.h"
#include "engine/draw/Renderers.h"
#include "engine/ui/UI.h"

using namespace engine;

struct ClipListener : Component {
    std::string told;
    void OnStep(int foot) { told += "step" + ToText(foot) + " "; }
    void OnEnd() { told += "end "; }
    float glow = 0;
};
// Clips reach the listener by text: "ClipListener.glow" as a field, "OnStep" and "OnEnd" as calls.
// These lists have to name them.
FIELDS(ClipListener, BASE(Component), glow)
OPERATIONS(ClipListener, OnStep, OnEnd)

struct AnimatorTest : testing::Test {
    Ref<AnimationController> controller = Asset::Create<AnimationController>();
    Ptr<SceneObject> figure = SceneObject::Make("figure");
    Ptr<SceneObject> arm = SceneObject::Make("Arm", figure);
    Ptr<ClipListener> listener = figure->Add<ClipListener>();
    Ptr<Animator> animator = figure->Add<Animator>();

    AnimatorTest() {
        // Blends of 0 make a state change complete at once; only Run to Idle takes 0.2 seconds.
        // Quick Shot has no moves, and its way back to Idle has no conditions, so it waits for the
        // end of the clip.
        controller->Fill(Json::Parse(R"({
            "parameters": {"State": 0, "Speed": 1.0, "Shoot": "trigger", "Busy": false},
            "layers": [{"states": [
                {"name": "Idle", "next": [{"to": "Run", "when": ["State = 1", "!Busy"], "blend": 0}]},
                {"name": "Run", "speedParameter": "Speed", "next": [{"to": "Idle", "when": ["State != 1"], "blend": 0.2}]},
                {"name": "Quick Shot", "next": [{"to": "Idle", "blend": 0}]}],
              "any": [{"to": "Quick Shot", "when": ["Shoot"], "blend": 0}]}],
            "clips": [
                {"name": "Idle", "length": 1, "loop": true, "moves": [{"target": "Arm", "field": "position", "keys": [[0, [0, 0, 0]]]}]},
                {"name": "Run", "length": 0.4, "loop": true, "events": [{"at": 0.3, "call": "OnStep", "with": 2}, {"at": 0, "call": "OnStep", "with": 1}],
                 "moves": [{"target": "Arm", "field": "position", "keys": [[0, [0, 0, 0]], [0.4, [4, 0, 0]]]},
                           {"field": "ClipListener.glow", "keys": [[0, 0], [0.2, 1]]}]},
                {"name": "Quick Shot", "length": 0.5, "events": [{"at": 0.5, "call": "OnEnd"}, {"at": 0.1, "call": "OnMispelt"}]}]})"));
        animator->SetController(controller);
    }
    ~AnimatorTest() override {
        // The reset runs while the controller that the animator refers to still exists.
        App::Reset();
        Asset::Destroy(controller);
    }
    std::string State() const { return animator->State().name; }
};

TEST_F(AnimatorTest, ParametersLeadThroughStatesThatMoveAndCall) {
    EXPECT_EQ(State(), "Idle");
    animator->SetBool("Busy", true);
    animator->SetInt("State", 1);
    // State = 1 alone isn't enough: all conditions must hold, and Busy is still true.
    App::Step();
    EXPECT_EQ(State(), "Idle");
    animator->SetBool("Busy", false);
    // Run has played 0.2 of its 0.4 seconds, so x is halfway from 0 to 4 and glow has reached its
    // last key.
    App::StepFor(0.2f);
    EXPECT_EQ(State(), "Run");
    EXPECT_NEAR(arm->LocalPosition().x, 2, 0.01f);
    EXPECT_EQ(listener->glow, 1);
    // Now 0.45 seconds into Run: past the event at 0.3 and, after the loop at 0.4, past the one at
    // 0 again. Calls come in order of time, though the text lists 0.3 first.
    App::StepFor(0.25f);
    EXPECT_EQ(listener->told, "step1 step2 step1 ");
    animator->SetFloat("Speed", 2);
    EXPECT_NEAR(animator->State().length, 0.2f, 1e-5f);
    animator->SetInt("State", 0);
    // Halfway through the 0.2 second blend, Run still has a share in x. Once the blend is over,
    // Idle's single key holds it at exactly 0.
    App::StepFor(0.1f);
    EXPECT_TRUE(animator->IsBlending());
    EXPECT_GT(arm->LocalPosition().x, 0);
    App::StepFor(0.2f);
    EXPECT_EQ(arm->LocalPosition().x, 0);
}

TEST_F(AnimatorTest, TriggersStaySetUntilUsedAndClipsWithoutMovesStillCall) {
    Log::Capture log;
    int ends = 0;
    animator->ended.Add([&] { ends++; });
    animator->SetEnabled(false);
    animator->SetTrigger("Shoot");
    animator->SetFloat("Speed", 3);
    App::StepFor(0.2f);
    EXPECT_TRUE(animator->GetBool("Shoot"));
    animator->SetEnabled(true);
    // Shoot leads into Quick Shot from any state and is used up by that. 0.3 seconds are less than
    // the clip's 0.5; the next 0.3 pass its end, which calls OnEnd, raises ended once and leads to
    // Idle. OnMispelt at 0.1 adds nothing to what was told.
    App::StepFor(0.3f);
    EXPECT_EQ(State(), "Quick Shot");
    EXPECT_FALSE(animator->GetBool("Shoot"));
    App::StepFor(0.3f);
    EXPECT_EQ(listener->told, "end ");
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(State(), "Idle");

    animator->SetFloat("Nonsense", 1);
    animator->Play("Nowhere");
    EXPECT_TRUE(log.Has("no parameter Nonsense"));
    EXPECT_TRUE(log.Has("no state Nowhere"));
    EXPECT_EQ(State(), "Idle");

    animator->Rebind();
    EXPECT_EQ(animator->GetFloat("Speed"), 1);
}

TEST_F(AnimatorTest, PlaysAndScrubsStatesDirectly) {
    animator->speed = 0;
    // Without this, Run's own condition "State != 1" would lead back to Idle.
    animator->SetInt("State", 1);
    // Half of 0.4 seconds puts x at 2. Starting there doesn't call the event at 0 that was
    // skipped.
    animator->Play("Run", -1, 0.5f);
    App::Step();
    EXPECT_NEAR(arm->LocalPosition().x, 2, 0.01f);
    EXPECT_EQ(listener->told, "");
    animator->Play(Animator::Hash("Run"));
    App::Step();
    EXPECT_EQ(arm->LocalPosition().x, 0);
}

TEST_F(AnimatorTest, TimelinesPlayOnceAndShowAnyMoment) {
    auto timeline = figure->Add<Timeline>();
    timeline->clips = {controller->FindClip("Quick Shot"), controller->FindClip("Run")};
    int ends = 0;
    timeline->ended.Add([&] { ends++; });
    timeline->Play();
    // Only the first clip plays: Run would have told its steps.
    App::StepFor(1);
    EXPECT_EQ(listener->told, "end ");
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(timeline->IsPlaying());
    timeline->PlayClip("Run");
    // No step follows, so SetTime itself has to place the arm.
    timeline->SetTime(0.2f);
    EXPECT_NEAR(arm->LocalPosition().x, 2, 0.01f);
}

TEST_F(AnimatorTest, ClipsMoveWhatWidgetsKeep) {
    auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    auto label = SceneObject::MakeWith<Label>("label", canvas);
    float width = label->PreferredWidth();
    Ref<AnimationClip> clip = Asset::Create<AnimationClip>();
    clip->moves = {{"", "Label.text", Json::Parse(R"([[0, "a much longer text"]])"), false},
                   {"", "UIRect.position", Json::Parse("[[0, [70, 0]]]"), false}};
    float before = label->Object()->Position().x;
    clip->Apply(label->Object(), 0);
    EXPECT_GT(label->PreferredWidth(), width);
    EXPECT_EQ(label->Object()->Position().x, before + 70);
}

TEST(Animations, TheCharactersControllerMovesEveryFigure) {
    Log::Capture log;
    Ptr<SceneObject> villager = MakeFigure("villager");
    auto animator = villager->Add<Animator>();
    animator->SetController(AssetStore::Get<AnimationController>("character"));
    animator->SetInt("State", 1);
    animator->SetTrigger("Run");
    App::StepFor(0.3f);
    EXPECT_EQ(animator->State().name, "Run");
    // The difference of angles is taken because a small backward swing may read as nearly 360
    // degrees.
    EXPECT_GT(std::fabs(AngleDifference(0, villager->FindBelow("legL")->LocalEuler().x)), 5);
    animator->SetTrigger("Shoot");
    App::Step();
    EXPECT_EQ(animator->State().name, "Attack Blend");
    App::StepFor(1);
    EXPECT_EQ(animator->State().name, "Run");
    for (const char* state :
         {"Death Idle", "Reload", "Appear", "Special", "PostAbillity", "Jump", "Quick Dash 01", "Multi Slash 01"}) {
        // The new state is reported right after Play, without a step.
        animator->Play(state);
        EXPECT_EQ(animator->State().name, state);
    }
    EXPECT_FALSE(log.Has("error") || log.Has("no state") || log.Has("there is no")) << log.Text();
    App::Reset();
}

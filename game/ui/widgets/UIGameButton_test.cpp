/*
 * Checks how a game button answers a finger: taps, holds, locks and groups. Each test works on a
 * fresh scene and presses a button in it at its middle or edge. The callbacks wired in SetUp write
 * words into the scene's log, and Told hands that log over and empties it, so each expectation
 * covers only what happened since the last call.
 */
#include "game/ui/widgets/UIGameButton.h"

#include <gtest/gtest.h>

#include "engine/platform/Haptics.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/ui/InterfaceScene.h"

namespace {
class ButtonTest : public testing::Test {
protected:
    void SetUp() override {
        button = here.Find<UIGameButton>("attack");
        // The log also names this id at each tap the button receives, so the expected strings
        // contain it.
        button->elementId = "Home/Test";  // opens nothing
        Ptr<UIRect> rect = button->Object()->Rect();
        middle = rect->LocalToScreen(rect->Area().Center());
        button->OnClicked.Add([this] { here.Tell("clicked"); });
        button->customEvent.Add([this] { here.Tell("action"); });
        button->ActionOnButtonDown = [this] { here.Tell("hold"); };
        button->ActionStopHold = [this] { here.Tell("stop"); };
    }
    InterfaceScene here;
    Ptr<UIGameButton> button;
    Vector2 middle;
    engine::Finger finger;
};
}  // namespace

TEST_F(ButtonTest, OneTapIsOneClick) {
    finger.Press(middle);
    here.Wait(0.1f);
    EXPECT_LT(button->animationTarget->LocalScale().x, 0.96f);
    finger.Lift();
    here.Wait();
    EXPECT_EQ(button->animationTarget->LocalScale().x, 1);
    // The order matters: OnClicked comes first, then the report of the element id, and customEvent
    // last.
    EXPECT_EQ(here.Told(), "clicked, click Home/Test, action");
    // It shrinks away from a finger on its edge.
    auto rect = button->Object()->Rect();
    // One unit inside the right edge, the finger is outside once the button has shrunk, yet
    // lifting it must still count as a click.
    finger.Press(rect->LocalToScreen({rect->Area().Max().x - 1, rect->Area().Center().y}));
    here.Wait(0.1f);
    finger.Lift();
    here.Wait();
    EXPECT_EQ(here.Told(), "clicked, click Home/Test, action");
    // Somebody who slides off the button has thought better of it.
    finger.Press(middle);
    finger.MoveTo(middle + Vector2(0, 400));
    finger.Lift();
    EXPECT_EQ(here.Told(), "");
    // Nor does anybody press what the button becomes under the finger.
    finger.Press(middle);
    // The title changes between press and lift, so the lift must not act on a button that now says
    // something else.
    button->Object()->GetBelow<Label>()->SetText("Surrender");
    finger.Lift();
    here.Wait();
    EXPECT_EQ(here.Told(), "");
    // An animated picture remains the same one.
    List<Ref<Sprite>> frames{engine::Icons::Get("castle"), engine::Icons::Get("cog")};
    // Unlike a new title, a sprite that changes while the finger is down must not cancel the
    // click.
    button->Object()->FindBelow("icon")->Need<SpriteSheetRunner>()->Init(frames);
    finger.Press(middle);
    here.Wait(0.08f);
    finger.Lift();
    EXPECT_EQ(here.Told(), "clicked, click Home/Test, action");
}

TEST_F(ButtonTest, HoldingEndsWithTheFingerOrWithAMove) {
    button->isSupportPressAndHold = true;
    finger.Press(middle);
    // Longer than HOLD_TIME, which is 0.65 seconds.
    here.Wait(0.8f);
    EXPECT_EQ(here.Told(), "hold");
    // Three pixels are more than MIN_DISTANCE_MOVE, which is 2, so the hold ends while the finger
    // is still down.
    finger.MoveTo(middle + Vector2(3, 0), 1);
    EXPECT_EQ(here.Told(), "stop");
    finger.Lift();
    // Drops whatever the lift reported, so that the second hold starts with an empty log.
    here.Told();
    finger.Press(middle);
    here.Wait(0.8f);
    finger.Lift();
    EXPECT_TRUE(Contains(here.Told(), "stop"));
}

TEST_F(ButtonTest, ALockedButtonOnlySaysSo) {
    button->SetInteractionState(false, 0.5f, "Not yet");
    EXPECT_EQ(button->canvasGroup->Alpha(), 0.5f);
    here.Tap(button);
    EXPECT_EQ(here.Told(), "click Home/Test");  // for the tutorial and the statistics
    EXPECT_EQ(engine::Haptics::played.Last(), engine::Haptic::Error);
    // Unlocking without further arguments restores full alpha, but the empty default message does
    // not wipe the earlier one.
    button->SetInteractionState(true);
    EXPECT_EQ(button->canvasGroup->Alpha(), 1);
    EXPECT_EQ(button->_uninteractableMessage, "Not yet");

    // One that its own press locks has been pressed, not refused.
    here.Told();
    engine::Haptics::played.Clear();
    // This listener runs before customEvent, so the lock arrives in the middle of the click; the
    // action must still follow.
    button->OnClicked.Add([this] { button->SetInteractionState(false); });
    here.Tap(button);
    EXPECT_EQ(here.Told(), "clicked, click Home/Test, action");
    EXPECT_FALSE(engine::Haptics::played.Contains(engine::Haptic::Error));
}

TEST_F(ButtonTest, AGroupLocksBothKindsOfButton) {
    auto around = button->Object()->Parent();
    auto plain = SceneObject::MakeWith<engine::PressArea>("plain", around);
    auto group = around->Need<CanvasGroup>();
    // The pairs are the group's interactable flag and its enabled flag. Only a closed group that
    // is switched on, the second pair, blocks presses, and then not even the element id is
    // reported.
    for (auto [isOpen, isOn] : {std::pair(true, true), {false, true}, {false, false}}) {
        group->SetInteractable(isOpen);
        group->SetEnabled(isOn);
        here.Told();
        here.Tap(button);
        EXPECT_EQ(!here.Told().empty(), isOpen || !isOn) << "a group that is switched off has no say";
        EXPECT_EQ(plain->IsInteractable(), isOpen || !isOn);
    }
}

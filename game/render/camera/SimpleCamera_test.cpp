/*
 * Drives the camera through a whole game scene with simulated fingers, wheel turns, flights and
 * loads, and judges it by what can be measured from outside: the pivot, the zoom value and the
 * ground under a pixel. A typical test reads a baseline, acts, lets frames pass and compares. Time
 * moves on only when a helper steps the game, so a baseline has to be read at the right moment:
 * before a lift to measure the glide, after a press to prove stillness.
 */
#include "game/render/camera/SimpleCamera.h"

#include <gtest/gtest.h>

#include "engine/draw/Graphics.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/WorldManager.h"

using engine::Finger;

// The whole game, with the home world in view.
class WorldCamera : public testing::Test {
protected:
    // The members are built before this body runs, so the scene and its hub exist here. Input is
    // opened before the wait, so the first frames already run with it.
    WorldCamera() {
        WorldSettingsData home;
        home.isHomeWorld = true;
        scene.hub->isHomeWorld = true;
        WorldSettingsData::SetCurrent(home);
        WorldManager::Instance->SetActiveWorldById(WorldId::primary);
        camera->inputAllowed = true;
        scene.Wait();
    }
    Vector3 Pivot() const { return camera->GameCameraPivot->Position(); }
    Vector3 GroundAt(Vector2 pixel) const { return camera->GetWorldPositionFromScreen(pixel); }
    // The settings come by value, so the caller's own copy keeps its mode and time and can be
    // changed for a second flight.
    void Fly(CameraMovementSettings flight) {
        flight.Mode = CameraMovementSettings::CameraOperationType::FocusToSpot;
        flight.startFromCurrentPosition = flight.enableInputOnFinish = true;
        flight.time = 0.5f;
        camera->advanced->Play(flight);
    }

    // Members are initialised in the order they are declared: the scene has to come before the
    // camera, which reads the instance.
    InterfaceScene scene{1600, 900};
    Ptr<SimpleCamera> camera = SimpleCamera::Instance;
};

TEST_F(WorldCamera, ShowsAsMuchOfTheBaseWhenThePhoneIsTurned) {
    // Measures the ground between the left and right edges at half height. The size is read on
    // each call, so the same lambda serves before and after a turn.
    auto width = [&] {
        Vector2 size = engine::Graphics::Size();
        return Distance(GroundAt({0, size.y / 2}), GroundAt({size.x - 1, size.y / 2}));
    };
    float zoom = camera->ZoomValue(), across = width();
    engine::Graphics::Resize(900, 1600);
    scene.Wait(0.5f);
    // At an unchanged scale per pixel, 900 of 1600 pixels would show only about 0.56 of the width,
    // so 0.7 demands that the camera backs away.
    EXPECT_GT(width(), across * 0.7f);
    engine::Graphics::Resize(1600, 900);
    scene.Wait(0.5f);
    EXPECT_NEAR(camera->ZoomValue(), zoom, 0.1f);
}

TEST_F(WorldCamera, GroundFollowsAFingerAndGlidesOn) {
    Finger finger;
    Vector2 from{800, 450}, to{650, 330};
    Vector3 held = GroundAt(from);
    finger.Press(from);
    finger.MoveTo(to, 20);
    // The point that was under the finger at the start must lie under it at the end, wherever the
    // pivot had to go for that.
    EXPECT_LT(Distance(GroundAt(to), held), 0.6f);
    // Read before the lift, so that the distances below hold the glide alone and not the pan.
    Vector3 before = Pivot();
    finger.Lift();
    scene.Wait(1);
    EXPECT_GT(Distance(Pivot(), before), 0.3f);
    EXPECT_LT(Distance(Pivot(), before), 8);
    // A quick drag back starts a new glide and the press must stop it at once, hence the exact
    // comparison after the wait.
    finger.Drag(to, from, 5);
    finger.Press(from);
    before = Pivot();
    scene.Wait();
    EXPECT_EQ(Pivot(), before) << "until it is touched";
    finger.Lift();

    // A finger that hardly moves doesn't pan.
    before = Pivot();
    // This finger moves by 4 and 3 pixels, which is 5 in all.
    finger.Drag({800, 450}, {804, 453});
    scene.Wait();
    EXPECT_LT(Distance(Pivot(), before), 0.01f);
}

TEST_F(WorldCamera, ADragThatBeginsOnAButtonLeavesTheWorldAlone) {
    Vector3 before = Pivot();
    Finger finger;
    finger.Drag({1400, 90}, {700, 500});  // the attack button
    scene.Wait();
    EXPECT_EQ(Pivot(), before);
    // The same end point, reached from open ground, does move the world: where a drag begins
    // decides, not where it goes.
    finger.Drag({800, 450}, {700, 500});
    EXPECT_NE(Pivot(), before);

    // A window opens under the finger; the next tap closes it.
    finger.Press({800, 450});
    finger.MoveTo({700, 500}, 10);
    // Input closes while the finger is down, so the camera has to drop a drag whose lift comes
    // while it may not listen.
    camera->inputAllowed = false;
    finger.Lift();
    scene.Wait();
    before = Pivot();
    finger.Press({1500, 850});
    // Input opens between press and lift. The lift then belongs to a press the camera was not
    // allowed to take, and must cause neither a jump nor a glide.
    camera->inputAllowed = true;
    finger.Lift();
    scene.Wait(1);
    EXPECT_EQ(Pivot(), before);

    scene.Tap(scene.Find<UIGameButton>("player"));
    scene.Wait();
    EXPECT_EQ(GameUI::TotalOpenWindows(), 1);
    GameUI::CloseAllWindows();
    scene.Wait(1);
    float zoom = camera->ZoomValue();
    Input::Press({700, 450}, 0);  // two fingers in one frame
    Input::Press({900, 450}, 1);
    // The fingers go from 200 to 400 pixels apart. Spreading them lowers the zoom value, as it
    // does in the next test.
    for (int x = 900; x <= 1100; x += 20) {
        Input::Move({float(x), 450}, 1);
        App::Step();
    }
    EXPECT_LT(camera->ZoomValue(), zoom - 1);
    Input::Lift(0);
    Input::Lift(1);
}

TEST_F(WorldCamera, TwoFingersZoomAndOneGoesOnWithoutAJump) {
    float zoom = camera->ZoomValue();
    Finger left(1), right(2);
    left.Press({700, 450});
    right.Press({900, 450});
    App::Step();
    // A first small step makes the fingers 202 pixels apart, and the zoom is measured from there.
    // They end at 402, so a zoom of 20 should become 20 * 202 / 402, about 10, give or take 1.2.
    right.MoveTo({902, 450}, 1);
    right.MoveTo({1102, 450}, 10);
    App::StepFor(0.3f);
    EXPECT_NEAR(camera->ZoomValue(), zoom * 202 / 402, zoom * 0.06f);

    Vector3 before = Pivot();
    left.Lift();
    App::StepFor(0.1f);
    // Going from two fingers to one must not shift the pivot. Only the later movement of the
    // finger that stays down, 102 pixels, pans.
    EXPECT_LT(Distance(Pivot(), before), 0.01f);
    right.MoveTo({1000, 450}, 10);
    EXPECT_GT(Distance(Pivot(), before), 1);
    right.Lift();
}

TEST_F(WorldCamera, SpringsBackIntoItsLimits) {
    // Turning up leads to the smallest zoom and turning down to the largest. The second round
    // starts from where the first came to rest.
    for (float steps : {4.f, -4.f}) {
        for (int i = 0; i < 30; i++) {
            engine::Input::Move({800, 450});
            engine::Input::TurnWheel({0, steps});
            App::Step();
        }
        // Time to spring back: the wheel may push the zoom past its limit while it turns.
        App::StepFor(2);
        EXPECT_NEAR(camera->ZoomValue(), steps > 0 ? camera->FlooredMinZoom() : camera->MaxZoom(), 0.01f);
        EXPECT_NEAR(camera->GetZoomPercentage(), steps > 0 ? 0 : 1, 0.01f);
    }
    // Nor does it leave the land, however far it is dragged.
    for (int i = 0; i < 8; i++) Finger().Drag({1100, 700}, {500, 200});
    scene.Wait(1);
    EXPECT_LT(camera->TopRight().Length(), 150);
}

TEST_F(WorldCamera, FliesWhereItIsSent) {
    CameraMovementSettings flight;
    flight.targetPosition = {6, 0, -4};
    flight.controlZoom = flight.startFromCurrentZoom = true;
    // The flight asks for 5, but the check below expects the lowest zoom allowed, since a flight
    // is held to the limits too.
    flight.finishZoom = 5;
    Fly(flight);
    EXPECT_FALSE(camera->inputAllowed);
    // The flight takes half a second, so this ends just after it, when input must be open again.
    App::StepFor(0.6f);
    EXPECT_TRUE(camera->inputAllowed);
    EXPECT_LT(Distance(Pivot(), flight.targetPosition), 0.01f);
    EXPECT_NEAR(camera->ZoomValue(), camera->FlooredMinZoom(), 0.01f);

    // A touch ends a flight that allows it, and the finger that did so doesn't pan.
    flight.targetPosition = {-8, 0, 8};
    flight.canCancel = true;
    Fly(flight);
    App::StepFor(0.1f);
    Finger finger;
    finger.Press({800, 450});
    // Read after the press has ended the flight, so any change from here on would be a pan by the
    // same finger.
    Vector3 before = Pivot();
    finger.MoveTo({900, 500}, 5);
    EXPECT_LT(Distance(Pivot(), before), 0.01f);
    finger.Lift();

    // Where it stays with something, the first drag counts.
    auto hero = SceneObject::Make("Hero");
    camera->advanced->Play(CameraMovementSettings::To(hero));
    App::StepFor(1);
    // Staying with an object doesn't end by itself. Without this assertion the drag below could
    // pass with nothing left to interrupt.
    ASSERT_TRUE(camera->advanced->OperationIsRunning);
    Finger().Drag({800, 450}, {1000, 500});
    EXPECT_GT(Distance(Pivot(), hero->Position()), 1);
}

TEST_F(WorldCamera, FollowsAnObjectUntilItIsGone) {
    auto hero = SceneObject::Make("Hero");
    hero->SetPosition({10, 0, 10});
    CameraMovementSettings follow;
    follow.Mode = CameraMovementSettings::CameraOperationType::FollowObject;
    follow.followObject = hero;
    camera->advanced->Play(follow);
    App::StepFor(3);
    EXPECT_LT(Distance(Pivot(), hero->Position()), 0.1f);
    // The test still holds its pointer, so the camera has to notice the destruction itself and end
    // the operation in the next frames.
    hero->Destroy();
    scene.Wait();
    EXPECT_FALSE(camera->advanced->OperationIsRunning);
}

TEST_F(WorldCamera, ComesDownToAWorldThatWasLoaded) {
    // The preparation lifts the camera to about 200 first, and the zoom then brings it down from
    // there.
    camera->DoLoadPrep();
    EXPECT_NEAR(camera->ZoomValue(), 200, 1);
    camera->DoLoadZoom();
    App::StepFor(1.2f);
    EXPECT_GE(camera->ZoomValue(), 88) << "as near as the size of the base allows";
    EXPECT_LT(camera->ZoomValue(), 100);
    EXPECT_TRUE(camera->inputAllowed);

    // While the board of a war is shown, the base lies elsewhere.
    Vector3 base = Pivot();
    scene.hub->SetWorldToInactivePosition(scene.hub->PrimaryWorld());
    camera->DoLoadPrep();
    camera->DoLoadZoom();
    App::StepFor(1.2f);
    // The camera must come down at the usual place of the base, not at the one it was moved to.
    EXPECT_LT(Distance(Pivot(), base), 0.1f);
}

TEST_F(WorldCamera, ShakesAndComesToRestUnlessThePlayerWantsItStill) {
    auto eye = camera->GameCamera->Object();
    Vector3 pivot = Pivot(), rest = eye->Position();
    auto strongest = [&](ScreenShakeOrigin origin) {
        scene.hub->ShakeScreen(0.5f, 0.25f, origin);
        float most = 0;
        // Samples one second in 60 frames and keeps the largest distance from rest, as a single
        // sample could catch the shake near its zero.
        for (int i = 0; i < 60; i++) scene.Wait(1.0f / 60), most = std::max(most, Distance(eye->Position(), rest));
        EXPECT_LT(Distance(eye->Position(), rest), 0.01f);
        // The shake moves the camera's own object and leaves the pivot exactly where it was, so
        // panning isn't disturbed.
        EXPECT_EQ(Pivot(), pivot);
        return most;
    };
    EXPECT_GT(strongest(ScreenShakeOrigin::CombatAttack), 0.2f);
    // The setting silences shakes that come from attacks, while those of other origin stay as
    // strong as before.
    SystemController::Settings->screenShake = false;
    EXPECT_LT(strongest(ScreenShakeOrigin::CombatAttack), 0.01f);
    EXPECT_GT(strongest(ScreenShakeOrigin::Other), 0.2f);
}

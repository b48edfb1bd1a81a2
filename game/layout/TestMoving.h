/*
 * Drives building moves in tests through simulated touches. World points are projected by the main
 * camera to screen points, where a finger drags or taps, and half a second passes before the test
 * goes on. Numbered pictures can be saved along the way.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/world/TestHome.h"

using engine::Finger;

// VELMO_PICTURES=1 takes one of each step.
struct LayoutPictures {
    // Evaluated once per process. The variable is tested first, so without it no graphics are
    // started here.
    inline static bool wanted =
        std::getenv("VELMO_PICTURES") &&
        engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1920, 1080) != engine::GraphicsMode::Headless;
    int steps = 0;
    void Take(const std::string& name) {
        std::string test = ::testing::UnitTest::GetInstance()->current_test_info()->name();
        // The step number rises only when a picture is taken.
        if (wanted) engine::Graphics::SavePicture(Format("out/layout-{0}-{1}-{2}.png", test, ++steps, name));
    }
};

// The player's base, and a finger that touches cells of it.
struct Moving : TestHome {
    Ref<WorldMoveHolder> holder = WorldMoveHolder::Instance;
    Moving() { Wait(3); }  // the camera has come down
    Vector2 Above(const Vector3& point) { return hub->MainCamera()->WorldToScreen(point).XY(); }
    Vector2 Above(Ptr<Component> thing) { return Above(thing->Object()->Position()); }
    void Drag(Ptr<Velmo::Building> building, const Vector3& by) {
        Finger().Drag(Above(building), Above(building->Object()->Position() + by), 10);
        Wait(0.5f);
    }
    void Press(Ptr<SceneObject> answer) {
        Finger().Tap(Above(answer->Position()));
        Wait(0.5f);
    }
};

#pragma once
#include "engine/draw/Camera.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/world/TestHome.h"

using engine::Finger;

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

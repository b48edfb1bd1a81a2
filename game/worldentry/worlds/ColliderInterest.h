#pragma once
#include "game/Game.h"

// Something in the world that takes a touch where it was.
class IWorldInteractable {
public:
    virtual ~IWorldInteractable() = default;
    virtual void Interact(Vector2 screenPos, bool touchDown) = 0;
};

// Hands touches on its collider to such an object.
class ColliderInterest : public Component {
public:
    Ref<SceneObject> _target;

    Ptr<SceneObject> target() const { return _target; }
    void Interact(float x, float y, bool touchDown);
};

// Runs what content bound to a tap on its collider.
class ColliderAction : public Component {
public:
    bool windowsCanBlockRaycast = true;
    EventList actionCall;

    void Interact();
};

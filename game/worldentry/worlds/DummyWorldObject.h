#pragma once
#include "game/world/objects/WorldObject.h"

// A world object that only has a place for its health bar.
class DummyWorldObject : public WorldObject {
public:
    Vector3 healthPosition() const override { return {0, 3, 0}; }
    Vector3 healthRotation() const override { return {}; }
};

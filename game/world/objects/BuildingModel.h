#pragma once
#include "game/Game.h"

namespace Velmo {
class Building;

// How the model below a building is replaced by another one.
struct BuildingModel {
    static bool Destroy(Building& building);  // whether the camera followed it
    static void Attach(Building& building, const Vector3& position, const Quaternion& rotation);
    static void FollowWithCamera(Ptr<SceneObject> model);
};
}  // namespace Velmo

#pragma once
#include "game/Game.h"

enum class CollectionItem_BoosterType;
namespace Velmo {
class Building;
}

// The sign over a building whose work a booster speeds up. The player's own boosters count at home only.
struct BoosterEffect {
    static bool CountsFor(const Velmo::Building& building);
    static float MultiplierOf(CollectionItem_BoosterType type);                         // of the player's active ones
    static void Show(Velmo::Building& building, Ref<SceneObject>& effect, bool shown);  // made once, then reused
    static void FitToLevel(const Velmo::Building& building, const Ref<SceneObject>& effect);
};

#pragma once
#include "game/Game.h"

namespace Velmo {
class Building;
}

// What is celebrated when it is ready: a building jumps, paper flies, and a ribbon above tells the new level and what
// that makes possible.
class ReadyBanner : public Component {
public:
    Ref<Label> title, unlocked;
    Ref<SceneObject> news;  // the plate of `unlocked`
    Ref<SceneObject> face;
    Ref<SceneObject> paper;

    // False where the player wouldn't see it.
    static bool Celebrate(Velmo::Building& building);
    // Above the building where the unit learned it, or else in those words.
    static void TellResearched(int unitId, Ptr<Velmo::Building> building, const std::string& words);

private:
    static void Show(Velmo::Building& building, const std::string& title, const std::string& info);
};

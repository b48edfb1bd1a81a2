#pragma once
#include "game/Game.h"

namespace Velmo {
class Building;
}

// Pictures of what the game has a model of. The image server has the same under these names; taken here they are there
// at once, and without a connection.
struct OwnPictures {
    static Ptr<Sprite> Find(const std::string& type, const std::string& name);  // none: only the server knows it
    // The name for a building as it stands there: not every level has a look of its own.
    static std::string NameOf(Ptr<const Velmo::Building> building, bool isSmall = true);
};

#pragma once
#include "game/Game.h"

// Pictures of what the game has a model of. The image server has the same under these names; taken here they are there
// at once, and without a connection.
struct OwnPictures {
    static Ptr<Sprite> Find(const std::string& type, const std::string& name);  // none: only the server knows it
};

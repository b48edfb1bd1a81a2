#pragma once
#include <string>

#include "base/Base.h"
#include "engine/scene/Result.h"

namespace engine {

// Lets the player choose a picture or film from the device's gallery. Ask Permissions first.
// Here the gallery is a folder and its newest file is chosen.
class GalleryPicker {
public:
    inline static bool available = true;
    inline static std::string folder;   // empty: the player has nothing to choose and cancels
    static Result<std::string> Pick();  // the path, empty when the player cancelled
};
}  // namespace engine

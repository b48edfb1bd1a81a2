#pragma once
#include "base/Base.h"

namespace engine {

enum class Haptic { Light, Medium, Heavy, Selection, Success, Error };

// Short vibrations under the player's finger. Without a motor they are only counted.
class Haptics {
public:
    inline static bool enabled = true;  // the player's switch
    static void Play(Haptic kind);
    inline static Lasting<List<Haptic>> played;  // the latest hundred
};

}  // namespace engine

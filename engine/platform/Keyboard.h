#pragma once

namespace engine {

// The keyboard that a phone draws over the lower part of the screen. A computer has none, so its height is 0.
class Keyboard {
public:
    inline static float height = 0;  // pixels
    static bool IsVisible() { return height > 0; }
};

}  // namespace engine

#pragma once
#include "game/Game.h"

struct Layer {
    struct Mask {  // numbers
        static constexpr int UI = 5;
        static constexpr int Controls = 10;
    };
    struct Bits {
        static constexpr int Controls = 1024;
        inline static Session<int> TouchMask = 10;  // what touches on the world can hit; set by the touch controls
    };
};

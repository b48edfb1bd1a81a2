#pragma once
#include "game/Game.h"

// For screens that sell by the headquarters' level, and stay open while it grows.
class HeadquartersWatch {
public:
    bool HasGrown();  // since the last look

private:
    int seen = 0;
};

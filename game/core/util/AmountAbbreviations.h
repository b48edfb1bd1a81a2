#pragma once
#include "game/Game.h"

// What stands behind shortened amounts; each language brings its own.
struct AmountAbbreviations {
    inline static std::string thousand = "k", million = "M", billion = "B", trillion = "T";
    static void Refresh();
};

#pragma once
#include "game/Game.h"

// What stands behind shortened amounts; each language brings its own. Where it counts by other steps (`Amounts`), they
// are the names of these, from the smallest on.
struct AmountAbbreviations {
    inline static std::string thousand = "k", million = "M", billion = "B", trillion = "T";
    static void Refresh();

    // From 10,000 on, with one decimal, cut: 12,390 is "12.3k". Empty below, and where something would be lost by it
    // when it must be `exact`.
    static std::string Short(int64_t amount, bool exact = false);
};

#pragma once
#include "game/Game.h"

// What stands behind shortened amounts; each language brings its own. Where it counts by other steps (`Amounts`), they
// are the names of these, from the smallest on.
struct AmountAbbreviations {
    inline static std::string thousand = "k", million = "M", billion = "B", trillion = "T";
    static void Refresh();

    // "1.2 लाख": as languages with steps of their own say it; empty in all others. What is `exact` becomes short only
    // where two decimals tell all.
    static std::string InOwnSteps(double amount, bool exact = false);
};

#pragma once
#include "base/Session.h"

// How the player's language writes amounts. `Format` follows it for every number with a pattern ("{0:#,0}",
// "{0:0.##}"); plain ones may be read by programs. It also picks the form of a word that goes with an amount:
// "{0} {0|stone|stones}", or "{0|one stone|# stones}" where a form goes without the number. Each language says how many
// forms it has, and which amounts take which.
struct AmountStyle {
    const char *group = ",", *point = ".";
    int (*form)(double amount) = [](double amount) { return amount == 1 ? 0 : 1; };
    int larger = 3;  // digits of each group before the last three: 2 for 12,34,567
    // What shortened amounts count by: 120000 is "120k", but "1.2 लाख" or "12万" where people count so.
    double steps[4] = {1e3, 1e6, 1e9, 1e12};

    // Whether a group ends where so many digits still follow.
    bool EndsGroup(int following) const { return following >= 3 && (following - 3) % larger == 0; }
};
inline Lasting<AmountStyle> Amounts;

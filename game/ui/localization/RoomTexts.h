#pragma once
#include "game/Game.h"

// The texts that ship with the game. Each room has a file of its own, content/texts/<room>.json, with a line for each
// text and all its languages:
//     "claim_all": { "EN": "Claim all", "AR": "استلام الكل" },
// What stands in a language file, from the server or in content/config/localization/, goes over them.
struct RoomTexts {
    static Map<std::string, std::string> In(const std::string& language);  // English where that language has none
    static List<std::string> Check();                                      // what is wrong with them, a line each
};

#pragma once
#include "server/core/Realm.h"

struct Support {
    // Keeps what a player thinks of the game or of others. Refuses after some of it in a day.
    static void Note(Realm& realm, const std::string& player, const std::string& text);
};

#pragma once
#include "server/core/Realm.h"

// Pictures that players send: of themselves, and for their families.
struct Uploads {
    enum Kind { Avatar, FamilyFlag };
    // Takes a form with the JPEG picture "file". Returns what the client is answered.
    static Json Take(Realm& realm, const std::string& player, Kind kind, const std::string& formType,
                     const std::string& form);
    static bool IsLink(Realm& realm, const std::string& picture);  // to one that is kept here
    static void Follow(Realm& realm);                              // the links lead to the server's present address
};

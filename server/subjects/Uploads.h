#pragma once
#include "server/core/Realm.h"

// Pictures that players send: of themselves, and for their families.
struct Uploads {
    static bool IsLink(Realm& realm, const std::string& picture);  // to one that is kept here
    static void Follow(Realm& realm);                              // the links lead to the server's present address
};

/*
 * Finds an event's banner picture and the web address for it.
 */
#pragma once
#include "server/core/Realm.h"

struct News {
    static std::string PictureOf(Realm& realm, const std::string& event);  // empty: it has none
    static std::string LinkTo(Realm& realm, const std::string& picture);
};

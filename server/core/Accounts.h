#pragma once
#include "server/core/Realm.h"

// Who is who: a device's secret id belongs to a player, a session's token proves it for a while. Of both only
// digests are stored, so that the file gives nobody away.
struct Accounts {
    static constexpr int SessionSeconds = 7 * 86400;

    // The token of a new session. A device that nobody knows gets a new player.
    static std::string Login(Realm& realm, const std::string& deviceId, const std::string& country = "");
    static bool IsCountry(const std::string& code);
    static bool Knows(Realm& realm, const std::string& deviceId);
    // The device plays with somebody's account until he signs out. Its own one waits for it.
    static void SignIn(Realm& realm, const std::string& deviceId, const std::string& player);
    static void SignOut(Realm& realm, const std::string& deviceId);
    static void Forget(Realm& realm, const std::string& player);  // their devices get a new player at the next login
    static std::string PlayerOf(Realm& realm, const std::string& token);  // empty: unknown or expired
};

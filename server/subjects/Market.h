#pragma once
#include "server/core/ServerPlayer.h"

struct Market {
    static std::string Wallet(const std::string& player);  // the address that their items are held by
    // A sale, for the market's graphs.
    static void Count(Realm& realm, const std::string& category, int64_t price);
    static Json Skins(ServerPlayer& player);  // what they have on, for whoever sees or fights them
};

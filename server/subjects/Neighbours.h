#pragma once
#include "server/core/ServerPlayer.h"

// The server's own players. They are rows and documents like all others, so nothing needs a second road for them.
struct Neighbours {
    static void Settle(Realm& realm);  // once for each database
    static Ptr<ServerPlayer> Raider(
        ServerPlayer& player);  // one of about the same strength, with an army; none when there is none
    // So many of about that level who aren't busy. More move in when there aren't enough.
    static List<std::string> Near(Realm& realm, int count, int headquarters, const Set<std::string>& busy);
    static ServerPlayer& MoveIn(Realm& realm, int headquarters);  // one more
    static bool Train(ServerPlayer& player);   // fills half of the camps; false when there is nobody to train
    static void Refill(ServerPlayer& player);  // their storages, since nobody plays for them
};

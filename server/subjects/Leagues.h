#pragma once
#include "server/core/ServerPlayer.h"

// Rank, and what it brings.
struct Leagues {
    static int BestRank(ServerPlayer& player);
    // Who comes into a division for the first time gets its prizes.
    static void ChangeRank(ServerPlayer& player, int change);
    // Writes down how everybody stood when the last season ended. Whoever changes ranks or families does so first.
    static void CloseSeason(Realm& realm);
};

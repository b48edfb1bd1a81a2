#pragma once
#include "server/core/Subject.h"

// What the market does with a player's decorations. One that is for sale can't be placed.
struct Land {
    static void Receive(ServerPlayer& player, int kind);
    static void Offer(ServerPlayer& player, int kind);  // refuses when each of them stands somewhere
    static void TakeBack(ServerPlayer& player, int kind);
    static void Give(ServerPlayer& player, int kind);  // one that was for sale
};

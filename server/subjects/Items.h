#pragma once
#include "server/core/ServerPlayer.h"

struct Items {
    // What using so many items of this kind does; they are paid already. Returns further fields of the answer.
    static Json Use(ServerPlayer& player, const std::string& id, int amount, const std::string& processId);
    static Json OpenChest(ServerPlayer& player, const std::string& chestId);  // its contents, granted
    static Json DrawFrom(ServerPlayer& player, const std::string& chestId);   // one thing that could be in it, granted
};

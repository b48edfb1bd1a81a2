#pragma once
#include "server/core/Subject.h"

// Packs that are sold for money, and what sapphires bring that were bought with it.
struct Offers {
    static Json GrantPack(Request& request, const std::string& product);  // a paid one
    static void CountBoughtSapphires(ServerPlayer& player, int amount);   // for the recharge deal
};

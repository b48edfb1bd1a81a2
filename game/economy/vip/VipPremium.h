#pragma once
#include "game/Game.h"

// The subscription with which VIP gives more.
struct VipPremium {
    static std::string ProductId();
    // In the store, and then from the server. The callback hears whether the player has it now.
    static void Buy(LaterCall<bool> done);
};

#pragma once
#include "game/Game.h"

// The subscription with which VIP gives more.
struct VipPremium {
    static std::string ProductId();
    // In the store, and then from the server. The callback hears whether the player has it now.
    static void Buy(LaterCall<bool> done);
    static void Take(const Json& answer);  // the server's
    // Ends it in its time. A subscription that renews itself goes on for a week, and one in its days of grace, too.
    static void Watch();
};

#pragma once
#include "server/core/ServerPlayer.h"

struct Campaign {
    static bool HasAvatar(ServerPlayer& player, const std::string& avatarId);  // from a district that is won
};

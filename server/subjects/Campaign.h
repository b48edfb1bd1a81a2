#pragma once
#include "server/core/ServerPlayer.h"

struct Campaign {
    static bool Won(ServerPlayer& player, const std::string& missionId);
    static bool HasAvatar(ServerPlayer& player, const std::string& avatarId);  // from a district that is won
};

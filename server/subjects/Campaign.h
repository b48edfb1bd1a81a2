#pragma once
#include "server/core/ServerPlayer.h"

struct BattleResult;

struct Campaign {
    // What a mission's battle changes, as the client is told it.
    static Json Conclude(ServerPlayer& player, const std::string& missionId, const BattleResult& result);
    static bool Won(ServerPlayer& player, const std::string& missionId);
    static bool HasAvatar(ServerPlayer& player, const std::string& avatarId);  // from a district that is won
};

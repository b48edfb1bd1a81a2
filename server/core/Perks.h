#pragma once
#include "game/rules/Perks.h"
#include "server/core/Player.h"

struct ActiveBooster {
    std::string id;
    int64_t expire = 0;
};
// VIP, premium, boosters: whatever makes things faster or cheaper for a player.
struct PerkState {
    int vipPoints = 0;
    int streakDays = 1;
    int64_t nextCheckIn = 0;
    int64_t premiumUntil = 0;
    bool hadFreeTrial = false, claimedFree = false;
    int64_t nextFreeWheel = 0, nextPaidWheel = 0;
    int boughtBuilders = 0;
    List<ActiveBooster> boosters;
};

struct Perks {
    static int VipLevel(Player& player);
    static bool Premium(Player& player);
    static float Of(Player& player, VipPerkEnum perk);
    static int Builders(Player& player);
    // A group is "Cash", "Energy", "Hero" or "Army". With `until` also when it ends; 1 when nothing is active.
    static float Booster(Player& player, const std::string& group, int64_t at, int64_t* until = nullptr);
    static float Booster(Player& player, const std::string& group) { return Booster(player, group, player.Now()); }
};

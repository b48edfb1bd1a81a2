#pragma once
#include "game/rules/Perks.h"
#include "server/core/ServerPlayer.h"

struct ActiveBooster {
    std::string id;
    int64_t expire = 0;
};
struct ActiveConsumable {  // runs, or has to cool down
    std::string itemId;    // the market item
    int configId = 0;
    int64_t cooldownStartedAt = 0, cooldownEndAt = 0, durationStartedAt = 0, durationEndAt = 0;
    int kind = 0;     // "item_type" in ruby_market/consumable.json
    float value = 0;  // percent
};
// VIP, premium, boosters: whatever makes things faster or cheaper for a player.
struct PerkState {
    int vipPoints = 0;
    int streakDays = 0;  // in a row on which the free points were taken
    int64_t nextCheckIn = 0;
    int64_t premiumUntil = 0;
    bool hadFreeTrial = false, claimedFree = false;
    int64_t nextFreeWheel = 0, nextPaidWheel = 0;
    int boughtBuilders = 0;
    List<ActiveBooster> boosters;
    List<ActiveConsumable> consumables;
};

// What a family has bought in its tree: levels by benefit.
struct FamilyBenefitState {
    Map<std::string, int> levels;
};

// What its members' gifts have raised.
struct FamilyPerkState {
    std::string id;
    int level = 0, perk_points = 0;
    bool favorite = false;
    int64_t upgradeStartDate = 0, upgradeEndDate = 0;

    int LevelAt(int64_t now) const { return level + (upgradeEndDate > 0 && upgradeEndDate <= now); }
};
struct FamilyPerksState {
    List<FamilyPerkState> perks;

    FamilyPerkState& Get(const std::string& id) {
        auto known = perks.Find([&](auto& perk) { return perk.id == id; });
        if (known) return *known;
        perks.Add({id});
        return perks.Last();
    }
};

struct Perks {
    static int VipLevel(ServerPlayer& player);
    static void AddVipPoints(ServerPlayer& player, int points);
    static bool Premium(ServerPlayer& player);
    static float Of(ServerPlayer& player, VipPerkEnum perk);
    static int Builders(ServerPlayer& player);
    static int StreakDays(ServerPlayer& player);  // 0 once a day was missed
    // What the player's family adds, by the benefit's id or by what it does: "BUILD_TIME". 0 without one.
    static float Family(ServerPlayer& player, const std::string& benefit);
    // A group is "Cash", "Energy", "Hero" or "Army". With `until` also when it ends; 1 when nothing is active.
    static float Booster(ServerPlayer& player, const std::string& group, int64_t at, int64_t* until = nullptr);
    // Percent on top of a production, by the kind of consumable; 0 when none runs.
    static float Consumable(ServerPlayer& player, int kind, int64_t at, int64_t* until = nullptr);
    static float Booster(ServerPlayer& player, const std::string& group) {
        return Booster(player, group, player.Now());
    }
};

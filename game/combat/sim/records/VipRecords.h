/*
 * Plain data for VIP perks: a table with one entry per level, a parallel table for premium and a
 * list of streak bonuses, beside a small record of one level and its premium flag. Nothing here
 * computes anything.
 */
#pragma once
#include "base/Base.h"

struct ServerVipDataStreak {
    int amount = 0;
};

// One VIP level. The perks of battles are fractions: 0.1 is +10 %.
struct ServerVipDataLevels {
    int points = 0;
    float elixir_prod = 0;
    float cash_prod = 0;
    float build_speed = 0;
    float capo_recover = 0;
    float capo_research = 0;
    float soldier_training = 0;
    float soldier_research = 0;
    float artillery_training = 0;
    float artillery_research = 0;
    float capo_hp = 0;
    float soldier_hp = 0;
    float artillery_hp = 0;
    float capo_attack = 0;
    float artillery_attack = 0;
    float soldier_attack = 0;
    int builders = 0;
    int premiumBuilders = 0;
    int free_finish = 0;
    float defense_damage = 0;
    float defense_health = 0;
    float trap_damage = 0;
    float wall_hp = 0;
    float black_market_item_level = 0;
    float black_market_discount = 0;
    float black_market_refresh_timer = 0;
};

struct ServerVipDataClass {
    List<ServerVipDataStreak> streak_bonus;
    List<ServerVipDataLevels> levels;   // By VIP level, from 0.
    List<ServerVipDataLevels> premium;  // The same with premium.
};

struct VipMiniInfo {
    // Starts at 1 although the level tables count from 0: used as an index, the default picks the
    // second entry, which a table of one level does not have.
    int level = 1;
    bool hasPremium = false;
};

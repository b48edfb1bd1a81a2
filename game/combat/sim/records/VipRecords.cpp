/*
 * Names the members of the VIP records for the FIELDS macro, one list per struct. Each list keeps
 * the names and the order of the struct's declaration, so the two change together.
 */
#include "game/combat/sim/records/VipRecords.h"

FIELDS(ServerVipDataStreak, amount)
FIELDS(ServerVipDataLevels, points, elixir_prod, cash_prod, build_speed, capo_recover, capo_research, soldier_training,
       soldier_research, artillery_training, artillery_research, capo_hp, soldier_hp, artillery_hp, capo_attack,
       artillery_attack, soldier_attack, builders, premiumBuilders, free_finish, defense_damage, defense_health,
       trap_damage, wall_hp, black_market_item_level, black_market_discount, black_market_refresh_timer)
FIELDS(ServerVipDataClass, streak_bonus, levels, premium)
FIELDS(VipMiniInfo, level, hasPremium)

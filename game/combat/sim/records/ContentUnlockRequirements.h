/*
 * A plain record of numbers that stay at their defaults until something fills them; its one method
 * reads only the pack members and the default for packs.
 */
#pragma once
#include "base/Base.h"

// The headquarters levels and leagues at which features and packs open.
struct ContentUnlockRequirements {
    int gear_dismantle_level = 0;
    int vip_unlock_level = 0;
    int daily_quest_unlock_level = 0;
    int multiplayer_unlock_level = 0;
    int events_unlock_level = 0;
    int daily_delivery_missions_id = 0;
    int tournaments_unlock_league = 0;
    int value_bundle_unlock_level = 0;
    int bundle_hq_requirement = 0;
    int lootbox_hq_requirement = 0;
    // Starts at 5, while the other numbers here start at 0.
    int core_max_level_cap = 5;
    int solo_tournament_hq_requirement = 0;
    // PackUnlockValue looks for the names of these five pack members inside a pack id.
    int daily_deals_pack = 0;
    int building_pack = 0;
    int research_pack = 0;
    int gunsmith_pack = 0;
    int combat_pack = 0;
    int default_pack_unlock_lvl = 0;
    int64_t shield_time_limit = 0;
    int ruby_market_unlock_level = 0;
    bool ruby_market_enable = false;

    int PackUnlockValue(const std::string& packId) const;
};

/*
 * Answers which unlock number applies to a pack, given only the pack's id text. The id is searched
 * for five known name parts, and the number stored under the first one found is returned, or a
 * default when none occurs.
 */
#include "game/combat/sim/records/ContentUnlockRequirements.h"

FIELDS(ContentUnlockRequirements, gear_dismantle_level, vip_unlock_level, daily_quest_unlock_level,
       multiplayer_unlock_level, events_unlock_level, daily_delivery_missions_id, tournaments_unlock_league,
       value_bundle_unlock_level, bundle_hq_requirement, lootbox_hq_requirement, core_max_level_cap,
       solo_tournament_hq_requirement, daily_deals_pack, building_pack, research_pack, gunsmith_pack, combat_pack,
       default_pack_unlock_lvl, shield_time_limit, ruby_market_unlock_level, ruby_market_enable)

int ContentUnlockRequirements::PackUnlockValue(const std::string& packId) const {
    // The order of the rows is the priority: an id that contains both "building_pack" and
    // "combat_pack" gets the number of building_pack.
    const std::pair<const char*, int> packs[] = {{"daily_deals_pack", daily_deals_pack},
                                                 {"building_pack", building_pack},
                                                 {"research_pack", research_pack},
                                                 {"gunsmith_pack", gunsmith_pack},
                                                 {"combat_pack", combat_pack}};
    // A part may stand anywhere in the id, so "building_pack_3" matches building_pack. A matched
    // number of 0 is returned as it is and does not fall through to the default.
    for (auto& [part, level] : packs)
        if (packId.find(part) != std::string::npos) return level;
    return default_pack_unlock_lvl;
}

/*
 * Tests the purchase limit before the room left, and the waiting time before the shield's length,
 * so the earlier reason wins.
 */
#include "game/rules/Shop.h"

std::string Rules::WhyNoPack(int bought, int most, int64_t amount) {
    if (bought >= most) return "need_to_upgrade_hq";
    return amount < 1 ? "warning_storage_full" : "";
}
std::string Rules::WhyNoShield(bool waits, double secondsLeft, int64_t longest) {
    if (waits) return "pack_in_cooldown_time";
    return secondsLeft >= double(longest) ? "reached_max_shield_time" : "";
}

/*
 * Sums what bought benefit levels give and works out when the lead may change hands. Both takeover
 * rules take their moments in milliseconds but the timeout in seconds.
 */
#include "game/rules/Families.h"

float Rules::BenefitValue(const List<std::string>& levels, int bought) {
    float sum = 0;
    for (int i = 0; i < std::min(bought, levels.Count()); i++) sum += ParseFloat(levels[i]).value_or(0);
    return sum;
}

Rules::TakeOver Rules::AfterBossLeft(int64_t now, int64_t leftAt, int timeout) {
    int64_t elapsed = (now - leftAt) / 1000;
    return {elapsed >= timeout, timeout - elapsed};
}
Rules::TakeOver Rules::FromAbsentBoss(int64_t now, int64_t lastSeen, int timeout) {
    constexpr int64_t respected = 5 * 24 * 3600;  // seconds in which nobody even asks
    int64_t elapsed = now - lastSeen;
    // For five days the answer is a fixed 432001 seconds, whatever the timeout is.
    if (elapsed < respected * 1000) return {false, respected + 1};
    return {elapsed / 1000 >= timeout, timeout - elapsed / 1000};
}

/*
 * Turns bare numbers into rank stakes and shield times, without any state.
 */
#include "game/rules/Battles.h"

#include <algorithm>

Rules::RankStakes Rules::StakesOf(int attackerRank, int defenderRank) {
    // Against a defender 100 ranks higher, 25 can be won and 7 lost.
    int above = (defenderRank - attackerRank) / 20;
    return {std::clamp(20 + above, 5, 40), std::clamp(12 - above, 3, 25)};
}

int64_t Rules::ShieldAfterAttack(int percent) {
    return percent >= 90 ? 16 * 3600 : percent >= 60 ? 12 * 3600 : percent >= 30 ? 8 * 3600 : 0;
}

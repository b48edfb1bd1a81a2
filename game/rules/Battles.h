#pragma once
#include <cstdint>

// What a ranked battle costs and brings.
namespace Rules {
// The share of what a building holds that an attacker can take.
constexpr float StealShare(bool produces) { return produces ? 0.5f : 0.2f; }

struct RankStakes {
    int win = 0, lose = 0;  // both positive
};
RankStakes StakesOf(int attackerRank, int defenderRank);

int64_t ShieldAfterAttack(int percent);    // seconds; 0 for an attack that hardly hurt
constexpr int StartingAbilityPoints = 15;  // beside those of the altars
constexpr int BattleSeconds = 180;
// Warm-up, the battle, its end, and a slow phone. Whatever comes later counts no more.
constexpr int64_t LongestBattle = (BattleSeconds + 120) * int64_t(1000);
}  // namespace Rules

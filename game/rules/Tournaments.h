#pragma once
#include <tuple>

// The solo tournament: who is before whom, and what a place is worth.
namespace Rules {
struct TournamentScore {
    int stars = 0;
    float percent = 0;
    int time = 0;  // that was left at the last victory
    bool Beats(const TournamentScore& other) const {
        return std::tie(stars, percent, time) > std::tie(other.stars, other.percent, other.time);
    }
};
// Of all that was taken from the opponents.
constexpr int TournamentShare(int loot, int lootPercent, int modifier) {
    return int(float(lootPercent) / 100 * float(loot)) * modifier;
}
}  // namespace Rules

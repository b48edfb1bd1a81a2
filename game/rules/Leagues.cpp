#include "game/rules/Leagues.h"

std::optional<int> Rules::DivisionOf(int rank, int league, const List<int>& lowestRanks) {
    if (league < 1) return std::nullopt;
    for (int i = lowestRanks.Count() - 1; i >= 0; i--)
        if (lowestRanks[i] <= rank) return 3 - i + 3 * (league - 1);
    return std::nullopt;
}

/*
 * Turns a rank into a division and a moment into its month's season, with the next month's first
 * day as its end.
 */
#include "game/rules/Leagues.h"

#include "base/Dates.h"
#include "base/Text.h"

std::optional<int> Rules::DivisionOf(int rank, int league, const List<int>& lowestRanks) {
    if (league < 1) return std::nullopt;
    // Searched from the best down, so the highest threshold reached wins. With {0, 100, 200}, rank
    // 150 in league 2 gives 3 - 1 + 3 = 5.
    for (int i = lowestRanks.Count() - 1; i >= 0; i--)
        if (lowestRanks[i] <= rank) return 3 - i + 3 * (league - 1);
    return std::nullopt;
}

std::string Rules::SeasonAt(int64_t now) {
    auto date = DateTime::FromUnixMilliseconds(now);
    return Format("{0}_{1}", date.Month(), date.Year());
}
int64_t Rules::EndOfSeason(int64_t now) {
    auto date = DateTime::FromUnixMilliseconds(now);
    bool isLast = date.Month() == 12;
    return DateTime(date.Year() + isLast, isLast ? 1 : date.Month() + 1, 1).UnixMilliseconds();
}

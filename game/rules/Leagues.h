#pragma once
#include <optional>

#include "base/List.h"

// What a rank amounts to.
namespace Rules {
// The division within a league, counted through all leagues from the first that has any; its own divisions stand in
// `lowestRanks` from the weakest to the best. None for a league without divisions.
std::optional<int> DivisionOf(int rank, int league, const List<int>& lowestRanks);

// A season is a month. In Unix milliseconds.
std::string SeasonAt(int64_t now);  // "12_2026"
int64_t EndOfSeason(int64_t now);
}  // namespace Rules

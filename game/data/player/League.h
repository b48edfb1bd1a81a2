/*
 * Pairs a league index with an optional division, compares both by value and works out the league
 * that follows.
 */
#pragma once
#include "game/Game.h"

// What a rank amounts to.
class League {
public:
    int league = 0;
    std::optional<int> division;

    League() = default;
    explicit League(int league, std::optional<int> division = {}) : league(league), division(division) {}
    int LeagueType() const { return league; }
    League GetNextLeague() const;
    bool operator==(const League&) const = default;
};

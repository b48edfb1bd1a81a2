/*
 * Keeps the short and full unit names that durations are written with, and picks the singular or
 * plural for an amount. The names are shared by the whole program and stay English until Refresh()
 * replaces them.
 */
#pragma once
#include "base/Amounts.h"
#include "game/Game.h"

// The names of the units in durations; each language brings its own.
struct TimeAbbreviations {
    inline static std::string seconds = "s", minutes = "m", hours = "h", days = "d", weeks = "w";
    static void Refresh();
};

struct TimeFullName {
    // The leading blank is part of each name, so whoever joins an amount and a full name adds
    // none.
    inline static std::string second = " second", seconds = " seconds", minute = " minute", minutes = " minutes",
                              hour = " hour", hours = " hours", day = " day", days = " days", week = " week",
                              weeks = " weeks";
    static void Refresh();

    // Arabic says "3 hours", but "15 hour".
    static bool IsSingle(int64_t amount) { return amount < 2 || Amounts.form(double(amount)) > 2; }
    // The singular serves amounts below 2, zero included, and those whose form is above 2.
    static const std::string& GetSeconds(int64_t amount) { return IsSingle(amount) ? second : seconds; }
    static const std::string& GetMinutes(int64_t amount) { return IsSingle(amount) ? minute : minutes; }
    static const std::string& GetHours(int64_t amount) { return IsSingle(amount) ? hour : hours; }
    static const std::string& GetDays(int64_t amount) { return IsSingle(amount) ? day : days; }
    static const std::string& GetWeeks(int64_t amount) { return IsSingle(amount) ? week : weeks; }
};

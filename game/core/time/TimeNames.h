#pragma once
#include "game/Game.h"

// The names of the units in durations; each language brings its own.
struct TimeAbbreviations {
    inline static std::string seconds = "s", minutes = "m", hours = "h", days = "d", weeks = "w";
    static void Refresh();
};

struct TimeFullName {
    inline static std::string second = " second", seconds = " seconds", minute = " minute", minutes = " minutes",
                              hour = " hour", hours = " hours", day = " day", days = " days", week = " week",
                              weeks = " weeks";
    static void Refresh();

    static const std::string& GetSeconds(int64_t amount) { return amount < 2 ? second : seconds; }
    static const std::string& GetMinutes(int64_t amount) { return amount < 2 ? minute : minutes; }
    static const std::string& GetHours(int64_t amount) { return amount < 2 ? hour : hours; }
    static const std::string& GetDays(int64_t amount) { return amount < 2 ? day : days; }
    static const std::string& GetWeeks(int64_t amount) { return amount < 2 ? week : weeks; }
};

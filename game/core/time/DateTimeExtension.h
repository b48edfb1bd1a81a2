/*
 * Converts between dates and Unix time, in seconds or milliseconds, and names the current day.
 */
#pragma once
#include "base/Dates.h"
#include "game/Game.h"

struct DateTimeExtension {
    static DateTime FromUnixTimeMS(int64_t milliseconds) { return DateTime::FromUnixMilliseconds(milliseconds); }
    static DateTime FromUnixTimeS(int64_t seconds) { return DateTime::FromUnixSeconds(seconds); }
    // To the nearest whole one, halves to even.
    static int64_t ToUnixTimeMS(const DateTime& date) { return ToLong(RoundHalfEven(date.ticks / 10000.0)); }
    // Ticks are 100 nanoseconds, so ten million make a second: 2.5 seconds give 2 and 3.5 give 4.
    static int64_t ToUnixTimeS(const DateTime& date) { return ToLong(RoundHalfEven(date.ticks / 10000000.0)); }
};

struct AddressablesTimestamp {
    static std::string FormatedDate();  // today as "5_3_2024"
};

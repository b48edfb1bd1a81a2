#pragma once
#include "base/Dates.h"
#include "game/Game.h"
#include "game/rules/Prices.h"

// Timestamps are Unix milliseconds of server time, durations whole seconds.
struct TimeUtility {
    static constexpr int SECONDS_PER_MINUTE = 60;
    static constexpr int SECONDS_PER_HOUR = 3600;
    static constexpr int SECONDS_PER_DAY = 86400;
    static constexpr int SECONDS_PER_WEEK = 604800;
    static const DateTime Epoch;

    // Cut toward zero; negative once the moment is on the other side.
    static int64_t SecondsUntil(int64_t timestamp);
    static int64_t SecondsAfter(int64_t timestamp);
    static float PreciseSecondsUntil(int64_t timestamp);
    static float PreciseSecondsAfter(int64_t timestamp);
    static int ChatSecondsAfter(double timestamp);
    static bool TimestampReached(int64_t timestamp);

    static DateTime GetEndOfDay(const DateTime& date);
    static int64_t GetMonday(int index);                       // of this week in UTC, and so many weeks on
    static int64_t DateTimeToTimestamp(const DateTime& date);  // seconds
    static DateTime FromIso8601(const std::string& text);
    static DateTime ConvertFromESTToLocalTime(const DateTime& utc);

    // The price of a remaining time in the premium currency.
    static int SecondsToGold(int seconds, GoldConversionType conversionType = GoldConversionType::none);

    // "1d 1h", or "1 day 1 hour" with full names; "now" below a second. At most `maxCount` units; those at zero don't
    // count.
    static std::string SecondsToReadableTime(int64_t seconds, int maxCount = 2, bool fullName = false,
                                             bool isSpace = false, bool isPlurals = true);
    static std::string ReadableElapsedTimeUntilTimestamp(int64_t timestamp, int maxCount = 2);
    static std::string ReadableElapsedTimeAfterTimestamp(int64_t timestamp, int maxCount = 2);
    static std::string Ago(int64_t seconds, int maxCount = 2);     // "5m ago", "just now"
    static std::string SecondsToReadableTimeCompact(int seconds);  // "05:00:09", with the days above it
};

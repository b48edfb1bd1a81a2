#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

enum class DateKind : uint8_t { Unspecified, Utc, Local };

// A date with its time of day, from the year 1 to 9999. What it shows belongs to the zone that `kind` names;
// comparing and subtracting look at what is shown, so bring both to one zone first.
class DateTime {
public:
    static constexpr int64_t TicksPerSecond = 10'000'000;

    int64_t ticks = 0;  // of 100 ns since 1 January 1970, 00:00
    DateKind kind = DateKind::Unspecified;

    DateTime() = default;
    // Fails on a day that doesn't exist.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0,
             DateKind kind = DateKind::Unspecified);
    static DateTime FromTicks(int64_t ticks, DateKind kind);  // kept within the years
    static DateTime FromUnixSeconds(int64_t seconds);         // UTC
    static DateTime FromUnixMilliseconds(int64_t milliseconds);
    // "2024-03-05T18:30:00.250Z" and its shorter forms. "Z" gives UTC, an offset the same moment in local time,
    // neither an unspecified kind.
    static std::optional<DateTime> ParseIso(std::string_view text);
    // What Format("G") writes: "3/5/2024 6:30:00 PM".
    static std::optional<DateTime> ParseGeneral(const std::string& text, DateKind kind);

    int Year() const;
    int Month() const;  // 1 to 12
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;
    int DayOfWeek() const;  // 0 is Sunday
    int DayOfYear() const;  // from 1

    DateTime Date() const;  // midnight
    DateTime AddDays(double days) const { return AddSeconds(days * 86400); }
    DateTime AddHours(double hours) const { return AddSeconds(hours * 3600); }
    DateTime AddMinutes(double minutes) const { return AddSeconds(minutes * 60); }
    DateTime AddSeconds(double seconds) const;
    DateTime AddMonths(int months) const;  // the 31st becomes the last day of a shorter month
    DateTime AddYears(int years) const { return AddMonths(years * 12); }
    double SecondsSince(const DateTime& earlier) const;

    // Whole ones, cut toward zero, from 1970 to the date as shown.
    int64_t UnixSeconds() const { return ticks / TicksPerSecond; }
    int64_t UnixMilliseconds() const { return ticks / 10'000; }
    int64_t FileTime() const { return ticks + 116'444'736'000'000'000; }  // ticks since 1601

    // An unspecified date counts as UTC when it becomes local, and as local when it becomes UTC.
    DateTime ToUtc() const;
    DateTime ToLocal() const;
    // The same moment by the clocks of "UTC" or "Eastern Standard Time" (with its daylight saving); an unspecified
    // date counts as UTC. Fails on another zone.
    DateTime InZone(std::string_view zone) const;

    // Patterns of d M y h H m s f t z K with the usual repetitions; other characters, 'quoted text' and \x stand for
    // themselves. One letter alone is a whole form: d short date, D long date, t and T time, g and G both, s sortable,
    // o with everything. Without a pattern "G".
    std::string Format(std::string_view pattern = {}) const;

    static int DaysInMonth(int year, int month);

    bool operator==(const DateTime& other) const { return ticks == other.ticks; }
    auto operator<=>(const DateTime& other) const { return ticks <=> other.ticks; }
};

// The device's clock and zone. Tests set both and never wait.
struct Clock {
    static DateTime UtcNow();
    static DateTime Now();                       // local
    static int UtcOffsetHours();                 // whole hours, cut toward zero
    static void SetUtcNow(const DateTime& utc);  // stands still there until it is set again
    static bool IsSet();
    static void SetUtcOffset(int minutes);
    static void UseDevice();  // clock and zone run by themselves again
};

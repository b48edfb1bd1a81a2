/*
 * Converts between a count of 100-nanosecond ticks since 1970 and calendar dates, clocks, zones
 * and texts. A date is ticks plus a kind; the calendar parts are worked out anew from the ticks on
 * each call. Results of arithmetic are clamped to the years 1 to 9999, while the constructor
 * throws when given an impossible date. The current time and the local offset come from the device
 * unless Clock fixes them in two atomics that the whole program shares, so UseDevice has to follow
 * when the fixed values are no longer wanted. Parsing returns nothing on bad text, formatting
 * throws on a bad pattern.
 */
#include "base/Dates.h"

#include <time.h>

#include <atomic>
#include <charconv>
#include <chrono>
#include <climits>
#include <cstdio>
#include <cstdlib>

#include "base/Error.h"
#include "base/Numbers.h"

static constexpr int64_t Second = DateTime::TicksPerSecond, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;
// The first tick of year 1 and the last of year 9999, counted from 1970.
static constexpr int64_t Earliest = -719'162 * Day, Latest = 2'932'897 * Day - 1;

// Rounds down for a positive b: one tick before 1970 is in day -1, where plain division would give
// 0.
static int64_t FloorDivide(int64_t a, int64_t b) { return a / b - (a % b < 0); }

// Days since 1970 and back, by eras of 400 years that begin on 1 March.
static int64_t DaysOf(int64_t year, int month, int day) {
    // January and February count to the year before, so a leap day is the last day of its year and
    // moves no month's start.
    year -= month <= 2;
    int64_t era = FloorDivide(year, 400), yearOfEra = year - era * 400;
    // The fraction gives the days before a month counted from March: 0, 31, 61 and so on. For 1
    // January 1970 it is 306, and the whole sum comes to 719468, which the last term takes off.
    int64_t dayOfYear = (153 * (month + (month > 2 ? -3 : 9)) + 2) / 5 + day - 1;
    return era * 146'097 + yearOfEra * 365 + yearOfEra / 4 - yearOfEra / 100 + dayOfYear - 719'468;
}

struct Civil {
    int year, month, day;

    explicit Civil(int64_t ticks) {
        int64_t days = FloorDivide(ticks, Day) + 719'468;
        int64_t era = FloorDivide(days, 146'097), dayOfEra = days - era * 146'097;
        // Takes the leap days out before dividing by 365. The last term is for the era's final
        // day, 146096: without it 146000 / 365 would give year 400 instead of 399.
        int64_t yearOfEra = (dayOfEra - dayOfEra / 1460 + dayOfEra / 36'524 - dayOfEra / 146'096) / 365;
        int64_t dayOfYear = dayOfEra - (365 * yearOfEra + yearOfEra / 4 - yearOfEra / 100);
        // Months from March as 0; 10 and 11 are January and February, which belong to the next
        // calendar year.
        int64_t shifted = (5 * dayOfYear + 2) / 153;
        day = static_cast<int>(dayOfYear - (153 * shifted + 2) / 5 + 1);
        month = static_cast<int>(shifted < 10 ? shifted + 3 : shifted - 9);
        year = static_cast<int>(yearOfEra + era * 400 + (month <= 2));
    }
};

static int64_t TimeOfDay(int64_t ticks) { return ticks - FloorDivide(ticks, Day) * Day; }

int DateTime::DaysInMonth(int year, int month) {
    if (month == 2) return year % 4 == 0 && (year % 100 != 0 || year % 400 == 0) ? 29 : 28;
    return month == 4 || month == 6 || month == 9 || month == 11 ? 30 : 31;
}

static bool Exists(int year, int month, int day, int hour, int minute, int second, int millisecond) {
    // Also refuses the -1 by which ParseIso marks a number it couldn't read.
    return year >= 1 && year <= 9999 && month >= 1 && month <= 12 && day >= 1 &&
           day <= DateTime::DaysInMonth(year, month) && hour >= 0 && hour < 24 && minute >= 0 && minute < 60 &&
           second >= 0 && second < 60 && millisecond >= 0 && millisecond < 1000;
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond, DateKind kind)
    : kind(kind) {
    if (!Exists(year, month, day, hour, minute, second, millisecond)) throw Error("No such date");
    // The leading :: picks the tick constants, since inside the class Day or Hour is a method.
    ticks = DaysOf(year, month, day) * ::Day + hour * ::Hour + minute * ::Minute + second * ::Second +
            millisecond * 10'000ll;
}

DateTime DateTime::FromTicks(int64_t ticks, DateKind kind) {
    DateTime date;
    date.ticks = Clamp(ticks, Earliest, Latest);
    date.kind = kind;
    return date;
}
DateTime DateTime::FromUnixSeconds(int64_t seconds) {
    // Clamped before multiplying, so that a huge input can't overflow.
    return FromTicks(Clamp(seconds, Earliest / ::Second, Latest / ::Second) * ::Second, DateKind::Utc);
}
DateTime DateTime::FromUnixMilliseconds(int64_t milliseconds) {
    return FromTicks(Clamp(milliseconds, Earliest / 10'000, Latest / 10'000) * 10'000, DateKind::Utc);
}

int DateTime::Year() const { return Civil(ticks).year; }
int DateTime::Month() const { return Civil(ticks).month; }
int DateTime::Day() const { return Civil(ticks).day; }
int DateTime::Hour() const { return static_cast<int>(TimeOfDay(ticks) / ::Hour); }
int DateTime::Minute() const { return static_cast<int>(TimeOfDay(ticks) / ::Minute % 60); }
int DateTime::Second() const { return static_cast<int>(TimeOfDay(ticks) / ::Second % 60); }
int DateTime::DayOfWeek() const {
    // 1 January 1970 was a Thursday, 4 when Sunday is 0. Rounding down keeps earlier days within 0
    // to 6: day -5 gives -1 + 7 = 6, a Saturday.
    int64_t days = FloorDivide(ticks, ::Day) + 4;
    return static_cast<int>(days - FloorDivide(days, 7) * 7);
}
int DateTime::DayOfYear() const {
    return static_cast<int>(FloorDivide(ticks, ::Day) - DaysOf(Civil(ticks).year, 1, 1)) + 1;
}

DateTime DateTime::Date() const { return FromTicks(ticks - TimeOfDay(ticks), kind); }
DateTime DateTime::AddSeconds(double seconds) const {
    // Twice Latest is enough to cross the whole range, and added to any valid ticks it still fits
    // 64 bits.
    return FromTicks(ticks + Clamp(ToLong(RoundHalfAway(seconds * ::Second)), -2 * Latest, 2 * Latest), kind);
}
DateTime DateTime::AddMonths(int months) const {
    Civil date(ticks);
    // Months counted through from year 0. The day is cut to the new month's length: 31 January
    // 2023 plus one month is 28 February.
    int64_t month = date.year * 12ll + date.month - 1 + months;
    int64_t year = FloorDivide(month, 12);
    if (year < 1) return FromTicks(Earliest, kind);
    if (year > 9999) return FromTicks(Latest, kind);
    int monthOfYear = static_cast<int>(month - year * 12) + 1;
    int lastDay = DaysInMonth(static_cast<int>(year), monthOfYear);
    return FromTicks(DaysOf(year, monthOfYear, date.day < lastDay ? date.day : lastDay) * ::Day + TimeOfDay(ticks),
                     kind);
}
double DateTime::SecondsSince(const DateTime& earlier) const {
    return static_cast<double>(ticks - earlier.ticks) / ::Second;
}

// ---- Zones

static std::atomic<int64_t> fixedNow = INT64_MIN;
// The smallest value means not fixed, here as for fixedNow; 0 wouldn't do, being a real offset and
// a real time.
static std::atomic<int> fixedOffset = INT_MIN;  // minutes

// What local clocks are ahead of UTC at that moment.
static int64_t LocalOffset(int64_t utc) {
    if (fixedOffset != INT_MIN) return fixedOffset * Minute;
    time_t seconds = FloorDivide(utc, Second);
    tm local{};
    return localtime_r(&seconds, &local) ? local.tm_gmtoff * Second : 0;
}

DateTime DateTime::ToUtc() const {
    if (kind == DateKind::Utc) return *this;
    // The offset depends on the UTC time, which isn't known yet, so a first guess finds it. At
    // UTC-5 turning to UTC-4 at 07:00 UTC, local 04:00 gives the guess 09:00, and the offset there
    // leads to 08:00.
    int64_t guess = ticks - LocalOffset(ticks);
    return FromTicks(ticks - LocalOffset(guess), DateKind::Utc);
}
DateTime DateTime::ToLocal() const {
    // A date of unspecified kind counts as UTC here, but as local time in ToUtc.
    return kind == DateKind::Local ? *this : FromTicks(ticks + LocalOffset(ticks), DateKind::Local);
}

static int64_t NthSunday(int year, int month, int n) {
    int64_t first = DaysOf(year, month, 1);
    int weekday = DateTime::FromTicks(first * Day, DateKind::Utc).DayOfWeek();
    // A month starting on a Saturday, 6, has its first Sunday one day later; the remainder keeps a
    // Sunday start at 0 days.
    return (first + (7 - weekday) % 7 + 7 * (n - 1)) * Day;
}

DateTime DateTime::InZone(std::string_view zone) const {
    int64_t utc = kind == DateKind::Local ? ToUtc().ticks : ticks;
    if (zone == "UTC") return FromTicks(utc, DateKind::Utc);
    if (zone != "Eastern Standard Time") throw Error("Unknown time zone \"" + std::string(zone) + "\"");
    // Daylight saving from the second Sunday of March to the first one of November, each at 2 o'clock local time.
    int year = Civil(utc).year;
    // In UTC, 2 o'clock is 7:00 while standard time still holds in March, and 6:00 under daylight
    // time in November.
    bool daylight = utc >= NthSunday(year, 3, 2) + 7 * ::Hour && utc < NthSunday(year, 11, 1) + 6 * ::Hour;
    return FromTicks(utc - (daylight ? 4 : 5) * ::Hour, DateKind::Unspecified);
}

DateTime Clock::UtcNow() {
    if (fixedNow != INT64_MIN) return DateTime::FromTicks(fixedNow, DateKind::Utc);
    auto now = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::FromTicks(std::chrono::duration_cast<std::chrono::nanoseconds>(now).count() / 100, DateKind::Utc);
}
DateTime Clock::Now() { return UtcNow().ToLocal(); }
// Cuts part hours off towards zero: +5:30 gives 5.
int Clock::UtcOffsetHours() { return static_cast<int>(LocalOffset(UtcNow().ticks) / Hour); }
void Clock::SetUtcNow(const DateTime& utc) { fixedNow = utc.ticks; }
bool Clock::IsSet() { return fixedNow != INT64_MIN; }
void Clock::SetUtcOffset(int minutes) { fixedOffset = minutes; }
void Clock::UseDevice() {
    fixedNow = INT64_MIN;
    fixedOffset = INT_MIN;
}

// ---- Texts

std::optional<DateTime> DateTime::ParseGeneral(const std::string& text, DateKind kind) {
    int month, day, year, hour, minute, second;
    char half[3] = "";
    // All seven parts must be there; half has room for two characters and the end.
    if (std::sscanf(text.c_str(), "%d/%d/%d %d:%d:%d %2s", &month, &day, &year, &hour, &minute, &second, half) != 7)
        return {};
    try {
        // 12 AM becomes 0 and 12 PM becomes 12. An impossible date throws and ends as no result.
        return DateTime(year, month, day, hour % 12 + (half[0] == 'P' ? 12 : 0), minute, second, 0, kind);
    } catch (const std::exception&) {
        return {};
    }
}

std::optional<DateTime> DateTime::ParseIso(std::string_view text) {
    size_t at = 0;
    auto digits = [&](size_t count) {
        int value = 0;
        for (size_t i = 0; i < count; i++, at++) {
            if (at >= text.size() || text[at] < '0' || text[at] > '9') return -1;
            value = value * 10 + text[at] - '0';
        }
        return value;
    };
    auto next = [&](std::string_view any) {
        bool found = at < text.size() && any.find(text[at]) != any.npos;
        at += found;
        return found;
    };
    int year = digits(4);
    if (!next("-")) return std::nullopt;
    int month = digits(2);
    if (!next("-")) return std::nullopt;
    int day = digits(2), hour = 0, minute = 0, second = 0;
    int64_t fraction = 0;
    if (next("Tt ")) {
        hour = digits(2);
        if (!next(":")) return std::nullopt;
        minute = digits(2);
        if (next(":")) second = digits(2);
        if (second >= 0 && next(".,")) {
            if (digits(1) < 0) return std::nullopt;
            // Goes back over the digit that was only tested for, so the loop can weigh it.
            at--;
            // Tenths are worth 1000000 ticks. After seven digits the unit is 0, so further ones
            // are read but add nothing.
            for (int64_t unit = ::Second / 10; at < text.size() && text[at] >= '0' && text[at] <= '9'; unit /= 10)
                fraction += (text[at++] - '0') * unit;
        }
    }
    if (!Exists(year, month, day, hour, minute, second, 0)) return std::nullopt;
    DateTime date(year, month, day, hour, minute, second);
    date.ticks += fraction;
    if (next("Zz")) {
        date.kind = DateKind::Utc;
    } else if (at < text.size()) {
        bool west = text[at] == '-';
        if (!next("+-")) return std::nullopt;
        int hours = digits(2);
        next(":");
        // Minutes may be missing or follow without a colon: +02, +0200 and +02:00 are the same.
        int minutes = at < text.size() ? digits(2) : 0;
        if (hours < 0 || hours > 14 || minutes < 0 || minutes > 59) return std::nullopt;
        int64_t offset = hours * ::Hour + minutes * ::Minute;
        // A clock ahead of UTC shows more, so its offset is subtracted.
        date = FromTicks(date.ticks + (west ? offset : -offset), DateKind::Utc).ToLocal();
    }
    return at == text.size() ? std::optional(date) : std::nullopt;
}

static const char* const monthNames[] = {"January", "February", "March",     "April",   "May",      "June",
                                         "July",    "August",   "September", "October", "November", "December"};
static const char* const dayNames[] = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};
// Each pattern is longer than one letter, so Format calls itself just once for it.
static constexpr struct {
    char letter;
    const char* pattern;
} wholeForms[] = {
    {'d', "M/d/yyyy"},
    {'D', "dddd, MMMM d, yyyy"},
    {'t', "h:mm tt"},
    {'T', "h:mm:ss tt"},
    {'g', "M/d/yyyy h:mm tt"},
    {'G', "M/d/yyyy h:mm:ss tt"},
    {'s', "yyyy-MM-ddTHH:mm:ss"},
    {'o', "yyyy-MM-ddTHH:mm:ss.fffffffK"},
};

static void Number(std::string& out, int64_t value, size_t digits) {
    std::string text = std::to_string(value);
    if (text.size() < digits) out.append(digits - text.size(), '0');
    out += text;
}

static void Offset(std::string& out, const DateTime& date, size_t form) {
    int64_t offset = date.kind == DateKind::Utc ? 0 : LocalOffset(date.ToUtc().ticks);
    out += offset < 0 ? '-' : '+';
    // For +5:30 the forms 1, 2 and 3 give +5, +05 and +05:30.
    Number(out, std::abs(offset) / Hour, form < 2 ? 1 : 2);
    if (form < 3) return;
    out += ':';
    Number(out, std::abs(offset) / Minute % 60, 2);
}

std::string DateTime::Format(std::string_view pattern) const {
    if (pattern.empty()) pattern = "G";
    // A single letter names a whole form, so d alone is a date, not a day.
    if (pattern.size() == 1) {
        for (const auto& form : wholeForms)
            if (form.letter == pattern[0]) return Format(form.pattern);
        throw Error("Unknown date format \"" + std::string(pattern) + "\"");
    }
    std::string out;
    Civil date(ticks);
    int hour = Hour();
    for (size_t i = 0; i < pattern.size();) {
        char c = pattern[i];
        // Length of the run of the same character; a case may change count to what it used up.
        size_t count = pattern.find_first_not_of(c, i);
        count = (count == pattern.npos ? pattern.size() : count) - i;
        switch (c) {
            case 'd':
                if (count <= 2)
                    Number(out, date.day, count);
                else
                    out += std::string_view(dayNames[DayOfWeek()]).substr(0, count == 3 ? 3 : 9);
                break;
            case 'M':
                if (count <= 2)
                    Number(out, date.month, count);
                else
                    out += std::string_view(monthNames[date.month - 1]).substr(0, count == 3 ? 3 : 9);
                break;
            case 'y':
                Number(out, count <= 2 ? date.year % 100 : date.year, count);
                break;
            case 'H':
                Number(out, hour, count > 1 ? 2 : 1);
                break;
            case 'h':
                // Hours 0 and 12 both show as 12, and 13 as 1.
                Number(out, (hour + 11) % 12 + 1, count > 1 ? 2 : 1);
                break;
            case 'm':
                Number(out, Minute(), count > 1 ? 2 : 1);
                break;
            case 's':
                Number(out, Second(), count > 1 ? 2 : 1);
                break;
            case 't':
                out += std::string_view(hour < 12 ? "AM" : "PM").substr(0, count);
                break;
            case 'z':
                Offset(out, *this, count);
                break;
            case 'K':
                if (kind == DateKind::Utc) out += 'Z';
                if (kind == DateKind::Local) Offset(out, *this, 3);
                count = 1;
                break;
            case 'f': {
                int64_t fraction = TimeOfDay(ticks) % ::Second;
                if (count > 7) throw Error("Unknown date format \"" + std::string(pattern) + "\"");
                // Keeps the leading digits: 1234567 ticks with fff give 123.
                for (size_t digit = count; digit < 7; digit++) fraction /= 10;
                Number(out, fraction, count);
                break;
            }
            case '\'':
            case '"': {
                size_t end = pattern.find(c, i + 1);
                if (end == pattern.npos) throw Error("Unknown date format \"" + std::string(pattern) + "\"");
                out += pattern.substr(i + 1, end - i - 1);
                // Steps over both quotes and the text between.
                count = end + 1 - i;
                break;
            }
            case '\\':
                count = 2;
                if (i + 1 < pattern.size()) out += pattern[i + 1];
                break;
            default:
                out.append(count, c);
        }
        i += count;
    }
    return out;
}

/*
 * Measures moments against the game clock and turns durations into text. The functions for seconds
 * subtract timestamps in milliseconds and then divide. The readable forms for a timestamp hand
 * that result to SecondsToReadableTime, which writes the units from days down to seconds with the
 * names from TimeNames. GetMonday goes by Clock::UtcNow() instead of the game clock.
 */
#include "game/core/time/TimeUtility.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeNames.h"
#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"

const DateTime TimeUtility::Epoch = DateTime::FromUnixSeconds(0);

int64_t TimeUtility::SecondsUntil(int64_t timestamp) { return (timestamp - TimeHelper::GameTimestamp()) / 1000; }
int64_t TimeUtility::SecondsAfter(int64_t timestamp) { return (TimeHelper::GameTimestamp() - timestamp) / 1000; }
float TimeUtility::PreciseSecondsUntil(int64_t timestamp) {
    // Subtracted as whole numbers first: a float has too few digits for a full timestamp in
    // milliseconds, but enough for a short difference.
    return float(timestamp - TimeHelper::GameTimestamp()) / 1000;
}
float TimeUtility::PreciseSecondsAfter(int64_t timestamp) {
    return float(TimeHelper::GameTimestamp() - timestamp) / 1000;
}
int TimeUtility::ChatSecondsAfter(double timestamp) {
    // The sign is dropped, so a message stamped two seconds ahead of the chat clock counts as two
    // seconds old.
    return ToInt(std::fabs(float(TimeHelper::ChatTimestamp() - timestamp) / 1000));
}
bool TimeUtility::TimestampReached(int64_t timestamp) { return TimeHelper::GameTimestamp() >= timestamp; }

DateTime TimeUtility::GetEndOfDay(const DateTime& date) {
    // The last millisecond of the same day, not the next midnight; the kind of the date is kept.
    return {date.Year(), date.Month(), date.Day(), 23, 59, 59, 999, date.kind};
}

int64_t TimeUtility::GetMonday(int index) {
    DateTime now = Clock::UtcNow();
    // DayOfWeek counts from Sunday as 0, so Monday becomes 0 and Sunday 6. On Sunday, March 10,
    // 2024, index 0 goes back six days to March 4, and index 1 goes on by 7 - 6 = 1 day to March
    // 11.
    int daysSinceMonday = (now.DayOfWeek() + 6) % 7;
    // Date() cuts off the time of day; the factor turns seconds into the milliseconds of a
    // timestamp.
    return DateTimeToTimestamp(now.AddDays(index * 7 - daysSinceMonday).Date()) * 1000;
}

int64_t TimeUtility::DateTimeToTimestamp(const DateTime& date) { return date.UnixSeconds(); }

DateTime TimeUtility::FromIso8601(const std::string& text) {
    auto date = DateTime::ParseIso(text);
    if (!date) throw Error("\"" + text + "\" is no date");
    return *date;
}

DateTime TimeUtility::ConvertFromESTToLocalTime(const DateTime& utc) { return utc.InZone("Eastern Standard Time"); }

int TimeUtility::SecondsToGold(int seconds, GoldConversionType conversionType) {
    return Rules::SecondsToGold(seconds, conversionType);
}

std::string TimeUtility::SecondsToReadableTime(int64_t seconds, int maxCount, bool fullName, bool isSpace,
                                               bool isPlurals) {
    // Zero and negative durations end here, so the divisions below work on positive numbers.
    if (seconds < 1) return Words("now");

    std::string text;
    int parts = 0;
    // Adds one unit to the text. It must be called from the largest unit to the smallest, since
    // the order of the calls is the order of reading; the count of parts serves both the blank
    // between units and the limit.
    auto append = [&](int64_t amount, const std::string& abbreviation, const std::string& singular,
                      const std::string& byAmount) {
        std::string unit = !fullName ? abbreviation : isPlurals ? byAmount : singular;
        std::string blank = isSpace && !fullName ? " " : "";  // full names bring theirs
        // Arabic comes as it is drawn, from left to right: what is read first stands last.
        if (LocalizationManager::RequiresRTL())
            text = unit + blank + ToText(amount) + (parts > 0 ? " " : "") + text;
        else
            text += (parts > 0 ? " " : "") + ToText(amount) + blank + unit;
        parts++;
    };
    int64_t days = seconds / SECONDS_PER_DAY, rest = seconds % SECONDS_PER_DAY;
    // Days are not held against maxCount: 90061 seconds with a limit of 0 still give "1d", while
    // 3605 seconds with 0 give an empty text.
    if (days > 0) append(days, TimeAbbreviations::days, TimeFullName::day, TimeFullName::GetDays(days));
    // A unit at zero is skipped and uses up nothing of the limit: 86460 seconds with 2 give "1d
    // 1m". If hours are left out because of the limit, the rest still contains them, but then the
    // smaller units are stopped by the same limit.
    if (int64_t hours = rest / SECONDS_PER_HOUR; parts < maxCount && hours > 0) {
        append(hours, TimeAbbreviations::hours, TimeFullName::hour, TimeFullName::GetHours(hours));
        rest %= SECONDS_PER_HOUR;
    }
    if (int64_t minutes = rest / SECONDS_PER_MINUTE; parts < maxCount && minutes > 0) {
        append(minutes, TimeAbbreviations::minutes, TimeFullName::minute, TimeFullName::GetMinutes(minutes));
        rest %= SECONDS_PER_MINUTE;
    }
    if (parts < maxCount && rest > 0)
        append(rest, TimeAbbreviations::seconds, TimeFullName::second, TimeFullName::GetSeconds(rest));
    return text;
}

std::string TimeUtility::ReadableElapsedTimeUntilTimestamp(int64_t timestamp, int maxCount) {
    return SecondsToReadableTime(SecondsUntil(timestamp), maxCount);
}

std::string TimeUtility::ReadableElapsedTimeAfterTimestamp(int64_t timestamp, int maxCount) {
    return SecondsToReadableTime(SecondsAfter(timestamp), maxCount);
}

std::string TimeUtility::Ago(int64_t seconds, int maxCount) {
    if (seconds < 1) return Words("just_now");
    return Words("timeAgo", SecondsToReadableTime(seconds, maxCount));
}

std::string TimeUtility::SecondsToReadableTimeCompact(int seconds) {
    int rest = std::max(seconds, 0), days = 0;
    // Exactly one day stays on the clock as "24:00:00"; one second more gives "1 day" above
    // "00:00:01".
    if (rest > SECONDS_PER_DAY) {
        days = rest / SECONDS_PER_DAY;
        rest %= SECONDS_PER_DAY;
    }
    std::string clock = Format("{0:D2}:{1:D2}:{2:D2}", rest / 3600, rest / 60 % 60, rest % 60);
    if (days == 0) return clock;
    // Only whole days are passed on, so the upper line holds nothing but their number and full
    // name.
    return Beside(SecondsToReadableTime(days * SECONDS_PER_DAY, 1, true), clock, "\n");
}

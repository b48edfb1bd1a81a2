/*
 * Pins down how dates are written, parsed, moved along the calendar and shown in other zones,
 * mostly against fixed texts and dates, so the day of the run doesn't matter. Tests that depend on
 * the present or the local zone set them through `Clock`, and the fixture hands both back
 * afterwards. Dates compare by ticks alone, so an `EXPECT_EQ` of two dates says nothing about
 * their kind; the "o" form shows it in its ending.
 */
#include "base/Dates.h"

#include <gtest/gtest.h>

#include "base/Error.h"
#include "base/Text.h"

struct Dates : testing::Test {
    // Runs after a failed test too, so a clock or zone set in one test can't leak into the next.
    ~Dates() override { Clock::UseDevice(); }
};

TEST_F(Dates, ReadsAndWritesTheGamesPatterns) {
    DateTime date(2024, 3, 5, 18, 7, 9, 250, DateKind::Utc);
    struct Case {
        const char *pattern, *text;
    };
    const Case cases[] = {
        {"", "3/5/2024 6:07:09 PM"},
        {"d", "3/5/2024"},
        {"MMM dd", "Mar 05"},
        {"MM/dd/yyyy", "03/05/2024"},
        {"dd/MM/yyyy hh:mm tt", "05/03/2024 06:07 PM"},
        {"dd/MM/yyyy HH:mm", "05/03/2024 18:07"},
        {"yyyy-MM-ddTHH:mm:ss.fffZ", "2024-03-05T18:07:09.250Z"},
        {"o", "2024-03-05T18:07:09.2500000Z"},
        {"dddd, d MMMM yy", "Tuesday, 5 March 24"},
    };
    for (const Case& c : cases) EXPECT_EQ(date.Format(c.pattern), c.text);
    // The pattern itself holds a colon and a quoted comma, so the text formatter must pass on
    // everything after the first colon untouched.
    EXPECT_EQ(Format("{0:dd ',' yyyy hh:mm tt}", date), "05 , 2024 06:07 PM");
    EXPECT_EQ(DateTime(2024, 1, 1).Format("h tt"), "12 AM");
    EXPECT_THROW(date.Format("q"), Error);
}

TEST_F(Dates, ReadsIsoTexts) {
    Clock::SetUtcOffset(-150);
    // A refused text becomes "none", so one comparison covers both failure and the full result
    // with its kind.
    auto read = [](const char* text) {
        auto date = DateTime::ParseIso(text);
        return date ? date->Format("o") : "none";
    };
    EXPECT_EQ(read("2024-03-05T18:07:09.25Z"), "2024-03-05T18:07:09.2500000Z");
    EXPECT_EQ(read("2024-03-05 18:07"), "2024-03-05T18:07:00.0000000");
    EXPECT_EQ(read("2024-02-29"), "2024-02-29T00:00:00.0000000");
    // 00:07:09 at +02:00 is 22:07:09 UTC on the day before; 150 minutes less gives 19:37:09 at
    // -02:30.
    EXPECT_EQ(read("2024-03-05T00:07:09+02:00"), "2024-03-04T19:37:09.0000000-02:30");
    EXPECT_EQ(DateTime::ParseIso("2024-03-05T00:07:09+02:00")->ToUtc().Format("s"), "2024-03-04T22:07:09");
    // Refused as a whole rather than read in part: a day that doesn't exist, missing leading
    // zeros, a "T" without a time, a dot without digits, text after the "Z", a bare "+" and the
    // year 0.
    for (const char* text : {"", "2023-02-29", "2024-3-5", "2024-03-05T", "2024-03-05T25:00", "2024-03-05T10:00:00.Z",
                             "2024-03-05T10:00Zx", "2024-03-05T10:00+", "0000-01-01"})
        EXPECT_EQ(read(text), "none") << text;
}

TEST_F(Dates, CountsAcrossMonthsAndYears) {
    EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(1), DateTime(2024, 2, 29));
    // Fourteen months before January 2024 is November 2022, which has only 30 days.
    EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(-14), DateTime(2022, 11, 30));
    EXPECT_EQ(DateTime(2024, 2, 29).AddYears(1), DateTime(2025, 2, 28));
    EXPECT_EQ(DateTime(2023, 12, 31, 23).AddHours(1.5), DateTime(2024, 1, 1, 0, 30));
    // Ticks are negative before 1970. Cutting toward zero instead of rounding down would land on 1
    // January 1970.
    EXPECT_EQ(DateTime(1969, 12, 31, 12).Date(), DateTime(1969, 12, 31));
    EXPECT_EQ(DateTime(1969, 12, 31, 12).DayOfWeek(), 3);
    EXPECT_EQ(DateTime(2024, 12, 31).DayOfYear(), 366);
    EXPECT_EQ(DateTime::FromUnixSeconds(1709662029), DateTime(2024, 3, 5, 18, 7, 9));
    EXPECT_EQ(DateTime(2024, 3, 5, 18, 7, 9, 250).UnixMilliseconds(), 1709662029250);
    // Out of range values stop at the first or last year instead of wrapping around.
    EXPECT_EQ(DateTime::FromUnixMilliseconds(INT64_MAX).Year(), 9999);
    EXPECT_EQ(DateTime(1, 1, 1).AddSeconds(-1e300).Format("s"), "0001-01-01T00:00:00");
    EXPECT_EQ(DateTime(9999, 12, 31).AddMonths(INT32_MAX).Day(), 31);
    EXPECT_THROW(DateTime(2023, 2, 29), Error);
}

TEST_F(Dates, KnowsZones) {
    auto eastern = [](DateTime utc) { return utc.InZone("Eastern Standard Time"); };
    EXPECT_EQ(eastern({2024, 1, 1, 3}), DateTime(2023, 12, 31, 22));
    // The clocks skip from 1:59 to 3:00 at 07:00 UTC in spring. In autumn they go back at 06:00
    // UTC, so 1:00 to 1:59 is shown twice for different moments.
    EXPECT_EQ(eastern({2024, 3, 10, 6, 59}), DateTime(2024, 3, 10, 1, 59));
    EXPECT_EQ(eastern({2024, 3, 10, 7}), DateTime(2024, 3, 10, 3));
    EXPECT_EQ(eastern({2024, 11, 3, 5, 59}), DateTime(2024, 11, 3, 1, 59));
    EXPECT_EQ(eastern({2024, 11, 3, 6}), DateTime(2024, 11, 3, 1));
    EXPECT_THROW(DateTime().InZone("Nowhere"), Error);

    Clock::SetUtcNow({2024, 3, 5, 23, 30});
    Clock::SetUtcOffset(330);
    // 23:30 and 330 minutes make 5:00 on the next day.
    EXPECT_EQ(Clock::Now(), DateTime(2024, 3, 6, 5));
    EXPECT_EQ(Clock::Now().ToUtc(), Clock::UtcNow());
    EXPECT_EQ(Clock::UtcOffsetHours(), 5);
    Clock::SetUtcOffset(-90);
    // An hour and a half west is cut to -1, not rounded down to -2, while the pattern "zzz" keeps
    // the minutes.
    EXPECT_EQ(Clock::UtcOffsetHours(), -1);
    EXPECT_EQ(Clock::Now().Format("zzz"), "-01:30");
}

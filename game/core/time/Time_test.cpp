/*
 * Pins down the game clock, the wording of durations and the start of weeks. The tests set the
 * shared clocks to known values or step the frames by hand, and the fixture resets them after each
 * test so that none sees the time of another.
 */
#include <gtest/gtest.h>

#include "game/core/time/DateTimeExtension.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"

namespace {
class TimeTest : public ::testing::Test {
protected:
    void TearDown() override {
        TimeHelper::Game = {};
        Clock::UseDevice();
        App::Reset();
    }
};
}  // namespace

TEST_F(TimeTest, TheGameClockGoesOnFromTheServersTime) {
    Clock::SetUtcNow(DateTime::FromUnixMilliseconds(1700000000999));
    // Without a server time the clock counts whole seconds, so the 999 milliseconds are dropped.
    EXPECT_EQ(TimeHelper::GameTimestamp(), 1700000000000);

    TimeHelper::Game = New<TimeHelper::Timestamp>(int64_t(5000000));
    TimeHelper::Game->latency = 250;
    // Scaled time stands still, yet four steps of 0.25 seconds add 1000 milliseconds to the
    // unscaled clock. With the latency of 250 this makes 5001250.
    Time::SetScale(0);
    for (int i = 0; i < 4; i++) App::Step(0.25f);
    EXPECT_EQ(TimeHelper::GameTimestamp(), 5001250);
    // 1999 milliseconds are cut to 1 second, and on the other side to -1, not down to -2.
    EXPECT_EQ(TimeUtility::SecondsUntil(5001250 + 1999), 1);
    EXPECT_EQ(TimeUtility::SecondsUntil(5001250 - 1999), -1);
    EXPECT_TRUE(TimeUtility::TimestampReached(5001250));
    EXPECT_FLOAT_EQ(TimeUtility::PreciseSecondsAfter(5001250 - 500), 0.5f);
}

TEST_F(TimeTest, DurationsAreReadable) {
    struct Row {
        int64_t seconds;
        int maxCount;
        bool fullName, isSpace, isPlurals;
        const char* text;
    };
    // 90061 seconds are one day, hour, minute and second each, so the rows with this number show
    // what the limit cuts off. 180000 seconds are two days and two hours, which tells plural names
    // from singular ones.
    for (auto& row : {Row{59, 2, false, false, true, "59s"}, Row{3600, 2, false, false, true, "1h"},
                      Row{90061, 2, false, false, true, "1d 1h"}, Row{90061, 3, false, false, true, "1d 1h 1m"},
                      Row{90061, 1, false, false, true, "1d"}, Row{90061, 0, false, false, true, "1d"},
                      Row{3605, 0, false, false, true, ""}, Row{86460, 2, false, false, true, "1d 1m"},
                      Row{3605, 2, false, true, true, "1 h 5 s"}, Row{180000, 2, true, false, true, "2 days 2 hours"},
                      Row{180000, 2, true, false, false, "2 day 2 hour"}})
        EXPECT_EQ(
            TimeUtility::SecondsToReadableTime(row.seconds, row.maxCount, row.fullName, row.isSpace, row.isPlurals),
            row.text);
    EXPECT_EQ(TimeUtility::SecondsToReadableTime(-5), "now");
    EXPECT_EQ(TimeUtility::SecondsToReadableTimeCompact(86400), "24:00:00");
    EXPECT_EQ(TimeUtility::SecondsToReadableTimeCompact(86401), "1 day\n00:00:01");
    EXPECT_EQ(TimeUtility::SecondsToReadableTimeCompact(11 * 86400 + 5), "11 days\n00:00:05");
}

TEST_F(TimeTest, WeeksBeginOnMonday) {
    Clock::SetUtcNow(DateTime(2024, 3, 10, 23, 59));  // a Sunday
    EXPECT_EQ(TimeUtility::GetMonday(0), DateTime(2024, 3, 4).UnixMilliseconds());
    EXPECT_EQ(TimeUtility::GetMonday(1), DateTime(2024, 3, 11).UnixMilliseconds());
    // Both values lie halfway between two seconds and go to the even one, the first down and the
    // second up.
    EXPECT_EQ(DateTimeExtension::ToUnixTimeS(DateTime::FromUnixMilliseconds(2500)), 2);
    EXPECT_EQ(DateTimeExtension::ToUnixTimeS(DateTime::FromUnixMilliseconds(3500)), 4);
}

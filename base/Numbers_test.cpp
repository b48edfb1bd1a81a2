/*
 * Pins down the edges of the number helpers: halves, range bounds, division by 0 and -1, money,
 * and steps that must stop at their targets. Most cases are single calls; the last test also runs
 * SmoothDamp over many frames, feeding value and speed back in.
 */
#include "base/Numbers.h"

#include <gtest/gtest.h>

#include <cfloat>
#include <cmath>

TEST(Numbers, RoundsHalvesAsTheNameSays) {
    struct Case {
        double value, even, away, truncated;
    };
    // 2.5 and 3.5 together tell rounding to even from rounding down: they give 2 and 4.
    for (const Case& c : {Case{2.5, 2, 3, 2}, {-2.5, -2, -3, -2}, {3.5, 4, 4, 3}, {-0.9, -1, -1, 0}}) {
        EXPECT_EQ(RoundHalfEven(c.value), c.even);
        EXPECT_EQ(RoundHalfAway(c.value), c.away);
        EXPECT_EQ(Truncate(c.value), c.truncated);
        EXPECT_EQ(RoundHalfEven(static_cast<float>(c.value)), c.even);
    }
}

TEST(Numbers, FractionsBecomeWholeNumbersWithinTheRange) {
    EXPECT_EQ(ToInt(-1.9f), -1);
    EXPECT_EQ(ToInt(2147483646.5), 2147483646);
    EXPECT_EQ(ToInt(-2147483647.5), -2147483647);
    EXPECT_EQ(ToInt(3e9f), INT32_MAX);
    // The largest finite number still gives the maximum; only infinity turns to the minimum.
    EXPECT_EQ(ToInt(DBL_MAX), INT32_MAX);
    EXPECT_EQ(ToInt(-3e9f), INT32_MIN);
    EXPECT_EQ(ToInt(NAN), 0);
    EXPECT_EQ(ToInt(INFINITY), INT32_MIN);
    EXPECT_EQ(ToLong(1e300), INT64_MAX);
    EXPECT_EQ(ToLong(-1e300), INT64_MIN);
    EXPECT_EQ(ToLong(INFINITY), INT64_MIN);
    // A double can't hold this odd number, so the literal is already the even one below.
    EXPECT_EQ(ToLong(9007199254740993.0), 9007199254740992);
}

TEST(Numbers, DivisionNeverFails) {
    EXPECT_EQ(DivideInt(-7, 2), -3);
    EXPECT_EQ(DivideInt(7, 0), 0);
    EXPECT_EQ(DivideInt(INT32_MIN, -1), INT32_MIN);
    EXPECT_EQ(DivideLong(INT64_MIN, -1), INT64_MIN);
    EXPECT_EQ(DivideLong(1, 0), 0);
}

TEST(Numbers, MoneyIsExact) {
    EXPECT_EQ(ToHundredths(19.99), 1999);
    EXPECT_EQ(ToHundredths(1.005), 101);  // the product in binary gives 100
    EXPECT_EQ(ToHundredths(-0.005), -1);
    EXPECT_EQ(ToHundredths(0.004), 0);
    EXPECT_EQ(ToHundredths(12000000), 1200000000);
    EXPECT_EQ(ToHundredths(1e300), INT64_MAX);
    EXPECT_EQ(ToHundredths(NAN), 0);
}

TEST(Numbers, StepsEndOnTheirTargets) {
    EXPECT_EQ(MoveToward(1, 2, 0.25f), 1.25f);
    EXPECT_EQ(MoveToward(2, 1, 5), 1);
    EXPECT_EQ(Lerp(2, 4, 1.5f), 4);
    EXPECT_EQ(InverseLerp(3, 3, 3), 0);
    EXPECT_EQ(AngleDifference(350, 10), 20);
    EXPECT_EQ(AngleDifference(10, 350), -20);
    // The short way is 20, so the goal is 370, and a step of 15 ends at 365; the result isn't
    // wrapped to 5.
    EXPECT_EQ(MoveTowardAngle(350, 10, 15), 365);
    EXPECT_EQ(Repeat(-1, 3), 2);
    // Repeat(4, 6) is 4, and 3 - |4 - 3| is 2.
    EXPECT_EQ(PingPong(4, 3), 2);
    EXPECT_TRUE(Approximately(0.1f + 0.2f, 0.3f));
    EXPECT_FALSE(Approximately(1, 1.0001f));

    // Two seconds at 60 frames: the value may neither turn back nor pass 10.
    float value = 0, speed = 0;
    for (int frame = 0; frame < 120; frame++) {
        float next = SmoothDamp(value, 10, speed, 0.2f, 1000, 1 / 60.0f);
        EXPECT_GE(next, value);
        EXPECT_LE(next, 10);
        value = next;
    }
    EXPECT_NEAR(value, 10, 0.001f);
}

/*
 * Pins the values that one seed must yield, in the order of the calls, and checks over many draws
 * that integer ranges leave out their upper end and spread evenly, and that random vectors keep to
 * the unit circle or sphere.
 */
#include "base/Random.h"

#include <gtest/gtest.h>

#include "base/Vector.h"

TEST(Random, GivesTheSameNumbersEverywhere) {
    Random random(42);
    EXPECT_EQ(random.Next(), 3270867926u);
    EXPECT_EQ(random.Range(-50, 50), -9);
    EXPECT_EQ(random.Range(0.0f, 10.0f), 4.48115492f);
}

TEST(Random, KeepsToItsRanges) {
    Random random(7);
    int seen[4] = {};
    for (int i = 0; i < 4000; i++) {
        int value = random.Range(-1, 3);
        ASSERT_TRUE(value >= -1 && value < 3);
        seen[value + 1]++;
        ASSERT_LE(random.InCircle().Length(), 1);
        ASSERT_LE(random.InSphere().Length(), 1);
        ASSERT_NEAR(random.OnSphere().Length(), 1, 1e-5f);
    }
    for (int count : seen) EXPECT_NEAR(count, 1000, 150);
    EXPECT_EQ(random.Range(5, 5), 5);
    EXPECT_EQ(random.Range(5, 1), 5);
    // Widened to 64 bits because the difference of two such numbers can overflow an int.
    int64_t width = static_cast<int64_t>(random.Range(INT32_MIN, INT32_MAX)) - random.Range(INT32_MIN, INT32_MAX);
    EXPECT_NE(width, 0);
}

/*
 * Pins the battle's arithmetic to exact results, its peculiar ones included: lengths, angles,
 * roundings, steps, lines and random numbers. Floats are compared without tolerance, because
 * devices must agree to the last digit. A failure here means that battles may end differently,
 * even when the new value is mathematically closer.
 */
#include "game/combat/sim/math/GameMath.h"

#include <gtest/gtest.h>

#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CombatRandom.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"

TEST(GameMath, LengthsAreApproximateInOneExactWay) {
    struct Case {
        int2 v;
        int length;
    };
    // For (100, 0) the sum 10000 is 1.2207 * 2^13, which halves to 1.6104 * 2^6 = 103.06, hence
    // 103. For (3, 4), 25 halves to 5.125, hence 5.
    for (auto [v, length] : {Case{{0, 0}, 0},
                             {{1, 0}, 1},
                             {{3, 4}, 5},
                             {{50, 0}, 52},
                             {{70, 70}, 102},
                             {{100, 0}, 103},
                             {{100, 100}, 142},
                             {{-200, 0}, 206},
                             {{300, 400}, 500},
                             {{400, 0}, 412},
                             {{0, -1000}, 1000}})
        EXPECT_EQ(v.Magnitude(), length) << v.ToString();
}

TEST(GameMath, DivisionsNeverFail) {
    EXPECT_EQ(int2(5, 7) / int2(0, 2), int2(0, 3));
    // Division drops the fraction toward zero on both sides.
    EXPECT_EQ(int2(-7, 7) / 2, int2(-3, 3));
    // The true quotient is one more than an int holds, so it wraps back to INT32_MIN.
    EXPECT_EQ(int2(INT32_MIN, 1) / -1, int2(INT32_MIN, -1));
    EXPECT_EQ(10 - int2(1, 2), int2(9, 8));
    try {
        int2(1, 2)[2];
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "Expected an index of 0 or 1. 2 is out of range");
    }
}

TEST(GameMath, DirectionsAndAngles) {
    EXPECT_EQ(int2(5, 5).Closest4Direction(), int2::up);
    EXPECT_EQ(int2(-6, 5).Closest4Direction(), int2::left);
    EXPECT_EQ(int2(0, 0).Closest4Direction(), int2::down);
    EXPECT_EQ(math::Atan(0.5f), 0.4636476f);
    // Just past 1 the big table takes over, and its entry for 1 is the same quarter of PI.
    EXPECT_EQ(math::Atan(1.0001f), 0.7853982f);
    // Between whole numbers the big table reads the entry nearer to zero, here that of 2.
    EXPECT_EQ(math::Atan(2.7f), 1.107149f);
    EXPECT_EQ(math::Atan(-250), -1.560797f);
    EXPECT_EQ(math::Atan2(1, -1), 2.3561945f);
    // On the negative x axis the angle is PI, not -PI.
    EXPECT_EQ(math::Atan2(0, -5), 3.1415927f);
    EXPECT_EQ(math::Atan2(-1, 0), -1.5707964f);
    EXPECT_EQ(math::GetNormalizedDirection({0, 7}), int2(0, 100));
    EXPECT_EQ(math::clampAngle(-30), 330);
    EXPECT_EQ(math::clampAngle(725.7f), 5);
    EXPECT_EQ(math::clampAngleInRange(10, 350, 30), 10);   // Inside, across 0.
    EXPECT_EQ(math::clampAngleInRange(100, 350, 30), 30);  // 70 degrees past the end, 110 before the start.
    EXPECT_EQ(TrigonometricPresets::Cos(-1), 1);
    EXPECT_EQ(TrigonometricPresets::Sin(359), 0);
    // The value for 45 degrees: single degrees aren't told apart here, just as -1 and 359 read as
    // 0 above.
    EXPECT_EQ(TrigonometricPresets::Cos(46), 0.70711f);
}

TEST(GameMath, Roundings) {
    EXPECT_EQ(math::round(2.5f), 3);
    EXPECT_EQ(math::round(-2.5f), -3);
    EXPECT_EQ(CSConverter::Round(2.5f), 3);
    // Halves go up here, whereas math::round takes them away from zero.
    EXPECT_EQ(CSConverter::Round(-2.5f), -2);
    EXPECT_EQ(CSConverter::Round(-0.4f), 0);
    EXPECT_EQ(CSConverter::RoundHigher(2.4f), 3);
    // The turning point of RoundHigher lies between .3 and .4, not at the half.
    EXPECT_EQ(CSConverter::RoundHigher(2.3f), 2);
    EXPECT_EQ(CSConverter::Seconds(-20), -1000);
    EXPECT_EQ(CSConverter::ChunksPerSecond(0.1f), 1);
    EXPECT_EQ(CSConverter::ChunksPerSecond(2), 4);
    EXPECT_EQ(math::clamp(12, 10, 0), 10);
    EXPECT_EQ(math::clamp(5, 10, 0), 5);
}

TEST(GameMath, StepsTowardAPoint) {
    // Speed 500 is too large for the short division in Move, so this covers the long one.
    EXPECT_EQ(MoveTowards({0, 0}, {300, 400}, 50), int2(30, 40));
    // Exactly enough speed to arrive: 5000 equals 500 * 10.
    EXPECT_EQ(Move({0, 0}, {300, 400}, 5000), int2(300, 400));
    EXPECT_EQ(Move({7, 7}, {9, 9}, 0), int2(7, 7));
    // 32 thousandths toward (100, 0): the length counts as 103, so the share is 32 / 1030, and 3.1 goes to 3.
    EXPECT_EQ(Move({0, 0}, {100, 0}, 32), int2(3, 0));
    EXPECT_EQ(Move({0, 0}, {-100, 0}, 32), int2(-3, 0));
}

TEST(GameMath, LinesOfCells) {
    List<int2> cells;
    for (int2 cell : PathUtils::GetLine({0, 0}, {3, 1})) cells.Add(cell);
    EXPECT_EQ(cells, (List<int2>{{0, 0}, {1, 0}, {2, 1}, {3, 1}}));
    int count = 0;
    for (int2 cell : PathUtils::GetLine({4, 4}, {4, 4})) count += cell == int2(4, 4);
    EXPECT_EQ(count, 1);
}

TEST(CombatRandom, GivesTheSameSequenceEverywhere) {
    CombatRandom random(7);
    // Changing the generator, or how Next maps it to a range, breaks this sequence.
    for (int expected : {-10, 29, 12, -36, -11, 14, -37, 36}) EXPECT_EQ(random.Next(-40, 40), expected);
}

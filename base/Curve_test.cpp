/*
 * Checks curves and gradients at their keys, between them and beyond their ends, with worked
 * values, and reads both from JSON with members left out.
 */
#include "base/Curve.h"

#include <gtest/gtest.h>

#include "base/Fields.h"

TEST(Curve, PassesItsKeysAndHoldsItsEnds) {
    Curve curve = Curve::EaseInOut(1, 10, 3, 20);
    EXPECT_EQ(curve.At(0), 10);
    EXPECT_EQ(curve.At(2), 15);
    // A quarter of the way the weight is 3/16 - 2/64 = 0.15625, so 10 + 10 * 0.15625.
    EXPECT_NEAR(curve.At(1.5f), 11.5625f, 1e-4f);
    EXPECT_EQ(curve.At(9), 20);
    EXPECT_NEAR(Curve::Linear(0, 0, 2, 4).At(0.5f), 1, 1e-6f);
    EXPECT_EQ(Curve().At(1), 0);
    EXPECT_EQ(Curve::Linear(1, 3, 1, 5).At(1), 3);

    // Infinite slopes on both sides turn the middle key into two steps: 10 until 2, then 0 until
    // 3.
    curve.Add({2, 0, INFINITY, INFINITY});
    EXPECT_EQ(curve.keys[1].time, 2);
    EXPECT_EQ(curve.At(1.9f), 10);
    EXPECT_EQ(curve.At(2.9f), 0);
}

TEST(Curve, ReadsItsKeys) {
    Curve curve = FromJson<Curve>(Json::Parse(R"({"keys": [{"time": 1, "value": 2}, {"time": 3, "value": 6}]})"));
    EXPECT_EQ(curve.At(2), 4);
    Gradient gradient = FromJson<Gradient>(Json::Parse(R"({"colors": [{"color": "#FF0000", "time": 1}]})"));
    EXPECT_EQ(gradient.At(0), Color::Red);
}

TEST(Gradient, BlendsColourAndTransparencyApart) {
    Gradient gradient{{{Color::Red, 0.2f}, {Color::Blue, 0.6f}}, {{0, 0}, {1, 1}}};
    EXPECT_EQ(gradient.At(0), Color::Red.WithAlpha(0));
    // Halfway from 0.2 to 0.6 mixes the colours evenly; alpha follows its own keys.
    EXPECT_EQ(gradient.At(0.4f), (Color{0.5f, 0, 0.5f, 0.4f}));
    EXPECT_EQ(gradient.At(2), Color::Blue);
    gradient.steps = true;
    EXPECT_EQ(gradient.At(0.3f), Color::Blue);
    EXPECT_EQ(Gradient().At(0.5f), Color::White);
}

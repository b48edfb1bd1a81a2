/*
 * Pins SecondsToGold to exact prices from no time at all to a week, so that a change of precision
 * or rounding in a curve shows up.
 */
#include "game/rules/Prices.h"

#include <gtest/gtest.h>

TEST(Prices, RemainingTimeHasItsPrice) {
    using enum GoldConversionType;
    static constexpr GoldConversionType types[] = {none, donationCoolDown, unitRecruit, building, gearCrafting};
    struct Row {
        // One price for each entry of `types`, in the same order.
        int seconds, prices[5];
    };
    for (auto& [seconds, prices] :
         {Row{0, {0, 0, 0, 0, 0}}, Row{1, {1, 1, 1, 1, 1}}, Row{60, {2, 2, 3, 2, 1}}, Row{3600, {66, 48, 95, 42, 50}},
          Row{86400, {1065, 759, 1518, 500, 1200}}, Row{604800, {5841, 4164, 8328, 2278, 8400}}})
        for (int i = 0; i < 5; i++)
            EXPECT_EQ(Rules::SecondsToGold(seconds, types[i]), prices[i]) << seconds << " s, column " << i;
}

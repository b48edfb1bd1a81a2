/*
 * Converts time and resources into prices and applies fees and discounts. Time follows a power
 * curve or a straight line by its type, while resources are priced along straight lines between
 * fixed or given points. Each function rounds in its own way, and changing one changes what
 * players pay.
 */
#include "game/rules/Prices.h"

#include "base/Base.h"

ENUM(GoldConversionType, none, capoHeal, donationCoolDown, unitRecruit, building, gearCrafting, research)

// Quotients in single precision, powers in double: client and server reckon the same prices.
int Rules::SecondsToGold(int seconds, GoldConversionType type) {
    // Past this line the rounding up makes even one second cost at least 1.
    if (seconds < 1) return 0;
    float s = float(seconds);
    double r20 = std::sqrt(double(s / 20)), r30 = std::sqrt(double(s / 30));
    switch (type) {
        case GoldConversionType::donationCoolDown:
            return ToInt(std::ceil(0.5 * std::pow(r20, 1.75)));
        case GoldConversionType::unitRecruit:
            return ToInt(std::ceil(std::pow(r20, 1.75)));
        case GoldConversionType::building:
        case GoldConversionType::research:
            // An hour of building: 3600 / 30 = 120, its root to the power of 1.56 is about 41.9,
            // so 42.
            return ToInt(std::ceil(std::pow(r30, double(1.56f))));
        case GoldConversionType::gearCrafting:
            return ToInt(std::ceil(s * 0.013888889f));
        default:
            return ToInt(std::ceil(std::pow(r30, 1.75)));
    }
}

int Rules::ResourceToRubies(int64_t resources) {
    static constexpr int amounts[] = {100, 1000, 10000, 100000, 1000000, 10000000};
    static constexpr int prices[] = {1, 5, 25, 125, 600, 3000};
    static constexpr int limit = 8001000;  // above it whole portions of this size are priced
    if (resources < 1) return 0;
    if (resources <= amounts[0]) return prices[0];
    // Both calls stay within the limit, so the recursion goes one step deep. 16002000 is two
    // portions at 2467 each and a rest of 0, which costs nothing: 4934.
    if (resources > limit)
        return ToInt(double(resources / limit) * ResourceToRubies(limit) + ResourceToRubies(resources % limit));

    // Finds the segment that the amount falls into. For 5500 it runs from 1000 to 10000: the
    // divisor is 9000 / 20 = 450, and 4500 / 450 + 5 = 15. The divisor is a whole number, cut off
    // where the division leaves a rest.
    int point = 1;
    while (point < 5 && resources > amounts[point]) point++;
    int divisor = (amounts[point] - amounts[point - 1]) / (prices[point] - prices[point - 1]);
    return ToInt(RoundHalfEven(float(resources - amounts[point - 1]) / divisor + prices[point - 1]));
}

double Rules::ConvertResourcesToSapphire(int64_t resource, const List<int>& resourceRange,
                                         const List<int>& sapphireRange) {
    if (resourceRange.Count() < 6 || sapphireRange.Count() < 6) return 0;
    int64_t amount = std::max<int64_t>(resource, 1);
    if (amount <= resourceRange[0]) return 1;
    // Stops at the last segment, whose line goes on for amounts beyond the sixth point.
    // Neighbouring points must differ, or the span is 0.
    int i = 0;
    while (i < 4 && amount > resourceRange[i + 1]) i++;
    double steps = sapphireRange[i + 1] - sapphireRange[i], span = resourceRange[i + 1] - resourceRange[i];
    // The quarter taken off before rounding up forgives small fractions: 10.25 costs 10, but 10.5
    // costs 11.
    double price = double(amount - resourceRange[i]) * steps / span + sapphireRange[i] - 0.25;
    return std::max(0.0, std::ceil(price));
}

int64_t Rules::WithFee(int64_t price, float fee) {
    return ToLong(RoundHalfAway(double((fee / 100 + 1) * float(price))));
}
int Rules::Discounted(int price, float discount) { return ToInt(std::ceil(float(price) - float(price) * discount)); }

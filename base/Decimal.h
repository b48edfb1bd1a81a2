#pragma once
#include <cstdint>

// A number as its decimal digits: 0.d1d2d3… × 10^point. A float or double becomes its shortest decimal text
// first, so that rounding sees 0.15 where the processor holds 0.1499999994.
struct Decimal {
    bool negative = false;
    int point = 0;
    int count = 0;
    char digits[24];

    explicit Decimal(int64_t value);
    explicit Decimal(uint64_t value);
    explicit Decimal(float value);  // finite
    explicit Decimal(double value);

    // The i-th digit from the front, '0' outside of the stored ones.
    char Digit(int i) const { return i >= 0 && i < count ? digits[i] : '0'; }
    // Keeps that many decimals; halves go away from zero.
    void Round(int decimals);
    bool IsZero() const { return count == 0; }

private:
    void Read(const char* text, const char* end);
};

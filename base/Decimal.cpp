/*
 * Turns numbers into decimal digits and rounds them there, away from binary fractions. Each
 * constructor writes its value as text with `std::to_chars`, and `Read` takes that text apart.
 * Both `Read` and `Round` leave no zeros at either end and give zero a single form: no digits,
 * point 0, not negative.
 */
#include "base/Decimal.h"

#include <charconv>
#include <cmath>

template <class T>
static const char* Write(char* begin, char* end, T value) {
    return std::to_chars(begin, end, value).ptr;
}

Decimal::Decimal(int64_t value) {
    char text[24];
    Read(text, Write(text, text + 24, value));
}

Decimal::Decimal(uint64_t value) {
    char text[24];
    Read(text, Write(text, text + 24, value));
}

// Scientific form keeps the text short for huge and tiny values alike. Infinity and NaN skip
// `Read` and stay zero.
Decimal::Decimal(float value) {
    char text[32];
    if (std::isfinite(value)) Read(text, std::to_chars(text, text + 32, value, std::chars_format::scientific).ptr);
}

Decimal::Decimal(double value) {
    char text[40];
    if (std::isfinite(value)) Read(text, std::to_chars(text, text + 40, value, std::chars_format::scientific).ptr);
}

void Decimal::Read(const char* text, const char* end) {
    if (*text == '-') negative = true, text++;
    bool fraction = false;
    for (; text < end && *text != 'e'; text++) {
        if (*text == '.') {
            fraction = true;
            continue;
        }
        // Leading zeros aren't stored and don't move the point. "5e-02" gives the digit 5 and
        // point 1, then the exponent makes it -1: 0.5 × 10^-1.
        if (*text != '0' || count > 0) digits[count++] = *text;
        if (!fraction && count > 0) point++;
    }
    if (text < end) {
        int exponent = 0;
        // `std::from_chars` takes a minus but no plus, so a plus is skipped here.
        text += text[1] == '+' ? 2 : 1;
        std::from_chars(text, end, exponent);
        point += exponent;
    }
    while (count > 0 && digits[count - 1] == '0') count--;
    if (count == 0) point = 0, negative = false;
}

void Decimal::Round(int decimals) {
    // The number of stored digits that survive. It is negative when even the first digit lies more
    // than one place behind the last kept decimal, and then the result is zero.
    int keep = point + decimals;
    if (keep >= count) return;
    bool up = keep >= 0 && digits[keep] >= '5';
    count = keep < 0 ? 0 : keep;
    if (up) {
        while (count > 0 && digits[count - 1] == '9') count--;
        if (count > 0) {
            digits[count - 1]++;
        } else {
            // Only nines were kept, or nothing: 9.96 to one decimal has digits 996 and point 1,
            // loses both nines and becomes 1 with point 2, which is 10.
            digits[count++] = '1';
            point++;
        }
    }
    while (count > 0 && digits[count - 1] == '0') count--;
    if (count == 0) point = 0, negative = false;
}

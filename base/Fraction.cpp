/*
 * Reads a decimal number from the start of a character range into a float or double and reports,
 * as std::from_chars does, where it ended and whether it worked. Where the library has that
 * function for fractions, the calls go straight to it. Otherwise PastNumber finds how far the
 * number reaches, and only that stretch is copied and converted by the C library.
 */
#include "base/Fraction.h"

#ifdef __cpp_lib_to_chars
std::from_chars_result ReadFraction(const char* from, const char* end, float& value) {
    return std::from_chars(from, end, value);
}
std::from_chars_result ReadFraction(const char* from, const char* end, double& value) {
    return std::from_chars(from, end, value);
}
#else

#include <strings.h>

#include <cerrno>
#include <cmath>
#include <cstdlib>
#include <string>

static float Convert(const char* text, float) { return std::strtof(text, nullptr); }
static double Convert(const char* text, double) { return std::strtod(text, nullptr); }

static const char* PastDigits(const char* at, const char* end) {
    while (at < end && *at >= '0' && *at <= '9') at++;
    return at;
}

// The C library itself would also read blanks, "+" and hexadecimal digits.
static const char* PastNumber(const char* from, const char* end) {
    // "infinity" must be tried before "inf", or the match would end after three letters.
    for (const char* word : {"infinity", "inf", "nan"}) {
        size_t length = std::char_traits<char>::length(word);
        if (size_t(end - from) >= length && strncasecmp(from, word, length) == 0) return from + length;
    }
    const char* at = PastDigits(from, end);
    size_t digits = size_t(at - from);
    if (at < end && *at == '.') {
        const char* point = at++;
        at = PastDigits(at, end);
        digits += size_t(at - point) - 1;
    }
    if (digits == 0) return from;
    // The exponent counts only with a digit after it: "1em" gives 1 and leaves "em" unread.
    if (at < end && (*at == 'e' || *at == 'E')) {
        const char* power = at + 1;
        if (power < end && (*power == '+' || *power == '-')) power++;
        if (const char* last = PastDigits(power, end); last > power) return last;
    }
    return at;
}

template <class T>
static std::from_chars_result Read(const char* from, const char* end, T& value) {
    const char* first = from < end && *from == '-' ? from + 1 : from;
    const char* last = PastNumber(first, end);
    if (last == first) return {from, std::errc::invalid_argument};
    errno = 0;
    T number = Convert(std::string(from, last).c_str(), T());
    // ERANGE can also come with a tiny but usable result, which is kept. Only zero and infinity
    // are reported, and value then stays as it was.
    if (errno == ERANGE && (number == 0 || std::isinf(number))) return {last, std::errc::result_out_of_range};
    value = number;
    return {last, std::errc()};
}
std::from_chars_result ReadFraction(const char* from, const char* end, float& value) { return Read(from, end, value); }
std::from_chars_result ReadFraction(const char* from, const char* end, double& value) { return Read(from, end, value); }
#endif

/*
 * Works on UTF-8 text: decodes and encodes it, cuts, splits, trims and compares it, and turns
 * numbers into text and back. What needs whole characters goes through NextCodePoint and
 * AppendCodePoint, which replace bad input by U+FFFD instead of failing, while lengths and widths
 * count UTF-16 units. FormatArgs walks a pattern and has its arguments write themselves; a number
 * with a pattern becomes a Decimal, which WriteNumber or WritePattern scales and rounds and
 * WriteDecimal prints with the separators of Amounts. Parsing answers bad text with nullopt,
 * whereas a bad pattern throws Error.
 */
#include "base/Text.h"

#include <wctype.h>

#include <charconv>
#include <clocale>
#include <cmath>

#include "base/Amounts.h"
#include "base/Decimal.h"
#include "base/Error.h"
#include "base/Fraction.h"

// ---- Characters

char32_t NextCodePoint(std::string_view text, size_t& position) {
    // Gives 0 past the end, which is no continuation byte, so a sequence that the end cuts off
    // fails like any other bad one.
    auto byte = [&](size_t i) -> unsigned { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0; };
    unsigned first = byte(position++);
    if (first < 0x80) return first;
    // Bytes 0x80 to 0xC1 and those from 0xF5 up begin no valid sequence. They get 0 here and fail
    // below, as no point they leave reaches smallest[0].
    int more = first >= 0xC2 && first < 0xE0   ? 1
               : first >= 0xE0 && first < 0xF0 ? 2
               : first >= 0xF0 && first < 0xF5 ? 3
                                               : 0;
    // Keeps the payload bits of the first byte. "é" is C3 A9: C3 & 0x1F leaves 3, and 3 << 6 |
    // 0x29 makes 0xE9.
    char32_t point = first & (0x3F >> more);
    for (int i = 0; i < more; i++) {
        unsigned next = byte(position + i);
        // So far `position` has passed the first byte only. A bad sequence thus costs one byte,
        // decoding resumes at the next, and loops over a text always get on.
        if ((next & 0xC0) != 0x80) return 0xFFFD;
        point = point << 6 | (next & 0x3F);
    }
    static const char32_t smallest[] = {0x110000, 0x80, 0x800, 0x10000};
    // Refuses surrogates, points beyond Unicode and overlong forms: E0 80 80 decodes to 0, which
    // is below the 0x800 that three bytes are meant for.
    if (point < smallest[more] || point > 0x10FFFF || (point >= 0xD800 && point < 0xE000)) return 0xFFFD;
    position += more;
    return point;
}

void AppendCodePoint(std::string& text, char32_t point) {
    if (point > 0x10FFFF || (point >= 0xD800 && point < 0xE000)) point = 0xFFFD;
    if (point < 0x80) {
        text += static_cast<char>(point);
        return;
    }
    int more = point < 0x800 ? 1 : point < 0x10000 ? 2 : 3;
    // The shift gives the marker C0, E0 or F0 for one, two or three further bytes. U+20AC needs
    // two: E0 | 2 is E2, then 82 and AC follow.
    text += static_cast<char>((0xF00 >> (more + 1) & 0xFF) | point >> 6 * more);
    while (more-- > 0) text += static_cast<char>(0x80 | (point >> 6 * more & 0x3F));
}

std::u32string CodePoints(std::string_view text) {
    std::u32string points;
    for (size_t i = 0; i < text.size();) points += NextCodePoint(text, i);
    return points;
}

int Length16(std::string_view text) {
    int length = 0;
    for (size_t i = 0; i < text.size();) length += NextCodePoint(text, i) > 0xFFFF ? 2 : 1;
    return length;
}

// Start and count are in UTF-16 units. A character of two units that lies across either edge is
// left out whole: of "a😀b", start 0 and count 2 give just "a".
std::string Cut16(std::string_view text, int start, int count) {
    std::string result;
    // In 64 bits, so that a huge count meaning "the rest" can't overflow.
    int64_t end = static_cast<int64_t>(start) + count;
    int unit = 0;
    for (size_t i = 0; i < text.size() && unit < end;) {
        char32_t point = NextCodePoint(text, i);
        int next = unit + (point > 0xFFFF ? 2 : 1);
        if (unit >= start && next <= end) AppendCodePoint(result, point);
        unit = next;
    }
    return result;
}

std::string Reverse(std::string_view text) {
    std::u32string points = CodePoints(text);
    std::string result;
    result.reserve(text.size());
    for (size_t i = points.size(); i-- > 0;) AppendCodePoint(result, points[i]);
    return result;
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    for (size_t i = 0; i < text.size();) {
        char32_t point = NextCodePoint(text, i);
        if (point > 0xFFFF) {
            // 0xD7C0 is 0xD800 less 0x40, which takes off the 0x10000 before the split. U+1F600
            // gives 0xD7C0 + 0x7D = 0xD83D, then 0xDE00.
            units += static_cast<char16_t>(0xD7C0 + (point >> 10));
            units += static_cast<char16_t>(0xDC00 | (point & 0x3FF));
        } else {
            units += static_cast<char16_t>(point);
        }
    }
    return units;
}

std::string FromUtf16(std::u16string_view units) {
    std::string text;
    for (size_t i = 0; i < units.size(); i++) {
        char32_t point = units[i];
        // Only a high surrogate followed by a low one is joined. One on its own goes on as it is,
        // and AppendCodePoint makes it U+FFFD.
        if (point >= 0xD800 && point < 0xDC00 && i + 1 < units.size() && (units[i + 1] & 0xFC00) == 0xDC00)
            point = 0x10000 + ((point & 0x3FF) << 10) + (units[++i] & 0x3FF);
        AppendCodePoint(text, point);
    }
    return text;
}

// ---- Parts of texts

template <class Separator>
static List<std::string> SplitBy(std::string_view text, Separator separator, size_t length, bool dropEmpty) {
    List<std::string> parts;
    for (size_t start = 0;;) {
        // An empty separator would be found at every start without moving on, so the text then
        // stays in one piece. Otherwise "a,,b" gives "a", "" and "b", or without the empty one if
        // `dropEmpty` is set.
        size_t end = length == 0 ? text.npos : text.find(separator, start);
        std::string_view part = text.substr(start, end == text.npos ? end : end - start);
        if (!dropEmpty || !part.empty()) parts.Add(std::string(part));
        if (end == text.npos) return parts;
        start = end + length;
    }
}
List<std::string> Split(std::string_view text, char separator, bool dropEmpty) {
    return SplitBy(text, separator, 1, dropEmpty);
}
List<std::string> Split(std::string_view text, std::string_view separator, bool dropEmpty) {
    return SplitBy(text, separator, separator.size(), dropEmpty);
}

static bool IsSpace(char32_t c) {
    return (c >= 9 && c <= 13) || c == ' ' || c == 0x85 || c == 0xA0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200A) ||
           c == 0x2028 || c == 0x2029 || c == 0x202F || c == 0x205F || c == 0x3000;
}

// Goes by code points, since spaces such as U+00A0 take several bytes. `begin` stays at
// text.size() until something other than a space turns up, and `end` follows the last such
// character: "  ab " gives 2 and 4. The result is a view into the given text and must not outlive
// it.
static std::string_view Trimmed(std::string_view text) {
    size_t begin = text.size(), end = 0;
    for (size_t i = 0; i < text.size();) {
        size_t start = i;
        if (IsSpace(NextCodePoint(text, i))) continue;
        if (begin == text.size()) begin = start;
        end = i;
    }
    return begin < end ? text.substr(begin, end - begin) : std::string_view();
}

std::string Trim(std::string_view text) { return std::string(Trimmed(text)); }
bool IsBlank(std::string_view text) { return Trimmed(text).empty(); }

std::string TrimStart(std::string_view text, std::string_view characters) {
    size_t start = text.find_first_not_of(characters);
    return start == text.npos ? "" : std::string(text.substr(start));
}
std::string TrimEnd(std::string_view text, std::string_view characters) {
    // If there are only such characters, find_last_not_of gives npos, and npos + 1 wraps to 0,
    // which leaves nothing.
    return std::string(text.substr(0, text.find_last_not_of(characters) + 1));
}

std::string Replace(std::string_view text, std::string_view from, std::string_view to) {
    std::string result;
    // An empty `from` would match at the same place forever.
    if (from.empty()) return std::string(text);
    for (size_t start = 0;;) {
        size_t at = text.find(from, start);
        result += text.substr(start, at == text.npos ? at : at - start);
        if (at == text.npos) return result;
        result += to;
        // Goes on behind the match in the source text, so what was put in is not searched again:
        // "aaa" with "aa" replaced by "b" gives "ba".
        start = at + from.size();
    }
}

// Never shortens: a text that already has the length comes back unchanged.
std::string PadLeft(std::string_view text, int length, char filler) {
    int missing = length - Length16(text);
    return std::string(missing > 0 ? missing : 0, filler).append(text);
}

// ---- Letters

// Letters of every script, whatever language the device is set to.
static locale_t Letters() {
    // Made once and kept for good. If the system lacks this locale it is null, and letters beyond
    // ASCII then keep their case and don't count as letters.
    static const locale_t letters = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return letters;
}
static char32_t Upper(char32_t c) {
    // ASCII is handled without the locale, so it works even where that is missing.
    if (c < 0x80) return c >= 'a' && c <= 'z' ? c - 32 : c;
    return Letters() ? static_cast<char32_t>(towupper_l(c, Letters())) : c;
}
static char32_t Lower(char32_t c) {
    if (c < 0x80) return c >= 'A' && c <= 'Z' ? c + 32 : c;
    return Letters() ? static_cast<char32_t>(towlower_l(c, Letters())) : c;
}
static bool IsLetter(char32_t c) {
    if (c < 0x80) return (c | 32) >= 'a' && (c | 32) <= 'z';
    return Letters() && iswalpha_l(c, Letters());
}

template <class Change>
static std::string EachPoint(std::string_view text, Change change) {
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size();) AppendCodePoint(result, change(NextCodePoint(text, i)));
    return result;
}

std::string ToUpper(std::string_view text) { return EachPoint(text, Upper); }
std::string ToLower(std::string_view text) { return EachPoint(text, Lower); }

std::string ToTitleCase(std::string_view text) {
    bool inside = false;
    return EachPoint(text, [&](char32_t c) {
        if (IsLetter(c)) {
            c = inside ? Lower(c) : Upper(c);
            // Only the first letter of a word goes up. Apostrophes and digits leave `inside` as it
            // was, so "DON'T stop" becomes "Don't Stop".
            inside = true;
        } else if (c != '\'' && c != 0x2019 && !(c >= '0' && c <= '9')) {
            inside = false;
        }
        return c;
    });
}

bool EqualIgnoringCase(std::string_view a, std::string_view b) {
    // Two positions, because the two cases of a letter can differ in their number of bytes.
    size_t i = 0, j = 0;
    while (i < a.size() && j < b.size())
        if (Lower(NextCodePoint(a, i)) != Lower(NextCodePoint(b, j))) return false;
    return i == a.size() && j == b.size();
}

bool ContainsIgnoringCase(std::string_view text, std::string_view part) {
    return ToLower(text).find(ToLower(part)) != std::string::npos;
}

// The plain letters of U+00C0 to U+017F; "?" where there is none.
static const char plainLetters[] =
    "aaaaaa?ceeeeiiii?nooooo?ouuuuy??aaaaaa?ceeeeiiii?nooooo?ouuuuy?y"
    "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiii??jjkk?lllllllll"
    "lnnnnnn???oooooo??rrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzz?";

static uint32_t OrderOf(char32_t c) {
    c = Lower(c);
    // Accented letters take the place of their plain ones, so "é" ranks with "e". Where the table
    // has "?", the letter keeps its own code. Lowering comes first, so that both cases find the
    // same entry.
    if (c >= 0xC0 && c < 0xC0 + sizeof plainLetters - 1 && plainLetters[c - 0xC0] != '?') c = plainLetters[c - 0xC0];
    uint32_t group = IsLetter(c) ? 2 : c >= '0' && c <= '9' ? 1 : 0;
    // The group sits above the 21 bits of a code point and so outweighs it: other signs come
    // first, then digits, then letters.
    return group << 24 | c;
}

// Below 0 if `a` comes first, above 0 if `b` does. Accents and case are only noted on the way,
// each at its first difference, and decide when all else is equal: "resume", "Resume", "résumé".
int CompareTexts(std::string_view a, std::string_view b) {
    size_t i = 0, j = 0;
    int accent = 0, size = 0;
    while (i < a.size() && j < b.size()) {
        char32_t x = NextCodePoint(a, i), y = NextCodePoint(b, j);
        if (x == y) continue;
        uint32_t orderX = OrderOf(x), orderY = OrderOf(y);
        if (orderX != orderY) return orderX < orderY ? -1 : 1;
        char32_t lowerX = Lower(x), lowerY = Lower(y);
        if (accent == 0 && lowerX != lowerY) accent = lowerX < lowerY ? -1 : 1;
        if (size == 0 && lowerX == lowerY) size = x == lowerX ? -1 : 1;
    }
    // The shorter text comes first, and this outranks accents and case.
    if (i < a.size() || j < b.size()) return i < a.size() ? 1 : -1;
    return accent != 0 ? accent : size;
}

// ---- Numbers

template <class T>
static std::optional<T> ParseWhole(std::string_view text) {
    text = Trimmed(text);
    // std::from_chars takes no plus sign, so one is removed. In "+-5" it stays, or that would be
    // read as -5.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    T value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The whole text must be used up, so "12a" is refused, as is a number too large for T.
    if (text.empty() || error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return value;
}
std::optional<int> ParseInt(std::string_view text) { return ParseWhole<int>(text); }
std::optional<int64_t> ParseLong(std::string_view text) { return ParseWhole<int64_t>(text); }

template <class T>
static std::optional<T> ParseFraction(std::string_view text) {
    text = Trimmed(text);
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    std::string plain;
    if (text.find(',') != text.npos) {
        size_t point = text.find('.');
        // Commas may group the digits before the point, but neither lead nor follow the point:
        // "1,234.5" is 1234.5, while ",5" and "1.5,0" are refused. How many digits stand between
        // them isn't checked.
        if (text[0] == ',' || (point != text.npos && text.find(',', point) != text.npos)) return std::nullopt;
        plain = Replace(text, ",", "");
        // `text` now looks into `plain`, which therefore has to live until the number is read.
        text = plain;
    }
    T value = 0;
    auto [end, error] = ReadFraction(text.data(), text.data() + text.size(), value);
    if (text.empty() || error != std::errc() || end != text.data() + text.size() || !std::isfinite(value))
        return std::nullopt;
    return value;
}
std::optional<float> ParseFloat(std::string_view text) { return ParseFraction<float>(text); }
std::optional<double> ParseDouble(std::string_view text) { return ParseFraction<double>(text); }

template <class T>
static std::string Shortest(T value) {
    char text[64];
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    // Catches negative zero too, which would otherwise come out as "-0".
    if (value == 0) return "0";
    bool plain = std::fabs(value) >= T(0.00001) && std::fabs(value) < T(1e15);
    // Without a precision, std::to_chars writes the fewest digits that read back as the same T.
    // From 1e15 on, and below 0.00001, the exponent form keeps the text short: 1e15 becomes
    // "1E+15".
    char* end =
        std::to_chars(text, text + 64, value, plain ? std::chars_format::fixed : std::chars_format::scientific).ptr;
    for (char* c = text; c < end; c++)
        if (*c == 'e') *c = 'E';
    return {text, end};
}
std::string ToText(float value) { return Shortest(value); }
std::string ToText(double value) { return Shortest(value); }
std::string ToText(int value) { return std::to_string(value); }
std::string ToText(int64_t value) { return std::to_string(value); }
std::string ToText(uint64_t value) { return std::to_string(value); }

// ---- Format

// At least `whole` digits before the point, from `least` to `most` after it.
static void WriteDecimal(std::string& out, Decimal value, int whole, int least, int most, bool grouped) {
    value.Round(most);
    // value.point is the number of digits before the decimal point. With the digits 125 and point
    // 2, which is 12.5, a `whole` of 4 asks for Digit(-2) to Digit(1); the padding rests on what
    // Digit returns outside the stored digits.
    int digits = value.point > whole ? value.point : whole;
    for (int i = digits; i > 0; i--) {
        out += value.Digit(value.point - i);
        // i - 1 is how many whole digits are still to come.
        if (grouped && Amounts.EndsGroup(i - 1)) out += Amounts.group;
    }
    int decimals = value.count - value.point;
    if (decimals < least) decimals = least;
    // With no decimals to show, the point is left out as well.
    if (decimals <= 0) return;
    out += Amounts.point;
    for (int i = 0; i < decimals; i++) out += value.Digit(value.point + i);
}

[[noreturn]] static void FailPattern(std::string_view pattern) {
    throw Error("Unknown number format \"" + std::string(pattern) + "\"");
}

// "#,0.##%" and its like: literal text, one block of digit places, literal text.
static void WritePattern(std::string& out, Decimal value, std::string_view pattern) {
    // `before` and `after` collect the literal text. `closed` is set once literal text follows the
    // digit places, and a further place is then an error.
    std::string before, after;
    int whole = 0, least = 0, most = 0, commas = 0;
    bool digits = false, fraction = false, closed = false, grouped = false, percent = false;
    for (size_t i = 0; i < pattern.size(); i++) {
        char c = pattern[i];
        if (c == '0' || c == '#') {
            if (closed) FailPattern(pattern);
            digits = true;
            if (fraction) {
                most++;
                // The last 0 after the point sets the least, so "0.0#" shows one or two decimals.
                if (c == '0') least = most;
            } else {
                // Places count from the first 0 on: "#,##0" asks for at least one digit, "0,000"
                // for four.
                if (c == '0' || whole > 0) whole++;
                // A comma with a digit place after it means grouping. Those still counted at the
                // end of the whole part each divide by a thousand: "0,.0" writes 1500 as "1.5".
                if (commas > 0) grouped = true;
                commas = 0;
            }
        } else if (c == '.' && !fraction && !closed) {
            fraction = true;
        } else if (c == ',' && digits && !closed) {
            if (!fraction) commas++;
        } else {
            if (digits) closed = true;
            std::string& literal = digits ? after : before;
            if (c == '%') percent = true;
            // A quote without its partner is taken literally. Quoted or escaped, a percent sign is
            // mere text and doesn't scale the number.
            if ((c == '\'' || c == '"') && pattern.find(c, i + 1) != pattern.npos) {
                size_t end = pattern.find(c, i + 1);
                literal += pattern.substr(i + 1, end - i - 1);
                i = end;
            } else if (c == '\\' && i + 1 < pattern.size()) {
                literal += pattern[++i];
            } else {
                literal += c;
            }
        }
    }
    if (!digits) FailPattern(pattern);
    // Zero is not scaled: WriteDecimal writes as many whole digits as value.point says, so a moved
    // point could give "00%".
    if (!value.IsZero()) value.point += (percent ? 2 : 0) - 3 * commas;
    // Rounded before the sign is looked at, so that the sign is that of the number shown. It goes
    // ahead of the literal text: "$0" gives "-$5".
    value.Round(most);
    if (value.negative) out += '-';
    out += before;
    WriteDecimal(out, value, whole, least, most, grouped);
    out += after;
}

// A letter with up to two digits is a standard format, anything else goes to WritePattern. The
// pattern must not be empty, which FormatArg::Write sees to.
static void WriteNumber(std::string& out, Decimal value, std::string_view pattern, bool isWhole) {
    char kind = pattern[0] & ~32;
    bool standard = kind >= 'A' && kind <= 'Z' && pattern.size() <= 3;
    for (char c : pattern.substr(1)) standard = standard && c >= '0' && c <= '9';
    if (!standard) return WritePattern(out, value, pattern);
    // Without digits, D asks for at least one digit, the others for two decimals.
    int count = ParseInt(pattern.substr(1)).value_or(kind == 'D' ? 1 : 2);
    bool percent = kind == 'P';
    // Percent moves the point rather than multiplying, so no binary rounding creeps in: 0.256 with
    // "P0" becomes 25.6 and is written as "26%".
    if (percent && !value.IsZero()) value.point += 2;
    if (kind == 'D' ? !isWhole : kind != 'F' && kind != 'N' && !percent) FailPattern(pattern);
    int decimals = kind == 'D' ? 0 : count;
    value.Round(decimals);
    if (value.negative) out += '-';
    WriteDecimal(out, value, kind == 'D' ? count : 1, decimals, decimals, kind == 'N' || percent);
    if (percent) out += '%';
}

void FormatArg::Write(std::string& out, std::string_view pattern) const {
    bool plain = pattern.empty() || pattern == "G" || pattern == "R";
    switch (kind) {
        case Kind::Bool:
            out += whole ? "True" : "False";
            break;
        case Kind::Character:
            out += static_cast<char>(whole);
            break;
        case Kind::Text:
            out += text;
            break;
        case Kind::Other:
            out += write(object, pattern);
            break;
        case Kind::Whole:
        case Kind::Unsigned:
            if (plain) {
                out += kind == Kind::Whole ? ToText(whole) : ToText(static_cast<uint64_t>(whole));
            } else if (pattern[0] == 'X' || pattern[0] == 'x') {
                // 64 bits make at most 16 hex digits, and std::to_chars adds no terminator.
                char digits[20];
                char* end = std::to_chars(digits, digits + 20, static_cast<uint64_t>(whole), 16).ptr;
                std::string hex = PadLeft({digits, end}, ParseInt(pattern.substr(1)).value_or(1), '0');
                out += pattern[0] == 'X' ? ToUpper(hex) : hex;
            } else {
                WriteNumber(out, kind == Kind::Whole ? Decimal(whole) : Decimal(static_cast<uint64_t>(whole)), pattern,
                            true);
            }
            break;
        case Kind::Float:
        case Kind::Double:
            // Infinity and NaN have no digits to lay out, so they ignore the pattern. A float is
            // narrowed back first, or 0.1f would show the digits of its double,
            // 0.10000000149011612.
            if (plain || !std::isfinite(fraction))
                out += kind == Kind::Float ? ToText(static_cast<float>(fraction)) : ToText(fraction);
            else
                WriteNumber(out, kind == Kind::Float ? Decimal(static_cast<float>(fraction)) : Decimal(fraction),
                            pattern, false);
            break;
    }
}

// Of "1.2M" it is any large one.
static double AmountOf(const FormatArg& number) {
    // Reads back what the player is shown, without sign and group separators, so that the word
    // form fits the written number. What doesn't parse counts as a million.
    std::string text;
    number.Write(text, "");
    return std::abs(ParseDouble(Replace(text, Amounts.group, "")).value_or(1'000'000));
}

std::string FormatArgs(std::string_view pattern, const FormatArg* args, size_t count) {
    std::string out;
    out.reserve(pattern.size() + count * 8);
    // Throws, and the code after each check relies on that when it reads `*index` and `*width`.
    auto fail = [&](const char* why) { throw Error(std::string(why) + " in \"" + std::string(pattern) + "\""); };
    for (size_t i = 0; i < pattern.size(); i++) {
        char c = pattern[i];
        if (c != '{' && c != '}') {
            out += c;
            continue;
        }
        // A doubled brace stands for a single one.
        if (i + 1 < pattern.size() && pattern[i + 1] == c) {
            out += c;
            i++;
            continue;
        }
        size_t end = pattern.find('}', i);
        if (c == '}' || end == pattern.npos) fail("Stray brace");
        std::string_view inside = pattern.substr(i + 1, end - i - 1);
        // "{0|# coin|# coins}" picks a word form by the amount. It is looked for before colon and
        // comma, so the forms may contain both.
        if (size_t bar = inside.find('|'); bar != inside.npos) {
            std::optional<int> index = ParseInt(inside.substr(0, bar));
            if (!index || *index < 0) fail("Stray brace");
            if (static_cast<size_t>(*index) >= count) fail("Missing argument");
            List<std::string> forms = Split(inside.substr(bar + 1), '|');
            std::string amount;
            args[*index].Write(amount, "");
            // If the language asks for a form beyond those given, the last one is used. Each "#"
            // in it becomes the number.
            out += Replace(forms[std::min(Amounts.form(AmountOf(args[*index])), forms.Count() - 1)], "#", amount);
            i = end;
            continue;
        }
        size_t colon = inside.find(':');
        std::string_view form = colon == inside.npos ? std::string_view() : inside.substr(colon + 1);
        // The format is cut off first, so that a comma in it, as in "{0:#,##0}", isn't taken for a
        // width.
        inside = inside.substr(0, colon);
        size_t comma = inside.find(',');
        std::optional<int> index = ParseInt(inside.substr(0, comma));
        std::optional<int> width = comma == inside.npos ? 0 : ParseInt(inside.substr(comma + 1));
        // The limit keeps a mistyped width from filling the text with spaces.
        if (!index || *index < 0 || !width || *width < -1000 || *width > 1000) fail("Stray brace");
        if (static_cast<size_t>(*index) >= count) fail("Missing argument");
        size_t start = out.size();
        args[*index].Write(out, form);
        // Measures only what this argument wrote. A positive width puts the spaces before it, a
        // negative one after: "ab" gives "   ab" for 5 and "ab   " for -5. Longer text is not cut.
        int missing = std::abs(*width) - (*width ? Length16(std::string_view(out).substr(start)) : 0);
        if (missing > 0) out.insert(*width > 0 ? start : out.size(), missing, ' ');
        i = end;
    }
    return out;
}

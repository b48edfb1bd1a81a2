#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "base/List.h"

// Texts are UTF-8. What players see counted or cut is counted in UTF-16 units, as the server and the phones do:
// most characters are one unit, emoji and rare ones are a pair. Broken bytes read as U+FFFD, one by one.

int Length16(std::string_view text);
// `count` units from `start` on; both are kept inside the text, and a pair is never cut: it is left out whole.
std::string Cut16(std::string_view text, int start, int count = INT32_MAX);
std::string Reverse(std::string_view text);  // pairs stay pairs
std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view units);  // a lone half becomes U+FFFD

// Reads the code point at `position` and moves past it; `position` must be inside the text.
char32_t NextCodePoint(std::string_view text, size_t& position);
std::u32string CodePoints(std::string_view text);
void AppendCodePoint(std::string& text, char32_t point);

List<std::string> Split(std::string_view text, char separator, bool dropEmpty = false);
List<std::string> Split(std::string_view text, std::string_view separator, bool dropEmpty = false);
template <class Texts>
std::string Join(std::string_view separator, const Texts& texts) {
    std::string result;
    bool first = true;
    for (const auto& text : texts) {
        if (!first) result += separator;
        first = false;
        result += text;
    }
    return result;
}
std::string Trim(std::string_view text);  // white space at both ends
std::string TrimStart(std::string_view text, std::string_view characters = " \t\r\n");
std::string TrimEnd(std::string_view text, std::string_view characters = " \t\r\n");
std::string Replace(std::string_view text, std::string_view from,
                    std::string_view to);  // every one; an empty `from` none
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);
std::string ToTitleCase(std::string_view text);  // each word's first letter large, the rest small
std::string PadLeft(std::string_view text, int length, char filler = ' ');
inline bool StartsWith(std::string_view text, std::string_view start) { return text.starts_with(start); }
inline bool EndsWith(std::string_view text, std::string_view end) { return text.ends_with(end); }
inline bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }
bool IsBlank(std::string_view text);  // empty or white space only
bool EqualIgnoringCase(std::string_view a, std::string_view b);
bool ContainsIgnoringCase(std::string_view text, std::string_view part);

// The order in which lists of names are shown: signs, digits, then letters without regard to case or accent;
// on a tie the plain letter first, then the lower case. Negative, 0 or positive.
int CompareTexts(std::string_view a, std::string_view b);
inline bool TextLess(std::string_view a, std::string_view b) { return CompareTexts(a, b) < 0; }

// Numbers out of texts. White space around and a sign are fine; "12.5" is no whole number, and neither is
// one beyond its range. Fractions may have an exponent and "," between the thousands.
std::optional<int> ParseInt(std::string_view text);
std::optional<int64_t> ParseLong(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);

// The shortest text that reads back as the same number, with "." as point and without an exponent from
// 0.00001 up to a quadrillion.
std::string ToText(int value);
std::string ToText(int64_t value);
std::string ToText(uint64_t value);
std::string ToText(float value);
std::string ToText(double value);

std::string EnumText(const std::type_info& type, int64_t value);

// One argument of `Format`. It only looks at what it is given, so it lives as long as the call.
class FormatArg {
public:
    FormatArg(bool value) : kind(Kind::Bool), whole(value) {}
    FormatArg(char value) : kind(Kind::Character), whole(value) {}
    FormatArg(int value) : kind(Kind::Whole), whole(value) {}
    FormatArg(long value) : kind(Kind::Whole), whole(value) {}
    FormatArg(long long value) : kind(Kind::Whole), whole(value) {}
    FormatArg(unsigned value) : kind(Kind::Whole), whole(value) {}
    FormatArg(unsigned long value) : kind(Kind::Unsigned), whole(static_cast<int64_t>(value)) {}
    FormatArg(unsigned long long value) : kind(Kind::Unsigned), whole(static_cast<int64_t>(value)) {}
    FormatArg(float value) : kind(Kind::Float), fraction(value) {}
    FormatArg(double value) : kind(Kind::Double), fraction(value) {}
    FormatArg(std::string_view value) : kind(Kind::Text), text(value) {}
    FormatArg(const std::string& value) : kind(Kind::Text), text(value) {}
    FormatArg(const char* value) : kind(Kind::Text), text(value ? value : "") {}
    // Anything that knows how to write itself in a pattern: `std::string Format(std::string_view) const`.
    template <class T>
    requires requires(const T& value) { value.Format(std::string_view()); }
    FormatArg(const T& value)
        : kind(Kind::Other), object(&value), write([](const void* self, std::string_view pattern) {
              return std::string(static_cast<const T*>(self)->Format(pattern));
          }) {}

    // Enumerations show their value's name.
    template <class E>
    requires std::is_enum_v<E> FormatArg(const E& value)
        : kind(Kind::Other), object(&value), write([](const void* self, std::string_view) {
              return EnumText(typeid(E), static_cast<int64_t>(*static_cast<const E*>(self)));
          }) {}

    void Write(std::string& out, std::string_view pattern) const;

private:
    enum class Kind : uint8_t { Bool, Character, Whole, Unsigned, Float, Double, Text, Other };
    Kind kind;
    union {
        int64_t whole = 0;
        double fraction;
        const void* object;
    };
    std::string_view text;
    std::string (*write)(const void*, std::string_view) = nullptr;
};

// "{0} of {1:#,0}": numbers in the en-US form, halves away from zero as read on the number's shortest text.
// Forms: D2, X2, F1, N2, P0, and patterns of 0 # . , % with text around them; {0,5} pads on the left, {0,-5} on
// the right; {{ and }} are braces. A missing argument or a stray brace fails.
std::string FormatArgs(std::string_view pattern, const FormatArg* args, size_t count);
inline std::string Format(std::string_view pattern) { return FormatArgs(pattern, nullptr, 0); }
template <class... Args>
std::string Format(std::string_view pattern, const Args&... args) {
    const FormatArg list[] = {FormatArg(args)...};
    return FormatArgs(pattern, list, sizeof...(Args));
}
// The same with a list whose length is only known at run time.
template <class Texts>
std::string FormatTexts(std::string_view pattern, const Texts& texts) {
    std::vector<FormatArg> args(texts.begin(), texts.end());
    return FormatArgs(pattern, args.data(), args.size());
}

/*
 * Fixes the behaviour of the text functions by example: literal inputs go in and exact results are
 * compared, so these values are what callers may rely on. Where many inputs share one rule they
 * sit in a table that a loop walks, and several loops print the entry that failed. The tests share
 * one piece of state, the global `Amounts`: the test that changes it must put it back, or tests
 * after it would format with the wrong marks.
 */
#include "base/Text.h"

#include <gtest/gtest.h>

#include <climits>

#include "base/Amounts.h"
#include "base/Error.h"

TEST(Text, CountsAndCutsInUtf16UnitsWithoutBreakingPairs) {
    // The units are 1 + 1 + 1 + 2 + 1 = 6, while the same text takes 11 bytes in UTF-8.
    std::string text = "aЖ€😀b";
    EXPECT_EQ(Length16(text), 6);
    EXPECT_EQ(Cut16(text, 0, 3), "aЖ€");
    EXPECT_EQ(Cut16(text, 0, 4), "aЖ€");  // half of the pair stays out
    EXPECT_EQ(Cut16(text, 3, 2), "😀");
    EXPECT_EQ(Cut16(text, 4), "b");
    // The count starts at the given -2, so units -2, -1 and 0 are asked for and only "a" exists.
    EXPECT_EQ(Cut16(text, -2, 3), "a");
    EXPECT_EQ(Reverse(text), "b😀€Жa");
    EXPECT_EQ(FromUtf16(ToUtf16(text)), text);
    EXPECT_EQ(FromUtf16(std::u16string{u'a', char16_t(0xD83D), u'b'}), "a\uFFFDb");
}

TEST(Text, ReadsBrokenBytesAsReplacementCharacters) {
    // The last two begin longer sequences that "a" can't continue, so "a" must survive as a
    // character of its own.
    const char* broken[] = {"\x80", "\xC0", "\xFF", "\xE2", "\xF0"};
    for (const char* bytes : broken) EXPECT_EQ(CodePoints(std::string(bytes) + "a"), U"\uFFFDa");
    EXPECT_EQ(CodePoints("\xED\xA0\x80").size(), 3u);         // half a pair
    EXPECT_EQ(CodePoints("\xC1\x81")[0], U'\uFFFD');          // an overlong "A"
    EXPECT_EQ(CodePoints("\xF4\x90\x80\x80")[0], U'\uFFFD');  // beyond the last code point
}

TEST(Text, SplitsJoinsTrimsAndReplaces) {
    EXPECT_EQ(Split(",a,,b", ','), (List<std::string>{"", "a", "", "b"}));
    EXPECT_EQ(Split(",a,,b", ',', true), (List<std::string>{"a", "b"}));
    EXPECT_EQ(Split("", ','), List<std::string>{""});
    EXPECT_EQ(Split("a--b", "--"), (List<std::string>{"a", "b"}));
    EXPECT_EQ(Split("ab", ""), List<std::string>{"ab"});
    EXPECT_EQ(Join(", ", List<std::string>{"", "a", "b"}), ", a, b");
    EXPECT_EQ(Trim(" \t\u00A0a b\u3000\n"), "a b");
    EXPECT_EQ(Trim("  "), "");
    EXPECT_EQ(TrimEnd("1.500", "0"), "1.5");
    // What was put in isn't searched again, or this would never end.
    EXPECT_EQ(Replace("aXbXX", "X", "XX"), "aXXbXXXX");
    EXPECT_EQ(Replace("ab", "", "x"), "ab");
}

TEST(Text, ChangesCaseInEveryScript) {
    EXPECT_EQ(ToUpper("straße жук éa"), "STRAßE ЖУК ÉA");
    EXPECT_EQ(ToLower("ÀЖΩ I"), "àжω i");
    // A digit doesn't use up a word's capital, so "2nd" gets it at the n, while the y of "x2y"
    // comes after a letter and stays small.
    EXPECT_EQ(ToTitleCase("don't STOP well-known élan 2nd x2y"), "Don't Stop Well-Known Élan 2Nd X2y");
    EXPECT_TRUE(EqualIgnoringCase("ЖуК", "жУк"));
    EXPECT_FALSE(EqualIgnoringCase("a", "ab"));
    EXPECT_TRUE(ContainsIgnoringCase("The Boss", "bOS"));
}

TEST(Text, OrdersNamesAsListsShowThem) {
    const char* sorted[] = {"", "_x", "10", "2", "a", "A", "á", "ab", "Ab", "AB", "b", "Z", "ź", "Ж"};
    // Each pair is tried both ways and each text against itself, which must not count as less.
    for (size_t i = 0; i < std::size(sorted); i++)
        for (size_t j = 0; j < std::size(sorted); j++)
            EXPECT_EQ(CompareTexts(sorted[i], sorted[j]) < 0, i < j) << sorted[i] << " / " << sorted[j];
}

TEST(Text, ParsesNumbersTolerantly) {
    EXPECT_EQ(ParseInt(" +12 "), 12);
    EXPECT_EQ(ParseInt("-2147483648"), INT_MIN);
    for (const char* text : {"", " ", "12.5", "2147483648", "1a", "+-1", "-", "0x1", "1 2"})
        EXPECT_FALSE(ParseInt(text)) << text;
    EXPECT_EQ(ParseLong("9223372036854775807"), INT64_MAX);
    EXPECT_EQ(ParseDouble("1,234.5"), 1234.5);
    EXPECT_EQ(ParseFloat("-.5e1"), -5);
    for (const char* text : {"", ",5", "1.2,3", "1.2.3", "nan", "inf", "1e999", "--1"})
        EXPECT_FALSE(ParseDouble(text)) << text;
}

TEST(Text, WritesTheShortestNumberThatReadsBack) {
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(0.1 + 0.2), "0.30000000000000004");
    EXPECT_EQ(ToText(1.7e12), "1700000000000");
    EXPECT_EQ(ToText(16777216.0f), "16777216");
    EXPECT_EQ(ToText(0.00001), "0.00001");
    EXPECT_EQ(ToText(-0.0), "0");
    EXPECT_EQ(ToText(1e300), "1E+300");
}

TEST(Text, FormatsNumbers) {
    struct Case {
        const char* pattern;
        double value;
        const char* text;
    };
    // Rounding works on the shortest text: the double nearest to 1.005 lies a little below it, yet
    // gives 1.01.
    const Case cases[] = {
        {"{0:0.0}", 2.25, "2.3"},
        {"{0:0.00}", 1.005, "1.01"},
        {"{0:0.#}", 12, "12"},
        {"{0:0.##}", -0.001, "0"},
        {"{0:0.###}", 0.12345, "0.123"},
        {"{0:0.}", 7.5, "8"},
        {"{0:#,0}", 1234567, "1,234,567"},
        {"{0:#,0}", 0, "0"},
        {"{0:#,0}", -999.5, "-1,000"},
        {"{0:#.##}", 0.5, ".5"},
        {"{0:#.##}", 0, ""},
        {"{0:N2}", 12345.678, "12,345.68"},
        {"{0:F0}", 0.5, "1"},
        {"{0:F2}", 1e-9, "0.00"},
        {"{0:F1}", 99.95, "100.0"},
        {"{0:P0}", 0.05 + 0.1, "15%"},
        {"{0:0.##%}", 0.12345, "12.35%"},
        {"{0:0000.000}", 3.14159, "0003.142"},
        {"{0:0.0}s", 0.04, "0.0s"},
        {"{0:+0}", 5, "+5"},
        {"{0:F2}", 1e17, "100000000000000000.00"},
        {"{0:'#'0}", 5, "#5"},
        {"{0}", 0.5, "0.5"},
    };
    for (const Case& c : cases) EXPECT_EQ(Format(c.pattern, c.value), c.text) << c.pattern << " " << c.value;
    EXPECT_EQ(Format("{0:0.00}", 0.145f), "0.15");
    EXPECT_EQ(Format("{0:D2}:{1:00}:{2:D2}", 5, 7, 123), "05:07:123");
    EXPECT_EQ(Format("{0:D2}", -5), "-05");
    // The magnitude of INT64_MIN doesn't fit an int64_t, so negating it first would overflow.
    EXPECT_EQ(Format("{0:#,0}|{0}", INT64_MIN), "-9,223,372,036,854,775,808|-9223372036854775808");
    EXPECT_EQ(Format("{0:X2}", 10), "0A");
}

TEST(Text, SpeaksOfAmountsAsTheLanguageDoes) {
    const char* found = "{0} {0|stone|stones}";
    EXPECT_EQ(Format(found, 1), "1 stone");
    EXPECT_EQ(Format(found, "1,001"), "1,001 stones");
    EXPECT_EQ(Format(found, "1.2M"), "1.2M stones");
    EXPECT_EQ(Format("{0|one stone|# stones} here", 1) + Format(", {0|one|#}", "2k"), "one stone here, 2k");
    AmountStyle english = Amounts;
    // 9 is beyond the three forms given, so the last one has to be taken.
    Amounts = AmountStyle{".", ",", [](double amount) { return amount < 3 ? int(amount) : 9; }};
    EXPECT_EQ(Format("{0:#,0.0} {0|none|one|two}", 1234.5), "1.234,5 two") << "the last form is for all others, too";
    EXPECT_EQ(Format("{0}", 1234.5), "1234.5") << "programs read it";
    // A failed EXPECT_EQ doesn't leave the test, so the English style comes back then as well.
    Amounts = english;
}

TEST(Text, FormatsTextsAndFindsFaultyPatterns) {
    EXPECT_EQ(Format("{{{1}{0}}} {2}", "a", std::string("b"), true), "{ba} True");
    // Ж is two bytes but one character, so three blanks fill it up to 4.
    EXPECT_EQ(Format("[{0,4}|{0,-4}]", "Ж"), "[   Ж|Ж   ]");
    EXPECT_EQ(FormatTexts("{1}-{0}", List<std::string>{"a", "b"}), "b-a");
    // "{0:D2}" is here because 1.5 is no whole number, and "{1|a|b}" because there is only one
    // argument.
    for (const char* pattern :
         {"{1}", "{", "}", "{0", "a } b", "{x}", "{-1}", "{}", "{0:Q}", "{0:0 0}", "{0:D2}", "{1|a|b}", "{x|a}"})
        EXPECT_THROW(Format(pattern, 1.5), Error) << pattern;
}

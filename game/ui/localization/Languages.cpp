#include "game/ui/localization/Languages.h"

#include "base/Amounts.h"
#include "engine/text/Writing.h"
#include "game/Game.h"

// ---- The forms of a word beside an amount, in the order in which texts name them -----------------------------------

// One, and all others.
static int Two(double amount) { return amount == 1 ? 0 : 1; }
// The same, but nothing and a part of one count as one.
static int TwoFromTwoOn(double amount) { return amount < 2 ? 0 : 1; }
// 1 камень, 2 камня, 5 камней. 21 is like 1, but 11 like 5; a fraction goes with the second.
static int Slavic(double amount) {
    if (amount != std::floor(amount)) return 1;
    int last = int(std::fmod(amount, 10)), lastTwo = int(std::fmod(amount, 100));
    if (lastTwo >= 11 && lastTwo <= 14) return 2;
    return last == 1 ? 0 : last >= 2 && last <= 4 ? 1 : 2;
}
// One, two, from three to ten, from eleven on, and full hundreds.
static int Arabic(double amount) {
    int lastTwo = int(std::fmod(amount, 100));
    return amount == 1 ? 0 : amount == 2 ? 1 : lastTwo >= 3 && lastTwo <= 10 ? 2 : lastTwo >= 11 ? 3 : 4;
}

// ---- The languages -------------------------------------------------------------------------------------------------

static constexpr const char* Space = "\u00A0";  // no line breaks there

struct Ways {
    AmountStyle amounts;
    const char* typeface = "";
};
// Who isn't here writes as English does.
static const Map<std::string, Ways> ways{{"DE", {{".", ",", Two}}},
                                         {"FR", {{Space, ",", TwoFromTwoOn}}},
                                         {"VI", {{".", ",", Two}, "Sans"}},
                                         {"PT_BR", {{".", ",", TwoFromTwoOn}}},
                                         {"HI", {{",", ".", TwoFromTwoOn, 2, {1e3, 1e5, 1e7, 1e9}}}},
                                         {"JA", {{",", ".", Two, 3, {1e4, 1e8, 1e12, 1e16}}}},
                                         {"KO", {{",", ".", Two, 3, {1e4, 1e8, 1e12, 1e16}}}},
                                         {"zh-Hans", {{",", ".", Two, 3, {1e4, 1e8, 1e12, 1e16}}}},
                                         {"RU", {{Space, ",", Slavic}, "Sans"}},
                                         {"ID", {{".", ",", Two}}},
                                         {"NL", {{".", ",", Two}}},
                                         {"TR", {{".", ",", Two}}},
                                         {"AR", {{",", ".", Arabic}}}};

void Speak(const std::string& code) {
    Ways own = ways.Get(code, {});
    Amounts = own.amounts;
    engine::Writing::Language = Replace(ToLower(code), "_", "-");
    engine::Writing::Typeface = engine::Font::Find(own.typeface);
}

std::string Named(const std::string& name, const std::string& value, const std::string& between) {
    bool isFrench = engine::Writing::Language == "fr";  // leaves room before the colon
    // Screens aren't mirrored: what stands behind the name is read before it.
    if (engine::Writing::Language == "ar") return value.empty() ? name : value + between + ":" + name;
    return name + (isFrench ? "\u00A0:" : ":") + (value.empty() ? "" : between + value);
}

std::string Beside(const std::string& first, const std::string& second, const std::string& between) {
    return engine::Writing::Language == "ar" ? second + between + first : first + between + second;
}

std::string Capitals(const std::string& words) {
    return ToUpper(engine::Writing::Language == "tr" ? Replace(words, "i", "İ") : words);
}

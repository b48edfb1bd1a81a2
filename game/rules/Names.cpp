/*
 * Rebuilds a typed name code point by code point, leaving out invisible signs and angle brackets
 * and turning two wide or fixed spaces into ordinary ones.
 */
#include "game/rules/Names.h"

// Both ends of a range belong to it.
static bool IsSeen(char32_t c) {
    static constexpr std::pair<char32_t, char32_t> unseen[] = {
        {0x80, 0xA0},     {0xAD, 0xAD},     {0x34F, 0x34F},   {0x61C, 0x61C},   {0x115F, 0x1160}, {0x17B4, 0x17B5},
        {0x180B, 0x180F}, {0x2000, 0x200F}, {0x2028, 0x202F}, {0x205F, 0x206F}, {0x2800, 0x2800}, {0x3000, 0x3000},
        {0x3164, 0x3164}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFD}, {0xE0000, 0xE0FFF}};
    return std::none_of(std::begin(unseen), std::end(unseen), [&](auto& r) { return c >= r.first && c <= r.second; });
}

std::string Rules::PlainName(const std::string& typed) {
    std::string plain;
    // The two spaces must be tested first: they lie within the unseen ranges and would otherwise
    // vanish, joining the words around them.
    for (char32_t c : CodePoints(typed))
        if (c == 0xA0 || c == 0x3000)
            plain += ' ';  // the space bar of some keyboards
        else if (IsSeen(c) && c != '<' && c != '>')
            AppendCodePoint(plain, c);
    return plain;
}

/*
 * Translates, tidies and colours text, and converts colours to and from hexadecimal.
 */
#include "game/core/util/TextHelpers.h"

#include "game/ui/localization/Words.h"

std::string StringExtensions::Translate(const std::string& key, const List<std::string>& arguments) {
    return WordsWith(key, std::vector<FormatArg>(arguments.begin(), arguments.end()));
}

std::string StringExtension::ReduceWhitespace(const std::string& text) {
    std::string reduced;
    bool wasBlank = false;
    for (char32_t point : CodePoints(text)) {
        std::string character;
        AppendCodePoint(character, point);
        bool isBlank = IsBlank(character);
        // The first blank of a run stays as it is, even at the start of the text; those after it
        // are dropped.
        if (!isBlank || !wasBlank) reduced += character;
        wasBlank = isBlank;
    }
    return reduced;
}

std::string RichTextUtility::GetColoredText(const std::string& text, const Color& color) {
    return "<color=#" + ColorUtility::ColorToHex(color) + ">" + text + "</color>";
}

std::string ColorUtility::ColorToHex(const Color32& color) {
    return Format("{0:X2}{1:X2}{2:X2}", int(color.r), int(color.g), int(color.b));
}

// Only the first six characters are read, so an alpha written after them is ignored.
Color ColorUtility::HexToColor(const std::string& text) { return Color::Parse(text.substr(0, 6)); }

// Each cast keeps the lowest 8 bits: 0xFFD257 gives 255, 210 and 87.
Color32 ColorUtility::HexToColor(int rgb) { return {uint8_t(rgb >> 16), uint8_t(rgb >> 8), uint8_t(rgb)}; }

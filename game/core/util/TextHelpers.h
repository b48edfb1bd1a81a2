/*
 * Offers static helpers that translate and tidy text, fill labels and turn colours into hex digits
 * and back.
 */
#pragma once
#include "game/Game.h"

struct StringExtensions {
    static std::string Translate(const std::string& key, const List<std::string>& arguments = {});
};

struct StringExtension {
    static std::string ReduceWhitespace(const std::string& text);  // of each run only the first character stays
};

struct TextLabelExtensions {
    static void SetText(Ptr<Label> label, int value) { label->SetText(value); }
};

struct RichTextUtility {
    static std::string GetColoredText(const std::string& text, const Color& color);
};

struct ColorUtility {
    // Rounds the way through Color32, whose overload below writes the digits.
    static std::string ColorToHex(const Color& color) { return ColorToHex(Color32(color)); }
    static std::string ColorToHex(const Color32& color);  // "RRGGBB"
    static Color HexToColor(const std::string& text);     // without "#"
    // Takes the channels from one number: 0xFF8000 has red 255, green 128 and blue 0.
    static Color32 HexToColor(int rgb);                   // 0xRRGGBB
    static Color SetAlpha(const Color& color, float alpha) { return color.WithAlpha(alpha); }
};

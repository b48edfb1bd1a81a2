/*
 * Checks text layout by comparing measurements with one another, so the exact widths of a font
 * need not be known. The cases set a short text and look at its width, its line count, or the
 * place, color and atlas rectangle of its glyphs. Boxes to break lines in are made from the
 * preferred width of a part of the text, often plus 1 for room. Shaping of Arabic, fallback fonts,
 * links and caret places are covered as well.
 */
#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

#include "engine/text/Writing.h"

using namespace engine;

namespace {
const TextStyle plain{.size = 20};
float Wide(const std::string& text, TextStyle style = plain) { return TextLayout::PreferredWidth(text, style); }
}  // namespace

TEST(TextLayout, TagsAreReadAndTheRestIsShown) {
    // A tag must add no width, be it quoted, left open to the end of the text or closed without
    // having been opened. A sprite number without a picture takes no room either.
    const struct {
        const char *text, *same;
    } widths[] = {
        {"<color=#FF8800>gold</color>", "gold"},
        {"<color=\"red\">gold", "gold"},
        {"<color=#FF880080>go<alpha=#40>ld", "gold"},
        {"<nobr>a b</nobr>", "a b"},
        {"<size=100%>gold</size>", "gold"},
        {"<link=\"http://a.b\">gold</link>", "gold"},
        {"gold<sprite=99>", "gold"},
        {"gold</b></color>", "gold"},
    };
    for (auto& each : widths) EXPECT_FLOAT_EQ(Wide(each.text), Wide(each.same)) << each.text;
    // Were "< 3 >" swallowed as a tag, just "2  1" would be left, so the text has to be wider than
    // that.
    EXPECT_GT(Wide("2 < 3 > 1"), Wide("2  1"));  // no tags
    EXPECT_GT(Wide("<cash>"), Wide("cash"));
    // From the base size 20, both 200% and +20 come to 40, which doubles the width.
    EXPECT_NEAR(Wide("<size=200%>gold"), 2 * Wide("gold"), 0.01f);
    EXPECT_NEAR(Wide("<size=+20>gold"), 2 * Wide("gold"), 0.01f);
    EXPECT_EQ(TextLayout("a<br>b\nc", plain).Lines(), 3);
    EXPECT_EQ(WithoutTags("<b>Ana</b> <3"), "Ana <3");

    // The game's own pictures, as its texts name them.
    EXPECT_GT(Wide("gold <sprite=\"resources\"  name=\"cash\">"), Wide("gold "));
    EXPECT_GT(Wide("gold <sprite index=2>"), Wide("gold "));

    // Closing tags undo one step each: </alpha> goes back to full red, </color> to the white of
    // the style. 0x80 is 128 of 255, about 0.502, hence the tolerance.
    TextLayout colored("a<color=#FF0000>b<alpha=#80>c</alpha>d</color>e", plain);
    ASSERT_EQ(colored.Glyphs().size(), 5u);
    EXPECT_EQ(colored.Glyphs()[1].above, Color::Red);
    EXPECT_NEAR(colored.Glyphs()[2].above.a, 0.5f, 0.01f);
    EXPECT_EQ(colored.Glyphs()[3].above, Color::Red);
    EXPECT_EQ(colored.Glyphs()[4].above, Color::White);
}

TEST(TextLayout, LinesBreakWhereTheyMay) {
    float word = Wide("gathering");
    EXPECT_EQ(TextLayout("gathering gathering", plain, word + 1).Lines(), 2);
    EXPECT_EQ(TextLayout("gathering", plain, word).Lines(), 1);  // a label as wide as its text
    // A single word wider than the box is broken inside.
    EXPECT_EQ(TextLayout("gathering", plain, word * 0.6f).Lines(), 2);
    EXPECT_EQ(TextLayout("欢迎回家一起", plain, Wide("欢迎回") + 1).Lines(), 2);
    // Three characters fit and the fourth is the full stop, so the third moves down with it. Glyph
    // 2 then stands below glyph 1, and y counts upwards.
    TextLayout stop("欢迎回。家一", plain, Wide("欢迎回") + 1);  // no line starts with a full stop
    EXPECT_LT(stop.Glyphs()[2].rect.y, stop.Glyphs()[1].rect.y - 10);
    // A soft hyphen shows only where the line breaks.
    EXPECT_FLOAT_EQ(Wide("gath\u00ADering"), Wide("gath") + Wide("ering"));
    TextLayout broken("gath\u00ADering", plain, word * 0.8f);
    EXPECT_EQ(broken.Lines(), 2);
    // Nine letters and the hyphen at the break; without a break the nine letters alone.
    EXPECT_EQ(broken.Glyphs().size(), 10u);
    EXPECT_EQ(TextLayout("gath\u00ADering", plain, word * 2).Glyphs().size(), 9u);

    TextStyle dots = plain;
    dots.overflow = TextOverflow::Ellipsis;
    // A height of 26 has room for one line of size 20, so the second word has to be cut within.
    TextLayout cut("gathering gathering gathering", dots, word * 1.5f, 26);
    EXPECT_TRUE(cut.WasCut());
    EXPECT_EQ(cut.Lines(), 1);
    EXPECT_LE(cut.Width(), word * 1.5f);
    EXPECT_GT(cut.Width(), word);  // the line is filled, not ended at the last word
    EXPECT_TRUE(TextLayout("gathering", dots, Wide("ga") / 2, 26).Glyphs().empty());  // no dots without a letter
    EXPECT_GT(TextLayout::PreferredHeight("a b c d e f g", plain, 20), 3 * TextLayout("a", plain).Height());
}

TEST(TextLayout, ArabicIsDrawnOnceInTheRightDirection) {
    const std::string raw = "مرحبا abc";
    // Raw letters: the engine turns and joins them itself.
    std::string shaped = ShapeRtl(raw);
    // The first character is the leftmost one, so the Latin word, stored last, comes first.
    EXPECT_TRUE(shaped.starts_with("abc ")) << shaped;
    // Lists the atlas rectangles from left to right as they stand on the screen. The order in
    // which the layout stores its glyphs and their exact positions drop out of the comparison.
    auto shapes = [](const std::string& text, bool rightToLeft) {
        TextStyle style = plain;
        style.rightToLeft = rightToLeft;
        std::vector<std::pair<float, Rect>> found;
        TextLayout layout(text, style);
        for (auto& glyph : layout.Glyphs()) found.emplace_back(glyph.rect.x, glyph.uv);
        std::sort(found.begin(), found.end(), [](auto& a, auto& b) { return a.first < b.first; });
        std::vector<Rect> order;
        for (auto& [x, uv] : found) order.push_back(uv);
        return order;
    };
    // Prepared text: as stored without the flag, from the right end backwards with it.
    std::u32string codes;
    // Decodes UTF-8 of up to three bytes, which is enough for this text. The bytes D9 85 give 25
    // << 6 | 5 = 0x645.
    for (size_t at = 0; at < shaped.size();) {
        int length = uint8_t(shaped[at]) < 0x80 ? 1 : uint8_t(shaped[at]) < 0xE0 ? 2 : 3;
        codes += char32_t(length == 1   ? shaped[at]
                          : length == 2 ? (shaped[at] & 31) << 6 | (shaped[at + 1] & 63)
                                        : (shaped[at] & 15) << 12 | (shaped[at + 1] & 63) << 6 | (shaped[at + 2] & 63));
        at += size_t(length);
    }
    std::string reversed;
    // Cuts whole characters off the end, since turning single bytes around would break the longer
    // ones.
    for (size_t i = codes.size(), end = shaped.size(); i-- > 0;) {
        size_t length = codes[i] < 0x80 ? 1 : codes[i] < 0x800 ? 2 : 3;
        reversed += shaped.substr(end -= length, length);
    }
    EXPECT_EQ(shapes(shaped, false), shapes(reversed, true));
    EXPECT_EQ(shapes("abc", true), shapes("cba", false));
    EXPECT_EQ(shapes("(abc", true), shapes("cba(", false)) << "brackets stay as they are stored";
    // The stored text ends with ")", but the leftmost shape has to be "(": shaping mirrors
    // brackets, while the flag alone does not.
    EXPECT_EQ(shapes(ShapeRtl("مرحبا (1/1)"), false)[0], shapes("(", false)[0]);
    EXPECT_TRUE(ShapeRtl("<b>مرحبا</b>").starts_with(">b/<")) << "tags turn around with the text";
    // A number keeps its own order of digits when it moves to the right end.
    EXPECT_TRUE(ShapeRtl("12 مرحبا").ends_with("12"));
}

TEST(TextLayout, FallbackFontsAreAskedGlyphByGlyph) {
    // Despite its name this is a Thai face: it has U+0E01 but not the Cyrillic U+0416, which the
    // second font has.
    Ref<Font> latin = Font::Make("latin", {{400, "/usr/share/fonts/truetype/noto/NotoSansThai-Regular.ttf"}});
    Ref<Font> other = Font::Make("other", {{400, "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"}});
    EXPECT_EQ(latin->FontFor(0x416), latin.Get());  // nobody has it: no failure
    latin->fallbacks.Add(other);
    EXPECT_EQ(latin->FontFor(0x416), other.Get());
    EXPECT_EQ(latin->FontFor(0xE01), latin.Get());
    // A character hidden under another key is drawn by the fallback.
    int place = latin->FindIndex(0xE01);
    // The place is written back below, so it has to be a real one.
    ASSERT_GE(place, 0);
    latin->RemoveIndex(0xE01);
    latin->SetIndex(0xE01 | 0x80000000u, place);
    EXPECT_FALSE(latin->Has(0xE01));
    latin->SetIndex(0xE01, place);
    EXPECT_EQ(latin->FontFor(0xE01), latin.Get());
}

TEST(TextLayout, AWordStaysInOneTypefaceAndTogether) {
    // Equal atlas rectangles mean the same letter from the same typeface.
    auto letterOf = [](const std::string& text, size_t number) { return TextLayout(text, plain).Glyphs()[number].uv; };
    EXPECT_EQ(letterOf("Vi\u1EC7t", 0), letterOf("V\u1EC7", 0));
    EXPECT_NE(letterOf("Vi\u1EC7t", 0), letterOf("Vit", 0)) << "the type lacks the third letter";
    // A space makes no glyph, so the V is number 1.
    EXPECT_EQ(letterOf("\u1EC7 V", 1), letterOf("V", 0)) << "the next word has all of its own";

    // Japanese lines begin with no small letter, Korean ones with a word.
    TextLayout shop("お店ショップ", plain, Wide("お店ショ") + 1);
    EXPECT_LT(shop.Glyphs()[2].rect.y, shop.Glyphs()[1].rect.y - 10);
    // One letter of the second word would still fit, but the break goes to the space, which
    // doesn't count in the width.
    EXPECT_EQ(TextLayout("가나 다라", plain, Wide("가나 다") + 1).Width(), Wide("가나"));
    Writing::Language = "ja";  // and where possible with a phrase
    EXPECT_EQ(TextLayout("この島には計画が必要", plain, Wide("この島には計画が必") + 1).Width(),
              Wide("この島には計画が"));
    // The language is shared by the whole process and would change the line breaks of later tests.
    Writing::Language = "";
}

TEST(TextLayout, LinksAndCaretsAreFound) {
    TextLayout text("go <link=\"https://velmo.example\">there</link> now", plain);
    EXPECT_EQ(text.LinkAt({Wide("go th"), 10}), "https://velmo.example");
    EXPECT_EQ(text.LinkAt({1, 10}), "");
    TextLayout line("ab\ncd", plain);
    EXPECT_NEAR(line.Caret(1).x, Wide("a"), 0.5f);
    // Index 2 is the end of the first line, before the line feed, and index 3 the start of the
    // second.
    EXPECT_LT(line.Caret(3).y, line.Caret(2).y);
    EXPECT_EQ(line.IndexAt({1000, 1}), 5);
}

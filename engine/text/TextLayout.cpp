/*
 * Turns a UTF-8 text with tags into placed glyphs, lines, links and caret stops. TextSetter works
 * in fixed steps, each reading what the one before has filled: Read makes items with their looks,
 * Shape makes pieces and their glyphs, Break and Cut make rows of pieces, and Place writes them
 * into the TextLayout. Pieces stay in reading order until PlaceRow turns them for display, so
 * breaking and measuring needn't know directions. ShapeRtl stands apart: it joins and reorders
 * right-to-left text beforehand, and the setter knows such text by its presentation forms.
 */
#include "engine/text/TextLayout.h"

#include <fribidi.h>
#include <hb.h>

#include <algorithm>
#include <charconv>
#include <cstring>

#include "base/Fraction.h"
#include "engine/text/FontFace.h"
#include "engine/text/Writing.h"

namespace engine {
namespace {

// Reads one character and moves `at` past it, by one byte at least, so loops over broken text
// still end. What isn't valid UTF-8 gives U+FFFD. `at` has to be inside the text.
uint32_t NextCode(std::string_view text, size_t& at) {
    uint8_t first = uint8_t(text[at++]);
    if (first < 0x80) return first;
    // How many bytes follow. 0x80 to 0xBF can't begin a character, and 0xC0 and 0xC1 could only
    // begin one written longer than needed.
    int more = first >= 0xF0 && first < 0xF8 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
    if (more == 0 || first >= 0xF8) return 0xFFFD;
    // The first byte keeps 5, 4 or 3 bits for 1, 2 or 3 more bytes. C3 A9 gives 3 << 6 | 0x29 =
    // 0xE9.
    uint32_t code = first & (0x3F >> more);
    for (int i = 0; i < more; i++) {
        // The byte that doesn't fit isn't consumed: the next call reads it as a beginning of its
        // own.
        if (at >= text.size() || (uint8_t(text[at]) & 0xC0) != 0x80) return 0xFFFD;
        code = code << 6 | (uint8_t(text[at++]) & 0x3F);
    }
    return code > 0x10FFFF || (code >= 0xD800 && code < 0xE000) ? 0xFFFD : code;
}

// The reverse of NextCode: 0xE9 becomes C3 A9. It checks nothing, so surrogates or codes above
// 0x10FFFF mustn't get here.
void AddCode(std::string& text, uint32_t code) {
    if (code < 0x80) {
        text += char(code);
    } else if (code < 0x800) {
        text += char(0xC0 | code >> 6);
        text += char(0x80 | (code & 0x3F));
    } else if (code < 0x10000) {
        text += char(0xE0 | code >> 12);
        text += char(0x80 | (code >> 6 & 0x3F));
        text += char(0x80 | (code & 0x3F));
    } else {
        text += char(0xF0 | code >> 18);
        text += char(0x80 | (code >> 12 & 0x3F));
        text += char(0x80 | (code >> 6 & 0x3F));
        text += char(0x80 | (code & 0x3F));
    }
}

// Hebrew and Arabic letters whose shape is already chosen. A text that has any is taken to be in
// visual order.
bool IsPresentationForm(uint32_t c) { return (c >= 0xFB1D && c <= 0xFDFF) || (c >= 0xFE70 && c <= 0xFEFE); }
// Or a sign like a heart, or what makes one of the letter before. Their spaces are too wide for words.
bool IsEmoji(uint32_t c) { return c >= 0x1F000 || (c >= 0x2190 && c <= 0x2BFF) || c == 0xFE0F || c == 0x20E3; }
// Letters as they are typed, in reading order. They alone make Shape ask FriBidi for directions.
bool IsRawRtl(uint32_t c) { return (c >= 0x0590 && c <= 0x08FF) || (c >= 0x10800 && c <= 0x10FFF); }
// The no-break space U+00A0 isn't among them, and U+2007 is taken out, so lines don't break there.
bool IsSpace(uint32_t c) { return c == ' ' || c == '\t' || c == 0x3000 || (c >= 0x2000 && c <= 0x200B && c != 0x2007); }
// Lines break after each of them; not so in Korean, which has words.
bool IsIdeograph(uint32_t c) {
    return (c >= 0x2E80 && c <= 0x9FFF) || (c >= 0xF900 && c <= 0xFAFF) || (c >= 0xFF00 && c <= 0xFF60) ||
           (c >= 0x20000 && c <= 0x3FFFF);
}
bool IsLatin(uint32_t c) {
    // `| 32` folds capitals onto small letters. Combining marks count too, so that a word written
    // with separate accents stays one word for UniteWords.
    return ((c | 32) >= 'a' && (c | 32) <= 'z') || (c >= 0xC0 && c <= 0x24F) || (c >= 0x300 && c <= 0x36F) ||
           (c >= 0x1E00 && c <= 0x1EFF);
}
// What no line starts, or ends, with: punctuation, and signs that belong to the one before.
bool IsClosing(uint32_t c) {
    // The limit comes before the cast: 0x1002C cut to 16 bits would pass for a comma.
    return c && c < 0x10000 &&
           std::u16string_view(
               u"、。，．：；？！）」』】〕〉》’”…・ー～％,.:;?!)]}%"
               u"々ゝゞヽヾぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ")
                   .find(char16_t(c)) != std::u16string_view::npos;
}
bool IsOpening(uint32_t c) {
    return c && c < 0x10000 &&
           std::u16string_view(u"（「『【〔〈《‘“([{").find(char16_t(c)) != std::u16string_view::npos;
}
// Between Japanese words there is no space. Most phrases end with Hiragana, or with punctuation.
bool EndsPhrase(uint32_t c, uint32_t next) {
    // In 私は学校 a phrase ends after は, as a Hiragana is followed by something else. Within a run of
    // Hiragana none does.
    auto isHiragana = [](uint32_t one) { return one >= 0x3041 && one <= 0x309F; };
    bool isPolite = c == 0x304A || c == 0x3054;  // belongs to what follows
    return c == 0x3001 || c == 0x3002 || c == 0xFF01 || c == 0xFF1F ||
           (isHiragana(c) && !isHiragana(next) && !isPolite);
}
// Signs that change the character before them, with the joiners and variation selectors. Shape
// keeps them in that character's font, since a change of font would tear them off.
bool IsMark(uint32_t c) {
    return (c >= 0x300 && c <= 0x36F) || (c >= 0x64B && c <= 0x65F) || (c >= 0xFE00 && c <= 0xFE0F) || c == 0x200D ||
           c == 0x200C;
}

struct NamedColor {
    const char* name;
    uint32_t rgb;
};
// Written in small letters, because ReadColor lowers the name before it compares.
const NamedColor NamedColors[] = {
    {"black", 0x000000},     {"blue", 0x0000FF},  {"green", 0x008000},   {"orange", 0xFF8000}, {"purple", 0xA020F0},
    {"red", 0xFF0000},       {"white", 0xFFFFFF}, {"yellow", 0xFFFF00},  {"grey", 0x808080},   {"gray", 0x808080},
    {"lightblue", 0xADD8E6}, {"cyan", 0x00FFFF},  {"magenta", 0xFF00FF}, {"lime", 0x00FF00},   {"brown", 0xA52A2A},
    {"silver", 0xC0C0C0},    {"teal", 0x008080},  {"navy", 0x000080},    {"maroon", 0x800000}, {"olive", 0x808000}};

// ASCII only, so the bytes of longer UTF-8 characters pass unchanged.
std::string Lower(std::string_view text) {
    std::string lower(text);
    for (char& c : lower)
        if (c >= 'A' && c <= 'Z') c = char(c + 32);
    return lower;
}

// Takes any number of spaces and quotes of either kind from both ends. The result still points
// into the caller's text.
std::string_view Unquoted(std::string_view text) {
    while (!text.empty() && (text.front() == ' ' || text.front() == '"' || text.front() == '\'')) text.remove_prefix(1);
    while (!text.empty() && (text.back() == ' ' || text.back() == '"' || text.back() == '\'')) text.remove_suffix(1);
    return text;
}

// A tag taken apart: <name=value key="value" …>. `length` 0: none starts here.
struct Tag {
    std::string name;
    // What follows the name directly, as "red" in <color=red>. Pairs with a key of their own go to
    // `more`.
    std::string value;
    std::vector<std::pair<std::string, std::string>> more;
    bool ends = false;
    size_t length = 0;

    std::string More(std::string_view key) const {
        for (auto& [name, value] : more)
            if (name == key) return value;
        return "";
    }
};

// Whatever isn't a whole, known tag comes back with length 0, and the caller shows its characters
// as text. `length` is therefore set last.
Tag ReadTag(std::string_view text) {
    Tag tag;
    if (text.size() < 3 || text[0] != '<') return tag;
    // A tag ends on its line and within 512 bytes, so a lone '<' doesn't make each call search the
    // rest of a long text.
    size_t end = text.substr(0, 512).find_first_of(">\n", 1);
    if (end == std::string_view::npos || text[end] != '>') return tag;
    std::string_view body = text.substr(1, end - 1);
    // In "a < b <b>" the first '<' is plain text, and the second gets its own call.
    if (body.find('<') != std::string_view::npos) return tag;
    if (body.starts_with('/')) tag.ends = true, body.remove_prefix(1);
    size_t name = 0;
    while (name < body.size() && std::isalpha(uint8_t(body[name]))) name++;
    tag.name = Lower(body.substr(0, name));
    static const char* known[] = {"color", "alpha", "b",    "i",    "u",      "s", "br",
                                  "size",  "align", "nobr", "link", "sprite", "a"};
    // A new Tag, because name and `ends` are already filled. "<3>" ends up here with an empty
    // name.
    if (std::none_of(std::begin(known), std::end(known), [&](const char* k) { return tag.name == k; })) return Tag();
    body.remove_prefix(name);
    // The short form <color#ff0000> has no equals sign, so the loop below would find nothing in
    // it.
    if (body.starts_with('#') && tag.name == "color") tag.value = body;
    bool first = true;
    // In <sprite="atlas" name="cash"> the first round has an empty key and fills `value`, and the
    // second adds name and cash to `more`. In <a href="x"> the first key isn't empty, so `value`
    // stays empty.
    while (!body.empty()) {
        while (!body.empty() && body[0] == ' ') body.remove_prefix(1);
        size_t equals = body.find('=');
        if (equals == std::string_view::npos) break;
        std::string key = Lower(Unquoted(body.substr(0, equals)));
        body.remove_prefix(equals + 1);
        size_t stop;
        // A quoted value may hold spaces and ends at the same kind of quote. If that is missing,
        // it takes all that is left.
        if (body.starts_with('"') || body.starts_with('\'')) {
            stop = body.find(body[0], 1);
            stop = stop == std::string_view::npos ? body.size() : stop + 1;
        } else {
            stop = std::min(body.find(' '), body.size());
        }
        std::string value(Unquoted(body.substr(0, stop)));
        body.remove_prefix(stop);
        if (first && key.empty())
            tag.value = value;
        else
            tag.more.emplace_back(key, value);
        first = false;
    }
    tag.length = end + 1;
    return tag;
}

// An unknown name leaves `color` as it was, so <color=nothing> goes on in the present colour.
bool ReadColor(std::string_view text, Color& color) {
    if (text.starts_with('#')) return Color::TryParse(text, color);
    std::string name = Lower(text);
    for (const NamedColor& named : NamedColors)
        if (name == named.name) {
            color = Color32(uint8_t(named.rgb >> 16), uint8_t(named.rgb >> 8), uint8_t(named.rgb));
            return true;
        }
    return false;
}

}  // namespace

// Sets one text: reads the tags, finds a font for each character, lets each run be shaped, breaks
// lines and places what remains.
class TextSetter {
public:
    // The style is copied because StartAtTheRight may change it. `out` is only referred to and is
    // filled by Set.
    TextSetter(TextLayout& out, const TextStyle& style, float width, float height)
        : out_(out), style_(style), width_(width), height_(height), font_(style.font ? style.font : Font::Default()) {}

    void Set(const std::string& text) {
        Read(text);
        StartAtTheRight();
        size_t start = 0;
        // Runs one step past the end, so the last paragraph is shaped without a newline behind it.
        // An empty text gives one empty paragraph.
        for (size_t i = 0; i <= items_.size(); i++)
            if (i == items_.size() || items_[i].code == '\n') {
                Shape(start, i);
                start = i + 1;
            }
        Break();
        Cut();
        Place();
    }

private:
    // A text in visual order begins at its right end; so do its lines when it needs several.
    void StartAtTheRight() {
        bool visual =
            std::any_of(items_.begin(), items_.end(), [](auto& item) { return IsPresentationForm(item.code); });
        if (!visual || style_.rightToLeft) return;
        // After this the items stand in reading order, and `rightToLeft` makes PlaceRow turn each
        // line back. Were the text left as it is, the first line would hold its last words. Each
        // item keeps its index, so carets still point into the original text.
        std::reverse(items_.begin(), items_.end());
        style_.rightToLeft = true;
    }

    // How a character looks once all open tags are applied. Neighbours with equal looks share one
    // entry of looks_, and Shape begins a new run only where size or weight differs.
    struct Look {
        float size;
        int weight;
        Color color;
        TextAlign align;
        bool slanted = false, under = false, struck = false, together = false;
        // Position in addresses_, or -1 outside of links.
        int link = -1;
        bool operator==(const Look&) const = default;
    };
    struct Item {
        uint32_t code;
        int look;
        int index;          // UTF-16 units before it
        bool soft = false;  // a soft hyphen follows
        Ref<Sprite> sprite;
    };
    // Placed relative to the start of its piece and already scaled to the size of the text.
    struct Shaped {
        uint32_t glyph;
        float x, y;
    };
    // What stays together: a character with its marks, or a ligature.
    struct Piece {
        // The first character and how many there are, counted in items_. `first` and `glyphs`
        // count in shaped_ instead, and a sprite has none there.
        int item = 0, count = 1;
        Ptr<FontFace> face = nullptr;
        int first = 0, glyphs = 0;
        float advance = 0;
        // The direction as bidi counts it: odd levels run from right to left, and higher ones lie
        // nested in lower ones.
        uint8_t level = 0;
        bool newline = false;
    };
    // `end` is the piece after the last, and a newline belongs to no row. `last` marks the end of
    // a paragraph, which justified text doesn't stretch.
    struct Row {
        int start, end;  // pieces
        bool hyphen = false, dots = false, last = false;
    };

    void Read(const std::string& text) {
        Look look{style_.size, style_.weight, style_.color, style_.align};
        // Goes in step with `open`: for each open tag, the look from before it.
        std::vector<Look> before;
        std::vector<std::string> open;
        looks_.push_back(look);
        int index = 0;
        auto add = [&](uint32_t code, Ref<Sprite> sprite = {}) {
            // Compared with the latest look only, so a text that returns to an earlier one gets a
            // new entry.
            if (!(looks_.back() == look)) looks_.push_back(look);
            items_.push_back({code, int(looks_.size()) - 1, index, false, sprite});
        };
        for (size_t at = 0; at < text.size();) {
            // If no tag is read here, the '<' goes on below as an ordinary character.
            if (text[at] == '<' && style_.tags)
                if (Tag tag = ReadTag(std::string_view(text).substr(at)); tag.length) {
                    at += tag.length;
                    if (tag.name == "br") {
                        add('\n');
                    } else if (tag.name == "sprite") {
                        // U+FFFC is Unicode's placeholder for an object. A picture that isn't
                        // found adds no item.
                        if (Ref<Sprite> sprite = FindSprite(tag)) add(0xFFFC, sprite);
                    } else if (tag.ends) {
                        // Ends the latest of its name; what was opened since stays as it is.
                        for (size_t i = open.size(); i-- > 0;)
                            if (open[i] == tag.name) {
                                // In <b><i>x</b>y</i> the end of b gives back only the weight, so
                                // y is still slanted.
                                Restore(look, before[i], tag.name);
                                open.erase(open.begin() + ptrdiff_t(i));
                                before.erase(before.begin() + ptrdiff_t(i));
                                break;
                            }
                    } else {
                        before.push_back(look);
                        open.push_back(tag.name);
                        Apply(look, tag);
                    }
                    // Tags count although they aren't shown, so indices fit the text as the caller
                    // has it. A break or a sprite was added before this and stands at the first
                    // unit of its tag.
                    index += Units(text, at - tag.length, at);
                    continue;
                }
            uint32_t code = NextCode(text, at);
            // A soft hyphen has no item; it only marks the one before as a place to break. Like
            // '\r', it still counts in the index.
            if (code == 0xAD) {
                if (!items_.empty()) items_.back().soft = true;
            } else if (code != '\r') {
                add(code);
            }
            // Beyond U+FFFF a character takes two units in UTF-16.
            index += code > 0xFFFF ? 2 : 1;
        }
        end_ = index;
    }

    // Both ends have to lie between characters, or NextCode would count pieces of one.
    static int Units(const std::string& text, size_t from, size_t to) {
        int units = 0;
        while (from < to) units += NextCode(text, from) > 0xFFFF ? 2 : 1;
        return units;
    }

    void Apply(Look& look, const Tag& tag) {
        if (tag.name == "color") {
            ReadColor(tag.value, look.color);
        } else if (tag.name == "alpha") {
            unsigned alpha = 255;
            // Skips the sign before the digits: "#80" gives 128, or 0.5. With nothing to read the
            // letters stay opaque.
            if (tag.value.size() >= 2)
                std::from_chars(tag.value.data() + 1, tag.value.data() + tag.value.size(), alpha, 16);
            look.color.a = float(std::min(alpha, 255u)) / 255;
        } else if (tag.name == "b") {
            look.weight = 700;
        } else if (tag.name == "i") {
            look.slanted = true;
        } else if (tag.name == "u") {
            look.under = true;
        } else if (tag.name == "s") {
            look.struck = true;
        } else if (tag.name == "nobr") {
            look.together = true;
        } else if (tag.name == "size") {
            std::string_view value = tag.value;
            // With a style of 20 and a present size of 30, +4 gives 24 and 150% gives 45: steps
            // count from the style, parts from the present size. The plus is cut off, while the
            // minus stays and makes the number negative.
            bool more = value.starts_with('+'), less = value.starts_with('-'), part = value.ends_with('%');
            if (more) value.remove_prefix(1);
            float number = 0;
            // An unreadable size changes nothing, but the tag is already on the stack, so its end
            // tag still finds it.
            if (ReadFraction(value.data(), value.data() + value.size(), number).ec != std::errc() ||
                !std::isfinite(number))
                return;
            float size = part ? look.size * number / 100 : more || less ? style_.size + number : number;
            // Never 0: Colors divides by the size.
            look.size = std::clamp(size, 1.f, 1000.f);
        } else if (tag.name == "align") {
            std::string value = Lower(tag.value);
            look.align = value == "center"      ? TextAlign::Center
                         : value == "right"     ? TextAlign::Right
                         : value == "justified" ? TextAlign::Justified
                                                : TextAlign::Left;
        } else if (tag.name == "link" || tag.name == "a") {
            // Every opening tag adds an entry, even for an address that is there already. AddLink
            // compares the addresses and not the numbers.
            look.link = int(addresses_.size());
            addresses_.push_back(tag.name == "a" ? tag.More("href") : tag.value);
        }
    }

    // Gives back only what this kind of tag can change, since tags opened later may still be open.
    // Colour and alpha are one value, so the end of either brings back both.
    static void Restore(Look& look, const Look& before, const std::string& name) {
        if (name == "color" || name == "alpha") look.color = before.color;
        if (name == "b") look.weight = before.weight;
        if (name == "i") look.slanted = before.slanted;
        if (name == "u") look.under = before.under;
        if (name == "s") look.struck = before.struck;
        if (name == "nobr") look.together = before.together;
        if (name == "size") look.size = before.size;
        if (name == "align") look.align = before.align;
        if (name == "link" || name == "a") look.link = before.link;
    }

    // <sprite=1> and <sprite index=1> count in the style's atlas; <sprite="atlas" name="cash"> names both.
    Ref<Sprite> FindSprite(const Tag& tag) const {
        std::string name = tag.More("name"), index = tag.More("index"), atlas = tag.value;
        // A value of digits alone is a number in the style's atlas and not the name of one.
        if (!atlas.empty() && atlas.find_first_not_of("0123456789") == std::string::npos) index = atlas, atlas = "";
        if (atlas.empty()) atlas = style_.sprites;
        Ref<Sprite> found;
        if (Ref<SpriteAtlas> sprites = SpriteAtlas::Find(atlas)) {
            size_t number = 0;
            // Stays 0 if nothing can be read, so a bare <sprite> shows the first picture. A name
            // goes before a number.
            std::from_chars(index.data(), index.data() + index.size(), number);
            found = name.empty() ? sprites->Sprites().Get(long(number)) : sprites->Get(name);
        }
        // Logs each missing picture once, not at every layout. The leading colons are needed
        // because Set is a method in this class.
        static ::Set<std::string> missed;
        if (!found && missed.Add(atlas + "/" + name + index))
            Log::Warning("a text shows the picture " + (name.empty() ? index : name) + ", which the atlas " + atlas +
                         " hasn't");
        return found;
    }

    // The first character speaks for the whole piece: a ligature has one colour even if a tag
    // begins inside it.
    const Look& LookOf(const Piece& piece) const { return looks_[size_t(items_[size_t(piece.item)].look)]; }

    // Shapes one paragraph, without its newline at `to`. Levels and fonts are settled for each
    // character first; then the longest stretches that agree in everything the shaper needs become
    // runs.
    void Shape(size_t from, size_t to) {
        size_t count = to - from;
        std::vector<FriBidiLevel> levels(count, 0);
        bool bidi = false;
        for (size_t i = from; i < to; i++) bidi |= IsRawRtl(items_[i].code);
        // Text in visual order skips this: all its levels are set to 1 below.
        if (bidi && !style_.rightToLeft) {
            std::vector<FriBidiChar> codes(count);
            std::vector<FriBidiCharType> types(count);
            for (size_t i = 0; i < count; i++) codes[i] = items_[from + i].code;
            fribidi_get_bidi_types(codes.data(), FriBidiStrIndex(count), types.data());
            for (size_t i = 0; i < count; i++)  // those are in visual order already
                if (IsPresentationForm(codes[i])) types[i] = FRIBIDI_TYPE_LTR;
            // The first letter with a clear direction decides that of the paragraph. If FriBidi
            // fails, all runs from left to right.
            FriBidiParType direction = FRIBIDI_PAR_ON;
            if (!fribidi_get_par_embedding_levels_ex(types.data(), nullptr, FriBidiStrIndex(count), &direction,
                                                     levels.data()))
                std::fill(levels.begin(), levels.end(), 0);
        }
        if (style_.rightToLeft) std::fill(levels.begin(), levels.end(), 1);

        Ptr<Font> font = nullptr;
        std::vector<Font*> fonts(count);
        for (size_t i = 0; i < count; i++) {
            uint32_t code = items_[from + i].code;
            // Marks and spaces stay in the font before them, so a run isn't cut at every word. At
            // the first character `font` is null, and that is also what keeps the look at i - 1
            // inside the paragraph.
            bool stays =
                font && (IsMark(code) || (code == ' ' && !IsEmoji(items_[from + i - 1].code))) && font->Has(code);
            if (!stays) font = font_->FontFor(code);
            fonts[i] = font;
        }
        UniteWords(fonts, from);
        auto kind = [&](size_t i) {  // 0 text, 1 a form that is drawn as it stands, 2 a sprite
            const Item& item = items_[from + i];
            return item.sprite ? 2 : IsPresentationForm(item.code) && !style_.rightToLeft ? 1 : 0;
        };
        for (size_t i = 0; i < count;) {
            size_t end = i + 1;
            const Look& look = looks_[size_t(items_[from + i].look)];
            // A soft hyphen ends a run as well, so no ligature can cover the place where the word
            // may be broken.
            auto same = [&](size_t k) {
                const Look& other = looks_[size_t(items_[from + k].look)];
                return fonts[k] == fonts[i] && levels[k] == levels[i] && kind(k) == kind(i) &&
                       other.size == look.size && other.weight == look.weight && !items_[from + k - 1].soft;
            };
            while (end < count && kind(i) != 2 && same(end)) end++;
            if (kind(i) == 2)
                ShapeSprite(from + i, levels[i]);
            else
                ShapeRun(from + i, from + end, fonts[i], look, levels[i], kind(i) == 1);
            i = end;
        }
        // Break and PlaceRow find the line's end by this piece. The last paragraph has none.
        if (to < items_.size()) {
            Piece newline;
            newline.item = int(to);
            newline.newline = true;
            pieces_.push_back(newline);
        }
    }

    // A word of which the type has only some letters is set in the font that has them all: "Việt" in one, not in two.
    void UniteWords(std::vector<Font*>& fonts, size_t from) {
        // Goes from word to word, where a word is a run of Latin letters; `end` stops at the
        // character after it, which is skipped.
        for (size_t i = 0, end; i < fonts.size(); i = end + 1) {
            Ptr<Font> other = nullptr;
            // `other` becomes the font of the two that isn't the text's own. In "Việt" only ệ may
            // come from a fallback, and then that fallback is asked for V, i and t too. If it
            // lacks one, the word stays mixed.
            for (end = i; end < fonts.size() && IsLatin(items_[from + end].code); end++)
                if (fonts[end] != fonts[i]) other = fonts[end] == font_ ? fonts[i] : fonts[end];
            bool hasAll = other;
            for (size_t k = i; k < end && hasAll; k++) hasAll = other->Has(items_[from + k].code);
            if (hasAll) std::fill(fonts.begin() + ptrdiff_t(i), fonts.begin() + ptrdiff_t(end), other);
        }
    }

    // The height is fixed by the type size and the width follows the picture's shape: 64 by 32 at
    // size 20 gives 20 * 2 * 1.05 = 42. PlaceRow knows it by the item's sprite, as it has no
    // glyphs.
    void ShapeSprite(size_t item, uint8_t level) {
        const Item& source = items_[item];
        Vector2 size = source.sprite->Size();
        Piece piece;
        piece.item = int(item);
        piece.level = level;
        piece.advance = looks_[size_t(source.look)].size * (size.y > 0 ? size.x / size.y : 1) * SpriteScale;
        pieces_.push_back(piece);
    }

    void ShapeRun(size_t from, size_t to, Ptr<Font> font, const Look& look, uint8_t level, bool asStored) {
        FontFace& face = font->Face(look.weight);
        hb_buffer_t* buffer = Buffer();
        hb_buffer_clear_contents(buffer);
        for (size_t i = from; i < to; i++) {
            uint32_t code = items_[i].code == '\t' ? ' ' : items_[i].code;
            // A prepared text has its brackets turned already, and the shaper turns them once more.
            if (style_.rightToLeft) fribidi_get_mirror_char(code, &code);
            // The item's number serves as cluster, which is how glyphs find their way back to
            // characters.
            hb_buffer_add(buffer, code, unsigned(i));
        }
        hb_buffer_set_content_type(buffer, HB_BUFFER_CONTENT_TYPE_UNICODE);
        // Presentation forms have their shape already; taken as Latin they aren't joined as Arabic
        // again. It has to be set before the guess, which fills only what is still open.
        if (asStored) hb_buffer_set_script(buffer, HB_SCRIPT_LATIN);
        hb_buffer_guess_segment_properties(buffer);
        if (!Writing::Language.empty())
            hb_buffer_set_language(buffer, hb_language_from_string(Writing::Language.c_str(), -1));
        hb_buffer_set_direction(buffer, level & 1 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        // Marks share a cluster with their letter, and clusters come in order, which the counting
        // of items below relies on.
        hb_buffer_set_cluster_level(buffer, HB_BUFFER_CLUSTER_LEVEL_MONOTONE_GRAPHEMES);
        // Letters that are spaced apart mustn't melt into ligatures, so this feature is handed
        // over only when there is spacing.
        hb_feature_t plain[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, unsigned(-1)}};
        hb_shape(face.shaper, buffer, plain, style_.letterSpacing != 0 ? 1 : 0);

        unsigned count = 0;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
        // From font units to the text's: at size 24 and 1000 units an advance of 500 is 12.
        float scale = look.size * face.scale / face.unitsPerEm;
        size_t firstPiece = pieces_.size();
        // All glyphs of one cluster make one piece. Each is shifted by the advances before it, so
        // the piece can be moved as a whole.
        for (unsigned i = 0; i < count;) {
            Piece piece;
            piece.item = int(infos[i].cluster);
            piece.face = &face;
            piece.first = int(shaped_.size());
            piece.level = level;
            unsigned end = i;
            for (; end < count && infos[end].cluster == infos[i].cluster; end++) {
                shaped_.push_back({infos[end].codepoint, piece.advance + float(places[end].x_offset) * scale,
                                   float(places[end].y_offset) * scale});
                piece.advance += float(places[end].x_advance) * scale;
            }
            piece.glyphs = int(end - i);
            // Behind every piece, the last one too; WidthOf takes that one off again.
            piece.advance += style_.letterSpacing * look.size;
            pieces_.push_back(piece);
            i = end;
        }
        // HarfBuzz gives right-to-left runs from left to right as they are seen, and pieces_ is
        // kept in reading order.
        if (level & 1) std::reverse(pieces_.begin() + ptrdiff_t(firstPiece), pieces_.end());
        // A piece reaches to the next one's first item: a ligature at item 4 before a piece at
        // item 7 stands for three characters.
        for (size_t i = firstPiece; i < pieces_.size(); i++)
            pieces_[i].count = (i + 1 < pieces_.size() ? pieces_[i + 1].item : int(to)) - pieces_[i].item;
    }

    // One buffer for all layouts, cleared before each run, so two threads mustn't lay out text at
    // once.
    static hb_buffer_t* Buffer() {
        static hb_buffer_t* buffer = hb_buffer_create();
        return buffer;
    }

    uint32_t LastCode(int piece) const {
        const Piece& p = pieces_[size_t(piece)];
        return items_[size_t(p.item + std::max(p.count, 1) - 1)].code;
    }
    // Judged by the first character. A newline is never blank, so trimming the end of a row stops
    // there.
    bool IsBlank(int piece) const {
        return !pieces_[size_t(piece)].newline && IsSpace(items_[size_t(pieces_[size_t(piece)].item)].code);
    }
    bool EndsSoft(int piece) const {
        const Piece& p = pieces_[size_t(piece)];
        return items_[size_t(p.item + std::max(p.count, 1) - 1)].soft;
    }

    // Says whether a line may end with this piece. Yes implies that another piece follows in the
    // same paragraph, and Break reads that one without asking again.
    bool MayBreakAfter(int piece) const {
        if (piece + 1 >= int(pieces_.size()) || pieces_[size_t(piece) + 1].newline) return false;
        // Both sides have to be inside <nobr>; at its edges a line may still break.
        if (LookOf(pieces_[size_t(piece)]).together && LookOf(pieces_[size_t(piece) + 1]).together) return false;
        uint32_t code = LastCode(piece), next = items_[size_t(pieces_[size_t(piece) + 1].item)].code;
        if (IsSpace(code) || EndsSoft(piece)) return true;
        // Keeps "-5" and "2020-21" whole, and leaves a hyphen before a space to that space.
        if (code == '-' || code == 0x2010 || code == 0x2013) return !(next >= '0' && next <= '9') && !IsSpace(next);
        // The break waits for the end of the blanks, so they hang at the end of a line and don't
        // begin the next.
        if (IsSpace(next)) return false;
        return (IsIdeograph(code) || IsIdeograph(next)) && !IsOpening(code) && !IsClosing(next);
    }

    // Measures a single character without shaping it, in the font that would draw it; for the dots
    // and hyphens that aren't part of the text.
    float Advance(Ptr<Font> font, uint32_t code, const Look& look) {
        Ptr<Font> drawn = font->FontFor(code);
        FontFace& face = drawn->Face(look.weight);
        return float(hb_font_get_glyph_h_advance(face.shaper, drawn->Glyph(code))) * look.size * face.scale /
               face.unitsPerEm;
    }

    // Japanese lines end with a phrase where that needs no further line.
    void Break() {
        Break(false);
        if (Writing::Language != "ja" || rows_.size() < 2) return;
        auto anywhere = std::move(rows_);
        // A vector that was moved from has no promised content, and the second pass appends to it.
        rows_.clear();
        Break(true);
        // The phrases lose if they cost a line; equal counts keep them.
        if (rows_.size() > anywhere.size()) rows_ = std::move(anywhere);
    }
    // Fills each line as far as it goes. `stop` is the last piece the present line may end with,
    // or -1. Without a width or with free overflow only newlines end a row.
    void Break(bool atPhrases) {
        int count = int(pieces_.size()), start = 0, stop = -1;
        float x = 0;
        int phrase = -1;  // where the last one ended, if the line was half full by then
        bool breaks = style_.overflow != TextOverflow::Free && width_ < TextLayout::Unlimited;
        constexpr float Slack = 0.01f;  // a label as wide as its text doesn't break it
        for (int i = 0; i < count; i++) {
            const Piece& piece = pieces_[size_t(i)];
            if (piece.newline) {
                rows_.push_back({start, i, false, false, true});
                start = i + 1;
                stop = phrase = -1;
                x = 0;
                continue;
            }
            // Blanks may stick out beyond the edge. A row takes at least one piece, even in a box
            // narrower than a letter, so every break moves on.
            if (breaks && !IsBlank(i) && x + piece.advance > width_ + Slack && i > start) {
                if (phrase >= start) stop = phrase;
                // Without a place to break, the word is cut right here. For "ab cd" with room for
                // four characters, d is too much and the blank at 2 was the last stop: the row is
                // 0 to 3 and the next begins with c.
                int end = stop >= start ? stop + 1 : i;
                // Only a break at a soft hyphen draws one.
                rows_.push_back({start, end, EndsSoft(end - 1) && end == stop + 1 && !IsBlank(end - 1)});
                start = end;
                stop = phrase = -1;
                x = 0;
                // The pieces between the break and this one have moved to the new line and count
                // there.
                for (int k = start; k < i; k++) x += pieces_[size_t(k)].advance;
            }
            x += piece.advance;
            // At a soft hyphen there has to be room for the hyphen itself, or the line would grow
            // too wide by breaking there.
            if (breaks && MayBreakAfter(i) &&
                (!EndsSoft(i) || IsBlank(i) || x + Advance(font_.Get(), '-', LookOf(piece)) <= width_ + Slack))
                stop = i;
            // Only in the second half of a line, so that short phrases don't leave it mostly
            // empty. `stop` equal to i also means that the next piece exists.
            if (atPhrases && stop == i && x > width_ / 2 &&
                (IsBlank(i) || EndsPhrase(LastCode(i), items_[size_t(pieces_[size_t(i) + 1].item)].code)))
                phrase = i;
        }
        // Added even when nothing is left, so there is a row for an empty text and for one that
        // ends with a newline. Cut and the caret count on it.
        rows_.push_back({start, count, false, false, true});
    }

    struct Measure {
        float above = 0, below = 0;
    };
    // The largest size in the row decides. Ascent and descent come from the text's own font, so a
    // letter from a fallback doesn't push the lines apart.
    Measure HeightOf(const Row& row) {
        Measure m;
        float largest = 0;
        for (int i = row.start; i < row.end; i++) largest = std::max(largest, LookOf(pieces_[size_t(i)]).size);
        // An empty line is as high as the newline that ends it, or the last piece if there is
        // none; an empty text goes by its style.
        if (row.start == row.end) {
            int piece = std::min(row.start, int(pieces_.size()) - 1);
            largest = piece >= 0 ? LookOf(pieces_[size_t(piece)]).size : style_.size;
        }
        m.above = font_->Ascent() * largest;
        m.below = -font_->Descent() * largest;
        return m;
    }

    // Lines that don't fit go, and the last one that does ends with dots.
    void Cut() {
        if (style_.overflow != TextOverflow::Ellipsis) return;
        float height = 0;
        size_t fits = 0;
        for (; fits < rows_.size(); fits++) {
            Measure m = HeightOf(rows_[fits]);
            // Spacing lies between lines, so the last one counts with its plain height.
            height += (m.above + m.below) * (fits + 1 < rows_.size() ? style_.lineSpacing : 1);
            // The first line stays even where it is too high, so a small box still shows
            // something. Half a unit is allowed for rounding.
            if (fits > 0 && height > height_ + 0.5f) break;
        }
        if (fits == rows_.size()) return;
        rows_.resize(fits);
        Row& row = rows_.back();
        const Look& look = LookOf(pieces_[size_t(std::min(row.start, int(pieces_.size()) - 1))]);
        // Fills the line again from its start, up to the newline and leaving room for the dots. It
        // may take pieces that had gone to the next line, for instance the first half of a long
        // word.
        float room = width_ - Advance(font_.Get(), 0x2026, look), x = 0;
        int end = row.start;
        while (end < int(pieces_.size()) && !pieces_[size_t(end)].newline && x + pieces_[size_t(end)].advance <= room)
            x += pieces_[size_t(end++)].advance;
        while (end > row.start && IsBlank(end - 1)) end--;
        // `last` keeps a justified line from being stretched, and a hyphen would stand before the
        // dots.
        row.end = end;
        row.hyphen = false;
        row.last = true;
        row.dots = end > row.start;  // dots alone would say nothing
        out_.cut_ = true;
    }

    // `end` comes back without the blanks at the row's end, which take no part in aligning. The
    // last letter's spacing goes too, or centred text would stand too far left.
    float WidthOf(const Row& row, int& end) {
        end = row.end;
        while (end > row.start && IsBlank(end - 1)) end--;
        float width = 0;
        for (int i = row.start; i < end; i++) width += pieces_[size_t(i)].advance;
        if (end > row.start) width -= style_.letterSpacing * LookOf(pieces_[size_t(end) - 1]).size;
        if (row.hyphen || row.dots)
            width += Advance(font_.Get(), row.dots ? 0x2026 : '-', LookOf(pieces_[size_t(std::max(end - 1, 0))]));
        return width;
    }

    void Place() {
        struct Set {
            float width, top, baseline, height;
            int end;
        };
        // Measured in a pass of its own, since the alignment of the first row already needs the
        // widest one and the full height.
        std::vector<Set> sets;
        float y = 0, widest = 0;
        for (size_t i = 0; i < rows_.size(); i++) {
            Set set{};
            set.width = WidthOf(rows_[i], set.end);
            Measure m = HeightOf(rows_[i]);
            set.top = y;
            set.baseline = y + m.above;
            set.height = m.above + m.below;
            y += set.height * (i + 1 < rows_.size() ? style_.lineSpacing : 1);
            widest = std::max(widest, set.width);
            sets.push_back(set);
        }
        out_.width_ = widest;
        out_.height_ = y;
        float boxWidth = width_ < TextLayout::Unlimited ? width_ : widest;
        float boxHeight = height_ < TextLayout::Unlimited ? height_ : y;
        // The y axis points up. A text 40 high in a box of 100 starts at 100 for the top, at 70
        // for the middle and at 40 for the bottom.
        float top = boxHeight;
        if (style_.vertical == TextVertical::Middle) top = (boxHeight + y) / 2;
        if (style_.vertical == TextVertical::Bottom) top = y;

        // Lines that are read from the right begin below each other, wherever the whole stands.
        bool fromRight = rows_.size() > 1;
        // One left-to-right piece is enough to give this up, and a single line has nothing to line
        // up with.
        for (auto& piece : pieces_) fromRight = fromRight && (piece.newline || piece.level);

        for (size_t i = 0; i < rows_.size(); i++) {
            const Row& row = rows_[i];
            const Set& set = sets[i];
            int someone = std::min(row.start, int(pieces_.size()) - 1);
            TextAlign align = someone >= 0 ? LookOf(pieces_[size_t(someone)]).align : style_.align;
            float free = boxWidth - set.width, x = 0, stretch = 0;
            // With the widest line at 100, one of 60 starts at x = 40, so both end at the same
            // right edge.
            if (align == TextAlign::Left && fromRight) x = widest - set.width;
            if (align == TextAlign::Center) x = free / 2;
            if (align == TextAlign::Right) x = free;
            if (align == TextAlign::Justified && !row.last && free > 0) {
                int blanks = 0;
                for (int k = row.start; k < set.end; k++) blanks += IsBlank(k);
                // 12 units left over and three blanks make each blank 4 wider. A line without
                // blanks stays as it is.
                if (blanks) stretch = free / float(blanks);
            }
            int line = int(out_.lines_.size());
            // `from` and `to` are UTF-16 positions of the row's first piece and of the one after
            // its last; end_ stands in where no piece follows.
            int from = row.start < int(pieces_.size()) ? items_[size_t(pieces_[size_t(row.start)].item)].index : end_;
            int to = row.end < int(pieces_.size()) ? items_[size_t(pieces_[size_t(row.end)].item)].index : end_;
            out_.lines_.push_back({top - set.top - set.height, set.height, set.width, from, to});
            PlaceRow(row, set.end, x, top - set.baseline, stretch, line, to);
        }
    }

    void PlaceRow(const Row& row, int end, float x, float baseline, float stretch, int line, int endIndex) {
        std::vector<int> order;
        for (int i = row.start; i < end; i++) order.push_back(i);
        int highest = 0;
        for (int i : order) highest = std::max(highest, int(pieces_[size_t(i)].level));
        // From the highest level down: levels 0 1 2 2 1 give the order 0 1 3 2 4 and then 0 4 2 3
        // 1. The inner stretch is turned twice and reads forward again, as a number in Arabic
        // does.
        for (int level = highest; level > 0; level--)  // turn around every stretch at this level or above
            for (size_t i = 0; i < order.size();) {
                size_t k = i;
                while (k < order.size() && pieces_[size_t(order[k])].level >= level) k++;
                if (k > i) std::reverse(order.begin() + ptrdiff_t(i), order.begin() + ptrdiff_t(k));
                i = std::max(k, i + 1);
            }
        Ptr<const Piece> last = end > row.start ? &pieces_[size_t(end) - 1] : nullptr;
        // The row then ends at its left, so dots or a hyphen are drawn there first and the text
        // moves over to the right.
        bool backwards =
            style_.rightToLeft || (!order.empty() && pieces_[size_t(row.start)].level & 1 && last->level & 1);
        uint32_t tail = row.dots ? 0x2026 : row.hyphen ? '-' : 0;
        // The first look exists even for an empty text, because Read adds it before anything else.
        const Look tailLook = last ? LookOf(*last) : looks_[0];
        if (tail && backwards) x += PlaceSingle(tail, tailLook, x, baseline);
        float startX = x;
        for (int i : order) {
            const Piece& piece = pieces_[size_t(i)];
            const Look& look = LookOf(piece);
            float advance = piece.advance + (IsBlank(i) ? stretch : 0);
            // The caret stands where reading enters the piece: at its left edge, or its right edge
            // for an odd level.
            out_.stops_.push_back({items_[size_t(piece.item)].index, piece.level & 1 ? x + advance : x, line});
            const Item& item = items_[size_t(piece.item)];
            if (item.sprite) {
                TextLayout::Glyph glyph;
                float side = look.size * SpriteScale;
                // At size 20 the side is 21, and 4.2 of it hang below the baseline.
                glyph.rect = {x, baseline - side * 0.2f, piece.advance, side};
                glyph.sprite = item.sprite;
                glyph.uv = item.sprite->TextureRect();
                // A picture keeps its own colours and takes only the transparency of the text.
                glyph.above = glyph.below = Color::White.WithAlpha(look.color.a);
                out_.glyphs_.push_back(glyph);
            }
            for (int g = 0; g < piece.glyphs; g++) {
                const Shaped& shaped = shaped_[size_t(piece.first + g)];
                PlaceGlyph(*piece.face, shaped.glyph, look, x + shaped.x, baseline + shaped.y);
            }
            if (look.under) Bar(look, x, baseline - look.size * 0.12f, advance);
            if (look.struck) Bar(look, x, baseline + look.size * 0.24f, advance);
            if (look.link >= 0) AddLink(look, {x, baseline + font_->Descent() * look.size, advance, look.size * 1.2f});
            x += advance;
        }
        if (tail && !backwards) PlaceSingle(tail, tailLook, x, baseline);
        // One stop more than there are pieces, so that the caret can stand behind the last
        // character or in an empty line.
        out_.stops_.push_back({endIndex, backwards ? startX : x, line});
    }

    float PlaceSingle(uint32_t code, const Look& look, float x, float baseline) {
        Ptr<Font> font = font_->FontFor(code);
        PlaceGlyph(font->Face(look.weight), font->Glyph(code), look, x, baseline);
        return Advance(font_.Get(), code, look);
    }

    void PlaceGlyph(FontFace& face, uint32_t number, const Look& look, float x, float y) {
        const GlyphPicture& picture = face.Picture(number);
        // Blanks and other glyphs without an outline have no picture and add nothing.
        if (!picture.width) return;
        constexpr float Size = GlyphAtlas::Size;
        float scale = look.size * face.scale / GlyphAtlas::Em;
        TextLayout::Glyph glyph;
        // `top` counts upward from the baseline, so the bottom is the top less the height. At size
        // 24 the pictures of size 48 are halved.
        glyph.rect = {x + picture.left * scale, y + (picture.top - float(picture.height)) * scale,
                      float(picture.width) * scale, float(picture.height) * scale};
        // The height is negative because rows in the atlas run downward, while y in the layout
        // points up.
        glyph.uv = {float(picture.x) / Size, float(picture.y + picture.height) / Size, float(picture.width) / Size,
                    -float(picture.height) / Size};
        glyph.layer = picture.layer;
        glyph.size = look.size * face.scale;
        glyph.slant = look.slanted ? 0.2f : 0;
        Colors(glyph, look, y);
        out_.glyphs_.push_back(glyph);
    }

    // The gradient runs over the height of the letters, not of each picture.
    void Colors(TextLayout::Glyph& glyph, const Look& look, float baseline) {
        glyph.above = glyph.below = look.color;
        // Letters that a tag has coloured keep that colour from top to bottom.
        if (style_.colorBelow.a <= 0 || !(look.color == style_.color)) return;
        // Lower colour at the baseline, upper one at 0.65 of the size above it, which is 13 at
        // size 20.
        auto at = [&](float y) { return Lerp(style_.colorBelow, look.color, (y - baseline) / (look.size * 0.65f)); };
        glyph.above = at(glyph.rect.y + glyph.rect.height);
        glyph.below = at(glyph.rect.y);
    }

    void Bar(const Look& look, float x, float y, float width) {
        float thick = look.size * 0.06f;
        // A blank has no picture, so its line follows directly on the one before and lengthens it.
        // The baseline and the colour have to agree.
        if (!out_.glyphs_.empty()) {
            TextLayout::Glyph& before = out_.glyphs_.back();
            if (before.bar && before.rect.y == y && std::abs(before.rect.x + before.rect.width - x) < 0.01f &&
                before.above == look.color) {
                before.rect.width += width;
                return;
            }
        }
        TextLayout::Glyph glyph;
        glyph.bar = true;
        glyph.rect = {x, y, width, thick};
        glyph.above = glyph.below = look.color;
        out_.glyphs_.push_back(glyph);
    }

    // Neighbouring pieces of one address make a single rectangle. Where a link goes on in the next
    // line the y differs, and it gets another.
    void AddLink(const Look& look, const Rect& rect) {
        const std::string& address = addresses_[size_t(look.link)];
        if (!out_.links_.empty()) {
            TextLayout::Link& before = out_.links_.back();
            if (before.address == address && before.rect.y == rect.y &&
                std::abs(before.rect.x + before.rect.width - rect.x) < 0.01f) {
                before.rect.width += rect.width;
                return;
            }
        }
        out_.links_.push_back({address, rect});
    }

    static constexpr float SpriteScale = 1.05f;

    TextLayout& out_;
    TextStyle style_;
    float width_, height_;
    Ref<Font> font_;
    std::vector<Look> looks_;
    std::vector<Item> items_;
    std::vector<std::string> addresses_;
    std::vector<Shaped> shaped_;
    std::vector<Piece> pieces_;
    std::vector<Row> rows_;
    int end_ = 0;
};

TextLayout::TextLayout(const std::string& text, const TextStyle& style, float width, float height) {
    TextSetter(*this, style, width, height).Set(text);
}

// Lays out the whole text, so it costs as much as a layout. Only newlines and <br> end lines here,
// and the widest counts.
float TextLayout::PreferredWidth(const std::string& text, const TextStyle& style) {
    TextStyle free = style;
    free.overflow = TextOverflow::Free;
    return TextLayout(text, free).Width();
}

float TextLayout::PreferredHeight(const std::string& text, const TextStyle& style, float width) {
    TextStyle wrapped = style;
    // With dots the layout would report the height after cutting, and not what the whole text
    // needs.
    if (wrapped.overflow == TextOverflow::Ellipsis) wrapped.overflow = TextOverflow::Wrap;
    return TextLayout(text, wrapped, width).Height();
}

std::string TextLayout::LinkAt(Vector2 point) const {
    for (const Link& link : links_)
        if (link.rect.Contains(point)) return link.address;
    return "";
}

// Gives a rectangle without width. An index inside a tag or a ligature goes to the stop before it.
Rect TextLayout::Caret(int index) const {
    Ptr<const Stop> best = nullptr;
    for (const Stop& stop : stops_)  // the latest that isn't behind it; a new line wins over the end of the old one
        if (stop.index <= index && (!best || stop.index >= best->index)) best = &stop;
    // The index lies before every stop: the caret goes to the start of the first line.
    if (!best) return lines_.empty() ? Rect{} : Rect{0, lines_[0].y, 0, lines_[0].height};
    const Line& line = lines_[size_t(best->line)];
    return {best->x, line.y, 0, line.height};
}

// Goes down the lines while the point is below them, so a point above the text meets the first
// line and one below it the last. In that line the nearest stop wins, even far to the side.
int TextLayout::IndexAt(Vector2 point) const {
    int line = 0;
    while (line + 1 < int(lines_.size()) && point.y < lines_[size_t(line)].y) line++;
    Ptr<const Stop> best = nullptr;
    for (const Stop& stop : stops_)
        if (stop.line == line && (!best || std::abs(stop.x - point.x) < std::abs(best->x - point.x))) best = &stop;
    return best ? best->index : 0;
}

// Takes out only what ReadTag accepts, so "<3" stays. Sprites leave nothing behind.
std::string WithoutTags(const std::string& text) {
    std::string plain;
    for (size_t at = 0; at < text.size();) {
        if (text[at] == '<')
            if (Tag tag = ReadTag(std::string_view(text).substr(at)); tag.length) {
                if (tag.name == "br") plain += '\n';
                at += tag.length;
                continue;
            }
        plain += text[at++];
    }
    return plain;
}

namespace {

// Gives one line in the order it is seen, with Arabic letters replaced by their joined forms. If
// FriBidi fails, the line comes back as it was.
std::vector<uint32_t> ShapeParagraph(const std::vector<uint32_t>& text) {
    // A tag counts as one neutral character, so that no letter joins across it by accident of its own letters.
    std::vector<FriBidiChar> codes;
    std::vector<std::pair<size_t, size_t>> tags;  // from, to
    // A private range far above any letter: the number added to it says which tag stands there.
    constexpr uint32_t TagMark = 0xF0000;
    for (size_t i = 0; i < text.size(); i++) {
        if (text[i] == '<') {
            size_t end = i + 1;
            while (end < text.size() && text[end] != '>' && text[end] != '<') end++;
            // Whatever stands between the brackets counts as a tag here, known or not; only an
            // empty pair stays text.
            if (end < text.size() && text[end] == '>' && end > i + 1) {
                codes.push_back(TagMark + uint32_t(tags.size()));
                tags.emplace_back(i, end + 1);
                i = end;
                continue;
            }
        }
        codes.push_back(text[i]);
    }
    auto count = FriBidiStrIndex(codes.size());
    if (count == 0) return {};
    std::vector<FriBidiCharType> types(codes.size());
    std::vector<FriBidiLevel> levels(codes.size());
    std::vector<FriBidiJoiningType> joins(codes.size());
    fribidi_get_bidi_types(codes.data(), count, types.data());
    fribidi_get_joining_types(codes.data(), count, joins.data());
    // Neutral, so a tag takes the direction around it, and transparent, so the letters on both
    // sides join as if it weren't there.
    for (size_t i = 0; i < codes.size(); i++)
        if (codes[i] >= TagMark) types[i] = FRIBIDI_TYPE_ON, joins[i] = FRIBIDI_JOINING_TYPE_T;
    FriBidiParType direction = FRIBIDI_PAR_RTL;
    if (!fribidi_get_par_embedding_levels_ex(types.data(), nullptr, count, &direction, levels.data())) return text;
    // Joining looks at neighbours in reading order, so it has to come before the reordering below.
    fribidi_join_arabic(types.data(), count, levels.data(), joins.data());
    fribidi_shape(FRIBIDI_FLAGS_DEFAULT | FRIBIDI_FLAGS_ARABIC, levels.data(), count, joins.data(), codes.data());
    if (!fribidi_reorder_line(0, types.data(), count, 0, direction, levels.data(), codes.data(), nullptr)) return text;
    std::vector<uint32_t> shaped;
    for (uint32_t code : codes) {
        if (code == FRIBIDI_CHAR_FILL) continue;  // what a ligature left over
        // The new code also counts as a presentation form, so the setter doesn't take the text for
        // raw letters because of it.
        if (code == 0x621) code = 0xFE80;         // hamza: it never joins, so the shaping above leaves it alone
        // A tag goes in from its last character to its first, like the letters around it: <b>
        // becomes >b<.
        if (code >= TagMark && code - TagMark < tags.size())
            for (size_t i = tags[code - TagMark].second; i-- > tags[code - TagMark].first;) shaped.push_back(text[i]);
        else
            shaped.push_back(code);
    }
    return shaped;
}

}  // namespace

// Lines come out last to first, as the whole text is turned around.
std::string ShapeRtl(const std::string& text) {
    // Starts with one line, so an empty text gives an empty result and newlines at either end are
    // kept.
    std::vector<std::vector<uint32_t>> lines(1);
    for (size_t at = 0; at < text.size();) {
        uint32_t code = NextCode(text, at);
        if (code == '\n')
            lines.emplace_back();
        else
            lines.back().push_back(code);
    }
    std::string shaped;
    for (size_t i = lines.size(); i-- > 0;) {
        for (uint32_t code : ShapeParagraph(lines[i])) AddCode(shaped, code);
        if (i > 0) shaped += '\n';
    }
    return shaped;
}

}  // namespace engine

#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/draw/Texture.h"
#include "engine/text/Font.h"

namespace engine {

enum class TextAlign { Left, Center, Right, Justified };
enum class TextVertical { Top, Middle, Bottom };
enum class TextOverflow {
    Wrap,      // breaks lines at the width; what is too high runs out below
    Ellipsis,  // breaks lines as long as the height allows and ends the last one with "…"
    Free,      // breaks no line
};

struct TextStyle {
    Ref<Font> font;  // none: the default font
    float size = 24;
    int weight = 500;
    Color color = Color::White;
    Color colorBelow = Color::Clear;  // lower end of a vertical gradient; clear: no gradient
    TextAlign align = TextAlign::Left;
    TextVertical vertical = TextVertical::Top;
    TextOverflow overflow = TextOverflow::Wrap;
    float lineSpacing = 1;
    float letterSpacing = 0;          // in parts of the size
    bool rightToLeft = false;         // the text runs from the right end backwards, as it is stored
    bool tags = true;                 // false: the text is shown as it is written
    std::string sprites = "default";  // the atlas that numbers of <sprite=…> count in
};

// A text set in lines. Needs no screen: sizes can be asked for anywhere.
//
// Tags: <color=#RRGGBB[AA]>, <color=red> or "red", <alpha=#AA>, <b>, <i>, <u>, <s>, <br>, <size=80%>, <size=30>,
// <size=+5>, <align="center">, <nobr>, <link="…">, <sprite=1>, <sprite index=2>, <sprite="atlas" name="cash">.
// Each but <br> and <sprite> ends with </…> or with the text. What isn't a tag is shown.
class TextLayout {
public:
    static constexpr float Unlimited = 1e9f;

    TextLayout() = default;
    TextLayout(const std::string& text, const TextStyle& style, float width = Unlimited, float height = Unlimited);

    // Of the lines, without the space that alignment adds.
    float Width() const { return width_; }
    float Height() const { return height_; }
    int Lines() const { return int(lines_.size()); }
    bool WasCut() const { return cut_; }

    // The width that the text would like, and its height at a given width.
    static float PreferredWidth(const std::string& text, const TextStyle& style);
    static float PreferredHeight(const std::string& text, const TextStyle& style, float width);

    // A picture to draw; positions count from the lower left of the box, y up. A layout without limits has a
    // box as large as its lines.
    struct Glyph {
        Rect rect;
        Rect uv;         // in the glyph atlas, or in the sprite's texture
        int layer = 0;   // of the glyph atlas
        float size = 0;  // type size
        Color above, below;
        float slant = 0;
        bool bar = false;  // underline or strike-through: a plain rectangle
        Ref<Sprite> sprite;
    };
    const std::vector<Glyph>& Glyphs() const { return glyphs_; }

    struct Link {
        std::string address;
        Rect rect;
    };
    const std::vector<Link>& Links() const { return links_; }
    // The link under a point of the box, or none (empty). Only http and https addresses may be opened.
    std::string LinkAt(Vector2 point) const;

    // Where the caret stands before the n-th UTF-16 unit of the text: lower left of a line, width 0.
    Rect Caret(int index) const;
    // The UTF-16 index nearest to a point.
    int IndexAt(Vector2 point) const;

private:
    struct Line {
        float y = 0, height = 0, width = 0;
        int start = 0, end = 0;
    };
    struct Stop {  // a place for the caret
        int index;
        float x;
        int line;
    };
    friend class TextSetter;
    std::vector<Glyph> glyphs_;
    std::vector<Link> links_;
    std::vector<Line> lines_;
    std::vector<Stop> stops_;
    float width_ = 0, height_ = 0;
    bool cut_ = false;
};

// The text without its tags.
std::string WithoutTags(const std::string& text);

// Arabic letters in their joined presentation forms and in visual order, the first character being the leftmost.
// Diacritics and Western digits are kept. Tags come out turned around (">b<"), as reversing the text again needs them.
std::string ShapeRtl(const std::string& text);

}  // namespace engine

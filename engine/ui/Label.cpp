/*
 * Sets, measures and draws text in a UI rectangle, laying it out when someone asks for the result.
 * Setters change a field and call Changed, which drops the cached measurements and asks for a
 * relayout; GetLayout then sets the text anew if the box or the opaque colour differs from the
 * last one. The words come from SetText or from a key through Translate, and a key is resolved
 * again on enabling and in TranslateAll. Preferred sizes are measured apart from that layout, at
 * the unshrunk type size, and feed the layout pass.
 */
#include "engine/ui/Label.h"

namespace engine {
FIELDS(TextEffect, outline, outlineWidth, shadow, shadowOffset, shadowSoftness)
FIELDS(Label, BASE(Graphic), KEY(text_, "text"), KEY(key_, "key"), KEY(font_, "font"), KEY(size_, "size"),
       KEY(weight_, "weight"), KEY(colorBelow_, "colorBelow"), KEY(align_, "align"), KEY(vertical_, "vertical"),
       KEY(overflow_, "overflow"), KEY(margins_, "margins"), KEY(lineSpacing_, "lineSpacing"),
       KEY(letterSpacing_, "letterSpacing"), KEY(rightToLeft_, "rightToLeft"), KEY(tags_, "tags"),
       KEY(sprites_, "sprites"), KEY(shrinkTo_, "shrinkTo"), KEY(effect_, "effect"))
ENUM(TextAlign, Left, Center, Right, Justified)
ENUM(TextVertical, Top, Middle, Bottom)
ENUM(TextOverflow, Wrap, Ellipsis, Free)

void Label::Changed() {
    // Box() can't be negative, so -1 matches no real box and makes GetLayout start over; a
    // negative preferredWidth_ likewise means not measured yet.
    laidOutFor_ = {-1, -1};
    preferredWidth_ = preferredHeightAt_ = -1;
    Redraw();
    Relayout();
}

void Label::SetText(std::string_view text) {
    // Without a key, OnEnabled and TranslateAll leave this text alone; a key left here would bring
    // its own words back.
    key_.clear();
    Write(text);
}
void Label::Write(std::string_view text) {
    if (text == text_) return;
    text_ = text;
    Changed();
}
std::function<std::string(const std::string&)> Label::Translate;

void Label::SetKey(const std::string& key) {
    key_ = key;
    // An empty key keeps the present text, which lets labels with plain text pass through
    // OnEnabled unchanged.
    if (key.empty()) return;
    if (Translate) return Write(Translate(key));
    std::string words = Replace(key, "_", " ");
    Write(ToUpper(Cut16(words, 0, 1)) + Cut16(words, 1));
}

void Label::OnEnabled() {
    Graphic::OnEnabled();
    SetKey(key_);
}

void Label::TranslateAll() {
    for (auto* label : SceneObject::FindAll<Label>()) {
        label->SetKey(label->key_);
        // Write does nothing when the words stay the same, so the layout has to be dropped
        // separately.
        label->Changed();  // the language may have a typeface of its own
    }
}

void Label::SetFont(Ptr<Font> font) {
    if (font == font_.Get()) return;
    font_ = font;
    Changed();
}
void Label::SetSize(float size) {
    if (size == size_) return;
    size_ = size;
    Changed();
}
void Label::SetWeight(int weight) {
    if (weight == weight_) return;
    weight_ = weight;
    Changed();
}
void Label::SetAlign(TextAlign align) {
    if (align == align_) return;
    align_ = align;
    Changed();
}
void Label::SetVertical(TextVertical vertical) {
    if (vertical == vertical_) return;
    vertical_ = vertical;
    Changed();
}
void Label::SetOverflow(TextOverflow overflow) {
    if (overflow == overflow_) return;
    overflow_ = overflow;
    Changed();
}
void Label::SetMargins(const Edges& margins) {
    margins_ = margins;
    Changed();
}
void Label::SetColorBelow(const Color& color) {
    colorBelow_ = color;
    Changed();
}
void Label::SetRightToLeft(bool rightToLeft) {
    if (rightToLeft == rightToLeft_) return;
    rightToLeft_ = rightToLeft;
    Changed();
}
void Label::SetTags(bool tags) {
    if (tags == tags_) return;
    tags_ = tags;
    Changed();
}

TextStyle Label::GetStyle() const {
    TextStyle style;
    style.font = font_;
    style.size = size_;
    style.weight = weight_;
    style.color = color_.WithAlpha(1);  // its alpha comes when it is drawn: fading sets no text anew
    style.colorBelow = colorBelow_;
    style.align = align_;
    style.vertical = vertical_;
    style.overflow = overflow_;
    style.lineSpacing = lineSpacing_;
    style.letterSpacing = letterSpacing_;
    style.rightToLeft = rightToLeft_;
    style.tags = tags_;
    style.sprites = sprites_;
    return style;
}

Vector2 Label::Box() const {
    Vector2 size = Rect()->Size();
    return Max(Vector2{size.x - margins_.Along(Axis::X), size.y - margins_.Along(Axis::Y)}, Vector2::Zero);
}

// Whether a word is longer than the line. Chinese and its neighbours may break anywhere.
static bool BreaksWords(const std::string& text, const TextStyle& style, float width) {
    if (Contains(text, "<")) return false;  // a tag has blanks of its own
    return Split(Replace(Replace(text, "\n", " "), "-", " "), ' ').Any([&](auto& word) {
        // In UTF-8 a byte of 0xE3 or more begins a character from U+3000 upwards; continuation
        // bytes end at 0xBF and can't be mistaken for one.
        bool mayBreak = std::any_of(word.begin(), word.end(), [](char byte) { return uint8_t(byte) >= 0xE3; });
        return !mayBreak && TextLayout::PreferredWidth(word, style) > width + 0.01f;
    });
}

const TextLayout& Label::GetLayout() const {
    Vector2 box = Box();
    Color color = color_.WithAlpha(1);
    // The colour is part of the layout, so a new one sets the text anew, while a change of alpha
    // alone keeps it.
    if (box.x == laidOutFor_.x && box.y == laidOutFor_.y && color == laidOutColor_) return layout_;
    laidOutFor_ = box;
    laidOutColor_ = color;
    TextStyle style = GetStyle();
    // Rounding in layouts must not break the last word off.
    layout_ = TextLayout(text_, style, box.x + 0.01f, box.y);
    if (shrinkTo_ > 0) {
        auto fits = [&] {
            bool high = overflow_ != TextOverflow::Free && layout_.Height() > box.y + 0.5f;
            // A word split across lines counts as not fitting even if the box is high enough, so
            // the type shrinks first.
            bool broken = layout_.Lines() > 1 && BreaksWords(text_, style, box.x);
            return !high && !broken && !layout_.WasCut() && layout_.Width() <= box.x + 0.5f;
        };
        // From 28 down to 20 the sizes tried are 25.76, 23.70, 21.80, 20.06 and 20; there the loop
        // ends whether or not the text fits.
        while (style.size > shrinkTo_ && !fits()) {
            style.size = std::max(shrinkTo_, style.size * 0.92f);
            layout_ = TextLayout(text_, style, box.x + 0.01f, box.y);
        }
    }
    return layout_;
}

float Label::TextWidth() const { return GetLayout().Width(); }
float Label::TextHeight() const { return GetLayout().Height(); }
int Label::Lines() const { return GetLayout().Lines(); }

float Label::PreferredWidth() const {
    if (preferredWidth_ < 0) preferredWidth_ = TextLayout::PreferredWidth(text_, GetStyle()) + margins_.Along(Axis::X);
    return preferredWidth_;
}

float Label::PreferredHeight() const { return PreferredHeight(Rect()->Width()); }

float Label::PreferredHeight(float width) const {
    if (preferredHeightAt_ != width) {
        // One width is remembered at a time; asking for another measures again.
        preferredHeightAt_ = width;
        preferredHeight_ = PreferredHeight(text_, width);
    }
    return preferredHeight_;
}

float Label::PreferredHeight(std::string_view text, float width) const {
    // The same 0.01 of slack as in GetLayout, so that both break lines for the same width.
    float inner = std::max(width - margins_.Along(Axis::X), 0.0f) + 0.01f;
    return TextLayout::PreferredHeight(std::string(text), GetStyle(), inner) + margins_.Along(Axis::Y);
}

// What can't break or shrink isn't squeezed by its neighbours either.
float Label::MinimumSize(Axis axis) const {
    // To the layout pass -1 means no opinion, as it skips negative answers.
    return axis == Axis::X && overflow_ == TextOverflow::Free && shrinkTo_ == 0 ? PreferredWidth() : -1;
}
float Label::PreferredSize(Axis axis) const { return axis == Axis::X ? PreferredWidth() : PreferredHeight(); }

std::string Label::LinkAt(Vector2 pixel) const {
    Vector2 local;
    if (!Rect()->ScreenToLocal(pixel, local)) return "";
    // Positions in the layout count from the lower left corner inside the margins, the same origin
    // that Draw uses.
    return GetLayout().LinkAt(local - Rect()->Area().Min() - Vector2{margins_.left, margins_.bottom});
}

void Label::Draw(UIBatch& batch) {
    if (text_.empty() || color_.a <= 0) return;
    Vector2 origin = Rect()->Area().Min() + Vector2{margins_.left, margins_.bottom};
    // The layout was made with an alpha of 1, so the fade is applied here by tinting with white of
    // the label's alpha. A material with an _OutlineColor takes the place of effect_.
    batch.Text(GetLayout(), origin, Color::White.WithAlpha(Clamp01(color_.a)),
               material_ && material_->Contains("_OutlineColor") ? TextEffect::From(*material_) : effect_);
}
}  // namespace engine

#pragma once
#include "engine/text/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"

namespace engine {
// A text. Its tags are listed at TextLayout.
class Label : public Graphic {
public:
    Label() { touchTarget_ = false; }

    const std::string& Text() const { return text_; }
    void SetText(std::string_view text);
    void SetText(const char* text) { SetText(std::string_view(text ? text : "")); }
    void SetText(int value) { SetText(ToText(value)); }
    void SetText(int64_t value) { SetText(ToText(value)); }
    void SetText(float value) { SetText(ToText(value)); }
    void SetText(double value) { SetText(ToText(value)); }

    void SetFont(Ptr<Font> font);
    float Size() const { return size_; }
    void SetSize(float size);
    int Weight() const { return weight_; }
    void SetWeight(int weight);
    TextAlign Align() const { return align_; }
    void SetAlign(TextAlign align);
    TextVertical Vertical() const { return vertical_; }
    void SetVertical(TextVertical vertical);
    TextOverflow Overflow() const { return overflow_; }
    void SetOverflow(TextOverflow overflow);
    const Edges& Margins() const { return margins_; }
    void SetMargins(const Edges& margins);
    void SetColorBelow(const Color& color);  // the lower end of a vertical gradient; clear: none
    bool IsRightToLeft() const { return rightToLeft_; }
    void SetRightToLeft(bool rightToLeft);
    void SetTags(bool tags);

    // Of the text as it is set now, after layout.
    float TextWidth() const;
    float TextHeight() const;
    int Lines() const;
    // What it would like: also while it isn't shown.
    float PreferredWidth() const;
    float PreferredHeight() const;  // at its present width
    float PreferredHeight(float width) const;
    float PreferredHeight(std::string_view text, float width) const;  // of another text, set like this one
    std::string LinkAt(Vector2 pixel) const;                          // empty: none

    // The words of a key, in the player's language; without it a key is shown as words ("buy_now": "Buy now").
    static std::function<std::string(const std::string& key)> Translate;
    void SetKey(const std::string& key);
    static void TranslateAll();  // after the language changed

    const TextLayout& GetLayout() const;
    TextStyle GetStyle() const;

    float MinimumSize(Axis axis) const override;
    float PreferredSize(Axis axis) const override;
    void Draw(UIBatch& batch) override;

    void OnEnabled() override;
    void OnFieldsWritten() override { Changed(); }

    std::string text_, key_;
    Ref<Font> font_;
    float size_ = 28;
    int weight_ = 500;
    Color colorBelow_ = Color::Clear;
    TextAlign align_ = TextAlign::Left;
    TextVertical vertical_ = TextVertical::Middle;
    TextOverflow overflow_ = TextOverflow::Wrap;
    Edges margins_;
    float lineSpacing_ = 1, letterSpacing_ = 0;
    bool rightToLeft_ = false, tags_ = true;
    std::string sprites_ = "default";  // see TextStyle
    float shrinkTo_ = 0;               // other than 0: the type gets smaller, down to this, until the text fits
    TextEffect effect_;

private:
    void Write(std::string_view text);
    void Changed();
    Vector2 Box() const;
    mutable TextLayout layout_;
    mutable Vector2 laidOutFor_{-1, -1};
    mutable Color laidOutColor_;
    mutable float preferredWidth_ = -1, preferredHeight_ = -1, preferredHeightAt_ = -1;
};
}  // namespace engine

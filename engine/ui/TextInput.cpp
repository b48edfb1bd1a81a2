/*
 * Edits a line or block of text with finger and keyboard. At most one field has the focus, held in
 * a shared reference, and ReadKeyboard sends typed text and keys to that field. Edits change text_
 * and caret_, call Show to refresh label, placeholder and caret, and then raise changed. caret_
 * and limit_ count in Length16 units and not in bytes, so text is cut with Cut16. ReadKeyboard
 * also keeps the focused field above the phone's keyboard.
 */
#include "engine/ui/TextInput.h"

#include <cmath>

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TouchLocks.h"

namespace engine {
FIELDS(TextInput, BASE(UIPart), changed, submitted, ended, focusGained, focusLost, label, placeholder,
       KEY(text_, "text"), KEY(limit_, "limit"), KEY(readOnly_, "readOnly"), KEY(multiline_, "multiline"),
       KEY(kind_, "kind"), KEY(caretColor_, "caretColor"))
ENUM(InputKind, Any, Whole, Decimal, Letters, Email, Password)

static Ref<TextInput> focused;

Ptr<TextInput> TextInput::Focused() { return focused; }
bool TextInput::HasFocus() const { return focused.Get() == this; }

void TextInput::Focus() {
    if (HasFocus() || readOnly_ || !IsActive()) return;
    // The old field ends first, so its ended and focusLost run before this one takes over.
    if (focused) focused->Unfocus();
    focused = this;
    shownSince_ = Time::PreciseUnscaledNow();
    Input::ShowKeyboard(true);
    MoveToEnd();
    Show();
    focusGained.Run();
}

void TextInput::Unfocus() {
    if (!HasFocus()) return;
    // Cleared before Show and the events: Show then draws without a caret, and a handler that
    // calls Unfocus again returns at once.
    focused = nullptr;
    Input::ShowKeyboard(false);
    Show();
    ended.Raise(text_);
    focusLost.Run();
}

void TextInput::OnEnabled() {
    UIPart::OnEnabled();
    Show();
}
void TextInput::OnDisabled() {
    UIPart::OnDisabled();
    Unfocus();
}

// ---- The text -----------------------------------------------------------------------------------------------------

void TextInput::SetTextSilently(std::string_view text) {
    text_ = limit_ > 0 ? Cut16(text, 0, limit_) : std::string(text);
    // A shorter text may leave the caret past its end.
    caret_ = std::min(caret_, Length16(text_));
    Show();
}

void TextInput::SetText(std::string_view text) {
    std::string before = text_;
    SetTextSilently(text);
    // Compared after the cut, so a text that differs only beyond the limit raises nothing.
    if (text_ != before) changed.Raise(text_);
}

void TextInput::SetCaret(int index) {
    caret_ = Clamp(index, 0, Length16(text_));
    // Restarts the blink, so the caret is visible right after it moves.
    shownSince_ = Time::PreciseUnscaledNow();
    ShowCaret();
    Redraw();
}
void TextInput::ShowCaret() {
    if (!label) return;
    // The shift is worked out afresh each time; without focus it stays zero and the label returns
    // to its place.
    Vector2 before = std::exchange(shift_, {});
    if (HasFocus()) {
        const Edges& margins = label->Margins();
        ::Rect caret = label->GetLayout().Caret(caret_);
        // In a single line with width 200, left margin 10 and the caret at 230, the shift is 200 -
        // 10 - 230 - 3 = -43, which brings the caret to the right edge.
        constexpr float CaretWidth = 3;
        if (multiline_)
            shift_.y = std::max(0.0f, -margins.bottom - caret.y);
        else
            shift_.x = std::min(0.0f, label->Rect()->Width() - margins.left - caret.x - CaretWidth);
    }
    // Swaps the old shift for the new one, so the position the label had without it is kept.
    if (shift_ != before) label->Rect()->SetAnchoredPosition(label->Rect()->AnchoredPosition() - before + shift_);
}

void TextInput::SetTextColor(const Color& color) {
    if (label) label->SetColor(color);
}

bool TextInput::Allows(char32_t& typed) const {
    if (typed == '\n' && !multiline_) return false;
    if (typed < ' ' && typed != '\n') return false;
    bool digit = typed >= '0' && typed <= '9';
    // Any character beyond ASCII counts as a letter.
    bool letter = (typed >= 'a' && typed <= 'z') || (typed >= 'A' && typed <= 'Z') || typed > 0x7F;
    switch (kind_) {
        case InputKind::Whole:
            // A minus is taken once, and just at the very start.
            return digit || (typed == '-' && caret_ == 0 && !Contains(text_, "-"));
        case InputKind::Decimal:
            return digit || (typed == '.' && !Contains(text_, ".")) ||
                   (typed == '-' && caret_ == 0 && !Contains(text_, "-"));
        case InputKind::Letters:
            return digit || letter;
        case InputKind::Email:
            // Characters above 0x7F have passed as letters by now, so the cast to char loses
            // nothing.
            return digit || letter || std::string_view("@.-_+").find(char(typed)) != std::string_view::npos;
        default:
            return true;
    }
}

// Arabic, Persian, Indian and Japanese keyboards have digits of their own.
static char32_t PlainDigit(char32_t typed) {
    // Each entry is the zero of a run of ten digits: 0x6F5 lies 5 after 0x6F0 and becomes '5'.
    for (char32_t zero : {0x660, 0x6F0, 0x966, 0xFF10})
        if (typed >= zero && typed <= zero + 9) return '0' + typed - zero;
    return typed;
}

void TextInput::Type(std::string_view typed) {
    if (readOnly_) return;
    std::string before = text_;
    for (size_t at = 0; at < typed.size();) {
        char32_t point = NextCodePoint(typed, at);
        if (kind_ == InputKind::Whole || kind_ == InputKind::Decimal) point = PlainDigit(point);
        // A refused character is skipped and the rest goes on: "1a2" typed into a Whole field
        // gives "12".
        if (!Allows(point)) continue;
        // The hook may replace the character, or refuse it by returning 0.
        if (check) point = check(text_, caret_, point);
        if (point == 0) continue;
        std::string added;
        AppendCodePoint(added, point);
        int length = Length16(added);
        // Stops at the first character that doesn't fit whole, so none is cut in half.
        if (limit_ > 0 && Length16(text_) + length > limit_) break;
        text_ = Cut16(text_, 0, caret_) + added + Cut16(text_, caret_);
        caret_ += length;
    }
    if (text_ == before) return;
    Show();
    // Raised once for the whole input, however many characters it had.
    changed.Raise(text_);
}

void TextInput::Erase() {
    if (readOnly_ || caret_ == 0) return;
    std::string head = Cut16(text_, 0, caret_ - 1), tail = Cut16(text_, caret_);
    text_ = head + tail;
    // Taken from what Cut16 really left, so caret and text agree.
    caret_ = Length16(head);
    Show();
    changed.Raise(text_);
}

void TextInput::Submit() {
    // Handlers still find the field focused; ended follows from Unfocus.
    submitted.Raise(text_);
    Unfocus();
}

void TextInput::Show() {
    std::string shown = text_;
    if (kind_ == InputKind::Password) {
        shown.clear();
        // One dot for each Length16 unit, so caret_ means the same place in the dots as in the
        // text.
        for (int i = Length16(text_); i > 0; i--) shown += "•";
    }
    if (label) {
        // Typed markup must show as plain characters.
        label->SetTags(false);
        label->SetText(shown);
        if (multiline_) label->SetOverflow(TextOverflow::Wrap);
    }
    for (auto& part : {label, placeholder})
        if (part && multiline_) part->SetVertical(TextVertical::Top);
    // Has to come after the label got its text, since the caret's place is read from its layout.
    ShowCaret();
    if (placeholder) placeholder->Object()->SetActive(text_.empty());
    Redraw();
}

// ---- Finger and keyboard ------------------------------------------------------------------------------------------

void TextInput::OnPointerClick(PointerEvent& event) {
    if (meansField && !meansField(Object(), event)) return;
    if (HasFocus()) Input::ShowKeyboard(true);  // the player may have hidden it
    Focus();
    // Focus puts the caret at the end; this moves it under the finger.
    OnDrag(event);
}

void TextInput::OnDrag(PointerEvent& event) {
    Vector2 local;
    if (!HasFocus() || !label || !label->Rect()->ScreenToLocal(event.position, local)) return;
    const Edges& margins = label->Margins();
    SetCaret(label->GetLayout().IndexAt(local - label->Rect()->Area().Min() - Vector2{margins.left, margins.bottom}));
}

// A phone's keyboard covers the lower part of the screen: the canvas moves up until the field stands above it.
static void StayAboveKeyboard() {
    static Ref<Canvas> moved;
    static float height = 0;
    static double changed = 0;
    double now = Time::PreciseUnscaledNow();
    // The exchange stores the new height while comparing the old one, and each change restarts the
    // wait below.
    if (std::exchange(height, Input::KeyboardHeight()) != Input::KeyboardHeight()) changed = now;
    // What is pressed stays under the finger, and a screen may make room of its own first.
    if (Input::PointerHeld() || now - changed < 0.2) return;
    float middle = Input::ScreenSize().y / 2;
    // Places the canvas relative to the middle of the screen and not to where it is now, so
    // repeated calls don't add up.
    auto moveBy = [&](float up) {
        Vector3 place = moved->Object()->Position();
        if (place.y != middle + up) moved->Object()->SetPosition({place.x, middle + up, place.z});
    };
    Ptr<Canvas> canvas = focused && height > 0 ? focused->Rect()->GetRootCanvas() : nullptr;
    if (canvas && canvas->Space() != CanvasSpace::Screen) canvas = nullptr;
    // A canvas that was lifted for another field goes back to rest first.
    if (moved && moved.Get() != canvas) moveBy(0);
    moved = canvas;
    if (!canvas) return;
    ::Rect area = focused->Rect()->Area();
    // The present lift is taken out of both edges. Otherwise a lifted field would seem clear of
    // the keyboard and sink again.
    float up = canvas->Object()->Position().y - middle;
    float bottom = focused->Object()->ToWorld({area.x, area.y, 0}).y - up;
    // With a keyboard of 400, the field's bottom at 300 and top at 350 on a screen 1080 high, the
    // lift is 100, well under the 730 left above.
    float top = focused->Object()->ToWorld({area.x, area.y + area.height, 0}).y - up;
    // Of a field that is too high, the upper part is seen.
    moveBy(Clamp(height - bottom, 0.0f, std::max(2 * middle - top, 0.0f)));
}

void TextInput::ReadKeyboard() {
    StayAboveKeyboard();
    Ptr<TextInput> input = focused;
    if (!input) return;
    double shown = Time::PreciseUnscaledNow() - input->shownSince_;
    // Redraws just when the half-second phase flips, the same phase that Draw tests.
    if (int(shown * 2) != int((shown - Time::UnscaledDelta()) * 2)) input->Redraw();  // the caret blinks
    if (!Input::TypedText().empty()) input->Type(Input::TypedText());
    // Handlers run by an edit may destroy the field, so the reference is checked again before each
    // key.
    Ref<TextInput> kept = input;
    if (kept && Input::KeyTyped(Key::Backspace)) kept->Erase();
    // Delete is a step to the right and then an Erase; at the end of the text it does nothing.
    if (kept && Input::KeyTyped(Key::Delete) && kept->caret_ < Length16(kept->text_)) {
        kept->SetCaret(kept->caret_ + 1);
        kept->Erase();
    }
    if (kept && Input::KeyTyped(Key::Left)) kept->SetCaret(kept->caret_ - 1);
    if (kept && Input::KeyTyped(Key::Right)) kept->SetCaret(kept->caret_ + 1);
    if (kept && Input::KeyDown(Key::Home)) kept->SetCaret(0);
    if (kept && Input::KeyDown(Key::End)) kept->MoveToEnd();
    if (kept && Input::KeyDown(Key::Enter)) {
        if (kept->multiline_)
            kept->Type("\n");
        else
            kept->Submit();
    }
}

void TextInput::Draw(UIBatch& batch) {
    if (!HasFocus() || !label) return;
    // Shown in even half seconds and hidden in odd ones: 0.7 seconds gives 1, so it is hidden.
    if (int((Time::PreciseUnscaledNow() - shownSince_) * 2) % 2) return;
    const Edges& margins = label->Margins();
    ::Rect caret = label->GetLayout().Caret(caret_), area = label->Rect()->Area();
    // The label is below this one: its place is a shift away.
    Vector2 shift = area.Min() + Vector2{margins.left, margins.bottom};
    for (auto object = label->Object(); object && object != Object(); object = object->Parent())
        shift += object->LocalPosition().XY();
    // A layout without a caret height falls back to the label's text size.
    if (caret.height <= 0) caret.height = label->Size();
    PanelStyle line;
    line.fill = caretColor_;
    batch.Panel({caret.x + shift.x - 1, caret.y + shift.y, 3, caret.height}, line);
}
}  // namespace engine

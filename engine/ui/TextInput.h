#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "engine/ui/WidgetEvent.h"

namespace engine {
enum class InputKind { Any, Whole, Decimal, Letters, Email, Password };

// A field to type in. A tap gives it the focus; the on-screen keyboard, where there is one, comes with it.
class TextInput : public UIPart, public PointerDown, public PointerClick, public DragPotential, public Dragging {
public:
    const std::string& Text() const { return text_; }
    void SetText(std::string_view text);  // cut to the limit; raises `changed`
    void SetTextSilently(std::string_view text);
    int Limit() const { return limit_; }
    void SetLimit(int units) { limit_ = units; }  // in UTF-16 units; 0: none
    bool IsReadOnly() const { return readOnly_; }
    void SetReadOnly(bool readOnly) { readOnly_ = readOnly; }
    void SetTextColor(const Color& color);
    int Caret() const { return caret_; }  // UTF-16 units before it
    void SetCaret(int index);
    void MoveToEnd() { SetCaret(INT32_MAX); }

    bool HasFocus() const;
    void Focus();
    void Unfocus();  // raises `ended`
    static Ptr<TextInput> Focused();

    // Asked for each typed character: another one, or 0 for none.
    std::function<char32_t(const std::string& text, int index, char32_t typed)> check;

    void Type(std::string_view text);  // what a keyboard does: checked, at the caret
    void Erase();                      // backwards
    void Submit();
    static void ReadKeyboard();  // for the frame: what was typed goes to who has the focus

    void OnPointerDown(PointerEvent& event) override {}
    void OnPointerClick(PointerEvent& event) override;
    void OnDragPotential(PointerEvent& event) override {}
    void OnDrag(PointerEvent& event) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsWritten() override { Show(); }
    void Draw(UIBatch& batch) override;

    WidgetEvent<std::string> changed, submitted, ended;  // ended: also when the focus goes elsewhere
    EventList focusGained, focusLost;
    Ref<Label> label, placeholder;
    std::string text_;
    int limit_ = 0;
    bool readOnly_ = false, multiline_ = false;
    InputKind kind_ = InputKind::Any;
    Color caretColor_ = Color::White;

private:
    void Show();
    void ShowCaret();  // moves a text that is too long or too high for the field
    bool Allows(char32_t& typed) const;
    int caret_ = 0;
    Vector2 shift_;  // of the text
    double shownSince_ = 0;
};
}  // namespace engine

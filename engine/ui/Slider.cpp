/*
 * Implements a slider and an on/off switch whose setters store the state, redraw it and then raise
 * changed. On the slider, a pointer position becomes a part of the track in Follow and reaches
 * SetValue through SetPart; Show turns the value back into anchors. A drag across the slider is
 * handed to the scroll view around it.
 */
#include "engine/ui/Slider.h"

#include <cmath>

#include "engine/ui/ScrollView.h"

namespace engine {
FIELDS(Slider, BASE(UIPart), changed, fill, handle, KEY(value_, "value"), KEY(minimum_, "minimum"),
       KEY(maximum_, "maximum"), KEY(wholeNumbers_, "wholeNumbers"), KEY(interactable_, "interactable"),
       KEY(side_, "side"))
ENUM(SliderSide, LeftToRight, RightToLeft, BottomToTop, TopToBottom)
FIELDS(Toggle, BASE(PressArea), changed, check, uncheck, KEY(on_, "on"))

float Slider::Kept(float value) const {
    if (std::isnan(value)) return minimum_;
    // Halves go to the even number: 2.5 becomes 2 and 3.5 becomes 4.
    if (wholeNumbers_) value = RoundHalfEven(value);
    // A maximum below the minimum collapses the range to the minimum.
    return Clamp(value, minimum_, std::max(minimum_, maximum_));
}

float Slider::Part() const { return maximum_ > minimum_ ? Clamp01((value_ - minimum_) / (maximum_ - minimum_)) : 0; }

void Slider::SetValue(float value) {
    // Limited before the comparison, so pushing past an end that is already reached raises
    // nothing.
    value = Kept(value);
    if (value == value_) return;
    SetValueSilently(value);
    changed.Raise(value_);
}

void Slider::SetValueSilently(float value) {
    value_ = Kept(value);
    Show();
}

void Slider::SetRange(float minimum, float maximum) {
    minimum_ = minimum;
    maximum_ = maximum;
    SetValue(value_);
    // The value may be unchanged while its part isn't: 5 is half of 0..10 but a quarter of 0..20.
    Show();
}

void Slider::SetWholeNumbers(bool whole) {
    wholeNumbers_ = whole;
    SetValue(value_);
}

void Slider::OnEnabled() {
    UIPart::OnEnabled();
    SetValueSilently(value_);
}

void Slider::Show() {
    // Relies on the two horizontal sides coming first in SliderSide.
    bool flat = side_ <= SliderSide::RightToLeft;
    bool back = side_ == SliderSide::RightToLeft || side_ == SliderSide::TopToBottom;
    // For a part of 0.3 on a reversed side, the fill spans 0.7 to 1 and the handle stands at 0.7.
    float part = Part(), from = back ? 1 - part : 0, to = back ? 1 : part, at = back ? 1 - part : part;
    if (fill) {
        Vector2 min = fill->AnchorMin(), max = fill->AnchorMax();
        (flat ? min.x : min.y) = from;
        (flat ? max.x : max.y) = to;
        fill->SetAnchors(min, max);
    }
    if (handle) {
        Vector2 min = handle->AnchorMin(), max = handle->AnchorMax();
        (flat ? min.x : min.y) = (flat ? max.x : max.y) = at;
        handle->SetAnchors(min, max);
    }
}

void Slider::Follow(const PointerEvent& event) {
    // The track is the parent of the handle, or else of the fill; with neither it is the slider's
    // own rectangle.
    Ptr<UIRect> moved = handle ? handle.Get() : fill.Get();
    Ptr<UIRect> way = moved ? moved->ParentRect() : Rect();
    Vector2 local;
    if (!interactable_ || !way || !way->ScreenToLocal(event.position, local)) return;
    ::Rect area = way->Area();
    bool flat = side_ <= SliderSide::RightToLeft;
    float length = flat ? area.width : area.height;
    if (length <= 0) return;
    float part = Clamp01((flat ? local.x - area.x : local.y - area.y) / length);
    SetPart(side_ == SliderSide::RightToLeft || side_ == SliderSide::TopToBottom ? 1 - part : part);
}

static float valueBefore = 0;  // of the slider that is touched

void Slider::OnPointerDown(PointerEvent& event) {
    // Saved before Follow jumps to the finger, so that OnDrag can undo the jump.
    valueBefore = value_;
    Follow(event);
}
void Slider::OnDragPotential(PointerEvent&) {}
// A finger that sets out across the slider moves the list in which it stands.
void Slider::OnDrag(PointerEvent& event) {
    Vector2 way = event.position - event.pressPosition;
    bool upright = std::fabs(way.y) > std::fabs(way.x), flat = side_ <= SliderSide::RightToLeft;
    // True while the finger was still within the threshold before this event, so the choice
    // between slider and list is made at the start of a drag.
    bool setsOut = (way - event.delta).Length() <= float(Pointers::Threshold());
    auto list = Object()->GetAbove<ScrollView>();
    // A slider that isn't interactable leaves drags in both directions to the list.
    if (!setsOut || !list || (interactable_ && upright != flat)) return Follow(event);
    SetValue(valueBefore);
    // Later drag events go to the list, which has had no begin of its own yet and is given one
    // here.
    event.dragged = list->Object();
    list->OnDragBegin(event);
}

// ---- Toggle -------------------------------------------------------------------------------------------------------

void Toggle::SetOn(bool on) {
    if (on == on_) return;
    SetOnSilently(on);
    changed.Raise(on_);
}
void Toggle::SetOnSilently(bool on) {
    on_ = on;
    Show();
}
void Toggle::OnPointerClick(PointerEvent& event) {
    // The state changes first, so whatever the base class does on a click finds the new one.
    if (IsInteractable()) SetOn(!on_);
    PressArea::OnPointerClick(event);
}
void Toggle::OnEnabled() {
    PressArea::OnEnabled();
    Show();
}
void Toggle::Show() {
    if (check) check->SetActive(on_);
    if (uncheck) uncheck->SetActive(!on_);
}
}  // namespace engine

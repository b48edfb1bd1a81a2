/*
 * Turns pointer events into a pressed state and runs the matching event lists, and on top of that
 * gives buttons their look. The press area keeps the state and reports changes through
 * OnPressedChanged, which the button overrides to shrink and restore its object. Paling is
 * separate: it follows the button's own interactable flag, not the groups above.
 */
#include "engine/ui/Button.h"

#include "engine/ui/Label.h"
#include "engine/ui/TouchLocks.h"

namespace engine {
FIELDS(PressArea, BASE(UIPart), press, lockedPress, down, up, pressLost, enter, exit,
       KEY(interactable_, "interactable"))
FIELDS(Button, BASE(PressArea), target, KEY(pressedScale_, "pressedScale"), KEY(lockedColor_, "lockedColor"))

bool PressArea::IsInteractable() const { return interactable_ && LetTouchesThrough(Object()); }

void PressArea::OnPointerDown(PointerEvent&) {
    // State and look change before the listeners run, so these already see the new state.
    pressed_ = true;
    OnPressedChanged();
    down.Run();
}
void PressArea::OnPointerUp(PointerEvent&) {
    pressed_ = false;
    OnPressedChanged();
    up.Run();
}
void PressArea::OnPressLost(PointerEvent&) {
    pressed_ = false;
    OnPressedChanged();
    pressLost.Run();
}
void PressArea::OnPointerClick(PointerEvent&) { (IsInteractable() ? press : lockedPress).Run(); }
void PressArea::OnPointerEnter(PointerEvent&) { enter.Run(); }
void PressArea::OnPointerExit(PointerEvent&) { exit.Run(); }

// Lets go of a press that is still held, without running `up` or `pressLost`.
void PressArea::OnDisabled() {
    UIPart::OnDisabled();
    if (!pressed_) return;
    pressed_ = false;
    OnPressedChanged();
}

// ---- Button -------------------------------------------------------------------------------------------------------

void Button::SetInteractable(bool interactable) {
    PressArea::SetInteractable(interactable);
    ShowLocked();
}

void Button::OnEnabled() {
    PressArea::OnEnabled();
    ShowLocked();
}

void Button::ShowLocked() {
    Ptr<Graphic> graphic = target ? target.Get() : Get<Graphic>();
    // Unequal flags mean that the look already fits. Going on would take the paled color for the
    // usual one and darken it again.
    if (!graphic || pale_ != interactable_) return;
    pale_ = !interactable_;
    if (pale_) usualColor_ = graphic->GetColor();
    graphic->SetColor(pale_ ? usualColor_ * lockedColor_ : usualColor_);
}

void Button::OnPressedChanged() {
    // A rest scale above 0 marks a shrink under way, so a repeated call changes nothing. From
    // scale 1 a press shows 0.96, and the release goes back to 1.
    if (IsPressed() == (restScale_ > 0) || pressedScale_ <= 0) return;
    Ptr<SceneObject> object = Object();
    if (IsPressed()) {
        restScale_ = object->LocalScale().x;
        shownScale_ = restScale_ * pressedScale_;
        object->SetLocalScale(shownScale_);
        return;
    }
    // Something else may have scaled it meanwhile.
    if (object->LocalScale().x == shownScale_) object->SetLocalScale(restScale_);
    restScale_ = 0;
}
}  // namespace engine

/*
 * Passes touches on to the panel's listeners, but only while it is interactable.
 */
#include "game/hud/UIPanel.h"

FIELDS(UIPanel, BASE(TouchPanel), _interactable, _grayscale)

void UIPanel::SetInteractable(bool value) {
    SetTouchTarget(value);
    _interactable = value;
    // Runs after the field is set, so an override reads the new state, and also when the value
    // hasn't changed.
    OnInteractableChanged();
}
void UIPanel::OnPointerClick(PointerEvent& event) {
    if (!_interactable) return;
    onClick.FireEvent();
    // Follows the listeners.
    OnClick(event);
}
void UIPanel::OnPointerDown(PointerEvent& event) {
    if (_interactable) onButtonDown.FireEvent();
}
void UIPanel::OnPointerUp(PointerEvent& event) {
    if (_interactable) onButtonUp.FireEvent();
}
void UIPanel::OnPointerExit(PointerEvent& event) {
    if (_interactable) onButtonExit.FireEvent();
}

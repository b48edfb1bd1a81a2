#include "game/ui/widgets/SmallButtons.h"

FIELDS(UIGameHoldButton, HoldTime, holdFiller, OnHoldedForTime)
OPERATIONS(UIGameHoldButton, OnStartHold, OnEndHold)
FIELDS(UIStylishButton, _imgIcon, _imgTitle, _txtTitle, _notificationBubble, UninteractableMessage)
OPERATIONS(UIStylishButton, OnAction)
FIELDS(UIToggleButton, positiveValueName, negativeValueName)
OPERATIONS(UIToggleButton, ChangeValue)
FIELDS(UIToggle, toggle, _value)
OPERATIONS(UIToggle, ChangeValue)
FIELDS(UiBitmaskButtons, states, elements, onSomethingChanged)
OPERATIONS(UiBitmaskButtons, OnToggleIndex)
FIELDS(UiButtonCategory, outlineSelected)
FIELDS(LittleInfoButton)
OPERATIONS(LittleInfoButton, OnClick)

void UIGameHoldButton::Initialize() { UNBUILT; }
void UIGameHoldButton::OnStartHold() {
    if (Enabled()) isHolding = true;
}
void UIGameHoldButton::OnEndHold() { UNBUILT; }
void UIGameHoldButton::OnHolded() { UNBUILT; }
void UIGameHoldButton::UpdateHoldVisuals() { holdFiller->SetFill(currentHoldingTime / HoldTime); }
void UIGameHoldButton::OnFrame() { UNBUILT; }

void UIStylishButton::Init(const std::string& title, Ptr<Sprite> icon, const std::string& message) {
    _txtTitle->SetText(title);
    _imgIcon->SetSprite(icon);
}
void UIStylishButton::SetInteractable(bool interactable) { UNBUILT; }
void UIStylishButton::OnAction() {
    if (_currentAction) _currentAction();
}

void UIToggleButton::SetValue(bool value) {
    _value = value;
    TextReference->SetText(value ? positiveValueName : negativeValueName);
}
void UIToggleButton::OnCreated() { UNBUILT; }

void UIToggle::SetValue(bool value) { UNBUILT; }
void UIToggle::OnCreated() { UNBUILT; }

void UiBitmaskButtons::SetState(int index, bool state) {
    states[index] = state;
    elements[index]->SetColor(state ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1});
}
void UiBitmaskButtons::OnToggleIndex(int id) {
    SetState(id, !states[id]);
    onSomethingChanged.Run();
}

void LittleInfoButton::OnClick() { UNBUILT; }

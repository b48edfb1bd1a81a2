/*
 * Drives a handful of small buttons. The hold button lives from frame to frame: press and release
 * only set a flag, and OnFrame turns that into time, a filling picture and finally the call to the
 * listeners. The switches change through their setters, which keep value and display together.
 */
#include "game/ui/widgets/SmallButtons.h"

#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/hud/HoveringPeople.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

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

static void FadeTo(UIGameHoldButton& button, float alpha) {
    Tweens::Alpha(button.Object()->Need<CanvasGroup>(), alpha, 0.5f).Easing(engine::Ease::SineOut).Unscaled();
}

// Time, fill and alpha start from zero, so a button that has fired and faded out can be used
// again.
void UIGameHoldButton::Initialize() {
    SetEnabled(true);
    currentHoldingTime = 0;
    UpdateHoldVisuals();
    Object()->Need<CanvasGroup>()->SetAlpha(0);
    FadeTo(*this, 1);
}
void UIGameHoldButton::OnStartHold() {
    if (Enabled()) isHolding = true;
}
void UIGameHoldButton::OnEndHold() {
    if (!Enabled() || !isHolding) return;
    isHolding = false;
    // Let go at 3 of 5 seconds, the hint comes and the fill drains within 2 seconds. After a full
    // hold isHolding is false already, so the release says nothing.
    if (currentHoldingTime < HoldTime) SystemMessages::AddMessage(Words("tutorial_hold_to_skip"));
}
void UIGameHoldButton::OnHolded() {
    // Listeners run first; an Initialize called by one of them would be undone by the next two
    // lines.
    OnHoldedForTime.Run();
    SetEnabled(false);
    FadeTo(*this, 0);
}
// HoldTime divides, so it must be above zero; 2 of 5 seconds fill 0.4.
void UIGameHoldButton::UpdateHoldVisuals() { holdFiller->SetFill(currentHoldingTime / HoldTime); }
void UIGameHoldButton::OnFrame() {
    if (!isHolding && currentHoldingTime <= 0) return;
    currentHoldingTime += Time::Delta() * (isHolding ? 1 : -1.5f);
    if (isHolding && currentHoldingTime >= HoldTime) {
        OnHolded();
        isHolding = false;
        currentHoldingTime = 0;
    }
    UpdateHoldVisuals();
}

void UIStylishButton::Init(const std::string& title, Ptr<Sprite> icon, const std::string& message) {
    _txtTitle->SetText(title);
    _imgIcon->SetSprite(icon);
}
void UIStylishButton::SetInteractable(bool interactable) {
    Ptr<Material> look = interactable ? nullptr : Database::Materials()->UIGrayscale.Get();
    for (auto* image : Object()->GetAllBelow<Image>(true)) image->SetMaterial(look);
    // The alpha stays at 1, as grey alone marks the lock.
    Get<UIGameButton>()->SetInteractionState(interactable, 1, UninteractableMessage, false);
}
void UIStylishButton::OnAction() {
    if (_currentAction) _currentAction();
}

void UIToggleButton::SetValue(bool value) {
    _value = value;
    TextReference->SetText(value ? positiveValueName : negativeValueName);
}
void UIToggleButton::OnCreated() {
    TextReference = Object()->FirstChild()->Get<Label>();
    // Overrides whatever was set before the button was created.
    SetValue(true);
}

void UIToggle::SetValue(bool value) {
    _value = value;
    if (toggle) toggle->SetOnSilently(value);  // else once it is shown
}
void UIToggle::OnCreated() {
    if (!toggle) toggle = Object()->GetBelow<Toggle>(true);
    // Taps on the box come back into _value here; a value set before the box was found goes into
    // it below.
    toggle->changed.Add(this, [this] { _value = toggle->IsOn(); });
    SetValue(_value);
}

void UiBitmaskButtons::SetState(int index, bool state) {
    // The index must be valid in both lists. Listeners aren't told here, only by OnToggleIndex.
    states[index] = state;
    elements[index]->SetColor(state ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1});
}
void UiBitmaskButtons::OnToggleIndex(int id) {
    SetState(id, !states[id]);
    onSomethingChanged.Run();
}

void LittleInfoButton::OnClick() {
    HoveringPopups::User()
        ->Init(userID, familyID, userName, false, battleReportData, chatMessageData)
        ->Open(HoveringPopups::Touch());
}

#include "game/ui/widgets/UIGameButton.h"

#include "game/ui/effects/GraphicEffects.h"

ENUM(UIGameButton::ButtonState, Default, Selected, Deselected, Claimable)
ENUM(UIGameButton::ImpactStrength, Light, Medium, Heavy)
// TODO fields: UIGameButton customMiddlewareButtonSound
FIELDS(UIGameButton, BASE(Component), elementId, customEvent, _interactable, _hasActionIgnored, animationTarget,
       canvasGroup, mainText, _grayScale, _inactiveTint, _hapticFeedback, useCustomButtonSound, useSelectionOutline,
       outlineGraphic, scaleVec, isSupportPressAndHold, usePointerClick)
OPERATIONS(UIGameButton, TriggerClickEvent, ToggleSpecialEffect, ShowTooltip, ShowTooltipWithDescription)
FIELDS(UIButton, BASE(UIGameButton), _background, _backgroundGradient, _accents, _accentsSecondary, movingTop,
       _resourceIcon, _icon, _currencyGroup, _textButton, _textButtonWithCurrency, _textCostCurrency, _imageCurrency,
       _decor, _rectRebuildLayout, _styleType, buttonStyleControlledByScript, useCustomSelectionStates, buttonDefault,
       buttonSelected, buttonPassive, buttonClaimable)

Ref<UIGameButton> UIGameButton::InvokedButton;

void UIGameButton::SetVisualState(ButtonState state) {
    UNBUILT;
}
void UIGameButton::SetInteractionState(bool interactable, float transparency, const std::string& message,
                                       bool ignoreAction) {
    UNBUILT;
}
void UIGameButton::SetAlpha(float transparency) {
    UNBUILT;
}
void UIGameButton::SetGrayScale(bool isGray) {
    UNBUILT;
}
void UIGameButton::ShowTooltip(const std::string& id) {
    UNBUILT;
}
void UIGameButton::ShowTooltipWithDescription(const std::string& id) {
    UNBUILT;
}
void UIGameButton::TriggerClickEvent() {
    UNBUILT;
}
void UIGameButton::ToggleSpecialEffect(bool state) {
    UNBUILT;
}
void UIGameButton::OnPointerDown(PointerEvent& event) {
    UNBUILT;
}
void UIGameButton::OnPointerUp(PointerEvent& event) {
    UNBUILT;
}
void UIGameButton::OnPointerClick(PointerEvent& event) {
    UNBUILT;
}
void UIGameButton::OnPressLost(PointerEvent& event) {
    UNBUILT;
}
void UIGameButton::OnFrame() {
    UNBUILT;
}
void UIGameButton::OnDisabled() {
    UNBUILT;
}

void UIButton::ChangeStyle() {
    UNBUILT;
}
void UIButton::ResetStyle() {
    UNBUILT;
}
void UIButton::SetVisualState(ButtonState state) {
    UNBUILT;
}
void UIButton::SetStyle(ButtonStyle_Type styleType) {
    UNBUILT;
}
bool UIButton::ValidateStyle(ButtonStyle_Type style) {
    return UNBUILT;
}
void UIButton::RefreshDesignElements() {
    UNBUILT;
}
void UIButton::SetResource(ResourceType type) {
    UNBUILT;
}
void UIButton::SetButtonTitle(const std::string& title, int64_t cost) {
    UNBUILT;
}
void UIButton::OnEnabled() {
    UNBUILT;
}
void UIButton::OnFirstFrame() {
    UNBUILT;
}

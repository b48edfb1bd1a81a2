#include "game/ui/widgets/UIGameButton.h"

#include "engine/platform/Haptics.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/hud/HomeUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/UISounds.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"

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

void UIGameButton::OnAttached() { animationTarget = Object(); }

// ---- Its looks -----------------------------------------------------------------------------------------------------

void UIGameButton::SetVisualState(ButtonState state) {
    if (!useSelectionOutline) return;
    for (auto& outline : outlineGraphic)
        if (outline) outline->SetActive(state == ButtonState::Selected);
}

void UIGameButton::SetInteractionState(bool interactable, float transparency, const std::string& message,
                                       bool ignoreAction) {
    _hasActionIgnored = ignoreAction;
    _interactable = interactable;
    SetAlpha(interactable ? 1 : transparency);
    if (!interactable) _uninteractableMessage = message;
    if (_inactiveTint) _inactiveTint->SetActive(!interactable);
}

void UIGameButton::SetAlpha(float transparency) {
    if (!canvasGroup) canvasGroup = Object()->Need<CanvasGroup>();
    canvasGroup->SetAlpha(transparency);
}

void UIGameButton::SetGrayScale(bool isGray) {
    if (_grayScale) _grayScale->SetGrayscale(isGray);
}

void UIGameButton::ShowTooltip(const std::string& id) {
    ShowHoveringTooltip(LocalizationManager::GetLocalizedValue(id + "_title"), "");
}
void UIGameButton::ShowTooltipWithDescription(const std::string& id) {
    ShowHoveringTooltip(LocalizationManager::GetLocalizedValue(id + "_title"),
                        LocalizationManager::GetLocalizedValue(id + "_description"));
}
void UIGameButton::ShowHoveringTooltip(const std::string& title, const std::string& body) { UNBUILT; }

void UIGameButton::ToggleSpecialEffect(bool state) {
    for (auto* glow : Object()->GetAllBelow<UIGlowUtil>(true)) glow->Object()->SetActive(state);
}

// ---- The finger ----------------------------------------------------------------------------------------------------

// A press on something that fades away means nothing.
bool UIGameButton::AnswersTouches() const {
    for (auto* object = Object(); object; object = object->Parent())
        if (auto* group = object->Get<CanvasGroup>()) {
            if (!group->IsInteractable()) return false;
            if (group->IgnoresParents()) break;
        }
    return true;
}

void UIGameButton::CancelLastScaling() {
    if (!animationTarget || !lastScalingOperation.IsAlive()) return;
    lastScalingOperation.Cancel();
    ResetStyle();
}

void UIGameButton::ScaleTo(float part, float seconds) {
    if (!animationTarget) return;
    lastScalingOperation =
        Tweens::Scale(animationTarget, scaleVec * part, seconds).Easing(engine::Ease::CircOut).Unscaled();
}

void UIGameButton::OnPointerDown(PointerEvent& event) {
    if (!AnswersTouches()) return;
    CancelLastScaling();
    InvokedButton = this;
    if (_interactable) {
        isPress = isDragging = false;
        timePressHold = 0;
        prevMousePos = {event.position.x, event.position.y, 0};
        isStartPress = true;
    }
    if (!animationTarget) return;
    _interactable ? ScaleTo(0.95f, 0.05f) : ScaleTo(1.05f, 0.15f);
    ChangeStyle();
}

void UIGameButton::OnPointerUp(PointerEvent& event) {
    if (!AnswersTouches()) return;
    CancelLastScaling();
    if (!_interactable) {
        UISounds::LockedButton();
        if (!_uninteractableMessage.empty()) SystemMessages::AddWarningMessage(_uninteractableMessage);
        if (!animationTarget) return;
        ScaleTo(1, 0.15f);
        ResetStyle();
        return;
    }
    isStartPress = false;
    ScaleTo(1, 0.25f);
    ResetStyle();
    if (usePointerClick) return;
    if (isSupportPressAndHold && isPress && ActionStopHold) return ActionStopHold();
    if (!(isSupportPressAndHold && isDragging)) Click();
}

// After a press that clicked already nothing happens: nobody is invoked any more.
void UIGameButton::OnPointerClick(PointerEvent& event) {
    if (AnswersTouches()) Click();
}

// The finger went on to move the list under the button.
void UIGameButton::OnPressLost(PointerEvent& event) {
    CancelLastScaling();
    ScaleTo(1, 0.25f);
    ResetStyle();
    isStartPress = false;
    if (isPress && ActionStopHold) ActionStopHold();
    isPress = false;
    if (InvokedButton == this) InvokedButton = nullptr;
}

void UIGameButton::OnFrame() {
    if (!isSupportPressAndHold || usePointerClick || !isStartPress) return;
    Vector2 pointer = Input::PointerPosition();
    if (!isDragging && Distance(Vector3(pointer.x, pointer.y, 0), prevMousePos) > MIN_DISTANCE_MOVE) {
        isDragging = true;
        if (!isPress) return;
        isPress = isStartPress = false;
        if (ActionStopHold) ActionStopHold();
    } else if (timePressHold >= HOLD_TIME && !isPress && !isDragging) {
        isPress = true;
        timePressHold = 0;
        if (ActionOnButtonDown) ActionOnButtonDown();
    } else {
        timePressHold += Time::Delta();
    }
}

void UIGameButton::OnDisabled() {
    CancelLastScaling();
    if (animationTarget) animationTarget->SetLocalScale(scaleVec);
    isStartPress = isPress = false;
}

// ---- The click -----------------------------------------------------------------------------------------------------

static bool IsPlacedObjectMoving() { return UNBUILT; }

static void RaiseUserClick(const std::string& elementId) {
    if (auto* events = Velmo::Game::Instance ? Velmo::Game::Instance->EventsManager.Get() : nullptr)
        events->SimpleUserClickEvent->Raise(elementId);
}

static void PutTutorialArrowsBack() {
    if (GameUI::tutorialArrows()) UNBUILT;
}

void UIGameButton::Click() {
    if (InvokedButton != this || IsPlacedObjectMoving()) return;
    InvokedButton = nullptr;
    if (!_interactable) return RefuseClick();

    Ref<UIGameButton> self = this;  // whoever hears the click may close the screen
    OnClicked.Raise(this);
    UISounds::Click(useCustomButtonSound ? customMiddlewareButtonSound.Get() : nullptr);
    static constexpr engine::Haptic impacts[] = {engine::Haptic::Light, engine::Haptic::Medium, engine::Haptic::Heavy};
    engine::Haptics::Play(impacts[int(_hapticFeedback)]);
    if (!self) return;
    if (Tutorial::CanInvoke(elementId)) {
        if (HudManager::Instance && HudManager::Instance->Home) HudManager::Instance->Home->OnButtonPressed(elementId);
        RaiseUserClick(elementId);
        customEvent.Run();
        if (!self || _hasActionIgnored) return;
    }
    PutTutorialArrowsBack();
}

void UIGameButton::RefuseClick() {
    UISounds::LockedButton();
    engine::Haptics::Play(engine::Haptic::Error);
    if (!_uninteractableMessage.empty()) SystemMessages::AddWarningMessage(_uninteractableMessage);
    if (Tutorial::CanInvoke(elementId) && Tutorial::IsDone()) RaiseUserClick(elementId);
}

void UIGameButton::TriggerClickEvent() {
    customEvent.Run();
    if (auto* events = Velmo::Game::Instance ? Velmo::Game::Instance->EventsManager.Get() : nullptr)
        events->SimpleGameEvent->Raise(elementId);
}

// ---- The button with colours, a price and an icon ------------------------------------------------------------------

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

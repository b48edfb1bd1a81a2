/*
 * Turns touches on a button into a single click, with the looks, sound, haptics and tutorial calls
 * that belong to it. OnPointerDown claims the press in InvokedButton and notes what the button was
 * about; Click needs that claim, uses it up and remembers the tap in lastClick. That record is
 * shared by all buttons and by text fields, and new presses are measured against it, so that quick
 * taps don't hit what has just appeared. UIButton adds colours from a style, a title with a price
 * and a late layout.
 */
#include "game/ui/widgets/UIGameButton.h"

#include "engine/platform/Haptics.h"
#include "engine/ui/Screens.h"
#include "engine/ui/TouchLocks.h"
#include "game/account/MiddlewareAudio.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/ui/UISounds.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/LocalizedText.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/ui/windows/UIWindow.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Environment.h"

ENUM(UIGameButton::ButtonState, Default, Selected, Deselected, Claimable)
ENUM(UIGameButton::ImpactStrength, Light, Medium, Heavy)
FIELDS(UIGameButton, elementId, customEvent, _interactable, _hasActionIgnored, animationTarget, canvasGroup, mainText,
       _grayScale, _inactiveTint, _hapticFeedback, useCustomButtonSound, customMiddlewareButtonSound,
       useSelectionOutline, outlineGraphic, scaleVec, isSupportPressAndHold, usePointerClick)
OPERATIONS(UIGameButton, TriggerClickEvent, ToggleSpecialEffect, ShowTooltip, ShowTooltipWithDescription)
FIELDS(UIButton, BASE(UIGameButton), _background, _backgroundGradient, _accents, _accentsSecondary, movingTop,
       _resourceIcon, _icon, _currencyGroup, _textButton, _textButtonWithCurrency, _textCostCurrency, _imageCurrency,
       _decor, _rectRebuildLayout, _styleType, buttonStyleControlledByScript, useCustomSelectionStates, buttonDefault,
       buttonSelected, buttonPassive, buttonClaimable)

Ref<UIGameButton> UIGameButton::InvokedButton;

static const bool usual = (engine::buttonClass = "UIGameButton", true);  // of all buttons in templates

// The button itself shrinks unless another target is set. Without a target there is no scaling,
// and a press doesn't change the colours.
void UIGameButton::OnAttached() { animationTarget = Object(); }

// ---- Its looks -----------------------------------------------------------------------------------------------------

void UIGameButton::SetVisualState(ButtonState state) {
    if (!useSelectionOutline) return;
    for (auto& outline : outlineGraphic)
        if (outline) outline->SetActive(state == ButtonState::Selected);
}

void UIGameButton::SetInteractionState(bool interactable, float transparency, const std::string& message,
                                       bool ignoreAction) {
    // The flag doesn't stop a click: listeners and customEvent still run, and Click merely leaves
    // the tutorial arrows where they are.
    _hasActionIgnored = ignoreAction;
    _interactable = interactable;
    // The given transparency counts for a locked button only: with 0.5 an unlocked one still gets
    // 1.
    SetAlpha(interactable ? 1 : transparency);
    if (!interactable) _uninteractableMessage = message;
    if (_inactiveTint) _inactiveTint->SetActive(!interactable);
}

void UIGameButton::SetAlpha(float transparency) {
    if (!canvasGroup) canvasGroup = Object()->Need<CanvasGroup>();
    canvasGroup->SetAlpha(transparency);
}

void UIGameButton::SetGrayScale(bool isGray) {
    // The grey effect is added when it is first needed; a button that was never grey has nothing
    // to switch off.
    if (!_grayScale && isGray) _grayScale = Object()->Need<UIGrayScale>();
    if (_grayScale) _grayScale->SetGrayscale(isGray);
}

// An id of "gold" looks up "gold_title", and below also "gold_description".
void UIGameButton::ShowTooltip(const std::string& id) { ShowHoveringTooltip(Words(id + "_title"), ""); }
void UIGameButton::ShowTooltipWithDescription(const std::string& id) {
    ShowHoveringTooltip(Words(id + "_title"), Words(id + "_description"));
}
void UIGameButton::ShowHoveringTooltip(const std::string& title, const std::string& body) {
    if (auto popup = HoveringPopups::BasicInfo())
        popup->Init(title, body)->Open(HoveringPopups::MiddleOf(this), PivotPosition::bottom);
}

void UIGameButton::ToggleSpecialEffect(bool state) {
    for (auto* glow : Object()->GetAllBelow<UIGlowUtil>(true)) glow->Object()->SetActive(state);
}

// ---- The finger ----------------------------------------------------------------------------------------------------

static constexpr float PressedScale = 0.95f;

// The second half of a double tap doesn't press what the first one opened: it would answer a question that nobody has
// read yet. Nor does it press what lies there when the first one's button has gone: the next one of a bar, or what a
// question covered. And a finger that has tapped there again and again, and goes on when the last "Claim" is gone,
// presses nothing else that comes to lie there.
struct LastClick {
    // time is the last click, lastTap the last touch there, whether it pressed something or not.
    // Starting at -1 keeps the very first press clear of both limits, as 0 - (-1) is a whole
    // second.
    double time = -1, lastTap = -1;
    int taps = 0;  // one after the other
    Vector3 place;
    Ref<SceneObject> button;
    // Kept beside the button, since the name is still compared after the button is gone.
    std::string name;
    Rect area;
    // The windows that were open at the click; a front window that isn't among them came later.
    List<Ref<UIView>> views;
    Tween follower;
    Ref<UIView> view = {};  // the button's own
    bool isInPopup = false;
    bool isInWorld = false;  // on no button
    Ref<SceneObject> movedRows = {};
};
static Session<LastClick> lastClick;
// Seconds: DoubleTap runs from the last click, GoesOn from the last tap of a series, so a series
// may last far longer than either.
static constexpr float DoubleTap = 0.45f, GoesOn = 0.55f;

static bool IsThere(const Vector3& place) {
    Vector2 screen = Input::ScreenSize();
    // The reach follows the shorter side: on a screen of 1080 by 2400 pixels it is 86.4.
    return Distance(place, lastClick.place) <= std::min(screen.x, screen.y) * 0.08f;  // 5 mm on a phone
}

// Taps also count where nothing lies yet.
static void FollowTaps(float) {
    bool isLoading = UISingletonManager::IsLoadingShown();
    if (isLoading) lastClick.name = "";  // what comes up then hasn't been seen
    if (!Input::PointerDown()) return;
    // The length of the last frame is taken off below, as the touch may be that old. With a tap at
    // 10.0, now at 10.7 and a frame of 0.3 the pause counts as 0.4, and the series goes on.
    double now = Time::PreciseUnscaledNow();
    Vector3 place{Input::PointerPosition().x, Input::PointerPosition().y, 0};
    if (isLoading) {
        // While loading, a tap anywhere counts and moves the place along.
        lastClick.place = place;
        lastClick.isInWorld = true;
    } else if (now - Time::UnscaledDelta() - lastClick.lastTap >= GoesOn || !IsThere(place)) {
        return;
    }
    lastClick.lastTap = now;
    lastClick.taps++;
}

static void Remember(Ptr<SceneObject> button, const Vector3& place) {
    Rect area = button->Rect()->Area();
    area = Rect::MinMax(button->Rect()->LocalToScreen(area.Min()), button->Rect()->LocalToScreen(area.Max()));
    // The old follower goes first, or two of them would count each tap twice.
    lastClick.follower.Cancel();
    double now = Time::PreciseUnscaledNow();
    // Has to be read before the record is replaced. The count is only carried over, not raised,
    // because FollowTaps has counted this touch when it went down.
    bool again = button->name == lastClick.name && now - lastClick.lastTap < GoesOn;
    // The tween animates nothing: it is there to call FollowTaps each frame for 30 seconds.
    auto follower = Tweens::Value(0, 1, 30, FollowTaps).Unscaled();
    lastClick = LastClick{now, now, again ? lastClick.taps : 1, place, button, button->name, area, {}, follower};
    lastClick.view = button->GetAbove<UIView>();
    lastClick.isInPopup = button->GetAbove<HoveringPopup>();
    for (auto& window : GameUI::AllWindows)
        if (window && window->view) lastClick.views.Add(window->view);
}
void IgnoreSecondTap() {
    lastClick.follower.Cancel();
    Vector2 place = Input::PointerPosition();
    double now = Time::PreciseUnscaledNow();
    // No button, name or window is recorded, so whatever is pressed at this place within 0.45
    // seconds is refused.
    lastClick = LastClick{now, now, 1, {place.x, place.y, 0}};
    lastClick.follower = Tweens::Value(0, 1, 30, FollowTaps).Unscaled();
    lastClick.isInWorld = true;
}
void RestAfterTaps(Ptr<SceneObject> rows) {
    RestRows(rows);
    // For 0.55 seconds a press near the last place is refused on every button below these rows,
    // because another row may lie there now.
    lastClick.movedRows = rows;
    lastClick.lastTap = Time::PreciseUnscaledNow();
}
// True if a press belongs to the tap before it. The order of the tests matters, as each return
// settles the case for those below. The press is dated back by the last frame and by pressedFor:
// now at 20.0, a frame of 0.3 and a click at 19.4 leave 0.3 seconds, which is within DoubleTap.
static bool IsSecondHalf(Ptr<SceneObject> button, const Vector3& place, float pressedFor = 0) {
    if (!IsThere(place)) return false;
    // It may have come while a window took its time to open.
    double pressed = Time::PreciseUnscaledNow() - Time::UnscaledDelta() - pressedFor;
    if (lastClick.movedRows && button->IsBelow(lastClick.movedRows) && pressed - lastClick.lastTap < GoesOn)
        return true;
    // Several windows may be left at once, but each has an "Upgrade" of its own.
    static const Set<std::string> waysOut{"close", "back", "backButton", "ExitBtn"};
    // Leaving one window after the other is one intent, even if one button is called "back" and
    // the next "close".
    bool goesOut = waysOut.Contains(button->name) && waysOut.Contains(lastClick.name);
    // Elsewhere the name alone isn't enough, the view must match, too.
    bool isSame = goesOut || (button->name == lastClick.name && lastClick.view == button->GetAbove<UIView>());
    bool goesOn = lastClick.taps > 1 && pressed - lastClick.lastTap < GoesOn;
    // From the second tap of a series on, another button is refused where the old one lay, however
    // long ago the click was.
    if (!isSame && goesOn && (lastClick.isInWorld || lastClick.area.Contains({place.x, place.y}))) return true;
    if (pressed - lastClick.time > DoubleTap) return false;
    if (lastClick.isInWorld) return true;
    // Two ways out in a row are let through before the tests for vanished buttons and new windows,
    // which closing a window would trip.
    if (goesOut) return false;
    auto& last = lastClick.button;
    // Gone means destroyed, hidden or no longer taking touches, for example while it fades.
    bool isGone = !last || !last->IsActive() || !engine::LetTouchesThrough(last);
    // A button of the same name is refused only if it shares the parent of the vanished one: then
    // it is the neighbour that moved up.
    if (isGone && (!isSame || (last && last->Parent() == button->Parent()))) return true;
    if (button->GetAbove<HoveringPopup>() && !lastClick.isInPopup) return true;
    Ptr<UIWindow> front = GameUI::GetCurrentActiveWindow();
    // With no window in front there is nothing new to protect, and the press counts.
    return front && !lastClick.views.Contains(front->view);
}

static bool MeansField(Ptr<SceneObject> field, const PointerEvent& tap) {
    // A field is asked at the end of the tap, so the place and time of the press are handed over
    // instead.
    return !IsSecondHalf(field, {tap.pressPosition.x, tap.pressPosition.y, 0}, tap.pressedFor);
}
static const bool forFields = (engine::meansField = MeansField, true);

// A popup that came by itself may have come under a finger that was on its way elsewhere.
static bool IsUnseen(Ptr<SceneObject> button) {
    constexpr float OnItsWay = 0.25f;
    auto window = button->GetAbove<UIView>();
    auto popup = window ? window->Object()->GetBelow<ClosePopupUtility>() : nullptr;
    // A popup shown for 0.1 seconds swallows the press if the last click was 5 seconds ago. After
    // a click 0.4 seconds ago it doesn't, as that click may have called it.
    return popup && popup->IsActive() && popup->shownFor < OnItsWay && Time::PreciseUnscaledNow() - lastClick.time > 1;
}

// What a button is about: the words of its row in a list, and its own words and picture.
struct Meaning {
    std::string words;
    Ref<Sprite> picture;
    bool operator==(const Meaning&) const = default;
};
// Numbers run, and with them the units of a time: "1h" becomes "59m 59s".
static void AddWords(std::string& words, const std::string& text) {
    // Only letters outside of numbers are kept, so "Buy 3x now" gives "Buynow" and "59m 59s" gives
    // nothing. A letter ends up in a number when it follows a digit without a gap.
    bool isInNumber = false;
    for (char letter : text) {
        // Bytes from 0x80 on are parts of longer UTF-8 characters. They count as letters, so other
        // scripts are compared as well.
        bool isLetter = uint8_t(letter) >= 0x80 || std::isalpha(letter);
        isInNumber = std::isdigit(uint8_t(letter)) || (isInNumber && isLetter);
        if (isLetter && !isInNumber) words += letter;
    }
}
static Meaning MeaningOf(Ptr<SceneObject> button) {
    auto list = button->GetAbove<engine::ScrollView>();
    // Climbs to the direct child of the list's content, which is the row. Without a list the
    // button stands for itself.
    Ptr<SceneObject> row = button;
    for (auto above = button; list && above != list->Object(); above = above->Parent())
        if (list->Content() && above->Parent() == list->Content()->Object()) row = above;
    Meaning meaning;
    for (auto* label : row->GetAllBelow<Label>())
        if (label->Object()->GetAbove<engine::ScrollView>() == list)  // the last line of the chat runs, too
            AddWords(meaning.words, engine::WithoutTags(label->Text()));
    auto icon = button->FindBelow("icon");
    auto film = icon ? icon->Get<SpriteSheetRunner>() : nullptr;
    // A picture that runs through frames changes by itself, so it is left out of the comparison.
    if (icon && icon->Get<Image>() && !(film && film->runFrames)) meaning.picture = icon->Get<Image>()->sprite_;
    return meaning;
}
static Session<Meaning> pressedMeaning;

// A press on something that fades away means nothing.
bool UIGameButton::AnswersTouches() const { return engine::LetTouchesThrough(Object()); }

// Stops the scaling where it stands and takes the pressed colours off. The size is put right by
// the next ScaleTo or by OnDisabled.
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
    // A refused press doesn't claim InvokedButton, which Click asks for.
    if (!AnswersTouches() || IsSecondHalf(Object(), {event.position.x, event.position.y, 0}) || IsUnseen(Object()))
        return;
    CancelLastScaling();
    // A locked button claims the press as well, so that the player can be told why it is locked.
    InvokedButton = this;
    pressedMeaning = MeaningOf(Object());
    if (_interactable) {
        isPress = isDragging = false;
        timePressHold = 0;
        prevMousePos = {event.position.x, event.position.y, 0};
        isStartPress = true;
    }
    if (!animationTarget) return;
    // A locked button swells a little where others shrink.
    _interactable ? ScaleTo(PressedScale, 0.05f) : ScaleTo(1.05f, 0.15f);
    ChangeStyle();
}

// A warning has the same sound.
static void SayWhyLocked(const std::string& why) {
    why.empty() ? UISounds::LockedButton() : SystemMessages::AddWarningMessage(why);
}

void UIGameButton::OnPointerUp(PointerEvent& event) {
    if (!AnswersTouches()) return OnPressLost(event);  // its click may have opened a window, which hides this screen
    CancelLastScaling();
    if (!_interactable) {
        if (InvokedButton == this)  // otherwise this very press was a click, which locked the button
            SayWhyLocked(_uninteractableMessage);
        if (!animationTarget) return;
        ScaleTo(1, 0.15f);
        ResetStyle();
        return;
    }
    isStartPress = false;
    ScaleTo(1, 0.25f);
    ResetStyle();
    if (usePointerClick) return;
    // A hold has done its work already, so its release ends it and doesn't click.
    if (isSupportPressAndHold && isPress && ActionStopHold) return ActionStopHold();
    // It has shrunk under the finger: what counts is the size that the player saw.
    auto rect = Object()->Rect();
    Vector2 middle = rect->LocalToScreen(rect->Area().Center());
    // The finger is drawn towards the middle as far as the button has shrunk. At 98 pixels from
    // the middle of a button 100 wide to each side it becomes 93.1, inside the shrunken 95.
    bool slidOff = !rect->ContainsScreenPoint(Lerp(middle, event.position, PressedScale));
    auto window = event.hit ? event.hit->GetAbove<UIView>() : nullptr;
    // The release hit something in a window that the button isn't part of.
    bool isCovered = window && !Object()->IsBelow(window->Object());  // by one that came by itself
    if (slidOff || isCovered || (isSupportPressAndHold && isDragging)) return;
    Click();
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
    // Gives up the claim, so a click that still arrives for this press does nothing.
    if (InvokedButton == this) InvokedButton = nullptr;
}

void UIGameButton::OnFrame() {
    if (!isSupportPressAndHold || usePointerClick || !isStartPress) return;
    Vector2 pointer = Input::PointerPosition();
    // prevMousePos stays at the place of the press, so slow sliding adds up. Moving is tested
    // before the time, so a finger that wandered off doesn't start a hold, and one that holds
    // already ends it.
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
        timePressHold += Time::UnscaledDelta();
    }
}

void UIGameButton::OnDisabled() {
    CancelLastScaling();
    // Set at once, since the cancelled scaling won't bring the size back.
    if (animationTarget) animationTarget->SetLocalScale(scaleVec);
    isStartPress = isPress = false;
}

// ---- The click -----------------------------------------------------------------------------------------------------

static void PutTutorialArrowsBack() {
    if (GameUI::tutorialArrows()) GameUI::tutorialArrows()->ResetPositionInLerp();
}

void UIGameButton::Click() {
    if (InvokedButton != this || Velmo::Environment::IsMoving) return;
    // Used up before anything else runs, so a second way into Click during the same press finds no
    // claim.
    InvokedButton = nullptr;
    bool isInBattle = usePointerClick;  // there a card only tells what its unit is ready for
    if (!isInBattle && MeaningOf(Object()) != pressedMeaning) return;  // it became another one under the finger
    // Comes after the comparison: a button that changed under the finger doesn't even explain its
    // lock.
    if (!_interactable) return RefuseClick();
    // Has to come before the listeners. Windows that they open are then missing from the list in
    // lastClick, which is how IsSecondHalf knows them as new.
    Remember(Object(), prevMousePos);

    Ref<UIGameButton> self = this;  // whoever hears the click may close the screen
    OnClicked.Raise(this);
    // With the custom flag set but no sound given, the click makes no sound here.
    if (!useCustomButtonSound || customMiddlewareButtonSound)
        UISounds::Click(useCustomButtonSound ? customMiddlewareButtonSound.Get() : nullptr);
    // Picked by the number of ImpactStrength, so the order must be that of the enum.
    static constexpr engine::Haptic impacts[] = {engine::Haptic::Light, engine::Haptic::Medium, engine::Haptic::Heavy};
    engine::Haptics::Play(impacts[int(_hapticFeedback)]);
    if (!self) return;
    // OnClicked has been raised in any case; the tutorial holds back only what follows.
    if (Tutorial::CanInvoke(elementId)) {
        if (GameUI::Home()) GameUI::Home()->OnButtonPressed(elementId);
        EventsManager::TellClick(elementId);
        customEvent.Run();
        // customEvent may have closed the screen, so self is asked again before members are read.
        if (!self || _hasActionIgnored) return;
    }
    PutTutorialArrowsBack();
}

void UIGameButton::RefuseClick() {
    SayWhyLocked(_uninteractableMessage);
    engine::Haptics::Play(engine::Haptic::Error);
    // A locked button reports its click too, but only once the tutorial is done.
    if (Tutorial::CanInvoke(elementId) && Tutorial::IsDone()) EventsManager::TellClick(elementId);
}

void UIGameButton::TriggerClickEvent() {
    // Goes around Click: neither the lock, the tutorial nor the last tap is asked, and there is no
    // sound.
    customEvent.Run();
    EventsManager::TellGame(elementId);
}

// ---- The button with colours, a price and an icon ------------------------------------------------------------------

// The looks of a button belong to the plate that the theme gives it, and to pictures of its own.
static void Paint(UIButton& button, const Color& plate, const Color& below, const Color& text) {
    // Each part is optional. The icon takes the colour of the text, and the second colour is used
    // by the panel alone.
    if (button._background) button._background->SetColor(plate);
    if (auto panel = button.Get<Panel>()) panel->SetFillColors(plate, below);
    if (button.mainText) button.mainText->SetColor(text);
    if (button._icon) button._icon->SetColor(text);
}

void UIButton::SetStyle(ButtonStyle_Type styleType) {
    // The type is kept even if no style can be found yet, and OnFirstFrame tries again with it.
    // Without a style, pressing leaves the colours alone.
    _styleType = styleType;
    Ptr<UIDatabase> styles = Database::Instance ? Database::UI() : nullptr;
    _style = styles ? styles->GetButtonStyleByType(styleType) : nullptr;
    if (styleType == ButtonStyle_Type::None || !_style) return;
    Paint(*this, _style->backgroundColor, _style->backgroundGradientColor, _style->textColor);
    if (_backgroundGradient) _backgroundGradient->SetColor(_style->backgroundGradientColor);
    for (auto& accent : _accents)
        if (accent) accent->SetColor(_style->outlineColor);
    for (auto& accent : _accentsSecondary)
        if (accent) accent->SetColor(_style->secondaryAccentColor);
    if (movingTop) movingTop->SetColor(_style->backgroundColor);
}

void UIButton::ChangeStyle() {
    if (!_style) return;
    // Pressed, the plate takes the outline's colour. Text of that same colour would vanish, so it
    // takes the background's: white text with a white outline on blue becomes blue on white.
    Paint(*this, _style->outlineColor, _style->backgroundColor,
          _style->textColor == _style->outlineColor ? _style->backgroundColor : _style->textColor);
    // Must follow Paint, which has just given the icon the colour of the text.
    if (_icon && _background) _icon->SetColor(_style->backgroundColor);
}

void UIButton::ResetStyle() {
    // Accents aren't touched, as ChangeStyle leaves them alone, too.
    if (_style) Paint(*this, _style->backgroundColor, _style->backgroundGradientColor, _style->textColor);
}

void UIButton::SetVisualState(ButtonState state) {
    // Outlines and styles have separate switches, so a button may show a state by either, both or
    // neither.
    UIGameButton::SetVisualState(state);
    if (!useCustomSelectionStates) return;
    SetStyle(state == ButtonState::Selected     ? buttonSelected
             : state == ButtonState::Deselected ? buttonPassive
             : state == ButtonState::Claimable  ? buttonClaimable
                                                : buttonDefault);
}

bool UIButton::ValidateStyle(ButtonStyle_Type style) {
    SetStyle(style);
    // The result is true even when no style was found.
    RefreshDesignElements();
    return true;
}

void UIButton::RefreshDesignElements() {
    for (auto* image : Object()->GetAllBelow<Image>(true)) image->Redraw();
}

void UIButton::SetResource(ResourceType type) {
    if (_resourceIcon) _resourceIcon->SetSprite(Database::Sprites()->GetResourceSprite(type));
}

void UIButton::SetButtonTitle(const std::string& title, int64_t cost) {
    // The title may be a key or finished words; what isn't known as a key is shown as it stands.
    bool isKey = LocalizationManager::HasLocalizedValue(title);
    std::string words = isKey ? Words(title) : title;
    if (_textButton) {
        // A cost of 0 or less shows the plain title; 250 shows the group with the price instead.
        _textButton->Object()->SetActive(cost < 1);
        _textButton->SetText(words);
    }
    if (_currencyGroup) _currencyGroup->SetActive(cost > 0);
    if (_textButtonWithCurrency) {
        _textButtonWithCurrency->SetText(words);
        // The component gets the key as well, so it doesn't hold on to an earlier one.
        if (auto localized = _textButtonWithCurrency->Object()->Get<LocalizedText>(); localized && isKey)
            localized->SetKey(title);
    }
    if (cost > 0 && _textCostCurrency) _textCostCurrency->SetText(GameUtility::NumberToString(cost));
}

void UIButton::OnFirstFrame() {
    SetStyle(_styleType);
    if (movingTop)
        Tweens::MoveAnchoredY(movingTop->Rect(), 5, 0.5f).Easing(engine::Ease::SineInOut).Unscaled().ThereAndBack(-1);
}

void UIButton::OnEnabled() {
    // A button switched off and on again within a frame would otherwise have two routines waiting.
    relayout.Stop();
    if (!_rectRebuildLayout.Empty()) relayout = StartRoutine(RelayoutLater());
}
Routine UIButton::RelayoutLater() {
    // Waits one frame before measuring. Rects may disappear meanwhile, so each is tested when its
    // turn comes.
    co_await NextFrame();
    for (auto& rect : _rectRebuildLayout)
        if (rect) rect->Rebuild();
}

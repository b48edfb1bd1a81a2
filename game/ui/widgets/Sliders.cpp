/*
 * Drives sliders that are stepped by hand and sliders that display amounts. In UIIntSlider,
 * presses and holds alike end in Show, which clamps, draws and reports a change. UIStringSlider
 * walks through a list of choices by index. UISlider and UIGameSlider count up to their amounts
 * with tweens, UIGameSliderSimple sets them at once, and UISweap moves a rect across and hides it
 * at the end.
 */
#include "game/ui/widgets/Sliders.h"

#include "game/data/definitions/UIDatabase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIIntSlider, minValue, maxValue, DefaultValue, step, text, left, right, onValueCanged)
OPERATIONS(UIIntSlider, ToLeft, ToRight, StartHold, StopHold)
FIELDS(StringToId, Id, Name)
FIELDS(UIStringSlider, SliderValues, DefaultIndex, onValueCanged, text, leftImage, rightImage)
OPERATIONS(UIStringSlider, ToLeft, ToRight)
FIELDS(UISlider, BASE(Slider), current, required)
ENUM(UiSorvikSliderType, regular, upgrade, comparison)
FIELDS(UIGameSlider, title, sliderPriamry, sliderSecondary, progressPrimary, progressSecondary, progressMax,
       showAsIntegers)
FIELDS(UIGameSliderSimple, _valueLabel, _fillerRect, _value, _color)
FIELDS(UISweap, start, end, time, rect)
OPERATIONS(UISweap, Sweep, Clear)

void UIIntSlider::SetCurrentValue(int value) { Show(value); }

// A hold may lead far beyond the bounds.
void UIIntSlider::Show(int64_t value) {
    int before = _currentValue;
    // The clamp works in 64 bits, so the cast to int can't lose anything. The lower bound is
    // applied last and wins if the two ever cross.
    _currentValue = int(std::max<int64_t>(std::min<int64_t>(value, maxValue), minValue));
    if (text) text->SetText(_currentValue);
    if (left && right)
        for (auto& arrow : {left, right}) arrow->SetStyle(ButtonStyle_Type::BlueLight);
    // Only a real change is reported; a hold that keeps pushing against a bound stays silent.
    if (_currentValue != before) onValueCanged.Run();
}
void UIIntSlider::ToLeft() {
    // The step is taken in 64 bits so that it can't wrap near the limits of int. From 3 with a
    // step of 5 and a minimum of 0, Show stops at 0.
    if (!RunsByArrow() && _currentValue > minValue) Show(int64_t(_currentValue) - step);
}
void UIIntSlider::ToRight() {
    if (!RunsByArrow() && _currentValue < maxValue) Show(int64_t(_currentValue) + step);
}
// The parameter hides the member of the same name; its sign gives the direction.
void UIIntSlider::StartHold(int step) {
    _holdStartValue = _currentValue;
    _holdStep = step;
    _holdStartTime = Time::Now();
}
void UIIntSlider::OnFrame() {
    FollowArrows();
    // A step of 0 means that no hold is running.
    if (_holdStep == 0) return;
    float held = Time::Now() - _holdStartTime;
    // By then the factor is 0.5 * 2^25 = 16777216, and its product with any int step still fits
    // into 64 bits.
    if (held > 25) return StopHold();
    // The value is worked out from the start of the hold, not from the last frame, so the frame
    // rate doesn't matter. From 10 with a step of 2, three seconds give a factor of 4 and the
    // value 18.
    Show(_holdStartValue + int64_t(_holdStep) * ::ToLong(0.5 * std::pow(2.0, held)));
}

// An arrow that is held runs on; lifting the finger then isn't another press.
void UIIntSlider::FollowArrows() {
    bool leftHeld = left && left->isStartPress, rightHeld = right && right->isStartPress;
    if (!leftHeld && !rightHeld) {
        // Only a hold begun by an arrow is stopped here; one begun through StartHold from
        // elsewhere goes on. The test must come before the time is cleared, since it reads it.
        if (RunsByArrow()) StopHold();
        _arrowHeldFor = 0;
        return;
    }
    // Taken before the time grows, so StartHold runs only in the frame that passes the limit.
    // Calling it again would restart the doubling in every frame. If both arrows are held, the
    // left one decides.
    bool ranBefore = RunsByArrow();
    _arrowHeldFor += Time::Delta();
    if (!ranBefore && RunsByArrow()) StartHold(leftHeld ? -step : step);
}
bool UIIntSlider::RunsByArrow() { return _arrowHeldFor > UIGameButton::HOLD_TIME; }
void UIIntSlider::OnCreated() {
    // A value set before creation is kept, except 0, which can't be told from none.
    if (_currentValue == 0) Show(DefaultValue);
}

std::string StringToId::LocalisedName() const { return Words(Name); }

// The index must lie within the list. The callback isn't run here but in Step, so setting a choice
// from code isn't reported.
void UIStringSlider::SetCurrentIndex(int index) {
    _currentIndex = index;
    text->SetText(SliderValues[index].LocalisedName());
    if (!leftImage || !rightImage) return;
    bool first = index == 0, last = !first && index == SliderValues.Count() - 1;
    leftImage->SetColor(Color::White.WithAlpha(first ? 0.2f : 1));
    rightImage->SetColor(Color::White.WithAlpha(last ? 0.2f : 1));
}
void UIStringSlider::SetSliderById(int id) {
    int index = SliderValues.FindIndex([id](const StringToId& choice) { return choice.Id == id; });
    // An unknown id leaves the present choice.
    if (index >= 0) SetCurrentIndex(index);
}
void UIStringSlider::ToLeft() { Step(-1); }
void UIStringSlider::ToRight() { Step(1); }
void UIStringSlider::Step(int by) {
    int index = _currentIndex + by;
    // The list doesn't wrap round; a step past either end changes and reports nothing.
    if (index < 0 || index >= SliderValues.Count()) return;
    SetCurrentIndex(index);
    onValueCanged.Run();
}
void UIStringSlider::OnEnabled() {
    // Each enabling returns to the default, so a choice made from code has to come after it.
    if (!SliderValues.Empty()) SetCurrentIndex(DefaultIndex);
}

// Rounding up lets an amount just above 0 show as 1.
static std::string Ceiling(float value) { return ToText(::ToLong(std::ceil(value))); }

void UISlider::Initialize(float currentValue, float requiredValue, bool animate) {
    required->SetText(Ceiling(requiredValue));
    float part = requiredValue > 0 ? currentValue / requiredValue : 0;
    Tweens::Cancel(Object());
    if (!animate) {
        SetValue(part);
        return current->SetText(Ceiling(currentValue));
    }
    // The tween runs over the share, and the text is worked back from it: for 30 of 40 the share
    // ends at 0.75, and at 0.375 the text reads 15.
    Tweens::Value(0, part, 0.5f,
                  [this, requiredValue](float value) {
                      SetValue(value);
                      current->SetText(Ceiling(requiredValue * value));
                  })
        .Easing(engine::Ease::SineOut)
        .Owner(this)
        .Unscaled();
}

// What counts up to a whole number shows whole ones on its way.
static std::string OnTheWay(float value, float to, bool asInteger) {
    if (asInteger || to == std::round(to)) return ToText(int(RoundHalfEven(value)));
    // Keeps two decimals, so 2.346 shows as 2.35.
    return ToText(std::round(value * 100) / 100);
}
void UIGameSlider::Initialize(float currentValue, float maxValue, float upgradeValue, UiSorvikSliderType type,
                              const std::string& valueType) {
    Ref<Label> labels[] = {progressMax, progressPrimary, progressSecondary};
    if (upgradeValue == 0)
        for (auto& label : labels) label->SetText("0");
    if (currentValue == _currentValue && upgradeValue == _upgradeValue) return;
    for (auto& label : labels) label->SetText("");
    sliderPriamry->SetValue(0);
    sliderSecondary->SetValue(0);
    _currentValue = currentValue;
    _maxValue = maxValue;
    _upgradeValue = upgradeValue;
    _type = type;
    _valueType = valueType;
    progressMax->SetText(maxValue);

    // All tweens below are owned by this widget, so one call ends the counts of an earlier
    // Initialize before they can write over the new ones.
    Tweens::Cancel(this);
    Tweens::Alpha(Object()->Need<CanvasGroup>(), 1, 1).From(0).Owner(this).Unscaled();
    Count(0.25f, currentValue, [this, currentValue](float value) {
        Fill(sliderPriamry, value);
        progressPrimary->SetText(OnTheWay(value, currentValue, showAsIntegers));
    });
    bool upgrades = type != UiSorvikSliderType::regular;
    sliderSecondary->Object()->SetActive(upgrades);
    progressSecondary->Object()->SetActive(upgrades);
    if (!upgrades) return;
    // The text counts the gain while the second slider runs to the whole new value: from 40 to 55
    // it ends at +15 and the slider at 55.
    Count(0.5f, upgradeValue - currentValue, [this, more = upgradeValue - currentValue](float value) {
        std::string now = "+" + OnTheWay(value, more, showAsIntegers);
        progressSecondary->SetText(showAsIntegers ? now + " " + _valueType : now);
    });
    Count(0.5f, upgradeValue, [this](float value) { Fill(sliderSecondary, value); });
}
void UIGameSlider::Count(float delay, float to, std::function<void(float)> step) {
    Tweens::Value(0, to, 0.5f, std::move(step)).Delay(delay).Easing(engine::Ease::SineOut).Owner(this).Unscaled();
}
void UIGameSlider::Fill(Ptr<Slider> slider, float value) { slider->SetValue(_maxValue > 0 ? value / _maxValue : 0); }

void UIGameSliderSimple::SetValues(float current, float max, const std::string& label) {
    // An empty label means that the two numbers are shown.
    SetLabelText(label.empty() ? Format("{0}/{1}", current, max) : label);
    SetRectSize(max > 0 ? current / max : 0);
}
bool UIGameSliderSimple::SetRectSize(float value) {
    _fillerRect->SetAnchorMax({Clamp01(value), 1});
    _fillerRect->SetAnchoredPosition({});
    return true;
}
bool UIGameSliderSimple::SetRectColor(const Color& value) {
    _fillerRect->Get<Image>()->SetColor(value);
    return true;
}

void UISweap::Sweep() {
    // Clear also hides the object, so it has to come before the object is switched on.
    Clear();
    Object()->SetActive(true);
    Tweens::MoveAnchored(rect, end.XY(), time).Owner(this).Unscaled().OnComplete([this] {
        Object()->SetActive(false);
    });
}
void UISweap::Clear() {
    Tweens::Cancel(rect);
    rect->SetAnchoredPosition(start.XY());
    Object()->SetActive(false);
}

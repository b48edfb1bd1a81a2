#include "game/ui/widgets/Sliders.h"

#include "game/ui/localization/LocalizationManager.h"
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

void UIIntSlider::SetCurrentValue(int value) { UNBUILT; }
void UIIntSlider::ToLeft() {
    if (_currentValue > minValue) SetCurrentValue(_currentValue - step);
}
void UIIntSlider::ToRight() {
    if (_currentValue < maxValue) SetCurrentValue(_currentValue + step);
}
void UIIntSlider::StartHold(int step) {
    _holdStartValue = _currentValue;
    _holdStep = step;
    _holdStartTime = Time::Now();
}
void UIIntSlider::OnFrame() { UNBUILT; }

std::string StringToId::LocalisedName() const { return LocalizationManager::GetLocalizedValue(Name); }

void UIStringSlider::SetCurrentIndex(int index) { UNBUILT; }
void UIStringSlider::SetSliderById(int id) { UNBUILT; }
void UIStringSlider::ToLeft() { UNBUILT; }
void UIStringSlider::ToRight() { UNBUILT; }
void UIStringSlider::OnEnabled() { SetCurrentIndex(DefaultIndex); }

void UISlider::Initialize(float currentValue, float requiredValue, bool animate) { UNBUILT; }

void UIGameSlider::Initialize(float currentValue, float maxValue, float upgradeValue, UiSorvikSliderType type,
                              const std::string& valueType) {
    UNBUILT;
}

void UIGameSliderSimple::SetValues(float current, float max, const std::string& label) {
    SetLabelText(label.empty() ? Format("{0}/{1}", current, max) : label);
    SetRectSize(current / max);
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

void UISweap::Sweep() { UNBUILT; }
void UISweap::Clear() { UNBUILT; }

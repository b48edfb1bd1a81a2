#include "game/ui/widgets/NumberTexts.h"

#include "game/ui/widgets/Sliders.h"

ENUM(CustomAutoScrollText::ScrollDirection, LeftToRight, RightToLeft, TopToBottom, BottomToTop)
FIELDS(IntTextValue, Text, slider, ShowPositiveSign, UpdateInstant, DoBumpScale, ScalingObject, scalingValue,
       DoRotationBump, RotationObject, normalRotation, bumpRotation, filler, doFilling, hideIfZeroOrLess, shrinkNumber,
       construction)
FIELDS(UISpriteNumber, _images, _sprites)
FIELDS(TextFieldData, textField, colorBase, colorGray)
FIELDS(CustomAutoScrollText, textLabel, scrollDirection, isAutoScroll)
FIELDS(DropdownTextColor, dropdown, normalTextColor, selectedTextColor)
FIELDS(AlternateFloatingText, _floatDistance, _floatTime)
FIELDS(StarRating, _stars)
FIELDS(UILevelStars, listOfStars)
OPERATIONS(UILevelStars, OnSetLevel)

void IntTextValue::Initialize(int64_t value) { UNBUILT; }
void IntTextValue::InitializeWithSlider(int64_t value, int64_t maximum) { UNBUILT; }
void IntTextValue::Run(int64_t starting, int64_t end, float time, std::optional<bool> doInstant,
                       std::optional<bool> doScale, std::optional<bool> doRotation, bool showPositiveSign) {
    UNBUILT;
}
void IntTextValue::Run(int64_t end, float time, std::optional<bool> doInstant, std::optional<bool> doScale,
                       std::optional<bool> doRotation, bool showPositiveSign) {
    UNBUILT;
}
void IntTextValue::SetFillingMaxPercentage(float amount) { UNBUILT; }
void IntTextValue::OnCreated() { UNBUILT; }
void IntTextValue::OnFrame() { UNBUILT; }

Ptr<UISpriteNumber> UISpriteNumber::SetValue(int value) {
    std::string digits = ToText(value);
    for (int i = 0; i < _images.Count(); i++) {
        bool shown = i < int(digits.size());
        _images[i]->Object()->SetActive(shown);
        if (shown) _images[i]->SetSprite(_sprites[digits[i] - '0']);
    }
    return this;
}
void UISpriteNumber::SetColor(const Color& color) {
    for (auto& image : _images) image->SetColor(color);
}

void CustomAutoScrollText::StartScrolling() { UNBUILT; }
void CustomAutoScrollText::OnCreated() { UNBUILT; }
void CustomAutoScrollText::OnDisabled() { UNBUILT; }

void DropdownTextColor::OnFirstFrame() { UNBUILT; }
void DropdownTextColor::OnPointerClick(PointerEvent& event) { UNBUILT; }

void AlternateFloatingText::OnFirstFrame() { UNBUILT; }

void StarRating::SetRating(int stars) {
    for (int i = 0; i < _stars.Count(); i++)
        _stars[i]->SetColor(i < stars ? _stars[i]->GetColor().WithAlpha(0.4f) : Color::White);
    OnRatingChanged({});
}

void UILevelStars::OnSetLevel(int level) {
    Object()->SetActive(level >= 1);
    for (int i = 0; i < listOfStars.Count(); i++) listOfStars[i]->SetActive(i < level);
}

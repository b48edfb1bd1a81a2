#include "game/ui/widgets/ProgressBars.h"

FIELDS(UIProgress, _valueLabel, _base, _bevel, _innerShadow, _progressHolder, _progress, _progressMask,
       _progressHighlight, _progressOutline, _base2, _base2Gradient, listOfIgnoreImages, _value, _styleType,
       _buttonRoundness, disableRoundnesslogic)
FIELDS(UIProgressBar, _fillHolder, _fillMask, _fillbar, _txtProgress, isPercentage)
FIELDS(UIProgressSlider, _slider, _txtValue, isPercentage)
FIELDS(UIGameProgressBar, slider, current, required)
FIELDS(UIGameBarFill, animate, Current, Upgrade, Boost, Comparison, maxWidth)
FIELDS(SimpleProgress, ProgressLineCurrent, ProgressLineUpgrade, ProgressTextCurrent, ProgressTextUpgrade)
FIELDS(ProgressBarWithFollow, Bar_1_Fill, Bar_1_Node, Bar_2_Fill, Bar_2_Node, Bar_3_Fill, Bar_3_Node, Bar_F_Fill,
       Bar_F_Node, FollowNodeTop, FollowNodeSmall, SmallNodeMinMax, TopNodeMinMax)

void UIProgress::Set(double current, double max, const std::optional<std::string>& label) { UNBUILT; }
bool UIProgress::SetRectSize(float value) {
    UNBUILT;
    return true;
}
void UIProgress::SetStyle(ProgressStyleType styleType) { UNBUILT; }
bool UIProgress::ValidateStyle(ProgressStyleType style) {
    SetStyle(style);
    RefreshDesignElements();
    return true;
}
bool UIProgress::ValidateRoundnes(float roundness) { return UNBUILT; }
void UIProgress::RefreshDesignElements() { UNBUILT; }
void UIProgress::OnManageHolder(bool visible) { _progressHolder->Object()->SetActive(visible); }

void UIProgressBar::Set(int value, int maxValue) { UNBUILT; }
void UIProgressBar::Refresh() { UNBUILT; }
void UIProgressBar::AdjustSizes() { UNBUILT; }
void UIProgressBar::OnEnabled() { UNBUILT; }
void UIProgressBar::OnDisabled() { UNBUILT; }

void UIProgressSlider::Set(int value, int maxValue) { UNBUILT; }
void UIProgressSlider::Refresh() { UNBUILT; }

void UIGameProgressBar::Initialize(float currentValue, float requiredValue) {
    slider->SetValue(currentValue / requiredValue);
    current->SetText(Format("{0}", currentValue));
    required->SetText(Format("{0}", requiredValue));
}

void UIGameBarFill::SetBars(float currentPercentage, float upgradePercentage, float comparisonPercentage,
                            bool needToAnimate, bool negativeCurrentValue) {
    UNBUILT;
}
void UIGameBarFill::SetBar(Ptr<UIRect> rect, float percentage, float animationDelay) { UNBUILT; }

void SimpleProgress::OnSetProgress(float current, float upgrade, float max, const std::string& paramValue) { UNBUILT; }

void ProgressBarWithFollow::OnSetProgress(int barIndex, float barValue) { UNBUILT; }
void ProgressBarWithFollow::OnSetBarType(bool simpleBar) { UNBUILT; }
void ProgressBarWithFollow::OnSetFollower() { UNBUILT; }

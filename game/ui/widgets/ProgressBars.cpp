/*
 * Turns amounts into fills and texts for several kinds of bars. PartOf gives the share that is
 * filled, and 0 when the whole isn't above 0, which keeps the division valid. The bars of whole
 * numbers store their amounts through Keep and word them through Shown, so they can be drawn again
 * without new data. UIGameBarFill and SimpleProgress reach their shares by tweens.
 * ProgressBarWithFollow remembers where the fill ends, so its progress must be set before its
 * markers are placed.
 */
#include "game/ui/widgets/ProgressBars.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/ui/widgets/LayoutHelpers.h"

FIELDS(UIProgress, _valueLabel, _base, _bevel, _innerShadow, _progressHolder, _progress, _progressMask,
       _progressHighlight, _progressOutline, _base2, _base2Gradient, listOfIgnoreImages, _value, _styleType,
       _buttonRoundness, disableRoundnesslogic)
FIELDS(UIProgressBar, _fillHolder, _fillMask, _fillbar, _txtProgress, isPercentage)
FIELDS(UIProgressSlider, _slider, _txtValue, isPercentage)
FIELDS(UIGameProgressBar, slider, current, required)
FIELDS(UIGameBarFill, animate, Current, Upgrade, Boost, Comparison)
FIELDS(SimpleProgress, ProgressLineCurrent, ProgressLineUpgrade, ProgressTextCurrent, ProgressTextUpgrade)
FIELDS(ProgressBarWithFollow, Bar_1_Fill, Bar_1_Node, Bar_2_Fill, Bar_2_Node, Bar_3_Fill, Bar_3_Node, Bar_F_Fill,
       Bar_F_Node, FollowNodeTop, FollowNodeSmall, SmallNodeMinMax, TopNodeMinMax)

static float PartOf(double value, double whole) { return whole > 0 ? float(value / whole) : 0; }

// ---- UIProgress ----------------------------------------------------------------------------------------------------

static std::string Grouped(double value) { return GameUtility::InsertSpaces(3, ToText(value)); }

void UIProgress::Set(double current, double max, const std::optional<std::string>& label) {
    // A given label replaces the two numbers even when it is an empty string.
    if (_valueLabel) _valueLabel->SetText(label ? *label : Grouped(current) + "/" + Grouped(max));
    // The share is stored without a limit: 30 of 20 gives 1.5, while the anchors below stop at 1.
    _progressValue = PartOf(current, max);
    SetRectSize(_progressValue);
}
bool UIProgress::SetRectSize(float value) {
    if (auto slider = Object()->Get<Slider>()) slider->SetPart(value);  // which fills itself when it is shown again
    for (auto& bar : {_progress, _progressMask}) {
        if (!bar) continue;
        // The right anchor is a part of the parent's width, so 30 of 120 puts it at 0.25.
        bar->Rect()->SetAnchorMax({Clamp01(value), 1});
        bar->Rect()->SetAnchoredPosition({});
    }
    return true;
}

void UIProgress::SetStyle(ProgressStyleType styleType) {
    Ptr<ProgressStyle> style = Database::UI()->GetProgressStyleByType(styleType);
    // An unknown style, or None, leaves both the colours and _styleType as they were.
    if (styleType == ProgressStyleType::None || !style) return;
    _styleType = styleType;
    std::pair<Ptr<Graphic>, const Color*> parts[] = {
        {_base, &style->baseColor},
        {_progress, &style->progressColor},
        {_progressHighlight, &style->progressHighlightColor},
        {_valueLabel, &style->textColor},
        {_base2, &style->base2Color},
        {_base2Gradient, &style->base2GradientColor},
    };
    // A bar needn't have all of these parts; those not wired in are skipped.
    for (auto& [part, color] : parts)
        if (part) part->SetColor(*color);
}
bool UIProgress::ValidateStyle(ProgressStyleType style) {
    SetStyle(style);
    RefreshDesignElements();
    return true;
}
bool UIProgress::ValidateRoundnes(float roundness) {
    if (disableRoundnesslogic) return false;
    // The two base layers get a smaller scale than the rest: a roundness of 2 gives 1.5 for _base,
    // 1 for _base2 and 2 for the others.
    for (auto* image : OwnImages())
        image->SetBorderScale(roundness * (_base2 == image ? 0.5f : _base == image ? 0.75f : 1));
    RefreshDesignElements();
    return true;
}
void UIProgress::RefreshDesignElements() {
    for (auto* image : OwnImages()) image->Redraw();
}
// Both the roundness and the redraw go through this list, so an ignored image is left out of both.
List<Image*> UIProgress::OwnImages() const {
    return Object()->GetAllBelow<Image>(true).Where(
        [this](Image* image) { return !listOfIgnoreImages.Contains(image); });
}
void UIProgress::OnManageHolder(bool visible) { _progressHolder->Object()->SetActive(visible); }

// ---- Bars of whole numbers -----------------------------------------------------------------------------------------

static void Keep(int& value, int& max, int newValue, int newMax) {
    if (newMax != 0) max = newMax;
    // A value above the maximum is cut, so 150 of 100 is kept as 100. The inner max holds the
    // upper bound at 0 or more, so that a negative maximum gives 0 and not a reversed range.
    value = Clamp(newValue, 0, std::max(max, 0));
}
static std::string Shown(int value, int max, bool isPercentage) {
    if (!isPercentage) return Format("{0:N0}/{1:N0}", value, max);
    // The product is made in 64 bits, since a large value times 100 would overflow an int. The
    // division drops the fraction: 2 of 3 shows 66%.
    return Format("{0}%", max > 0 ? int64_t(value) * 100 / max : 0);
}

void UIProgressBar::Set(int value, int maxValue) {
    Keep(_value, _maxValue, value, maxValue);
    Refresh();
}
void UIProgressBar::Refresh() {
    // The starting value of maxFill is negative, so the first refresh measures by itself.
    if (maxFill <= 0) Measure();
    _txtProgress->SetText(Shown(_value, _maxValue, isPercentage));
    // Only the mask narrows and the fill behind it keeps its full width: 92 of 100 on a width of
    // 200 leaves 184 showing.
    _fillMask->SetSize({maxFill * PartOf(_value, _maxValue), _fillbar->Height()});
}
// Before the first layout there is no width yet; it is measured again with the next refresh.
void UIProgressBar::Measure() {
    Vector2 size = _fillHolder->Size();
    _fillMask->SetSize(size);
    _fillbar->SetSize(size);
    maxFill = size.x;
}
void UIProgressBar::AdjustSizes() {
    // Measure opens the mask to the full width, so a refresh has to follow or the bar would look
    // full.
    Measure();
    Refresh();
}
static Routine AdjustLater(Ref<UIProgressBar> bar) {
    co_await NextFrame(2);
    // The bar may have been destroyed during the two frames.
    if (bar) bar->AdjustSizes();
}
void UIProgressBar::OnTurned() { StartRoutine(AdjustLater(this)); }
void UIProgressBar::OnEnabled() {
    UIOrientationListener::OnOrientationChanged.AddOnce(this, &UIProgressBar::OnTurned);
    // The bar doesn't hear of a turn while it is disabled, so it measures anew each time it is
    // enabled.
    OnTurned();
}
void UIProgressBar::OnDisabled() { UIOrientationListener::OnOrientationChanged.Remove(this, &UIProgressBar::OnTurned); }

void UIProgressSlider::Set(int value, int maxValue) {
    Keep(Value, MaxValue, value, maxValue);
    Refresh();
}
void UIProgressSlider::Refresh() {
    _txtValue->SetText(Shown(Value, MaxValue, isPercentage));
    _slider->SetValue(PartOf(Value, MaxValue));
}

void UIGameProgressBar::Initialize(float currentValue, float requiredValue) {
    // The texts below show the amounts as given, while the slider gets their share: 5 of 20 is
    // 0.25.
    slider->SetValue(PartOf(currentValue, requiredValue));
    current->SetText(currentValue);
    required->SetText(requiredValue);
}

// ---- Bars that move ------------------------------------------------------------------------------------------------

static void Paint(Ptr<UIRect> bar, const Color& color) { bar->Get<Image>()->SetColor(color); }

void UIGameBarFill::SetBars(float currentPercentage, float upgradePercentage, float comparisonPercentage,
                            bool needToAnimate, bool negativeCurrentValue) {
    // This must come before the SetBar calls, which read it to choose where the bars start.
    animate = needToAnimate;
    auto colors = Database::Colors();
    Paint(Current, negativeCurrentValue ? Color(1, 0, 0, 1) : colors->statsMain);
    Paint(Upgrade, colors->statsUpgrade);
    SetBar(Current, currentPercentage);
    SetBar(Upgrade, upgradePercentage);
    if (!Comparison) return;
    // The colour tells whether the other value is higher or lower than the current one; when they
    // are equal the bar is clear.
    Paint(Comparison, comparisonPercentage > currentPercentage   ? colors->statsComparisonMore
                      : comparisonPercentage < currentPercentage ? colors->statsComparisonLess
                                                                 : Color::Clear);
    Comparison->Object()->SetActive(comparisonPercentage > 0);
    if (comparisonPercentage > 0) SetBar(Comparison, comparisonPercentage);
}
// The bars lie in the widget, each as far as its share reaches.
void UIGameBarFill::SetBar(Ptr<UIRect> rect, float percentage, float animationDelay) {
    auto reach = [rect](float part) { rect->SetAnchors({0, rect->AnchorMin().y}, {part, rect->AnchorMax().y}); };
    // A tween still running on this bar would go on writing the same anchors.
    Tweens::Cancel(rect);
    // With animate the bar grows from nothing, otherwise it slides from where it stands; both take
    // a quarter of a second, also while the game's time is paused.
    Tweens::Value(animate ? 0 : rect->AnchorMax().x, Clamp01(percentage), 0.25f, reach)
        .Easing(engine::Ease::SineOut)
        .Owner(rect)
        .Unscaled();
}

static void Stretch(Ptr<SceneObject> line, float part) {
    Tweens::Cancel(line);
    // Every call starts again from an empty line, also when the amounts haven't changed.
    line->SetLocalScale({0, 1, 1});
    Tweens::ScaleX(line, part, 0.3f).Easing(engine::Ease::SineOut).Unscaled();
}
void SimpleProgress::OnSetProgress(float current, float upgrade, float max, const std::string& paramValue) {
    Stretch(ProgressLineCurrent, PartOf(current, max));
    Stretch(ProgressLineUpgrade, PartOf(upgrade, max));
    ProgressTextCurrent->SetText(ToText(current) + paramValue);
    ProgressTextUpgrade->SetText(ToText(upgrade) + "+");
}

// ---- Three bars in a row -------------------------------------------------------------------------------------------

void ProgressBarWithFollow::OnSetProgress(int barIndex, float barValue) {
    if (barIndex < -1 || barIndex > 2) return;
    // The simple bar comes first, hence the index plus one: -1 picks Bar_F_Fill and 2 picks
    // Bar_3_Fill. OnSetFollower keeps its nodes in the same order.
    Ref<SceneObject> fills[] = {Bar_F_Fill, Bar_1_Fill, Bar_2_Fill, Bar_3_Fill};
    fills[barIndex + 1]->SetLocalScale({barValue, 1, 1});
    // The bars are to be set from left to right. With 1, 0.4 and 0, the second is noted because
    // the first is full, but the third isn't, so the markers stay with the second.
    bool goesOn = barIndex < 1 || lastBarValue >= 1;  // the bar before it is full
    if (!goesOn) return;
    lastBarIndex = barIndex;
    lastBarValue = barValue;
}
void ProgressBarWithFollow::OnSetBarType(bool simpleBar) {
    for (auto& fill : {Bar_1_Fill, Bar_2_Fill, Bar_3_Fill}) fill->SetActive(!simpleBar);
    Bar_F_Fill->SetActive(simpleBar);
}
static void MoveToX(Ptr<SceneObject> marker, float x) {
    Vector3 place = marker->Position();
    marker->SetPosition({x, place.y, place.z});
}
void ProgressBarWithFollow::OnSetFollower() {
    Ref<SceneObject> nodes[] = {Bar_F_Node, Bar_1_Node, Bar_2_Node, Bar_3_Node};
    // The node's world position is used, since the markers needn't share a parent with it.
    float x = nodes[lastBarIndex + 1]->Position().x;
    MoveToX(FollowNodeTop, x);
    MoveToX(FollowNodeSmall, x);
    auto top = FollowNodeTop->Rect();
    // The limit comes after the move, because it is given in the marker's anchored coordinates:
    // with the default range, 700 becomes 610.
    top->SetAnchoredX(Clamp(top->AnchoredPosition().x, TopNodeMinMax.x, TopNodeMinMax.y));
}

/*
 * Shows numbers, ratings and moving texts. IntTextValue is the largest part: Run or RunTo sets a
 * goal and enables the component, OnFrame steps the shown number toward it, and the component
 * disables itself on arrival, so an idle number costs no frames. The scrolling and floating texts
 * hand their motion to tweens, while the star and sprite widgets write their state at once.
 */
#include "game/ui/widgets/NumberTexts.h"

#include "game/core/util/GameUtility.h"
#include "game/ui/widgets/Sliders.h"

ENUM(CustomAutoScrollText::ScrollDirection, LeftToRight, RightToLeft, TopToBottom, BottomToTop)
FIELDS(IntTextValue, Text, slider, ShowPositiveSign, UpdateInstant, DoBumpScale, ScalingObject, scalingValue,
       DoRotationBump, RotationObject, normalRotation, bumpRotation, filler, doFilling, hideIfZeroOrLess, shrinkNumber,
       construction)
FIELDS(UISpriteNumber, _images, _sprites, _text)
FIELDS(TextFieldData, textField, colorBase, colorGray)
FIELDS(CustomAutoScrollText, textLabel, scrollDirection, isAutoScroll)
FIELDS(DropdownTextColor, dropdown, normalTextColor, selectedTextColor)
FIELDS(AlternateFloatingText, _floatDistance, _floatTime)
FIELDS(StarRating, _stars)
FIELDS(UILevelStars, listOfStars)
OPERATIONS(UILevelStars, OnSetLevel)

void IntTextValue::Initialize(int64_t value) {
    // With all three equal, nothing is left to count.
    current = target = lastVisualValue = value;
    SetFormattedText(value);
}
void IntTextValue::InitializeWithSlider(int64_t value, int64_t maximum) {
    SetEnabled(false);
    // Must be set before Initialize, which passes it on to the slider.
    _lastMaxValue = maximum;
    Initialize(value);
}

void IntTextValue::SetFormattedText(int64_t value) {
    std::string number = shrinkNumber ? GameUtility::ShortNumber(value) : GameUtility::NumberToString(value);
    if (ShowPositiveSign && value > 0) number = "+" + number;
    // Hiding affects only the text; the slider below still gets the value.
    Text->SetText(value <= 0 && hideIfZeroOrLess ? "" : Format(construction, number));
    if (slider) slider->SetValues(float(value), float(_lastMaxValue));
}

void IntTextValue::Run(int64_t starting, int64_t end, float time, std::optional<bool> doInstant,
                       std::optional<bool> doScale, std::optional<bool> doRotation, bool showPositiveSign) {
    // A step of 4 or less isn't worth counting: from 10 to 14 the run starts at 14 and ends in its
    // first frame.
    if (std::abs(end - starting) <= 4) starting = end;
    if (!doInstant.value_or(UpdateInstant)) current = starting;
    RunTo(end, time, doInstant, doScale, doRotation, showPositiveSign);
}
void IntTextValue::RunTo(int64_t end, float time, std::optional<bool> doInstant, std::optional<bool> doScale,
                         std::optional<bool> doRotation, bool showPositiveSign) {
    UpdateInstant = doInstant.value_or(UpdateInstant);
    DoBumpScale = doScale.value_or(DoBumpScale);
    DoRotationBump = doRotation.value_or(DoRotationBump);
    ShowPositiveSign = showPositiveSign;
    // Enabling is what starts the count, since OnFrame does the work.
    SetEnabled(!UpdateInstant);
    if (UpdateInstant) {
        SetFormattedText(end);
        BumpScale();
        BumpRotation();
        if (doFilling) filler->SetFill(maxFillingPercentage);
        return;
    }
    // `current` stays the start of the run until the end, because OnFrame interpolates from it.
    timeCounter = 0;
    maxTime = time;
    target = end;
}
void IntTextValue::SetFillingMaxPercentage(float amount) {
    maxFillingPercentage = amount;
    if (doFilling) filler->SetFill(0);
}

void IntTextValue::BumpScale() {
    if (!DoBumpScale || !ScalingObject) return;
    // During a count this is called in each frame that changes the value, so the running tween is
    // replaced rather than joined by another.
    Tweens::CancelTarget(ScalingObject);
    ScalingObject->SetLocalScale(scalingValue);
    Tweens::Scale(ScalingObject, 1, 0.1f).Unscaled();
}
void IntTextValue::BumpRotation() {
    if (!DoRotationBump || !RotationObject) return;
    Tweens::CancelTarget(RotationObject);
    RotationObject->SetLocalEuler({0, 0, float(normalRotation)});
    // Goes to bumpRotation and returns to normalRotation.
    Tweens::RotateZ(RotationObject, float(bumpRotation), 0.1f).Unscaled().ThereAndBack();
}

void IntTextValue::OnCreated() {
    if (!Text) Text = Get<Label>();
    // A run begun before this point has already replaced NeverRun in maxTime, so it isn't stopped
    // here.
    if (maxTime == NeverRun) SetEnabled(false);  // it keeps the text that it has
}
void IntTextValue::OnFrame() {
    if (UpdateInstant) return;
    timeCounter += Time::Delta();
    double part = maxTime > 0 ? timeCounter / maxTime : 1;
    // From 100 to 200 in 2 seconds, 0.5 seconds in, the part is 0.25 and the value 125. A time of
    // 0 or less gives part 1 and ends at once.
    int64_t value = current + ::ToLong(double(target - current) * Clamp(part, 0, 1));
    if (doFilling) filler->SetFill(float(part) * maxFillingPercentage);
    if (value != lastVisualValue) {
        tempValueNeedUpdate += Time::Delta();
        // Limits how often the text is rewritten. At 60 frames a second that is every second frame
        // in which the value changes.
        if (tempValueNeedUpdate > 0.03f) {
            tempValueNeedUpdate = 0;
            SetFormattedText(value);
        }
        BumpScale();
    }
    lastVisualValue = value;
    if (value != target) return;
    // The limit above may have held back the last value, so it is written once more here.
    SetFormattedText(value);
    current = target;
    SetEnabled(false);
}

Ptr<UISpriteNumber> UISpriteNumber::SetValue(int value) {
    std::string digits = ToText(value);
    if (_text) _text->SetText(digits);
    for (int i = 0; i < _images.Count(); i++) {
        bool shown = i < int(digits.size());
        _images[i]->Object()->SetActive(shown);
        // The first image takes the leading digit: 305 in four images shows 3, 0 and 5 and hides
        // the fourth. The value must not be negative, since a minus sign has no sprite.
        if (shown) _images[i]->SetSprite(_sprites[digits[i] - '0']);
    }
    return this;
}
void UISpriteNumber::SetColor(const Color& color) {
    if (_text) _text->SetColor(color);
    for (auto& image : _images) image->SetColor(color);
}

// Its width is known once it was laid out.
static Routine ScrollLater(Ref<CustomAutoScrollText> text) {
    co_await EndOfFrame();
    // The text may have been destroyed during the wait.
    if (text) text->Scroll();
}
void CustomAutoScrollText::StartScrolling() { StartRoutine(ScrollLater(this)); }
void CustomAutoScrollText::Scroll() {
    isStartScroll = true;
    auto rect = textLabel->Rect();
    bool across = scrollDirection == ScrollDirection::LeftToRight || scrollDirection == ScrollDirection::RightToLeft;
    Vector2 own = rect->Size(), end = own + rect->AnchoredPosition(), room = rect->ParentRect()->Size();
    // Scrolls only if the far end of the text lies beyond its parent's size.
    canScroll = across ? room.x < end.x : room.y < end.y;
    if (!canScroll) return;
    bool forward = scrollDirection == ScrollDirection::LeftToRight || scrollDirection == ScrollDirection::BottomToTop;
    float pivot = across ? rect->Pivot().x : rect->Pivot().y, length = across ? own.x : own.y;
    // For a length of 400 and a pivot of 0.5 the goal is -200 forward and 200 backward; with a
    // pivot of 0 it is -400 and 0.
    scrollPosition = forward ? -(1 - pivot) * length : pivot * length;
    Tweens::CancelTarget(textLabel->Object());
    auto move = across ? Tweens::MoveLocalX : Tweens::MoveLocalY;
    move(textLabel->Object(), scrollPosition, 3).Unscaled().ThereAndBack(-1);
}
void CustomAutoScrollText::OnEnabled() {
    if (isAutoScroll) StartScrolling();
}

void DropdownTextColor::OnFirstFrame() { dropdown->changed.AddOnce(this, &DropdownTextColor::Paint); }
void DropdownTextColor::OnPointerClick(PointerEvent& event) {
    Tweens::After(
        0, this, [this] { Paint(); }, true);  // the drop-down list opens with the same click
}
void DropdownTextColor::Paint() {
    // Finds the rows by their object names under the root canvas, so renaming those breaks the
    // colouring. With no list open there are no rows and nothing is painted. Rows must stand in
    // the order of the drop-down's index.
    Ptr<SceneObject> rows = dropdown->Rect()->GetRootCanvas()->Object()->FindChild("Options/Plate/Window/Rows");
    for (int i = 0; rows && i < rows->ChildCount(); i++)
        rows->Child(i)->GetBelow<Label>()->SetColor(i == dropdown->Index() ? selectedTextColor : normalTextColor);
}

void AlternateFloatingText::OnFirstFrame() {
    // The start is read in the first frame, so the creator can still place the object before that.
    Tweens::MoveLocalY(Object(), Object()->LocalPosition().y + _floatDistance, _floatTime).Unscaled();
    // Takes as long as the rise, so destroying the object at its end cuts nothing off.
    Tweens::Alpha(Object()->Need<CanvasGroup>(), 0.2f, _floatTime).Unscaled().OnComplete([this] {
        Object()->Destroy();
    });
}

void StarRating::SetRating(int stars) {
    for (int i = 0; i < _stars.Count(); i++)
        _stars[i]->SetColor(i < stars ? Color::White : Color::Black.WithAlpha(0.6f));
    // The list handed over is empty, so an override can't read the rating from it.
    OnRatingChanged({});
}

void UILevelStars::OnSetLevel(int level) {
    // Below level 1 the whole row disappears; a level above the number of stars shows them all.
    Object()->SetActive(level >= 1);
    for (int i = 0; i < listOfStars.Count(); i++) listOfStars[i]->SetActive(i < level);
}

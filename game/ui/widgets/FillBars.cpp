/*
 * Shows progress in four ways: a segmented fill, a bar coloured by its width, a step marker and a
 * node that moves along a line. Callers push values in, and the widgets write them to images and
 * rectangles. AnotherFillbar can also poll, reading its building's health each frame once
 * `building` is set.
 */
#include "game/ui/widgets/FillBars.h"

#include <array>

#include "game/combat/sim/objects/CsObject.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"

FIELDS(MegaFillbarCreditsToPelleran, values, useCustomValues, Fillers)
FIELDS(AnotherFillbar, fillerParent, fillerColor, min, max, FullColorMain, MinColorMain)
FIELDS(CustomBarNode, buttonFront, buttonBack, buttonGradient, buttonText, glowBackground, progressStyleBase)
FIELDS(LineRenderProgressBar, listLines, rectNode, rectMask)

static float Part(float value, float from, float to) { return to > from ? (value - from) / (to - from) : 0; }

void MegaFillbarCreditsToPelleran::SetFillbarPercentage(float amount) {
    FillAmount = Clamp01(amount);
    // Ends of the segments as shares of the whole, so by default the bar is full from 0.99 on.
    std::array<float, 4> ends{0, 0.33f, 0.66f, 0.99f};
    float value = FillAmount;
    if (useCustomValues) {
        // Custom values are running totals. With 10, 30 and 60, an amount of 0.5 gives 30: the
        // first two segments fill and the third stays empty.
        ends = {0, float(values[0]), float(values[1]), float(values[2])};
        value = float(RoundHalfEven(FillAmount * ends[3]));
    }
    static constexpr float delays[] = {0, 0.25f, 1};
    for (int i = 0; i < Fillers.Count(); i++) {
        // A tween from an earlier call would go on writing the fill, so it goes before the reset.
        // `ends` and `delays` have room for three fillers.
        Tweens::CancelTarget(Fillers[i]);
        Fillers[i]->SetFill(0);
        Tweens::Fill(Fillers[i], Clamp01(Part(value, ends[i], ends[i + 1])), 1).Delay(delays[i]).Unscaled();
    }
}
void MegaFillbarCreditsToPelleran::SetValues(int a, int b, int c) {
    values[0] = a;
    values[1] = b;
    values[2] = c;
}

void AnotherFillbar::Set() {
    float part = Clamp01(current);
    fillerParent->SetSizeDelta({Lerp(min, max, part), fillerParent->SizeDelta().y});
    fillerColor->SetColor(Lerp(MinColorMain, FullColorMain, part));
    // Kept unclamped, because OnFrame compares it with the unclamped `current`.
    _cachedCurrent = current;
}
void AnotherFillbar::OnFrame() {
    // Without a building, whoever changes `current` has to call Set as well.
    if (!building || building->stats.maximumHealth <= 0) return;
    current = float(building->hp) / float(building->stats.maximumHealth);
    if (current != _cachedCurrent) Set();
}

void CustomBarNode::OnSetDefault(ProgressStyleType style) {
    progressStyleBase = style;
    OnSetColor(style);
}
// Leaves progressStyleBase alone, so that OnManageGlow can turn gold and later go back to the
// default.
void CustomBarNode::OnSetColor(ProgressStyleType style) {
    Ptr<ProgressStyle> colors = Database::UI()->GetProgressStyleByType(style);
    if (!colors) return;
    if (buttonFront) buttonFront->SetColor(colors->baseNodeFront);
    if (buttonBack) buttonBack->SetColor(colors->baseNodeBack);
    if (buttonGradient) buttonGradient->SetColor(colors->baseNodeGradient);
}
void CustomBarNode::OnManageGlow(bool visible) {
    if (glowBackground) glowBackground->SetActive(visible);
    OnSetSize(visible ? 1.2f : 1);
    OnSetColor(visible ? ProgressStyleType::Gold : progressStyleBase);
}

static void SetWidth(const Ref<UIRect>& rect, float width) { rect->SetSizeDelta({width, rect->SizeDelta().y}); }

void LineRenderProgressBar::OnSetValues(float percent, int lineIndex) {
    rectNode->Object()->SetActive(true);
    Vector2 place = OnGetNodePosition(lineIndex, percent) + rectMask->AnchoredPosition();
    rectNode->SetAnchoredPosition(place);
    SetWidth(rectMask, std::abs(place.x < 0 ? place.x + 100 : place.x - 100));
}
void LineRenderProgressBar::OnSetCompleted() {
    rectNode->Object()->SetActive(false);
    SetWidth(rectMask, 512);
}
void LineRenderProgressBar::OnSetEmpty() {
    rectNode->Object()->SetActive(false);
    SetWidth(rectMask, 0);
}
Vector3 LineRenderProgressBar::OnGetProgressNodeVec() const { return rectNode->Object()->Position(); }
// Four parts of the line, a quarter of the way each.
Vector2 LineRenderProgressBar::OnGetNodePosition(int lineIndex, float percent) const {
    // Percent 60 gives part 2 and (60 - 50) * 0.04 = 0.4 of the way from point 2 to point 3. At
    // 100 the clamp holds part 3, so point 4 is the last one read.
    int part = Clamp(int(percent / 25), 0, 3);
    const List<Vector2>& line = listLines[lineIndex];
    return Lerp(line[part], line[part + 1], Clamp01((percent - float(part) * 25) * 0.04f));
}

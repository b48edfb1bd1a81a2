#include "game/ui/widgets/FillBars.h"

FIELDS(MegaFillbarCreditsToPelleran, values, useCustomValues, Fillers)
FIELDS(AnotherFillbar, fillerParent, fillerColor, min, max, FullColorMain, MinColorMain)
FIELDS(CustomBarNode, buttonFront, buttonBack, buttonGradient, buttonText, glowBackground, progressStyleBase)
FIELDS(LineRenderProgressBar, listLines, rectNode, rectMask)

void MegaFillbarCreditsToPelleran::SetFillbarPercentage(float amount) { UNBUILT; }
void MegaFillbarCreditsToPelleran::SetValues(int a, int b, int c) {
    values[0] = a;
    values[1] = b;
    values[2] = c;
}

void AnotherFillbar::Set() { UNBUILT; }
void AnotherFillbar::OnFrame() { UNBUILT; }

void CustomBarNode::OnSetDefault(ProgressStyleType style) {
    progressStyleBase = style;
    OnSetColor(style);
}
void CustomBarNode::OnSetColor(ProgressStyleType style) { UNBUILT; }
void CustomBarNode::OnManageGlow(bool visible) { UNBUILT; }

void LineRenderProgressBar::OnSetValues(float percent, int lineIndex) { UNBUILT; }
void LineRenderProgressBar::OnSetCompleted() { UNBUILT; }
void LineRenderProgressBar::OnSetEmpty() { UNBUILT; }
Vector3 LineRenderProgressBar::OnGetProgressNodeVec() const { return rectNode->Object()->Position(); }
Vector2 LineRenderProgressBar::OnGetNodePosition(int lineIndex, float percent) const { return UNBUILT; }

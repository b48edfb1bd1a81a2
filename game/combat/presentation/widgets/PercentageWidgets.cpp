#include "game/combat/presentation/widgets/PercentageWidgets.h"

#include "game/data/definitions/AvatarDatabase.h"

FIELDS(TextColorFade, BASE(BasePercentage), _textComponent)
FIELDS(UITextColorFade, BASE(BasePercentage), _textComponent)
FIELDS(TextColorLerp, BASE(BasePercentage), _text, _aColor, _bColor)
FIELDS(UITextColorLerp, BASE(BasePercentage), _text, _a, _b)
FIELDS(UICanvasGroup, BASE(BasePercentage), _minAlpha, _maxAlpha, _canvasGroup)
FIELDS(TransformScaler, BASE(BasePercentage), _onEnable, _scaleSettings)
FIELDS(TransformCurveMotion, BASE(BasePercentage), _curveData, _multiplier)
ENUM(ProgressBar::FillType, LeftToRight, RightToLeft)
FIELDS(ProgressBar, _percentage, _fillType, _translateMargin, _colorMin, _colorMax, _fillBarRenderer, _contentGo,
       _offset, _levelBadge, _forceHideBadge, _targetLevel)
FIELDS(HealthBar, BASE(ProgressBar), _renderers)

void TextColorFade::SetText(const std::string& text) { UNBUILT; }
void TextColorFade::SetColor(const Color& color) { UNBUILT; }
void TextColorFade::OnPercentageChanged(float percentage) { UNBUILT; }
void UITextColorFade::SetText(const std::string& text) { UNBUILT; }
void UITextColorFade::SetColor(const Color& color) { UNBUILT; }
void UITextColorFade::OnPercentageChanged(float percentage) { UNBUILT; }
void TextColorLerp::SetAColor(const Color& color) { UNBUILT; }
void TextColorLerp::SetBColor(const Color& color) { UNBUILT; }
void TextColorLerp::OnPercentageChanged(float percentage) { UNBUILT; }
void UITextColorLerp::OnPercentageChanged(float percentage) { UNBUILT; }
void UICanvasGroup::SetMaxAlpha(float value) { UNBUILT; }
void UICanvasGroup::OnPercentageChanged(float percentage) { UNBUILT; }
void TransformScaler::OnPercentageChanged(float percentage) {
    if (_scaleSettings) Object()->SetLocalScale(_scaleSettings->GetVector3(percentage));
}
void TransformScaler::OnEnabled() {
    BasePercentage::OnEnabled();
    if (_onEnable) FadePercentage(0, 1);
}
void TransformCurveMotion::OnPercentageChanged(float percentage) { UNBUILT; }
void ProgressBar::SetPercentage(float percentage) { UNBUILT; }
void ProgressBar::SetColor(TeamType teamType) { UNBUILT; }
void ProgressBar::SetColor(const Color& color) { UNBUILT; }
void ProgressBar::SetForceHideBadge(bool value) { UNBUILT; }
void ProgressBar::SetTargetLevel(int level) { UNBUILT; }
void HealthBar::SetAlwaysOn(bool value) { UNBUILT; }
void HealthBar::ShowBar() { UNBUILT; }
void HealthBar::DisableBar() { UNBUILT; }
void HealthBar::InstantHide() { UNBUILT; }
void HealthBar::OnManageMaterials(bool state) { UNBUILT; }
void HealthBar::SetAlpha(float alpha) { UNBUILT; }
void HealthBar::SetPercentage(float percentage) { UNBUILT; }
void HealthBar::OnCreated() { UNBUILT; }
void HealthBar::OnDestroyed() { UNBUILT; }

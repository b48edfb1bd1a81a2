/*
 * Turns a share between 0 and 1 into something seen: a text's alpha or colour, a panel's alpha, a
 * scale, a height or a bar. The BasePercentage widgets do it in OnPercentageChanged, and their
 * setters either call that again or use the stored _percentage, so a new colour fits the present
 * share at once. The bars stand apart and take their share through SetPercentage. HealthBar adds a
 * life cycle: each new share above 0 shows it and hooks Step to the scene's update, which later
 * fades it and unhooks itself.
 */
#include "game/combat/presentation/widgets/PercentageWidgets.h"

#include "game/combat/sim/records/Teams.h"
#include "game/core/events/SceneEvents.h"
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

using Constant::Scene::Events::SceneEvents;

// Works on its own copy, so the caller's colour keeps its alpha.
static Color WithAlpha(Color color, float alpha) {
    color.a = alpha;
    return color;
}

// ---- Texts

void TextColorFade::SetText(const std::string& text) {
    if (_textComponent) _textComponent->SetText(text);
}
void TextColorFade::SetColor(const Color& color) {
    // The alpha of the given colour is ignored; the current share takes its place, so a recolour
    // in the middle of a fade doesn't make the text jump to full strength.
    if (_textComponent) _textComponent->color = WithAlpha(color, _percentage);
}
void TextColorFade::OnPercentageChanged(float percentage) {
    if (_textComponent) _textComponent->color.a = percentage;
}

void UITextColorFade::SetText(const std::string& text) {
    if (_textComponent) _textComponent->SetText(text);
}
void UITextColorFade::SetColor(const Color& color) {
    if (_textComponent) _textComponent->SetColor(WithAlpha(color, _percentage));
}
void UITextColorFade::OnPercentageChanged(float percentage) {
    // The label's colour has to be read, changed and set again as a whole.
    if (_textComponent) _textComponent->SetColor(WithAlpha(_textComponent->GetColor(), percentage));
}

void TextColorLerp::SetAColor(const Color& color) {
    _aColor = color;
    OnPercentageChanged(_percentage);
}
void TextColorLerp::SetBColor(const Color& color) {
    _bColor = color;
    OnPercentageChanged(_percentage);
}
void TextColorLerp::OnPercentageChanged(float percentage) {
    // Share 0 gives the first colour and 1 the second. With the default white and grey of 0.5, a
    // share of 0.5 gives 0.75 in each colour channel.
    if (_text) _text->color = Lerp(_aColor, _bColor, percentage);
}
void UITextColorLerp::OnPercentageChanged(float percentage) {
    if (_text) _text->SetColor(Lerp(_a, _b, percentage));
}

// ---- Panels and places

void UICanvasGroup::SetMaxAlpha(float value) {
    // The limit is clamped, then the present share is applied again so that an open panel follows
    // at once.
    _maxAlpha = Clamp01(value);
    OnPercentageChanged(_percentage);
}
void UICanvasGroup::OnPercentageChanged(float percentage) {
    if (!_canvasGroup) return;
    // With limits 0.2 and 0.8, a share of 0.5 gives alpha 0.5.
    _canvasGroup->SetAlpha(_minAlpha + percentage * (_maxAlpha - _minAlpha));
    // Only a fully shown panel takes touches, so nobody presses a button that is still fading. The
    // test is exact: a fade has to end on 1 itself.
    _canvasGroup->SetTouchable(percentage == 1);
}

void TransformScaler::OnPercentageChanged(float percentage) {
    if (_scaleSettings) Object()->SetLocalScale(_scaleSettings->GetVector3(percentage));
}
void TransformScaler::OnEnabled() {
    BasePercentage::OnEnabled();
    // Starts from 0 each time, so a widget that was hidden at full size grows again.
    if (_onEnable) FadePercentage(0, 1);
}

void TransformCurveMotion::OnPercentageChanged(float percentage) {
    if (!_curveData) return;
    Vector3 place = Object()->LocalPosition();
    // Only the height follows the curve; x and z stay as they were.
    place.y = _curveData->GetFloat(percentage) * _multiplier;
    Object()->SetLocalPosition(place);
}

// ---- Bars over the world

void ProgressBar::SetPercentage(float percentage) {
    // Stored before the renderer is looked at, so percentage() is right even for a bar that draws
    // nothing.
    _percentage = Clamp01(percentage);
    if (!_fillBarRenderer) return;
    auto material = _fillBarRenderer->Own();
    // The colour reaches its best at the margin, not at a full bar: with a margin of 0.5, a share
    // of 0.25 is half way and everything from 0.5 up is _colorMax. The margin must be above 0.
    material->SetColor(Lerp(_colorMin, _colorMax, Clamp01(_percentage / _translateMargin)));
    material->SetTextureOffset("_BaseMap", {_fillType == FillType::LeftToRight ? _percentage : 1 - _percentage, 0});
}
void ProgressBar::SetColor(TeamType teamType) {
    // Equal ends make the colour independent of the share. It is drawn with the next
    // SetPercentage.
    _colorMin = _colorMax = teamType == TeamType::Enemy ? Color{1, 0, 0, 1} : Color::White;
}
void ProgressBar::SetColor(const Color& color) {
    _colorMin = _colorMax = color;
    // This call is virtual: on a HealthBar with a share above 0, a new colour also shows the bar
    // and restarts its countdown.
    SetPercentage(_percentage);
}
void ProgressBar::SetForceHideBadge(bool value) {
    // Lifting the ban doesn't bring the badge back by itself; the next SetTargetLevel decides
    // that.
    _forceHideBadge = value;
    if (value && _levelBadge) _levelBadge->SetActive(false);
}
void ProgressBar::SetTargetLevel(int level) {
    _targetLevel = level;
    if (!_levelBadge) return;
    // Level 0 still gets a badge; a negative level means there is none.
    bool shown = !_forceHideBadge && level >= 0;
    if (auto text = _levelBadge->GetBelow<engine::TextRenderer>(); text && shown) text->SetText(ToText(level));
    _levelBadge->SetActive(shown);
}

// ---- Health

void HealthBar::OnCreated() {
    ProgressBar::OnCreated();
    _fadeoutTimer = FadeOutTime;
    // Alpha 0 also switches the object off, so a new bar stays unseen until its first share
    // arrives.
    SetAlpha(0);
}
void HealthBar::OnDestroyed() {
    // Step may still be hooked up, and the event would then call a destroyed bar.
    SceneEvents::onUpdate.RemoveListener(this, &HealthBar::Step);
    ProgressBar::OnDestroyed();
}

void HealthBar::SetAlpha(float alpha) {
    _alpha = alpha;
    for (auto& renderer : _renderers) {
        auto material = renderer->Own();
        material->SetColor(WithAlpha(material->GetColor(), alpha));
    }
    Object()->SetActive(alpha > 0);
}

void HealthBar::SetPercentage(float percentage) {
    ProgressBar::SetPercentage(percentage);
    // An empty bar isn't shown anew. If Step is running, it sees the 0 on its next call and hides
    // the bar.
    if (_percentage <= 0) return;
    _fadeoutTimer = FadeOutTime;
    SceneEvents::onUpdate.AddListener(this, &HealthBar::Step);
    SetAlpha(1);
}

// Waits 5 seconds at full strength, then loses alpha at 1 per second, so a bar goes about 6
// seconds after its last change. Being always on stops both the countdown and the fade.
void HealthBar::Step() {
    if (_alwaysOn) return;
    if (_fadeoutTimer > 0)
        _fadeoutTimer -= Time::Delta();
    else if (_alpha > 0)
        SetAlpha(Clamp01(_alpha - Time::Delta() * FadeOutMultiplier));
    if (_percentage > 0 && _alpha > 0) return;
    // Unhooked until the next share, so hidden bars cost nothing per frame.
    SceneEvents::onUpdate.RemoveListener(this, &HealthBar::Step);
    _fadeoutTimer = FadeOutTime;
    SetAlpha(0);
}

void HealthBar::ShowBar() {
    SetPercentage(_percentage);
    // Needed for a share of 0, where SetPercentage returns before it shows anything.
    SetAlpha(1);
}
void HealthBar::SetAlwaysOn(bool value) {
    _alwaysOn = value;
    if (value) SetAlpha(1);
}
// Ends only the always-on state; the bar stays for a full countdown and then fades if Step is
// hooked up.
void HealthBar::DisableBar() {
    _alwaysOn = false;
    _fadeoutTimer = FadeOutTime;
}
void HealthBar::InstantHide() {
    _alwaysOn = false;
    // Step needn't be unhooked here: it finds alpha 0 on its next call and does that itself.
    SetAlpha(0);
}
void HealthBar::OnManageMaterials(bool state) {
    // Switches the drawing alone; alpha and countdown are kept.
    for (auto& renderer : _renderers) renderer->SetEnabled(state);
}

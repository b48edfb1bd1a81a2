/*
 * Drives marks that stand in the scene: titles that fade together with their background, numbers
 * that fade out after a delay, and a warning that pulses and then goes back to the pool. Text
 * parts are optional and checked before use, while a title needs its background fader.
 */
#include "game/combat/presentation/widgets/WorldMarkers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/pools/Pooling.h"
#include "game/ui/effects/GraphicEffects.h"

FIELDS(MeshRendererFader, BASE(Percentage), _array)
ENUM(DescriptionMarker::VisualTemplate, Info, Positive, Negative)
FIELDS(DescriptionMarker, _textTitle, _textFader, _background, _backgroundFader, _pivot)
FIELDS(FloatingText, _fadeOutDelay, _textFade)
FIELDS(CombatWarningSign, scaleParent)

void MeshRendererFader::SetAlpha(float alpha) {
    for (auto& renderer : _array) {
        if (!renderer) continue;
        // The colour is read first so that just its alpha changes and the tint stays.
        Color color = renderer->Own()->GetColor();
        color.a = alpha;
        renderer->Own()->SetColor(color);
    }
}
void MeshRendererFader::OnPercentageChanged(float percentage) { SetAlpha(percentage); }

// ---- Titles

void DescriptionMarker::Init(const std::string& text, VisualTemplate) {
    if (_textTitle) _textTitle->SetText(text);
}
void DescriptionMarker::Fade(bool flag) {
    FadeTitle(flag ? 1 : 0);
    _backgroundFader->Fade(flag);
}
void DescriptionMarker::FadeTitle(float alpha) {
    if (_textFader) _textFader->FadeAlpha(alpha);
}
void DescriptionMarker::Hide() {
    if (_textFader) _textFader->SetAlpha(0, true);
    _backgroundFader->SetMin();
}
void DescriptionMarker::FadeInFresh() {
    // Starting from nothing makes the fade run its whole way, even when the title was still half
    // visible.
    Hide();
    Fade(true);
}

// ---- Numbers

void FloatingText::SetText(const std::string& text) {
    if (_textFade) _textFade->SetText(text);
}
void FloatingText::SetColor(const Color& color) {
    if (_textFade) _textFade->SetColor(color);
}
void FloatingText::OnFirstFrame() {
    Component::OnFirstFrame();
    Tweens::After(_fadeOutDelay, this, [this] {
        if (_textFade) _textFade->FadePercentage(0);
    });
}

// ---- Warnings

void CombatWarningSign::OnEnabled() {
    Component::OnEnabled();
    // The sign comes from a pool and can be enabled again, so an older pulse is cancelled and the
    // scale set back before the new one starts. Otherwise two tweens would pull at the same scale.
    Tweens::Cancel(scaleParent);
    scaleParent->SetLocalScale(0.85f);
    Tweens::Scale(scaleParent, 1, 0.15f).ThereAndBack(3).OnComplete([this] { Hide(); });
}
void CombatWarningSign::Hide() { Pooling::ReturnObject(Object()); }

#include "game/combat/presentation/widgets/WorldMarkers.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/ui/effects/GraphicEffects.h"

FIELDS(MeshRendererFader, BASE(Percentage), _array)
ENUM(DescriptionMarker::VisualTemplate, Info, Positive, Negative)
FIELDS(DescriptionMarker, _textTitle, _textFader, _background, _backgroundFader, _pivot)
FIELDS(FloatingText, _fadeOutDelay, _textFade)
FIELDS(CombatWarningSign, scaleParent)

void MeshRendererFader::SetAlpha(float alpha) { UNBUILT; }
void MeshRendererFader::OnPercentageChanged(float percentage) { UNBUILT; }
void DescriptionMarker::Init(const std::string& text, VisualTemplate template_) { UNBUILT; }
void DescriptionMarker::Fade(bool flag) { UNBUILT; }
void DescriptionMarker::FadeTitle(float alpha) { UNBUILT; }
void DescriptionMarker::Hide() { UNBUILT; }
void DescriptionMarker::FadeInFresh() { UNBUILT; }
void FloatingText::SetText(const std::string& text) { UNBUILT; }
void FloatingText::SetColor(const Color& color) { UNBUILT; }
void FloatingText::OnFirstFrame() { UNBUILT; }
void CombatWarningSign::Hide() { UNBUILT; }
void CombatWarningSign::OnEnabled() { UNBUILT; }

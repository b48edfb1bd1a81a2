#include "game/render/quality/Quality.h"

ENUM(TextureQuality, FullRes, HalfRes, QuarterRes, EighthRes)
ENUM(QualityPreset, LOW, MEDIUM, HIGH, ULTRA)
FIELDS(Quality, BASE(Component), _textureQuality)
FIELDS(PerspectiveIntegration, TypeFarClipPlane, TypeNearClipPlane, TypeOrthoMinDrag, TypeOrthoMaxDrag,
       TypePerspMinDrag, TypePerspMaxDrag, TypeMinZoom, TypeMaxZoom, TypeFieldOfView, InitSize, TypeXBaseAngle, isOrtho,
       CameraTiltOnZoom)

void Quality::ApplyTextureQuality() { UNBUILT; }
void Quality::OnCreated() { ApplyTextureQuality(); }

void QualityModifier::ApplyPreset(engine::Quality& asset, QualityPreset preset) { UNBUILT; }
void QualityModifier::SetMainLightShadowsSupported(engine::Quality& asset, bool supported) { UNBUILT; }

float PerspectiveIntegration::GetZoomValue(Ptr<Camera> camera) const { return UNBUILT; }
void PerspectiveIntegration::SetZoomValue(float value, Ptr<Camera> gameCamera, Ptr<Camera> uiCamera) const { UNBUILT; }

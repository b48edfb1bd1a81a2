/*
 * Turns quality choices into the engine's drawing settings: a texture limit when the component is
 * created, and a shadow map size with a render scale when a preset is applied. The camera code
 * carries one zoom number that means orthographic size or distance along local z, depending on
 * isOrtho.
 */
#include "game/render/quality/Quality.h"

#include "engine/platform/Device.h"

ENUM(TextureQuality, FullRes, HalfRes, QuarterRes, EighthRes)
ENUM(QualityPreset, LOW, MEDIUM, HIGH, ULTRA)
FIELDS(Quality, _textureQuality)
FIELDS(PerspectiveIntegration, TypeFarClipPlane, TypeNearClipPlane, TypeOrthoMinDrag, TypeOrthoMaxDrag,
       TypePerspMinDrag, TypePerspMaxDrag, TypeMinZoom, TypeMaxZoom, TypeFieldOfView, InitSize, TypeXBaseAngle, isOrtho,
       CameraTiltOnZoom)

void Quality::ApplyTextureQuality() {
    // Only a handheld overrides the field: width 1000 gives HalfRes and a limit of 1, width 1001
    // gives FullRes and 0.
    if (engine::Device::isHandheld)
        _textureQuality = Input::ScreenSize().x <= 1000 ? TextureQuality::HalfRes : TextureQuality::FullRes;
    engine::Quality::Current().textureLimit = int(_textureQuality);
}
void Quality::OnCreated() { ApplyTextureQuality(); }

void QualityModifier::ApplyPreset(engine::Quality& asset, QualityPreset preset) {
    static constexpr struct {
        int shadowMapSize;
        float renderScale;
    } presets[] = {{0, 0.9f}, {1024, 0.9f}, {2048, 0.9f}, {4096, 1}};
    if (int(preset) < 0 || int(preset) >= int(std::size(presets))) throw Error("Preset not recognized");
    asset.shadowMapSize = presets[int(preset)].shadowMapSize;
    asset.renderScale = presets[int(preset)].renderScale;
}
void QualityModifier::SetMainLightShadowsSupported(engine::Quality& asset, bool supported) {
    // Writes only on a change, so a size of 4096 survives a request for true.
    if (supported != GetMainLightShadowsSupported(asset)) asset.shadowMapSize = supported ? 1024 : 0;
}

float PerspectiveIntegration::GetZoomValue(Ptr<Camera> camera) const {
    // A perspective camera at local z = -37 reads as zoom 37.
    return isOrtho ? camera->size : -camera->Object()->LocalPosition().z;
}
void PerspectiveIntegration::SetZoomValue(float value, Ptr<Camera> gameCamera, Ptr<Camera> uiCamera) const {
    if (isOrtho) {
        gameCamera->size = uiCamera->size = value;
        return;
    }
    Vector3 place = gameCamera->Object()->LocalPosition();
    gameCamera->Object()->SetLocalPosition({place.x, place.y, -value});
}

#include "game/render/quality/QualityLevelManager.h"

#include "game/render/camera/SimpleCamera.h"

FIELDS(QualityLevelManager, BASE(Component), toolsObject, tileBackgroundParent, litLandscape, unlitLandscape,
       simpleCamera, shadowCatcher, defaultShadowDistance)
ENUM(QualityLevelManager::GraphicsQualityLevel, Low, Medium, High, Ultra, Custom)
ENUM(QualityLevelManager::ShadowQualityLevel, Off, Low, Medium, High)
ENUM(QualityLevelManager::RenderScaleLevel, Low, Medium, High, Ultra)
ENUM(QualityLevelManager::AntiAliasingMode, None, FXAA, TAA)
ENUM(QualityLevelManager::FPSMode, FPS_30, FPS_60, FPS_120)
FIELDS(QualityAgent, BASE(QualityListener), decorationObjects)
FIELDS(QualityBenchmark, BASE(Component))

QualityLevelManager::GraphicsQualityLevel QualityLevelManager::QualityLevel() { return UNBUILT; }
QualityLevelManager::ShadowQualityLevel QualityLevelManager::ShadowLevel() { return UNBUILT; }
QualityLevelManager::RenderScaleLevel QualityLevelManager::RenderScale() { return UNBUILT; }
QualityLevelManager::FPSMode QualityLevelManager::FPS() { return UNBUILT; }
QualityLevelManager::AntiAliasingMode QualityLevelManager::AntiAliasing() { return UNBUILT; }
bool QualityLevelManager::IsUnlit() { return UNBUILT; }
bool QualityLevelManager::MainLightShadowSupported() { return UNBUILT; }
void QualityLevelManager::SetMainLightShadowSupported(bool supported) { UNBUILT; }
int QualityLevelManager::MainLightShadowResolution() { return UNBUILT; }
void QualityLevelManager::SetMainLightShadowResolution(int resolution) { UNBUILT; }
void QualityLevelManager::SetGraphicSettings() { UNBUILT; }
void QualityLevelManager::UpdateGraphicsQuality() { UNBUILT; }
void QualityLevelManager::SetShadowLevel(ShadowQualityLevel level) { UNBUILT; }
void QualityLevelManager::SetRenderScaleLevel(RenderScaleLevel level) { UNBUILT; }
void QualityLevelManager::ToggleBloomPostProcessing() { UNBUILT; }
void QualityLevelManager::ToggleColorGrading() { UNBUILT; }
void QualityLevelManager::ToggleVFX(bool value) { UNBUILT; }
void QualityLevelManager::UpdateMaterialTypeManager() { UNBUILT; }
void QualityLevelManager::SetShadowDistance() { UNBUILT; }
void QualityLevelManager::SetShadowDistance(float percent) { UNBUILT; }
void QualityLevelManager::OnCreated() {
    if (!Instance) Instance = this;
}
void QualityLevelManager::OnFirstFrame() { UNBUILT; }

void QualityAgent::OnVFXSettingChanged(bool val) { UNBUILT; }

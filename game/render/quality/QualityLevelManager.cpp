/*
 * Reads the stored settings and writes them into the engine's current drawing settings, the frame
 * rate and the camera. Stored numbers pass through range-checked getters, except the graphics
 * level, which is checked where it is applied. The first frame gathers the material managers and
 * landscape tiles and then applies everything; later calls to SetGraphicSettings reuse those
 * lists. Shadow distance is also worked out anew on zoom changes and after a pause.
 */
#include "game/render/quality/QualityLevelManager.h"

#include "engine/draw/Graphics.h"
#include "game/boot/SystemController.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/quality/MaterialTypeSelection.h"

FIELDS(QualityLevelManager, toolsObject, tileBackgroundParent, litLandscape, unlitLandscape, simpleCamera,
       shadowCatcher, defaultShadowDistance)
ENUM(QualityLevelManager::GraphicsQualityLevel, Low, Medium, High, Ultra, Custom)
ENUM(QualityLevelManager::ShadowQualityLevel, Off, Low, Medium, High)
ENUM(QualityLevelManager::RenderScaleLevel, Low, Medium, High, Ultra)
ENUM(QualityLevelManager::AntiAliasingMode, None, FXAA, TAA)
ENUM(QualityLevelManager::FPSMode, FPS_30, FPS_60, FPS_120)
FIELDS(QualityAgent, BASE(QualityListener), decorationObjects)
FIELDS(QualityBenchmark)

static const SimpleUserSettingsClass& Stored() {
    // Stands in while no settings object exists; being static, it can be returned by reference.
    static const SimpleUserSettingsClass defaults;
    return SystemController::Settings ? *SystemController::Settings : defaults;
}
static engine::Quality& Drawing() { return engine::Quality::Current(); }

template <class Level>
static Level Within(int stored, Level highest, Level otherwise) {
    // Keeps a bad stored number from becoming an enum value that later indexes a table: with
    // FPS_120 as highest, 2 is accepted, while 7 or -1 gives the fallback.
    return stored >= 0 && stored <= int(highest) ? Level(stored) : otherwise;
}

QualityLevelManager::GraphicsQualityLevel QualityLevelManager::QualityLevel() {
    return Within(Stored().graphics, GraphicsQualityLevel::Custom, GraphicsQualityLevel::Medium);
}
QualityLevelManager::ShadowQualityLevel QualityLevelManager::ShadowLevel() {
    return Within(Stored().shadows, ShadowQualityLevel::High, ShadowQualityLevel::Medium);
}
QualityLevelManager::RenderScaleLevel QualityLevelManager::RenderScale() {
    return Within(Stored().renderScale, RenderScaleLevel::Ultra, RenderScaleLevel::Medium);
}
QualityLevelManager::FPSMode QualityLevelManager::FPS() {
    return Within(Stored().fps, FPSMode::FPS_120, FPSMode::FPS_60);
}
QualityLevelManager::AntiAliasingMode QualityLevelManager::AntiAliasing() {
    return Within(Stored().antiAliasing, AntiAliasingMode::TAA, AntiAliasingMode::None);
}
bool QualityLevelManager::IsUnlit() { return SystemController::Settings && Stored().graphics < 1; }

bool QualityLevelManager::MainLightShadowSupported() { return Drawing().shadowMapSize > 0; }
void QualityLevelManager::SetMainLightShadowSupported(bool supported) {
    // A size already above 0 is left alone, so asking for support again does not reset 4096 to
    // 1024.
    if (supported != MainLightShadowSupported()) Drawing().shadowMapSize = supported ? 1024 : 0;
}
int QualityLevelManager::MainLightShadowResolution() { return Drawing().shadowMapSize; }
void QualityLevelManager::SetMainLightShadowResolution(int resolution) { Drawing().shadowMapSize = resolution; }

void QualityLevelManager::SetGraphicSettings() {
    Guard("the graphics level", [&] { UpdateGraphicsQuality(); });
    SetShadowLevel(ShadowLevel());
    SetRenderScaleLevel(RenderScale());
    static constexpr int rates[] = {30, 60, 120};
    // FPS() yields only 0 to 2, which keeps this index inside the table.
    Time::SetTargetFrameRate(rates[int(FPS())]);
    if (SimpleCamera::Instance) SimpleCamera::Instance->SetAntiAliasing(Stored().antiAliasing);
    ToggleBloomPostProcessing();
    ToggleColorGrading();
}

void QualityLevelManager::UpdateGraphicsQuality() {
    // How many triangles a frame may have; beyond it models get coarser.
    static constexpr int triangles[] = {120000, 200000, 280000, 450000};
    // The raw number is used instead of QualityLevel(), which would turn a bad one into Medium and
    // hide it.
    int level = Stored().graphics;
    if (level < 0 || level > int(GraphicsQualityLevel::Custom))
        throw Error(Format("there is no graphics level {0}", level));
    bool lit = level > 0;
    Drawing().lit = lit;
    // Custom is 4 and has no row in the triangle table. It counts as lit, but the triangle limit,
    // tools, landscape materials and shadow catcher stay as they were.
    if (level != int(GraphicsQualityLevel::Custom)) {
        Drawing().triangleLimit = triangles[level];
        if (toolsObject) toolsObject->SetActive(true);
        for (auto& tile : tileRenderers) tile->SetMaterial(lit ? litLandscape : unlitLandscape);
        if (shadowCatcher) shadowCatcher->SetActive(lit);
        if (lit) SetShadowDistance();
    }
    // The flag passed on means unlit, the reverse of lit, and Custom passes it too.
    for (auto& manager : materialTypeManagers)
        if (manager) manager->SetMaterialType(!lit);
}
void QualityLevelManager::SetShadowLevel(ShadowQualityLevel level) {
    // Must come before the sizes: Off ends at 0 here, while High coming from Off gets 1024 first
    // and 4096 below.
    SetMainLightShadowSupported(level != ShadowQualityLevel::Off);
    if (level == ShadowQualityLevel::Low) SetMainLightShadowResolution(1024);
    if (level == ShadowQualityLevel::Medium) SetMainLightShadowResolution(2048);
    if (level == ShadowQualityLevel::High) SetMainLightShadowResolution(4096);
}
void QualityLevelManager::SetRenderScaleLevel(RenderScaleLevel level) {
    static constexpr float scales[] = {0.8f, 0.9f, 1, 1.5f};
    // A level outside the table leaves the scale as it was, and the log then shows that old value.
    if (int(level) >= 0 && int(level) < int(std::size(scales))) Drawing().renderScale = scales[int(level)];
    Log::Info(Format("SetRenderScaleLevel:{0} - {1}%", ToText(level), Drawing().renderScale * 100));
}
void QualityLevelManager::ToggleBloomPostProcessing() { Drawing().bloom = Stored().bloomFXEnable; }
void QualityLevelManager::ToggleColorGrading() {
    if (SystemController::Settings) SystemController::Settings->colorGradingEnable = true;
    auto& effects = Drawing();
    effects.toneMapping = effects.liftGammaGain = effects.shadowsMidtonesHighlights = effects.vignette = true;
}
void QualityLevelManager::ToggleVFX(bool value) { OnVfxSettingChanged.Raise(value); }
void QualityLevelManager::UpdateMaterialTypeManager() {
    // Emptied first so that a repeated call does not list a manager twice.
    materialTypeManagers.Clear();
    for (auto* manager : SceneObject::FindAll<MaterialTypeManager>(true)) materialTypeManagers.Add(manager);
}

// As far as the upper edge of the view.
void QualityLevelManager::SetShadowDistance() {
    // Stays 0 without a camera, which selects defaultShadowDistance at the end.
    float distance = 0;
    auto camera = SimpleCamera::Instance;
    if (camera && camera->GameCamera)
        Plane().Hit(camera->GameCamera->RayAtViewport({0, 1}), distance);
    else
        Log::Error("SimpleCamera.Instance == null");
    Drawing().shadowDistance = distance > 0 ? distance : defaultShadowDistance;
}
void QualityLevelManager::SetShadowDistance(float percent) {
    // Compares with the last accepted value, not the last one passed, so slow zooming still adds
    // up: after 0.5, a call with 0.505 is skipped but 0.511 goes through.
    if (IsUnlit() || std::abs(percent - lastChange) < 0.01f) return;
    lastChange = percent;
    SetShadowDistance();
}
void QualityLevelManager::OnPause(bool paused) {
    // Reacts only to the change from paused to running; a repeated false does nothing.
    if (isPaused && !paused) {
        Log::Debug("the game goes on: the shadows' reach is reckoned anew");
        SetShadowDistance();
    }
    isPaused = paused;
}

void QualityLevelManager::OnCreated() {
    if (!Instance) Instance = this;
    App::OnPause.Add(this, &QualityLevelManager::OnPause);
}
void QualityLevelManager::OnFirstFrame() {
    UpdateMaterialTypeManager();
    if (!toolsObject) toolsObject = SceneObject::FindByName("Tools");
    // Looks through everything below the parent but leaves out the parent's own renderer, so only
    // the tiles change between lit and unlit material.
    if (tileBackgroundParent)
        for (auto* tile : tileBackgroundParent->GetAllBelow<engine::MeshRenderer>(true))
            if (tile->Object() != tileBackgroundParent) tileRenderers.Add(tile);
    // Comes last because it walks the managers and tiles gathered above; run earlier, it would
    // find both lists empty.
    SetGraphicSettings();
}

void QualityAgent::OnVFXSettingChanged(bool val) {
    for (auto& object : decorationObjects)
        if (object) object->SetActive(val);
}

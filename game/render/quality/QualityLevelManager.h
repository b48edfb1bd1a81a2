#pragma once
#include "game/render/quality/QualityListener.h"

class MaterialTypeManager;
class SimpleCamera;

// Turns the stored graphics choices into what is drawn, and tells who follows the effects switch.
class QualityLevelManager : public Component {
public:
    enum class GraphicsQualityLevel { Low = 0, Medium = 1, High = 2, Ultra = 3, Custom = 4 };
    enum class ShadowQualityLevel { Off = 0, Low = 1, Medium = 2, High = 3 };
    enum class RenderScaleLevel { Low = 0, Medium = 1, High = 2, Ultra = 3 };
    enum class AntiAliasingMode { None = 0, FXAA = 1, TAA = 2 };
    enum class FPSMode { FPS_30 = 0, FPS_60 = 1, FPS_120 = 2 };

    inline static Ref<QualityLevelManager> Instance;  // the first one, as long as it lives

    List<Ref<MaterialTypeManager>> materialTypeManagers;
    Ref<SceneObject> toolsObject;  // none: the one named "Tools"
    Ref<SceneObject> tileBackgroundParent;
    List<Ref<engine::MeshRenderer>> tileRenderers;
    Ref<Material> litLandscape, unlitLandscape;
    Ref<SimpleCamera> simpleCamera;
    Ref<SceneObject> shadowCatcher;
    float defaultShadowDistance = 150;
    Event<bool> OnVfxSettingChanged;
    bool isPaused = false;
    float lastChange = 0;

    static GraphicsQualityLevel QualityLevel();
    static ShadowQualityLevel ShadowLevel();
    static RenderScaleLevel RenderScale();
    static FPSMode FPS();
    static AntiAliasingMode AntiAliasing();
    static bool IsUnlit();
    static bool MainLightShadowSupported();
    static void SetMainLightShadowSupported(bool supported);
    static int MainLightShadowResolution();
    static void SetMainLightShadowResolution(int resolution);

    void SetGraphicSettings();
    void UpdateGraphicsQuality();  // fails for a stored level outside 0 to 4
    void SetShadowLevel(ShadowQualityLevel level);
    void SetRenderScaleLevel(RenderScaleLevel level);
    void ToggleBloomPostProcessing();
    void ToggleColorGrading();
    void ToggleVFX(bool value);
    void UpdateMaterialTypeManager();
    void SetShadowDistance();
    void SetShadowDistance(float percent);  // the zoom's; does nothing while it hardly changes
    void OnPause(bool paused);

    void OnCreated() override;
    void OnFirstFrame() override;
};

// Shows its objects only while battle effects are on.
class QualityAgent : public QualityListener {
public:
    List<Ref<SceneObject>> decorationObjects;

    void OnVFXSettingChanged(bool val) override;
};

class QualityBenchmark : public Component {};

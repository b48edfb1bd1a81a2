/*
 * Declares the quality levels and the settings holders built on them. The enum numbers carry
 * meaning, since they are passed to the engine or used as row numbers. The preset helpers work on
 * whichever engine settings object they are given and keep no state themselves.
 */
#pragma once
#include "engine/draw/Graphics.h"
#include "game/Game.h"

enum class TextureQuality { FullRes = 0, HalfRes = 1, QuarterRes = 2, EighthRes = 3 };
// The value picks the row of the table in ApplyPreset, so the order here and the order there must
// stay the same.
enum class QualityPreset { LOW = 0, MEDIUM = 1, HIGH = 2, ULTRA = 3 };

// Draws smaller textures on small screens.
class Quality : public Component {
public:
    TextureQuality _textureQuality = TextureQuality::FullRes;

    void ApplyTextureQuality();

    void OnCreated() override;
};

// Whole sets of drawing settings.
struct QualityModifier {
    static void ApplyPreset(engine::Quality& asset, QualityPreset preset);  // fails for an unknown one
    static int GetMainLightShadowResolution(const engine::Quality& asset) { return asset.shadowMapSize; }
    static void SetMainLightShadowResolution(engine::Quality& asset, int resolution) {
        asset.shadowMapSize = resolution;
    }
    // Support has no flag of its own: it is read from the size, so setting a resolution of 0 also
    // switches shadows off.
    static bool GetMainLightShadowsSupported(const engine::Quality& asset) { return asset.shadowMapSize > 0; }
    static void SetMainLightShadowsSupported(engine::Quality& asset, bool supported);
    static void SetRenderScale(engine::Quality& asset, float scale) { asset.renderScale = scale; }
};

// Values of a camera for both projections: x serves the orthographic one, y the perspective one.
struct PerspectiveIntegration {
    Vector2 TypeFarClipPlane{50, 300};
    Vector2 TypeNearClipPlane{-150, 0.01f};
    Vector3 TypeOrthoMinDrag{-41, 0, -55};
    Vector3 TypeOrthoMaxDrag{41, 0, 55};
    Vector3 TypePerspMinDrag{-100, 0, -170};
    Vector3 TypePerspMaxDrag{100, 0, 95};
    Vector2 TypeMinZoom{5, 37};
    Vector2 TypeMaxZoom{35, 127};
    Vector2 TypeFieldOfView{60, 15};
    Vector2 InitSize{5, 37};
    Vector2 TypeXBaseAngle{49, 49};
    bool isOrtho = false;
    Curve CameraTiltOnZoom;

    float GetZoomValue(Ptr<Camera> camera) const;
    void SetZoomValue(float value, Ptr<Camera> gameCamera, Ptr<Camera> uiCamera) const;
};

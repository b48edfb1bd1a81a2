#pragma once
#include "base/Base.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"

namespace engine {

// What sees the scene. Several may be on at once; a lower `depth` is drawn first.
// Pixels and viewport points (0 to 1) count from the lower left.
class Camera : public Component {
public:
    enum class Clear { Color, Depth, Nothing };

    bool orthographic = false;
    float fieldOfView = 40;  // vertical, in degrees
    float size = 5;          // orthographic: half the height that is seen
    float nearPlane = 0.3f, farPlane = 500;
    Clear clear = Clear::Color;
    Color clearColor{0.80f, 0.87f, 0.84f, 1};
    uint32_t layerMask = ~0u;
    float depth = 0;
    ::Rect viewport{0, 0, 1, 1};  // the part of the target that it fills
    Ref<RenderTexture> target;    // none: the screen

    static Ptr<Camera> Main();  // tagged "MainCamera", or else the first on the screen; null without any
    static const std::vector<Camera*>& AllActive();

    void SetFocalLength(float millimetres);

    Vector2 PixelSize() const;  // of what it fills
    float Aspect() const;
    Matrix4 View() const;
    Matrix4 Projection() const;

    Ray RayAt(Vector2 pixel) const;
    Ray RayAtViewport(Vector2 point) const;
    // z is the distance along the camera's view, negative behind it.
    Vector3 WorldToScreen(const Vector3& point) const;
    Vector3 ScreenToWorld(const Vector3& pixel) const;
    Vector3 WorldToViewport(const Vector3& point) const;
    Vector3 ViewportToWorld(const Vector3& point) const;
    Vector2 ScreenToViewport(Vector2 pixel) const;
    Vector2 ViewportToScreen(Vector2 point) const;
    bool Sees(const Bounds& bounds) const;

    // Draws once, now, also when it is switched off: for pictures that are kept.
    void Render();

    void OnEnabled() override;
    void OnDisabled() override;
    ~Camera() override;
};

// The sun and the air. One is active at a time; without any there is a mild afternoon.
class Light : public Component {
public:
    Color color{1, 0.93f, 0.80f, 1};
    float intensity = 2.15f;
    bool shadows = true;
    float shadowStrength = 0.85f;
    Color sky{0.66f, 0.76f, 0.93f, 1}, ground{0.62f, 0.50f, 0.40f, 1};  // light from above and from below
    float ambient = 0.95f;
    Color fog{0.80f, 0.87f, 0.84f, 1};
    float fogStart = 60, fogEnd = 160;

    static Ptr<Light> Active();
    void OnEnabled() override;
    void OnDisabled() override;
    ~Light() override;
};

}  // namespace engine

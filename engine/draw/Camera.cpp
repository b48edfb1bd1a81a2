/*
 * Keeps the enabled cameras and lights in two lists, in the order they were enabled, and turns
 * points between world, viewport and pixels. View and Projection describe a camera's geometry:
 * rays, WorldToViewport and Sees are built on them, and the screen versions add the shift and
 * scale of the viewport rectangle. Render begins a frame of its own on the GPU and has
 * SceneDrawing draw this one camera into it.
 */
#include "engine/draw/Camera.h"

#include "engine/draw/Gpu.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderers.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/scene/SceneObject.h"

FIELDS(engine::Camera, BASE(engine::Component), orthographic, fieldOfView, size, nearPlane, farPlane, clear, clearColor,
       layerMask, depth, viewport, target)
FIELDS(engine::Light, BASE(engine::Component), color, intensity, shadows, shadowStrength, sky, ground, ambient, fog,
       fogStart, fogEnd)
ENUM(engine::Camera::Clear, Color, Depth, Nothing)

namespace engine {
namespace {
std::vector<Camera*> cameras;
std::vector<Light*> lights;
}  // namespace

void Camera::OnEnabled() {
    SceneDrawing::Attach();
    cameras.push_back(this);
}
void Camera::OnDisabled() { std::erase(cameras, this); }
Camera::~Camera() { std::erase(cameras, this); }
const std::vector<Camera*>& Camera::AllActive() { return cameras; }

// A tagged camera wins even when it draws into a texture; the fallback is the earliest enabled one
// without a target.
Ptr<Camera> Camera::Main() {
    Ptr<Camera> first = nullptr;
    for (Ptr<Camera> camera : cameras) {
        if (camera->Object()->tag == "MainCamera") return camera;
        if (!first && !camera->target) first = camera;
    }
    return first;
}

void Camera::SetFocalLength(float millimetres) {
    // 360 / pi doubles the half angle and turns it into degrees at once: 50 gives atan(0.24), so
    // about 27 degrees.
    fieldOfView = std::atan(12 / std::max(millimetres, 0.1f)) * 360 / float(M_PI);
}

Vector2 Camera::PixelSize() const {
    Vector2 all = target ? target->Size() : Graphics::Size();
    // At least one pixel each way, so that Aspect can't divide by zero.
    return {std::max(all.x * viewport.width, 1.f), std::max(all.y * viewport.height, 1.f)};
}

float Camera::Aspect() const {
    Vector2 pixels = PixelSize();
    return pixels.x / pixels.y;
}

Matrix4 Camera::View() const { return Matrix4::Placement(Object()->Position(), Object()->Rotation()).Inverse(); }

Matrix4 Camera::Projection() const {
    float aspect = Aspect();
    if (!orthographic)
        return Matrix4::Perspective(std::clamp(fieldOfView, 1.f, 179.f), aspect, std::max(nearPlane, 0.01f), farPlane);
    float h = std::max(std::fabs(size), 0.0001f);
    return Matrix4::Orthographic(-h * aspect, h * aspect, -h, h, nearPlane, farPlane);
}

Ray Camera::RayAtViewport(Vector2 point) const {
    Matrix4 back = (Projection() * View()).Inverse();
    Vector2 clip{point.x * 2 - 1, point.y * 2 - 1};
    // Both ends of the clip cube are taken back to the world, so the ray starts on the near plane
    // and not at the camera.
    Vector3 near = back.Point({clip.x, clip.y, -1}), far = back.Point({clip.x, clip.y, 1});
    return {near, (far - near).Normalized()};
}
Ray Camera::RayAt(Vector2 pixel) const { return RayAtViewport(ScreenToViewport(pixel)); }

Vector2 Camera::ScreenToViewport(Vector2 pixel) const {
    Vector2 all = target ? target->Size() : Graphics::Size(), own = PixelSize();
    return {(pixel.x - viewport.x * all.x) / own.x, (pixel.y - viewport.y * all.y) / own.y};
}
Vector2 Camera::ViewportToScreen(Vector2 point) const {
    Vector2 all = target ? target->Size() : Graphics::Size(), own = PixelSize();
    return {point.x * own.x + viewport.x * all.x, point.y * own.y + viewport.y * all.y};
}

Vector3 Camera::WorldToViewport(const Vector3& point) const {
    Vector3 seen = View().Point(point);
    Vector4 clip = Projection() * Vector4{seen.x, seen.y, seen.z, 1};
    // In the camera's own plane w comes to about 0 in perspective; the small value keeps the
    // division finite.
    float w = std::fabs(clip.w) < 1e-6f ? 1e-6f : clip.w;
    return {clip.x / w / 2 + 0.5f, clip.y / w / 2 + 0.5f, seen.z};
}
Vector3 Camera::ViewportToWorld(const Vector3& point) const {
    // Half the height seen at distance z, with / 360 taking half the angle: 40 degrees at z = 10
    // give tan(20°) * 10, about 3.64.
    float aspect = Aspect(), h = orthographic ? size : std::tan(fieldOfView * float(M_PI) / 360) * point.z;
    return Matrix4::Placement(Object()->Position(), Object()->Rotation())
        .Point({(point.x * 2 - 1) * h * aspect, (point.y * 2 - 1) * h, point.z});
}
Vector3 Camera::WorldToScreen(const Vector3& point) const {
    Vector3 part = WorldToViewport(point);
    Vector2 pixel = ViewportToScreen(part.XY());
    return {pixel.x, pixel.y, part.z};
}
Vector3 Camera::ScreenToWorld(const Vector3& pixel) const {
    Vector2 part = ScreenToViewport(pixel.XY());
    return ViewportToWorld({part.x, part.y, pixel.z});
}

bool Camera::Sees(const Bounds& bounds) const { return Frustum(Projection() * View()).Sees(bounds); }

void Camera::Render() {
    Gpu::BeginFrame(Graphics::Width(), Graphics::Height(), Quality::Current());
    SceneDrawing::Draw(*this);
}

void Light::OnEnabled() { lights.push_back(this); }
void Light::OnDisabled() { std::erase(lights, this); }
Light::~Light() { std::erase(lights, this); }
// The light enabled last wins; when it goes off, the one before it takes over again.
Ptr<Light> Light::Active() { return lights.empty() ? nullptr : lights.back(); }

}  // namespace engine

/*
 * Each late frame works out what part of the main camera's picture height the object fills, picks
 * the first level whose `height` that reaches, and switches the renderers when the choice changes.
 */
#include "engine/draw/LevelOfDetail.h"

#include "engine/draw/Camera.h"

FIELDS(engine::LevelOfDetail::Level, height, renderers)
FIELDS(engine::LevelOfDetail, BASE(engine::Component), levels, size)

namespace engine {

void LevelOfDetail::Measure() {
    float largest = 0;
    for (auto& level : levels)
        for (auto& renderer : level.renderers) {
            Vector3 extents = renderer->WorldBounds().extents;
            largest = std::max({largest, extents.x * 2, extents.y * 2, extents.z * 2});
        }
    size = largest / Object()->WorldScale().y;
}

static float PartOfPicture(const Camera& camera, const Vector3& place, float size) {
    float distance = std::max(Distance(camera.Object()->Position(), place), 0.01f);
    // `fieldOfView` is the full angle in degrees; dividing by 360 instead of 180 halves it for the
    // tangent.
    float seen =
        camera.orthographic ? camera.size * 2 : 2 * distance * std::tan(camera.fieldOfView * float(M_PI) / 360);
    return size / seen;
}

void LevelOfDetail::OnLateFrame() {
    Ptr<Camera> camera = Camera::Main();
    if (!camera) return;
    float filled = PartOfPicture(*camera, Object()->Position(), size * Object()->WorldScale().y);
    // With heights 0.5 and 0.2, filling 0.3 gives 1. Below the last height `now` equals the count,
    // so every renderer goes off.
    int now = 0;
    while (now < levels.Count() && filled < levels[now].height) now++;
    if (now == std::exchange(current_, now)) return;
    for (int i = 0; i < levels.Count(); i++)
        for (auto& renderer : levels[i].renderers)
            if (renderer) renderer->SetEnabled(i == now);
}

}  // namespace engine

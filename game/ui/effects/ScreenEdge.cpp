/*
 * Drives two pointers toward a place in the world, each refreshed every frame while switched on.
 * The glow projects its target onto the border of the view and fades in as the target leaves it.
 * The indicator turns a holder toward its target and slides an icon along it, held within limits
 * taken from the safe zone. In both, the anchors are set first, because the distance rects are
 * read afterwards.
 */
#include "game/ui/effects/ScreenEdge.h"

#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"

FIELDS(ScreenEdgeGlow, targetWorldPosition, holderCanvas, targetRect, distRect1, distRect2, transGlow)
FIELDS(ScreenEdgeIndicator, holderRect, iconRect, targetObject, targetWorldPosition, holderCanvas, zoneCurve, safeZone,
       baseRect, targetRect, distRect1, distRect2, distRect3)

void ScreenEdgeGlow::OnManageIndicator(bool active) {
    isEnabled = active;
    holderCanvas->SetAlpha(active ? 1 : 0);
    transGlow->SetLocalScale(0);
}
void ScreenEdgeGlow::OnFrame() {
    if (!Velmo::Game::Instance || !isEnabled) return;
    if (GameUI::TotalOpenWindows() > 0) return holderCanvas->SetAlpha(0);
    screenPos = Velmo::Game::Instance->MainCamera()->WorldToViewport(targetWorldPosition);
    // Rescales the viewport so the centre is 0 and each border is 1 away.
    Vector2 way = (screenPos.XY() - Vector2(0.5f, 0.5f)) * 2;
    max = std::max(std::abs(way.x), std::abs(way.y));
    // Dividing by the larger part lands on the border: viewport (1.5, 0.75) gives way (2, 0.5),
    // max 2 and place (1, 0.625). At the exact centre there is no direction, so the last place
    // stays.
    if (max > 0) onScreenPos = way / (2 * max) + Vector2(0.5f, 0.5f);
    auto thickness = [](float along) { return along > 0 && along < 1 ? 1 : 0.5f; };
    transGlow->SetLocalScale({thickness(onScreenPos.x), thickness(onScreenPos.y), 1});
    // Invisible up to 0.95 and full from 1, the border itself.
    holderCanvas->SetAlpha(Clamp01((max - 0.95f) / 0.05f));
    targetRect->SetAnchors(onScreenPos, onScreenPos);
    distRect2->Object()->SetPosition(distRect1->Object()->Position());
}

void ScreenEdgeIndicator::OnManageIndicator(bool active) {
    isEnabled = active;
    holderCanvas->SetAlpha(active ? 1 : 0);
}
static Vector3 OnGround(const Vector3& place) { return {place.x, 0, place.z}; }

// How far the safe zone reaches toward the target: 0 to the side, 1 up or down.
float ScreenEdgeIndicator::ShareOfHeight() const {
    float off = std::abs(angle);
    // 0 degrees gives 0, 90 gives 1 and 135 gives 0.5, before the curve bends it.
    return Clamp01(zoneCurve.At(off <= 90 ? off / 90 : 1 - Clamp01((off - 90) / 90)));
}
void ScreenEdgeIndicator::OnFrame() {
    if (!isEnabled || !Velmo::Game::Instance) return;
    auto camera = Velmo::Game::Instance->MainCamera();
    targetVec_Cam = OnGround(camera->Object()->Position());
    targetVec_1 = targetObject ? OnGround(targetObject->Position()) : targetWorldPosition;
    targetVec_S2 = camera->WorldToViewport(targetVec_1);
    targetRect->SetAnchors(targetVec_S2.XY(), targetVec_S2.XY());
    distRect3->Object()->SetPosition(distRect2->Object()->Position());

    Vector2 way = distRect3->AnchoredPosition() - distRect2->AnchoredPosition();
    angle = std::atan2(way.y, way.x) * RadiansToDegrees;
    holderRect->Object()->SetLocalEuler({0, 0, angle});

    float height = ShareOfHeight();
    Vector2 safe = safeZone->Area().Max();
    // With a safe corner of (800, 400) and a share of 0.5, high is 600.
    float low = baseRect->Area().Max().y - safe.y, high = safe.x * (1 - height) + safe.y * height;
    float distance = Distance(distRect1->AnchoredPosition(), distRect3->AnchoredPosition()) - low;
    distanceToTarget = distance < low ? low : std::min(distance, high);
    // The icon fades in over the last low units before high; a low of 0 would divide by zero.
    holderCanvas->SetAlpha(low == 0 ? 0 : Clamp01((distanceToTarget - (high - low)) / low));
    iconRect->SetAnchoredPosition({distanceToTarget, 0});
}

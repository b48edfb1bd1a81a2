#pragma once
#include "game/Game.h"

// Glows at the edge of the screen, toward a place of the world that is out of view.
class ScreenEdgeGlow : public Component {
public:
    Vector3 targetWorldPosition;
    Ref<CanvasGroup> holderCanvas;
    Ref<UIRect> targetRect, distRect1, distRect2;
    Ref<SceneObject> transGlow;
    bool isEnabled = false;
    Vector3 screenPos;
    Vector2 onScreenPos;
    float max = 0;  // how far off, in half screens

    void OnManageIndicator(bool active);

    void OnFrame() override;
};

// An arrow that turns toward its target and keeps inside a safe zone.
class ScreenEdgeIndicator : public Component {
public:
    Ref<UIRect> holderRect, iconRect;
    Ref<SceneObject> targetObject;
    Vector3 targetWorldPosition;
    Ref<CanvasGroup> holderCanvas;
    Vector3 targetVec_Cam, targetVec_1, targetVec_S2;
    float angle = 0;
    Curve zoneCurve;
    Ref<UIRect> safeZone, baseRect;
    float distanceToTarget = 0;
    Ref<UIRect> targetRect, distRect1, distRect2, distRect3;
    bool isEnabled = false;

    void OnManageIndicator(bool active);

    void OnFrame() override;

private:
    float ShareOfHeight() const;
};

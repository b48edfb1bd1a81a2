#include "game/ui/effects/ScreenEdge.h"

FIELDS(ScreenEdgeGlow, targetWorldPosition, holderCanvas, targetRect, distRect1, distRect2, transGlow)
FIELDS(ScreenEdgeIndicator, holderRect, iconRect, targetObject, targetWorldPosition, holderCanvas, zoneCurve, safeZone,
       baseRect, targetRect, distRect1, distRect2, distRect3)

void ScreenEdgeGlow::OnManageIndicator(bool active) { UNBUILT; }
void ScreenEdgeGlow::OnFrame() { UNBUILT; }

void ScreenEdgeIndicator::OnManageIndicator(bool active) {
    isEnabled = active;
    holderCanvas->SetAlpha(active ? 1 : 0);
}
void ScreenEdgeIndicator::OnFrame() { UNBUILT; }

#include "game/ui/effects/ScreenEdge.h"

FIELDS(ScreenEdgeGlow, BASE(Component), targetWorldPosition, holderCanvas, targetRect, distRect1, distRect2, transGlow)
FIELDS(ScreenEdgeIndicator, BASE(Component), holderRect, iconRect, targetObject, targetWorldPosition, holderCanvas,
       zoneCurve, safeZone, baseRect, targetRect, distRect1, distRect2, distRect3)

void ScreenEdgeGlow::OnManageIndicator(bool active) { UNBUILT; }
void ScreenEdgeGlow::OnFrame() { UNBUILT; }

void ScreenEdgeIndicator::OnManageIndicator(bool active) {
    isEnabled = active;
    holderCanvas->SetAlpha(active ? 1 : 0);
}
void ScreenEdgeIndicator::OnFrame() { UNBUILT; }

#include "game/render/input/DetectMultiTouch_UI.h"

FIELDS(DetectMultiTouch_UI, BASE(Component))
FIELDS(IgnorePanZoomScrollview, BASE(ScrollView), minimumTouchCount, maximumTouchCount, initialTouchCount)

void DetectMultiTouch_UI::StopAll() { UNBUILT; }
void DetectMultiTouch_UI::OnCreated() { UNBUILT; }
void DetectMultiTouch_UI::OnEnabled() { dictFingerData.Clear(); }
void DetectMultiTouch_UI::OnFrame() { UNBUILT; }

void IgnorePanZoomScrollview::OnDragBegin(PointerEvent& event) { UNBUILT; }
void IgnorePanZoomScrollview::OnDrag(PointerEvent& event) { UNBUILT; }
void IgnorePanZoomScrollview::OnDragEnd(PointerEvent& event) { UNBUILT; }

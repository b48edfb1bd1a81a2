#include "game/render/input/DetectMultiTouch.h"

FIELDS(DetectMultiTouch, BASE(Component))
FIELDS(DetectMultiTouch::FingerData, lastPosition, touchTimer, isPressing, isDragging)

void DetectMultiTouch::StopAll() { UNBUILT; }
void DetectMultiTouch::OnCreated() { Instance = this; }
void DetectMultiTouch::OnFirstFrame() { UNBUILT; }
void DetectMultiTouch::OnFrame() { UNBUILT; }

#pragma once
#include "engine/ui/Canvas.h"

namespace engine {
// Whether no group around a widget locks it. A group that is switched off has no say, as when it is drawn.
bool LetTouchesThrough(Ptr<const SceneObject> widget);
}  // namespace engine

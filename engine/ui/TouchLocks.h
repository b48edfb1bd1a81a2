#pragma once
#include "engine/ui/Canvas.h"

namespace engine {
struct PointerEvent;

// Whether no group around a widget locks it. A group that is switched off has no say, as when it is drawn.
bool LetTouchesThrough(Ptr<const SceneObject> widget);

// Whether a tap on a field to type in means it; none: each does. What was pressed just before may have brought it.
inline bool (*meansField)(Ptr<SceneObject> field, const PointerEvent& tap) = nullptr;
}  // namespace engine

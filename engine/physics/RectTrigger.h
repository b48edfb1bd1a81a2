#pragma once
#include "base/Base.h"
#include "engine/scene/SceneObject.h"

namespace engine {
// An interface rectangle that others enter and leave: strips of a scroll view that fade what passes them.
// Each one with `listens` set hears of every other whose rectangle overlaps its own in the world.
class RectTrigger : public Component {
public:
    bool listens = false;
    Vector2 size;  // zero: the object's own rectangle

    Event<Ptr<RectTrigger>> OnEnter, OnExit;
    bool Overlaps(Ptr<const RectTrigger> other) const;
    Rect WorldRect() const;

    void OnEnabled() override;
    void OnDisabled() override;
    static void LookAll();  // once a frame

private:
    void Look();
    std::vector<Ref<RectTrigger>> inside_;
};
}  // namespace engine

/*
 * Tells listening rectangles which others have begun or ceased to overlap them. Enabled triggers
 * register themselves in `all`, and a step in the Particles stage compares each listener with
 * every other one. The result is set against the overlaps of the previous look, so events come
 * only on a change.
 */
#include "engine/physics/RectTrigger.h"

#include "engine/scene/App.h"
#include "engine/ui/UIRect.h"

namespace engine {
static std::vector<RectTrigger*> all;
AT_START {
    App::AddStep(FrameStep::Particles, [] { RectTrigger::LookAll(); });
};

Rect RectTrigger::WorldRect() const {
    Vector3 corners[4];
    Vector2 half = size * 0.5f;
    // A size that was set wins over the interface rectangle, which serves only when the size is
    // zero.
    if (Ptr<UIRect> rect = Object()->Rect(); rect && size == Vector2())
        rect->WorldCorners(corners);
    else
        for (int i = 0; i < 4; i++)
            corners[i] = Object()->ToWorld({i < 2 ? -half.x : half.x, i == 0 || i == 3 ? -half.y : half.y, 0});
    // The result is the upright box around the corners, so a 20 by 20 square turned by 45 degrees
    // counts as about 28.3 wide.
    Vector2 min = corners[0].XY(), max = min;
    for (auto& corner : corners) {
        min = Min(min, corner.XY());
        max = Max(max, corner.XY());
    }
    return Rect::MinMax(min, max);
}

bool RectTrigger::Overlaps(Ptr<const RectTrigger> other) const { return WorldRect().Overlaps(other->WorldRect()); }

void RectTrigger::OnEnabled() { all.push_back(this); }
void RectTrigger::OnDisabled() {
    std::erase(all, this);
    // Forgotten without OnExit; after enabling again, whatever still overlaps enters anew.
    inside_.clear();
}

void RectTrigger::Look() {
    std::vector<Ref<RectTrigger>> now;
    for (auto* other : all)
        if (other != this && Overlaps(other)) now.push_back(other);
    // Stored before any event is raised, and the loops below use local lists, so handlers may
    // enable or disable triggers.
    auto before = std::exchange(inside_, now);
    auto in = [](auto& list, Ptr<RectTrigger> wanted) {
        return std::any_of(list.begin(), list.end(), [&](auto& other) { return other == wanted; });
    };
    for (auto& other : now)
        if (!in(before, other)) OnEnter.Raise(other);
    // A reference to a destroyed trigger is empty by now and gets no OnExit.
    for (auto& other : before)
        if (other && !in(now, other)) OnExit.Raise(other);
}

void RectTrigger::LookAll() {
    // Counted by index because handlers can change `all` while it is walked.
    for (size_t i = 0; i < all.size(); i++)
        if (all[i]->listens) all[i]->Look();
}
}  // namespace engine

using namespace engine;
FIELDS(RectTrigger, BASE(Component), listens, size)

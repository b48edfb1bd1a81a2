#pragma once
#include <vector>

#include "engine/scene/Component.h"

namespace engine {
// The frame loop's own lists: who has which frame hook, who waits for its first frame, what ends with this frame.
class Frames {
public:
    enum ListId { Frame, LateFrame, FixedTick, Waiting, ListCount };

    static void Join(Component* component);  // it takes part from now on
    static void Leave(Component* component);
    static void End(SceneObject* object);
    static void End(Component* component);
    static void EndLater(Referable* target, float seconds);
    static void Revive(SceneObject* object);  // with all below it: it left a destroyed parent in time

    static void RunFirstFrames();
    static void Run(ListId list, void (Component::*hook)());
    static void RemoveEnded();

private:
    struct HookList {
        std::vector<Component*> components;  // null: left
        int gaps = 0;
    };
    static void Insert(ListId list, Component* component);
    static void Remove(ListId list, Component* component);
    static void Tidy(ListId list);

    static HookList lists_[ListCount];
};
}  // namespace engine

#pragma once
#include <vector>

#include "engine/scene/Component.h"

namespace engine {
// The frame loop's own lists: who has which frame hook, who waits for its first frame, what ends with this frame.
class Frames {
public:
    enum ListId { Frame, LateFrame, FixedTick, Waiting, ListCount };

    static void Join(Ptr<Component> component);  // it takes part from now on
    static void Leave(Ptr<Component> component);
    static void End(Ptr<SceneObject> object);
    static void End(Ptr<Component> component);
    static void EndLater(Ptr<Referable> target, float seconds);
    static void Revive(Ptr<SceneObject> object);  // with all below it: it left a destroyed parent in time

    static void RunFirstFrames();
    static void Run(ListId list, void (Component::*hook)());
    // Runs the last hooks of what was destroyed; then every Ref to it reads as none. Its memory stays until
    // RemoveEnded, for those that are still inside one of its operations.
    static void FinishEnded();
    static void RemoveEnded();

private:
    static void Forget(Ptr<SceneObject> object);
    struct HookList {
        std::vector<Component*> components;  // null: left
        int gaps = 0;
    };
    static void Insert(ListId list, Ptr<Component> component);
    static void Remove(ListId list, Ptr<Component> component);
    static void Tidy(ListId list);

    static HookList lists_[ListCount];
};
}  // namespace engine

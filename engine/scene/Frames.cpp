/*
 * Keeps the lists that the frame passes walk and the queues of what is to end. A component waits
 * in Waiting for its first frame, then stands in one list for each frame hook its class has, and
 * remembers its places there. Lists may change while a pass walks them: leaving makes a null gap,
 * joining appends, and Tidy() closes gaps behind the pass. Ended things are queued until
 * RemoveEnded() runs their last hooks and deletes them.
 */
#include "engine/scene/Frames.h"

#include "base/Guard.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {
namespace {
struct Later {
    Ref<Referable> target;
    double when;
};
std::vector<Ref<SceneObject>> endedObjects;
std::vector<Ref<Component>> endedComponents;
std::vector<Later> endingLater;
std::vector<SceneObject*> finishedObjects;  // their last hooks have run
std::vector<Component*> finishedComponents;
}  // namespace

Frames::HookList Frames::lists_[ListCount];

void Frames::Insert(ListId list, Ptr<Component> component) {
    if (component->places_[list] >= 0) return;  // it was switched off and on again inside its own hook
    auto& components = lists_[list].components;
    component->places_[list] = int(components.size());
    components.push_back(component);
}

// Leaves a gap and doesn't erase, since erasing would shift the places of other components and the
// index of a running pass. A component that isn't in the list is ignored, so Leave() may be called
// repeatedly.
void Frames::Remove(ListId list, Ptr<Component> component) {
    int& place = component->places_[list];
    if (place < 0) return;
    lists_[list].components[place] = nullptr;
    lists_[list].gaps++;
    place = -1;
}

void Frames::Join(Ptr<Component> component) {
    // Until OnFirstFrame has run it joins no other list, so no frame hook can come before it.
    if (!component->started_) {
        Insert(Waiting, component);
        return;
    }
    if (component->hooks_ & HasFrame) Insert(Frame, component);
    if (component->hooks_ & HasLateFrame) Insert(LateFrame, component);
    if (component->hooks_ & HasFixedTick) Insert(FixedTick, component);
}

void Frames::Leave(Ptr<Component> component) {
    for (int list = 0; list < ListCount; list++) Remove(ListId(list), component);
}

void Frames::Tidy(ListId list) {
    HookList& hooks = lists_[list];
    // Closes gaps once they are more than half: of 10 places, 5 gaps stay and 6 are closed. That
    // way the cost of moving everything is spread over many departures.
    if (hooks.gaps * 2 <= int(hooks.components.size())) return;
    std::erase(hooks.components, nullptr);
    for (size_t i = 0; i < hooks.components.size(); i++) hooks.components[i]->places_[list] = int(i);
    hooks.gaps = 0;
}

void Frames::RunFirstFrames() {
    // Taken once: a component that joins during these hooks waits for the next frame.
    size_t count = lists_[Waiting].components.size();
    for (size_t i = 0; i < count; i++) {
        Ptr<Component> component = lists_[Waiting].components[i];
        if (!component) continue;
        // Both happen before the hook, so that a component which switches itself off and on inside
        // it joins its real lists and not Waiting again.
        Remove(Waiting, component);
        component->started_ = true;
        Guard("first frame", [&] { component->OnFirstFrame(); });
        if (component->taking_ && component->IsAlive()) Join(component);
    }
    Tidy(Waiting);
}

void Frames::Run(ListId list, void (Component::*hook)()) {
    // Who joins during the pass waits for the next one. One guard serves many calls: it goes on behind a failure.
    size_t count = lists_[list].components.size();
    // Lives outside the try, so that the catch can step past the failing component. Otherwise the
    // loop would call the same one forever.
    size_t at = 0;
    while (at < count) {
        try {
            for (; at < count; at++)
                if (Ptr<Component> component = lists_[list].components[at]) (component->*hook)();
        } catch (...) {
            LogFailure("a frame hook");
            at++;
        }
    }
    Tidy(list);
}

void Frames::End(Ptr<SceneObject> object) { endedObjects.push_back(object); }
void Frames::End(Ptr<Component> component) { endedComponents.push_back(component); }
void Frames::EndLater(Ptr<Referable> target, float seconds) {
    endingLater.push_back({target, Time::PreciseNow() + seconds});
}

// Destruction left taking_ set, which tells here who took part and must join again. Components
// destroyed on their own stay out.
void Frames::Revive(Ptr<SceneObject> object) {
    object->ending_ = false;
    for (auto* component : object->components_)
        if (component->taking_ && !component->ending_) Join(component);
    for (auto* child : object->children_) Revive(child);
}

void Frames::Forget(Ptr<SceneObject> object) {
    for (auto* component : object->components_) component->ForgetRefs();
    for (auto* child : object->children_) Forget(child);
    object->ForgetRefs();
}

void Frames::FinishEnded() {
    // Taken out first, so that whatever the hooks destroy lands in fresh queues for the next round
    // of RemoveEnded().
    auto components = std::exchange(endedComponents, {});
    auto objects = std::exchange(endedObjects, {});
    std::vector<Component*> all;
    for (auto& component : components)
        if (component) all.push_back(component);
    // A component with ending_ set went through the component queue itself; taking it here as well
    // would run its last hooks twice.
    for (auto& object : objects)
        if (object)
            for (auto* component : object->GetAllBelow<Component>(true))
                if (!component->ending_) all.push_back(component);
    // A hook may still save something by giving it another parent.
    auto saved = [](Ptr<Component> component) {
        return component->IsAlive() && component->Object()->Root()->IsAlive();
    };
    // Everything is disabled before the first OnDestroyed runs. The second loop asks saved()
    // again, because an OnDisabled may have moved something to a living parent.
    for (auto* component : all)
        if (!saved(component)) component->Leave();
    for (auto* component : all) {
        if (saved(component)) continue;
        Routines::StopOf(component);
        if (component->created_) Guard("a destroy hook", [&] { component->OnDestroyed(); });
    }
    // The bare pointers are noted before the refs are forgotten, since afterwards these queued
    // refs read as none and nothing could be deleted through them.
    for (auto& component : components)
        if (component) finishedComponents.push_back(component);
    for (auto& object : objects)
        if (object) finishedObjects.push_back(object);
    for (auto& component : components)
        if (component) component->ForgetRefs();
    for (auto& object : objects)
        if (object) Forget(object);
}

void Frames::RemoveEnded() {
    for (size_t i = 0; i < endingLater.size(); i++) {
        Later later = endingLater[i];
        if (later.target && later.when > Time::PreciseNow()) continue;
        // Stepping back makes up for the erased entry: after erasing number 2, the loop looks at
        // the new number 2. At 0 the unsigned index wraps, and the loop's i++ brings it back to 0.
        endingLater.erase(endingLater.begin() + long(i--));
        if (auto object = As<SceneObject>(later.target)) object->Destroy();
        if (auto component = As<Component>(later.target)) component->Destroy();
    }
    do {  // what the hooks end in turn goes in the same pass
        FinishEnded();
        // Components go before objects, because this reads component->object_. Each is taken off
        // its object's list first, so that the object keeps no pointer to freed memory.
        for (auto* component : std::exchange(finishedComponents, {})) {
            std::erase(component->object_->components_, component);
            delete component;
        }
        for (auto* object : std::exchange(finishedObjects, {})) delete object;
    } while (!endedObjects.empty() || !endedComponents.empty());
}
}  // namespace engine

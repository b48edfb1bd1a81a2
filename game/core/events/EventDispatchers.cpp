/*
 * Carries an event to a dispatcher's own listeners and then down through its children, depth
 * first. The named event walks a copy of the child list; the other two walk the live list by
 * index, so a child appended meanwhile is reached too.
 */
#include "game/core/events/EventDispatchers.h"

namespace Constant::Events {
void EventDispatcherToupleStringDataObject::FireEvent(const std::string& eventType,
                                                      const Shared<DataObject>& eventData) {
    listeners_.Call(eventType, eventData);
    // Children may leave while the event is with one of them: a world does when an object ends.
    auto children = _dispatchers;
    // The copy still names children that have been removed since the event began, so the live list
    // decides who hears it.
    for (auto& child : children)
        if (child && _dispatchers.Contains(child)) child->FireEvent(eventType, eventData);
}

const ::Event<>& EventDispatcherVoid::listeners() {
    hasChain_ = true;
    return listeners_;
}

void EventDispatcherVoid::FireGuarded() {
    listeners_.Raise();
    for (int i = 0; i < _dispatchers.Count(); i++)
        if (Ref<EventDispatcherVoid> child = _dispatchers[i]) child->FireGuarded();
}

// Resets the chain flag as well, so ListenerCount gives 0 again and not 1. Children are only
// unlinked and keep their own listeners.
void EventDispatcherVoid::Clear() {
    listeners_.Clear();
    hasChain_ = false;
    _dispatchers.Clear();
}
}  // namespace Constant::Events

namespace Constant::Scene::Events {
void EventDispatcherScreenRect::FireEvent(Ptr<UIRect> rect) {
    listeners_.Call(rect);
    for (int i = 0; i < _dispatchers.Count(); i++)
        if (Ref<EventDispatcherScreenRect> child = _dispatchers[i]) child->FireEvent(rect);
}
}  // namespace Constant::Scene::Events

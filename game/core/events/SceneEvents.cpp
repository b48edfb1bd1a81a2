/*
 * Drives delayed actions and per-frame listeners from one routine, and passes collider contacts on
 * to dispatchers. While a `SceneEvents` is enabled, each frame first fires `onUpdate`, then
 * advances the pending actions and drops those that ran, failed or were cancelled. The dispatcher
 * and the list are static, so actions can be created with no component around and wait for one.
 * For the same reason only one component may be enabled at a time: each would advance the shared
 * actions every frame. A `ProgressAction` is not in that list; whoever made it must update it.
 */
#include "game/core/events/SceneEvents.h"

#include <cfloat>

#include "engine/physics/Physics.h"

FIELDS(Constant::Scene::Events::SceneEvents)
FIELDS(Constant::Scene::Events::CollisionEventDispatcher)
FIELDS(Constant::Scene::Events::TriggerEventDispatcher)

namespace Constant::Scene::Events {
static float CheckedSpeed(float speed) {
    // Not-a-number fails this comparison too, so it also ends up as 1.
    if (speed >= FLT_TRUE_MIN) return speed;
    Log::Warning(Format("an action can't run with speed {0}; it runs with 1", speed));
    return 1;
}

DelayAction::DelayAction(float waitTime, std::function<void()> listener)
    : _waitTime(waitTime), _listener(std::move(listener)) {}
DelayAction::DelayAction(float waitTime, Ptr<EventDispatcherVoid> dispatcher)
    : _waitTime(waitTime), _dispatcher(dispatcher) {}
DelayAction::DelayAction(float waitTime, float speed, std::function<void()> listener)
    : DelayAction(waitTime, std::move(listener)) {
    SetSpeed(speed);
}
DelayAction::DelayAction(float waitTime, float speed, Ptr<EventDispatcherVoid> dispatcher)
    : DelayAction(waitTime, dispatcher) {
    SetSpeed(speed);
}

void DelayAction::SetSpeed(float speed) { _speed = CheckedSpeed(speed); }

// The speed scales the elapsed time: a wait of 2 at speed 0.5 takes 4 seconds. A wait of 0 runs at
// the first update. If the dispatcher is gone by then, the action ends without firing.
bool DelayAction::update() {
    _currentTime += Time::Delta() * _speed;
    if (_waitTime > _currentTime) return false;
    if (_listener) _listener();
    if (_dispatcher) _dispatcher->FireEvent();
    return _waitTime <= _currentTime;
}

ProgressAction::ProgressAction(float from, float to, std::function<void(float)> listener)
    : _current(from), _to(to), _listener(std::move(listener)) {}
ProgressAction::ProgressAction(float from, float to, Ptr<EventDispatcherFloat> dispatcher)
    : _current(from), _to(to), _dispatcher(dispatcher) {}
ProgressAction::ProgressAction(float from, float to, float speed, std::function<void(float)> listener)
    : ProgressAction(from, to, std::move(listener)) {
    SetSpeed(speed);
}
ProgressAction::ProgressAction(float from, float to, float speed, Ptr<EventDispatcherFloat> dispatcher)
    : ProgressAction(from, to, dispatcher) {
    SetSpeed(speed);
}

void ProgressAction::SetSpeed(float speed) { _speed = CheckedSpeed(speed); }

// From 0 to 10 at speed 4, a frame of half a second moves the value by 2. The listener also gets
// the last step, with the target itself. The exact comparison relies on `MoveToward` stopping on
// the target and not passing it.
bool ProgressAction::update() {
    _current = MoveToward(_current, _to, Time::Delta() * _speed);
    if (_listener) _listener(_current);
    if (_dispatcher) _dispatcher->FireEvent(_current);
    return _current == _to;
}

EventDispatcherVoid SceneEvents::onUpdate;
Session<List<Shared<DelayAction>>> SceneEvents::_delayActions;

Shared<DelayAction> SceneEvents::CreateDelayAction(float timeDelay, std::function<void()> listener) {
    return _delayActions.Add(New<DelayAction>(timeDelay, std::move(listener)));
}

// False for null and for an action that already ran or was removed, so a caller may keep its
// handle and call this late.
bool SceneEvents::RemoveDelayAction(const Shared<DelayAction>& delayAction) {
    return delayAction && _delayActions.Remove(delayAction);
}

void SceneEvents::OnEnabled() { StartRoutine(Beat()); }
// Only the routine stops. The actions stay in the list with their elapsed time and go on when a
// component is enabled again.
void SceneEvents::OnDisabled() { StopRoutines(); }

Routine SceneEvents::Beat() {
    while (true) {
        // Guarded, as an error that got out of here would end the routine and with it every later
        // beat.
        onUpdate.FireGuarded();
        // The newest first. One may end others; those that it adds wait for the next beat.
        auto pending = _delayActions;
        // The walk uses a copy because a listener may add or remove actions, which would shift the
        // positions in the list itself.
        for (int i = pending.Count() - 1; i >= 0; i--) {
            auto action = pending[i];
            // The copy still holds actions that an earlier one in this pass has removed; those
            // must not run any more.
            if (!_delayActions.Contains(action)) continue;
            // If `update` throws, nothing is assigned and this value stands. Starting with false
            // would run the failing action again every frame.
            bool over = true;  // also when it fails
            if (!action->isCanceled()) Guard("a delayed action", [&] { over = action->update(); });
            if (over) _delayActions.Remove(action);
        }
        co_await NextFrame();
    }
}

void CollisionEventDispatcher::OnCreated() {
    auto contacts = Object()->Need<engine::ContactListener>();
    // The dispatcher fires within the contact call itself, so its listeners run while the contact
    // is being reported.
    contacts->OnContactEnter.Add(this, [this](Ptr<engine::Collider> other) { OnEventCollisionEnter.FireEvent(other); });
    contacts->OnContactStay.Add(this, [this](Ptr<engine::Collider> other) { OnEventCollisionStay.FireEvent(other); });
    contacts->OnContactExit.Add(this, [this](Ptr<engine::Collider> other) { OnEventCollisionExit.FireEvent(other); });
}

void TriggerEventDispatcher::OnCreated() {
    auto contacts = Object()->Need<engine::ContactListener>();
    contacts->OnTriggerEnter.Add(this, [this](Ptr<engine::Collider> other) { OnEventTriggerEnter.FireEvent(other); });
    contacts->OnTriggerStay.Add(this, [this](Ptr<engine::Collider> other) { OnEventTriggerStay.FireEvent(other); });
    contacts->OnTriggerExit.Add(this, [this](Ptr<engine::Collider> other) { OnEventTriggerExit.FireEvent(other); });
}
}  // namespace Constant::Scene::Events

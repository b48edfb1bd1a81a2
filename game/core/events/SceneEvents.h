#pragma once
#include "game/core/events/EventDispatchers.h"

namespace Constant::Scene::Events {
using Constant::Events::EventDispatcherFloat;
using Constant::Events::EventDispatcherVoid;

// Runs a function, or fires a dispatcher, after some seconds of game time. It stands still with the game.
class DelayAction {
public:
    DelayAction(float waitTime, std::function<void()> listener);
    DelayAction(float waitTime, Ptr<EventDispatcherVoid> dispatcher);
    DelayAction(float waitTime, float speed, std::function<void()> listener);
    DelayAction(float waitTime, float speed, Ptr<EventDispatcherVoid> dispatcher);

    void SetSpeed(float speed);  // 1 in place of a speed that isn't positive
    void Cancel() { _isCanceled = true; }
    void Finish() { _currentTime = _waitTime; }  // it runs with the next pass
    bool isCanceled() const { return _isCanceled; }
    bool update();  // true once it ran

private:
    float _currentTime = 0;
    float _waitTime = 0;
    float _speed = 1;
    std::function<void()> _listener;
    Ref<EventDispatcherVoid> _dispatcher;
    bool _isCanceled = false;
};

// Moves a value to its target, so many units a second. Its user calls `update` once a frame.
class ProgressAction {
public:
    ProgressAction(float from, float to, std::function<void(float)> listener);
    ProgressAction(float from, float to, Ptr<EventDispatcherFloat> dispatcher);
    ProgressAction(float from, float to, float speed, std::function<void(float)> listener);
    ProgressAction(float from, float to, float speed, Ptr<EventDispatcherFloat> dispatcher);

    void SetSpeed(float speed);
    bool update();  // true once the value reached its target

private:
    float _current = 0, _to = 0;
    float _speed = 1;
    std::function<void(float)> _listener;
    Ref<EventDispatcherFloat> _dispatcher;
};

struct UpdateAction {
    std::function<void()> listener;
};

// The game's heartbeat: who needs a call every frame only for a while (a bar that fills, a thing that fades) listens to
// `onUpdate` meanwhile. It beats while one such component is active in the scene.
class SceneEvents : public Component {
public:
    static EventDispatcherVoid onUpdate;
    static Session<List<Shared<DelayAction>>> _delayActions;

    static Shared<DelayAction> CreateDelayAction(float timeDelay, std::function<void()> listener);
    static bool RemoveDelayAction(const Shared<DelayAction>& delayAction);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    Routine Beat();
};

// Hand the contacts of their object's collider on to whoever listens.
class CollisionEventDispatcher : public Component {
public:
    EventDispatcherCollision OnEventCollisionEnter, OnEventCollisionStay, OnEventCollisionExit;
    void OnCreated() override;
};

class TriggerEventDispatcher : public Component {
public:
    EventDispatcherCollider OnEventTriggerEnter, OnEventTriggerStay, OnEventTriggerExit;
    void OnCreated() override;
};
}  // namespace Constant::Scene::Events

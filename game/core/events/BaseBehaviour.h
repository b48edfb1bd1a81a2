#pragma once
#include "game/core/events/EventDispatchers.h"

// The base of the game's own scene components. Each has a dispatcher: whoever wants to tell it something fires an event
// there, and whoever wants to know about it listens there. While it is enabled it hears its own events in `OnEvent`.
class BaseBehaviour : public Component {
public:
    Constant::Events::EventDispatcherToupleStringDataObject onEvent;

    BaseBehaviour();
    ~BaseBehaviour() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnCreated() override {}
    void OnFirstFrame() override {}
    void OnDestroyed() override {}

    virtual void SetLocalPosition(const Vector3& localPosition);
    // Announces "MONOBEHAVIOUR_DESTROYING" and takes the whole object out of the scene; foot units go back to their
    // pool. `Component::Destroy` ends only the component.
    virtual void Destroy();
    virtual void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {}
};

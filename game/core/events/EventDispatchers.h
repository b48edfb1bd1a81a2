#pragma once
#include "base/Decimal.h"
#include "game/core/events/DataObject.h"

namespace engine {
class Collider;
enum class Key;
}  // namespace engine

// An event dispatcher is a field through which its owner announces something. An event goes to the dispatcher's own
// listeners, in the order of their registration, then to each child dispatcher with everything below it. That is how a
// world hears all that happens on the objects placed in it.
//
//     building->onEvent.AddListener(this, &BuildingBar::OnBuildingEvent);
//     button->OnClick.AddListener(this, &Shop::Refresh);
//
// Who listens to other objects stops when it is disabled or destroyed. A failing listener ends the event, and the
// failure reaches whoever fired it. Children must never lead back to their parent.
namespace Constant::Events {
// Whether a listener, or a child, that is registered twice is called twice.
enum class Repeats { Ignored, Kept };

template <Repeats repeats, class... Args>
class Listeners : public Referable {
public:
    template <class Owner, class Operation>
    void AddListener(const Owner& owner, Operation operation) {
        if constexpr (repeats == Repeats::Ignored && std::is_member_function_pointer_v<Operation>)
            listeners_.AddOnce(owner, operation);
        else
            listeners_.Add(owner, operation);
    }
    // Gives the number by which `RemoveListener` finds a function again.
    template <class Function>
    int AddListener(Function function) {
        return listeners_.Add(std::move(function));
    }
    // Ends the latest registration.
    template <class... Listener>
    void RemoveListener(Listener... listener) {
        listeners_.Remove(listener...);
    }
    void FireEvent(Args... args) { listeners_.Call(args...); }

protected:
    ::Event<Args...> listeners_;
};

template <class Self, Repeats repeats, class... Args>
class Dispatcher : public Listeners<repeats, Args...> {
public:
    void AddDispatcher(Ptr<Self> dispatcher) {
        if (!dispatcher || (repeats == Repeats::Ignored && _dispatchers.Contains(dispatcher))) return;
        _dispatchers.Add(dispatcher);
    }
    void RemoveDispatcher(Ptr<Self> dispatcher) {
        if (dispatcher) _dispatchers.Remove(dispatcher);
    }
    void FireEvent(Args... args) {
        Ref<Dispatcher> self = this;  // a listener may end its owner
        this->listeners_.Call(args...);
        // A child that joins meanwhile hears it too.
        for (int i = 0; self && i < _dispatchers.Count(); i++)
            if (Ref<Self> child = _dispatchers[i]) child->FireEvent(args...);
    }

protected:
    List<Ref<Self>> _dispatchers;
};

// What every scene component owns: a named event with its data.
class EventDispatcherToupleStringDataObject : public Dispatcher<EventDispatcherToupleStringDataObject, Repeats::Ignored,
                                                                const std::string&, const Shared<DataObject>&> {
public:
    void FireEvent(const std::string& eventType, const Shared<DataObject>& eventData = {});
};

class BaseEventListener {
public:
    virtual int ListenerCount() const = 0;
    virtual int DispatcherCount() const = 0;

protected:
    ~BaseEventListener() = default;
};

// The counts include an empty listener that every chain starts with.
class EventDispatcherVoid : public Dispatcher<EventDispatcherVoid, Repeats::Ignored>, public BaseEventListener {
public:
    template <class... Listener>
    auto AddListener(Listener... listener) {
        hasChain_ = true;
        return Dispatcher::AddListener(listener...);
    }
    const ::Event<>& listeners();
    void FireGuarded();  // a failing listener is logged and stops nobody else
    int ListenerCount() const override { return hasChain_ ? listeners_.Count() + 1 : 0; }
    int DispatcherCount() const override { return _dispatchers.Count(); }
    void Clear();

private:
    bool hasChain_ = false;
};

#define EVENT_DISPATCHER(Name, ...) \
    class Name : public Dispatcher<Name, Repeats::Kept, __VA_ARGS__> {};
EVENT_DISPATCHER(EventDispatcherBool, bool)
EVENT_DISPATCHER(EventDispatcherChar, char16_t)
EVENT_DISPATCHER(EventDispatcherDecimal, Decimal)
EVENT_DISPATCHER(EventDispatcherDouble, double)
EVENT_DISPATCHER(EventDispatcherFloat, float)
EVENT_DISPATCHER(EventDispatcherInt, int64_t)
EVENT_DISPATCHER(EventDispatcherIntString, int, const std::string&)
EVENT_DISPATCHER(EventDispatcherLong, int64_t)
EVENT_DISPATCHER(EventDispatcherObject, const Any&)
EVENT_DISPATCHER(EventDispatcherSByte, int8_t)
EVENT_DISPATCHER(EventDispatcherShort, int16_t)
EVENT_DISPATCHER(EventDispatcherString, const std::string&)
EVENT_DISPATCHER(EventDispatcherToupleStringObject, const std::string&, const Any&)
EVENT_DISPATCHER(EventDispatcherUInt, uint32_t)
EVENT_DISPATCHER(EventDispatcherULong, uint64_t)
EVENT_DISPATCHER(EventDispatcherUShort, uint16_t)
#undef EVENT_DISPATCHER
}  // namespace Constant::Events

namespace Constant::Scene::Events {
using Constant::Events::Dispatcher;
using Constant::Events::Listeners;
using Constant::Events::Repeats;

class EventDispatcherScreenRect : public Listeners<Repeats::Ignored, Ptr<UIRect>> {
public:
    void AddDispatcher(Ptr<EventDispatcherScreenRect> dispatcher) {
        if (dispatcher) _dispatchers.Add(dispatcher);
    }
    void RemoveDispatcher(Ptr<EventDispatcherScreenRect> dispatcher) { _dispatchers.Remove(dispatcher); }
    void FireEvent(Ptr<UIRect> rect);
    int ListenerCount() const { return listeners_.Count() + 1; }
    int DispatcherCount() const { return _dispatchers.Count(); }

private:
    List<Ref<EventDispatcherScreenRect>> _dispatchers;
};

class EventDispatcherCollider : public Listeners<Repeats::Kept, Ptr<engine::Collider>> {};
class EventDispatcherCollision : public Listeners<Repeats::Kept, Ptr<engine::Collider>> {};
class EventDispatcherKey : public Listeners<Repeats::Kept, engine::Key> {};
class EventDispatcherPointer : public Listeners<Repeats::Kept, PointerEvent&> {};
}  // namespace Constant::Scene::Events

namespace Constant::Utilities {
struct EventUtility {
    // Whether exactly this operation of this owner listens.
    template <class... Args, class... Listener>
    static bool ContainsEventListener(const ::Event<Args...>& invocationList, Listener... eventListener) {
        return invocationList.Has(eventListener...);
    }
};
}  // namespace Constant::Utilities

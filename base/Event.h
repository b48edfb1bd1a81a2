#pragma once
#include <cstring>
#include <functional>
#include <type_traits>
#include <utility>

#include "base/Guard.h"
#include "base/List.h"
#include "base/Ref.h"
#include "base/Shared.h"

// What every Event does alike, whatever its listeners take; compiled once.
class AnyEvent {
public:
    AnyEvent();
    AnyEvent(const AnyEvent& other);
    AnyEvent& operator=(const AnyEvent& other);
    ~AnyEvent();

    bool Remove(int number);
    void RemoveOwner(const Referable* owner);
    void Clear() { listeners_.Reset(); }
    int Count() const;
    bool Any() const;

protected:
    struct Listener {
        void (*invoke)() = nullptr;  // of the event's own type, see Event::Invoke
        const void* owner = nullptr;
        Ref<Referable> life;
        char operation[16] = {};  // the member or function pointer
        AnyShared function;
        int number = 0;

        bool Alive() const { return !life.WasSet() || life; }
    };

    int Insert(Listener listener);
    int FindLast(const Listener& wanted) const;
    bool RemoveAt(int index);

    // The list is shared with running calls and copied before it changes under them.
    Shared<List<Listener>> listeners_;

private:
    List<Listener>& Own();
    int lastNumber_ = 0;
};

// An event and its listeners, called in the order of registration on the list as it was when the call began.
//
//     OnClosed.Add(this, &MainMenu::Refresh);       // an operation of an object
//     OnClosed.Add(this, [this] { … });             // a function that ends with the object
//     OnClosed.Remove(this, &MainMenu::Refresh);
//
// Listeners of a scene object, component or asset are skipped once it is gone. Others must be removed by hand.
// A listener may take none of the arguments.
template <class... Args>
class Event : public AnyEvent {
public:
    // Each returns the registration's number, which Remove takes too.
    template <class Owner, class Base, class Result, class... Taken>
    int Add(Owner* owner, Result (Base::*operation)(Taken...)) {
        return Insert(Bind(owner, operation));
    }
    template <class Owner, class Base, class Result, class... Taken>
    int Add(Owner* owner, Result (Base::*operation)(Taken...) const) {
        return Insert(Bind(owner, operation));
    }
    template <class Owner, class Body>
    requires(!std::is_member_function_pointer_v<Body>) int Add(Owner* owner, Body body) {
        Listener listener = Bind(std::move(body));
        Hold(listener, owner);
        return Insert(std::move(listener));
    }
    template <template <class> class Handle, class Owner, class Listener>
    int Add(const Handle<Owner>& owner, Listener listener) {
        return Add(static_cast<Owner*>(owner), std::move(listener));
    }
    int Add(void (*function)(Args...)) { return Insert(Bind(function)); }
    template <class Body>
    requires(!std::is_pointer_v<Body>) int Add(Body body) { return Insert(Bind(std::move(body))); }

    // Does nothing when the same operation of the same object listens already.
    template <class Owner, class Operation>
    void AddOnce(Owner* owner, Operation operation) {
        if (!Has(owner, operation)) Add(owner, operation);
    }
    template <template <class> class Handle, class Owner, class Operation>
    void AddOnce(const Handle<Owner>& owner, Operation operation) {
        AddOnce(static_cast<Owner*>(owner), operation);
    }
    void AddOnce(void (*function)(Args...)) {
        if (!Has(function)) Add(function);
    }

    template <class Owner, class Operation>
    bool Has(Owner* owner, Operation operation) const {
        return FindLast(Bind(owner, operation)) >= 0;
    }
    template <template <class> class Handle, class Owner, class Operation>
    bool Has(const Handle<Owner>& owner, Operation operation) const {
        return Has(static_cast<Owner*>(owner), operation);
    }
    bool Has(void (*function)(Args...)) const { return FindLast(Bind(function)) >= 0; }

    // Takes off the latest registration.
    using AnyEvent::Remove;
    template <class Owner, class Operation>
    bool Remove(Owner* owner, Operation operation) {
        return RemoveAt(FindLast(Bind(owner, operation)));
    }
    template <template <class> class Handle, class Owner, class Operation>
    bool Remove(const Handle<Owner>& owner, Operation operation) {
        return Remove(static_cast<Owner*>(owner), operation);
    }
    bool Remove(void (*function)(Args...)) { return RemoveAt(FindLast(Bind(function))); }
    template <class Owner, class Operation>
    void RemoveAll(const Owner& owner, Operation operation) {
        while (Remove(owner, operation)) {
        }
    }

    // A failing listener is logged and stops nobody else.
    void Raise(Args... args) const {
        auto listeners = listeners_;
        if (!listeners) return;
        for (auto& listener : *listeners)
            if (listener.Alive()) Guard("a listener", [&] { InvokeOf(listener)(listener, args...); });
    }
    // The first failure stops the call and reaches the caller.
    void Call(Args... args) const {
        auto listeners = listeners_;
        if (!listeners) return;
        for (auto& listener : *listeners)
            if (listener.Alive()) InvokeOf(listener)(listener, args...);
    }

private:
    using Invoke = void (*)(const Listener&, Args&...);
    static Invoke InvokeOf(const Listener& listener) { return reinterpret_cast<Invoke>(listener.invoke); }

    template <class Owner>
    static void Hold(Listener& listener, Owner* owner) {
        listener.owner = owner;
        if constexpr (std::is_convertible_v<Owner*, Referable*>)
            listener.life = owner;
        else if constexpr (std::is_polymorphic_v<Owner>)
            listener.life = const_cast<Referable*>(dynamic_cast<const Referable*>(owner));
    }
    template <class Pointer>
    static void Keep(Listener& listener, Pointer pointer, Invoke invoke) {
        static_assert(sizeof pointer <= sizeof listener.operation);
        std::memcpy(listener.operation, &pointer, sizeof pointer);
        listener.invoke = reinterpret_cast<void (*)()>(invoke);
    }
    template <class Pointer>
    static Pointer Kept(const Listener& listener) {
        Pointer pointer;
        std::memcpy(&pointer, listener.operation, sizeof pointer);
        return pointer;
    }

    // The owner counts as the class that has the operation, so a listener is the same however its caller knows it.
    template <class Owner, class Member, class Class>
    static Listener Bind(Owner* owner, Member Class::*operation) {
        Listener listener;
        Hold(listener, owner);
        listener.owner = static_cast<const Class*>(owner);
        Keep(listener, operation, [](const Listener& self, Args&... args) {
            auto operation = Kept<Member Class::*>(self);
            auto* owner = static_cast<Class*>(const_cast<void*>(self.owner));
            if constexpr (requires { (owner->*operation)(args...); })
                (owner->*operation)(args...);
            else
                (owner->*operation)();
        });
        return listener;
    }
    static Listener Bind(void (*function)(Args...)) {
        Listener listener;
        Keep(listener, function, [](const Listener& self, Args&... args) { Kept<void (*)(Args...)>(self)(args...); });
        return listener;
    }
    template <class Body>
    requires(!std::is_pointer_v<Body>) static Listener Bind(Body body) {
        Listener listener;
        listener.function = New<Body>(std::move(body));
        listener.invoke = reinterpret_cast<void (*)()>(static_cast<Invoke>([](const Listener& self, Args&... args) {
            auto& body = *static_cast<Body*>(self.function.Record());
            if constexpr (requires { body(args...); })
                body(args...);
            else
                body();
        }));
        return listener;
    }
};

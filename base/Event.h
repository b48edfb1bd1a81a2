#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Guard.h"
#include "base/Ref.h"

// An event and its listeners, called in the order of registration on the list as it was when the call began.
//
//     OnClosed.Add(this, &MainMenu::Refresh);       // an operation of an object
//     OnClosed.Add(this, [this] { … });             // a function that ends with the object
//     OnClosed.Remove(this, &MainMenu::Refresh);
//
// Listeners of a scene object, component or asset are skipped once it is gone. Others must be removed by hand.
// A listener may take none of the arguments.
template <class... Args>
class Event {
public:
    using Function = std::function<void(Args...)>;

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
        requires(!std::is_member_function_pointer_v<Body>)
    int Add(Owner* owner, Body body) {
        Listener listener = Bind(std::move(body));
        listener.Hold(owner);
        return Insert(std::move(listener));
    }
    int Add(void (*function)(Args...)) { return Insert(Bind(function)); }
    template <class Body>
        requires(!std::is_pointer_v<Body>)
    int Add(Body body) {
        return Insert(Bind(std::move(body)));
    }

    // Does nothing when the same operation of the same object listens already.
    template <class Owner, class Operation>
    void AddOnce(Owner* owner, Operation operation) {
        if (!Has(owner, operation)) Add(owner, operation);
    }
    void AddOnce(void (*function)(Args...)) {
        if (!Has(function)) Add(function);
    }

    template <class Owner, class Operation>
    bool Has(Owner* owner, Operation operation) const {
        return FindLast(Bind(owner, operation)) >= 0;
    }
    bool Has(void (*function)(Args...)) const { return FindLast(Bind(function)) >= 0; }

    // Takes off the latest registration.
    template <class Owner, class Operation>
    bool Remove(Owner* owner, Operation operation) {
        return RemoveAt(FindLast(Bind(owner, operation)));
    }
    bool Remove(void (*function)(Args...)) { return RemoveAt(FindLast(Bind(function))); }
    bool Remove(int number) {
        if (listeners_)
            for (int i = 0; i < int(listeners_->size()); i++)
                if ((*listeners_)[i].number == number) return RemoveAt(i);
        return false;
    }
    template <class Owner, class Operation>
    void RemoveAll(Owner* owner, Operation operation) {
        while (Remove(owner, operation)) {
        }
    }
    template <class Owner>
    void RemoveOwner(Owner* owner) {
        if (listeners_) std::erase_if(Own(), [owner](auto& listener) { return listener.owner == owner; });
    }
    void Clear() { listeners_.reset(); }

    int Count() const { return listeners_ ? int(listeners_->size()) : 0; }
    bool Any() const {
        if (listeners_)
            for (auto& listener : *listeners_)
                if (listener.Alive()) return true;
        return false;
    }

    // A failing listener is logged and stops nobody else.
    void Raise(Args... args) const {
        auto listeners = listeners_;
        if (!listeners) return;
        for (auto& listener : *listeners) {
            if (!listener.Alive()) continue;
            try {
                listener.invoke(listener, args...);
            } catch (...) {
                LogFailure("a listener");
            }
        }
    }
    // The first failure stops the call and reaches the caller.
    void Call(Args... args) const {
        auto listeners = listeners_;
        if (!listeners) return;
        for (auto& listener : *listeners)
            if (listener.Alive()) listener.invoke(listener, args...);
    }

private:
    struct Listener {
        void (*invoke)(const Listener&, Args&...) = nullptr;
        const void* owner = nullptr;
        Ref<Referable> life;
        char operation[16] = {};  // the member or function pointer
        std::shared_ptr<Function> function;
        int number = 0;

        template <class Owner>
        void Hold(Owner* target) {
            owner = target;
            if constexpr (std::is_convertible_v<Owner*, Referable*>) life = static_cast<Referable*>(target);
        }
        bool Alive() const { return !life.WasSet() || life; }
        bool Same(const Listener& other) const {
            return invoke == other.invoke && owner == other.owner && !function &&
                   std::memcmp(operation, other.operation, sizeof operation) == 0;
        }
    };

    template <class Owner, class Operation>
        requires std::is_member_function_pointer_v<Operation>
    static Listener Bind(Owner* owner, Operation operation) {
        static_assert(sizeof operation <= sizeof Listener::operation);
        Listener listener;
        listener.Hold(owner);
        std::memcpy(listener.operation, &operation, sizeof operation);
        listener.invoke = [](const Listener& self, Args&... args) {
            Operation operation;
            std::memcpy(&operation, self.operation, sizeof operation);
            auto* owner = static_cast<Owner*>(const_cast<void*>(self.owner));
            if constexpr (std::is_invocable_v<Operation, Owner*, Args&...>)
                (owner->*operation)(args...);
            else
                (owner->*operation)();
        };
        return listener;
    }
    static Listener Bind(void (*function)(Args...)) {
        Listener listener;
        std::memcpy(listener.operation, &function, sizeof function);
        listener.invoke = [](const Listener& self, Args&... args) {
            void (*function)(Args...);
            std::memcpy(&function, self.operation, sizeof function);
            function(args...);
        };
        return listener;
    }
    template <class Body>
        requires(!std::is_pointer_v<Body>)
    static Listener Bind(Body body) {
        Listener listener;
        if constexpr (std::is_invocable_v<Body, Args&...>)
            listener.function = std::make_shared<Function>(std::move(body));
        else
            listener.function = std::make_shared<Function>([body = std::move(body)](Args...) mutable { body(); });
        listener.invoke = [](const Listener& self, Args&... args) { (*self.function)(args...); };
        return listener;
    }

    // The list is shared with running calls and copied before it changes under them.
    std::vector<Listener>& Own() {
        if (!listeners_)
            listeners_ = std::make_shared<std::vector<Listener>>();
        else if (listeners_.use_count() > 1)
            listeners_ = std::make_shared<std::vector<Listener>>(*listeners_);
        return *listeners_;
    }
    int Insert(Listener listener) {
        auto& list = Own();
        if (list.size() == list.capacity()) std::erase_if(list, [](auto& known) { return !known.Alive(); });
        listener.number = ++lastNumber_;
        list.push_back(std::move(listener));
        return lastNumber_;
    }
    int FindLast(const Listener& wanted) const {
        for (int i = Count() - 1; i >= 0; i--)
            if (wanted.Same((*listeners_)[i])) return i;
        return -1;
    }
    bool RemoveAt(int index) {
        if (index >= 0) Own().erase(Own().begin() + index);
        return index >= 0;
    }

    std::shared_ptr<std::vector<Listener>> listeners_;
    int lastNumber_ = 0;
};

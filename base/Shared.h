#pragma once
#include <memory>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "base/Error.h"

// A shared record: whoever holds it sees every change. Using a none throws NoneError.
// Works with a forward-declared T. Turns into a plain pointer for calls that don't keep it.
template <class T>
class Shared {
public:
    Shared() = default;
    Shared(std::nullptr_t) {}
    Shared(std::shared_ptr<T> record) : record_(std::move(record)) {}
    template <class U>
        requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
    Shared(const Shared<U>& other) : record_(other.Owner()) {}

    T* Get() const { return record_.get(); }
    operator T*() const { return record_.get(); }
    T* operator->() const {
        if (!record_) ThrowNone(typeid(T*));
        return record_.get();
    }
    T& operator*() const { return *operator->(); }
    void Reset() { record_.reset(); }
    const std::shared_ptr<T>& Owner() const { return record_; }

private:
    std::shared_ptr<T> record_;
};

template <class T, class... Args>
Shared<T> New(Args&&... args) {
    if constexpr (std::is_constructible_v<T, Args...>)
        return Shared<T>(std::make_shared<T>(std::forward<Args>(args)...));
    else
        return Shared<T>(std::shared_ptr<T>(new T{std::forward<Args>(args)...}));
}

// The same record as a more exact type, or none.
template <class T, class U>
Shared<T> As(const Shared<U>& record) {
    return Shared<T>(std::dynamic_pointer_cast<T>(record.Owner()));
}

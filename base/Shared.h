#pragma once
#include <memory>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "base/Error.h"
#include "base/Ptr.h"

// What every Shared does alike, whatever it holds; compiled once.
class AnyShared {
public:
    AnyShared() = default;
    AnyShared(void* record, void (*destroy)(void*));
    AnyShared(std::shared_ptr<void> record);
    AnyShared(const AnyShared& holder, void* record);  // the same record, seen as another type
    AnyShared(const AnyShared& other);
    AnyShared(AnyShared&& other) noexcept;
    AnyShared& operator=(const AnyShared& other);
    AnyShared& operator=(AnyShared&& other);
    ~AnyShared();

    void* Record() const { return record_.get(); }
    bool Alone() const { return record_.use_count() == 1; }  // nobody else holds the record
    void Reset();

private:
    std::shared_ptr<void> record_;
};

// A shared record: whoever holds it sees every change. Using a none throws NoneError.
// Works with a forward-declared T. Turns into a plain pointer for calls that don't keep it.
template <class T>
class Shared : public AnyShared {
public:
    Shared() = default;
    Shared(std::nullptr_t) {}
    Shared(T* record, void (*destroy)(void*)) : AnyShared(record, destroy) {}
    Shared(const AnyShared& holder, T* record) : AnyShared(holder, record) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Shared(const std::shared_ptr<U>& record)
        : AnyShared(std::shared_ptr<T>(record)) {}
    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Shared(const Shared<U>& other)
        : AnyShared(other, static_cast<T*>(other.Get())) {}

    Ptr<T> Get() const { return static_cast<T*>(Record()); }
    operator T*() const { return static_cast<T*>(Record()); }
    T* operator->() const {
        if (!Record()) ThrowNone(typeid(T*));
        return Get();
    }
    T& operator*() const { return *operator->(); }
};

template <class T>
void DestroyRecord(void* record) {
    delete static_cast<T*>(record);
}

template <class T, class... Args>
Shared<T> New(Args&&... args) {
    if constexpr (requires(T & record) { record.weak_from_this(); })
        return Shared<T>(std::make_shared<T>(std::forward<Args>(args)...));
    else if constexpr (std::is_constructible_v<T, Args...>)
        return Shared<T>(new T(std::forward<Args>(args)...), DestroyRecord<T>);
    else
        return Shared<T>(new T{std::forward<Args>(args)...}, DestroyRecord<T>);
}

// The same record as a more exact type, or none.
template <class T, class U>
Shared<T> As(const Shared<U>& record) {
    if (auto exact = As<T>(record.Get())) return Shared<T>(record, exact);
    return {};
}

#pragma once
#include <cstddef>
#include <functional>
#include <type_traits>
#include <typeinfo>

#include "base/Error.h"

// A pointer that may be none: as large and as quick as a plain one, but using a none throws NoneError. It is what
// results, parameters and fields are made of, and turns into a plain pointer and back by itself.
//
//     Ptr<Label> title = view->Find("title");   // or `auto title = …`
//     if (title) title->SetKey("ok");           // without the question a missing title ends only this step
template <class T>
class Ptr {
public:
    constexpr Ptr() = default;
    constexpr Ptr(T* target) : target_(target) {}
    // From any handle to a T or to what derives from it.
    template <class Handle>
    requires requires(const Handle& handle, void take(T*)) { take(handle.Get()); }
    constexpr Ptr(const Handle& handle) : target_(handle.Get()) {}

    constexpr T* Get() const { return target_; }
    constexpr operator T*() const { return target_; }
    // To a type that derives from T: `static_cast<Label*>(graphic)`.
    template <class Exact>
    requires(!std::is_convertible_v<T*, Exact*>) constexpr explicit operator Exact*() const {
        return static_cast<Exact*>(target_);
    }
    T* operator->() const {
        if (!target_) [[unlikely]]
            ThrowNone(typeid(T*));
        return target_;
    }
    T& operator*() const { return *operator->(); }

private:
    T* target_ = nullptr;
};

// A T as the result of an operation that may find none: pointers come checked, all else as it is.
template <class T>
struct CheckedResult {
    using Type = T;
};
template <class T>
struct CheckedResult<T*> {
    using Type = Ptr<T>;
};
template <class T>
using Checked = typename CheckedResult<T>::Type;

template <class T>
struct std::hash<Ptr<T>> {
    size_t operator()(Ptr<T> pointer) const { return std::hash<const void*>()(pointer.Get()); }
};

// The same object as another type, or none: `As<Button>(component)`.
template <class T, class U>
Ptr<T> As(U* object) {
    return dynamic_cast<T*>(object);
}
template <class T, class U>
Ptr<T> As(Ptr<U> object) {
    return dynamic_cast<T*>(object.Get());
}

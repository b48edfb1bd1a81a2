#pragma once
#include <cstddef>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "base/Error.h"

class Referable;

// What all handles to one object share. Main thread only.
struct RefAnchor {
    Referable* target;
    int handles;
};

// The base of everything that a Ref can point at: scene objects, components, assets.
class Referable {
public:
    virtual ~Referable() { ForgetRefs(); }

protected:
    Referable() = default;
    Referable(const Referable&) {}
    Referable& operator=(const Referable&) { return *this; }
    // From now on every Ref to this reads as none.
    void ForgetRefs();

private:
    friend RefAnchor* HoldAnchor(const Referable* target);
    RefAnchor* anchor_ = nullptr;
};

RefAnchor* HoldAnchor(const Referable* target);
inline void DropAnchor(RefAnchor* anchor) {
    if (anchor && --anchor->handles == 0) delete anchor;
}

// A weak handle: reads as none once its target is gone, and throws NoneError when a none is used.
// Works with a forward-declared T; only making one from a pointer needs the whole type.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : anchor_(target ? HoldAnchor(target) : nullptr), target_(target) {}
    template <class U>
        requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
    Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
    Ref(const Ref& other) : anchor_(other.anchor_), target_(other.target_) {
        if (anchor_) anchor_->handles++;
    }
    Ref(Ref&& other) noexcept : anchor_(other.anchor_), target_(other.target_) { other.anchor_ = nullptr; }
    Ref& operator=(const Ref& other) {
        Ref copy(other);
        std::swap(anchor_, copy.anchor_);
        std::swap(target_, copy.target_);
        return *this;
    }
    Ref& operator=(Ref&& other) noexcept {
        std::swap(anchor_, other.anchor_);
        std::swap(target_, other.target_);
        return *this;
    }
    ~Ref() { DropAnchor(anchor_); }

    T* Get() const { return anchor_ && anchor_->target ? target_ : nullptr; }
    operator T*() const { return Get(); }
    T* operator->() const {
        if (!anchor_ || !anchor_->target) ThrowNone(typeid(T*));
        return target_;
    }
    T& operator*() const { return *operator->(); }
    // Was something set, even if it is gone by now?
    bool WasSet() const { return anchor_ != nullptr; }
    const void* Identity() const { return anchor_; }

private:
    RefAnchor* anchor_ = nullptr;
    T* target_ = nullptr;
};

// The same object as another type, or null: `As<Button>(component)`.
template <class T, class U>
T* As(U* object) {
    return dynamic_cast<T*>(object);
}
template <class T, class U>
T* As(const Ref<U>& object) {
    return dynamic_cast<T*>(object.Get());
}

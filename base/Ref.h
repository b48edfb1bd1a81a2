#pragma once
#include <cstddef>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "base/Error.h"
#include "base/Ptr.h"

class Referable;

// What all handles to one object share. Main thread only.
struct RefAnchor {
    Referable* target;
    int handles;
};

// The base of everything that a Ref can point at: scene objects, components, assets.
class Referable {
public:
    virtual ~Referable();
    int RefCount() const { return anchor_ ? anchor_->handles - 1 : 0; }  // how many handles lead here

protected:
    Referable() = default;
    Referable(const Referable&) {}
    Referable& operator=(const Referable&) { return *this; }
    // From now on every Ref to this reads as none.
    void ForgetRefs();

private:
    friend class AnyRef;
    RefAnchor* anchor_ = nullptr;
};

// What every Ref does alike, whatever it points at; compiled once.
class AnyRef {
public:
    AnyRef() = default;
    AnyRef(const Referable* object, void* target);  // the same object twice, see target_
    AnyRef(const AnyRef& other);
    AnyRef(AnyRef&& other) noexcept;
    AnyRef& operator=(const AnyRef& other);
    AnyRef& operator=(AnyRef&& other);
    ~AnyRef();

    // Was something set, even if it is gone by now?
    bool WasSet() const { return anchor_ != nullptr; }
    const void* Identity() const { return anchor_; }
    Referable* AsReferable() const { return anchor_ ? anchor_->target : nullptr; }

protected:
    void* Target() const { return anchor_ && anchor_->target ? target_ : nullptr; }

private:
    RefAnchor* anchor_ = nullptr;
    void* target_ = nullptr;  // as the type that the handle names
};

// A weak handle: reads as none once its target is gone, and throws NoneError when a none is used.
// Works with a forward-declared T; only making one from a pointer needs the whole type.
template <class T>
class Ref : public AnyRef {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : AnyRef(target, target) {}
    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Ref(const Ref<U>& other)
        : Ref(static_cast<T*>(other.Get())) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(Ptr<U> target) : Ref(static_cast<T*>(target.Get())) {}

    Ptr<T> Get() const { return static_cast<T*>(Target()); }
    operator T*() const { return static_cast<T*>(Target()); }
    T* operator->() const {
        void* target = Target();
        if (!target) ThrowNone(typeid(T*));
        return static_cast<T*>(target);
    }
    T& operator*() const { return *operator->(); }
};

template <class T, class U>
Ptr<T> As(const Ref<U>& object) {
    return As<T>(object.Get());
}

#pragma once
#include <functional>
#include <type_traits>
#include <utility>

#include "base/Ref.h"

// What `Bound` gives: a function object that knows whose it is.
template <class Owner, class Body>
class BoundCall {
public:
    BoundCall(Owner* owner, Body body) : owner_(owner), body_(std::move(body)) {}

    template <class... Args>
    void operator()(Args&&... args) {
        if (!owner_) return;
        if constexpr (!std::is_member_function_pointer_v<Body>) {
            if constexpr (std::is_invocable_v<Body&, Args...>)
                body_(std::forward<Args>(args)...);
            else
                body_();
        } else {
            Owner& owner = *owner_;
            if constexpr (std::is_invocable_v<Body, Owner*, Args...>)
                (owner.*body_)(std::forward<Args>(args)...);
            else
                (owner.*body_)();
        }
    }

private:
    Ref<Owner> owner_;
    Body body_;
};

// A callback that does nothing once its owner is gone. Every answer that comes later gets one: of the server, of a
// popup, of a tween of something else.
//
//     requests->RequestPromoCode(code, Bound(this, &PromoCodeView::OnAnswer));
//     requests->RequestPromoCode(code, Bound(this, [this, code](HandledNetworkResponse& answer) { … }));
//
// The body may take none of the arguments.
template <class Owner, class Body>
BoundCall<Owner, Body> Bound(Owner* owner, Body body) {
    return {owner, std::move(body)};
}

// A callback that nobody has to own, because all that it holds stays valid: values, handles, other callbacks.
template <class Body>
struct FreeCall : Body {};
template <class Body>
FreeCall<Body> Free(Body body) {
    return {std::move(body)};
}

// A callback that only takes what can be called at any later time: a function object says whose it is with `Bound` or
// that it needs no owner with `Free`.
template <class... Args>
class LaterCall : public std::function<void(Args...)> {
    using Function = std::function<void(Args...)>;

public:
    LaterCall() = default;
    LaterCall(std::nullptr_t) {}
    template <class Owner, class Body>
    LaterCall(BoundCall<Owner, Body> call) : Function(std::move(call)) {}
    template <class Body>
    LaterCall(FreeCall<Body> call) : Function(std::move(call)) {}
    template <class Body>
    requires(std::is_empty_v<Body> || std::is_pointer_v<Body>) LaterCall(Body body) : Function(std::move(body)) {}
};

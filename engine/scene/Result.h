#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "base/Guard.h"
#include "engine/scene/Routine.h"

namespace engine {
struct Nothing {};

// Something that will be there later: an answer, a sign-in, a loaded asset. Copies share it. It is completed once, on
// the main thread; whoever waits for it goes on inside the completing call, before that call's next line.
template <class T = Nothing>
class Result {
public:
    Result() : state_(std::make_shared<State>()) {}
    static Result Done(T value) {
        Result result;
        result.Complete(std::move(value));
        return result;
    }

    bool IsDone() const { return state_->value.has_value() || state_->failure; }
    bool Failed() const { return state_->failure != nullptr; }
    T& Value() const {
        if (state_->failure) std::rethrow_exception(state_->failure);
        if (!state_->value) throw NoneError("the result isn't there yet");
        return *state_->value;
    }

    void Complete(T value = T()) const {
        if (IsDone()) return;
        state_->value.emplace(std::move(value));
        Release();
    }
    void Fail(std::exception_ptr failure) const {
        if (IsDone()) return;
        state_->failure = std::move(failure);
        Release();
    }
    void Fail(const std::string& text) const { Fail(std::make_exception_ptr(Error(text))); }

    // Runs at once when the result is there already.
    void Then(std::function<void()> next) const {
        if (IsDone())
            Guard("a result's follower", next);
        else
            state_->waiting.push_back(std::move(next));
    }

    bool await_ready() const { return IsDone(); }
    void await_suspend(std::coroutine_handle<Routine::promise_type> handle) const {
        Routines::Suspend(handle, Wait::Outside, 0);
        state_->waiting.push_back([root = Routines::Current()] { Routines::Continue(root); });
    }
    T await_resume() const { return Value(); }

private:
    struct State {
        std::optional<T> value;
        std::exception_ptr failure;
        std::vector<std::function<void()>> waiting;
    };
    void Release() const {
        auto state = state_;
        auto waiting = std::move(state->waiting);
        state->waiting.clear();
        for (auto& next : waiting) Guard("a result's follower", next);
    }
    std::shared_ptr<State> state_;
};
}  // namespace engine

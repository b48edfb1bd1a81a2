#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>

#include "base/Error.h"
#include "base/Ref.h"

namespace engine {
class Component;
class SceneObject;
struct RoutineState;

// A flow that goes on over several frames:
//
//     Routine Shop::Open() {
//         co_await NextFrame();
//         co_await Seconds(0.5f);
//         Answer answer = co_await request;      // a Result<Answer>
//         co_await FadeIn();                     // another routine
//     }
//     running = StartRoutine(Open());            // the first stretch runs inside this call
//
// Keep each co_await in a statement of its own. A routine that fails is logged and ended; a failure in a nested one
// reaches the routine that waits for it. This is also the handle; handles are copied freely, an empty one is allowed.
class Routine {
public:
    struct promise_type;
    Routine() = default;

    void Stop() const;  // with all that it waits for; from inside its own step it finishes that step
    bool IsRunning() const;
    bool IsDone() const;  // ran to its end
    explicit operator bool() const { return IsRunning(); }

    // Runs it without an object: until its end, or Stop().
    Routine Start() const;

    auto operator co_await() const;

private:
    friend class Routines;
    explicit Routine(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

enum class Wait : uint8_t { Frame, FixedTick, EndOfFrame, Seconds, RealSeconds, Until, Outside };

struct RoutineState {
    std::coroutine_handle<> handle;
    std::shared_ptr<RoutineState> child;  // the routine that this one waits for
    Ptr<RoutineState> root = this;        // the started one; it carries what is waited for
    Wait wait = Wait::Frame;
    int frames = 0;    // frame, tick or frame end from which on it may go on
    double until = 0;  // a time
    std::function<bool()> condition;
    Ref<SceneObject> object;
    Ref<Component> component;
    std::exception_ptr failure;
    bool started = false, running = false, stopped = false, done = false, resumeNow = false;
    ~RoutineState();
};

struct Routine::promise_type {
    Ptr<RoutineState> state = nullptr;
    Routine get_return_object();
    std::suspend_always initial_suspend() { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { state->failure = std::current_exception(); }
};

// What routines run by. The frame loop calls the three passes.
class Routines {
public:
    static Routine Start(const Routine& routine, Ptr<SceneObject> object, Ptr<Component> component);
    static void StopOf(Ptr<const SceneObject> object);
    static void StopOf(Ptr<const Component> component);
    static void RunFramePass();
    static void RunFixedPass();
    static void RunEndPass();
    static void StopAll();
    static int Count();
    // Goes on at once with a routine that waits for something outside.
    static void Continue(const std::shared_ptr<RoutineState>& root);
    static std::shared_ptr<RoutineState> Current();

    static void Suspend(std::coroutine_handle<Routine::promise_type> handle, Wait wait, double amount,
                        std::function<bool()> condition = {});
    static void SuspendFor(std::coroutine_handle<Routine::promise_type> handle, const Routine& nested);

private:
    friend class Routine;
    static void Step(std::shared_ptr<RoutineState> root);
    static void RunPass(bool (*due)(RoutineState&));
    static void End(RoutineState& root);
};

// ---- What a routine can wait for ----------------------------------------------------------------------------------

struct RoutineWait {
    Wait wait;
    double amount = 0;
    std::function<bool()> condition;
    bool await_ready() { return condition && condition(); }
    void await_suspend(std::coroutine_handle<Routine::promise_type> handle) {
        Routines::Suspend(handle, wait, amount, std::move(condition));
    }
    void await_resume() {}
};

inline RoutineWait NextFrame(int frames = 1) { return {Wait::Frame, double(frames), {}}; }
inline RoutineWait NextFixedTick() { return {Wait::FixedTick, 1, {}}; }
inline RoutineWait EndOfFrame(int frames = 1) { return {Wait::EndOfFrame, double(frames), {}}; }  // after the drawing
inline RoutineWait Seconds(double scaled) { return {Wait::Seconds, scaled, {}}; }
inline RoutineWait RealSeconds(double seconds) { return {Wait::RealSeconds, seconds, {}}; }
// Doesn't suspend when it holds already; else it is tested once a frame. The condition holds plain values only, such as
// `this`: GCC ends what is written inside a co_await twice. For anything else: while (!done) co_await NextFrame();
template <class Condition>
RoutineWait Until(Condition condition) {
    static_assert(std::is_trivially_copyable_v<Condition> && sizeof condition <= 16, "wait in a loop of your own");
    return {Wait::Until, 0, condition};
}
template <class Condition>
RoutineWait While(Condition condition) {
    return Until([condition] { return !condition(); });
}

inline auto Routine::operator co_await() const {
    struct Awaiter {
        Routine nested;
        bool await_ready() { return !nested.state_ || nested.state_->done || nested.state_->stopped; }
        void await_suspend(std::coroutine_handle<promise_type> handle) { Routines::SuspendFor(handle, nested); }
        void await_resume() {
            if (nested.state_ && nested.state_->failure) std::rethrow_exception(nested.state_->failure);
        }
    };
    return Awaiter{*this};
}
}  // namespace engine

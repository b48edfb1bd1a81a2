/*
 * Runs coroutines as routines that wait for time, conditions, outside calls or each other. A
 * started routine is the root of a chain of `child` links, and the innermost one, the leaf, is
 * what gets resumed. Awaiting code finds its root on top of `steps` and notes there what the whole
 * chain waits for. The frame, fixed and end passes, or Continue(), then call Step() when that wait
 * is over. Ended roots stay in `all` until the end of a pass.
 */
#include "engine/scene/Routine.h"

#include <algorithm>
#include <vector>

#include "base/Guard.h"
#include "engine/scene/Component.h"
#include "engine/scene/OwnerIndex.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {
namespace {
std::vector<std::shared_ptr<RoutineState>> all;    // the started ones, in the order of their start
std::vector<std::shared_ptr<RoutineState>> steps;  // those that run right now, the innermost last
int endedFrames = 0;                               // frame ends so far
OwnerIndex<RoutineState> owners;

RoutineState& Leaf(RoutineState& root) {
    auto* leaf = &root;
    while (leaf->child) leaf = leaf->child.get();
    return *leaf;
}

// Covers the parents of the running leaf too. Destroying a coroutine of such a chain would free a
// frame whose code is still on the call stack.
bool IsInStep(const RoutineState& state) {
    for (auto& root : steps)
        for (auto running = root.get(); running; running = running->child.get())
            if (running == &state) return true;
    return false;
}

// No step follows once its object or component was destroyed.
template <class T>
bool HasEnded(const Ref<T>& holder) {
    // WasSet() tells a holder that is gone from one that was never given: a routine started
    // without a holder is never ended by this.
    return holder.WasSet() && (!holder || !holder->IsAlive());
}
}  // namespace

RoutineState::~RoutineState() {
    // Someone may still hold a nested routine. Its root pointer would outlive this state, so each
    // becomes its own root.
    for (auto nested = child.get(); nested; nested = nested->child.get()) nested->root = nested;
    if (handle) handle.destroy();
}

Routine Routine::promise_type::get_return_object() {
    auto made = std::make_shared<RoutineState>();
    made->handle = std::coroutine_handle<promise_type>::from_promise(*this);
    // A plain pointer back, as the state owns the coroutine. An owning one would close a circle
    // and neither would be freed.
    state = made.get();
    return Routine(made);
}

void Routine::Stop() const {
    if (!state_ || state_->done || state_->stopped) return;
    state_->stopped = true;
    // The flag is enough here: Step() sees it once the coroutine suspends, and cleans up then.
    if (IsInStep(*state_)) return;
    // Whoever waited for it goes on with the next frame.
    if (Ptr<RoutineState> root = state_->root; root != state_.get()) {
        // The stopped one stays linked as its parent's child. In the next frame Step() finds it
        // stopped, drops it and resumes the parent.
        root->wait = Wait::Frame;
        root->frames = Time::FrameCount() + 1;
    }
    Routines::End(*state_);
}

bool Routine::IsRunning() const { return state_ && state_->started && !state_->done && !state_->stopped; }
bool Routine::IsDone() const { return state_ && state_->done; }
Routine Routine::Start() const { return Routines::Start(*this, nullptr, nullptr); }

Routine Routines::Start(const Routine& routine, Ptr<SceneObject> object, Ptr<Component> component) {
    auto state = routine.state_;
    if (!state || state->started || state->stopped) return routine;
    state->started = true;
    state->object = object;
    state->component = component;
    // Listed before its first step, so that a stop by owner finds it even from inside that step.
    // The step runs up to the first wait before Start() returns.
    all.push_back(state);
    Step(state);
    return routine;
}

// Ends the coroutines from the inside out, so that what they hold is released now.
void Routines::End(RoutineState& root) {
    root.root = &root;
    // Links and handles are taken out before anything is destroyed, as destructors of a
    // coroutine's locals may come back to this state.
    if (auto child = std::exchange(root.child, nullptr)) {
        child->stopped = !child->done;
        End(*child);
    }
    if (auto handle = std::exchange(root.handle, {})) handle.destroy();
}

// Takes the pointer by value, so that the state lives through the step even if its other holders
// let go. A root that is already running is refused, since a coroutine can't be resumed inside
// itself.
void Routines::Step(std::shared_ptr<RoutineState> root) {
    if (root->running || root->done || root->stopped || HasEnded(root->object) || HasEnded(root->component)) return;
    root->running = true;
    root->resumeNow = false;
    steps.push_back(root);
    while (!root->stopped) {
        Ptr<RoutineState> leaf = &Leaf(*root);
        if (!leaf->stopped) {
            leaf->handle.resume();
            leaf->done = leaf->handle.done();
        }
        if (root->stopped || root->done) break;
        // Whoever waited for one that ended goes on in the same pass.
        Ptr<RoutineState> parent = root.get();
        while (parent->child && !parent->child->done && !parent->child->stopped) parent = parent->child.get();
        // Say A waits for B and B for C. When C ends, the walk stops at B, C is dropped and the
        // loop resumes B at once. When C instead awaits a new D, the walk reaches D, which isn't
        // the leaf just resumed, so the loop begins D. When C simply waits, it is still the leaf
        // and the step is over.
        if (parent->child) {
            End(*std::exchange(parent->child, nullptr));
            continue;
        }
        if (leaf != parent) continue;  // it waits for a routine that begins now
        if (!root->resumeNow) break;
        root->resumeNow = false;
    }
    steps.pop_back();
    root->running = false;
    if (!root->done && !root->stopped) return;
    if (root->failure) {
        // Rethrown inside Guard, so that a failure is reported there and doesn't reach whoever
        // made the step.
        auto failure = root->failure;
        Guard("a routine", [&] { std::rethrow_exception(failure); });
    }
    End(*root);
}

void Routines::Continue(const std::shared_ptr<RoutineState>& root) {
    if (!root || root->wait != Wait::Outside) return;  // that wait is over already
    // The result came while the step was still going on. The coroutine can't be resumed from in
    // here, so Step() is told to go round once more.
    if (root->running)
        root->resumeNow = true;
    else
        Step(root);
}

std::shared_ptr<RoutineState> Routines::Current() { return steps.empty() ? nullptr : steps.back(); }

void Routines::Suspend(std::coroutine_handle<Routine::promise_type>, Wait wait, double amount,
                       std::function<bool()> condition) {
    RoutineState& root = *steps.back();
    root.wait = wait;
    root.resumeNow = false;
    root.condition = std::move(condition);
    // The default for time and condition waits: even Seconds(0) goes on in the next frame at the
    // earliest, so a loop around it can't hang the frame.
    root.frames = Time::FrameCount() + 1;
    if (wait == Wait::Frame) root.frames = Time::FrameCount() + std::max(1, int(amount));
    if (wait == Wait::FixedTick) root.frames = Time::FixedTickCount() + 1;
    // Counts frame ends, which RunEndPass() raises before it looks. After 5 ends, a wait from an
    // update is due at 6, in the same frame; one begun in that end pass is due at 7.
    if (wait == Wait::EndOfFrame) root.frames = endedFrames + std::max(1, int(amount));
    if (wait == Wait::Seconds) root.until = Time::PreciseNow() + amount;
    if (wait == Wait::RealSeconds) root.until = Time::PreciseUnscaledNow() + amount;
}

void Routines::SuspendFor(std::coroutine_handle<Routine::promise_type> handle, const Routine& nested) {
    auto state = nested.state_;
    if (state->started) {  // it runs by itself: wait for its end
        Suspend(handle, Wait::Until, 0, [state] { return state->done || state->stopped; });
        return;
    }
    // Not begun yet, so it becomes the leaf of the running chain, and the loop in Step() begins
    // it. It never enters `all`.
    state->started = true;
    state->root = steps.back().get();
    handle.promise().state->child = state;
}

void Routines::RunPass(bool (*due)(RoutineState&)) {
    // Routines started during the pass have just had their first step and are left for a later
    // pass.
    size_t count = all.size();
    for (size_t i = 0; i < count; i++) {
        auto root = all[i];
        if (root->done || root->stopped || root->running) continue;
        if (HasEnded(root->object) || HasEnded(root->component)) {
            // While the ref still works, the destroyed object may be revived by a new parent, so
            // its routine is merely passed over.
            if (!root->object) Routine(root).Stop();
            continue;
        }
        bool ready = false;
        // A condition that throws ends its routine; otherwise it would fail again in each pass.
        if (!Guard("a routine's condition", [&] { ready = due(*root); })) Routine(root).Stop();
        if (ready) Step(root);
    }
    // The index relies on `all` growing only at its end, so it must be dropped before entries are
    // erased.
    owners.Forget();
    std::erase_if(all, [](auto& root) { return (root->done || root->stopped) && !root->running; });
}

void Routines::RunFramePass() {
    RunPass([](RoutineState& root) {
        if (Time::FrameCount() < root.frames) return false;
        switch (root.wait) {
            case Wait::Frame:
                return true;
            case Wait::Seconds:
                // The small margin absorbs rounding in summed frame times: 0.9999999999 counts as
                // 1 and doesn't cost another frame.
                return Time::PreciseNow() >= root.until - 1e-9;
            case Wait::RealSeconds:
                return Time::PreciseUnscaledNow() >= root.until - 1e-9;
            case Wait::Until:
                return root.condition();
            default:
                return false;
        }
    });
}

void Routines::RunFixedPass() {
    RunPass([](RoutineState& root) { return root.wait == Wait::FixedTick && Time::FixedTickCount() >= root.frames; });
}

void Routines::RunEndPass() {
    endedFrames++;
    RunPass([](RoutineState& root) { return root.wait == Wait::EndOfFrame && endedFrames >= root.frames; });
}

static const auto ownersOf = [](const RoutineState& root, auto add) {
    add(root.object.Get());
    add(root.component.Get());
};

void Routines::StopOf(Ptr<const SceneObject> object) {
    // Find() may hand over all entries, not just this owner's, so the owner is compared again.
    owners.Find(all, object, ownersOf, [object](const auto& root) {
        if (object && root->object.Get() == object) Routine(root).Stop();
    });
}

void Routines::StopOf(Ptr<const Component> component) {
    owners.Find(all, component, ownersOf, [component](const auto& root) {
        if (component && root->component.Get() == component) Routine(root).Stop();
    });
}

void Routines::StopAll() {
    // Goes by index and asks the size each time, because destructors run by Stop() may start
    // routines and make `all` grow.
    for (size_t i = 0; i < all.size(); i++) Routine(all[i]).Stop();  // the next pass forgets them
}

// Nested routines aren't in `all`, so a whole chain counts as one.
int Routines::Count() {
    return int(std::count_if(all.begin(), all.end(), [](auto& root) { return !root->done && !root->stopped; }));
}
}  // namespace engine

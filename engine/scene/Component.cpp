/*
 * Takes a component through its life. Create(), Take() and Leave() turn its flags into hook calls
 * and into membership of the frame loop's lists, while Destroy() just queues it, and Frames runs
 * the last hooks later.
 */
#include "engine/scene/Component.h"

#include "base/Guard.h"
#include "base/Log.h"
#include "engine/scene/Frames.h"
#include "engine/scene/SceneObject.h"

namespace engine {
Component::~Component() { Frames::Leave(this); }

bool Component::IsAlive() const { return !ending_ && object_ && object_->IsAlive(); }
bool Component::IsActive() const { return enabled_ && IsAlive() && object_->IsActive(); }

void Component::SetEnabled(bool enabled) {
    if (enabled_ == enabled) return;
    enabled_ = enabled;
    if (enabled)
        Take();
    else
        Leave();
}

void Component::Destroy(float afterSeconds) {
    if (!IsAlive()) return;
    if (afterSeconds > 0) return Frames::EndLater(this, afterSeconds);
    // From here IsAlive() is false, so a second Destroy() returns early. The lists are left
    // directly and not through Leave(): taking_ stays set, and FinishEnded() can still run
    // OnDisabled.
    ending_ = true;
    Frames::Leave(this);
    Frames::End(this);
}

void Component::Create() {
    if (created_ || ending_) return;
    created_ = true;
    Guard("a creation hook", [this] { OnCreated(); });
}

void Component::Take() {
    if (taking_ || !created_ || !IsActive()) return;
    // Set before the hook, so that an OnEnabled which switches its own component off gets its
    // OnDisabled.
    taking_ = true;
    Frames::Join(this);
    Guard("an enable hook", [this] { OnEnabled(); });
}

void Component::Leave() {
    if (!taking_) return;
    taking_ = false;
    Frames::Leave(this);
    Guard("a disable hook", [this] { OnDisabled(); });
}

Routine Component::StartRoutine(Routine routine) {
    if (!object_ || !object_->IsActive() || !IsAlive()) {
        Log::Warning("no routine starts on the inactive object " + (object_ ? object_->name : std::string()));
        return {};
    }
    return Routines::Start(routine, object_, this);
}

void Component::StopRoutines() { Routines::StopOf(this); }

// With delay 1 and interval 0.5 the calls come at about 1, 1.5 and 2 s. Each wait counts from the
// call before it, so delays of part of a frame add up.
static Routine Repeated(std::function<void()> operation, float delay, float interval) {
    co_await Seconds(delay);
    while (true) {
        Guard("a repeated call", operation);
        if (interval <= 0) co_return;
        co_await Seconds(interval);
    }
}

Routine Component::Repeat(std::function<void()> operation, float delay, float interval) {
    return StartRoutine(Repeated(std::move(operation), delay, interval));
}
}  // namespace engine

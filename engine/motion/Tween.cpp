/*
 * Changes values over time and calls back at the start and end. A maker in the Tweens namespace
 * fills a TweenState, and StartTween gives it an id and lists it in `running`. Once a frame Pass
 * adds the time step to each listed state and hands it to MoveTo, which begins it, shows the
 * moment and finishes it. Show turns time into a cycle and an eased part, and Write turns that
 * part into values. A sequence owns its parts and moves them from its own Write, so Pass leaves
 * them alone. Tween is a handle on the shared state, and cancelling only marks the state until
 * Pass sweeps the list.
 */
#include "engine/motion/Tween.h"

#include <algorithm>

#include "base/Fields.h"
#include "base/Guard.h"
#include "base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/motion/TweenState.h"
#include "engine/scene/App.h"
#include "engine/scene/OwnerIndex.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/sound/AudioSource.h"

namespace engine {
namespace {
using StatePtr = std::shared_ptr<TweenState>;

constexpr double Slack = 1e-6;  // frames that should add up to a duration do
std::vector<StatePtr> running;  // in the order of their making
// Counted up before use, so the first id is 1. That leaves 0 free to mean no tween.
int lastId;
OwnerIndex<TweenState> owners;

// A component answers with the object it sits on, so its tweens can also be found through that
// object. What is neither a component nor a scene object, such as a material, gives null.
Ptr<const SceneObject> ObjectOf(Ptr<const Referable> thing) {
    if (auto component = As<const Component>(thing)) return component->Object();
    return As<const SceneObject>(thing);
}

// A reference that was set and is now empty has lost its thing. One that was not set at all
// doesn't count, otherwise free values and calls without an owner would end at once.
bool IsGone(const Ref<Referable>& ref) { return ref.WasSet() && !ref; }

// Three cycles of 2 seconds give 6, endless ones give infinity. An endless tween without a
// duration counts as a single cycle of length 0, so it can still finish.
double LengthOf(const TweenState& state) {  // without the delay
    return state.cycles < 0 && state.duration > 0 ? INFINITY : double(state.duration) * std::max(state.cycles, 1);
}

// The part is already eased and can lie outside 0 to 1, as with incremental cycles. For a sequence
// it is a share of the duration and becomes the time inside it.
void Write(TweenState& state, float part) {
    if (state.sequence) {
        state.sequence->MoveTo(part * state.duration);
        return;
    }
    if (!state.write) return;
    float values[4];
    // A shape replaces the blend between start and end. Without one, from 0 to 10 at part 0.25
    // gives 2.5, and part 1 takes the end value itself so that no rounding is left over.
    if (state.shape)
        state.shape(state, part, values);
    else
        for (int i = 0; i < state.count; i++)
            values[i] = part == 1 ? state.to[i] : state.from[i] + (state.to[i] - state.from[i]) * part;
    state.write(state, values);
}

// The start value is read here and not at the making, so a delayed tween sets out from where its
// target stands by then. The order matters: `begin` may work out the end from the start just read,
// as the shortest turn does.
void Begin(TweenState& state) {
    state.started = true;
    if (state.read && !state.hasFrom) state.read(state, state.from);
    if (state.begin) state.begin(state);
    if (state.calls.start) Guard("a tween's start", state.calls.start);
}

// Shows the moment that many seconds after the delay.
void Show(TweenState& state, double time) {
    // Endless cycles become the largest count, so the comparisons below need no case of their own.
    int64_t cycles = state.cycles < 0 && state.duration > 0 ? INT64_MAX : std::max(state.cycles, 1);
    // The slack lets a frame that falls a hair short of a boundary count as the next cycle.
    // Without a duration all cycles are over at once.
    int64_t cycle = state.duration > 0 ? int64_t((time + Slack) / state.duration) : cycles;
    // With 3 cycles of 2 seconds, time 5 is cycle 2 at 0.5. Time 6 gives cycle 3, which is past
    // the last, so t is 1 and the next line brings the cycle back to 2. The clamp catches the
    // slightly negative value that the slack can cause.
    float t = cycle >= cycles ? 1 : Clamp01(float((time - double(cycle) * state.duration) / state.duration));
    cycle = std::min(cycle, cycles - 1);
    auto runsBack = [&](int64_t cycle) { return state.kind == CycleKind::BackAndForth && cycle % 2 == 1; };
    // Parts and calls near the end of a cycle could be skipped by a long frame, so the sequence is
    // first brought to that end. It is then rewound for the next cycle, except when going back and
    // forth, where the parts are walked backwards from where they are.
    if (state.sequence && cycle != state.cycle) {  // what was still to come of the last cycle
        Write(state, runsBack(state.cycle) ? 0 : 1);
        if (state.kind != CycleKind::BackAndForth) state.sequence->Rewind();
    }
    bool back = runsBack(cycle);
    // Mirrored before the easing, so the way back follows the same curve in reverse.
    float part = EaseAt(state.ease, back ? 1 - t : t);
    // Each cycle goes on where the last one ended. From 0 to 10 with an even pace, halfway through
    // cycle 2 the part is 2.5 and the value 25.
    if (state.kind == CycleKind::Incremental && !state.sequence) part += float(cycle);
    Write(state, part);
    state.cycle = cycle;
}

// A part of a sequence stays alive after its end, because the sequence may rewind it and play it
// again. Any other tween is dead before its completion call runs.
void Finish(TweenState& state) {
    state.finished = true;
    if (!state.inSequence) state.alive = false;
    if (state.calls.complete) {
        auto complete = state.calls.complete;  // it may start this anew
        Guard("a tween's completion", complete);
    }
}

// To the moment that many seconds after its making, delay included.
void MoveTo(TweenState& state, double elapsed) {
    double time = elapsed - state.delay;
    // Nothing is read, written or called while the delay lasts.
    if (time < -Slack) return;
    if (!state.started) Begin(state);
    // The start call may have cancelled it.
    if (!state.alive) return;
    double length = LengthOf(state);
    // An instant tween wrote its end when it was made, so only its calls are left to do. For the
    // others, time is held at the length, so a long last frame lands on the end and not beyond it.
    if (!state.instant) Show(state, std::min(std::max(time, 0.0), length));
    // Asked again because writing can run a caller's step, which may cancel this. An endless tween
    // has an infinite length and so doesn't get here by time.
    if (state.alive && !state.finished && time >= length - Slack) Finish(state);
}

// Moves everything that stands on its own by one frame. Callbacks can add tweens and cancel them
// while this loop runs, so nothing is taken out of the list before the loop is over.
void Pass() {
    if (running.empty()) return;
    float scaled = Time::Delta(), unscaled = Time::UnscaledDelta();
    size_t count = running.size();  // what starts in here moves from the next frame on
    for (size_t i = 0; i < count; i++) {
        // A copy of the pointer, since a callback that starts a tween can make the list move its
        // contents.
        StatePtr state = running[i];
        if (!state->alive || state->paused || state->inSequence) continue;
        // Losing the target or owner ends a tween quietly, without its completion call.
        if (IsGone(state->target) || IsGone(state->owner) || (state->sequence && state->sequence->IsGone())) {
            state->alive = false;
            continue;
        }
        float step = state->unscaled ? unscaled : scaled;
        // While time stands still there is nothing to show, but what has already reached its end
        // still has to finish. So a call after 0 seconds comes even when the scaled step is 0.
        if (step == 0 && state->elapsed < state->delay + LengthOf(*state)) continue;
        state->elapsed += step;
        // A tween whose step fails is ended, so it doesn't fail again each frame.
        if (!Guard("a tween", [&] { MoveTo(*state, state->elapsed); })) state->alive = false;
    }
    owners.Forget();
    // Parts leave the list as well. Their sequence holds them from then on.
    std::erase_if(running, [](const StatePtr& state) { return !state->alive || state->inSequence; });
}

AT_START { App::AddStep(FrameStep::Tweens, Pass); };

// Belonging goes by the target, the owner, or the scene object of either. That object counts only
// while the target or owner it was taken from still exists.
bool BelongsTo(const TweenState& state, Ptr<const Referable> of) {
    if (!of || !state.alive) return false;
    return state.target.Get() == of || state.owner.Get() == of || (state.target && state.targetObject == of) ||
           (state.owner && state.ownerObject == of);
}

// Everything alive, parts of sequences too.
template <class Visit>
void Walk(const StatePtr& state, Visit visit) {
    // A dead sequence hides its parts, as nothing moves them any more. The check comes before the
    // visit, so a visitor that cancels the sequence still gets to see its parts.
    if (!state->alive) return;
    visit(*state);
    if (state->sequence)
        for (auto& part : state->sequence->parts) Walk(part.tween, visit);
}

// All that may belong to something, parts of sequences too.
template <class Visit>
void WalkOf(Ptr<const Referable> of, Visit visit) {
    // Names everything a listed tween can be looked up by, including what its parts belong to,
    // because parts aren't in the list themselves.
    auto ownersOf = [](const TweenState& top, auto add) {
        auto tell = [&](const TweenState& state) {
            for (const void* owner :
                 {static_cast<const void*>(state.target.Get()), static_cast<const void*>(state.owner.Get()),
                  static_cast<const void*>(state.targetObject), static_cast<const void*>(state.ownerObject)})
                add(owner);
        };
        tell(top);
        if (top.sequence)
            for (auto& part : top.sequence->parts) Walk(part.tween, tell);
    };
    // The visitor gets the whole tree of each tween found, also parts that belong to something
    // else, so it has to check each state itself.
    owners.Find(running, of, ownersOf, [&](const StatePtr& top) { Walk(top, visit); });
}

// An end that was written at once is taken back when it turns out that it has to wait.
void UndoInstant(TweenState& state) {
    // Writing part 0 puts back the start value that was read at the making. With `instant`
    // cleared, MoveTo will show the end when its turn comes.
    if (!state.instant) return;
    state.instant = false;
    if (state.read) Write(state, 0);
    state.started = false;
}

// Goes straight to the end whatever is left of the delay, with the start call if that is still due
// and then the completion call.
void Jump(TweenState& state) {
    if (!state.started) Begin(state);
    if (!state.alive) return;
    if (!state.instant) Show(state, state.cycles < 0 ? state.duration : LengthOf(state));
    if (state.alive) Finish(state);
}

// A plain tween writes its start value only if it has begun, since before that it changed nothing.
// `started` stays as it is, so a second run keeps the first start value and doesn't repeat the
// start call.
void Back(TweenState& state) {
    if (state.sequence) state.sequence->Rewind();
    if (state.started && !state.sequence) Write(state, EaseAt(state.ease, 0));
    state.elapsed = 0;
    state.cycle = 0;
    state.finished = false;
}
}  // namespace

// ---- Sequences ----------------------------------------------------------------------------------------------------

void TweenSequence::MoveTo(double time) {
    // `now` is set before any part moves. Going forward, parts run in the order they were added.
    double before = now;
    now = time;
    if (time >= before) {
        for (size_t i = 0; i < parts.size(); i++) {
            // A copy, because a part's callback may add parts and so move the list.
            Part part = parts[i];
            double length = part.tween->delay + LengthOf(*part.tween);
            if (time + Slack < part.at || !part.tween->alive || engine::IsGone(part.tween->target)) continue;
            // A part counts time from its own place, delay included. One at 2 with a delay of 0.5
            // and a length of 1 gets 1 at time 3 and is halfway. At time 10 it gets 1.5, its full
            // length.
            if (!part.tween->finished) engine::MoveTo(*part.tween, std::min(time - part.at, length));
        }
        return;
    }
    // Backwards goes from last to first, so when two parts move the same thing the earlier one
    // writes last and decides.
    for (size_t i = parts.size(); i-- > 0;) {
        Part part = parts[i];
        if (time >= part.at + part.tween->delay + LengthOf(*part.tween) || engine::IsGone(part.tween->target)) continue;
        // A part that hasn't begun has changed nothing that would need taking back.
        if (!part.tween->started || !part.tween->alive) continue;
        // Lets the part finish again, with its completion call, when time next runs forward over
        // it.
        part.tween->finished = false;
        Show(*part.tween, std::max(time - part.at - part.tween->delay, 0.0));
    }
}

// Last to first again. If one part moved from 0 to 5 and the next from 5 to 9, the second puts
// back 5 and then the first 0. The other way round it would end at 5.
void TweenSequence::Rewind() {
    for (size_t i = parts.size(); i-- > 0;)
        if (!engine::IsGone(parts[i].tween->target)) Back(*parts[i].tween);
    now = 0;
}

// True when at least one part had a target and all such parts have lost it or were cancelled.
// Calls and free values have no target and don't count, so a sequence of only those isn't ended by
// this.
bool TweenSequence::IsGone() const {
    bool had = false;
    for (auto& part : parts) {
        if (!part.tween->target.WasSet()) continue;
        if (part.tween->target && part.tween->alive) return false;
        had = true;
    }
    return had;
}

// Takes a part over from the running list. Set a part's delay and cycles before adding it, because
// its length is added to the sequence here, once. Dead parts and the sequence itself are ignored.
static void AddPart(const StatePtr& sequence, const StatePtr& part, double at) {
    if (!sequence || !sequence->sequence || !part || !part->alive || part == sequence) return;
    // A part without a duration has already written its end and must wait for its turn now.
    UndoInstant(*part);
    part->inSequence = true;
    // An endless part would push the end of the sequence to infinity, so it runs once.
    if (part->cycles < 0) part->cycles = 1;
    auto& all = *sequence->sequence;
    all.parts.push_back({std::max(at, 0.0), part});
    all.lastAt = std::max(at, 0.0);
    // Added at 3 with a delay of 0.5 and two cycles of 1 second, a part makes the sequence last
    // 5.5. The larger value stays, so a short joined part doesn't cut it.
    sequence->duration = std::max(sequence->duration, float(all.lastAt + part->delay + LengthOf(*part)));
}

// Begins where the sequence ends so far, which is the end of its longest part and not always of
// the last one.
Tween Tween::Append(const Tween& part) const {
    if (state_) AddPart(state_, part.state_, state_->duration);
    return *this;
}
// Begins together with the part added last. After a 2 second part and an appended one, a joined
// part also starts at 2.
Tween Tween::Join(const Tween& part) const {
    if (state_ && state_->sequence) AddPart(state_, part.state_, state_->sequence->lastAt);
    return *this;
}
// The call is the completion of a part that moves nothing. It doesn't go through StartTween, so it
// has no id and isn't in the running list.
Tween Tween::AppendCall(std::function<void()> call) const {
    auto part = std::make_shared<TweenState>();
    part->calls.complete = std::move(call);
    if (state_) AddPart(state_, part, state_->duration);
    return *this;
}

// ---- Options ------------------------------------------------------------------------------------------------------

template <class Change>
static const Tween& With(const Tween& tween, Change change) {
    // On an empty or dead tween every option is silently ignored, so chains need no checks. A
    // tween that completed outside a sequence is dead too, so Restart and Rewind don't bring it
    // back.
    if (tween.IsAlive()) change(*tween.State());
    return tween;
}

static Tween SetStart(const Tween& tween, std::initializer_list<float> values) {
    return With(tween, [&](TweenState& state) {
        // Keeps Begin from reading the target's current value over this one.
        state.hasFrom = true;
        std::copy(values.begin(), values.end(), state.from);
    });
}
// Fills all four values, so one number serves for any count.
Tween Tween::From(float value) const { return SetStart(*this, {value, value, value, value}); }
Tween Tween::From(const Vector3& value) const { return SetStart(*this, {value.x, value.y, value.z}); }

Tween Tween::Delay(float seconds) const {
    return With(*this, [&](TweenState& state) {
        state.delay = std::max(seconds, 0.0f);
        // A tween without a duration has already written its end, which now has to wait for the
        // delay.
        if (seconds > 0) UndoInstant(state);
    });
}
Tween Tween::Easing(Ease ease) const {
    return With(*this, [&](TweenState& state) { state.ease = ease; });
}
Tween Tween::Unscaled(bool unscaled) const {
    return With(*this, [&](TweenState& state) { state.unscaled = unscaled; });
}
// The index is told of the new owner and its scene object, as lookups by either go through it.
Tween Tween::Owner(Ptr<const Referable> owner) const {
    return With(*this, [&](TweenState& state) {
        state.SetOwner(owner);
        owners.Add(owner, state_);
        owners.Add(state.ownerObject, state_);
    });
}
// A round trip is two cycles, so 2 trips make 4 and the last one ends at the start. Zero counts as
// one trip, a negative number is endless.
Tween Tween::ThereAndBack(int roundTrips) const {
    return Cycles(roundTrips < 0 ? -1 : std::max(roundTrips, 1) * 2, CycleKind::BackAndForth);
}
Tween Tween::Cycles(int count, CycleKind kind) const {
    return With(*this, [&](TweenState& state) {
        // Endless needs a duration. A sequence may be endless before it has one, since parts can
        // still be added.
        state.cycles = count < 0 && (state.duration > 0 || state.sequence) ? -1 : std::max(count, 1);
        state.kind = kind;
        // An even number of cycles back and forth ends at the start, so the end that was written
        // at once is replaced by the start value.
        if (state.instant && kind == CycleKind::BackAndForth && count % 2 == 0 && state.read) Write(state, 0);
    });
}
Tween Tween::OnStart(std::function<void()> call) const {
    return With(*this, [&](TweenState& state) { state.calls.start = std::move(call); });
}
Tween Tween::OnComplete(std::function<void()> call) const {
    return With(*this, [&](TweenState& state) { state.calls.complete = std::move(call); });
}

// ---- Control ------------------------------------------------------------------------------------------------------

Tween Tween::Pause() const {
    return With(*this, [](TweenState& state) { state.paused = true; });
}
Tween Tween::Play() const {
    return With(*this, [](TweenState& state) { state.paused = false; });
}
// Stays at the start until Play or Restart.
void Tween::Rewind() const {
    With(*this, [](TweenState& state) {
        Back(state);
        state.paused = true;
    });
}
void Tween::Restart(bool withDelay) const {
    With(*this, [&](TweenState& state) {
        Back(state);
        // Counts the delay as already over, so the next frame moves it.
        if (!withDelay) state.elapsed = state.delay;
        state.paused = false;
    });
}
void Tween::Complete() const {
    if (IsAlive()) Jump(*state_);
}
// The value stays where it is and no completion call comes.
void Tween::Cancel() const {
    if (state_) state_->alive = false;
}

// Turns false as soon as the target or owner is gone, even before Pass has noticed.
bool Tween::IsAlive() const { return state_ && state_->alive && !IsGone(state_->target) && !IsGone(state_->owner); }
int Tween::Id() const { return state_ ? state_->id : 0; }

// ---- Making -------------------------------------------------------------------------------------------------------

void TweenState::SetTarget(Ptr<const Referable> thing) {
    // Const is dropped because the write functions change the target. Callers can pass const
    // things for lookups and owners alike.
    target = const_cast<Referable*>(thing.Get());
    targetObject = ObjectOf(thing);
}
void TweenState::SetOwner(Ptr<const Referable> thing) {
    owner = const_cast<Referable*>(thing.Get());
    ownerObject = ObjectOf(thing);
}

// Without a duration the end is written before this returns, so the caller sees it at once. The
// start and completion calls wait for a later Pass, which leaves time to set them on the returned
// tween.
Tween StartTween(StatePtr state) {
    state->id = ++lastId;
    running.push_back(state);
    if (state->duration <= 0 && !state->sequence && !state->isCall) {
        state->duration = 0;
        // Needed although the end is written right away: a later delay or round trip has to put
        // this value back.
        if (state->read) state->read(*state, state->from);
        if (state->begin) state->begin(*state);
        Guard("a tween", [&] { Write(*state, 1); });
        state->instant = true;
    }
    return Tween(state);
}

// Without a target the result is an empty tween that ignores all options. `key` tells `read` and
// `write` which property is meant, as the functions passed here capture nothing.
Tween MakeTween(Ptr<const Referable> target, float seconds, int count, TweenState::Access read, TweenState::Set write,
                std::initializer_list<float> to, int key) {
    if (!target) return {};
    auto state = std::make_shared<TweenState>();
    state->SetTarget(target);
    state->duration = seconds;
    state->count = count;
    state->read = read;
    state->write = write;
    state->key = key;
    std::copy(to.begin(), to.end(), state->to);
    return StartTween(state);
}
}  // namespace engine

// ---- What can be moved --------------------------------------------------------------------------------------------

namespace Tweens {
using namespace engine;

namespace {
// Unchecked, so it is only for tweens made on a scene object. Pass and the sequences test that the
// target still exists before they move anything.
SceneObject& ObjectOf(TweenState& state) { return *static_cast<SceneObject*>(state.target.Get()); }
void Put(float* values, const Vector3& v) {
    values[0] = v.x;
    values[1] = v.y;
    values[2] = v.z;
}
Vector3 Take(const float* values) { return {values[0], values[1], values[2]}; }
// Relies on x, y and z lying next to each other.
float& Axis(Vector3& vector, int axis) { return (&vector.x)[axis]; }

// The four things that a scene object is moved by, whole or one axis.
enum Property { WorldPlace, LocalPlace, WorldEuler, LocalEuler, LocalSize };
Vector3 Read(const SceneObject& object, int property) {
    switch (property) {
        case WorldPlace:
            return object.Position();
        case LocalPlace:
            return object.LocalPosition();
        case WorldEuler:
            return object.Euler();
        case LocalEuler:
            return object.LocalEuler();
        default:
            return object.LocalScale();
    }
}
void Write(SceneObject& object, int property, const Vector3& value) {
    switch (property) {
        case WorldPlace:
            return object.SetPosition(value);
        case LocalPlace:
            return object.SetLocalPosition(value);
        case WorldEuler:
            return object.SetEuler(value);
        case LocalEuler:
            return object.SetLocalEuler(value);
        default:
            return object.SetLocalScale(value);
    }
}

Tween Whole(Ptr<SceneObject> object, Property property, const Vector3& to, float seconds) {
    return MakeTween(
        object, seconds, 3, [](TweenState& state, float* values) { Put(values, Read(ObjectOf(state), state.key)); },
        [](TweenState& state, const float* values) { Write(ObjectOf(state), state.key, Take(values)); },
        {to.x, to.y, to.z}, property);
}
// The key holds both property and axis: LocalEuler is 3, so its axis 1 gives 10, and 10 / 3 and 10
// % 3 give them back.
Tween OneAxis(Ptr<SceneObject> object, Property property, int axis, float to, float seconds) {
    return MakeTween(
        object, seconds, 1,
        [](TweenState& state, float* values) {
            Vector3 now = Read(ObjectOf(state), state.key / 3);
            values[0] = Axis(now, state.key % 3);
        },
        [](TweenState& state, const float* values) {
            // The other two axes are read anew at each step, so tweens on different axes of one
            // object don't undo each other.
            Vector3 now = Read(ObjectOf(state), state.key / 3);
            Axis(now, state.key % 3) = values[0];
            Write(ObjectOf(state), state.key / 3, now);
        },
        {to}, property * 3 + axis);
}

// Something that isn't made of start and end: the shape gives the values for each part of the way.
template <class Begin, class Shape>
Tween Shaped(Ptr<SceneObject> object, Property property, float seconds, Begin begin, Shape shape) {
    if (!object) return {};
    // Built by hand instead of by MakeTween, because StartTween may call `begin` and the shape at
    // once and they must be in place by then.
    auto state = std::make_shared<TweenState>();
    state->SetTarget(object);
    state->duration = seconds;
    state->count = 3;
    state->key = property;
    state->read = [](TweenState& state, float* values) { Put(values, Read(ObjectOf(state), state.key)); };
    state->write = [](TweenState& state, const float* values) { Write(ObjectOf(state), state.key, Take(values)); };
    state->begin = begin;
    state->shape = shape;
    return StartTween(state);
}

Tween Punched(Ptr<SceneObject> object, Property property, const Vector3& by, float seconds, int vibrations,
              float elasticity) {
    return Shaped(object, property, seconds, nullptr, [=](TweenState& state, float part, float* values) {
        // Always added to the start value and not to the current one, so the swings don't pile up.
        Put(values, Take(state.from) + by * PunchAt(part, vibrations, elasticity));
    });
}

Tween Shaken(Ptr<SceneObject> object, Property property, const Vector3& strength, float seconds, int vibrations,
             float randomness, bool fades) {
    auto ways = std::make_shared<std::vector<Vector3>>();  // one for each swing, the first and the last stay at home
    // Picks the swings when the tween begins. The list is shared with the shape below, which can
    // only run after this has filled it.
    auto begin = [=](TweenState&) {
        Random& random = Random::Shared();
        // 10 vibrations give 12 entries, of which the first and last stay zero, so the object
        // starts and ends at home. At least one swing is made.
        ways->assign(size_t(std::max(vibrations, 1)) + 2, Vector3());
        Vector3 way = random.OnSphere();
        for (size_t i = 1; i + 1 < ways->size(); i++) {
            float degrees = random.Range(-randomness, randomness);
            Vector3 axis = random.OnSphere();
            // Each swing goes against the one before, bent by up to `randomness` degrees. With 0
            // it goes straight to and fro.
            way = Quaternion::AngleAxis(degrees, axis) * -way;
            // Of 12 entries the first swing keeps about 0.92 of the strength and the tenth about
            // 0.17.
            float left = fades ? 1 - float(i) / float(ways->size()) : 1;
            (*ways)[i] = way * strength * left;
        }
    };
    return Shaped(object, property, seconds, begin, [=](TweenState& state, float part, float* values) {
        float at = Clamp01(part) * float(ways->size() - 1);
        // With 12 entries, part 0.5 is at 5.5, midway between entries 5 and 6. At part 1 the limit
        // keeps the pair at 10 and 11, so the entry after it is still inside the list.
        size_t swing = std::min(size_t(at), ways->size() - 2);
        Put(values, Take(state.from) + Lerp((*ways)[swing], (*ways)[swing + 1], at - float(swing)));
    });
}

// A turn from where the object stands when it begins.
Tween Turned(Ptr<SceneObject> object, float seconds, bool world, std::function<Quaternion(float)> turn) {
    auto start = std::make_shared<Quaternion>();
    // Made with a duration of 1 and no shape, since a duration of 0 would have StartTween write
    // before the functions for quaternions are set. The real duration follows below.
    Tween tween = Shaped(
        object, world ? WorldEuler : LocalEuler, 1,
        [=](TweenState& state) { *start = world ? ObjectOf(state).Rotation() : ObjectOf(state).LocalRotation(); },
        nullptr);
    if (!tween.State()) return tween;
    TweenState& state = *tween.State();
    state.duration = std::max(seconds, 0.0f);
    state.shape = [=](TweenState&, float part, float* values) {
        // Multiplied from the left the turn goes around the world's axes, from the right around
        // the object's own.
        Quaternion now = world ? turn(part) * *start : *start * turn(part);
        values[0] = now.x, values[1] = now.y, values[2] = now.z, values[3] = now.w;
    };
    state.write = [](TweenState& state, const float* values) {
        Quaternion now = Quaternion{values[0], values[1], values[2], values[3]}.Normalized();
        if (state.key == WorldEuler)
            ObjectOf(state).SetRotation(now);
        else
            ObjectOf(state).SetLocalRotation(now);
    };
    // Does by hand what StartTween does for a tween without a duration, now that shape and write
    // are in place.
    if (seconds <= 0) {
        state.begin(state);
        state.instant = true;
        float values[4];
        state.shape(state, 1, values);
        state.write(state, values);
    }
    return tween;
}

// The two adding kinds choose between world and local axes themselves and don't look at the
// property.
Tween Rotated(Ptr<SceneObject> object, Property property, const Vector3& degrees, float seconds, TurnKind kind) {
    if (kind == TurnKind::AddOnWorldAxes || kind == TurnKind::AddOnLocalAxes)
        return Turned(object, seconds, kind == TurnKind::AddOnWorldAxes,
                      [=](float part) { return Quaternion::Euler(degrees * part); });
    Tween tween = Whole(object, property, degrees, seconds);
    if (kind == TurnKind::Shortest && tween.State())
        tween.State()->begin = [](TweenState& state) {
            // Moves the end to the nearest equal angle. From 350 to 10 with a difference of 20 the
            // end becomes 370, so it turns 20 degrees on and not 340 back. This needs the start
            // value, so it can't be done before the tween begins.
            for (int i = 0; i < 3; i++) state.to[i] = state.from[i] + AngleDifference(state.from[i], state.to[i]);
        };
    return tween;
}
// The same shift of the end as for the shortest turn, for one local axis.
Tween RotatedAxis(Ptr<SceneObject> object, int axis, float degrees, float seconds) {
    Tween tween = OneAxis(object, LocalEuler, axis, degrees, seconds);
    if (tween.State())
        tween.State()->begin = [](TweenState& state) {
            state.to[0] = state.from[0] + AngleDifference(state.from[0], state.to[0]);
        };
    return tween;
}
}  // namespace

Tween Move(Ptr<SceneObject> object, const Vector3& to, float seconds) { return Whole(object, WorldPlace, to, seconds); }
Tween MoveX(Ptr<SceneObject> object, float to, float seconds) { return OneAxis(object, WorldPlace, 0, to, seconds); }
Tween MoveY(Ptr<SceneObject> object, float to, float seconds) { return OneAxis(object, WorldPlace, 1, to, seconds); }
Tween MoveZ(Ptr<SceneObject> object, float to, float seconds) { return OneAxis(object, WorldPlace, 2, to, seconds); }
Tween MoveLocal(Ptr<SceneObject> object, const Vector3& to, float seconds) {
    return Whole(object, LocalPlace, to, seconds);
}
Tween MoveLocalX(Ptr<SceneObject> object, float to, float seconds) {
    return OneAxis(object, LocalPlace, 0, to, seconds);
}
Tween MoveLocalY(Ptr<SceneObject> object, float to, float seconds) {
    return OneAxis(object, LocalPlace, 1, to, seconds);
}
Tween MoveLocalZ(Ptr<SceneObject> object, float to, float seconds) {
    return OneAxis(object, LocalPlace, 2, to, seconds);
}

Tween MoveAlong(Ptr<SceneObject> object, const MotionPath& path, float seconds, bool local, PathFacing facing) {
    // A copy that the tween keeps, so the caller's path needn't live on.
    auto shared = std::make_shared<MotionPath>(path);
    return Shaped(object, local ? LocalPlace : WorldPlace, seconds, nullptr,
                  [=](TweenState& state, float part, float* values) {
                      Put(values, shared->At(part));
                      Vector3 way = shared->Direction(part);
                      // Without a direction there is no way to face, so the rotation stays as it
                      // was.
                      if (facing == PathFacing::Keep || way == Vector3()) return;
                      Quaternion look = Quaternion::Look(way);
                      // Turns around z only, so that the object's x axis points along the way:
                      // straight up gives 90 degrees.
                      if (facing == PathFacing::TopDown)
                          look = Quaternion::Euler(0, 0, std::atan2(way.y, way.x) * RadiansToDegrees);
                      // Flips around y when heading left. Straight up or down counts as heading
                      // right.
                      if (facing == PathFacing::SideOn) look = Quaternion::Euler(0, way.x < 0 ? 180 : 0, 0);
                      // Set right here, as the values handed to `write` carry only the position.
                      if (local)
                          ObjectOf(state).SetLocalRotation(look);
                      else
                          ObjectOf(state).SetRotation(look);
                  });
}

Tween Rotate(Ptr<SceneObject> object, const Vector3& degrees, float seconds, TurnKind kind) {
    return Rotated(object, WorldEuler, degrees, seconds, kind);
}
Tween RotateLocal(Ptr<SceneObject> object, const Vector3& degrees, float seconds, TurnKind kind) {
    return Rotated(object, LocalEuler, degrees, seconds, kind);
}
Tween RotateY(Ptr<SceneObject> object, float degrees, float seconds) {
    return RotatedAxis(object, 1, degrees, seconds);
}
Tween RotateZ(Ptr<SceneObject> object, float degrees, float seconds) {
    return RotatedAxis(object, 2, degrees, seconds);
}
Tween Turn(Ptr<SceneObject> object, const Vector3& axis, float degrees, float seconds, bool worldAxis) {
    return Turned(object, seconds, worldAxis, [=](float part) { return Quaternion::AngleAxis(degrees * part, axis); });
}

Tween Scale(Ptr<SceneObject> object, const Vector3& to, float seconds) { return Whole(object, LocalSize, to, seconds); }
Tween Scale(Ptr<SceneObject> object, float to, float seconds) {
    return Whole(object, LocalSize, Vector3{to, to, to}, seconds);
}
Tween ScaleX(Ptr<SceneObject> object, float to, float seconds) { return OneAxis(object, LocalSize, 0, to, seconds); }
Tween ScaleY(Ptr<SceneObject> object, float to, float seconds) { return OneAxis(object, LocalSize, 1, to, seconds); }

Tween PunchScale(Ptr<SceneObject> object, const Vector3& by, float seconds, int vibrations, float elasticity) {
    return Punched(object, LocalSize, by, seconds, vibrations, elasticity);
}
Tween PunchPosition(Ptr<SceneObject> object, const Vector3& by, float seconds, int vibrations, float elasticity) {
    return Punched(object, LocalPlace, by, seconds, vibrations, elasticity);
}
Tween ShakeScale(Ptr<SceneObject> object, const Vector3& strength, float seconds, int vibrations, float randomness,
                 bool fades) {
    return Shaken(object, LocalSize, strength, seconds, vibrations, randomness, fades);
}
Tween ShakePosition(Ptr<SceneObject> object, const Vector3& strength, float seconds, int vibrations, float randomness,
                    bool fades) {
    return Shaken(object, LocalPlace, strength, seconds, vibrations, randomness, fades);
}
Tween ShakeRotation(Ptr<SceneObject> object, const Vector3& strength, float seconds, int vibrations, float randomness,
                    bool fades) {
    return Shaken(object, LocalEuler, strength, seconds, vibrations, randomness, fades);
}

// The property's name is looked up once, and the id travels as the key.
Tween MaterialFloat(Ptr<Material> material, const std::string& property, float to, float seconds) {
    return MakeTween(
        material, seconds, 1,
        [](TweenState& state, float* values) {
            values[0] = static_cast<Material*>(state.target.Get())->GetFloat(state.key);
        },
        [](TweenState& state, const float* values) {
            static_cast<Material*>(state.target.Get())->SetFloat(state.key, values[0]);
        },
        {to}, PropertyId(property));
}
Tween MaterialColor(Ptr<Material> material, const std::string& property, const Color& to, float seconds) {
    return MakeTween(
        material, seconds, 4,
        [](TweenState& state, float* values) {
            Color now = static_cast<Material*>(state.target.Get())->GetColor(state.key);
            // Copies the four channels in one go, which relies on r, g, b and a lying next to each
            // other.
            std::copy(&now.r, &now.r + 4, values);
        },
        [](TweenState& state, const float* values) {
            static_cast<Material*>(state.target.Get())
                ->SetColor(state.key, {values[0], values[1], values[2], values[3]});
        },
        {to.r, to.g, to.b, to.a}, PropertyId(property));
}
Tween Volume(Ptr<AudioSource> source, float to, float seconds) {
    return MakeTween(
        source, seconds, 1,
        [](TweenState& state, float* values) { values[0] = static_cast<AudioSource*>(state.target.Get())->volume; },
        [](TweenState& state, const float* values) {
            static_cast<AudioSource*>(state.target.Get())->volume = values[0];
        },
        {to});
}

// There is no target to read from, so the start is given. It runs until its end, a cancel or the
// loss of an owner. Without a duration the step gets the end value before this returns.
static Tween FreeValue(float seconds, int count, std::initializer_list<float> from, std::initializer_list<float> to,
                       std::function<void(const float*)> step) {
    auto state = std::make_shared<TweenState>();
    state->duration = seconds;
    state->count = count;
    state->hasFrom = true;
    state->value = std::move(step);
    state->write = [](TweenState& state, const float* values) {
        Guard("a tween's step", [&] { state.value(values); });
    };
    std::copy(from.begin(), from.end(), state->from);
    std::copy(to.begin(), to.end(), state->to);
    return StartTween(state);
}
Tween Value(float from, float to, float seconds, std::function<void(float)> step) {
    return FreeValue(seconds, 1, {from}, {to}, [step = std::move(step)](const float* v) { step(v[0]); });
}
Tween Value(Vector2 from, Vector2 to, float seconds, std::function<void(Vector2)> step) {
    return FreeValue(seconds, 2, {from.x, from.y}, {to.x, to.y}, [step = std::move(step)](const float* v) {
        step({v[0], v[1]});
    });
}
Tween Value(const Color& from, const Color& to, float seconds, std::function<void(const Color&)> step) {
    return FreeValue(seconds, 4, {from.r, from.g, from.b, from.a}, {to.r, to.g, to.b, to.a},
                     [step = std::move(step)](const float* v) {
                         step({v[0], v[1], v[2], v[3]});
                     });
}

Tween Sequence() {
    auto state = std::make_shared<TweenState>();
    state->sequence = std::make_shared<TweenSequence>();
    return StartTween(state);
}

// ---- Delayed calls, and all that belong to something --------------------------------------------------------------

int After(float seconds, std::function<void()> call, bool unscaled) {
    return After(seconds, nullptr, std::move(call), unscaled);
}
// A call is a state that has only a delay and a completion. It fires from Pass, not from in here,
// even after 0 seconds. If the owner is gone by then the call is dropped.
int After(float seconds, Ptr<const Referable> owner, std::function<void()> call, bool unscaled) {
    auto state = std::make_shared<TweenState>();
    state->isCall = true;
    state->delay = std::max(seconds, 0.0f);
    state->unscaled = unscaled;
    if (owner) state->SetOwner(owner);
    state->calls.complete = std::move(call);
    return StartTween(state).Id();
}

// Also stops delayed calls and single parts inside sequences. A sequence that doesn't belong to it
// goes on with its other parts.
void Cancel(Ptr<const Referable> of) {
    WalkOf(of, [&](TweenState& state) {
        if (BelongsTo(state, of)) state.alive = false;
    });
}
// Narrower than Cancel: owners don't count, and neither do tweens on components of a given object.
void CancelTarget(Ptr<const Referable> target) {
    WalkOf(target, [&](TweenState& state) {
        if (target && state.target.Get() == target) state.alive = false;
    });
}
void Cancel(int id) {
    for (auto& state : running)
        if (id > 0 && state->id == id) state->alive = false;
}
// Only marks them, since this may be called from a callback while Pass walks the list. Parts stop
// because their sequence does.
void CancelAll() {
    for (auto& state : running) state->alive = false;
}
void Complete(Ptr<const Referable> of) {
    auto now = running;  // completions start and cancel others
    // Delayed calls are left to their time, and parts are left to their sequence.
    for (auto& state : now)
        if (!state->isCall && !state->inSequence && BelongsTo(*state, of)) Jump(*state);
}
bool IsTweening(Ptr<const Referable> of) {
    bool found = false;
    // Finished parts stay alive in their sequence, so being alive alone wouldn't mean that
    // something still moves.
    WalkOf(of, [&](TweenState& state) { found |= !state.isCall && !state.finished && BelongsTo(state, of); });
    return found;
}
bool IsWaiting(int id) {
    return id > 0 && std::any_of(running.begin(), running.end(),
                                 [&](auto& state) { return state->id == id && Tween(state).IsAlive(); });
}
int Count() {
    return int(std::count_if(running.begin(), running.end(),
                             [](auto& state) { return !state->isCall && Tween(state).IsAlive(); }));
}
}  // namespace Tweens

using engine::CycleKind;
using engine::PathFacing;
using engine::TurnKind;
ENUM(CycleKind, Restart, BackAndForth, Incremental)
ENUM(TurnKind, Shortest, AsGiven, AddOnWorldAxes, AddOnLocalAxes)
ENUM(PathFacing, Keep, Forward, TopDown, SideOn)

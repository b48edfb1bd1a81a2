#pragma once
#include <functional>
#include <string>

#include "base/Event.h"
#include "base/ForEach.h"

// Runs once, before main: `AT_START { App::AddStep(…); };`
#define AT_START static const engine::AtStart JOIN_NAMES(atStart_, __COUNTER__) = []

namespace engine {
struct AtStart {
    template <class Body>
    AtStart(Body body) {
        body();
    }
};

// The steps of one frame, in their order. A service hooks itself into one with App::AddStep; the scene core has its
// own places between them:
//   Input, Completions, fixed ticks (each: hooks, FixedTick), first-frame hooks, updates, Tweens, Animators, routines,
//   late updates, Particles, removal of destroyed objects, Layout, Drawing, end-of-frame routines, FrameEnd
enum class FrameStep { Input, Completions, FixedTick, Tweens, Animators, Particles, Layout, Drawing, FrameEnd, Count };

// Holds the loop to the target frame rate. A frame that waited for the screen already isn't held up again.
class FramePace {
public:
    double Rest(double now);  // seconds to sleep, behind a frame that ended now

private:
    double due_ = 0;
};

// The running program: its frame loop and the events of its life.
class App {
public:
    static void AddStep(FrameStep step, std::function<void()> service);

    // One whole frame that lasts that many seconds.
    static void Step(float seconds = 1 / 60.0f);
    // Frames for that long, each of 1/60 s: how tests let time pass.
    static void StepFor(float seconds);
    // Frames in real time at the target frame rate until Quit().
    static void Run();
    static void Quit();  // raises OnQuitting at the end of this frame
    static bool IsQuitting();
    static bool IsRunning();  // false before the first frame and after the last

    // Ends every scene object, routine and waiting call, and puts static state back (see Session). For tests, and at
    // the end of the program. A restart of the game loads the first scene again.
    static void Reset();

    static Event<bool> OnFocus;
    static Event<bool> OnPause;  // true: the program goes to the background
    static Event<> OnQuitting;
    static Event<> OnScreenChanged;  // size or orientation

    static void SetPaused(bool paused);
    static void SetFocus(bool focus);
};
}  // namespace engine

/*
 * Drives the program frame by frame. Run() measures real time and hands each frame's length to
 * Step(), which walks services, component hooks and routines in a fixed order. Services wait in
 * one list per FrameStep. Quit() merely sets a flag, so the frame under way still finishes and
 * raises OnQuitting at its end.
 */
#include "engine/scene/App.h"

#include <chrono>
#include <thread>
#include <vector>

#include "base/Guard.h"
#include "base/MainThread.h"
#include "base/Session.h"
#include "engine/platform/Device.h"
#include "engine/scene/Frames.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"

namespace engine {
namespace {
bool running, quitting, paused;

// A local static is built at its first use, so AT_START bodies in other files can add services
// before main, whatever order the files are initialised in.
std::vector<std::function<void()>>& Services(FrameStep step) {
    static std::vector<std::function<void()>> services[int(FrameStep::Count)];
    return services[int(step)];
}

void RunServices(FrameStep step) {
    for (auto& service : Services(step)) Guard("a frame service", service);
}
}  // namespace

Event<bool> App::OnFocus;
Event<bool> App::OnPause;
Event<> App::OnQuitting;
Event<> App::OnScreenChanged;

void App::AddStep(FrameStep step, std::function<void()> service) { Services(step).push_back(std::move(service)); }

void App::Step(float seconds) {
    running = true;
    Time::BeginFrame(seconds);
    RunServices(FrameStep::Input);
    MainThread::RunPosted();
    Scenes::Advance();
    RunServices(FrameStep::Completions);
    while (Time::BeginFixedTick()) {
        Frames::Run(Frames::FixedTick, &Component::OnFixedTick);
        RunServices(FrameStep::FixedTick);
        Routines::RunFixedPass();
    }
    Time::EndFixedTicks();
    Frames::RunFirstFrames();
    Frames::Run(Frames::Frame, &Component::OnFrame);
    RunServices(FrameStep::Tweens);
    RunServices(FrameStep::Animators);
    Routines::RunFramePass();
    Frames::Run(Frames::LateFrame, &Component::OnLateFrame);
    RunServices(FrameStep::Particles);
    Frames::RemoveEnded();
    RunServices(FrameStep::Layout);
    // With Device::runInBackground a paused program still steps; it just doesn't draw.
    if (!paused) RunServices(FrameStep::Drawing);
    Routines::RunEndPass();
    RunServices(FrameStep::FrameEnd);
    if (quitting && running) {
        running = false;
        OnQuitting.Raise();
    }
}

void App::StepFor(float seconds) {
    // Rounds to whole frames: 0.33 s gives 19.8 + 0.5, cut to 20 frames.
    for (int frames = int(seconds * 60 + 0.5f); frames > 0; frames--) Step();
}

void App::Run() {
    using Seconds = std::chrono::duration<double>;
    double begin = Time::RealNow(), last = begin;
    FramePace pace;
    while (!quitting) {
        if (paused && !Device::runInBackground) {
            RunServices(FrameStep::Input);  // the system tells when it goes on
            std::this_thread::sleep_for(Seconds(0.05));
            continue;
        }
        double start = Time::RealNow();
        Step(float(start - last));
        last = start;
        std::this_thread::sleep_for(Seconds(pace.Rest(Time::RealNow() - begin)));
    }
}

// At 50 frames a second the period is 0.02. A first frame that ends at 0.005 rests 0.015. If the
// next ends at 0.05, behind its due time of 0.04, it gets no rest and due_ moves to 0.05, so that
// lost time isn't caught up by a burst of short frames.
double FramePace::Rest(double now) {
    double period = 1.0 / Time::TargetFrameRate();
    due_ += period;
    double rest = due_ - now;
    if (rest > 0.002 && rest <= period) return rest;
    due_ = now;
    return 0;
}

void App::Quit() { quitting = true; }
bool App::IsQuitting() { return quitting; }
bool App::IsRunning() { return running; }

// The order matters: RemoveEnded() runs the last hooks of what EndAll() ended, and Forget() comes
// behind it so that calls posted by those hooks are dropped too.
void App::Reset() {
    Routines::StopAll();
    Scenes::EndAll();
    Frames::RemoveEnded();
    MainThread::Forget();
    AnySession::Reset(true);
    Time::Reset();
    quitting = paused = false;
}

void App::SetPaused(bool background) {
    paused = background;
    OnPause.Raise(background);
}
void App::SetFocus(bool focus) { OnFocus.Raise(focus); }
}  // namespace engine

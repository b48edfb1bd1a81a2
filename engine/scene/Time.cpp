#include "engine/scene/Time.h"

#include <algorithm>
#include <ctime>

namespace engine {
namespace {
constexpr int mostTicks = 14;  // a frame catches up no more than these

float delta, unscaledDelta, smoothDelta;
double now, unscaledNow;
float scale = 1;
double tickDebt;
int frameCount, tickCount, ticksThisFrame;
bool inTick;
int targetFrameRate = 60;
}  // namespace

void Time::BeginFrame(double seconds) {
    frameCount++;
    unscaledDelta = float(std::max(seconds, 0.0));  // a clock: minutes in another app count, too
    // Nothing that moves runs ahead of the ticks after a long frame, such as one that loaded much.
    delta = std::min(unscaledDelta, float(mostTicks * double(FixedStep))) * scale;
    smoothDelta = frameCount == 1 ? delta : smoothDelta + (delta - smoothDelta) * 0.2f;
    now += delta;
    unscaledNow += unscaledDelta;
    tickDebt += delta;
    ticksThisFrame = 0;
}

bool Time::BeginFixedTick() {
    if (tickDebt < FixedStep - 1e-9 || ticksThisFrame == mostTicks) return false;
    tickDebt -= FixedStep;
    ticksThisFrame++;
    tickCount++;
    inTick = true;
    return true;
}

void Time::EndFixedTicks() {
    inTick = false;
    if (ticksThisFrame == mostTicks) tickDebt = std::min(tickDebt, double(FixedStep));
}

void Time::Reset() {
    tickDebt = 0;
    scale = 1;
    inTick = false;
}

float Time::Delta() { return inTick ? FixedStep : delta; }
float Time::UnscaledDelta() { return unscaledDelta; }
float Time::SmoothDelta() { return smoothDelta; }
float Time::Now() { return float(now); }
double Time::PreciseNow() { return now; }
float Time::UnscaledNow() { return float(unscaledNow); }
double Time::PreciseUnscaledNow() { return unscaledNow; }
// The usual clocks stand still while a phone sleeps.
static double SinceBoot() {
    timespec time;
    clock_gettime(CLOCK_BOOTTIME, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}
double Time::RealNow() {
    static const double start = SinceBoot();
    return SinceBoot() - start;
}
int Time::FrameCount() { return frameCount; }
int Time::FixedTickCount() { return tickCount; }
float Time::Scale() { return scale; }
void Time::SetScale(float value) { scale = std::max(value, 0.0f); }
int Time::TargetFrameRate() { return targetFrameRate; }
void Time::SetTargetFrameRate(int frames) { targetFrameRate = frames > 0 ? frames : 60; }
}  // namespace engine

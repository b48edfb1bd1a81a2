#pragma once
#include <cstdint>

namespace engine {
// The engine's clocks, one value each all through a frame. Tests step them by hand (App::Step) and never sleep.
struct Time {
    static constexpr float FixedStep = 0.02f;  // seconds of scaled time between two fixed ticks

    static float Delta();  // scaled seconds of this frame; inside a fixed tick: FixedStep
    static float UnscaledDelta();
    static float SmoothDelta();  // scaled, over the last frames
    static float Now();          // scaled seconds since the start
    static double PreciseNow();
    static float UnscaledNow();
    static double PreciseUnscaledNow();
    static double RealNow();  // runs on inside a frame
    static int FrameCount();
    static int FixedTickCount();

    static float Scale();  // 0 stops fixed ticks, scaled waits and scaled tweens
    static void SetScale(float scale);
    static int TargetFrameRate();
    static void SetTargetFrameRate(int frames);

private:
    friend class App;
    static void BeginFrame(double seconds);
    static bool BeginFixedTick();  // false when none is due
    static void EndFixedTicks();
    static void Reset();
};
}  // namespace engine

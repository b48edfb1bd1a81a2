#include <benchmark/benchmark.h>

#include "game/combat/presentation/ShownBattle.h"

// The whole game around a battle of 300 units that nobody can kill, without drawing: one frame, in milliseconds.
static void FrameOfABattle(benchmark::State& state) {
    Log::SetPrinted(Log::Level::Error);
    {
        auto battle = ShownBattle::Crowd();
        int first = battle->Field().Step();
        for (auto _ : state) App::Step();
        state.counters["steps"] =
            benchmark::Counter(battle->Field().Step() - first, benchmark::Counter::kAvgIterations);
    }
    state.counters["aim_ms"] = 8;
    App::Reset();
}
BENCHMARK(FrameOfABattle)->Unit(benchmark::kMillisecond);

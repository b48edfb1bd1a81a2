#include <benchmark/benchmark.h>

#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/sim/objects/CsObject.h"

// The whole game around a battle of 300 units that nobody can kill, without drawing: one frame, in milliseconds.
static void FrameOfABattle(benchmark::State& state) {
    Log::SetPrinted(Log::Level::Error);
    {
        auto scenario = ShownBattle::Scenario("citadel", "horde");
        for (auto& unit : scenario->other.state->units) unit.amount *= 2;
        ShownBattle battle(scenario);
        int count = 0;
        while (count < 300 && battle.IsRunning()) {
            battle.Wait(0.2f);
            count = 0;
            for (auto* unit : battle.Field().Units()) {
                if (!unit->immortal) unit->immortal.Add();
                count += unit->IsAlive();
            }
        }
        int first = battle.Field().Step();
        for (auto _ : state) App::Step();
        state.counters["units"] = count;
        state.counters["steps"] = benchmark::Counter(battle.Field().Step() - first, benchmark::Counter::kAvgIterations);
    }
    state.counters["aim_ms"] = 8;
    App::Reset();
}
BENCHMARK(FrameOfABattle)->Unit(benchmark::kMillisecond);

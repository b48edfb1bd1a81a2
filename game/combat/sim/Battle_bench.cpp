/*
 * Measures how fast a large battle is simulated, and sets the time against a plain loop over the
 * same objects. One battle is played through to prepare the scenario, then the timed loop runs all
 * its steps again and again. The paths are relative, so the program must start where the content
 * directory lies.
 */
#include <benchmark/benchmark.h>

#include <chrono>

#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/RecordedBattles.h"

// A large battle: 200 attackers against a fortress of 300 buildings, walls and traps.
static Shared<CSimulationScenario> LargeBattle() {
    CombatConfiguration::Load("content/config");
    Shared<CSimulationScenario> scenario = RecordedBattles("content/battles").Scenario("citadel", "horde");
    CombatInstance combat(scenario);
    combat.Logic->ResetField();
    AutoPlayer player(*combat.Logic, 1);
    // The player acts before each step, the first one included.
    do player.Play();
    while (combat.Logic->RunNextStep());
    return scenario;
}

// What a simulation can't do without: looking at every living object once a step.
static double BareLoopSeconds(const CSimulationLogic& logic) {
    std::vector<const CsObject*> objects(logic.Buildings().begin(), logic.Buildings().end());
    for (const CsUnit* unit : logic.Units()) objects.push_back(unit);
    for (const CsUnit* unit : logic.Defenders()) objects.push_back(unit);
    // The list is built before the clock starts, so only the loop is timed.
    auto start = std::chrono::steady_clock::now();
    int sum = 0;
    for (int step = logic.Step(); step > 0; --step)
        for (const CsObject* object : objects)
            if (object->hp >= 0) sum += object->nextAttack;
    // Without a use of the sum the compiler could drop the whole loop.
    benchmark::DoNotOptimize(sum);
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

static void LargeBattle(benchmark::State& state) {
    CombatInstance combat(LargeBattle());
    auto start = std::chrono::steady_clock::now();
    for (auto _ : state) combat.Logic->RunAllSteps();
    double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    double battles = static_cast<double>(state.iterations());
    state.counters["battles/s"] = battles / seconds;
    state.counters["seconds_of_game"] = combat.Logic->Step() / 50.0;
    // Time per battle over that of the bare loop: 0.05 seconds against 0.001 gives 50.
    state.counters["times_bare_loop"] = seconds / battles / BareLoopSeconds(*combat.Logic);
}
BENCHMARK(LargeBattle)->Unit(benchmark::kMillisecond);

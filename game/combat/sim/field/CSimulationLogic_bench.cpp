/*
 * Times battles with Google Benchmark. Each benchmark first sets up the same battle outside the
 * timed loop, then times one thing: replaying it whole, rebuilding its field, or a bare walk over
 * its objects. The units are deployed once after the start, and the replays take them from the
 * recorded actions.
 */
#include <benchmark/benchmark.h>

#include "game/combat/sim/TestBattle.h"

// A large battle: 200 attackers against 300 buildings and walls, three minutes of game time. The second number is
// the time of a loop that only touches every living object once a step.
static void FillLargeBattle(TestBattle& battle) {
    battle.Building(5000, 4, 200000);
    battle.Building(5200, 3, 20000);
    battle.Building(5300, 3, 15000, R"("attackSpeed":1,"rangeMax":8)", R"("damage":20)");
    battle.Building(5305, 1, 4000);
    battle.Unit(9002, 900, 40, 1);
    battle.Unit(9000, 500, 30, 4);
    battle.Unit(7004, 700, 30, 4);
    battle.Place(5000, {21, 21});
    int walls = 0, others = 0;
    for (int ring : {5, 9, 13})
        for (int i = -ring; i <= ring; ++i)
            for (int2 cell : {int2(i, -ring), int2(i, ring), int2(-ring, i), int2(ring, i)})
                if (std::abs(i) < ring || cell.x == i) {
                    // Rings 5 and 9 use up 116 of the 200 walls, which leaves 84 for ring 13, so
                    // the outer ring stays open.
                    if (walls < 200) battle.Place(5305, cell + 22);
                    ++walls;
                }
    // Ten by ten places, capped at 99, so that 5000 and the walls bring the sum to 300.
    for (int x = 8; x < 38 && others < 99; x += 3)
        for (int y = 8; y < 38 && others < 99; y += 3) battle.Place(++others % 3 == 0 ? 5300 : 5200, {x, y});
    battle.Army(9002, 120).Army(9000, 60).Army(7004, 20);
    battle.Start();
    auto deploy = [&](int id, int count) {
        for (int i = 0; i < count; ++i) {
            // Spreads the units along the four edges in turn: number 5 of 120 gets 5 * 4500 / 120
            // = 187 and side 1, thus {50, 187}.
            int at = i * 4500 / count;
            int2 sides[] = {{at, 50}, {50, at}, {at, 4450}, {4450, at}};
            battle.Deploy(id, sides[i % 4]);
        }
    };
    deploy(9002, 120);
    deploy(9000, 60);
    deploy(7004, 20);
}

static void LargeBattle(benchmark::State& state) {
    TestBattle battle;
    FillLargeBattle(battle);
    for (auto _ : state) battle.Field().RunAllSteps();
    auto& results = *battle.combat->Results;
    state.counters["battles/s"] =
        benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
    state.counters["buildings"] = static_cast<double>(battle.Field().Buildings().size());
    state.counters["steps"] = battle.Field().Step();
    // A change that is only meant to make the battle faster must leave this hash as it is.
    state.SetLabel(results.GetCombatHash());
    state.counters["percent"] = results.totalDamage;
    state.counters["alive"] = battle.Field().Units().CountOf([](CsUnit* unit) { return unit->IsAlive(); });
}
BENCHMARK(LargeBattle)->Unit(benchmark::kMillisecond);

static void BuildingTheField(benchmark::State& state) {
    TestBattle battle;
    FillLargeBattle(battle);
    for (auto _ : state) battle.Field().ResetField();
}
BENCHMARK(BuildingTheField)->Unit(benchmark::kMillisecond);

static void TouchingEveryObject(benchmark::State& state) {
    TestBattle battle;
    FillLargeBattle(battle);
    // Deployed units enter the field some steps later, so without these steps the list below would
    // lack them.
    battle.Run(10);
    auto objects = battle.Field().GetObjects(TeamType::Enemy);
    for (CsUnit* unit : battle.Field().Units()) objects.Add(unit);
    for (auto _ : state)
        for (int step = 0; step < 9000; ++step)
            for (CsObject* object : objects)
                if (object->hp > 0) benchmark::DoNotOptimize(object->nextAttack);
}
BENCHMARK(TouchingEveryObject)->Unit(benchmark::kMillisecond);

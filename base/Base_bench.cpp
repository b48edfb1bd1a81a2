/*
 * Times the project's own pieces against a plain or well-known counterpart doing the same work:
 * Event::Raise against direct calls, Json::Parse against nlohmann's parser. Each benchmark
 * prepares its data first and hands CompareTimes two bodies, so the preparation stays out of them.
 */
#include <nlohmann/json.hpp>

#include "base/Base.h"
#include "base/Ratio_bench.h"

namespace {
struct Listener {
    int heard = 0;
    [[gnu::noinline]] void Hear(int value) { heard += value; }  // a call, not its inlined body
};

// Raising an event to 100 listeners against calling them.
void EventTo100Listeners(benchmark::State& state) {
    std::vector<Listener> listeners(100);
    Event<int> event;
    for (auto& listener : listeners) event.Add(&listener, &Listener::Hear);
    CompareTimes(
        state, 5,
        [&] {
            // Both bodies make 100 times 100 calls, so they differ only in how a listener is
            // reached.
            for (int i = 0; i < 100; i++) event.Raise(i);
        },
        [&] {
            for (int i = 0; i < 100; i++)
                for (auto& listener : listeners) listener.Hear(i);
        });
}
BENCHMARK(EventTo100Listeners)->Unit(benchmark::kMicrosecond);

// A home document of about 5 MB, as the server sends it.
std::string HomeDocument() {
    // A fixed seed gives the same levels and times on each run, so results can be compared.
    Random random(7);
    Json buildings = Json::List();
    for (int i = 0; i < 28500; i++) {
        int level = random.Range(1, 30);
        int64_t time = 1700000000000 + random.Range(0, 1000000000);
        buildings.Add(Json::Object("id", "b" + ToText(i), "building_type", 5000 + i % 400, "level", level, "finished",
                                   time, "position", Json::Object("x", i % 46, "y", i / 46, "rotation", 90.5), "active",
                                   i % 3 == 0, "owner", nullptr, "name", "Stützpunkt \"" + ToText(i) + "\"\n"));
    }
    return Json::Object("success", true, "buildings", buildings).Write();
}

void ReadingJson(benchmark::State& state) {
    std::string text = HomeDocument();
    // Using the count keeps the compiler from dropping a parse whose result nobody reads.
    CompareTimes(
        state, 1, [&] { benchmark::DoNotOptimize(Json::Parse(text).Count()); },
        [&] { benchmark::DoNotOptimize(nlohmann::json::parse(text).size()); });
    state.counters["MB"] = double(text.size()) / 1e6;
}
BENCHMARK(ReadingJson)->Unit(benchmark::kMillisecond);
}  // namespace

/*
 * Measures how long the stored configuration takes to be read and handed to the databases, which
 * are loaded before the loop so that their own loading is not counted.
 */
#include <benchmark/benchmark.h>

#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/Database.h"

// All configuration, as every start reads it; the processor's seconds.
static void ReadingAllConfiguration(benchmark::State& state) {
    // Printing inside the loop would be timed too.
    Log::SetPrinted(Log::Level::Error);
    Templates::Make("data/Database");
    Database::Instance->LoadNow();
    auto files = SceneObject::MakeWith<NetworkFiles>("files");
    files->pathToData = "content/config/";
    for (auto _ : state) {
        files->ProcessRequiredConfigurationFiles();
        files->OnDatabaseReady();
    }
    state.counters["aim"] = 0.3;
    App::Reset();
}
BENCHMARK(ReadingAllConfiguration)->Unit(benchmark::kSecond);

#include <benchmark/benchmark.h>

#include "game/ui/InterfaceScene.h"

// A window with 60 tiles, from its sample until everything in it has its place.
static void OpeningAFullWindow(benchmark::State& state) {
    Log::SetPrinted(Log::Level::Error);
    {
        InterfaceScene scene;
        Json tile =
            Json::Parse(R"({ "Tile": "tile", "look": "rare", "picture": "models/rifle", "level": { "says": "7" },
                                     "amount": { "says": "12" }, "news": { "says": "!" }, "chosen": true, "done": true })");
        Json tiles = Json::List();
        for (int i = 0; i < 60; i++) tiles.Add(tile);
        Json rows = Json::List();
        rows.Add(Json::Object("cell", 180, "grid", tiles));
        auto sample = engine::Templates::Build(Json::Object("Window", true, "column", rows), "bench");
        Ptr<SceneObject> parent = scene.root->FindBelow("PopupParent");
        for (auto _ : state) {
            Ref<SceneObject> window = sample->Copy(parent);
            App::Step();
            state.PauseTiming();
            window->Destroy();
            App::Step();
            state.ResumeTiming();
        }
    }
    state.counters["aim_ms"] = 33 / 4.0;  // two frames of a phone, which is four times as slow
    App::Reset();
}
BENCHMARK(OpeningAFullWindow)->Unit(benchmark::kMillisecond);

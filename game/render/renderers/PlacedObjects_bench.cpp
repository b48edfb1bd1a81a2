#include <benchmark/benchmark.h>

#include "game/data/definitions/BuildingData.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/world/TestHome.h"

// The whole game around a full base, without drawing: one frame, in milliseconds.
static void FrameOfPlacedObjects(benchmark::State& state) {
    Log::SetPrinted(Log::Level::Error);
    {
        TestHome home;
        constexpr int Wall = 5310;
        List<BuildingData*> kinds;
        for (auto& kind : Database::Buildings()->AllBuildings)
            if (kind->id() < 6000 && kind->size() < 5 && kind->buildingType != BuildingType::VelmoWall) kinds.Add(kind);
        for (int i = 0; i < 490; i++) {
            BuildingDataJson record;
            record.id = i < 90 ? kinds[i % kinds.Count()]->id() : Wall;
            record.position = -1;
            record.uniqueId = "bench" + ToText(i);
            home.Build(record);
        }
        BuildingGenerator::BuildWhatCouldOfNotBeenBuilt();
        for (auto* building : home.world->GetBuildings(true, true, true, true))
            if (auto look = building->renderer() ? nullptr : building->buildingData->GetLevelPrefab(0))
                look->Copy(building->Object())->Get<BuildingRenderer>()->SetHandler(building);
        App::StepFor(1);
        for (auto _ : state) App::Step();
        state.counters["objects"] = SceneObject::FindAll<BuildingRenderer>().Count();
    }
    state.counters["aim_ms"] = 4;
    App::Reset();
}
BENCHMARK(FrameOfPlacedObjects)->Unit(benchmark::kMillisecond);

/*
 * Times one step of the game at home with 490 buildings placed and 200 characters walking. The
 * setup builds the records, has BuildingGenerator build what was left, gives a look to buildings
 * that have no renderer, and sends the walkers off. Only the App::Step calls in the state loop are
 * timed.
 */
#include <benchmark/benchmark.h>

#include "game/characters/scene/Character.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/BuildingData.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/world/TestHome.h"

static void WalkOn(Ptr<Character> who) {
    auto& random = Random::Shared();
    // Hands itself over as the callback, so a walker that is called back gets a new random goal
    // and the walking goes on.
    who->FindPrimaryWorldPathAndGo({random.Range(-22.0f, 22.0f), 0, random.Range(-22.0f, 22.0f)}, WalkOn);
}

// The whole game around a full base where 200 soldiers walk, without drawing: one frame, in milliseconds.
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
            // The first 90 records go round the chosen kinds, the other 400 are walls.
            record.id = i < 90 ? kinds[i % kinds.Count()]->id() : Wall;
            record.position = -1;
            record.uniqueId = "bench" + ToText(i);
            home.Build(record);
        }
        BuildingGenerator::BuildWhatCouldOfNotBeenBuilt();
        for (auto* building : home.world->GetBuildings(true, true, true, true))
            if (auto look = building->renderer() ? nullptr : building->buildingData->GetLevelPrefab(0))
                look->Copy(building->Object())->Get<BuildingRenderer>()->SetHandler(building);
        for (int i = 0; i < 200; i++) {
            auto soldier = Pooling::GetCharacter(i % 2 ? CharacterType::Marine : CharacterType::Warrior);
            soldier->Object()->SetParent(nullptr);
            // Rows of 20: soldier 0 stands at (-20, -20), soldier 199 at (18, 16).
            soldier->Object()->SetPosition({i % 20 * 2 - 20.0f, 0, i / 20 * 4 - 20.0f});
            WalkOn(soldier);
        }
        App::StepFor(1);
        for (auto _ : state) App::Step();
        state.counters["objects"] = SceneObject::FindAll<BuildingRenderer>().Count();
    }
    state.counters["aim_ms"] = 4;
    // Stands after the inner block, so the home is destroyed before the app is reset.
    App::Reset();
}
BENCHMARK(FrameOfPlacedObjects)->Unit(benchmark::kMillisecond);

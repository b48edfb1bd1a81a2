#pragma once
#include "engine/TestGround.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/data/definitions/BuildingData.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

// A base for tests: a home world of the usual size, and buildings with definitions of their own.
//
//     TestBase base;
//     auto turret = base.Make<Velmo::Turret>(3);
//     EXPECT_TRUE(base.world->Place(turret, base.Cell(10, 12), true));
class TestBase : public TestGround {
public:
    TestBase() : world(SceneObject::MakeWith<World>("World")) {
        WorldSettingsData settings;
        settings.sizeWidth = settings.sizeHeight = 46;
        settings.isHomeWorld = true;
        world->Initialize(settings);
    }

    int Cell(int h, int v) const { return h * world->Col() + v; }
    // Not yet placed; with one level.
    template <class T, class Data = BuildingData>
    Ptr<T> Make(int size = 1, BuildingType type = BuildingType::None) {
        auto data = engine::Asset::Create<Data>();
        data->_id = 100 + definitions.Count();
        data->_size = size;
        data->buildingType = type;
        data->_levels.Add(New<BuildingLevelData>());
        definitions.Add(data);
        auto building = SceneObject::MakeWith<T>("Building");
        building->buildingData = data;
        return building;
    }
    template <class T, class Data = BuildingData>
    Ptr<T> Place(int h, int v, int size = 1, BuildingType type = BuildingType::None) {
        auto building = Make<T, Data>(size, type);
        if (!world->Place(building, Cell(h, v), true)) throw Error("no place in the test's base");
        return building;
    }

    Ptr<World> world;
    List<Ref<BuildingData>> definitions;
};

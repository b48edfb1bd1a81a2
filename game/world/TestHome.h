#pragma once
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/HomeDataJson.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/InterfaceScene.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/BuildingGenerator.h"

// The whole game with the base of a new player, as the game's server has it.
//
//     TestHome home;
//     auto laboratory = home.Find(5500);
class TestHome : public InterfaceScene {
public:
    explicit TestHome(int width = 1920, int height = 1080) : InterfaceScene(width, height), world(hub->PrimaryWorld()) {
        Wait(0.1f);
    }

    BuildingGeneratorPlaceResponse Build(BuildingDataJson& record) { return BuildingGenerator::PlaceIn(world, record); }
    // A new one in a corner of the base.
    Ptr<Velmo::Building> Build(int id) {
        BuildingDataJson record;
        record.id = id;
        record.uniqueId = "built " + ToText(id);
        record.level = 1;
        record.position = 3 * world->Col() + 3;
        Build(record);
        return As<Velmo::Building>(world->GetEnvironment(record.uniqueId));
    }
    using InterfaceScene::Find;
    Ptr<Velmo::Building> Find(int id) { return world->GetBuildingById(id); }

    Ptr<World> world;
};

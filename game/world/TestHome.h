#pragma once
#include "engine/content/Content.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/combat/sim/records/VipRecords.h"
#include "game/core/hub/Game.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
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
    TestHome() : world(hub->PrimaryWorld()) {
        auto players = Database::PlayerDatabase();
        players->ProcessVipData(Configuration<ServerVipDataClass>("vip_system/vip_system"));
        players->OnParseContentUnlockRequirements(Configuration<ContentUnlockRequirements>("settings/game_settings"));
        WorldSettingsData settings;
        settings.sizeWidth = settings.sizeHeight = 46;
        settings.isHomeWorld = hub->isHomeWorld = true;
        WorldSettingsData::SetCurrent(settings);
        world->Initialize(settings);
        for (auto& record : FromJson<HomeDataJson>(Network::Connector()->HomeDownloader->homeData).buildings)
            Build(record);
        for (auto& environment : world->environments()) environment->InitializeImportData();
        Wait(0.1f);
    }

    BuildingGeneratorPlaceResponse Build(BuildingDataJson& record) {
        auto data = Database::Buildings()->GetBuildingDataById(record.id);
        if (data && data->levelCount() == 0) data->OnParse(Configuration<BasicData>("buildings/" + ToText(record.id)));
        return BuildingGenerator::PlaceIn(world, record);
    }
    Ptr<Velmo::Building> Find(int id) { return world->GetBuildingById(id); }
    template <class T>
    static Shared<T> Configuration(const std::string& file) {
        return New<T>(FromJson<T>(engine::Content::ReadJson("config/" + file + ".json")));
    }

    Ptr<World> world;
};

/*
 * Turns the buildings of a world into records and writes them out with its settings. SaveWorld
 * collects the records through the two Convert functions, wraps them in a village document and
 * stores that under its name before it starts the way home. GetDataJson builds a separate, smaller
 * listing from a narrower set of buildings.
 */
#include "game/data/definitions/Database.h"
#include "game/data/definitions/RaidContainer.h"
#include "game/data/records/VillageDocuments.h"
#include "game/layout/BuildUI.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"

// A base as a record: the text in which layouts and the progress of raids are kept.

static BuildingDataJson RecordOf(const Velmo::Building& building) {
    auto root = building.rootChunk();
    BuildingDataJson record;
    record.id = building.id();
    record.uniqueId = building.hashId();
    record.position = root->id();
    record.horizontal = root->Index().horizotal;
    record.vertical = root->Index().vertical;
    record.useAxis = true;
    record.level = building.level();
    // Stores the damage and not the health left, cut to a whole number: 1000 - 399.5 = 600.5
    // becomes 600.
    record.healthLost = Truncate(building.Stats.MaxHitpoints - building.Stats.Hitpoints);
    record.state = building.State();
    // The link is a pointer, which means nothing once saved, so the target's unique id is written
    // in its place.
    if (auto tower = As<const ElectricityTower>(&building); tower && tower->linkTarget)
        record.linked_building = tower->linkTarget->hashId();
    return record;
}
List<BuildingDataJson> World::ConvertBuildingsToData(const List<Velmo::Building*>& buildings) {
    List<BuildingDataJson> records;
    for (auto* building : buildings)
        if (building && building->isPlaced()) records.Add(RecordOf(*building));
    return records;
}
List<BuildingDataJson> World::ConvertCurrentBuildingsToData() {
    // Four flags select the filter that admits traps, walls, red blocks and obstacles and doesn't
    // test for broken ones, so destroyed buildings stay in the record.
    return ConvertBuildingsToData(GetBuildings(true, true, true, true));
}

// The co_return makes this a coroutine, which is what lets StartRoutine take it.
static Routine GoHome() {
    HudManager::Instance->Build->ReturnHomeNow();
    co_return;
}
void World::SaveWorld(const std::string& saveName, bool isProgress, bool isFromBuilder, bool leaveAfter,
                      const List<Shared<HeroInstanceInfo>>& capos) {
    RaidVillageDataJson village;
    village.mapName = saveName;
    village.settings = _settings;
    // Build mode is switched off in the copied settings only, so the running world keeps its own
    // mode.
    village.settings.isBuildMode = village.settings.isBuildModeForLayout = false;
    village.buildings = ConvertCurrentBuildingsToData();
    village.capos = capos;
    village.rewards = New<ChestItemWrapper>();
    Database::Raids()->SaveById(saveName, ToJson(village).Write(), isProgress);
    if (leaveAfter) StartRoutine(GoHome());
}

Json World::GetDataJson() {
    Json records = Json::List();
    // Three flags select the other filter, so decorations, flags, obstacles, red blocks and broken
    // buildings are missing from this listing.
    for (auto* building : GetBuildings(false, false, false)) {
        auto hideout = As<FamilyHideout>(building);
        records.Add(Json::Object("id", building->id(), "uniqueId", building->hashId(), "position",
                                 building->rootChunk()->id(), "level", building->level(), "isProcessing",
                                 building->IsProcessingOutsidePrimaryWorld(), "capacity", 0, "stealing_coefficient", 0,
                                 "isRepaired", building->isFlag() || (hideout && hideout->IsRepaired())));
    }
    return Json::Object("buildings", records, "obstacles", Json::List());
}

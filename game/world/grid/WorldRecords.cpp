#include "game/combat/sim/records/VillageRecords.h"
#include "game/world/grid/World.h"

// A base as a record: the text in which layouts and the progress of raids are kept.

List<BuildingDataJson> World::ConvertCurrentBuildingsToData() {
    return ConvertBuildingsToData(GetBuildings(true, true, true, true));
}

List<BuildingDataJson> World::ConvertBuildingsToData(const List<Velmo::Building*>& buildings) { return UNBUILT; }
void World::SaveWorld(const std::string& saveName, bool isProgress, bool isFromBuilder, bool leaveAfter,
                      const List<Shared<HeroInstanceInfo>>& capos) {
    UNBUILT;
}
Json World::GetDataJson() { return UNBUILT; }

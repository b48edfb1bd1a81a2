#include "game/layout/WorldBuilder.h"

#include "game/combat/sim/records/VillageRecords.h"

FIELDS(WorldBuilder, BASE(Component))

Shared<HomeDataJson> WorldJsonData::GetHomeData(const Json& obj) { return UNBUILT; }

bool WorldBuilder::CreateEnvironment(World* world, const Shared<VillageBaseJson>& villageData,
                                     const WorldSettingsData& settings) {
    return UNBUILT;
}
void WorldBuilder::CreateBuildingsAsync(World* world, List<BuildingDataJson>& jsonBuildings) { UNBUILT; }
bool WorldBuilder::CreateProcesses(World* world, const List<Shared<EnvironmentProcessJson>>& processes) {
    return UNBUILT;
}
void WorldBuilder::ReSpawnHomeObstacles(World* world, const List<BuildingDataJson>& jsonBuildings) { UNBUILT; }
void WorldBuilder::CreateScafoldings(World* world, const List<Shared<EnvironmentFinishedStateJson>>& scafoldings) {
    UNBUILT;
}
void WorldBuilder::AddOfflineDamage(const Shared<VillageBaseJson>& village) { UNBUILT; }
Map<std::string, int> WorldBuilder::GetOfflineDamage() { return UNBUILT; }
void WorldBuilder::CheckBarriers(World* world) { UNBUILT; }
void WorldBuilder::PutDefenderCapos(World* world, const List<Shared<HeroInstanceInfo>>& capos) { UNBUILT; }
void WorldBuilder::OnInitVisitUnits(World* world, const List<CharacterInfo>& listOfUnits, int unitLimitSetting) {
    UNBUILT;
}
void WorldBuilder::OnInitVisitUnits(World* world, const List<CharacterInfo>& listOfUnits) { UNBUILT; }
void WorldBuilder::PlaceOnVisitCamp(int id, World* world) { UNBUILT; }
void WorldBuilder::PlaceOnVisitCamp(Character* c, World* world) { UNBUILT; }

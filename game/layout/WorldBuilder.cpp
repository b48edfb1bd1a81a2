#include "game/layout/WorldBuilder.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/data/player/HomeDataJson.h"

FIELDS(WorldBuilder, BASE(Component))

Shared<HomeDataJson> WorldJsonData::GetHomeData(const Json& obj) {
    Json document = obj.IsText() ? Json::TryParse(obj.Text()) : obj;
    return document.IsObject() ? New<HomeDataJson>(FromJson<HomeDataJson>(document)) : nullptr;
}

bool WorldBuilder::CreateEnvironment(Ptr<World> world, const Shared<VillageBaseJson>& villageData,
                                     const WorldSettingsData& settings) {
    return UNBUILT;
}
void WorldBuilder::CreateBuildingsAsync(Ptr<World> world, List<BuildingDataJson>& jsonBuildings) { UNBUILT; }
bool WorldBuilder::CreateProcesses(Ptr<World> world, const List<Shared<EnvironmentProcessJson>>& processes) {
    return UNBUILT;
}
void WorldBuilder::ReSpawnHomeObstacles(Ptr<World> world, List<BuildingDataJson> jsonBuildings) { UNBUILT; }
void WorldBuilder::CreateScafoldings(Ptr<World> world, const List<Shared<EnvironmentFinishedStateJson>>& scafoldings) {
    UNBUILT;
}
void WorldBuilder::AddOfflineDamage(const Shared<VillageBaseJson>& village) { UNBUILT; }
Map<std::string, int> WorldBuilder::GetOfflineDamage() { return UNBUILT; }
void WorldBuilder::CheckBarriers(Ptr<World> world) { UNBUILT; }
void WorldBuilder::PutDefenderCapos(Ptr<World> world, const List<Shared<HeroInstanceInfo>>& capos) { UNBUILT; }
void WorldBuilder::OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits, int unitLimitSetting) {
    UNBUILT;
}
void WorldBuilder::OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits) { UNBUILT; }
void WorldBuilder::PlaceOnVisitCamp(int id, Ptr<World> world) { UNBUILT; }
void WorldBuilder::PlaceOnVisitCamp(Ptr<Character> c, Ptr<World> world) { UNBUILT; }

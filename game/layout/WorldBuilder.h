#pragma once
#include "game/Game.h"

class Character;
class World;
struct BuildingDataJson;
struct CharacterInfo;
struct EnvironmentFinishedStateJson;
struct EnvironmentProcessJson;
struct HeroInstanceInfo;
struct HomeDataJson;
struct VillageBaseJson;
struct WorldSettingsData;

// The home data as a record; none for none.
struct WorldJsonData {
    static Shared<HomeDataJson> GetHomeData(const Json& obj);  // an object, or its text
};

// Makes a world's contents from its document: buildings and obstacles, running processes, defending heroes, citizens
// and visiting units.
class WorldBuilder : public Component {
public:
    Map<int, List<Ref<SceneObject>>> ArmyCampUnits;  // in a visited base's camps, by their kind
    int _initializedBuildings = 0;                   // records that the last creation is through with

    int initializedBuildings() const { return _initializedBuildings; }
    Shared<HomeDataJson> GetHomeData(const Json& obj) { return WorldJsonData::GetHomeData(obj); }
    bool CreateEnvironment(Ptr<World> world, const Shared<VillageBaseJson>& villageData,
                           const WorldSettingsData& settings);
    void CreateBuildingsAsync(Ptr<World> world, List<BuildingDataJson>& jsonBuildings);
    bool CreateProcesses(Ptr<World> world, const List<Shared<EnvironmentProcessJson>>& processes);
    void ReSpawnHomeObstacles(Ptr<World> world, List<BuildingDataJson> jsonBuildings);
    void CreateScafoldings(Ptr<World> world, const List<Shared<EnvironmentFinishedStateJson>>& scafoldings);
    static void AddOfflineDamage(const Shared<VillageBaseJson>& village);
    static Map<std::string, int> GetOfflineDamage();  // by unique id
    void CheckBarriers(Ptr<World> world);
    void CheckBarriersSoon(Ptr<World> world);  // once, however many walls change in this frame
    void PutDefenderCapos(Ptr<World> world, const List<Shared<HeroInstanceInfo>>& capos);
    void OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits, int unitLimitSetting);
    void OnInitVisitUnits(Ptr<World> world, const List<CharacterInfo>& listOfUnits);
    void PlaceOnVisitCamp(int id, Ptr<World> world);
    void PlaceOnVisitCamp(Ptr<Character> c, Ptr<World> world);
    void OnCleanVisitUnits() {}

private:
    Ref<World> _worldToCheck;
    Routine CheckAtEndOfFrame();
};

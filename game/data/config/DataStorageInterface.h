#pragma once
#include "game/Game.h"

struct DefenseDeployStructure;
struct MissionVillageDataJson;

enum class ServerDataSement {
    DistrictGame = 0,
    DistrictUser = 1,
    AchievementGame = 2,
    AchievementUser = 3,
    JobsGame = 4,
    JobsUser = 5
};

// Reads the copy of the configuration files and parts of the home document.
struct DataStorageInterface {
    static std::string ReadPersistentFile(const std::string& path);  // empty when there is none
    static Json ReadHomeData(const std::string& key);
    static Json GetData(ServerDataSement segment);
    static Shared<MissionVillageDataJson> GetMissionFile(const std::string& missionID);
    static Shared<DefenseDeployStructure> GetDefenseMissionFile(const std::string& missionID);
    static Shared<MissionVillageDataJson> GetEventMissionFile(const std::string& missionID);
    static Shared<MissionVillageDataJson> GetCustomMissionFile(const std::string& missionID);
    static List<std::string> CheckLocalDataFiles();  // those that are missing
};

#include "game/data/config/DataStorageInterface.h"

#include "game/data/records/VillageDocuments.h"

ENUM(ServerDataSement, DistrictGame, DistrictUser, AchievementGame, AchievementUser, JobsGame, JobsUser)

std::string DataStorageInterface::ReadPersistentFile(const std::string& path) { return UNBUILT; }
Json DataStorageInterface::ReadHomeData(const std::string& key) { return UNBUILT; }
Json DataStorageInterface::GetData(ServerDataSement segment) { return UNBUILT; }
Shared<MissionVillageDataJson> DataStorageInterface::GetMissionFile(const std::string& missionID) { return UNBUILT; }
Shared<DefenseDeployStructure> DataStorageInterface::GetDefenseMissionFile(const std::string& missionID) {
    return UNBUILT;
}
Shared<MissionVillageDataJson> DataStorageInterface::GetEventMissionFile(const std::string& missionID) {
    return UNBUILT;
}
Shared<MissionVillageDataJson> DataStorageInterface::GetCustomMissionFile(const std::string& missionID) {
    return UNBUILT;
}
List<std::string> DataStorageInterface::CheckLocalDataFiles() { return UNBUILT; }

/*
 * Gives access to stored game data by segment or mission. Configuration and mission files are read
 * from the Data folder and parsed, while the user's segments come from the home document that the
 * network connector holds in memory. Nothing is cached here, so each call reads and parses anew
 * and the caller gets a record of its own.
 */
#include "game/data/config/DataStorageInterface.h"

#include "engine/files/Files.h"
#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/records/VillageDocuments.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/NewTutorial.h"

using engine::Files;

ENUM(ServerDataSement, DistrictGame, DistrictUser, AchievementGame, AchievementUser, JobsGame, JobsUser)

static std::string DataFolder() { return Files::PersistentFolder() + "/Data/"; }

std::string DataStorageInterface::ReadPersistentFile(const std::string& path) {
    return Files::Read(Files::SafePath(DataFolder(), path));
}
Json DataStorageInterface::ReadHomeData(const std::string& key) {
    auto connector = Network::Connector();
    // Until the connector and its downloader exist, the answer is an empty Json.
    return connector && connector->HomeDownloader ? connector->HomeDownloader->homeData[key] : Json();
}

static Json ReadFile(const std::string& path) { return Json::TryParse(DataStorageInterface::ReadPersistentFile(path)); }
Json DataStorageInterface::GetData(ServerDataSement segment) {
    using enum ServerDataSement;
    switch (segment) {
        case DistrictGame:
            return ReadFile("districts/game.json");
        case AchievementGame:
            return ReadFile("achievements/game.json");
        case JobsGame:
            return ReadFile("achievements/jobs.json");
        case DistrictUser:
            return ReadHomeData("districts");
        case AchievementUser:
            return ReadHomeData("achievements");
        // JobsUser has no case of its own and gets the empty Json too.
        default:
            return {};
    }
}

template <class T>
static Shared<T> Read(const std::string& text) {
    // Makes a record whatever the text was: a missing file shows as unfilled fields, not as null.
    return New<T>(FromJson<T>(Json::TryParse(text)));
}
Shared<MissionVillageDataJson> DataStorageInterface::GetMissionFile(const std::string& missionID) {
    return Read<MissionVillageDataJson>(ReadPersistentFile("missions/attack/" + missionID + ".json"));
}
Shared<DefenseDeployStructure> DataStorageInterface::GetDefenseMissionFile(const std::string& missionID) {
    // The tutorial's map is held by the running tutorial and not in a file, so
    // Tutorial::Instance() and its NewTutorial must exist when this id is asked for.
    return Read<DefenseDeployStructure>(missionID == "DEFENSE_TUTORIAL"
                                            ? Tutorial::Instance()->NewTutorial->defenseMap
                                            : ReadPersistentFile("missions/defense/" + missionID + ".json"));
}
Shared<MissionVillageDataJson> DataStorageInterface::GetEventMissionFile(const std::string& missionID) {
    return Read<MissionVillageDataJson>(ReadPersistentFile("missions/events/" + missionID + ".json"));
}
Shared<MissionVillageDataJson> DataStorageInterface::GetCustomMissionFile(const std::string& missionID) {
    return Read<MissionVillageDataJson>(FileSaveManager::LoadWorldJson(missionID));
}

List<std::string> DataStorageInterface::CheckLocalDataFiles() {
    // Starts with the files that GetData reads and strikes out those that exist; an empty result
    // means that all are there. A new file in GetData belongs here too.
    List<std::string> missing{"districts/game.json", "achievements/game.json", "achievements/jobs.json"};
    missing.RemoveAll([](auto& file) { return Files::Exists(DataFolder() + file); });
    return missing;
}

/*
 * Finds missions by id and supplies their texts in the player's language. Attack and defence
 * missions are kept in separate lists, so a lookup must say which is meant, and the same id may
 * stand in both.
 */
#include "game/data/definitions/MissionDatabase.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(MissionDatabase::Building, id, position, level)
FIELDS(MissionDatabase::Obstacle, id, position)
FIELDS(MissionDatabase::Rewards, itemId, amount, level)
FIELDS(MissionDatabase::Mission, id, name, description, honey, elixir, power, sapphire, requireHQ, engineerArt,
       buildings, obstacles, rewards)
FIELDS(MissionDatabase, BASE(DataAsset), _missions, _defenseMissions, CoreGenerator)
FIELDS(MissionData, BASE(DataAsset), randomObstacles, buildings)
FIELDS(MissionData::Building, description, buildingType, count)

std::string MissionDatabase_Mission::Name() const { return Words(name); }
std::string MissionDatabase_Mission::Description() const { return Words(description); }
std::string MissionDatabase_Mission::DialogDescription() const {
    // The number is followed directly by the word: mission 7 uses "mission_7dialogue".
    const std::string key = Format("mission_{0}dialogue", id);
    // Dialogue is optional, so a missing key gives an empty text instead of being passed to Words.
    return LocalizationManager::HasLocalizedValue(key) ? Words(key) : "";
}

Shared<MissionDatabase::Mission> MissionDatabase::GetMissonById(int id, bool isDefense) const {
    for (auto& mission : isDefense ? _defenseMissions : _missions)
        if (mission->id == id) return mission;
    // Callers never get null for an unknown id; they have to pass a valid one or handle the error.
    throw Error(Format("Unidentified mission ID: {0}", id));
}

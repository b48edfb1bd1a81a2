/*
 * Describes campaign missions as plain records and keeps them in two lists, one for attack and one
 * for defence. A mission carries its texts as localisation keys, its winnings, and the buildings
 * and obstacles of its map by id and position. Both list accessors return mutable references, so
 * callers can fill or change the lists in place.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/BuildingTypes.h"

struct NetworkFiles_DistrictGeneratorData;

// At file scope this type can be forward declared, which C++ does not allow for a nested one;
// MissionDatabase gives it the short name Building.
struct MissionDatabase_Building {
    std::string id;
    int position = 0;
    int level = 0;
};
struct MissionDatabase_Obstacle {
    std::string id;
    int position = 0;
};
struct MissionDatabase_Rewards {
    std::string itemId;
    int amount = 0;
    int level = 1;
};
struct MissionDatabase_Mission {
    int id = 0;
    std::string name;  // localisation keys
    std::string description;
    int honey = 0;  // what can be won
    int elixir = 0;
    int power = 0;
    int sapphire = 0;
    int requireHQ = 0;
    int engineerArt = 0;
    List<MissionDatabase_Building> buildings;
    List<MissionDatabase_Obstacle> obstacles;
    List<Shared<MissionDatabase_Rewards>> rewards;

    std::string Name() const;
    std::string Description() const;
    std::string DialogDescription() const;
};

// The attack and defence missions of the campaign.
class MissionDatabase : public DataAsset {
public:
    using Building = MissionDatabase_Building;
    using Obstacle = MissionDatabase_Obstacle;
    using Rewards = MissionDatabase_Rewards;
    using Mission = MissionDatabase_Mission;

    List<Shared<Mission>> _missions;
    List<Shared<Mission>> _defenseMissions;
    Shared<NetworkFiles_DistrictGeneratorData> CoreGenerator;

    List<Shared<Mission>>& Missions() { return _missions; }
    List<Shared<Mission>>& DefenseMissions() { return _defenseMissions; }
    Shared<Mission> GetMissonById(int id, bool isDefense = false) const;  // fails on an unknown id
};

class MissionData : public DataAsset {
public:
    // Unrelated to MissionDatabase::Building: this one goes by building type and count, with no
    // position.
    struct Building {
        std::string description;
        BuildingType buildingType = BuildingType::None;
        int count = 1;
    };
    int randomObstacles = 20;
    List<Building> buildings;
};

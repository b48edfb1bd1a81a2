#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"

// The documents from which every base is built: the player's home, an opponent, a mission, a replay, a layout.

struct ArtilleryItemServerDataStructure {
    int artilleryId = 0;
    int level = 0;
};

struct FollowerItemServerDataStructure {
    int followerId = 0;
    int level = 0;
};

// A hero on an altar.
struct ServerHeroeData {
    int id = 0;
    int level = 0;
    int abilityIndex = -1;  // -1: no ability chosen.
    int recover_seconds = 0;
    int64_t healEndsAt = 0;  // Unix milliseconds.
    std::string assignedAltar;
    std::string assignedWeapon;
    std::string assignedTorsoArmor;
    std::string assignedLegArmor;
};

// One placed object.
struct EnvironmentJsonData {
    int id = 0;  // Ids above 39999 are decorations.
    std::string replayID;
    std::string uniqueId;
    int honey = 0;
    int flowers = 0;
    int position = 0;  // Cell index on the grid; -1 when it has no valid cell.
    std::string uniqId;
    std::string decorationId;
    bool isRepaired = false;
    int state = 0;
    std::string activeFlagPattern;
    List<std::string> flagPatterns;
    bool useAxis = false;  // `horizontal` and `vertical` give the cell instead of `position`.
    int horizontal = 0;
    int vertical = 0;
    int healthLost = 0;
    int level = 0;
    std::string linked_building;
    bool boosted = false;
};

struct BuildingDataJson : EnvironmentJsonData {
    int capacity = 0;                // Resources held.
    float stealing_coefficient = 0;  // Share of them that an attacker can steal.
    bool isProcessing = false;
    List<ServerHeroeData> heroes;
    List<CharacterInfo> units;  // Housed or garrisoned.
    List<ArtilleryItemServerDataStructure> artilleryLevels;
    List<FollowerItemServerDataStructure> followerLevels;
    float offlineDamage = 0;
};

struct ObstacleDataJson : EnvironmentJsonData {};

struct LandPlotDataJson {
    int landPlotId = 0;
    std::string decorationId;
    int decorationType = 0;
    int level = 0;
    std::string type;
};

struct UnitsHomeDataSingleUnitLevelContainer {
    int id = 0;
    int level = 0;
};

struct UnitData {
    int id = 0;
    int amount = 0;
    std::string type;
    int64_t endDate = 0;  // Unix milliseconds.
    std::string uniqID;

    int Capacity() const;  // Housing space of one unit, asked of the combat tables once.

private:
    mutable int _capacity = 0;
};

struct UnitDataBase {
    int64_t startedAt = 0;  // Unix milliseconds.
    List<UnitData> slots;
};

// The army of a base, also the body of the push "SyncArmy".
struct ArmySyncData {
    UnitDataBase queue;
    List<UnitData> units;
    List<UnitData> waiting;
    List<UnitsHomeDataSingleUnitLevelContainer> levels;
};

// Event progress shown on a visited base.
struct VisitEvent {
    struct Level {
        int value = 0;
        int requirement = 0;
        bool claimed = false;
    };
    std::string key;
    List<Level> levels;
};

struct VillageBaseJson {
    std::string mapName;
    WorldSettingsData settings;
    List<BuildingDataJson> buildings;
    List<BuildingDataJson> obstacles;
    List<LandPlotDataJson> landPlots;
    ArmySyncData units;
    List<Shared<HeroInstanceInfo>> capos;
    List<VisitEvent> events;

    virtual ~VillageBaseJson() = default;
    bool AllBuildingPositionsAreValid() const;
};

struct MultiplayerBasicUserData {
    std::string id;
    std::string name;
    std::string avatar;
    int vipLevel = 1;
    bool hasPremium = false;
};

struct MultiplayerUserResources {
    int64_t honey = 0;
    int64_t flowers = 0;
    int crystal = 0;
    int64_t overflowCash = 0;
    int64_t overflowFlowers = 0;

    int64_t TotalCash() const { return honey + overflowCash; }
    int64_t TotalFlowers() const { return flowers + overflowFlowers; }
};

// The base of another player.
struct VillageUserJSon : VillageBaseJson {
    Shared<MultiplayerBasicUserData> user;
    MultiplayerUserResources resources;
};

#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/VillageRecords.h"

enum class WorldId;
struct CSimulationScenario_AttackerState;
struct CSimulationScenario_SavedData;
struct ChestItem;
struct ReplayDataStruct;
enum class ResourceType;

// The bases that are fought, visited or replayed. What they have in common stands in the simulation's VillageRecords.h.

// The identity of the world that these settings belong to.
WorldId WorldIdOf(const WorldSettingsData& settings);

struct ArmyUnitSyncData {
    int slotIndex = 0;
    int amount = 0;
    int recruitTime = 0;
};

struct SquadReplayData {
    std::string flat;  // the family's flag
    std::string id;
    std::string name;
};
struct MultiplayerUserPower {
    int win = 0;
    int lose = 0;
};
struct MultiplayerUserPowerData {
    int current = 0;
    int best = 0;
};
struct MultiplayerUserJson {  // an opponent's profile
    std::string id;
    std::string name;
    std::string avatar;
    std::string avatarFrame;
    int vipLevel = 1;
    bool hasPremium = false;
    Shared<SquadReplayData> squad;
    MultiplayerUserPowerData power;
};
struct UserDataCompactModel {  // one side of a replay
    std::string id;
    Shared<SquadReplayData> squad;
    std::string avatar;
    std::string avatarFrame;
    int vipLevel = 57;
    bool isPremium = false;
    int power = 0;
    std::string name;
};
struct ChestItemWrapper {
    Shared<ChestItem> victory;
};

struct PrimaryVillageDataJson : VillageBaseJson {};
struct CombatVillageDataJson : VillageBaseJson {
    List<Shared<ChestItem>> hqDropReward;
    Shared<ChestItemWrapper> rewards;
    bool isBaseLiked = false;
};
struct MultiplayerVillageDataJson_Rank {
    int win = 0;
    int lose = 0;
};
struct MultiplayerVillageDataJson : CombatVillageDataJson {
    using Rank = MultiplayerVillageDataJson_Rank;

    int hqLevel = 0;
    int64_t openedAt = 0;  // since when the server counts the battle
    Shared<MultiplayerUserJson> user;
    Shared<MultiplayerUserPower> power;
    Shared<MultiplayerUserResources> resources;
    Shared<Rank> rank;
    Shared<CSimulationScenario_AttackerState> state;
    List<CharacterInfo> unitsVisit;
};
struct RaidVillageDataJson : CombatVillageDataJson {};
struct MissionVillageDataJson : CombatVillageDataJson {
    std::string districtID;
    std::string ID;
    int64_t honey = 0;
    int64_t elixir = 0;
    std::string name;
    int map = 0;
    std::string description;
    std::string land;  // the ground below the base: an `ELandBiome`
};
struct ReplayVillageDataJson : CombatVillageDataJson {
    std::string replayId;
    bool canTriggerReport = false;
    Shared<CSimulationScenario_SavedData> reply;
    Shared<ReplayDataStruct> replay;
    Shared<MultiplayerUserResources> resources;
    int stars = 0;
    Shared<UserDataCompactModel> attacker;
    Shared<UserDataCompactModel> defender;

    bool IsDefenseReplay() const;
};

struct RevengesPlayer {
    std::string id;
    std::string name;
};
struct RevengesJson {  // a family's entry for revenge
    std::string replyId;
    std::string timestamp;
    std::string memberId;
    Shared<RevengesPlayer> targetPlayer;
    List<std::string> revengesMade;  // members
};
struct HQDropJson {
    std::string item;
    std::string type;
    int amount = 0;
    std::string rarity;
    std::string weaponModelType;
};
struct EnvironmentPurchaseJson {  // the answer to the purchase of a building
    std::string hash;
    int position = 0;
    std::string uniqueId;
    int build_index = 0;
    std::string process_id;
    std::string worker_id;
    double endDate = 0;  // Unix milliseconds
};

// ---- Units and obstacles of the home data

struct UnitsHomeDataSingleUnitContainer {
    int id = 0;
    int amount = 0;
    int64_t endDate = 0;  // Unix milliseconds
};
struct UnitsHomeDataContainer {
    List<UnitsHomeDataSingleUnitContainer> units;
    List<UnitsHomeDataSingleUnitContainer> queue;
    List<UnitsHomeDataSingleUnitContainer> waiting;
    List<UnitsHomeDataSingleUnitLevelContainer> levels;
};
struct ObstacleSpawnJson {
    List<BuildingDataJson> obstacles;
};
struct RemoveObstacleRewardJson {
    float reward = 0;
    std::string rewardType;

    ResourceType RewardType() const;
};

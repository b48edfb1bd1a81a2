/*
 * Plain records for the content of the downloaded configuration: the list of files with their
 * hashes, and the tables of districts, milestones, missions, settings, bounties and wheels. They
 * hold data and leave the work to others, apart from one lookup by completed districts. Numbers
 * start at a fixed value, so a record that was filled only in part can still be read. Nested
 * records mostly hang on Shared handles, which a reader follows from the outer container inwards.
 */
#pragma once
#include "game/Game.h"

// Records of the configuration download and of the files that belong to no definition.

struct fileSlaveInfo {
    std::string hash;
    // The path comes from the server and may point out of the folder: the tests list
    // "../stolen.json" and expect that nothing is written there.
    std::string file;  // below the data folder
};
struct fileMasterInfo {  // the fingerprint of the whole set
    std::string hash;
    int64_t size = 0;  // bytes
    List<fileSlaveInfo> files;
};
// Picks the step whose message NetworkFiles::GetError returns; an empty message means no error. A
// damaged entry inside the bundle leaves the bundle's message empty, as the tests expect.
enum class NetworkFilesExceptionState {
    DOWNLOAD_FINGERPRINT = 0,
    DOWLOAD_BUNDLE_FILE = 1,
    DOWNLOAD_ADDITIONAL_FILES = 2,
    FINISHED = 3
};

// ---- Districts

struct NetworkFiles_DeliveryData_TierPrize {
    std::string itemId;
    int min = 0;
    int max = 0;
};
struct NetworkFiles_DeliveryData_Tier {
    // The initial 0 therefore matches no real district.
    int district = 0;  // counted from 1
    List<Shared<NetworkFiles_DeliveryData_TierPrize>> prizes;
};
struct NetworkFiles_DeliverServerData {
    List<Shared<NetworkFiles_DeliveryData_Tier>> tiers;
};

struct NetworkFiles_DistrictGeneratorLevel {
    int count = 0;  // completed districts
    int powerGenerate = 0;
};
struct NetworkFiles_DistrictGeneratorData {
    List<NetworkFiles_DistrictGeneratorLevel> districts;

    // The argument counts completed districts, as count does in a level; it is not an amount of
    // power.
    int GetAmountByCompletedDistricts(int amount) const;
};

struct NetworkFiles_MilestoneLevelData {
    struct MileReward {
        int rewardAmount = 0;
        // Starts at -1, so that an id never set can be told from an id of 0.
        int rewardID = -1;
        std::string rewardType;
    };
    List<Shared<MileReward>> listRewards;
    int stars = 0;
};
struct NetworkFiles_MilestoneDistrictData {
    std::string id;
    List<Shared<NetworkFiles_MilestoneLevelData>> levels;
};

struct NetworkFiles_AttackMissionData {
    struct Victory {
        int amount = 0;
        std::string item;
        std::string type;
    };
    struct Rewards {
        // Empty until filled, like the handle to Rewards in the mission, so there are two handles
        // to check before reaching amount.
        Shared<Victory> victory;
    };
    int honey = 0;
    int elixir = 0;
    int power = 0;
    std::string name;
    std::string description;
    int id = 0;
    Shared<Rewards> rewards;
};

// ---- Settings

struct NetworkFiles_BuildingCombatConfigData {  // combat points of destroyed buildings
    int headquarters = 0;
    int defense = 0;
    int barrier = 0;
    int traps = 0;
    int other = 0;
    // A whole number, so a factor such as 1.5 cannot be kept here.
    int headquartersMultiplier = 0;
};

struct NetworkFiles_LayoutEditorItemData {
    int base_slots = 0;
    List<int> hq_level_require;
};
struct NetworkFiles_LayoutEditorConfigData {
    Shared<NetworkFiles_LayoutEditorItemData> main;
    int fight_it_ruby_cost_none_nft = 0;
    int fight_it_ruby_cost_common_nft = 0;
    int fight_it_ruby_cost_rare_nft = 0;
    int fight_it_ruby_cost_legendary_nft = 0;
};
struct NetworkFiles_WorldLayoutConfig {
    Shared<NetworkFiles_LayoutEditorConfigData> layout_editor;
};

struct NetworkFiles_SocialSubsMetadataItem {
    int id = 0;
    std::string type;
    int gemReward = 0;
    std::string clickUrl;
    bool enabled = false;
};
struct NetworkFiles_SocialSubsMetadata {
    List<Shared<NetworkFiles_SocialSubsMetadataItem>> list;
};

struct NetworkFiles_BasicObstacleData {
    int id = 0;
    int size = 0;
    std::string name;
    std::string desc;
    int experience = 0;
    int removeCost = 0;
    std::string removeResource;
    int removeTime = 0;
};

// ---- Family bounties

struct NetworkFiles_FamilyBountiesPackDataBountiesList {
    std::string id;
    std::string hook;
    std::string title;
    std::string description;
    int easy = 0;
    int medium = 0;
    int hard = 0;
};
struct NetworkFiles_FamilyBountiesPackDataSettingsList {
    std::string rarity;
    int goldCoinReward = 0;
    int creditReward = 0;
    int cooldown = 0;
    int expire = 0;
};
// Nothing links an entry of one list to an entry of the other; settings are told apart by rarity.
struct NetworkFiles_FamilyBountiesPackData {
    List<Shared<NetworkFiles_FamilyBountiesPackDataBountiesList>> list;
    List<Shared<NetworkFiles_FamilyBountiesPackDataSettingsList>> settings;
};
struct NetworkFiles_FamilyBountiesPack {
    std::string id;
    std::string title;
    std::string description;
    Shared<NetworkFiles_FamilyBountiesPackData> data;
};
struct NetworkFiles_FamilyBountiesDataContainer {
    List<Shared<NetworkFiles_FamilyBountiesPack>> packs;
};

// ---- VIP wheel and black market

struct IndividualWheelChestData {
    std::string chestId;
    float chance = 0;
};
struct WheelPercentageLevelData {  // of one VIP level
    std::string key_android;       // store products
    std::string key_ios;
    List<Shared<IndividualWheelChestData>> chests;
};
struct WheelPerctentageData {
    // The entries carry no level number, so keep their order: place is what can tie an entry to
    // its level.
    List<Shared<WheelPercentageLevelData>> items;
};
struct BlackMarketJSON {
    List<int> refreshPrices;
};

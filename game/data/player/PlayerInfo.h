/*
 * Holds the current player's account data together with the questions that can be answered from
 * it. The reader fills the members named in the field lists of the source file, and client code
 * then changes some of them as the player acts. A few members exist only on the client: the muted
 * set, the bought worker total and a chest's badge state. Shared members without an initial value
 * are null until data arrives, so check them or be sure that the player is loaded. Worker and
 * special building counts are computed on each call.
 */
#pragma once
#include "game/data/player/PlayerRecords.h"

struct AttachmentServerData;
struct CreatorCode;
struct DefenseLogData;
struct FamilyInfo;
struct RoleSettings;
struct ShopPacks_Pack;
struct UserConsumableData;
struct UserDataSyncCtrl_Provider;
struct UserProfileData_MatchData;
struct UserProfileData_Matchmaking;
enum class BuildingType;
namespace Velmo {
class Building;
}

struct HomeDataJson_TopRankData {
    bool reached = false;
    int64_t refresh = 0;
    // Applies when the server sends no limit.
    int limit = 10;
};

struct PlayerInfo_Settings {
    bool showNameInGifts = true;
};
struct PlayerInfo_GrowthFund {
    bool active = false;
    List<int> used;
};
struct PlayerInfo_SeasonInfo {
    std::string currentSession;
    int64_t sessionEndTime = 0;
};
// Must be owned by a shared pointer: the timer in UpdateNotif holds a weak one, which would be
// empty for a chest on the stack and never call back.
struct PlayerInfo_FreeChest : std::enable_shared_from_this<PlayerInfo_FreeChest> {
    static constexpr const char* Badge = "free_shop_chest";

    std::string id;
    int64_t nextPremiumBox = 0;  // when it is free
    // The state seen by the last UpdateNotif. It starts as false, so a chest that is free from the
    // start is handled as a change.
    bool hasNotif = false;
    bool didNotAddNotif = false;  // its badge waits for a higher headquarters

    bool IsFree() const;
    void UpdateNotif();
};

struct BasicPlayerInfo {
    std::string id;
    std::string name;
    std::string avatar;
    Shared<BasicFamilyInfo> family;

    // Virtual, so a PlayerInfo can be destroyed through a pointer to this base.
    virtual ~BasicPlayerInfo() = default;
};

// The player's account as the server keeps it. All times are Unix milliseconds.
struct PlayerInfo : BasicPlayerInfo {
    using Settings = PlayerInfo_Settings;
    using GrowthFund = PlayerInfo_GrowthFund;
    using SeasonInfo = PlayerInfo_SeasonInfo;
    using FreeChest = PlayerInfo_FreeChest;

    int64_t createdAt = 0;
    int64_t lastLogin = 0;
    bool vibrationState = true;
    Shared<BucketTestingData> bucketTesting;
    std::string abTest;
    Shared<TournamentMiniInfo> tournament;
    std::string referral;
    std::string registerGameVersion;
    int usernameChanges = 0;
    // Below 1 there is no free chest to collect.
    int64_t freeChestTimeout = 0;
    int64_t familyChestTimeout = 0;
    std::string tag;
    std::string banner;
    std::string avatarFrame;
    // Holds the current and best values that Player::Rank and Player::BestRank read without a null
    // check.
    Shared<RankContainer> rank;
    Shared<PowerContainer> power;
    int battle_stars = 0;
    List<Shared<DefenseLogData>> attacksSinceLastLogin;
    // Null means that no donation cooldown is running.
    Shared<FamilyPerkDonations> squadDonations;
    List<Shared<OfflineDonation>> offlineDonations;
    List<Shared<BingoWheel>> briefcaseWheel;
    List<Shared<FreeChest>> freeChests;
    std::string country;
    Shared<DailyLoginReward> dailyReward;
    Shared<AvatarData> avatarChanges;
    List<Shared<SpecialBuildingData>> specialBuildings;
    Shared<SeasonInfo> seasonRewards;
    List<int> unlockedFlags;
    bool disableIdle = false;
    bool showMessages = false;
    Shared<HomeDataJson_TopRankData> topRank;
    bool auto_invites = true;
    Shared<UserProfileData_MatchData> unitDonations;
    // The ids as received. MutedPlayers() moves them into _mutedSet, so read and change them
    // through that method alone.
    List<std::string> mutedPlayers;
    Set<std::string> _mutedSet;
    Shared<UserProfileData_Matchmaking> matchmaking;
    // Created with the record, so its defaults hold even when the server sends no settings.
    Shared<Settings> settings = New<Settings>();
    List<Shared<UserPacks>> packs;
    List<std::string> sentJoinRequestSquads;
    bool familyRewardClaimed = false;
    int purchaseBonusIndex = 0;
    Shared<PowerRewardRequirements> powerRewardRequirements;
    List<int64_t> familyContributionTimeout;
    List<Shared<ServerDynamicVariable>> dynamicVars;
    Shared<HomeConfig> extraConfig;
    Shared<FamilyDailyReward> familyDailyReward;
    List<Shared<UserDataSyncCtrl_Provider>> providers;
    Shared<GrowthFund> growthFund;
    Shared<RechargeDeal> rechargeDeal;
    int currentCharacterScheme = 0;
    int currentBuildingScheme = 0;
    Shared<CreatorCode> creatorCode;
    List<Shared<BoughtShopPacks>> boughtShopPacks;
    List<Shared<UserConsumableData>> consumables;
    // Not read from the message directly but summed from the engineer packs by
    // SetTotalWorkerBoughByShopPack. TotalWorkers and MaxPossibleWorkers add it in.
    int totalWorkerBoughtByShopPack = 0;

    PlayerInfo();

    // Returns the set itself, so changes made by the caller persist.
    Set<std::string>& MutedPlayers();
    // Looks for the text anywhere in the country value, not for an exact match.
    bool LootboxLocked() const { return Contains(country, "T_BE"); }
    std::string GetDynamicVariableValue(const std::string& key) const;
    void SetDynamicVariableValue(const std::string& key, const std::string& value);  // here and on the server
    static bool IsTutorialSkipped();
    bool HasCrossplayLink() const;
    Shared<RoleSettings> familyOvertakeSettings() const;
    bool FreeChestAvailable() const;
    bool FamilyChestAvailable() const;
    bool donationCooldownActive() const;
    void OnCheckForFreeChezz();

    // ---- Builders
    int TotalWorkers() const;
    int MaxWorkers() const { return TotalWorkers(); }
    int WorkersBusy() const;
    bool HasWorkersAvailable() const { return TotalWorkers() - WorkersBusy() > 0; }
    // More workers can be busy than the player has, for instance when the total drops while they
    // build. With 3 in total and 4 busy, this gives 0 and not -1.
    int WorkersAvailable() const { return Clamp(TotalWorkers() - WorkersBusy(), 0, 999); }
    int MaxPossibleWorkers() const;
    List<int> getWorkerVipLevels() const;
    List<Ref<Velmo::Building>> GetWorkingBuildings() const;
    static int GetTotalWorkerBoughtByShopPack(const List<Shared<BoughtShopPacks>>& list);
    void SetTotalWorkerBoughByShopPack(const List<Shared<BoughtShopPacks>>& list);
    // With personal left true, the last two arguments are ignored. Pass false to ask with another
    // VIP level.
    static int CheckBuildingLevelOverrides(BuildingType type, int level, bool personal = true, int vipLevel = 0,
                                           bool doHavePremium = false);

    // ---- Special buildings
    bool SpecialBuildingExists(int id) const;
    std::string OnGetSpecialBuildingStr(const std::string& uniqueId) const;
    int MaximumAvailableBuildings(const std::string& id) const;
    int MaximumBuiltBuildings(const std::string& id) const;
    bool IsSpecialBuildingBuilt(const std::string& id) const { return MaximumBuiltBuildings(id) > 0; }
    // Gives 1 at most, even when several with this id are built; MaximumBuiltBuildings has the
    // full number.
    int CurrentSpecialBuildingCount(const std::string& id) const { return IsSpecialBuildingBuilt(id) ? 1 : 0; }
    // Adds an entry with an empty title and announces it. With an empty unique id it counts as
    // available but not built.
    void AddSpecialBuilding(const std::string& id, const std::string& uniqueId);
    void OnCheckForNewBuildings(const List<Shared<SpecialBuildingData>>& list);
    void OnManageSpecialBuildingState(const std::string& id, bool isBuilt) {}

    void SetCharacterColorScheme(int id);
    void SetBuildingColorScheme(int id);
};

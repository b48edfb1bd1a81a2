/*
 * Models the ranked ladder: divisions with rank ranges, the leagues that group them, and the
 * prizes, flags and buildings a season gives by place. The database keeps the same division
 * objects both in one flat list and inside the leagues, so a change made through one is seen
 * through the other. It starts with a single default league, which lets the lookups work before
 * any data is read. The milestone classes at the end stand apart from it.
 */
#pragma once
#include "game/Game.h"

namespace Velmo {
class Building;
}

struct RewardItemNew {
    std::string id;
    int amount = 0;
};

struct Division {
    std::string league;
    std::string key;
    std::string name;
    int min = 0;  // ranks
    int max = 0;
    // These are what Prizes and GetPrizesByIndex hand out; seasonRewards is filled separately by
    // AddSeasonRewards.
    List<Shared<RewardItemNew>> items;
    List<Shared<RewardItemNew>> seasonRewards;

    // Caps the range at 200 ranks above the minimum, which gives an open-ended top division a
    // usable end: 5000 to 99999 yields 5200, while 400 to 500 stays 500.
    int RealMax() const { return max - min <= 200 ? max : min + 200; }
};
struct Divisions {
    List<Shared<Division>> items;  // the lowest first
};

struct LeagueData {
    int league = 0;
    List<Shared<Division>> divisions;

    // A league must have at least one division, and its first has to be the lowest, as this
    // minimum stands for the whole league.
    int MinRankRequired() const { return divisions.First()->min; }
    std::string Name() const;
    List<Shared<RewardItemNew>>& Prizes() { return divisions.First()->items; }
    // Counts from 0 at the lowest division, unlike the division numbers in the reward file, which
    // fall from 3 to 1.
    List<Shared<RewardItemNew>>& GetPrizesByIndex(int i) { return divisions[i]->items; }
};

struct LeagueDatabase_MatchmakingJsonData {  // the top league
    int tlEnableRank = 0;
    int tlDailyLimit = 0;
    bool tlEnabled = false;
    int tlCashBonus = 0;  // percent
    int tlEnergyBonus = 0;
    int tl1StarResource = 0;
    int tl2StarResource = 0;
    int tl3StarResource = 0;
};
struct LeagueDatabase_LocalRewardItem {
    std::string itemId;
    std::string itemType;
    int amount = 0;
    // Not among the fields listed for this struct, unlike the three above.
    Ref<Velmo::Building> building;
};
struct LeagueDatabase_LocalRewardsContainerItem {  // the prizes of a band of final places
    int min = 0;
    int max = 0;
    List<Shared<LeagueDatabase_LocalRewardItem>> items;
};
struct LeagueDatabase_LocalRewardsContainer {
    List<Shared<LeagueDatabase_LocalRewardsContainerItem>> items;
};

struct LeagueDatabase_SeasonBuilding {  // what a band of places gets for its base
    int min = 0;
    int max = 0;
    int building = 0;
};

// Leagues by rank, and what a season brings.
class LeagueDatabase : public DataAsset {
public:
    using MatchmakingJsonData = LeagueDatabase_MatchmakingJsonData;
    using LocalRewardItem = LeagueDatabase_LocalRewardItem;
    using LocalRewardsContainerItem = LeagueDatabase_LocalRewardsContainerItem;
    using LocalRewardsContainer = LeagueDatabase_LocalRewardsContainer;

    Shared<Divisions> divisions;
    Map<int, List<std::string>> flags;  // by season: those of the top alliances
    // The index equals the league number, which GetLeagueDataById and isLastLeague depend on.
    List<Shared<LeagueData>> _leagues;
    List<LeagueDatabase_SeasonBuilding> buildingSeasonRewards;
    Shared<MatchmakingJsonData> matchmakingData;
    Shared<LocalRewardsContainer> playerLocalRewards;
    Shared<LocalRewardsContainer> AllianceGlobalRewards;
    // Kept equal to the size of _leagues by the constructor and CreateLeagues; code that changes
    // the leagues must update it as well.
    int LeagueCount = 0;
    std::string localRewardStart;  // put around the text of the two reward files
    std::string localRewardEnd;

    LeagueDatabase();

    const List<Shared<LeagueData>>& Leagues() const { return _leagues; }
    // Not const, because the first call may create the record.
    const Shared<MatchmakingJsonData>& MatchmakingData();

    void CreateLeagues(const Shared<Divisions>& divisions);
    void ParseMatchmaking(const std::string& json);
    void AddSeasonRewards(const std::string& json);
    void AddSeasonBuildingRewards(const std::string& json);
    void AddSeasonFlagRewards(const std::string& json);
    void AddLocalRewards(const std::string& json);
    void AddAllianceRewards(const std::string& json);

    // The number must be from 0 to one less than the number of leagues; it is not checked here.
    Shared<LeagueData> GetLeagueDataById(int league) const { return _leagues[league]; }
    bool isLastLeague(int league) const { return league + 1 == _leagues.Count(); }
    int GetLeagueIndexByRank(int rank) const;
    Shared<LeagueData> GetLeagueDataByRank(int rank) const;  // none below the first league
    int GetRankForNextLeague(int currentLeague) const;
    // Taken from the last division of the flat list, with its capped end.
    int GetMaxRank() const { return divisions->items.Last()->RealMax(); }
};

// ---- The league road

struct ServerMilestoneTier {
    int tier = 0;
    int stars = 0;
    int battleKeys = 0;
    bool leagueCashReward = false;
};
struct ServerMilestoneContainer {
    List<Shared<ServerMilestoneTier>> tiers;
};
class MilestoneDatabase : public DataAsset {
public:
    List<Shared<ServerMilestoneTier>> allServerData;

    Shared<ServerMilestoneTier> GetMilestoneTier(int tier) const;
};

#include "game/data/definitions/LeagueDatabase.h"

#include "game/core/util/TextHelpers.h"

FIELDS(RewardItemNew, id, amount)
FIELDS(Division, league, key, name, min, max, items, seasonRewards)
FIELDS(Divisions, items)
FIELDS(LeagueData, league, divisions)
FIELDS(LeagueDatabase::MatchmakingJsonData, tlEnableRank, tlDailyLimit, tlEnabled, tlCashBonus, tlEnergyBonus,
       tl1StarResource, tl2StarResource, tl3StarResource)
FIELDS(LeagueDatabase::LocalRewardItem, itemId, itemType, amount)
FIELDS(LeagueDatabase::LocalRewardsContainerItem, min, max, items)
FIELDS(LeagueDatabase::LocalRewardsContainer, items)
FIELDS(LeagueDatabase, BASE(DataAsset), divisions, matchmakingData, playerLocalRewards, AllianceGlobalRewards,
       localRewardStart, localRewardEnd)
FIELDS(ServerMilestoneTier, tier, stars, battleKeys, leagueCashReward)
FIELDS(ServerMilestoneContainer, tiers)
FIELDS(MilestoneDatabase, BASE(DataAsset), allServerData)

std::string LeagueData::Name() const { return StringExtensions::Translate(Format("league_{0}_name", league)); }

const Shared<LeagueDatabase::MatchmakingJsonData>& LeagueDatabase::MatchmakingData() {
    if (!matchmakingData) matchmakingData = New<MatchmakingJsonData>();
    return matchmakingData;
}

// The first two leagues have one division each, every other has three.
void LeagueDatabase::CreateLeagues(const Shared<Divisions>& all) {
    divisions = all;
    LeagueCount = (all->items.Count() - 2) / 3 + 2;
    _leagues.Clear();
    int next = 0;
    for (int i = 0; i < LeagueCount; i++) {
        auto league = New<LeagueData>();
        league->league = i;
        for (int k = i < 2 ? 1 : 3; k > 0; k--) league->divisions.Add(all->items[next++]);
        _leagues.Add(league);
    }
}
void LeagueDatabase::ParseMatchmaking(const std::string& json) {
    matchmakingData = New<MatchmakingJsonData>(FromJson<MatchmakingJsonData>(Json::Parse(json)));
}
void LeagueDatabase::AddSeasonRewards(const std::string& json) { UNBUILT; }
void LeagueDatabase::AddSeasonBuildingRewards(const std::string& json) { UNBUILT; }
void LeagueDatabase::AddSeasonFlagRewards(const std::string& json) { UNBUILT; }
void LeagueDatabase::AddLocalRewards(const std::string& json) { UNBUILT; }
void LeagueDatabase::AddAllianceRewards(const std::string& json) { UNBUILT; }

Shared<LeagueData> LeagueDatabase::GetLeagueDataByRank(int rank) const {
    for (int i = _leagues.Count() - 1; i >= 0; i--)
        if (_leagues[i]->MinRankRequired() <= rank) return _leagues[i];
    return nullptr;
}
int LeagueDatabase::GetLeagueIndexByRank(int rank) const {
    auto league = GetLeagueDataByRank(rank);
    return league ? _leagues.IndexOf(league) : 0;
}
int LeagueDatabase::GetRankForNextLeague(int currentLeague) const {
    return currentLeague + 1 >= _leagues.Count() ? GetMaxRank() : _leagues[currentLeague + 1]->MinRankRequired();
}

Shared<ServerMilestoneTier> MilestoneDatabase::GetMilestoneTier(int tier) const {
    for (auto& entry : allServerData)
        if (entry->tier == tier) return entry;
    return nullptr;
}

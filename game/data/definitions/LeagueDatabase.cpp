/*
 * Groups a flat list of divisions into leagues, attaches the season's rewards and answers
 * questions about ranks. CreateLeagues has to run before AddSeasonRewards, because the rewards are
 * written into the divisions of the leagues that exist at that time. The other readers each fill a
 * field of their own and do not depend on the leagues. Rank lookups rely on the divisions being
 * sorted from the lowest up.
 */
#include "game/data/definitions/LeagueDatabase.h"

#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Words.h"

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

std::string LeagueData::Name() const { return Words(Format("league_{0}_name", league)); }

// Until the leagues are read, everybody is in the same.
LeagueDatabase::LeagueDatabase() : divisions(New<Divisions>()), LeagueCount(1) {
    divisions->items.Add(New<Division>());
    _leagues.Add(New<LeagueData>(LeagueData{.divisions = divisions->items}));
}

const Shared<LeagueDatabase::MatchmakingJsonData>& LeagueDatabase::MatchmakingData() {
    // Callers get a record even before the matchmaking file is read; its defaults leave tlEnabled
    // off.
    if (!matchmakingData) matchmakingData = New<MatchmakingJsonData>();
    return matchmakingData;
}

// The first two leagues have one division each, every other has three.
void LeagueDatabase::CreateLeagues(const Shared<Divisions>& all) {
    // Empty entries must go before the count is taken, or they would shift the grouping and be
    // dereferenced later. This changes the caller's list, which is then kept as divisions.
    all->items.RemoveAll([](auto& division) { return !division; });
    List<Shared<LeagueData>> leagues;
    // Needs at least two divisions. With 20 of them, (20 - 2) / 3 + 2 gives 8 leagues: two single
    // ones and six of three.
    int count = (all->items.Count() - 2) / 3 + 2, next = 0;
    for (int i = 0; i < count; i++) {
        auto league = New<LeagueData>();
        league->league = i;
        // The position runs on across leagues: league 0 takes entry 0, league 1 entry 1 and league
        // 2 the entries 2 to 4.
        for (int k = i < 2 ? 1 : 3; k > 0; k--) league->divisions.Add(all->items[next++]);
        leagues.Add(league);
    }
    divisions = all;
    _leagues = leagues;
    LeagueCount = count;
}
void LeagueDatabase::ParseMatchmaking(const std::string& json) {
    matchmakingData = New<MatchmakingJsonData>(FromJson<MatchmakingJsonData>(Json::Parse(json)));
}

// The two files give each column as a list of its own.
struct SeasonRewardColumns {
    // Row i is made of the entries at index i in all four lists, so they must be equally long.
    List<std::string> league;
    List<int> division;
    List<std::string> itemid;
    List<int> amount;
};
FIELDS(SeasonRewardColumns, league, division, itemid, amount)
struct SeasonBuildingColumns {
    List<int> position_start, position_end, unlocked_buildings;
};
FIELDS(SeasonBuildingColumns, position_start, position_end, unlocked_buildings)

void LeagueDatabase::AddSeasonRewards(const std::string& json) {
    auto rewards = FromJson<SeasonRewardColumns>(Json::Parse(json));
    Map<std::string, List<Shared<RewardItemNew>>> byDivision;
    for (int i = 0; i < rewards.league.Count(); i++) {
        // League "gold" with division 2 becomes "gold_2", the same form that the lookup below
        // builds.
        std::string division = Format("{0}_{1}", rewards.league[i], rewards.division[i]);
        if (!byDivision.Contains(division)) byDivision.Add(division, {});
        byDivision[division].Add(New<RewardItemNew>(RewardItemNew{rewards.itemid[i], rewards.amount[i]}));
    }
    // Divisions are called 3, 2 and 1 on the way up.
    for (auto& league : _leagues)
        for (int i = 0; i < league->divisions.Count(); i++) {
            // Index 0 looks for number 3 and index 2 for number 1, so a league with a single
            // division takes the rows numbered 3. A division without rows keeps the rewards it
            // had.
            auto& division = *league->divisions[i];
            if (auto found = byDivision.Find(Format("{0}_{1}", division.league, 3 - i)))
                division.seasonRewards = *found;
        }
}
void LeagueDatabase::AddSeasonBuildingRewards(const std::string& json) {
    // A new file replaces the old bands instead of adding to them.
    buildingSeasonRewards.Clear();
    auto bands = FromJson<SeasonBuildingColumns>(Json::Parse(json));
    for (int i = 0; i < bands.position_start.Count(); i++)
        buildingSeasonRewards.Add({bands.position_start[i], bands.position_end[i], bands.unlocked_buildings[i]});
}
void LeagueDatabase::AddSeasonFlagRewards(const std::string& json) {
    flags.Clear();
    Json seasons = Json::Parse(json);
    for (auto& [season, ids] : seasons.Members()) {
        auto number = ParseInt(season);
        // The keys of the file must be season numbers; another key ends the reading.
        if (!number) throw Error("not a season: " + season);
        flags.Add(*number, FromJson<List<std::string>>(ids));
    }
}
static Shared<LeagueDatabase::LocalRewardsContainer> ReadBands(const std::string& json) {
    using Bands = LeagueDatabase::LocalRewardsContainer;
    return New<Bands>(FromJson<Bands>(Json::Parse(json)));
}
void LeagueDatabase::AddLocalRewards(const std::string& json) {
    // The two affixes must be set before this runs, since only the joined text is parsed. If they
    // are {"items": and }, a bare list becomes the object that the container expects.
    playerLocalRewards = ReadBands(localRewardStart + json + localRewardEnd);
}
void LeagueDatabase::AddAllianceRewards(const std::string& json) {
    AllianceGlobalRewards = ReadBands(localRewardStart + json + localRewardEnd);
}

Shared<LeagueData> LeagueDatabase::GetLeagueDataByRank(int rank) const {
    // Going from the top down finds the highest league whose minimum is reached: with minimums 0,
    // 100 and 300, rank 150 gives the second league.
    for (int i = _leagues.Count() - 1; i >= 0; i--)
        if (_leagues[i]->MinRankRequired() <= rank) return _leagues[i];
    return nullptr;
}
int LeagueDatabase::GetLeagueIndexByRank(int rank) const {
    auto league = GetLeagueDataByRank(rank);
    // A rank below the first league counts as the first here, while GetLeagueDataByRank returns
    // null for it.
    return league ? _leagues.IndexOf(league) : 0;
}
int LeagueDatabase::GetRankForNextLeague(int currentLeague) const {
    // The top league has no next one, so its goal is the highest rank there is.
    return currentLeague + 1 >= _leagues.Count() ? GetMaxRank() : _leagues[currentLeague + 1]->MinRankRequired();
}

Shared<ServerMilestoneTier> MilestoneDatabase::GetMilestoneTier(int tier) const {
    // Compares the tier number and not the position, so gaps and any order in the list are fine.
    // An unknown tier gives null.
    for (auto& entry : allServerData)
        if (entry->tier == tier) return entry;
    return nullptr;
}

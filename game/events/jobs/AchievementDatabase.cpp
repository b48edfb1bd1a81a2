/*
 * Turns the server's definitions of jobs and achievements into maps by id and answers questions
 * about them, such as which picture a main job gets or which core level it needs. The parse
 * methods fill the maps, each replacing what an earlier answer left there, and the getters read
 * them without loading anything, so a lookup before the first parse finds nothing. A missing entry
 * comes back as null, an empty list or 0, not as an error. The helpers for texts and pictures work
 * on a single definition and don't need these maps.
 */
#include "game/events/jobs/AchievementDatabase.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/events/live/ProgressRewards.h"
#include "game/ui/localization/Words.h"

ENUM(AchievementCategory, common, rare, epic, legendary, hidden)
FIELDS(SideJobServerDataItem, id, title, description, hook, filterName, filterValue, filter2Name, filter2Value)
FIELDS(RebateJobItemData_Reward, itemId, amount)
FIELDS(RebateJobItemData_Goal, value, rewards)
FIELDS(RebateJobItemData, id, title, description, hook, filterName, filterValue, filter2Name, filter2Value, goals)
FIELDS(JobRewardsData, id, items)
FIELDS(JobRequirementData, id, hq)
FIELDS(SideJobServerDataList, list, rewards, requirements)
FIELDS(SideJobServerData, sideJobs, mainJobs, rebates)
FIELDS(PointsConstruct, easy, medium, hard)
FIELDS(DailyJobConstructionInfo, id, hook, filterName, filterValue, filter2Name, filter2Value)
FIELDS(DailyJobRewards, id, hqLevel, difficulty, title, description, rewards)
FIELDS(DailyJobsServerData, points, rewards, jobs)
FIELDS(DailyJobSingleReward, id, param, item)
FIELDS(DailyJobSingleResource, id)
FIELDS(AchievementServerItemData_RewardData, itemId, amount)
FIELDS(AchievementServerItemData, id, googlePlayId, title, description, goal, rarity, reward)
FIELDS(AchievementDatabase_AchievementServerDataStruct, achievements)
FIELDS(AchievementDatabase, BASE(DataAsset))
OPERATIONS(AchievementDatabase, OnParseActualAchievements)

static bool IsMission(const SideJobServerDataItem& job) { return job.hook == "CAMPAIGN_MISSION"; }
// Missions share one title and one description key, so the texts that the server sends with them
// are not shown.
std::string SideJobServerDataItem::GetTitle() const { return Words(IsMission(*this) ? "MJOB_TITLE_MISSION" : title); }
std::string SideJobServerDataItem::GetDescription(const std::string& value) const {
    return Words(IsMission(*this) ? "MJOB_DESC_MISSION" : description, value);
}

// ---- Pictures of main jobs

static std::string KindOfUnit(const SideJobServerDataItem& job) {
    // The filter is either a word that already names the kind or the number of a character. "capo"
    // counts as a word for research alone: in a RECRUIT job it is no number either, so the result
    // is "" and the picture stays plain "RECRUIT".
    const std::string& unit = job.filterValue;
    bool isResearch = job.hook == "RESEARCH";
    if (unit == "soldier" || unit == "artillery" || (isResearch && unit == "capo")) return unit;
    int id = ParseInt(unit).value_or(0);
    // Text that is no number becomes 0 and ends here together with unknown characters. The empty
    // result tells GetSpriteHook to leave out the kind.
    if (id <= 0 || !Database::Characters()->GetCharacterData(id)) return "";
    // A hero is a "capo" in research but a "soldier" in a RECRUIT job, as the last case takes
    // whatever is left.
    CharacterGroup group = GroupOf(id);
    return group == CharacterGroup::AircraftAndVehicles  ? "artillery"
           : isResearch && group == CharacterGroup::Hero ? "capo"
                                                         : "soldier";
}
static std::string KindOfBattle(const SideJobServerDataItem& job) {
    // Stars stand in the second filter, so they are tested first and win over whatever the first
    // filter says.
    if (job.filter2Value == "stars") return job.filter2Value;
    if (job.filterValue == "win" || job.filterValue == "cash" || job.filterValue == "elixir") return job.filterValue;
    // A battle job without these filters is about the total of what is won.
    if (job.filterValue.empty() && job.filter2Value.empty() && job.filterName.empty()) return "total_resource";
    // Here the name of the filter tells what is counted, not its value; it is enough that the name
    // contains the word.
    for (const char* counted : {"destroyedbuildings", "usedunits"})
        if (Contains(job.filterName, counted)) return counted;
    return job.filterValue;
}
std::string SideJobServerDataItem::GetSpriteHook() const {
    // For these hooks the filter's value is itself the second half of the picture's name; for
    // hooks not handled here the hook alone is the name.
    static const Set<std::string> byFilter{"USE_INVENTORY_ITEM",      "DISMANTLE_ATTACHMENT", "COLLECT_PRODUCER",
                                           "CONTRIBUTE_HELP_REQUEST", "UPGRADE_ATTACHMENT",   "ASK_HELP"};
    if (hook == "RESEARCH" || hook == "RECRUIT") {
        std::string kind = KindOfUnit(*this);
        // RESEARCH with the filter "soldier" gives "RESEARCH/soldier".
        return kind.empty() ? hook : hook + "/" + kind;
    }
    if (hook == "MULTIPLAYER_BATTLE") return hook + "/" + KindOfBattle(*this);
    return byFilter.Contains(hook) ? hook + "/" + filterValue : hook;
}

// ---- Lookups

Shared<DailyJobConstructionInfo> DailyJobsServerData::GetLocalisationDataById(const std::string& id) const {
    // Walks the list itself, so it works on a fresh answer that has not gone through
    // OnParseServerJson; null if the id is not in it.
    auto job = jobs.Find([&](auto& one) { return one->id == id; });
    return job ? *job : nullptr;
}

template <class Record>
static Map<std::string, Shared<Record>> ById(const List<Shared<Record>>& records) {
    // Of two records with the same id the first one stays. The map shares the records with the
    // list and makes no copies of them.
    Map<std::string, Shared<Record>> map;
    for (auto& record : records) map.TryAdd(record->id, record);
    return map;
}
void AchievementDatabase::OnParseServerJson(const Shared<DailyJobsServerData>& data) {
    points = data->points;
    dailyJobsData = ById(data->jobs);
    // Daily rewards can't go through ById: one job has rewards for several difficulties and
    // levels, so the id alone would keep just the first. The key is the whole rewardId().
    dailyJobsRewards.Clear();
    for (auto& reward : data->rewards) dailyJobsRewards.TryAdd(reward->rewardId(), reward);
}
void AchievementDatabase::OnParseActualAchievements(const std::string& json) {
    achievements = ById(FromJson<AchievementServerDataStruct>(Json::Parse(json)).achievements);
}
void AchievementDatabase::OnParseMainJobsData(const Shared<SideJobServerData>& data) {
    mainJobData = ById(data->mainJobs->list);
    mainJobRewards = ById(data->mainJobs->rewards);
    // Without this a second parse would append the same ids to the lists of the first one. Several
    // jobs can share a level, hence a list for each.
    mainJobsTiers.Clear();
    for (auto& requirement : data->mainJobs->requirements) mainJobsTiers.Need(requirement->hq).Add(requirement->id);
}
void AchievementDatabase::ParseRebateJobs(const Shared<SideJobServerData>& data) {
    // Reads nothing but the rebates, so unlike OnParseMainJobsData it doesn't need mainJobs to be
    // set.
    rebateJobData = ById(data->rebates);
}
template <class Record>
static Shared<Record> FindDaily(const Map<std::string, Shared<Record>>& records, const std::string& key,
                                const char* name) {
    auto found = records.Find(key);
    // A missing key is noted in the log and answered with null, which callers have to check.
    if (!found) Log::Debug(key + " key is not present in " + name + " dictionary");
    return found ? *found : nullptr;
}
Shared<DailyJobConstructionInfo> AchievementDatabase::GetDailyJobDataByKey(const std::string& key) const {
    return FindDaily(dailyJobsData, key, "dailyJobsData");
}
Shared<DailyJobRewards> AchievementDatabase::GetDailyJobRewardByKey(const std::string& key) const {
    return FindDaily(dailyJobsRewards, key, "dailyJobsRewards");
}
List<std::string> AchievementDatabase::GetMainJobsForCoreLevel(int level) const { return mainJobsTiers.Get(level, {}); }
int AchievementDatabase::GetRequiredCoreLevelForMainJob(const std::string& id) const {
    // The map runs from level to jobs, so the search goes through the lists until one holds the
    // id. 0 means that no requirement names the job.
    for (auto& [level, jobs] : mainJobsTiers)
        if (jobs.Contains(id)) return level;
    return 0;
}
Shared<RebateJobItemData> AchievementDatabase::GetRebateJob(const std::string& id) const {
    return rebateJobData.Get(id, {});
}

ResourceType DailyJobSingleReward::Resource() const {
    // The server's words differ from the names in the enum: "honey" is Cash. ResourceOfReward in
    // JobManager.cpp keeps the same pairs, so a new word belongs in both.
    return id == "honey" ? ResourceType::Cash : id == "flowers" ? ResourceType::Flowers : ResourceType::None;
}
AchievementCategory AchievementServerItemData::Category() const {
    AchievementCategory category = AchievementCategory::common;
    // A rarity that is no name of the enum leaves the achievement common.
    TryParse(rarity, category);
    return category;
}

#include "game/events/jobs/AchievementDatabase.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/ui/localization/LocalizationManager.h"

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
std::string SideJobServerDataItem::GetTitle() const {
    return LocalizationManager::GetLocalizedValue(IsMission(*this) ? "MJOB_TITLE_MISSION" : title);
}
std::string SideJobServerDataItem::GetDescription(const std::string& value) const {
    return LocalizationManager::GetLocalizedValue(IsMission(*this) ? "MJOB_DESC_MISSION" : description, value);
}
std::string SideJobServerDataItem::GetSpriteHook() const { return UNBUILT; }

Shared<DailyJobConstructionInfo> DailyJobsServerData::GetLocalisationDataById(const std::string& id) const {
    return UNBUILT;
}

template <class Record>
static Map<std::string, Shared<Record>> ById(const List<Shared<Record>>& records) {
    Map<std::string, Shared<Record>> map;
    for (auto& record : records) map.TryAdd(record->id, record);
    return map;
}
void AchievementDatabase::OnParseServerJson(const Shared<DailyJobsServerData>& data) {
    points = data->points;
    dailyJobsData = ById(data->jobs);
    dailyJobsRewards.Clear();
    for (auto& reward : data->rewards) dailyJobsRewards.TryAdd(reward->rewardId(), reward);
}
void AchievementDatabase::OnParseActualAchievements(const std::string& json) {
    achievements = ById(FromJson<AchievementServerDataStruct>(Json::Parse(json)).achievements);
}
void AchievementDatabase::OnParseMainJobsData(const Shared<SideJobServerData>& data) {
    mainJobData = ById(data->mainJobs->list);
    mainJobRewards = ById(data->mainJobs->rewards);
    mainJobsTiers.Clear();
    for (auto& requirement : data->mainJobs->requirements) mainJobsTiers.Need(requirement->hq).Add(requirement->id);
}
void AchievementDatabase::ParseRebateJobs(const Shared<SideJobServerData>& data) {
    rebateJobData = ById(data->rebates);
}
Shared<DailyJobConstructionInfo> AchievementDatabase::GetDailyJobDataByKey(const std::string& key) const {
    return UNBUILT;
}
Shared<DailyJobRewards> AchievementDatabase::GetDailyJobRewardByKey(const std::string& key) const { return UNBUILT; }
List<std::string> AchievementDatabase::GetMainJobsForCoreLevel(int level) const { return UNBUILT; }
int AchievementDatabase::GetRequiredCoreLevelForMainJob(const std::string& id) const { return UNBUILT; }
Shared<RebateJobItemData> AchievementDatabase::GetRebateJob(const std::string& id) const { return UNBUILT; }

ResourceType DailyJobSingleReward::Resource() const {
    return id == "honey" ? ResourceType::Cash : id == "flowers" ? ResourceType::Flowers : ResourceType::None;
}
AchievementCategory AchievementServerItemData::Category() const {
    AchievementCategory category = AchievementCategory::common;
    TryParse(rarity, category);
    return category;
}

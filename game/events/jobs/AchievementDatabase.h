/*
 * Declares the records that the server's definitions of main jobs, rebates, daily jobs and
 * achievements are read into, and the data asset that keeps them by id. Most structs are plain
 * values in the shape of the JSON, and the few methods derive a text, a key, a picture or a
 * category from them. The FIELDS lists in the .cpp name the same members again, so a renamed or
 * new field has to be changed there as well.
 */
#pragma once
#include "game/events/live/ProgressRewards.h"
#include "game/events/live/UIWindowRewards.h"

enum class ResourceType;

// ---- Main jobs

struct SideJobServerDataItem {
    std::string id;
    std::string title;
    std::string description;
    std::string hook;  // the kind of job
    // The two filters narrow the hook down. UPGRADE_BUILDING with "isbarrier" and "false", for
    // example, means a building that is no barrier.
    std::string filterName;
    std::string filterValue;
    // With "attackid" here, filter2Value is the id of a mission, and the job's shown value is
    // worked out from that mission's place.
    std::string filter2Name;
    std::string filter2Value;

    std::string GetTitle() const;
    std::string GetDescription(const std::string& value) const;
    std::string ToString() const { return id + "  " + title + " " + description; }
    std::string GetSpriteHook() const;
};
struct RebateJobItemData_Reward {
    std::string itemId;
    int amount = 0;
};
struct RebateJobItemData_Goal {
    std::string value;
    List<Shared<RebateJobItemData_Reward>> rewards;
};
struct RebateJobItemData {
    using Goal = RebateJobItemData_Goal;
    using Reward = RebateJobItemData_Reward;

    std::string id;
    std::string title;
    std::string description;
    std::string hook;
    std::string filterName;
    std::string filterValue;
    std::string filter2Name;
    std::string filter2Value;
    List<Shared<RebateJobItemData_Goal>> goals;
};
struct JobRewardsData {
    // Unlike the ids in the requirements, which are compared with plain ids of definitions, this
    // one is the key of mainJobRewards as it stands.
    std::string id;  // the whole id of the job
    List<Shared<JobRewardsDataItem>> items;
};
struct JobRequirementData {
    std::string id;
    // The core level that the job belongs to; it becomes the key in mainJobsTiers.
    int hq = 0;
};
struct SideJobServerDataList {
    List<Shared<SideJobServerDataItem>> list;
    List<Shared<JobRewardsData>> rewards;
    List<Shared<JobRequirementData>> requirements;
};
struct SideJobServerData {
    Shared<SideJobServerDataList> sideJobs, mainJobs;
    List<Shared<RebateJobItemData>> rebates;
};

// ---- Daily jobs

struct PointsConstruct {
    int easy = 0;
    int medium = 0;
    int hard = 0;
};
struct DailyJobConstructionInfo {
    std::string id;
    std::string hook;
    std::string filterName;
    std::string filterValue;
    std::string filter2Name;
    std::string filter2Value;
};
struct DailyJobRewards {
    std::string id;
    // Kept as text, since it is used as a part of rewardId().
    std::string hqLevel;
    std::string difficulty;
    std::string title;
    std::string description;
    List<Shared<JobRewardsDataItem>> rewards;

    // The key in dailyJobsRewards: id "a", difficulty "easy" and level "5" give "a/easy/5".
    // Whoever asks GetDailyJobRewardByKey has to build the key in this same order.
    std::string rewardId() const { return id + "/" + difficulty + "/" + hqLevel; }
};
struct DailyJobsServerData {
    Shared<PointsConstruct> points;
    List<Shared<DailyJobRewards>> rewards;
    List<Shared<DailyJobConstructionInfo>> jobs;

    Shared<DailyJobConstructionInfo> GetLocalisationDataById(const std::string& id) const;
};
struct DailyJobSingleReward {
    std::string id;
    int param = 0;
    std::string item;

    ResourceType Resource() const;
};
struct DailyJobSingleResource {
    std::string id;
};

// ---- Achievements

enum class AchievementCategory { common = 0, rare = 1, epic = 2, legendary = 3, hidden = 4 };

struct AchievementServerItemData_RewardData {
    // A number here, while the reward of a rebate holds its itemId as text.
    int itemId = 0;
    int amount = 0;
};
struct AchievementServerItemData {
    using RewardData = AchievementServerItemData_RewardData;

    std::string id;
    std::string googlePlayId;
    std::string title;
    std::string description;
    // Progress equal to or above this counts as reached.
    int goal = 0;
    // The name of an AchievementCategory as text; Category() turns it into the enum.
    std::string rarity;
    Shared<AchievementServerItemData_RewardData> reward;

    AchievementCategory Category() const;
};
struct AchievementDatabase_AchievementServerDataStruct {
    List<Shared<AchievementServerItemData>> achievements;
};

// What jobs and achievements there are. What the player has done of them is with `JobManager` and `Achievements`.
class AchievementDatabase : public DataAsset {
public:
    using AchievementServerDataStruct = AchievementDatabase_AchievementServerDataStruct;

    // The keys are ids of definitions. The id of a job in progress may carry "#" and a value, so
    // it has to be cut with JobProgress::Id() before a lookup here.
    Map<std::string, Shared<SideJobServerDataItem>> mainJobData;
    Map<std::string, Shared<JobRewardsData>> mainJobRewards;
    // From core level to the ids of the jobs that name it as their requirement.
    Map<int, List<std::string>> mainJobsTiers;
    Map<std::string, Shared<RebateJobItemData>> rebateJobData;
    Map<std::string, Shared<JobRewardsData>> sideJobRewards;
    Map<std::string, Shared<JobRewardsData>> rebateJobRewards;
    // Null until OnParseServerJson has run.
    Shared<PointsConstruct> points;
    Map<std::string, Shared<DailyJobConstructionInfo>> dailyJobsData;
    // By rewardId(), not by the id of the job.
    Map<std::string, Shared<DailyJobRewards>> dailyJobsRewards;
    Map<std::string, Shared<AchievementServerItemData>> achievements;

    void OnParseServerJson(const Shared<DailyJobsServerData>& data);
    void OnParseActualAchievements(const std::string& json);
    void OnParseMainJobsData(const Shared<SideJobServerData>& data);
    void ParseRebateJobs(const Shared<SideJobServerData>& data);

    Shared<DailyJobConstructionInfo> GetDailyJobDataByKey(const std::string& key) const;
    Shared<DailyJobRewards> GetDailyJobRewardByKey(const std::string& key) const;
    List<std::string> GetMainJobsForCoreLevel(int level) const;
    int GetRequiredCoreLevelForMainJob(const std::string& id) const;
    Shared<RebateJobItemData> GetRebateJob(const std::string& id) const;
};

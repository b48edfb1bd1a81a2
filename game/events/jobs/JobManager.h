#pragma once
#include "game/Game.h"

struct DailyJobReward;
struct DailyJobServerData;
struct FamilyBountyUpdates;
struct RewardItemNew;
struct SideJobServerDataItem;
enum class ResourceType;

struct JobProgress {  // a main job as the server keeps it
    std::string id;   // that of its definition, maybe followed by "#" and a value
    int progress = 0;
    int goal = 0;

    std::string Id() const { return id.substr(0, id.find('#')); }
    bool IsCompleted() const { return progress >= goal; }
    Shared<SideJobServerDataItem> DataItem() const;
    std::string Val() const;
};
struct JobContainer {
    List<Shared<JobProgress>> mainJobs;

    void UpdateProgress(bool isMainJob, const std::string& id, int goal, int progress);
    void RemoveJob(const Shared<JobProgress>& job);
    void KeepOnly(const JobContainer& current);  // the others were claimed, though no answer came
};

struct JobManager_FamilyBountiesFamilyUpdate {
    std::string type;
    std::string packId;
    std::string rarity;  // "easy", "medium" or "hard"
    int amount = 0;
    std::string squad_id;
};
struct RewardItemContainerNew {
    List<Shared<RewardItemNew>> rewards;
};

// The goals that the server hands out: main jobs one after the other, and each day a list with a track of rewards.
class JobManager : public BaseBehaviour {
public:
    using FamilyBountiesFamilyUpdate = JobManager_FamilyBountiesFamilyUpdate;

    static Lasting<Event<>> JobsInitEvent, JobProgressEvent, BountyProgressEvent;
    static Lasting<Event<const std::string&>> JobClaimEvent;  // the job's whole id

    Shared<JobContainer> jobContainer;
    List<Shared<DailyJobServerData>> dailyJobs;
    Shared<DailyJobReward> dailyJobsReward;
    std::string dailyWheelReward;
    float dailyJobExpireTime = 0;
    int _bubbleWeight = 0;
    int _nextDay = 0;  // the call that loads the next day's jobs

    void LoadServerData(const Shared<JobContainer>& incoming);
    void UpdateMainJob(const Json& payload);
    Shared<JobProgress> GetJobForMain() const;
    Routine LoadDailyJobs();
    void LoadNextDay();
    void UpdateDailyJob(const Json& payload);
    void UpdateNotificationBubble();
    void SetDailyJobClaimedByID(const std::string& id);
    void OnFamilyBountiesUpdate(const Json& json);
    void OnBountyUpdate(const Json& json, bool isNew);
    void OnBountyUpdate(const Shared<FamilyBountyUpdates>& update) {}
    void OnShowDailyJobCompleted(const Shared<DailyJobServerData>& job) {}
    Routine OnDailyJobUpdate(Json json) { co_return; }

    void OnEnabled() override;
    void OnDisabled() override;
};

// ---- The jobs of family contracts

struct Resource {
    std::string id;  // a kind of job, ".", and its target
};
struct Reward {
    std::string id;
    int param = 0;
    int item = 0;

    ResourceType Resource() const;
};
struct ServerReward {
    int itemId = 0;
    int amount = 0;
};
struct Job {
    std::string description;
    int goal = 0;
    std::string id;
    Shared<Resource> resource;
    List<Shared<Reward>> rewards;
    int reward_points = 0;
    std::string title;
    int64_t expireDate = 0;
    std::string type;

    std::string GetJobType() const;
    std::string GetJobTarget() const;
    int GetJobGoal() const { return goal; }
    void InitializeJob() {}
};
struct ListWrapper {
    List<Shared<Job>> list;
};

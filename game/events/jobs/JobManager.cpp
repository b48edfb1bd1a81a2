#include "game/events/jobs/JobManager.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/worldentry/districts/DistrictLogic.h"

FIELDS(JobProgress, id, progress, goal)
FIELDS(JobContainer, mainJobs)
FIELDS(JobManager_FamilyBountiesFamilyUpdate, type, packId, rarity, amount, squad_id)
FIELDS(RewardItemContainerNew, rewards)
FIELDS(JobManager, BASE(BaseBehaviour))
OPERATIONS(JobManager, UpdateNotificationBubble, SetDailyJobClaimedByID)
FIELDS(Resource, id)
FIELDS(Reward, id, param, item)
FIELDS(ServerReward, itemId, amount)
FIELDS(Job, description, goal, id, resource, rewards, reward_points, title, expireDate, type)
FIELDS(ListWrapper, list)

// ---- Main jobs

Shared<SideJobServerDataItem> JobProgress::DataItem() const {
    return Database::Achievements()->mainJobData.Get(Id(), {});
}
std::string JobProgress::Val() const {
    auto item = DataItem();
    if (item && item->filter2Name == "attackid")
        return ToText(1 + Velmo::Game::Instance->DistrictLogic->GetTotalIndexByMissionId(item->filter2Value));
    auto parts = Split(id, "#");
    return parts.Count() > 1 ? parts[1] : "";
}

static void CountClaimable(int more) {
    constexpr const char* Badge = "job_claim_available";
    auto badges = NotificationRegistry::Instance;
    if (badges && more > 0) badges->AddToSequence(Badge, more);
    if (badges && more < 0) badges->RemoveFromSequence(Badge, -more);
}
void JobContainer::UpdateProgress(bool isMainJob, const std::string& id, int goal, int progress) {
    if (!isMainJob) return;
    auto known = mainJobs.Find([&](auto& job) { return job->id == id; });
    auto job = known ? *known : New<JobProgress>(JobProgress{id, -1, -1});
    if (!known) mainJobs.Add(job);
    bool isNew = job->goal != goal || job->progress != progress;
    job->goal = goal;
    job->progress = progress;
    if (goal == progress && isNew) CountClaimable(1);
}
void JobContainer::RemoveJob(const Shared<JobProgress>& job) {
    if (!mainJobs.Remove(job)) return;
    CountClaimable(-1);
    JobManager::JobClaimEvent.Raise(job->id);
}

Lasting<Event<>> JobManager::JobsInitEvent;
Lasting<Event<>> JobManager::JobProgressEvent;
Lasting<Event<>> JobManager::BountyProgressEvent;
Lasting<Event<const std::string&>> JobManager::JobClaimEvent;
void JobManager::LoadServerData(const Shared<JobContainer>& incoming) {
    if (!incoming) return;
    auto jobs = incoming->mainJobs;
    if (jobContainer)
        jobContainer->mainJobs.AddRange(jobs);
    else
        jobContainer = incoming;
    CountClaimable(jobs.Where([](auto& job) { return job->IsCompleted(); }).Count());
    JobsInitEvent.Raise();
}
void JobManager::UpdateMainJob(const Json& payload) {
    if (!jobContainer) return;
    int goal = int(payload["Goal"].Int()), progress = int(payload["Progress"].Int());
    jobContainer->UpdateProgress(true, payload["Id"].Text(), goal, progress);
    JobProgressEvent.Raise();
    if (progress == goal && !Tutorial::IsDone()) EventsManager::TellGame("JobUpdated");
}
Shared<JobProgress> JobManager::GetJobForMain() const {
    return jobContainer && !jobContainer->mainJobs.Empty() ? jobContainer->mainJobs.First() : nullptr;
}
Routine JobManager::LoadDailyJobs() {
    UNBUILT;
    co_return;
}
void JobManager::UpdateNotificationBubble() { UNBUILT; }
void JobManager::SetDailyJobClaimedByID(const std::string& id) { UNBUILT; }
void JobManager::OnFamilyBountiesUpdate(const Json& json) { UNBUILT; }
void JobManager::OnBountyUpdate(const Json& json, bool isNew) { UNBUILT; }
void JobManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    EventManager::StartListening(GameEvent::MainJobProgress, this, &JobManager::UpdateMainJob);
}
void JobManager::OnDisabled() {
    EventManager::StopListening(GameEvent::MainJobProgress, this, &JobManager::UpdateMainJob);
    BaseBehaviour::OnDisabled();
}

std::string Job::GetJobTarget() const { return UNBUILT; }

static ResourceType ResourceOfReward(const std::string& id) {
    return id == "honey" ? ResourceType::Cash : id == "flowers" ? ResourceType::Flowers : ResourceType::None;
}
ResourceType Reward::Resource() const { return ResourceOfReward(id); }
std::string Job::GetJobType() const { return resource->id.substr(0, resource->id.find('.')); }

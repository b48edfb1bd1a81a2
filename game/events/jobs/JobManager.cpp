#include "game/events/jobs/JobManager.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/LeagueDatabase.h"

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

Shared<SideJobServerDataItem> JobProgress::DataItem() const { return UNBUILT; }
std::string JobProgress::Val() const { return UNBUILT; }

void JobContainer::UpdateProgress(bool isMainJob, const std::string& id, int goal, int progress) { UNBUILT; }
void JobContainer::RemoveJob(const Shared<JobProgress>& job) { UNBUILT; }

Lasting<Event<>> JobManager::JobsInitEvent;
Lasting<Event<>> JobManager::JobProgressEvent;
Lasting<Event<>> JobManager::BountyProgressEvent;
Lasting<Event<const std::string&>> JobManager::JobClaimEvent;
void JobManager::LoadServerData(const Shared<JobContainer>& incoming) { UNBUILT; }
void JobManager::UpdateMainJob(const Json& payload) { UNBUILT; }
Shared<JobProgress> JobManager::GetJobForMain() const { return UNBUILT; }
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
    UNBUILT;
}
void JobManager::OnDisabled() {
    BaseBehaviour::OnDisabled();
    UNBUILT;
}

std::string Job::GetJobTarget() const { return UNBUILT; }

static ResourceType ResourceOfReward(const std::string& id) {
    return id == "honey" ? ResourceType::Cash : id == "flowers" ? ResourceType::Flowers : ResourceType::None;
}
ResourceType Reward::Resource() const { return ResourceOfReward(id); }
std::string Job::GetJobType() const { return resource->id.substr(0, resource->id.find('.')); }

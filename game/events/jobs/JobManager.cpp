/*
 * Keeps main jobs, daily jobs and the family's bounties as the server reports them, and tells
 * badges and listeners what has changed. Whole lists arrive through LoadServerData and
 * LoadDailyJobs, single steps through events that are heard while the manager is enabled. Badges
 * take differences, not totals, so code that completes or removes a job must pass on just what it
 * changed. The daily list also sets a timer that fetches the next day's jobs.
 */
#include "game/events/jobs/JobManager.h"

#include "engine/scene/Result.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/hud/HomePanels.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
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
    // Looked up by Id(), without "#" and what follows, because definitions are stored under the
    // plain id. Null if there is none.
    return Database::Achievements()->mainJobData.Get(Id(), {});
}
std::string JobProgress::Val() const {
    // A job about a certain mission shows that mission's total index plus one. Other jobs carry
    // the value in their id: "x#3" gives "3" and "x" gives "".
    auto item = DataItem();
    if (item && item->filter2Name == "attackid")
        return ToText(1 + Player::DistrictData()->GetTotalIndexByMissionId(item->filter2Value));
    auto parts = Split(id, "#");
    return parts.Count() > 1 ? parts[1] : "";
}

// Takes the change in the number of claimable main jobs, negative for fewer; 0 does nothing.
static void CountClaimable(int more) {
    constexpr const char* Badge = "job_claim_available";
    auto badges = NotificationRegistry::Instance;
    if (badges && more > 0) badges->AddToSequence(Badge, more);
    if (badges && more < 0) badges->RemoveFromSequence(Badge, -more);
}
void JobContainer::UpdateProgress(bool isMainJob, const std::string& id, int goal, int progress) {
    if (!isMainJob) return;
    auto known = mainJobs.Find([&](auto& job) { return job->id == id; });
    // A job not known yet starts with -1 for both numbers, so that its first real values count as
    // new and a job that arrives already finished reaches the badge.
    auto job = known ? *known : New<JobProgress>(JobProgress{id, -1, -1});
    if (!known) mainJobs.Add(job);
    // The same message may come twice; without this comparison the badge would count the job
    // again. It has to be made before the new values are stored.
    bool isNew = job->goal != goal || job->progress != progress;
    job->goal = goal;
    job->progress = progress;
    if (goal == progress && isNew) CountClaimable(1);
}
void JobContainer::RemoveJob(const Shared<JobProgress>& job) {
    // A job that is no longer in the list ends here, so removing it twice lowers the badge and
    // raises the event just once.
    if (!mainJobs.Remove(job)) return;
    if (job->IsCompleted()) CountClaimable(-1);
    JobManager::JobClaimEvent.Raise(job->id);
}
void JobContainer::KeepOnly(const JobContainer& current) {
    // Walks a copy, since RemoveJob takes entries out of mainJobs during the loop.
    for (auto& job : List(mainJobs))
        if (!current.mainJobs.Any([&](auto& one) { return one->id == job->id; })) RemoveJob(job);
}

Lasting<Event<>> JobManager::JobsInitEvent;
Lasting<Event<>> JobManager::JobProgressEvent;
Lasting<Event<>> JobManager::BountyProgressEvent;
Lasting<Event<const std::string&>> JobManager::JobClaimEvent;
// Creates the container at first use, so an update that comes before the first list has a place to
// go.
static JobContainer& Jobs(JobManager& manager) {
    if (!manager.jobContainer) manager.jobContainer = New<JobContainer>();
    return *manager.jobContainer;
}
// Adds new jobs and overwrites known ones, but removes none; that is the work of KeepOnly.
void JobManager::LoadServerData(const Shared<JobContainer>& incoming) {
    if (!incoming) return;
    auto& jobs = Jobs(*this).mainJobs;
    int claimable = 0;
    for (auto& job : List(incoming->mainJobs)) {
        // After a lost connection all of them come again.
        auto known = jobs.Find([&](auto& one) { return one->id == job->id; });
        // Adds the change for each job, 1 if it is newly complete, -1 if it no longer is, 0 if
        // nothing changed, so a repeated list leaves the badge as it is. Has to come before the
        // known job is overwritten.
        claimable += job->IsCompleted() - (known && (*known)->IsCompleted());
        // The known job is overwritten in place, so whoever holds the same Shared object sees the
        // new values.
        known ? void(** known = *job) : void(jobs.Add(job));
    }
    CountClaimable(claimable);
    JobsInitEvent.Raise();
}
void JobManager::UpdateMainJob(const Json& payload) {
    int goal = int(payload["Goal"].Int()), progress = int(payload["Progress"].Int());
    Jobs(*this).UpdateProgress(true, payload["Id"].Text(), goal, progress);
    JobProgressEvent.Raise();
    if (progress == goal && !Tutorial::IsDone()) EventsManager::TellGame("JobUpdated");
}
Shared<JobProgress> JobManager::GetJobForMain() const {
    return jobContainer && !jobContainer->mainJobs.Empty() ? jobContainer->mainJobs.First() : nullptr;
}

// ---- Daily jobs

static void TakeDailyJobs(JobManager& jobs, HandledNetworkResponse& answer) {
    // After a refusal the old list, the rewards and the timer stay as they were.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    const Json& list = answer.responseObject;
    jobs.dailyJobs = FromJson<List<Shared<DailyJobServerData>>>(list["dailyJobs"]);
    if (Json milestone = list["milestone"]; milestone.IsObject()) {
        // The count has to be taken before the old track is replaced. It is carried over into the
        // new one ahead of Refresh.
        int counted = jobs.dailyJobsReward ? jobs.dailyJobsReward->ClaimableCount() : 0;
        jobs.dailyJobsReward = New<DailyJobReward>(FromJson<DailyJobReward>(milestone));
        jobs.dailyJobsReward->_prevClaimable = counted;
        jobs.dailyJobsReward->Refresh();
        Json steps = milestone["rewards"];
        // The last step of the track gives the wheel's reward; an empty track gives "".
        jobs.dailyWheelReward = steps.Empty() ? "" : steps[steps.Count() - 1]["id"].Text();
    }
    // Five seconds are added to the time left, so the next list is asked for shortly after the old
    // one ends. 3600 seconds left become 3605; with a date already past the sum is 5 or less and
    // no timer is set, which avoids asking again and again.
    jobs.dailyJobExpireTime = float(TimeUtility::SecondsUntil(list["expireDate"].Long()) + 5);
    // Each answer sets the timer anew, so the earlier one is dropped first; otherwise two calls
    // would load the next day.
    Tweens::Cancel(jobs._nextDay);
    if (jobs.dailyJobExpireTime > 5)
        jobs._nextDay = Tweens::After(  // also while another app is in front
            jobs.dailyJobExpireTime, &jobs, [&jobs] { jobs.LoadNextDay(); }, true);
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnRefreshVIP();
    JobManager::JobsInitEvent.Raise();
}
Routine JobManager::LoadDailyJobs() {
    engine::Result<> answered;
    Network::HandledRequest()->GetDailyJobs(Bound(this, [this, answered](HandledNetworkResponse& answer) {
        Guard("daily jobs", [&] { TakeDailyJobs(*this, answer); });
        if (dailyJobsReward) UpdateNotificationBubble();
        // Reached after a refusal too, as TakeDailyJobs then just returns; the routine below waits
        // for it.
        answered.Complete();
    }));
    co_await answered;
}
// Not in the way of what the player just asked for.
void JobManager::LoadNextDay() {
    // While a request is running, or without a handler, it tries again every 5 seconds. The
    // waiting call is kept in _nextDay, so TakeDailyJobs can cancel it if a list arrives in the
    // meantime.
    if (Network::Handler() && !Network::Handler()->isRequesting)
        StartRoutine(LoadDailyJobs());
    else
        _nextDay = Tweens::After(5, this, [this] { LoadNextDay(); });
}
void JobManager::UpdateDailyJob(const Json& payload) {
    auto job = dailyJobs.Find([&](auto& one) { return one->id == payload["Id"].Text(); });
    // Progress of a job that is not in the current list is dropped, and no event tells of it.
    if (!job) return;
    (*job)->progress = payload["Progress"].Int();
    UpdateNotificationBubble();
    EventManager::TriggerEvent(GameEvent::DailyJobProgress, payload);
}
void JobManager::UpdateNotificationBubble() {
    constexpr const char* Badge = "dailyjob_claim_available";
    // Counts all waiting jobs afresh and passes on the difference to _bubbleWeight: 3 waiting
    // after 1 adds 2, and a second call in a row changes nothing.
    int waiting = dailyJobs.Where([](auto& job) { return !job->claimed && job->progress >= job->goal; }).Count();
    int more = waiting - std::exchange(_bubbleWeight, waiting);
    if (more > 0) NotificationRegistry::Instance->AddToSequence(Badge, more);
    if (more < 0) NotificationRegistry::Instance->RemoveFromSequence(Badge, -more);
}
void JobManager::SetDailyJobClaimedByID(const std::string& id) {
    // Marks the job here without asking the server. The bubble then falls by one if the job was
    // waiting.
    if (auto job = dailyJobs.Find([&](auto& one) { return one->id == id; })) (*job)->claimed = true;
    UpdateNotificationBubble();
}

// ---- The family's bounties

static Shared<FamilyBountyData> BountyOf(const std::string& packId) {
    // Null without a family, without bounties or for an unknown pack, and the updates are then
    // ignored.
    auto family = Player::Family();
    if (!family || !family->bounties) return nullptr;
    auto pack = family->bounties->list.Find([&](auto& one) { return one->id == packId; });
    return pack ? *pack : nullptr;
}
static void RefreshBounties() {
    auto window = GameUI::GetWindow<UIWindowFamilyBounties>();
    if (auto view = window && window->isOpen() ? window->ViewInstance<UIFamilyBountiesView>() : nullptr)
        view->Refresh(false);
}
void JobManager::OnFamilyBountiesUpdate(const Json& json) {
    auto update = FromJson<FamilyBountiesFamilyUpdate>(json);
    auto pack = BountyOf(update.packId);
    if (!pack) return;
    // The amount is the new total and replaces the old one; it is not added. A rarity other than
    // these three changes nothing.
    if (update.rarity == "easy") pack->easyCurrent = update.amount;
    if (update.rarity == "medium") pack->mediumCurrent = update.amount;
    if (update.rarity == "hard") pack->hardCurrent = update.amount;
    RefreshBounties();
}
void JobManager::OnBountyUpdate(const Json& json, bool isNew) {
    auto pack = BountyOf(json["packId"].Text());
    if (!pack) return;
    ReadInto(*pack, json["data"]);
    // Comes after ReadInto, so a new bounty ends up unlocked whatever the data says.
    if (isNew) pack->locked = false;
    RefreshBounties();
}

void JobManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    EventManager::StartListening(GameEvent::MainJobProgress, this, &JobManager::UpdateMainJob);
    // JobProgress from the server is heard here, while UpdateDailyJob raises DailyJobProgress,
    // another event, so it doesn't call itself.
    EventManager::StartListening(GameEvent::JobProgress, this, &JobManager::UpdateDailyJob);
}
void JobManager::OnDisabled() {
    // Each listener started in OnEnabled is stopped here with the same event and method; a new one
    // needs both halves.
    EventManager::StopListening(GameEvent::MainJobProgress, this, &JobManager::UpdateMainJob);
    EventManager::StopListening(GameEvent::JobProgress, this, &JobManager::UpdateDailyJob);
    BaseBehaviour::OnDisabled();
}

std::string Job::GetJobTarget() const {
    // The id is a kind and a target with a dot between them: "build.wall" has the type "build" and
    // the target "wall", which becomes "5305". Without a dot the target is "".
    auto parts = Split(resource->id, ".");
    std::string target = parts.Count() > 1 ? parts[1] : "";
    return target == "wall" ? "5305" : target;
}

static ResourceType ResourceOfReward(const std::string& id) {
    return id == "honey" ? ResourceType::Cash : id == "flowers" ? ResourceType::Flowers : ResourceType::None;
}
ResourceType Reward::Resource() const { return ResourceOfReward(id); }
// Without a dot find gives npos, and substr then returns the whole id.
std::string Job::GetJobType() const { return resource->id.substr(0, resource->id.find('.')); }

/*
 * Shows the day's unclaimed jobs as contracts and pays out the finished ones. VIP_Contracts sorts
 * the jobs of JobManager into four groups and makes a row for each job; a row draws its job and
 * asks the server for the prize. On success the row starts to fade, Receive hands out the prizes,
 * marks the job as claimed and adds the points, and half a second later the section is built anew.
 * While enabled, the section also listens for progress and for a new list of jobs.
 */
#include "game/economy/vip/VipContracts.h"

#include "game/core/events/EventManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/jobs/JobRunner.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/events/live/ProgressRewards.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ItemContractReward, textValue, imageIcon)
FIELDS(ItemContractVip, animCtrl, buttonDoJob, buttonCollect, textJobName, textJobProgress, imageIcon,
       imageBackgroundDiff, textdDiff, colorEasy, colorNormal, colorHard, listOfRewards)
OPERATIONS(ItemContractVip, OnButtonCollect, OnButtonDoJob)
FIELDS(VIP_Contracts, contentCompleted, contentEasy, contentNormal, contentHard, containerAllDone, prefabItemContract)

static Ptr<JobManager> Jobs() { return Managers::Jobs(); }
static std::string Amount(double amount) { return CashManager::GetCashString(amount); }
// The reward id of the points slot: SetDailyRewards puts it there, and Receive looks it up to find
// where the points fly from.
static constexpr const char* points = "dailyJobPoints";

// ---- A contract ----------------------------------------------------------------------------------------------------

void ItemContractReward::OnSetReward(const std::string& rID, int rewardAmount) {
    rewardID = rID;
    auto reward = RewardHelper::ParseReward(rID, 0, 1, imageIcon);
    auto picture = reward.GetIconThenInventoryVisual();
    // A reward without a picture hides its slot, except for an avatar, whose sprite is not set
    // here.
    OnManageVisibility(reward.isAvatar || picture);
    if (!reward.isAvatar) imageIcon->SetSprite(picture);
    textValue->SetText(Amount(rewardAmount));
}

void ItemContractVip::InitializeDailyJobs(const Shared<DailyJobServerData>& job) {
    assignedDailyJob = job;
    auto texts = Database::Achievements();
    // This can be null: title and description then stay empty and the points are the one prize
    // listed.
    dailyJobRewards = texts->GetDailyJobRewardByKey(job->rewardId());
    std::string about, goal = Amount(job->goal);
    if (dailyJobRewards) about = Words(dailyJobRewards->description, goal);
    textJobName->SetText(dailyJobRewards ? Words(dailyJobRewards->title) : "");
    // Progress is capped at the goal, so 12 of 10 reads as 10/10.
    textJobProgress->SetText(Beside(
        Format("<color=#FFFF00>({0}/{1})</color>", GameUtility::ShortNumber(std::min(job->progress, job->goal)), goal),
        about));
    if (auto definition = texts->GetDailyJobDataByKey(job->key))
        if (auto picture = Database::Sprites()->GetSpriteById(SpriteDatabase::GetJobIconName(definition->hook)))
            imageIcon->SetSprite(picture);
    bool isDone = job->progress >= job->goal;
    buttonCollect->Object()->SetActive(isDone);
    buttonDoJob->Object()->SetActive(!isDone);
    imageIcon->SetAlpha(isDone ? 0.25f : 1);
    SetDailyRewards();
    GameUtility::SafeActive(imageBackgroundDiff, isDone);  // the others stand below a heading that says it
    OnSetHeaderDiff(job->Difficulty());
    if (animCtrl) animCtrl->Reset();
}
void ItemContractVip::OnSetHeaderDiff(int diff) {
    imageBackgroundDiff->SetColor(diff == 0 ? colorEasy : diff == 1 ? colorNormal : colorHard);
    textdDiff->SetKey(diff == 0 ? "diff_easy" : diff == 1 ? "diff_normal" : "diff_hard");
}
void ItemContractVip::SetDailyRewards() {
    // Prizes come first, then the points, and slots left over are hidden: with 4 slots and 2
    // prizes, slots 0 and 1 show the prizes, 2 the points and 3 nothing. Prizes that fill all the
    // slots leave none for the points.
    int count = dailyJobRewards ? dailyJobRewards->rewards.Count() : 0;
    for (int i = 0; i < listOfRewards.Count(); i++) {
        auto& slot = listOfRewards[i];
        if (i < count) slot->OnSetReward(dailyJobRewards->rewards[i]->id, dailyJobRewards->rewards[i]->amount);
        if (i == count) slot->OnSetReward(points, assignedDailyJob->PointsRewarded());
        if (i > count) slot->OnManageVisibility(false);
    }
}
Ptr<SceneObject> ItemContractVip::PlaceOf(const std::string& reward) const {
    // A reward without a slot, as one added by the server may be, flies from the row itself.
    auto slot = listOfRewards.Find([&](auto& each) { return each->rewardID == reward; });
    return slot ? (*slot)->Object() : Object();
}

void ItemContractVip::OnButtonDoJob() {
    // A hold of its own on the job, since closing the windows may take this row along.
    auto job = assignedDailyJob;
    GameUI::CloseAllWindows();
    if (!JobRunner::IsOnTheWayToBattle()) JobRunner::RunDailyJob(job);
}
// The player may be elsewhere when the answer comes: the row only serves as the place from which things fly.
static void Receive(const DailyJobServerData& job, const Shared<DailyJobRewards>& rewards, const Json& answer,
                    Ptr<ItemContractVip> row) {
    int more = answer["milestonePointsToAdd"].Int();
    // Without a row there is no starting place. The prizes are still given; only the flight of the
    // points is left out.
    auto place = [&](const std::string& reward) { return row ? row->PlaceOf(reward) : nullptr; };
    if (auto fly = GameUI::FloatingResources(); fly && row && more > 0)
        fly->RunFloatingResourceBunch(ResourceType::DailyJobPoints, more, place(points), JobTargetCamera::ui);
    auto give = [&](const std::string& id, int amount) {
        RewardItemUtility::AddToInventory(id, amount, "", true, true, place(id), JobTargetCamera::ui);
    };
    if (rewards)
        for (auto& reward : rewards->rewards) give(reward->id, reward->amount);
    Json extra = answer["rewards"];  // what the server adds to them
    for (auto& reward : extra.Items()) give(reward["id"].Text(), reward["amount"].Int());
    Jobs()->SetDailyJobClaimedByID(job.id);
    if (auto& track = Jobs()->dailyJobsReward) track->SetProgress(track->points + more);
    Player::Vip()->AddVipPoints(more);
    // Raised last, so that listeners find the claim, the track and the VIP points already changed.
    JobManager::JobProgressEvent.Raise();
}
void ItemContractVip::OnButtonCollect() {
    // Job and prizes are captured apart from the row, so an answer that comes after the row is
    // gone still pays out.
    auto collected = [row = Ref<ItemContractVip>(this), job = assignedDailyJob,
                      rewards = dailyJobRewards](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (row) row->FadeOut();
        Receive(*job, rewards, answer.responseObject, row);
    };
    Network::HandledRequest()->RequestDailyJobReward(assignedDailyJob->id, Free(collected));
}
void ItemContractVip::FadeOut() {
    // Hidden at once, so that the prize cannot be asked for again during the fade.
    buttonCollect->Object()->SetActive(false);
    if (animCtrl) animCtrl->FadeOut();
    // By then Receive, which runs right after this call, has marked the job as claimed, so
    // OnRefresh leaves it out.
    Tweens::After(0.5f, this, [this] { Object()->GetAbove<VIP_Contracts>()->OnRefresh(); });
}

// ---- All of the day ------------------------------------------------------------------------------------------------

void VIP_Contracts::OnRefresh() {
    for (auto& row : rows)
        if (row) row->Object()->Destroy();
    rows.Clear();
    List<Shared<DailyJobServerData>> groups[4];
    // Finished jobs go to group 0 whatever their difficulty, the others to 1 + difficulty, which
    // must be 0 to 2: an unfinished job of difficulty 1 lands in group 2, under contentNormal.
    for (auto& job : Jobs()->dailyJobs)
        if (!job->claimed) groups[job->progress >= job->goal ? 0 : 1 + job->Difficulty()].Add(job);
    groups[0].SortBy([](auto& job) { return job->PointsRewarded(); });

    const Ref<SceneObject> headings[] = {contentCompleted, contentEasy, contentNormal, contentHard};
    for (int i = 0; i < 4; i++) {
        headings[i]->SetActive(!groups[i].Empty());
        // Read inside the loop, because rows of earlier groups may have pushed this heading down.
        // With the heading at 3, two jobs go to 4 and 5.
        int place = headings[i]->SiblingIndex();
        for (auto& job : groups[i]) {
            auto row = SceneObject::CopyOf(prefabItemContract, ContentParent());
            row->Object()->SetActive(true);
            row->Object()->SetSiblingIndex(++place);
            row->InitializeDailyJobs(job);
            rows.Add(row);
        }
    }
    containerAllDone->SetActive(rows.Empty());
}
// A contract that is done now stays in its group until the section is shown anew.
void VIP_Contracts::OnUpdateQuest(const Json& data) {
    // The event only names the job; the numbers are read again from the record that the row holds.
    for (auto& row : rows)
        if (row && row->assignedDailyJob->id == data["Id"].Text()) row->InitializeDailyJobs(row->assignedDailyJob);
}
void VIP_Contracts::OnEnabled() {
    EventManager::StartListening(GameEvent::DailyJobProgress, this, &VIP_Contracts::OnUpdateQuest);
    JobManager::JobsInitEvent.AddOnce(this, &VIP_Contracts::OnRefresh);
    OnRefresh();
    auto& today = Jobs()->dailyJobs;
    // The first job's expiry stands for the whole day. An empty list does not count as expired,
    // which also guards the index.
    bool isOver = !today.Empty() && TimeUtility::TimestampReached(today[0]->expires);  // the device may have slept
    bool hasJustBegun = !Jobs()->dailyJobsReward && Player::DailyQuestsUnlocked();
    // A missing track counts as a day not yet loaded, but only once daily quests are unlocked.
    if (hasJustBegun || isOver) Jobs()->LoadNextDay();
}
void VIP_Contracts::OnDisabled() {
    // Both listeners from OnEnabled go, so a disabled section is not redrawn.
    EventManager::StopListening(GameEvent::DailyJobProgress, this, &VIP_Contracts::OnUpdateQuest);
    JobManager::JobsInitEvent.Remove(this, &VIP_Contracts::OnRefresh);
}

/*
 * Fills the list of jobs and the row of the family's bounty, and lets the player claim or start a
 * job. While enabled, the panel listens to JobManager's events and builds, redraws or removes
 * rows. A claim goes from CollectJob to the server and comes back in TakeReward, which hands out
 * the rewards, takes the job out of the container and raises the progress event. The rows share
 * two flags on the panel, which keep a second claim from starting while one is under way.
 */
#include "game/hud/UIGameAchievements.h"

#include "game/account/Analytics.h"
#include "game/alliance/FamilyBounties.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/jobs/JobRunner.h"
#include "game/hud/HomeUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIGameAchievements, BASE(UIGameBase), listParent, listItemPrefab, listItemBountyPrefab, UNSTORED(_bountyItem),
       _mainJobItems, WaitingForServerAnswer, CanCollectAnyJob)
OPERATIONS(UIGameAchievements, OnJobsInit, OnJobPogress, OnJobClaimed, OnBountyProgress, ResetScroll)
FIELDS(HomeJobListItem, anotherColorBag, animStartPoint, textTitle, textDescr, giftIcon, doButton, claimButton, _data,
       isMainJob, _item, _bounty, _packData, bountyPopupPrefab, bountyPicture, bountyProgress, bountyTimer,
       backgroundGraphics, progressToDelete)
OPERATIONS(HomeJobListItem, ValidateMe, CollectJob, DoJob, OpenBounties, tweenGift)
FIELDS(UIPopupJobInfo, Title, Description, ResourceReward, PointReward, ResourceIcon)
// ---- The list

static Ptr<JobManager> Jobs() { return Managers::Jobs(); }

void UIGameAchievements::OnJobsInit() {
    // The bounty's row is made once and kept, while the job rows are built anew on each call. It
    // starts inactive because OnBountyProgress leaves it untouched when the running bounty is
    // already fulfilled, say at 10 of 10.
    if (!_bountyItem) {
        _bountyItem = SceneObject::CopyOf(listItemBountyPrefab, listParent->Object());
        _bountyItem->Object()->SetActive(false);
    }
    // Comes before the check for jobs, so the bounty is brought up to date even when there is no
    // job container.
    OnBountyProgress();
    for (auto& row : _mainJobItems) row->Object()->Destroy();
    _mainJobItems.Clear();
    // The old rows are gone by now, so without a container the list is empty instead of showing
    // jobs that no longer count.
    if (!Jobs() || !Jobs()->jobContainer) return;
    for (auto& job : Jobs()->jobContainer->mainJobs) {
        _mainJobItems.Add(SceneObject::CopyOf(listItemPrefab, listParent->Object()));
        _mainJobItems.Last()->SetRegularTask(job, true);
    }
}
// Gives each row its own job again, which makes it read progress and goal anew. No row is added or
// removed here; that is left to OnJobsInit and OnJobClaimed.
void UIGameAchievements::OnJobPogress() {
    for (auto& row : _mainJobItems) row->SetRegularTask(row->Data(), true);
}
void UIGameAchievements::OnJobClaimed(const std::string& id) {
    auto row = _mainJobItems.Find([&](auto& one) { return one->Data()->id == id; });
    if (!row) return;
    (*row)->Object()->Destroy();
    // Find gives a pointer into the list, and its distance from the start is the index: 2 for the
    // third row. The row's object is destroyed first, because after the removal the pointer no
    // longer stands for this row.
    _mainJobItems.RemoveAt(int(row - _mainJobItems.Data()));
}
// Only the first bounty that runs counts. Once it is fulfilled the row stays as it is until the family's list comes
// anew.
void UIGameAchievements::OnBountyProgress() {
    if (!_bountyItem) return;
    auto family = Player::Family();
    // Without a family or its bounties an empty list is searched, so nothing is found and the row
    // gets hidden.
    auto bounties = family && family->bounties ? family->bounties->list : List<Shared<FamilyBountyData>>();
    auto running =
        bounties.Find([](auto& bounty) { return bounty && bounty->activeBounty && !bounty->activeBounty->id.empty(); });
    if (!running) return _bountyItem->Object()->SetActive(false);
    if ((*running)->activeBounty->current >= (*running)->activeBounty->goal) return;
    // Has to come before SetBountyTask, which hides the row again if the bounty has run out. The
    // other way round an expired bounty would be shown.
    _bountyItem->Object()->SetActive(true);
    _bountyItem->SetBountyTask(*running);
}
void UIGameAchievements::ResetScroll() { listParent->SetAnchoredY(0); }
void UIGameAchievements::OnEnabled() {
    JobManager::JobsInitEvent.AddOnce(this, &UIGameAchievements::OnJobsInit);
    JobManager::JobProgressEvent.AddOnce(this, &UIGameAchievements::OnJobPogress);
    JobManager::JobClaimEvent.AddOnce(this, &UIGameAchievements::OnJobClaimed);
    JobManager::BountyProgressEvent.AddOnce(this, &UIGameAchievements::OnBountyProgress);
    // The bounty's row exists only after OnJobsInit has run, so the first time the panel is
    // enabled it waits for JobsInitEvent.
    if (_bountyItem) OnJobsInit();  // a battle is over: the headquarters may have brought new ones meanwhile
}
// From here on the panel misses all four events, which is why OnEnabled rebuilds the list instead
// of trusting the old rows.
void UIGameAchievements::OnDisabled() {
    JobManager::JobsInitEvent.Remove(this, &UIGameAchievements::OnJobsInit);
    JobManager::JobProgressEvent.Remove(this, &UIGameAchievements::OnJobPogress);
    JobManager::JobClaimEvent.Remove(this, &UIGameAchievements::OnJobClaimed);
    JobManager::BountyProgressEvent.Remove(this, &UIGameAchievements::OnBountyProgress);
}

// ---- A job

// The value of a job's description: a number is shortened, and gear upgrades tell their goal.
static std::string ValueOf(const JobProgress& job, const SideJobServerDataItem& item) {
    if (item.hook == "UPGRADE_ATTACHMENT") return GameUtility::ShortNumber(job.goal);
    std::string value = job.Val();
    // The value may be text that is no number. ParseLong then has no result and the text is used
    // as it stands.
    auto number = ParseLong(value);
    return number ? GameUtility::ShortNumber(*number) : value;
}
void HomeJobListItem::SetRegularTask(const Shared<JobProgress>& job, bool mainJob) {
    Object()->SetActive(true);
    _data = job;
    isMainJob = mainJob;
    textTitle->SetColor(mainJob ? Database::Colors()->MainJobColor : Database::Colors()->SideJobColor);
    _item = mainJob ? job->DataItem() : nullptr;
    // Without a data item, as for a side job, only the job and the title's colour have been set;
    // texts and buttons keep their state.
    if (!_item) return;
    claimButton->elementId = "Button/CollectMainJob";
    textTitle->SetText(_item->GetTitle());
    textDescr->SetText(Beside(Format("<color=yellow>({0}/{1})</color>", GameUtility::ShortNumber(job->progress),
                                     GameUtility::ShortNumber(job->goal)),
                              _item->GetDescription(ValueOf(*job, *_item))));
    bool isDone = job->IsCompleted();
    // The gift and the claim button belong to a finished job, the other button to an unfinished
    // one. CollectJob and DoJob test IsCompleted again, so a button drawn before the latest
    // progress does nothing wrong.
    GameUtility::SafeActive(giftIcon, isDone);
    GameUtility::SafeActive(claimButton, isDone);
    GameUtility::SafeActive(doButton, !isDone);
    if (isDone) tweenGift();
}
void HomeJobListItem::tweenGift() {
    if (!giftIcon) return;
    // This runs at each redraw of a finished job and each time the row is enabled. Without the
    // cancel, a second swing would pull at the same icon.
    Tweens::Cancel(giftIcon);
    // Starts at one end of the swing: from 7 to -7 degrees in 0.45 seconds, so there and back
    // takes 0.9.
    giftIcon->SetLocalRotation(Quaternion::Euler({0, 0, 7}));
    Tweens::RotateLocal(giftIcon, {0, 0, -7}, 0.45f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void HomeJobListItem::OnEnabled() { tweenGift(); }
void HomeJobListItem::OnDisabled() {
    if (giftIcon) Tweens::Cancel(giftIcon);
}

static Ptr<UIGameAchievements> Panel() { return GameUI::Home()->gameAchievementButton; }
void HomeJobListItem::CollectJob() {
    auto panel = Panel();
    // The flags sit on the panel and not on the row, so one open claim blocks the claims of all
    // its rows.
    if (panel->WaitingForServerAnswer || !panel->CanCollectAnyJob || !_data->IsCompleted()) return;
    panel->WaitingForServerAnswer = true;
    progressToDelete = _data;
    // The row may be gone when the answer comes; the reward isn't.
    auto answered = [row = Ref<HomeJobListItem>(this), job = _data, main = isMainJob](HandledNetworkResponse& answer) {
        TakeReward(answer, job, main, row ? row->animStartPoint.Get() : nullptr);
    };
    Network::HandledRequest()->RequestClaimJobReward(isMainJob, _data->id, Bound(panel.Get(), answered));
    GameplayAnalytics::LogUIOpen("Jobs", "Collect");
}
// Static, since it must work without the row that asked: what it needs comes as arguments, and
// source is null if the row is gone.
void HomeJobListItem::TakeReward(HandledNetworkResponse& answer, const Shared<JobProgress>& job, bool isMainJob,
                                 Ptr<SceneObject> source) {
    auto panel = Panel();
    // Cleared before the test for success, so that the player can try again after a refusal.
    // Otherwise no further claim would get past CollectJob.
    panel->WaitingForServerAnswer = false;
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    auto rewards = answer.GetData<RewardItemContainerNew>().rewards;
    for (auto& reward : rewards)
        if (reward->amount != 0)
            RewardItemUtility::AddToInventory(reward->id, reward->amount, "", true, true, source, JobTargetCamera::ui);
    if (isMainJob) AnalyticsTracking::FinishedMainJob(job->id);
    // The job leaves the container before the progress event, so that listeners no longer find it
    // there.
    if (Jobs()) Jobs()->jobContainer->RemoveJob(job);
    // Down only while the listeners run. CollectJob and DoJob both test it, so neither can start a
    // job or a claim from within the event.
    panel->CanCollectAnyJob = false;
    JobManager::JobProgressEvent.Raise();
    panel->CanCollectAnyJob = true;
}

void HomeJobListItem::DoJob() {
    if (!Panel()->CanCollectAnyJob || _data->IsCompleted()) return;
    auto story = Tutorial::Dialogue();
    // Without a running story the step is empty and the job simply starts. During GO_TO_COMBAT_2
    // the tap is ignored; during SIMPLE_JOB_HINT the conversation is ended first and the job
    // starts after it.
    std::string step = story && story->IsHappening() ? story->currentTutorial()->Id : "";
    if (step == "GO_TO_COMBAT_2") return;
    if (step == "SIMPLE_JOB_HINT") story->StopConversation(true, false, false);
    JobRunner::RunNormalJob(_data);
}

// ---- The family's bounty

void HomeJobListItem::OpenBounties() { GameUI::OpenWindow<UIWindowFamilyBounties>(); }
void HomeJobListItem::SetBountyTask(const Shared<FamilyBountyData>& bountyData) {
    _bounty = bountyData;
    // Must run first: it drops a bounty whose time is up and looks up _packData, which
    // SetupActiveTemplate uses without a test.
    ValidateData();
    if (_packData && _bounty->activeBounty) return SetupActiveTemplate(*_bounty->activeBounty);
    Object()->SetActive(false);  // its time is over
}
// Gives the row its own bounty again, so that the time is checked anew and an expired bounty
// disappears.
void HomeJobListItem::ValidateMe() { SetBountyTask(_bounty); }
void HomeJobListItem::ValidateData() {
    if (!_bounty) return;
    auto& running = _bounty->activeBounty;
    // A bounty with one second left counts as over, one with two still runs. The reference reaches
    // into the shared bounty, so clearing it also makes OnBountyProgress pass over this bounty in
    // its next search.
    if (running && !running->id.empty() && TimeUtility::SecondsUntil(running->expire) <= 1) running = nullptr;
    auto bounties = Database::Family()->familyBounties;
    // A bounty whose id is in no pack leaves _packData null, and SetBountyTask then hides the row.
    auto pack = bounties ? bounties->packs.Find([&](auto& one) { return one->id == _bounty->id; }) : nullptr;
    _packData = pack ? *pack : nullptr;
}
// Any other rarity gives null, and the caller then leaves the picture as it is.
static Ptr<Sprite> PictureOf(const std::string& rarity, const ListItemBountyPack& pictures) {
    return rarity == "easy"     ? pictures.easyIcon.Get()
           : rarity == "medium" ? pictures.mediumIcon.Get()
           : rarity == "hard"   ? pictures.HardIcon.Get()
                                : nullptr;
}
void HomeJobListItem::SetupActiveTemplate(const FamilyBountyProgress& bounty) {
    auto picture = bountyPopupPrefab ? PictureOf(bounty.rarity, *bountyPopupPrefab) : nullptr;
    if (picture) bountyPicture->SetSprite(picture);
    auto look = Database::Sprites()->GetBountyAssets(_bounty->id);
    if (backgroundGraphics) backgroundGraphics->SetSprite(look->graphic);
    if (anotherColorBag) anotherColorBag->SetColor(look->color);
    // The pack is chosen by the family bounty's id, the entry within it by the id of the running
    // one. If the entry is missing or has no title, a fixed text is shown instead of a key.
    auto entry = _packData->data->list.Find([&](auto& one) { return one->id == bounty.id; });
    bool hasTitle = entry && !(*entry)->title.empty();
    hasTitle ? textTitle->SetKey((*entry)->title) : textTitle->SetText("#bounty_not_defined");
    bountyProgress->Set(bounty.current, bounty.goal);
    bountyTimer->Initialize(bounty.expire);
}

void UIPopupJobInfo::InitDailyJob(const Shared<DailyJobServerData>& data) {
    // Title and description are handed over as keys, the two amounts further down as finished
    // text.
    Title->SetKey(data->title);
    Description->SetKey(data->description);
    ResourceIcon->SetSprite(RewardItemUtility::GetItemVisual(ToText(data->reward.itemId)));
    ResourceReward->SetText(GameUtility::NumberToString(data->reward.amount));
    PointReward->SetText(GameUtility::NumberToString(data->PointsRewarded()));
}

/*
 * Runs the jobs window: a daily tab, a tab of main jobs and the achievements, plus the job rows
 * and their folding animation. InitMainJobs makes a row for each main job that has a definition,
 * progress events write into that job and redraw its row, and the collect button sends a claim to
 * the server. A successful answer puts the rewards in the inventory and then removes the job,
 * while OnJobClaimed drops the row. The view's event subscriptions come in pairs, OnOpen with
 * OnClose and OnEnabled with OnDisabled, and have to stay so.
 */
#include "game/events/jobs/UIWindowAchievements.h"

#include "engine/platform/Achievements.h"
#include "game/account/Analytics.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/events/EventManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/RewardHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/jobs/JobRunner.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowAchievements_CategoryData, category, icon, color)
FIELDS(UIWindowAchievements, BASE(UIWindow), _categoryData)
FIELDS(JobContentContainer, conainer, itemParent)
FIELDS(UIJobsView, BASE(UIView), tabs, outlineRect, holderDailyQuests, scrollDailyQuests, canvasDailyDeal, holderLevel4,
       textLevel4, notifLevel4, holderMainQuests, scrollMainQuests, parentMainJobsItems, _itemTemplate,
       holderAllDailyCompleted, mainTaskCoreLevelLock, _contentScroll, holderAchievements, scrollAchievements,
       achievementReference)
OPERATIONS(UIJobsView, OnActivateTab, InitMainJobs, OnJobClaimed, OnButtonChestInfo, OnClaimChestClicked,
           OpenNativeAchievementUI)
FIELDS(JobListItem, Icon, jobTitle, jobDescription, buttonDoJob, buttonCollect, rewardItemsParent, _rewardTemplate,
       imageBackgroundDiff, textdDiff, colorMain, colorSide, holderOpen, holderLocked, textUnlockAt, jobAnimations)
OPERATIONS(JobListItem, Refresh, InitFake, OnButtonDoJob, OnButtonCollect)
FIELDS(JobAnimationCtrl, useDefaultHeight, defaultHeight, mainTransform, maskTransform, punchItem, alphaItem,
       disableObjects)
OPERATIONS(JobAnimationCtrl, Reset, FadeOut)
FIELDS(RewardItem, id, container, icon, textAmount)

static Ptr<JobManager> Jobs() { return Managers::Jobs(); }

Ptr<UIAchievementPanel> UIWindowAchievements::achievementReference() {
    auto view = ViewInstance<UIJobsView>();
    return view ? view->achievementReference : nullptr;
}

// ---- The three tabs ------------------------------------------------------------------------------------------------

enum Tab { Daily, Main, Done };

void UIJobsView::OnOpen() {
    UIView::OnOpen();
    InitMainJobs();
    if (Player::HeadquarterLevel() >= Database::Buildings()->mainBaseData()->levelCount())
        holderAllDailyCompleted->GetBelow<Label>(true)->SetKey("jobs_all_over");  // no next level brings more
    bool hasDaily = Player::DailyQuestsUnlocked();
    GameUtility::SafeActive(notifLevel4, hasDaily);
    GameUtility::SafeText(textLevel4,
                          Words("need_core_level_x_with_color", Player::Unlocks()->daily_quest_unlock_level));
    if (canvasDailyDeal) canvasDailyDeal->SetAlpha(hasDaily ? 1 : 0.25f);
    // The handler is set before the first tab is chosen, so that this choice can already go
    // through OnActivateTab and show the right holders. Without daily quests the window opens on
    // the main jobs instead.
    tabs->OnTabChange = Bound(this, &UIJobsView::OnActivateTab);
    tabs->SetActiveTabByIndex(hasDaily ? Daily : Main);
    JobManager::JobsInitEvent.AddOnce(this, &UIJobsView::InitMainJobs);
    JobManager::JobClaimEvent.AddOnce(this, &UIJobsView::OnJobClaimed);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_WINDOW_OPEN_JOBS");
}
void UIJobsView::OnClose() {
    JobManager::JobsInitEvent.Remove(this, &UIJobsView::InitMainJobs);
    JobManager::JobClaimEvent.Remove(this, &UIJobsView::OnJobClaimed);
    UIView::OnClose();
}
void UIJobsView::OnEnabled() {
    EventManager::StartListening(GameEvent::MainJobProgress, this, &UIJobsView::UpdateMainJob);
}
void UIJobsView::OnDisabled() {
    EventManager::StopListening(GameEvent::MainJobProgress, this, &UIJobsView::UpdateMainJob);
}

static void TeachDailyJobs() {
    auto lesson = Tutorial::Instance() ? Tutorial::Instance()->GetAcademyItemById("Window/Quests") : nullptr;
    if (lesson && !Player::Vip()->claimedFree && lesson->CouldRunAcademy()) lesson->RunAcademy();
}
// The index follows the order of the Tab enum. A locked daily tab can still be chosen, and then
// holderLevel4 with the needed level stands in for the list, so one of the four holders is on for
// an index from 0 to 2.
void UIJobsView::OnActivateTab(int index) {
    bool hasDaily = Player::DailyQuestsUnlocked();
    if (index == Daily && hasDaily) TeachDailyJobs();
    if (index == Daily) Network::UnhandledRequest()->TrackSalesV2("quests_vip_premium", 0);
    GameUtility::SafeActive(holderDailyQuests, index == Daily && hasDaily);
    GameUtility::SafeActive(holderMainQuests, index == Main);
    GameUtility::SafeActive(holderAchievements, index == Done);
    GameUtility::SafeActive(holderLevel4, index == Daily && !hasDaily);
    if (mainTaskCoreLevelLock) {
        mainTaskCoreLevelLock->Object()->SetActive(index == Main);
        mainTaskCoreLevelLock->SetText(Words("main_task_core_requirement", Player::HeadquarterLevel()));
    }
    for (auto& list : {scrollMainQuests, scrollAchievements, scrollDailyQuests})
        if (list) list->SetNormalizedPosition({1, 1});
}

// The headquarters may be ready while the player waits for the daily jobs.
void UIWindowAchievements::RefreshForChanges() {
    // OnActivateTab turns holderLevel4 on just when the daily tab is chosen while locked, so
    // running that tab again checks the unlock anew and swaps in the list once it is there.
    auto shown = ViewInstance<UIJobsView>();
    if (shown && shown->holderLevel4->IsSelfActive()) shown->OnActivateTab(Daily);
}

// ---- Main jobs

static void Clear(List<Ref<JobListItem>>& rows) {
    for (auto& row : rows)
        if (row) row->Object()->Destroy();
    rows.Clear();
}
// Rebuilds from nothing, on opening and again on JobsInitEvent, so the old rows must go first.
// Without a container it runs over an empty list and ends with holderAllDailyCompleted shown.
void UIJobsView::InitMainJobs() {
    Clear(_instantiatedMainJobItems);
    auto definitions = Database::Achievements();
    for (auto& job : Jobs()->jobContainer ? Jobs()->jobContainer->mainJobs : List<Shared<JobProgress>>()) {
        auto definition = job->DataItem();
        if (!definition) continue;
        auto row = SceneObject::CopyOf(_itemTemplate, parentMainJobsItems.itemParent);
        row->Object()->SetActive(true);
        row->Initialize(definition, job, definitions->mainJobRewards.Get(job->id, {}), true);
        _instantiatedMainJobItems.Add(row);
    }
    GameUtility::SafeActive(holderAllDailyCompleted, _instantiatedMainJobItems.Empty());
}
// Find gives a pointer into the list's storage, so subtracting Data() gives the index: a row at
// Data() + 2 is removed with RemoveAt(2). The object is destroyed first because the pointer no
// longer stands for this row after the removal.
void UIJobsView::OnJobClaimed(const std::string& id) {
    auto row = _instantiatedMainJobItems.Find([&](auto& one) { return one->jobProgressData->id == id; });
    if (!row) return;
    (*row)->Object()->Destroy();
    _instantiatedMainJobItems.RemoveAt(int(row - _instantiatedMainJobItems.Data()));
    GameUtility::SafeActive(holderAllDailyCompleted, _instantiatedMainJobItems.Empty());
}
// Writes the new number into the job object that the row shares with the manager, then redraws,
// which also swaps the two buttons when the job becomes complete.
void UIJobsView::UpdateMainJob(const Json& payload) {
    for (auto& row : _instantiatedMainJobItems) {
        if (row->jobProgressData->id != payload["Id"].Text()) continue;
        row->jobProgressData->progress = payload["Progress"].Int();
        row->Refresh();
    }
}

// ---- Everything else

void UIJobsView::OnButtonChestInfo() {
    // The chances are fixed texts that add up to 100%, not read from the chest database, so a
    // change to one has to be balanced here by hand. A chest without a visual keeps its line with
    // a null icon.
    List<Shared<IconWithTextValues>> rows;
    for (auto [chest, chance] : {std::pair("4g2gjvs6vz21", "40%"), std::pair("4g2gjvtc0zab", "30%"),
                                 std::pair("4g2gjvs6pmpw", "20%"), std::pair("4g2gjvs7i4cx", "10%")}) {
        auto look = Database::Chests()->GetChestDataByID(chest)->ChestVisual();
        rows.Add(New<IconWithTextValues>(IconWithTextValues{look ? look->icon : nullptr, chance}));
    }
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::DropChances()->Init(rows)->Open({finger.x, finger.y, 0}, PivotPosition::center);
}
// Signing in comes first: if it fails, neither the reports nor the platform's own screen is
// reached. The known progress is sent before Show, so that the screen can open with current
// values.
Routine ReportAchievements() {
    if (!co_await engine::Achievements::SignIn()) {
        Log::Info("Failed to authenticate");
        co_return;
    }
    auto known = Managers::Achievements()->userData;
    if (known)
        for (auto& [id, entry] : *known) {
            auto definition = entry->ServerData();
            int goal = definition ? definition->goal : 0;
            // A progress of 30 with a goal of 40 reports 75. With a goal of 0, a progress of 0 or
            // more takes the first branch, so nothing is divided by it.
            double percent = entry->progress >= goal ? 100 : 100.0 * entry->progress / goal;
            engine::Achievements::Report(entry->NativeReportID(), percent);
        }
    engine::Achievements::Show();
}
void UIJobsView::OpenNativeAchievementUI() { StartRoutine(ReportAchievements()); }
void UIJobsView::RefreshItems(const Shared<AchievementUserItemData>& data) {
    if (achievementReference) achievementReference->RefreshItems(data);
}

// ---- A job ---------------------------------------------------------------------------------------------------------

static std::string Amount(double amount, bool isShort = false) { return CashManager::GetCashString(amount, isShort); }
// Progress is held between 0 and the goal, so 12 of 10 reads as 10 of 10.
static std::string ProgressText(int progress, int goal, const std::string& description) {
    return Format("<color=#FFFF00>({0}/{1})</color> {2}", Amount(Clamp(progress, 0, goal)), Amount(goal), description);
}

// Can run again on a row in use: its animations are reset and old reward chips replaced. The data
// fields are set before Refresh, which reads them. Missing rewards count as an empty list, and a
// missing picture leaves the icon as it was.
void JobListItem::Initialize(const Shared<SideJobServerDataItem>& definition, const Shared<JobProgress>& job,
                             const Shared<JobRewardsData>& rewards, bool isMain) {
    assignedData = definition;
    jobProgressData = job;
    serverRewards = rewards;
    isMainJob = isMain;
    if (jobAnimations) jobAnimations->Reset();
    if (imageBackgroundDiff) imageBackgroundDiff->SetColor(isMain ? colorMain : colorSide);
    GameUtility::SafeText(textdDiff, Words(isMain ? "w_jobs_main" : "w_jobs_side"));
    jobTitle->SetColor(isMain ? Database::Colors()->MainJobColor : Database::Colors()->SideJobColor);
    if (isMain && !Tutorial::IsDone()) {
        auto target = buttonCollect->Object()->Need<TutorialTarget>();
        target->DynamicRegister = true;
        target->RegisterWithId("QuestWindow/CollectJob/Main");
    }
    if (auto picture = Database::Sprites()->GetSpriteById(definition->GetSpriteHook())) Icon->SetSprite(picture);
    jobTitle->SetText(definition->GetTitle());
    CreateRewards(rewards ? rewards->items : List<Shared<JobRewardsDataItem>>());
    Refresh();
}
void JobListItem::Refresh() {
    auto& job = *jobProgressData;
    // A value that parses as a number is shortened like money, while other text goes in as it
    // stands. For UPGRADE_ATTACHMENT the goal is shown in place of either.
    std::string value = job.Val();
    if (auto number = ParseLong(value)) value = Amount(double(*number), true);
    if (assignedData->hook == "UPGRADE_ATTACHMENT") value = Amount(job.goal, true);
    jobDescription->SetText(ProgressText(job.progress, job.goal, assignedData->GetDescription(value)));
    buttonCollect->Object()->SetActive(job.IsCompleted());
    buttonDoJob->Object()->SetActive(!job.IsCompleted());
}

// ---- What it brings

void JobListItem::CreateRewards(const List<Shared<JobRewardsDataItem>>& rewards) {
    // Old chips go first, otherwise a second Initialize would add its rewards to those of the job
    // before.
    for (auto& chip : CreatedItems)
        if (chip) chip->Object()->Destroy();
    CreatedItems.Clear();
    for (auto& reward : rewards) CreateReward(reward->id, Amount(reward->amount));
}
void JobListItem::CreateReward(const std::string& id, const std::string& amount, int level) {
    // The copy is made before the picture is known because ParseReward takes its icon. For an
    // avatar no sprite is set here; any other reward without a picture has its copy destroyed and
    // is left out of CreatedItems.
    auto chip = SceneObject::CopyOf(_rewardTemplate, rewardItemsParent);
    chip->Object()->SetActive(true);
    auto reward = RewardHelper::ParseReward(id, 0, level, chip->icon);
    if (!reward.isAvatar && !reward.GetIconThenInventoryVisual()) return chip->Object()->Destroy();
    if (!reward.isAvatar) chip->icon->SetSprite(reward.GetIconThenInventoryVisual());
    chip->rewardId = id;
    chip->rewardValue->SetText(amount);
    CreatedItems.Add(chip);
}
// Gives the spot from which a reward flies: TransformPlace if the chip has one, else the chip
// itself. With two chips of the same id the first is used, and null means there is none to start
// from.
Ptr<SceneObject> JobListItem::GetCreatedItem(const std::string& id) {
    auto chip = CreatedItems.Find([&](auto& one) { return one && one->rewardId == id; });
    if (!chip) return nullptr;
    return (*chip)->TransformPlace ? (*chip)->TransformPlace.Get() : (*chip)->Object();
}

// ---- A row that only waits

void JobListItem::InitializeOnlyTimer(int64_t time) {
    // A stored count of -1 turns the timer off. A time 90 seconds ahead stores 90; a time of 0, or
    // one already reached, stores -1 and hides the row at once.
    assignedDailyJob = New<DailyJobServerData>();
    assignedDailyJob->expires = time;
    int64_t left = TimeUtility::SecondsUntil(time);
    prevTimeToOpen = time > 0 && left > 0 ? int(left) : -1;
    currentTemplate = "{0}{1}";
    if (prevTimeToOpen < 0) Object()->SetActive(false);
}
void JobListItem::InitFake(const std::string& text) {
    GameUtility::SafeActive(holderLocked, true);
    GameUtility::SafeActive(holderOpen, false);
    GameUtility::SafeText(textUnlockAt, text);
}
void JobListItem::OnFrame() {
    if (prevTimeToOpen < 0) return;
    // Acts only when the whole second changes. A row at 0 stays visible until the count drops
    // below 0, which hides it and, through the stored -1, ends the countdown.
    int left = assignedDailyJob ? int(TimeUtility::SecondsUntil(assignedDailyJob->expires)) : -1;
    if (left == prevTimeToOpen) return;
    prevTimeToOpen = std::max(-1, left);
    if (left < 0) Object()->SetActive(false);
}

// ---- Doing it, and its end

void JobListItem::OnButtonDoJob() {
    // The job is copied to a local because closing the windows can destroy this row, and nothing
    // after that may touch its members.
    auto job = jobProgressData;
    GameUI::CloseAllWindows();
    if (!JobRunner::IsOnTheWayToBattle() && !job->IsCompleted()) JobRunner::RunNormalJob(job);
}
// The player has it, whether or not the list is still open: the row is only where things fly from.
static void Receive(const Shared<JobProgress>& job, Ptr<JobListItem> row, HandledNetworkResponse& answer) {
    // A refused claim ends here with the job and its row untouched. Otherwise the rewards go in
    // before RemoveJob, since the row's chips are where they fly from, and JobProgressEvent comes
    // last so that listeners find the job already gone. With a null row the rewards are still
    // given, only without a starting point.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    for (auto& reward : answer.GetData<RewardItemContainerNew>().rewards)
        RewardItemUtility::AddToInventory(reward->id, reward->amount, "", true, true,
                                          row ? row->GetCreatedItem(reward->id) : nullptr, JobTargetCamera::ui);
    AnalyticsTracking::FinishedMainJob(job->id);
    Jobs()->jobContainer->RemoveJob(job);  // and its row with it
    JobManager::JobProgressEvent.Raise();
}
void JobListItem::OnButtonCollect() {
    progressToDelete = jobProgressData;
    auto collected = [job = jobProgressData, row = Ref(this)](HandledNetworkResponse& answer) {
        Receive(job, row, answer);
    };
    Network::HandledRequest()->RequestClaimJobReward(isMainJob, jobProgressData->id, Free(collected));
}

// ---- Folding a row away

static void SetHeight(const JobAnimationCtrl& animation, float height) {
    for (auto& rect : {animation.mainTransform, animation.maskTransform})
        if (rect) rect->Object()->Need<engine::LayoutElement>()->SetPreferred({-1, height});
}
// Tweens are cancelled before the values are put back, or a running one could overwrite them on
// its next step. Scale and alpha return to 1, while the height is restored only with
// useDefaultHeight.
void JobAnimationCtrl::Reset() {
    Tweens::Cancel(Object());
    if (alphaItem) Tweens::Cancel(alphaItem->Object());
    if (punchItem) Tweens::Cancel(punchItem->Object());
    if (useDefaultHeight) SetHeight(*this, defaultHeight);
    if (punchItem) punchItem->Object()->SetLocalScale({1, 1, 1});
    if (alphaItem) alphaItem->SetAlpha(1);
}
// Folds in two steps: a squeeze to 0.95 in 0.05 seconds, then shrinking, folding and fading
// together. The fold and the fade wait 0.05 and take 0.3, so the whole lasts about 0.4 seconds.
// Without both punchItem and alphaItem nothing happens.
void JobAnimationCtrl::FadeOut() {
    if (!punchItem || !alphaItem) return;
    Tweens::Scale(punchItem->Object(), 0.95f, 0.05f).OnComplete([this] {
        // Measured before disableObjects are switched off, as that could change the row's size.
        // With useDefaultHeight, or without a mainTransform, the fold starts from defaultHeight.
        float height = useDefaultHeight || !mainTransform ? defaultHeight : mainTransform->Area().Size().y;
        for (auto& object : disableObjects) GameUtility::SafeActive(object, false);
        Tweens::Value(height, 0, 0.3f, [this](float now) { SetHeight(*this, now); })
            .Owner(this)
            .Delay(0.05f)
            .Easing(engine::Ease::SineOut);
        Tweens::Scale(punchItem->Object(), 0.15f, 0.3f).Easing(engine::Ease::BackIn);
        Tweens::Alpha(alphaItem, 0, 0.3f).Delay(0.05f);
    });
}

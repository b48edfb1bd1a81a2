#include "game/events/jobs/UIWindowAchievements.h"

#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/UIAchievementPanel.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowAchievements_CategoryData, category, icon, color)
FIELDS(UIWindowAchievements, BASE(UIWindow), _categoryData)
FIELDS(JobContentContainer, conainer, itemParent)
FIELDS(UIJobsView, BASE(UIView), tabs, outlineRect, holderDailyQuests, scrollDailyQuests, viewDailyQuest,
       canvasDailyDeal, holderLevel4, textLevel4, notifLevel4, holderMainQuests, scrollMainQuests, parentMainJobsItems,
       _itemTemplate, holderAllDailyCompleted, mainTaskCoreLevelLock, _contentScroll, holderAchievements,
       scrollAchievements, achievementReference)
OPERATIONS(UIJobsView, OnActivateTab, InitMainJobs, OnJobClaimed, OnButtonChestInfo, OnClaimChestClicked,
           OpenNativeAchievementUI)
FIELDS(JobListItem, Icon, jobTitle, jobDescription, buttonDoJob, buttonCollect, rewardItemsParent, _rewardTemplate,
       imageBackgroundDiff, textdDiff, colorMain, colorSide, holderOpen, holderLocked, textUnlockAt, jobAnimations)
OPERATIONS(JobListItem, Refresh, InitFake, OnButtonDoJob, OnButtonCollect)
FIELDS(JobAnimationCtrl, useDefaultHeight, defaultHeight, mainTransform, maskTransform, punchItem, alphaItem,
       disableObjects)
OPERATIONS(JobAnimationCtrl, Reset, FadeOut)
FIELDS(RewardItem, id, container, icon, textAmount)

Ptr<DailyQuestView> UIWindowAchievements::viewDailyQuest() { return UNBUILT; }
Ptr<UIAchievementPanel> UIWindowAchievements::achievementReference() { return UNBUILT; }

void UIJobsView::OnActivateTab(int index) { UNBUILT; }
void UIJobsView::InitMainJobs() { UNBUILT; }
void UIJobsView::OnJobClaimed(const std::string& id) { UNBUILT; }
void UIJobsView::UpdateMainJob(const Json& payload) { UNBUILT; }
void UIJobsView::UpdateDailyJobs(const Json& payload) { UNBUILT; }
void UIJobsView::OnButtonChestInfo() { UNBUILT; }
void UIJobsView::OpenNativeAchievementUI() { UNBUILT; }
void UIJobsView::RefreshItems(const Shared<AchievementUserItemData>& data) { UNBUILT; }
void UIJobsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIJobsView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIJobsView::OnEnabled() { UNBUILT; }
void UIJobsView::OnDisabled() { UNBUILT; }

void JobListItem::Initialize(const Shared<SideJobServerDataItem>& definition, const Shared<JobProgress>& job,
                             const Shared<JobRewardsData>& rewards, bool isMain) {
    UNBUILT;
}
void JobListItem::Refresh() { UNBUILT; }
void JobListItem::InitializeDailyJobs(const Shared<DailyJobServerData>& job) { UNBUILT; }
void JobListItem::InitializeOnlyTimer(int64_t time) { UNBUILT; }
void JobListItem::InitFake(const std::string& text) { UNBUILT; }
void JobListItem::OnButtonDoJob() { UNBUILT; }
void JobListItem::OnButtonCollect() { UNBUILT; }
Ptr<SceneObject> JobListItem::GetCreatedItem(const std::string& id) { return UNBUILT; }
void JobListItem::OnFrame() { UNBUILT; }

void JobAnimationCtrl::Reset() { UNBUILT; }
void JobAnimationCtrl::FadeOut() { UNBUILT; }

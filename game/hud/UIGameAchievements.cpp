#include "game/hud/UIGameAchievements.h"

FIELDS(UIGameAchievements, BASE(UIGameBase), listParent, listItemPrefab, listItemBountyPrefab, UNSTORED(_bountyItem),
       _mainJobItems, WaitingForServerAnswer, CanCollectAnyJob)
OPERATIONS(UIGameAchievements, OnJobsInit, OnJobPogress, OnJobClaimed, OnBountyProgress, ResetScroll)
FIELDS(HomeJobListItem, anotherColorBag, animStartPoint, textTitle, textDescr, giftIcon, doButton, claimButton, _data,
       isMainJob, _item, _bounty, _packData, bountyPopupPrefab, bountyPicture, bountyProgress, bountyTimer,
       backgroundGraphics, progressToDelete)
OPERATIONS(HomeJobListItem, ValidateMe, CollectJob, DoJob, OpenBounties, tweenGift)
FIELDS(UIPopupJobInfo, Title, Description, ResourceReward, PointReward, ResourceIcon)
void UIGameAchievements::OnJobsInit() { UNBUILT; }
void UIGameAchievements::OnJobPogress() { UNBUILT; }
void UIGameAchievements::OnJobClaimed(const std::string& id) { UNBUILT; }
void UIGameAchievements::OnBountyProgress() { UNBUILT; }
void UIGameAchievements::ResetScroll() { UNBUILT; }
void UIGameAchievements::OnEnabled() { UNBUILT; }
void UIGameAchievements::OnDisabled() { UNBUILT; }
void HomeJobListItem::SetRegularTask(const Shared<JobProgress>& job, bool mainJob) { UNBUILT; }
void HomeJobListItem::SetBountyTask(const Shared<FamilyBountyData>& bountyData) { UNBUILT; }
void HomeJobListItem::ValidateMe() { UNBUILT; }
void HomeJobListItem::CollectJob() { UNBUILT; }
void HomeJobListItem::DoJob() { UNBUILT; }
void HomeJobListItem::OpenBounties() { UNBUILT; }
void HomeJobListItem::tweenGift() { UNBUILT; }
void HomeJobListItem::OnEnabled() { UNBUILT; }
void HomeJobListItem::OnDisabled() { UNBUILT; }
void UIPopupJobInfo::InitDailyJob(const Shared<DailyJobServerData>& data) { UNBUILT; }

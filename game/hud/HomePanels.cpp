#include "game/hud/HomePanels.h"

#include "game/alliance/FamilyBounties.h"
#include "game/alliance/FamilyRecords.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/UIGameTopBar.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIGamePlayer, BASE(UIGameBase), _username, reputation, listOfVipImages, buttonForVip, vipNotificationHolder,
       holderVipCurrentTasks, holderVipWaitNextTasks, _vipLevel, listOfVIP_Hobo, listOfVIP_Rich, _lockedIcon,
       _lockedInfo, _notifHolder, _DisableHeroObj, _EnableHeroObj, _rank, rankProgress, _leagueBadge, battleButtonRank,
       _allianceButton, lastAmount, lastNonInstantAmount, IsHero)
OPERATIONS(UIGamePlayer, RefreshRank, RankUpdate, OnRefreshVipBar, SetVipLevel, RefreshLocalizedStrings,
           OnManageVipAvilibilty, OnRefreshButtons, AddPowerUI, SetUsername, SetHeroShow, OnVIPClickedFromUI,
           OnClickNews)
FIELDS(UIPowerCounter, BASE(Component))
OPERATIONS(UIPowerCounter, Refresh)
FIELDS(UIGameBuilders, BASE(UIGameBase), workerBar)
FIELDS(UIGameMoney, BASE(UIGameBase), _ProgressBarImage)
OPERATIONS(UIGameMoney, SetMoneyPercentage)
FIELDS(UIGameAchievements, BASE(UIGameBase), listParent, listItemPrefab, listItemBountyPrefab, _bountyItem,
       _mainJobItems, WaitingForServerAnswer, CanCollectAnyJob)
OPERATIONS(UIGameAchievements, OnJobsInit, OnJobPogress, OnJobClaimed, OnBountyProgress, ResetScroll)
FIELDS(HomeJobListItem, BASE(Component), anotherColorBag, animStartPoint, textTitle, textDescr, giftIcon, doButton,
       claimButton, _data, isMainJob, _item, _bounty, _packData, bountyPopupPrefab, bountyPicture, bountyProgress,
       bountyTimer, backgroundGraphics, progressToDelete)
OPERATIONS(HomeJobListItem, ValidateMe, CollectJob, DoJob, OpenBounties, tweenGift)
FIELDS(UIPopupJobInfo, BASE(Component), Title, Description, ResourceReward, PointReward, ResourceIcon)

void UIGamePlayer::RefreshRank() { UNBUILT; }
void UIGamePlayer::RankUpdate(const std::string& id) { UNBUILT; }
void UIGamePlayer::OnRefreshVipBar() { UNBUILT; }
void UIGamePlayer::SetVipLevel(int level) { UNBUILT; }
void UIGamePlayer::RefreshLocalizedStrings() { UNBUILT; }
void UIGamePlayer::OnManageVipAvilibilty(bool value) { UNBUILT; }
void UIGamePlayer::OnRefreshButtons(bool familyHideoutFixed) { UNBUILT; }
void UIGamePlayer::SetTrophies(int64_t number, bool instant) { UNBUILT; }
void UIGamePlayer::AddPowerUI() { UNBUILT; }
void UIGamePlayer::SetUsername(const std::string& name) { _username->SetText(name); }
void UIGamePlayer::SetHeroShow(bool isShow) { UNBUILT; }
void UIGamePlayer::OnVIPClickedFromUI() { UNBUILT; }
void UIGamePlayer::OnClickNews() { UNBUILT; }
void UIGamePlayer::OnFirstFrame() { UNBUILT; }
void UIPowerCounter::Refresh() { UNBUILT; }
void UIPowerCounter::OnEnabled() { UNBUILT; }
void UIGameMoney::SetMoneyPercentage(float current) { UNBUILT; }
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

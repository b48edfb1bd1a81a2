#include "game/alliance/FamilyBounties.h"

#include "game/alliance/FamilyRecords.h"
#include "game/events/live/UIWindowBountyLeaderboard.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(ListItemBountyPack_GetRandomBountyResponse, cooldown, bounty)
FIELDS(ListItemBountyPack, isActiveTemplate, easyIcon, mediumIcon, HardIcon, infoButton, backgroundGraphics,
       backgroundGraphicsColor, ActiveParent, ActiveBountieTitle, ActiveBountieDescription, ActiveBountieAmount,
       ActiveBountieTimer, ActiveBountieCooldownTimer, ActiveBountieRewardParent, BountyPoints, BountyPointsOther,
       thirdItem, ThirdItemAmount, contractImage, activeProgress, CancelButton, NotActiveParent, Cooldown, Tasks,
       NotActiveBountieTitle, NotActiveActivateButton, ExpirationParent, PopupPivot, amountValues, bountyListParent,
       LockedParent, lockedTitle, lockedDescription, infoHack)
OPERATIONS(ListItemBountyPack, OnInfoPressed, OnStartPressed, OnDisableActivePanel, OnStartEasy, OnStartMedium,
           OnStartHard, OnCancelPressed, OnCooldownEnded, OnBountieExpired, ResetBountyCooldown)
FIELDS(BountiesInfoPanelReward, difficulty, amount1, amount2, amount3, timer)
FIELDS(UIWindowFamilyBounties, BASE(UIWindow))
OPERATIONS(UIWindowFamilyBounties, OnDisableAllProcessPanels)
FIELDS(UIFamilyBountiesView, BASE(UIView), ListItemTemplate, ListParent, chestProgress, resetTimer, chestImage)
OPERATIONS(UIFamilyBountiesView, OnDisableAllProcessPanels, OnCollectBountyChest, OnHighScores)
FIELDS(UIFamilyBountiesLeadersView, BASE(UIView), scroll, weeklyParent, allTimeParent, familyParent, tabs, memberTitle,
       familyTitle, weeklyLabel, itemTemplate, userScoreHolder, userScoreItem, emptyPanel, contentHolder)
OPERATIONS(UIFamilyBountiesLeadersView, OnShowDataForCategory)
FIELDS(AllianceChallengeListItem, ActiveParent, LockedParent, techPoint, blackCredit, progressBar, rewardAmount, title,
       description, simpleUiTimer)
OPERATIONS(AllianceChallengeListItem, OnLockedTimerEnd)

Ref<ListItemBountyPack> UIWindowFamilyBounties::activeItem;

void ListItemBountyPack::Initialize(const Shared<FamilyBountyData>& data, bool isFirstInit) { UNBUILT; }
void ListItemBountyPack::Refresh(bool isFirstInit) { UNBUILT; }
void ListItemBountyPack::ValidateData() { UNBUILT; }
void ListItemBountyPack::OnInfoPressed() { UNBUILT; }
void ListItemBountyPack::OnStartPressed() { UNBUILT; }
void ListItemBountyPack::OnDisableActivePanel() { UNBUILT; }
void ListItemBountyPack::toggleActivationPanel(bool active, bool instant) { UNBUILT; }
void ListItemBountyPack::OnStartEasy() { UNBUILT; }
void ListItemBountyPack::OnStartMedium() { UNBUILT; }
void ListItemBountyPack::OnStartHard() { UNBUILT; }
void ListItemBountyPack::OnCancelPressed() { UNBUILT; }
void ListItemBountyPack::OnCooldownEnded() { UNBUILT; }
void ListItemBountyPack::OnBountieExpired() { UNBUILT; }
void ListItemBountyPack::ResetBountyCooldown() { UNBUILT; }

void BountiesInfoPanelReward::Initialize(int credits, int coins, int third, int seconds, const std::string& rarity) {
    UNBUILT;
}

void UIWindowFamilyBounties::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyBounties::Refresh(bool isFirstInit) { UNBUILT; }
void UIWindowFamilyBounties::ReinitializeActiveBounty() { UNBUILT; }
void UIWindowFamilyBounties::OnDisableAllProcessPanels() { UNBUILT; }
void UIWindowFamilyBounties::OnReceivedFullUpdate(HandledNetworkResponse& answer) { UNBUILT; }

void UIFamilyBountiesView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyBountiesView::Create() { UNBUILT; }
void UIFamilyBountiesView::Refresh(bool isFirstInit) { UNBUILT; }
void UIFamilyBountiesView::OnReceivedFullUpdate() { UNBUILT; }
void UIFamilyBountiesView::OnDisableAllProcessPanels() { UNBUILT; }
void UIFamilyBountiesView::OnCollectBountyChest() { UNBUILT; }
void UIFamilyBountiesView::OnHighScores() { UNBUILT; }

void UIFamilyBountiesLeadersView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyBountiesLeadersView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyBountiesLeadersView::OnShowDataForCategory(int category) { UNBUILT; }
void UIFamilyBountiesLeadersView::ShowData() { UNBUILT; }
void UIFamilyBountiesLeadersView::UpdateData() { UNBUILT; }
void UIFamilyBountiesLeadersView::ActivateFamilyStuff(int index) { UNBUILT; }
Shared<UIWindowBountyLeaderboard_LeaderboardJsonData> UIFamilyBountiesLeadersView::GetLeaderBoardData(
    const std::string& type) const {
    return UNBUILT;
}
Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData> UIFamilyBountiesLeadersView::GetLeaderBoardFamilyData(
    const std::string& type) const {
    return UNBUILT;
}
void UIFamilyBountiesLeadersView::CheckIfHaveAnyRecord() { UNBUILT; }
void UIFamilyBountiesLeadersView::SetDataToItem(
    BountyLeaderboardItem* row, const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& entry, int index,
    bool showStarted) {
    UNBUILT;
}
void UIFamilyBountiesLeadersView::SetDataToItem(
    BountyLeaderboardItem* row, const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& entry, int index,
    bool usePlus) {
    UNBUILT;
}

bool AllianceChallengeListItem::IsBlackCredit() const { return UNBUILT; }
void AllianceChallengeListItem::Initialize(
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>& taskGroup,
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>& task) {
    UNBUILT;
}
void AllianceChallengeListItem::Refresh() { UNBUILT; }
void AllianceChallengeListItem::OnLockedTimerEnd() { UNBUILT; }

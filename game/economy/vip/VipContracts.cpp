#include "game/economy/vip/VipContracts.h"

#include "game/account/Audio.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ItemContractReward, textValue, imageIcon)
FIELDS(ItemContractVip, animCtrl, buttonDoJob, buttonCollect, textJobName, textJobProgress, imageIcon, holderRewards,
       listOfRewards, imageBackgroundDiff, textdDiff, colorEasy, colorNormal, colorHard, collected, colorJobFree,
       colorJobPremium, _achievementsound)
OPERATIONS(ItemContractVip, OnRefreshColors, OnButtonCollect, OnButtonDoJob)
FIELDS(VIP_Contracts, contentCompleted, contentEasy, contentNormal, contentHard, containerAllDone, prefabItemContract)
OPERATIONS(VIP_Contracts, OnRefresh)

void ItemContractReward::OnSetReward(const std::string& rID, int rewardAmount) { UNBUILT; }
void ItemContractReward::OnManageVisibility(bool visible) { UNBUILT; }
void ItemContractVip::InitializeDailyJobs(const Shared<DailyJobServerData>& job) { UNBUILT; }
void ItemContractVip::OnRefreshColors() { UNBUILT; }
void ItemContractVip::OnButtonCollect() { UNBUILT; }
void ItemContractVip::OnButtonDoJob() { UNBUILT; }
void VIP_Contracts::OnRefresh(bool onOpenSection) { UNBUILT; }
void VIP_Contracts::OnUpdateQuest(const Json& data) { UNBUILT; }
void VIP_Contracts::OnDisabled() { UNBUILT; }

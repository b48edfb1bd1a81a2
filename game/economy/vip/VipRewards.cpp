#include "game/economy/vip/VipRewards.h"

#include "game/economy/rewards/DailyRewards.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationTarget.h"

FIELDS(VIP_Pass, textVipLevel, listOfHobo, listOfPremium, holderPremiumOutline, canvasPremiumOutline,
       holderPremiumUnlockInfo, priceandtime)
OPERATIONS(VIP_Pass, OnRefresh, OnManagePremium, FlyResource, OnCallFinishSound_Level, OnCallFinishSound_Badge)
FIELDS(VIP_RewardSection, textContractsCompleted, textContractTimeLeft, listOfDailyItems, contractProgressBar,
       colorProgressBar_A, colorProgressBar_A_Premium, colorProgressBar_A_Free, colorProgressBar_AB,
       colorProgressBar_AB_Premium, colorProgressBar_AB_Free, colorProgressBar_B, colorProgressBar_B_Premium,
       colorProgressBar_B_Free, cavnasPremiumBack, progressBarValues)
OPERATIONS(VIP_RewardSection, OnRefresh, OnmanageProgressBarColor)
FIELDS(ItemDailyVip, baseRewardIcon, baseRewardResourceIcon, baseRewardResourceValue, premiumRewardIcon,
       premiumRewardCanvas, premiumRewardResourceIcon, premiumRewardResourceValue, buttonCollect, itemCollected,
       itemCollected_Premium, textPoints, rewardCanvas, vipTT, holderVipBack, vendorCrap, notif, holderTargetReached,
       holderRewards, colorProgressBar_A, colorProgressBar_A_Premium, colorProgressBar_A_Free, colorProgressBar_B,
       colorProgressBar_B_Premium, colorProgressBar_B_Free, colorProgressBar_C, colorProgressBar_C_Premium,
       colorProgressBar_C_Free)
OPERATIONS(ItemDailyVip, OnRefresh, OnManageNodeColor, OnCollect)

void VIP_Pass::OnRefresh() { UNBUILT; }
void VIP_Pass::OnManagePremium() { UNBUILT; }
void VIP_Pass::FlyResource() { UNBUILT; }
void VIP_Pass::OnCallFinishSound_Level() { UNBUILT; }
void VIP_Pass::OnCallFinishSound_Badge() { UNBUILT; }
void VIP_Pass::OnEnabled() { UNBUILT; }
void VIP_RewardSection::OnRefresh() { UNBUILT; }
void VIP_RewardSection::OnmanageProgressBarColor() { UNBUILT; }
bool VIP_RewardSection::canClaimReward(const Shared<ProgressRewardItem>& claim) const { return UNBUILT; }
void VIP_RewardSection::OnFrame() { UNBUILT; }
int ItemDailyVip::pointsRequired() const { return UNBUILT; }
void ItemDailyVip::OnInit(const Shared<ProgressRewardItem>& _data, bool canCollect, bool _collected, int _index) {
    UNBUILT;
}
void ItemDailyVip::OnRefresh() { UNBUILT; }
void ItemDailyVip::OnManageNodeColor() { UNBUILT; }
void ItemDailyVip::OnCollect() { UNBUILT; }

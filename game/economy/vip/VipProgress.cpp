#include "game/economy/vip/VipProgress.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(ProgressBarVip, textLevel, progressBar, iconValue, holderGlow, levelItemHolder, levelIcon, holderPerksNew,
       textPerksNew, holderFree, holderPremium, forcedHackBuilder, colorProgressBar_A, colorProgressBar_A_Premium,
       colorProgressBar_A_Free, colorProgressBar_B, colorProgressBar_B_Premium, colorProgressBar_B_Free,
       colorProgressBar_C, colorProgressBar_C_Premium, colorProgressBar_C_Free, colorProgressBar_D,
       colorProgressBar_D_Premium, colorProgressBar_D_Free, colorProgressBar_E, colorProgressBar_E_Premium,
       colorProgressBar_E_Free, colorProgressBar2_A, colorProgressBar2_A_Premium, colorProgressBar2_A_Free,
       colorProgressBar2_B, colorProgressBar2_B_Premium, colorProgressBar2_B_Free, colorProgressBar2_C,
       colorProgressBar2_C_Premium, colorProgressBar2_C_Free, colorProgressBar2_D, colorProgressBar2_D_Premium,
       colorProgressBar2_D_Free, textInfo, plus, colorTextInfo_Premium, colorTextInfo_Free, showOnlyCurrent)
OPERATIONS(ProgressBarVip, OnInit, OnRefresh, OnInitShowOnly, OnShowHint)
FIELDS(VIP_ProgressBar, prefabProgressBar, transformProgressBar, focusRectTransform, holderPremiumPurchase,
       rectOfProgressBarHolder, textUserVipLevel, holderLevelPremium, holderLevelHobo, textPremiumPrice,
       textButtonSubscribe, premiumBtn)
OPERATIONS(VIP_ProgressBar, OnRefresh, OnPurchasePremium, OnPurchasedPremium)

void ProgressBarVip::OnInit(int level) { UNBUILT; }
void ProgressBarVip::OnRefresh() { UNBUILT; }
void ProgressBarVip::OnInitShowOnly() { UNBUILT; }
void ProgressBarVip::OnShowHint() { UNBUILT; }
float ProgressBarVip::ModifyValue(float value, VipPerkEnum perkType) { return UNBUILT; }
void VIP_ProgressBar::OnRefresh() { UNBUILT; }
void VIP_ProgressBar::OnPurchasePremium() { UNBUILT; }
void VIP_ProgressBar::OnPurchasedPremium() { UNBUILT; }
void VIP_ProgressBar::OnEnabled() { UNBUILT; }

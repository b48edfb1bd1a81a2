#include "game/alliance/UIWindowFamilyDonations.h"

FIELDS(PerkDonationListItem_PerkFavorite, success, perkId)
FIELDS(PerkDonationListItem, icon, title, subtitle, buttonMarkAsFavorite, background, progressBarPerk, effectShimmer,
       progressBarDontaions, progressBarUpgrade, progressBarLocked, progressDonationsCurrent, progressDonationsNeeded,
       upgradeTimeCurrent, upgradeTimeNeeded, lockText, favoriteIndicator, lockedIndicator, upgradeInProgressIndicator,
       upgradeAvailableIndicator)
OPERATIONS(PerkDonationListItem, ToggleSelection, OnButtonSelect, OnButtonSetFavorite)
FIELDS(OnDonateServerResponse, success, perkPointsToAdd, perkPointsAfterAdd, count, maxDonations, timeout_start_date,
       timeout_end_date)
FIELDS(UIWindowFamilyDonations_PerkUpgrade, success, upgradeStartDate, upgradeEndDate, timeleft)
FIELDS(UIWindowFamilyDonations, BASE(UIWindow), perkTemplate, perkParent, _goldAmount, _cashAmount, _goldRewardAmount,
       _cashRewardAmount, _goldPerkPointRewardAmount, _cashPerkPointRewardAmount, icon, perkName, perkDescription,
       progressBar, familyCash, containerDonate, contianerUpgradeAvailable, containerUpgradeInProgress, containerLocked,
       containerAvailable, buttonDonateGold, buttonDonateCash, goldPrice, cashPrice, goldPoints, cashPoints, goldTokens,
       cashTokens, goldFamilyCash, cashFamilyCash, donationLimitBar, donationLimitCurrent, donationLimitMax,
       cooldownText, upgradeTime, upgradePoints, buttonUpgrade, progressTime, buttonSpeedUp1h, buttonSpeedUp6h,
       buttonSpeedUp24h, speedUp1h, speedUp6h, speedUp24h, grayscaleImages)
OPERATIONS(UIWindowFamilyDonations, OpenWithFirstItem, OnButtonDonateGold, OnButtonDonateCash, OnButtonUpgrade,
           OnButtonSpeedUp)

void PerkDonationListItem::Initialize(const Shared<FamilyPerk>& data) { UNBUILT; }
void PerkDonationListItem::OnFrame() { UNBUILT; }
void PerkDonationListItem::OnButtonSelect() { UNBUILT; }
void PerkDonationListItem::OnButtonSetFavorite() { UNBUILT; }
void PerkDonationListItem::SetAsLocked(Ptr<FamilyPerkData> perkData, const std::string& message) { UNBUILT; }
void PerkDonationListItem::SetNormalUI() { UNBUILT; }
void PerkDonationListItem::SetGrayscaleUI() { UNBUILT; }

void UIWindowFamilyDonations::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowFamilyDonations::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowFamilyDonations::OnFrame() { UNBUILT; }
void UIWindowFamilyDonations::OpenWithFirstItem() { UNBUILT; }
void UIWindowFamilyDonations::Initialize() { UNBUILT; }
void UIWindowFamilyDonations::ShowPerkDetails(Ptr<PerkDonationListItem> row) { UNBUILT; }
void UIWindowFamilyDonations::Refresh() { UNBUILT; }
void UIWindowFamilyDonations::UpdateProgressBar() { UNBUILT; }
void UIWindowFamilyDonations::UpdateProgressBar(const OnDonateServerResponse& answer) { UNBUILT; }
void UIWindowFamilyDonations::SetDonateButtonState(bool enabled, const std::string& message) { UNBUILT; }
void UIWindowFamilyDonations::UpdateGoldenDonationButton() { UNBUILT; }
void UIWindowFamilyDonations::RollGoldenDonationButton() { UNBUILT; }
void UIWindowFamilyDonations::SetActiveContainer(Ptr<SceneObject> container) { UNBUILT; }
void UIWindowFamilyDonations::SetNormalUI() { UNBUILT; }
void UIWindowFamilyDonations::SetGrayscaleUI() { UNBUILT; }
void UIWindowFamilyDonations::OnButtonDonateGold() { UNBUILT; }
void UIWindowFamilyDonations::OnButtonDonateCash() { UNBUILT; }
void UIWindowFamilyDonations::OnButtonUpgrade() { UNBUILT; }
void UIWindowFamilyDonations::OnButtonSpeedUp(const std::string& boostTime) { UNBUILT; }

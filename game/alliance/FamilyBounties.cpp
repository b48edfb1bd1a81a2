#include "game/alliance/FamilyBounties.h"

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

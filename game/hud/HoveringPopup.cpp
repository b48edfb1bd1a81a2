#include "game/hud/HoveringPopup.h"

#include "game/basescreens/processes/HoveringEngineersInfo.h"
#include "game/events/live/HoveringAllianceShowdown.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/HoveringResources.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/HoveringVip.h"

namespace {
template <class T>
T* PopupBelow() {
    return HoveringPopups::instance ? HoveringPopups::instance->Object()->GetBelow<T>(true) : nullptr;
}
}  // namespace

ENUM(PivotPosition, center, left, right, top, bottom, bottomCenter, topLeft, bottomRight, topRight, mouseBottomCenter)
FIELDS(HoveringPopup, BASE(BaseBehaviour), _showBackgroundTint, _instantClose, dontChangePosition, _content,
       _forceToPivot, _position, _showPopupArrows, cgroup, ignorePosition, IsOpen, _rectTransform)
OPERATIONS(HoveringPopup, OpenWithStaticPosition)
FIELDS(HoveringPopupArrows, BASE(Component), _arrows, _arrowsLightBackgorund, _cG, _rT)
OPERATIONS(HoveringPopupArrows, Hide, SetArrowBackgroundLight)
FIELDS(HoveringPopups, BASE(BaseBehaviour), _arrows, _background)

void HoveringPopup::OnFrame() { UNBUILT; }
void HoveringPopup::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot, bool showArrows) {
    UNBUILT;
}
void HoveringPopup::OpenWithStaticPosition() {
    ignorePosition = true;
    Open(Vector3());
}
void HoveringPopup::Close() { UNBUILT; }
Routine HoveringPopup::ToggleHolderVisibility(bool active) { return UNBUILT; }
void HoveringPopup::OnCreated() { UNBUILT; }
void HoveringPopupArrows::Show(UIRect* rect, PivotPosition arrow) { UNBUILT; }
void HoveringPopupArrows::Hide() { UNBUILT; }
void HoveringPopupArrows::SetArrowBackgroundLight(bool state) { UNBUILT; }
HoveringBasicInfo* HoveringPopups::BasicInfo() { return PopupBelow<HoveringBasicInfo>(); }
HoveringBasicInfoAlt* HoveringPopups::BasicInfoAlt() { return PopupBelow<HoveringBasicInfoAlt>(); }
HoveringUserInfo* HoveringPopups::User() { return PopupBelow<HoveringUserInfo>(); }
HoveringBattleLogUser* HoveringPopups::BattleLogUser() { return PopupBelow<HoveringBattleLogUser>(); }
HoveringBattleLogReplay* HoveringPopups::BattleLogReplay() { return PopupBelow<HoveringBattleLogReplay>(); }
HoveringMessage* HoveringPopups::Message() { return PopupBelow<HoveringMessage>(); }
HoveringFamilyAdministration* HoveringPopups::FamilyAdministration() {
    return PopupBelow<HoveringFamilyAdministration>();
}
HoveringFamilyOptions* HoveringPopups::FamilyOptions() { return PopupBelow<HoveringFamilyOptions>(); }
HoveringRankPrivalagies* HoveringPopups::RankPrivalagies() { return PopupBelow<HoveringRankPrivalagies>(); }
HoveringBonusInfo* HoveringPopups::BonusInfo() { return PopupBelow<HoveringBonusInfo>(); }
HoveringVipInfo* HoveringPopups::VipInfoPop() { return PopupBelow<HoveringVipInfo>(); }
HoveringVipChestInfo* HoveringPopups::VipChestInfo() { return PopupBelow<HoveringVipChestInfo>(); }
HoveringMainResourceInfo* HoveringPopups::MainResourceInfo() { return PopupBelow<HoveringMainResourceInfo>(); }
HoveringRubyResourceInfo* HoveringPopups::RubyResourceInfo() { return PopupBelow<HoveringRubyResourceInfo>(); }
HoveringTroopDonations* HoveringPopups::TroopDonations() { return PopupBelow<HoveringTroopDonations>(); }
HoveringHeroAbility* HoveringPopups::HeroAbilityInfo() { return PopupBelow<HoveringHeroAbility>(); }
HoveringHeroAbilityVideo* HoveringPopups::HeroAbilityInfoVideo() { return PopupBelow<HoveringHeroAbilityVideo>(); }
HoveringPossibleRewards* HoveringPopups::PossibleRewards() { return PopupBelow<HoveringPossibleRewards>(); }
HoveringDropChances* HoveringPopups::DropChances() { return PopupBelow<HoveringDropChances>(); }
HoveringJobRewardsInfo* HoveringPopups::JobRewardsInfo() { return PopupBelow<HoveringJobRewardsInfo>(); }
HoveringBountyLoot* HoveringPopups::BountyLoot() { return PopupBelow<HoveringBountyLoot>(); }
HoveringUpgradeLevels* HoveringPopups::UpgradeLevels() { return PopupBelow<HoveringUpgradeLevels>(); }
HoveringGunsmithCoins* HoveringPopups::GunsmithCoins() { return PopupBelow<HoveringGunsmithCoins>(); }
HoveringUseAmount* HoveringPopups::UseAmount() { return PopupBelow<HoveringUseAmount>(); }
HoveringReplayOptions* HoveringPopups::ReplayOptions() { return PopupBelow<HoveringReplayOptions>(); }
HoveringDefenseEventRefill* HoveringPopups::DefenseEventRefill() { return PopupBelow<HoveringDefenseEventRefill>(); }
HoveringAttackCost* HoveringPopups::AttackCostInfo() { return PopupBelow<HoveringAttackCost>(); }
HoveringRequirementResources* HoveringPopups::RequirementResources() {
    return PopupBelow<HoveringRequirementResources>();
}
HoveringInventoryQuickView* HoveringPopups::InventoryQuickView() { return PopupBelow<HoveringInventoryQuickView>(); }
HoveringAttachmentInfo* HoveringPopups::Attachment() { return PopupBelow<HoveringAttachmentInfo>(); }
HoveringBasicItemInfo* HoveringPopups::BasicItem() { return PopupBelow<HoveringBasicItemInfo>(); }
HoveringFamilyShopItem* HoveringPopups::FamilyShopInfo() { return PopupBelow<HoveringFamilyShopItem>(); }
HoveringStats* HoveringPopups::Stats() { return PopupBelow<HoveringStats>(); }
HoveringAllianceShowdown* HoveringPopups::AllianceShowdown() { return PopupBelow<HoveringAllianceShowdown>(); }
HoveringEngineersInfo* HoveringPopups::EngineerInfo() { return PopupBelow<HoveringEngineersInfo>(); }
void HoveringPopups::CloseAll() {
    if (!instance) return;
    for (auto* popup : instance->Object()->GetAllBelow<HoveringPopup>(true))
        if (popup->IsOpen) popup->Close();
}
void HoveringPopups::ToggleBackgroundTint(bool active) { UNBUILT; }
void HoveringPopups::OnCreated() {
    if (instance) return Object()->Destroy();
    instance = this;
    _background = Object()->GetBelow<CanvasGroup>(true);
    _arrows = Object()->GetBelow<HoveringPopupArrows>(true);
    Rect = Object()->Get<UIRect>();
}
void HoveringPopups::OnEnabled() { BaseBehaviour::OnEnabled(); }
void HoveringPopups::OnDisabled() { BaseBehaviour::OnDisabled(); }

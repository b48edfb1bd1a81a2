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
Ptr<T> PopupBelow() {
    return HoveringPopups::instance ? HoveringPopups::instance->Object()->GetBelow<T>(true) : nullptr;
}
}  // namespace

ENUM(PivotPosition, center, left, right, top, bottom, bottomCenter, topLeft, bottomRight, topRight, mouseBottomCenter)
FIELDS(HoveringPopup, BASE(BaseBehaviour), _showBackgroundTint, _instantClose, dontChangePosition, _content,
       _forceToPivot, _position, _showPopupArrows, cgroup, ignorePosition, IsOpen, _rectTransform)
OPERATIONS(HoveringPopup, OpenWithStaticPosition)
FIELDS(HoveringPopupArrows, _arrows, _arrowsLightBackgorund, _cG, _rT)
OPERATIONS(HoveringPopupArrows, Hide, SetArrowBackgroundLight)
FIELDS(HoveringPopups, BASE(BaseBehaviour), _arrows, _background)
FIELDS(HoverPoint)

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
void HoveringPopup::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void HoveringPopupArrows::Show(Ptr<UIRect> rect, PivotPosition arrow) { UNBUILT; }
void HoveringPopupArrows::Hide() { UNBUILT; }
void HoveringPopupArrows::SetArrowBackgroundLight(bool state) { UNBUILT; }
Ptr<HoveringBasicInfo> HoveringPopups::BasicInfo() { return PopupBelow<HoveringBasicInfo>(); }
Ptr<HoveringBasicInfoAlt> HoveringPopups::BasicInfoAlt() { return PopupBelow<HoveringBasicInfoAlt>(); }
Ptr<HoveringUserInfo> HoveringPopups::User() { return PopupBelow<HoveringUserInfo>(); }
Ptr<HoveringBattleLogUser> HoveringPopups::BattleLogUser() { return PopupBelow<HoveringBattleLogUser>(); }
Ptr<HoveringBattleLogReplay> HoveringPopups::BattleLogReplay() { return PopupBelow<HoveringBattleLogReplay>(); }
Ptr<HoveringMessage> HoveringPopups::Message() { return PopupBelow<HoveringMessage>(); }
Ptr<HoveringFamilyAdministration> HoveringPopups::FamilyAdministration() {
    return PopupBelow<HoveringFamilyAdministration>();
}
Ptr<HoveringFamilyOptions> HoveringPopups::FamilyOptions() { return PopupBelow<HoveringFamilyOptions>(); }
Ptr<HoveringRankPrivalagies> HoveringPopups::RankPrivalagies() { return PopupBelow<HoveringRankPrivalagies>(); }
Ptr<HoveringBonusInfo> HoveringPopups::BonusInfo() { return PopupBelow<HoveringBonusInfo>(); }
Ptr<HoveringVipInfo> HoveringPopups::VipInfoPop() { return PopupBelow<HoveringVipInfo>(); }
Ptr<HoveringVipChestInfo> HoveringPopups::VipChestInfo() { return PopupBelow<HoveringVipChestInfo>(); }
Ptr<HoveringMainResourceInfo> HoveringPopups::MainResourceInfo() { return PopupBelow<HoveringMainResourceInfo>(); }
Ptr<HoveringRubyResourceInfo> HoveringPopups::RubyResourceInfo() { return PopupBelow<HoveringRubyResourceInfo>(); }
Ptr<HoveringTroopDonations> HoveringPopups::TroopDonations() { return PopupBelow<HoveringTroopDonations>(); }
Ptr<HoveringHeroAbility> HoveringPopups::HeroAbilityInfo() { return PopupBelow<HoveringHeroAbility>(); }
Ptr<HoveringHeroAbilityVideo> HoveringPopups::HeroAbilityInfoVideo() { return PopupBelow<HoveringHeroAbilityVideo>(); }
Ptr<HoveringPossibleRewards> HoveringPopups::PossibleRewards() { return PopupBelow<HoveringPossibleRewards>(); }
Ptr<HoveringDropChances> HoveringPopups::DropChances() { return PopupBelow<HoveringDropChances>(); }
Ptr<HoveringJobRewardsInfo> HoveringPopups::JobRewardsInfo() { return PopupBelow<HoveringJobRewardsInfo>(); }
Ptr<HoveringBountyLoot> HoveringPopups::BountyLoot() { return PopupBelow<HoveringBountyLoot>(); }
Ptr<HoveringUpgradeLevels> HoveringPopups::UpgradeLevels() { return PopupBelow<HoveringUpgradeLevels>(); }
Ptr<HoveringGunsmithCoins> HoveringPopups::GunsmithCoins() { return PopupBelow<HoveringGunsmithCoins>(); }
Ptr<HoveringUseAmount> HoveringPopups::UseAmount() { return PopupBelow<HoveringUseAmount>(); }
Ptr<HoveringReplayOptions> HoveringPopups::ReplayOptions() { return PopupBelow<HoveringReplayOptions>(); }
Ptr<HoveringDefenseEventRefill> HoveringPopups::DefenseEventRefill() {
    return PopupBelow<HoveringDefenseEventRefill>();
}
Ptr<HoveringAttackCost> HoveringPopups::AttackCostInfo() { return PopupBelow<HoveringAttackCost>(); }
Ptr<HoveringRequirementResources> HoveringPopups::RequirementResources() {
    return PopupBelow<HoveringRequirementResources>();
}
Ptr<HoveringInventoryQuickView> HoveringPopups::InventoryQuickView() {
    return PopupBelow<HoveringInventoryQuickView>();
}
Ptr<HoveringAttachmentInfo> HoveringPopups::Attachment() { return PopupBelow<HoveringAttachmentInfo>(); }
Ptr<HoveringBasicItemInfo> HoveringPopups::BasicItem() { return PopupBelow<HoveringBasicItemInfo>(); }
Ptr<HoveringFamilyShopItem> HoveringPopups::FamilyShopInfo() { return PopupBelow<HoveringFamilyShopItem>(); }
Ptr<HoveringStats> HoveringPopups::Stats() { return PopupBelow<HoveringStats>(); }
Ptr<HoveringAllianceShowdown> HoveringPopups::AllianceShowdown() { return PopupBelow<HoveringAllianceShowdown>(); }
Ptr<HoveringEngineersInfo> HoveringPopups::EngineerInfo() { return PopupBelow<HoveringEngineersInfo>(); }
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

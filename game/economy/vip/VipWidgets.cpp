#include "game/economy/vip/VipWidgets.h"

#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/hud/HoveringPopup.h"
#include "game/ui/localization/LocalizationManager.h"

ENUM(BonusOriginType, Vip, Family)
FIELDS(VipPerkListItem, BASE(Component), perkType, perkName, perkValue, perkIcon, perkCanvas)
OPERATIONS(VipPerkListItem, OnRefreshVisual, OnClickidido)
FIELDS(VipPerkItemsCtrl, BASE(Component), Perks)
FIELDS(VipSubItem, BASE(Component), icon, value, perkType)
OPERATIONS(VipSubItem, OnButtonPress)
FIELDS(VipRingUI, BASE(Component), animator, rankImage, maskImage)
OPERATIONS(VipRingUI, Jiggle, SwapImages, OnRankUpFinished, Test2)
FIELDS(UIBonusGlow, BASE(Component))
OPERATIONS(UIBonusGlow, SomethingIsActive)
FIELDS(UIBonus, BASE(Component), pivot, Type, vipBonus, benefit, glowReference, backGroundColor, FamilyParent,
       VipParentWithPerk, VipParentWithPerkImage, text, _flag, HasBonusTextColor, DoesNotHaveTextColor, HasBonusBGColor,
       DoesNotHaveBGColor, disabledLogoColor, HasBonusTextColorPremium, DoesNotHaveTextColorPremium, GrayscaleColor,
       GlobalCanvasGroup)
OPERATIONS(UIBonus, Refresh, OnCheckInfo)
FIELDS(BonusInfoListElement, BASE(Component), VipBackground, VipInactiveBackground, AllienceBackground,
       AllienceInactiveBackground, VipSecondTextColor, AllianceSecondTextColor, title, descr, picture, background)

Ptr<SceneObject> VipPerkListItem::NewSymbol() const { return UNBUILT; }
void VipPerkListItem::Initialize(const ServerVipDataLevels& vipData, int vipLevel) { UNBUILT; }
void VipPerkListItem::OnRefreshVisual() { UNBUILT; }
void VipPerkListItem::OnClickidido() { UNBUILT; }
void VipSubItem::OnInit(const std::string& value, Ptr<Sprite> icon, VipPerkEnum perk) { UNBUILT; }
void VipSubItem::OnButtonPress() { UNBUILT; }
void VipRingUI::Jiggle() { UNBUILT; }
void VipRingUI::RankUp(int newRank, bool hasPremium) { UNBUILT; }
void VipRingUI::SwapImages() { UNBUILT; }
void VipRingUI::OnRankUpFinished() { UNBUILT; }
void VipRingUI::Test2() { UNBUILT; }
void UIBonusGlow::SomethingIsActive() { UNBUILT; }
void UIBonusGlow::OnDisabled() { UNBUILT; }
void UIBonus::Refresh() { UNBUILT; }
void UIBonus::OnCheckInfo() { UNBUILT; }
void UIBonus::OnEnabled() { UNBUILT; }
void BonusInfoListElement::Initialize(bool isVip, bool active) { UNBUILT; }
std::string VipPerkListItem::GetPerkName(VipPerkEnum perk) {
    static const Map<VipPerkEnum, std::string> keys{{VipPerkEnum::CashProduction, "vip_perkCashProd"},
                                                    {VipPerkEnum::BuildSpeed, "vip_perkBuildSpeed"},
                                                    {VipPerkEnum::CapoRecover, "vip_perkRecoverSpeed"},
                                                    {VipPerkEnum::SoldierTraining, "vip_perkRecruitSpeedSold"},
                                                    {VipPerkEnum::MachineryTraining, "vip_perkRecruitSpeedArt"},
                                                    {VipPerkEnum::CapoHP, "vip_perkCapoHealth"},
                                                    {VipPerkEnum::SoldierHp, "vip_perkSoldierHealth"},
                                                    {VipPerkEnum::MachineryHP, "vip_perkArtilleryHealth"},
                                                    {VipPerkEnum::SoldierAttack, "vip_perkSoliderDmg"},
                                                    {VipPerkEnum::MachineryAttack, "vip_perkArtilleryDmg"},
                                                    {VipPerkEnum::BuildersAvailable, "vip_perkCo"},
                                                    {VipPerkEnum::FreeSpeedUp, "vip_perkFinish"},
                                                    {VipPerkEnum::ElixirProduction, "vip_perkElixirProd"},
                                                    {VipPerkEnum::CapoAttack, "vip_perkCapoDmg"},
                                                    {VipPerkEnum::CapoResearch, "vip_perkCapoResearch"},
                                                    {VipPerkEnum::SoldierResearch, "vip_perkSoldierResearch"},
                                                    {VipPerkEnum::MachineryResearch, "vip_perkMachineResearch"},
                                                    {VipPerkEnum::BlackMarketRefresh, "vip_perkBMRefresh"},
                                                    {VipPerkEnum::BlackMarketDiscount, "vip_perkBMDiscount"},
                                                    {VipPerkEnum::BlackMarketItems, "vip_perkBMItems"},
                                                    {VipPerkEnum::WallHP, "vip_perkWallHealth"},
                                                    {VipPerkEnum::TrapDamage, "vip_perkTrapDmg"},
                                                    {VipPerkEnum::DefenseHP, "vip_perkDefenceHealth"},
                                                    {VipPerkEnum::DefenseDamage, "vip_perkDefenseDmg"},
                                                    {VipPerkEnum::PremiumBuildersAvailable, "vip_perkCo"}};
    auto key = keys.Find(perk);
    return key ? LocalizationManager::GetLocalizedValue(*key) : "";
}

float VipPerkListItem::ModifyValue(float value, VipPerkEnum perk) {
    switch (perk) {
        case VipPerkEnum::None:
        case VipPerkEnum::BuildersAvailable:
        case VipPerkEnum::FreeSpeedUp:
        case VipPerkEnum::BlackMarketRefresh:
        case VipPerkEnum::BlackMarketItems:
        case VipPerkEnum::PremiumBuildersAvailable:
            return value;
        default:
            return value * 100;
    }
}

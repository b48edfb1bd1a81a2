/*
 * Draws perks, the ring around the VIP badge and the badges of family bonuses. A perk item takes
 * its value from the rules, turns it into text and then sets color and opacity by that value. The
 * ring keeps the next picture aside while its animation runs, shows it in SwapImages and reports
 * the end to the windows. UIBonus shows what the family gives, hides itself for VIP bonuses and
 * lights its glow when there is a bonus.
 */
#include "game/economy/vip/VipWidgets.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/UIWindowAddVIP.h"
#include "game/economy/vip/VipInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringVip.h"
#include "game/shop/UIWindowVIP.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

ENUM(BonusOriginType, Vip, Family)
FIELDS(VipPerkListItem, perkType, perkName, perkValue, perkIcon, perkCanvas)
OPERATIONS(VipPerkListItem, OnRefreshVisual, OnClickidido)
FIELDS(VipPerkItemsCtrl, Perks)
FIELDS(VipSubItem, icon, value, perkType)
OPERATIONS(VipSubItem, OnButtonPress)
FIELDS(VipRingUI, animator, rankImage, maskImage)
OPERATIONS(VipRingUI, Jiggle, SwapImages, OnRankUpFinished, Test2)
FIELDS(UIBonusGlow)
OPERATIONS(UIBonusGlow, SomethingIsActive)
FIELDS(UIBonus, pivot, Type, vipBonus, benefit, glowReference, backGroundColor, FamilyParent, VipParentWithPerk,
       VipParentWithPerkImage, text, _flag, HasBonusTextColor, DoesNotHaveTextColor, HasBonusBGColor,
       DoesNotHaveBGColor, disabledLogoColor, HasBonusTextColorPremium, DoesNotHaveTextColorPremium, GrayscaleColor,
       GlobalCanvasGroup)
OPERATIONS(UIBonus, Refresh, OnCheckInfo)
FIELDS(BonusInfoListElement, VipBackground, VipInactiveBackground, AllienceBackground, AllienceInactiveBackground,
       VipSecondTextColor, AllianceSecondTextColor, title, descr, picture, background)

// ---- Perks

std::string VipPerkListItem::GetPerkName(VipPerkEnum perk) {
    // Built once, at the first call. It holds keys and not texts, so the words are looked up anew
    // each time. Both kinds of builders share one name.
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
    // A perk without a key, such as None, has an empty name.
    auto key = keys.Find(perk);
    return key ? Words(*key) : "";
}

// The perks named here are counts or times and stay as they are; the others are fractions and
// become percent, 0.25 to 25. A new perk counts as a fraction unless it is added to the cases.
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

// The text of a whole value, not of a gain: builders are shown out of 4, times in readable form
// without a sign, fractions as percent, so 0.125 gives "+12.5%". A value of 0 or less has no text.
static std::string ValueText(float value, VipPerkEnum perk) {
    if (value <= 0) return "";
    switch (perk) {
        case VipPerkEnum::BuildersAvailable:
            return ToText(value) + "/4";
        case VipPerkEnum::PremiumBuildersAvailable:
            return "+" + ToText(value);
        case VipPerkEnum::FreeSpeedUp:
        case VipPerkEnum::BlackMarketRefresh:
            return TimeUtility::SecondsToReadableTime(::ToLong(value));
        default:
            return Format("+{0:0.##}%", VipPerkListItem::ModifyValue(value, perk));
    }
}

std::string VipPerkListItem::GainText(float gain, VipPerkEnum perk) {
    // A gain in builders is not a total, so it goes without the "/4".
    if (perk == VipPerkEnum::BuildersAvailable) return "+" + ToText(gain);
    std::string text = ValueText(gain, perk);
    // Times come without a sign and get one here, while percents already have theirs. The gain
    // must be above 0, as NewPerks makes sure: otherwise a lone "+" would be left.
    return text.starts_with('+') ? text : "+" + text;
}

// Found by its place alone, so it has to stay the first child of the item.
Ptr<SceneObject> VipPerkListItem::NewSymbol() const { return Object()->FirstChild(); }
void VipPerkListItem::Initialize(const ServerVipDataLevels& vipData, int vipLevel) {
    // Set before OnRefreshVisual, which reads it for the opacity. It comes straight from the
    // rules, so a premium perk has its value here without premium too.
    currentValue = Rules::PerkValue(perkType, vipData);
    perkName->SetText(GetPerkName(perkType));
    perkValue->SetText(ValueText(currentValue, perkType));
    GameUtility::SafeActive(perkValue, currentValue > 0);
    OnRefreshVisual();
    // The icon is optional, as is the canvas in OnRefreshVisual; the two labels are needed.
    if (perkIcon) perkIcon->SetSprite(BonusInfo::GetPerkImage(perkType));
}
void VipPerkListItem::OnRefreshVisual() {
    bool premium = VipInfo::PerkIsPremiumPerk(perkType);
    auto colors = Database::Colors();
    perkValue->SetColor(premium ? colors->vipPremDescColor : colors->vipHoboDescColor);
    // The value is tested first: a perk that the level does not give has 0.25 even if it is a
    // premium one. A premium perk with a value has 0.6 until the player has premium, and what the
    // player really gets has 1.
    if (perkCanvas) perkCanvas->SetAlpha(currentValue <= 0 ? 0.25f : premium && !Player::Vip()->hasPremium ? 0.6f : 1);
}
// Call it after Initialize, which writes the plain name. It starts from that name each time, so a
// second call does not add the word twice.
void VipPerkListItem::NamePremium() {
    if (VipInfo::PerkIsPremiumPerk(perkType))
        perkName->SetText(Beside(GetPerkName(perkType), "(" + Words("premium") + ")"));
}
void VipPerkListItem::OnClickidido() { Log::Debug("What now?"); }

static Vector3 Finger() {
    Vector2 finger = Input::PointerPosition();
    return {finger.x, finger.y};
}
void VipSubItem::OnInit(const std::string& value, Ptr<Sprite> icon, VipPerkEnum perk) {
    // The parameter has the same name as the member, so the member needs "this".
    this->icon->SetSprite(icon);
    perkType = perk;
}
void VipSubItem::OnButtonPress() {
    HoveringPopups::BasicInfo()->Init(VipPerkListItem::GetPerkName(perkType), "", 20)->Open(Finger());
}

// ---- The ring around the VIP badge

static void Play(Ref<AudioData> AudioDatabase::*sound) {
    Ptr<AudioDatabase> audio = Database::Audio();
    // Neither a missing audio database nor an entry without a sound stops the animation.
    if (audio && audio->*sound) (audio->*sound)->Play(nullptr);
}
void VipRingUI::Jiggle() {
    animator->SetTrigger("jiggle");
    Play(&AudioDatabase::vipClaim);
}
void VipRingUI::RankUp(int newRank, bool hasPremium) {
    // Kept aside: the ring shows the old picture until SwapImages. A second call before that
    // replaces the picture that is waiting.
    newFart = Database::Sprites()->GeVipIcon(newRank, hasPremium);
    animator->SetTrigger("rankUp");
    Play(&AudioDatabase::vipRankup);
}
// Needs the picture that RankUp has chosen. Image and mask get the same one, so that the mask fits
// its outline.
void VipRingUI::SwapImages() {
    rankImage->SetSprite(newFart);
    maskImage->SetSprite(newFart);
}
void VipRingUI::OnRankUpFinished() {
    // This window hears of it wherever the ring stands; the view for adding points only if the
    // ring is inside it.
    GameUI::GetWindow<UIWindowVIP>()->LevelUpFinished();
    if (auto adding = Object()->GetAbove<UIAddVipView>()) adding->OnLevelShown();
}
void VipRingUI::Test2() {
    RankUp(2, false);
    // Rank 0 takes the place of the waiting picture just long enough to be shown. Then the one of
    // rank 2 is put back, so the animation that has begun changes from 0 to 2.
    Ref<Sprite> next = std::exchange(newFart, Database::Sprites()->GeVipIcon(0, false));
    SwapImages();
    newFart = next;
}

// ---- Badges of bonuses

void UIBonusGlow::SomethingIsActive() { Object()->FirstChild()->SetActive(true); }
// The glow does not outlast its badge: after the next enabling it stays dark until
// SomethingIsActive is called again.
void UIBonusGlow::OnDisabled() { Object()->FirstChild()->SetActive(false); }

void UIBonus::OnEnabled() {
    // The layout element is switched on before Refresh decides whether the layout ignores it.
    if (auto layout = Object()->Get<LayoutElement>()) layout->SetEnabled(true);
    Refresh();
}
void UIBonus::Refresh() {
    auto badge = Object()->FirstChild();
    // A VIP bonus shows no badge, and nothing else on it is touched.
    if (IsVIP()) return badge->SetActive(false);
    bool inFamily = Player::hasFamily();
    badge->SetActive(inFamily);
    // Without a family the hidden badge takes no room among its neighbours.
    if (auto layout = Object()->Get<LayoutElement>()) layout->SetIgnored(!inFamily);
    // The state without a flag comes first; ShowFamily may then put the flag in its place.
    GameUtility::SafeActive(FamilyParent, true);
    GameUtility::SafeActive(VipParentWithPerk, false);
    if (GlobalCanvasGroup) GlobalCanvasGroup->SetAlpha(1);
    // A badge without a flag keeps the text and colors that it has.
    if (_flag) ShowFamily(inFamily);
}
void UIBonus::ShowFamily(bool inFamily) {
    // The benefit is a fraction: 0.125 is shown as "12.5%". The text is written even when there is
    // no bonus, only in the other colors.
    float percent = Managers::Benefits()->GetBeneftiValueNewPercent(benefit) * 100;
    bool has = inFamily && percent > 0;
    text->SetText(Format("{0:0.###}%", percent));
    text->SetColor(has ? HasBonusTextColor : DoesNotHaveTextColor);
    backGroundColor->SetColor(has ? HasBonusBGColor : DoesNotHaveBGColor);
    GameUtility::SafeActive(_flag, has);
    GameUtility::SafeActive(FamilyParent, !has);  // in the flag's place
    // Past this line the player has a family, so its flag can be read.
    if (!has) return;
    _flag->Show(Player::Family()->flag);
    if (glowReference) glowReference->SomethingIsActive();
}
void UIBonus::OnCheckInfo() {
    // The first child is the badge that Refresh shows or hides, so a press on a hidden one opens
    // nothing.
    if (Object()->FirstChild()->IsActive()) HoveringPopups::BonusInfo()->Init(this)->Open(Finger(), pivot);
}

// Kind and state together choose one of four backgrounds. The texts have no color of their own for
// the inactive state and become half transparent instead.
void BonusInfoListElement::Initialize(bool isVip, bool active) {
    background->SetColor(isVip    ? active ? VipBackground : VipInactiveBackground
                         : active ? AllienceBackground
                                  : AllienceInactiveBackground);
    float alpha = active ? 1 : 0.5f;
    title->SetColor(Color::White.WithAlpha(alpha));
    descr->SetColor((isVip ? VipSecondTextColor : AllianceSecondTextColor).WithAlpha(alpha));
}

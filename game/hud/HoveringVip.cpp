/*
 * Fills three popups about bonuses, VIP perks and daily prizes. HoveringBonusInfo splits by
 * origin: ShowVip compares the player's VIP level and premium state with the perk, ShowFamily
 * walks the benefit tree, and both add their lines through AddRow. HoveringVipInfo sorts new perks
 * under two headings, and HoveringVipChestInfo shows a free and a premium prize with an offer to
 * buy. The texts depend on the player's state at the time of Init, so a change of premium shows
 * only after another Init.
 */
#include "game/hud/HoveringVip.h"

#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UIWindowBenefitTree.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/UIWindowNewVIP.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/Global_Item.h"
#include "game/shop/GrowthFund.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HoveringBonusInfo, BASE(HoveringPopup), lastBonus, title, descr, requirement, bonusParent, bonusIndexPlace,
       bonusPrefab, buttonParent, GetButton, bonuses)
OPERATIONS(HoveringBonusInfo, OnGetPremium)
FIELDS(HoveringVipInfo, BASE(HoveringPopup), _header, _parrentPremium, _parrentHobo, _perks, _prefabItem)
FIELDS(HoveringVipChestInfo, BASE(HoveringPopup), _priceForPremium, _holderBuyPremium, _itemPremium, _itemPremiumLock,
       _itemFree, _case, _listOfArrows, _holderOfFakeArrows, _holderOfMidArrow, purchasingSomething, hackItemIndex)
OPERATIONS(HoveringVipChestInfo, OnPurchasePremium)

// ---- Where a bonus comes from ---------------------------------------------------------------------------------------

Ptr<HoveringBonusInfo> HoveringBonusInfo::Init(Ptr<UIBonus> bonus) {
    lastBonus = bonus;
    // AddRow makes a fresh copy for each line, so the lines of the previous bonus must go first. A
    // row may already be gone, hence the check.
    for (auto& row : bonuses)
        if (row) row->Destroy();
    bonuses.Clear();
    bonus->IsFamily() ? ShowFamily(*bonus) : ShowVip(*bonus);
    return this;
}
void HoveringBonusInfo::AddRow(Ptr<Sprite> icon, const std::string& name, bool active, bool isVip,
                               const std::string& description) {
    Ref<BonusInfoListElement> row = SceneObject::CopyOf(bonusPrefab, bonusParent);
    row->Object()->SetActive(true);
    // Places the row directly after the marker, which pushes earlier rows down: after adding A and
    // then B, B stands above A.
    row->Object()->SetSiblingIndex(bonusIndexPlace->SiblingIndex() + 1);
    row->picture->SetSprite(icon);
    // An inactive bonus is drawn at half strength.
    row->picture->SetAlpha(active ? 1 : 0.5f);
    row->title->SetText(name);
    row->descr->SetText(description);
    row->Initialize(isVip, active);
    bonuses.Add(row->Object());
}

struct PerkShown {
    std::string text;
    float value = 0;
};
// Wraps the two output arguments of GetCurrentVipBonusValue, so the text and the value of a level
// travel together.
static PerkShown AtLevel(VipPerkEnum perk, int level) {
    PerkShown shown;
    BonusInfo::GetCurrentVipBonusValue(level, perk, shown.text, shown.value);
    return shown;
}
// Soldiers and machines are trained by perks of their own, which belong together.
static VipPerkEnum PairOf(VipPerkEnum perk) {
    // None tells ShowVip that the perk stands alone and that no second lookup is needed.
    return perk == VipPerkEnum::SoldierTraining     ? VipPerkEnum::MachineryTraining
           : perk == VipPerkEnum::MachineryTraining ? VipPerkEnum::SoldierTraining
                                                    : VipPerkEnum::None;
}
void HoveringBonusInfo::ShowVip(const UIBonus& bonus) {
    auto perk = bonus.vipBonus, pairPerk = PairOf(perk);
    auto vip = Player::Vip();
    // Having the level isn't enough for a premium perk; without premium it counts as inactive
    // whatever its value.
    bool lacksPremium = BonusInfo::PerkIsPremiumPerk(perk) && !vip->hasPremium;
    int firstLevel = BonusInfo::GetFirstLevelWithValue(perk);
    auto mine = AtLevel(perk, vip->vipLevel);
    auto pair = pairPerk == VipPerkEnum::None ? PerkShown() : AtLevel(pairPerk, vip->vipLevel);
    // Either half of a pair is enough to make the bonus active. With 0 for soldiers and 10 for
    // machines it is active, unless premium is lacking.
    bool hasPair = pair.value > 0, active = (mine.value > 0 || hasPair) && !lacksPremium;

    title->SetKey("perk_hovering_name_vip");
    descr->SetKey(active ? "perk_hovering_active" : "perk_hovering_inactive");
    // An inactive perk shows what it would give at the first level where it has a value, rather
    // than an empty or zero bonus.
    AddRow(BonusInfo::GetPerkImage(perk), VipPerkListItem::GetPerkName(perk), active, true,
           active ? mine.text : AtLevel(perk, firstLevel).text);
    if (hasPair)
        AddRow(BonusInfo::GetPerkImage(pairPerk), VipPerkListItem::GetPerkName(pairPerk), active, true, pair.text);
    // Too early means that neither the perk nor its partner has a value yet. The level is then
    // named first, even if premium is lacking as well; the premium text is left for players whose
    // level would do.
    bool isTooEarly = !hasPair && mine.value <= 0;
    requirement->SetText(isTooEarly ? Words("perk_hovering_unlocks_at", firstLevel)
                                    : Words("perk_hovering_premium_required"));
    GameUtility::SafeActive(requirement, isTooEarly || lacksPremium);
    // The button depends on premium alone, so it also appears beside the text that names a level.
    GameUtility::SafeActive(buttonParent, lacksPremium);
    GameUtility::SafeActive(GetButton, lacksPremium);
}

void HoveringBonusInfo::ShowFamily(const UIBonus& bonus) {
    auto family = Managers::Benefits();
    auto database = family->database;
    // Ends up as the last matching benefit that isn't bought, and stays empty if there is none.
    // One missing benefit is enough to call the whole bonus inactive, although the bought ones
    // keep their active rows.
    Shared<BenefitItemData> missing;
    for (auto& benefit : database->data.benefits) {
        if (benefit->actionType != bonus.benefit) continue;
        auto bought = family->GetBenefitUserData(benefit->id);
        if (!bought) missing = benefit;
        // A benefit not yet bought is described by its level 1, to show what the first purchase
        // would bring.
        AddRow(database->GetBenefitIcon(benefit->id), benefit->Name(), bool(bought), false,
               "+" + UIBubbleBenefitInfo::GenerateStatString(benefit->id, bought ? bought->level : 1, -1));
    }
    // The family's own perk is a separate source, looked up by the text form of the same action
    // type. It gets a row only if its current level gives more than 0 percent.
    if (auto raised = Player::hasFamily() ? Player::Family()->GetFamilyPerkById(ToText(bonus.benefit)) : nullptr) {
        auto privilege = Database::Family()->GetPerkDataById(raised->id);
        float percent = privilege->GetCurrentLevelData()->timeToReduceInPercents;
        if (percent > 0) AddRow(privilege->icon, Words(privilege->data.name), true, false, Format("+{0}%", percent));
    }
    title->SetKey("perk_hovering_name_alliance");
    descr->SetKey(missing ? "perk_hovering_inactive" : "perk_hovering_active");
    requirement->SetText(missing ? Words("perk_hovering_unlock_from_tree", missing->Name()) : "");
    GameUtility::SafeActive(requirement, missing || !Player::hasFamily());
    // Family bonuses aren't sold, so the purchase button left from a VIP bonus has to be hidden
    // here.
    GameUtility::SafeActive(buttonParent, false);
    GameUtility::SafeActive(GetButton, false);
}
void HoveringBonusInfo::OnGetPremium() {
    // This popup closes in both cases, before the VIP window or the warning appears.
    Close();
    if (Player::VIPUnlocked())
        GameUI::OpenWindow<UIWindowNewVIP>();
    else
        SystemMessages::AddWarningMessage(Words("vip_unlocks_at"));
}

// ---- What a VIP level adds ------------------------------------------------------------------------------------------

Ptr<HoveringVipInfo> HoveringVipInfo::Init(const List<Shared<ProgressInfoData>>& data, int vipLevel) {
    // The count is passed to both texts; only a single perk takes the singular key.
    _header->SetText(Words(data.Count() == 1 ? "new_perk_solo" : "new_perk_amount", data.Count()));
    auto& level = Database::PlayerDatabase()->GetVipDataByLevel(vipLevel);
    // Both groups start out empty and hidden, and the loop below shows a group again when a perk
    // falls into it. A level with only premium perks thus shows no heading for the other group.
    for (auto& parent : {_parrentHobo, _parrentPremium}) {
        parent->DestroyChildren();
        parent->Parent()->SetActive(false);  // with its heading
    }
    for (auto& perk : data) {
        auto& parent = perk->isHoboPerk() ? _parrentHobo : _parrentPremium;
        parent->Parent()->SetActive(true);
        Ref<VipPerkListItem> row = SceneObject::CopyOf(_prefabItem, parent);
        row->Object()->SetActive(true);
        row->perkType = perk->vipostipos;
        row->Initialize(level, vipLevel);
        // Written after Initialize, so the text that came with the perk is the one that stays.
        row->perkValue->SetText(perk->stringons);
    }
    return this;
}

// ---- A daily prize --------------------------------------------------------------------------------------------------

Ptr<HoveringVipChestInfo> HoveringVipChestInfo::Init(const Shared<ProgressRewardItem>& dataToShow, int index) {
    // A prize whose id the collection doesn't know is skipped, and its slot isn't touched.
    for (auto& prize : dataToShow->items)
        if (auto item = Managers::Collection()->GetItemDataById(prize->id))
            (prize->isPremium ? _itemPremium : _itemFree)->OnParseCollectionItem(item, prize->amount);
    // Takes the first free prize and checks whether its id is a chest. With no free prize, or one
    // that is no chest, chest is null and the case is hidden; a chest with no visuals hides it
    // too.
    auto free = dataToShow->items.Find([](auto& prize) { return !prize->isPremium; });
    auto chest = free ? Database::Chests()->GetChestDataByID((*free)->id) : nullptr;
    _case->SetChest(chest);
    _case->Object()->SetActive(chest && !chest->RewardVisuals().Empty());
    // Must be set before ShowPremium, which uses it to choose the arrow.
    hackItemIndex = index;
    ShowPremium();
    return this;
}
void HoveringVipChestInfo::ShowPremium() {
    bool hasPremium = Player::Vip()->hasPremium;
    for (auto& object : {_holderBuyPremium, _itemPremiumLock, _holderOfFakeArrows})
        GameUtility::SafeActive(object, !hasPremium);
    GameUtility::SafeActive(_holderOfMidArrow, hasPremium);
    _itemPremium->Object()->Need<CanvasGroup>()->SetAlpha(hasPremium ? 1 : 0.5f);
    // What follows concerns only the offer to buy, which an owner of premium doesn't see.
    if (hasPremium) return;
    // A placeholder that goes in before the store price is asked for. The refresher gets its
    // wording only if SetIAPPrice succeeds, and that wording depends on whether the free trial has
    // been used.
    _priceForPremium->SetText("$");
    if (LIB::SetIAPPrice(VipPremium::ProductId(), _priceForPremium))
        _priceForPremium->Object()->Need<IAPRefresher>()->SetMixedKey(
            Player::Vip()->hadFreeTrial ? "subscribe" : "use_premium_free", true);
    // Lights only the arrow at the given index. The default of -1 matches none, so all go dark.
    for (int i = 0; i < _listOfArrows.Count(); i++) _listOfArrows[i]->SetActive(i == hackItemIndex);
}
void HoveringVipChestInfo::OnPurchasePremium() {
    // Sets the flag and reads its old value in one step, so a second press during a purchase does
    // nothing.
    if (std::exchange(purchasingSomething, true)) return;
    VipPremium::Buy(Bound(this, [this](bool hasIt) {
        // Cleared whatever the outcome, so the player can try again after a failed purchase; the
        // popup closes only when premium was obtained.
        purchasingSomething = false;
        if (hasIt) Close();
    }));
}

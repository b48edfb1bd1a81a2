/*
 * Fills the small widgets around hero gear: the card of a piece, the cards and slots of abilities,
 * and the bars and labels that say what a piece is good at. A gear card is set up by OnInit, keeps
 * its piece and index, and answers a click by reporting that index or by handing itself to the
 * gunsmith's upgrade panel. The bars and labels read the definition behind a piece and stay as
 * they were if it has none.
 */
#include "game/army/heroes/UICapoAttachment.h"

#include "game/combat/sim/records/AbilityRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(OverallComparisonLevel, item, showCondition)
FIELDS(UICapoAttachment, selection, checkMark, _itemVisual, _damagedIndicator, _gunsmith)
OPERATIONS(UICapoAttachment, OnClickItem, OnClickInGunsmith)
FIELDS(UIAbilityContainer, abillityImage, assignButton, abilityName, costText, errorLabel, selector)
FIELDS(UIAbilitySlot, _icon, _level, abilityName, abilityDescr)
ENUM(UIArchetypeBar::ArchtypeWeight, Normal, MakeBottomSmaller, Even)
FIELDS(UIArchetypeBar, leftSideTitle, rightSideTitle, LeftSideBars, RightSideBars)
FIELDS(UIArchetypeStats, ClassContainer, classText, classBackground, RarityContainer, rarityText, rarityBackground,
       useNewRarityBackground)

// ---- A gear piece

void UICapoAttachment::OnRefreshAssigned() {
    // Needs _data, so OnInit calls this only after storing the piece. An unassigned piece passes a
    // null sprite as its wearer's icon.
    auto wearer = _data->IsAssigned() ? Database::Characters()->GetHeroData(_data->assignedCapo) : nullptr;
    _itemVisual->OnSetHeroIcon(wearer ? wearer->_iconHeadToCeiling.Get() : nullptr);
}
void UICapoAttachment::RefreshData() { OnInit(_data, itemIndex, false); }
void UICapoAttachment::OnInit(const Shared<AttachmentServerData>& data, int _index, bool ignoreCompare) {
    // Null hides the card and ends the setup, with the earlier piece and index still stored.
    Object()->SetActive(data != nullptr);
    if (!data) return;
    _data = data;
    doNotCompare = ignoreCompare;
    itemIndex = _index;
    _attachmentType = data->Type();
    // Cleared before filling, because a piece without a definition sets no icon of its own.
    _itemVisual->OnClear();
    _itemVisual->SetRarity(data->Rarity());
    if (auto definition = data->attachmentData()) _itemVisual->OnSetIcon(definition->Icon());
    _itemVisual->OnSetLevel(data->level);
    _itemVisual->OnSetStats(ToText(data->MainStatValue()), data);
    GameUtility::SafeActive(_damagedIndicator, data->IsDamaged());
    OnRefreshAssigned();
}
void UICapoAttachment::RefreshComparisonLevel(int overallComparisonValue) {
    // Positive when this piece is the better one: a rating of 120 against 100 gives 20. Without a
    // piece the rating counts as 0, which gives -100.
    if (!doNotCompare) _itemVisual->OnManageComparison((_data ? _data->OverallRating() : 0) - overallComparisonValue);
}
void UICapoAttachment::OnManageSelect(bool visible) { GameUtility::SafeActive(selection, visible); }
void UICapoAttachment::OnClickItem() {
    if (callback) callback(itemIndex);
}
void UICapoAttachment::OnClickInGunsmith() {
    auto view = GameUI::GetWindow<UIWindowGunsmith>()->ViewInstance<UIGunsmithView>();
    // The click is dropped while the gunsmith's view or its upgrade panel isn't there.
    if (view && view->upgradePanel) view->upgradePanel->OnAttachmentSelect(this);
}

// ---- A hero's ability

static std::string CostOf(const CharacterAbilityData& ability) {
    return ToText(ability.realData ? ability.realData->cost : 0);
}
void UIAbilityContainer::Initialize(Ptr<CharacterData> d, int index, bool isSelected, bool isAssigned) {
    _data = d;
    currentIndex = index;
    auto ability = d->GetAbility();
    // Without an ability both texts are emptied, so a reused card doesn't keep those of the last
    // hero.
    GameUtility::SafeText(abilityName, ability ? ability->Name() : "");
    GameUtility::SafeText(costText, ability ? "<color=#00FF00>" + CostOf(*ability) + "</color>" : "");
    Refresh(isSelected, isAssigned);
}
void UIAbilityContainer::Refresh(bool isSelected, bool isAssigned) {
    _isSelected = isSelected;
    _isAssigned = isAssigned;
    GameUtility::SafeActive(selector, isSelected);
    // The label marks the assigned ability with a green word; its text and colour are set even
    // while it is hidden.
    GameUtility::SafeActive(errorLabel, isAssigned);
    GameUtility::SafeText(errorLabel, "Active");
    GameUtility::SafeTextColor(errorLabel, Color(0, 1, 0));
}
void UIAbilitySlot::Initialize(bool available, Ptr<CharacterData> charData, Ptr<CharacterAbilityData> abilityData,
                               int lvl, const Shared<HeroInstanceInfo>& heroInfo) {
    // Here abilityData must not be null, unlike in the container above, which copes with a hero
    // without an ability.
    GameUtility::SafeText(abilityName, abilityData->Name());
    GameUtility::SafeText(abilityDescr, CostOf(*abilityData));
    GameUtility::SafeSprite(_icon, abilityData->abilityGraphics());
    // An unavailable ability stays visible at a quarter of its opacity.
    if (_icon) _icon->SetAlpha(available ? 1 : 0.25f);
}

// ---- What a piece is good at

void UIArchetypeBar::Initialize(const Shared<AttachmentServerData>& serverData) {
    auto gear = serverData->attachmentData();
    if (!gear) return;
    bool isWeapon = gear->AttachmentType() == CapoAttachmentType::WEAPON;
    SetTitles(Words(isWeapon ? "dps" : "hitpoints"), Words(isWeapon ? "hit_speed" : "dps"));
    // Values are forced into 1 to 5, so 0 still lights one bar and 9 lights five. Weapons show
    // damage and speed, other pieces hitpoints and damage.
    SetLeftBars(Clamp(isWeapon ? gear->archetypeDmg : gear->archetypeHp, 1, 5));
    SetRightBars(Clamp(isWeapon ? gear->archetypeSpeed : gear->archetypeDmg, 1, 5));
}
static void Fill(const List<Ref<SceneObject>>& bars, int count) {
    // With a count of 3, bars 0 to 2 are lit. Just the first child is switched, so the bar around
    // it stays.
    for (int i = 0; i < bars.Count(); i++) GameUtility::SafeActive(bars[i]->FirstChild(), i < count);
}
void UIArchetypeBar::SetLeftBars(int bars) { Fill(LeftSideBars, bars); }
void UIArchetypeBar::SetRightBars(int bars) { Fill(RightSideBars, bars); }
void UIArchetypeBar::SetTitles(const std::string& leftTitle, const std::string& rightTitle) {
    GameUtility::SafeText(leftSideTitle, leftTitle);
    GameUtility::SafeText(rightSideTitle, rightTitle);
}
int UIArchetypeBar::GetBarsByValueType(float current, float min, float max, ArchtypeWeight makeSmallerValuesBigger) {
    static constexpr float steps[][4] = {
        {0.05f, 0.1f, 0.25f, 0.5f}, {0.03f, 0.1f, 0.2f, 0.3f}, {0.2f, 0.4f, 0.6f, 0.8f}};
    // Equal limits would divide by zero; they count as a share of 0 and so give one bar.
    float share = min == max ? 0 : Clamp01((current - min) / (max - min));
    int bars = 1;
    // Every threshold reached adds a bar to the first one. For 45 between 0 and 100 the share is
    // 0.45: the first row gives 4 bars, the second 5 and the third 3. The enum's value picks the
    // row, so both must keep the same order.
    for (float step : steps[int(makeSmallerValuesBigger)]) bars += share >= step;
    return bars;
}

void UIArchetypeStats::Initialize(bool showRarity, bool showClass, const Shared<AttachmentServerData>& serverData) {
    static const Map<CapoClassType, const char*> classes{
        {CapoClassType::Assault, "assault"}, {CapoClassType::Support, "support"}, {CapoClassType::Tank, "tank"}};
    // Set before the check for a definition, so the containers are shown or hidden even for a
    // piece without one.
    GameUtility::SafeActive(RarityContainer, showRarity);
    GameUtility::SafeActive(ClassContainer, showClass);
    auto gear = serverData->attachmentData();
    if (!gear) return;
    auto rarity = gear->Rarity();
    auto colors = Database::Colors();
    // A rarity above legendary leaves its label's text untouched, and so does a class that the map
    // doesn't list.
    if (rarity <= CollectionItemRarity::legendary) GameUtility::SafeText(rarityText, Words(ToText(rarity)));
    if (auto word = classes.Find(gear->compatibleCapoClass)) GameUtility::SafeText(classText, Words(*word));
    if (useNewRarityBackground)
        GameUtility::SafeSprite(rarityBackground, Database::Sprites()->GetRarityLabelBg(rarity));
    else
        GameUtility::SafeImgColor(rarityBackground, colors->GetTextRarityColor(rarity));
    GameUtility::SafeImgColor(classBackground, colors->GetClassColor(gear->compatibleCapoClass));
}

/*
 * Shows the units on three pages, heroes, followers and machines, with the details of the chosen
 * one beside its upgrade panel. A change of tab leads to ShowPage, which builds the cards and
 * picks the unit last seen there; a click on a card leads straight to ShowUnit. The window
 * remembers the page and the last unit of each, so the choice does not depend on the view. Changes
 * in the research come back through the panel's onChange and redraw cards and details.
 */
#include "game/army/upgrades/UIWindowCombatUpgrade.h"

#include "game/army/UIUnit.h"
#include "game/army/heroes/HeroGear.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/army/upgrades/UIElementPlatformGeneric.h"
#include "game/army/upgrades/UIUnitUpgradePanel.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/ui/GearIcons.h"
#include "game/hud/HomeUI.h"
#include "game/shop/PreviewStrips.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"

ENUM(UIWindowCombatUpgrade_visibleType, Capo, Follower, Artillery)
FIELDS(UIWindowCombatUpgrade, BASE(UIWindow))
FIELDS(UICombatUpgradeView, BASE(UIView), tabs, units, unitTemplate, textNameHeader, textLevelHeader, model, stats,
       upgrade, upgradeTime, capoButtons, weapon, ability, steps, stepTemplate)
OPERATIONS(UICombatUpgradeView, OnChangeWeapon, OnShowAbilityInfo)

using Kind = UIWindowCombatUpgrade::visibleType;

void UIWindowCombatUpgrade::OpenPage(Kind kind, int unit) {
    // Page and unit must be set before Open, because the view reads them while opening. A unit of
    // 0 means no particular one, and the page then returns to the one last chosen.
    currentVisType = kind;
    if (unit) lastSelectedIDs.Set(kind, unit);
    Open();
    // The tab is set here as well, so that a view that already stands changes its page, too.
    if (auto view = ViewInstance<UICombatUpgradeView>()) view->tabs->SetActiveTabByIndex(int(kind));
}

void UIWindowCombatUpgrade::Refresh() {
    if (auto view = ViewInstance<UICombatUpgradeView>()) view->Refresh();
}

// ---- The view

void UICombatUpgradeView::Refresh() {
    // Needs a chosen unit, which the first ShowPage provides. Drawing it again through ShowUnit
    // also renews the panel and the steps.
    for (auto& card : cards) card->Refresh();
    ShowUnit(currentCharData);
}
void UICombatUpgradeView::OnOpen() {
    UIView::OnOpen();
    auto window = ::As<UIWindowCombatUpgrade>(controller);
    // The handler has to be in place before the tab is set at the end, since that is what brings
    // up the first page.
    tabs->OnTabChange = [this](int index) { ShowPage(Kind(index)); };
    // The label for the time lies in this view and is lent to the panel, which must have it before
    // its first Show.
    upgrade->upgradeTime = upgradeTime;
    // This ends in the panel's Show, which does not call onChange, so the two do not chase each
    // other.
    upgrade->onChange = [this] { Refresh(); };
    tabs->SetActiveTabByIndex(int(window->currentVisType));
}
void UICombatUpgradeView::OnFrame() {
    UIView::OnFrame();
    // The cards themselves watch only their seconds, so a change in the player's means has to
    // reach their costs from here. The panel checks its own price.
    if (auto means = UnitResearch::Means(); means != shownMeans) {
        shownMeans = means;
        for (auto& card : cards) card->Refresh();
    }
}

static List<Ref<CharacterData>> UnitsOf(Kind kind) {
    auto all = Database::Characters();
    auto units = kind == Kind::Capo       ? all->GetHeroList()
                 : kind == Kind::Follower ? all->GetFollowerList()
                                          : all->GetMachineryList();
    // Units not meant for lists are dropped before sorting, so the cards and the indexes in
    // ShowPage never count them.
    units = units.Where([](auto& unit) { return unit->includeInLists; });
    units.SortBy([](auto& unit) { return unit->UnlocksAtLevel(); });
    return units;
}
void UICombatUpgradeView::ShowPage(Kind kind) {
    auto window = ::As<UIWindowCombatUpgrade>(controller);
    auto data = UnitsOf(kind);
    // Must come before ShowUnit, which files the chosen id under the current page. Otherwise a
    // follower could be remembered as the last hero.
    window->currentVisType = kind;
    GameUtility::ShowCachedViews<UIElementPlatformGeneric, Ref<CharacterData>>(
        unitTemplate, units, data, cards, [this](auto card, auto& unit) {
            card->Initialize(unit);
            // The card passes in its own unit on a click, so a reused card chooses the unit it
            // shows now.
            card->onChosen = [this](Ptr<CharacterData> unit) { ShowUnit(unit); };
        });
    int last = window->lastSelectedIDs.Get(kind, 0);
    // An id that is not found gives -1, which is raised to 0, the first unit. That happens when
    // nothing was chosen on this page yet.
    int chosen = std::max(data.FindIndex([&](auto& unit) { return unit->id() == last; }), 0);
    ShowUnit(data[chosen]);
    // Cards are filled in the order of the data, so the same index finds the card of the chosen
    // unit.
    units->GetAbove<ScrollView>()->Reveal(cards[chosen]->Object()->Rect());
}

struct LevelStep {
    int level;
    float adds;
    bool isDamage;
};
static List<LevelStep> StepsOf(Ptr<CharacterData> unit) {
    List<LevelStep> steps;
    auto vip = Player::Vip();
    // Starts at 2, because every step is the difference to the level before. Hitpoints of 100, 120
    // and 120 over three levels give a single health step, +20 at level 2.
    for (int level = 2; level <= unit->levelCount(); level++)
        for (bool isDamage : {false, true}) {
            auto valueAt = isDamage ? &StatsInfo::GetDamagePerSecond : &StatsInfo::GetMaxHitpoints;
            // Both values use the same VIP state, so the difference comes from the level alone.
            float adds = valueAt(unit, level, true, vip->vipLevel, vip->hasPremium) -
                         valueAt(unit, level - 1, true, vip->vipLevel, vip->hasPremium);
            if (adds != 0) steps.Add({level, adds, isDamage});
        }
    return steps;
}
static void ShowSteps(UICombatUpgradeView& view, Ptr<CharacterData> unit) {
    // 0 stands for a unit the player does not own, so none of its steps counts as reached.
    int reached = unit->IsAvailableForUser() ? unit->Level() : 0;
    auto pictures = Database::Sprites();
    GameUtility::ShowCachedViews<SimpleScrollItem, LevelStep>(
        view.stepTemplate, StepsOf(unit), view.stepCells, [&](auto cell, auto& step) {
            cell->OnInit("+" + GameUtility::GetFormattedValue(step.adds, ValueFormatType::Int), step.level,
                         step.isDamage ? pictures->_gearStatTypeDps : pictures->_gearStatTypeHealth, Color::Clear,
                         reached == 0, reached, "", step.level <= reached);
        });
    Ptr<SimpleScrollItem> next = nullptr;  // the last that the next level brings
    for (auto& cell : view.stepCells) {
        // Steps are sorted by level, and cells left over from a longer list are inactive and end
        // the search. With level 3 reached and steps at 2, 3, 4, 4 and 5, the second 4 is found.
        // If the first cell is already beyond the next level, it is taken all the same.
        if (!cell->IsActive() || (next && cell->_level > reached + 1)) break;
        next = cell;
    }
    view.steps->SetHorizontalPosition(0);  // so that what stands before it is seen, too
    if (next) view.steps->Reveal(next->Object()->Rect());
}
void UICombatUpgradeView::ShowUnit(Ptr<CharacterData> data) {
    auto window = ::As<UIWindowCombatUpgrade>(controller);
    window->lastSelectedIDs.Set(window->currentVisType, data->id());
    // Only a different unit scrolls the stats back to the top; a refresh of the same one leaves
    // the player's place alone. The comparison needs the old unit, so it stands before the
    // assignment.
    if (data != currentCharData) stats->Object()->GetAbove<ScrollView>()->SetNormalizedPosition({0, 1});
    currentCharData = data;
    for (auto& card : cards)
        card->gameButton->SetVisualState(card->assignedData == data ? UIGameButton::ButtonState::Selected
                                                                    : UIGameButton::ButtonState::Deselected);
    GameUtility::SafeText(textNameHeader, data->Name());
    // A unit at level 0 is presented as level 1.
    GameUtility::SafeText(textLevelHeader, Words("level_model", std::max(1, data->Level())));
    model->Show(*data);
    stats->SetOpenType(data->HasMaximumLevel() ? OpenType::Info : OpenType::Upgrade);
    stats->Open(data, {}, true, data->Level());
    upgrade->Show(data);
    ShowSteps(*this, data);
    bool isOwnHero = data->IsHero() && data->IsAvailableForUser();
    GameUtility::SafeActive(capoButtons, isOwnHero);
    // Weapon and ability keep their former content for other units, which does no harm as their
    // holder has just been hidden.
    if (!isOwnHero) return;
    auto worn = HeroGear::Worn(data, CapoAttachmentType::WEAPON);
    // A hero may wear no weapon. The slot is still set, so that it does not go on showing the
    // weapon of the hero before.
    weapon->Init(worn ? worn->ToContainer() : nullptr, CapoAttachmentType::WEAPON, worn ? worn->id : "");
    if (auto skill = data->GetAbility()) ability->Initialize(true, data, skill, 1, nullptr);
}

// ---- Only for heroes

void UICombatUpgradeView::OnChangeWeapon() {
    // The id is read before the window closes and copied into the callback, which then needs
    // nothing from this view.
    int hero = currentCharData->id();
    controller->Close();
    // The collection opens from within the callback of the heroes' screen, and is given this
    // window along with the hero and the weapon slot.
    HomeUI::ShowHeroes([hero] {
        GameUI::GetWindow<UIWindowCollection>()->Initialize(hero, true, CapoAttachmentType::WEAPON,
                                                            GameUI::GetWindow<UIWindowCombatUpgrade>(), true);
    });
}
void UICombatUpgradeView::OnShowAbilityInfo() { HeroGear::ShowAbility(currentCharData); }

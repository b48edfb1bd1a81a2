/*
 * Fills the window where a battle is chosen: the battle cards, and a sliding panel with the
 * heroes, their bonuses and the units. Opening resets the panel, draws the army and then listens
 * for unit changes, which lead back into ShowArmy; closing stops the listening and destroys the
 * slots. ShowArmy hands one snapshot to the parts that draw it and finishes with ShowInfo, which
 * divides the room between cards and army. The flag infoVisible ties these together, so a redraw
 * keeps the panel as the player left it.
 */
#include "game/combat/flow/hud/UIWindowFightMenu.h"

#include "engine/input/Input.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/SubStatsManager.h"
#include "game/army/UIUnit.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/BattleHelper.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/social/UserWidgets.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/UIView.h"
#include "game/worldentry/selection/UIFightCard.h"

// The lists leave out cancelledJob, _unitSlots and infoVisible, which hold state that the code
// sets while the view runs.
FIELDS(UIWindowFightMenu, BASE(UIWindow))
FIELDS(UIFightMenuView, BASE(UIView), fightCards, heroCards, armySizeText, unitSlotHolder, unitSlotGrid,
       unitSlotTemplate, _slotSizeMin, _slotSizeMax, _cardSizeMin, _cardSizeMax, recruitMore, slidingPanel, infoPanel,
       closeIcon, unitIcon, infoOnlyPanels, cardGrid, damageBonuses, hitpointBonuses, gearBonusTemplate)
OPERATIONS(UIFightMenuView, ToggleInfoPanel, ShowRecruitInfo)

static constexpr float SlideTime = 0.25f;

void UIFightMenuView::OnOpen() {
    UIView::OnOpen();
    cancelledJob = false;
    SetInfo();
    for (auto& card : fightCards) card->Init();
    Managers::Recruitment()->OnUnitsChanged.Add(this, &UIFightMenuView::ShowArmy);
}
// Renews the battle cards only. The army needs no call from here, since the view listens for unit
// changes itself.
void UIWindowFightMenu::RefreshForChanges() {
    if (!isOpen() || !view) return;
    for (auto& card : ViewInstance<UIFightMenuView>()->fightCards) card->Init();
}
void UIFightMenuView::OnClose() {
    UIView::OnClose();
    // Tested for null so that closing still gets as far as clearing the slots when the manager is
    // gone.
    if (auto army = Managers::Recruitment()) army->OnUnitsChanged.RemoveOwner(this);
    ClearSlots();
}

// ---- The army ------------------------------------------------------------------------------------------------------

void UIFightMenuView::ShowArmy() {
    // One snapshot serves heroes, bonuses and units, so the three show the same moment.
    const CharacterSnapshot army(true, true, false, false);
    ShowHeroes(army);
    ShowBonuses(army);
    const int size = Managers::Recruitment()->CurrentArmySize(), housing = Managers::Recruitment()->TotalHousing();
    armySizeText->SetText(Format("{0}/{1}", size, housing));
    recruitMore->SetActive(size < housing);
    ShowUnits(army);
    // Has to come after ShowUnits, which sets 3 or 4 columns; ShowInfo replaces that number when
    // the army has the window to itself.
    ShowInfo(infoVisible);
}
void UIFightMenuView::SetInfo() {
    // Set before ShowArmy, which passes it on to ShowInfo and would otherwise lay out the cards
    // for an open panel.
    infoVisible = false;
    Object()->Rect()->Rebuild();  // the army may be opened at once, and needs to know how much room there is
    ShowArmy();
    // A slide still under way would carry on moving the panel after it is put back to 0.
    Tweens::Cancel(slidingPanel->Object());
    slidingPanel->SetAnchoredX(0);
    for (auto& panel : infoOnlyPanels) panel->SetActive(false);
}

// The number of cards is fixed, so those without a hero are hidden: three cards and two heroes
// leave the third one off.
void UIFightMenuView::ShowHeroes(const CharacterSnapshot& army) {
    for (int i = 0; i < heroCards.Count(); i++) {
        const bool isThere = i < army.Heroes.Count();
        heroCards[i]->Object()->SetActive(isThere);
        if (isThere) heroCards[i]->Init(Database::Characters()->GetCharacterData(army.Heroes[i]->id), true);
    }
}

// What the heroes' gear adds, the most first: to damage on one side, to hit points on the other.
void UIFightMenuView::ShowBonuses(const CharacterSnapshot& army) {
    for (auto& list : {damageBonuses, hitpointBonuses}) {
        // Clears the lines of the previous call but spares the template, which the new lines are
        // copied from.
        for (auto* line : list->GetAllBelow<UIGearBonus>())
            if (line != gearBonusTemplate) line->Object()->Destroy();
        list->SetActive(false);
    }
    gearBonusTemplate->Object()->SetActive(false);
    List<std::pair<std::string, float>> bonuses;
    for (auto& [name, value] : SubStatsManager::GetSubstatsFromSnap(army)) bonuses.Add({name, value});
    // Sorting by the negated value puts the largest first: 5, 30 and 12 become 30, 12 and 5.
    bonuses.SortBy([](auto& bonus) { return -bonus.second; });
    for (auto& [name, value] : bonuses) {
        // A name without "dps" in it counts as hit points, whatever else it says. A list stays
        // hidden until its first bonus arrives.
        Ptr<SceneObject> list = Contains(name, "dps") ? damageBonuses : hitpointBonuses;
        list->SetActive(true);
        auto line = SceneObject::CopyOf(Ptr<UIGearBonus>(gearBonusTemplate), list);
        line->Object()->SetActive(true);
        line->Init(name, value);
    }
}

// Empties the list as well, so a second call finds nothing to destroy.
void UIFightMenuView::ClearSlots() {
    for (auto& slot : _unitSlots)
        if (slot) slot->Object()->Destroy();
    _unitSlots.Clear();
}
void UIFightMenuView::ShowUnits(const CharacterSnapshot& army) {
    ClearSlots();
    // Counts kinds of unit, not single units. Five kinds get 6 large places in 3 columns, six
    // kinds get 12 small ones in 4.
    const bool isFew = army.units.Count() < 6;
    unitSlotGrid->SetCellSize(isFew ? _slotSizeMax : _slotSizeMin);
    unitSlotGrid->SetColumns(isFew ? 3 : 4);
    unitSlotTemplate->Object()->SetActive(false);
    // Advances only when a slot takes a kind. With two kinds, slots 0 and 1 are filled and the
    // other four get null data.
    auto kind = army.units.begin();
    for (int i = 0; i < (isFew ? 6 : 12); i++) {
        auto slot = SceneObject::CopyOf(Ptr<UIUnitSlot>(unitSlotTemplate), unitSlotHolder);
        slot->Object()->SetActive(true);
        _unitSlots.Add(slot);
        if (kind == army.units.end()) {
            slot->Init(Ptr<CharacterData>());
        } else {
            auto& [id, amount] = *kind;
            slot->Init(Database::Characters()->GetCharacterData(id), amount, true);
            ++kind;
        }
    }
}

// ---- The panel beside the cards ------------------------------------------------------------------------------------

// The cards get narrower there, or make way for the army where not even that is enough.
void UIFightMenuView::ShowInfo(bool visible) {
    infoVisible = visible;
    closeIcon->SetActive(visible);
    unitIcon->SetActive(!visible);
    constexpr float beside = 620, sides = 176;
    const float taken = visible ? beside : 0;
    cardGrid->SetPadding({.right = taken});
    const auto cards = float(fightCards.Count());
    // The width left after the panel and the gaps, shared among the cards. With a width of 1700,
    // three cards and a spacing of 30, an open panel leaves (1700 - 620 - 60) / 3 = 340 for each.
    const float room = (cardGrid->Object()->Rect()->Width() - taken - cardGrid->Spacing().x * (cards - 1)) / cards;
    const bool isAlone = visible && room < _cardSizeMin.x;  // then the army gets the whole window
    auto canvas = Object()->Rect()->GetRootCanvas();
    // On a canvas 1920 wide the army alone gets 1920 - 176 = 1744. The panel never drops below
    // 620, which also serves when there is no canvas.
    infoPanel->SetWidth(isAlone && canvas ? std::max(beside, canvas->Rect()->Width() - sides) : beside);
    if (isAlone) unitSlotGrid->SetColumns(0);
    cardGrid->SetCellSize(visible ? Vector2{Clamp(room, _cardSizeMin.x, _cardSizeMax.x), _cardSizeMax.y}
                                  : _cardSizeMax);
    // ToggleInfoPanel reads this hidden state later to learn that the army stood alone.
    cardGrid->Object()->SetActive(!isAlone);
}
void UIFightMenuView::ToggleInfoPanel() {
    Tweens::Cancel(slidingPanel->Object());
    const bool opens = !infoVisible;
    // With the cards hidden there is nothing to slide back to, so closing leaves the window
    // instead.
    if (!opens && !cardGrid->IsActive()) {  // there was room for the army only
        controller->GoBack();
        return;
    }
    if (opens)
        for (auto& panel : infoOnlyPanels) panel->SetActive(true);
    // Comes before the slide because it sets the panel's width, which is the distance to move.
    ShowInfo(opens);
    Tweens::MoveAnchoredX(slidingPanel, opens ? infoPanel->Width() : 0, SlideTime)
        .Easing(engine::Ease::SineOut)
        .OnComplete([this, opens] {
            // When closing, the contents stay on until the slide is over, or the panel would
            // travel empty.
            if (!opens)
                for (auto& panel : infoOnlyPanels) panel->SetActive(false);
        });
}

void UIFightMenuView::ShowRecruitInfo() {
    const Vector2 finger = engine::Input::PointerPosition();
    HoveringPopups::BasicInfo()
        ->Init(Words("w_army_not_full"), "")
        ->AddAction("recruit", [] { BattleHelper::GoTraining(); })
        ->Open({finger.x, finger.y}, PivotPosition::left);
}
// Takes the same way as the popup's action, without asking first.
void UIFightMenuView::GoToRecruit() { BattleHelper::GoTraining(); }

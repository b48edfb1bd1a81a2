/*
 * Declares the window for choosing a battle and the view that does its work. The window names the
 * view's asset and passes refreshes on to the battle cards, while the view draws the army and
 * moves the panel beside them. The private methods are steps of ShowArmy, and ShowInfo serves
 * ToggleInfoPanel too.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIFightCard;
class UIGearBonus;
class UIUnit;
class UIUnitSlot;
struct CharacterSnapshot;

// Where the player chooses a kind of battle and sees the army for it.
class UIWindowFightMenu : public UIWindow {
public:
    UIWindowFightMenu() { viewAssetPath = "ui/combat/UIFightMenuView"; }
    void RefreshForChanges() override;
};

class UIFightMenuView : public UIView {
public:
    List<Ref<UIFightCard>> fightCards;
    List<Ref<UIUnit>> heroCards;
    Ref<Label> armySizeText;
    Ref<SceneObject> unitSlotHolder;
    Ref<GridLayout> unitSlotGrid;
    Ref<UIUnitSlot> unitSlotTemplate;
    // Units switch between the two slot sizes, while card widths may take any value between their
    // limits.
    Vector2 _slotSizeMin, _slotSizeMax, _cardSizeMin, _cardSizeMax;
    Ref<SceneObject> recruitMore;
    Ref<UIRect> slidingPanel, infoPanel;
    Ref<SceneObject> closeIcon, unitIcon;
    List<Ref<SceneObject>> infoOnlyPanels;
    Ref<GridLayout> cardGrid;
    Ref<SceneObject> damageBonuses, hitpointBonuses;
    Ref<UIGearBonus> gearBonusTemplate;
    bool cancelledJob = false;
    // Copies made by ShowUnits; ClearSlots destroys them before each redraw and on closing.
    List<Ref<UIUnitSlot>> _unitSlots;
    bool infoVisible = false;

    void SetInfo();
    void ToggleInfoPanel();
    void ShowRecruitInfo();
    void GoToRecruit();
    void ContinueJobIfCancelled() { cancelledJob = false; }

    void OnOpen() override;
    void OnClose() override;

private:
    void ShowArmy();
    void ShowHeroes(const CharacterSnapshot& army);
    void ShowBonuses(const CharacterSnapshot& army);
    void ShowUnits(const CharacterSnapshot& army);
    void ClearSlots();
    void ShowInfo(bool visible);
};

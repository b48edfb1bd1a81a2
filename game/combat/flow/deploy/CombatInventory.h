#pragma once
#include "game/Game.h"
#include "game/combat/sim/field/CSimulationScenario.h"

class CharacterData;
class CombatInventoryItem;
class UIAutoDeploy;
class UIFamilyFlag;
class UIGrayScale;
class UIUnit;

// The deploy bar: the cards from which the player picks what a touch on the battlefield sends. The battle's display and
// that of replays have one each; the cards of a replay only follow what happens.
class CombatInventory : public BaseBehaviour {
public:
    static Ref<CombatInventory> _current;

    Ref<CombatInventoryItem> HeroItem, UnitItem, _templateInvGroup;  // samples
    Ref<SceneObject> inventoryItemsParentTogether;
    Ref<ScrollView> scroll;
    Ref<UIAutoDeploy> autoDeploy;          // none on the bar of replays
    List<Ref<CombatInventoryItem>> Items;  // heroes, then squads, then the family's troops
    Ref<CombatInventoryItem> currentSelectedItem;
    bool justAutoSwitched = false;  // until the next press begins, touches deploy nothing
    bool isDragging = false;        // a finger moves the cards
    float lastUnitSpawnTime = -1;
    Event<Ptr<CombatInventoryItem>> OnSelectedItem;  // also with none

    static Ptr<CombatInventory> Current();
    static void SetCurrent(Ptr<CombatInventory> inventory) { _current = inventory; }

    // ---- From the battle's set-up to its end. Without a state the player's own army stands on the bar.
    void Initialize(const Shared<CSimulationScenario::AttackerState>& state);
    void Reset();
    void Disable();
    void EnableInventory();
    void DisableInventoryVisually();
    void AddCombatInventoryButtomDynamic(int id, int amount, int level);

    // ---- What is selected
    bool IsSelected() const { return currentSelectedItem != nullptr; }
    bool IsSelected(Ptr<const CombatInventoryItem> item) const { return item && currentSelectedItem == item; }
    Ptr<CombatInventoryItem> SelectedItem() const { return currentSelectedItem; }
    Ptr<CombatInventoryItem> CurrentSelectedItem() const { return currentSelectedItem; }
    void SetCurrentSelectedItem(Ptr<CombatInventoryItem> item);
    void OnSelectItem(Ptr<CombatInventoryItem> item);  // a tap on the card
    void DeselectAll();
    void SelectFirstAvailable();
    void OnItemActivated(Ptr<CombatInventoryItem> item);  // it was sent

    bool HasOtherUnitsToDeploy() const;
    void ShowWarningMessageWhenNoUnits(Ptr<CombatInventoryItem> item, bool canRepeat);
    void OnCobmatTokensChanged(int points);
    void OnCombatStarted();
    void BreakDrag();
    void OnControlsEvent(const std::string& eventType, const Shared<DataObject>& eventData);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void AddArmy(const CSimulationScenario::AttackerState& state);
    void AddOwnArmy();
    void AddSquad(const Shared<UnitRecruitmentCombatContainer>& stack);
    template <class Card>
    Ptr<Card> AddCard(const Ref<CombatInventoryItem>& sample);
    void DeselectOthers(Ptr<const CombatInventoryItem> item);

    double chosenAt_ = 0;
};

// A card of the deploy bar. Its button calls `OnTap`.
class CombatInventoryItem : public BaseBehaviour,
                            public engine::DragPotential,
                            public DragBegin,
                            public Dragging,
                            public DragEnd {
public:
    static Lasting<Event<const Shared<UnitRecruitmentCombatContainer>&>>
        OnUnitDeployed;  // of a squad of the server's army, or of the family's troops

    Ref<UIUnit> _unitIcon;
    Ref<SceneObject> _unitSelectedOutline;
    Ref<UIGrayScale> _uiGrayScale;
    Shared<UnitRecruitmentCombatContainer> iData;
    bool isDead = false;  // exhausted for good
    bool isDeployed = false;
    bool isSelected = false;
    Vector2 _initialDragPosition;  // pixels

    virtual int TotalFighterUnits() const { return 1; }
    virtual bool IsDead() const { return isDead; }
    virtual bool IsDeployed() const { return isDeployed; }
    virtual bool CanSelect() const { return true; }
    virtual bool AnyLeft() const { return true; }
    virtual bool StaysSelected() const { return false; }  // a tap on the selected card doesn't deselect it
    virtual void Select();
    virtual void Deselect();
    virtual void UpdateAfterUsage() {}
    virtual void ActivateAbility() {}
    virtual void OnCombatTokensChanged() {}
    virtual void OnDeploy() {}
    virtual void OnCombatStarted() {}
    virtual void HandleState() {}

    void OnTap();
    void OnUnitUsed(MiniCharInfo info);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnDragPotential(PointerEvent& event) override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;

protected:
    void SetElementId(const std::string& id);
    void ShowUsable(bool usable);

private:
    bool scrolls_ = false;  // the finger moves the cards, not just itself
};

// Units of one kind and level.
class CombatInventorySquad : public CombatInventoryItem {
public:
    Ref<Label> UnitAmountText;
    int availableUnits = 0;
    Ref<CharacterData> unitData;

    void SetUnit(const Shared<UnitRecruitmentCombatContainer>& unit);

    int TotalFighterUnits() const override;
    bool CanSelect() const override { return !IsDead(); }
    bool AnyLeft() const override { return availableUnits > 0; }
    void Select() override;
    void UpdateAfterUsage() override;
    void HandleState() override;
};

// The troops that the family donated: one touch drops them all.
class CombatInventoryGroup : public CombatInventoryItem {
public:
    Ref<UIFamilyFlag> _uiFamilyFlag;
    Ref<Label> UnitAmountText;
    List<Shared<UnitRecruitmentCombatContainer>> _units;

    void Init(const List<Shared<UnitRecruitmentCombatContainer>>& units);
    void InitFromFamilyHideout();
    void DeployTroops(const Vector3& position);
    void OnGroupUsed();
    void OnTroopUsed(MiniCharInfo info);

    int TotalFighterUnits() const override;
    bool CanSelect() const override { return AnyLeft(); }
    bool AnyLeft() const override { return !isDeployed && !_units.Empty(); }
    void HandleState() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Routine DeployAll(Vector3 position, List<Vector3> cells);
};

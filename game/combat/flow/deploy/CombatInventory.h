#pragma once
#include "game/Game.h"
#include "game/combat/sim/field/CSimulationScenario.h"

class CharacterData;
class CombatInventoryHero;
class CombatInventoryItem;
class CombatInventoryItemChild;
class UIFamilyFlag;
class UIGrayScale;
class UIUnit;

// The deploy bar: the cards from which the player picks what a touch on the battlefield sends. The battle's display and
// that of replays have one each.
class CombatInventory : public BaseBehaviour {
public:
    static Ref<CombatInventory> _current;

    Ref<CombatInventoryItem> HeroItem, UnitItem, _templateInvGroup;
    Ref<SceneObject> inventoryItemsParentTogether;
    Ref<SceneObject> outlinesParent;
    List<Ref<CombatInventoryItem>> Items;  // heroes, then squads, then the family's troops
    Ref<CombatInventoryItem> currentSelectedItem;
    bool justAutoSwitched = false;  // until the next press begins, touches deploy nothing
    bool isDragging = false;
    float lastUnitSpawnTime = -1;
    Event<Ptr<CombatInventoryItem>> OnSelectedItem;  // also with none

    static Ptr<CombatInventory> Current();
    static void SetCurrent(Ptr<CombatInventory> inventory) { _current = inventory; }

    void Initialize(const Shared<CSimulationScenario::AttackerState>& state);
    void PostInitItems();
    void Reset();
    void Disable();
    void EnableInventory();
    void DisableInventoryVisually();
    bool IsSelected() const { return currentSelectedItem != nullptr; }
    bool IsSelected(Ptr<const CombatInventoryItem> item) const { return item && currentSelectedItem == item; }
    Ptr<CombatInventoryItem> SelectedItem() const { return currentSelectedItem; }
    Ptr<CombatInventoryItem> CurrentSelectedItem() const { return currentSelectedItem; }
    void SetCurrentSelectedItem(Ptr<CombatInventoryItem> item);
    void OnSelectItem(Ptr<CombatInventoryItem> item);
    void DeselectAll();
    void SelectFirstAvailable();
    void OnItemActivated(Ptr<CombatInventoryItem> item);
    bool HasOtherUnitsToDeploy() const;
    void ShowWarningMessageWhenNoUnits(Ptr<CombatInventoryItem> item, bool canRepeat);
    void AddCombatInventoryButtomDynamic(int id, int amount, int level);
    void OnCobmatTokensChanged(int points);
    void OnCombatStarted();
    void OnControlsEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void BreakDrag();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

struct CardSelectionSettings {
    Color background = Color::White;
    Color outline = Color::White;
    Color text = Color::White;
};

// A card of the deploy bar.
class CombatInventoryItem : public BaseBehaviour,
                            public DragBegin,
                            public Dragging,
                            public DragEnd,
                            public PointerClick {
public:
    using CardSelectionSettings = ::CardSelectionSettings;

    static Lasting<Event<const Shared<UnitRecruitmentCombatContainer>&>>
        OnUnitDeployed;  // of a squad of the server's army

    Ref<UIUnit> _unitIcon;
    Ref<Image> _unitSelectedOutline;
    CardSelectionSettings selectedState, deselectedState, unavailableSatte;
    Ref<Image> background, outline;
    Ref<Label> text;
    Ref<UIGrayScale> _uiGrayScale;
    Shared<UnitRecruitmentCombatContainer> iData;
    bool isDead = false;
    bool isMultipleUnit = false;
    bool isDeployed = false;
    bool isSelected = false;
    Vector2 _defaultSize;
    Vector2 _initialDragPosition;
    Ref<UIRect> _rectTransform;

    virtual int TotalFighterUnits() const { return 1; }
    virtual bool IsDead() const { return isDead; }
    virtual void SetIsDead(bool dead) { isDead = dead; }
    virtual bool IsDeployed() const { return isDeployed; }
    virtual void SetIsDeployed(bool deployed) { isDeployed = deployed; }
    virtual void Setup();
    virtual bool CanSelect() const { return true; }
    virtual bool AnyLeft() const { return true; }
    virtual void Select();
    virtual void UpdateAfterUsage() {}
    virtual void Deselect();
    virtual void Focus() {}
    virtual void OnCombatTokensChanged() {}
    virtual void ActivatePowerup() {}
    virtual void ActivateAbility() {}
    virtual void OnPowerupDeactivated() {}
    virtual void OnDeploy() {}
    virtual void OnCombatStarted() {}
    virtual void HandleState() {}

    void OnUnitUsed(MiniCharInfo info);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
};

// Units of one kind and level.
class CombatInventorySquad : public CombatInventoryItem {
public:
    Ref<Label> UnitAmountText;
    Ref<Component> tween;
    int availableUnits = 0;
    Ref<CharacterData> unitData;

    void SetUnit(const Shared<UnitRecruitmentCombatContainer>& unit);

    int TotalFighterUnits() const override;
    bool CanSelect() const override { return !IsDead(); }
    bool AnyLeft() const override { return availableUnits > 0; }
    void Select() override;
    void UpdateAfterUsage() override;
    void Deselect() override;
    void OnDeploy() override { HandleState(); }
    void HandleState() override;
};

// The troops that the family donated: one touch drops them all.
class CombatInventoryGroup : public CombatInventoryItem {
public:
    Ref<UIFamilyFlag> _uiFamilyFlag;
    List<Shared<UnitRecruitmentCombatContainer>> _units;

    void Init(const List<Shared<UnitRecruitmentCombatContainer>>& units);
    void InitFromFamilyHideout();
    void DeployTroops(const Vector3& position);
    Routine DeployAll(Vector3 position, List<Vector3> cells);
    void OnGroupUsed();

    int TotalFighterUnits() const override;
    void Setup() override;
    bool CanSelect() const override { return !IsDeployed(); }
    bool AnyLeft() const override { return !IsDeployed(); }
    void Select() override;
    void UpdateAfterUsage() override;
    void Deselect() override;
    void OnDeploy() override { HandleState(); }
    void HandleState() override;
    void OnEnabled() override;
    void OnDisabled() override;
};

// Leads from a part of a card to the card.
class CombatInventoryItemChild : public Component {
public:
    Ref<CombatInventoryItem> reference;
};

/*
 * Runs the bar of cards from which heroes, squads and the family's troops are sent into battle.
 * Initialize builds the cards from a given attacker state or from the player's own army and starts
 * listening to the controls. A tap on a card leads to OnSelectItem, and a click on the world leads
 * through OnControlsEvent to the auto-deploy or to Combat. The simulation answers through
 * CSimulationEvents, and only then does a squad's card count down. The bar's currentSelectedItem
 * and each card's isSelected are separate, so a change of selection has to update both.
 */
#include "game/combat/flow/deploy/CombatInventory.h"

#include "game/account/Audio.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/deploy/UIAutoDeploy.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/events/DataObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/render/input/Controls.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"

FIELDS(CombatInventory, BASE(BaseBehaviour), HeroItem, UnitItem, _templateInvGroup, inventoryItemsParentTogether,
       scroll)
FIELDS(CombatInventoryItem, BASE(BaseBehaviour), _unitIcon, _unitSelectedOutline, _uiGrayScale)
OPERATIONS(CombatInventoryItem, OnTap)
FIELDS(CombatInventorySquad, BASE(CombatInventoryItem), UnitAmountText)
FIELDS(CombatInventoryGroup, BASE(CombatInventoryItem), _uiFamilyFlag, UnitAmountText)

Ref<CombatInventory> CombatInventory::_current;
// Shared by the cards: squads raise it for synced stacks, and the family's card raises it for
// donated troops, one unit at a time.
Lasting<Event<const Shared<UnitRecruitmentCombatContainer>&>> CombatInventoryItem::OnUnitDeployed;

using Stack = UnitRecruitmentCombatContainer;

Ptr<CombatInventory> CombatInventory::Current() {
    // The bar in _current comes first, then the one of the battle HUD. Null if there is neither,
    // for example before the HUD exists.
    if (_current) return _current;
    Ptr<HudManager> hud = HudManager::Instance;
    return hud && hud->Combat ? hud->Combat->Inventory.Get() : nullptr;
}

static bool IsReplay() {
    const WorldSettingsData settings = WorldSettingsData::Current();
    // Either flag makes it a replay, in which cards can't be tapped and the player's own army
    // isn't loaded.
    return settings.isReplay || settings.isBattleReplay;
}
// Until its last step: the result comes a little later.
static bool IsFought() {
    auto battle = CSimulationWorld::CurrentCombat();
    return battle && battle->Logic->IsActive();
}
static void Warn(const std::string& key, bool canRepeat = false) {
    SystemMessages::AddWarningMessage(Words(key), false, canRepeat);
}

// ---- From the battle's set-up to its end ---------------------------------------------------------------------------

void CombatInventory::Initialize(const Shared<CSimulationScenario::AttackerState>& state) {
    // Old cards have to go first, or the new army would be added behind them.
    Reset();
    Object()->SetActive(true);
    if (state)
        AddArmy(*state);
    else
        AddOwnArmy();
    if (auto cards = inventoryItemsParentTogether->GetAbove<ScrollView>()) cards->SetHorizontalPosition(0);
    if (auto tutorial = Tutorial::Instance(); tutorial && tutorial->Events) tutorial->Events->CheckForCombatOverrides();
    Velmo::Game::Instance->Controls()->onEvent.AddListener(this, &CombatInventory::OnControlsEvent);
}

void CombatInventory::Reset() {
    while (!Items.Empty()) {
        // An empty reference is skipped, but its entry is removed all the same, so the loop comes
        // to an end.
        if (Ref<CombatInventoryItem> last = Items.Last()) last->Object()->Destroy();
        Items.RemoveAt(Items.Count() - 1);
    }
    SetCurrentSelectedItem(nullptr);
    isDragging = justAutoSwitched = false;
}

void CombatInventory::Disable() {
    Reset();
    Object()->SetActive(false);
    if (auto hub = Velmo::Game::Instance; hub && hub->Controls())
        hub->Controls()->onEvent.RemoveListener(this, &CombatInventory::OnControlsEvent);
}

void CombatInventory::EnableInventory() {
    Object()->SetActive(true);
    auto panel = Get<UIGameBase>();
    if (!panel) return;
    panel->IncludeInHomeScreen = true;
    panel->FadeIn();
}
void CombatInventory::DisableInventoryVisually() {
    // Only fades the panel: unlike Disable, it keeps the cards, the selection and the listener.
    if (auto panel = Get<UIGameBase>()) panel->FadeOut();
}

template <class Card>
Ptr<Card> CombatInventory::AddCard(const Ref<CombatInventoryItem>& sample) {
    // The sample must be of the type Card, or As has nothing to give. Cards are appended, and
    // their order in Items decides which is found first by the automatic selection.
    Ptr<Card> card = As<Card>(SceneObject::CopyOf(sample, inventoryItemsParentTogether));
    card->Object()->SetActive(true);
    Items.Add(card);
    return card;
}
void CombatInventory::AddSquad(const Shared<Stack>& stack) {
    // SetUnit and Select rely on the character data, so a stack of an unknown kind is logged and
    // gets no card.
    if (Database::Characters()->GetCharacterData(stack->id))
        AddCard<CombatInventorySquad>(UnitItem)->SetUnit(stack);
    else
        Log::Error(Format("the army has units of an unknown kind: {0}", stack->id));
}

void CombatInventory::AddArmy(const CSimulationScenario::AttackerState& state) {
    // Heroes come first, then the own units, then one card for the donated ones. With units A, B
    // (donated) and C, the bar shows A, C and a family card that holds B. That card is added even
    // without donations; Init then hides it.
    for (auto& hero : state.heroes) AddCard<CombatInventoryHero>(HeroItem)->SetHero(hero, false);
    List<Shared<Stack>> donated;
    for (auto& unit : state.units)
        if (unit.IsDonated())
            donated.Add(New<Stack>(unit));
        else
            AddSquad(New<Stack>(unit));
    AddCard<CombatInventoryGroup>(_templateInvGroup)->Init(donated);
}

void CombatInventory::AddOwnArmy() {
    // A replay and the first tutorial attack don't show the player's own heroes and units. The
    // family's card is added in both cases, but stays empty in a replay.
    if (!IsReplay() && !CSimulationHacks::IsTutorialAttack1()) {
        for (auto& hero : Managers::Heroes()->GetAvailableHeroesForBattle())
            AddCard<CombatInventoryHero>(HeroItem)->SetHero(hero->GetHeroInstanceInfo(), false);
        for (auto& unit : Managers::Recruitment()->currentArmyData.units) {
            auto type = Database::Characters()->GetCharacterData(unit.id);
            // The level comes from the character data, not from the army's record, so the kind
            // must be known first. Kinds with an amount of 0 get no card.
            if (type && unit.amount > 0) AddSquad(New<Stack>(unit.id, type->ServerItemLevel(), unit.amount, false));
        }
    }
    AddCard<CombatInventoryGroup>(_templateInvGroup)->InitFromFamilyHideout();
}

void CombatInventory::AddCombatInventoryButtomDynamic(int id, int amount, int level) {
    // Adds a card of its own at the end, behind the family's card, and doesn't merge it with an
    // earlier one of the same kind.
    AddSquad(New<Stack>(id, level, amount, false));
}

// ---- What is selected ----------------------------------------------------------------------------------------------

void CombatInventory::SetCurrentSelectedItem(Ptr<CombatInventoryItem> item) {
    // Choosing the same card again raises no event. The new value is stored before the event, so a
    // listener that asks the bar already sees it.
    if (currentSelectedItem == item) return;
    currentSelectedItem = item;
    OnSelectedItem.Raise(item);
}

void CombatInventory::DeselectOthers(Ptr<const CombatInventoryItem> item) {
    // Changes the cards only; the bar's own selection stays as it was. With null no card is
    // spared, which DeselectAll uses.
    for (Ptr<CombatInventoryItem> each : Items)
        if (each != item) each->Deselect();
}
void CombatInventory::DeselectAll() {
    DeselectOthers(nullptr);
    SetCurrentSelectedItem(nullptr);
}

void CombatInventory::OnSelectItem(Ptr<CombatInventoryItem> item) {
    // A refused card leaves the present selection alone, and only a dead one explains itself with
    // a warning.
    if (!item->CanSelect()) {
        if (item->IsDead()) ShowWarningMessageWhenNoUnits(item, false);
        return;
    }
    if (IsSelected(item) && !item->StaysSelected()) {
        constexpr double DoubleTap = 0.45;  // it chooses the card, too
        // A second tap takes the choice back only after the double-tap time. For a card chosen at
        // 10.0 s, a tap at 10.3 is ignored and one at 10.6 deselects it. An ignored tap doesn't
        // renew chosenAt_, so the time runs from the choice itself.
        if (Time::UnscaledNow() - chosenAt_ > DoubleTap) DeselectAll();
        return;
    }
    chosenAt_ = Time::UnscaledNow();
    DeselectOthers(item);
    if (Ptr<HudManager> hud = HudManager::Instance; hud && hud->Combat)
        hud->Combat->ToggleAbilityOverlayIndicator(false);
    // Stored before Select and ActivateAbility, so whatever they set off finds the new card as the
    // selected one.
    SetCurrentSelectedItem(item);
    item->Select();
    item->ActivateAbility();
    if (auto cards = item->Object()->GetAbove<ScrollView>()) {
        cards->Reveal(item->Object()->Rect());
        // Hidden cards, such as an empty family card, don't count; otherwise the last visible card
        // would never be scrolled fully to the end. If just one card is shown, both conditions
        // hold and the second position stays.
        auto shown = Items.Where([](auto& each) { return each->Object()->IsSelfActive(); });
        if (item == shown.First()) cards->SetHorizontalPosition(0);  // with the room that its ring needs
        if (item == shown.Last()) cards->SetHorizontalPosition(1);
    }
}

void CombatInventory::SelectFirstAvailable() {
    for (Ptr<CombatInventoryItem> item : Items)
        if (item->AnyLeft() && !As<CombatInventoryGroup>(item)) {
            if (!IsSelected(item)) OnSelectItem(item);
            return;
        }
}

void CombatInventory::OnItemActivated(Ptr<CombatInventoryItem> item) {
    // Skips the checks and the toggling of OnSelectItem, and doesn't call Select on the card.
    SetCurrentSelectedItem(item);
    DeselectOthers(item);
    item->OnDeploy();
}

bool CombatInventory::HasOtherUnitsToDeploy() const {
    // Asks the card that was just used as well, so false means that the entire bar is empty.
    return Items.Any([](auto& item) { return item->AnyLeft(); });
}

void CombatInventory::ShowWarningMessageWhenNoUnits(Ptr<CombatInventoryItem> item, bool canRepeat) {
    const bool isAutomatic = autoDeploy && autoDeploy->State() == AutoDeployState::Deploying;
    // Silent where the player isn't the one choosing units: in the first tutorial attack, in a
    // replay and while the auto-deploy is at work.
    if (CSimulationHacks::IsTutorialAttack1() || IsReplay() || isAutomatic) return;
    // With nothing left on the bar the message is about the whole army, and is held back until the
    // tutorial is done. Otherwise it is about the one card, except for heroes, who get none.
    if (!HasOtherUnitsToDeploy()) {
        if (Tutorial::IsDone()) Warn("all_units_deployed", canRepeat);
    } else if (!As<CombatInventoryHero>(item)) {
        Warn("dead_unit_select", canRepeat);
    }
}

// ---- What it hears -------------------------------------------------------------------------------------------------

void CombatInventory::OnCobmatTokensChanged(int) {
    // The new number isn't passed on; each card works out for itself what the change means.
    for (Ptr<CombatInventoryItem> item : Items) item->OnCombatTokensChanged();
}
void CombatInventory::OnCombatStarted() {
    for (Ptr<CombatInventoryItem> item : Items) item->OnCombatStarted();
}

static bool TutorialAllowsDeploying() {
    static const char* const field = "World/Click";
    if (Tutorial::IsDone()) return true;
    if (!Tutorial::CanInvoke(field)) return false;
    // This is more than a question: an allowed click is also reported, so the tutorial can react
    // to it.
    EventsManager::TellSystem(field);
    return true;
}

void CombatInventory::OnControlsEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // The tutorial is asked last on purpose: its check reports the click, so other events and
    // clicks outside a fight must be turned away before it.
    if (eventType != "CONTROLS_ON_WORLD_CLICK" || !IsFought() || !TutorialAllowsDeploying()) return;
    auto battle = Player::Combat();
    // Units may be sent during the warm-up, too, but not while the loading screen still covers the
    // field.
    if (!battle->IsCombat() && (!battle->IsCombatWarmUp() || UISingletonManager::IsLoadingShown())) return;
    const Vector3 position = eventData->Get<Vector3>("position");
    const bool canSend = IsSelected() && SelectedItem()->AnyLeft();
    if (!canSend && CSimulationHacks::IsTutorialAttack1()) SelectFirstAvailable();  // no notice says there what to do
    // An enabled auto-deploy with units to send takes the click even if a card is selected. Once
    // it has nobody left, clicks go to the selected card again.
    if (autoDeploy && autoDeploy->IsEnabled() && autoDeploy->HasAnyToSend())
        autoDeploy->DeployTroops(position);
    else if (IsSelected())
        battle->PublicTouch(position);
}

void CombatInventory::BreakDrag() {
    // The flag is cleared before the pointers are cancelled, and without a drag no pointer is
    // touched.
    if (std::exchange(isDragging, false)) Pointers::CancelAll();
}

// Beside the cards a touch means the field.
void CombatInventory::OnCreated() {
    BaseBehaviour::OnCreated();
    if (!scroll) return;
    // The scroll area itself doesn't take touches, so they reach the field; the panel on its
    // content does, so the cards can be dragged.
    scroll->Object()->Need<engine::TouchPanel>()->SetTouchTarget(false);
    scroll->content->Object()->Need<engine::TouchPanel>();
}
void CombatInventory::OnEnabled() {
    BaseBehaviour::OnEnabled();
    CSimulationEvents::OnCombatPointsChanged.Add(this, &CombatInventory::OnCobmatTokensChanged);
    CSimulationEvents::OnCombatStarted.Add(this, &CombatInventory::OnCombatStarted);
}
void CombatInventory::OnDisabled() {
    BaseBehaviour::OnDisabled();
    CSimulationEvents::OnCombatPointsChanged.RemoveOwner(this);
    CSimulationEvents::OnCombatStarted.RemoveOwner(this);
}
void CombatInventory::OnFrame() {
    // A new press ends the pause after an automatic change of cards, and Combat::OnWorldTouch may
    // deploy again.
    if (Input::PointerDown()) justAutoSwitched = false;
}

// ---- A card --------------------------------------------------------------------------------------------------------

static constexpr float SelectedSize = 1.1f;

static void Grow(CombatInventoryItem& card, float size) {
    // Stops a running animation first, so that a quick select and deselect don't both pull at the
    // size.
    Tweens::Cancel(card.Object());
    Tweens::Scale(card.Object(), size, 0.15f).Easing(engine::Ease::BackOut).Unscaled();
}
void CombatInventoryItem::Select() {
    isSelected = true;
    Grow(*this, SelectedSize);
    if (_unitSelectedOutline) _unitSelectedOutline->SetActive(true);
}
void CombatInventoryItem::Deselect() {
    // DeselectOthers calls this on cards that were never chosen; the exchange lets only a selected
    // one shrink.
    if (!std::exchange(isSelected, false)) return;
    Grow(*this, 1);
    if (_unitSelectedOutline) _unitSelectedOutline->SetActive(false);
}
void CombatInventoryItem::ShowUsable(bool usable) {
    if (_uiGrayScale) _uiGrayScale->SetGrayscale(!usable);
    if (_unitIcon) _unitIcon->SetActiveMaxLevelBadge(usable);
    // A card that can't be used loses its highlight, but currentSelectedItem of the bar isn't
    // changed here.
    if (!usable) Deselect();
}

void CombatInventoryItem::SetElementId(const std::string& id) {
    // Button and tutorial target get the same id, so the tutorial can point at the card by a name
    // such as Combat/Select/Soldier/12.
    if (auto button = Object()->GetBelow<UIGameButton>(true)) button->elementId = id;
    if (auto target = Get<TutorialTarget>()) target->RegisterWithId(id);
}

void CombatInventoryItem::OnTap() {
    if (!IsReplay() && IsFought()) CombatInventory::Current()->OnSelectItem(this);
}

void CombatInventoryItem::OnUnitUsed(MiniCharInfo info) {
    // Each enabled card hears of every used unit and picks out its own by id, level and donation.
    // With cards for one kind at levels 3 and 4, a used unit of level 4 lowers only the second.
    if (iData && info == MiniCharInfo(iData->id, iData->level, iData->isDonated)) UpdateAfterUsage();
}

void CombatInventoryItem::OnEnabled() {
    BaseBehaviour::OnEnabled();
    CSimulationEvents::OnUnitUsed.Add(this, &CombatInventoryItem::OnUnitUsed);
}
void CombatInventoryItem::OnDisabled() {
    BaseBehaviour::OnDisabled();
    CSimulationEvents::OnUnitUsed.Remove(this, &CombatInventoryItem::OnUnitUsed);
}

void CombatInventoryItem::OnDragPotential(PointerEvent& event) {
    // The card receives the pointer before the scroll view does, so each stage of a drag has to be
    // handed on.
    if (auto bar = Object()->GetAbove<CombatInventory>(); bar->scroll) bar->scroll->OnDragPotential(event);
}
// A finger that goes sideways moves the cards.
void CombatInventoryItem::OnDragBegin(PointerEvent& event) {
    auto bar = Object()->GetAbove<CombatInventory>();
    _initialDragPosition = event.position;
    scrolls_ = false;
    bar->isDragging = true;
    if (bar->scroll) bar->scroll->OnDragBegin(event);
}
void CombatInventoryItem::OnDrag(PointerEvent& event) {
    const Vector2 way = event.position - _initialDragPosition;
    const float aside = std::abs(way.x), up = std::abs(way.y);
    // Measured from the start of the drag: 15 aside and 5 up scrolls, 15 aside and 25 up doesn't.
    // Once set, the flag holds until the next drag, so a finger that strays upwards later keeps
    // moving the cards.
    scrolls_ |= aside > 10 && up < 20 && up < aside;
    auto bar = Object()->GetAbove<CombatInventory>();
    if (scrolls_ && bar->scroll) bar->scroll->OnDrag(event);
}
void CombatInventoryItem::OnDragEnd(PointerEvent& event) {
    auto bar = Object()->GetAbove<CombatInventory>();
    bar->isDragging = false;
    // Passed on even if the cards never moved, because the scroll view was told of the beginning
    // in any case.
    if (bar->scroll) bar->scroll->OnDragEnd(event);
}

// ---- Units of one kind ---------------------------------------------------------------------------------------------

void CombatInventorySquad::SetUnit(const Shared<Stack>& unit) {
    iData = unit;
    unitData = Database::Characters()->GetCharacterData(unit->id);
    SetElementId(Format("Combat/Select/Soldier/{0}", unit->id));
    // The card counts down on this copy; UpdateAfterUsage doesn't change the stack's own number.
    availableUnits = unit->UnitsReadyToCombat;
    UnitAmountText->SetText(Format("x{0}", availableUnits));
    _unitIcon->Init(unitData, true, unit->level);
    HandleState();
}

int CombatInventorySquad::TotalFighterUnits() const {
    // Healcopters don't fight, so they count as 0 here, as they do for the family's troops.
    return iData->id == int(CharacterType::Healcopter) ? 0 : iData->UnitsReadyToCombat;
}

void CombatInventorySquad::Select() {
    CombatInventoryItem::Select();
    // Plays whichever of the two phrases the unit has; a missing one is skipped.
    for (SpeechId id : {SpeechId::audioPhraseSelectCombat, SpeechId::audioArtillerySelect})
        if (auto speech = unitData->GetSpeech(id)) speech->Play(Object());
    EventsManager::TellGame(Format("Combat/Select/Soldier/{0}", iData->id));
}

void CombatInventorySquad::UpdateAfterUsage() {
    // Runs once for each used unit. A card with x2 goes to x1 and returns below; the next unit
    // brings x0, greys the card out and may show the warning. The lower bound keeps a surplus
    // report from making the count negative.
    availableUnits = std::max(availableUnits - 1, 0);
    UnitAmountText->SetText(Format("x{0}", availableUnits));
    EventsManager::TellGame(Format("Combat/Deploy/Soldier/{0}", iData->id));
    Player::Combat()->LogUse(unitData->IsMachineryUnit() ? "MachineryUsed" : "SoldierUsed");
    if (iData->isSynced) OnUnitDeployed.Raise(iData);
    if (availableUnits > 0) return;
    // During the tutorial an empty card isn't marked as dead.
    isDead = Tutorial::IsDone();
    HandleState();
    Object()->GetAbove<CombatInventory>()->ShowWarningMessageWhenNoUnits(this, true);
}

void CombatInventorySquad::HandleState() { ShowUsable(!IsDead() && AnyLeft()); }

// ---- The family's troops -------------------------------------------------------------------------------------------

void CombatInventoryGroup::Init(const List<Shared<Stack>>& units) {
    _units = units;
    // Without troops the card is hidden rather than shown with x0. The number includes
    // healcopters: 5 fighters and 2 healcopters show x7, while TotalFighterUnits gives 5.
    Object()->SetActive(!units.Empty());
    int amount = 0;
    for (auto& stack : units) amount += stack->UnitsReadyToCombat;
    UnitAmountText->SetText(Format("x{0}", amount));
    if (auto family = Player::Family(); family && Player::hasFamily()) _uiFamilyFlag->Show(family->flag);
}
void CombatInventoryGroup::InitFromFamilyHideout() {
    auto hideout = Player::PrimaryWorld()->GetBuilding<FamilyHideout>();
    List<Shared<Stack>> units;
    // Without a hideout, or in a replay, the list stays empty and Init hides the card.
    if (hideout && !IsReplay())
        for (auto& troop : hideout->troops) units.Add(New<Stack>(troop.id, troop.level, troop.amount, true));
    Init(units);
}

int CombatInventoryGroup::TotalFighterUnits() const {
    int amount = 0;
    for (auto& stack : _units)
        if (stack->id != int(CharacterType::Healcopter)) amount += stack->UnitsReadyToCombat;
    return amount;
}

void CombatInventoryGroup::DeployTroops(const Vector3& position) {
    if (!AnyLeft()) return;
    // The place is checked before the card is used up, so after a refusal the player can try
    // another spot.
    List<Vector3> cells = CSimulationWorld::Instance->GetDeployableChunks(position, 3);
    if (cells.Empty()) return Warn("warning_battleDeployNope");
    // The card is marked before the routine starts, because the sending itself is spread over
    // time.
    OnGroupUsed();
    StartRoutine(DeployAll(position, std::move(cells)));
}

// Takes its arguments by value, because the routine goes on after DeployTroops has returned and
// references could then point to nothing.
Routine CombatInventoryGroup::DeployAll(Vector3 position, List<Vector3> cells) {
    auto family = Player::Family();
    CSimulationWorld::Instance->AddFlag(position, family ? family->flag : "");
    // Takes the stacks out of the card at once, so TotalFighterUnits gives 0 from now on, though
    // units are still on their way.
    for (Shared<Stack> stack : std::exchange(_units, {})) {
        for (; stack->UnitsReadyToCombat > 0; stack->UnitsReadyToCombat--) {
            // Checked before each unit, since the battle may end during a wait; the rest then
            // isn't sent.
            if (!IsFought()) co_return;
            const Vector3 cell = cells[Random::Shared().Range(0, cells.Count())];
            CSimulationWorld::Instance->AddDeploy(cell, stack, TeamType::Friendly);
            // The waits add up per unit and per stack: stacks of 4 and 6 take about 0.2 + 0.3 +
            // 0.3 + 0.3 = 1.1 seconds.
            co_await Seconds(0.05);
        }
        co_await Seconds(0.3);
    }
}

void CombatInventoryGroup::OnGroupUsed() {
    // Called by DeployTroops and also by the simulation's event; a second call changes nothing
    // more.
    isDeployed = true;
    UnitAmountText->SetText("x0");
    HandleState();
}
void CombatInventoryGroup::HandleState() { ShowUsable(!isDeployed); }

// Whom the battle didn't get any more stays in the hideout.
void CombatInventoryGroup::OnTroopUsed(MiniCharInfo info) {
    // Reports units one by one as they are used: if the battle ends after 7 of 10, listeners hear
    // of 7.
    if (info.donated) OnUnitDeployed.Raise(New<Stack>(info.id, info.level, 1, true));
}

void CombatInventoryGroup::OnEnabled() {
    // Calls BaseBehaviour and not CombatInventoryItem, so this card doesn't subscribe the check
    // against a single stack and hears of its mixed troops through OnTroopUsed instead.
    BaseBehaviour::OnEnabled();
    CSimulationEvents::OnGroupUsed.Add(this, &CombatInventoryGroup::OnGroupUsed);
    CSimulationEvents::OnUnitUsed.Add(this, &CombatInventoryGroup::OnTroopUsed);
}
void CombatInventoryGroup::OnDisabled() {
    BaseBehaviour::OnDisabled();
    // Removes just the two handlers that OnEnabled added.
    CSimulationEvents::OnGroupUsed.Remove(this, &CombatInventoryGroup::OnGroupUsed);
    CSimulationEvents::OnUnitUsed.Remove(this, &CombatInventoryGroup::OnTroopUsed);
}

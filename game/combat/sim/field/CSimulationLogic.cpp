/*
 * Runs a battle in fixed steps, from the scenario's buildings to its end. ResetField rebuilds the
 * whole state, after which SimulationStep is repeated while isActive holds: one step at a time
 * through RunNextStep, or in a loop through RunUntilStep and RunAllSteps. Steps below zero are a
 * warm-up in which no object acts, and EnsureCombatStarted ends it. The player's input is queued
 * for a step instead of acting at once. The order of phases, of lists and of random draws shapes
 * the outcome, so changing it changes battles.
 */
#include "game/combat/sim/field/CSimulationLogic.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/math/GameMath.h"

CSimulationLogic::CSimulationLogic(CombatInstance* combat) : combat(combat) {}
CSimulationLogic::~CSimulationLogic() = default;

// ---- Reset

static int StartStep(const WorldSettingsData& settings, bool isRecording) {
    // From -1 the first step only raises the count to 0 and starts combat.
    if (settings.IsAttackMission()) return isRecording ? INT32_MIN : -1;  // It waits for the first deployment.
    if (CSimulationHacks::IsTutorialDefense()) return 0;
    // At 50 steps a second these are warm-ups of 5 and 20 seconds.
    return settings.isBattleReplay || settings.isReplay || settings.isDefense ? -250 : -1000;
}

void CSimulationLogic::ResetField() {
    const CSimulationScenario& scenario = *combat->Scenario;
    const WorldSettingsData& settings = combat->Settings();
    _isDefense = settings.isDefense;
    _winCondition = settings.winCondition;

    actionQueue.Clear();
    // _objects owns what lists such as _buildings and _armed only point to, so they have to be
    // emptied together.
    _objects.clear();
    _obstacles.clear();
    _units.clear();
    _buildings.clear();
    _defenders.clear();
    _healers.clear();
    _heroes.clear();
    _packUnits.clear();
    _armed.clear();
    _restUntil.clear();
    _hasAirSweeper = false;
    _effects.clear();
    _pathRequests.clear();
    _targetableBuildings.Clear();
    _targetingWallDictionary.Clear();
    _combatGroups.Clear();
    headquarters = nullptr;

    _mapSize = scenario.MapSize();
    _hash = {};
    if (_pathfinding && _pathfinding->Size() == _mapSize)
        _pathfinding->Clear();
    else
        _pathfinding = std::make_unique<PathFinding>(_mapSize);
    // Seeding anew on every reset makes the same scenario draw the same numbers again.
    random = CombatRandom(scenario.other.seed);
    OnFieldInit.Raise();

    flagsDeployed = 0;
    isActive = true;
    isQueueProcessing = false;
    step = StartStep(settings, scenario.IsRecording());
    isWarmup = true;
    _aliveEnemyBuildings = 0;
    *combat->Results = CSimulationResults(combat);

    PlaceBuildings();
    // Needs all buildings in place, since they decide what is enclosed.
    _pathfinding->CalculateEnclosed(int2::zero);

    // The count started from 0 above and holds the total only after PlaceBuildings.
    combat->Results->totalBuildings = _aliveEnemyBuildings;
    combat->Results->SetCurrentBuildings(_aliveEnemyBuildings);
    combat->SetCombatPoints(scenario.other.state ? scenario.other.state->abilityPoints : 0);
    combat->PointMultiplier = 1;

    // Drops whatever placing the buildings left here, but keeps what InitUnits adds next.
    damages.Clear();
    deaths.Clear();
    spawns.Clear();
    InitUnits();
    for (CsBuilding* building : _buildings)
        if (building->stats.CanAttack()) {
            // Only buildings that can attack at the reset get in, and only these count as air
            // sweepers.
            _armed.push_back(building);
            _hasAirSweeper |= building->baseStats.IsAirSweeper();
        }
}

void CSimulationLogic::PlaceBuildings() {
    for (auto& entry : combat->Scenario->GetBuildings()) {
        if (!entry) {
            // A missing building marks the hash and takes no index, so the others stay numbered
            // without gaps.
            _hash.AddError();
            continue;
        }
        CsBuilding* building = entry.get();
        _objects.push_back(std::move(entry));
        combat->Scenario->ApplyVip(*building);
        // Read before the building joins the list, so the index matches its place there, which
        // GetObject relies on.
        building->combatIdx = GetOffsetIdx(static_cast<int>(_buildings.size()), CsGroupType::EnemyBuilding);
        ChangeBuilding(*building, true);
        OnObjectStateChanged.Raise(building, true);
        _buildings.push_back(building);
        // Hashed after ApplyVip and before the spawn hook: the first enters the hash, changes by
        // the second don't.
        _hash.AddRecord(CHashType::BuildingStats, building->baseStats.id, building->GetStatHash());
        _hash.AddRecord(CHashType::BaseStats, building->baseStats.id, building->GetBaseHash());
        if (building->baseStats.id == HeadquartersId) headquarters = building;
        if (auto hook = building->stats.OnSpawn) hook->Execute(*this, *building);
    }
    // Obstacles are only shown. They take no part in the battle.
    for (auto& entry : combat->Scenario->GetObstacles()) {
        // Raised before the move, which leaves the entry empty.
        OnObjectStateChanged.Raise(entry.get(), true);
        _obstacles.push_back(std::move(entry));
    }
    // Without a listener the two sets of cells needn't be gathered.
    if (OnAllBuildingsPlaced.Any())
        OnAllBuildingsPlaced.Raise(_pathfinding->OccupiedChunks(), _pathfinding->RedChunks());
}

// ---- Steps

bool CSimulationLogic::RunNextStep() {
    if (isActive) SimulationStep();
    return isActive;
}

// Without a player nobody ends the long wait of an attack mission.
void CSimulationLogic::ResetForRun() {
    ResetField();
    if (step == INT32_MIN) step = -1;
}

// Runs the steps up to and including lastStep: for 10 it stops with step at 11 and gives true.
// False means the battle ended by then.
bool CSimulationLogic::RunUntilStep(int lastStep) {
    ResetForRun();
    while (isActive) {
        if (lastStep < step) return true;
        SimulationStep();
    }
    return false;
}

void CSimulationLogic::RunAllSteps() {
    ResetForRun();
    while (isActive) SimulationStep();
}

// Works once per reset. A deployment during the warm-up cuts it short by lifting step to 0, even
// from INT32_MIN.
void CSimulationLogic::EnsureCombatStarted() {
    if (!isWarmup) return;
    isWarmup = false;
    step = std::max(step, 0);
    combat->StartCombat();
}

void CSimulationLogic::SimulationStep() {
    if (step >= 0) {
        EnsureCombatStarted();  // The tutorial's defence has no warm-up that could end.
        // A path asked for in this phase is found further down in the same step, and walked from
        // the next one on.
        CalculateUnitsStep();
        CalculateHealerStep();
        CalculateDefendersStep();
        CalculateBuildingsStep();
        CalculateCombatGroupStep();
        CalculateBuffsStep();
        isQueueProcessing = true;
        CalculateQueueStep();
        CalculatePathSearchStep();
        CalculateHeroSkillStep();
    }
    // Listeners get the step just done, before the count moves on.
    OnStepReached.Raise(step);
    if (++step == 0) EnsureCombatStarted();
    isQueueProcessing = false;
    if (!CalculateEndCondition()) combat->FinishCombat();
}

// Units, defenders, healers, then buildings, each in list order: that is the order of the buff phase.
void CSimulationLogic::OnEffectAdded(CsObject& object) {
    // Indexed by group. A building, group 1 at position 5, has the index GroupOffset + 5 and is
    // sorted under 3 * GroupOffset + 5, behind the healers.
    constexpr int Phase[] = {0, 3, 1, 2};
    int group = object.combatIdx / GroupOffset;
    std::pair<int, CsObject*> entry(object.combatIdx + (Phase[group] - group) * GroupOffset, &object);
    auto place = std::lower_bound(_effects.begin(), _effects.end(), entry);
    // An object already listed is found at its own place and not added twice.
    if (place == _effects.end() || place->second != &object) _effects.insert(place, entry);
}

void CSimulationLogic::CalculateBuffsStep() {
    // Objects may join while the phase runs; those further on still get their turn.
    for (int last = -1;;) {
        // Searched anew by key each time, because additions and removals make iterators invalid.
        // One that joins before the current place waits for the next step.
        auto next = std::find_if(_effects.begin(), _effects.end(), [last](auto& entry) { return entry.first > last; });
        if (next == _effects.end()) return;
        // A copy, which stays good when the list changes during the object's turn.
        auto [place, object] = *next;
        last = place;
        // Objects without effects leave only here, on their next turn.
        if (object->buffs.Empty() && object->modifiers.Empty()) {
            _effects.erase(next);
            continue;
        }
        CalculateCommonStep(*object);
        object->CalculateBuffs();
    }
}

void CSimulationLogic::CalculateQueueStep() {
    if (!combat->Scenario->Actions(step).Empty()) {
        auto actions = combat->Scenario->Actions(step);  // A copy: what they do may record more.
        for (auto& action : actions) action->Execute(*this);
    }
    // Comes after the scenario's own actions for the same step.
    actionQueue.RunStep(step, [this](CSAction::BaseAction& action) { action.Execute(*this); });
}

bool CSimulationLogic::CanEndByTime() const { return !CSimulationHacks::IsTutorialAttack1(); }

// Whether the battle goes on.
bool CSimulationLogic::CalculateEndCondition() {
    // The step has already been raised: with a lastStep of 100 the battle ends after running step
    // 99.
    bool isTimeUp = step >= combat->Scenario->other.lastStep && CanEndByTime();
    if (_winCondition == CombatWinCondition::HeadquartersRush) {
        // Comes before the look at the headquarters, so if both happen in one step the defence has
        // won.
        if (isTimeUp || _aliveAllyUnits < 1) {
            combat->Results->wonDefenseMission = true;
            return false;
        }
        if (!headquarters || headquarters->IsAlive()) return true;
        combat->Results->wonDefenseMission = false;
        return false;
    }
    // The last hidden buildings become targets instead of the battle ending with them standing.
    auto isHidden = [](CsBuilding* building) { return building->stats.isHidden; };
    // The test for empty is needed: all_of is true for an empty list, and the battle would then
    // never end here.
    if (!_targetableBuildings.Empty() &&
        std::all_of(_targetableBuildings.begin(), _targetableBuildings.end(), isHidden)) {
        for (CsBuilding* building : _targetableBuildings) CSAction::TriggerHidden(building).Execute(*this);
        return true;
    }
    return _aliveEnemyBuildings > 0 && !isTimeUp && _aliveAllyUnits > 0;
}

// ---- The player's input

int2 CSimulationLogic::ClampToMap(int2 pos) const { return math::clamp(pos, int2::zero, (_mapSize - 1) * 100); }

// Refuses a closed battle or red zone before the warm-up is ended or a unit is spent, so such a
// try costs nothing.
bool CSimulationLogic::AddDeploy(int2 pos, const Shared<UnitRecruitmentCombatContainer>& container, TeamType team,
                                 int delay) {
    if (!isActive) return false;
    pos = ClampToMap(pos);
    if (IsRedZone(pos)) {
        CSimulationEvents::OnWarning.Raise(CsWarningType::RedZone);
        return false;
    }
    // Has to come before step is read below, which may still be INT32_MIN while an attack waits.
    EnsureCombatStarted();
    Shared<CSAction::RecordableAction> action;
    if (As<HeroInstanceInfo>(container)) {
        Shared<HeroInstanceInfo> hero;
        if (!UseAttackerHero(container->id, hero)) return false;
        action = New<CSAction::SpawnHero>(container->id, pos, team, hero);
    } else {
        if (!UseAttackerUnit(container->id, container->level, container->isDonated)) return false;
        action = New<CSAction::SpawnUnit>(container->id, container->level, pos, team, container->isDonated, true);
    }
    combat->Scenario->AddToQueue(step + delay, action);
    CSimulationEvents::OnUnitUsed.Raise({container->id, container->level, container->isDonated});
    return true;
}

bool CSimulationLogic::AddAbility(int2 pos, CsHero& hero) {
    // Names the hero by index, not by pointer, and acts three steps later, 0.06 seconds.
    combat->Scenario->AddToQueue(step + 3, New<CSAction::UseHeroAbility>(ClampToMap(pos), hero.combatIdx));
    return true;
}

bool CSimulationLogic::AddPassiveAbility(int2 pos, CsHero& hero) {
    // Goes to the battle's own queue, unlike the ability above, which goes to the scenario's.
    AddToQueue(step + 3, CSAction::UsePassiveHeroAbility(ClampToMap(pos), hero.combatIdx));
    return true;
}

// Level and donation are part of the key, so donated units are counted apart from the player's
// own.
bool CSimulationLogic::UseAttackerUnit(int id, int level, bool isDonated) {
    int* count = attackerUnits.Find(MiniCharInfo(id, level, isDonated));
    if (!count || *count <= 0) return false;
    --*count;
    return true;
}

bool CSimulationLogic::UseAttackerHero(int id, Shared<HeroInstanceInfo>& info) {
    // Fetched before the removal takes the entry away. A hero can be deployed once; a second try
    // gives false.
    info = attackerHeroes.Get(id);
    return attackerHeroes.Remove(id);
}

// Recorded positions come from outside, so what lies off the map counts as its edge, where it would be placed.
bool CSimulationLogic::IsRedZone(int2 pos) { return _pathfinding->IsRedZone(ClampToMap(pos) / 100); }
bool CSimulationLogic::IsWalkableChunk(int2 cell) { return !GetBlockingBuildingAt(cell); }

List<int2> CSimulationLogic::GetDeployableChunks(int2 pos, int radius) const {
    return _pathfinding->GetFreeChunksInRadius(pos, radius);
}

// The field's first axis runs against the scene's z, its second along the scene's x.
int2 CSimulationLogic::GetSorvikPos(float x, float z) const {
    float width = static_cast<float>(_mapSize.x), height = static_cast<float>(_mapSize.y);
    // The scene's origin is the middle of the map: with 50 by 50 cells, x = 1 and z = 2 give 2300,
    // 2600.
    return {ToInt((width * 0.5f - z) * 100), ToInt((height * 0.5f + x) * 100)};
}

// ---- Queries

CsObject* CSimulationLogic::GetObject(int idx) {
    // An index carries both group and position. Negative ones, unknown groups and positions past
    // the end give null.
    if (idx < 0) return nullptr;
    auto at = [idx](auto& group) -> CsObject* {
        auto position = static_cast<size_t>(GetCollectionIdx(idx));
        return position < group.size() ? group[position] : nullptr;
    };
    switch (ObjectGroupType(idx)) {
        case CsGroupType::AllyUnit:
            return at(_units);
        case CsGroupType::EnemyBuilding:
            return at(_buildings);
        case CsGroupType::EnemyUnit:
            return at(_defenders);
        case CsGroupType::AllyHealer:
            return at(_healers);
        default:
            return nullptr;
    }
}

// A new list, units first and healers after them; changing it doesn't touch the battle's own
// lists.
List<CsUnit*> CSimulationLogic::Units() const {
    List<CsUnit*> all(_units.begin(), _units.end());
    all.AddRange(_healers);
    return all;
}

List<CsUnit*> CSimulationLogic::GetUnits(TeamType team) const {
    return team == TeamType::Friendly ? Units() : List<CsUnit*>(_defenders.begin(), _defenders.end());
}

CsBuilding* CSimulationLogic::GetBuilding(const std::function<bool(CsBuilding&)>& test) const {
    for (CsBuilding* building : _buildings)
        if (test(*building)) return building;
    return nullptr;
}

CSimulationResults* CSimulationLogic::Results() { return combat ? combat->Results.Get() : nullptr; }

// All or nothing: with too few points none are taken.
bool CSimulationLogic::FieldRemoveAbilityPoints(int amount) {
    if (combat->CombatPoints() < amount) return false;
    combat->SetCombatPoints(combat->CombatPoints() - amount);
    return true;
}

void CSimulationLogic::FieldAddVisual(int delay, const CSDraw::Base& data) {
    if (isActive) OnDrawActionAdded.Raise(step + delay, data);
}

std::array<int, 5> CSimulationLogic::ResultHash() const {
    auto squash = [](auto& group) {
        int sum = 0;
        // A sum doesn't depend on the order within a group, but each group keeps its own number,
        // and the final step comes first.
        for (CsObject* object : group) sum += object->GetResultHash();
        return CombatHashing::SquashEndState(sum);
    };
    return {step, squash(_units), squash(_buildings), squash(_defenders), squash(_healers)};
}

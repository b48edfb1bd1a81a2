/*
 * Keeps the clock of a battle in fixed steps, with the objects that take part and the work put off
 * to a later step. Initialize starts or ends a battle and sets the clock back to 0; each fixed
 * tick then moves it on by one and runs what is due.
 */
#include "game/combat/flow/deploy/CombatScenario.h"

#include "game/characters/scene/Hero.h"
#include "game/combat/flow/deploy/CombatDefense.h"
#include "game/core/hub/Game.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/grid/World.h"

ENUM(CombatScenario::State, Combat, Replay, None, Defense)
FIELDS(CombatScenario)

Ptr<CombatDefense> CombatScenario::combatDefense() {
    if (!_combatDefense) _combatDefense = Get<CombatDefense>();
    return _combatDefense;
}

void CombatScenario::Initialize(State state) {
    // Goes through a copy, so that an actor may change the list while it is told of the end. This
    // must come before the lists are cleared.
    if (state == State::None)
        for (auto& actor : List(_actors))
            if (actor) As<ICombatRecordable>(actor)->CombatEnded();
    _activeState = state;
    _currentStep = 0;
    _actors.Clear();
    _characters.Clear();
    _actionQueue.Clear();
    auto world = Velmo::Game::Instance->ActiveWorld();
    if (state == State::None || !world) return;
    for (auto* defence : world->GetBuildings<DefenseBuilding>()) _actors.Add(defence);
    for (auto* altar : world->GetBuildings<HeroPedestal>())
        if (Ptr<Hero> hero = altar->placedHero) {
            AddActor(hero);
            AddCharacter(hero);
        }
}

void CombatScenario::AddActor(Ptr<ICombatRecordable> actor) {
    if (_activeState != State::None) _actors.Add(As<Component>(actor));
    actor->CombatStart();
}
void CombatScenario::AddCharacter(Ptr<Character> character) {
    if (_activeState != State::None) _characters.Add(character);
}

void CombatScenario::AddAction(std::function<void()> action, int step) {
    // A step already reached runs at once, inside the caller: at step 5 an action for step 5
    // doesn't wait for a tick.
    if (_currentStep >= step) return action();
    _actionQueue.Add({step, std::move(action)});
}

Routine CombatScenario::WaitForCombatSeconds(float delay) {
    // With steps of 0.02 s, a delay of 0.5 s makes 25 steps.
    const int last = _currentStep + RoundHalfEven(delay / Time::FixedStep);
    while (_currentStep < last) co_await NextFixedTick();
}

void CombatScenario::OnFixedTick() {
    _currentStep++;
    if (_actionQueue.Empty()) return;
    List<MyTuple> due;
    for (auto& action : _actionQueue)
        if (action.Item1 <= _currentStep) due.Add(action);
    // Due actions leave the queue before they run, since one of them may call AddAction and change
    // it. They run in the order they were added, not sorted by step.
    _actionQueue.RemoveAll([this](auto& action) { return action.Item1 <= _currentStep; });
    for (auto& action : due) Guard("a later step of a battle", action.Item2);
}

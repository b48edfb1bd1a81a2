#pragma once
#include "game/Game.h"

class Character;
class CombatDefense;

// An object that takes part in a battle of the scene.
class ICombatRecordable {
public:
    virtual ~ICombatRecordable() = default;
    virtual void CombatStart() = 0;
    virtual void CombatEnded() = 0;
};

struct MyTuple {
    int Item1 = 0;  // the step
    std::function<void()> Item2;
};

// What happens later in a battle between objects of the scene, by fixed steps.
class CombatScenario : public Component {
public:
    enum class State { Combat = 0, Replay = 1, None = 2, Defense = 3 };
    int _currentStep = 0;
    List<Ref<Component>> _actors;  // each an `ICombatRecordable`
    List<Ref<Character>> _characters;
    State _activeState = State::None;
    List<MyTuple> _actionQueue;
    Ref<CombatDefense> _combatDefense;

    int CurrentStep() const { return _currentStep; }
    State CurrentState() const { return _activeState; }
    Ptr<CombatDefense> combatDefense();
    void Initialize(State state);
    void AddActor(Ptr<ICombatRecordable> actor);
    void AddFutureActor(Ptr<ICombatRecordable> actor) { AddActor(actor); }
    void AddCharacter(Ptr<Character> character);
    void RemoveCharacter(Ptr<Character> character) {}
    void AddAction(std::function<void()> action, int step);
    Routine WaitForCombatSeconds(float delay);

    void OnFixedTick() override;
};

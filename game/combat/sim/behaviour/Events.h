/*
 * Ties moments such as an attack, a death, a cast ability or a hit to what they set off. Hooks
 * derived from `SourceBase` are fired with or without a target and pass the objects on to an
 * action, while the spawning hooks and the abilities also keep state between calls, so one
 * instance belongs to one object. Damage hooks instead get the value of a hit and return one, and
 * may hold a pool that hits wear down.
 */
#pragma once
#include "game/combat/sim/behaviour/Actions.h"
#include "game/combat/sim/behaviour/Buffs.h"
#include "game/combat/sim/records/ResourceTypes.h"

class CsObjShield;

// The hooks on an object's stats. Most build a fresh action of a fixed kind for every firing, bind it to the object
// that fired and its target, and execute it.
namespace CSEvent {

class SourceBase {
public:
    virtual ~SourceBase() = default;
    virtual void Execute(ICombatField& field, CsObject& source) = 0;
    // Does nothing by default, so a hook that has no use for the target has to override this and
    // forward to the other overload, as `BarracksSpawn` does.
    virtual void Execute(ICombatField& field, CsObject& source, CsObject* target) {}

    // As `BaseAction::GetRandomPos`, but it leaves another verification record.
    static int2 GetRandomPos(ICombatField& field, int radius);
};

template <class... Actions>
class Source;

template <class Action>
class Source<Action> : public SourceBase {
public:
    void Execute(ICombatField& field, CsObject& source) override { Run(field, source, nullptr); }
    void Execute(ICombatField& field, CsObject& source, CsObject* target) override { Run(field, source, target); }

private:
    void Run(ICombatField& field, CsObject& source, CsObject* target) {
        // A new action for each firing keeps the fields of one run out of the next. It is gone
        // when this returns, so later work must not point back to it.
        Action action;
        action.SetSource(&source);
        action.SetTarget(target);
        action.Execute(field);
    }
};

template <class First, class Second>
class Source<First, Second> : public SourceBase {
public:
    void Execute(ICombatField& field, CsObject& source) override {
        Source<First>().Execute(field, source);
        Source<Second>().Execute(field, source);
    }
};

// The target is fixed when the hook is made.
template <class Action>
class SourceTarget : public SourceBase {
public:
    // Not owned; it has to live as long as the hook can still fire.
    CsObject* target;

    explicit SourceTarget(CsObject* target) : target(target) {}
    void Execute(ICombatField& field, CsObject& source) override {
        Action action;
        action.SetSource(&source);
        action.SetTarget(target);
        action.Execute(field);
    }
    void Execute(ICombatField& field, CsObject& source, CsObject*) override { Execute(field, source); }
};

// The action takes two numbers through `SetParams(a, b)`.
template <class Action>
class SourceWithParams : public SourceBase {
public:
    int param1;
    int param2;

    SourceWithParams(int param1, int param2) : param1(param1), param2(param2) {}
    void Execute(ICombatField& field, CsObject& source) override { Execute(field, source, nullptr); }
    void Execute(ICombatField& field, CsObject& source, CsObject* target) override {
        Action action;
        action.SetSource(&source);
        action.SetParams(param1, param2);
        action.SetTarget(target);
        action.Execute(field);
    }
};

class BuffCurrentTarget : public SourceBase {
public:
    BuffFactory factory;

    explicit BuffCurrentTarget(BuffFactory factory) : factory(std::move(factory)) {}
    void Execute(ICombatField& field, CsObject& source) override;
    void Execute(ICombatField& field, CsObject& source, CsObject* target) override;
};

// The cap limits the living units of this hook, not the total sent: with a cap of 3 and an amount
// of 2, the first firing sends two, the second one and the third none, until a death frees a
// place.
class BarracksSpawn : public SourceBase {
public:
    BarracksSpawn(int spawnCap, int spawnAmount) : _spawnCap(spawnCap), _spawnAmount(spawnAmount) {}
    void Execute(ICombatField& field, CsObject& source) override;
    void Execute(ICombatField& field, CsObject& source, CsObject*) override { Execute(field, source); }

private:
    int _spawnCap;
    int _spawnAmount;
    List<CsObject*> _spawnedUnits;
};

// The troop list is used up from its end, one unit a firing: one 9000 followed by two 9002 come
// out as 9002, 9002, 9000, and then nobody.
class HideoutUnitSpawn : public SourceBase {
public:
    explicit HideoutUnitSpawn(List<CharacterInfo> troops) : _troops(std::move(troops)) {}
    void Execute(ICombatField& field, CsObject& source) override;
    void Execute(ICombatField& field, CsObject& source, CsObject*) override { Execute(field, source); }

private:
    List<CharacterInfo> _troops;
};

// Gives a unit two boosts (kinds of `CSAction::BoostBase`) for the same time.
template <class First, class Second>
class DeployBoost : public SourceBase {
public:
    int value1;
    int value2;
    int duration;

    DeployBoost(int value1, int value2, int duration) : value1(value1), value2(value2), duration(duration) {}
    void Execute(ICombatField& field, CsObject& source) override {
        Boost<First>(field, source, value1);
        Boost<Second>(field, source, value2);
    }

private:
    template <class Action>
    void Boost(ICombatField& field, CsObject& source, int value) const {
        Action boost;
        boost.value = value;
        boost.duration = duration;
        boost.SetSource(&source);
        boost.Execute(field);
    }
};

// The ability of a hero, active or passive.
class AbilityBase {
public:
    virtual ~AbilityBase() = default;
    virtual void Execute(ICombatField& field, CsObject& source, int2 pos) = 0;
};

template <class Action>
class Ability : public AbilityBase {
public:
    int activationTimes = 0;

    void Execute(ICombatField& field, CsObject& source, int2 pos) override {
        Action action;
        action.SetSource(&source);
        action.SetTargetPoint(pos);
        // The count from before this use, so the first activation passes 0 and the second 1.
        action.SetActivationTimes(activationTimes);
        action.Execute(field);
        ++activationTimes;
    }
};

// Damage hooks may change each hit on the object that carries them; `source` may be none.
class OnDamageBase {
public:
    int id = 0;

    virtual ~OnDamageBase() = default;
    virtual int Modify(ICombatField& field, CsObject& target, CsObject* source, int value) = 0;
    // `SetOnDamage` asks this to decide whether the hook also switches the push state of a unit.
    virtual bool IsShieldDome() const { return false; }
};

// The dome takes a whole hit even with fewer points left: at 30 points it swallows a hit of 100,
// and the next 100 reaches the carrier in full. `CSModifier::Shield` passes the excess on instead.
class OnDamageShield : public OnDamageBase {
public:
    Shared<CsObjShield> shield;

    explicit OnDamageShield(Shared<CsObjShield> shield) : shield(std::move(shield)) {}
    int Modify(ICombatField& field, CsObject& target, CsObject* source, int value) override;
    bool IsShieldDome() const override { return true; }
};

// Each hit steals its share of a building's store plus one unit.
class OnDamageStealResource : public OnDamageBase {
public:
    // One event for each thread, shared by the instances there, so battles on separate threads
    // don't hear each other.
    static inline thread_local Event<int64_t, ResourceType> OnStolen;

    int64_t startingCapacity;
    // Falls from `startingCapacity` towards 0. A hit of 100 on a building with 500 health and 1000
    // in store takes 100 * 1000 / 500 + 1 = 201 and leaves 799; a hit never takes more than is
    // left.
    int64_t left;

    OnDamageStealResource(int64_t startingCapacity, ResourceType type)
        : startingCapacity(startingCapacity), left(startingCapacity), resource(type) {}
    ResourceType type() const { return resource; }
    int64_t ResourceStolen() const { return startingCapacity - left; }
    int Modify(ICombatField& field, CsObject& target, CsObject* source, int value) override;

private:
    ResourceType resource;
};

}  // namespace CSEvent

namespace CSAction {

class RefreshCapacity : public SourceAction {  // Shows a storage's fill level.
public:
    int capacity = 0;
    ResourceType resource = ResourceType::Cash;

    // Has the shape that `SourceWithParams` calls. The cast isn't checked, so `b` must be the
    // number of a `ResourceType`.
    void SetParams(int a, int b) {
        capacity = a;
        resource = static_cast<ResourceType>(b);
    }
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction

#pragma once
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/records/Teams.h"

// An action is one piece of behaviour that the field runs now or some steps later. It is a value: written on the spot,
// copied into the queue when it is put off (`field.FieldAddAction(delay, CSAction::SetRoot(unit, false))`), and gone
// after it ran. It names its objects by plain pointers, which stay valid for the whole battle, dead or alive.
namespace CSAction {

class BaseAction {
public:
    virtual ~BaseAction() = default;
    virtual void SetSource(CsObject* source) {}
    virtual void SetTarget(CsObject* target) {}
    virtual void Execute(ICombatField& field) = 0;

    // Both components from -radius up to, but never, radius.
    static int2 GetRandomPos(ICombatField& field, int radius);
};

class SourceAction : public BaseAction {
public:
    CsObject* source = nullptr;

    SourceAction() = default;
    explicit SourceAction(CsObject* source) : source(source) {}
    void SetSource(CsObject* value) override { source = value; }
};

class SourceTargetAction : public SourceAction {
public:
    CsObject* target = nullptr;

    SourceTargetAction() = default;
    SourceTargetAction(CsObject* source, CsObject* target) : SourceAction(source), target(target) {}
    void SetTarget(CsObject* value) override { target = value; }
};

// The plain attack of everything without an attack hook, and the ground of most other attacks.
class AttackBase : public SourceTargetAction {
public:
    using SourceTargetAction::SourceTargetAction;
    int AttackDelay() const { return source->baseStats.attackAnimationDelay; }
    int ProjectileDelay() const { return source->baseStats.projectileTravelTime; }
    void Animate(ICombatField& field);
    void Execute(ICombatField& field) override;
};

// Hits only while its source lives.
class InstantAttack : public SourceAction {
public:
    CsObject* target = nullptr;
    int damage = 0;
    int radius = 0;
    DamageInfo info;

    InstantAttack() = default;
    InstantAttack(CsObject* source, CsObject* target, int damage, int radius, DamageInfo info = {})
        : SourceAction(source), target(target), damage(damage), radius(radius), info(info) {}
    void SetTarget(CsObject* value) override { target = value; }
    void Execute(ICombatField& field) override;
};

class Damage : public SourceTargetAction {
public:
    int damage = 0;
    int radius = 0;

    Damage() = default;
    Damage(CsObject* source, CsObject* target, int damage, int radius)
        : SourceTargetAction(source, target), damage(damage), radius(radius) {}
    void Execute(ICombatField& field) override;
};

class AreaDamage : public SourceAction {
public:
    int2 position;
    int damage = 0;
    int range = 0;
    DamageInfo tempInfo;
    bool ignoreAttackType = false;

    AreaDamage() = default;
    AreaDamage(CsObject* source, int2 position, int damage, int range, DamageInfo info = {},
               bool ignoreAttackType = false)
        : SourceAction(source),
          position(position),
          damage(damage),
          range(range),
          tempInfo(info),
          ignoreAttackType(ignoreAttackType) {}
    void Execute(ICombatField& field) override;
};

class MultipliedDamage : public SourceTargetAction {
public:
    int damage = 0;
    CsObjectType type = CsObjectType::Empty;
    float multiplier = 0;

    MultipliedDamage() = default;
    MultipliedDamage(CsObject* source, CsObject* target, int damage, CsObjectType type, float multiplier)
        : SourceTargetAction(source, target), damage(damage), type(type), multiplier(multiplier) {}
    void Execute(ICombatField& field) override;
};

// Shows a hidden building and makes it an ordinary target; `TriggerHidden` and `AreaTargetAction` both do it.
void RevealHidden(ICombatField& field, CsObject& building);

// Runs one action with each object of the area as its source. The action must not keep state between two objects.
template <class Action>
class AreaAction : public BaseAction {
public:
    Action action;
    int2 pos;
    int radius = 0;
    TeamType team = TeamType::Friendly;

    AreaAction(Action action, int2 pos, int radius, TeamType team)
        : action(std::move(action)), pos(pos), radius(radius), team(team) {}
    void Execute(ICombatField& field) override {
        for (CsObject* object : field.GetAliveObjectsInRange(pos, radius, team, false, 0)) {
            action.SetSource(object);
            action.Execute(field);
        }
    }
};

// The same with each object as the target; a hidden one is revealed first.
template <class Action>
class AreaTargetAction : public BaseAction {
public:
    Action action;
    int2 pos;
    int radius = 0;
    TeamType team = TeamType::Friendly;
    bool includeUntargetable = false;

    AreaTargetAction(Action action, int2 pos, int radius, TeamType team, bool includeUntargetable)
        : action(std::move(action)), pos(pos), radius(radius), team(team), includeUntargetable(includeUntargetable) {}
    void Execute(ICombatField& field) override {
        for (CsObject* object : field.GetAliveObjectsInRange(pos, radius, team, includeUntargetable, 0)) {
            if (object->stats.isHidden) RevealHidden(field, *object);
            action.SetTarget(object);
            action.Execute(field);
        }
    }
};

class DelayedCall : public BaseAction {
public:
    std::function<void(ICombatField&)> action;

    explicit DelayedCall(std::function<void(ICombatField&)> action) : action(std::move(action)) {}
    void Execute(ICombatField& field) override {
        if (action) action(field);
    }
};

class EventAbilityReady : public BaseAction {
public:
    int unitId = 0;
    static inline thread_local Event<int> OnExecute;

    explicit EventAbilityReady(int unitId) : unitId(unitId) {}
    void Execute(ICombatField& field) override { OnExecute.Raise(unitId); }
};

class EventAbilityUsed : public BaseAction {
public:
    static inline thread_local Event<> OnExecute;

    void Execute(ICombatField& field) override { OnExecute.Raise(); }
};

}  // namespace CSAction

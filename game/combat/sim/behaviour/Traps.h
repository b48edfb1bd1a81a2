/*
 * Declares the actions that run when a trap or a reacting building is set off, and those that
 * carry its effect on. They share one form: an object holds its source, in some cases a target and
 * a few numbers, and `Execute` plays it out against the field. For traps the work is split in two:
 * `TriggerTrap::Execute` handles the triggering, and `Explode`, which the subclasses supply,
 * delivers the effect after a delay. Smaller actions such as `AreaShock`, `Shock` and
 * `AirSweeperChecker` stand for single stages of an effect. Object pointers are borrowed, so the
 * objects must outlive any action that still waits.
 */
#pragma once
#include "game/combat/sim/behaviour/Actions.h"

// Traps, triggered defences and explosions. The first attack of such a building triggers it; the source of the action
// is the building, the target the enemy that set it off.
namespace CSAction {

class TriggerTrap : public SourceTargetAction {
public:
    using SourceTargetAction::SourceTargetAction;
    // Left pure, so `TriggerTrap` cannot be created itself and each concrete trap has to say what
    // its blast does.
    virtual void Explode(ICombatField& field, int delay) = 0;
    void Execute(ICombatField& field) override;
};

class TriggerTrapExplode : public TriggerTrap {
public:
    using TriggerTrap::TriggerTrap;
    void Explode(ICombatField& field, int delay) override;
};

class TriggerTrapFollow : public TriggerTrap {
public:
    using TriggerTrap::TriggerTrap;
    void Explode(ICombatField& field, int delay) override;
    // Replaces the shared triggering too, so a change to `TriggerTrap::Execute` does not reach
    // this class unless the override calls it.
    void Execute(ICombatField& field) override;
};

class TriggerTrapShock : public TriggerTrap {
public:
    using TriggerTrap::TriggerTrap;
    void Explode(ICombatField& field, int delay) override;
};

class TriggerCritterTrap : public TriggerTrap {
public:
    using TriggerTrap::TriggerTrap;
    void Explode(ICombatField& field, int delay) override;
    void Execute(ICombatField& field) override;
};

class TriggerDroneTrap : public TriggerTrap {
public:
    using TriggerTrap::TriggerTrap;
    void Explode(ICombatField& field, int delay) override;
    void Execute(ICombatField& field) override;
};

class TrapFollow : public SourceAction {
public:
    CsObject* target = nullptr;

    TrapFollow() = default;
    TrapFollow(CsObject* source, CsObject* target) : SourceAction(source), target(target) {}
    void Execute(ICombatField& field) override;
};

class AreaShock : public SourceAction {
public:
    int2 position;
    // A budget rather than a limit per unit: with 10, two units of 4 use up 8, and one of 5 no
    // longer fits.
    int maxCapacity = 0;  // Housing space of the units it can shock.
    int radius = 0;

    AreaShock() = default;
    AreaShock(CsObject* source, int capacity, int2 position, int radius)
        : SourceAction(source), position(position), maxCapacity(capacity), radius(radius) {}
    void Execute(ICombatField& field) override;
};

class Shock : public SourceTargetAction {
public:
    int killDelay = 0;

    // Takes only the delay. Source and target keep their defaults and have to be set before
    // `Execute`.
    explicit Shock(int killDelay = 0) : killDelay(killDelay) {}
    void Execute(ICombatField& field) override;
};

class SpawnAirSweep : public SourceTargetAction {
public:
    static constexpr int stepModifier = 10;
    // Degrees per unit of the building's `state`: state 4 faces 180 degrees, and 8 more make a
    // whole turn and change nothing.
    static constexpr int AirSweeperRotationStep = 45;
    static constexpr int MaxRotationRange = 120;
    static constexpr int MaxProjectileRange = 80;
    // Works as seconds per cell, despite the name: five cells take 5 * 0.12 = 0.6 s. A larger
    // value makes the front slower.
    static constexpr float ProjectileSpeed = 0.12f;

    using SourceTargetAction::SourceTargetAction;
    // Also the building step's choice of an air sweeper's target.
    static CsObject* GetTarget(CsObject& source, ICombatField& field, float& targetAngle);
    void Execute(ICombatField& field) override;
};

class AirSweeperChecker : public SourceAction {  // One ring of the blast.
public:
    int _maxRange = 0;
    int _currentRange = 0;
    float _angle = 0;  // Degrees.
    CsObject* _target = nullptr;

    AirSweeperChecker() = default;
    AirSweeperChecker(CsObject* source, CsObject* target, int currentRange, float angle, int maxRange)
        : SourceAction(source), _maxRange(maxRange), _currentRange(currentRange), _angle(angle), _target(target) {}
    void Execute(ICombatField& field) override;
};

class TriggerHidden : public SourceAction {
public:
    using SourceAction::SourceAction;
    // The source is dereferenced unchecked, so this action must not run without one.
    void Execute(ICombatField& field) override { RevealHidden(field, *source); }
};

class TriggerDefender : public SourceTargetAction {  // Wakes the hero (the target) that waits on an altar.
public:
    using SourceTargetAction::SourceTargetAction;
    void Execute(ICombatField& field) override;
};

class TriggerBarracks : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class CritterTrapSpawn : public SourceAction {
public:
    int _spawnAmount = 0;

    CritterTrapSpawn() = default;
    // The amount comes first and the source last, the reverse of `AreaShock`.
    CritterTrapSpawn(int spawnAmount, CsObject* source) : SourceAction(source), _spawnAmount(spawnAmount) {}
    void Execute(ICombatField& field) override;
};

class DeployOther : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class BuildingExplode : public SourceTargetAction {
public:
    using SourceTargetAction::SourceTargetAction;
    void Execute(ICombatField& field) override;
};

class Explode : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class DelayedExplode : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class ExplodeDebug : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class Zombie : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class SelfDestruct : public SourceAction {
public:
    static constexpr int BigDamage = 99999999;  // Kills at once and skips the target's damage hooks.

    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class SelfDestructClone : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction

/*
 * Defines actions that carry the data of a state change until the field runs them, at once or
 * after a delay. Each holds the object or position concerned, together with the wanted value where
 * there is one, and `Execute` applies it. The switches with a target can be made without one, but
 * it has to be set before `Execute`, which uses the pointer unchecked. The actions for moving,
 * walls, paths and taunts change what units aim at.
 */
#pragma once
#include <concepts>

#include "game/combat/sim/behaviour/Actions.h"

// Small actions that switch a state of an object. Every switch on is matched by a later switch off.
namespace CSAction {

class SetStun : public SourceTargetAction {
public:
    bool value = false;
    bool _removeAll = false;

    SetStun(CsObject* source, CsObject* target, bool value, bool removeAll)
        : SourceTargetAction(source, target), value(value), _removeAll(removeAll) {}
    SetStun(CsObject* target, bool value, bool removeAll) : SetStun(nullptr, target, value, removeAll) {}
    // A pointer converts to bool by itself. Without the exact type asked for here, `SetStun(unit,
    // true)` would compile with the unit taken as `value` and the true as `removeAll`.
    SetStun(std::same_as<bool> auto value, bool removeAll) : SetStun(nullptr, nullptr, value, removeAll) {}
    void Execute(ICombatField& field) override;
};

class SetRoot : public SourceTargetAction {
public:
    bool value = false;

    SetRoot(CsObject* source, CsObject* target, bool value) : SourceTargetAction(source, target), value(value) {}
    SetRoot(CsObject* target, bool value) : SetRoot(nullptr, target, value) {}
    // Same guard as in `SetStun`: a lone pointer can't pass for the value.
    explicit SetRoot(std::same_as<bool> auto value) : SetRoot(nullptr, nullptr, value) {}
    void Execute(ICombatField& field) override;
};

class SetImmortal : public SourceTargetAction {
public:
    bool value = false;

    SetImmortal(CsObject* source, CsObject* target, bool value) : SourceTargetAction(source, target), value(value) {}
    SetImmortal(CsObject* target, bool value) : SetImmortal(nullptr, target, value) {}
    explicit SetImmortal(std::same_as<bool> auto value) : SetImmortal(nullptr, nullptr, value) {}
    void Execute(ICombatField& field) override;
};

class SetIsUseAbility : public SourceAction {
public:
    bool _value = false;
    bool _removeAll = false;

    SetIsUseAbility(CsObject* source, bool value, bool removeAll = false)
        : SourceAction(source), _value(value), _removeAll(removeAll) {}
    void Execute(ICombatField& field) override;
};

class SetUnitVisibility : public BaseAction {
public:
    bool _isVisible = true;
    int sourceId = 0;

    // Keeps the index, not the pointer, so the action may outlive the object; `source` must not be
    // null here.
    SetUnitVisibility(const CsObject* source, bool isVisible) : _isVisible(isVisible), sourceId(source->combatIdx) {}
    void Execute(ICombatField& field) override;
};

class SetOnDamage : public SourceAction {
public:
    // Must be the same instance for switching on and off, as the hook is removed by this handle.
    Shared<CSEvent::OnDamageBase> onDamage;
    bool value = false;

    SetOnDamage(CsObject* source, Shared<CSEvent::OnDamageBase> onDamage, bool value)
        : SourceAction(source), onDamage(std::move(onDamage)), value(value) {}
    void Execute(ICombatField& field) override;
};

class AddOnDamageTemp : public SourceAction {
public:
    Shared<CSEvent::OnDamageBase> onDamage;
    // In steps. The source has to last until the switch off runs, since the queued actions keep a
    // plain pointer to it.
    int duration = 0;

    AddOnDamageTemp(CsObject* source, Shared<CSEvent::OnDamageBase> onDamage, int duration)
        : SourceAction(source), onDamage(std::move(onDamage)), duration(duration) {}
    void Execute(ICombatField& field) override;
};

class Move : public SourceAction {  // Jumps there; a walking step is the free function `::Move`.
public:
    int2 position;

    Move(CsObject* source, int2 position) : SourceAction(source), position(position) {}
    void Execute(ICombatField& field) override;
};

class SetWallState : public SourceAction {
public:
    int2 position;
    float radius = 0;   // Cells.
    bool state = true;  // Whether the walls are solid.

    SetWallState(CsObject* source, int2 position, float radius, bool state)
        : SourceAction(source), position(position), radius(radius), state(state) {}
    void Execute(ICombatField& field) override;
};

class RecalculatePathInArea : public BaseAction {
public:
    int2 position;
    float radius = 0;  // Cells; 0 or less means everywhere.

    RecalculatePathInArea(int2 position, float radius) : position(position), radius(radius) {}
    void Execute(ICombatField& field) override;
};

class RecalculatePaths : public SourceAction {
public:
    using SourceAction::SourceAction;
    void Execute(ICombatField& field) override;
};

class DefenderTaunt : public SourceAction {
public:
    using SourceAction::SourceAction;
    // Only decides and changes nothing. It takes `source` as the one to be attacked, so `source`
    // must be set.
    bool CanTaunt(const CsObject& other) const;
    void Execute(ICombatField& field) override;
};

}  // namespace CSAction

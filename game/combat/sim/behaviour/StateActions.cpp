/*
 * Applies the state switches and makes units give up targets that a change has made stale.
 * Switches act on the object as soon as they run, while a temporary damage hook is queued in the
 * field as a pair of actions, on and off. Moving, changing walls and recalculating paths work by
 * dropping targets, so that new ones can be chosen. The taunt instead sets a new target on each
 * object that it may pull away.
 */
#include "game/combat/sim/behaviour/StateActions.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/field/CSConverter.h"

namespace CSAction {

void SetStun::Execute(ICombatField& field) {
    if (value) target->DropTarget();
    target->stunned.Change(value, _removeAll);
    target->stats.lastTargetIdx = -1;
    field.FieldAddVisual(0, CSDraw::SetStunState{.targetId = target->combatIdx, .state = value});
}

void SetRoot::Execute(ICombatField&) { target->rooted.Change(value, false); }

void SetImmortal::Execute(ICombatField&) { target->immortal.Change(value, false); }

void SetIsUseAbility::Execute(ICombatField&) { source->isUseAbility.Change(_value, _removeAll); }

void SetUnitVisibility::Execute(ICombatField& field) {
    // Looked up by index when the action runs, so a delayed switch does nothing if the field no
    // longer finds the object.
    if (CsObject* object = field.GetObject(sourceId)) object->SetInvisible(!_isVisible);
}

void SetOnDamage::Execute(ICombatField&) {
    if (value)
        source->stats.AddOnDamage(onDamage);
    else
        source->stats.RemoveOnDamage(onDamage);
    // Nothing pushes a unit under a dome.
    if (CsUnit* unit = source->AsUnit(); unit && onDamage->IsShieldDome()) unit->SetPushState(value);
}

void AddOnDamageTemp::Execute(ICombatField& field) {
    // Both actions hold the same shared hook, which keeps it alive and lets the second remove
    // exactly what the first added.
    field.FieldAddAction(0, SetOnDamage(source, onDamage, true));
    field.FieldAddAction(duration, SetOnDamage(source, onDamage, false));
}

void Move::Execute(ICombatField&) {
    source->SetPosition(position);
    source->DropTarget();
}

// ---- Walls and the paths around them

static void DropTargetOfGroundUnit(CsObject& object) {
    if (object.baseStats.movementType == MovementType::Ground) object.DropTarget();
}

void SetWallState::Execute(ICombatField& field) {
    int range = CSConverter::Distance(radius);
    for (CsObject* object : field.GetAliveObjectsInRange(position, range, CsGroupType::EnemyBuilding, false, 0))
        if (object->baseStats.objectType == CsObjectType::Wall) field.SetGhosted(*object->AsBuilding(), !state);
    // The walls are switched first. The circle for units is 20 cells wider: with a radius of 3,
    // walls change within 3 cells and ground units drop their targets within 23.
    range = CSConverter::Distance(radius + 20);
    for (CsObject* object : field.GetAliveObjectsInRange(position, range, CsGroupType::AllyUnit, false, 0))
        DropTargetOfGroundUnit(*object);
}

void RecalculatePathInArea::Execute(ICombatField& field) {
    CsObjectList objects = radius > 0 ? field.GetAliveObjectsInRange(position, CSConverter::Distance(radius),
                                                                     CsGroupType::AllyUnit, false, 0)
                                      : field.GetAll(CsGroupType::AllyUnit);
    for (CsObject* object : objects) DropTargetOfGroundUnit(*object);
}

void RecalculatePaths::Execute(ICombatField& field) {
    for (CsObject* object : field.GetAliveObjectsInRange(source->MidPoint(), 1000, TeamType::Friendly, false, 0))
        if (object->target && object->target->PriorityType() == CsObjectType::Wall) object->DropTarget();
}

// ---- Taunt

bool DefenderTaunt::CanTaunt(const CsObject& other) const {
    const CsBaseStats& base = other.baseStats;
    if (other.IsHealer() || base.pathSearchType == CsPathSearchType::Wreck) return false;
    if (!MovementTypeExtensions::CanAttack(base.attackTargetingType, source->baseStats.movementType)) return false;
    if (base.pathSearchType == CsPathSearchType::NoWallGround && source->team == TeamType::Enemy) return false;
    if (!other.target) return true;
    if (other.target->PriorityType() == CsObjectType::Unit) return false;
    if (other.IsUnit() && static_cast<const CsUnit&>(other).foundPriority) return false;
    // An attacker already on its preferred kind of target stays there; one without a preference
    // can still be pulled away.
    return other.target->baseStats.objectType != base.attackPriority || base.attackPriority == CsObjectType::None;
}

void DefenderTaunt::Execute(ICombatField& field) {
    // Flyers are set on the source itself; the others get the blocking building in its place, if
    // there is one.
    CsBuilding* shelter = source->BlockingBuilding();
    for (CsObject* object : field.GetAliveObjectsInRange(source->MidPoint(), 1000, TeamType::Friendly, false, 0)) {
        if (!CanTaunt(*object)) continue;
        if (object->baseStats.movementType == MovementType::Air)
            object->SetTarget(source);
        else
            field.FieldSetTarget(object, shelter ? shelter : source);
    }
}

}  // namespace CSAction

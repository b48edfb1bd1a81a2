/*
 * Holds the basic actions that other attacks are built from. `AttackBase` roots its source, shows
 * the attack and queues an `InstantAttack`, which passes the blow to the field if the source still
 * lives. `Damage` and `AreaDamage` strike at once instead, and end in one `FieldDamageSingle` per
 * object hit. Negative damage is healing throughout.
 */
#include "game/combat/sim/behaviour/Actions.h"

#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/field/RecordableActions.h"

namespace CSAction {

int2 BaseAction::GetRandomPos(ICombatField& field, int radius) {
    int x = field.Random().Next(-radius, radius);
    int y = field.Random().Next(-radius, radius);
    int mixed = std::abs(x) * CombatHashing::FirstWeight + std::abs(y) * CombatHashing::SecondWeight;
    // The record drops the signs, so (-3, 4) and (3, 4) leave the same mark.
    field.Hash().AddRecord(CHashType::Random, 0, mixed);
    return {x, y};
}

void AttackBase::Animate(ICombatField& field) {
    field.FieldAddAction(0, SetRoot(source, true));
    field.FieldAddVisual(0, CSDraw::Attack{.sourceId = source->combatIdx, .targetId = target->combatIdx});
    field.FieldAddAction(AttackDelay(), SetRoot(source, false));
}

void AttackBase::Execute(ICombatField& field) {
    Animate(field);
    // Damage and splash are read now, so a change to the source before the landing does not alter
    // this blow.
    field.FieldAddAction(AttackDelay() + ProjectileDelay(),
                         InstantAttack(source, target, source->stats.damagePerHit, source->baseStats.splashRadius));
}

void InstantAttack::Execute(ICombatField& field) {
    if (source->IsAlive()) field.FieldDoAttack(source, target, damage, radius, info);
}

void Damage::Execute(ICombatField& field) {
    if (radius < 1)
        field.FieldDamageSingle(source, target, damage);
    else
        AreaDamage(source, target->Position(), damage, radius).Execute(field);
}

void AreaDamage::Execute(ICombatField& field) {
    if (!source) {
        AreaDamageNeutral(position, damage, range).Execute(field);
        return;
    }
    // Healing goes to the source's own side: -20 reaches friends, while 20, and also 0, goes to
    // the enemy.
    TeamType team = damage >= 0 ? EnumExtensions::Oposite(source->team) : source->team;
    AttackType reach = source->baseStats.attackTargetingType;
    // Healing passes through this filter too, so a source that cannot reach flyers does not heal
    // them either.
    for (CsObject* object : field.GetAliveObjectsInRange(position, range, team, false, 0))
        if (ignoreAttackType || MovementTypeExtensions::CanAttack(reach, object->baseStats.movementType))
            field.FieldDamageSingle(source, object, damage, tempInfo);
}

void MultipliedDamage::Execute(ICombatField& field) {
    bool isFavoured = target->baseStats.objectType == type;
    field.FieldDamageSingle(source, target, isFavoured ? CSConverter::Round(multiplier * damage) : damage);
}

void RevealHidden(ICombatField& field, CsObject& building) {
    field.FieldAddVisual(0, CSDraw::SetTrapState{.sourceId = building.combatIdx, .state = TrapState::triggered});
    building.stats.OnAttack.Reset();
    building.SetInvisible(false);
}

}  // namespace CSAction

#include "game/combat/sim/behaviour/Actions.h"

namespace CSAction {

int2 BaseAction::GetRandomPos(ICombatField& field, int radius) {
    UNBUILT;
    return {};
}

void AttackBase::Animate(ICombatField& field) {
    UNBUILT;
}

void AttackBase::Execute(ICombatField& field) {
    UNBUILT;
}

void InstantAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void Damage::Execute(ICombatField& field) {
    UNBUILT;
}

void AreaDamage::Execute(ICombatField& field) {
    UNBUILT;
}

void MultipliedDamage::Execute(ICombatField& field) {
    UNBUILT;
}

void RevealHidden(ICombatField& field, CsObject& building) {
    UNBUILT;
}

}  // namespace CSAction

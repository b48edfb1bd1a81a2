#include "game/combat/sim/behaviour/StateActions.h"

namespace CSAction {

void SetStun::Execute(ICombatField& field) {
    UNBUILT;
}

void SetRoot::Execute(ICombatField& field) {
    UNBUILT;
}

void SetImmortal::Execute(ICombatField& field) {
    UNBUILT;
}

void SetIsUseAbility::Execute(ICombatField& field) {
    UNBUILT;
}

void SetUnitVisibility::Execute(ICombatField& field) {
    UNBUILT;
}

void SetOnDamage::Execute(ICombatField& field) {
    UNBUILT;
}

void AddOnDamageTemp::Execute(ICombatField& field) {
    UNBUILT;
}

void Move::Execute(ICombatField& field) {
    UNBUILT;
}

void SetWallState::Execute(ICombatField& field) {
    UNBUILT;
}

void RecalculatePathInArea::Execute(ICombatField& field) {
    UNBUILT;
}

void RecalculatePaths::Execute(ICombatField& field) {
    UNBUILT;
}

bool DefenderTaunt::CanTaunt(const CsObject& other) const {
    UNBUILT;
    return {};
}

void DefenderTaunt::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction

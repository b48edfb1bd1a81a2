#include "game/combat/sim/behaviour/Abilities.h"

namespace CSAction {

Shared<AbilityServerData> HeroAbilityBase::GetData() const {
    UNBUILT;
    return {};
}

const AbilityServerData::Level& HeroAbilityBase::GetLevelData() const {
    return UNBUILT;
}

AbilityInfo HeroAbilityBase::GetInfo() const {
    UNBUILT;
    return {};
}

int HeroAbilityBase::RequiredAbilityPoints() const {
    UNBUILT;
    return {};
}

void HeroAbilityBase::Execute(ICombatField& field) {
    UNBUILT;
}

MultiSlashPassiveAbility::MultiSlashPassiveAbility() {}

void MultiSlashPassiveAbility::Execute(ICombatField& field) {
    UNBUILT;
}

VisiblePassiveAbility::VisiblePassiveAbility() {}

void VisiblePassiveAbility::Execute(ICombatField& field) {
    UNBUILT;
}

void MultiSlashAttack::ResetMultiSlash(ICombatField& field, int delay) {
    UNBUILT;
}

void MultiSlashAttack::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction

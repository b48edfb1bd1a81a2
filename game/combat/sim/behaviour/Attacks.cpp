#include "game/combat/sim/behaviour/Attacks.h"

namespace CSAction {

void AreaAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void AreaExplosion::Execute(ICombatField& field) {
    UNBUILT;
}

void ChainAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void PierceAttack::Execute(ICombatField& field) {
    UNBUILT;
}

LaserArea::LaserArea(int2 point1, int2 point2) {}

bool LaserArea::Check(int2 pos, int radius) const {
    UNBUILT;
    return {};
}

void InfernalTowerSingleAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void InfernalTowerAreaAttack::Execute(ICombatField& field) {
    UNBUILT;
}

int IncrementalAttack::DamagePerHit2() const {
    UNBUILT;
    return {};
}

int IncrementalAttack::DamagePerHit3() const {
    UNBUILT;
    return {};
}

int IncrementalAttack::GetIncrementalAttackDamage(ICombatField& field) {
    UNBUILT;
    return {};
}

void IncrementalAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void SwingAttack::Execute(ICombatField& field) {
    UNBUILT;
}

bool RogueSoloAttack::IsSpecialAbilityActivated(ICombatField& field) const {
    UNBUILT;
    return {};
}

void RogueSoloAttack::Execute(ICombatField& field) {
    UNBUILT;
}

bool CritterAttack::CanTaunt(const CsObject& other) const {
    UNBUILT;
    return {};
}

void CritterAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void HealerAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void AttackAndExplode::Execute(ICombatField& field) {
    UNBUILT;
}

void EpicAttack::Execute(ICombatField& field) {
    UNBUILT;
}

void SplitterDeathAction::SpawnMiniCritter(CsObject& source, ICombatField& field) {
    UNBUILT;
}

void SplitterDeathAction::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction

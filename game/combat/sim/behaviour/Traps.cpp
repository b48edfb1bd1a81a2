#include "game/combat/sim/behaviour/Traps.h"

namespace CSAction {

void TriggerTrap::Execute(ICombatField& field) {
    UNBUILT;
}

void TriggerTrapExplode::Explode(ICombatField& field, int delay) {
    UNBUILT;
}

void TriggerTrapFollow::Explode(ICombatField& field, int delay) {
    UNBUILT;
}

void TriggerTrapFollow::Execute(ICombatField& field) {
    UNBUILT;
}

void TriggerTrapShock::Explode(ICombatField& field, int delay) {
    UNBUILT;
}

void TriggerCritterTrap::Explode(ICombatField& field, int delay) {
    UNBUILT;
}

void TriggerCritterTrap::Execute(ICombatField& field) {
    UNBUILT;
}

void TriggerDroneTrap::Explode(ICombatField& field, int delay) {
    UNBUILT;
}

void TriggerDroneTrap::Execute(ICombatField& field) {
    UNBUILT;
}

void TrapFollow::Execute(ICombatField& field) {
    UNBUILT;
}

void AreaShock::Execute(ICombatField& field) {
    UNBUILT;
}

void Shock::Execute(ICombatField& field) {
    UNBUILT;
}

CsObject* SpawnAirSweep::GetTarget(CsObject& source, ICombatField& field, float& targetAngle) {
    UNBUILT;
    return {};
}

void SpawnAirSweep::Execute(ICombatField& field) {
    UNBUILT;
}

void AirSweeperChecker::Execute(ICombatField& field) {
    UNBUILT;
}

void TriggerDefender::Execute(ICombatField& field) {
    UNBUILT;
}

void TriggerBarracks::Execute(ICombatField& field) {
    UNBUILT;
}

void CritterTrapSpawn::Execute(ICombatField& field) {
    UNBUILT;
}

void DeployOther::Execute(ICombatField& field) {
    UNBUILT;
}

void BuildingExplode::Execute(ICombatField& field) {
    UNBUILT;
}

void Explode::Execute(ICombatField& field) {
    UNBUILT;
}

void DelayedExplode::Execute(ICombatField& field) {
    UNBUILT;
}

void ExplodeDebug::Execute(ICombatField& field) {
    UNBUILT;
}

void Zombie::Execute(ICombatField& field) {
    UNBUILT;
}

void SelfDestruct::Execute(ICombatField& field) {
    UNBUILT;
}

void SelfDestructClone::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction

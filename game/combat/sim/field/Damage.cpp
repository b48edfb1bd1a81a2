#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::FieldDoAttack(CsObject* source, CsObject* target, int damage, int radius, DamageInfo info) {
    UNBUILT;
}

void CSimulationLogic::RemoveHealthInArea(CsObject* source, int2 pos, int value, int radius, TeamType sourceTeam,
                                          bool targetEnemies, DamageInfo info) {
    UNBUILT;
}

void CSimulationLogic::FieldDamageSingle(CsObject* source, CsObject* target, int damage) {
    UNBUILT;
}

void CSimulationLogic::FieldDamageSingle(CsObject* source, CsObject* target, int damage, DamageInfo info) {
    UNBUILT;
}

void CSimulationLogic::DebugAddDamage(CsObject* source, CsObject& target, int value, DamageInfo info) {
    UNBUILT;
}

void CSimulationLogic::ChangeBuilding(CsBuilding& building, bool added) {
    UNBUILT;
}

void CSimulationLogic::SetGhosted(CsBuilding& building, bool state) {
    UNBUILT;
}

void CSimulationLogic::FieldSetTarget(CsObject* source, CsObject* target) {
    UNBUILT;
}

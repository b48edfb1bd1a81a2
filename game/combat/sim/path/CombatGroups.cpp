/*
 * Defines the methods of CSimulationLogic that create, extend, dismiss and step combat groups,
 * which are addressed by a number.
 */
#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::CreateCombatGroup(int id, List<CsUnit*> units) {
    UNBUILT;
}

void CSimulationLogic::AddToCombatGroup(int id, CsUnit& unit) {
    UNBUILT;
}

void CSimulationLogic::DismissGroup(int id) {
    UNBUILT;
}

void CSimulationLogic::CalculateCombatGroupStep() {
    UNBUILT;
}

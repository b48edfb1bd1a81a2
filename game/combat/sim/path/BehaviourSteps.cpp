/*
 * Defines the step methods of CSimulationLogic for ground and air units, healers, defenders,
 * buildings, hero skills and what objects have in common, together with its attack handler; each
 * body is a single UNBUILT statement.
 */
#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::CalculateUnitsStep() {
    UNBUILT;
}

void CSimulationLogic::CalculateGroundUnitStep(CsUnit& unit) {
    UNBUILT;
}

void CSimulationLogic::CalculateAirUnitStep(CsUnit& unit) {
    UNBUILT;
}

void CSimulationLogic::CalculateHealerStep() {
    UNBUILT;
}

void CSimulationLogic::CalculateDefendersStep() {
    UNBUILT;
}

void CSimulationLogic::CalculateBuildingsStep() {
    UNBUILT;
}

void CSimulationLogic::CalculateCommonStep(CsObject& object) {
    UNBUILT;
}

void CSimulationLogic::CalculateHeroSkillStep() {
    UNBUILT;
}

void CSimulationLogic::OnAttack(CsObject& object) {
    UNBUILT;
}

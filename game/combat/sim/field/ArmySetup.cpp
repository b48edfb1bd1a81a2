#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::InitUnits() {
    UNBUILT;
}

CsUnit* CSimulationLogic::FieldAddUnit(std::unique_ptr<CsUnit> unit) {
    UNBUILT;
    return {};
}

void CSimulationLogic::ApplyUnitPerks(CsUnit& unit) {
    UNBUILT;
}

void CSimulationLogic::ApplySubstats(CsUnit& unit) {
    UNBUILT;
}

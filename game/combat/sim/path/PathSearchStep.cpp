#include "game/combat/sim/field/CSimulationLogic.h"

void CSimulationLogic::CalculatePathSearchStep() {
    UNBUILT;
}

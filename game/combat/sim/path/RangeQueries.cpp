#include "game/combat/sim/field/CSimulationLogic.h"

CsObjectList CSimulationLogic::GetAll(CsGroupType type) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetAllUnits(TeamType team) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetObjects(TeamType team) {
    UNBUILT;
    return {};
}

ReachabilityIdx CSimulationLogic::GetReachIdx(const CsObject& object) const {
    UNBUILT;
    return {};
}

bool CSimulationLogic::CanReach(const CsObject& object, int2 cell) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetAliveObjectsInRange(int2 pos, int range, TeamType team, bool includeUntargetable,
                                                      int minRange) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetAliveObjectsInRange(int2 pos, int range, CsGroupType filter, bool includeUntargetable,
                                                      int minRange) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetObjectsInSquare(CsObject& target, int radius) {
    UNBUILT;
    return {};
}

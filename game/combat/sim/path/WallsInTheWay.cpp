#include "game/combat/sim/field/CSimulationLogic.h"

CsTargetAndPath CSimulationLogic::FindLastWallInPath(const CsPathRequest& request, CsObject& to,
                                                     bool willHaveToGoThere) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindFirstWallInPath(const CsPathRequest& request, CsObject& to) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindPathRecursively(const CsPathRequest& request, CsTargetAndPath current,
                                                      bool foundPriority) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FinalizePath(const CsPathRequest& request, CsTargetAndPath targetAndPath) {
    UNBUILT;
    return {};
}

int2 CSimulationLogic::GetWreckerAttackPosition(CsBuilding& target, int2 originalPos) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindWallToSmash(const CsPathRequest& request, CsObject& to) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindWallSmasherTargetAndPath(const CsPathRequest& request, int targetCount) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindPathToSpecifficTarget(const CsPathRequest& request) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::HasContinuousWalls(int2 origin, CsObject& to, int wallDepth) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::IsAdjacent(const CsObject& a, const CsObject& b) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::SendToPoint(CsUnit& unit, int2 point) {
    UNBUILT;
    return {};
}

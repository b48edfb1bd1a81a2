#include "game/combat/sim/field/CSimulationLogic.h"

CsTargetAndPath CSimulationLogic::FindTargetAndPathForRequest(const CsPathRequest& request) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindGroundTargetAndPath(const CsPathRequest& request, int targetCount) {
    UNBUILT;
    return {};
}

CsTargetAndPath CSimulationLogic::FindFlyingTargetAndPath(const CsPathRequest& request) {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::FindFlyingTarget(CsObject& source) {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::FindBuildingTarget(CsBuilding& building) {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::FindAirSweeperTargets(CsBuilding& building) {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::FindHealerTarget(CsUnit& healer) {
    UNBUILT;
    return {};
}

CsObject* CSimulationLogic::FindHealerFollowTarget(CsUnit& healer) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetClosestTargets(int2 origin, CsGroupType filter, bool includeWalls, int radius,
                                                 int limit) {
    UNBUILT;
    return {};
}

CsObjectList CSimulationLogic::GetClosestTargetsAvoidingWalls(int2 origin, CsGroupType filter, int radius, int limit,
                                                              int wallDepth) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::GoodTarget(const CsPathRequest& request, CsObject& target, bool& foundPriority) {
    UNBUILT;
    return {};
}

bool CSimulationLogic::GoodTarget(CsObject& source, CsObject& target, bool& foundPriority) {
    UNBUILT;
    return {};
}

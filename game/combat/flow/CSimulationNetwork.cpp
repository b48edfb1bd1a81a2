#include "game/combat/flow/CSimulationNetwork.h"

#include "game/combat/sim/records/Kinds.h"

FIELDS(CSimulationNetwork, sentActionsIndex, defenderId, tournamentAttackIdx, didSendCombatEnd, usedUnits)

void CSimulationNetwork::CombatStarted() { UNBUILT; }
void CSimulationNetwork::SendActionsToServer() { UNBUILT; }
void CSimulationNetwork::FinishCombat() { UNBUILT; }
void CSimulationNetwork::LeaveMatchMaking() { UNBUILT; }
void CSimulationNetwork::OnMissionCompleteResponse(HandledNetworkResponse& answer) { UNBUILT; }
void CSimulationNetwork::OnPlayerCompleteResponse(HandledNetworkResponse& answer) { UNBUILT; }
Ptr<CombatInstance> CSimulationNetwork::CurrentCombat() { return UNBUILT; }
Shared<DataPacket> CSimulationNetwork::GetAttackMissionPacket(const std::string& districtID, int missionID) {
    return UNBUILT;
}
Shared<DataPacket> CSimulationNetwork::GetDefenseMissionPacket(const std::string& districtID, int missionID) {
    return UNBUILT;
}
Shared<DataPacket> CSimulationNetwork::GetPlayerAttackPacket() { return UNBUILT; }
Shared<DataPacket> CSimulationNetwork::GetPlayerAttackPacketOld() { return UNBUILT; }
Json CSimulationNetwork::GetUsedUnits(CharacterGroup group) { return UNBUILT; }
Json CSimulationNetwork::GetUsedHeroes(TeamType team) { return UNBUILT; }
Json CSimulationNetwork::GetKilledDonatedUnits() { return UNBUILT; }
Json CSimulationNetwork::GetDestroyedBuildings() { return UNBUILT; }
Json CSimulationNetwork::GetDebugStuff() { return UNBUILT; }
CharacterGroup CSimulationNetwork::GetUnitGroup(int id) { return UNBUILT; }

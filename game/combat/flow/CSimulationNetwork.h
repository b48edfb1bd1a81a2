#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitRecords.h"

class CombatInstance;
struct DataPacket;
struct HandledNetworkResponse;
struct WorldSettingsData;
enum class CharacterGroup;

struct HelperForMiniCharInfo {
    static Json GetJSON(const MiniCharInfo& info, int amount) { return info.GetJObject(amount); }
};

// Tells the server about one simulated battle: its start, the player's actions as they come, and its result.
class CSimulationNetwork {
public:
    int sentActionsIndex = 0;
    std::string defenderId;
    int tournamentAttackIdx = 0;
    bool didSendCombatEnd = false;
    Map<MiniCharInfo, int> usedUnits;  // all deployed so far
    int64_t begunAt = 0;               // for the server; 0: it waits for the first soldier
    int64_t openedAt = 0;              // as the server said; it knows the battle by it

    bool IsOverdue() const;  // the server has ended it
    void CombatStarted();
    void SendActionsToServer();
    void FinishCombat();
    void LeaveMatchMaking();
    void SetTournamentData(int attackIdx) { tournamentAttackIdx = attackIdx; }
    static void OnMissionCompleteResponse(HandledNetworkResponse& answer);
    static void OnPlayerCompleteResponse(HandledNetworkResponse& answer);

    static Ptr<CombatInstance> CurrentCombat();
    Shared<DataPacket> GetAttackMissionPacket(const std::string& districtID, int missionID);
    Shared<DataPacket> GetDefenseMissionPacket(const std::string& districtID, int missionID);
    Shared<DataPacket> GetPlayerAttackPacket();
    Shared<DataPacket> GetPlayerAttackPacketOld();
    Json GetUsedUnits(CharacterGroup group);
    Json GetUsedHeroes(TeamType team);
    Json GetKilledDonatedUnits();
    Json GetDestroyedBuildings();
    Json GetDebugStuff();
    CharacterGroup GetUnitGroup(int id);

private:
    void ReportPlayerAttack(const WorldSettingsData& settings);
};

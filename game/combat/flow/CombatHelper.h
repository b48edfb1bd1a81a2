#pragma once
#include "game/combat/flow/CombatReplies.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"

class CombatManager;
class CSimulationResults;
class World;
struct BattleReplayVillageDataJson;
struct CombatVillageDataJson;
struct HandledNetworkResponse;
struct LandNFT;
struct MissionVillageDataJson;
struct MultiplayerVillageDataJson;
struct RaidVillageDataJson;
struct ReplayDataDeploy;
struct ReplayVillageDataJson;
struct VillageBaseJson;

// Keeps the server's data of the battle or visit at hand, builds its world from them, and applies what the server
// answers to its result. Stands beside `Combat` on the hub; everybody finds it as `Combat.Helper`.
class CombatHelper : public BaseBehaviour {
public:
    static constexpr float maxWaitTime = 1;  // seconds
    Json responseObject;                     // the server's data as they came,
    Shared<VillageBaseJson> commonJson;      // and read into the record of their kind
    Shared<LandNFT> landNFT;
    bool currentIsEventMission = false;
    bool isRevenge = false;  // the way by which the player came here
    bool isDefense = false;
    bool isEvent = false;
    bool isAllianceWarAttack = false;
    bool isMultiplayerAttack = false;
    bool isSoloTournamentAttack = false;
    int lastDefenseEventSeconds = 0;
    int lastDefenseEventWaves = 0;
    int newDefenseEventSeconds = 0;
    int newDefenseEventWaves = 0;
    bool IsWaiting = false;
    float waitingTime = 0;
    List<CharacterInfo> stack;  // deaths that the server wasn't told yet, one entry for each kind of unit
    int64_t newAmountBeforeServerRequestCash = 0;
    int64_t newAmountBeforeServerRequestFlowers = 0;
    bool topRankRachedBeforeFight = false;
    Shared<QuickCombatParseHelp> _allData;
    Shared<HandledNetworkResponse> _lastDefenseEventResponse;
    bool didSeeDialogueThisSession = false;
    int tempPowerWon = 0;  // rewards that wait for the tutorial
    int tempKeys = 0;
    int tempCash = 0;
    int tempEnergy = 0;
    Shared<RewardLimitData> tempRewardLimitData;
    List<Shared<ChestItem>> tempRewards;
    Routine _worldRoutine;

    CombatHelper();

    // ---- The data of the world at hand. Each view is none when they are of another kind.
    template <class T>
    void SetCommonJson(const Json& obj) {
        responseObject = obj;
        commonJson = New<T>(FromJson<T>(obj));
    }
    Shared<MissionVillageDataJson> missionData() const;
    Shared<MultiplayerVillageDataJson> multiplayerJson() const;
    Shared<MultiplayerVillageDataJson> visitJson() const { return multiplayerJson(); }
    Shared<ReplayVillageDataJson> repeatJson() const;
    Shared<RaidVillageDataJson> raidJson() const;
    Ptr<CSimulationResults> CurrentResults() const;  // null, and said in the log, without a running battle
    Ptr<CombatManager> Manager() const;
    static std::string GetDistrictAvatar(const std::string& districtId);

    // ---- Before a battle
    void CreateCombatSimulationWorld();
    void PrepareWorld();
    void PrepareBattleReplayWorld(const Shared<BattleReplayVillageDataJson>& data);
    void PrepareDefense();
    void PrepareMission();
    void PreparePlayerAttack();
    static void SetUniversalAfter(const Shared<VillageBaseJson>& villageData);
    int GetStartingCombatPoints();
    void AddSandboxStuff() {}
    void AddSandboxDefenderHeroes() {}

    // ---- Worlds that are built without a battle
    void CreateWorld();
    Routine CreateDefenseWorld();
    Routine CreateVisitWorldAsync();
    Routine CreateReplayWorldAsync();
    Routine CreateMultiplayerWorldAsync();
    Routine CreateMissionWorldAsync();
    Routine CreateRaidWorldAsync();
    Routine OpenWorldView(WorldSettingsData settings);
    void PrepareDynamicWorld(const WorldSettingsData& settings);
    void SetUniversal(const WorldSettingsData& settings);
    void LoadEnvironment(const Shared<VillageBaseJson>& village, const WorldSettingsData& settings);

    // ---- Losses on the way
    void AddToNetworkDeathStack(const CharacterInfo& info, bool removeFromHideout, bool diedInCombat);
    void SendCurrentStack();
    void CheckPendingRecruitment();
    void OnUnitUsed(const Shared<UnitRecruitmentCombatContainer>& container);

    // ---- After a battle
    void OnPlayerAttackResponse(HandledNetworkResponse& answer);
    void OnMissionCompleteResponse(HandledNetworkResponse& answer);
    void OnTournamentDefenseCompleted(HandledNetworkResponse& answer);
    Shared<HandledNetworkResponse> LastDefenseEventResponse() const { return _lastDefenseEventResponse; }
    void ClearLastDefenseEventResponse() { _lastDefenseEventResponse = {}; }
    void DoResultWindow(int powerWon, int keysWon, const List<Shared<ChestItem>>& rewards, int cash, int energy,
                        const Shared<RewardLimitData>& rewardLimitData, int rubies, bool isCheaDetected);
    void JustShowResultWindow() { DoResultWindow(0, 0, {}, 0, 0, {}, 0, false); }
    void TutorialResultWindowCaseShow() { DoResultWindow(tempPowerWon, tempKeys, tempRewards, 0, 0, {}, 0, false); }
    bool IsResultDeferred(const WorldSettingsData& settings, int stars);
    void ResetTempStuff();
    void ReceiveManualItems();
    void CompleteMissionEarly();
    void OnMissionCompleteEarlyResponse(HandledNetworkResponse& answer);
    void OnFinishedMission(bool cheat);
    void SyncCapoAndArtilleryWithServer(HandledNetworkResponse& answer);
    void SyncCapoAfterBattle(const List<HeroStatAfterBattle>& heroes);
    Shared<ReplayDataDeploy> GetCapoReplayInstance(int capoId) const;
    void StopAllUnitsFromAttacking();
    void CheerAllUnits();

    void OnEnabled() override;
    void OnDisabled() override;
};

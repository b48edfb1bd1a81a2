#pragma once
#include "game/net/Packets.h"

class CombatHelper;
class DefenseEventData;
struct BattleReportData;
struct BuildingDataJson;
struct EventDataModels_Event;
struct LandNFT;
struct MissionVillageDataJson;
struct MultiplayerUserJson;
struct MultiplayerUserResources;
struct WorldSettingsData;

// The one way from the world that is shown to another one. An entry sets what kind of battle or visit it is and starts
// a load with up to four steps; the load covers the screen, waits for the server, lets the battle flow build the world,
// and uncovers it.
//
// A request step clears `asyncDataReady` and `loadingFinished` when it starts. When its data are there, or failed, it
// sets `requestErrorMsg`, `multiplayerRequestSuccessfull`, and last `asyncDataReady`. Whoever builds the world sets
// `loadingFinished`.
class WorldLoader : public Component {
public:
    WorldLoader();

    // ---- The load
    bool asyncDataReady = false;
    bool multiplayerRequestSuccessfull = false;
    std::string requestErrorMsg;
    bool _loadinFinished = true;
    bool LoadingFinishedForReal = true;  // the cover is gone too
    Routine loadingSequence;
    Shared<LandNFT> _landNFTPlayerDatas;  // of the base that is loaded
    bool _isMatchmakingLoading = false;
    bool _userHadEnough = false;  // the player cancelled the search
    bool _isFromNextButton = false;

    // ---- What an entry keeps for its request
    std::string report;
    std::string reportHere;
    std::string revengePlayer;
    bool isDefenseReplay = false;
    bool isDebugRequest = false;
    bool canTriggerReport = false;
    std::string _eventId;
    int _defenseId = 0;
    std::string _district;
    int _id = 0;  // the node's number in its district, from 1
    int _totalId = 0;
    std::string currentDistrictID;
    std::string currentMissionID;
    std::function<void()> onSuccessfullAllianceWarResponse;
    std::string visitId;
    std::string visitMethod;  // the visit's request
    std::string _squadWarId;
    bool _showTraps = false;
    std::string specialId;
    bool completelyNew = false;
    bool _layoutEditor = false;
    std::string layoutEditorMap;
    List<BuildingDataJson> bds;
    Routine _routineBattleWait;
    bool shouldLoop = false;  // a search is repeated in `counter` seconds
    float counter = 0;

    // Developers rehearse failing servers with them.
    bool ServerFailed = false;
    std::string ServerFailedResponse;

    inline static Lasting<Event<>> MatchmakingLoopStarted, OnBackHomeCallback;
    inline static Session<bool> _lastReplayStatus = false;

    bool loadingFinished() const { return _loadinFinished; }
    void SetLoadingFinished(bool finished);
    const Shared<LandNFT>& LandNFTPlayerDatas() const { return _landNFTPlayerDatas; }
    bool FailEverything() const;

    void DoLoading(std::function<void()> immidiateAsyncProcess, std::function<void()> onHiddenAction,
                   std::function<void()> onDataRetrievedAction, std::function<void()> onAsyncDataRequestFail,
                   bool hasAsyncData, bool isMatchmaking, bool isReturnHome);
    void ForceLoadHome();
    void ReturnToHomeNow();
    void OnHiddenAction();
    static int DistrictIdToWorldId(const std::string& districtId);
    Routine UnloadSceneAsync(std::string sceneName);
    void OnLoadingFinished(const WorldSettingsData& settings);
    void OnSetHomeFlag();

    // ---- Ranked search
    void OnMultiplayerAccept(bool isSuccess, bool isFromNextButton);
    void RequestMatchmaking();
    void OnRepeatMatchMakingRequest() { RequestMatchmaking(); }
    void OnMatchmakingResponse(HandledNetworkResponse& response);
    static void LeaveUnseen(const Json& base);
    void LoadMatchmakingSkin(HandledNetworkResponse& response, ResponseCallback callBack);
    void OnMatchmakingDataReady(HandledNetworkResponse& response);
    void SaveLandNFTPlayer(const Json& answer);
    void InitiateMatchmakingLoop();
    bool OnForceQuitMatchmakingLoop();  // false when it is too late
    void FailedToFindMatch() { OnBackHomeCallback.Raise(); }
    Routine BattleWaitTimeout(float seconds);

    // ---- Replays
    void RequestRepeat(const std::string& reportId, bool isDefence, bool isDebug, bool isAllianceWar);
    void RequestRepeat(const Shared<BattleReportData>& data);
    void RequestRepeat();
    void RequestRepeatSame() { RequestRepeat(report, isDefenseReplay, isDebugRequest, false); }
    void RequestSoloTournamentBattleReplay(const std::string& reportId);
    void OnRepeatDataReady(HandledNetworkResponse& response);
    void OnReplay(const std::string& url, const Shared<MultiplayerUserJson>& attacker, int attackerHqLevel,
                  const Shared<MultiplayerUserResources>& lootResource);
    Routine RequestReplayAsync(std::string url, Shared<MultiplayerUserJson> attacker, int attackerHqLevel,
                               Shared<MultiplayerUserResources> lootResource);
    void RequestFakeRepeat();
    void RequestRepeatDebug();
    void TestReplay(const std::string& id);
    Routine TestMultipleReplays(List<std::string> ids);
    static void OnTestReplayDataReady(HandledNetworkResponse& response);

    // ---- Battles by kind
    void OnRevengePlayer(const std::string& reportId, const std::string& playerId);
    void OnFamilyRevenge(const std::string& reportId, const std::string& playerId);
    void RequestRevenge();
    void RequestFamilyRevenge();
    void OnRevengeReady(HandledNetworkResponse& response);
    void OnFamilyRevengeReady(HandledNetworkResponse& response);
    void RequestAllianceWarAttack(const std::string& squadWarId, const std::string& matchId, const std::string& userId,
                                  std::function<void()> onSuccessfullResponse = {});
    void RequestSoloTournamentAttack(const std::string& userId);
    bool OnDefenseEvent(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> eventData);
    void RequestDefenseEvent();
    void OnDefenseEventReady(HandledNetworkResponse& response);
    bool OnDoDistrictDefend(const std::string& districtId, int mapIndex, int totalId);  // false: the node is locked
    void RequestDefenseMission();
    void OnDefenseMissionReady(HandledNetworkResponse& response);
    bool OnDoDistrictAttack(const std::string& districtId, int mapIndex, const std::string& realId);
    void OnMissionLoad(const Shared<MissionVillageDataJson>& villageData, bool eventMission);
    void RequestNewTutorial(bool fromDistrictView);
    void RequestNewTutorialWorld();
    void OnNewTutorialWorldReady();
    void RequestNewDefensiveTutorial(bool fromDistrictView);
    void RequestNewDefenseWorld();
    void OnDefenseTutorialWorldReady();
    void StartTutorialBattle(const std::string& map);
    void TestDefense();

    // ---- Worlds to look at or to build in
    void OnVisit(const std::string& playerId, bool isScout, bool showTraps);
    void OnVisitTournament(const std::string& squadWarId, const std::string& playerId, bool isScout);
    void OnVisitTournamentDataRetrieved();
    void VisitSoloTournament(const std::string& playerId, bool isScout);
    void RequestVisit();
    void OnVisitDataReady(HandledNetworkResponse& response);
    void RequestSandbox(const std::string& id, bool fromDistrictView, bool completelyNewRaid);
    void RequestCustomWorldFromServer();
    void OnCustomMapDataReady();
    void RequestBattleCheck(const std::string& map);
    void RequestWorldLayoutBattleCheck();
    void OnBattleCheckMapDataReady(const std::string& json);
    void RequestBuild(const std::string& id, bool layoutEditor);
    void RequestLocalBuild();
    void OnRequestLocalBuildMode();
    void RequestRaidFromServer();
    void OnRequestRaidReady();

    void OnFrame() override;

private:
    struct Load;
    Routine Run(Shared<Load> load);
    static Ptr<CombatHelper> Battle();  // which keeps the data of the world to come
    static void BuildBattle();
    static void GoHome();  // from wherever the player is

    // ---- A request step begins and ends with these.
    void BeginRequest();
    void EndRequest(bool successful, const std::string& error = "");
    // Asks the server. The answer counts only while its load still waits for it.
    using Handler = void (WorldLoader::*)(HandledNetworkResponse&);
    void Ask(const std::string& request, const Json& fields, Handler handler);
    ResponseCallback ForThisLoad(Handler handler);
    void RehearseFailure(HandledNetworkResponse& response) const;
    // For worlds that this device keeps.
    void BuildLater(float seconds, std::function<void()> build);

    void SetKind(bool isRevenge, bool isDefense, bool isEvent, bool isAllianceWar, bool isSoloTournament);
    void LoadBattle(std::function<void()> request);
    void LoadBattleAgainst(const std::string& userId, std::function<void()> request);  // in the skins of both
    void LoadDefense(std::function<void()> request);
    void LoadLocalBattle(std::function<void()> request);
    void TakeDefense(HandledNetworkResponse& response, const std::string& mission, const WorldSettingsData& settings);
    static void StayAtOrigin();  // the board of the war or the tournament, or home
    void LoadReplay();
    void AskForReplay(const Json& fields);
    void LoadVisit(const std::string& method, const std::string& squadWarId, const std::string& playerId, bool isScout,
                   std::function<void()> show);
    void WaitForBattle(float seconds);
    static void WearOwnSkins();

    int loadNumber_ = 0;  // of the newest load
};

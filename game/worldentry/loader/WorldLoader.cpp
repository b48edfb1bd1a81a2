#include "game/worldentry/loader/WorldLoader.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(WorldLoader)

WorldLoader::WorldLoader() : _landNFTPlayerDatas(New<LandNFT>()) {}
void WorldLoader::SetLoadingFinished(bool finished) {
    _loadinFinished = finished;
    if (!finished) LoadingFinishedForReal = false;
}
bool WorldLoader::FailEverything() const { return UNBUILT; }
void WorldLoader::DoLoading(std::function<void()> immidiateAsyncProcess, std::function<void()> onHiddenAction,
                            std::function<void()> onDataRetrievedAction, std::function<void()> onAsyncDataRequestFail,
                            bool hasAsyncData, bool isMatchmaking, bool isReturnHome) {
    UNBUILT;
}
void WorldLoader::ForceLoadHome() { UNBUILT; }
void WorldLoader::ReturnToHomeNow() { UNBUILT; }
void WorldLoader::OnHiddenAction() { UNBUILT; }
int WorldLoader::DistrictIdToWorldId(const std::string& districtId) { return UNBUILT; }
Routine WorldLoader::UnloadSceneAsync(std::string sceneName) { return UNBUILT; }
void WorldLoader::OnLoadingFinished(const WorldSettingsData& settings) { UNBUILT; }
void WorldLoader::OnSetHomeFlag() { UNBUILT; }
void WorldLoader::OnMultiplayerAccept(bool isSuccess, bool isFromNextButton) { UNBUILT; }
void WorldLoader::RequestMatchmaking() { UNBUILT; }
void WorldLoader::OnMatchmakingResponse(HandledNetworkResponse& response) { UNBUILT; }
void WorldLoader::LoadMatchmakingSkin(HandledNetworkResponse& response, ResponseCallback callBack) { UNBUILT; }
void WorldLoader::OnMatchmakingDataReady(HandledNetworkResponse& response) { UNBUILT; }
void WorldLoader::SaveLandNFTPlayer(const Json& answer) { UNBUILT; }
void WorldLoader::InitiateMatchmakingLoop() { UNBUILT; }
void WorldLoader::OnForceQuitMatchmakingLoop() { UNBUILT; }
Routine WorldLoader::BattleWaitTimeout(float seconds) { return UNBUILT; }
void WorldLoader::RequestRepeat(const std::string& reportId, bool isDefence, bool isDebug, bool isAllianceWar) {
    UNBUILT;
}
void WorldLoader::RequestRepeat(const Shared<BattleReportData>& data) { UNBUILT; }
void WorldLoader::RequestRepeat() { UNBUILT; }
void WorldLoader::RequestSoloTournamentBattleReplay(const std::string& reportId) { UNBUILT; }
void WorldLoader::OnRepeatDataReady(HandledNetworkResponse& response) { UNBUILT; }
void WorldLoader::OnReplay(const std::string& url, const Shared<MultiplayerUserJson>& attacker, int attackerHqLevel,
                           const Shared<MultiplayerUserResources>& lootResource) {
    UNBUILT;
}
Routine WorldLoader::RequestReplayAsync(std::string url, Shared<MultiplayerUserJson> attacker, int attackerHqLevel,
                                        Shared<MultiplayerUserResources> lootResource) {
    return UNBUILT;
}
void WorldLoader::RequestFakeRepeat() { UNBUILT; }
void WorldLoader::RequestRepeatDebug() { UNBUILT; }
void WorldLoader::TestReplay(const std::string& id) { UNBUILT; }
Routine WorldLoader::TestMultipleReplays(List<std::string> ids) { return UNBUILT; }
void WorldLoader::OnTestReplayDataReady(HandledNetworkResponse& response) { UNBUILT; }
void WorldLoader::OnRevengePlayer(const std::string& reportId, const std::string& playerId) { UNBUILT; }
void WorldLoader::OnFamilyRevenge(const std::string& reportId, const std::string& playerId) { UNBUILT; }
void WorldLoader::RequestRevenge() { UNBUILT; }
void WorldLoader::RequestFamilyRevenge() { UNBUILT; }
void WorldLoader::RequestAllianceWarAttack(const std::string& squadWarId, const std::string& matchId,
                                           const std::string& userId, std::function<void()> onSuccessfullResponse) {
    UNBUILT;
}
void WorldLoader::RequestSoloTournamentAttack(const std::string& userId) { UNBUILT; }
bool WorldLoader::OnDefenseEvent(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> eventData) {
    return UNBUILT;
}
void WorldLoader::RequestDefenseEvent() { UNBUILT; }
void WorldLoader::OnDefenseEventReady(HandledNetworkResponse& response) { UNBUILT; }
bool WorldLoader::OnDoDistrictDefend(const std::string& districtId, int mapIndex, int totalId) { return UNBUILT; }
void WorldLoader::RequestDefenseMission() { UNBUILT; }
void WorldLoader::OnDefenseMissionReady(HandledNetworkResponse& response) { UNBUILT; }
bool WorldLoader::OnDoDistrictAttack(const std::string& districtId, int mapIndex, const std::string& realId) {
    return UNBUILT;
}
void WorldLoader::OnMissionLoad(const Shared<MissionVillageDataJson>& villageData, bool eventMission) { UNBUILT; }
void WorldLoader::RequestNewTutorial(bool fromDistrictView) { UNBUILT; }
void WorldLoader::RequestNewTutorialWorld() { UNBUILT; }
void WorldLoader::OnNewTutorialWorldReady() { UNBUILT; }
void WorldLoader::RequestNewDefensiveTutorial(bool fromDistrictView) { UNBUILT; }
void WorldLoader::RequestNewDefenseWorld() { UNBUILT; }
void WorldLoader::OnDefenseTutorialWorldReady() { UNBUILT; }
void WorldLoader::StartTutorialBattle(const std::string& map) { UNBUILT; }
void WorldLoader::TestDefense() { UNBUILT; }
void WorldLoader::OnVisit(const std::string& playerId, bool isScout, bool showTraps) { UNBUILT; }
void WorldLoader::OnVisitTournament(const std::string& squadWarId, const std::string& playerId, bool isScout) {
    UNBUILT;
}
void WorldLoader::OnVisitTournamentDataRetrieved() { UNBUILT; }
void WorldLoader::VisitSoloTournament(const std::string& playerId, bool isScout) { UNBUILT; }
void WorldLoader::RequestVisit() { UNBUILT; }
void WorldLoader::OnVisitDataReady(HandledNetworkResponse& response) { UNBUILT; }
void WorldLoader::RequestSandbox(const std::string& id, bool fromDistrictView, bool completelyNewRaid) { UNBUILT; }
void WorldLoader::RequestCustomWorldFromServer() { UNBUILT; }
void WorldLoader::OnCustomMapDataReady() { UNBUILT; }
void WorldLoader::RequestBattleCheck(const std::string& map) { UNBUILT; }
void WorldLoader::RequestWorldLayoutBattleCheck() { UNBUILT; }
void WorldLoader::OnBattleCheckMapDataReady(const std::string& json) { UNBUILT; }
void WorldLoader::RequestBuild(const std::string& id, bool layoutEditor) { UNBUILT; }
void WorldLoader::RequestLocalBuild() { UNBUILT; }
void WorldLoader::OnRequestLocalBuildMode() { UNBUILT; }
void WorldLoader::RequestRaidFromServer() { UNBUILT; }
void WorldLoader::OnRequestRaidReady() { UNBUILT; }
void WorldLoader::OnFrame() { UNBUILT; }

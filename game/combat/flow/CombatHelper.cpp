#include "game/combat/flow/CombatHelper.h"

FIELDS(CombatHelper, BASE(BaseBehaviour))

CombatHelper::CombatHelper() { UNBUILT; }
Shared<MissionVillageDataJson> CombatHelper::missionData() const { return UNBUILT; }
Shared<MultiplayerVillageDataJson> CombatHelper::multiplayerJson() const { return UNBUILT; }
Shared<ReplayVillageDataJson> CombatHelper::repeatJson() const { return UNBUILT; }
Shared<RaidVillageDataJson> CombatHelper::raidJson() const { return UNBUILT; }
Ptr<CSimulationResults> CombatHelper::CurrentResults() const { return UNBUILT; }
Ptr<CombatManager> CombatHelper::Manager() const { return UNBUILT; }
std::string CombatHelper::GetDistrictAvatar(const std::string& districtId) { return UNBUILT; }
void CombatHelper::CreateCombatSimulationWorld() { UNBUILT; }
void CombatHelper::PrepareWorld() { UNBUILT; }
void CombatHelper::PrepareBattleReplayWorld(const Shared<BattleReplayVillageDataJson>& data) { UNBUILT; }
void CombatHelper::SetUniversalAfter(const Shared<VillageBaseJson>& villageData) { UNBUILT; }
int CombatHelper::GetStartingCombatPoints() { return UNBUILT; }
void CombatHelper::CreateWorld() { UNBUILT; }
Routine CombatHelper::CreateDefenseWorld() { return UNBUILT; }
Routine CombatHelper::CreateVisitWorldAsync() { return UNBUILT; }
Routine CombatHelper::CreateReplayWorldAsync() { return UNBUILT; }
Routine CombatHelper::CreateMultiplayerWorldAsync() { return UNBUILT; }
Routine CombatHelper::CreateMissionWorldAsync() { return UNBUILT; }
Routine CombatHelper::CreateRaidWorldAsync() { return UNBUILT; }
void CombatHelper::PrepareDynamicWorld(const WorldSettingsData& settings) { UNBUILT; }
void CombatHelper::SetUniversal(const WorldSettingsData& settings) { UNBUILT; }
void CombatHelper::LoadEnvironment(const Shared<VillageBaseJson>& village, const WorldSettingsData& settings) {
    UNBUILT;
}
void CombatHelper::AddToNetworkDeathStack(const CharacterInfo& info, bool removeFromHideout, bool diedInCombat) {
    UNBUILT;
}
void CombatHelper::SendCurrentStack() { UNBUILT; }
void CombatHelper::CheckPendingRecruitment() { UNBUILT; }
void CombatHelper::OnUnitUsed(const Shared<UnitRecruitmentCombatContainer>& container) { UNBUILT; }
void CombatHelper::OnPlayerAttackResponse(HandledNetworkResponse& answer) { UNBUILT; }
void CombatHelper::OnMissionCompleteResponse(HandledNetworkResponse& answer) { UNBUILT; }
void CombatHelper::OnTournamentDefenseCompleted(HandledNetworkResponse& answer) { UNBUILT; }
void CombatHelper::DoResultWindow(int powerWon, int keysWon, const List<Shared<ChestItem>>& rewards, int cash,
                                  int energy, const Shared<RewardLimitData>& rewardLimitData, int rubies,
                                  bool isCheaDetected) {
    UNBUILT;
}
void CombatHelper::ResetTempStuff() { UNBUILT; }
void CombatHelper::ReceiveManualItems() { UNBUILT; }
void CombatHelper::CompleteMissionEarly() { UNBUILT; }
void CombatHelper::OnMissionCompleteEarlyResponse(HandledNetworkResponse& answer) { UNBUILT; }
void CombatHelper::OnFinishedMission(bool cheat) { UNBUILT; }
void CombatHelper::SyncCapoAndArtilleryWithServer(HandledNetworkResponse& answer) { UNBUILT; }
void CombatHelper::SyncCapoAfterBattle(const List<HeroStatAfterBattle>& heroes) { UNBUILT; }
Shared<ReplayDataDeploy> CombatHelper::GetCapoReplayInstance(int capoId) const { return UNBUILT; }
void CombatHelper::StopAllUnitsFromAttacking() { UNBUILT; }
void CombatHelper::CheerAllUnits() { UNBUILT; }

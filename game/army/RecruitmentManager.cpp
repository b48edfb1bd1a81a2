#include "game/army/RecruitmentManager.h"

ENUM(ArmyType, None, Ready, Queue, Waiting)
FIELDS(RecruitmentManager_UnitRecruitmentContainer, batchId, unitId, currentItemTimer, maxTrainTime, isRecruiting,
       unitAmount, endAt, backpack)
FIELDS(UnitSpeedUpData, rubies, rubiesLeft, timeleft)
FIELDS(RecruitmentManager)

int RecruitmentManager::TotalHousing() const { return UNBUILT; }
int RecruitmentManager::CurrentArmySize() const { return UNBUILT; }
int RecruitmentManager::CurrentHousing() const { return UNBUILT; }
int RecruitmentManager::ReadyUnitCount() { return UNBUILT; }
int RecruitmentManager::CurrentAttackUnitCount() const { return UNBUILT; }
int RecruitmentManager::GetCurrentArmySize(MovementType movementType) const { return UNBUILT; }
int RecruitmentManager::GetUnitCount(int unitID) const { return UNBUILT; }
int RecruitmentManager::OnGetUnitLevel(int unitID) const { return UNBUILT; }
int RecruitmentManager::OnGetUnitIndex(ArmyType type, const std::string& uniqID) const { return UNBUILT; }
bool RecruitmentManager::IsActiveUnitInQueue(const std::string& uniqID) const { return UNBUILT; }
std::string RecruitmentManager::OnGetUniqueID() { return UNBUILT; }
void RecruitmentManager::OnSyncArmy(const ArmySyncData& serverData, bool homeData) { UNBUILT; }
void RecruitmentManager::OnAddReadyUnit(int id, int amount, bool fromWaiting) { UNBUILT; }
void RecruitmentManager::OnAddWaitingUnit(int id, int amount) { UNBUILT; }
void RecruitmentManager::CheckBackpackTransfer() { UNBUILT; }
void RecruitmentManager::OnRemoveReadyUnit(int id, int amount) { UNBUILT; }
void RecruitmentManager::RegisterDeath(const CharacterInfo& info, bool diedInCombat) { UNBUILT; }
bool RecruitmentManager::OnRemoveUnit(int amount, const std::string& uniqID, ArmyType type, int itemIndex) {
    return UNBUILT;
}
void RecruitmentManager::OnRefreshArmyCamps() { UNBUILT; }
void RecruitmentManager::RefreshArmyCamps() { UNBUILT; }
float RecruitmentManager::TrainingSecondsLeft() const { return UNBUILT; }
float RecruitmentManager::CurrentArmyTrainingPercent() const { return UNBUILT; }
float RecruitmentManager::TrainingTotalSecondsLeft() const { return UNBUILT; }
float RecruitmentManager::GetTrainingTotalSecondsLeft_ForBoost() { return UNBUILT; }
float RecruitmentManager::TrainingPercentage() const { return UNBUILT; }
Ptr<CharacterData> RecruitmentManager::CurrentTrainingUnit() const { return UNBUILT; }
void RecruitmentManager::OnTrainUnit(int unitID, int amount, int64_t addTime) { UNBUILT; }
void RecruitmentManager::OnInstantFinishTraining(int time) { UNBUILT; }
void RecruitmentManager::OnAllBatchesFinished(HandledNetworkResponse& response) { UNBUILT; }
void RecruitmentManager::OnRemoveAllUnits() { UNBUILT; }
void RecruitmentManager::OnCreateTimeHack() { UNBUILT; }
void RecruitmentManager::OnLoadTimeHack() { UNBUILT; }
void RecruitmentManager::OnUpdateArmyTraining() { UNBUILT; }
void RecruitmentManager::StartRecruitmentEvent(Ptr<CharacterData> data) { UNBUILT; }
void RecruitmentManager::StopRecruitmentEvent(Ptr<CharacterData> data) { UNBUILT; }
void RecruitmentManager::UnitRecruitedEvent(Ptr<CharacterData> data) { UNBUILT; }
void RecruitmentManager::OnChangedBoosterState(CollectionItem_BoosterType group, float value) { UNBUILT; }
void RecruitmentManager::OnBoosterEnded(const std::string& itemId) { UNBUILT; }
void RecruitmentManager::OnManageMapCamp(int id, int amount, bool addToCamp, bool instantPlace) { UNBUILT; }
void RecruitmentManager::PlaceOnCamp(int id, bool instantPlace, Ptr<RallyPoint> rallyPoint) { UNBUILT; }
void RecruitmentManager::RemoveFromCamp(int id) { UNBUILT; }
void RecruitmentManager::OnCheckCampAmounts(bool instantPlace) { UNBUILT; }
void RecruitmentManager::ResetUnitsRenderer() { UNBUILT; }
void RecruitmentManager::PrepareUnitsForBattle() { UNBUILT; }
void RecruitmentManager::RemoveAllUnitsForTutorial() { UNBUILT; }
void RecruitmentManager::RemoveAllUnits() { UNBUILT; }
void RecruitmentManager::OnCreated() { UNBUILT; }
void RecruitmentManager::OnFrame() { UNBUILT; }

#include "game/worldentry/districts/DistrictLogic.h"

#include "game/data/records/VillageDocuments.h"
#include "game/worldentry/districts/DistrictData.h"

FIELDS(DistrictLogic)

void DistrictLogic::LoadServerData() { UNBUILT; }
void DistrictLogic::OnSaveDistrictProgress(const Map<std::string, Any>& data, int64_t cash, int64_t energy) { UNBUILT; }
Shared<MissionVillageDataJson> DistrictLogic::CreateMissionData(const std::string& districtID,
                                                                const Shared<DistrictAttackData>& attackData) {
    return UNBUILT;
}
void DistrictLogic::RefreshAllDistrictStates() { UNBUILT; }
Shared<DistrictData> DistrictLogic::GetDistrictData(const std::string& districtId) const { return UNBUILT; }
List<Shared<DistrictAttackData>> DistrictLogic::OnGetDistrictAttackData(const std::string& districtId) const {
    return UNBUILT;
}
List<Shared<DistrictAttackData>> DistrictLogic::OnGetDistrictDefenseData(const std::string& districtId) const {
    return UNBUILT;
}
Shared<DistrictAttackData> DistrictLogic::OnGetDistrictAttackNode(const std::string& districtId,
                                                                  const std::string& nodeId) const {
    return UNBUILT;
}
List<Shared<DistrictAttackData>> DistrictLogic::OnGetDistrictAttackReqNodes(const std::string& districtId,
                                                                            const std::string& nodeId) const {
    return UNBUILT;
}
Shared<DistrictAttackData> DistrictLogic::OnGetLastAttackNodeData(const std::string& districtId) const {
    return UNBUILT;
}
std::string DistrictLogic::OnGetDistrictName(const std::string& districtId) const { return UNBUILT; }
std::string DistrictLogic::OnGetDistrictNameByAvatarID(int avatarId) const { return UNBUILT; }
int DistrictLogic::OnGetDistrictAvatarID(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::GetDistrictIndexById(const std::string& districtId) { return UNBUILT; }
int DistrictLogic::GetTotalIndexByMissionId(const std::string& nodeId) const { return UNBUILT; }
int DistrictLogic::OnGetFirstDefenseMissionStartTotalIndex(const std::string& districtId) const { return UNBUILT; }
bool DistrictLogic::IsDistrictUnlocked(const std::string& districtId) const { return UNBUILT; }
bool DistrictLogic::isAttackNodeUnlocked(const std::string& districtId, const std::string& nodeId) const {
    return UNBUILT;
}
bool DistrictLogic::hasAttackNodeVisibilityLock(const std::string& districtId, const std::string& nodeId) const {
    return UNBUILT;
}
bool DistrictLogic::isAttackNodeFinished(const std::string& districtId, const std::string& nodeId) const {
    return UNBUILT;
}
bool DistrictLogic::IsMissionCompleted(const std::string& nodeId) const { return UNBUILT; }
bool DistrictLogic::isDistrictCompleted(const std::string& districtId) const { return UNBUILT; }
bool DistrictLogic::isLastAttackNodeCompleted(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::UnlockedDistrictCount() const { return UNBUILT; }
int DistrictLogic::OnGetTotalMissions(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::OnGetCompletedMissions(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::OnGetDistrictStars(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::OnGetDistrictTotalStars(const std::string& districtId) const { return UNBUILT; }
float DistrictLogic::OnGetDistrictProgress(const std::string& districtId) const { return UNBUILT; }
int DistrictLogic::OnGetDistrictRewardAmount() const { return UNBUILT; }
int DistrictLogic::OnGetDistrictRewardAmount(const std::string& districtId) const { return UNBUILT; }
bool DistrictLogic::isDistrictMilestoneCollected(const std::string& districtId, int index) const { return UNBUILT; }
void DistrictLogic::OnDistrictMileCollected(const std::string& districtId, int index) { UNBUILT; }

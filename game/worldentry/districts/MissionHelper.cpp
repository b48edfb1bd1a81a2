#include "game/worldentry/districts/MissionHelper.h"

#include "game/worldentry/districts/DistrictData.h"

List<Shared<DistrictAttackData>> MissionHelper::GetAllMissionDatas() { return UNBUILT; }
List<std::string> MissionHelper::GetAllMissionIDs() { return UNBUILT; }
Shared<DistrictAttackData> MissionHelper::GetMissionDataByID(const List<Shared<DistrictAttackData>>& datas,
                                                             const std::string& id) {
    return UNBUILT;
}
Shared<DistrictAttackData> MissionHelper::GetMissionDataByID(const std::string& id) { return UNBUILT; }
Ptr<UIBattleLevelOfMission> MissionHelper::GetNodeMissionByID(const List<Ref<UIBattleLevelOfMission>>& nodes,
                                                              const std::string& id) {
    return UNBUILT;
}
int64_t MissionHelper::GetAvailableLoot(const std::string& missionID, ResourceType resourceType) { return UNBUILT; }
bool MissionHelper::IsLockedByHQLevel(const Shared<MissionDatabase_Mission>& missionDatabase) { return UNBUILT; }
int MissionHelper::TotalMissionStarsCompleted(const List<Shared<DistrictAttackData>>& datas) { return UNBUILT; }
void MissionHelper::SnapTo(Ptr<ScrollView> scroller, Ptr<UIRect> child, bool forceSnap) { UNBUILT; }

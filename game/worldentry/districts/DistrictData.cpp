#include "game/worldentry/districts/DistrictData.h"

ENUM(DistrictState, Locked, Unlocked, Minimal, Full)
FIELDS(DistrictAttackData, districtID, id, progress, stars, wavesCleared, totalWaves, honeyStolen, flowersStolen,
       isDefensiveMission, showLine, lockType, levelReq, nodesReq, isLocked, claimed)
FIELDS(DistrictData, state, id, name, desc, buildID, buildTime, avatarid, index, income, attackData, defenseData,
       collectedMilfIDs)
FIELDS(DistrictsResponse, districts)

DistrictAttackData::DistrictAttackData(const Json& json) { UNBUILT; }
void DistrictAttackData::ApplyProgress(const Json& json) { UNBUILT; }

DistrictData::DistrictData(const Json& json) { UNBUILT; }
std::string DistrictData::Name() const { return UNBUILT; }
std::string DistrictData::Description() const { return UNBUILT; }
void DistrictData::ApplyProgress(const Json& json) { UNBUILT; }
void DistrictData::OnAddCollectedMilestone(int index) {
    if (!collectedMilfIDs.Contains(index)) collectedMilfIDs.Add(index);
}
void DistrictData::RefreshAttackState() { UNBUILT; }

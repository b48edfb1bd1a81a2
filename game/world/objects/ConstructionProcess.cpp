#include "game/world/objects/ConstructionProcess.h"

#include "game/world/objects/Building.h"

ENUM(BuildingState, NotSet, Normal, Upgrading, Removing)
FIELDS(ConstructionProcess)

bool ConstructionProcess::IsUpgrade() const { return Trim(_type) == "UPGRADE"; }
bool ConstructionProcess::IsCreate() const { return Trim(_type) == "CREATE"; }

void ConstructionProcess::Initialize(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                                     const std::string& processID, const std::string& type) {
    UNBUILT;
}
void ConstructionProcess::InitializeRemovingProcess(int64_t workTime, int64_t maxSeconds,
                                                    Ptr<Velmo::Environment> environment, const std::string& processID,
                                                    const std::string& type) {
    UNBUILT;
}
bool ConstructionProcess::Finish(bool makeCostZero, Ptr<Velmo::Environment> env, bool doInstantClaim) {
    return UNBUILT;
}
void ConstructionProcess::Cancel() { UNBUILT; }
void ConstructionProcess::OnNaturalFinish() { UNBUILT; }
void ConstructionProcess::OnRemoveFinish() { UNBUILT; }
void ConstructionProcess::ArtilleryUnlock(Ptr<Velmo::Building> b) { UNBUILT; }
void ConstructionProcess::OnFrame() { UNBUILT; }

#include "game/world/people/EngineerHut.h"

#include "game/world/people/Citizen.h"

FIELDS(EngineerHut, BASE(Velmo::Building))

void EngineerHut::OnManageWorkerVisibility(bool _visible) {
    for (auto& worker : workers) worker->Object()->SetActive(_visible);
}

void EngineerHut::CheckAndCreateEnoughWorkers(bool forced) { UNBUILT; }
void EngineerHut::OnProcessAdded(const std::string& processId) { UNBUILT; }
void EngineerHut::OnProcessRemoved(const std::string& processId) { UNBUILT; }
void EngineerHut::ForceSpawnBuilder() { UNBUILT; }
void EngineerHut::AddWorker(Ptr<Citizen> citizen) { UNBUILT; }
void EngineerHut::MoveRenderer(const Vector3& pos) { UNBUILT; }

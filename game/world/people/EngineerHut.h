#pragma once
#include "game/world/objects/Building.h"

class Citizen;

// Keeps a figure for each of the player's builders: idle ones stroll about the hut, the others work beside a building.
class EngineerHut : public Velmo::Building {
public:
    List<Ref<Citizen>> workers;

    void CheckAndCreateEnoughWorkers(bool forced);
    void OnProcessAdded(const std::string& processId);
    void OnProcessRemoved(const std::string& processId);
    void ForceSpawnBuilder();
    void AddWorker(Ptr<Citizen> citizen);
    Ptr<Citizen> WorkerOf(const std::string& processId);  // the first one; of none: an idle one
    void OnManageWorkerVisibility(bool _visible);

    void MoveRenderer(const Vector3& pos) override;
};

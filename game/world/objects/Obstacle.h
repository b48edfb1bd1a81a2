#pragma once
#include "game/world/objects/Building.h"

struct RemoveObstacleRequestResponse {
    std::string process_id;
    int64_t endDate = 0;  // Unix milliseconds
    bool instantFinish = false;
    std::string requestUser;
};

// Scenery that a free builder clears away for a price.
class Obstacle : public Velmo::Building {
public:
    Ref<ConstructionProcess> removeProcess;

    bool Big() const;
    int64_t RemovePrice() const;
    ResourceType RemoveResource() const;
    bool RemoveObstacle(int64_t cost, ResourceType resource);  // whether a request went out
    void OnRemoveResponse(HandledNetworkResponse& response);
    void StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                      const std::string& processID, const std::string& type);
    void OnRemoveFinished(bool isFinished);
    bool CancelRemove();
    void SetColorShade();  // darker the farther from the middle

    void OnInserted() override;
    void OnMoved() override;
};

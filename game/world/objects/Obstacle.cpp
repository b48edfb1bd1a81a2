#include "game/world/objects/Obstacle.h"

FIELDS(RemoveObstacleRequestResponse, process_id, endDate, instantFinish, requestUser)
FIELDS(Obstacle, BASE(Velmo::Building))

bool Obstacle::Big() const { return id() == 6200; }
void Obstacle::OnInserted() {
    Building::OnInserted();
    SetColorShade();
}
void Obstacle::OnMoved() {
    Building::OnMoved();
    SetColorShade();
}

int64_t Obstacle::RemovePrice() const { return UNBUILT; }
bool Obstacle::RemoveObstacle(int64_t cost, ResourceType resource) { return UNBUILT; }
void Obstacle::OnRemoveResponse(HandledNetworkResponse& response) { UNBUILT; }
void Obstacle::StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                            const std::string& processID, const std::string& type) {
    UNBUILT;
}
void Obstacle::OnRemoveFinished(bool isFinished) { UNBUILT; }
bool Obstacle::CancelRemove() { return UNBUILT; }
void Obstacle::SetColorShade() { UNBUILT; }

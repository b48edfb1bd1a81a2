/*
 * Clears an obstacle in steps that wait for the server: RemoveObstacle checks the price and the
 * rules and sends the request, OnRemoveResponse starts a timed process from the answer, and
 * OnRemoveFinished plays the effects and takes the object away. CancelRemove leaves that path
 * while the process runs. Apart from this, the obstacle is tinted by its distance from the centre
 * whenever it is inserted or moved.
 */
#include "game/world/objects/Obstacle.h"

#include "engine/draw/Renderers.h"
#include "game/account/MiddlewareAudio.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(RemoveObstacleRequestResponse, process_id, endDate, instantFinish, requestUser)
FIELDS(Obstacle, BASE(Velmo::Building))

bool Obstacle::Big() const { return id() == 6200; }
// A negative cost in the definition becomes 0, so clearing can't pay the player through its price.
int64_t Obstacle::RemovePrice() const { return std::max<int64_t>(0, buildingData->removeCost()); }
ResourceType Obstacle::RemoveResource() const { return Rules::ResourceOf(buildingData->removeResource()); }

bool Obstacle::RemoveObstacle(int64_t cost, ResourceType resource) {
    // Resources come before the rules, so a player short of both money and builders is first asked
    // about the money.
    if (!CashManager::EnoughResources(cost, resource)) {
        CashManager::AskToBuyMoreResource(resource, cost);
        return false;
    }
    std::string why = HomeFacts::WhyNotClear(*this);
    // The handler is empty: whatever is done in that window, the removal isn't tried again by
    // itself.
    if (why == Rules::NoBuilder) GameUI::GetWindow<UIWindowActiveProcesses>()->SetResponseEvent([](bool) {})->Open();
    if (!why.empty()) return false;
    // Set before the request leaves, since WhyNotClear reads it to refuse a second one.
    isWaitingServerAnswer = true;
    Network::HandledRequest()->RequestRemoveBuilding(_hashId, Bound(this, &Obstacle::OnRemoveResponse));
    return true;
}
void Obstacle::OnRemoveResponse(HandledNetworkResponse& response) {
    // Cleared before the early returns, or a failed request would block this obstacle from being
    // cleared again.
    isWaitingServerAnswer = false;
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto answer = response.GetData<RemoveObstacleRequestResponse>();
    if (answer.process_id.empty()) return SystemMessages::AddWarningMessage(Words("SERVER_ERROR"));
    // Whole seconds, with the rest cut off: an end 12,900 ms ahead gives 12.
    int64_t seconds = (answer.endDate - TimeHelper::GameTimestamp()) / 1000;
    StartProcess(seconds, seconds, this, answer.process_id, "REMOVE_OBSTACLE");
}
void Obstacle::StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                            const std::string& processID, const std::string& type) {
    if (!removeProcess) removeProcess = SceneObject::MakeWith<ConstructionProcess>("Process", Object());
    // The process is reused if it exists, so the callback is taken off before it is added;
    // otherwise a second start would run OnRemoveFinished twice.
    removeProcess->OnProcessFinishedCallback.Remove(this, &Obstacle::OnRemoveFinished);
    removeProcess->OnProcessFinishedCallback.Add(this, &Obstacle::OnRemoveFinished);
    removeProcess->InitializeRemovingProcess(workTime, maxSeconds, environment, processID, type);
}
static void RefreshBuilders() {
    Velmo::Game::Instance->RefreshWorkerCount();
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
}
// The server tells what lay under it once it hears from the player; the game may be a little ahead of it.
static void AskWhatItLeft() {
    Tweens::After(2, Network::Connector(), [] { Network::Connector()->Send("GetResourceState"); });
}
void Obstacle::OnRemoveFinished(bool isFinished) {
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayObstacleRemove();
    if (auto& sample = Database::PrefabsS()->obstacleRemoveFX) {
        // Placed under the obstacle's parent, not the obstacle, so that the effect outlasts
        // RemoveInstantly below.
        auto effect = sample->Copy(Object()->Parent());
        effect->SetPosition(Object()->Position());
        effect->Destroy(3);
    }
    RemoveInstantly();
    RefreshBuilders();
    AskWhatItLeft();
}
bool Obstacle::CancelRemove() {
    if (!removeProcessActive()) return false;
    removeProcess->Cancel();
    removeProcess->Object()->Destroy();
    // Forgotten so that the next StartProcess makes a new one instead of using the destroyed
    // object.
    removeProcess = nullptr;
    RefreshBuilders();
    return true;
}

void Obstacle::OnInserted() {
    Building::OnInserted();
    SetColorShade();
}
void Obstacle::OnMoved() {
    Building::OnMoved();
    SetColorShade();
}
void Obstacle::SetColorShade() {
    if (!buildingData->positionRelativeColor) return;
    // At distance 20 the shade is 1 - 0.4^1.5, about 0.75. From about 31.5 on it stays at 0.5, so
    // nothing gets darker than half.
    float shade = 1 - std::min(std::pow(DistanceFromCenter() / 50, 1.5f), 0.5f);
    for (auto* renderer : Object()->GetAllBelow<engine::Renderer>())
        if (!Contains(renderer->Object()->name, "shadow"))
            renderer->Own()->SetColor("_BaseColor", {shade, shade, shade, 1});
}

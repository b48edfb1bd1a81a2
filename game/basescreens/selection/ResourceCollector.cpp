#include "game/basescreens/selection/ResourceCollector.h"

#include "engine/draw/Graphics.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/badges/NotificationItem.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(ResourceCollector_MultiCollectResponseItem, objectId, amount)
FIELDS(ResourceCollector_MultiCollectResponse, producers)
FIELDS(ResourceCollector, BASE(BaseBehaviour), _scaler, _scalerWorldCanvas, collectText, worldCanvas, minScale,
       maxScale, background, overLoadBackground, full, normal)
OPERATIONS(ResourceCollector, OnZoomChange)

static auto StorageOf(const Velmo::Producer& producer) {
    return Player::PrimaryWorld()->GetResourceContainer(producer.resourceType());
}
static bool IsStorageFull(const Velmo::Producer& producer) { return StorageOf(producer)->isFull(); }

// ---- When it shows

void ResourceCollector::SetProducer(Ptr<Velmo::Producer> producer) {
    if (!producer->world()->settings().isHomeWorld) return;
    if (_producer) _producer->onEvent.RemoveListener(this, &ResourceCollector::OnProducerEvent);
    _producer = producer;
    _producer->onEvent.AddListener(this, &ResourceCollector::OnProducerEvent);
    if (auto storage = StorageOf(*producer)) storage->onValueChanged.AddListener(this, &ResourceCollector::OnStored);
    Object()->SetParent(_producer->Object(), false);
    Object()->SetLocalPosition({});
    RunAmountChangedLogic();
}
void ResourceCollector::RunAmountChangedLogic() {
    bool holdsEnough = _producer && _producer->capacityPercentage() >= Velmo::Producer::CollectThreshold();
    if (holdsEnough && _producer->isSelected()) return;
    bool isIdle = holdsEnough && !_producer->builderProcessActive() && !_producer->ClaimableUpgradePending &&
                  !WorldMoveHolder::IsBuilding();  // what the shop sold isn't put down behind a bubble
    isIdle ? Activate() : Deactivate();
}
void ResourceCollector::Activate() {
    if (!_scaler) return;
    _scaler->FadePercentage(1);
    RefreshColor();
}
void ResourceCollector::Deactivate() {
    if (!Tutorial::IsDone()) return Activate();
    if (_scaler) _scaler->SetPercentage(0, true);
}
void ResourceCollector::RefreshColor() {
    if (!_producer || !background) return;
    bool isFull = IsStorageFull(*_producer);
    background->SetSprite(isFull ? full : normal);
    if (!overLoadBackground) return;
    if (isFull) overLoadBackground->SetSprite(full);
    overLoadBackground->Object()->SetActive(isFull);
}
void ResourceCollector::OnZoomChange(float value) {
    _scalerWorldCanvas->SetLocalScale(Lerp(minScale, maxScale, Clamp01(value)));
}
void ResourceCollector::OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED" || eventType == "ENVIRONMENT_DESELECTED")
        RunAmountChangedLogic();
    if (eventType == "PRODUCER_COLLECTED" || eventType == "ENVIRONMENT_SELECTED" ||
        eventType == "BUILDING_UPGRADE_STARTED")
        Deactivate();
}
void ResourceCollector::OnFrame() {
    BaseBehaviour::OnFrame();
    bool isBuilding = WorldMoveHolder::IsBuilding();
    if (std::exchange(wasBuilding, isBuilding) != isBuilding) RunAmountChangedLogic();
}
void ResourceCollector::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    if (_producer) _producer->onEvent.RemoveListener(this, &ResourceCollector::OnProducerEvent);
}
void ResourceCollector::OnStored(int64_t) { RefreshColor(); }  // there is room again, or none any more

// ---- Collecting

void ResourceCollector::RemoveMsgStorageIsFull() {
    for (auto* producer : Player::PrimaryWorld()->GetBuildings<Velmo::Producer>()) {
        auto bubble = producer->resourceCollector();
        auto notice = bubble && bubble->worldCanvas ? bubble->worldCanvas->GetBelow<NotificationItem>() : nullptr;
        if (notice) notice->Object()->Destroy();
    }
}
static void WarnOfFullStorage(ResourceCollector& bubble) {
    bubble.RemoveMsgStorageIsFull();
    // The home screen's panels lie along the edges, so the notice leans towards the middle.
    auto notices = bubble.worldCanvas;
    float height = bubble._producer->isSelected() ? 3.2f : 1.9f;  // over the name of a selected building
    notices->SetLocalPosition({0, height, 0});
    bool isLeft =
        Velmo::Game::Instance->MainCamera()->WorldToScreen(notices->Position()).x < engine::Graphics::Width() / 2.0f;
    notices->SetLocalPosition({isLeft ? 2.0f : -2.0f, height, 0});
    SystemMessages::AddWarningMessage(Words("warning_storage_full"), true, true, notices);
    Velmo::Game::Instance->ShakeScreen(0.09f, 0.05f, ScreenShakeOrigin::Other);
}
void ResourceCollector::MultiCollect() {
    if (!_producer || (!Tutorial::IsDone() && _producer->resourceType() == ResourceType::Cash)) return;
    int asked = 0;
    bool hasCollected = false;
    for (auto* producer : _producer->world()->GetProducers(_producer->resourceType()))
        if (producer->resourceCollector() && !producer->builderProcessActive())
            hasCollected |= producer->resourceCollector()->Collect(true, asked++ == 0);
    if (hasCollected) {
        int64_t amount = 0;
        Json request = Json::Object("producers", Producers::GetProducersJson(_producer->resourceType(), amount));
        if (auto handler = Network::Handler())
            handler->StartRequest("CollectResources", request.Write(),
                                  Bound(this, &ResourceCollector::OnMultiCollectResponse));
    } else if (asked == 0) {
        SystemMessages::AddWarningMessage(Words("warning_collectNope"));
    } else if (IsStorageFull(*_producer)) {
        WarnOfFullStorage(*this);
    }
}
bool ResourceCollector::Collect(bool isFromMultiCollect, bool shouldPlaySound) {
    if (!_producer) return false;
    if (!IsStorageFull(*_producer)) return _producer->Collect(shouldPlaySound);
    if (!isFromMultiCollect) _producer->Select(true);
    return false;
}
void ResourceCollector::OnMultiCollectResponse(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    for (auto& item : response.GetData<MultiCollectResponse>().producers) {
        auto producer = As<Velmo::Producer>(Player::PrimaryWorld()->GetBuilding(item.objectId, false, false));
        if (producer) producer->DoCollectVisuals(item.amount);  // less than asked for when the storage is full
    }
}
void ResourceCollector::RunCollectTween(int amount) {
    if (amount < 1 || !collectText) return;
    Ref<SceneObject> text = collectText->Object();
    auto label = collectText->_textComponent;
    Tweens::Cancel(text);
    text->SetLocalPosition({});
    text->SetActive(true);
    collectText->SetText(Format("+{0:N0}", amount));
    label->SetColor(Database::Colors()->GetColor(_producer->resourceType()));
    Tweens::MoveLocalY(text, textTweenDistance, 2.5f).Easing(engine::Ease::SineOut);
    Tweens::Alpha(label, 0, 1).Delay(1.5f).Easing(engine::Ease::SineOut).OnComplete([text, label] {
        text->SetActive(false);
        label->SetAlpha(1);
    });
}

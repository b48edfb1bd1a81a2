#pragma once
#include "game/worldentry/worlds/ColliderInterest.h"

class MeshAnimation;
class TransformScaler;
class WorldText;
struct HandledNetworkResponse;

namespace Velmo {
class Producer;
}

struct ResourceCollector_MultiCollectResponseItem {
    std::string objectId;  // a building's `hashId`
    int amount = 0;
};
struct ResourceCollector_MultiCollectResponse {
    List<ResourceCollector_MultiCollectResponseItem> producers;
};

// The bubble over a producer that holds enough. A tap collects every producer of the resource with one request.
class ResourceCollector : public BaseBehaviour, public IWorldInteractable {
public:
    using MultiCollectResponse = ResourceCollector_MultiCollectResponse;
    using MultiCollectResponseItem = ResourceCollector_MultiCollectResponseItem;
    static constexpr float textTweenDistance = 2;

    Ref<TransformScaler> _scaler;
    Ref<SceneObject> _scalerWorldCanvas;
    Ref<WorldText> collectText;
    Ref<SceneObject> worldCanvas;         // where the warning of a full storage stands
    float minScale = 1, maxScale = 4.5f;  // by the camera's zoom
    Ref<Image> background, overLoadBackground;
    Ref<Sprite> full, normal;
    Ref<Velmo::Producer> _producer;
    List<Ref<MeshAnimation>> animData;
    Color tempColor;
    bool wasBuilding = false;

    void SetProducer(Ptr<Velmo::Producer> producer);
    void RefreshState() { RunAmountChangedLogic(); }
    void RunAmountChangedLogic();
    void Activate();
    void Deactivate();
    void RefreshColor();
    void OnStored(int64_t amount);
    void MultiCollect();
    bool Collect(bool isFromMultiCollect, bool shouldPlaySound);
    void RunCollectTween(int amount);
    void OnZoomChange(float value);
    void RemoveMsgStorageIsFull();
    void OnMultiCollectResponse(HandledNetworkResponse& response);
    void OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData);

    void Interact(Vector2 screenPos, bool touchDown) override { MultiCollect(); }
    void OnFrame() override;
    void OnDestroyed() override;
};

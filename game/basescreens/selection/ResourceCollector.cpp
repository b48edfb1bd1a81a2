#include "game/basescreens/selection/ResourceCollector.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/world/grid/WorldUtility.h"

FIELDS(ResourceCollector_MultiCollectResponseItem, objectId, amount)
FIELDS(ResourceCollector_MultiCollectResponse, producers)
FIELDS(ResourceCollector, BASE(BaseBehaviour), _scaler, _scalerWorldCanvas, collectText, worldCanvas, minScale,
       maxScale, background, overLoadBackground, full, normal)
OPERATIONS(ResourceCollector, OnZoomChange)

void ResourceCollector::SetProducer(Ptr<Velmo::Producer> producer) { UNBUILT; }
void ResourceCollector::RunAmountChangedLogic() { UNBUILT; }
void ResourceCollector::Activate() { UNBUILT; }
void ResourceCollector::Deactivate() { UNBUILT; }
void ResourceCollector::RefreshColor() { UNBUILT; }
void ResourceCollector::MultiCollect() { UNBUILT; }
bool ResourceCollector::Collect(bool isFromMultiCollect, bool shouldPlaySound) { return UNBUILT; }
void ResourceCollector::RunCollectTween(int amount) { UNBUILT; }
void ResourceCollector::OnZoomChange(float value) { UNBUILT; }
void ResourceCollector::RemoveMsgStorageIsFull() { UNBUILT; }
void ResourceCollector::OnMultiCollectResponse(HandledNetworkResponse& response) { UNBUILT; }
void ResourceCollector::OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void ResourceCollector::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UNBUILT;
}

#include "game/render/renderers/StorageRenderer.h"

FIELDS(StorageRenderer, BASE(BuildingRenderer), usePosition, axis, minPosition, maxPosition, objectToPosition,
       _capacityStates)

void StorageRenderer::SetResourcePercentage(float percentage) { UNBUILT; }
void StorageRenderer::AssignStorageReferences() { UNBUILT; }
void StorageRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void StorageRenderer::SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) { UNBUILT; }
void StorageRenderer::SetResourcePosition(float percentage) { UNBUILT; }

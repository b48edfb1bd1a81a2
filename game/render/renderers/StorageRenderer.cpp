/*
 * Shows how full a storage is, either by sliding one object along an axis or by showing one of
 * several models. Events of the building lead to SetResourcePercentage, which sets the look each
 * time. SetCapacityAmount takes plain numbers instead, remembers the last amount and step, and
 * changes the look only when the step changes.
 */
#include "game/render/renderers/StorageRenderer.h"

#include "game/core/events/DataObject.h"
#include "game/render/renderers/FillLevels.h"
#include "game/world/buildings/ResourceBuilding.h"

FIELDS(StorageRenderer, BASE(BuildingRenderer), usePosition, axis, minPosition, maxPosition, objectToPosition,
       _capacityStates)

void StorageRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    BuildingRenderer::OnHandlerEvent(eventType, eventData);
    Ptr<ResourceBuilding> storage = nullptr;
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED")
        storage = eventData->Get<ResourceBuilding*>("resourceBuilding");
    // A finished upgrade also refreshes the stock, as the storage may already hold something.
    if (eventType == "BUILDING_UPGRADE_FINISHED")
        storage = As<ResourceBuilding>(eventData->Get<Velmo::Building*>("building").Get());
    if (!storage) return;
    int room = storage->maxCapacity();
    SetResourcePercentage(room > 0 ? float(storage->capacity()) / float(room) : 0);
}

void StorageRenderer::SetResourcePercentage(float percentage) {
    if (usePosition) return SetResourcePosition(percentage);
    // With 3 states the limits are 0, 0.5 and 1, so 0.7 shows state 1. Zero shows none, and the
    // test of last keeps a single state from dividing by 0.
    int index = -1, last = _capacityStates.Count() - 1;
    if (percentage > 0)
        for (int i = 0; i <= last && last > 0; i++)
            if (percentage >= float(i) / float(last)) index = i;
    FillLevels::ShowOnly(_capacityStates, index);
}
void StorageRenderer::SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) {
    if (current == _cachedCurrentCapacity) return;
    // A sliding object has no models to count, so positionalStates says in how many steps it
    // moves.
    int index = FillLevels::IndexOf(current, max, usePosition ? positionalStates : _capacityStates.Count());
    // Compares with the amount from before, so it comes ahead of the cache update.
    if (FillLevels::FellByATwentieth(_cachedCurrentCapacity, current, max)) CreateResourceParticles(resource);
    _cachedCurrentCapacity = current;
    if (index == _cachedIndex) return;
    _cachedIndex = index;
    if (usePosition)
        SetResourcePosition(max > 0 ? float(current) / float(max) : 0);
    else
        FillLevels::ShowOnly(_capacityStates, index);
}
void StorageRenderer::SetResourcePosition(float percentage) {
    if (!objectToPosition) return;
    // Clamped, so a share above 1 stops at maxPosition.
    float value = minPosition + Clamp01(percentage) * (maxPosition - minPosition);
    Vector3 place = objectToPosition->LocalPosition();
    // The axis only selects: a nonzero part takes the value as it is, whatever its size or sign,
    // and the others keep their place.
    objectToPosition->SetLocalPosition(
        {axis.x != 0 ? value : place.x, axis.y != 0 ? value : place.y, axis.z != 0 ? value : place.z});
}
void StorageRenderer::OnCreated() {
    BuildingRenderer::OnCreated();
    // No model is shown until the first amount arrives.
    FillLevels::ShowOnly(_capacityStates, -1);
}
void StorageRenderer::AssignStorageReferences() { objectToPosition = Assign("Ytranslation_Gold"); }

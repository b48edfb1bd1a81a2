#pragma once
#include "game/render/renderers/BuildingRenderer.h"

enum class ResourceType;

// Shows how full a storage is, by models or by the place of one part.
class StorageRenderer : public BuildingRenderer {
public:
    static constexpr int positionalStates = 5;
    bool usePosition = false;
    Vector3 axis;  // which coordinates move
    float minPosition = 0, maxPosition = 0;
    Ref<SceneObject> objectToPosition;
    List<Ref<SceneObject>> _capacityStates;  // from the emptiest to the fullest
    int64_t _cachedCurrentCapacity = -100;
    int64_t _cachedIndex = -2;

    void SetResourcePercentage(float percentage);
    void AssignStorageReferences();

    void OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) override;
    void OnCreated() override;

private:
    void SetResourcePosition(float percentage);
};
